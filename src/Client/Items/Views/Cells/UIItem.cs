/*
 * Fills one row of an item list and turns taps on its buttons into game actions. Items push texts,
 * button states and callbacks in through the setters; where a row has no such button or cost
 * label, its setter does nothing. Using and buying share one path: a gold check where gold is
 * spent, then the amount slider or a count of one, then a private callback that passes the count
 * to GameManager. These actions read Item without a null check, so it must be set first. Showing
 * the row refreshes its new-item marker, and hiding it marks the item as seen.
 */
namespace tovo.Items;

/// <summary>A list row for one item. The item's kind fills it and picks its buttons; the row carries the actions out.</summary>
public partial class UIItem : View, IItemCell
{
    private Label title = null!;
    private Label description = null!;
    private Label amount = null!;
    private IconSlot icon = null!;
    private Node notificationIndicator = null!;
    private Node extraItemsContainer = null!;
    private Button? useButton;
    private Button? infoButton;
    private Button? goToStoreButton;
    private Node? _costGroup;
    /// <summary>
    /// The last state asked for through SetUseButtonState, kept so that a later change of OnUse can
    /// apply it again. It is recorded only if the row has a use button, because a null-conditional
    /// call skips its argument.
    /// </summary>
    private bool _offersUse;

    protected Button? purchaseButton;
    protected Label? itemCost;

    /// <summary>Hears the item's id after every tap on Use.</summary>
    public Listeners<string> OnUseEvent { get; } = new();

    public Item? Item
    {
        get;
        set
        {
            field = value;
            icon.Frame.SpriteName = IconSlot.FrameOf(value?.Rarity ?? ItemRarity.None);
            RefreshNotifier();
        }
    }
    public ItemKind ItemKind { get; set; }

    /// <summary>What a speed-up that is used from this row applies to.</summary>
    public QueueTimer? Timer { get; set; }

    public Action? OnUse
    {
        private get;
        set
        {
            field = value;
            // The button needs both an offer and a handler, and these may arrive in either order,
            // so a new handler has the state worked out again.
            SetUseButtonState(_offersUse);
        }
    }
    public Action? OnPurchase { private get; set; }
    public Action? OnInfo { private get; set; }
    public Action? OnGoToStore { private get; set; }

    private static GameManager Manager => GameManager.Instance;
    /// <summary>
    /// Whole units the player's gold pays for: 1000 gold at a cost of 300 gives 3. The floor of 1
    /// keeps a cost of zero from dividing by zero.
    /// </summary>
    private long Affordable => Game.Instance.GoldAmount / Math.Max(1, Item!.GoldCost);

    public void SetTitle(string text) => title.Text = text;

    public void SetDescription(string text) => description.Text = text;

    public void SetIcon(string spriteName) => icon.Icon.SpriteName = spriteName;

    public void SetAmount(string text) => amount.Hidden(false).Text = text;

    public void SetCost(string text) => itemCost?.Text = text;

    public void SetCostVisible(bool on) => _costGroup?.SetActive(on);

    public void SetSpecialLabel(string text) => icon.Effect = text;

    /// <summary>
    /// Writes the same text as SetSpecialLabel, so the later of the two calls wins.
    /// </summary>
    public void SetSpecialLabelBig(string text) => icon.Effect = text;

    public void SetContents(IReadOnlyDictionary<Item, int> contents)
    {
        extraItemsContainer.SetActive(contents.Count > 0);
        IconValueAmount.Fill(extraItemsContainer, contents);
    }

    // A kind that cannot be used binds nothing, and then gets no button.
    public void SetUseButtonState(bool on) => useButton?.SetActive((_offersUse = on) && OnUse != null);

    public void SetBuyButtonState(bool on) => purchaseButton?.SetActive(on);

    public void SetInfoButtonState(bool on) => infoButton?.SetActive(on);

    public void SetGoToStore(bool on)
    {
        SetInfoButtonState(!on);
        SetBuyButtonState(!on);
        // Turning the store button off brings the use button back only if OnUse is bound.
        SetUseButtonState(!on);
        goToStoreButton?.SetActive(on);
    }

    public void RefreshNotifier() =>
        notificationIndicator.SetActive(Item != null && GameManager.RecentItems.ContainsKey(Item.IntegerId));

    public void MarkItemAsSeen()
    {
        if (Item != null && GameManager.RecentItems.ContainsKey(Item.IntegerId))
            GameManager.MarkItemAsSeen(Item.IntegerId);
        RefreshNotifier();
    }

    public void UseItem()
    {
        var item = Item!;
        ItemFeedback.PlayUseSound(item);
        // Owning 7 with a limit of 5 per use opens the slider up to 5; owning 1 skips the slider
        // and uses it at once.
        var most = Math.Min(item.Amount, item.MostOfUse);
        if (item.CanUseMultiple && most > 1)
            AskAmount(most, isBuy: false, OnUseOverlayClick);
        else
            Use(1);
        // Runs as soon as the slider has been requested, without waiting for its confirmation. The
        // local variable keeps the id that of the tapped item.
        OnUseEvent.Invoke(item.Id);
    }

    public virtual void BuyItem()
    {
        SoundManager.Instance.PlayStoreAccessSound();
        // The check covers the price of one unit. The slider then ends at the smaller of two
        // limits: gold for 3 and a MostToGet of 2 gives 2.
        if (Manager.CheckIfEnoughGoldAvailable(Item!.GoldCost))
            AskAmount(Math.Min(Affordable, Item.MostToGet), isBuy: true, OnBuyOverlayClick);
    }

    public void BuyAndUseItem()
    {
        ItemFeedback.PlayUseSound(Item!);
        if (!Manager.CheckIfEnoughGoldAvailable(Item!.GoldCost))
            return;
        // Here the limit per use caps the slider instead of MostToGet, since what is bought is
        // used at once.
        if (Item.CanUseMultiple)
            AskAmount(Math.Min(Affordable, Item.MostOfUse), isBuy: true, OnBuyAndUseOverlayClick);
        else
            OnBuyAndUseOverlayClick(1);
    }

    protected override void OnEnabled() => RefreshNotifier();

    protected override void OnDisabled() => MarkItemAsSeen();

    private void AskAmount(long most, bool isBuy, Action<uint> confirmed) =>
        Manager.uiScripts.uiBuyUserItemOverlay.ShowItemSliderOverlay(Item!, (uint)most, confirmed, isBuy);

    private void Use(uint count)
    {
        ItemFeedback.TryToAnimateCollect(Item!, useButton, count);
        Manager.UseItem(Item!, count, Timer);
    }

    private void OnUseOverlayClick(uint count)
    {
        Use(count);
        MarkItemAsSeen();
    }

    /// <summary>
    /// The total is the unit price times the count, so 3 at 300 asks for 900. The purchase itself
    /// waits in the lambda, which reads Item when it runs.
    /// </summary>
    private void OnBuyOverlayClick(uint count) =>
        GoldSpending.Confirm(Item!.GoldCost * count, () => Manager.BuyItem(Item, count));

    private void OnBuyAndUseOverlayClick(uint count) =>
        GoldSpending.Confirm(Item!.GoldCost * count, () => Manager.BuyAndUseItem(Item, count, Timer));
}
