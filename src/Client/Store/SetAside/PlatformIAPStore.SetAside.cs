/*
 * Validates Apple purchases and development purchases through the shared Validate routine, which
 * waits for the log-in and answers the buyer.
 */
using System.Globalization;

namespace tovo.Store;

// What nothing calls now.
public sealed partial class PlatformIAPStore
{
    public void appleValidate(Product purchase)
    {
        var receipt = new AppleReceipt(JsonReading.ParseObject(purchase.Receipt ?? ""));
        // Outside production, a payload equal to the last one is not sent again; in production
        // each call sends it.
        if (!ZundEnvironment.Instance.IsProductionBuild && receipt.Payload == lastReceipt)
            return;
        lastReceipt = receipt.Payload;
        // The invariant culture writes a dot, which PriceOf keeps when the request is built. A
        // decimal comma would be dropped there, turning 4,99 into 499.
        var price = purchase.Price.ToString(CultureInfo.InvariantCulture);
        StartRoutine(
            validateIOSIEnum(receipt.Payload, price, IAPStoreManager.Instance.currencyCode, purchase.Definition.Id)
        );
    }

    public IEnumerator validateEditorPurchaseIEnum(string productId) =>
        Validate(productId, response => RequestManager.Instance.ValidateEditorTransaction(productId, response));
}
