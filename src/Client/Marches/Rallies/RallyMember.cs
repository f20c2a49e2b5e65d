namespace tovo.Marches;

public class RallyMember(JsonNode? json)
{
    public uint ID { get; } = json.GetValue("player").UInt("id");
    public string Name { get; } = json.GetValue("player").Text("name");

    /// <summary>The member's castle.</summary>
    public Vector2 Coordinates { get; } = json.GetValue("player").Tile();
    public RallyMemberMarch? March { get; } = json.GetValue("march") is { } march ? new(march) : null;

    /// <summary>Counts by tier, then by troop type.</summary>
    public JsonNode? Troops { get; } = json.GetValue("troops");
    public uint CommanderID { get; } = json.UInt("commanderId");

    /// <summary>The member left while the rally's window was open.</summary>
    public bool IsRemoved { get; set; }

    public uint GetTotalTroops() =>
        (uint)GameManager.Instance.troops.Sum(troop => Troops.GetValue($"{troop.Tier}").Long($"{(int)troop.Type}"));
}
