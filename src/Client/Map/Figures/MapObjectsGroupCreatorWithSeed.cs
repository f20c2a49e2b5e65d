namespace tovo.Map;

/// <summary>Shares rows and tiers out in the troops' own proportions, alike whenever the seed is the same.</summary>
public abstract class MapObjectsGroupCreatorWithSeed : MapObjectsGroupCreator
{
    private Random randomGenerator = new();

    /// <summary>-1 for none.</summary>
    public int Seed { get; set; } = -1;

    /// <summary>How many figures a kind has in that many rows.</summary>
    protected abstract int GetTotalCountForTroop(MapObjectsData.Type type, int rows);

    /// <summary>Calls <see cref="AddRowToGrid"/> with the row's number of figures.</summary>
    protected abstract void AddRow(int row, MapObjectsData.Type troopType, List<TroopsData.ToupleHelper> weightList);

    protected override void ConstructImpl()
    {
        if (Seed != -1)
            randomGenerator = new Random(Seed);
        var composition = (CompositionWithTroops)compData;
        var kinds = composition.troops.troopsPerType.OrderBy(kind =>
            MapObjectsData.DrawingOrderOf((MapObjectsData.Type)kind.id)
        );
        var row = 0;
        foreach (var (id, rows) in TroopsData.GetNewListWithCount([.. kinds], composition.rows))
        {
            var type = (MapObjectsData.Type)id;
            var weightList = TroopsData.GetNewListWithCount(
                composition.troops.GetTroopTiers(id),
                GetTotalCountForTroop(type, rows)
            );
            for (var i = 0; i < rows; i++)
                AddRow(row++, type, weightList);
        }
    }

    /// <param name="weightList">How many figures of each tier are still to come; used up here.</param>
    protected void AddRowToGrid(
        int row,
        MapObjectsData.Type troopType,
        int troopsCount,
        List<TroopsData.ToupleHelper> weightList
    ) =>
        troopsGrid[row] = [.. Enumerable.Range(0, troopsCount).Select(_ => AddFigure(troopType, DrawTier(weightList)))];

    private int DrawTier(List<TroopsData.ToupleHelper> weightList)
    {
        var index = weightList.Count < 2 ? 0 : randomGenerator.Next(weightList.Count);
        var drawn = weightList[index];
        if (--drawn.count <= 0 && weightList.Count > 1)
            weightList.RemoveAt(index);
        return (int)drawn.id;
    }

    private MapObjectWithType AddFigure(MapObjectsData.Type type, int tier)
    {
        var graphics = Data.GraphicsOf(type, tier);
        var troop = AddNewTroop(graphics.type);
        troop.SetAnimator(graphics, Data.SizeOf(graphics.type));
        troop.CanSpawnProjectile = graphics.hasProjectiles;
        return new MapObjectWithType(graphics.type, graphics.tier, troop);
    }

    public class CompositionWithTroops : GroupComposition
    {
        public required TroopsData troops { get; init; }
        public int rows { get; init; }
    }
}
