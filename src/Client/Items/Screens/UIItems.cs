namespace tovo.Items;

/// <summary>The older items window: the owned items and the item store, side by side.</summary>
public sealed partial class UIItems : View
{
    private Label _gold = null!;

    public MyItems myItems { get; private set; } = null!;
    public StoreItems storeItems { get; private set; } = null!;
    public Toggle myItemsToggle { get; private set; } = null!;
    public Toggle storeToggle { get; private set; } = null!;

    /// <summary>Opens the window on the store's special section, at the item with that title.</summary>
    public void ShowInStore(string itemTitle)
    {
        storeToggle.IsOn = true;
        storeItems.Select(ItemsHandler.ItemCategory.Special).ScrollToItem(itemTitle);
        UIWindow.Show(Node);
    }

    public void BackButtonAction() => GameManager.Instance.ScreenManager.Show<UIWindowInventory>();

    public void ReloadCurrentTab() => (storeToggle.IsOn ? (ItemSections)storeItems : myItems).Refresh();

    protected override void OnEnabled()
    {
        WhileEnabled(GameManager.OnRefreshPlayerItems.Subscribe(ReloadCurrentTab));
        WhileEnabled(GameManager.AllianceChanged.Subscribe(ReloadCurrentTab));
        WhileEnabled(GameManager.Instance.GoldProperty.Subscribe(gold => _gold.Text = Utils.FormatNumber(gold)));
    }
}
