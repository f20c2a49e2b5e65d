/*
 * Wraps the overview of boards in a dialog with a title and a banner; UILeaderboards fetches the
 * leaders itself when enabled.
 */
namespace tovo.Events;

/// <summary>Where the player chooses a board.</summary>
[NamedScreen(Constants.MODAL_PICK_LEADERBOARD_TYPE)]
public sealed class UIModalPickLeaderboardType : SimpleTweenScreen
{
    protected override Node Build() =>
        Theme.DialogBox(
            Theme.Title("MoreMenuLeaderboards"),
            Close,
            Theme.Banner("event_banner_podium"),
            Node.With<UILeaderboards>()
        );
}
