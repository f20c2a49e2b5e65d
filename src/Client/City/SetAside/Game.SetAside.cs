using static tovo.City.BuildingsTypes;

namespace tovo.Core;

// What nothing calls now.
public partial class Game
{
    /// <summary>Reads the presence flag; false for a type that has none.</summary>
    public bool HasUniqueBuilding(int type) =>
        type switch
        {
            STOREHOUSE => hasStorehouseBuilding,
            UNIVERSITY => hasUniversityBuilding,
            WATCHTOWER => hasWatchtowerBuilding,
            MARKETPLACE => hasMarketplaceBuilding,
            GOLD_MINE => hasGoldMineBuilding,
            EMBASSY => hasEmbassyBuilding,
            HALL_OF_WAR => hasHallOfWarBuilding,
            _ => false,
        };
}
