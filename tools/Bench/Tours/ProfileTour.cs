/*
 * Visits the screens where players change their avatar, name, flag, side, language and
 * notifications. The options and notifications are reached twice, through the profile and through
 * the More button, as both ways exist for the player. The menu of another player is opened with
 * sample values, so nobody has to be met first.
 */
namespace Zund.Bench;

internal sealed class ProfileTour : Tour
{
    protected override Stop[][] Own =>
        [
            [Tap("Header Profile"), Tap("Change Avatar")],
            [Tap("Header Profile"), Tap("Change Name")],
            [Tap("Header Profile"), Tap("Change Flag")],
            [Tap("Header Profile"), Tap("Change Side")],
            [Tap("Header Profile"), Tap("ProfileOptions"), Tap("Change Language")],
            [Tap("Header Profile"), Tap("ProfileNotifications")],
            [Tap("MoreButton"), Tap("MoreMenuOptions"), Tap("Change Language")],
            [Tap("MoreButton"), Tap("MoreMenuNotifications")],
            [new("Player Menu", () => Scripts.uiUserMenu.ShowUserMenu(104, "RVN", "Aldric", userId: 9))],
            [Modal("Rename", modals => modals.changeNameModal)],
        ];
}
