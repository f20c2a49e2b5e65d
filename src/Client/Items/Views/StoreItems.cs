/*
 * Builds the same five sections with the items for sale.
 */
namespace tovo.Items;

public sealed class StoreItems() : ItemSections(UIItemsTabContent.ItemClass.Store);
