/*
 * Follows the use and purchase of items from the GameManager calls, or an item's own use button,
 * to the server's answer and its effect on counts, gold, boosts and messages. Several scenarios
 * slow the link or repeat a call to show that one decision spends one item. Others push counts or
 * set client state directly to reach refusals and account changes. TapUse is the shared path
 * through an item's button, and Boosts reads the running boosts afresh each time it is enumerated.
 */
namespace Zund.Client.Tests.Items;

public class ItemUseScenarios
{
    private const int Food = 11;
    private const int VipPoints = 401;
    private const int Shield = 205;
    private const int Attack = 211;
    private const int Defense = 215;

    private static GameManager Manager => GameManager.Instance;
    private static IEnumerable<string> Boosts => Game.Instance.ActiveBoosts.Select(boost => boost.BoosterName);

    private static Item Get(int id) => Game.Instance.Items.GetItem(id)!;

    /// <summary>
    /// Goes through the item's own button callback, so checks and questions an item asks before use
    /// are included, unlike a direct Manager.UseItem. An item that sets no use button makes this
    /// throw.
    /// </summary>
    private static Play TapUse(Play game, int id)
    {
        var cell = new RecordingCell();
        Get(id).SetItemForDisplay(cell, useButtonVisible: true);
        cell.OnUse!();
        return game.Wait(1);
    }

    [Scenario]
    public void UsingAndBuyingChangeCountsStockAndGold()
    {
        using var game = Play.From(Saves.NewPlayer);
        var (owned, gold, food) = (
            Get(Food).Amount,
            Game.Instance.GoldAmount,
            Game.Instance.getResource(ResourcesTypes.FOOD).Amount
        );

        Manager.UseItem(Get(Food), 3);
        game.Wait(1).ShouldShow("You received 3,000 Food.");
        game.Server.With(player => player.Get<Zund.LocalServer.Items.Inventory>().Give(VipPoints, 6));
        Manager.UseItem(Get(VipPoints), 6);
        game.Wait(1).ShouldShow("You gained 600 VIP points.");
        Manager.BuyItem(Get(Food), 1);
        // The first list is taken from the bag, the second is bought and used at once.
        Manager.BuyAndUseAmountItems([new(Food, 1)], [new(Food, 2)], 3000, "Food", "food_l");
        game.Wait(1);

        // Three used, one bought, one more used from the bag: three fewer than at the start. Three
        // bought in all cost 30 gold. Six used at 1,000 each give the 6,000 food checked below.
        Assert.Equal((owned - 3, gold - 30), (Get(Food).Amount, Game.Instance.GoldAmount));
        Assert.Equal(food + 6000, Game.Instance.getResource(ResourcesTypes.FOOD).Amount);
    }

    [Scenario]
    public void TwoQuickUsesOfTheLastChestOpenOne()
    {
        using var game = Play.From(Saves.NewPlayer);
        var minutes = Get(101).Amount;

        Manager.UseItem(Get(805), 1);
        // Called again before any answer can arrive. The chest holds 10 of item 101, so a double
        // opening would show as 20.
        Manager.UseItem(Get(805), 1);
        game.Wait(1);

        Assert.Equal((0, minutes + 10, 10), (Get(805).Amount, Get(101).Amount, GameManager.RecentItems[101]));
    }

    [Scenario]
    public void ASecondTapOnASlowLinkBuysNoSecondBoost()
    {
        using var game = Play.From(Saves.Midgame);
        var boost = Game.Instance.Items.GetStoreItem($"{Attack}")!;
        var gold = Game.Instance.GoldAmount;

        game.Server.Lags = true;
        Manager.BuyAndUseItem(boost, 1);
        game.Wait(1);
        Manager.BuyAndUseItem(boost, 1);
        // A different boost is tried as well, and it is held back too while the first request is
        // unanswered: the three calls lead to a single useItem.
        Manager.UseItem(Get(Defense), 1);
        game.Wait(1).Server.Lags = false;
        game.Wait(1);

        Assert.Equal(gold - boost.GoldCost, Game.Instance.GoldAmount);
        Assert.Single(game.Sent("useItem"));
    }

    [Scenario]
    public void ALateAnswerClosesTheBoostsListButNoOtherWindow()
    {
        using var game = Play.From(Saves.Midgame).Tap("BoostersMenuTitle");
        game.Tap("ActivateBoost", beside: "troopAttackBooster").Tap("Use").Wait(1);
        // On a normal link the answer closes the list of items and returns to the boosts window.
        Assert.Equal(Manager.uiWindows.boostsWindow, UIWindow.current);

        game.Tap("ActivateBoost", beside: "gatheringSpeedBooster").Wait(1).Server.Lags = true;
        // The player leaves the list and opens another window before the answer is let through.
        // The boost must still start, but the late answer may not close the window now open.
        game.Tap("GetAndUse").Wait(1).Escape().Wait(1).Tap("BonusOverview").Wait(1).Server.Lags = false;
        game.Wait(1).ShouldAgreeWithServer();
        Assert.Contains("gatheringSpeedBooster", Boosts);
        Assert.Equal(Manager.uiWindows.buffsWindow, UIWindow.current);
    }

