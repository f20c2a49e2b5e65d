namespace tovo.Store;

public sealed class UIStorePackWindowDailyDeals()
    : StoreListView<UIVerticalPromoPack, IAPStoreProductAssetBundle>("Daily Deals")
{
    public void SetDailyDeals()
    {
        // TODO(store): _dailyRewards.EnableActions(Game.Instance.isDailyBonusAvailable)
        var packs = ArtworkPacks(StoreSection.DailyDeals);
        ShowPacks(packs);
        if (packs.Count == 0)
            _uiStorePacks.HideTab(UIStorePacks.Tab.DailyDeals);
    }

    protected override Node Build() =>
        Ui.Column(
            Theme.SmallGap,
            // TODO(store): _dailyRewards (UIStorePackDailyCollect) in place of the banner, up to 640 high
            Theme.Banner("store_bazaar", Theme.Strong("StoreDailyDealsBanner"), 440),
            Columns(UIVerticalPromoPack.Width)
        );

    protected override void Fill() => SetDailyDeals();
}
