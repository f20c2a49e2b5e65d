using static tovo.Items.ItemsHandler.ItemCategory;

namespace tovo.Items;

/// <summary>What the player owns, as tiles on five tabs.</summary>
[NamedScreen("Inventory")]
public sealed partial class UIWindowInventory : SimpleTweenScreen
{
    private readonly ToggleGroup _toggleGroup = new();
    private RecyclingList _scroller = null!;
    private ScrollView _scrollRect = null!;
    private ScrollRectEnsureVisible _tabsScroll = null!;
    private Node _emptyState = null!;
    private Button _resourcesButton = null!;
    private InventoryView _activeView;
    private List<Item> _data = [];

    public static ItemsHandler.ItemCategory[] CategoriesOf(InventoryView view) =>
        view switch
        {
            InventoryView.Resources => [ItemsHandler.ItemCategory.Resource, Tresure],
            InventoryView.SpeedUps => [Speedup],
            InventoryView.Boosters => [Special, War],
            InventoryView.Commanders => [CommanderTalentPart, CommanderRankPoint, ItemsHandler.ItemCategory.Commander],
            InventoryView.Other => [MapZone, Token, Other],
            _ => throw new ArgumentOutOfRangeException(nameof(view)),
        };

    public static List<Item> GetItemsList(InventoryView view) =>
        [
            .. CategoriesOf(view)
                .SelectMany(Game.Instance.Items.GetMyItems)
                .OrderBy(item => item.OrderIndex)
                .ThenBy(item => item.Rarity),
        ];

    public void ForceLoadData() => LoadData(_activeView);

    /// <summary>A chest has been opened, and may have brought tiles that were not there.</summary>
    public void OnUsePack() => ForceLoadData();

    // TODO(store): show "Gold Shop"
    public void OpenShop() => GameManager.Instance.ShowComingSoonNotification();

    protected override void OnCreated() => ServiceLocator.Register(this);

    protected override void OnAnimationIn()
    {
        base.OnAnimationIn();
        Invoke(CenterActiveTab, 0.1);
    }

    protected override void OnEnabled()
    {
        _toggleGroup.Toggles[(int)InventoryView.Resources].SetSilently(true);
        LoadData(InventoryView.Resources);
        GameManager.OnRefreshPlayerItems += OnRefreshItems;
    }

    protected override void OnDisabled() => GameManager.OnRefreshPlayerItems -= OnRefreshItems;

    private void OnSelectTab(InventoryView view)
    {
        if (view != _activeView)
            LoadData(view);
        CenterActiveTab();
    }

    private void CenterActiveTab() => _tabsScroll.CenterOnItem(_toggleGroup.Toggles[(int)_activeView]);

    private void LoadData(InventoryView view)
    {
        (_activeView, _data) = (view, GetItemsList(view));
        _emptyState.SetActive(_data.Count == 0);
        _resourcesButton.SetActive(view == InventoryView.Resources);
        _scrollRect.ScrollToStart();
        _scroller.Count = (_data.Count + InventoryRowView.Cells - 1) / InventoryRowView.Cells;
    }

    private void OnRefreshItems()
    {
        // Rows out of sight are filled from the entries later, so those are brought up to date too.
        foreach (var item in _data)
            item.Amount = Game.Instance.Items.GetItemsNoOwned(item.IntegerId);
        if (_data.Exists(item => item.Amount == 0))
            ForceLoadData();
        else
        {
            foreach (var row in _scroller.Items.Values)
                row.Require<InventoryRowView>().RefreshCellView();
        }
    }

    private void OpenResourceItems()
    {
        screenManager.HideAll();
        UIWindow.Show(GameManager.Instance.uiWindows.resourcesItems);
    }
}
