/*
 * Shows one exchange as two pairs of icon and amount with an arrow between them. Init fills both
 * sides and keeps the two items; a later tap on a side reads the kept item and opens its tooltip
 * at that side's icon. Before Init the kept items are null, and ItemTooltips ignores a tap.
 */
namespace tovo.Reports;

/// <summary>Tokens that were left over, and what was given for them. A tap on either describes it.</summary>
public sealed class ShopEventExchangeReportRow : View
{
    private readonly IconSlot removedItemSprite = Theme.Slot();
    private readonly IconSlot receivedItemSprite = Theme.Slot();
    private readonly Label removedItemLabel = Theme.Heading().OneLine();
    private readonly Label receivedItemLabel = Theme.Heading().OneLine();
    /// <summary>
    /// Kept because the tap handlers are wired in Build, where no item is known yet.
    /// </summary>
    private ITooltipData? removedTooltipData;
    private ITooltipData? receivedTooltipData;

    /// <param name="quantity">The same for both.</param>
    public void Init(Item removed, Item received, string quantity)
    {
        (removedTooltipData, receivedTooltipData) = (removed, received);
        removedItemSprite.Show(removed);
        receivedItemSprite.Show(received);
        // One text serves both labels, since an exchange gives as many as it takes.
        removedItemLabel.Text = receivedItemLabel.Text = quantity;
    }

    public void OnShowRemovedItemInfo() => ItemTooltips.Show(removedItemSprite.Icon, removedTooltipData);

    public void OnShowReceivedItemInfo() => ItemTooltips.Show(receivedItemSprite.Icon, receivedTooltipData);

    protected override Node Build() =>
        Ui.Row(
            Theme.Gap,
            Side(removedItemSprite, removedItemLabel).OnTap(OnShowRemovedItemInfo),
            Theme.Icon("arrow_right", 72),
            Side(receivedItemSprite, receivedItemLabel).OnTap(OnShowReceivedItemInfo)
        );

    /// <summary>
    /// Both halves grow, so they share the spare width around the arrow.
    /// </summary>
    private static Node Side(IconSlot icon, Label quantity) =>
        Ui.Row(Theme.Gap, icon, quantity).AlignChildren(Align.Center).Grow();
}
