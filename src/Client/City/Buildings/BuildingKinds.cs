/*
 * Declares the concrete building classes, which mostly just bind a type number, and for producers
 * a resource number, to the Building base. BuildingFactory picks among them by that number. The
 * base derives names and descriptions from the type, so only GoldMine and Road override anything.
 */
namespace tovo.City;

public sealed partial class Castle(int tile) : Building(BuildingsTypes.CASTLE, tile);

public sealed class Walls(int tile) : Building(BuildingsTypes.WALLS, tile);

public sealed class Graveyard(int tile) : Building(BuildingsTypes.GRAVEYARD, tile);

public sealed class Storehouse(int tile) : Building(BuildingsTypes.STOREHOUSE, tile);

/// <summary>
/// Passing a resource is what makes IsResourceType true; classes that leave it out get 0 and count
/// as producing nothing.
/// </summary>
public sealed class House(int tile) : Building(BuildingsTypes.HOUSE, tile, ResourcesTypes.SILVER);

public sealed class Farm(int tile) : Building(BuildingsTypes.FARM, tile, ResourcesTypes.FOOD);

public sealed class LumberCamp(int tile) : Building(BuildingsTypes.LUMBER_CAMP, tile, ResourcesTypes.WOOD);

public sealed class IronMine(int tile) : Building(BuildingsTypes.IRON_MINE, tile, ResourcesTypes.IRON);

public sealed class Quarry(int tile) : Building(BuildingsTypes.QUARRY, tile, ResourcesTypes.STONE);

public sealed class Barracks(int tile) : Building(BuildingsTypes.BARRACKS, tile);

public sealed class University(int tile) : Building(BuildingsTypes.UNIVERSITY, tile);

public sealed class Hospital(int tile) : Building(BuildingsTypes.HOSPITAL, tile);

public sealed class Watchtower(int tile) : Building(BuildingsTypes.WATCHTOWER, tile);

public sealed class Marketplace(int tile) : Building(BuildingsTypes.MARKETPLACE, tile);

public sealed class Embassy(int tile) : Building(BuildingsTypes.EMBASSY, tile);

public sealed class HallOfWar(int tile) : Building(BuildingsTypes.HALL_OF_WAR, tile);

public sealed class BlackMarket(int tile) : Building(BuildingsTypes.BLACK_MARKET, tile);

public sealed class Tavern(int tile) : Building(BuildingsTypes.TAVERN, tile);

public sealed class BuildersHut(int tile) : Building(BuildingsTypes.BUILDERS_HUT, tile);

public sealed class Tree1(int tile) : Building(BuildingsTypes.TREE1, tile);

public sealed class Tree2(int tile) : Building(BuildingsTypes.TREE2, tile);

/// <summary>Its ring leads to the shop.</summary>
public sealed class GoldMine(int tile) : Building(BuildingsTypes.GOLD_MINE, tile)
{
    /// <summary>
    /// These three texts use fixed shop keys in place of the terms built from the type.
    /// BuildingsTypes.names does not go through this override and still holds the text for
    /// GoldMineBuildingName.
    /// </summary>
    public override string Name => Localization.Get("ShopBuildingName");
    public override string LongDescription => Localization.Get("ShopBuildingLongDescription");
    public override string HelpTip => Localization.Get("ShopBuildingTip");
}

public sealed class Road(int tile) : Building(BuildingsTypes.ROAD, tile)
{
    /// <summary>
    /// The table in BuildingsTypes gives "road" for this type, so code that needs the plural id
    /// must ask the building and not the table.
    /// </summary>
    public override string StringId => "roads";
}
