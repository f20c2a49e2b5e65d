/*
 * Keeps one pooled row per mission in step with the game's quest lists and answers taps on the
 * rows. UpdateCityQuests and changes of the recommended quest lead to RefreshView, which
 * reconciles shownQuests with Missions, then orders the rows, places the fold button and recounts
 * the badge. A tap comes back from a row through OnTapQuest and either collects the reward or goes
 * to LeadTo, which picks a guide or the quests screen.
 */
using static tovo.Quests.MainQuestsWindowScreen;

namespace tovo.Quests;

/// <summary>The HUD's list of missions. Hidden, it is folded to the main mission.</summary>
public sealed partial class MainQuestsPanel : ShowHideComponent
{
    private const int forceOpenUntilLevel = 6;

    private readonly List<QuestPreviewItem> shownQuests = [];
    private ScreenState tabToOpen;
    private Routine? _pointing;

    /// <summary>Set only from the area's SetAside folder.</summary>
    private bool onlyMainMissionButtonEnabled;

    private static GameManager Manager => GameManager.Instance;
    private static Pool SideQuests => Pool.Named("SideQuests");

    public void ToggleState()
    {
        if (onlyMainMissionButtonEnabled)
            return;
        if (IsShown)
            Hide();
        else
            Show();
    }

    public void OpenMainQuestsScreen()
    {
        if (!onlyMainMissionButtonEnabled)
            Manager.ScreenManager.Show<MainQuestsWindowScreen>().SelectedTab = tabToOpen;
    }

    /// <summary>Whether a tap collects the mission's reward. The recommended one is guided instead.</summary>
    public bool Collects(QuestPreviewItem item) =>
        item.IsCollectable && !onlyMainMissionButtonEnabled && Manager.recommendedQuest.Value?.ID != item.MissionID;

    public void OnTapQuest(QuestPreviewItem item)
    {
        if (Collects(item))
            item.CollectQuest();
        else
            LeadTo(item.MissionID);
    }

    /// <summary>
    /// The row goes back to a pool, so its tweens, its scale and a guide arrow on it are cleared
    /// before Despawn; otherwise the next mission to reuse the row could inherit them.
    /// </summary>
    public void RemoveQuest(QuestPreviewItem item)
    {
        shownQuests.Remove(item);
        item.Node.KillTweens();
        item.Node.LocalScale = Vector3.One;
        item.Node.GetInChildren<GuideArrow>()?.Node.DetachAndDestroy();
        SideQuests.Despawn(item);
    }

    /// <summary>Brings a quest into view and points at it.</summary>
    public void ScrollToQuest(int questID) => _pointing = StartRoutine(PointAt(questID));

    protected override void OnStarted()
    {
        WhileAlive(GameManager.UpdateCityQuests.Subscribe(RefreshView));
        WhileAlive(GameManager.UpdateDailyTasks.Subscribe(SetupNotificationBubble));
        WhileAlive(GameManager.UpdateDailyTaskThresholds.Subscribe(SetupNotificationBubble));
        WhileAlive(GameManager.UpdateDailyTaskPoints.Subscribe(SetupNotificationBubble));
        WhileAlive(Manager.recommendedQuest.Subscribe(_ => RefreshView()));
        WhileAlive(
            PomeloManager.Instance.PostInitData.WhereNotNull().Subscribe(_ => MainThread.Post(OpenForBeginners))
        );
    }

    private void LeadTo(int questID)
    {
        // Stops a pending PointAt, which could otherwise scroll the list and add its own arrow
        // after the tap.
        StopRoutine(_pointing);
        if (Manager.recommendedQuest.Value is { } recommended && recommended.ID == questID)
            GuideMainMission(recommended);
        else if (onlyMainMissionButtonEnabled)
            return;
        else if (
            Manager.cityQuests.FirstOrDefault(quest => quest.ID == questID) is { } side
            && side.ShowGuideMeButton()
        )
            QuestHelper.Instance.GuideQuest(side);
        else
            OpenMainQuestsScreen();
    }

    private void OpenForBeginners()
    {
        var castle = GameManager.buildingTiles.Values.FirstOrDefault(building =>
            building.Type == BuildingsTypes.CASTLE
        );
        // Toggles only when the state differs from the wanted one: at castle level 5 a folded
        // panel opens, at level 6 an open one folds.
        if (castle != null && Node.ActiveInHierarchy && IsShown != castle.Level < forceOpenUntilLevel)
            ToggleState();
    }

    private static void GuideMainMission(CityQuest quest)
    {
        QuestHelper.Instance.GuideQuest(quest);
        MetricsManager.LogEvent("TAP_RECOMMENDED_QUEST", "Quest ID", $"{quest.ID}");
        Manager.StartRoutine(Manager.m_RequestManager.LogMetric($"Tap Recommended quest: {quest.ID}", new Response()));
    }

