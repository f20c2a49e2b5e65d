/*
 * Clicks on one spot at various paces and counts the requests sent, to separate clicks that must
 * take effect from those that must be ignored because the screen has just changed under the mouse.
 * Series of clicks go through TapImpatiently, single ones with a set pause through Click. Where a
 * later click should meet another button, its position is measured first, by opening the screen
 * once and closing it again. The private methods at the end open the screens and find these
 * points.
 */
using Zund.LocalServer.Alliances;
using Zund.LocalServer.Heroes;
using Zund.LocalServer.Items;
using Zund.LocalServer.MapScreens;
using Zund.LocalServer.Quests;
using Zund.LocalServer.Store;

namespace Zund.Client.Tests.UI;

/// <summary>Which clicks count, of a player who leaves his mouse where it is and clicks again and again.</summary>
public class ClickScenarios
{
    /// <summary>
    /// The title of the row of item 101, the one AtTheSpeedUps counts out; Centre finds the row's
    /// buttons by it.
    /// </summary>
    private const string Minute = "Speed-Up (1 Minute)";

    private static Game State => Game.Instance;

    /// <summary>
    /// Nine are owned and five clicks made, so the stock does not limit the count: a missing
    /// request means a click that was lost.
    /// </summary>
    [Scenarios]
    [InlineData(0.4)]
    [InlineData(0.7)]
    [InlineData(1.1)]
    [InlineData(1.5)]
    public void FiveSpeedUpsAreUsed(double pace)
    {
        using var game = AtTheSpeedUps(owned: 9);
        game.TapImpatiently(Centre(game, "Use", Minute), 5, pace).Wait(1);
        Assert.Equal(5, game.Sent("useItem").Count);
        game.ShouldShow("You used").Wait(7).ShouldNotShow("You used");
    }

    [Scenarios]
    [InlineData(0.4)]
    [InlineData(0.7)]
    [InlineData(1.1)]
    public void ACommanderGainsExperienceFiveTimes(double pace)
    {
        using var game = Play.From(Saves.Midgame, LeadersArea.Commanders).GiveItems(431, 30).OpenCommander(1);
        game.Tap("Add Experience").TapImpatiently("Use", 5, pace).Wait(1);
        Assert.Equal(5, game.Sent("useItem").Count);
    }

    [Scenarios]
    [InlineData(0.6)]
    [InlineData(1.0)]
    [InlineData(2.0)]
    public void TheQuestionAfterGetAndUseIsAnswered(double pace)
    {
        using var game = AtTheSpeedUps(owned: 0);
        var item = State.Items.GetItem(101)!;
        // Leaves exactly the price of one item: with 5,000 gold and a price of 10, 4,990 are
        // spent. A purchase that goes through therefore shows as a balance of 0.
        game.Server.With(player => player.Wallet.SpendGold(player.Wallet.Gold - (int)item.GoldCost));
        // The question is opened once to learn where its "Ok" appears, then dismissed without
        // buying.
        game.Wait(1).Tap("GetAndUse", beside: Minute);
        var ok = game.Find("Ok").Widget.ScreenRect;
        game.Escape().Wait(2);

        // One point now lies on "GetAndUse" and on the coming "Ok", so the first click asks and
        // the second answers without the mouse moving.
        var point = LineUp(game, "GetAndUse", Minute, ok);
        game.TapImpatiently(point, 2, pace).Wait(1);
        Assert.Equal(0u, State.GoldAmount);
    }

    /// <summary>
    /// The first click opens the ware and the second falls on the buy button that appears there;
    /// both must count, which makes one purchase.
    /// </summary>
    [Scenarios]
    [InlineData(0.6)]
    [InlineData(0.9)]
    [InlineData(1.3)]
    public void AWareAndThenItsGetAreClicked(double pace)
    {
        using var game = Play.From(Saves.Maxed);
        game.TapImpatiently(AtAWare(game), 2, pace).Wait(1);
        Assert.Single(game.Sent("purchaseItem"));
    }

    [Scenarios]
    [InlineData(0.4)]
    [InlineData(0.45)]
    [InlineData(0.5)]
    [InlineData(0.7)]
    public void OneOfferIsTakenFiveTimes(double pace)
    {
        using var game = AtTheFair();
        game.TapImpatiently("ShopEventTrade", 5, pace).Wait(1);
        Assert.Equal(5, game.Sent("collectShopItems").Count);
    }

