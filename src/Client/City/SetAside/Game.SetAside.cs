/*
 * Answers whether a type's presence flag is set and whether any timer is held, and removes a
 * building from a tile together with the records derived from it: the flag, the training capacity
 * and the type's highest level.
 */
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

    public bool IsBuilding() => HeldTimers.Any();

    public void DemolishBuilding(int tile)
    {
        // An empty tile or a type that may not be torn down leaves everything unchanged.
        if (GetBuilding(tile) is not { } building || !Construction.CanDemolish(building.Type))
            return;
        // Must come before the recount below, which would otherwise still find this building.
        _buildings[tile] = null;
        SetHasBuilding(building.Type, false);
        RemoveTrainCapacityOf(building);
        // With levels 5 and 3, removing the 5 leaves 3. The cast to int? makes Max give null
        // instead of throwing when none is left, and that becomes 0.
        BuildingsMaxLevel[building.Type] =
            Buildings.Where(other => other.Type == building.Type).Max(other => (int?)other.Level) ?? 0;
    }
}
