/*
 * Follows store packs from the offers the server sends to the cards, tabs, HUD buttons and
 * promotions that show them. Many scenarios push a list of their own, built by Promo and sent by
 * Offer, and then let time pass to see cards expire, tabs give way or the promo button move on.
 * Others buy through the simulated billing and check stock limits, daily collections and the
 * tracking that was sent. Marks and notifications are checked through TabButton, mostly to see
 * that what the player has already looked at leaves none.
 */
using Zund.LocalServer;

namespace Zund.Client.Tests.Store;

public class PackStoreScenarios
{
    private static GameManager Manager => GameManager.Instance;
    private static UIStorePacks Store => Manager.uiScripts.uiStorePacks;

    [Scenario]
    public void TheGoldButtonLeadsToTheFeaturedPackAndItsMarksClear()
    {
        using var game = Play.From(Saves.NewPlayer).Wait(1);
        var dot = WindowGameOverlay.Instance.GoldButton.Node.GetAllInChildren<CounterBadge>().Single();
        Assert.Equal("1", dot.Label.Text);

        game.Tap("Store")
            .Wait(2)
            .ShouldShow("Founder's Hoard", "$4.99", "Time left: 02d 11:59", "One time only", "335%");
        // The tab in view has lost its mark, while the promos, not yet visited, keep theirs until
        // the tap below.
        Assert.False(TabButton(game, "StoreTabFeatured").HasNotification);
        Assert.True(TabButton(game, "StoreTabPromos").HasExclamation);
        game.Tap("StoreTabPromos")
            .Wait(1)
            .ShouldShow("Warlord's Arsenal", "Only 3 left!", "Never restocked")
            .Tap("StoreTabDailyDeals")
            .Tap("Collect")
            .ShouldSound("Reward")
            .Wait(2)
            .Tap("Close")
            .Wait(1);

        Assert.False(dot.Node.Active);
        // One entry per tab, in the order visited. A tab reported twice or opened unasked would
        // lengthen the list.
        Assert.Equal(
            ["Featured", "Promos", "Daily Deals"],
            game.Sent("trackingHandler.store").Select(body => body.Text("tab"))
        );
        game.Tap("Header Gold").ShouldShow("StoreTabFeatured").ShouldRecover();
    }

    [Scenario]
    public void ThePromoButtonOpensOnItsPackAndLeavesNoMark()
    {
        using var game = Play.From(Saves.NewPlayer);
        game.OpenStore("StoreTabPromos").Tap("Close").Wait(1);
        var promo = UIManager.Instance.EventPackButton;
        // The button shows one promo after another, so the loop waits until pack 104 has its turn.
        // It has no limit of its own and relies on that pack being among the promos.
        while (promo.promoPack!.ProductBackEndId != "104")
            game.Wait(20);
        game.UnfoldOffers().Tap("Promo Button").Wait(1);
        // Takes the first card found, which must be the pack the button was showing and not the
        // one that normally leads the list.
        var first = Stage.Find<UIRegularPromoPack>()!.Node.GetAllInChildren<Label>();
        Assert.Contains("Master Builder", first.Select(label => label.Text));
        game.Wait(2).Tap("Close").Wait(2);
        Assert.False(Store.HasExclamationMark());
    }

    [Scenario]
    public void AStoreOpenedOnTheMapLeavesNoButtonThere()
    {
        using var game = Play.From(Saves.NewPlayer).Wait(1).OpenMap();
        var button = WindowGameOverlay.Instance.GoldButton.Node;
        // The store is opened and closed over the map. Closing it must not bring back the gold
        // button, which belongs to the city.
        game.Tap("Header Gold").Wait(1).Escape().Wait(1);
        Assert.False(button.Active);
        game.Tap("City").Wait(1);
        Assert.True(button.Active);
    }

    [Scenario]
    public void AnOfferThatAppearsBeforeThePlayersEyesLeavesNoMark()
    {
        using var game = Play.From(Saves.Midgame).Wait(2);
        Assert.True(Store.HasExclamationMark());
        game.OpenStore().Wait(2);
        Assert.False(TabButton(game, "StoreTabFeatured").HasNotification);

        // Buying the featured pack brings the next one while its tab is open, so the player has
        // seen it and no mark may appear.
        game.Tap("$4.99").Pay().Wait(3).ShouldShow("Royal Coronation");
        Assert.False(TabButton(game, "StoreTabFeatured").HasNotification);
    }

