/*
 * Offers three more ways to call the validateTransaction handler, which differ in the proof they
 * send: an iOS receipt, a Facebook payment id or a fakePayment flag.
 */
namespace tovo.Net;

// What nothing calls now.
public partial class RequestManager
{
    /// <summary>
    /// The currency code is an argument of its own because appleValidate passes the price as a bare
    /// number, from which CurrencyOf could read nothing.
    /// </summary>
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

    /// <summary>
    /// Amount and currency are both taken from the one price text, as for Android.
    /// </summary>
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

    /// <summary>
    /// Carries neither receipt nor price: the flag and the product id are all that the server gets.
    /// </summary>
    public IEnumerator ValidateEditorTransaction(string productId, Response response) =>
        Send(
            "city.paymentsHandler.validateTransaction",
            response,
            new() { ["fakePayment"] = true, ["productId"] = productId }
        );
}
