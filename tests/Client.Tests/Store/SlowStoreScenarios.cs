/*
 * Presses store buttons again while the server's reply is held back, and checks that this neither
 * repeats a request nor charges twice. Most scenarios bring up a screen, note the gold and hand
 * the button and its route to Impatiently, which does the tapping and compares client and server.
 * Impatiently expects a single request for its route in the whole game, so a scenario can use it
 * once per route. It also presses Escape, so a screen needed again has to be reopened.
 */
using Zund.LocalServer;
using Zund.LocalServer.Store;

namespace Zund.Client.Tests.Store;

/// <summary>The store's journeys for an impatient player whose replies come late.</summary>
public class SlowStoreScenarios
{
    private static Game State => Game.Instance;

    [Scenario]
    public void APackIsPaidForOnce()
    {
        using var game = Play.From(Saves.NewPlayer).OpenStore("StoreTabGold").Tap("$0.99");
        var gold = State.GoldAmount;

        Impatiently(game, "BillingBuy", "validateTransaction");
        Assert.Equal(gold + 200, State.GoldAmount);
        Assert.False(IAPStoreManager.Instance.IsTransactionInProgress);
    }

    /// <summary>
    /// The chest can be reached from three places, and second is the extra tap that some of them
    /// need.
    /// </summary>
    [Scenarios]
    [InlineData("HudSubscription")]
    [InlineData("Store", "StoreTabSubscriptions")]
    [InlineData("HudSubscription", "PackMore")]
    public void TheChartersChestIsCollectedOnce(string first, string? second = null)
    {
        using var game = Play.From(Saves.Midgame).BuyPack(52).Wait(4).Tap(first);
        // Read after the charter is bought, so that the 200 checked below comes from the chest and
        // not from the purchase.
        var gold = State.GoldAmount;
        if (second != null)
            game.Tap(second);

        Impatiently(game, "PackCollect", "collectDailySubscription");
        Assert.Equal(gold + 200, State.GoldAmount);
        game.ShouldNotShow("HudSubscription");
    }

    [Scenario]
    public void EachFreeRewardIsAskedForOnce()
    {
        using var game = Play.From(Saves.Maxed).ReceiveFriendGold(2).Wait(125);

        Impatiently(game.OpenStore("StoreTabDailyDeals"), "Collect", "collectDailyBonus");
        Impatiently(game.UnfoldOffers().Tap("Secret Gift"), "Collect Button", "collectSecretGift");
        game.OpenMore("MoreMenuCoupons").Type("CouponPlaceholder", "fullgranary");
        Impatiently(game, "CouponRedeem", "couponsHandler.validate");
        Impatiently(game.UnfoldOffers().Tap("Friend Gold"), "FriendGoldCollectAll", "collectGoldReceived");
        game.TapBuilding(BuildingsTypes.GOLD_MINE).Tap("Details");
        Impatiently(game, "FriendGoldGiftAll", "sendGold");
    }

    [Scenario]
    public void TheShopsChargeOnce()
    {
        using var game = Play.From(Saves.Maxed);
        var (gold, item) = (State.GoldAmount, State.Items.GetStoreItem("11")!);

        game.OpenMore("MoreMenuGoldShop").Wait(1).Tap(item.GetTitle());
        Impatiently(game, "Buy", "storeItemsHandler.purchaseItem");
        Impatiently(OpenMarket(game), "BlackMarketRefresh", "blackMarketHandler.refresh");
        // The price is read after the refresh, which can change the offers, and before the
        // purchase. The total below contains no refresh cost, so this first refresh has to be
        // free.
        var price = State.BlackMarketItem[0].GoldCost;
        Impatiently(OpenMarket(game), "GetItem", "blackMarketHandler.purchaseItem");
        Assert.Equal(gold - item.GoldCost - price, State.GoldAmount);
    }

    [Scenarios]
    [InlineData(false)]
    [InlineData(true)]
    public void ImpatientClicksBuyAndUseNothingThatLiesBehind(bool onSlowLink)
    {
        using var game = Play.From(Saves.Maxed);
        var (gold, item) = (State.GoldAmount, State.Items.GetStoreItem("11")!);
        game.OpenMore("MoreMenuGoldShop").Wait(1).Tap(item.GetTitle());
        (onSlowLink ? game.OnSlowLink(0.8) : game).TapImpatiently("Buy");
        game.Wait(3).ShouldNotShow("Buy").ShouldRecover().ShouldAgreeWithServer();
        Assert.Equal(gold - item.GoldCost, State.GoldAmount);

        // The repeated taps on Use must neither use a second item nor open the amount entry of
        // whatever lies behind the closed window.
        game.Tap("Items").Tap(item.GetTitle()).TapImpatiently("Use").Wait(3).ShouldNotShow("Amount Field");
        Assert.Single(game.Sent("useItem"));
    }

    [Scenario]
    public void ImpatientClicksOnAPriceDoNotPayIt()
    {
        using var game = Play.From(Saves.Midgame).OpenStore("StoreTabDailyDeals").Wait(1);

        // The first tap opens the payment window, and the later ones, 0.6 apart, fall while it is
        // coming up. It must still be open afterwards, with nothing paid.
        game.TapImpatiently("$1.99", apart: 0.6).ShouldShow("BillingBuy");

        Assert.Empty(game.Sent("validateTransaction"));
    }

    [Scenario]
    public void TheBlackMarketCatchesUpAfterARefusalAndAfterALostReply()
    {
        using var game = OpenMarket(Play.From(Saves.Maxed));
        var gold = State.GoldAmount;
        // The count is changed on the server alone, so the client still takes its next refresh for
        // free and is refused. After that it must no longer show the refresh as free.
        game.Server.With(player => player.Get<BlackMarketArea.Market>().Refreshes = 3);

        game.Tap("BlackMarketRefresh").ShouldShow("ActionNotCompleted").Escape().Wait(1).ShouldNotShow("Free");
        game.Server.Lags = true;
        // The refused refresh was the first request, so a count of 2 means that the new one has
        // reached the server. The restart then loses its reply, though not its effect.
        game.Tap("BlackMarketRefresh").WaitUntil(() => game.Sent("blackMarketHandler.refresh").Count == 2);
        game.Server.Restart();
        game.Server.Lags = false;
        OpenMarket(game.ShouldRecover().ShouldAgreeWithServer()).Tap("BlackMarketRefresh").Wait(1);
        // The refused refresh costs nothing. The one whose reply was lost and the one after it
        // cost 60 and 80, so 140 is gone in all.
        Assert.Equal(gold - 60 - 80, State.GoldAmount);
    }

    private static Play OpenMarket(Play game) =>
        game.TapBuilding(BuildingsTypes.BLACK_MARKET).Wait(1).Tap("Info").Wait(1);

    /// <summary>Taps twice and presses Escape before the reply comes.</summary>
    private static void Impatiently(Play game, string button, string route)
    {
        // Press and release are separate so that the pointer's position can be noted on the button
        // and the lag begun before the click takes effect. The second tap goes to that point,
        // whatever lies there by then.
        game.Wait(1.5).Press(button);
        var point = Zund.Engine.Pointer.Position;
        game.Server.Lags = true;
        game.Release().Frames(2).TapAt(point).Wait(0.5).Escape().Wait(1);
        game.Server.Lags = false;
        // The wait lets the delayed reply arrive before client and server are compared.
        game.Wait(4).ShouldRecover().ShouldAgreeWithServer();
        // Fails when no request was sent as well as when there were two, so a tap that missed the
        // button cannot pass.
        Assert.Single(game.Sent(route));
    }
}
