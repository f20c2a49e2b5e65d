/*
 * Fills the store's list in a coroutine, one row a frame. SetView and ScrollToPack only note what
 * is wanted; UpdateView, also called on enabling, stops a running rebuild and starts a new one
 * that reads those notes. Active auto-renewing subscriptions come first, then the available
 * products that the view lists, as promo cards or plain tiles. Disabling empties the list and goes
 * back to the Shop view.
 */
namespace tovo.Store;

/// <summary>The product store's list, whose rows are made anew for every view.</summary>
public sealed class UIStoreProducts(UIStore store) : View
{
    public enum ViewType
    {
        None,
        Shop,
        Daily,
        Subscription,
    }

    /// <summary>
    /// Rows by back-end id, for scrolling to a pack. If two products share an id, the first row
    /// keeps the entry.
    /// </summary>
    private readonly Dictionary<int, Node> promosGO = [];
    private ScrollView scrollView = null!;
    private Node storePreLoader = null!;
    private int? _packToScrollTo;
    private Routine? _rebuild;

    public ViewType SelectedViewType { get; set; }
    public string currentWindowTitle { get; private set; } = "";

    private Node grid => scrollView.Content;

    public void SetView(ViewType view) => SelectedViewType = view;

    /// <summary>Takes effect after the next rebuild.</summary>
    public void ScrollToPack(int packId) => _packToScrollTo = packId;

    public void UpdateView()
    {
        // Nothing is lost by leaving here: OnEnabled calls this again when the list is shown.
        if (!Node.ActiveInHierarchy)
            return;
        // ShowSelection sets the toggles silently, so this doesn't set off their click handlers,
        // which call UpdateView themselves.
        Array.ForEach(store.tabButtons, tab => tab.ShowSelection(SelectedViewType));
        // Two rebuilds at once would both add rows to the same grid.
        StopRoutine(_rebuild);
        _rebuild = StartRoutine(Rebuild());
    }

    public void Clear()
    {
        grid.DestroyChildren();
        // Its nodes are the rows just destroyed, so the two must be emptied together.
        promosGO.Clear();
    }

    protected override Node Build() =>
        Ui.Stack(scrollView = Theme.List(), storePreLoader = Theme.Spinner().IgnoresInput());

    protected override void OnEnabled()
    {
        // None is the enum's default, so this covers a first opening for which no view was chosen.
        if (SelectedViewType == ViewType.None)
            SelectedViewType = ViewType.Shop;
        UpdateView();
        currentWindowTitle = store.title.Text;
    }

    protected override void OnDisabled()
    {
        SelectedViewType = ViewType.Shop;
        Clear();
    }

    private static Button MoreButton() => Theme.Button("PackMore", tone: Tone.Blue).Small();

    private IEnumerator Rebuild()
    {
        storePreLoader.SetActive(true);
        Clear();
        // A list that opens at a pack must not jump there under the player's hand.
        scrollView.Opacity(_packToScrollTo == null ? 1 : 0);
        yield return Yielders.EndOfFrame;
        // These rows don't pass through Lists, so they head the list in every view.
        foreach (var subscription in Game.Instance.PlayerSubscriptions.Values)
            if (subscription is { IsAutoRenewableSubscription: true, IsActive: true })
                Node.With<UIActiveAutoRenewableSubscription>().In(grid).Set(subscription);
        // A tile a frame, while the spinner turns: all of them at once would hold it up.
        foreach (var product in Game.Instance.InAppPurchaseStoreItems.ToList())
        {
            // Checked when the product's turn comes, so one that runs out during the rebuild is
            // left out.
            if (!product.IsAvailable || !Lists(product))
                continue;
            CreateStoreProduct(product);
            yield return null;
        }
        scrollView.ScrollToStart();
        // A pack with no row, because it is sold out or belongs to another view, gives null, and
        // the list stays at its start.
        if (_packToScrollTo is { } packId)
            ScrollTo(promosGO.GetValueOrDefault(packId));
        // Cleared only here, so a target survives a rebuild that is stopped halfway and serves the
        // one that finishes.
        _packToScrollTo = null;
        scrollView.Opacity(1);
        storePreLoader.SetActive(false);
    }

    /// <summary>
    /// Shop lists everything, daily deals and subscriptions included.
    /// </summary>
    private bool Lists(IAPStoreProduct product) =>
        SelectedViewType switch
        {
            ViewType.Daily => product.StoreSection == StoreSection.DailyDeals,
            ViewType.Subscription => product.DaysSubscription > 0,
            _ => true,
        };

    private void CreateStoreProduct(IAPStoreProduct product)
    {
        var row = product is IAPStoreProductAssetBundle promo ? AddPromo(promo) : AddTile(product);
        if (row != null)
            promosGO.TryAdd(ConvertJson.ToInt32(product.ProductBackEndId), row.Named(product.StoreName));
    }

    private Node? AddPromo(IAPStoreProductAssetBundle product)
    {
        // Null means no row: a custom special whose time is up, or no pack at all with its artwork
        // loaded yet.
        if (
            product is { PackType: PackTypeEnum.SpecialCustom, TimeLeft: < 1 }
            || IAPStoreManager.Instance.assetBundlePacks.Count == 0
        )
            return null;
        var card = new Node("Promo")
            .Add(product.IsAutoRenewableSubscription ? new UIAutoRenewableSubscriptionPromoPack() : new UIPromoPack())
            .In(grid);
        card.Set(product.BundleName, product, showCloseButton: false);
        return card;
    }

    private Node? AddTile(IAPStoreProduct product)
    {
        if (product.PackType is not (PackTypeEnum.Normal or PackTypeEnum.Special or PackTypeEnum.Subscription))
        {
            Log.Warning("Error: No pack type type. Returning... ");
            return null;
        }
        var tile = new Node("Tile").Add(new UIStoreIAPProduct(product.PackType)).In(grid);
        // Must come before moreButtonScript is read below, since Set is what creates that button
        // or leaves it null.
        tile.Set(product, MoreButton);
        tile.buyButton.Node.Add<UIStorePackBuyButton>().Set(product);
        tile.moreButtonScript?.Clicked.Set(() =>
        {
            var title = Localization.Get(product.SpecialTitle.emptyOrNull() ? "Store" : product.SpecialTitle + "Title");
            // Picks the details pane as well as filling it, so it must run before the window is
            // shown.
            store.SetProduct(product, title, isAutoRenewableSubscription: false);
            store.ShowDetailsWindow();
        });
        return tile;
    }

    private void ScrollTo(Node? row)
    {
        // Only rows in between are centred. Of 10 rows, index 0 goes to the start, 9 to the end
        // and 4 to the middle.
        if (row is null or { SiblingIndex: 0 })
            scrollView.ScrollToStart();
        else if (row.SiblingIndex == grid.ChildCount - 1)
            scrollView.ScrollToEnd();
        else
            scrollView.CenterOn(row);
    }
}
