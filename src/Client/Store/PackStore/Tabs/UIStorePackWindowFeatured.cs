/*
 * Shows the pack that UIStorePacks holds as FeaturedProduct on a single card, which is built once
 * and refilled whenever the tab opens or the packs change.
 */
namespace tovo.Store;

public sealed class UIStorePackWindowFeatured() : StoreTabView("Featured")
{
    private UIFeaturedStorePack _uiFeaturedStorePack = null!;

    public void RefreshFeaturedPack()
    {
        // The Promos tab is built only when first shown, so it can't hide itself before then.
        if (!_uiStorePacks.AreSmartPromosActive())
            _uiStorePacks.HideTab(UIStorePacks.Tab.Promos);
        var featured = _uiStorePacks.FeaturedProduct;
        _uiFeaturedStorePack.SetActive(featured is IAPStoreProductAssetBundle);
        // No product hides the tab; one without artwork only leaves the card off.
        if (featured == null)
            _uiStorePacks.HideTab(UIStorePacks.Tab.Featured);
        else if (featured is IAPStoreProductAssetBundle pack)
            _uiFeaturedStorePack.Set(pack);
    }

    protected override Node Build() => _uiFeaturedStorePack = Node.With<UIFeaturedStorePack>();

    protected override void Fill() => RefreshFeaturedPack();

    protected override void OnEnabled()
    {
        _uiStorePacks.HideNotification(UIStorePacks.Tab.Featured);
        base.OnEnabled();
    }
}