    [Scenario]
    public void APromotionWithACloseButtonLeadsToItsDetails()
    {
        using var game = Play.From(Saves.NewPlayer).Wait(3);
        var (display, card) = (
            Manager.uiScripts.uiPromoDisplay,
            new Node("Card").Add(new UIPromoPack(isFullscreen: true))
        );
        display.ShowPromoPack("pack_founder", (IAPStoreProductAssetBundle)Play.Pack(101));
        // The same pack is put on a card of its own with a close button. Tapping for more must
        // then close the promotion and open the details.
        card.In(display.Node).Set("pack_founder", Play.Pack(101), showCloseButton: true);

        game.Wait(1).Tap("PackMore").Wait(1).ShouldNotShow("StoreSpecialOffer").ShouldShow("Founder's Hoard", "x10");
        game.ShouldRecover();
    }

    [Scenario]
    public void EveryPackHasItsPriceItsTextsAndItsArtwork()
    {
        using var game = Play.From(Saves.NewPlayer);
        foreach (var pack in Game.Instance.AllStorePacks.Values)
        {
            Assert.NotEmpty(MobileStore.Instance.GetProductPrice(pack.ProductId!));
            // Gold packs are checked for a price only; the texts and artwork below are asked of
            // the other sections.
            if (pack.StoreSection == StoreSection.GoldPacks)
                continue;
            game.Run(Manager.LoadAssetBundle(pack.BundleName, null));
            var (config, image) = PackArtwork.Of(pack.BundleName);
            // The title in the artwork's settings must agree with the localised one, whose key is
            // SpecialTitle with "Title" added.
            Assert.Equal(Localization.Get(pack.SpecialTitle + "Title"), config!.Title);
            Assert.NotEmpty(config.Description);
            Assert.NotNull(image);
        }

        var page = Ui.Stack();
        page.Add(new LoadAssetBundle("pack_mine", "image", page));
        game.Show(page).ShouldShow("[ASSET BUNDLE] image");
    }

    [Scenario]
    public void ACardFollowsItsOfferThroughPurchasesAndRenewals()
    {
        using var game = Play.From(Saves.NewPlayer);
        game.OpenStore("StoreTabPromos").Tap("Buy", beside: "Warlord's Arsenal").Pay().ShouldShow("Only 2 left!");

        // The same pack id is pushed again with five seconds to live, so the existing card has to
        // follow the new end.
        Offer(game, Promo(103, "pack_warlord", seconds: 5));
        game.Wait(6).ShouldNotShow("Buy");
        Assert.False(Play.Pack(103).IsAvailable);
        Offer(game, Promo(103, "pack_warlord", seconds: 600));
        // About 598 of the 600 seconds are left, or 09:58. The last digit is left open.
        game.Wait(1.5).ShouldShow("Buy", "Time left: 09:5");

        // Artwork that comes after the card has gone on to another pack.
        BundleManager.Instance!.DeleteKey("pack_hunter");
        // Both packs are set without a frame between them, so the hunter's artwork, no longer
        // stored, can only arrive once the card belongs to the builder. It must then be ignored.
        var card = Stage.Find<UIRegularPromoPack>()!;
        card.Set(new(Promo(106, "pack_hunter")));
        card.Set(new(Promo(104, "pack_builder")));
        game.Wait(1).ShouldShow("Master Builder").ShouldNotShow("Hunter's Kit");
    }

    [Scenario]
    public void TabsWithNothingToShowGiveWay()
    {
        using var game = Play.From(Saves.NewPlayer);
        game.OpenStore();
        // The pushed list replaces the old one, so the featured pack and the daily deals are gone
        // and their tabs with them.
        Offer(game, Promo(103, "pack_warlord"));
        game.ShouldShow("Warlord's Arsenal").ShouldNotShow("StoreTabFeatured").ShouldNotShow("StoreTabDailyDeals");
        // An empty list takes the promo tab away while it is open, and the selection must move to
        // one that still has something to show.
        Offer(game);
        Assert.True(TabButton(game, "StoreTabSubscriptions").IsSelected);

        // A request shows every tab, also the empty ones.
        game.Tap("Close").Wait(0.5);
        Store.SetTabs(StoreSection.GoldPacks, "2");
        // The empty promo tab can be tapped because of the request, but leaving the requested tab
        // ends the exception, so it disappears and the subscriptions take its place.
        game.Tap("Store").Tap("StoreTabPromos").ShouldNotShow("StoreTabPromos");
        Assert.IsType<UIStorePackWindowSubscriptions>(Assert.Single(Store.Node.GetAllInChildren<StoreTabView>()));
    }

