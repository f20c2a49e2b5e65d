/*
 * Shows the daily points and their chests above a scrolling list of tasks. While the section is
 * enabled it listens to three GameManager signals, which redraw the points with the chests, the
 * chests alone, or the task rows. The chests are created along with the section, not in Build,
 * which only places them.
 */
namespace tovo.Quests;

/// <summary>The daily tasks' section of the quests window.</summary>
public sealed class UIDailyTasks : View
{
    private ScrollView scrollView = null!;
    private Node noTasksLeftContainer = null!;
    private Label points = null!;

    public UIDailyTasksThreshold Chests { get; } = Node.With<UIDailyTasksThreshold>();

    private Node grid => scrollView.Content;

    public void UpdateDailyTaskPoints()
    {
        var earned = Game.Instance.DailyTasksPoints;
        // Capped at a full bar: twice MostPoints would give 2 and is held at 1.
        Chests.progressBar.Value = Math.Min(1f, (float)earned / ChestTrack.MostPoints);
        points.Text = Localization.Fact("Points", Utils.FormatNumberKilo(earned));
        Chests.SetThresholdChests();
    }

    public void UpdateDailyTasks()
    {
        var tasks = GameManager.Instance.dailyTasks;
        // The rows are thrown away and built anew, so nothing may hold on to a row across an
        // update.
        grid.DestroyChildren();
        foreach (var task in tasks)
            Node.With<UIDailyTaskItem>().In(grid).Set(task);
        noTasksLeftContainer.SetActive(tasks.Count == 0);
    }

    protected override Node Build()
    {
        scrollView = Ui.Scroll(Node.With<UICustomGridList>().Do(rows => rows.Gap = Theme.SmallGap)).WithScrollBar();
        // The tooltips lie in a layer over the list and do not move with it, so scrolling closes
        // them.
        scrollView.Scrolled += Chests.HideTooltips;
        return Ui.Column(
            Theme.SmallGap,
            Theme.Slate(
                Ui.Row(
                    Theme.SmallGap,
                    Theme.Icon("dailytasks-activity-points", 72),
                    points = Theme.Heading(),
                    Ui.Spacer(),
                    Theme.Strong().OneLine().Node.Add<DailyResetCountdown>()
                ),
                Chests
            ),
            Ui.Stack(
                    scrollView,
                    noTasksLeftContainer = Theme.Empty("DailyTasksAllDone", "Icon_Daily_Tasks"),
                    Chests.Tooltips
                )
                .Grow()
        );
    }

    protected override void OnEnabled()
    {
        WhileEnabled(GameManager.UpdateDailyTaskPoints.Subscribe(UpdateDailyTaskPoints));
        WhileEnabled(GameManager.UpdateDailyTaskThresholds.Subscribe(Chests.SetThresholdChests));
        WhileEnabled(GameManager.UpdateDailyTasks.Subscribe(UpdateDailyTasks));
        // Draws the current state on opening, besides the signals for later changes. The chests
        // need no call of their own, because the update of the points refreshes them too.
        UpdateDailyTaskPoints();
        UpdateDailyTasks();
        scrollView.ScrollToStart();
    }

    protected override void OnDisabled()
    {
        Chests.HideTooltips();
    }
}
