namespace tovo.Events;

/// <summary>A report in two lines. Details that do not fit slide to and fro.</summary>
public sealed class ArenaQuickReport : ArenaCard
{
    /// <summary>In units a second.</summary>
    private const float ScrollSpeed = 130;

    /// <summary>It rests at either end for as long as it takes to slide this far.</summary>
    private const float Overrun = 170;

    private ScrollView scrollView = null!;
    private Node table = null!;
    private Label titleLabel = null!;
    private bool reverseScroll;
    private float _offset = -Overrun;

    public void Init(string title, IEnumerable<(string Text, string? Sprite)> rows)
    {
        titleLabel.Text = title;
        foreach (var (text, sprite) in rows)
            Node.With<ArenaQuickReportItem>().In(table).Set(text, sprite);
        Appear();
    }

    protected override void OnUpdate()
    {
        var range = scrollView.Range.X;
        if (range <= 0)
            return;
        _offset += (reverseScroll ? -1 : 1) * ScrollSpeed * Clock.DeltaTime;
        reverseScroll = reverseScroll ? _offset > -Overrun : _offset > range + Overrun;
        scrollView.Progress = Math.Clamp(_offset / range, 0, 1);
    }

    protected override Node Build() =>
        Theme
            .Slate(
                Ui.Column(
                    4,
                    titleLabel = Theme.Strong().FontSize(30).OneLine(),
                    scrollView = Ui.ScrollSideways(table = Ui.Row(32)).Height(56).IgnoresInput()
                )
            )
            .Pad(28, 16, 28, 20);
}
