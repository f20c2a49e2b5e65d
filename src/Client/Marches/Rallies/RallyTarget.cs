/*
 * Reads a target from two levels of its JSON: the profile, type and level come from "item", the id
 * and both positions from the node around it.
 */
namespace tovo.Marches;

/// <summary>What a rally attacks. An update never changes its type or level.</summary>
public class RallyTarget : RallyParty
{
    public RallyTarget(RallyTarget? existingRallyTarget, JsonNode? updatedData)
        : base(existingRallyTarget, updatedData.GetValue("item"))
    {
        var item = updatedData.GetValue("item");
        if (existingRallyTarget == null)
            ID = updatedData.UInt("id");
        // A type that cannot be parsed gives the enum's default value. Once a target exists, its
        // type is kept and the text is not read again.
        Type =
            existingRallyTarget?.Type ?? (Enum.TryParse(item.Text("type"), out ReportTargetType type) ? type : default);
        TargetLevel = existingRallyTarget?.TargetLevel ?? item.Int("level");
        WonderType = (WonderType)item.Int("ownType", (int)(existingRallyTarget?.WonderType ?? WonderType.NONE));
        if (updatedData.GetValue("coordinates2D") is { } position)
            Coordinates = position.Tile();
        // The displayed position and the kingdom come from the same node and change together.
        if (updatedData.GetValue("coordinates3D") is { } shown)
            (DisplayCoordinates, KingdomId) = (shown.Tile(), ReadKingdom(shown));
    }

    public ReportTargetType Type { get; }
    public int TargetLevel { get; }
    public WonderType WonderType { get; }
}
