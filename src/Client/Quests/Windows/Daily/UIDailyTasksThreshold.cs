/*
 * Builds the track of chests over the points bar and passes refreshes on to them. ChestTrack.Build
 * calls Chest for each one, and the order of those calls becomes the index that Set looks up in
 * DailyTaskThreshold.DailyTasksThresholdValues, so the two orders must agree.
 */
namespace tovo.Quests;

/// <summary>The five chests over the bar of points.</summary>
public sealed class UIDailyTasksThreshold : View
{
    private readonly List<UIDailyTaskThresholdItem> thresholdButtons = [];

    public ProgressBar progressBar { get; private set; } = null!;

    /// <summary>Holds the chests' tooltips, for the page to lay over its list.</summary>
    public Node Tooltips { get; } = Ui.Stack();

    public void SetThresholdChests()
    {
        foreach (var (index, chest) in thresholdButtons.Index())
            chest.Set(index);
    }

    public void HideTooltips() => thresholdButtons.ForEach(chest => chest.tooltip.SetActive(false));

    protected override Node Build()
    {
        var track = ChestTrack.Build(out var bar, Chest);
        progressBar = bar;
        return track;
    }

    private Node Chest(int points)
    {
        var chest = Node.With<UIDailyTaskThresholdItem>($"Chest {points}");
        // Before the Add below, the count is this chest's own index: 0 and 1 hang their tooltip on
        // the left, 2 in the middle, 3 and 4 on the right.
        var across = thresholdButtons.Count switch
        {
            < 2 => Align.TopLeft,
            2 => Align.Top,
            _ => Align.TopRight,
        };
        chest.tooltip.Anchor(across).In(Tooltips);
        thresholdButtons.Add(chest);
        return chest;
    }
}
