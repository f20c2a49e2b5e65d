/*
 * Shows how far a scope has come towards its prizes. Build creates the labels and the bar and has
 * Step fill _steps, so the other methods need it to have run. Show reads the thresholds from the
 * scope's Rewards, lets Progress work out the bar and opens each chest whose threshold the points
 * have reached.
 */
namespace tovo.Events;

/// <summary>A scope's way to its three prizes: a bar with a third for each.</summary>
public sealed class UIGameEventPoints(bool showsAlliancePoints) : UIGameEventBlock
{
    private const int Steps = 3;

    private readonly List<(Image Chest, Label Points)> _steps = [];
    private Label defaultDescriptionLabel = null!;
    private ProgressBar eventProgressBar = null!;
    private Label? alliancePointsLabel;

    /// <summary>Not continuous: each third shows the points against its own threshold.</summary>
    public static float Progress(long points, IReadOnlyList<long> thresholds)
    {
        if (thresholds.Count == 0)
            return 0;
        // Picks the first threshold not yet passed, but no later than the last usable one. With
        // 100, 200 and 400, 150 points give step 1 and 150 / 200 / 3 + 0.3333, about 0.58. Exactly
        // 100 points stay in step 0 and fill its third.
        var step = Math.Min(
            thresholds.TakeWhile(needed => points > needed).Count(),
            Math.Min(thresholds.Count, Steps) - 1
        );
        // The divisor is at least 1, so a threshold of 0 can't divide by zero; points beyond the
        // last threshold are capped at a full bar.
        return Math.Min(1, (float)points / Math.Max(1, thresholds[step]) / Steps + step * 0.3333f);
    }

    public void SetUpVisuals(string defaultDescription) => defaultDescriptionLabel.Text = defaultDescription;

    public void SetAlliancePoints(GameEventComponent eventComponent) =>
        alliancePointsLabel?.Text = Utils.FormatNumber(eventComponent.Points);

    public void Show(GameEventComponent scope)
    {
        var thresholds = scope.Rewards.ConvertAll(prize => prize.PointsNeeded);
        eventProgressBar.Value = Progress(scope.Points, thresholds);
        // Zip stops at the shorter list: a fourth threshold is ignored, and a chest without a
        // threshold keeps its earlier look.
        foreach (var ((chest, label), needed) in _steps.Zip(thresholds))
        {
            label.Text = Utils.FormatNumber(needed);
            chest.SpriteName = scope.Points >= needed ? "chest_open" : "chest_closed";
        }
    }

    protected override Node Build() =>
        Ui.Column(
            Theme.SmallGap,
            showsAlliancePoints ? Theme.Section("AlliancePointsText") : null,
            Theme.Card(
                showsAlliancePoints ? Theme.Stat("AlliancePointsText", out alliancePointsLabel, "icon_alliance") : null,
                defaultDescriptionLabel = Theme.Body().Centered().Balanced(),
                Ui.Stack(
                        eventProgressBar = Theme.ProgressBar(Tone.Gold, 44).Align(Align.Top).Margin(top: 34),
                        Ui.Row(0, [.. Enumerable.Range(0, Steps).Select(Step)])
                    )
                    .Margin(right: 70)
            )
        );

    // Its chest stands where its third of the bar ends.
    private Node Step(int index)
    {
        var (chest, points) = (Theme.Icon("chest_closed", 84 + 12 * index), Theme.Strong().FontSize(30).OneLine());
        _steps.Add((chest, points));
        var marker = Ui.Column(Ui.Stack(chest).Height(108), points.Centered()).Width(170);
        // 85 is half the marker's width of 170, which centres it on the edge.
        return Ui.Stack(marker.Anchor(Align.TopRight, 85)).Height(150).Grow();
    }
}
