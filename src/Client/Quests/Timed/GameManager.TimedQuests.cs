/*
 * Keeps the lists, timers and counters of the daily, alliance and VIP quests. LoadTimedQuests
 * fills them from the player's data, and the bound pushes replace them later through the same
 * helpers. After a change, a kind's own signal tells its listeners, and a recount publishes how
 * many quests can be started or collected over all three lists. TimedQuestKind stands for one
 * kind, so the loading and push code is written once.
 */
namespace tovo.Core;

// The lists and timers of the daily, alliance and VIP quests.
public partial class GameManager
{
    /// <summary>Raised with the number of timed quests that can be started.</summary>
    public static Signal<int> UpdateAvailableQuests { get; } = new();
    public static Signal UpdateDailyQuests { get; } = new();
    public static Signal UpdateAllianceQuests { get; } = new();
    public static Signal UpdateVipQuests { get; } = new();

    /// <summary>The number of timed quests that wait to be collected.</summary>
    public static ReactiveProperty<int> UpdateCompletedQuests { get; } = new();

    public static bool isDailyQuestInProgress { get; set; }
    public static bool isAllianceQuestInProgress { get; set; }
    public static bool isVipQuestInProgress { get; set; }
    public static DateTime dateForDailyQuestsRefresh { get; set; }
    public static DateTime dateForAllianceQuestsRefresh { get; set; }
    public static DateTime dateForVipQuestsRefresh { get; set; }

    public List<TimeBasedQuest> dailyQuests { get; } = [];
    public List<TimeBasedQuest> allianceQuests { get; } = [];
    public List<TimeBasedQuest> vipQuests { get; } = [];

    /// <summary>
    /// The timer now held, the new one and the progress flag go to AdoptTimer, and its result is
    /// kept. The flag counts as it stands at the time of the call.
    /// </summary>
    public void SetDailyQuestTimer(DailyQuestTimer timer) =>
        Game.Instance.DailyQuestTimer = AdoptTimer(Game.Instance.DailyQuestTimer, timer, isDailyQuestInProgress);

    public void SetAllianceQuestTimer(AllianceQuestTimer timer) =>
        Game.Instance.AllianceQuestTimer = AdoptTimer(
            Game.Instance.AllianceQuestTimer,
            timer,
            isAllianceQuestInProgress
        );

    public void SetVipQuestTimer(VipQuestTimer timer) =>
        Game.Instance.VipQuestTimer = AdoptTimer(Game.Instance.VipQuestTimer, timer, isVipQuestInProgress);

    public void UpdateAllCompletedQuests()
    {
        var count = CountTimedQuests(QuestStatus.Completed);
        // The interface may not exist yet; the count is published below all the same.
        uiComponents?.questsButtonTick.SetActive(count > 0);
        UpdateCompletedQuests.Value = count;
    }

    public void UpdateAllAvailableQuests()
    {
        UpdateAvailableQuests.Fire(CountTimedQuests(QuestStatus.Available));
        UpdateVIPInterface();
    }

    /// <summary>
    /// Needed after any change of a quest's status or of a list, since the counts are computed on
    /// demand and do not follow by themselves.
    /// </summary>
    private void RecountTimedQuests()
    {
        UpdateAllCompletedQuests();
        UpdateAllAvailableQuests();
    }

    private int CountTimedQuests(QuestStatus status) =>
        dailyQuests.Concat(allianceQuests).Concat(vipQuests).Count(quest => quest.QuestStatus == status);

    private static void LoadTimedQuests(JsonNode player)
    {
        foreach (var kind in TimedQuestKind.All)
        {
            // Daily, for example, gives "dailyQuests" for the list and "dailyQuestsTimer" for the
            // timer. The invariant form keeps the device's language from changing the letters.
            var key = $"{kind.RefreshItem}".ToLowerInvariant() + "Quests";
            // This key does not depend on the kind, so all kinds get the same refresh time. Here
            // and below, an absent key leaves the present value as it is.
            if (player.GetValue("repetitiveQuestsTimer") is { } refresh)
                kind.RefreshDate = Utils.FromUnixTime(refresh.Long("refreshAt"));
            if (player.GetValue(key) is { } list)
                SetTimedQuests(kind, list);
            if (player.GetValue($"{key}Timer") is { } timer)
                RunQuestTimer(kind, timer);
        }
    }

    private static void SetTimedQuests(TimedQuestKind kind, JsonNode? list) =>
        Refill(kind.Quests, list.Elements().Select(json => new TimeBasedQuest(json)));

    private static void RunQuestTimer(TimedQuestKind kind, JsonNode? timer)
    {
        kind.SetTimer(timer);
        // Has to follow SetTimer, as it reads the timer just set. No timer, or less than 1 left,
        // means that nothing is in progress.
        kind.IsInProgress = kind.Timer?.TimeLeft >= 1;
    }

    private void BindTimedQuestPushes()
    {
        BindPushesOf(TimedQuestKind.Daily, () => UpdateDailyQuests.Fire());
        BindPushesOf(TimedQuestKind.Alliance, () => UpdateAllianceQuests.Fire());
        BindPushesOf(TimedQuestKind.Vip, () => UpdateVipQuests.Fire());
    }

    /// <summary>
    /// Binds the three pushes of a kind: a new list, a new timer, and the end of the running quest.
    /// The names come from RefreshItem, so Daily listens to "onRefreshDailyQuests",
    /// "onRefreshDailyQuestsTimer" and "onDailyQuestCompleted".
    /// </summary>
    private void BindPushesOf(TimedQuestKind kind, Action changed)
    {
        var name = $"{kind.RefreshItem}";
        OnPush(
            $"onRefresh{name}Quests",
            list =>
            {
                // The list is replaced before anyone is told, so listeners and the recount see the
                // new quests.
                SetTimedQuests(kind, list);
                changed();
                RecountTimedQuests();
            }
        );
        OnPush(
            $"onRefresh{name}QuestsTimer",
            timer =>
            {
                // A timer changes no quest's status, so there is no recount here; the speed-up
                // window and any screens of an ended timer are dealt with instead.
                RunQuestTimer(kind, timer);
                changed();
                UpdateSpeedupWindow.Fire();
                CloseScreensIfEnded(kind.Timer!);
            }
        );
        OnPush(
            $"on{name}QuestCompleted",
            _ =>
            {
                // The push's content is ignored: what has finished is whatever this kind has in
                // the Started state.
                FinishTimedQuest(kind);
                changed();
                var term = $"{name}QuestFinishedNotification";
                UINotification.Instance.ShowTerms($"{term}Title", $"{term}Description", "quest_icon");
                RecountTimedQuests();
            }
        );
    }

    private static void FinishTimedQuest(TimedQuestKind kind)
    {
        // Changes the status of the quests but not the list itself, so the loop can go on while it
        // filters by that status.
        foreach (var quest in kind.Quests.Where(quest => quest.QuestStatus == QuestStatus.Started))
            quest.QuestStatus = QuestStatus.Completed;
        kind.IsInProgress = false;
    }
}
