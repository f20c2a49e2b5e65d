namespace tovo.Items;

/// <summary>A list that sorts its items, says when there are none, and can point one of its rows out.</summary>
public abstract class ItemSection : UIScrollableUIItemsList
{
    private Node noItemsContainer = null!;
    private bool isContentLoaded;
    private string itemToScroll = "";

    /// <summary>The row with that title is brought into view the next time the section is shown.</summary>
    public void ScrollToItem(string itemName) => itemToScroll = itemName;

    protected abstract IEnumerable<Item> GetItems();

    protected override Node Build()
    {
        storeItemPrefab = UIItem.BuyRow;
        return Ui.Stack(CreateList(), noItemsContainer = Theme.Empty("NoItemsFound", "icon_bag").Hidden());
    }

    protected override void OnEnabled()
    {
        isContentLoaded = false;
        RefreshView();
    }

    protected override void OnDisabled() => itemToScroll = "";

    protected override IEnumerator IRefreshView()
    {
        yield return Wait.EndOfFrame;
        List<Item> items = [.. GetItems().OrderBy(item => item.OrderIndex).ThenBy(item => item.Quantity)];
        noItemsContainer.SetActive(items.Count == 0);
        DisplayContent(items);
        if (isContentLoaded)
            yield break;
        isContentLoaded = true;
        scrollView.ScrollToStart();
        if (grid.Children.FirstOrDefault(row => row.Name == itemToScroll) is { } wanted)
            PointOut(wanted);
        itemToScroll = "";
    }

    // Speed-ups need a timer, so they are used from the timer's own window.
    protected override void SetMyItem(Item item, UIItem uiItem) =>
        item.SetItemForDisplay(uiItem, useButtonVisible: item is not (ItemSpeedUp or ItemMarchSpeedUp));

    protected override void SetStoreItem(Item item, UIItem uiItem) => item.SetItemForBuy(uiItem);

    private void PointOut(Node row)
    {
        scrollView.CenterOn(row, animate: true);
        // Inwards, since the list cuts off what reaches beyond its sides.
        row.PunchScale(new Vector3(-0.06f, -0.06f, 0), 1, vibrato: 2, elasticity: 0.2f).SetDelay(1).SetLoops(3);
    }
}
