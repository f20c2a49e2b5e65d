/*
 * Shows a card for each section of the quests window, with what is ready to collect and how long
 * until new quests come. Show reads all of it anew from GameManager and is handed to KeepUpToDate,
 * so it must be repeatable without piling up effects. Fill serves the timed rows through their
 * TimedQuestKind, and Guard then decides where a tap on the alliance or VIP row leads.
 */
namespace tovo.Quests;

/// <summary>The footer's missions window: every kind of quest, with what waits there.</summary>
public sealed class UIRecommendedQuests : View
{
    /// <summary>
    /// The rows are made with the window object, before Build, which only places them in the list.
    /// </summary>
    private readonly QuestCategoryRow cityQuestsRow = Row(QuestsType.CityQuests);
    private readonly QuestCategoryRow dailyQuestsRow = Row(QuestsType.DailyQuests);
    private readonly QuestCategoryRow allianceQuestsRow = Row(QuestsType.AllianceQuests);
    private readonly QuestCategoryRow vipQuestsRow = Row(QuestsType.VipQuests);
    private Node arrowDailyTasks = null!;
    private Node checkIconDailyTasks = null!;

    private static GameManager Manager => GameManager.Instance;

    protected override Node Build() =>
        Theme.Window(
            "Missions",
            Theme.Banner("quests_board", height: 380),
            Theme.List(
                cityQuestsRow,
                QuestCategoryRow.Card(
                    QuestsType.DailyTasks,
                    Ui.Image("frame_card"),
                    Theme.Icon("Icon_Daily_Tasks", 160),
                    Theme.Heading("DailyTasksMenu"),
                    QuestCategoryRow.Timer(Theme.Strong().Do(label => label.Node.Add<DailyResetCountdown>())),
                    checkIconDailyTasks = Theme.Icon("icon_gift", 72),
                    arrowDailyTasks = Theme.Icon("arrow_right", 64)
                ),
                dailyQuestsRow,
                allianceQuestsRow,
                vipQuestsRow
            )
        );

    protected override void OnEnabled() => KeepUpToDate(Show);

    private void Show()
    {
        var completed = Manager.cityQuests.Count(quest => quest.IsCompleted);
        // City quests have no refresh time, so 0 seconds keeps the timer hidden.
        cityQuestsRow.Set(
            "Icon_Missions_City",
            Localization.Get("CityQuests"),
            completed,
            0,
            isLocked: false,
            Rarity.Normal
        );
        Fill(dailyQuestsRow, "Icon_Daily_Missions", "DailyQuests", TimedQuestKind.Daily, Rarity.Normal);
        Fill(allianceQuestsRow, "Icon_Alliance", "AllianceQuests", TimedQuestKind.Alliance, Rarity.Normal);
        Fill(vipQuestsRow, "Icon_VIP", "VipQuests", TimedQuestKind.Vip, Rarity.VIP);

        // One collectable task is enough to show the gift in place of the arrow; exactly one of
        // the two is visible.
        var canCollectTask = Manager.dailyTasks.Exists(task => task.IsAvailableForCollect());
        checkIconDailyTasks.SetActive(canCollectTask);
        arrowDailyTasks.SetActive(!canCollectTask);

        // Quests of any status keep the row open, so a player without an alliance still gets in
        // while a single one is listed.
        Guard(
            allianceQuestsRow,
            Game.Instance.User.IsInAlliance || Manager.allianceQuests.Count > 0,
            Manager.LaunchJoinAllianceOrAllianceWindow
        );
        // The pattern also fails for a null state, which therefore counts as no active VIP.
        Guard(
            vipQuestsRow,
            Game.Instance.VipState.Value is { IsActive: true } || Manager.vipQuests.Count > 0,
            Manager.LaunchActivateVIPWindow
        );
    }

    private static QuestCategoryRow Row(QuestsType type) => new Node($"{type} Row").Add(new QuestCategoryRow(type));

    /// <summary>
    /// Passes isLocked as false even for a closed section: a locked row's button takes no taps, and
    /// Guard needs the tap to lead elsewhere.
    /// </summary>
    private static void Fill(QuestCategoryRow row, string icon, string term, TimedQuestKind kind, Rarity rarity) =>
        row.Set(
            icon,
            Localization.Get(term),
            kind.Count(QuestStatus.Completed),
            kind.SecondsUntilRefresh,
            isLocked: false,
            rarity
        );

    /// <summary>A row whose quests are closed to the player leads to what opens them, unless he has yet to collect one.</summary>
    private static void Guard(QuestCategoryRow row, bool isOpen, Action otherwise)
    {
        // Keeps the card from opening the quests window, so that only the other action answers the
        // tap.
        row.WindowButton.forceDisable = !isOpen;
        // Removed before it may be added, as Show runs repeatedly and a tap would otherwise launch
        // the window once for every run. This finds the earlier handler because delegates for the
        // same method and the same manager are equal. It also drops the detour once the section
        // opens.
        row.buttonRef.Clicked.Remove(otherwise);
        if (!isOpen)
            row.buttonRef.Clicked.Add(otherwise);
    }
}
