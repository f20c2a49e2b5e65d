namespace tovo.Items;

public sealed partial class UIWindowInventory
{
    protected override Node Build() =>
        Theme.Screen(
            "Inventory",
            Close,
            Theme.Banner("banner_storeroom"),
            Theme.TabBar(
                Tab(InventoryView.Resources, "Resources", "food_l"),
                Tab(InventoryView.SpeedUps, "ItemsTabSpeedUps", "speedup_l"),
                Tab(InventoryView.Boosters, "ItemsTabBoosters", "Icon_Indicator_Boost"),
                Tab(InventoryView.Commanders, "ItemsTabCommanders", "icon_crown"),
                Tab(InventoryView.Other, "ItemsTabOther", "icon_bag")
            ),
            Ui.Stack(
                    _scrollRect = Theme.List(
                        out _scroller,
                        InventoryRowView.Height,
                        () => Node.With<InventoryRowView>(),
                        (row, index) => row.SetData(_data, index * InventoryRowView.Cells)
                    ),
                    _emptyState = Theme
                        .Empty("InventoryEmpty", "chest_open")
                        .With(Theme.Button("GoToStore", OpenShop))
                        .Align(Align.Center)
                )
                .Grow(),
            Theme.Footer(
                Theme.Buttons(
                    _resourcesButton = Theme.Button("GetResources", OpenResourceItems, Tone.Blue),
                    Theme.Button(
                        Ui.Row(10, Theme.Icon("gold_l", 56), Theme.ButtonText("ItemStore")),
                        OpenShop,
                        Tone.Gold
                    )
                )
            )
        );

    private Toggle Tab(InventoryView view, string term, string icon) =>
        Theme
            .Tab(term, icon, _toggleGroup, () => OnSelectTab(view))
            .Do(tab => tab.Node.Add<UITabButton>().SetItemView(view));
}
