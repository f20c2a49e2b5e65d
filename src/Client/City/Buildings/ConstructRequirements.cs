/*
 * Holds the parsed definitions of the building types and answers questions about cost, capacity
 * and rewards for a level. Nearly all queries go through Find, which yields null for an unknown
 * type or level, and the callers turn that into 0, false or null. Methods that take only a level
 * are tied to one building, such as the castle for marches. MakeAll builds menu entries through
 * BuildingFactory.
 */
using static tovo.City.BuildingsTypes;

namespace tovo;

/// <summary>Queries over the building definitions. An undefined type or level gives 0 or null, never an error.</summary>
public readonly partial struct ConstructRequirements(JsonNode? json)
{
    public Dictionary<int, BuildingData> Buildings { get; } = json.ToMap(type => new BuildingData(type));

    public List<Building> GetConstructionBuildingList(BuildingGroup group) => MakeAll(data => data.Group == group);

    /// <summary>One building of every type but the decorations.</summary>
    public List<Building> GetAllBuildings() => MakeAll(data => data.Group != BuildingGroup.DECORATION);

    /// <summary>
    /// Counts the defined levels, so it equals the highest level only while they run from 1 without
    /// gaps.
    /// </summary>
    public int GetMaxLevel(int type) => Buildings.GetValueOrDefault(type)?.Levels.Level.Count ?? 0;

    /// <summary>
    /// The 0 covers an undefined type or level; a level that exists but omits the number passes on
    /// its -1, here and in the similar getters.
    /// </summary>
    public int GetTimeNeeded(int type, int level) => Find(type, level)?.Time ?? 0;

    public int GetProduction(int type, int level) => Find(type, level)?.Production ?? 0;

    public int GetCapacity(int type, int level) => Find(type, level)?.Capacity ?? 0;

    public int GetMarchCapacity(int level) => GetMarchSize(level);

    public int GetMarchSize(int level) => Find(CASTLE, level)?.MarchCapacity ?? 0;

    public int GetMaxAllianceHelp(int level) => Find(CASTLE, level)?.MaxAllianceHelp ?? 0;

    public int GetActiveMarchesCapacity(int level) => Find(CASTLE, level)?.ActiveMarchesCapacity ?? 0;

    public int GetActiveScoutsCapacity(int level) => Find(WATCHTOWER, level)?.ActiveScoutsCapacity ?? 0;

    public int GetScoutCost(int level) => Find(WATCHTOWER, level)?.TotalScout ?? 0;

    public int GetResourceHelpCapacity(int level) => Find(MARKETPLACE, level)?.TotalResourceHelpCapacity ?? 0;

    public int GetTradeTax(int level) => Find(MARKETPLACE, level)?.TotalTax ?? 0;

    public float GetKingTax(int level) => Find(MARKETPLACE, level)?.KingTax ?? 0;

    public int GetTotalCollectionLimit(int level) => Find(GOLD_MINE, level)?.TotalCollectionLimit ?? 0;

    public int GetEmbassyReinforceCapacity(int level) => Find(EMBASSY, level)?.TotalReinforceCapacity ?? 0;

    public int GetHallOfWarRallyCapacity(int level) => Find(HALL_OF_WAR, level)?.TotalRallyCapacity ?? 0;

    /// <summary>
    /// A resource that the storehouse does not list gives 0, just like an undefined level.
    /// </summary>
    public int GetVaultCapacity(int resourceType, int level) =>
        Find(STOREHOUSE, level)?.StoreCapacity.GetValueOrDefault(resourceType) ?? 0;

    public int GetTotalBonusesValue(string key, int level, int type) =>
        Find(type, level)?.TotalBonuses.GetValueOrDefault(key) ?? 0;

    /// <summary>
    /// An undefined level makes the count null, and comparing null with 0 gives false.
    /// </summary>
    public bool DisplayDetailsAsBonus(int type, int level) => Find(type, level)?.Bonuses.Count > 0;

    /// <summary>
    /// Hands out the level's own dictionary, as do the getters below, so a caller that changes it
    /// changes the definition for everyone.
    /// </summary>
    public Dictionary<int, int>? GetResourcesNeeded(int type, int level) => Find(type, level)?.Resources;

    public Dictionary<int, int>? GetBuildingsNeeded(int type, int level) => Find(type, level)?.Buildings;

    public Dictionary<int, int>? GetItems(int type, int level) => Find(type, level)?.ItemsRequired;

    public Dictionary<string, float>? GetRewards(int type, int level) => Find(type, level)?.Rewards;

    public Dictionary<int, int>? GetResourcesRewards(int type, int level) => Find(type, level)?.RewardResources;

    public Dictionary<string, int>? GetBonuses(int type, int level) => Find(type, level)?.Bonuses;

    /// <summary>
    /// An unknown type stops the chain at the first null, so the level is not looked up at all.
    /// </summary>
    private BuildingLevel? Find(int type, int level) =>
        Buildings.GetValueOrDefault(type)?.Levels.Level.GetValueOrDefault(level);

    /// <summary>
    /// Builds new objects on each call, at level 0 and on tile -1, which marks them as definitions
    /// and not placed buildings. A type key that the factory does not know is logged and appears as
    /// a castle.
    /// </summary>
    private List<Building> MakeAll(Func<BuildingData, bool> wanted) =>
        [.. Buildings.Where(type => wanted(type.Value)).Select(type => BuildingFactory.make(type.Key, -1))];
}
