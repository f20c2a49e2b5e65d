namespace Zund.Services;

/// <summary>The platform store's purchasing service. Call it on the main thread; it answers from <see cref="Poll"/> only.</summary>
public interface IBilling
{
    /// <summary>The products that were asked for, once the service is initialised.</summary>
    IReadOnlyList<Product> Products { get; }

    /// <summary>Also delivers again every purchase that was never confirmed.</summary>
    void Initialize(IStoreListener listener, IEnumerable<ProductDefinition> products);

    /// <param name="payload">Comes back in the receipt, and in those of a subscription's renewals.</param>
    void InitiatePurchase(Product product, string payload);
    void ConfirmPendingPurchase(Product product);

    /// <summary>Adds products, and brings the receipts of those already known up to date.</summary>
    void FetchAdditionalProducts(
        IEnumerable<ProductDefinition> products,
        Action success,
        Action<InitializationFailureReason> failure
    );

    /// <summary>Shows the store's page on which subscriptions are cancelled and resumed.</summary>
    void ManageSubscriptions();

    /// <summary>Makes the callbacks that are due. Call it every frame.</summary>
    void Poll();
}
