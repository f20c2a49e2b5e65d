/*
 * Opens this window for the changeSide items, starting from Open's shared path.
 */
namespace tovo.Items;

// What nothing calls now.
public sealed partial class UIResourcesItemsAmountSpecific
{
    public void ShowChangePlayerSideItems() => Open(ItemsHandler.ItemCategoryTypeNames.changeSide, 1, inOnes: true);
}
