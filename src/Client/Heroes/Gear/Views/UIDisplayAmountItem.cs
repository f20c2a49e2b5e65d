/*
 * Shows one entry as a card with a framed picture, a name and a quantity; SetItem writes into the
 * parts that Build assigns, so the row must be built before it is filled.
 */
namespace tovo.Heroes;

/// <summary>A row of a chest's contents.</summary>
public sealed class UIDisplayAmountItem : View
{
    private Label label = null!;
    private Label amount = null!;
    private IconSlot picture = null!;

    public void SetItem(string name, string quantity, string icon, string iconBackground) =>
        (label.Text, amount.Text, picture.Icon.SpriteName, picture.Frame.SpriteName) = (
            name,
            quantity,
            icon,
            iconBackground
        );

    protected override Node Build() =>
        Theme.CardRow(
            picture = Theme.Slot(size: 120),
            label = Theme.Strong().Grow(),
            amount = Theme.Heading().OneLine()
        );
}
