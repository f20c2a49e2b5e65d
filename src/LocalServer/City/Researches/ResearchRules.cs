using Zund.LocalServer.Heroes;

namespace Zund.LocalServer.City;

/// <param name="University">The university level that its first level needs.</param>
/// <param name="PerLevel">A percentage of the bonus, or without one a benefit such as a slot.</param>
public sealed record ResearchRules(int University, int Levels, BonusType? Bonus, int PerLevel)
{
    public ResearchType[] After { get; init; } = [];

    /// <summary>Whom it serves; null for the lord and the commanders alike.</summary>
    public Leaders? Leaders { get; init; }

    public int UniversityFor(int level) =>
        University + (level - 1) * (BuildingTable.Instance.MaxLevel - University) / Math.Max(1, Levels - 1);

    public long PowerAt(int level) =>
        Enumerable.Range(1, level).Sum(reached => ResearchTable.Instance.Power.At(UniversityFor(reached)));
}
