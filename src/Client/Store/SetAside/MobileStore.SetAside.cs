namespace tovo.Store;

// What nothing calls now.
public sealed partial class MobileStore
{
    /// <summary>Reports what the platform store made of the purchase, and not the server's verdict on it.</summary>
    public void PurchaseConsumableProduct(string productId, Action<bool, string?, IAPTransaction?> completion)
    {
        _purchaseCompletionAction = completion;
        adapter.InitiatePurchase(productId);
    }
}
