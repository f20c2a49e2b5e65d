namespace tovo.Heroes;

/// <summary>One skill of a leader's skill tree.</summary>
/// <param name="levels">The bonus at each level, from level 1.</param>
/// <param name="unlockBy">The levels that other skills must reach first, by skill id.</param>
/// <param name="minLevelUnlock">The level of this skill that the skills after it ask for.</param>
public sealed record Skill(
    int bonusType,
    IReadOnlyList<float> levels,
    IReadOnlyDictionary<int, int> unlockBy,
    int maxlevels,
    int minLevelUnlock = 0
)
{
    public static Skill Read(JsonNode? json) =>
        new(
            json.Int("bonusType"),
            [.. json.GetValue("levels").Children().Select(value => value.AsFloat())],
            json.GetValue("unlockedBy").ToIntMap(),
            json.Int("maxLevel")
        );
}
