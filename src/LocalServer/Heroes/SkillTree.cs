using Zund.LocalServer.Items;

namespace Zund.LocalServer.Heroes;

/// <summary>The skills of the lord and of every commander.</summary>
public static class SkillTree
{
    public const int MaxLevel = 10;
    private const int LevelThatUnlocks = 3;

    internal static readonly BonusType[] Productions =
    [
        BonusType.FoodProduction,
        BonusType.WoodProduction,
        BonusType.StoneProduction,
        BonusType.IronProduction,
        BonusType.SilverProduction,
    ];

    // The client reads the lord's skills by position, so they go out in the order of their ids.
    private static readonly SortedDictionary<int, Skill> Skills = Tables.Load<SortedDictionary<int, Skill>>("skills");

    /// <param name="After">The skills that must be learned first.</param>
    private sealed record Skill(BonusType Bonus, int PerLevel, int[]? After);

    public static object Describe() =>
        Skills.ToDictionary(
            entry => entry.Key,
            entry => new
            {
                bonusType = entry.Value.Bonus,
                maxLevel = MaxLevel,
                levels = Enumerable.Range(1, MaxLevel).Select(level => level * entry.Value.PerLevel),
                unlockedBy = entry.Value.After?.ToDictionary(earlier => earlier, _ => LevelThatUnlocks),
            }
        );

    /// <summary>Adds the points under the request's "skills" to the levels.</summary>
    /// <param name="totalPoints">All the leader's points, spent or not.</param>
    public static void Spend(Dictionary<int, int> levels, Fields request, int totalPoints)
    {
        var added = Read(request.Object("skills"));
        Require(added.Count > 0);
        foreach (var (skill, points) in added)
            levels[skill] = levels.GetValueOrDefault(skill) + points;
        Check(levels, totalPoints);
    }

    /// <summary>Gives all points back. Refuses to use up an item when none are spent.</summary>
    public static void Reset(Dictionary<int, int> levels, ItemUse use)
    {
        Require(levels.Count > 0 || use.Item.Free, "ServerNoSkillsLearned");
        levels.Clear();
    }

    /// <summary>Reads points by skill id, without the zeros.</summary>
    public static Dictionary<int, int> Read(Fields skills)
    {
        Dictionary<int, int> read = [];
        foreach (var key in skills.Keys)
        {
            var (id, points) = (Fields.ToInt(key), skills.Int(key, max: MaxLevel));
            Require(Skills.ContainsKey(id) && (points == 0 || read.TryAdd(id, points)));
        }
        return read;
    }

    /// <summary>Refuses levels that a leader with so many points could not have learned.</summary>
    public static void Check(IReadOnlyDictionary<int, int> levels, int totalPoints)
    {
        Require(levels.Values.Sum() <= totalPoints, "ServerNotEnoughSkillPoints");
        foreach (var (id, level) in levels)
        {
            Require(level <= MaxLevel, "ServerHighestLevel");
            Require(
                (Skills[id].After ?? []).All(earlier => levels.GetValueOrDefault(earlier) >= LevelThatUnlocks),
                "RequirementsNotMet"
            );
        }
    }

    /// <summary>What the learned levels give. Production in general counts towards each of the five.</summary>
    public static IEnumerable<KeyValuePair<BonusType, float>> Bonuses(IReadOnlyDictionary<int, int> levels) =>
        from learned in levels
        let skill = Skills[learned.Key]
        from type in skill.Bonus == BonusType.ResourceProduction ? Productions : [skill.Bonus]
        select new KeyValuePair<BonusType, float>(type, skill.PerLevel * learned.Value);
}
