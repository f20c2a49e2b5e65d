namespace tovo.UI;

public sealed partial class UIWindows
{
    public Node evelsSelectWindow => Window<UIEventsListing>();
    public Node eventWindow => Window<UIGameEventWindow>();
    public Node eventPrizes => Window<UIGameEventLeaderboardPrizes>();
    public Node eventAllianceMembers => Window<UIGameEventAllianceMembers>();
    public Node kvkHowItWorks => Window<UIGameEventHowItWorks>();
    public Node shopEventWindow => Window<UIShopEventWindow>();

    /// <summary>Superseded by <see cref="UIWindowLeaderboards"/>.</summary>
    public Node leaderboardDetails => Window<UILeaderboardDetails>();
}
