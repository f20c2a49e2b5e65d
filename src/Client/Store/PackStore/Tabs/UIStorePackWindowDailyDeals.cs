/*
 * Puts the daily rewards above a sideways row of deal cards. Opening the tab and each change of
 * the packs lead through Fill to SetDailyDeals, which renews both.
 */
namespace tovo.Store;

public sealed class UIStorePackWindowDailyDeals()
    : StoreListView<UIVerticalPromoPack, IAPStoreProductAssetBundle>("Daily Deals")
{
    private UIStorePackDailyCollect _dailyRewards = null!;

    public void SetDailyDeals()
    {
        _dailyRewards.EnableActions(Game.Instance.isDailyBonusAvailable);
        var packs = ArtworkPacks(StoreSection.DailyDeals);
        // Runs for an empty list too, so that the cards of earlier deals go.
        ShowPacks(packs);
        if (packs.Count == 0)
            _uiStorePacks.HideTab(UIStorePacks.Tab.DailyDeals);
    }

    protected override Node Build() =>
        Ui.Column(
            Theme.SmallGap,
            _dailyRewards = Node.With<UIStorePackDailyCollect>(),
            Columns(UIVerticalPromoPack.Width)
        );

    protected override void Fill() => SetDailyDeals();
}
