/*
 * Covers what a player holds over several days: subscriptions with daily chests, the charter, VIP
 * time and the black market, along with the confirmation of large purchases. The scenarios read
 * the gold or points, act through the windows and compare with the exact sum expected. Days pass
 * by minimising and logging in again, or by a jump of the clock. Some change the player's state on
 * the local server first and then have the client fetch or receive it.
 */
using Zund.LocalServer.Store;

namespace Zund.Client.Tests.Store;

public class MembershipScenarios
{
    /// <summary>
    /// The pack id given to BuyPack, whose card is found by the title "PackSteward".
    /// </summary>
    private const int Steward = 51;

    private static Game State => Game.Instance;

    [Scenario]
    public void ASubscriptionGivesABuilderAndOneChestADay()
    {
        using var game = Play.From(Saves.Midgame);
        game.OpenStore("StoreTabSubscriptions").Tap("Subscription Info").Tap("Buy").Pay().Wait(4).ShouldRecover();
        Assert.True(State.Perks.IsPerkAvailable("secondBuilder"));

        // Read after the purchase, so the sums below count only chests: 200, 400 and 600 for three
        // days.
        var gold = State.GoldAmount;
        game.UnfoldOffers()
            .Tap("HudSubscription")
            .Tap("PackCollect")
            .ShouldSound("Reward")
            .ShouldShow("Success!")
            .Wait(2)
            .ShouldNotShow("HudSubscription");
        Assert.Equal(gold + 200, State.GoldAmount);

        // A day away makes a new chest ready. It is collected from the store card this time, and
        // on the third day from the subscription's details.
        game.Minimise(TimeSpan.FromDays(1)).LogIn().ShouldRecover().Wait(2).ShouldShow("HudSubscription");
        game.OpenStore("StoreTabSubscriptions")
            .Tap("PackCollect")
            .ShouldSound("Reward")
            .Wait(2)
            .ShouldAgreeWithServer();
        Assert.Equal(gold + 400, State.GoldAmount);

        game.Minimise(TimeSpan.FromDays(1)).LogIn().ShouldRecover().Wait(2).OpenStore("StoreTabSubscriptions");
        game.Tap("Subscription Info").Tap("PackCollect").ShouldSound("Reward").Wait(2).ShouldAgreeWithServer();
        Assert.Equal(gold + 600, State.GoldAmount);
    }

    [Scenario]
    public void ChestsOfAWeekAwayWaitInTheTreasuryAndAreReported()
    {
        using var game = Play.From(Saves.Midgame);
        // Bought but not collected, so the chest of the first day is among those left to wait.
        game.OpenStore("StoreTabResources").Tap("Buy", beside: "PackMineTitle").Pay().Wait(4).ShouldRecover();
        var gold = State.GoldAmount;
        game.Minimise(TimeSpan.FromDays(7)).LogIn().ShouldRecover();
        // Seven days away bring 7 × 200 = 1,400 gold at login without a tap, the same sum the
        // report must show.
        Assert.Equal(gold + 7 * 200, State.GoldAmount);
        game.OpenReports().Tap("PackMine").Wait(1).ShouldShow("DailyTasksReportSubtitle", "1,400");
        // The current day's chest is not part of that sum and must still be there to collect,
        // making 8 × 200 = 1,600.
        game.ShouldRecover().OpenStore("StoreTabResources").Tap("PackCollect").Wait(2).ShouldAgreeWithServer();
        Assert.Equal(gold + 8 * 200, State.GoldAmount);
    }

    [Scenario]
    public void AHeldStipendCountsDownOnItsCard()
    {
        using var game = Play.From(Saves.Midgame).BuyPack(Steward);
        game.OpenStore("StoreTabSubscriptions").Wait(2).ShouldShow("PackSteward", " left");
        game.Tap("PackCollect", beside: "PackSteward").ShouldSound("Reward").Wait(2).ShouldAgreeWithServer();
    }

    [Scenario]
    public void ANewcomerIsLedToTheCharterWhichHeCancelsAndResumes()
    {
        using var game = Play.From(Saves.NewPlayer).Wait(3);
        game.UnfoldOffers()
            .Tap("HudSubscription")
            .Tap("StoreTabSubscriptions")
            .Wait(2)
            .Tap("autoRenewableSubscriptionOneWeekFree")
            .Pay();
        // With the charter held, the same HUD button opens its pack instead of leading to the
        // store.
        game.Wait(4).ShouldRecover().Tap("HudSubscription").Tap("PackMore").ShouldShow("x60");
        game.Tap("SubscriptionUnsubscribe");
        // Cancelling only stops the renewal. The days already paid for remain, hence the 30 days
        // left checked below.
        game.Tap("SubscriptionManage").Tap("BillingCancelSubscription").Tap("Close").ShouldShow("You have canceled");

        game.ShouldRecover()
            .Tap("HudSubscription")
            .ShouldShow("Days left: 30")
            .Tap("autoRenewableSubscriptionReSubscribe");
        game.Tap("BillingResume")
            .Tap("Close")
            .Tap("HudSubscription")
            .ShouldNotShow("autoRenewableSubscriptionReSubscribe");
    }

