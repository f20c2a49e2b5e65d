/*
 * Puts one interface over the daily, alliance and VIP quest lists. The nested classes hold no
 * state of their own: they forward to GameManager and Game.Instance, so a flag or date set through
 * a kind is the one that other users of those members see. Callers take a kind by name or through
 * Of, then read its list and timer, or start and collect its quests. The base class adds what is
 * the same for all kinds: the countdown, its text and the count by status.
 */
namespace tovo.Quests;

/// <summary>The state and the operations of one list of timed quests, so that a screen can serve all three alike.</summary>
public abstract class TimedQuestKind
{
    /// <summary>
    /// Length in seconds of the cycle that SecondsUntilRefresh wraps around: 21600.
    /// </summary>
    private const int RefreshPeriod = 6 * 3600;

    /// <summary>
    /// Static initialisers run from top to bottom, so these three must stay above All, which would
    /// otherwise be filled with nulls.
    /// </summary>
    public static TimedQuestKind Daily { get; } = new DailyKind();
    public static TimedQuestKind Alliance { get; } = new AllianceKind();
    public static TimedQuestKind Vip { get; } = new VipKind();

    /// <summary>In the order of <see cref="TimeBasedQuestType"/>.</summary>
    public static IReadOnlyList<TimedQuestKind> All { get; } = [Daily, Alliance, Vip];

    /// <summary>
    /// Raised by GameManager, not by this class; setting a property here does not raise it.
    /// </summary>
    public abstract Signal Changed { get; }

    /// <summary>Its name is also the kind's word in pushes and terms.</summary>
    public abstract ItemRefreshQuests.Type RefreshItem { get; }
    /// <summary>
    /// Read from GameManager at each access. A caller that keeps the list would miss its
    /// replacement by another one.
    /// </summary>
    public abstract List<TimeBasedQuest> Quests { get; }
    public abstract QuestTimer? Timer { get; }
    public abstract bool IsInProgress { get; set; }
    /// <summary>
    /// Compared with CurrentUtcTime, so it has to be given in UTC.
    /// </summary>
    public abstract DateTime RefreshDate { get; set; }

    /// <summary>VIP lets the player collect these quests without starting them.</summary>
    public abstract bool IsAutoCompleted { get; }

    /// <summary>Only the log-in names the date. From then on the lists are renewed again and again.</summary>
    public int SecondsUntilRefresh
    {
        // The result lies between 0 and 21599. It needs no new date after a refresh, because a
        // date in the past still marks where each six-hour cycle begins.
        get
        {
            // The remainder is taken before the cast, so even a date very far away fits an int. A
            // date 7 hours ahead gives 25200 % 21600 = 3600, one hour.
            var seconds = (int)((RefreshDate - Game.Instance.CurrentUtcTime).TotalSeconds % RefreshPeriod);
            // The remainder keeps the sign of a past date: 1000 seconds ago gives -1000, which
            // becomes 20600, the time left in the current cycle.
            return seconds < 0 ? seconds + RefreshPeriod : seconds;
        }
    }

    /// <summary>
    /// Looked up at each use and not stored, so the kinds themselves can be created before
    /// GameManager has an instance.
    /// </summary>
    private static GameManager Manager => GameManager.Instance;
    /// <summary>
    /// May be null. The kinds compare the resulting bool? with true, so having no level counts as
    /// not auto-completed.
    /// </summary>
    private static VipLevel? VipLevel => Game.Instance.ActiveVipLevel;

    /// <summary>
    /// Relies on All having the order of the enum: Alliance is 1 and finds the second entry. A
    /// value outside the enum throws.
    /// </summary>
    public static TimedQuestKind Of(TimeBasedQuestType type) => All[(int)type];

    /// <summary>The countdown to a new list; empty once that is due.</summary>
    public static string RefreshText(int seconds)
    {
        // QuestCategoryRow passes its countdown on down to 0, and that last call has to clear the
        // text.
        if (seconds < 1)
            return "";
        var (words, time) = (Localization.Get("DailyQuestRefreshQuestsTimer"), Utils.FormatTime(seconds));
        // The two parts are joined here and not by a placeholder in the term, so the order has to
        // be switched by hand for right-to-left languages.
        return Localization.IsRightToLeft ? $"{time} {words}" : $"{words} {time}";
    }

    /// <summary>
    /// Goes through the whole list at each call and keeps no total, so it follows a change of
    /// QuestStatus at once.
    /// </summary>
    public int Count(QuestStatus status) => Quests.Count(quest => quest.QuestStatus == status);

    /// <summary>
    /// Each kind wraps the node in the timer type that its own GameManager method takes.
    /// </summary>
    public abstract void SetTimer(JsonNode? timer);

