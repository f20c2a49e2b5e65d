/*
 * Takes a purchase from the tap to the player's notice. BuyPackage checks the offer and hands the
 * pack to IAPStoreManager, which calls PurchaseFinished with the outcome; buying by product id
 * goes the same way through PurchaseWithIdFinished. Both announce the result and, if the server
 * validated it, report the sale for tracking. Collecting a daily chest and logging how the store
 * was entered are separate requests to the server.
 */
using System.Globalization;

namespace tovo.Core;

// Buying packs, collecting from those that pay daily, and telling the server how the player came to the store.
public partial class GameManager
{
    /// <summary>The picture of a subscription's chest, which follows the season.</summary>
    public string SubscriptionChestIcon =>
        SpecialEventType == SpecialEventType.Halloween ? "monthly_chest_halloween" : "monthly_chest";

    /// <summary>A new log-in would cut a purchase short, or close the store under the player.</summary>
    private static bool IsShopping =>
        IAPStoreManager.Instance.IsTransactionInProgress || Instance.uiLayers.Windows.IsShowing<UIStorePanel>();

    /// <summary>Does nothing while another purchase runs.</summary>
    public void BuyPackage(IAPStoreProduct pack)
    {
        // IAPStoreManager would refuse as well, but without a callback, and a pack that sells once
        // would then stay marked unavailable from the step below.
        if (IAPStoreManager.Instance.IsTransactionInProgress)
            return;
        // Whatever has been paid for is delivered, so a sale must end before the payment.
        if (pack.CurrentOffer is not { IsAvailable: true })
        {
            // The offer has ended, so the pack is withdrawn and no payment starts.
            pack.IsAvailable = false;
            UINotification.Instance.ShowFailure("PurchaseNotOnSale", "PurchaseNotCompletedSubTitle");
            return;
        }
        // Withdrawn for the length of the payment, so it can't be bought a second time.
        // IAPStoreManager makes it available again if the purchase isn't validated.
        if (pack.IsBoughtOnce)
            pack.IsAvailable = false;
        IAPStoreManager.Instance.PurchaseProduct(pack, PurchaseFinished);
    }

    public void BuyProductWithId(string productId) =>
        IAPStoreManager.Instance.PurchaseProductWithId(productId, PurchaseWithIdFinished);

    /// <summary>
    /// The second flag tells a failure in the platform's store from a refusal by the server. Only a
    /// validated purchase goes beyond the notice.
    /// </summary>
    public void PurchaseFinished(bool validated, bool failWhenPurchasingInAppStore, IAPStoreProduct pack)
    {
        AnnouncePurchase(validated, failWhenPurchasingInAppStore, pack.ProductId);
        if (!validated)
            return;
        TrackPurchase(pack.ProductId ?? "", pack.PackName ?? "");
        if (pack is IAPStoreProductAssetBundle)
            UIPromoDisplay.HideIfVisible();
        // A next pack of -1 means there is none. The list only notes the target here and moves at
        // its next rebuild.
        if (pack.NextPack != -1)
            uiScripts.store.products.ScrollToPack(pack.NextPack);
    }

    /// <summary>
    /// There is no pack to go by, so the product id stands in for the name in tracking.
    /// </summary>
    public void PurchaseWithIdFinished(bool validated, bool failWhenPurchasingInAppStore, string productId)
    {
        AnnouncePurchase(validated, failWhenPurchasingInAppStore, productId);
        if (validated)
            TrackPurchase(productId, productId);
    }

    /// <summary>Claims today's chest, toasts the result and has the store redrawn. Start it on the game manager.</summary>
    public IEnumerator ICollectSubscription(int packId)
    {
        // The key holds the pack's id as well, so claims for two different packs don't share one.
        yield return Server.Ask(
            this,
            response => m_RequestManager.CollectDailySubscription(response, $"{packId}"),
            accepted: _ => NoteCollected(packId),
            once: (nameof(ICollectSubscription), packId)
        );
    }

    public void LogEnterStoreFromSystemMasage(int packId) =>
        LogStoreEntry(new() { ["systemMessage"] = 1, ["pack id"] = packId });

    public void LogEnterStoreFromPromoButton(string? packId) =>
        LogStoreEntry(new() { ["promoButton"] = 1, ["pack id"] = packId });

    public void LogEnterMoreDetailsStorePack(string? packId) =>
        StartRoutine(m_RequestManager.LogMoreDetailsStorePack(new Response(), packId ?? ""));

    private void NoteCollected(int packId)
    {
        // The subscription may be gone by the time the server answers. Then there is no notice and
        // no redraw.
        if (!Game.Instance.PlayerSubscriptions.TryGetValue(packId, out var subscription))
            return;
        subscription.IsCollected = true;
        UINotification.Instance.ShowTerms(
            "SubscriptionPackCollectedTitle",
            "SubscriptionPackCollectedNotification",
            SubscriptionChestIcon
        );
        // Comes after IsCollected is set, so that whatever redraws sees the chest as collected.
        FireUpdateStorePacks();
    }

    /// <summary>
    /// Chooses among four outcomes: validated; failed in the store although it holds a receipt for
    /// the product, which offers the page for managing subscriptions; failed in the store without
    /// one; and paid there but not validated by the server.
    /// </summary>
    private static void AnnouncePurchase(bool validated, bool failedInStore, string? productId)
    {
        Log.Information(
            "iap> Purchase FINISHED ---->>>> validated = {0} failedWhenPurchasingInStore: {1}",
            validated,
            failedInStore
        );
        if (validated)
            UINotification.Instance.ShowTerms("PurchaseCompletedSubTitle", "PurchaseCompletedMessage");
        else if (failedInStore && MobileStore.Instance.HasReceipt(productId))
            UIGeneralModalWithConfirmation
                .AskTerms(
                    "PurchaseNotCompletedSubTitle",
                    "PurchaseHeldElsewhere",
                    MobileStore.Instance.ManageSubscriptions
                )
                .CustomizeButtons(Localization.Get("SubscriptionManage"), Localization.Get("Cancel"));
        else
            UINotification.Instance.ShowFailure(
                failedInStore ? "PurchaseNotCompletedAppStoreFault" : "PurchaseNotCompletedMessage",
                "PurchaseNotCompletedSubTitle"
            );
    }

    private static void TrackPurchase(string productId, string packName)
    {
        var (amount, currency) = (
            MobileStore.Instance.GetProductPrice(productId),
            IAPStoreManager.Instance.currencyCode
        );
        // The price arrives as text. Facebook needs a number, so a price that can't be parsed,
        // such as one with a currency sign, isn't reported there, while the call below still
        // passes the text on.
        if (decimal.TryParse(amount, NumberStyles.Number, CultureInfo.CurrentCulture, out var value))
            FBPayments.LogPurchase(value, currency, new() { ["Package Name"] = packName, ["Package ID"] = productId });
        AppsFlyerManager.TrackPurchaseCompleted(amount, productId, packName, currency);
    }

    private void LogStoreEntry(JsonObject body) => StartRoutine(m_RequestManager.LogEnterStore(new Response(), body));
}
