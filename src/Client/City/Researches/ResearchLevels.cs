/*
 * Turns one research's JSON into its levels, keyed by level number.
 */
namespace tovo;

public sealed class ResearchLevels(JsonNode? json = null)
{
    public Dictionary<int, ResearchLevelData> Levels { get; } = json.ToMap(level => new ResearchLevelData(level));
}
