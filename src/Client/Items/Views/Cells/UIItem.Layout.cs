/*
 * Builds the item row in two stages. Build lays out what the variants share: icon, texts, an empty
 * button column and a hidden well for contents. A static factory then fills the column with the
 * buttons its list needs. Those made here start hidden, and the item's filling decides which to
 * show.
 */
namespace tovo.Items;

public partial class UIItem
{
    protected const float ButtonWidth = 220;

    private Node _buttons = null!;

    /// <summary>For an owned item: Use, "use several" and the information button.</summary>
    public static UIItem OwnedRow()
    {
        var row = Node.With<UIItem>();
        return row.WithButtons(
            row.UseSeveralButton(),
            row.UseButton(),
            row.infoButton = Theme.InfoButton(() => row.OnInfo?.Invoke(), 84).Margin(68, 0).Hidden()
        );
    }

    public static UIItem BuyRow() => StoreRow("GetItem");

    public static UIItem BuyAndUseRow() => StoreRow("GetAndUse");

    /// <summary>For the amount windows: no buttons, only the price.</summary>
    public static UIItem PreviewRow()
    {
        var row = Node.With<UIItem>();
        // The price label that PurchaseButton would otherwise create sits here in a plain group,
        // with nothing to tap.
        return row.WithButtons(row._costGroup = Theme.IconAmount("icon_coin", out row.itemCost).Hidden());
    }

    protected override Node Build() =>
        Theme.Card(
            Ui.Row(
                Theme.Gap,
                icon = Theme
                    .Slot(size: 152)
                    .With(notificationIndicator = ItemDisplay.NewBubble().Anchor(Align.BottomLeft, -12, -6)),
                Ui.Column(
                        2,
                        title = Theme.Strong().OneLine(),
                        description = Theme.Caption(),
                        amount = Theme.Strong().FontSize(28).Tint(Palette.Good).Hidden()
                    )
                    .Grow(),
                _buttons = Ui.Column(6)
            ),
            extraItemsContainer = Theme.Well().Hidden()
        );

    /// <summary>
    /// Needs the column that Build assigns, so the view must already be built. Returns the row
    /// itself, which lets a factory end with this call.
    /// </summary>
    protected UIItem WithButtons(params Node[] buttons) => this.Do(_ => _buttons.With(buttons));

    protected Button PurchaseButton(string term) =>
        purchaseButton = Sized(Theme.GoldButton(out itemCost, () => OnPurchase?.Invoke(), term));

    /// <summary>
    /// Both store rows have the same buttons and differ only in the purchase text. Whether a tap
    /// buys or also uses depends on the OnPurchase that the item's filling sets, so the factory and
    /// the filling must match.
    /// </summary>
    private static UIItem StoreRow(string purchaseTerm)
    {
        var row = Node.With<UIItem>();
        return row.WithButtons(
            row.UseButton(),
            row.PurchaseButton(purchaseTerm),
            row.goToStoreButton = Sized(Theme.Button("GoToStore", () => row.OnGoToStore?.Invoke(), Tone.Blue))
        );
    }

    // "Buy and use" is long in most languages.
    private static Button Sized(Button button) => button.Small().MinWidth(ButtonWidth).Hidden();

    /// <summary>
    /// Reads OnUse at the tap, because the row is built before an item sets it; while it is null a
    /// tap does nothing.
    /// </summary>
    private Button UseButton() => useButton = Sized(Theme.UseButton(() => OnUse?.Invoke()));
}
