/*
 * Shows the recommended quest on its own card above a recycling list of the quests that
 * GameManager lists. SetQuests takes a copy of that list, and OnItemRefresh fills a row from the
 * copy by index whenever the list asks for it.
 */
namespace tovo.Quests;

/// <summary>The city quests' section of the quests window.</summary>
public sealed partial class UICityQuests : View
{
    private QuestDisplay recommendedQuestDisplay = null!;
    private RecyclingList ListWrapper = null!;
    private ScrollView scrollView = null!;
    private List<CityQuest> quests = [];

    public void SetQuests()
    {
        // The copy keeps indexes steady between calls even if the manager's list changes. The cast
        // throws on an entry that is not a CityQuest.
        quests = [.. GameManager.Instance.GetListedCityQuests().Cast<CityQuest>()];
        // Set after quests has been replaced, so that a row refreshed from now on finds its index
        // in the new list.
        ListWrapper.Count = quests.Count;
        var recommended = GameManager.Instance.recommendedQuest.Value;
        recommendedQuestDisplay.SetActive(recommended != null);
        recommendedQuestDisplay.SetQuest(recommended);
    }

    protected override Node Build() =>
        Ui.Column(
            Theme.SmallGap,
            Theme.Banner("quests_road", Theme.Outlined("RecommendedQuestHint"), 230),
            recommendedQuestDisplay = Node.With<QuestDisplay>("Recommended").Height(QuestDisplay.Height),
            Theme.Section("SideQuestsHeading"),
            scrollView = Theme.List(
                out ListWrapper,
                QuestDisplay.Height,
                () => Node.With<QuestDisplay>(),
                OnItemRefresh
            )
        );

    protected override void OnEnabled()
    {
        SetQuests();
        scrollView.ScrollToStart();
    }

    private void OnItemRefresh(QuestDisplay line, int index) =>
        line.Named($"Quest {quests[index].ID}").SetQuest(quests[index]);
}
