/*
 * Looks up level rewards in Tables, and raises a skill one level through ModifySkillPoints.
 */
namespace tovo.Heroes;

// What nothing calls now.
public abstract partial class Leader
{
    public LevelReward GetLevelUpRewards(int level) => Tables.GetLevelUpRewards(level);

    public void AddPoint(int skillId)
    {
        var level = GetSkillCurrentLevel(skillId);
        ModifySkillPoints(skillId, level + 1, level);
    }
}
