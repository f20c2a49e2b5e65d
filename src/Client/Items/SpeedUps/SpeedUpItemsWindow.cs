namespace tovo.Items;

/// <summary>The arena's speed-up window, and the main game's older one: a timer's bar over the items that shorten it. They close when it ends.</summary>
public abstract class SpeedUpItemsWindow : UIScrollableUIItemsList
{
    private UIQueueTimer timerDisplay = null!;
    private Node _nothing = null!;

    protected abstract QueueTimer? Pressed { get; }

    protected abstract IEnumerable<Item> ListItems();

    /// <summary>What stands between the bar and the items.</summary>
    protected virtual Node? Offers() => null;

    protected virtual void OnListed() { }

    protected override Node Build() =>
        Theme.Window(
            "SpeedUps",
            timerDisplay = UIQueueTimer.Embedded(withButtons: false),
            Offers(),
            _nothing = Theme.Empty("NoSpeedUps", "speedup_l").Hidden(),
            CreateList()
        );

    protected override void OnEnabled()
    {
        WhileEnabled(GameManager.OnRefreshPlayerItems.Subscribe(RefreshView));
        timerDisplay.SetActive(Pressed != null && SpeedUpRules.IsAnyTimerRunning);
        if (timerDisplay.Node.Active)
            timerDisplay.DisplayTimer(Pressed);
        RefreshView();
    }

    protected override void OnDisabled()
    {
        ClearWindow();
        timerDisplay.DisplayTimer(null);
    }

    protected override void SetupAddedItem(UIItem cell) => cell.Timer = Pressed;

    protected override IEnumerator IRefreshView()
    {
        yield return Wait.EndOfFrame;
        DisplayContent(ListItems());
        _nothing.SetActive(grid.ChildCount == 0);
        OnListed();
    }
}
