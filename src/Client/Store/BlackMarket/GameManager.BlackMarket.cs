namespace tovo.Core;

public partial class GameManager
{
    /// <param name="position">The server's name for the offer's place.</param>
    public void BuyBlackMarketItem(Item item, int price, string position) =>
        PayAtBlackMarket(
            response => m_RequestManager.PurchaseBlackMarketItem(response, item.IntegerId, price, position),
            uiScripts.blackMarket.OnItemListRefresh,
            bought: item
        );

    /// <param name="count">The refreshes used so far, by which the server knows that the price shown is its own.</param>
    public void RefreshBlackMarketItem(int count, Action? onComplete) =>
        PayAtBlackMarket(response => m_RequestManager.RefreshBlackMarketItem(response, count), onComplete);

    public void RequestNewBlackMarketItem(bool inBackground, Action? onComplete = null) =>
        Server.Ask(
            this,
            m_RequestManager.RequestNewBlackMarketItem,
            accepted: reply => LoadBlackMarket(reply.GetValue("blackMarket")),
            refused: refusal => Log.Warning("The black market sent no offer: {Reason}", refusal.Message.AsText()),
            answered: _ => onComplete?.Invoke(),
            loader: !inBackground
        );

    private void PayAtBlackMarket(Func<Response, IEnumerator> request, Action? onComplete, Item? bought = null) =>
        Server.Ask(
            this,
            request,
            accepted: reply =>
            {
                LoadBlackMarket(reply.GetValue("blackMarket"));
                if (bought != null)
                    ToastItems("ItemsGetMessageConfirmation", bought, 1);
                onComplete?.Invoke();
            },
            refused: refusal =>
            {
                // An offer that the server no longer has would be refused until midnight.
                UIGeneralModal.InformOfRefusal(refusal);
                RequestNewBlackMarketItem(inBackground: true, onComplete);
            },
            once: nameof(PayAtBlackMarket)
        );

    /// <summary>Besides "refreshes", the object maps each position of the market to the id of the item on offer there.</summary>
    private static void LoadBlackMarket(JsonNode? market)
    {
        if (market == null)
            return;
        var game = Game.Instance;
        var candidates = game.Items.GetBlackMarketItems();
        game.BlackMarketRefreshesCount = market.UInt("refreshes", game.BlackMarketRefreshesCount);
        (game.BlackMarketItem, game.BlackMarketDay) = ([], game.CurrentUtcTime.Date);
        foreach (var (position, itemId) in market.Members())
        {
            if (
                !Enum.IsDefined(typeof(BlackMarketPosition), position)
                || candidates.Find(item => item.Id == itemId.AsText()) is not { } offer
            )
                continue;
            offer.blackMarketPosition = Enum.Parse<BlackMarketPosition>(position);
            game.BlackMarketItem.Add(offer);
        }
    }
}
