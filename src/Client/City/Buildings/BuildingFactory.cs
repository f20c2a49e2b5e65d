/*
 * Turns a building type number into an object of the matching class, which in turn passes its own
 * type number and resource to the Building base. The tile is handed on unchecked, so -1 works for
 * menu entries.
 */
namespace tovo.City;

/// <summary>
/// A new type needs an arm here besides its constant and class, or it falls through to Unknown.
/// </summary>
public static class BuildingFactory
{
    /// <summary>A level-0 building of the type; an unknown type is logged and gives a castle.</summary>
    public static Building make(int type, int tile) =>
        type switch
        {
            BuildingsTypes.CASTLE => new Castle(tile),
            BuildingsTypes.WALLS => new Walls(tile),
            BuildingsTypes.GRAVEYARD => new Graveyard(tile),
            BuildingsTypes.STOREHOUSE => new Storehouse(tile),
            BuildingsTypes.HOUSE => new House(tile),
            BuildingsTypes.FARM => new Farm(tile),
            BuildingsTypes.LUMBER_CAMP => new LumberCamp(tile),
            BuildingsTypes.IRON_MINE => new IronMine(tile),
            BuildingsTypes.QUARRY => new Quarry(tile),
            BuildingsTypes.BARRACKS => new Barracks(tile),
            BuildingsTypes.UNIVERSITY => new University(tile),
            BuildingsTypes.HOSPITAL => new Hospital(tile),
            BuildingsTypes.WATCHTOWER => new Watchtower(tile),
            BuildingsTypes.MARKETPLACE => new Marketplace(tile),
            BuildingsTypes.GOLD_MINE => new GoldMine(tile),
            BuildingsTypes.EMBASSY => new Embassy(tile),
            BuildingsTypes.HALL_OF_WAR => new HallOfWar(tile),
            BuildingsTypes.BLACK_MARKET => new BlackMarket(tile),
            BuildingsTypes.TAVERN => new Tavern(tile),
            BuildingsTypes.BUILDERS_HUT => new BuildersHut(tile),
            BuildingsTypes.ROAD => new Road(tile),
            BuildingsTypes.TREE1 => new Tree1(tile),
            BuildingsTypes.TREE2 => new Tree2(tile),
            _ => Unknown(type, tile),
        };

    /// <summary>
    /// Callers get an object even for a bad number, NONE included, but its Type is CASTLE and not
    /// the number asked for. Do not assume that the result's Type equals the argument.
    /// </summary>
    private static Castle Unknown(int type, int tile)
    {
        Log.Error("Building type does not exist: {Type}", type);
        return new Castle(tile);
    }
}
