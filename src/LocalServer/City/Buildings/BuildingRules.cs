namespace Zund.LocalServer.City;

/// <summary>One building type's row of the table. Level 0, a building not finished yet, gives nothing.</summary>
public sealed record BuildingRules(int Size, string? Group, double Weight, Dictionary<ResourceType, double> Cost)
{
    /// <summary>The castle level at which each copy may be built.</summary>
    public int[] Unlocks { get; init; } = [];

    /// <summary>Copies allowed from the start, for decorations.</summary>
    public int Limit { get; init; }
    public ResourceType? Produces { get; init; }
    public double Yield { get; init; } = 1;
    public Dictionary<BuildingStat, Curve> Stats { get; init; } = [];
    public LevelBonus[] Bonuses { get; init; } = [];

    /// <summary>By item id.</summary>
    public Dictionary<int, Curve> Items { get; init; } = [];

    public bool IsDecoration => Group == "decorations";

    /// <summary>Its levels give more than power and experience.</summary>
    public bool GainsByLevel => Produces != null || Stats.Count > 0 || Bonuses.Length > 0;

    public int LimitAt(int castleLevel) => Limit + Unlocks.Count(level => level <= castleLevel);

    public Dictionary<int, int> ItemsAt(int level) =>
        Items
            .Where(item => level >= item.Value.Keys.First())
            .ToDictionary(item => item.Key, item => (int)item.Value.At(level));

    public long PowerAt(int level) => BuildingTable.Instance.TotalPower.At(level, Weight);

    public long StatAt(BuildingStat stat, int level) =>
        (stat, Produces) switch
        {
            (BuildingStat.Production, not null) => BuildingTable.Instance.Production.At(level, Yield),
            (BuildingStat.Capacity, not null) => StatAt(BuildingStat.Production, level)
                * BuildingTable.Instance.HoursStored,
            _ => Stats.GetValueOrDefault(stat)?.At(level) ?? 0,
        };
}
