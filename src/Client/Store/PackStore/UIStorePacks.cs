namespace tovo.Store;

/// <summary>The pack store: it sorts the player's packs into sections, and shows one tab of them at a time.</summary>
public sealed partial class UIStorePacks : View
{
    public enum Tab
    {
        Featured,
        Promos,
        DailyDeals,
        Subscriptions,
        Resources,
        GoldPacks,
    }

    private readonly OrderedDictionary<Tab, UIStorePacksTabButton> _tabButtons = [];
    private readonly Dictionary<Tab, StoreTabView> _views = [];
    private ScrollView _tabsScrollView = null!;
    private UIStorePackWindowGoldPacks windowGoldPacks = null!;
    private bool _forceTabs;
    private StoreSection _forcedTab;
    private string? _forcedPackId;
    private bool _isSwitching;

    public Signal OnRefreshStorePacksEvent { get; } = new();

    /// <summary>The packs on sale in each section, in order. The featured pack is not among them.</summary>
    public Dictionary<StoreSection, List<IAPStoreProduct>> StorePackData { get; private set; } = [];
    public IAPStoreProduct? FeaturedProduct { get; private set; }

    private static List<IAPStoreProduct> Packs => Game.Instance.InAppPurchaseStoreItems;

    /// <summary>Opens the store on a pack that the player was shown elsewhere.</summary>
    public static void OpenOn(IAPStoreProduct pack)
    {
        var manager = GameManager.Instance;
        manager.uiScripts.uiStorePacks.SetTabs(pack.StoreSection, pack.ProductBackEndId);
        UIStorePanel.Open();
        manager.LogEnterStoreFromPromoButton(pack.ProductBackEndId);
    }

    public static List<IAPStoreProduct> GetStorePacks(StoreSection section) =>
        [.. Of(section).Where(pack => pack.IsAvailable)];

    public static bool IsFeaturedPack() => Packs.Exists(pack => pack.IsFeatured);

    public bool AreSmartPromosActive() => StorePackData[StoreSection.Promos].Count > 0;

    public bool AreDailyDealsAvailable() => StorePackData[StoreSection.DailyDeals].Count > 0;

    /// <summary>Has the next opening begin on that pack.</summary>
    public void SetTabs(StoreSection storeSection, string? packId) =>
        (_forceTabs, _forcedTab, _forcedPackId) = (true, storeSection, packId);

    public void PreparePackData()
    {
        StorePackData = Enum.GetValues<StoreSection>().ToDictionary(section => section, GetStorePacks);
        var promos = StorePackData[StoreSection.Promos];
        FeaturedProduct = promos.Find(pack => pack.IsFeatured);
        if (FeaturedProduct != null)
            promos.Remove(FeaturedProduct);
        OnRefreshStorePacksEvent.Fire();
    }

    /// <summary>A tab that has nothing to show asks for this; the default choice of tabs leaves it out.</summary>
    public void HideTab(Tab tab)
    {
        Require(tab);
        SetupTabs();
        _tabsScrollView.ScrollToStart();
    }

    public void LogActiveTab(string tabName) =>
        StartRoutine(RequestManager.Instance.LogStoreTab(new Response(), tabName));

    public void SetupTabs()
    {
        // A featured pack that is not on sale would leave its tab blank.
        var hasFeatured = IsFeaturedPack() && FeaturedProduct != null;
        Select(
            hasFeatured ? Tab.Featured
                : AreSmartPromosActive() ? Tab.Promos
                : AreDailyDealsAvailable() ? Tab.DailyDeals
                : Tab.Subscriptions,
            isHidden: tab =>
                tab switch
                {
                    Tab.Featured => !hasFeatured,
                    Tab.Promos => !AreSmartPromosActive(),
                    Tab.DailyDeals => !AreDailyDealsAvailable(),
                    _ => false,
                }
        );
    }

    public void ForceTabs()
    {
        var isFeatured = FeaturedProduct != null && FeaturedProduct.ProductBackEndId == _forcedPackId;
        Tab? tab =
            isFeatured ? Tab.Featured
            : Enum.TryParse<Tab>(Enum.GetName(_forcedTab), out var named) ? named
            : null;
        if (tab == null)
            Log.Error("No store section defined");
        Select(tab, isHidden: _ => false);
    }

    /// <summary>Orders a section's packs. The one that the player was led to comes first.</summary>
    public int Rank(IAPStoreProduct pack) => _forceTabs && IsForced(pack) ? int.MinValue : pack.Position;

    public void ScrollToPack()
    {
        var packs = StorePackData[_forcedTab];
        if (packs.FindIndex(IsForced) is >= 0 and var index)
            Tween
                .To(() => 0, windowGoldPacks.SetProgress, (float)index / packs.Count + 0.05f, 1)
                .SetEase(Ease.OutBack)
                .SetDelay(0.5f)
                .SetTarget(Node);
    }

    // The HUD asks for the marks before the window has ever been shown.
    protected override void OnAttached()
    {
        ServiceLocator.Register(this, overwrite: true);
        base.OnAttached();
    }

    protected override void OnEnabled()
    {
        GameManager.Instance.uiScripts.uiGoldButton.SetActive(false);
        Game.Instance.IsStoreVisible = true;
        PreparePackData();
        Repeat(CheckForNotificationBubbles, 1, 1);
        if (_forceTabs)
        {
            ForceTabs();
            if (_forcedTab == StoreSection.GoldPacks)
                ScrollToPack();
        }
        else
            SetupTabs();
        _tabsScrollView.ScrollToStart(animate: true);
        WhileEnabled(GameManager.UpdateStorePacks.Subscribe(PreparePackData));
    }

    protected override void OnDisabled()
    {
        foreach (var view in _views.Values)
            view.SetActive(false);
        Game.Instance.IsStoreVisible = _forceTabs = false;
        CancelInvoke(CheckForNotificationBubbles);
        Node.KillTweens();
        if (GameManager.isShuttingDown)
            return;
        // The header leads here from the map too, where the HUD has no such button.
        GameManager.Instance.uiScripts.uiGoldButton.SetActive(GameManager.inCityView);
        WindowGameOverlay.Instance.CheckForGoldButtonUpdates();
    }

    private static IEnumerable<IAPStoreProduct> Of(StoreSection section) =>
        Packs.Where(pack => pack.StoreSection == section).OrderBy(pack => pack.Position);

    private static void Require(Tab tab)
    {
        if (!Enum.IsDefined(tab))
            throw new ArgumentOutOfRangeException(nameof(tab));
    }

    private bool IsForced(IAPStoreProduct pack) => pack.ProductBackEndId == _forcedPackId;

    private void Select(Tab? selected, Func<Tab, bool> isHidden)
    {
        var wasSwitching = _isSwitching;
        _isSwitching = true;
        foreach (var (tab, button) in _tabButtons)
            button.StartAsActive(tab == selected, isHidden(tab));
        _isSwitching = wasSwitching;
        ShowSelectedView();
    }

    // A view may choose another tab as it is being shown. That choice is served once the view has finished.
    private void ShowSelectedView()
    {
        if (_isSwitching)
            return;
        _isSwitching = true;
        while (_views.Any(view => view.Value.Node.Active != _tabButtons[view.Key].IsSelected))
        {
            foreach (var (tab, view) in _views)
                view.SetActive(_tabButtons[tab].IsSelected);
        }
        _isSwitching = false;
    }
}
