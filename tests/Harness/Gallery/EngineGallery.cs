/*
 * Shows the engine's own widgets on one page without the game's theme, so a fault in layout or
 * drawing can be told from one in the styling. Sampler builds the page from small helpers, and
 * Widgets types, scrolls and mirrors it between pictures. No save is needed, since the page does
 * not use the game's state.
 */
namespace Zund.Harness;

internal static class EngineGallery
{
    private static readonly Color Slate = Color.Hex(0x26323F);
    private static readonly Color Panel = Color.Hex(0x414B56);
    private static readonly Color Blue = Color.Hex(0x2F5E9E);
    /// <summary>
    /// The heading in Sampler writes this same value as a colour tag, so both have to change
    /// together.
    /// </summary>
    private static readonly Color Gold = Color.Hex(0xE8B23A);

    [Gallery]
    public static void Widgets(Play game)
    {
        // The text is longer than the field is wide, which forces it to slide.
        game.Show(Sampler()).Type("Field", "A long line of typing that slides to keep the caret in sight");
        game.Wheel("Row 2", -1).Picture();
        // Switched while the page is already on show, so the second picture tests that a finished
        // layout turns round.
        Screen.Mirrored = true;
        game.Picture("Mirrored");
    }

    /// <summary>
    /// The list comes out of an argument deep inside the column, and arguments are evaluated before
    /// the call, so it is set by the time the last Do uses it. Rows come from one function that
    /// makes a blank label and another that fills it by index; a count of 1000 gives Row 0 to Row
    /// 999.
    /// </summary>
    private static Node Sampler() =>
        Ui.Column(
                28,
                Ui.Label("The engine's widgets, [E8B23A]unthemed[-]").FontSize(56).Bold().Centered(),
                Ui.Row(
                        20,
                        Ui.Image("icon_shield")
                            .Size(120)
                            .With(Ui.Label("7").Size(48).Background(Color.Red, 24).Anchor(Align.TopRight)),
                        Ui.Label("A growing label wraps, and its row becomes as tall as the text needs it to be.")
                            .Grow(),
                        Button("Use")
                    )
                    .Pad(20)
                    .Background(Panel, 16),
                Ui.Row(20, Button("Equal").Grow(), Button("Disabled").Grow().Do(button => button.Interactable = false)),
                Ui.Row(
                    20,
                    Ui.Label("Shrinks to stay on its one line").OneLine().Width(380).Background(Blue),
                    Ui.Label("Ends in an ellipsis when it is too long").Plain().Ellipsis().Width(380).Background(Blue)
                ),
                Images(),
                Ui.Slider(
                        Ui.Box(Color.Black, 10).Height(20),
                        Ui.Box(Gold, 10).Height(20),
                        Ui.Box(Color.White, 30).Size(60)
                    )
                    .Do(slider => slider.Value = 0.6f),
                Ui.Field().Named("Field").Pad(20).Background(Color.Black, 12).Width(600),
                Ui.Grid(4, 12)
                    .With(Enumerable.Range(1, 6).Select(n => Ui.Label($"Cell {n}").Aspect(2).Background(Blue, 8))),
                Ui.List(
                    out var list,
                    90,
                    () => Ui.Label().Background(Panel, 12),
                    (row, i) => row.Text = $"Row {i}",
                    gap: 10
                )
            )
            .Pad(40)
            .Background(Slate)
            .Do(_ => list.Count = 1000);

    /// <summary>
    /// One icon drawn five ways, so any difference comes from the setting and not the picture. The
    /// first gives only a height, leaving the width to the image.
    /// </summary>
    private static Node Images() =>
        Ui.Row(
            20,
            Ui.Image("icon_shield").Height(128),
            Ui.Image("icon_shield").Size(128).Greyed(),
            Ui.Image("icon_shield").Size(128).Tint(Gold).Opacity(0.5f),
            Ui.Image("icon_shield").Size(128).Filled(0.6f, FillDirection.Clockwise),
            Ui.Image("icon_shield").Size(128).Filled(0.5f, FillDirection.Upwards)
        );

    /// <summary>
    /// Padding round the label lets the button's size follow its text. The action is empty because
    /// only the look matters here.
    /// </summary>
    private static Button Button(string text) =>
        Ui.Button(Ui.Stack(Ui.Label(text)).Pad(40, 20).Background(Blue, 16), () => { });
}