    [Scenario]
    public void ThePrimeTimePackReplacesItsPlainTwinInTheEvening()
    {
        // Returns 20 seconds before the sixth hour, so the wait below crosses into prime time with
        // the store open. The pack of 1,200 must then give way to the one of 2,400.
        using var game = Play.From(Saves.NewPlayer).Minimise(TimeSpan.FromHours(6) - TimeSpan.FromSeconds(20)).LogIn();
        game.OpenStore("StoreTabGold").ShouldShow("1,200").Wait(20).ShouldShow("2,400", "×2").ShouldNotShow("1,200");
        Assert.Equal(1, TabButton(game, "StoreTabGold").NotificationCount);
    }

    [Scenario]
    public void EachHeldResourcePackIsCollectedOnceADay()
    {
        using var game = Play.From(Saves.NewPlayer);
        game.OpenStore("StoreTabResources")
            .Tap("Buy", beside: "Mining Share")
            .Pay()
            .Tap("Buy", beside: "Harvest Tithe")
            .Pay()
            .Wait(7);
        Assert.Equal(2, TabButton(game, "StoreTabResources").NotificationCount);
        var gold = Game.Instance.GoldAmount;

        // Refuses the first collection with code 2002. The player must be able to try again, and
        // nothing may be credited yet.
        game.Server.Intercept = (route, _) => route.EndsWith("collectDailySubscription") ? new Reply(2002) : null;
        game.Tap("PackCollect", beside: "Mining Share").ShouldShow("Please try again").Wait(3);
        (game.Server.Intercept, game.Server.Lags) = (null, true);
        // The answer is held back, so the second tap comes while the first request is still under
        // way and must not send another.
        game.Tap("PackCollect", beside: "Mining Share")
            .Tap("PackCollect", beside: "Mining Share")
            .ShouldSound("Reward");
        game.Server.Lags = false;
        game.ShouldShow("Success!", "PackCollected").Wait(3).ShouldAgreeWithServer();
        // Two requests in all: the refused one and the first of the two quick taps. A third entry
        // would mean that the double tap got through.
        Assert.Equal(["123", "123"], game.Sent("collectDailySubscription").Select(body => body.Text("packId")));
        Assert.Equal(gold + 200, Game.Instance.GoldAmount);

        // Twelve hours less a minute away, then 60 seconds with the store open, so the mark of the
        // collected pack must clear at the day's end without reopening.
        game.Escape().Wait(1).Minimise(TimeSpan.FromHours(12) - TimeSpan.FromMinutes(1)).LogIn();
        game.OpenStore("StoreTabResources").ShouldShow("PackCollected").Wait(60).ShouldNotShow("PackCollected");
    }

    [Scenario]
    public void ThePromoButtonCyclesAndStartsAgainAfterItsPacksHaveEnded()
    {
        using var game = Play.From(Saves.NewPlayer).Wait(1);
        var button = Manager.uiScripts.eventPackButton;
        // The button moves to its next pack after about a minute, and the tap must lead to the one
        // shown at that moment, pack 103.
        game.UnfoldOffers().ShouldShow("promo_hoard").Wait(62).ShouldShow("troopAttack").Tap("Promo Button").Wait(1);
        Assert.True(TabButton(game, "StoreTabPromos").IsSelected);
        Assert.Contains(
            game.Sent("trackingHandler.store"),
            body => body.Text("pack id") == "103" && body.Has("promoButton")
        );

        game.Escape();
        Offer(game, Promo(106, "pack_hunter", seconds: 20));
        // With a single pack on offer there is nothing to move on to, so the button stays at
        // 00:00:00 until a new list arrives.
        game.WaitUntil(() => button.promoPack == Play.Pack(106), 15).Wait(20).ShouldShow("00:00:00");
        Offer(game, Promo(105, "pack_scholar", seconds: 600));
        game.WaitUntil(() => button.promoPack == Play.Pack(105)).ShouldNotShow("00:00:00");
        Offer(game);
        game.Wait(2).ShouldNotShow("Promo Button");
    }

