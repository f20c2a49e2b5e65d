/*
 * Builds one tab, content panel and stock display per resource. The position in TabResources
 * serves as the ItemType value and as the index into items, so its order must match that enum.
 */
namespace tovo.Items;

public sealed partial class UIResourcesItems
{
    protected override Node Build()
    {
        var stocks = Ui.Row(4).Pad(8, 0);
        // The panel is added before its tab, because items[tab] is read as soon as the handler is
        // attached.
        foreach (var (tab, resource) in TabResources.Index())
        {
            var name = $"{(UIResourceItemsTabContent.ItemType)tab}";
            var icon = ResourcesTypes.IconOf(resource);
            items.Add(new Node($"{tab + 1}. {name}").Hidden().Add(new UIResourceItemsTabContent(resource)));
            Theme.Tab(name + "Resource", icon, tabItems).Changed.Add(items[tab].SetActive);
            Theme.Pill(Theme.IconAmount(icon, out var stock, 44)).Pad(8, 4).Grow().In(stocks);
            displayResources.Add(stock.FontSize(30));
        }
        // Selects the starting tab after the loop, when the tabs and their panels exist.
        SetTab(UIResourceItemsTabContent.ItemType.Food);
        return Theme.Window(
            "Resources",
            Theme.Banner("banner_storeroom").With(stocks.Anchor(Align.Bottom, 0, 18).FillWidth().Margin(8, 0)),
            Theme.TabBar([.. tabItems.Toggles]),
            Ui.Stack([.. items]).Grow()
        );
    }
}
