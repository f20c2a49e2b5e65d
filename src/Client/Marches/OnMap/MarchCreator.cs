using Kind = tovo.Map.MapObjectsData.Type;

namespace tovo.Marches;

/// <summary>Builds a march's formation: full rows of infantry, half rows of the other kinds, and one flag carrier.</summary>
public sealed class MarchCreator : MapObjectsGroupCreatorWithSeed
{
    private const int troopFactor = 2;

    private MarchComposition Composition => (MarchComposition)compData;

    protected override void ConstructImpl()
    {
        base.ConstructImpl();
        if (Composition.addTrader)
            AddRowToGrid(troopsGrid.Count, Kind.Trader, 1, [new(id: 1, count: 1)]);
    }

    protected override MapObject AddNewTroop(Kind type)
    {
        if (type != Kind.FlagCarrier)
            return base.AddNewTroop(type);
        var carrier = Enlist(MapObjectReferences.Instance._mapObjectFlagCarrier.Spawn());
        carrier.Node.GetInChildren<FlagCarrierHelper>()!.Init(Composition.countryCode);
        return carrier;
    }

    protected override int GetTotalCountForTroop(Kind type, int rows) => rows * RowLength(type);

    protected override void AddRow(int row, Kind troopType, List<TroopsData.ToupleHelper> weightList) =>
        AddRowToGrid(row, troopType, troopType == Kind.FlagCarrier ? 1 : RowLength(troopType), weightList);

    private int RowLength(Kind type) =>
        type == Kind.Infantry ? Composition.armySize : Math.Max(1, Composition.armySize / troopFactor);

    public sealed class MarchComposition : CompositionWithTroops
    {
        /// <summary>The figures in a row of infantry.</summary>
        public int armySize { get; init; }
        public string countryCode { get; init; } = "";

        /// <summary>Whether a laden mule brings up the rear.</summary>
        public bool addTrader { get; init; }
    }
}
