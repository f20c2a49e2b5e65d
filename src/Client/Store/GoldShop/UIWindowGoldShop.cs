/*
 * Fills the inventory window with the shop's useful items by category and leaves out tokens, marks
 * for new items and the action row. ListItems lets the base fill the lists first, then hides the
 * tabs whose lists came out empty.
 */
namespace tovo.UI;

/// <summary>The inventory's tabs and tiles, filled with what is on sale for gold.</summary>
[NamedScreen("Gold Shop")]
public sealed class UIWindowGoldShop : UIWindowInventory
{
    protected override string TitleTerm => "MoreMenuGoldShop";
    protected override string Picture => "store_treasury";

    protected override IEnumerable<Item> ItemsOf(ItemsHandler.ItemCategory category) =>
        category == ItemsHandler.ItemCategory.Token
            ? []
            : Game.Instance.Items.GetStoreItems(category).Where(item => item.IsOfUse);

    protected override ItemDisplay NewCell() => Node.With<UIGoldShopItemDisplay>();

    protected override void MarkNewItems(Toggle tab, InventoryView view) { }

    protected override Node? Actions() => null;

    protected override void RegisterToServiceLocator() => ServiceLocator.Register(this);

    protected override void ListItems()
    {
        base.ListItems();
        // Skips the first view, whose tab stays even when nothing is on sale.
        foreach (var view in Enum.GetValues<InventoryView>().Skip(1))
            TabOf(view).SetActive(GetItemsList(view).Count > 0);
        _emptyState.SetActive(false);
    }
}
