/*
 * Plays the part of a store: it shows a checkout, records the payment in a file and builds the
 * receipt. Answers to the listener are queued, and only Poll runs them, so the game hears nothing
 * until it polls. A purchase goes from InitiatePurchase through Pay to Deliver, and stays
 * unconfirmed until the listener returns Complete or ConfirmPendingPurchase is called. Initialize
 * comes first, because it sets the listener and loads the saved purchases. Nothing here locks, so
 * calls must not overlap.
 */
using System.Globalization;
using System.Text.Json;

namespace Zund.Services;

/// <summary>
/// A store that charges nothing. The game draws its sheets and passes on the answers. Purchases are kept in a file from
/// the moment of paying until they are confirmed, and subscriptions for as long as they run.
/// </summary>
public sealed class DesktopBilling(string path, string packageName, TimeProvider clock) : IBilling
{
    public static readonly TimeSpan SubscriptionPeriod = TimeSpan.FromDays(30);

    private sealed record Listing(string Title, decimal Price, string Description = "");

    private readonly List<Product> _products = [];
    private readonly Queue<Action> _callbacks = [];
    private List<DesktopPurchase> _purchases = [];
    private IStoreListener? _listener;
    /// <summary>
    /// Kept from InitiatePurchase until Pay, which writes it into the purchase.
    /// </summary>
    private string _payload = "";

    /// <summary><see cref="Checkout"/>, <see cref="IsManagingSubscriptions"/> or a subscription has changed.</summary>
    public event Action? Changed;

    public IReadOnlyList<Product> Products => _products;

    /// <summary>What the player is being asked to pay for.</summary>
    public Product? Checkout { get; private set; }
    public bool IsManagingSubscriptions { get; private set; }
    /// <summary>
    /// A consumable has no EndsAt, and comparing null with a time is false, so it is left out.
    /// </summary>
    public IEnumerable<DesktopPurchase> Subscriptions => _purchases.Where(purchase => purchase.EndsAt > Now);

    private DateTimeOffset Now => clock.GetUtcNow();

    public void Initialize(IStoreListener listener, IEnumerable<ProductDefinition> products)
    {
        (_listener, _purchases) = (listener, StoredJson.Read<List<DesktopPurchase>>(path));
        Add(products);
        // Holds when the catalogue lists none of the products; saved purchases are then not
        // delivered either.
        if (!_products.Any(product => product.AvailableToPurchase))
        {
            _callbacks.Enqueue(() => listener.OnInitializeFailed(InitializationFailureReason.NoProductsAvailable));
            return;
        }
        // Queued ahead of the deliveries, so that the listener has the store before it is handed a
        // purchase.
        _callbacks.Enqueue(() => listener.OnInitialized(this));
        // These were paid for in an earlier run that ended before they were confirmed.
        _purchases.FindAll(purchase => !purchase.IsConfirmed).ForEach(Deliver);
    }

    public void InitiatePurchase(Product product, string payload)
    {
        // An unconfirmed purchase is delivered again instead of being charged twice. A confirmed
        // one still in the list is a subscription, since confirming removes consumables, and so
        // counts as a duplicate.
        var earlier = PurchaseOf(product);
        if (Checkout != null)
            Fail(product, PurchaseFailureReason.ExistingPurchasePending);
        else if (earlier is { IsConfirmed: false })
            Deliver(earlier);
        else if (earlier != null)
            Fail(product, PurchaseFailureReason.DuplicateTransaction);
        else
        {
            _payload = payload;
            Show(product);
        }
    }

    public void ConfirmPendingPurchase(Product product)
    {
        PurchaseOf(product)?.IsConfirmed = true;
        // A consumable leaves the list here and can be bought again; a subscription stays until
        // its period ends.
        _purchases.RemoveAll(purchase => purchase is { IsConfirmed: true, EndsAt: null });
        Save();
    }

    public void FetchAdditionalProducts(
        IEnumerable<ProductDefinition> products,
        Action success,
        Action<InitializationFailureReason> failure
    )
    {
        Add(products);
        _callbacks.Enqueue(success);
    }

    public void ManageSubscriptions() => Show(checkout: null, subscriptions: true);

    public void Poll()
    {
        // Runs backwards because EndPeriod removes the entry and may append its renewal, which
        // leaves the lower indexes as they were. An unconfirmed subscription is passed over,
        // however old, so that it can still be delivered.
        for (var i = _purchases.Count - 1; i >= 0; i--)
            if (_purchases[i].IsConfirmed && _purchases[i].EndsAt <= Now)
                EndPeriod(_purchases[i]);
        // The count is taken once, so a callback queued by another callback waits for the next
        // Poll.
        for (var due = _callbacks.Count; due > 0; due--)
            _callbacks.Dequeue()();
    }

