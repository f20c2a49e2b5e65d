/*
 * Holds the timers of the timed quests and the day's points, which ResetQuests clears together so
 * that none carries over.
 */
namespace tovo.Core;

public partial class Game
{
    public DailyQuestTimer? DailyQuestTimer { get; set; }
    public AllianceQuestTimer? AllianceQuestTimer { get; set; }
    public VipQuestTimer? VipQuestTimer { get; set; }
    public uint DailyTasksPoints { get; set; }

    internal void ResetQuests()
    {
        DailyQuestTimer = null;
        AllianceQuestTimer = null;
        VipQuestTimer = null;
        DailyTasksPoints = 0;
    }
}
