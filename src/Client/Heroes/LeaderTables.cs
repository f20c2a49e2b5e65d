/*
 * Answers questions about a level or a skill from two lists that subclasses fill, where number n
 * sits at index n - 1. The lookups go through FindLevel and FindSkill, whose null for an unknown
 * number becomes a fallback value here, so callers need not check the range first.
 */
namespace tovo.Heroes;

/// <summary>The level and skill tables of the lord or of one commander. Levels and skill ids count from 1.</summary>
public abstract class LeaderTables
{
    /// <summary>
    /// Stands in for both the experience and the total skill points of a level outside the table,
    /// hence for every level while the table is empty.
    /// </summary>
    protected const int BeyondTable = 10000;

    public List<Level> Levels { get; protected set; } = [];
    public List<Skill> Skills { get; protected set; } = [];

    public LevelReward GetLevelUpRewards(int level) => FindLevel(level)?.levelReward ?? default;

    public int GetLevelSkillPoints(int level) => FindLevel(level)?.totalSkillPoints ?? BeyondTable;

    public virtual ulong GetLevelExperienceCap(int level) => FindLevel(level)?.requiredXp ?? BeyondTable;

    public int GetSkillMaxLevel(int skillId) => FindSkill(skillId)?.maxlevels ?? 1;

    public int GetSkillUnlockOthersLevel(int skillId) => FindSkill(skillId)?.minLevelUnlock ?? 1;

    public IReadOnlyDictionary<int, int> GetSkillUnlockedBy(int skillId) =>
        FindSkill(skillId)?.unlockBy ?? new Dictionary<int, int>();

    /// <summary>
    /// Level 0 asks for index -1, which ElementAtOrDefault answers with 0, as it does past the last
    /// level.
    /// </summary>
    public float GetSkillReward(int skillId, int level) =>
        FindSkill(skillId)?.levels.ElementAtOrDefault(level - 1) ?? 0;

    protected Level? FindLevel(int level) => level >= 1 && level <= Levels.Count ? Levels[level - 1] : null;

    protected Skill? FindSkill(int skillId) => Skills.ElementAtOrDefault(skillId - 1);
}
