/*
 * Reads one level's JSON into get-only properties when it is constructed, so later changes to the
 * node do not show here. The three maps of required things come from separate entries under
 * "requirements", by way of Required.
 */
namespace tovo;

/// <summary>What one level of a research costs and gives.</summary>
public sealed class ResearchLevelData(JsonNode? json = null)
{
    public int TimeToComplete { get; } = json.Int("timeToComplete");
    public int Bonus { get; } = json.Int("bonus");
    public int TotalBonus { get; } = json.Int("totalBonus");
    public int TotalPower { get; } = json.Int("totalPower");
    public int Benefits { get; } = json.Int("benefits");
    public int TotalBenefits { get; } = json.Int("totalBenefits");
    public Dictionary<string, float> Rewards { get; } =
        json.GetValue("rewards").Members().ToDictionary(reward => reward.Key, reward => reward.Value.AsFloat());
    public Dictionary<int, int> BuildingsRequired { get; } = Required(json, "buildings");
    public Dictionary<int, int> ResourcesRequired { get; } = Required(json, "resources");
    public Dictionary<int, int> ResearchesRequired { get; } = Required(json, "researches");

    /// <summary>
    /// For "buildings" this reads requirements, then buildings, and turns the entry into a map from
    /// number to number.
    /// </summary>
    private static Dictionary<int, int> Required(JsonNode? level, string key) =>
        level.GetValue("requirements").GetValue(key).ToIntMap();
}
