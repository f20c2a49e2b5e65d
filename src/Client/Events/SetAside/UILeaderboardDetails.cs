/*
 * Lists the rows of a leaderboard as they arrive through a signal, and the player's own rank above
 * them. The title is set on enabling, from the board last picked, and the rows are removed on
 * disabling. Lists that arrive while the view is disabled are not shown.
 */
using static tovo.Events.UILeaderboardButton;

namespace tovo.Events;

/// <summary>The older board: it shows whichever is asked for while it is open, under the name of the one last picked.</summary>
public sealed class UILeaderboardDetails : View
{
    private Label pageTitle = null!;
    private Label myRankLabel = null!;
    private ScrollView scrollView = null!;

    protected override Node Build() =>
        Theme.Window(
            pageTitle = Theme.Title(),
            Theme.Banner("event_banner_podium"),
            myRankLabel = Theme.Heading().Centered(),
            scrollView = Theme.List()
        );

    protected override void OnEnabled()
    {
        pageTitle.Term = TitleTermOf(UIWindowLeaderboards.TypeOfLeaderboard);
        WhileEnabled(GameManager.UpdateLeaderboardDetails.Subscribe(UpdateDisplay));
    }

    protected override void OnDisabled() => Utils.ClearChildren(scrollView.Content);

    private void UpdateDisplay(List<AllianceMember> rows)
    {
        // A kingdom's board ranks players; any other level takes the alliance wording.
        var ranksPlayers = UIWindowLeaderboards.LevelOfLeaderboard == LeaderboardRequestFor.Kingdom;
        var myRank = Localization.Get(ranksPlayers ? "MyRankLeaderboard" : "MyAllianceRankLeaderboard");
        // Stays empty unless a highlighted row is found below.
        myRankLabel.Text = "";
        // Rows without points are left out, so a highlighted row at 0 gives no rank either.
        foreach (var row in rows.Where(row => row.Value > 0))
        {
            var item = UIMemberStatsItem.Create(UIMemberStatsItem.Template.Standing).In(scrollView.Content);
            item.Set(row, row.Name, Utils.FormatNumber(row.Value), (int)row.Rank, "", "", isMemberStatsView: false);
            item.backgroundSprite?.SetActive(row.IsHighlighted);
            if (row.IsHighlighted)
                myRankLabel.Text = $"{myRank} :  {Utils.FormatNumber(row.Rank)}";
        }
        scrollView.ScrollToStart();
    }
}
