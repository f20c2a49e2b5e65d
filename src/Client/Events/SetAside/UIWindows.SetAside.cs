namespace tovo.UI;

// What nothing calls now.
public sealed partial class UIWindows
{
    public Node eventPrizes => Window<UIGameEventLeaderboardPrizes>();

    /// <summary>Superseded by <see cref="UIWindowLeaderboards"/>.</summary>
    public Node leaderboardDetails => Window<UILeaderboardDetails>();
}
