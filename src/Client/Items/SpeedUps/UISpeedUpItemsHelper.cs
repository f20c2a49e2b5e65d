/*
 * Populate takes the items, and Fill sets up a row from _data whenever the list needs one. A tap
 * travels from the row through Use to OnUseItem, whose subscriber does the spending.
 * EnableMultipleUse then names the item to offer several of, and Recount adjusts the number as
 * time passes. That offer is kept in _multipleUse and not in a row, because rows are recycled for
 * other items.
 */
namespace tovo.UI;

/// <summary>The speed-up screen's list: the offers that cost nothing, then a row for each item.</summary>
public sealed class UISpeedUpItemsHelper : View
{
    private RecyclingList _scroller = null!;
    private FreeSpeedUpRow _free = null!;
    private VideoSpeedUpRow _video = null!;
    private List<Item> _data = [];
    private (Item? Item, int Count) _multipleUse;

    public event Action<Item, int>? OnUseItem;

    public void AddFreeSpeedUpItem(QueueTimer? timer) => _free.Offer(timer);

    public void AddVideoSpeedUpItem(QueueTimer? timer) => _video.Offer(timer);

    public void Populate(List<Item> items)
    {
        (_data, _multipleUse) = (items, default);
        // The new items and the cleared offer are in place before Count is set, since Fill reads
        // both.
        _scroller.View.ScrollToStart();
        _scroller.Count = items.Count;
    }

    public void EnableMultipleUse(Item? item, int count)
    {
        _multipleUse = (item, count);
        _free.Refresh();
        // Fills the rows in sight again, which takes the offer off the former item's row and puts
        // it on the new one.
        RefreshCells();
    }

    /// <summary>The time runs on, so that fewer of the same item fit.</summary>
    public void Recount(int count)
    {
        // Called every second, so it stops here when nothing is on offer or the number is
        // unchanged.
        if (_multipleUse.Item is not { } item || count == _multipleUse.Count)
            return;
        _multipleUse.Count = count;
        // A row out of sight needs nothing now: Fill reads the stored count when it comes back.
        if (GetCell(item) is { } cell)
            OfferSeveral(cell, item);
    }

    /// <summary>Null while the item's row is scrolled out of sight.</summary>
    public UISpeedUpItem? GetCell(Item item) =>
        _scroller.Items.GetValueOrDefault(_data.IndexOf(item))?.Get<UISpeedUpItem>();

    protected override Node Build() =>
        Ui.Column(
            Theme.SmallGap,
            _free = Node.With<FreeSpeedUpRow>("Free Speedup")
                .Do(row => row.Used += () => GameManager.Instance.ScreenManager.HideAll()),
            _video = Node.With<VideoSpeedUpRow>("Watch Video Ad"),
            Theme.List(out _scroller, UIItemForUse.Height, CreateCell, Fill).Node.Add<ListEntrance>()
        );

    protected override void OnEnabled() => WhileEnabled(GameManager.OnRefreshPlayerItems.Subscribe(RefreshCells));

    /// <summary>
    /// Subscribed once when the cell is made, not in Fill, so a recycled cell does not report one
    /// tap several times.
    /// </summary>
    private UISpeedUpItem CreateCell() => Node.With<UISpeedUpItem>().Do(cell => cell.onUse += Use);

    private void Use(Item item, int count)
    {
        // Until the reply has shortened the timer, the same number would be offered again.
        if (count > 1)
            _multipleUse = default;
        OnUseItem?.Invoke(item, count);
    }

    private void RefreshCells()
    {
        foreach (var index in _scroller.Items.Keys)
            _scroller.Refresh(index);
    }

    private void Fill(UISpeedUpItem cell, int index)
    {
        var item = _data[index];
        cell.Setup(item);
        OfferSeveral(cell, item);
    }

    private void OfferSeveral(UISpeedUpItem cell, Item item)
    {
        // The stock caps the offer: if 7 fit but 3 are owned, 3 are offered; at 0 the button is
        // hidden.
        if (item == _multipleUse.Item && Math.Min(item.Amount, _multipleUse.Count) is > 0 and var count)
            cell.SetupMultipleUse(count);
        else
            cell.HideMultipleUse();
    }
}