    [Scenarios]
    [InlineData(0.45, 0.1)]
    [InlineData(0.7, 0.2)]
    [InlineData(0.9, 0.4)]
    [InlineData(1.1, 0.6)]
    public void TwoOffersAreTakenInTurn(double pace, double latency)
    {
        using var game = AtTheFair();
        // Collects the centres of the offers that can be paid for at the moment. At least two are
        // needed, as the loop below switches between the first two.
        var offers = game.Find<ScrollView>("ShopEventTrade")
            .Node.GetAllInChildren<Button>()
            .Where(button => button is { Interactable: true, Stake: Stake.Payment })
            .Select(button => button.Widget.ScreenRect.Center)
            .ToList();
        game.OnSlowLink(latency);
        // Even turns click the first offer and odd turns the second, four times each. An answer
        // still on its way for one must not swallow the click on the other.
        for (var i = 0; i < 8; i++)
            Click(game, offers[i % 2], pace);
        game.Wait(1);
        Assert.Equal(8, game.Sent("collectShopItems").Count);
    }

    [Scenarios]
    [InlineData(0.5, 0.1)]
    [InlineData(0.7, 0.2)]
    [InlineData(0.9, 0.4)]
    public void BookmarksAreDeletedOneAfterAnother(double pace, double latency)
    {
        using var game = Play.From(Saves.Midgame).OpenMap();
        foreach (var slot in (int[])[1, 2, 3])
        {
            // The bookmark goes into both the server's and the client's list, since there is no
            // log-in here that would carry it over.
            game.Server.With(player => player.Get<SavedPlaces>().All.Add(new(slot, 1, $"Oak {slot}", slot)));
            State.Bookmarks.Add(new Bookmark(Bookmark.AvatarType.Favourite, slot, $"Oak {slot}", slot));
        }
        // Both points are measured on a first round that ends in "Cancel", before the link turns
        // slow.
        var bin = game.Tap("Bookmarks").Wait(1).Find("Delete").Widget.ScreenRect.Center;
        var ok = game.Tap("Delete").Find("Ok").Widget.ScreenRect.Center;
        game.Tap("Cancel").Wait(1).OnSlowLink(latency);
        // Two full rounds at fixed points: when a row is deleted, the next takes its place under
        // the mouse. That "Oak 2" is gone and "Oak 3" is left shows that exactly the intended
        // rounds counted.
        foreach (var point in (Vector2[])[bin, ok, bin, ok])
            Click(game, point, pace);
        game.Wait(1).ShouldShow("Oak 3").ShouldNotShow("Oak 2");
    }

    /// <summary>
    /// The first click after the window opens comes too soon and is ignored, the others count:
    /// eight clicks make seven uses. This must hold whether or not the player has just clicked on
    /// that same spot.
    /// </summary>
    [Scenarios]
    [InlineData(0.35, false)]
    [InlineData(0.45, false)]
    [InlineData(0.35, true)]
    [InlineData(0.45, true)]
    public void WhoClicksTooSoonIsHeardTheNextTime(double pace, bool isOpenedThere)
    {
        using var game = Play.From(Saves.Midgame).GiveItems(101, 9);
        var timer = game.StartUpgrade(BuildingsTypes.UNIVERSITY);
        UIWindowSpeedup.Open(timer);
        var use = Centre(game.Wait(1.5), "Use", Minute);
        // Moves the mouse off the button, so that the window does not open under a resting pointer
        // unless the case asks for it.
        Zund.Engine.Input.MovePointer(new Vector2(200, 600));
        game.Escape().Wait(1);
        // A click on the spot while the window is still closed, with no pause before it opens.
        if (isOpenedThere)
            Click(game, use, 0);
        UIWindowSpeedup.Open(timer);
        game.Wait(isOpenedThere ? pace : 0.2).TapImpatiently(use, 8, pace).Wait(1);
        Assert.Equal(7, game.Sent("useItem").Count);
    }

