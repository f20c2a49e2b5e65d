/*
 * Builds the store's screen: title, back button, tab bar, a hidden line about subscriptions and
 * the hidden list of products. UIStore decides afterwards what to show, through the fields filled
 * here.
 */
using static tovo.Store.UIStoreProducts;

namespace tovo.Store;

public sealed partial class UIStore
{
    protected override Node Build()
    {
        var group = new ToggleGroup();
        // The tab bar below takes its nodes from this array, so it must be filled first.
        tabButtons =
        [
            Tab(ViewType.Shop, "StoreViewShop", "hud_store"),
            Tab(ViewType.Daily, "StoreViewDaily", "store_tab_deals"),
            Tab(ViewType.Subscription, "StoreTabSubscriptions", "monthly_chest"),
        ];
        return Theme.Screen(
            title = Theme.Title("Store"),
            UIWindow.GoBack,
            Theme.TabBar([.. tabButtons.Select(tab => tab.Node)]),
            subscriptionDetail = Theme.Body("SubscriptionModalInfo").FontSize(30).Centered().Hidden(),
            products = new Node("Products").Hidden().Add(new UIStoreProducts(this)).Grow()
        );

        UIStoreTabButton Tab(ViewType view, string term, string icon) =>
            Theme.Tab(term, icon, group).Node.Add(new UIStoreTabButton(this, view));
    }
}