    /// <summary>
    /// No earlier start gives no promotion, and one earlier start gives one.
    /// </summary>
    [Scenarios]
    [InlineData(0, false)]
    [InlineData(1, true)]
    public void EverySecondStartOpensWithAPromotion(int earlierStarts, bool promotes)
    {
        using var game = Play.Launch(Saves.NewPlayer);
        // Set between launch and login, so that the login already finds the wanted number of
        // starts.
        Preferences.SetInt(IAPStoreManager.StartCountKey, earlierStarts);
        game.LogIn().Wait(5);
        Assert.Equal(promotes, game.Shows("Founder's Hoard"));
        if (!promotes)
            return;

        game.Tap("$4.99").Pay().Wait(5).ShouldNotShow("StoreSpecialOffer");
        // The founder's pack has been bought, so the next promotion must show another one.
        game.Minimise(TimeSpan.FromMinutes(1)).LogIn().Wait(5).ShouldShow("Royal Coronation");
        game.Escape().Wait(0.5).ShouldNotShow("StoreSpecialOffer").Tap("Store");
    }

    [Scenario]
    public void TheProductStoreLeadsToDetailsAndBack()
    {
        using var game = Play.From(Saves.NewPlayer).Wait(2);
        var store = Manager.uiScripts.store;
        // Called before the window is open, so the wish has to be kept and carried out on opening.
        // Market Basket staying out of view shows that the list did scroll.
        store.products.ScrollToPack(104);
        UIStorePanel.OpenProductStore();
        game.Wait(2).ShouldShow("Master Builder", "01d 11:59").ShouldNotShow("Market Basket");
        game.Tap("PackMore", beside: "Master Builder").ShouldShow("x10");
        Assert.Equal("104", game.Sent("trackingHandler.store").Last().Text("externalId"));
        // Looked up inside the details, because the cards of the list have Buy buttons of their
        // own.
        game.Tap(store.productDetails.Node.FindDeep("Buy")!).Pay().Wait(1);
        Assert.False(store.productDetails.Node.FindDeep("Buy")!.Active);
        game.ShouldShow("ServerSoldOut")
            .Escape()
            .Tap("StoreTabSubscriptions")
            .Wait(1)
            .ShouldShow("Royal Charter")
            .ShouldNotShow("Warlord's Arsenal");
        game.Tap("StoreViewDaily").Wait(1).ShouldShow("Sands of Time").ShouldNotShow("Royal Charter");
        game.Escape().Wait(1);

        // Opens the window straight on one product with a title of its own. The first Escape then
        // leads to the shop's list and only the second one leaves the store.
        store.showProducts = false;
        store.SetProduct(Play.Pack(13), "Treasury", false);
        UIWindow.Show(Manager.uiWindows.store);
        game.Wait(1).ShouldShow("Treasury", "$99.99").Escape().ShouldShow("StoreViewShop", "+50% Bonus");
        // The visit to a single product must leave nothing behind: the ordinary button opens the
        // featured tab again.
        game.Escape().Wait(1).Tap("Store").ShouldShow("StoreTabFeatured");
    }

