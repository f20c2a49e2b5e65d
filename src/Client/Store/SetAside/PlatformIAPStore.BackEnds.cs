namespace tovo.Store;

// Validation for an iOS build and for development. This build uses neither.
public sealed partial class PlatformIAPStore
{
    public IEnumerator validateIOSIEnum(string payload, string price, string currency, string productId) =>
        Validate(
            productId,
            response => RequestManager.Instance.ValidateIOSTransaction(payload, price, currency, productId, response)
        );
}