    [Scenario]
    public void ALargePurchaseInTheGoldShopAsksFirst()
    {
        using var game = Play.From(Saves.Maxed);
        var item = State.Items.GetStoreItem("104")!;
        // Whole division plus one gives the smallest amount costing more than 5,000. At a cost of
        // 300 that is 5000 / 300 + 1 = 17, or 5,100 gold.
        var (owned, gold, amount) = (State.Items.GetItemsNoOwned("104"), State.GoldAmount, 5000 / item.GoldCost + 1);
        game.OpenMore("MoreMenuGoldShop").Wait(1).Tap("ItemsTabSpeedUps").Wait(1).Tap(item.GetTitle());
        game.Type("Amount Field", $"{amount}").Tap("Buy").ShouldShow("GoldSpendConfirmationPopupText");
        game.Tap("Cancel").Wait(1);
        // Cancelling must keep the typed amount as well as the gold, because the purchase below
        // goes on from the same dialog.
        Assert.Equal(($"{amount}", gold), (game.Find<TextField>("Amount Field").Text, State.GoldAmount));

        game.Tap("Buy").Tap("Ok").Wait(1).ShouldAgreeWithServer();
        Assert.Equal(
            (owned + amount, gold - amount * item.GoldCost),
            (State.Items.GetItemsNoOwned("104"), State.GoldAmount)
        );
    }

    [Scenario]
    public void VipIsSwitchedOnByAnItemAndEarnsThePointsItPromises()
    {
        using var game = Play.From(Saves.Midgame);
        game.Tap("Header Vip")
            .Tap("VipActivateButton")
            .Wait(1)
            .ShouldShow("24 Hours")
            .Tap("Use", beside: "VIP Time (24 Hours)")
            .Wait(2)
            .Tap("Close")
            .ShouldShow("VIPActiveButton", "Time left: 23:59:");
        Assert.True(State.VipState.Value!.IsActive);
        // A header icon left grey would still show VIP as switched off.
        Assert.DoesNotContain(
            UIManager.Instance.GameHeader.Node.FindDeep("Header Vip")!.GetAllInChildren<Image>(),
            icon => icon.Grey
        );

        var points = State.VipState.Value.Points;
        // The promise is made for tomorrow, so one day passes and the login must add exactly those
        // 60 points.
        game.ShouldShow("Come back tomorrow for 60 points.").Escape().Minimise(TimeSpan.FromDays(1)).LogIn();
        Assert.Equal((points + 60, 2u), (State.VipState.Value.Points, State.VipState.Value.DaysInARow));
    }

    [Scenario]
    public void TheBlackMarketRefreshesOnceForFreeAndSellsEachOfferOnce()
    {
        using var game = Play.From(Saves.Maxed);
        var gold = State.GoldAmount;
        game.TapBuilding(BuildingsTypes.BLACK_MARKET)
            .Wait(1)
            .Tap("Info")
            .Wait(1)
            .ShouldShow("Free")
            .Tap("BlackMarketRefresh")
            .Wait(1)
            .ShouldNotShow("Free");
        Assert.Equal(gold, State.GoldAmount);
        // The second refresh is no longer free. Its price of 20 appears in the sum below, next to
        // the cost of the offer.
        game.Tap("BlackMarketRefresh").Wait(1);

        // Chosen after both refreshes, since a refresh may replace the offers.
        var offer = State.BlackMarketItem.MinBy(item => item.GoldCost)!;
        var owned = State.Items.GetItemsNoOwned(offer.Id);
        game.Tap("GetItem", beside: offer.GetTitle()).Wait(1).ShouldAgreeWithServer();
        Assert.Equal(
            (gold - 20 - offer.GoldCost, owned + 1, 3),
            (State.GoldAmount, State.Items.GetItemsNoOwned(offer.Id), State.BlackMarketItem.Count)
        );
        game.WaitUntil(() => game.Shows(offer.Mention("ItemsGetMessageConfirmation", 1)));

        // A new day brings back the free refresh and fills the offers from the three left up to
        // four.
        game.Jump(TimeSpan.FromDays(1)).Wait(3).ShouldShow("Free");
        Assert.Equal(4, State.BlackMarketItem.Count);
    }

    [Scenario]
    public void TheBlackMarketShowsAlsoWhatTheBagHoldsEnoughOf()
    {
        const int vipPoints = 402;
        using var game = Play.From(Saves.Maxed).GiveItems(vipPoints, 9);
        game.Server.With(player =>
        {
            // Puts the item, of which the bag already holds nine, on sale directly in the server's
            // state.
            player.Get<BlackMarketArea.Market>().Offer["firstItem"] = vipPoints;
            // Sets the player one level lower and one point short of the level he had. Both values
            // on the right are worked out before either is assigned, so At still gets the old
            // level: from level 10 he goes to level 9 with the points for 10 less one.
            var vip = player.Get<Vip>();
            (vip.Level, vip.Points) = (vip.Level - 1, VipTable.Instance.PointsNeeded.At(vip.Level) - 1);
        });
        // The offer was changed behind the client's back, so it has to ask for the market again.
        GameManager.Instance.RequestNewBlackMarketItem(inBackground: true);
        game.Wait(1).TapBuilding(BuildingsTypes.BLACK_MARKET).Tap("Info").Wait(1).ShouldShow("vipPoints1");

        // The one point he lacked. With it the VIP items have no more use, and the offer must
        // disappear although the bag is unchanged.
        game.Escape().Server.With(player => player.Get<Vip>().AddPoints(1));
        game.Wait(1).TapBuilding(BuildingsTypes.BLACK_MARKET).Tap("Info").Wait(1).ShouldNotShow("vipPoints1");
    }
}
