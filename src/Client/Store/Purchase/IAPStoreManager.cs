/*
 * Links the game's packs to the platform's store. GetGameProducts asks MobileStore for the
 * products, and ILoadProducts waits for them, prices the packs and starts loading the artwork,
 * after which one featured pack may be promoted. Purchases go through the private Purchase, which
 * holds a single transaction flag from the request until its callback. UI code reads that flag and
 * the list of packs with loaded artwork.
 */
namespace tovo.Store;

/// <summary>The store's coordinator: it prices the player's packs, loads their artwork and runs one purchase at a time.</summary>
public sealed partial class IAPStoreManager : Component
{
    /// <summary>
    /// Preference that counts the starts of this component. Its parity decides whether a promotion
    /// may be shown.
    /// </summary>
    public const string StartCountKey = "showAssetBundlePack";

    private const int AlwaysPromote = 2;

    public static IAPStoreManager Instance { get; private set; } = null!;

    /// <summary>The packs whose artwork has loaded.</summary>
    public List<IAPStoreProductAssetBundle> assetBundlePacks { get; private set; } = [];
    public string currencyCode { get; private set; } = "";
    /// <summary>
    /// Also read by GameManager, to hold back a second purchase and to tell that the player is
    /// shopping.
    /// </summary>
    public bool IsTransactionInProgress { get; private set; }
    public bool ProductsLoadedFromStore { get; private set; }

    private static Game Game => Game.Instance;
    /// <summary>
    /// False as well while there is no UIManager yet, so waiting on it covers start-up.
    /// </summary>
    private static bool IsPastTutorial => UIManager.Instance is { IsTutorialActive: false };

    /// <summary>The coordinator with the platform store behind it, for the main scene.</summary>
    public static Node Create()
    {
        var node = new Node("Store Services");
        // The platform store is added first, because MobileStore takes it as its argument.
        node.Add(new MobileStore(node.Add<PlatformIAPStore>()));
        node.Add<IAPStoreManager>();
        // Only the desktop draws its own payment sheet. It must sit on this node, since
        // DismissIfShowing looks for it through the manager.
        if (PhoneServices.Current.Billing is DesktopBilling billing)
            node.Add(new BillingSheet(billing));
        return node;
    }

    /// <summary>In a right-to-left language the currency goes before the number.</summary>
    public static string DisplayPrice(string price)
    {
        // Cuts out the stretch from the first digit to the last and puts the rest before it: "4.99
        // €" gives 0 and 3, so "4.99" and "€", and becomes "€ 4.99". A price without digits gives
        // -1 and is returned unchanged.
        var (first, last) = (price.IndexOfAnyInRange('0', '9'), price.LastIndexOfAnyInRange('0', '9'));
        return Localization.IsRightToLeft && first >= 0
            ? $"{(price[..first] + price[(last + 1)..]).Trim()} {price[first..(last + 1)]}"
            : price;
    }

    public void GetGameProducts()
    {
        // Splits the ids by kind, as the store takes plain products and auto-renewing
        // subscriptions separately. A kind with no packs yields an empty sequence.
        var ids = Game.GameStorePacks.ToLookup(pack => pack.IsAutoRenewableSubscription, pack => pack.ExternalId);
        MobileStore.Instance.RequestProductData(ids[false], ids[true], ReceiveProducts);
    }

    public void LoadProducts() => StartRoutine(ILoadProducts());

    /// <param name="callback">
    /// Hears whether the server has validated it, and whether it failed before that, in the platform's store. Never called
    /// while another purchase runs.
    /// </param>
    public void PurchaseProduct(IAPStoreProduct pack, Action<bool, bool, IAPStoreProduct> callback) =>
        Purchase(
            pack.ProductId ?? "",
            (validated, failedInStore) =>
            {
                // The callback runs first. Only then does a pack that sells once become available
                // again, if the purchase wasn't validated, or stay withdrawn.
                callback(validated, failedInStore, pack);
                if (pack.IsBoughtOnce)
                    pack.IsAvailable = !validated;
            }
        );

    public void PurchaseProductWithId(string productId, Action<bool, bool, string> callback) =>
        Purchase(
            productId,
            (validated, failedInStore) =>
            {
                callback(validated, failedInStore, productId);
                // The details window has nothing left to sell after a validated purchase, so it is
                // closed.
                if (validated && GameManager.Instance.uiLayers.Windows.IsShowing<UIIAPDetails>())
                    UIWindow.GoBack();
            }
        );

    public IEnumerator ShowPromoPackFull(IAPStoreProductAssetBundle pack)
    {
        // The promotion waits a little, then until the tutorial and the choice of a side are out
        // of the way, so it doesn't cover them.
        yield return Yielders.Get(2);
        yield return Wait.Until(() => IsPastTutorial && !UISelectPlayerSide.IsShowing);
        GameManager.Instance.uiScripts.uiPromoDisplay.ShowPromoPack(pack.BundleName, pack);
    }

    protected override void OnAttached() => Instance = this;

    protected override void OnStarted()
    {
        // A missing key means a first start, and has to be checked before the count below creates
        // it.
        if (!Preferences.Has(StartCountKey))
            Preferences.SetInt("activePackId", 0);
        Preferences.SetInt(StartCountKey, Preferences.GetInt(StartCountKey) + 1);
        Preferences.Save();
    }

