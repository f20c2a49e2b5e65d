/*
 * Builds the localized lines about a pack from its current numbers, and decides whether the
 * remaining count is shown. Nothing is cached, so a purchase or a change of language shows only
 * once the text is asked for again.
 */
namespace tovo.Store;

/// <summary>The lines that several kinds of card print about a pack.</summary>
public static class PackTexts
{
    public static string GoldReceived(this IAPStoreProduct pack) =>
        Localization.Phrase("PacksReceiveGold", Utils.FormatNumber(pack.GoldAmount));

    public static string GoldValue(this IAPStoreProduct pack) =>
        Localization.Get("PacksDescription", ("GOLD_VALUE", Utils.FormatNumber(pack.GoldWorth)));

    public static string PacksLeft(this IAPStoreProduct pack) =>
        Localization.Get("PromoPacksLeft", ("LIMIT", pack.Limit - pack.PurchasedCount));

    /// <summary>
    /// With a Limit of 5 and a ShowThreshold of 2, the line appears from the third purchase on,
    /// when 5 - 3 = 2 are left. A Limit of 1 or less never shows it.
    /// </summary>
    public static bool ShowsPacksLeft(this IAPStoreProduct pack) =>
        pack.Limit > 1 && pack.ShowThreshold >= pack.Limit - pack.PurchasedCount;

    /// <summary>
    /// Returns the term, not its text, so the caller has to localize it.
    /// </summary>
    public static string RibbonTerm(this IAPStoreProduct pack) =>
        pack.Limit > 1 ? "LimitedOfferPromoText" : "OneTimeOnlyPromoText";

    public static string Validity(this IAPStoreProduct pack) =>
        Localization.Phrase("NewShopValidFor", Utils.FormatQuantity(pack.DaysValidSubscription, "Days").InSentence());

    /// <summary>
    /// The cast comes before the multiplication, so the total is worked out in 64 bits: 30 days of
    /// 100,000,000 gold exceed an int.
    /// </summary>
    public static string SubscriptionTotal(this IAPStoreProduct pack) =>
        Localization.Get(
            "SubscriptionPackTitle2",
            ("DAYS", pack.DaysSubscription),
            ("TOTAL_GOLD", Utils.FormatNumber((long)pack.DaysSubscription * pack.GoldAmount))
        );

    public static string BonusLine(string percent) =>
        $"{Utils.WithPercent(percent)} {Localization.Get("BonusItemsStore")}";

    public static void WarnOfNoBonus() => Log.Warning("Bonus amount not set. Hiding bonus display");
}
