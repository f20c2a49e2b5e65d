/*
 * Offers quest refresh items of the same quest type as the needed one: the owned item to use, then
 * the store item to buy and use.
 */
namespace tovo.Items;

public sealed class UIShowItemsHandlerRefreshQuestsItems(Label status) : UIShowItemsHandler(status)
{
    public override void GetItems()
    {
        // Starting from an empty list keeps refreshes from piling up entries and leaves nothing to
        // show when the current item is of another kind.
        WindowData.DisplayItems = [];
        if (WindowData.CurrentItem is not ItemRefreshQuests { QuestType: var type })
            return;
        Offer(Items.GetRefreshQuestsItem(type), ItemRefreshQuests.ActionButton.Use);
        Offer(Items.GetRefreshQuestsStoreItem(type), ItemRefreshQuests.ActionButton.BuyAndUse);
    }

    public override void UpdateItemsStatus() => titleLabel.Text = Localization.Get("Items");

    /// <summary>
    /// A null item, where the lookup found none, adds no row.
    /// </summary>
    private void Offer(ItemRefreshQuests? item, ItemRefreshQuests.ActionButton action)
    {
        if (item == null)
            return;
        item.ActionType = action;
        WindowData.DisplayItems.Add(item);
    }
}
