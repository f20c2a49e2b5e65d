/*
 * Gives UI code short names for the quest windows and overlays. Each is looked up at use, and the
 * chests are reached through the quests window's daily tasks section.
 */
namespace tovo.UI;

public sealed partial class UIScripts
{
    public UIRecommendedQuest uiRecommendedQuestAdviser => WindowGameOverlay.Instance.Adviser;
    public UIEmpireQuests uiEmpireQuests => Window<UIEmpireQuests>();
    public UIQuestDetails uiQuestDetails => Window<UIQuestDetails>();
    public UIDailyTasksThreshold uiDailyTasksThreshold => uiEmpireQuests.dailyTasks.Chests;
    public RewardTooltip RewardTooltip => Layers.Overlays.Get<RewardTooltip>();
}
