/*
 * Shows the items on offer, a countdown to midnight UTC and a button that buys a new offer. The
 * offer, its day and the number of refreshes live in Game; GameManager updates them from the
 * server's replies and then calls OnItemListRefresh, which redraws the list and the price. While
 * the window is enabled, UpdateTimer runs repeatedly and asks for a new offer once the day is
 * over.
 */
namespace tovo.Store;

/// <summary>The black market's offer, which changes at midnight or for gold.</summary>
public sealed class UIBlackMarket : UIScrollableUIItemsList
{
    private Label timerLabel = null!;
    private Label refreshCost = null!;
    private Button _refresh = null!;
    private Node noItemsContainer = null!;

    private static Game Game => Game.Instance;
    /// <summary>
    /// Grows by one step with each refresh used, up to the maximum. With a step of 50 and a maximum
    /// of 120, the prices run 0, 50, 100, 120, 120.
    /// </summary>
    private static uint RefreshPrice =>
        Math.Min(Game.BlackMarketRefreshesCount * Game.BlackMarketRefreshesStep, Game.BlackMarketRefreshesMaxCost);

    public void OnItemListRefresh()
    {
        RefreshView();
        SetRefreshCost();
    }

    public void RefreshItems() =>
        GoldSpending.Spend(
            RefreshPrice,
            () => GameManager.Instance.RefreshBlackMarketItem((int)Game.BlackMarketRefreshesCount, OnItemListRefresh)
        );

    protected override Node Build()
    {
        // SetStoreItem casts every row to UIItemBlackMarket, so this must create that type.
        storeItemPrefab = () => Node.With<UIItemBlackMarket>();
        return Theme.Window(
            "BlackMarketTitle",
            Theme.Banner("store_bazaar", timerLabel = Theme.Strong(), 620),
            Ui.Stack(CreateList(), noItemsContainer = Theme.Empty("BlackMarketEmpty", "icon_bag").Hidden()).Grow(),
            Theme.Footer(_refresh = Theme.GoldButton(out refreshCost, RefreshItems, "BlackMarketRefresh"))
        );
    }

    protected override void OnEnabled()
    {
        UIBlackMarketBuilding.MarkSeen();
        OnItemListRefresh();
        scrollView.ScrollToStart();
        Repeat(UpdateTimer, 0.001, 1);
    }

    protected override void OnDisabled() => CancelInvoke(UpdateTimer);

    protected override IEnumerator IRefreshView()
    {
        yield return Wait.EndOfFrame;
        // The day may have brought the last that there was to gain. What the bag has enough of stays: the refresh was paid.
        var offers = Game.BlackMarketItem.FindAll(item => item.HasUse);
        noItemsContainer.SetActive(offers.Count == 0);
        DisplayContent(
            offers.OrderBy(item => item.blackMarketPosition).ThenBy(item => item.OrderIndex),
            foundNewItemKind: true
        );
    }

    protected override void SetStoreItem(Item item, UIItem uiItem) => ((UIItemBlackMarket)uiItem).SetOffer(item);

    private void SetRefreshCost()
    {
        // A price of zero is called free only if refreshes can cost something at all; with a
        // maximum of 0 the button shows the number instead.
        var isFree = RefreshPrice == 0 && Game.BlackMarketRefreshesMaxCost > 0;
        refreshCost.Text = isFree ? Localization.Get("Free") : Utils.FormatNumber(RefreshPrice);
        // The rest of a row of clicks on the free one buys none.
        _refresh.Named(isFree ? "Free Refresh" : "Refresh");
    }

    private void UpdateTimer()
    {
        // Time until the end of the offer's day, negative once the next day has begun.
        var left = Game.BlackMarketDay.AddDays(1) - Game.CurrentUtcTime;
        if (left >= TimeSpan.Zero)
        {
            timerLabel.Text = Localization.Get(
                "BlackMarketNewOffer",
                ("TIME", Utils.FormatTime((int)left.TotalSeconds))
            );
            return;
        }
        // Moved on before the request goes out, so the next tick finds time left and does not ask
        // again while the reply is pending or after a refusal.
        Game.BlackMarketDay = Game.CurrentUtcTime.Date;
        // The player has the window open, so the new day's offer counts as seen.
        UIBlackMarketBuilding.MarkSeen();
        GameManager.Instance.RequestNewBlackMarketItem(inBackground: false, OnItemListRefresh);
    }
}
