/*
 * OnEnabled makes the two offers that cost no item and leaves the listing to the base class, which
 * calls OnListed when the rows stand. Each row reports its use to OnUseItemCallback, which keeps
 * the id. SetupMultipleUse then offers several at once on that item's row, both after a listing
 * and on UpdateSpeedupWindow.
 */
namespace tovo.Items;

/// <summary>The older twin of <see cref="UIWindowSpeedup"/>.</summary>
public sealed class UISpeedUpItems : SpeedUpItemsWindow
{
    private FreeSpeedUpRow goFreeSpeedUp = null!;
    private VideoSpeedUpRow goVideo = null!;
    private string lastUsedId = "";

    /// <summary>The timer to speed up: an opener sets it before showing the window.</summary>
    public static QueueTimer? timerPressed { get; set; }

    protected override QueueTimer? Pressed => timerPressed;

    public void SetupMultipleUse()
    {
        // The other rows get 0, which withdraws an offer left from an earlier use.
        foreach (var (id, cell) in GetAddedObjects())
            cell.SetupMultipleUseItem(id == lastUsedId ? SpeedUpRules.MultipleUseCount(cell.Item, Pressed) : 0);
    }

    public void OnUseItemCallback(string id) => lastUsedId = id;

    protected override IEnumerable<Item> ListItems() => Game.Instance.Items.GetSpeedUpByTimerPressedItems(Pressed);

    protected override Node Offers() =>
        Ui.Column(
            Theme.SmallGap,
            goFreeSpeedUp = Node.With<FreeSpeedUpRow>("_item_free_speed_up"),
            goVideo = Node.With<VideoSpeedUpRow>("_item_video")
        );

    protected override void OnListed() => SetupMultipleUse();

    protected override void OnEnabled()
    {
        WhileEnabled(GameManager.UpdateSpeedupWindow.Subscribe(SetupMultipleUse));
        // Reset before base.OnEnabled, whose refresh ends in SetupMultipleUse and reads it.
        lastUsedId = "";
        goFreeSpeedUp.Offer(SpeedUpRules.OffersFreeFinish(Pressed) ? Pressed : null);
        goVideo.Offer(SpeedUpRules.OffersVideo(Pressed) ? Pressed : null);
        base.OnEnabled();
    }

    protected override void SetupAddedItem(UIItem cell)
    {
        base.SetupAddedItem(cell);
        cell.OnUseEvent.Add(OnUseItemCallback);
    }
}
