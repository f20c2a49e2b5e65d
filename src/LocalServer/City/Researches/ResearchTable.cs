namespace Zund.LocalServer.City;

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

    /// <summary>The client lets nobody start these two; <see cref="Heroes.SlotResearchArea"/> grants them.</summary>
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
