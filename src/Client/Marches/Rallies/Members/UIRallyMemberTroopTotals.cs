/*
 * Shows a single line of text on a coloured bar, both given through Set, which replaces the red
 * that Build puts there at first.
 */
namespace tovo.Marches;

public sealed class UIRallyMemberTroopTotals : View
{
    private Label _text = null!;
    private Graphic _background = null!;

    public void Set(string text, Color background) => (_text.Text, _background.Color) = (text, background);

    protected override Node Build() =>
        Ui.Stack(
                _background = Ui.Box(Palette.Danger, 14),
                _text = Theme.Strong().FontSize(30).Tint(Palette.Cream).Plain().OneLine().Margin(20, 8)
            )
            .Margin(top: 6);
}