    private QuestPreviewItem? ItemOf(int questID) => shownQuests.Find(item => item.MissionID == questID);

    /// <summary>
    /// Looks the row up afresh after each wait, since a refresh in between may have removed it or
    /// reused it for another mission. The four yoyo loops end at the starting scale.
    /// </summary>
    private IEnumerator PointAt(int questID)
    {
        yield return Wait.Seconds(0.5f);
        if (ItemOf(questID) is not { } item)
            yield break;
        _scrollRectEnsureVisible.CenterOnItem(item);
        yield return Wait.Seconds(1);
        // Something else that he has clicked may be leading him.
        if (item != ItemOf(questID) || UIManager.Instance.ActiveGuideArrow != null)
            yield break;
        UIManager.Instance.AddGuideArrow(item, showParticles: false);
        item.Node.TweenScale(1.1f, 0.3f).SetDelay(0.5f).SetLoops(4, LoopType.Yoyo);
    }

    private void RefreshView()
    {
        var quests = Missions();
        // FindAll returns a new list, so RemoveQuest can change shownQuests during the loop. A row
        // whose mission gained or lost the recommended mark is dropped too, because its title and
        // colour are set only when it is added.
        foreach (var item in shownQuests.FindAll(item => !quests.Exists(quest => Shows(item, quest))))
            RemoveQuest(item);
        foreach (var quest in quests)
        {
            var item = ItemOf(quest.ID) ?? AddQuest(quest);
            item.OnRefresh(quest.IsCompleted);
            item.Order = quest.ClientOrder;
            // Without ordering, completed rows go to the back one by one; Arrange then puts the
            // recommended one behind them.
            if (!Manager.EnableQuestsOrdering && quest.IsCompleted)
                item.Node.MoveToBack();
        }
        Arrange();
        PlaceFold();
        SetupNotificationBubble();

        static bool Shows(QuestPreviewItem item, CityQuest quest) =>
            item.MissionID == quest.ID && item.IsSpecialMission == quest.IsRecommendedQuest;
    }

    private static List<CityQuest> Missions()
    {
        List<CityQuest> quests = [.. Manager.GetListedCityQuests().Cast<CityQuest>()];
        // Takes back the order given to an earlier main mission, as these quest objects outlive a
        // refresh.
        quests.ForEach(quest => quest.SetOrder());
        if (Manager.recommendedQuest.Value is not { } recommended)
            return quests;
        // A listed copy is preferred to the recommended object, which has category None and so
        // never counts as completed.
        if (!quests.Exists(quest => quest.ID == recommended.ID))
            quests.Insert(0, recommended);
        // This gives -200000, ahead of completed quests, whose order is lowered by only 100000:
        // one with order 3 gets -99997.
        foreach (var main in quests.Where(quest => quest.ID == recommended.ID))
            main.ClientOrder = -2 * CityQuest.HACK_DECREASE_ORDER_IN_JSON;
        return quests;
    }

    private QuestPreviewItem AddQuest(CityQuest quest)
    {
        var item = SideQuests.Spawn<QuestPreviewItem>(questScrollRect.Content).Named($"Quest {quest.ID}");
        var title = Localization.Get(
            quest.IsRecommendedQuest ? "MissionsPanelMainMission" : "MissionsPanelSideMission"
        );
        item.Setup(
            quest.ID,
            title,
            quest.GetShortDescription(),
            quest.RewardItems,
            quest.IsRecommendedQuest,
            quest.IsCompleted
        );
        shownQuests.Add(item);
        return item;
    }

    private void Arrange()
    {
        if (Manager.EnableQuestsOrdering)
        {
            // Moving each row to the front in turn leaves the lowest Order at the back and the
            // highest in front.
            shownQuests.Sort((one, other) => one.Order.CompareTo(other.Order));
            shownQuests.ForEach(item => item.Node.MoveToFront());
        }
        else if (Manager.recommendedQuest.Value is { ID: >= 1 } recommended)
            ItemOf(recommended.ID)?.Node.MoveToBack();
    }

    /// <summary>
    /// Counts the rows, so RefreshView calls it last. With no collectable row and 2 daily rewards,
    /// the screen will open on DailyTasks and the badge shows 2; with 1 such row as well, it opens
    /// on CityQuests and the badge shows 3.
    /// </summary>
    private void SetupNotificationBubble()
    {
        var (city, daily) = (shownQuests.Count(item => item.IsCollectable), Manager.DailyCollectables);
        tabToOpen = city == 0 && daily > 0 ? ScreenState.DailyTasks : ScreenState.CityQuests;
        notificationBubble.Count = city + daily;
    }
}
