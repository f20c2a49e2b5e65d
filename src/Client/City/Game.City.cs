/*
 * Holds the player's city as data: buildings by tile, resources and researches by type, and the
 * figures derived from them. GameManager loads the Requirements first and then passes buildings to
 * AddBuilding, which stores them and refreshes production, highest levels, presence flags and
 * capacities. Lookups by building type find the tile through GameManager.buildingTiles and then
 * read _buildings here, so the two must be kept in step. ResetCity empties this state before
 * another account is loaded.
 */
using static tovo.City.BuildingsTypes;

namespace tovo.Core;

public partial class Game
{
    /// <summary>Tile ids run from 0 to below this.</summary>
    public const int MaxTiles = 2048;

    /// <summary>
    /// Defined ResearchTypes.Type values must lie below this, because GameManager indexes
    /// Researches with them.
    /// </summary>
    private const int ResearchSlots = 128;

    /// <summary>
    /// Indexed by tile; null marks an empty one.
    /// </summary>
    private readonly Building?[] _buildings = new Building?[MaxTiles];
    /// <summary>
    /// SILVER is the last valid index. Entries stay null until getResource first asks for them.
    /// </summary>
    private readonly Resource?[] _resources = new Resource?[ResourcesTypes.SILVER + 1];

    /// <summary>The castle's highest level, which is the top level of every building.</summary>
    public static byte constructionMaxLevel { get; set; }

    public Requirements Requirements { get; set; } = Requirements.Empty;

    /// <summary>How many of a type may stand in the city: by building type, then by castle level.</summary>
    public Dictionary<int, Dictionary<int, int>> BuildingLimits { get; set; } = [];

    /// <summary>By castle level.</summary>
    public Dictionary<int, CityGridSize> LevelGridSize { get; set; } = [];

    /// <summary>The highest level that the player has of each building type.</summary>
    public Dictionary<int, int> BuildingsMaxLevel { get; } = [];

    /// <summary>By research type.</summary>
    public Research[] Researches { get; } = new Research[ResearchSlots];

    /// <summary>
    /// These flags are written through SetHasBuilding, which AddBuilding calls with true and
    /// ResetCity with false.
    /// </summary>
    public bool hasUniversityBuilding { get; set; }
    public bool hasStorehouseBuilding { get; set; }
    public bool hasWatchtowerBuilding { get; set; }
    public bool hasMarketplaceBuilding { get; set; }
    public bool hasGoldMineBuilding { get; set; }
    public bool hasEmbassyBuilding { get; set; }
    public bool hasHallOfWarBuilding { get; set; }

    public uint MarchSize { get; private set; }
    public int ActiveMarchesCapacity { get; set; }
    public int ActiveScoutsCapacity { get; set; }
    public uint MarketplaceCapacity { get; set; }
    public float MarketplaceTax { get; set; }

    /// <summary>
    /// Zero without a gold mine; otherwise the limit for the level of the first one found.
    /// </summary>
    public uint GoldCollectLimit =>
        hasGoldMineBuilding ? Count(Construction.GetTotalCollectionLimit(GetBuildingLevel(GOLD_MINE))) : 0;

    private ConstructRequirements Construction => Requirements.ConstructionRequirements;
    private IEnumerable<Building> Buildings => _buildings.OfType<Building>();

    /// <summary>
    /// Null for an empty tile and also for an index outside the array, such as -1.
    /// </summary>
    public Building? GetBuilding(int tile) => _buildings.ElementAtOrDefault(tile);

    /// <summary>The level of the first building of the type; 0 when the city has none.</summary>
    public int GetBuildingLevel(int buildingType) =>
        GameManager.GetBuildingTileId(buildingType) is { } tile ? GetBuilding(tile)?.Level ?? 0 : 0;

    /// <summary>
    /// -1 when the city has no watchtower.
    /// </summary>
    public int GetWatchtowerTileId() => Array.FindIndex(_buildings, building => building?.Type == WATCHTOWER);

    public bool HasFarmBuildingBuilt() => Buildings.Any(building => building.Type == FARM);

    public bool HasBarrackBuildingBuilt() => Buildings.Any(building => building.Type == BARRACKS);

    /// <summary>
    /// An unknown type, or an entry not yet filled by ResetResearches, counts as not researched.
    /// </summary>
    public bool HasResearch(int type) => Researches.ElementAtOrDefault(type)?.CurrentLevel > 0;

    public bool HasResearch(ResearchTypes.Type type) => HasResearch((int)type);

    /// <summary>Stores a new or upgraded building and brings all that derives from it up to date.</summary>
    public void AddBuilding(Building building)
    {
        // Must run before the tile is overwritten, since barracks add to TrainCapacity. If an
        // upgrade raises a capacity from 10 to 15, taking off 10 and adding 15 gives the right
        // gain of 5. The stored object must still carry its old level at this point.
        RemoveTrainCapacityOf(_buildings[building.Tile]);
        building.Production = Construction.GetProduction(building.Type, building.Level);
        _buildings[building.Tile] = building;
        // Never falls here: storing a level 3 farm beside a level 7 one leaves 7.
        BuildingsMaxLevel[building.Type] = Math.Max(building.Level, BuildingsMaxLevel.GetValueOrDefault(building.Type));
        SetHasBuilding(building.Type, true);
        // Comes after BuildingsMaxLevel is updated, because a castle's march capacity is read from
        // there.
        ApplyCapacitiesOf(building);
    }