    [Scenarios]
    [InlineData(0.35)]
    [InlineData(0.45)]
    [InlineData(0.6)]
    [InlineData(0.8)]
    public void TwoClicksCloseTwoPages(double pace)
    {
        using var game = Play.From(Saves.Midgame).OpenAlliance().Tap("AllianceMenuStore").Wait(1);
        game.TapImpatiently("Close", 2, pace).Wait(1).ShouldNotShow("Close");
    }

    /// <summary>
    /// The third click falls on whatever lies below the two closed pages, and must not open a page
    /// there.
    /// </summary>
    [Scenarios]
    [InlineData(0.35)]
    [InlineData(0.45)]
    public void OneClickTooManyOpensNothing(double pace)
    {
        using var game = Play.From(Saves.Midgame).OpenAlliance().Tap("AllianceMenuStore").Wait(1);
        game.TapImpatiently("Close", 3, pace).Wait(1).ShouldNotShow("Close");
    }

    [Scenarios]
    [InlineData(0.4)]
    [InlineData(0.5)]
    [InlineData(0.6)]
    public void WhatIsKnownByHeartIsFoundAtOnce(double pace)
    {
        using var game = Play.From(Saves.Midgame).Tap("Items").Wait(1);
        var (items, tab) = (Vector2.Zero, game.Find("ItemsTabSpeedUps").Widget.ScreenRect.Center);
        // The tab was measured with the window open; the button that opens it must be measured
        // after closing. The player can then click both from memory, without waiting to see the
        // tab.
        items = game.Escape().Wait(1).Find("Items").Widget.ScreenRect.Center;
        Click(game, items, pace);
        game.TapAt(tab);
        Assert.True(game.Find<Toggle>("ItemsTabSpeedUps").IsOn);

        var members = game.Escape().Wait(1).OpenAlliance().Find("Members").Widget.ScreenRect.Center;
        var alliance = game.Escape().Wait(1).Find("Alliance").Widget.ScreenRect.Center;
        // The pause is 0.1 shorter than the pace of the case, so 0.4 leaves 0.3 seconds before the
        // click on "Members".
        Click(game, alliance, pace - 0.1);
        game.TapAt(members).ShouldShow("Manage");
    }

    [Scenarios]
    [InlineData(0.35)]
    [InlineData(0.7)]
    [InlineData(1.1)]
    public void RewardsAreCollectedAndOffersRefreshedInOnePlace(double pace)
    {
        using var game = Play.From(Saves.Midgame);
        string[] kinds = ["infantry", "ranged", "cavalry", "siege"];
        game.Achieve([.. kinds.Select(kind => new Feat("train", kind, 2500, 1))]).OpenQuests().Wait(1);
        game.TapImpatiently("QuestCollect", 6, pace).Wait(1);
        Assert.Equal(6, game.Sent("collectQuest").Count);

        // One refresh alone and then five in a row make the six requests. The wait of two seconds
        // parts them, so that the row counts as meant and not as clicks running on after the
        // first.
        AtTheMarket(game.Escape()).Tap("BlackMarketRefresh").Wait(2);
        game.TapImpatiently("BlackMarketRefresh", 5, pace).Wait(1);
        Assert.Equal(6, game.Sent("blackMarketHandler.refresh").Count);
    }

    /// <summary>
    /// Scrolling puts another row under a mouse that has not moved. The second click must count for
    /// that row, which shows as two different item ids.
    /// </summary>
    [Scenario]
    public void TheWheelBringsAUseUnderTheMouse()
    {
        using var game = AtTheSpeedUps(owned: 9);
        var point = Centre(game, "Use", Minute);
        game.TapAt(point).Wheel(point, -1);
        Click(game, point, 1);
        Assert.Equal(2, game.Sent("useItem").Select(body => body.Text("id")).Distinct().Count());
    }

