/*
 * Reads the donation rules from the configuration into small typed groups, one for each JSON
 * object. The chance counter takes its cap from here, and the details screen takes its rewards and
 * the rise in the gold price.
 */
namespace tovo.Alliances;

/// <summary>The rules of donating, from the configuration.</summary>
public sealed class AllianceResearchSettings(JsonNode? json)
{
    public sealed class Gold(JsonNode? json)
    {
        public int Amount { get; } = json.Int("amount");

        /// <summary>How much the price rises after each gold donation.</summary>
        public int IncreaseBy { get; } = json.Int("increaseBy");
    }

    public sealed class DefaultRewards(JsonNode? json)
    {
        /// <summary>
        /// The points of one donation before the critical multiplier: 20 points with a multiplier
        /// of 2 count as 40.
        /// </summary>
        public int ResearchPoints { get; } = json.Int("researchPoints");
        public long LoyaltyPoints { get; } = json.Long("loyaltyPoints");
    }

    public sealed class DefaultStorageCapacity(JsonNode? json)
    {
        public long Iron { get; } = json.Long("iron");
        public long Food { get; } = json.Long("food");
        public long Wood { get; } = json.Long("wood");
        public long Stone { get; } = json.Long("stone");
        public long Silver { get; } = json.Long("silver");
    }

    /// <summary>Parallel lists of percentages and multipliers. The server does the drawing.</summary>
    public sealed class AllianceResearchCriticalChances(JsonNode? json)
    {
        /// <summary>
        /// Keys become percentages here and values become multipliers below. Both lists walk the
        /// same members, so equal indices belong together: a member 10 with value 3 gives chance 10
        /// and amount 3.
        /// </summary>
        public List<uint> chance { get; } = [.. json.NumberedMembers().Select(critical => (uint)critical.Key)];
        public List<uint> amount { get; } = [.. json.NumberedMembers().Select(critical => critical.Value.AsUInt())];
    }

    public float StoragePercent { get; } = json.Float("storagePercent");
    /// <summary>
    /// Caps the chances held at one time, since ChanceAmount never reports more than this.
    /// </summary>
    public int MaxDonateChances { get; } = json.Int("maxChancesPerDay");
    public Gold GoldToDonate { get; } = new(json.GetValue("gold"));
    public DefaultRewards AllianceDefaultRewards { get; } = new(json.GetValue("defaultRewards"));
    public DefaultStorageCapacity AllianceDefaultStorageCapacity { get; } =
        new(json.GetValue("defaultStorageCapacity"));
    public AllianceResearchCriticalChances CriticalChances { get; } = new(json.GetValue("criticalChances"));
}
