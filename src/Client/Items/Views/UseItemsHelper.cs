/*
 * Shows the items of a stored query as cells, keeping displayedItems and the children of
 * itemsContainer in step. Setup stores the query and adds the cells; a refresh signal received
 * while the view is enabled updates or drops them, then runs the query again for new items. A use
 * in a cell passes through OnUseItem to onUseItem. Disabling the view empties the list.
 */
namespace tovo.UI;

/// <summary>Lists the owned items of one category and keeps their counts current. Its owner carries out the uses.</summary>
public sealed class UseItemsHelper : View
{
    private readonly List<UIItemForUse> displayedItems = [];
    private Node itemsContainer = null!;
    private Node noItemsFoundContainer = null!;
    /// <summary>
    /// Kept so that a refresh can repeat the query; it yields nothing until Setup.
    /// </summary>
    private Func<List<Item>> _owned = () => [];

    public event Action<Item, int>? onUseItem;

    private static ItemsHandler Items => Game.Instance.Items;

    public void Setup(ItemsHandler.ItemCategory category, ItemRarity rarity) =>
        Populate(() => Items.GetMyItems(category, rarity));

    public void Setup(string categoryName) => Populate(() => Items.GetMyItems(categoryName, includeEmpties: false));

    /// <summary>Offers up to that many of the item with one tap, and withdraws any other such offer.</summary>
    public void EnableMultipleUse(Item? item, int count)
    {
        // Capped by what is owned: 3 owned and a count of 10 offer 3. A null item gives 0, which
        // hides the offer in all cells.
        var offered = item == null ? 0 : Math.Min(Items.GetItemsNoOwned(item.IntegerId), count);
        foreach (var cell in displayedItems)
        {
            if (offered > 0 && cell.AttachedItem!.IntegerId == item!.IntegerId)
                cell.SetupMultipleUse(offered);
            else
                cell.HideMultipleUse();
        }
    }

    public void AllowUse(bool isAllowed) => displayedItems.ForEach(cell => cell.AllowUse(isAllowed));

    public void Clear()
    {
        itemsContainer.DestroyChildren();
        displayedItems.Clear();
    }

    protected override Node Build()
    {
        var list = Theme.List();
        itemsContainer = list.Content;
        return Ui.Stack(list, noItemsFoundContainer = Theme.Empty("NoItemsFound", "icon_bag").Hidden());
    }

    protected override void OnEnabled() => WhileEnabled(GameManager.OnRefreshPlayerItems.Subscribe(OnUpdateItems));

    protected override void OnDisabled()
    {
        Clear();
    }

    private void Populate(Func<List<Item>> owned)
    {
        // Cells already listed stay, so a switch to another category needs Clear first.
        _owned = owned;
        AddNewItems();
    }

    private void AddNewItems()
    {
        var listed = displayedItems.Select(cell => cell.AttachedItem!.IntegerId).ToHashSet();
        foreach (var item in _owned().Where(item => !listed.Contains(item.IntegerId)))
        {
            var cell = Node.With<UIItemForUse>(item.GetTitle()).In(itemsContainer);
            // Subscribed here and not on refresh, which calls Setup again on the same cell and
            // would make one use report twice.
            cell.onUse += OnUseItem;
            cell.Setup(item);
            displayedItems.Add(cell);
        }
        noItemsFoundContainer.SetActive(displayedItems.Count == 0);
    }

    private void OnUseItem(Item item, int count) => onUseItem?.Invoke(item, count);

    private void OnUpdateItems()
    {
        // Walks a copy, because the loop removes cells from the list.
        foreach (var cell in displayedItems.ToList())
        {
            if (Items.GetItem(cell.AttachedItem!.IntegerId) is { Amount: > 0 } item)
                cell.Setup(item);
            else
            {
                displayedItems.Remove(cell);
                cell.Node.DetachAndDestroy();
            }
        }
        AddNewItems();
    }
}
