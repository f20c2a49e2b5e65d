namespace tovo.UI;

/// <summary>Counts on the footer's alliance button what waits for the player there.</summary>
public sealed class AllianceButtonNotification : Component
{
    private FooterButton? footerRef => field ??= Get<FooterButton>();

    public void CheckForNotifications()
    {
        var game = Game.Instance;
        if (game.HasUser)
            footerRef?.UpdateNotificationCount(
                game.User.IsInAlliance
                    ? game.AvailableAllianceGifts + game.getHelpRequests().Count + game.DonationChances
                    : 1
            );
    }

    protected override void OnStarted()
    {
        GameManager.GameLoadingHasFinished += CheckForNotifications;
        GameManager.OnRefreshUser += CheckForNotifications;
        GameManager.UpdateAllianceGifts += CheckForNotifications;
        GameManager.UpdateAllianceResearchDonations += CheckForNotifications;
        WhileAlive(Game.Instance.HelpRequestsCountProperty.SubscribeGuarded(_ => CheckForNotifications()));
    }

    protected override void OnDestroyed()
    {
        GameManager.GameLoadingHasFinished -= CheckForNotifications;
        GameManager.OnRefreshUser -= CheckForNotifications;
        GameManager.UpdateAllianceGifts -= CheckForNotifications;
        GameManager.UpdateAllianceResearchDonations -= CheckForNotifications;
    }
}
