/*
 * Carries one purchase outcome as an immutable value, built either from the platform's product,
 * with no store-specific id, or from a Facebook answer, of which only payment_id is read while the
 * state stays at the enum's first value, Purchasing.
 */
namespace tovo.Store;

public sealed record IAPTransaction(
    string? productId,
    string? transactionId,
    string? storeSpecificId,
    TransactionState transactionState,
    bool hasReceipt,
    string? receipt,
    string paymentId
)
{
    public IAPTransaction(Product purchase, TransactionState state)
        : this(purchase.Definition.Id, purchase.TransactionId, null, state, purchase.HasReceipt, purchase.Receipt, "")
    { }

    public IAPTransaction(JsonNode? facebookPurchase)
        : this(null, null, null, default, false, null, facebookPurchase.Text("payment_id")) { }
}

public enum TransactionState
{
    Purchasing,
    Purchased,
    Failed,
    Restored,
    Deferred,
}
