/*
 * Gives access to the item windows by their script types; each read looks the window up again, and
 * the buy-and-use overlay comes from the modal layer.
 */
namespace tovo.UI;

public sealed partial class UIScripts
{
    public UIItems uiItems => Window<UIItems>();
    public UIShowItems uiShowItems => Window<UIShowItems>();
    public UIResourcesItemsAmount uiResourcesAmount => Window<UIResourcesItemsAmount>();
    public UIResourcesItemsAmountSpecific uiResourcesItemsAmountSpecific => Window<UIResourcesItemsAmountSpecific>();
    public UIBuyUseItemOverlay uiBuyUserItemOverlay => Layers.Modals.Get<UIBuyUseItemOverlay>();
}
