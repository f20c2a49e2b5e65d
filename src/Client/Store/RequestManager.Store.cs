/*
 * Builds the server requests for validating a Google purchase, buying from the alliance store and
 * the black market, redeeming a coupon and collecting a daily subscription. Each method names a
 * server handler, fills in its arguments and returns the enumerator for the caller to run, with
 * the answer going to the given Response. For validation, the store's displayed price is split
 * into amount and currency by PriceOf and CurrencyOf.
 */
namespace tovo.Net;

public partial class RequestManager
{
    /// <summary>Has the server credit what the platform store was paid for.</summary>
    public IEnumerator ValidateAndroidTransaction(
        string purchaseData,
        string signature,
        string productPrice,
        string? productId,
        Response response
    ) =>
        Send(
            "city.paymentsHandler.validateTransaction",
            response,
            new()
            {
                ["purchaseData"] = purchaseData,
                ["signature"] = signature,
                ["price"] = PriceOf(productPrice),
                ["currencyCode"] = CurrencyOf(productPrice),
                ["productId"] = productId,
            }
        );

    /// <summary>
    /// The store name is a fixed argument here, so the handler learns from it which store the item
    /// id belongs to.
    /// </summary>
    public IEnumerator PurchaseAllianceStoreItem(Response response, string id, uint amount) =>
        Send(
            "city.storeItemsHandler.purchaseItem",
            response,
            new()
            {
                ["id"] = id,
                ["amount"] = Digits(amount),
                ["store"] = "alliance",
            }
        );

    public IEnumerator PurchaseBlackMarketItem(Response response, int id, int price, string position) =>
        Send(
            "city.blackMarketHandler.purchaseItem",
            response,
            new()
            {
                ["itemId"] = id,
                ["price"] = price,
                ["position"] = position,
            }
        );

    public IEnumerator RefreshBlackMarketItem(Response response, int count) =>
        Send("city.blackMarketHandler.refresh", response, new() { ["count"] = count });

    public IEnumerator RequestNewBlackMarketItem(Response response) => Fetch("city.blackMarketHandler.init", response);

    public IEnumerator ConsumeCoupon(Response response, string couponCode) =>
        Send("city.couponsHandler.validate", response, new() { ["code"] = couponCode });

    public IEnumerator CollectDailySubscription(Response response, string packId) =>
        Send("city.cityHandler.collectDailySubscription", response, new() { ["packId"] = packId });

    /// <summary>
    /// Keeps digits and dots in their order: "$4.99" gives "4.99".
    /// </summary>
    private static string PriceOf(string priceText) => string.Concat(priceText.Where(IsPartOfAmount));

    /// <summary>
    /// Takes what PriceOf leaves out, without the blanks around it: "4.99 €" gives "€". The result
    /// is whatever the price text shows, be it a symbol or a code.
    /// </summary>
    private static string CurrencyOf(string priceText) =>
        string.Concat(priceText.Where(c => !IsPartOfAmount(c))).Trim();

    /// <summary>
    /// Both methods above rely on this one test, so each character of a price belongs to either the
    /// amount or the currency. Digits of other scripts do not count as part of the amount.
    /// </summary>
    private static bool IsPartOfAmount(char c) => char.IsAsciiDigit(c) || c == '.';
}
