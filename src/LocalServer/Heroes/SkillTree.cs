namespace Zund.LocalServer.Heroes;

/// <summary>The skills of the lord and of every commander.</summary>
public static class SkillTree
{
    public const int MaxLevel = 10;
    private const int LevelThatUnlocks = 3;

    private static readonly BonusType[] Productions =
    [
        BonusType.FoodProduction,
        BonusType.WoodProduction,
        BonusType.StoneProduction,
        BonusType.IronProduction,
        BonusType.SilverProduction,
    ];

    // The client reads the lord's skills by position, so they go out in the order of their ids.
    private static readonly SortedDictionary<int, Skill> Skills = Tables.Load<SortedDictionary<int, Skill>>("skills");

    /// <param name="After">The skill that must be learned first.</param>
    private sealed record Skill(BonusType Bonus, int PerLevel, int? After);

    public static object Describe() =>
        Skills.ToDictionary(
            entry => entry.Key,
            entry => new
            {
                bonusType = entry.Value.Bonus,
                maxLevel = MaxLevel,
                levels = Enumerable.Range(1, MaxLevel).Select(level => level * entry.Value.PerLevel),
                unlockedBy = entry.Value.After is { } earlier
                    ? new Dictionary<int, int> { [earlier] = LevelThatUnlocks }
                    : null,
            }
        );

    /// <summary>What the learned levels give. Production in general counts towards each of the five.</summary>
    public static IEnumerable<KeyValuePair<BonusType, float>> Bonuses(IReadOnlyDictionary<int, int> levels) =>
        from learned in levels
        let skill = Skills[learned.Key]
        from type in skill.Bonus == BonusType.ResourceProduction ? Productions : [skill.Bonus]
        select new KeyValuePair<BonusType, float>(type, skill.PerLevel * learned.Value);
}