    /// <summary>The Buy button of the sheet.</summary>
    public void Pay()
    {
        if (Checkout is not { } product)
            return;
        // Charged before the sheet closes, so that whoever hears Changed already finds the
        // purchase recorded.
        Charge(product.Definition, _payload);
        Show(checkout: null);
    }

    /// <summary>Closes whichever sheet shows, without paying.</summary>
    public void Dismiss()
    {
        // Only a checkout reports a cancellation; closing the subscriptions sheet fails nothing.
        if (Checkout is { } product)
            Fail(product, PurchaseFailureReason.UserCancelled);
        Show(checkout: null);
    }

    /// <summary>A cancelled subscription runs to the end of its period.</summary>
    public void SetAutoRenewing(DesktopPurchase subscription, bool renews)
    {
        subscription.AutoRenewing = renews;
        Save();
        Changed?.Invoke();
    }

    private void Show(Product? checkout, bool subscriptions = false)
    {
        (Checkout, IsManagingSubscriptions) = (checkout, subscriptions);
        Changed?.Invoke();
    }

    private DesktopPurchase? PurchaseOf(Product product) =>
        _purchases.Find(purchase => purchase.ProductId == product.Definition.Id);

    private void Fail(Product product, PurchaseFailureReason reason) =>
        _callbacks.Enqueue(() => _listener?.OnPurchaseFailed(product, reason));

    private void Charge(ProductDefinition product, string payload)
    {
        var renews = product.Type == ProductType.Subscription;
        var purchase = new DesktopPurchase(product.Id, Guid.NewGuid().ToString("N"), Now)
        {
            EndsAt = renews ? Now + SubscriptionPeriod : null,
            AutoRenewing = renews,
            Payload = payload,
        };
        // Saving before delivering puts the payment on file and the receipt on the product before
        // the listener hears of it.
        _purchases.Add(purchase);
        Save();
        Deliver(purchase);
    }

    // After a long absence only the period that begins now is charged.
    private void EndPeriod(DesktopPurchase subscription)
    {
        // Removed before the renewal is added, because PurchaseOf takes the first match and would
        // find the old period. A player who returns on day 70 gets a period that ends on day 100.
        _purchases.Remove(subscription);
        if (subscription.AutoRenewing)
            Charge(new ProductDefinition(subscription.ProductId, ProductType.Subscription), subscription.Payload);
        else
            Save();
    }

    private void Deliver(DesktopPurchase purchase) =>
        _callbacks.Enqueue(() =>
        {
            // Looked up when the callback runs, not when it is queued. Without a known product and
            // a receipt by then, the listener is not called and the purchase stays as it is.
            var product = _products.Find(product => product.Definition.Id == purchase.ProductId);
            if (
                product is { HasReceipt: true }
                && _listener?.ProcessPurchase(product) == PurchaseProcessingResult.Complete
            )
                ConfirmPendingPurchase(product);
        });

    private void Add(IEnumerable<ProductDefinition> definitions)
    {
        using var stream = typeof(DesktopBilling).Assembly.GetManifestResourceStream("products")!;
        var catalogue = JsonSerializer.Deserialize<Dictionary<string, Listing>>(stream, JsonSerializerOptions.Web)!;
        // The filter runs lazily, one definition at a time, so an id that occurs twice in the same
        // call is also added just once.
        foreach (
            var definition in definitions.Where(wanted => _products.All(known => known.Definition.Id != wanted.Id))
        )
            _products.Add(Describe(definition, catalogue.GetValueOrDefault(definition.Id)));
        RefreshReceipts();
    }

    /// <summary>
    /// A product missing from the catalogue is still added, but without a price or being marked as
    /// available. A price of 1.5 reads "$1.50" in any locale.
    /// </summary>
    private static Product Describe(ProductDefinition definition, Listing? listing) =>
        listing == null
            ? new(definition)
            : new(definition)
            {
                AvailableToPurchase = true,
                Title = listing.Title,
                Description = listing.Description,
                Price = listing.Price,
                PriceText = "$" + listing.Price.ToString("0.00", CultureInfo.InvariantCulture),
                IsoCurrencyCode = "USD",
            };

    private void RefreshReceipts()
    {
        // A product with no purchase in the list gets nulls, which is how a confirmed consumable
        // loses its receipt.
        foreach (var product in _products)
        {
            var purchase = PurchaseOf(product);
            (product.Receipt, product.TransactionId) = (purchase?.Receipt(packageName), purchase?.Token);
        }
    }

    // Replaced in one step, so that a kill leaves the old list or the new.
    private void Save()
    {
        // Done before writing, so the products match the list in memory even when the file cannot
        // be written.
        RefreshReceipts();
        try
        {
            File.WriteAllText(path + ".tmp", JsonSerializer.Serialize(_purchases));
            File.Move(path + ".tmp", path, overwrite: true);
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            Log.Warning("The store's purchases could not be saved: {Reason}", error.Message);
        }
    }
}
