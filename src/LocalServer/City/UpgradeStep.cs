namespace Zund.LocalServer.City;

/// <summary>What one level of a building or a research needs, and what it earns.</summary>
/// <param name="Seconds">Before speed bonuses.</param>
/// <param name="Power">Counted by itself once the level is set; the experience is for the caller to grant.</param>
public sealed record UpgradeStep(
    int Seconds,
    Dictionary<ResourceType, long> Cost,
    Dictionary<BuildingType, int> Buildings,
    Dictionary<ResearchType, int> Researches,
    long Xp,
    long Power
)
{
    /// <summary>The count that is used up, by item id.</summary>
    public Dictionary<int, int> Items { get; init; } = [];
}
