/*
 * Numbers the building types. The order matters beyond the names: CityPlans sorts by these values
 * when it hands out tiles, so Castle must stay below Walls, and Walls below BuildersHut, for them
 * to get tiles 0, 1 and 2.
 */
namespace Zund.LocalServer.City;

public enum BuildingType
{
    Castle = 1,
    Walls = 2,
    Graveyard = 3,
    Storehouse = 4,
    House = 5,
    Farm = 6,
    LumberCamp = 7,
    IronMine = 8,
    Quarry = 9,
    Barracks = 10,
    University = 11,
    Hospital = 12,
    Watchtower = 13,
    Marketplace = 14,
    GoldMine = 15,
    Embassy = 16,
    HallOfWar = 17,
    BlackMarket = 18,
    Tavern = 19,
    BuildersHut = 20,
    Road = 21,
    Tree1 = 22,
    Tree2 = 23,
}
