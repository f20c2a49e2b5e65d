namespace tovo.Items;

/// <summary>
/// A scrolling column of item rows. A subclass lists its items in <see cref="IRefreshView"/>; the rows and the scroll
/// position survive a refresh that brings the same items.
/// </summary>
public abstract class UIScrollableUIItemsList : View
{
    protected ScrollView scrollView = null!;

    /// <summary>The parent of the rows.</summary>
    protected Node grid = null!;
    protected Func<UIItem> myItemPrefab = UIItem.OwnedRow;
    protected Func<UIItem> storeItemPrefab = UIItem.BuyAndUseRow;

    public virtual void RefreshView()
    {
        if (Node.Active)
            StartRoutine(IRefreshView());
    }

    /// <summary>Removes the rows, and returns where the list was scrolled to.</summary>
    public virtual Vector2 ClearWindow()
    {
        var position = scrollView.Position;
        grid.DestroyChildren();
        return position;
    }

    public void ScrollToPosition(Vector2 position) => scrollView.ScrollTo(position);

    /// <param name="foundNewItemKind">Rebuilds every row, whatever is showing.</param>
    public void DisplayContent(IEnumerable<Item> receivedItemsList, bool foundNewItemKind = false)
    {
        var items = receivedItemsList.Where(item => item.ItemKind != ItemKind.MyItem || item.Amount > 0).ToList();
        ClearOptimiser();
        if (foundNewItemKind || !TryUpdateInPlace(items))
            Rebuild(items);
        TryOptimise();
    }

    /// <summary>Gives every row its own place back, in a container that lets those out of sight rest.</summary>
    public void ClearOptimiser() => grid.Get<ContainerLoadOptimizer>()?.ClearExistingCachedObjects();

    public void TryOptimise() => grid.Get<ContainerLoadOptimizer>()?.GenerateCachedObjects();

    /// <summary>Makes the scroll view and the rows' container: call it from the layout.</summary>
    protected ScrollView CreateList()
    {
        scrollView = Theme.List();
        grid = scrollView.Content;
        return scrollView;
    }

    protected virtual IEnumerator IRefreshView()
    {
        yield return Wait.EndOfFrame;
    }

    /// <summary>The rows that show an item, by its id.</summary>
    protected virtual List<(string Key, UIItem Cell)> GetAddedObjects() =>
        [
            .. grid.GetAllInChildren<UIItem>(includeInactive: true)
                .Where(cell => cell.Item != null)
                .Select(cell => (cell.Item!.Id, cell)),
        ];

    /// <summary>Called for each new row, once it is filled.</summary>
    protected virtual void SetupAddedItem(UIItem cell) { }

    protected virtual void SetMyItem(Item item, UIItem uiItem) => item.SetItemForDisplay(uiItem, true);

    protected virtual void SetStoreItem(Item item, UIItem uiItem) => item.SetItemForBuyAndUse(uiItem);

    protected virtual void SetPromoPackItem(Item item, UIItem uiItem) => item.SetItemForSmartPromo(uiItem);

    private bool TryUpdateInPlace(List<Item> items)
    {
        var cells = GetAddedObjects();
        if (cells.Count == items.Count + 1)
        {
            var usedUp = cells.Find(row => !items.Exists(item => item.Id == row.Key));
            if (usedUp.Cell is not { ItemKind: ItemKind.MyItem, Item.Amount: 1 })
                return false;
            cells.Remove(usedUp);
            usedUp.Cell.Node.DetachAndDestroy();
        }
        if (cells.Count != items.Count)
            return false;

        foreach (var item in items)
        {
            var cell = cells.Find(row => row.Key == item.Id).Cell;
            if (cell?.ItemKind != item.ItemKind)
                return false;
            Fill(item, cell);
        }
        return true;
    }

    private void Rebuild(List<Item> items)
    {
        var oldCount = GetAddedObjects().Count;
        var position = ClearWindow();
        foreach (var item in items)
        {
            var cell = (item.ItemKind == ItemKind.MyItem ? myItemPrefab : storeItemPrefab)();
            if (item.ItemCategory != ItemsHandler.ItemCategory.Tresure)
                cell.Node.Name = item.GetTitle();
            Fill(item, cell);
            SetupAddedItem(cell.In(grid));
        }
        ScrollToPosition(items.Count == oldCount ? position : Vector2.Zero);
    }

    private void Fill(Item item, UIItem cell)
    {
        if (item.ItemKind == ItemKind.MyItem)
            SetMyItem(item, cell);
        else if (item.ItemKind == ItemKind.StoreItem)
            SetStoreItem(item, cell);
        else
            SetPromoPackItem(item, cell);
    }
}
