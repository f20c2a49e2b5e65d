namespace tovo.Core;

public partial class GameManager
{
    /// <summary>Raised with the number of timed quests that can be started.</summary>
    public static event Action<int>? UpdateAvailableQuests;
    public static event Action? UpdateCityQuests;

#pragma warning disable CS0067 // TODO(quests): raise these, and drop the pragma
    public static event Action? UpdateDailyQuests;
    public static event Action? UpdateAllianceQuests;
    public static event Action? UpdateVipQuests;
    public static event Action? UpdateDailyTasks;
    public static event Action? UpdateDailyTaskPoints;
    public static event Action? UpdateDailyTaskThresholds;
#pragma warning restore CS0067

    /// <summary>The number of timed quests that wait to be collected.</summary>
    public static ReactiveProperty<int> UpdateCompletedQuests { get; } = new();

    /// <summary>The id of the city quest that the server last reported completed.</summary>
    public static ReactiveProperty<int> CompletedQuest { get; } = new();

    public static bool isDailyQuestInProgress { get; set; }
    public static bool isAllianceQuestInProgress { get; set; }
    public static bool isVipQuestInProgress { get; set; }
    public static DateTime dateForDailyQuestsRefresh { get; set; }
    public static DateTime dateForAllianceQuestsRefresh { get; set; }
    public static DateTime dateForVipQuestsRefresh { get; set; }

    public ReactiveProperty<CityQuest?> recommendedQuest { get; } = new();

    /// <summary>The completed ones first, then by category.</summary>
    public ReactiveCollection<CityQuest> cityQuests { get; } = [];
    public List<TimeBasedQuest> dailyQuests { get; } = [];
    public List<TimeBasedQuest> allianceQuests { get; } = [];
    public List<TimeBasedQuest> vipQuests { get; } = [];
    public List<DailyTask> dailyTasks { get; } = [];
    public List<DailyTaskThreshold> dailyTaskThresholds { get; } = [];
    public bool EnableQuestsOrdering { get; private set; }

    /// <summary>The midnight, in UTC, at which the current day of daily tasks began.</summary>
    public DateTime dailyTasksStartTime { get; private set; }

    public void SetDailyTasksStartTime() => dailyTasksStartTime = Clock.UtcNow.Date;

    public void SetCityQuests(JsonNode? message)
    {
        cityQuests.Clear();
        if (message.GetValue("recommendedQuest") is { } recommended)
            recommendedQuest.Value = new(recommended, CityQuest.Category.None, 0) { IsRecommendedQuest = true };
        CityQuest.Category[] lists =
        [
            CityQuest.Category.Completed,
            CityQuest.Category.Build,
            CityQuest.Category.Train,
            CityQuest.Category.Research,
            CityQuest.Category.Miscellaneous,
        ];
        foreach (var category in lists)
        foreach (var json in message.GetValue("questsLists").GetValue($"{category}".ToLowerInvariant()).Elements())
            cityQuests.Add(new(json, category, cityQuests.Count));
        UpdateCityQuests?.Invoke();
    }

    public void SetDailyQuestTimer(DailyQuestTimer timer)
    {
        Game.Instance.DailyQuestTimer = AdoptTimer(Game.Instance.DailyQuestTimer, timer, isDailyQuestInProgress);
        isDailyQuestInProgress = Game.Instance.DailyQuestTimer.TimeLeft >= 1;
    }

    public void SetAllianceQuestTimer(AllianceQuestTimer timer)
    {
        Game.Instance.AllianceQuestTimer = AdoptTimer(
            Game.Instance.AllianceQuestTimer,
            timer,
            isAllianceQuestInProgress
        );
        isAllianceQuestInProgress = Game.Instance.AllianceQuestTimer.TimeLeft >= 1;
    }

    public void SetVipQuestTimer(VipQuestTimer timer)
    {
        Game.Instance.VipQuestTimer = AdoptTimer(Game.Instance.VipQuestTimer, timer, isVipQuestInProgress);
        isVipQuestInProgress = Game.Instance.VipQuestTimer.TimeLeft >= 1;
    }

    public void UpdateAllCompletedQuests()
    {
        UpdateCompletedQuests.Value = CountTimedQuests(QuestStatus.Completed);
        // TODO(quests): show uiComponents.questsButtonTick exactly when any is completed
    }

    public void UpdateAllAvailableQuests()
    {
        if (UpdateAvailableQuests == null)
            return;
        UpdateAvailableQuests(CountTimedQuests(QuestStatus.Available));
        UpdateVIPInterface();
    }

    private int CountTimedQuests(QuestStatus status) =>
        dailyQuests.Concat(allianceQuests).Concat(vipQuests).Count(quest => quest.QuestStatus == status);

    private void LoadQuestConfig() => EnableQuestsOrdering = true;

    private void LoadQuests(JsonNode player)
    {
        if (player.GetValue("repetitiveQuestsTimer") is { } refresh)
            dateForDailyQuestsRefresh =
                dateForAllianceQuestsRefresh =
                dateForVipQuestsRefresh =
                    Utils.FromUnixTime(refresh.Long("refreshAt"));
        SetTimedQuests(dailyQuests, player.GetValue("dailyQuests"));
        SetTimedQuests(allianceQuests, player.GetValue("allianceQuests"));
        SetTimedQuests(vipQuests, player.GetValue("vipQuests"));
        if (player.GetValue("dailyQuestsTimer") is { } daily)
            SetDailyQuestTimer(new(daily));
        if (player.GetValue("allianceQuestsTimer") is { } alliance)
            SetAllianceQuestTimer(new(alliance));
        if (player.GetValue("vipQuestsTimer") is { } vip)
            SetVipQuestTimer(new(vip));
        LoadDailyTasks(player);
        UpdateAllCompletedQuests();
        UpdateAllAvailableQuests();
    }

    private void LoadDailyTasks(JsonNode player)
    {
        if (player.GetValue("dailyTasks") is { } tasks)
            Refill(dailyTasks, tasks.Elements().Select((json, position) => new DailyTask(json, position)));
        Game.Instance.DailyTasksPoints = player.UInt("points", Game.Instance.DailyTasksPoints);
        if (player.GetValue("thresholds") is { } chests)
            Refill(
                dailyTaskThresholds,
                chests.NumberedMembers().Select(chest => new DailyTaskThreshold(chest.Value, chest.Key))
            );
    }

    private static void SetTimedQuests(List<TimeBasedQuest> quests, JsonNode? list)
    {
        if (list != null)
            Refill(quests, list.Elements().Select(json => new TimeBasedQuest(json)));
    }

    private static void Refill<T>(List<T> list, IEnumerable<T> contents)
    {
        list.Clear();
        list.AddRange(contents);
    }

    private void ResetQuests()
    {
        isDailyQuestInProgress = isAllianceQuestInProgress = isVipQuestInProgress = false;
        recommendedQuest.Value = null;
        cityQuests.Clear();
        dailyQuests.Clear();
        allianceQuests.Clear();
        vipQuests.Clear();
        dailyTasks.Clear();
        dailyTaskThresholds.Clear();
        UpdateAllCompletedQuests();
        BugUserForInput();
    }
}
