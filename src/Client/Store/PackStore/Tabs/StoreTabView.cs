namespace tovo.Store;

/// <summary>What lies under one tab of the pack store. It is built when first shown, and filled whenever the packs change.</summary>
/// <param name="logName">The tab's name in the server's statistics.</param>
public abstract class StoreTabView(string logName) : Component
{
    protected UIStorePacks _uiStorePacks = null!;

    protected abstract Node Build();

    protected abstract void Fill();

    protected override void OnCreated()
    {
        _uiStorePacks = ServiceLocator.Get<UIStorePacks>();
        Node.AddChild(Build());
        this.Opacity(0).Fade(1, 0.3f).SetDelay(0.3f);
    }

    protected override void OnEnabled()
    {
        _uiStorePacks.LogActiveTab(logName);
        Fill();
        WhileEnabled(_uiStorePacks.OnRefreshStorePacksEvent.Subscribe(Fill));
    }

    /// <summary>A section's packs in order. One without artwork has no card here, and is left out.</summary>
    protected List<IAPStoreProductAssetBundle> ArtworkPacks(StoreSection section) =>
        [.. _uiStorePacks.StorePackData[section].OfType<IAPStoreProductAssetBundle>().OrderBy(_uiStorePacks.Rank)];

    /// <summary>The running subscriptions whose number of daily rewards fits, as packs to collect from.</summary>
    protected static IEnumerable<IAPStoreProductAssetBundle> HeldPacks(Func<int, bool> fitsRows) =>
        from held in Game.Instance.PlayerSubscriptions.Values
        let definition = Game.Instance.AllStorePacks.GetValueOrDefault($"{held.PackId}")
        where held.IsActive && definition != null && fitsRows(held.ProductOffering.Count)
        select new IAPStoreProductAssetBundle(held)
        {
            ReadyToCollect = true,
            IsCollected = held.IsCollected,
            BundleName = definition.BundleName,
        };
}
