/*
 * Narrows OwnedOrForSale to quest-refresh items of the Special category with the requested
 * QuestType.
 */
namespace tovo.Items;

// What nothing calls now.
public sealed partial class ItemsHandler
{
    public List<Item> GetMyAndStoreItemsRefreshQuests(ItemRefreshQuests.Type type) =>
        OwnedOrForSale(item =>
            item is ItemRefreshQuests { ItemCategory: ItemCategory.Special } refresh && refresh.QuestType == type
        );
}
