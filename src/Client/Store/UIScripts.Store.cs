/*
 * Single access point to the store's views. Most are windows fetched by type, the two stores
 * belong to UIStorePanel, and the HUD buttons come from the game overlay.
 */
namespace tovo.UI;

public sealed partial class UIScripts
{
    public UIStorePacks uiStorePacks => Window<UIStorePanel>().PackStore;
    /// <summary>
    /// The first access creates the product store, hidden; the panel then keeps it.
    /// </summary>
    public UIStore store => Window<UIStorePanel>().ProductStore;
    public UIPromoDisplay uiPromoDisplay => Window<UIPromoDisplay>();
    public UIAutoRenewableSubscriptionDetails autoRenewableSubscriptionDetails =>
        Window<UIAutoRenewableSubscriptionDetails>();
    public UIBlackMarket blackMarket => Window<UIBlackMarket>();
    public UISubscriptionIndicator subscriptionIndicator => WindowGameOverlay.Instance.SubscriptionIndicator;
    public UIGoldButton uiGoldButton => WindowGameOverlay.Instance.GoldButton.Node.Require<UIGoldButton>();
}