    [Scenario]
    public void ALimitEndsTheSaleInTheProductStoreToo()
    {
        using var game = Play.From(Saves.NewPlayer).Wait(2);
        UIStorePanel.OpenProductStore();
        var card = game.Wait(3).Find("Warlord's Arsenal").GetInParents<UIPromoPack>()!;
        var buy = card.Node.FindDeep("Buy")!;
        // Kept from before the purchases, to stand for an offer the player still has in hand after
        // the limit is reached.
        var staleOffer = Play.Pack(103);
        foreach (var left in (int[])[3, 2, 1])
        {
            game.ShouldShow($"Only {left} left!").Tap(buy).Pay();
            // The card must be updated in place. A new card after a purchase would also leave the
            // buy button found above pointing at an old one.
            Assert.Same(card, game.Find("Warlord's Arsenal").GetInParents<UIPromoPack>());
        }
        Assert.False(buy.Active);
        game.ShouldNotShow("Only 1 left!").ShouldShow("ServerSoldOut");

        var gold = Game.Instance.GoldAmount;
        // Goes past the disabled button. The purchase must end before billing opens, with a
        // message and no change in gold.
        Manager.BuyPackage(staleOffer);
        game.Frames(3).ShouldNotShow("BillingBuy").WaitUntil(() => game.Shows("no longer on sale"), 20);
        game.ShouldAgreeWithServer();
        Assert.Equal(gold, Game.Instance.GoldAmount);

        // Forgets the purchases on the server and announces the offers again, so the sold-out card
        // has to come back to life with all three.
        game.Server.With(player =>
        {
            player.Get<LocalServer.Store.Offers>().Bought.Clear();
            LocalServer.Store.Offers.Announce(player);
        });
        game.Wait(1).ShouldShow("Only 3 left!").Tap(buy).Pay();
    }

    [Scenario]
    public void ALoopingCountdownGoesOnUntilItHasRunOut()
    {
        using var game = Play.Blank();
        var loop = new LoopTimer("pack", 60);
        Assert.False(loop.IsActive);
        var end = loop.Run();
        // The length of 60 is in minutes: after 20 the loop still runs and Run returns the same
        // end, and after 20 + 41 = 61 it is over.
        game.Jump(TimeSpan.FromMinutes(20));
        Assert.Equal((true, end), (loop.IsActive, loop.Run()));
        game.Jump(TimeSpan.FromMinutes(41));
        Assert.False(loop.IsActive);

        // The end is stored as text under "loop_" and the timer's key. Text that is no date counts
        // as no running loop, so End falls back to a full hour from now.
        Preferences.SetString("loop_pack", "yesterday");
        game.Tolerate("Date is in wrong format.");
        Assert.Equal((false, Game.Instance.CurrentUtcTime.AddHours(1)), (loop.IsActive, loop.End));
    }

    [Scenario]
    public void ThePromoButtonDoesNotWindItsCountdownUpEachTurn()
    {
        using var game = Play.From(Saves.NewPlayer);
        // Two hours, so that the offer itself outlasts the 20 minutes waited below and only the
        // looping countdown is tested.
        var looping = Promo(104, "pack_builder", seconds: 7200);
        looping["fakeTimer"] = new JsonObject { ["default"] = 360 };
        Offer(game, looping);
        game.WaitUntil(() => UIManager.Instance.EventPackButton.promoPack == Play.Pack(104), 120);
        var pack = (IAPStoreProductAssetBundle)Play.Pack(104);
        // Made from the same key as the button's own countdown, so both read one stored end. If
        // the button started the loop anew at each turn, that end would move.
        var loop = new LoopTimer(pack.BundleName, pack.FakeTimerDuration);
        var end = loop.End;
        game.Wait(TimeSpan.FromMinutes(20));
        Assert.Equal(end, loop.End);
    }

    private static UIStorePacksTabButton TabButton(Play game, string name) => game.Find<UIStorePacksTabButton>(name);

    /// <summary>
    /// Pushes the complete list of packs. What is not in it is no longer on offer, and a call
    /// without packs empties the store.
    /// </summary>
    private static void Offer(Play game, params JsonNode[] packs) =>
        game.Push("onRefreshStorePacks", new JsonArray(packs));

    /// <summary>
    /// Builds one pack as the server would send it. The remaining seconds appear both as timeLeft
    /// and as the moment endAt, so the two agree, and the product id comes from the bundle name:
    /// "pack_warlord" gives "zund_warlord".
    /// </summary>
    private static JsonNode Promo(int id, string bundleName, int seconds = 3600) =>
        Wire.ToJson(
            new
            {
                internalId = id,
                externalId = new { android = bundleName.Replace("pack", "zund") },
                storeSection = "promos",
                downloadPath = "",
                bundleName,
                gold = 100,
                icon = 1,
                timeLeft = seconds,
                endAt = new DateTimeOffset(Game.Instance.CurrentUtcTime.AddSeconds(seconds)),
            }
        );
}
