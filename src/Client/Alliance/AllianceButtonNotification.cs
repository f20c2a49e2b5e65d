/*
 * Works the count out afresh on each signal instead of adding to it, so signals may repeat or come
 * in any order. OnStarted ties the subscriptions to the component's life, and they all lead to
 * CheckForNotifications.
 */
namespace tovo.UI;

/// <summary>Counts on the footer's alliance button what waits for the player there.</summary>
public sealed class AllianceButtonNotification : Component
{
    private FooterButton? footerRef => field ??= Get<FooterButton>();

    public void CheckForNotifications()
    {
        var game = Game.Instance;
        // Without a user the count stays as it was. A member with 2 gifts, 3 help requests and 1
        // donation chance gets 6; a player without an alliance gets a constant 1.
        if (game.HasUser)
            footerRef?.UpdateNotificationCount(
                game.User.IsInAlliance
                    ? game.AvailableAllianceGifts + game.getHelpRequests().Count + game.DonationChances
                    : 1
            );
    }

    protected override void OnStarted()
    {
        WhileAlive(GameManager.GameLoadingHasFinished.Subscribe(CheckForNotifications));
        WhileAlive(GameManager.OnRefreshUser.Subscribe(CheckForNotifications));
        WhileAlive(GameManager.UpdateAllianceGifts.Subscribe(CheckForNotifications));
        WhileAlive(GameManager.UpdateAllianceResearchDonations.Subscribe(CheckForNotifications));
        WhileAlive(Game.Instance.HelpRequestsCountProperty.SubscribeGuarded(_ => CheckForNotifications()));
    }
}
