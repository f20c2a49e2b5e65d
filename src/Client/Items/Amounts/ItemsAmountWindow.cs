/*
 * Turns an amount into a list of items to use and to buy, and keeps that list in step with the
 * slider, the inventory and the gold. A subclass's Propose hands items and limits to ShowAmounts,
 * which builds the two arrangers and sets up the slider. Slider changes then come back through
 * OnSliderChangedValue or OnMinusSliderPressed to ComputeList, which rebuilds the rows and reports
 * the real total and price to the slider. The arrangers, the item lists and the two arrangements
 * belong together and are replaced together.
 */
namespace tovo.Items;

/// <summary>Proposes the owned items, and for the rest the sold ones, that reach the amount on its slider.</summary>
public abstract partial class ItemsAmountWindow : View
{
    private const int NoGoldLimit = -1;

    private ScrollView scrollView = null!;
    private List<Item> myResourceItems = [];
    private List<Item> storeResourceItems = [];
    private ItemsArranger? myArranger;
    private ItemsArranger? storeArranger;
    private ItemsArranger.Arrangement myArrangement = new();
    private ItemsArranger.Arrangement storeArrangement = new();
    private string localizedResourceTitle = "";
    private string resourceIconSprite = "";
    private bool _isChosen;
    /// <summary>
    /// Gold at the last proposal, which FollowGold compares with the present gold.
    /// </summary>
    private long _gold;

    /// <summary>The shortfall: an opener sets it before every opening.</summary>
    public uint selectedQuantity { get; set; }

    protected UIMoreItemsSlider moreItemsSlider { get; private set; } = null!;
    protected Label noItemsLabel { get; private set; } = null!;
    protected Node noItems { get; private set; } = null!;

    protected static ItemsHandler Items => Game.Instance.Items;

    /// <summary>
    /// What the picked items really give, which can lie above or below the amount asked for.
    /// </summary>
    private uint Total => myArrangement.TotalQuantity + storeArrangement.TotalQuantity;

    protected static uint Worth(List<Item> owned) => Capped(owned.Sum(item => item.Quantity * item.Amount));

    /// <summary>
    /// The top is int.MaxValue rather than uint.MaxValue, so that a result can also be cast to int,
    /// as the gold budget is.
    /// </summary>
    protected static uint Capped(long amount) => (uint)Math.Clamp(amount, 0, int.MaxValue);

    /// <summary>Calls <see cref="ShowAmounts"/> with what there is now.</summary>
    protected abstract void Propose();

    protected override void OnEnabled()
    {
        Propose();
        WhileEnabled(GameManager.OnRefreshPlayerItems.Subscribe(ProposeAnew));
        KeepUpToDate(FollowGold);
    }

    /// <param name="extra">Sought on top of the slider's starting amount.</param>
    protected void ShowAmounts(
        List<Item> owned,
        List<Item> sold,
        QuantityRange range,
        (string Title, string Icon, string Question) subject,
        uint extra = 0
    )
    {
        (myResourceItems, storeResourceItems, _gold) = (owned, sold, Game.Instance.GoldAmount);
        // ItemsArranger needs the largest quantity first, because its search for a start item
        // walks down the sizes.
        myArranger = new ItemsArranger([.. owned.OrderByDescending(item => item.Quantity)], isBuy: false);
        storeArranger = new ItemsArranger([.. sold.OrderByDescending(item => item.Quantity)], isBuy: true);
        (localizedResourceTitle, resourceIconSprite) = (subject.Title, subject.Icon);
        noItems.SetActive(range is { MaxValueItems: 0, MaxValueGold: 0 });
        // This already raises OnSliderChanged and so runs ComputeList, which is why both arrangers
        // must exist by now.
        var start = moreItemsSlider.SetAsQuantity(OnUseBuyClick, range, subject.Icon, subject.Title, subject.Question);
        ComputeList(start > 0 ? start + extra : 0);
        // Has to come last, since the slider's event during setup has marked the amount as chosen.
        _isChosen = false;
    }