    /// <summary>Sets the presence flag of a type that has one.</summary>
    public void SetHasBuilding(int type, bool present)
    {
        // Types without a flag are ignored, which lets ResetCity pass in all building types.
        switch (type)
        {
            case STOREHOUSE:
                hasStorehouseBuilding = present;
                break;
            case UNIVERSITY:
                hasUniversityBuilding = present;
                break;
            case WATCHTOWER:
                hasWatchtowerBuilding = present;
                break;
            case MARKETPLACE:
                hasMarketplaceBuilding = present;
                break;
            case GOLD_MINE:
                hasGoldMineBuilding = present;
                break;
            case EMBASSY:
                hasEmbassyBuilding = present;
                break;
            case HALL_OF_WAR:
                hasHallOfWarBuilding = present;
                break;
        }
    }

    /// <summary>March slots are the castle's plus those won by research.</summary>
    public void UpdateMarchesCapacity() =>
        ActiveMarchesCapacity =
            Construction.GetActiveMarchesCapacity(BuildingsMaxLevel.GetValueOrDefault(CASTLE))
            + Requirements.ResearchRequirements.GetExtraMarchSlot();

    public bool areConstructionRequirementsMet(int buildingType, int level)
    {
        // A missing table of needs counts as met.
        static bool All(Dictionary<int, int>? needs, Func<int, int, bool> met) =>
            needs?.All(need => met(need.Key, need.Value)) ?? true;

        // Needed buildings are checked by the highest level held, and resources and items by
        // amount. A resource never received counts as 0, and a need of -1 becomes 0, so the two
        // together pass. A gold mine also demands AccountManager.IsFbAuthentificated.
        return All(
                Construction.GetBuildingsNeeded(buildingType, level),
                (type, needed) => BuildingsMaxLevel.TryGetValue(type, out var held) && held >= needed
            )
            && All(
                Construction.GetResourcesNeeded(buildingType, level),
                (type, needed) => (_resources.ElementAtOrDefault(type)?.Amount ?? 0) >= Count(needed)
            )
            && All(Construction.GetItems(buildingType, level), (id, needed) => Items.GetItemsNoOwned(id) >= needed)
            && (buildingType != GOLD_MINE || AccountManager.IsFbAuthentificated);
    }

    /// <summary>
    /// Creates the resource on first use, so callers never get null. Unlike GetBuilding, it throws
    /// for an index outside the array.
    /// </summary>
    public Resource getResource(int resourceType) => _resources[resourceType] ??= new Resource();

    public void UpdateResourceData(int resourceType, JsonNode? resourceData) =>
        getResource(resourceType).SetResourceData(resourceData);

    public void UpdateResourceData(Resource otherResource) =>
        getResource(otherResource.Type).SetResourceData(otherResource);

    // A figure that the configuration omits reads -1, which must not wrap round to four billion.
    private static uint Count(int figure) => (uint)Math.Max(0, figure);

    private void ApplyCapacitiesOf(Building building)
    {
        var level = building.Level;
        // Barracks add up across the city, while the other types set their figure outright, so the
        // building stored last decides.
        switch (building.Type)
        {
            case CASTLE:
                MarchSize = Count(Construction.GetMarchSize(level));
                UpdateMarchesCapacity();
                break;
            case BARRACKS:
                TrainCapacity += Count(Construction.GetCapacity(BARRACKS, level));
                break;
            case WATCHTOWER:
                ActiveScoutsCapacity = Construction.GetActiveScoutsCapacity(level);
                break;
            case MARKETPLACE:
                MarketplaceCapacity = Count(Construction.GetResourceHelpCapacity(level));
                MarketplaceTax = Construction.GetKingTax(level) + Construction.GetTradeTax(level);
                break;
            case EMBASSY:
                EmbassyDetails = new EmbassyBuildingDetails((byte)level);
                break;
        }
    }

    private void RemoveTrainCapacityOf(Building? building)
    {
        // Takes off no more than is there: with 5 left and 8 to remove, the result is 0 instead of
        // an unsigned wrap-around.
        if (building?.Type == BARRACKS)
            TrainCapacity -= Math.Min(TrainCapacity, Count(Construction.GetCapacity(BARRACKS, building.Level)));
    }

    /// <summary>
    /// Replaces the null entries of a new array as well, so it must run before GameManager writes
    /// research levels into them.
    /// </summary>
    private void ResetResearches()
    {
        for (var type = 0; type < Researches.Length; type++)
            Researches[type] = new Research(0, 0);
    }

    private void ResetCity()
    {
        ResetResearches();
        Array.Clear(_buildings);
        // Resources are reset in place, so references to them held elsewhere stay valid.
        foreach (var resource in _resources)
            resource?.Reset();
        BuildingsMaxLevel.Clear();
        foreach (var type in Enum.GetValues<BuildingsEnum>())
            SetHasBuilding((int)type, false);

        // The next account may lack the buildings that set these.
        ActiveScoutsCapacity = 0;
        MarketplaceCapacity = 0;
        MarketplaceTax = 0;
    }
}
