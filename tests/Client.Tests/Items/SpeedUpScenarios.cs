/*
 * Plays speed-ups, resource top-ups and bookmark purchases through the game's windows and checks
 * the resulting timers, stock and gold. A scenario starts a Play from a save, adjusts belongings
 * on the server or directly in the client's item list, opens a window, and taps or types by widget
 * name. Waits sit between an action and its check because replies reach the client only as game
 * time passes. Results are compared with values read beforehand, so those must be captured before
 * the step that changes them.
 */
namespace Zund.Client.Tests.Items;

public class SpeedUpScenarios
{
    private static ItemsHandler Items => Game.Instance.Items;
    /// <summary>
    /// Looked up in the running game on each read, so an earlier amount has to be copied into a
    /// local before it can be compared.
    /// </summary>
    private static ulong Wood => Game.Instance.getResource(ResourcesTypes.WOOD).Amount;

    [Scenario]
    public void AnUpgradeIsSpedUpOnceThenSeveralTimesAndFinishedForFree()
    {
        using var game = Play.From(Saves.Midgame);
        game.Server.With(player => player.Get<Zund.LocalServer.Items.Inventory>().Give(101, 5000));
        var timer = game.StartUpgrade(BuildingsTypes.UNIVERSITY);
        var (level, before, minute) = (
            GameManager.buildingTiles[timer.TileId].Level,
            timer.TimeLeft,
            Items.GetItem(101)!.GetTitle()
        );
        UIWindowSpeedup.Open(timer);

        game.Wait(1);
        Assert.False(game.Find<Button>("Free").Interactable);
        game.ShouldNotShow("Use Several").Tap("Use", beside: minute).Wait(1.5);
        // One use takes off 60 seconds; the rest of the range leaves room for the 2.5 seconds
        // waited since the time was read.
        Assert.InRange(before - timer.TimeLeft, 60, 65);
        game.Wait(TimeSpan.FromMinutes(3)).Tap("Use Several").Wait(1.5);
        // At most one more item's minute may be left to cover. A slightly negative result is
        // accepted, since the clock ran on for 1.5 seconds after the tap.
        Assert.InRange(SpeedUpRules.SecondsToCover(timer), -5, 60);

        game.Wait(60).Tap("Free").Wait(2);
        Assert.Equal(level + 1, GameManager.buildingTiles[timer.TileId].Level);
        Assert.Null(GameManager.Instance.ScreenManager.Current);
        // A march speed-up does not apply to a research timer, so the count is zero even with 9000
        // seconds left.
        Assert.Equal(
            0,
            SpeedUpRules.MultipleUseCount(
                Items.Catalogue.OfType<ItemMarchSpeedUp>().First(),
                new ResearchTimer(null) { TimeLeft = 9000 }
            )
        );
    }

    [Scenario]
    public void WhatIsBeingUsedAtOnceIsNotOfferedAgainBeforeTheReply()
    {
        using var game = Play.From(Saves.Midgame).GiveItems(101, 5000);
        var timer = game.StartUpgrade(BuildingsTypes.UNIVERSITY);
        UIWindowSpeedup.Open(timer);
        game.Wait(1).Tap("Use", beside: Items.GetItem(101)!.GetTitle()).Wait(1.5);
        // Taps with 2 seconds over a full minute, so that the 4 seconds waited below cross the
        // minute while the reply is still on its way. A limit of 61 is enough because a given
        // remainder comes round once a minute.
        game.WaitUntil(() => SpeedUpRules.SecondsToCover(timer) % 60 == 2, 61);

        game.OnSlowLink(5).Tap("Use Several").Wait(4).ShouldNotShow("Use Several");
        game.Wait(3);
        // With the reply in, the time to cover has not dropped below zero, so no more was used
        // than the timer needed.
        Assert.InRange(SpeedUpRules.SecondsToCover(timer), 0, 60);
    }

    [Scenario]
    public void QuickTapsThatUseTheLastSpeedUpDoNotRunOnIntoGold()
    {
        using var game = Play.From(Saves.Midgame);
        var timer = game.StartUpgrade(BuildingsTypes.UNIVERSITY);
        var item = Items.GetSpeedUpByTimerPressedItems(timer).First(item => item.ItemKind == ItemKind.MyItem);
        // Leaves two of the item, so that the quick taps below run out of stock.
        game.Server.With(player =>
            player.Get<Zund.LocalServer.Items.Inventory>().Spend(item.IntegerId, item.Amount - 2)
        );
        var gold = Game.Instance.GoldAmount;
        UIWindowSpeedup.Open(timer);
        game.Wait(1);
        // The spot is remembered instead of the button, because the same place sells the item for
        // gold once the stock is gone.
        var button = game.Find("Use").Widget.ScreenRect.Center;

        // Ends after 20 taps at the latest, so stock that never falls fails the check below
        // instead of looping forever.
        for (var tap = 0; tap < 20 && Items.GetItemsNoOwned(item.IntegerId) > 0; tap++)
            game.TapAt(button).Wait(0.2);
        // Two more taps right behind the one that used the last item must cost nothing. Only the
        // tap after three quiet seconds, further down, pays GoldCost.
        game.TapAt(button).Wait(0.2).TapAt(button).Wait(0.2);
        Assert.Equal(0, Items.GetItemsNoOwned(item.IntegerId));
        Assert.Equal(gold, Game.Instance.GoldAmount);

        game.Wait(3).TapAt(button).Wait(1);
        Assert.Equal(gold - item.GoldCost, Game.Instance.GoldAmount);
    }

