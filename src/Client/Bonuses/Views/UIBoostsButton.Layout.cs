/*
 * Builds the round HUD button with its rays and icon, and under it the pill for the time left. The
 * nodes kept here are the ones that Restart, ShowNext and ShowTime change, and a click starts
 * OpenBoosts.
 */
namespace tovo.Boosts;

public sealed partial class UIBoostsButton
{
    protected override Node Build()
    {
        var face = Ui.Stack(
                _particles = Theme.Rays(200),
                Ui.Image("button_round_blue"),
                _image = Theme.Icon(size: 88).Anchor(Align.Center, 0, 4)
            )
            .Size(120);
        return Ui.Column(
                Theme.HudButton(face, "BoostersMenuTitle", () => StartRoutine(OpenBoosts()), isBacked: true),
                _timerLabelHolder = Theme
                    .Pill(_timerLabel = Theme.Strong().FontSize(28).OneLine())
                    .Pad(12, 0)
                    .MinHeight(42)
                    .MaxWidth(156)
            )
            .AlignChildren(Align.Center);
    }
}