    protected override void OnDisabled() => selectedQuantity = 0;

    // At once, so that no click pays for an amount whose price does not show yet.
    private void OnSliderChangedValue(uint value)
    {
        ComputeList(value);
        _isChosen = true;
    }

    private void OnMinusSliderPressed(uint incrementValue)
    {
        var (reference, items) =
            storeArrangement.Steps.Length > 0
                ? (storeArrangement, storeResourceItems)
                : (myArrangement, myResourceItems);
        // At least one whole item goes, bought ones first. With a single item of 5,000 and a step
        // of 500, asking for 4,500 would only pick the same item again, so 5,000 is taken off and
        // the list becomes empty.
        var step = reference.Steps is [var first, ..] ? ItemOf(first, items).Quantity : 0;
        ComputeList(Capped((long)Total - Math.Max(incrementValue, step)));
        _isChosen = true;
    }

    // An amount that the player has chosen stays, and may now come from other items.
    private void ProposeAnew()
    {
        if (moreItemsSlider.IsInUse)
            return;
        // Read before Propose, which overwrites both.
        var (wasChosen, amount) = (_isChosen, Total);
        Propose();
        if (!wasChosen)
            return;
        ComputeList(amount);
        _isChosen = true;
    }

    // It limits what the shop can add.
    private void FollowGold()
    {
        if (_gold != Game.Instance.GoldAmount)
            ProposeAnew();
    }

    /// <summary>
    /// Owned items come first and the shop only fills the gap: if 1,200 is asked and the owned
    /// items give 1,000, the shop is asked for 200. An amount of 0 empties both arrangements.
    /// </summary>
    private void ComputeList(uint amount)
    {
        myArrangement = amount > 0 ? myArranger!.GetArrangement(amount, NoGoldLimit) : new();
        storeArrangement =
            myArrangement.TotalQuantity < amount
                ? storeArranger!.GetArrangement(
                    amount - myArrangement.TotalQuantity,
                    (int)Capped(Game.Instance.GoldAmount)
                )
                : new();

        scrollView.Content.DestroyChildren();
        AddRows(storeArrangement, storeResourceItems, isBuy: true);
        AddRows(myArrangement, myResourceItems, isBuy: false);
        scrollView.ScrollToStart();
        moreItemsSlider.UpdateResults(storeArrangement.TotalPrice, Total);
    }

    private void AddRows(ItemsArranger.Arrangement arrangement, List<Item> items, bool isBuy)
    {
        foreach (var step in arrangement.Steps)
            ItemOf(step, items).SetItemForPreview(UIItem.PreviewRow().In(scrollView.Content), step.AmountUsed, isBuy);
    }

    /// <summary>
    /// Throws when the id is missing, so an arrangement must be paired with the list its arranger
    /// was built from.
    /// </summary>
    private static Item ItemOf(ItemsArranger.Step step, List<Item> items) =>
        items.First(item => item.IntegerId == step.ItemId);

    // The proposal follows the player's gold while he is asked.
    private void OnUseBuyClick(uint amount)
    {
        var (used, bought, total) = (Pairs(myArrangement), Pairs(storeArrangement), (int)Total);
        GoldSpending.Confirm(
            moreItemsSlider.totalCost,
            () =>
                GameManager.Instance.BuyAndUseAmountItems(
                    used,
                    bought,
                    total,
                    localizedResourceTitle,
                    resourceIconSprite,
                    leave: Leave
                )
        );
    }

    private void Leave()
    {
        // Another window may have come to the front by then, and that one must not be closed.
        if (UIWindow.current == Node)
            UIWindow.GoBack();
    }

    private static KeyValuePair<int, uint>[] Pairs(ItemsArranger.Arrangement arrangement) =>
        [.. arrangement.Steps.Select(step => KeyValuePair.Create(step.ItemId, step.AmountUsed))];
}