    [Scenarios]
    [InlineData(0.2)]
    [InlineData(0.3)]
    [InlineData(0.45)]
    public void NoQuestionIsAnsweredUnread(double pace)
    {
        using var game = Play.From(Saves.NewPlayer);
        var isDone = false;
        // Two questions in a row: agreeing to spend the gold leads to the warning for beginners,
        // and only its "Ok" sets isDone. The hurried clicks may answer the first but must stop at
        // the second.
        GoldSpending.Confirm(
            State.GoldAmount,
            () =>
                UpgradeActions.WarnBeginner(BuildingsTypes.CASTLE, GameManager.VeteranCastleLevel, () => isDone = true)
        );
        game.Wait(1).TapImpatiently("Ok", 4, pace).ShouldShow("BeginnerTeleportWarningTitle");
        Assert.False(isDone);
        game.Tap("Ok");
        Assert.True(isDone);

        var boost = State.Items.Catalogue.OfType<ItemBoost>().First(item => item.BonusValue > 0);
        // With a boost already running, starting it again asks a question first, and the gold
        // question follows that one.
        boost.Start(State.ActiveBoosts);
        isDone = false;
        boost.HandleBoostIfPossible(() => GoldSpending.Confirm(State.GoldAmount, () => isDone = true));
        game.Wait(1).TapImpatiently("Ok", 4, pace).ShouldShow("GoldSpendConfirmationPopupText");
        Assert.False(isDone);
    }

    /// <summary>
    /// The latencies put the answer on either side of the next click: at a pace of 0.3 and a
    /// latency of 0.6 the second click comes before it, at 1.0 and 0.1 after it. In neither case
    /// may one of the seven further clicks buy.
    /// </summary>
    [Scenarios]
    [InlineData(0.3, 0.6)]
    [InlineData(0.5, 0.6)]
    [InlineData(0.7, 0.6)]
    [InlineData(1.0, 0.6)]
    [InlineData(0.3, 0.1)]
    [InlineData(0.5, 0.1)]
    [InlineData(0.7, 0.1)]
    [InlineData(1.0, 0.1)]
    public void ClicksThatGoOnAfterAPurchaseBuyNothingElse(double pace, double latency)
    {
        using var game = Play.From(Saves.Maxed);
        var point = AtAWare(game);
        game.Tap("1,000 Food").Wait(2).OnSlowLink(latency).TapImpatiently(point, 8, pace).Wait(3);
        Assert.Single(game.Sent("purchaseItem"));
    }

    /// <summary>
    /// The first click uses the free refresh. The button then asks for gold at the same place, and
    /// the clicks that run on must not spend it.
    /// </summary>
    [Scenarios]
    [InlineData(0.2)]
    [InlineData(0.35)]
    [InlineData(0.5)]
    public void ClicksThatGoOnAfterTheFreeRefreshPayForNone(double pace)
    {
        using var game = AtTheMarket(Play.From(Saves.Midgame));
        var gold = State.GoldAmount;
        game.TapImpatiently("BlackMarketRefresh", 3, pace).Wait(1);
        Assert.Equal(gold, State.GoldAmount);
    }

    [Scenario]
    public void AReplyThatComesWhileTheButtonIsHeldTurnsNoClickIntoAPayment()
    {
        using var game = AtTheMarket(Play.From(Saves.Midgame));
        var (gold, refresh) = (State.GoldAmount, game.Find("BlackMarketRefresh").Widget.ScreenRect.Center);
        game.Server.Lags = true;
        // The tap sends the free refresh, whose answer is held back; the press begins before it
        // arrives.
        game.Wait(1).TapAt(refresh).PressAt(refresh);
        game.Server.Lags = false;
        // The answer arrives while the button is down and changes what a click would mean. Letting
        // go must therefore send nothing: one request in all and the gold untouched.
        game.Wait(1).Release().Wait(1);
        Assert.Equal((1, gold), (game.Sent("blackMarketHandler.refresh").Count, State.GoldAmount));
    }

    /// <summary>
    /// Three items meet ten clicks. After the third use the row offers to buy instead, so the other
    /// seven must do nothing.
    /// </summary>
    [Scenarios]
    [InlineData(0.4)]
    [InlineData(0.7)]
    [InlineData(1.0)]
    public void ClicksThatGoOnAfterTheLastItemBuyNone(double pace)
    {
        using var game = AtTheSpeedUps(owned: 3);
        var gold = State.GoldAmount;
        game.TapImpatiently(Centre(game, "Use", Minute), 10, pace).Wait(1);
        Assert.Equal((3, gold), (game.Sent("useItem").Count, State.GoldAmount));
    }

