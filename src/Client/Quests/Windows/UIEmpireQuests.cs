/*
 * Holds the five quest sections and shows one at a time under a matching title. The sections are
 * created along with the window, and Build lays them all out hidden, so nothing shows until
 * PickQuestsTypes names a type.
 */
namespace tovo.Quests;

/// <summary>The window with a section for each kind of quest, of which it shows one.</summary>
public sealed class UIEmpireQuests : View
{
    private Label windowTitle = null!;

    public UICityQuests cityQuests { get; } = Node.With<UICityQuests>();
    public UIDailyTasks dailyTasks { get; } = Node.With<UIDailyTasks>();
    public UITimeBasedQuests dailyQuests { get; } = Timed(TimeBasedQuestType.Daily);
    public UITimeBasedQuests allianceQuests { get; } = Timed(TimeBasedQuestType.Alliance);
    public UITimeBasedQuests vipQuests { get; } = Timed(TimeBasedQuestType.VIP);

    /// <summary>
    /// Both Build and PickQuestsTypes go through this table, so a section missing from it is
    /// neither laid out nor switched.
    /// </summary>
    private (QuestsType Type, Node Section)[] Sections =>
        [
            (QuestsType.CityQuests, cityQuests),
            (QuestsType.DailyQuests, dailyQuests),
            (QuestsType.AllianceQuests, allianceQuests),
            (QuestsType.VipQuests, vipQuests),
            (QuestsType.DailyTasks, dailyTasks),
        ];

    public void PickQuestsTypes(QuestsType type)
    {
        if (type == QuestsType.None)
            return;
        foreach (var (shows, section) in Sections)
            section.SetActive(shows == type);
        // The enum member's own name serves as the term, as "CityQuests" does, so renaming a
        // member changes the title looked up.
        windowTitle.Term = type == QuestsType.DailyTasks ? "DailyTasksMenu" : $"{type}";
    }

    protected override Node Build() =>
        Theme.Window(windowTitle = Theme.Title(), [.. Sections.Select(entry => entry.Section.Grow().Hidden())]);

    private static UITimeBasedQuests Timed(TimeBasedQuestType type) =>
        new Node($"{type} Quests").Add(new UITimeBasedQuests(type));
}
