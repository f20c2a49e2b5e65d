/*
 * Lays out the leaderboard window: a tab for each measure, the pinned own row, the note for an
 * empty board and the scrolling list. The fields that it assigns are used by the other half of the
 * class as soon as the window shows.
 */
using static tovo.Events.UILeaderboardButton;

namespace tovo.Events;

public sealed partial class UIWindowLeaderboards
{
    /// <summary>
    /// Shared by the pinned row and the list cells, which keeps them the same size.
    /// </summary>
    private const float _rowHeight = 150;

    protected override Node Build()
    {
        var tabs = new ToggleGroup();
        return Theme.Screen(
            pageTitle = Theme.Title(),
            Close,
            Theme.Banner("event_banner_podium", height: 240),
            Theme.TabBar([.. Enum.GetValues<LeaderboardActionType>().Select(measure => Tab(measure, tabs))]),
            currentPlayerRow = new Node("Own Row").Add(new UILeaderboardRow(isOwn: true)).Height(_rowHeight),
            _nobody = Theme.Empty("RankingsEmpty", "icon_trophy").Hidden(),
            Theme.List(
                out _scroller,
                _rowHeight,
                () => new Node("Cell").Add(new UILeaderboardRow(isOwn: false)),
                FillCell
            )
        );
    }

    private Node Tab(LeaderboardActionType measure, ToggleGroup tabs)
    {
        var tab = Theme.IconTab(IconOf(measure), tabs).Named($"{measure} Tab");
        // The scope is left at its default here; AskForBoard sets it before each request.
        buttons.Add(tab.Node.Add(new UILeaderboardButton { leaderboardActionType = measure }));
        return tab;
    }
}
