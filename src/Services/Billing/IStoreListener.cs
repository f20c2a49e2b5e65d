namespace Zund.Services;

public interface IStoreListener
{
    void OnInitialized(IBilling controller);
    void OnInitializeFailed(InitializationFailureReason reason);
    void OnPurchaseFailed(Product product, PurchaseFailureReason reason);

    /// <summary>A paid purchase, whose receipt the product now has.</summary>
    PurchaseProcessingResult ProcessPurchase(Product product);
}

public enum PurchaseProcessingResult
{
    Complete,

    /// <summary>The purchase is delivered again until it is confirmed.</summary>
    Pending,
}

public enum InitializationFailureReason
{
    PurchasingUnavailable,
    NoProductsAvailable,
}

public enum PurchaseFailureReason
{
    PurchasingUnavailable,
    ExistingPurchasePending,
    ProductUnavailable,
    UserCancelled,
    DuplicateTransaction,
}
