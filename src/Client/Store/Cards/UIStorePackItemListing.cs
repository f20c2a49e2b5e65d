/*
 * Draws one entry of a pack as icon, name and amount. List connects a scrolling list to a pack,
 * and the list then creates rows and fills them by index through Set.
 */
namespace tovo.Store;

/// <summary>One row of a pack's contents.</summary>
public sealed class UIStorePackItemListing : View
{
    /// <summary>
    /// Also the row height that UIGoldPack.FitContents multiplies: three entries in two columns
    /// take two rows, so 2 × 92 + 20 = 204.
    /// </summary>
    public const float Height = 92;

    private Label _key = null!;
    private Label _value = null!;
    private UIMiniItemDisplay _miniDisplayItem = null!;

    /// <summary>Fills a card's list with a row for each thing that the pack gives.</summary>
    public static void List(SuperScrollListWrapper list, IAPStoreProduct pack)
    {
        list.CreateItem = () => Node.With<UIStorePackItemListing>();
        // Captures this pack, so every new pack needs a call of List. Set before Resize, so that
        // rows are filled from the same offering that gives the count.
        list.SetRefreshCallback((row, index) => row.Require<UIStorePackItemListing>().Set(pack.ProductOffering[index]));
        list.Resize(pack.ProductOffering.Count);
        list.SetProgress(0);
    }

    public void Set(StoreProductDisplay productDisplay)
    {
        (_key.Text, _value.Text) = (productDisplay.displayText, $"x{productDisplay.displayAmount}");
        _miniDisplayItem.Set(productDisplay, hideAmount: true);
        _miniDisplayItem.HideValue();
    }

    protected override Node Build() =>
        Ui.Row(
                10,
                Ui.Stack(_miniDisplayItem = Node.With<UIMiniItemDisplay>().Anchor(Align.Center).Scale(0.6f)).Size(84),
                _key = Theme.Body().FontSize(28).MaxHeight(Height - 8).Shrink(0.6f).Grow(),
                _value = Theme.Strong().FontSize(30).OneLine()
            )
            .Pad(right: 14);
}
