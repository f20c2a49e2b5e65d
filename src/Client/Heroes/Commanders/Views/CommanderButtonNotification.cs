namespace tovo.Heroes;

/// <summary>Lights the bubble of the footer's button while any commander needs attention.</summary>
public sealed class CommanderButtonNotification : Component
{
    /// <summary>Calls back whenever something that the commanders' bubbles count may have changed.</summary>
    internal static IDisposable Watch(Action changed) =>
        Disposable.Combine(
            GameManager.OnRefreshPlayerItems.Subscribe(changed),
            GameManager.CommanderRefreshed.Subscribe(_ => changed()),
            GameManager.GameLoadingHasFinished.Subscribe(changed)
        );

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
