/*
 * Opens the leaderboard window on the board that the button stands for, and holds the table that
 * turns a measure into its server name, title and icon. The overview's cards set both measure and
 * scope when they make a button; the window's tabs set the measure, and the window fills in the
 * scope later.
 */
namespace tovo.Events;

/// <summary>Makes a button or a tab open a board.</summary>
public sealed class UILeaderboardButton : ButtonBehaviour
{
    public enum LeaderboardActionType
    {
        Power,
        ResourceGathered,
        TroopsKilled,
        MonstersKilled,
    }

    public enum LeaderboardRequestFor
    {
        Alliance,
        Kingdom,
    }

    /// <summary>
    /// Indexed by the value of LeaderboardActionType, so the order must match the enum.
    /// ResourceGathered is 1 and gives "ResourcesGathered", hence "playersByResourcesGathered" for
    /// the kingdom scope.
    /// </summary>
    private static readonly (string Name, string Term, string Icon)[] Measures =
    [
        ("Power", "RankingsPower", "icon_power"),
        ("ResourcesGathered", "RankingsResourceGather", "gather_icon"),
        ("TroopsKilled", "RankingsTroopsKilled", "attack_icon"),
        ("MonstersKilled", "RankingsMonstersKilled", "rankings monsters killed"),
    ];

    public LeaderboardActionType leaderboardActionType { get; init; }
    public LeaderboardRequestFor leaderboardRequestFor { get; set; } = LeaderboardRequestFor.Kingdom;

    /// <summary>Where the overview writes who leads the board.</summary>
    public Label? leaderName { get; init; }
    public Label? valueLabel { get; init; }

    /// <summary>The server's name for a board.</summary>
    public static string TypeNameOf(LeaderboardActionType action, LeaderboardRequestFor forWho) =>
        (forWho == LeaderboardRequestFor.Alliance ? "alliancesBy" : "playersBy") + Measures[(int)action].Name;

    public static string TitleTermOf(LeaderboardActionType action) => Measures[(int)action].Term;

    public static string IconOf(LeaderboardActionType action) => Measures[(int)action].Icon;

    public override void OnClick() => StartRoutine(OpenBoard());

    private IEnumerator OpenBoard()
    {
        yield return Wait.EndOfFrame;
        var screen = GameManager.Instance.ScreenManager.Show<UIWindowLeaderboards>();
        // If the window is already visible this asks for the new board at once.
        screen.SetLeaderboard(leaderboardActionType, leaderboardRequestFor);
    }
}