    [Scenario]
    public void ManyLevelsAtOnceAreAnnouncedWithAllThatTheyBring()
    {
        using var game = Play.From(Saves.NewPlayer);
        var points = Game.Instance.HeroHandler.Hero.AvailableSkillPoints;
        game.Server.With(player => player.Get<Zund.LocalServer.Items.Inventory>().Give(423, 3));
        game.Wait(1).Tap("Header Experience").Tap("Confirm").Wait(3).ShouldShow("LordLevelUpTitle");

        var gained = Game.Instance.HeroHandler.Hero.AvailableSkillPoints - points;
        // The gain is measured rather than fixed, and more than 2 points ensures that several
        // levels were passed. The message has to show the total and not the last level's share.
        Assert.True(gained > 2);
        game.ShouldShow($"+{gained}");
    }

    [Scenario]
    public void AClickInTheFrameOfTheReplyUsesNoSecondBoost()
    {
        using var game = Play.From(Saves.Midgame).GiveItems(Attack, 2).OnSlowLink();
        var owned = Get(Attack).Amount;

        // Repeats the use frame by frame until the boost appears, so that one call lands as
        // closely as possible to the moment of the reply. However many calls were made, one item
        // is spent.
        while (!Boosts.Any())
        {
            Manager.UseItem(Get(Attack), 1);
            game.Frames(1);
        }

        game.Wait(3);
        Assert.Equal(owned - 1, Get(Attack).Amount);
    }

    [Scenario]
    public void ARefusedUseIsToldAndAnItemSpentUnseenLosesItsMarker()
    {
        using var game = Play.From(Saves.NewPlayer);
        // Far more than is owned, so the use is refused and the player is told.
        Manager.UseItem(Get(Food), 100_000);
        game.ShouldShow("ActionNotCompleted");

        game.Push("onRefreshItems", """{ "items": { "205": 9 } }""");
        Assert.Contains(Shield, GameManager.RecentItems.Keys);
        // A count of 0 means that the item was spent without its tile being seen. The marker goes
        // with it, or a badge would point to nothing.
        game.Push("onRefreshItems", """{ "items": { "205": 0 } }""");
        Assert.Empty(GameManager.RecentItems);
    }

    [Scenario]
    public void ARivalBoostAsksFirstAndThenReplacesTheRunningOne()
    {
        using var game = Play.From(Saves.NewPlayer);
        var before = Bonuses.BonusValues[BonusType.TROOP_ATTACK];

        TapUse(game, Attack);
        // Item 211 is the 20% boost, so the bonus rises by 20. Replacing it later must bring the
        // value back to where it began.
        Assert.Equal(before + 20, Bonuses.BonusValues[BonusType.TROOP_ATTACK]);
        TapUse(game, Defense).ShouldShow("beside your Attack Boost").Tap("Cancel").Wait(1);
        // Cancelling leaves the running boost alone and does not start the new one.
        Assert.Equal(["troopAttackBooster"], Boosts);

        TapUse(game, Defense).Tap("OK").Wait(1);
        Assert.Equal(["troopDefenseBooster"], Boosts);
        Assert.Equal(before, Bonuses.BonusValues[BonusType.TROOP_ATTACK]);
    }

    [Scenario]
    public void TheKingCannotShieldButOthersCanUntilItRunsOut()
    {
        using var game = Play.From(Saves.NewPlayer);
        // The title is set on the client. The unchanged count of 1 below shows that the shield was
        // not spent.
        Game.Instance.User.MyWonderTitles = [new(0, (int)WonderTitleKind.King)];
        TapUse(game, Shield).ShouldShow("ErrorWonderKingCannotShield").Tap("OK");
        Assert.Equal(1, Get(Shield).Amount);

        Game.Instance.User.MyWonderTitles = [];
        TapUse(game, Shield);
        Assert.Equal(["peaceShield"], Boosts);
        // Eight hours pass in game time, after which the boost has ended by itself.
        game.Wait(TimeSpan.FromHours(8)).Wait(1);
        Assert.Empty(Boosts);
    }

