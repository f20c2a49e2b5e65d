/*
 * Shows one line of a details table, either a name with its value or a number with several
 * columns. Both Show methods make fresh labels and hand them to Fill, which swaps them into the
 * cells that Build laid out.
 */
namespace tovo.UI;

/// <summary>A row of an <see cref="InformationView"/>.</summary>
public sealed class UIDetailRow : View
{
    private Node _cells = null!;

    public Label leftValue { get; private set; } = null!;
    /// <summary>
    /// Empty, and leftValue null, until the first Show call. Each later call replaces the labels,
    /// so a reference kept from before points to a destroyed one.
    /// </summary>
    public IReadOnlyList<Label> rightValues { get; private set; } = [];
    public Image separator { get; private set; } = null!;
    public Image background { get; private set; } = null!;

    /// <summary>A wide name with its value on the right.</summary>
    public void ShowNamed(string name, string value) =>
        Fill(Theme.Body(text: name).Grow(2), [Theme.Strong(text: value).TextAlign(Align.Right).Grow()]);

    /// <summary>Equal, centred columns, the number first.</summary>
    public void ShowNumbered(int number, string[] values) =>
        Fill(
            Theme.Strong(text: $"{number}").Centered().Grow(),
            [.. values.Select(value => Theme.Body(text: value).FontSize(30).Centered().Grow())]
        );

    protected override Node Build() =>
        Ui.Stack(
            background = Ui.Box(Palette.Parchment, 8).Cover(),
            _cells = Ui.Row(Theme.SmallGap).Pad(20, 8).MinHeight(64),
            separator = Ui.Box(Color.Hex(0xA67C3E, 0.3f)).Height(2).Anchor(Align.Bottom).FillWidth()
        );

    private void Fill(Label left, Label[] right)
    {
        (leftValue, rightValues) = (left, right);
        // The old labels go first, or a row that is filled again would show both sets side by
        // side.
        _cells.DestroyChildren();
        _cells.With([left, .. right]);
    }
}
