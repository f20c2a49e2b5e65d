/*
 * Reads one building type's count, menu group, footprint and levels from its JSON node once, at
 * construction.
 */
namespace tovo;

/// <summary>The configuration of one building type.</summary>
public sealed partial class BuildingData(JsonNode? json = null)
{
    public int BuildingsCount { get; } = json.Int("buildingsCount", -1);
    /// <summary>
    /// A missing or unfamiliar group becomes NONE, which GetAllBuildings still includes.
    /// </summary>
    public BuildingGroup Group { get; } =
        json.Text("group") switch
        {
            "economy" => BuildingGroup.ECONOMY,
            "military" => BuildingGroup.MILITARY,
            "decorations" => BuildingGroup.DECORATION,
            _ => BuildingGroup.NONE,
        };
    public BuildingSize BuildingSize { get; } = new(json.GetValue("size"));
    public BuildingLevels Levels { get; } = new(json.GetValue("levels"));
}
