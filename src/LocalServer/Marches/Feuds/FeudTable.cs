namespace Zund.LocalServer.Marches;

/// <summary>How the lords use their armies. The table explains each figure.</summary>
public sealed record FeudTable(
    int FromCastleLevel,
    int TruceMinutes,
    int SecondsAfterScouting,
    double RaidShare,
    double ShareOfArmy,
    int LeastRaidPower,
    double ShareThatLeaves,
    int MostLordsInRally,
    int BannermenFromCastleLevel,
    int RallyReach,
    int MostGatherers,
    int GatherReach,
    int SparedRadius,
    int GatherSeconds
)
{
    public static FeudTable Instance { get; } = Tables.Load<FeudTable>("feuds");
}
