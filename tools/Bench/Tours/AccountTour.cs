/*
 * Opens the account and connection screens of the profile, the invitations and referrals under the
 * More button, and the support, rating and games service windows. The trips made of taps press
 * what a player would press, and each tap needs the stop before it to have brought its target up.
 * The last three trips call the game directly and pass sample values where a screen wants them.
 */
namespace Zund.Bench;

internal sealed class AccountTour : Tour
{
    protected override Stop[][] Own =>
        [
            [Tap("Header Profile"), Tap("ProfileAccount"), Tap("SecureAccount")],
            [Tap("Header Profile"), Tap("ProfileConnectivity"), Tap("ConnectToFacebook")],
            [Tap("Header Profile"), Tap("ProfileConnectivity"), Tap("ConnectToGoogle")],
            [Tap("MoreButton"), Tap("InviteFriends")],
            [Tap("MoreButton"), Tap("ReferAFriend"), Tap("ReferralRewards")],
            [Tap("MoreButton"), Tap("ReferAFriend"), Tap("ReferralsList")],
            [
                new("Support", () => Manager.ScreenManager.Show<UIWindowSupport>()),
                new("Answer", () => Manager.ScreenManager.Show<UIModalFAQ>().Show("Is it free?", "It is.")),
            ],
            [new("Rating", () => Manager.RateMyAppNativePopUp(GameManager.RateMyAppTrigger.CastleLevel, 3))],
            [new("Games service", () => Manager.uiModals.GooglePlayModal.ShowFailedConnectWindow())],
        ];
}
