using static tovo.City.BuildingsTypes;

namespace tovo.City.Art;

/// <summary>How a building type is drawn, on a square of <paramref name="DrawnSize"/> units.</summary>
internal sealed record BuildingDesign(int Type, int DrawnSize, Action<Iso, Style> Draw)
{
    public static readonly BuildingDesign[] All =
    [
        new(CASTLE, 6, CastleArt.Castle),
        new(WALLS, 3, WallArt.Gate),
        new(GRAVEYARD, 3, CivicArt.Graveyard),
        new(STOREHOUSE, 3, TownArt.Storehouse),
        new(HOUSE, 3, TownArt.House),
        new(FARM, 3, RuralArt.Farm),
        new(LUMBER_CAMP, 3, RuralArt.LumberCamp),
        new(IRON_MINE, 3, RuralArt.IronMine),
        new(QUARRY, 3, RuralArt.Quarry),
        new(BARRACKS, 4, MilitaryArt.Barracks),
        new(UNIVERSITY, 4, CivicArt.University),
        new(HOSPITAL, 3, CivicArt.Hospital),
        new(WATCHTOWER, 2, MilitaryArt.Watchtower),
        new(MARKETPLACE, 4, TradeArt.Marketplace),
        new(GOLD_MINE, 3, TradeArt.GoldShop),
        new(EMBASSY, 4, CivicArt.Embassy),
        new(HALL_OF_WAR, 4, MilitaryArt.HallOfWar),
        new(BLACK_MARKET, 3, TradeArt.BlackMarket),
        new(TAVERN, 3, TownArt.Tavern),
        new(BUILDERS_HUT, 2, TownArt.BuildersHut),
        new(ROAD, 1, (iso, _) => SceneryArt.Road(iso)),
        new(TREE1, 1, (iso, _) => iso.Oak(0.5f, 0.5f, 0.92f)),
        new(TREE2, 1, (iso, _) => iso.Pine(0.5f, 0.5f, 1f)),
    ];

    /// <summary>The footprint in cells, which the server's tables share. The walls' is their gate's opening.</summary>
    public int Size => Type == WALLS ? DrawnSize : CellsFor(DrawnSize);

    /// <summary>Decorations are never upgraded.</summary>
    public int StageCount => IsDecoration(Type) ? 1 : Style.Stages.Length;

    /// <summary>Pictures are enlarged by about a third, so that they read well at the usual zoom.</summary>
    public static int CellsFor(int drawnSize) => (int)MathF.Round(drawnSize * 4 / 3f);

    public string NameAt(int stage) =>
        Type switch
        {
            CASTLE => $"Headquarters{stage}",
            WALLS => $"Wall{stage}",
            _ => $"{stringId[Type]}_{Math.Min(stage, StageCount)}",
        };
}
