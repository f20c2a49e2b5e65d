/*
 * Shows one leaderboard. SetLeaderboard stores the choice and, if the window is visible, asks for
 * the rows; otherwise OnShow asks. The reply comes back through the signal to UpdateDisplay, and
 * ShowRows parts the own row from the rest, which FillCell draws on demand.
 */
using static tovo.Events.UILeaderboardButton;

namespace tovo.Events;

/// <summary>One board at a time, with the player's own row, or his alliance's, pinned above the others.</summary>
[NamedScreen(Constants.WINDOW_LEADERBOARDS)]
public sealed partial class UIWindowLeaderboards : SimpleTweenScreen
{
    private readonly List<UILeaderboardButton> buttons = [];
    private Label pageTitle = null!;
    private RecyclingList _scroller = null!;
    private UILeaderboardRow currentPlayerRow = null!;
    private Node _nobody = null!;
    private List<AllianceMember> _data = [];

    /// <summary>
    /// Static, so the choice outlives the window and OnShow can ask for the last board again.
    /// </summary>
    public static LeaderboardActionType TypeOfLeaderboard { get; private set; }
    public static LeaderboardRequestFor LevelOfLeaderboard { get; private set; }

    private static User Me => Game.Instance.User;

    public void SetLeaderboard(LeaderboardActionType type, LeaderboardRequestFor level)
    {
        (TypeOfLeaderboard, LevelOfLeaderboard) = (type, level);
        if (isVisible)
            AskForBoard();
    }

    public void UpdateDisplay(List<AllianceMember> rows)
    {
        ShowRows(rows);
        // Judged by the whole reply, not by _data: a board that holds just the player's own row is
        // not empty.
        _nobody.SetActive(rows.Count == 0);
    }

    // It asks only once it listens: a quick reply would otherwise arrive before the screen does.
    protected override void OnShow()
    {
        // Clears the rows of the last board while the new reply is awaited, and the next line
        // keeps the empty note hidden until then.
        ShowRows([]);
        _nobody.SetActive(false);
        AskForBoard();
    }

    protected override void OnEnabled() => WhileShown(GameManager.UpdateLeaderboardDetails.Subscribe(UpdateDisplay));

    private void AskForBoard()
    {
        pageTitle.Term = TitleTermOf(TypeOfLeaderboard);
        foreach (var tab in buttons)
        {
            tab.leaderboardRequestFor = LevelOfLeaderboard;
            // Set silently, since this only shows a choice that is already made.
            tab.Node.Require<Toggle>().SetSilently(tab.leaderboardActionType == TypeOfLeaderboard);
        }
        GameManager.Instance.GetLeaderboard(TypeOfLeaderboard, LevelOfLeaderboard);
    }

    private void ShowRows(List<AllianceMember> rows)
    {
        var ranksPlayers = LevelOfLeaderboard != LeaderboardRequestFor.Alliance;
        // A player without an alliance has no own row on an alliance board.
        var own = ranksPlayers || Me.IsInAlliance ? rows.FindLast(row => row.IsHighlighted) : null;
        // The pinned row is not listed twice: of 50 rows with one highlighted, 49 stay in the
        // list.
        _data = rows.FindAll(row => own == null || !row.IsHighlighted);
        // On a player board the pinned row is always there, ranked or not. On an alliance board it
        // hides when there is no own alliance to show.
        currentPlayerRow.SetActive(ranksPlayers || own != null);
        if (own != null)
            currentPlayerRow.Set(own, LevelOfLeaderboard);
        else
            currentPlayerRow.SetUnranked(Me);
        // Comes after _data is replaced, because the cells read it by index.
        _scroller.Count = _data.Count;
        _scroller.View.ScrollToStart();
    }

    private void FillCell(UILeaderboardRow cell, int index) =>
        cell.Named($"Cell {index}").Set(_data[index], LevelOfLeaderboard);
}
