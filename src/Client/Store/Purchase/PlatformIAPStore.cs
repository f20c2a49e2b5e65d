/*
 * Starts purchases at the platform's billing service, has the game server validate what the
 * service delivers, and confirms a purchase only on the server's word. Init must come first, since
 * the controller it brings through OnInitialized is what product look-ups read. A delivery enters
 * at ProcessPurchase and runs through validatePurchase and Validate to confirmPendingPurchases,
 * which confirms it or lists it as refused. Two sets keep the state: _unconfirmed holds what still
 * awaits confirmation and is asked about again when the game has loaded, and _validating allows
 * one running request per product. The buyer's handler is answered through Complete.
 */
namespace tovo.Store;

/// <summary>
/// The link to the platform's purchasing service. A purchase stays pending there until the game server has credited it,
/// so one that is cut short is delivered and validated again.
/// </summary>
public sealed partial class PlatformIAPStore : Component, IStoreListener
{
    /// <summary>
    /// If storeSucceeded is false, errorText holds the failure reason and validated is false. If it
    /// is true, errorText is empty and validated carries the server's verdict.
    /// </summary>
    public delegate void PurchaseCompletion(bool storeSucceeded, string errorText, bool validated);

    private const string AlreadyValidated = "Already validated";

    /// <summary>
    /// A product leaves this set only through ConfirmPendingPurchase, so one that the server turned
    /// down stays in it and is asked about again after the next load.
    /// </summary>
    private readonly HashSet<Product> _unconfirmed = [];
    private readonly HashSet<Product> _validating = [];
    private List<ProductDefinition>? builder;
    private IBilling? storeController;
    private PurchaseCompletion? purchaseCompletionHandler;
    private string? _requestedProductId;
    /// <summary>
    /// The payload that appleValidate sent last. Init and a newly started purchase clear it, so
    /// that the comparison there starts afresh.
    /// </summary>
    private string lastReceipt = "";

    /// <summary>The next return from the background is the one from the purchase dialog.</summary>
    private bool skipThisTime;

    public event Action<bool>? OnInitEvent;
    public event Action<Product>? OnSuccessfulPurchaseEvent;
    public event Action<string>? OnPurchaseFailedEvent;

    public bool Initialized => storeController != null;

    private static IBilling Service => PhoneServices.Current.Billing;

    /// <summary>Only the first configuration that the service accepts counts.</summary>
    public void Init(List<ProductDefinition> configuration)
    {
        lastReceipt = "";
        if (!Initialized)
            Service.Initialize(this, builder = configuration);
    }

    public IReadOnlyList<Product> GetProducts() => storeController?.Products ?? [];

    /// <summary>
    /// Also null as long as no controller has arrived, because the product list is empty until
    /// then.
    /// </summary>
    public Product? FindProduct(string? productId) =>
        GetProducts().FirstOrDefault(product => product.Definition.Id == productId);

    public void BuyProduct(string productId, PurchaseCompletion completion)
    {
        (_requestedProductId, purchaseCompletionHandler) = (productId, completion);
        // The id and the handler are stored first, because the outcome is matched against them. A
        // second call replaces both, so only the latest request can be answered.
        InitiatePurchase(productId);
    }

    public void InitiatePurchase(string productId)
    {
        if (FindProduct(productId) is { AvailableToPurchase: true } product)
        {
            (skipThisTime, lastReceipt) = (true, "");
            // It may be credited only when another kingdom is open.
            Service.InitiatePurchase(product, payload: $"{Game.Instance.User.Id}");
            return;
        }
        // Callers change a pack's state after starting its purchase, so even this answer waits a frame.
        var reason = Initialized
            ? PurchaseFailureReason.ProductUnavailable
            : PurchaseFailureReason.PurchasingUnavailable;
        MainThread.Post(() => onPurchaseFailed(productId, reason));
    }

    public void ConfirmPendingPurchase(Product product)
    {
        // Taken out of the set as well, or the next finished load would send a purchase that is
        // already settled to the server again.
        _unconfirmed.Remove(product);
        Service.ConfirmPendingPurchase(product);
    }

    public void PreviouslyPurchasedAutoRenewableSubscription(string productId, Action<bool, bool, bool> response)
    {
        if (Initialized && builder != null)
            androidIsSubscriptionActive(productId, (active, renewing) => response(true, active, renewing));
        else
            response(false, false, false);
    }

    public void OnInitialized(IBilling controller)
    {
        // The controller is stored before the event is raised, because MobileStore's handler reads
        // GetProducts at once and would otherwise find an empty list.
        storeController = controller;
        OnInitEvent?.Invoke(true);
    }

    public void OnInitializeFailed(InitializationFailureReason reason) => OnInitEvent?.Invoke(false);

    public void OnPurchaseFailed(Product product, PurchaseFailureReason reason)
    {
        MetricsManager.LogEvent("PURCHASE_FAILED", new() { ["Product"] = product.Title });
        onPurchaseFailed(product.Definition.Id, reason);
    }

    public PurchaseProcessingResult ProcessPurchase(Product product)
    {
        _unconfirmed.Add(product);
        OnSuccessfulPurchaseEvent?.Invoke(product);
        validatePurchase(product);
        // The server's answer comes later, in a coroutine, so the purchase cannot be closed here.
        // ConfirmPendingPurchase closes it.
        return PurchaseProcessingResult.Pending;
    }