    [Scenarios]
    [InlineData(0.6)]
    [InlineData(0.9)]
    public void ClicksThatGoOnAfterARowIsUsedUpPayForNoOther(double pace)
    {
        using var game = AtTheMarket(Play.From(Saves.Midgame));
        var get = game.Find("GetItem").Widget.ScreenRect.Center;
        game.TapImpatiently(get, 4, pace);
        Assert.Single(game.Sent("blackMarketHandler.purchaseItem"));
        // After a second's rest, a click on the same spot is a new decision and must buy: the
        // clicks are held off for a while, not for good.
        game.Wait(1).TapAt(get);
        Assert.Equal(2, game.Sent("blackMarketHandler.purchaseItem").Count);
    }

    /// <summary>
    /// The clicks may open the billing question but not confirm it; a confirmed payment would show
    /// as a validateTransaction request.
    /// </summary>
    [Scenarios]
    [InlineData(0.3)]
    [InlineData(0.6)]
    [InlineData(0.9)]
    public void ClicksOnAPriceDoNotPayIt(double pace)
    {
        using var game = Play.From(Saves.Midgame).OpenStore("StoreTabDailyDeals").Wait(1);
        game.TapImpatiently("$1.99", 4, pace).ShouldShow("BillingBuy");
        Assert.Empty(game.Sent("validateTransaction"));
    }

    [Scenarios]
    [InlineData(0.05)]
    [InlineData(0.15)]
    [InlineData(0.25)]
    public void AQuestionThatComesJustBeforeTheClickStays(double before)
    {
        using var game = Play.From(Saves.Midgame);
        var isAnswered = false;
        // Asked once just to measure "Ok"; the loop starts by dismissing it.
        Ask();
        var ok = game.Wait(1).Find("Ok").Widget.ScreenRect.Center;
        // Tried with the mouse already resting on "Ok" and with it coming from elsewhere, as the
        // two reach the button differently.
        foreach (var start in new[] { ok, new Vector2(200, 600) })
        {
            game.Escape().Wait(2);
            Zund.Engine.Input.MovePointer(start);
            game.Wait(1);
            Ask();
            // The question is only "before" seconds old at the first click, and the second follows
            // a quarter of a second later. Both were aimed before it could be read, so it must
            // stay open.
            game.Wait(before).TapImpatiently(ok, 2, 0.25).ShouldShow("Ok");
            Assert.False(isAnswered);
        }
        game.Wait(0.5).TapAt(ok);
        Assert.True(isAnswered);

        void Ask() => UIGeneralModalWithConfirmation.Ask("Well?", "Shall we?", () => isAnswered = true);
    }

    /// <summary>
    /// Windows that open without the player's doing must survive the click he was making. The first
    /// click, beside the window or on its button, is ignored; for the level-up window a second one
    /// is shown to work.
    /// </summary>
    [Scenarios]
    [InlineData(0.05)]
    [InlineData(0.25)]
    [InlineData(0.5)]
    public void WhatComesByItselfOutlivesTheClickUnderWay(double before)
    {
        using var game = Play.From(Saves.Midgame);
        var (manager, beside) = (GameManager.Instance, new Vector2(20, 900));
        Come("Continue", () => UIModal.Instance.Show(manager.uiModals.heroLevelUpModal));
        game.TapAt(beside).ShouldShow("Continue").TapAt(beside).ShouldNotShow("Continue").Wait(2);
        Come("Continue", () => UIModal.Instance.Show(manager.uiModals.heroLevelUpModal));
        game.TapAt(Centre("Continue")).ShouldShow("Continue").Tap("Continue").ShouldNotShow("Continue");
        Come("AllianceJoinButton", () => manager.ScreenManager.Show<UIModalJoinAlliance>());
        game.TapAt(Centre("AllianceJoinButton")).ShouldShow("AllianceJoinButton").Escape().Wait(1);
        Come("ArenaGoHome", () => manager.uiScripts.uiBattleRoyaleEndScreen.Show(ArenaExitReason.Finish, 1, 9, null));
        game.TapAt(Centre("ArenaGoHome")).Wait(1).ShouldShow("ArenaGoHome");

        // Shows a window, waits until its button is there and then for the time of the case, so
        // that "before" is counted from the moment the button is visible.
        void Come(string button, Action show)
        {
            show();
            game.WaitUntil(() => game.Shows(button)).Wait(before);
        }

        Vector2 Centre(string target) => game.Find(target).Widget.ScreenRect.Center;
    }

