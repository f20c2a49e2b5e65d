/*
 * Runs the window's two tabs. OnShow and the tab buttons go through SetupView, which switches the
 * page and rebuilds visibleQuests, the rows that the current list draws by index through Fill.
 * Updates rebuild just the tab in view, as the other is rebuilt on opening, but they refresh the
 * counters of both. The list's count must follow each change to visibleQuests, which is what
 * Reload is for.
 */
namespace tovo.Quests;

/// <summary>The city quests and the daily tasks, a tab each.</summary>
[NamedScreen("Main Quests")]
public sealed partial class MainQuestsWindowScreen : SimpleTweenScreen
{
    public enum ScreenState
    {
        CityQuests,
        DailyTasks,
    }

    /// <summary>
    /// Holds the current tab's rows in the order shown, and both lists read from it.
    /// </summary>
    private List<BaseQuest> visibleQuests = [];

    /// <summary>The tab that shows, or that the next showing opens.</summary>
    public ScreenState SelectedTab { get; set; }

    private static GameManager Manager => GameManager.Instance;
    private bool IsCityTab => SelectedTab == ScreenState.CityQuests;
    /// <summary>
    /// Depends on SelectedTab, so it means another list once the tab changes.
    /// </summary>
    private RecyclingList enhancedScroller => IsCityTab ? _cityList : _dailyList;

    public void RemoveElement(QuestElement element)
    {
        var id = element.ID;
        // Takes the row away at once. The next rebuild reads the manager's lists again, so a quest
        // still there comes back.
        visibleQuests.RemoveAll(quest => quest.ID == id);
        Reload();
    }

    protected override void OnShow()
    {
        (IsCityTab ? cityQuestToggle : dailyTasksToggle).SetSilently(true);
        // The toggle was set silently, so the page is set up here and not by the tab's callback.
        SetupView(SelectedTab);
    }

    protected override void OnAnimationInEnd()
    {
        base.OnAnimationInEnd();
        foreach (var element in Node.GetAllInChildren<QuestElement>())
            element.OnOpenAnimationFinished();
    }

    protected override void OnEnabled()
    {
        WhileEnabled(GameManager.UpdateCityQuests.Subscribe(OnRefreshCityQuests));
        WhileEnabled(GameManager.UpdateDailyTasks.Subscribe(OnRefreshDailyTasks));
        WhileEnabled(GameManager.UpdateDailyTaskThresholds.Subscribe(OnRefreshDailyTasksPoints));
        WhileEnabled(GameManager.UpdateDailyTaskPoints.Subscribe(OnRefreshDailyTasksPoints));
    }

    private void SetupView(ScreenState tab)
    {
        // Empties the list being left, before SelectedTab changes which one this is. Its rows
        // would otherwise point into the other tab's quests.
        enhancedScroller.Count = 0;
        SelectedTab = tab;
        _cityPage.SetActive(IsCityTab);
        _dailyPage.SetActive(!IsCityTab);
        ConstructVisibleQuestsList();
        enhancedScroller.View.StopMoving();
        enhancedScroller.View.ScrollToStart();
        if (IsCityTab)
            ShowRecommended();
        else
            dailyTasksPointsItem.Setup();
        SetupNotificationBubbles();
    }

    private void ShowRecommended()
    {
        recommendedCityQuest.SetActive(Manager.recommendedQuest.Value != null);
        recommendedCityQuest.Setup(Manager.recommendedQuest.Value);
    }

    private void ConstructVisibleQuestsList()
    {
        var quests = IsCityTab ? Manager.GetListedCityQuests() : [.. Manager.dailyTasks];
        // The order is set before the sort reads it. Completed quests come first: open 1, done 5
        // and done 2 end up as done 2, done 5, open 1.
        quests.ForEach(quest => quest.SetOrder());
        visibleQuests = [.. quests.OrderByDescending(quest => quest.IsCompleted).ThenBy(quest => quest.ClientOrder)];
        Reload();
    }

    private void Reload()
    {
        enhancedScroller.Count = visibleQuests.Count;
        _noTasks.SetActive(visibleQuests.Count == 0);
    }

    private void Fill(QuestListCellView cell, int dataIndex) =>
        cell.Named($"Quest {visibleQuests[dataIndex].ID}").SetData(visibleQuests[dataIndex]);

    private void SetupNotificationBubbles()
    {
        // Counts all completed quests, not just the rows in view, so the recommended one is
        // included.
        cityQuestsNotificationBubble.Count = Manager.cityQuests.Count(quest => quest.IsCompleted);
        dailyTasksNotificationBubble.Count = Manager.DailyCollectables;
    }

    private void OnRefreshCityQuests()
    {
        if (IsCityTab)
        {
            // The card is set up again only when its quest changes. With none recommended the ids
            // differ too, and ShowRecommended hides the card.
            if (recommendedCityQuest.QuestElem.ID != Manager.recommendedQuest.Value?.ID)
                ShowRecommended();
            ConstructVisibleQuestsList();
        }
        SetupNotificationBubbles();
    }

    private void OnRefreshDailyTasks()
    {
        if (!IsCityTab)
            ConstructVisibleQuestsList();
        SetupNotificationBubbles();
    }

    private void OnRefreshDailyTasksPoints()
    {
        if (!IsCityTab)
            dailyTasksPointsItem.Setup();
        SetupNotificationBubbles();
    }
}
