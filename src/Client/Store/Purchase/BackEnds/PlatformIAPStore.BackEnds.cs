/*
 * Sends a purchase to the server for validation, through the request that fits where it was made.
 * Each variant hands its request to the shared Validate, and appleValidate first unpacks the
 * receipt and starts the coroutine.
 */
using System.Globalization;

namespace tovo.Store;

// Validation for an iOS build and for development. This build uses neither.
public sealed partial class PlatformIAPStore
{
    public void appleValidate(Product purchase)
    {
        var receipt = new AppleReceipt(JsonReading.ParseObject(purchase.Receipt ?? ""));
        // Outside production, a receipt equal to the last one sent is not validated again.
        if (!ZundEnvironment.Instance.IsProductionBuild && receipt.Payload == lastReceipt)
            return;
        lastReceipt = receipt.Payload;
        // The invariant culture keeps the decimal point: 4.99 is sent as "4.99" even where the
        // device writes "4,99".
        var price = purchase.Price.ToString(CultureInfo.InvariantCulture);
        StartRoutine(
            validateIOSIEnum(receipt.Payload, price, IAPStoreManager.Instance.currencyCode, purchase.Definition.Id)
        );
    }

    public IEnumerator validateIOSIEnum(string payload, string price, string currency, string productId) =>
        Validate(
            productId,
            response => RequestManager.Instance.ValidateIOSTransaction(payload, price, currency, productId, response)
        );

    public IEnumerator validateEditorPurchaseIEnum(string productId) =>
        Validate(productId, response => RequestManager.Instance.ValidateEditorTransaction(productId, response));
}
