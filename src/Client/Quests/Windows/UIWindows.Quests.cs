namespace tovo.UI;

public sealed partial class UIWindows
{
    public Node recommendedQuests => Window<UIRecommendedQuests>();
    public Node empireQuests => Window<UIEmpireQuests>();
    public Node questDetails => Window<UIQuestDetails>();

    // The sections of empireQuests.
    public Node cityQuests => QuestSections.cityQuests;
    public Node dailyQuests => QuestSections.dailyQuests;
    public Node allianceQuests => QuestSections.allianceQuests;
    public Node vipQuests => QuestSections.vipQuests;

    private UIEmpireQuests QuestSections => layers.Windows.Get<UIEmpireQuests>();
}
