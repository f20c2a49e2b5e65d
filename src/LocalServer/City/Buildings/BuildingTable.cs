/*
 * Holds the loaded building rules and works out what each level costs, needs and gives. Step is
 * the way in: it checks the level, scales the shared curves by the type's weight and costs, and
 * asks BuildingsNeeded for the other buildings. Of throws for a type that has no row.
 */
namespace Zund.LocalServer.City;

/// <summary>The rules of all building types.</summary>
public sealed record BuildingTable(
    int MaxLevel,
    Curve Cost,
    Curve Seconds,
    Curve TotalPower,
    Curve Xp,
    Curve Production,
    int HoursStored,
    BuildingType[] CastleNeeds,
    Dictionary<BuildingType, BuildingRules> Types
)
{
    public static BuildingTable Instance { get; } = Tables.Load<BuildingTable>("buildings");

    public static IEnumerable<int> Levels => Enumerable.Range(1, Instance.MaxLevel);

    public static BuildingRules Of(BuildingType type) => Instance.Types[type];

    /// <summary>What it takes to reach a level. Refuses a level that does not exist.</summary>
    public static UpgradeStep Step(BuildingType type, int level)
    {
        Require(level >= 1 && level <= Instance.MaxLevel, "ServerHighestLevel");
        var rules = Of(type);
        // The power curve holds totals, so a step's own power is the difference between two
        // levels.
        return new UpgradeStep(
            (int)Instance.Seconds.At(level, rules.Weight),
            Instance.Cost.At(level, rules.Cost),
            BuildingsNeeded(type, level),
            Researches: [],
            Instance.Xp.At(level, rules.Weight),
            rules.PowerAt(level) - rules.PowerAt(level - 1)
        )
        {
            Items = rules.ItemsAt(level),
        };
    }

    /// <summary>
    /// Any building but the castle needs a castle of its own level, or of the level that unlocks
    /// its first copy if that is higher: level 3 of a type unlocked at 5 needs castle 5.
    /// </summary>
    private static Dictionary<BuildingType, int> BuildingsNeeded(BuildingType type, int level)
    {
        if (type != BuildingType.Castle)
            return new() { [BuildingType.Castle] = Math.Max(level, Of(type).Unlocks.FirstOrDefault()) };
        if (level == 1)
            return [];
        // The list is gone through in a circle from castle level 2 on: with three entries, levels
        // 2, 3, 4 and 5 take entries 0, 1, 2 and 0.
        var other = Instance.CastleNeeds[(level - 2) % Instance.CastleNeeds.Length];
        return new() { [BuildingType.Walls] = level - 1, [other] = level - 1 };
    }
}
