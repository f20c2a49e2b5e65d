namespace tovo.Reports;

/// <summary>What a gathering march has brought home.</summary>
public sealed class GatherReport : Report
{
    public const int NothingGathered = 0;

    /// <summary>The level of the tile that a fallen player leaves in the arena.</summary>
    public const int LootTileLevel = 7;

    public GatherReport(JsonNode? report)
        : base(report)
    {
        foreach (var (key, amount) in ResourcesObject.Members())
        {
            var type = ConvertJson.ToByte(key);
            (ResourceName, ResourceAmount) = (ResourcesTypes.names.ElementAtOrDefault(type) ?? "", amount.AsInt());
            ResourcesGained[type] = ResourceAmount;
        }
    }

    public JsonObject? ResourcesObject => Details.GetValue("resources") as JsonObject;
    public JsonNode? ItemsObject => Details.GetValue("items");
    public byte TileType => ConvertJson.ToByte(Tile.GetValue("resourceType"));
    public byte TileLevel => ConvertJson.ToByte(Tile.GetValue("resourceLevel"));

    /// <summary>The place within its kingdom, and that kingdom's real id.</summary>
    public Vector3 TilePosition => new(Location.AsGridPosition(), Location.Int("k"));
    public bool isDefinedKingdom => Location == null || KingdomsHandler.IsKingdomDefined(Location.Int("k"));
    public OrderedDictionary<byte, int> ResourcesGained { get; } = [];

    /// <summary>Of the last resource that is listed.</summary>
    public string? ResourceName { get; }
    public int ResourceAmount { get; }

    private JsonNode? Tile => Details.GetValue("fromTile");
    private JsonNode? Location => Tile.GetValue("location");
}