    [Scenario]
    public void TheTimerReadsAlikeOnTheScreenInTheQueueAndOverTheBuilding()
    {
        using var game = Play.From(Saves.Midgame).Resize(1600, 900);
        var timer = game.StartUpgrade(BuildingsTypes.UNIVERSITY);
        game.Wait(1.6);
        UIWindowSpeedup.Open(timer);
        game.Wait(1.3).Tap("Use").Wait(1);
        // The timer's text is read after the wait, in the same moment as the texts on the screen,
        // so a label that lags behind lowers the count below 3.
        for (var sample = 0; sample < 5; sample++)
            Assert.Equal(3, game.Wait(0.5).Texts.Count(text => text == timer.TimeLeftText));
    }

    [Scenario]
    public void AShortfallIsCoveredByOwnedItemsAndThenByGold()
    {
        using var game = Play.From(Saves.NewPlayer);
        // What the owned wood items bring altogether. Asking for 1500 beyond this sum leaves a gap
        // that stock cannot fill.
        var owned = Items
            .GetMyItems(ItemsHandler.ItemCategory.Resource)
            .OfType<ItemResource>()
            .Where(item => item.Type == ResourcesTypes.WOOD)
            .Sum(item => item.Quantity * item.Amount);
        var (wood, gold) = (Wood, Game.Instance.GoldAmount);

        UIResourcesItemsAmount.Open(ResourcesTypes.WOOD, (uint)owned + 1500);
        game.ShouldShow("BuyAndUse").Tap("Confirm").Wait(1).ShouldNotShow("ItemsProposed");
        // Items are bought whole: the missing 1500 are met with 2000 for 20 gold, which is 500
        // over.
        Assert.Equal(wood + (ulong)owned + 2000, Wood);
        Assert.Equal(gold - 20, Game.Instance.GoldAmount);
    }

    [Scenario]
    public void WhatIsBoughtIsWhatWasAgreedToThoughGoldHasComeMeanwhile()
    {
        using var game = Play.From(Saves.NewPlayer);
        UIResourcesItemsAmount.Open(ResourcesTypes.WOOD, 100_000_000);
        game.Wait(1);
        var (gold, price) = (Game.Instance.GoldAmount, game.Find<UIMoreItemsSlider>("Confirm").totalCost);

        game.Tap("Confirm").ShouldShow("GoldSpendConfirmationPopupText");
        // The gold arrives between the question and the answer. If the purchase were worked out
        // again at "Ok", a larger budget could change its price, so the check holds it to the
        // price read before confirming.
        game.Server.With(player => player.Wallet.AddGold(10_000));
        game.Wait(1).Tap("Ok").Wait(1);
        Assert.Equal(gold + 10_000 - price, Game.Instance.GoldAmount);
    }

    [Scenarios]
    [InlineData(0.1)]
    [InlineData(1)]
    public void TheFirstClickAfterTypingPaysThePriceThatShows(double pause)
    {
        using var game = Play.From(Saves.Midgame);
        game.Server.With(player => player.Wallet.AddGold(10_000));
        UIResourcesItemsAmount.Open(ResourcesTypes.WOOD);
        game.Wait(1).Type("Amount", "700000").Wait(pause);
        // Read after the pause and right before the click, so a price not yet recalculated from
        // the typed amount would show up as a difference in gold.
        var (gold, price) = (Game.Instance.GoldAmount, game.Find<UIMoreItemsSlider>("Confirm").totalCost);

        game.TapAt(game.Find("Confirm").Widget.ScreenRect.Center).Wait(1);
        // Rules out a price of zero, with which the next check would pass without any purchase.
        Assert.InRange(price, 1u, gold);
        Assert.Equal(gold - price, Game.Instance.GoldAmount);
    }

    [Scenario]
    public void TheArrowsLeadFromLargeItemsDownToNone()
    {
        using var game = Play.From(Saves.Midgame);
        foreach (var item in Items.GetMyItems(ItemsHandler.ItemCategory.Resource))
            Items.RefreshOwnedItem(item.Id, 0);
        // With the other resource items at zero, these five are the only owned ones. The 21
        // presses below must lead from the proposed amount down to nothing.
        game.GiveItems(24, 5);
        UIResourcesItemsAmount.Open(ResourcesTypes.WOOD, 750_000);
        Navigator.Select(game.Wait(1).Find("Slider"));
        for (var press = 0; press < 21; press++)
            game.Press(Key.Left);
        Assert.Equal("0", game.Find<TextField>("Amount").Text);
    }

