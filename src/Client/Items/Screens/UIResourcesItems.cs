namespace tovo.Items;

/// <summary>The player's stocks, and a tab for each resource with its items to use or to buy.</summary>
public sealed partial class UIResourcesItems : View
{
    /// <summary>By <see cref="UIResourceItemsTabContent.ItemType"/>.</summary>
    private static readonly int[] TabResources =
    [
        ResourcesTypes.FOOD,
        ResourcesTypes.IRON,
        ResourcesTypes.SILVER,
        ResourcesTypes.STONE,
        ResourcesTypes.WOOD,
    ];

    private readonly List<UIResourceItemsTabContent> items = [];
    private readonly List<Label> displayResources = [];
    private readonly ToggleGroup tabItems = new();

    /// <summary>The resource whose tab opens first; with none, the window opens where it was left.</summary>
    public int selectedResource { get; set; } = -1;

    public void UpdateCurrentTab() => items.ForEach(list => list.RefreshView());

    public void SetTab(UIResourceItemsTabContent.ItemType tab) => tabItems.SelectedIndex = (int)tab;

    protected override void OnEnabled()
    {
        if (Array.IndexOf(TabResources, selectedResource) is >= 0 and var tab)
            SetTab((UIResourceItemsTabContent.ItemType)tab);
        KeepUpToDate(ShowStocks);
        WhileEnabled(GameManager.OnRefreshPlayerItems.Subscribe(UpdateCurrentTab));
    }

    private void ShowStocks()
    {
        for (var tab = 0; tab < TabResources.Length; tab++)
            displayResources[tab].Text = Game.Instance.getResource(TabResources[tab]).LabelText;
    }
}
