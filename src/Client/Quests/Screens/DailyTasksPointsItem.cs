/*
 * Shows the player's daily points as a number and as a bar with chests along it. Setup refreshes
 * the countdown, number and bar when the screen calls it, while the chests follow the updates
 * themselves.
 */
namespace tovo.Quests;

/// <summary>The head of the daily tab: the points, the time that is left of the day, and the chests.</summary>
public sealed class DailyTasksPointsItem : View
{
    private DailyResetCountdown resetTimeText = null!;
    private Label currentPointsLabel = null!;
    private ProgressBar pointsSlider = null!;

    public void Setup()
    {
        resetTimeText.UpdateTime();
        var points = Game.Instance.DailyTasksPoints;
        currentPointsLabel.Text = $"{points}";
        // The cast keeps the fraction, and Min holds the bar at full: if the most were 100, 50
        // points would give 0.5 and 130 would give 1.
        pointsSlider.Value = Math.Min(1f, (float)points / ChestTrack.MostPoints);
    }

    protected override Node Build() =>
        Theme.Slate(
            Ui.Row(
                Theme.SmallGap,
                Theme.Icon("dailytasks-activity-points", 72),
                currentPointsLabel = Theme.Heading().Named("Task Points"),
                Ui.Spacer(),
                Theme.Icon("icon_clock", 48),
                resetTimeText = Theme.Strong().OneLine().Node.Add<DailyResetCountdown>()
            ),
            ChestTrack.Build(
                out pointsSlider,
                points => new Node($"Chest {points}").Add(new DailyTaskChestItem(points))
            )
        );
}
