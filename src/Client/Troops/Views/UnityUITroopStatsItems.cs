namespace tovo.Troops;

/// <summary>One kind of troop in the statistics of a player's profile.</summary>
public sealed class UnityUITroopStatsItems : View
{
    private static readonly string[] _tierColors = ["#3EFF00", "#FF56BF", "#FF001E", "#C900FF", "#FF9500"];

    private Label rank = null!;
    private Label amout = null!;
    private Image background = null!;
    private Image unit = null!;

    public void Set(Troop troop, long count)
    {
        unit.SpriteName = troop.SpriteName;
        amout.Text = Utils.FormatNumberKilo(count);
        if (_tierColors.ElementAtOrDefault((int)troop.Tier - 1) is { } color)
            (rank.Text, background.Color) = (troop.TierSymbol, color.ToColor());
    }

    protected override Node Build() =>
        Ui.Column(
            4,
            TroopWidgets
                .Picture(out unit, 180)
                .Align(Align.Center)
                .With(
                    background = Ui.Image("frame_countdown")
                        .Size(72, 48)
                        .With(rank = Theme.Outlined().FontSize(28).Centered())
                        .Anchor(Align.TopLeft, -6)
                ),
            amout = Theme.Strong().Centered()
        );
}
