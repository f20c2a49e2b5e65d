namespace tovo.Heroes;

/// <summary>What the lord and a commander have in common: a level, and a skill tree to spend points on.</summary>
public abstract partial class Leader
{
    public abstract int Level { get; }
    public abstract ulong CurrentLevelXP { get; }
    public int AvailableSkillPoints => Allocation.AvailableSkillPoints;
    public int AvailableServerSkillPoints => Allocation.AvailableServerSkillPoints;
    public Dictionary<int, int> SkillsCurrentLevel => Allocation.SkillsCurrentLevel;
    public Dictionary<int, int> SkillsServerLevel => Allocation.SkillsServerLevel;
    public bool KeptLocalLevels => Allocation.KeptLocalLevels;

    /// <summary>The way to the next level, from 0 to 1; full where that level asks for no experience.</summary>
    public float ExperienceProgress =>
        GetLevelExperienceCap(Level + 1) is > 0 and var cap ? Math.Min(1, (float)CurrentLevelXP / cap) : 1;

    protected abstract SkillAllocation Allocation { get; }
    protected abstract LeaderTables Tables { get; }

    public ulong GetLevelExperienceCap(int level) => Tables.GetLevelExperienceCap(level);

    public int GetLevelSkillPoints(int level) => Tables.GetLevelSkillPoints(level);

    public int GetSkillMaxLevel(int skillId) => Tables.GetSkillMaxLevel(skillId);

    public int GetSkillUnlockOthersLevel(int skillId) => Tables.GetSkillUnlockOthersLevel(skillId);

    public IReadOnlyDictionary<int, int> GetSkillUnlockedBy(int skillId) => Tables.GetSkillUnlockedBy(skillId);

    public float GetSkillReward(int skillId, int level) => Tables.GetSkillReward(skillId, level);

    public int GetSkillCurrentLevel(int skillId) => SkillsCurrentLevel.GetValueOrDefault(skillId);

    public int GetAssignSkillPointsCount() => SkillsCurrentLevel.Values.Sum();

    public int GetAllSkillPoints() => GetAssignSkillPointsCount() + AvailableSkillPoints;

    public void UpdateSkillPoints(int skillId, int level) => SkillsCurrentLevel[skillId] = level;

    public void SetAvailableSkillPoints(int points) => Allocation.AvailableSkillPoints = points;

    public void ConsumeAvailablePoints(int points) => Allocation.AvailableSkillPoints -= points;

    public void ModifySkillPoints(int skillId, int newLevel, int oldLevel)
    {
        UpdateSkillPoints(skillId, newLevel);
        ConsumeAvailablePoints(newLevel - oldLevel);
    }

    /// <summary>Lowers the skill without giving the point back.</summary>
    public void RemovePointFromSkill(int skillId)
    {
        if (SkillsCurrentLevel.TryGetValue(skillId, out var level))
            UpdateSkillPoints(skillId, level - 1);
    }

    public void ResetHeroSkillTree() => AdoptSkills([]);

    /// <summary>Takes on levels that the server has agreed to; the points that they leave are available.</summary>
    public void AdoptSkills(IEnumerable<KeyValuePair<int, int>> levels)
    {
        Allocation.SetServerLevels(levels.ToDictionary());
        Allocation.SetServerPoints(GetLevelSkillPoints(Level) - GetAssignSkillPointsCount());
    }
}
