/*
 * Lays out the window as a tab bar with a counter on each tab and one page per tab. Build fills
 * the fields that the other half of the class works with, so it has to run before any of that.
 * Both pages start hidden, and SetupView shows the one for the selected tab.
 */
namespace tovo.Quests;

public sealed partial class MainQuestsWindowScreen
{
    /// <summary>
    /// Shared by the rows of both lists and the recommended card, so that they look alike.
    /// </summary>
    private const float _rowHeight = 206;

    private Toggle cityQuestToggle = null!;
    private Toggle dailyTasksToggle = null!;
    private CounterBadge cityQuestsNotificationBubble = null!;
    private CounterBadge dailyTasksNotificationBubble = null!;
    private CityQuestItem recommendedCityQuest = null!;
    private DailyTasksPointsItem dailyTasksPointsItem = null!;
    private RecyclingList _cityList = null!;
    private RecyclingList _dailyList = null!;
    private Node _cityPage = null!;
    private Node _dailyPage = null!;
    /// <summary>
    /// Lies in one stack with the daily list, and Reload shows it when no rows are left.
    /// </summary>
    private Node _noTasks = null!;

    protected override Node Build()
    {
        var tabs = new ToggleGroup();
        return Theme.Screen(
            "MainQuestsTitle",
            Close,
            Theme.TabBar(
                cityQuestToggle = Theme
                    .Tab("CityQuests", tabs, () => SetupView(ScreenState.CityQuests))
                    .With(cityQuestsNotificationBubble = Theme.Badge().Offset(-8, 10)),
                dailyTasksToggle = Theme
                    .Tab("DailyTasksMenu", tabs, () => SetupView(ScreenState.DailyTasks))
                    .With(dailyTasksNotificationBubble = Theme.Badge().Offset(-8, 10))
            ),
            _cityPage = CityPage().Grow().Hidden(),
            _dailyPage = DailyPage().Grow().Hidden()
        );
    }

    /// <summary>
    /// The recommended card is built once, outside the list, so it neither scrolls nor gets
    /// recycled with the rows.
    /// </summary>
    private Node CityPage() =>
        Ui.Column(
            Theme.SmallGap,
            Theme.Banner("quests_road", Theme.Outlined("RecommendedQuestHint"), 230),
            recommendedCityQuest = Node.With<CityQuestItem>("Recommended")
                .Height(_rowHeight)
                .Do(item => item.QuestElem.StandOut()),
            Theme.Section("SideQuestsHeading"),
            Theme.List(out _cityList, _rowHeight, () => Node.With<CityQuestItem>(), Fill)
        );

    /// <summary>
    /// Both lists share Fill, which reads the rows of whichever tab is selected.
    /// </summary>
    private Node DailyPage() =>
        Ui.Column(
            Theme.SmallGap,
            dailyTasksPointsItem = Node.With<DailyTasksPointsItem>(),
            Ui.Stack(
                    Theme.List(out _dailyList, _rowHeight, () => Node.With<DailyTaskItem>(), Fill),
                    _noTasks = Theme.Empty("DailyTasksAllDone", "Icon_Daily_Tasks")
                )
                .Grow()
        );
}
