namespace tovo.Store;

/// <summary>What the rest of the game asks of the platform store: products, prices, purchases and subscriptions.</summary>
public sealed partial class MobileStore(PlatformIAPStore adapter) : global::Singleton<MobileStore>
{
    private Action<List<IAPProduct>?>? _productListReceivedAction;

    /// <summary>
    /// For whoever wants the platform's verdict alone: set only from the area's SetAside folder. The game's purchases end in
    /// <see cref="PlatformIAPStore"/>.
    /// </summary>
    private Action<bool, string?, IAPTransaction?>? _purchaseCompletionAction;

    /// <param name="completion">Gets nothing when the store cannot be reached.</param>
    public void RequestProductData(
        IEnumerable<string> consumableIds,
        IEnumerable<string> subscriptionIds,
        Action<List<IAPProduct>?> completion
    )
    {
        _productListReceivedAction = completion;
        adapter.Init([
            .. consumableIds.Select(id => new ProductDefinition(id, ProductType.Consumable)),
            .. subscriptionIds.Select(id => new ProductDefinition(id, ProductType.Subscription)),
        ]);
    }

    /// <param name="completion">Hears at last, also of the server's verdict.</param>
    public void PurchaseProduct(string productId, PlatformIAPStore.PurchaseCompletion completion) =>
        adapter.BuyProduct(productId, completion);

    /// <param name="response">Hears at once whether the store is ready, the subscription is active, and it will renew.</param>
    public void PreviouslyPurchasedAutoRenewableSubscription(string productId, Action<bool, bool, bool> response) =>
        adapter.PreviouslyPurchasedAutoRenewableSubscription(productId, response);

    /// <summary>The bare number; empty for an unknown product.</summary>
    public string GetProductPrice(string productId) => adapter.FindProduct(productId)?.Price.ToString() ?? "";

    /// <summary>Paid for on this computer, though maybe for another of the player's kingdoms.</summary>
    public bool HasReceipt(string? productId) => adapter.FindProduct(productId) is { HasReceipt: true };

    /// <summary>Opens the platform store's page for cancelling and resuming subscriptions.</summary>
    public void ManageSubscriptions() => PhoneServices.Current.Billing.ManageSubscriptions();

    protected override void OnEnabled()
    {
        adapter.OnInitEvent += handleOnInitEvent;
        adapter.OnSuccessfulPurchaseEvent += handleOnSuccessfulPurchaseEvent;
        adapter.OnPurchaseFailedEvent += handleOnPurchaseFailedEvent;
    }

    protected override void OnDisabled()
    {
        adapter.OnInitEvent -= handleOnInitEvent;
        adapter.OnSuccessfulPurchaseEvent -= handleOnSuccessfulPurchaseEvent;
        adapter.OnPurchaseFailedEvent -= handleOnPurchaseFailedEvent;
    }

    private void handleOnInitEvent(bool ok) =>
        _productListReceivedAction?.Invoke(
            ok
                ?
                [
                    .. adapter
                        .GetProducts()
                        .Where(product => product.AvailableToPurchase)
                        .Select(product => new IAPProduct(product)),
                ]
                : null
        );

    private void handleOnSuccessfulPurchaseEvent(Product purchase) =>
        Complete(null, new IAPTransaction(purchase, TransactionState.Purchased));

    private void handleOnPurchaseFailedEvent(string error) => Complete(error, null);

    private void Complete(string? error, IAPTransaction? transaction)
    {
        var completion = _purchaseCompletionAction;
        _purchaseCompletionAction = null;
        completion?.Invoke(error == null, error, transaction);
    }
}
