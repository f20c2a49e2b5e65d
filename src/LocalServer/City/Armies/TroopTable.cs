/*
 * Builds the fixed list of troops, one for each tier and type, from the rows loaded as "troops".
 * Make combines a type's row with a tier's row, Of looks the result up, and IsInUse and IsUnlocked
 * answer from a troop's tier and type. Static members initialise in textual order, so Rows has to
 * stay above All, which reads it.
 */
namespace Zund.LocalServer.City;

public static class TroopTable
{
    /// <summary>The tier above it fights in the arena only.</summary>
    public const int HighestTrainedTier = 4;
    private const int MaxStars = 5;

    private sealed record TierRow(int Stars, double Cost, int Seconds, int Power, int Upkeep, double Load);

    private sealed record TypeRow(
        int Attack,
        int Defense,
        int Health,
        int Speed,
        double RealSpeed,
        int Load,
        Dictionary<ResourceType, int> Cost,
        ResearchType[] Researches
    );

    private sealed record Table(
        TierRow[] Tiers,
        double HealCost,
        double HealTime,
        Dictionary<TroopType, TypeRow> Types
    );

    private static readonly Table Rows = Tables.Load<Table>("troops");

    public static IReadOnlyList<Troop> All { get; } =
    [.. from tier in Enumerable.Range(1, Rows.Tiers.Length) from type in Rows.Types.Keys select Make(tier, type)];

    /// <summary>Refuses a troop that does not exist.</summary>
    public static Troop Of(int tier, TroopType type) =>
        All.FirstOrDefault(troop => troop.Tier == tier && troop.Type == type) ?? throw Refuse(InvalidRequest);

    /// <summary>The arena has no siege engines.</summary>
    public static bool IsInUse(Troop troop) => troop is not { Tier: > HighestTrainedTier, Type: TroopType.Siege };

    /// <summary>
    /// Tier 1 needs no research. Tiers 2 to 4 need the research at index tier minus 2 of the type's
    /// list, so tier 3 looks at index 1. A higher tier is never unlocked, and its check comes first
    /// so that the list is not read for it.
    /// </summary>
    public static bool IsUnlocked(Troop troop, Town town) =>
        troop.Tier == 1
        || troop.Tier <= HighestTrainedTier && town.LevelOf(Rows.Types[troop.Type].Researches[troop.Tier - 2]) > 0;

    private static Troop Make(int tierNumber, TroopType type)
    {
        var (tier, row) = (Rows.Tiers[tierNumber - 1], Rows.Types[type]);
        return new Troop(
            type,
            tierNumber,
            Stars(row.Attack),
            Stars(row.Defense),
            Stars(row.Health),
            row.Speed,
            row.RealSpeed,
            tier.Upkeep,
            tier.Power,
            (int)(row.Load * tier.Load),
            Cost(1, 1),
            Cost(Rows.HealCost, Rows.HealTime)
        );

        // A first value of 3 in a tier that adds 4 makes 7, which is cut to 5.
        int Stars(int first) => Math.Min(first + tier.Stars, MaxStars);

        // Amounts are rounded to whole resources and the time to two decimals. A half goes to the
        // even neighbour, so 2.5 becomes 2.
        TroopCost Cost(double share, double timeShare) =>
            new(
                row.Cost.ToDictionary(cost => cost.Key, cost => (long)Math.Round(cost.Value * tier.Cost * share)),
                Math.Round(tier.Seconds * timeShare, 2)
            );
    }
}
