/*
 * Builds the five sections with the items the player owns.
 */
namespace tovo.Items;

public sealed class MyItems() : ItemSections(UIItemsTabContent.ItemClass.MyItems);
