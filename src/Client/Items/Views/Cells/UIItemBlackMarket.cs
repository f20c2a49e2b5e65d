/*
 * Shows a black-market offer and buys a single unit of it. SetOffer lets the item fill the common
 * parts of the row, then adds the prices and the slot name. A tap on the purchase button reaches
 * BuyItem, which passes through GoldSpending to Buy.
 */
namespace tovo.Items;

/// <summary>The row of a black-market offer, which is bought one at a time.</summary>
public sealed class UIItemBlackMarket : UIItem
{
    private Label previousItemCost = null!;
    private Node exclussiveContainer = null!;
    private Node _regularPrice = null!;

    /// <summary>The server's name for the offer's slot.</summary>
    public string blackMarketItemOrder { get; private set; } = "";

    public void SetOffer(Item offer)
    {
        offer.BasicSetup(this);
        // Runs first, so that the cost, buy button and purchase handler set below have the last
        // word.
        blackMarketItemOrder = $"{offer.blackMarketPosition}";
        exclussiveContainer.SetActive(offer.blackMarketIsExclussive);
        // The struck-out earlier price and the exclusive label take turns: exactly one of them is
        // active.
        _regularPrice.SetActive(!offer.blackMarketIsExclussive);
        previousItemCost.Text = Utils.FormatNumber(offer.blackMarketPreviousGoldCost);
        SetCost(Utils.FormatNumber(offer.GoldCost));
        SetBuyButtonState(true);
        OnPurchase = BuyItem;
    }

    /// <summary>
    /// Replaces the amount slider of the base row, since an offer has no count to choose.
    /// </summary>
    public override void BuyItem() => GoldSpending.Spend(Item!.GoldCost, Buy);

    protected override Node Build()
    {
        var card = base.Build();
        var strike = Ui.Box(Palette.Danger, 2).Height(4).Anchor(Align.Center).FillWidth().Rotate(6);
        WithButtons(
            _regularPrice = Theme.IconAmount("icon_coin", out previousItemCost, 40).With(strike).Align(Align.Center),
            exclussiveContainer = Theme.Pill(Theme.Strong("ExclusiveOffer").FontSize(28).Tint(Palette.Oak)),
            PurchaseButton("GetItem")
        );
        return card;
    }

    private void Buy() => GameManager.Instance.BuyBlackMarketItem(Item!, Item!.GoldCost, blackMarketItemOrder);
}
