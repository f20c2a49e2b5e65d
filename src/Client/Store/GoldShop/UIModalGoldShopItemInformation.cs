/*
 * Shows an item with the number owned and the price of the chosen amount, and buys that amount for
 * gold. ShowItemInfo must come first, because the price, the limits and Latest read _item.
 */
namespace tovo.UI;

/// <summary>One item of the gold shop up close, with the amount to buy.</summary>
[NamedScreen("Gold Shop Item Information", Priority = ScreenManager.LayerPriority.Popup)]
public sealed class UIModalGoldShopItemInformation : ItemInfoScreen
{
    private Label _ownedAmountLabel = null!;
    private Label _itemCostLabel = null!;
    private Button _buyButton = null!;

    private static GameManager Manager => GameManager.Instance;

    /// <summary>
    /// Whole pieces that the gold pays for, but at least 1: 1000 gold at 300 each gives 3, and 100
    /// gold gives 1. A price of 0 skips the division.
    /// </summary>
    private long Affordable => _item.GoldCost > 0 ? Math.Max(1, Game.Instance.GoldAmount / _item.GoldCost) : 1;
    private long Total => (long)_item.GoldCost * _selectedAmount;

    protected override long MaxAmount => Math.Max(1, Math.Min(_item.MostToGet, Affordable));
    protected override Button ActionButton => _buyButton;
    /// <summary>
    /// Falls back on the item given when the shop no longer lists it.
    /// </summary>
    protected override Item Latest => Game.Instance.Items.GetStoreItem(_item.Id) ?? _item;

    public void ShowItemInfo(Item item)
    {
        _item = item;
        Describe(Latest);
        Recount();
        ShowContents(
            _item is ItemResourcePack { ChestType: not ItemResourcePack.Type.CommanderPartsChest } pack
                ? pack.m_Items
                : []
        );
    }

    protected override void Recount()
    {
        base.Recount();
        _ownedAmountLabel.Text =
            $"{Localization.Get("OwnItems")} {Utils.FormatNumber(Game.Instance.Items.GetItemsNoOwned(_item.IntegerId))}";
    }

    protected override ItemDisplay NewCell() => Node.With<UIGoldShopItemDisplay>();

    protected override Node[] Actions() =>
        [
            _ownedAmountLabel = Theme.Strong().Centered(),
            _buyButton = Theme.GoldButton(out _itemCostLabel, BuyItem, "GetItem").MinWidth(380).Named("Buy"),
        ];

    protected override void Fly(ItemDisplay origin) => ItemFeedback.AnimatePurchase(_item, origin);

    protected override void OnAmountChanged()
    {
        _itemCostLabel.Text = Utils.FormatNumber(Total);
        // Bound by MostToGet and not by the gold, so that the button can still be pressed to reach
        // the store modal in IncreaseAmount.
        _increaseAmount.Interactable = _selectedAmount < _item.MostToGet;
    }

    protected override void IncreaseAmount()
    {
        if (_selectedAmount >= Affordable)
            Manager.ShowGoToStoreModal();
        else
            base.IncreaseAmount();
    }

    private void BuyItem()
    {
        // Copied first, so that Buy uses the item and amount that were on screen at the press,
        // even if Spend calls it later.
        var (item, amount) = (_item, (uint)_selectedAmount);
        if (CanAct)
            GoldSpending.Spend(Total, Buy);

        void Buy()
        {
            Manager.BuyItem(item, amount);
            FlyAndClose();
        }
    }
}
