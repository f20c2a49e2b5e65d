namespace tovo.Heroes;

/// <summary>Lights the bubble of the footer's button while any commander needs attention.</summary>
public sealed class CommanderButtonNotification : Component
{
    /// <summary>Calls back whenever something that the commanders' bubbles count may have changed.</summary>
    internal static IDisposable Watch(Action changed)
    {
        Action<uint> refreshed = _ => changed();
        GameManager.OnRefreshPlayerItems += changed;
        GameManager.CommanderRefreshed += refreshed;
        GameManager.GameLoadingHasFinished += changed;
        return Disposable.Create(() =>
        {
            GameManager.OnRefreshPlayerItems -= changed;
            GameManager.CommanderRefreshed -= refreshed;
            GameManager.GameLoadingHasFinished -= changed;
        });
    }

    protected override void OnStarted()
    {
        WhileAlive(Watch(CheckForNotifications));
        CheckForNotifications();
    }

    private void CheckForNotifications() =>
        Node.Require<FooterButton>()
            .UpdateNotificationCount(
                Game.Instance.CommandersHandler.commanders.Exists(commander => commander.NewsCount > 0) ? 1 : 0
            );
}
