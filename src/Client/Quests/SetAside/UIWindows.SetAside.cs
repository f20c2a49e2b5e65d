/*
 * Gives access to the quest windows' nodes. The four sections are read from the UIEmpireQuests
 * window, which is looked up at each access instead of being stored.
 */
namespace tovo.UI;

// What nothing calls now.
public sealed partial class UIWindows
{
    public Node questDetails => Window<UIQuestDetails>();

    // The sections of empireQuests.
    public Node cityQuests => QuestSections.cityQuests;
    public Node dailyQuests => QuestSections.dailyQuests;
    public Node allianceQuests => QuestSections.allianceQuests;
    public Node vipQuests => QuestSections.vipQuests;

    private UIEmpireQuests QuestSections => layers.Windows.Get<UIEmpireQuests>();
}
