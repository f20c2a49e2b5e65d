namespace Zund.LocalServer.City;

/// <param name="University">The university level that its first level needs.</param>
/// <param name="PerLevel">A percentage of the bonus, or without one a benefit such as a slot.</param>
public sealed record ResearchRules(int University, int Levels, BonusType? Bonus, int PerLevel)
{
    public ResearchType[] After { get; init; } = [];

    public int UniversityFor(int level) =>
        University + (level - 1) * (BuildingTable.Instance.MaxLevel - University) / Math.Max(1, Levels - 1);

    public long PowerAt(int level) =>
        Enumerable.Range(1, level).Sum(reached => ResearchTable.Instance.Power.At(UniversityFor(reached)));
}

public sealed record ResearchTable(
    Dictionary<ResourceType, double> Resources,
    Curve Cost,
    Curve Seconds,
    Curve Power,
    Curve Xp,
    Dictionary<ResearchType, ResearchRules> Types
)
{
    public static ResearchTable Instance { get; } = Tables.Load<ResearchTable>("researches");

    public static ResearchRules Of(ResearchType type) => Instance.Types[type];

    /// <summary>The client shows two researches locked for good, so no player can have them.</summary>
    public static bool IsOffered(ResearchType type) =>
        type is not (ResearchType.EquipmentSlot or ResearchType.UnlockSupplySlot);

    /// <summary>What it takes to reach a level. Refuses a level that does not exist.</summary>
    public static UpgradeStep Step(ResearchType type, int level)
    {
        var rules = Of(type);
        Require(level >= 1 && level <= rules.Levels, "ServerHighestLevel");
        var university = rules.UniversityFor(level);
        return new UpgradeStep(
            (int)Instance.Seconds.At(university),
            Instance.Cost.At(university, Instance.Resources),
            new() { [BuildingType.University] = university },
            rules.After.ToDictionary(earlier => earlier, earlier => Math.Min(level, Of(earlier).Levels)),
            Instance.Xp.At(university),
            Instance.Power.At(university)
        );
    }
}