    public abstract void Start(TimeBasedQuest quest, Action<bool> callback);

    public abstract void Collect(TimeBasedQuest quest, Action<bool, TimeBasedQuest> callback);

    /// <summary>
    /// Takes the same callback type as Collect, so one handler can serve both.
    /// </summary>
    public abstract void CollectAll(List<TimeBasedQuest> quests, Action<bool, TimeBasedQuest> callback);

    private sealed class DailyKind : TimedQuestKind
    {
        public override Signal Changed => GameManager.UpdateDailyQuests;
        public override ItemRefreshQuests.Type RefreshItem => ItemRefreshQuests.Type.Daily;
        public override List<TimeBasedQuest> Quests => Manager.dailyQuests;
        public override QuestTimer? Timer => Game.Instance.DailyQuestTimer;
        public override bool IsAutoCompleted => VipLevel?.AutoCompleteDailyQuests == true;
        public override bool IsInProgress
        {
            get => GameManager.isDailyQuestInProgress;
            set => GameManager.isDailyQuestInProgress = value;
        }
        public override DateTime RefreshDate
        {
            get => GameManager.dateForDailyQuestsRefresh;
            set => GameManager.dateForDailyQuestsRefresh = value;
        }

        public override void SetTimer(JsonNode? timer) => Manager.SetDailyQuestTimer(new(timer));

        public override void Start(TimeBasedQuest quest, Action<bool> callback) =>
            Manager.StartDailyQuest(quest, callback);

        public override void Collect(TimeBasedQuest quest, Action<bool, TimeBasedQuest> callback) =>
            Manager.CollectDailyQuest(quest, callback);

        public override void CollectAll(List<TimeBasedQuest> quests, Action<bool, TimeBasedQuest> callback) =>
            Manager.CollectDailyQuests(quests, callback);
    }

    private sealed class AllianceKind : TimedQuestKind
    {
        public override Signal Changed => GameManager.UpdateAllianceQuests;
        public override ItemRefreshQuests.Type RefreshItem => ItemRefreshQuests.Type.Alliance;
        public override List<TimeBasedQuest> Quests => Manager.allianceQuests;
        public override QuestTimer? Timer => Game.Instance.AllianceQuestTimer;
        public override bool IsAutoCompleted => VipLevel?.AutoCompleteAllianceQuests == true;
        public override bool IsInProgress
        {
            get => GameManager.isAllianceQuestInProgress;
            set => GameManager.isAllianceQuestInProgress = value;
        }
        public override DateTime RefreshDate
        {
            get => GameManager.dateForAllianceQuestsRefresh;
            set => GameManager.dateForAllianceQuestsRefresh = value;
        }

        public override void SetTimer(JsonNode? timer) => Manager.SetAllianceQuestTimer(new(timer));

        public override void Start(TimeBasedQuest quest, Action<bool> callback) =>
            Manager.StartAllianceQuest(quest, callback);

        public override void Collect(TimeBasedQuest quest, Action<bool, TimeBasedQuest> callback) =>
            Manager.CollectAllianceQuest(quest, callback);

        public override void CollectAll(List<TimeBasedQuest> quests, Action<bool, TimeBasedQuest> callback) =>
            Manager.CollectAllianceQuests(quests, callback);
    }

    private sealed class VipKind : TimedQuestKind
    {
        public override Signal Changed => GameManager.UpdateVipQuests;
        public override ItemRefreshQuests.Type RefreshItem => ItemRefreshQuests.Type.Vip;
        public override List<TimeBasedQuest> Quests => Manager.vipQuests;
        public override QuestTimer? Timer => Game.Instance.VipQuestTimer;
        public override bool IsAutoCompleted => VipLevel?.AutoCompleteVipQuests == true;
        public override bool IsInProgress
        {
            get => GameManager.isVipQuestInProgress;
            set => GameManager.isVipQuestInProgress = value;
        }
        public override DateTime RefreshDate
        {
            get => GameManager.dateForVipQuestsRefresh;
            set => GameManager.dateForVipQuestsRefresh = value;
        }

        public override void SetTimer(JsonNode? timer) => Manager.SetVipQuestTimer(new(timer));

        public override void Start(TimeBasedQuest quest, Action<bool> callback) =>
            Manager.StartVipQuest(quest, callback);

        public override void Collect(TimeBasedQuest quest, Action<bool, TimeBasedQuest> callback) =>
            Manager.CollectVipQuest(quest, callback);

        public override void CollectAll(List<TimeBasedQuest> quests, Action<bool, TimeBasedQuest> callback) =>
            Manager.CollectVipQuests(quests, callback);
    }
}
