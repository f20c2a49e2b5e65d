namespace tovo.Marches;

/// <summary>One of the player's armies that stands on the map, as it does while it fights.</summary>
public class PlayerArmyCacheResource(JsonNode? json)
{
    public ulong ID { get; set; } = json.ULong("id");
    public Vector2 GridPosition { get; } = MapHelper.GetGridPosition(json.UInt("location"));
    public Vector2 Cell => MapHelper.GridToCell(GridPosition);
    public bool HasHero { get; set; } = ConvertJson.HasChildNodes(json.GetValue("hero"));
    public JsonNode? Troops { get; } = json.GetValue("troops").GetValue("amounts");
    public TroopsData? TrData { get; set; } =
        json.GetValue("troops").GetValue("amounts") is { } amounts ? TroopsData.Create(amounts) : null;
    public uint CommanderID { get; set; } = json.UInt("commanderId");
}
