/*
 * Draws a reward, product or quest reward as layered images and labels, and remembers its data for
 * the tooltip. The Set overloads turn their source into an icon, a rarity and an amount, which
 * Show writes to the parts made by Build. Build must therefore run before the first Set.
 */
namespace tovo.Items;

/// <summary>A small tile for a reward or a pack's content. A tap on it shows a tooltip.</summary>
public sealed class UIMiniItemDisplay : View
{
    private Label _amount = null!;
    private Label _type = null!;
    private Image _icon = null!;
    private Image _background = null!;
    /// <summary>
    /// What the tile shows now; while it is null, a tap does nothing.
    /// </summary>
    private ITooltipData? _shown;

    /// <summary>
    /// A null item gives an empty amount text on a common background, whereas hideAmount passes
    /// null and hides the label itself.
    /// </summary>
    public void Set(Item? item, bool hideAmount = false) =>
        Show(item, item?.GetIconSpriteName(), item?.Rarity ?? ItemRarity.Common, hideAmount ? null : $"{item?.Amount}");

    /// <summary>
    /// An empty or missing display icon falls back to the bonus image for the product's id, and an
    /// id without an item config counts as common.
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

    /// <summary>
    /// With no rarity and no amount, the tile has neither a coloured background nor a count.
    /// </summary>
    public void Set(QuestTooltipItem reward) => Show(reward, reward.GetIconName(), ItemRarity.None, amount: null);

    public void OnShowItemInformations()
    {
        if (_shown != null)
            GameManager.Instance.uiScripts.UiTooltipModal.Show(Node.Position, _shown);
    }

    protected override Node Build() =>
        Ui.Stack(
                _background = Ui.Image().Cover(),
                _icon = Ui.Image().Cover(18),
                ItemDisplay.ValueTag(out _type).MaxWidth(156).Pad(10, 0).Anchor(Align.Top, 0, 14),
                _amount = Theme.Outlined().FontSize(28).OneLine().TextAlign(Align.BottomRight).Cover().Margin(14, 8)
            )
            .Size(140)
            .OnTap(OnShowItemInformations);

    private void Show(ITooltipData? data, string? icon, ItemRarity rarity, string? amount)
    {
        _shown = data;
        _icon.SpriteName = icon;
        _amount.Hidden(amount == null).Text = amount;
        // Data without a store type gives an empty text, for which ShowValue hides the whole tag.
        ItemDisplay.ShowValue(_type, data?.GetStoreTypeDisplay() ?? "");
        SetBackgroundColor(rarity);
    }

    /// <summary>
    /// None hides the background and clears its sprite. A rarity not listed here throws, so a new
    /// one needs its own sprite name.
    /// </summary>
    private void SetBackgroundColor(ItemRarity rarity) =>
        _background.Hidden(rarity == ItemRarity.None).SpriteName = rarity switch
        {
            ItemRarity.Common => "mini-item-holder-green",
            ItemRarity.Rare => "mini-item-holder-blue",
            ItemRarity.Epic => "mini-item-holder-purple",
            ItemRarity.Legendary => "mini-item-holder-orange",
            ItemRarity.None => null,
            _ => throw new ArgumentOutOfRangeException(nameof(rarity)),
        };
}
