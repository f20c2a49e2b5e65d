namespace tovo.Net;

public partial class RequestManager
{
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

    public IEnumerator ValidateIOSTransaction(
        string receipt,
        string productPrice,
        string currencyCode,
        string productId,
        Response response
    ) =>
        Send(
            "city.paymentsHandler.validateTransaction",
            response,
            new()
            {
                ["receipt"] = receipt,
                ["price"] = PriceOf(productPrice),
                ["currencyCode"] = currencyCode,
                ["productId"] = productId,
            }
        );

    public IEnumerator ValidateFacebookTransaction(string paymentId, string productPrice, Response response) =>
        Send(
            "city.paymentsHandler.validateTransaction",
            response,
            new()
            {
                ["paymentId"] = paymentId,
                ["price"] = PriceOf(productPrice),
                ["currencyCode"] = CurrencyOf(productPrice),
            }
        );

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

    private static string PriceOf(string priceText) => string.Concat(priceText.Where(IsPartOfAmount));

    private static string CurrencyOf(string priceText) =>
        string.Concat(priceText.Where(c => !IsPartOfAmount(c))).Trim();

    private static bool IsPartOfAmount(char c) => char.IsAsciiDigit(c) || c == '.';

    public IEnumerator CollectDailySubscription(Response response, string packId) =>
        Send("city.cityHandler.collectDailySubscription", response, new() { ["packId"] = packId });
}
