namespace Zund.LocalServer.City;

/// <summary>A number that grows with a building's level. Most are named after their key in the configuration.</summary>
public enum BuildingStat
{
    Production,
    Capacity,
    Protection,
    MarchCapacity,
    ActiveMarchesCapacity,
    ActiveScoutMarchesCapacity,
    MaxAllianceHelp,
    TotalScout,
    TotalTax,
    KingTax,
    TotalResourceHelpCapacity,
    TotalCollectionLimit,
    TotalReinforceCapacity,
    TotalRallyCapacity,
}