    [Scenario]
    public void VipAndBuilderItemsTakeEffectAndASecondHireIsRefused()
    {
        using var game = Play.From(Saves.NewPlayer);
        TapUse(game, 411);
        Assert.True(Game.Instance.VipState.Value!.IsActive);

        TapUse(game, 652);
        Assert.Equal(["builderSlot2"], Boosts);
        // One builder item is already running, so a second is refused, even when it would be
        // bought on the spot.
        Manager.BuyAndUseItem(Get(653), 1);
        game.Wait(1).ShouldShow("SecondBuilderPopUpInfo");
    }

    [Scenario]
    public void TooLittleGoldOffersTheStoreAndARefusedPurchaseSaysSo()
    {
        using var game = Play.From(Saves.NewPlayer);
        Assert.True(Manager.CheckIfEnoughGoldAvailable(Game.Instance.GoldAmount));
        // Having exactly the price is enough; one more is not. The failing check also opens the
        // dialog looked for below, so it does more than answer.
        Assert.False(Manager.CheckIfEnoughGoldAvailable(Game.Instance.GoldAmount + 1));
        game.Wait(1).ShouldShow("NotEnoughGoldGoToStoreToPurchase").Tap("Cancel");

        Manager.BuyItem(Get(16), 1);
        // This purchase goes through without the client's gold check, so the refusal is the
        // server's, and the count stays at 0.
        game.Wait(1).ShouldShow("ServerNotEnoughGold");
        Assert.Equal(0, Get(16).Amount);
    }

    [Scenario]
    public void CountsAndMarkersOutliveALogInOfTheSameAccountOnly()
    {
        using var game = Play.From(Saves.NewPlayer);
        GameManager.MarkItemAsRecent(101, 1);
        // Loading an empty object for the same user keeps the ten items and the marker. After the
        // user id changes, the same call clears both, so nothing passes to another account.
        GameManager.LoadItems(new JsonObject());
        Assert.Equal((1, 10), (GameManager.RecentItems.Count, Get(101).Amount));

        Game.Instance.User = new User(new JsonObject { ["id"] = 77 });
        GameManager.LoadItems(new JsonObject());
        Assert.Equal((0, 0), (GameManager.RecentItems.Count, Get(101).Amount));
    }

    [Scenario]
    public void ASkillResetCountsForTheLordItIsMadeForEvenIfAMatchHasBegun()
    {
        using var game = Play.From(Saves.Midgame);
        var heroes = Game.Instance.HeroHandler;
        heroes.Hero.UpdateSkillPoints(1, 2);
        heroes.ArenaHero.UpdateSkillPoints(1, 2);
        // Set after both heroes have skill 1 at level 2. With a match running, the reset must go
        // by the item and not by the current game type.
        GameManager.gameType = GameType.BattleRoyale;

        Reset(132);
        // Item 132 resets the arena hero and leaves the lord at level 2; item 530 then resets the
        // lord.
        Assert.Equal((2, 0), (heroes.Hero.GetSkillCurrentLevel(1), heroes.ArenaHero.GetSkillCurrentLevel(1)));
        Reset(530);
        Assert.Equal(0, heroes.Hero.GetSkillCurrentLevel(1));

        // Runs just the client's step after a use, with an empty response, so neither a request
        // nor an owned item is needed.
        static void Reset(int id) => Get(id).AfterUseItem(Get(id), 1, new Response());
    }

    [Scenario]
    public void AShieldIsRefusedUnsentInTheForest()
    {
        using var game = Play.From(Saves.Maxed);
        Game.Instance.WarZoneRadius = ushort.MaxValue;
        Game.Instance.RemovePeaceShield();

        TapUse(game, Shield).ShouldShow("NoShieldInForestPopupText");
        // The client refuses by itself: the message appears although no request was sent.
        Assert.Empty(game.Sent("useItem"));
    }

    [Scenario]
    public void StaminaExplainsItself()
    {
        using var game = Play.From(Saves.NewPlayer);
        var (stamina, cell) = (Get(441), new RecordingCell());
        stamina.SetItemForDisplay(cell, useButtonVisible: true);
        cell.OnInfo!();
        game.ShouldShow(stamina.GetTitle(), stamina.GetDescription()).ShouldNotShow("BookOfWar");
    }

    [Scenario]
    public void BookmarkSlotsAndTheLordsExperienceTakeEffect()
    {
        using var game = Play.From(Saves.Midgame);
        var slots = Game.Instance.BookmarksCapacity;
        foreach (var id in (int[])[512, 421])
            game.Server.With(player => player.Get<Zund.LocalServer.Items.Inventory>().Give(id));
        game.Wait(1);

        TapUse(game, 512).ShouldShow("BookmarkSlotsAddedNotification").Wait(4);
        TapUse(game, 421).ShouldShow(Play.Wording("XpPointsAddedNotification")).ShouldAgreeWithServer();

        // One slot item was used, and it adds five bookmarks.
        Assert.Equal(slots + 5, Game.Instance.BookmarksCapacity);
    }
}
