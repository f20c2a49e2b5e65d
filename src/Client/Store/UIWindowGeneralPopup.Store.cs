/*
 * Tells a player who lacks gold so, with opening the store as the popup's action, and returns the
 * popup to the caller.
 */
namespace tovo.UI;

public sealed partial class UIWindowGeneralPopup
{
    public static UIWindowGeneralPopup ShowGoToStore()
    {
        var popup = ShowGeneral(
            UIStorePanel.Open,
            null,
            Localization.Get("NotEnoughGold"),
            Localization.Get("NotEnoughGoldGoToStoreToPurchase")
        );
        popup.CustomizeForAskToBuyGold();
        return popup;
    }
}
