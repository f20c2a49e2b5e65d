/*
 * Reads one participant's entry of a battle report into typed values when it is constructed.
 * ReportReading makes these for a side's members and files them by ID. The alliance acronym comes
 * from the caller, because it belongs to the side and not to the member's entry.
 */
namespace tovo.Reports;

/// <summary>What one participant brought to a battle, and what came of it.</summary>
/// <param name="allianceAcronym">His side's, already in its brackets.</param>
public sealed class RallyMemberReport(JsonNode? json, string allianceAcronym)
{
    /// <summary>
    /// The id and name sit in a nested player object, while the counts lie beside it. Entries
    /// without an id share the default one, and Participants then keeps the first of them.
    /// </summary>
    public uint ID { get; } = json.GetValue("player").UInt("id");
    public string Name { get; } = json.GetValue("player").Text("name");
    public string AllianceAcronym => allianceAcronym;
    public uint TroopsCount { get; } = json.UInt("troopsCount");
    public uint LostPower { get; } = json.UInt("troopsLostPower");
    public uint LostUpkeep { get; } = json.UInt("troopsLostUpkeep");
    public uint TroopsLost { get; } = json.UInt("troopsLostAmount");
    public uint TroopsSlightlyWounded { get; } = json.UInt("troopsSlightlyWoundedAmount");

    /// <summary>Enemy troops that he killed.</summary>
    public uint TroopsKilledBy { get; } = json.UInt("troopsKilledBy");
    public uint TroopsInjuredBy { get; } = json.UInt("troopsInjuredBy");
    public uint XpEarned { get; } = json.UInt("xpEarned");
    public uint XpBonus { get; } = json.UInt("xpBonus");

    /// <summary>Counts by tier, then by troop type.</summary>
    public JsonNode? Troops { get; } = json.GetValue("troops");
    public JsonNode? TroopsKilledObject { get; } = json.GetValue("troopsKilled");
    public JsonNode? TroopsSurvivedObject { get; } = json.GetValue("troopsRemaining");
    /// <summary>
    /// Like the troop tables above, this stays raw JSON and is null when the report has no such
    /// key.
    /// </summary>
    public JsonNode? ResourcesLoot { get; } = json.GetValue("loot").GetValue("resources");
    /// <summary>
    /// An item without an amount counts as 1, so an entry with just the id 7 becomes the pair 7 and
    /// 1. The list is built once, so its readers share it.
    /// </summary>
    public List<FortRallyMemberReward> LootItems { get; } =
    [
        .. json.GetValue("loot")
            .GetValue("items")
            .Elements()
            .Select(item => new FortRallyMemberReward(item.Int("id"), item.Int("amount", 1))),
    ];
}

public sealed record FortRallyMemberReward(int ItemId, int ItemAmount);
