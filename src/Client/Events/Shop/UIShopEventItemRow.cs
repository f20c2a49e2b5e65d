/*
 * Shows one offer with its goods, a cell for each token cost, the trades left and the trade
 * button. Init fills a new row, and UpdateAllTokens later rereads the owned tokens without
 * rebuilding it. A trade goes to GameManager, whose forced reload after the reply replaces the
 * rows of an open window.
 */
namespace tovo.Events;

/// <summary>One offer of a token shop.</summary>
public sealed class UIShopEventItemRow : View
{
    private readonly List<UIShopTokenDetails> _cloneScript = [];
    private Node tokensGrid = null!;
    private IconSlot tradeItemSprite = null!;
    private Label _title = null!;
    private Button tradeButton = null!;
    private Label quantityRemainingLabel = null!;
    private ShopItemDetails currentShopItem = null!;
    private Item? tradeItem;
    private int _remainingTrades;

    /// <summary>
    /// TrueForAll holds for an empty list, so an offer without token costs depends on the remaining
    /// trades alone.
    /// </summary>
    private bool CanTrade => _remainingTrades > 0 && _cloneScript.TrueForAll(cell => cell.IsCovered);

    public void Init(ShopItemDetails offer, bool availableForPurchase)
    {
        // The first state of the button comes from the window's own token counts; from the first
        // UpdateAllTokens on, CanTrade decides.
        var items = Game.Instance.Items;
        (currentShopItem, tradeButton.Interactable) = (offer, availableForPurchase);
        foreach (var cost in offer.Tokens)
        {
            var cell = Node.With<UIShopTokenDetails>("Token").In(tokensGrid);
            cell.Init(items.GetTokenDefinition(cost.ID), cost.Amount);
            _cloneScript.Add(cell);
        }
        // The row pictures just the first of the goods. If there is none or its id is unknown,
        // tradeItem stays null and a tap shows no tooltip.
        if (offer.Items is [var goods, ..] && (tradeItem = items.GetItem(goods.ID)) != null)
        {
            // A single piece passes null, so no amount of 1 is handed to the slot.
            tradeItemSprite.Show(tradeItem, goods.Amount > 1 ? goods.Amount : null);
            _title.Text = tradeItem.GetTitle();
        }
        ShowRemaining(offer.Limit - offer.Purchases);
    }

    public void UpdateAllTokens()
    {
        // The cells go first, because CanTrade compares the counts that they have just reread.
        _cloneScript.ForEach(cell => cell.UpdateTokens());
        tradeButton.Interactable = CanTrade;
    }

    public void OnShowTradeItemInfo()
    {
        if (tradeItem != null)
            GameManager.Instance.uiScripts.UiTooltipModal.Show(tradeItemSprite.Node.Position, tradeItem);
    }

    protected override Node Build() =>
        Theme.CardRow(
            tradeItemSprite = Theme.Slot().OnTap(OnShowTradeItemInfo),
            Ui.Column(8, _title = Theme.Strong(), tokensGrid = Ui.Row(Theme.SmallGap)).Grow(),
            Ui.Column(
                    4,
                    tradeButton = Theme.Button("ShopEventTrade", Trade).Spending().Small(),
                    quantityRemainingLabel = Theme.Caption().OneLine().Centered()
                )
                .Width(220)
        );

    private void Trade()
    {
        if (!CanTrade)
            return;
        GameManager.Instance.ShopEventTrade(currentShopItem.EventID, currentShopItem.ID);
        // The row counts the trade without waiting for the reply. The offer's own Purchases
        // changes only on acceptance, and a rebuilt row starts from that number again.
        ShowRemaining(_remainingTrades - 1);
        UpdateAllTokens();
    }

    private void ShowRemaining(int trades)
    {
        // A limit of 5 with 7 purchases gives 0, not -2.
        _remainingTrades = Math.Max(0, trades);
        quantityRemainingLabel.Text = Localization.Get(
            "ShopEventItemLimit",
            ("QUANTITY", Utils.FormatNumber(_remainingTrades))
        );
    }
}