    /// <summary>A featured pack of the tiers, or else one of the plain packs.</summary>
    private static IAPStoreProduct? PickPromotion()
    {
        // Groups the featured packs by whether their tier is other than 0.
        var featured = Game
            .InAppPurchaseStoreItemsTierTypes.OrderBy(tier => tier.Key)
            .SelectMany(tier => tier.Value)
            .OfType<IAPStoreProductAssetBundle>()
            .Where(pack => pack.IsFeatured)
            .ToLookup(pack => pack.TierType != 0);
        // If any pack has a tier other than 0, the key is true and only those compete; otherwise
        // it is false and the packs of tier 0 do. One is picked at random, and with no featured
        // pack there is none.
        var candidates = featured[featured.Contains(true)].ToList();
        return candidates.Count == 0 ? null : Rng.Pick(candidates);
    }

    private void Purchase(string productId, Action<bool, bool> finished)
    {
        if (IsTransactionInProgress)
            return;
        // Set before the store is asked, so that a callback which comes at once still finds the
        // flag set and clears it.
        IsTransactionInProgress = true;
        MobileStore.Instance.PurchaseProduct(
            productId,
            (storeSucceeded, _, validated) =>
            {
                // Cleared before the callback, which may then start another purchase.
                IsTransactionInProgress = false;
                // Turned round, because callers hear of a failure: a store that failed gives
                // (validated, true).
                finished(validated, !storeSucceeded);
            }
        );
    }

    private void ReceiveProducts(List<IAPProduct>? products)
    {
        // A null answer keeps the products already held. An empty list replaces them, but leaves
        // the currency as it was.
        Game.GameProducts = products ?? Game.GameProducts;
        if (products is not [var first, ..])
            return;
        // The currency of the first product is taken for the whole store.
        currencyCode = first.currencyCode;
        AppsFlyerManager.TrackCurrencyCode(currencyCode);
    }

    private IEnumerator ILoadProducts()
    {
        var isLate = Game.GameProducts.Count == 0;
        // The answer of the store may still be on its way, so pricing waits for the first
        // products.
        yield return Wait.Until(() => Game.GameProducts.Count > 0);
        ProductsLoadedFromStore = false;
        // Several packs may share one product id, and each of them gets the price.
        foreach (var product in Game.GameProducts)
        foreach (var pack in Game.InAppPurchaseStoreItems.Where(pack => pack.ProductId == product.productId))
            pack.Price = DisplayPrice(product.price);
        StartRoutine(ILoadAssetBundles());
        ProductsLoadedFromStore = true;
        // Cards that were filled meanwhile have no price.
        if (isLate)
            GameManager.FireUpdateStorePacks();
    }

    private IEnumerator ILoadAssetBundles()
    {
        // Settled before the waits below, so opening the store meanwhile doesn't change it. Unless
        // promotions are always on, only even starts qualify: the 4th does, the 5th doesn't.
        var isShowTime =
            !Game.IsStoreVisible
            && !GameManager.Instance.IsReconnect
            && (Game.PromosDisplayMode == AlwaysPromote || Preferences.GetInt(StartCountKey) % 2 == 0);
        yield return Wait.Until(() => BundleManager.Instance is { isReady: true });
        assetBundlePacks = [];
        // A copy, because the loop below runs over many frames and a change to the source would
        // break it.
        var packs = Game.InAppPurchaseStoreItems.OfType<IAPStoreProductAssetBundle>().ToList();
        var activePack = PickPromotion();
        yield return Yielders.Get(1);
        yield return Wait.Until(() => IsPastTutorial);

        // Bundles load one after another. Only the picked pack may be promoted, and it still gets
        // its turn in order.
        foreach (var pack in packs.Where(pack => pack.BundleName != ""))
            yield return LoadArtwork(pack, promote: isShowTime && pack.Equals(activePack));
        yield return Yielders.EndOfFrame;
        if (!Game.IsStoreVisible)
            GameManager.Instance.uiComponents.mainGoldButton.SetActive(GameManager.inCityView);
    }

    // A bundle that fails is passed over, or it would hold up all that follow.
    private IEnumerator LoadArtwork(IAPStoreProductAssetBundle pack, bool promote)
    {
        var bundles = BundleManager.Instance!;
        if (!bundles.LoadBundle(pack.BundleName))
            yield return null;
        yield return Wait.While(() => bundles.IsBundleLoading(pack.BundleName));
        if (!bundles.IsBundleLoaded(pack.BundleName))
            yield break;
        // A pack that is already in the list isn't added twice.
        if (!assetBundlePacks.Contains(pack))
            assetBundlePacks.Add(pack);
        // The artwork counts as loaded by now, so leaving here skips only the promotion.
        if (!promote || Game.AlreadyDisplayedBundle)
            yield break;
        // Marked before the coroutine starts, since that waits and another load could otherwise
        // start a second promotion.
        Game.AlreadyDisplayedBundle = true;
        StartRoutine(ShowPromoPackFull(pack));
    }
}