    protected override void OnEnabled() =>
        WhileEnabled(GameManager.GameLoadingHasFinished.Subscribe(ValidateUnconfirmed));

    protected override void OnUpdate() => Service.Poll();

    // A subscription may have been cancelled or resumed while the player was away.
    protected override void OnPaused(bool paused)
    {
        if (paused)
            return;
        List<ProductDefinition> subscriptions =
        [
            .. Game
                .Instance.GameStorePacks.Where(pack => pack.IsAutoRenewableSubscription)
                .Select(pack => new ProductDefinition(pack.ExternalId, ProductType.Subscription)),
        ];
        if (!skipThisTime && subscriptions.Count > 0)
            storeController?.FetchAdditionalProducts(subscriptions, () => { }, _ => { });
        // Cleared on every return, even if there was nothing to fetch, so one purchase dialog
        // spares one refresh and no more.
        skipThisTime = false;
    }

    private void androidIsSubscriptionActive(string productId, Action<bool, bool> response)
    {
        // Having a receipt counts as active. Renewal is read from the receipt's own data, where
        // anything other than the text "true" means that it will not renew.
        var receipt = FindProduct(productId)?.Receipt;
        response(receipt != null, new GooglePurchaseData(receipt).json.autoRenewing == "true");
    }

    private void onPurchaseFailed(string productId, PurchaseFailureReason reason)
    {
        // The event goes out for any product, whereas Complete reaches the buyer only if this is
        // the product last asked for.
        OnPurchaseFailedEvent?.Invoke($"{reason}");
        Complete(productId, storeSucceeded: false, $"{reason}", validated: false);
    }

    /// <summary>What a cut link left unanswered need not wait for the next start.</summary>
    private void ValidateUnconfirmed() => _unconfirmed.ToList().ForEach(validatePurchase);

    private void validatePurchase(Product purchase)
    {
        // A left-over purchase may still be waiting for the log-in in Validate when the finished
        // load asks for it again. Add then returns false and the second request is dropped.
        if (!_validating.Add(purchase))
            return;
        MetricsManager.LogEvent("VALIDATE_PURCHASE", new() { ["Product"] = purchase.Title });
        StartRoutine(googleValidate(purchase));
    }

    private IEnumerator googleValidate(Product purchase)
    {
        // The product is released once the request has ended, whatever the answer, so that a later
        // load can try again.
        yield return validateAndroidIEnum(new GooglePurchaseData(purchase.Receipt), purchase);
        _validating.Remove(purchase);
    }

    /// <summary>
    /// The definition id is kept for matching the server's reply, while the request carries the
    /// productId found in the receipt.
    /// </summary>
    private IEnumerator validateAndroidIEnum(GooglePurchaseData data, Product purchase) =>
        Validate(
            purchase.Definition.Id,
            response =>
                RequestManager.Instance.ValidateAndroidTransaction(
                    data.inAppPurchaseData,
                    data.inAppDataSignature,
                    purchase.PriceText,
                    data.json.productId,
                    response
                )
        );

    // Purchases left over from the last run arrive before the log-in has finished.
    private IEnumerator Validate(string productId, Func<Response, IEnumerator> request)
    {
        yield return Wait.Until(() => GameManager.Instance.IsLoggedIn);
        // The store has already succeeded at this point, so a refusal reaches the buyer as
        // storeSucceeded true with validated false. A refusal with code 0 is no answer: Complete
        // is not called, and the handler stays in place for a later validation.
        var (isAnswered, isValidated) = (true, false);
        yield return Server.Ask(
            this,
            request,
            accepted: reply => isValidated = !confirmPendingPurchases(reply).Contains(productId),
            refused: refusal =>
            {
                // It is validated again after the next log-in, whose answer then counts.
                isAnswered = refusal.Code != 0;
                refusal.Order?.IsMinor = true;
            },
            answered: _ =>
            {
                if (isAnswered)
                    Complete(productId, storeSucceeded: true, "", isValidated);
            }
        );
    }

    /// <returns>The products that the server turned down.</returns>
    private List<string> confirmPendingPurchases(JsonNode message)
    {
        List<string> refused = [];
        foreach (var entry in message.GetValue("details").Elements().Where(entry => entry.Has("packId")))
        {
            // The server names packs by InternalId and the store by ExternalId, so the pack
            // translates between them. Entries for unknown packs are passed over.
            if (Game.Instance.GameStorePacks.Find(pack => pack.InternalId == entry.Int("packId")) is not { } pack)
                continue;
            // An entry without an errorMessage takes the default and so counts as credited, just
            // like one that says "Already validated": that purchase was credited before and must
            // still be confirmed, or it would stay pending. Any other text puts the product among
            // the refused and leaves it unconfirmed.
            if (entry.Text("errorMessage", AlreadyValidated) != AlreadyValidated)
                refused.Add(pack.ExternalId);
            else if (FindProduct(pack.ExternalId) is { } product)
                ConfirmPendingPurchase(product);
        }
        return refused;
    }

    /// <summary>A renewal or a left-over purchase is nobody's answer.</summary>
    private void Complete(string productId, bool storeSucceeded, string errorText, bool validated)
    {
        if (productId != _requestedProductId || purchaseCompletionHandler is not { } completion)
            return;
        // Cleared before the call, so that the handler hears only once and may start another
        // purchase without having its new handler wiped out.
        purchaseCompletionHandler = null;
        completion(storeSucceeded, errorText, validated);
    }
}