    /// <summary>
    /// After the rewards are collected, a mission slides to where "QuestCollect" was. A click that
    /// hit it would start a quest guide, so the guide must be null.
    /// </summary>
    [Scenario]
    public void TheMissionThatSlidesInAfterARewardDoesNotLeadAway()
    {
        using var game = Play.From(Saves.NewPlayer).Achieve(new Feat("train", "infantry", 20, 1)).OpenQuests().Wait(1);
        game.TapImpatiently("QuestCollect", 4, 0.3).Wait(1);
        Assert.Null(QuestHelper.Instance.QuestGuide);
    }

    private static Play AtTheMarket(Play game) =>
        game.Wait(1).TapBuilding(BuildingsTypes.BLACK_MARKET).Wait(1).Tap("Info").Wait(1);

    private static Play AtTheFair()
    {
        var game = Play.From(Saves.Midgame).ComeBackAfter(days: 1);
        // Stocks up the purse on the server before the event is opened, so that a trade is not
        // refused for lack of means.
        game.Server.With(player =>
            player.Get<Inventory>().Give(Zund.LocalServer.Events.Fair.At(player.Now).Purse(999, 99))
        );
        return game.OpenEvent("Shop Event").Wait(1);
    }

    /// <summary>Opens the gold shop, and returns a point on a ware that lies where its page has "Get".</summary>
    private static Vector2 AtAWare(Play game)
    {
        game.OpenMore("MoreMenuGoldShop").Wait(1).Tap("1,000 Food").Wait(1);
        var get = game.Find("Buy").Widget.ScreenRect.Center;
        game.Escape().Wait(2);
        // Shifted 80 to the left to meet the ware in the list as well; the buy button must reach
        // further than that from its centre, or the second click would miss it.
        return get - new Vector2(80, 0);
    }

    /// <summary>
    /// Presses and releases at the point and pauses afterwards, so the pause is the time until the
    /// next click. With 0 the next step follows at once.
    /// </summary>
    private static void Click(Play game, Vector2 point, double pause)
    {
        game.PressAt(point);
        Zund.Engine.Input.ReleasePointer();
        game.Wait(pause);
    }

    private static Play AtTheSpeedUps(int owned)
    {
        var game = Play.From(Saves.Midgame);
        game.Server.With(player =>
        {
            var items = player.Get<Inventory>();
            // Whatever the save holds of the item is removed first, so exactly "owned" remain.
            // With 0 the row offers "GetAndUse" in place of "Use".
            items.Spend(101, items.Count(101));
            items.Give(101, owned);
        });
        // The window needs a running timer to speed up, and the upgrade provides it.
        var timer = game.StartUpgrade(BuildingsTypes.UNIVERSITY);
        UIWindowSpeedup.Open(timer);
        return game.Wait(1.5);
    }

    /// <summary>
    /// Looks for the button inside the row with that title, because its name alone does not tell
    /// one row's button from another's.
    /// </summary>
    private static Vector2 Centre(Play game, string target, string beside) =>
        RowOf(game, beside)
            .GetAllInChildren<Button>()
            .First(button => button.Node.Name == target)
            .Widget.ScreenRect.Center;

    private static Node RowOf(Play game, string title) => game.Find<UISpeedUpItem>(title).Node;

    /// <summary>Scrolls a row's button to where another will come, and returns a point on both.</summary>
    private static Vector2 LineUp(Play game, string target, string beside, Rect other)
    {
        var centre = Centre(game, target, beside);
        var view = RowOf(game, beside).GetInParents<ScrollView>()!;
        // Moves the list by the difference in height: for a button at 700 and a target at 900, by
        // 200.
        view.Position += new Vector2(0, other.Center.Y - centre.Y);
        game.Wait(1);
        // Measured again, since the list may have stopped short of the wanted position.
        centre = Centre(game, target, beside);
        // Keeps X at least 10 inside the other button: if that spans 400 to 700 and the centre is
        // at 800, X becomes 690. Y stays that of the row's own button.
        return centre with { X = Math.Clamp(centre.X, other.X + 10, other.Right - 10) };
    }
}
