/*
 * Goes through the store's tabs in one trip, and opens a promotion, the product store and the two
 * subscription modals by direct calls. The tabs are tapped one after another in the same open
 * store, so all of them hang on the first tap.
 */
namespace Zund.Bench;

internal sealed class PacksTour : Tour
{
    protected override Stop[][] Own =>
        [
            [
                Tap("Store"),
                Tap("StoreTabPromos"),
                Tap("StoreTabGold"),
                Tap("StoreTabDailyDeals"),
                Tap("StoreTabSubscriptions"),
                Tap("StoreTabResources"),
            ],
            [new("Promotion", () => Scripts.uiPromoDisplay.ShowPromoPack(Featured.BundleName, Featured))],
            [new("ProductStore", UIStorePanel.OpenProductStore), Tap("PackMore")],
            [new("SubscriptionInfo", () => Manager.uiModals.autoRenewableSubscriptionInfoModal.Show())],
            [new("Unsubscribe", () => Manager.uiModals.autoRenewableSubscriptionUnsubscribeModal.Show())],
        ];

    /// <summary>
    /// Picks the first asset bundle among the store's items, and throws if there is none. The stop
    /// reads it twice, once for the name and once for the pack.
    /// </summary>
    private static IAPStoreProductAssetBundle Featured =>
        Game.Instance.InAppPurchaseStoreItems.OfType<IAPStoreProductAssetBundle>().First();
}
