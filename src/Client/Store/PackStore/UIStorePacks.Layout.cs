/*
 * Builds the store window: a sideways strip of tabs over a stack of views, one view for each tab.
 * The local Add enters both halves of a pair under the same Tab key, in _tabButtons and _views,
 * and selection and marks look them up by that key. The toggles share one group and call
 * ShowSelectedView, which matches the views to the selected tab.
 */
namespace tovo.Store;

public sealed partial class UIStorePacks
{
    protected override Node Build()
    {
        var (group, row, views) = (new ToggleGroup(), Ui.Row(4).Pad(8, 12, 8), Ui.Stack());
        _tabsScrollView = Ui.ScrollSideways(row);
        Add<UIStorePackWindowFeatured>(Tab.Featured, "StoreTabFeatured", "store_tab_featured");
        Add<UIStorePackWindowPromos>(Tab.Promos, "StoreTabPromos", "icon_gift");
        windowGoldPacks = Add<UIStorePackWindowGoldPacks>(Tab.GoldPacks, "StoreTabGold", "gold_big");
        Add<UIStorePackWindowDailyDeals>(Tab.DailyDeals, "StoreTabDailyDeals", "store_tab_deals");
        Add<UIStorePackWindowSubscriptions>(Tab.Subscriptions, "StoreTabSubscriptions", "monthly_chest");
        Add<UIStorePackWindowResources>(Tab.Resources, "StoreTabResources", "crates-large-resources");
        return Theme.Screen(
            "Store",
            UIWindow.GoBack,
            Ui.Column(_tabsScrollView, Ui.Box(Palette.Oak, 3).Height(6)).Margin(top: -12),
            views.Grow()
        );

        T Add<T>(Tab tab, string term, string icon)
            where T : StoreTabView, new()
        {
            var toggle = Theme.FoldingTab(term, icon, group, ShowSelectedView).In(row);
            // Both dictionaries need an entry for the tab, because ShowSelectedView looks up the
            // button of each view.
            _tabButtons[tab] = toggle.Node.Add(new UIStorePacksTabButton(toggle, _tabsScrollView));
            var view = Node.With<T>().Hidden().In(views);
            _views[tab] = view;
            return view;
        }
    }
}
