/*
 * OnEnabled picks the tab and hands ListItems to KeepUpToDate. ListItems gathers the items of
 * _activeView into _data, then sets the number of rows, and the row callback in Build reads _data
 * to fill them. A tap on a tab changes _activeView and lists again. Derived windows can override
 * ItemsOf to draw the items from another source.
 */
using static tovo.Items.ItemsHandler.ItemCategory;

namespace tovo.Items;

/// <summary>What the player owns, as tiles on five tabs.</summary>
[NamedScreen("Inventory")]
public partial class UIWindowInventory : SimpleTweenScreen
{
    protected Node _emptyState = null!;

    private readonly ToggleGroup _toggleGroup = new();
    private RecyclingList _scroller = null!;
    private ScrollView _scrollRect = null!;
    private ScrollRectEnsureVisible _tabsScroll = null!;
    private Button? _resourcesButton;
    private InventoryView _activeView;
    private List<Item> _data = [];

    protected virtual string TitleTerm => "Inventory";
    protected virtual string Picture => "banner_storeroom";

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

    /// <summary>
    /// The categories are merged before sorting, so their items mix by OrderIndex; Rarity only
    /// breaks ties, and what is still equal keeps the order of the categories.
    /// </summary>
    public List<Item> GetItemsList(InventoryView view) =>
        [.. CategoriesOf(view).SelectMany(ItemsOf).OrderBy(item => item.OrderIndex).ThenBy(item => item.Rarity)];

    public void OpenShop() => screenManager.Show<UIWindowGoldShop>();

    protected override void OnCreated() => RegisterToServiceLocator();

    protected override void OnAnimationIn()
    {
        base.OnAnimationIn();
        Invoke(CenterActiveTab, 0.1);
    }

    protected override void OnEnabled()
    {
        // A screen that was only covered by another keeps its tab and its scroll position.
        if (!WasCovered)
        {
            // The toggle is set without its callback, so _activeView has to be set by hand to
            // match.
            TabOf(InventoryView.Resources).SetSilently(true);
            _activeView = InventoryView.Resources;
            _scrollRect.ScrollToStart();
        }
        KeepUpToDate(ListItems);
    }

    protected virtual void RegisterToServiceLocator() => ServiceLocator.Register(this);

    protected virtual IEnumerable<Item> ItemsOf(ItemsHandler.ItemCategory category) =>
        Game.Instance.Items.GetMyItems(category);

    /// <summary>
    /// The view's number serves as the index, so the Tab calls in Build must stand in the order of
    /// the enum.
    /// </summary>
    protected Toggle TabOf(InventoryView view) => _toggleGroup.Toggles[(int)view];

    protected virtual void ListItems()
    {
        // Replaced before the row count is set below, because the rows are filled from it.
        _data = GetItemsList(_activeView);
        _emptyState.SetActive(_data.Count == 0);
        // Nothing ever fills it while the lord leads.
        TabOf(InventoryView.Commanders)
            .SetActive(Game.Instance.MultipleHeroesEnabled || GetItemsList(InventoryView.Commanders).Count > 0);
        _resourcesButton?.SetActive(_activeView == InventoryView.Resources);
        // Rounds up so that a partly filled row counts: with 5 cells, 11 items give (11 + 4) / 5 =
        // 3 rows, and no items give 0.
        _scroller.Count = (_data.Count + InventoryRowView.Cells - 1) / InventoryRowView.Cells;
    }

    private void OnSelectTab(InventoryView view)
    {
        // A tap on the open tab lists nothing anew and keeps the scroll position; it only centres
        // the tab.
        if (view != _activeView)
        {
            _activeView = view;
            ListItems();
            _scrollRect.ScrollToStart();
        }
        CenterActiveTab();
    }

    private void CenterActiveTab() => _tabsScroll.CenterOnItem(TabOf(_activeView));

    private void OpenResourceItems()
    {
        screenManager.HideAll();
        UIWindow.Show(GameManager.Instance.uiWindows.resourcesItems);
    }
}
