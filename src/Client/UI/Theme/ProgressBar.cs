namespace tovo.UI;

public sealed class ProgressBar : Component
{
    /// <summary>The least height of a bar that has text on it.</summary>
    public const float TextHeight = 50;

    public Image Fill { get; private set; } = null!;
    public Label Label { get; private set; } = null!;

    /// <summary>From 0 to 1.</summary>
    public float Value
    {
        get => Fill.FillAmount;
        set => Fill.FillAmount = value;
    }
    public string Text
    {
        get => Label.Text;
        set => Label.Text = value;
    }

    /// <summary>Fills the bar and writes "current / total" on it.</summary>
    public void Show(double current, double total)
    {
        Value = total > 0 ? (float)(current / total) : 0;
        Text = string.Create(Localization.Culture, $"{current:N0} / {total:N0}");
    }

    protected override void OnAttached() =>
        this.Background("bar_track")
            .BlocksInput(false)
            .FillWidth()
            .MinWidth(120)
            .With(
                // The clip keeps the first sliver inside the track's round end.
                Ui.Stack(Fill = Ui.Image("bar_green").Filled(0).Named("Fill")).Cover(6).Clip(18),
                Label = Node.With<Caption>("Text")
                    .Do(text => text.Style = TextStyles.Outlined)
                    .FontSize(28)
                    .OneLine()
                    .Centered()
                    .Margin(16, 0)
            );

    private sealed class Caption : Label
    {
        public override float NaturalWidth() => 0;

        public override float HeightFor(float width) => Text.Length > 0 ? TextHeight : 0;
    }
}