    [Scenario]
    public void TheArrowsPassEachOfAFewBookmarks()
    {
        using var game = Play.From(Saves.Midgame);
        GameManager.Instance.uiScripts.uiResourcesItemsAmountSpecific.ShowItemsAmountBookmarks();
        Navigator.Select(game.Wait(1).Find("Slider"));
        Press(Key.Left, "0");
        Press(Key.Right, "10");

        void Press(Key arrow, string last)
        {
            // Eleven presses for the ten steps between 0 and 10, so the last one pushes against
            // the end and must not run past it.
            for (var press = 0; press <= 10; press++)
                game.Press(arrow);
            Assert.Equal(last, game.Find<TextField>("Amount").Text);
        }
    }

    [Scenario]
    public void AMissingResourceIsTappedCoveredAndThenSpentOnTheUpgrade()
    {
        using var game = Play.From(Saves.Midgame);
        game.Server.With(player => player.Wallet.Stock[Zund.LocalServer.ResourceType.Wood] = 0);

        game.TapBuilding(BuildingsTypes.UNIVERSITY).Tap("RingUpgrade").Tap("Cost wood").ShouldShow("ItemsProposed");
        // Confirming leads back to the upgrade, which can then be started with the wood just
        // gained.
        game.Tap("Confirm").Wait(1).ShouldNotShow("ItemsProposed").Tap("Upgrade").Wait(1);
        Assert.True(Game.Instance.IsBuilding());
    }

    [Scenario]
    public void WithNothingOwnedAndNoGoldTheSliderStaysAtZeroAndOffersTheStore()
    {
        using var game = Play.From(Saves.NewPlayer);
        Game.Instance.GoldAmount = 0;
        foreach (var item in Items.GetMyItems(ItemsHandler.ItemCategory.Resource))
            Items.RefreshOwnedItem(item.Id, 0);

        UIResourcesItemsAmount.Open(ResourcesTypes.IRON, 700);
        // With neither items nor gold nothing can cover 900, so Confirm stays off and Plus leads
        // to the store notice.
        game.Type("Amount", "900").Press(Key.Enter).Wait(1);
        Assert.False(game.Find<Button>("Confirm").Interactable);
        game.Tap("Plus").ShouldShow("NotEnoughGoldGoToStoreToPurchase");
    }

    [Scenario]
    public void TheOverlayHoldsTypedAmountsWithinWhatIsOwned()
    {
        using var game = Play.From(Saves.NewPlayer);
        var chosen = 0u;
        GameManager.Instance.uiScripts.uiBuyUserItemOverlay.ShowItemSliderOverlay(
            Items.GetItem(11)!,
            20,
            amount => chosen = amount,
            isBuy: false
        );
        game.Type("Amount", "99999").Press(Key.Enter).Tap("Minus").Tap("Confirm").Wait(1).ShouldNotShow("Confirm");
        // 99999 is held to 20 and Minus takes one off. As chosen starts at 0, the value also shows
        // that Confirm called back.
        Assert.Equal(19u, chosen);
    }

    [Scenario]
    public void NothingIsProposedWhereNothingIsNeededOrOwned()
    {
        using var game = Play.From(Saves.Maxed);
        game.Server.With(player => player.Get<Zund.LocalServer.Items.Inventory>().Counts.Clear());
        // The client starts afresh and logs in after the inventory was emptied, so it begins with
        // nothing owned.
        game.Relaunch(again =>
        {
            again.LogIn();
            foreach (var button in (string[])["Header Stamina", "Header Food"])
            {
                again.Tap(button).Wait(1).ShouldShow("ItemsProposed").ShouldNotShow("BuyAndUse");
                Assert.Equal(0, again.Find<TextField>("Amount").Number);
                Assert.False(again.Find<Button>("Confirm").Interactable);
                again.Tap("Plus").Wait(1).ShouldShow("BuyAndUse").ShouldRecover();
            }
        });
    }

    [Scenario]
    public void BookmarkSlotsCannotBeBoughtPastTheCap()
    {
        using var game = Play.From(Saves.Midgame);
        Game.Instance.BookmarksCapacity = Game.Instance.MaxBookmarksCapacity;
        GameManager.Instance.uiScripts.uiResourcesItemsAmountSpecific.ShowItemsAmountBookmarks();
        game.ShouldShow("NoBookmarksNotice");
        Assert.False(game.Find<Button>("Plus").Interactable || game.Find<Button>("Confirm").Interactable);
    }

    [Scenario]
    public void TheOlderWindowOffersSeveralUsesAndClosesWhenItsTimerEnds()
    {
        using var game = Play.From(Saves.Midgame);
        game.Server.With(player => player.Get<Zund.LocalServer.Items.Inventory>().Give(101, 5000));
        var windows = GameManager.Instance.uiWindows;
        // Show takes no timer, so timerPressed has to be set before the window opens.
        UISpeedUpItems.timerPressed = game.StartUpgrade(BuildingsTypes.UNIVERSITY);
        UIWindow.Show(windows.speedUpItems);

        game.ShouldNotShow("Use Several").Tap("Use", beside: Items.GetItem(101)!.GetTitle()).Wait(4);
        game.Tap("Use Several").Wait(61).Tap("Free", beside: "FreeSpeedUpTitle").Wait(2);
        Assert.Equal(windows.cityView, UIWindow.current);
    }
}
