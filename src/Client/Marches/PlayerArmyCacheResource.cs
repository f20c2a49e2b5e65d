namespace tovo.Marches;

/// <summary>An army that the player keeps stationed on the map.</summary>
public class PlayerArmyCacheResource(JsonNode? json)
{
    public ulong ID { get; set; } = json.ULong("id");
    public Vector2 GridPosition { get; } = MapHelper.GetGridPosition(json.UInt("location"));
    public Vector2 Cell => MapHelper.GridToCell(GridPosition);
    public bool HasHero { get; set; } = ConvertJson.HasChildNodes(json.GetValue("hero"));
    public TroopsData? TrData { get; set; } =
        json.GetValue("troops").GetValue("amounts") is { } amounts ? TroopsData.Create(amounts) : null;
    public uint CommanderID { get; set; } = json.UInt("commanderId");
}
