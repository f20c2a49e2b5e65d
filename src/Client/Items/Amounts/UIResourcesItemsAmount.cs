/*
 * Offers a tab for each city resource and feeds the shared amount window with the items that
 * belong to the chosen one. Open records the resource and its shortfall and shows the window;
 * enabling it, switching tabs and the base class's Propose all lead to RefreshCurrentTab, which
 * gathers the items and limits for ShowAmounts. The stock labels above are refreshed separately,
 * on a repeating call that runs while the window is enabled.
 */
namespace tovo.Items;

/// <summary>Tops up one of the five city resources from items.</summary>
public sealed class UIResourcesItemsAmount : ItemsAmountWindow
{
    /// <summary>
    /// The position in this array is also the index into the toggles and the stock labels, so all
    /// three must keep the same order.
    /// </summary>
    private static readonly (int Resource, string Term, string Sprite)[] Tabs =
    [
        (ResourcesTypes.FOOD, "FoodResource", "food_l"),
        (ResourcesTypes.IRON, "IronResource", "iron_l"),
        (ResourcesTypes.SILVER, "SilverResource", "silver_l"),
        (ResourcesTypes.STONE, "StoneResource", "stone_l"),
        (ResourcesTypes.WOOD, "WoodResource", "wood_l"),
    ];

    private readonly ToggleGroup tabItems = new();
    private readonly Label[] displayResources = [.. Tabs.Select(_ => Theme.Strong().OneLine().Centered())];

    /// <summary>What the player came for, which a look at the other tabs leaves as it is.</summary>
    private (int Resource, uint Missing) _errand;

    /// <summary>
    /// Setting this directly refreshes nothing, which Open relies on. The initial -1 matches no
    /// tab, so RefreshCurrentTab leaves early.
    /// </summary>
    public int selectedResource { get; set; } = -1;

    /// <summary>Setting another resource shows its tab.</summary>
    public int SelectedResource
    {
        get => selectedResource;
        // While the window is closed, the opener's shortfall stays. While it is open, only the
        // resource the player came for has one: after opening for 3,000 wood, the iron tab
        // proposes for 0 and going back to wood restores the 3,000.
        set
        {
            if (value == selectedResource)
                return;
            (selectedResource, selectedQuantity) = (
                value,
                !Node.Active ? selectedQuantity
                : value == _errand.Resource ? _errand.Missing
                : 0
            );
            RefreshCurrentTab();
        }
    }

    /// <summary>Opens the window on a resource, proposing items for a shortfall if there is one.</summary>
    public static void Open(int resource, uint missing = 0)
    {
        var window = GameManager.Instance.uiScripts.uiResourcesAmount;
        (window.selectedResource, window.selectedQuantity) = window._errand = (resource, missing);
        // A window that is already open is not enabled again by Show, so it has to be refreshed
        // here.
        if (window.IsActiveAndEnabled)
            window.RefreshCurrentTab();
        UIWindow.Show(window);
    }

    public void SetTab(int tab) => SelectedResource = Tabs[tab].Resource;

    protected override Node Build() =>
        Page(
            Theme.Title("Resources"),
            Ui.Column(
                4,
                Theme.TabBar([
                    .. Tabs.Select((tab, index) => Theme.IconTab(tab.Sprite, tabItems, () => SetTab(index))),
                ]),
                Ui.Row(4).Pad(8, 0).With(displayResources.Select(label => label.Grow()))
            )
        );

    protected override void OnEnabled()
    {
        base.OnEnabled();
        RefreshStocks();
        Repeat(RefreshStocks, 1, 1);
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        // Ends the repeat that OnEnabled started, as each opening would otherwise add another.
        CancelInvoke(RefreshStocks);
    }

    private void RefreshStocks()
    {
        for (var tab = 0; tab < Tabs.Length; tab++)
            displayResources[tab].Text = Game.Instance.getResource(Tabs[tab].Resource)?.LabelText ?? "";
    }

    protected override void Propose() => RefreshCurrentTab();

    private void RefreshCurrentTab()
    {
        var tab = Array.FindIndex(Tabs, entry => entry.Resource == selectedResource);
        if (tab < 0)
            return;
        // Needed when the resource came from Open rather than from a click on a tab.
        tabItems.Toggles[tab].IsOn = true;
        var title = Localization.Get(Tabs[tab].Term);
        var owned = OfThisResource(Items.GetMyItems(ItemsHandler.ItemCategory.Resource));
        var buyable = Items.GetResourceItemsForGold(selectedResource, Game.Instance.GoldAmount);

        // Food is eaten while the player chooses.
        var upkeep =
            selectedResource == ResourcesTypes.FOOD ? Game.Instance.getResource(selectedResource)?.Upkeep ?? 0 : 0;
        // The gold limit includes the owned items, because the bar covers both together. The food
        // supplement is a whole-number division, so an upkeep of 6,000 adds 5 and one below 1,200
        // adds nothing.
        ShowAmounts(
            owned,
            OfThisResource(Items.GetStoreItems(ItemsHandler.ItemCategory.Resource)),
            new QuantityRange(selectedQuantity, Worth(owned), Capped(Worth(owned) + buyable)),
            (title, Tabs[tab].Sprite, Localization.Get("ItemsResourcesHowManyItems", ("RESOURCE_NAME", title))),
            extra: upkeep / 1200
        );
    }

    private List<Item> OfThisResource(List<Item> items) =>
        items.FindAll(item => item is ItemResource resource && resource.Type == selectedResource);
}
