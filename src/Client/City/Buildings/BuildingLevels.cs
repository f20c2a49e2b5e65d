/*
 * Parses a building type's levels into a map by level number.
 */
namespace tovo;

public readonly struct BuildingLevels(JsonNode? json)
{
    public Dictionary<int, BuildingLevel> Level { get; } = json.ToMap(level => new BuildingLevel(level));
}
