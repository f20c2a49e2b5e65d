/*
 * Shows one token reward as icon, amount and name, with the whole row as the place to tap.
 */
namespace tovo.Reports;

/// <summary>Tokens that were found. A tap describes them.</summary>
public sealed class ShopEventRewardReportRow : View
{
    private readonly Image itemIcon = Theme.Icon(size: 96);
    private readonly Label itemAmountLabel = Theme.Strong().OneLine();
    private readonly Label itemNameLabel = Theme.Body();
    private ITooltipData? tooltipData;

    /// <summary>
    /// The amount arrives formatted and gets an x in front, so 25 reads x25. Null tooltip data is
    /// allowed and makes a tap do nothing.
    /// </summary>
    public void Init(Atlas atlas, string spriteName, string amount, string itemName, ITooltipData? tooltipData)
    {
        // The parameter hides the field of the same name, so without "this" the data would not be
        // kept for later taps.
        this.tooltipData = tooltipData;
        itemIcon.SetSprite(atlas.Reference, spriteName);
        (itemAmountLabel.Text, itemNameLabel.Text) = ($"x{amount}", itemName);
    }

    public void OnShowItemInfo() => ItemTooltips.Show(itemIcon, tooltipData);

    protected override Node Build() =>
        Ui.Row(Theme.SmallGap, itemIcon, itemAmountLabel, itemNameLabel.Grow(), Theme.Icon("icon_info", 56))
            .Pad(12, 6)
            .OnTap(OnShowItemInfo);
}
