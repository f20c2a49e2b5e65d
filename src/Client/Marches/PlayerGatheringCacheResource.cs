/*
 * Holds one gathering job as read from its JSON when the object is made. Values the server may
 * leave out get a fallback, and the cell is worked out from the grid position on each read.
 */
namespace tovo.Marches;

/// <summary>The player's troops at work on a resource tile.</summary>
public class PlayerGatheringCacheResource(JsonNode? json)
{
    public ulong gatheringId { get; } = json.ULong("id");
    public int UserAllianceId { get; } = json.Int("userAllianceId");

    /// <summary>Resources a second.</summary>
    public float Speed { get; } = json.Float("speed");
    public JsonNode? Troops { get; } = json.GetValue("troops");
    /// <summary>
    /// Stays null when the JSON has no "troops", so a reader must check it before counting.
    /// </summary>
    public TroopsData? TrData { get; } = json.Has("troops") ? TroopsData.Create(json.GetValue("troops")) : null;

    /// <summary>Gathered by <see cref="StartTime"/>.</summary>
    public int CurrentAmount { get; } = json.Int("current_amount");
    public int TotalAmount { get; } = json.Int("total_amount");
    public DateTime StartTime { get; set; } = json.ToldAt();
    public int KingdomId { get; } = json.Int("k");
    public MapCacheResource.ResourceType MapResourceType { get; } =
        (MapCacheResource.ResourceType)ResourcesTypes.GetMapGatherResourceType(json.Int("resource_type"));
    /// <summary>
    /// A missing level gives -1, which keeps it apart from a level of 0.
    /// </summary>
    public int Level { get; } = json.Int("resourceLevel", -1);
    public Vector2 GridPosition { get; } = json.Tile(fallback: -1);
    public Vector2 Cell => MapHelper.GridToCell(GridPosition);
    public JsonArray? Items { get; } = json.GetValue("items") as JsonArray;
    /// <summary>
    /// Only the presence of "hero" counts here, not what it holds.
    /// </summary>
    public bool HasHero { get; set; } = json.Has("hero");
    public uint CommanderID { get; set; } = json.UInt("commanderId");
}
