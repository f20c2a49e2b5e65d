/*
 * Lays out a gold row: the hoard's picture with its multiplier seal, the amount, the buy button
 * and, below, the contents in two columns. Build assigns the widgets that Set fills, and
 * FitContents then sizes the list to its entries.
 */
namespace tovo.Store;

public sealed partial class UIGoldPack
{
    public const float UsualHeight = 500;

    /// <summary>
    /// Shared by the list's layout and FitContents; the height is right only while both use the
    /// same number.
    /// </summary>
    private const int Columns = 2;

    /// <summary>
    /// Kept so that FitContents can resize the list for each product.
    /// </summary>
    private Node _contents = null!;

    protected override Node Build() =>
        Theme.Card(
            Tone.Gold,
            Ui.Row(
                Theme.Gap,
                Ui.Stack(
                        Theme.Icon("fx_glow", 290).Anchor(Align.Center),
                        _hoard = Theme.Icon(size: 250).Anchor(Align.Center),
                        _multiplierSeal = PackWidgets
                            .Seal(120, _multiplier = Theme.Outlined())
                            .Anchor(Align.TopLeft, -16)
                    )
                    .Size(260, 230),
                Ui.Column(
                        PackWidgets.GoldLine(_title = Theme.Heading(), 60),
                        _subtitle = Theme.Strong().FontSize(28).Tint(Palette.Good)
                    )
                    .Grow(),
                BuyButton().MinWidth(250)
            ),
            _contents = PackWidgets.Contents(out _listWrapper, Columns).Grow(0)
        );

    // A list that scrolled would take the drags and the wheel from the tab around it.
    private void FitContents(int entries) =>
        _contents.Height((entries + Columns - 1) / Columns * UIStorePackItemListing.Height + 20);
}
