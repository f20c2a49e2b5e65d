/*
 * Lays the page out from top to bottom and assigns the nodes that the rest of the class updates
 * later. A tap on a tab goes to OnSelectTab with that tab's view. The footer, the tiles and the
 * marks for new items come from virtual methods, so a derived window can replace them and keep the
 * layout.
 */
namespace tovo.Items;

public partial class UIWindowInventory
{
    /// <summary>
    /// The row callback reads _data each time it runs, so a new list needs no new callback. Row n
    /// starts at item n * Cells: with 5 cells to a row, row 2 would start at item 10. The list and
    /// the empty state share one stack, so the empty state takes no room of its own.
    /// </summary>
    protected override Node Build() =>
        Theme.Screen(
            TitleTerm,
            Close,
            Theme.Banner(Picture),
            _tabsScroll = SidewaysTabs(
                Tab(InventoryView.Resources, "Resources", "food_l"),
                Tab(InventoryView.SpeedUps, "ItemsTabSpeedUps", "speedup_l"),
                Tab(InventoryView.Boosters, "ItemsTabBoosters", "Icon_Indicator_Boost"),
                Tab(InventoryView.Commanders, "ItemsTabCommanders", "icon_crown"),
                Tab(InventoryView.Other, "ItemsTabOther", "icon_bag")
            ),
            Ui.Stack(
                    _scrollRect = Theme
                        .List(
                            out _scroller,
                            InventoryRowView.Height,
                            () => new Node("Row").Add(new InventoryRowView(NewCell)),
                            (row, index) => row.SetData(_data, index * InventoryRowView.Cells)
                        )
                        .Do(view => view.Node.Add<ListEntrance>()),
                    _emptyState = Theme
                        .Empty("InventoryEmpty", "chest_open")
                        .With(Theme.Button("GoToGoldShop", OpenShop))
                        .Align(Align.Center)
                )
                .Grow(),
            Actions()
        );

    /// <summary>
    /// An override that builds no resources button leaves _resourcesButton null, which ListItems
    /// allows for.
    /// </summary>
    protected virtual Node? Actions() =>
        Theme.Footer(
            Theme.Buttons(
                _resourcesButton = Theme.Button("GetResources", OpenResourceItems, Tone.Blue),
                Theme.Button(Ui.Row(10, Theme.Icon("gold_l", 56), Theme.ButtonText("ItemStore")), OpenShop, Tone.Gold)
            )
        );

    protected virtual ItemDisplay NewCell() => Node.With<ItemDisplay>();

    protected virtual void MarkNewItems(Toggle tab, InventoryView view) =>
        tab.Node.Add<UITabButton>().SetItemView(view);

    // The bar scrolls only in a language whose tabs need more than the page's width.
    private static ScrollRectEnsureVisible SidewaysTabs(params Node[] tabs) =>
        Ui.ScrollSideways(Theme.TabBar(tabs).Pad(top: 10)).Margin(top: -10).Node.Add<ScrollRectEnsureVisible>();

    private Toggle Tab(InventoryView view, string term, string icon) =>
        Theme.Tab(term, icon, _toggleGroup, () => OnSelectTab(view)).Do(tab => MarkNewItems(tab, view));
}
