namespace tovo.Boosts;

public sealed partial class UIBoostsButton
{
    protected override Node Build() =>
        Ui.Button(
                Ui.Stack(
                        _particles = Theme.Rays(190).IgnoresInput(),
                        Ui.Image("button_round_blue"),
                        _image = Theme.Icon(size: 92).Anchor(Align.Center, 0, 4),
                        _timerLabelHolder = Theme
                            .Pill(_timerLabel = Theme.Strong().FontSize(28).OneLine())
                            .Pad(14, 0)
                            .MinHeight(40)
                            .Anchor(Align.Bottom, 0, -22)
                    )
                    .Size(124),
                () => StartRoutine(OpenBoosts())
            )
            .Named("Boosts");
}
