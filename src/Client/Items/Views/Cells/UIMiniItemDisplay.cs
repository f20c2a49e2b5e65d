/*
 * Draws a reward or product in an icon slot and remembers its data for the tooltip. Both Set
 * overloads reduce their source to an icon, a rarity and an amount, and pass these to Show. Build
 * must have created the slot before Show or HideValue is called.
 */
namespace tovo.Items;

/// <summary>A small tile for a reward or a pack's content. A tap on it shows a tooltip.</summary>
public sealed partial class UIMiniItemDisplay : View
{
    private IconSlot _slot = null!;
    private ITooltipData? _shown;

    /// <summary>
    /// A null item still gives a tile: no icon, the common frame and an amount of zero, unless the
    /// amount is hidden. It has no tooltip.
    /// </summary>
    public void Set(Item? item, bool hideAmount = false) =>
        Show(
            item,
            item?.GetIconSpriteName(),
            item?.Rarity ?? ItemRarity.Common,
            hideAmount ? null : Utils.FormatNumber(item?.Amount ?? 0)
        );

    /// <summary>
    /// The product's own icon wins if it is not empty; otherwise the bonus image for its id is
    /// used. An id without an item config counts as common.
    /// </summary>
    public void Set(StoreProductDisplay productDisplay, bool hideAmount = false) =>
        Show(
            productDisplay,
            productDisplay.displayIcon is { Length: > 0 } icon
                ? icon
                : Bonuses.GetBonusImageDetails(productDisplay.id)?.imageName,
            Game.Instance.Items.GetItemConfig(productDisplay.id)?.Rarity ?? ItemRarity.Common,
            hideAmount ? null : productDisplay.displayAmount
        );

    /// <summary>For a tile that is drawn small, beside a title that gives the value.</summary>
    public void HideValue() => _slot.Effect = "";

    public void OnShowItemInformations()
    {
        if (_shown != null)
            GameManager.Instance.uiScripts.UiTooltipModal.Show(Node.Position, _shown);
    }

    protected override Node Build() => _slot = Theme.Slot(size: 140).OnTap(OnShowItemInformations);

    private void Show(ITooltipData? data, string? icon, ItemRarity rarity, string? amount)
    {
        _shown = data;
        _slot.Show(icon, amount ?? "");
        _slot.Effect = data?.GetStoreTypeDisplay() ?? "";
        SetBackgroundColor(rarity);
    }

    /// <summary>
    /// A rarity of None hides the frame and clears its sprite, while a value outside the listed
    /// ones throws. A new rarity therefore needs its own case here.
    /// </summary>
    private void SetBackgroundColor(ItemRarity rarity) =>
        _slot.Frame.Hidden(rarity == ItemRarity.None).SpriteName = rarity switch
        {
            ItemRarity.Common => "mini-item-holder-green",
            ItemRarity.Rare => "mini-item-holder-blue",
            ItemRarity.Epic => "mini-item-holder-purple",
            ItemRarity.Legendary => "mini-item-holder-orange",
            ItemRarity.None => null,
            _ => throw new ArgumentOutOfRangeException(nameof(rarity)),
        };
}
