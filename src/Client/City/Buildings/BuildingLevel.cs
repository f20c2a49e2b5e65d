/*
 * Unpacks one level's JSON node into read-only properties when it is constructed, so later queries
 * never touch the JSON. Plain numbers fall back to -1, while costs, requirements, rewards and
 * bonuses become dictionaries. If an item id is repeated among the requirements, the first amount
 * wins, because ToDictionary would throw on a duplicate key. ConstructRequirements finds these
 * objects by type and level and hands out their values.
 */
namespace tovo;

/// <summary>What one level of a building costs and gives. A number that the configuration omits reads -1.</summary>
public sealed class BuildingLevel(JsonNode? json = null)
{
    public int Time { get; } = json.Int("time", -1);
    public int MarchCapacity { get; } = json.Int("marchCapacity", -1);
    public int ActiveMarchesCapacity { get; } = json.Int("activeMarchesCapacity", -1);
    public int ActiveScoutsCapacity { get; } = json.Int("activeScoutMarchesCapacity", -1);
    public int MaxAllianceHelp { get; } = json.Int("maxAllianceHelp", -1);
    public int TotalPower { get; } = json.Int("totalPower", -1);
    public int TrapCapacity { get; } = json.Int("trapCapacity", -1);
    public int Production { get; } = json.Int("production", -1);
    /// <summary>
    /// Reads the same "capacity" member as StoreCapacity, which serves the storehouse, where the
    /// member is an object and not a number.
    /// </summary>
    public int Capacity { get; } = json.Int("capacity", -1);
    public int TotalScout { get; } = json.Int("totalScout", -1);
    public int TotalTax { get; } = json.Int("totalTax", -1);
    public float KingTax { get; } = json.Float("kingTax", -1);
    public int TotalResourceHelpCapacity { get; } = json.Int("totalResourceHelpCapacity", -1);
    public int TotalCollectionLimit { get; } = json.Int("totalCollectionLimit", -1);
    public int TotalReinforceCapacity { get; } = json.Int("totalReinforceCapacity", -1);
    public int TotalRallyCapacity { get; } = json.Int("totalRallyCapacity", -1);

    /// <summary>Required level by building type.</summary>
    public Dictionary<int, int> Buildings { get; } = json.GetValue("buildings").ToIntMap();

    /// <summary>Cost by resource type.</summary>
    public Dictionary<int, int> Resources { get; } = json.GetValue("resources").ToIntMap();
    /// <summary>
    /// The "resources" member is a nested object and not a number, so it is left out here and read
    /// into RewardResources.
    /// </summary>
    public Dictionary<string, float> Rewards { get; } =
        json.GetValue("rewards")
            .Members()
            .Where(reward => reward.Key != "resources")
            .ToDictionary(reward => reward.Key, reward => reward.Value.AsFloat());
    public Dictionary<int, int> RewardResources { get; } = json.GetValue("rewards").GetValue("resources").ToIntMap();

    /// <summary>The storehouse's "capacity" is an object: the amount kept safe, by resource type.</summary>
    public Dictionary<int, int> StoreCapacity { get; } = json.GetValue("capacity").ToIntMap();
    /// <summary>
    /// An empty dictionary means that the level has no positive bonus; DisplayDetailsAsBonus relies
    /// on that.
    /// </summary>
    public Dictionary<string, int> Bonuses { get; } = ReadBonuses(json.GetValue("bonuses"));
    public Dictionary<string, int> TotalBonuses { get; } = ReadBonuses(json.GetValue("totalBonuses"));

    /// <summary>Required amount by item id.</summary>
    public Dictionary<int, int> ItemsRequired { get; } =
        json.GetValue("requirements")
            .GetValue("items")
            .Elements()
            .DistinctBy(item => item.Int("id"))
            .ToDictionary(item => item.Int("id"), item => item.Int("amount"));

    /// <summary>
    /// Entries of zero or less are dropped, so {"a": 0, "b": 5} keeps only b. A reader cannot tell
    /// a zero bonus from an absent one.
    /// </summary>
    private static Dictionary<string, int> ReadBonuses(JsonNode? bonuses) =>
        bonuses
            .Members()
            .Where(bonus => bonus.Value.AsInt() > 0)
            .ToDictionary(bonus => bonus.Key, bonus => bonus.Value.AsInt());
}
