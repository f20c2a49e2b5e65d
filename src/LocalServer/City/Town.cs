namespace Zund.LocalServer.City;

/// <summary>A player's buildings and research levels. Production, capacities, power and bonuses follow from them.</summary>
public sealed class Town
{
    public const int MaxTileId = 2047;

    /// <summary>By tile id, which the client chooses for a new building.</summary>
    public SortedDictionary<int, Building> Buildings { get; init; } = [];
    public SortedDictionary<ResearchType, int> Researches { get; init; } = [];

    public int CastleLevel => LevelOf(BuildingType.Castle);

    /// <summary>Whether there is anything left to build or upgrade.</summary>
    public bool CanGrow =>
        BuildingTable.Instance.Types.Any(type =>
            !type.Value.IsDecoration
            && (MayAdd(type.Key) || OfType(type.Key).Any(built => built.Level < BuildingTable.Instance.MaxLevel))
        );

    /// <summary>Whether there is anything left to research.</summary>
    public bool CanLearn(ResearchTable table) =>
        table.Types.Any(research =>
            ResearchTable.IsOffered(research.Key) && LevelOf(research.Key) < research.Value.Levels
        );

    /// <summary>The highest level among the buildings of a type; 0 without one.</summary>
    public int LevelOf(BuildingType type) => OfType(type).Select(building => building.Level).DefaultIfEmpty().Max();

    public int LevelOf(ResearchType type) => Researches.GetValueOrDefault(type);

    public long Total(BuildingType type, BuildingStat stat) =>
        OfType(type).Sum(building => BuildingTable.Of(type).StatAt(stat, building.Level));

    /// <summary>What the buildings add when the city is defended, beside their bonuses that always count.</summary>
    public IEnumerable<KeyValuePair<BonusType, int>> BonusesAtHome() =>
        Buildings.Values.SelectMany(b => LevelBonus.Totals(BuildingTable.Of(b.Type).Bonuses, b.Level, atHome: true));

    public bool MayAdd(BuildingType type) => OfType(type).Count() < BuildingTable.Of(type).LimitAt(CastleLevel);

    public bool Meets(UpgradeStep step) =>
        step.Buildings.All(needed => LevelOf(needed.Key) >= needed.Value)
        && step.Researches.All(needed => LevelOf(needed.Key) >= needed.Value);

    /// <summary>Whether a building could stand there, in place of whatever has that tile id now.</summary>
    public bool HasRoom(int tileId, Building building)
    {
        var taken = Buildings.Where(other => other.Key != tileId).SelectMany(other => CellsOf(other.Value)).ToHashSet();
        var level = CastleLevel;
        return CellsOf(building)
            .All(cell => CityTable.Instance.IsGround(cell.X, cell.Y, level) && !taken.Contains(cell));
    }

    /// <summary>Adds or moves a building. Refuses when there is no room.</summary>
    public void Place(int tileId, Building building)
    {
        Require(tileId is >= 0 and <= MaxTileId);
        Require(HasRoom(tileId, building), "ServerPlaceTaken");
        Buildings[tileId] = building;
    }

    internal static IEnumerable<(int X, int Y)> CellsOf(Building building)
    {
        // The walls run round the city and take none of its cells.
        var size = building.Type == BuildingType.Walls ? 0 : BuildingTable.Of(building.Type).Size;
        return from x in Enumerable.Range(0, size)
            from y in Enumerable.Range(0, size)
            select (building.X + x, building.Y + y);
    }

    private IEnumerable<Building> OfType(BuildingType type) =>
        Buildings.Values.Where(building => building.Type == type);
}
