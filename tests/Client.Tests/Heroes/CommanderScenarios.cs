/*
 * Plays the commanders' part of the game through the client: browsing the roster, recruiting,
 * raising levels, ranks, talents and skills, and what the shops offer for these. Each scenario
 * begins with Start, which adds the Commanders area to a saved game. Some then change the player
 * directly on the server through Server.With and wait for the client to follow. Texts on the
 * screen, the client's own counts and the requests sent are checked against each other.
 */
using Zund.LocalServer;
using Zund.LocalServer.Heroes;
using Zund.LocalServer.Store;

namespace Zund.Client.Tests.Heroes;

public class CommanderScenarios
{
    /// <summary>
    /// Null while no commander is selected, so a comparison with a number then fails as an ordinary
    /// assertion.
    /// </summary>
    private static uint? Selected =>
        GameManager.Instance.ScreenManager.GetScreen<UIWindowCommandersFullscreen>().SelectedCommander?.CommanderID;
    private static int FooterBubble => UIManager.Instance.GameFooter.commandersButton.NotificationCount;

    [Scenario]
    public void SwipesGoRoundTheRosterAndLockedOnesTellTheirSource()
    {
        using var game = Start(Saves.NewPlayer);
        Assert.Equal(1, FooterBubble);
        game.Tap("Commanders").ShouldShow("He held the old gate").Tap("Back").Wait(1);
        // One look at the screen is enough to take the footer's count from 1 to 0.
        Assert.Equal((1u, 0), (Selected, FooterBubble));

        // A drag of 140 is too short and leaves commander 1 in place, while the drag of 200 below
        // moves on to the next one.
        game.Drag("Commander Portrait", new(-140, 0)).Wait(1);
        Assert.Equal(1u, Selected);
        game.Drag("Commander Portrait", new(-200, 0)).Wait(1).ShouldShow("commander_4_big", "Sigil of Valor x10");
        Assert.False(game.Find<Button>("RecruitText").Interactable);
        // Two swipes back lead from commander 4 to 1 and then round the end of the roster to 5.
        game.Drag("Commander Portrait", new(200, 0)).Wait(1).Drag("Commander Portrait", new(200, 0)).Wait(1);
        Assert.Equal(5u, Selected);
        game.Tap("Commander 2").Wait(1).ShouldShow("reaches Level 6", "1/6").ShouldRecover();
    }

    [Scenario]
    public void NothingThatServesOnlyTheLordIsOnOffer()
    {
        using var game = Start(Saves.Maxed);
        game.Tap("BoostersMenuTitle").Wait(1).ShouldNotShow("Supplies");
        game.Tap("BonusOverview").Wait(1).ShouldNotShow("BoostsMenuLord").ShouldNotShow("ResearchSuppliesActiveTime");
        game.Escape()
            .Wait(1)
            .Escape()
            .Tap("Items")
            .Tap("ItemStore")
            .Tap("ItemsTabOther")
            .ShouldNotShow("useHeroPreset")
            .Escape()
            .Escape();
        Assert.Equal(0, Game.Instance.Items.GetItemsNoOwned(530));

        var trees = GameManager.Instance.uiScripts.uiResearchTrees;
        // The category is set in code and not by taps, so this checks what the tree shows and not
        // the way to it.
        trees.SetResearchCategory(ResearchTypes.Category.Supply);
        game.Wait(1).ShouldShow("troopAttack2").ShouldNotShow("suppliesActiveTime").ShouldNotShow("equipmentSlot2");
        Assert.True(GameManager.Instance.ResearchesMaxLevelReached());
        game.ShouldRecover();
    }

    [Scenario]
    public void ExperienceAndMedalsAreOnOfferWhileSomebodyCanUseThem()
    {
        using var game = Start(Saves.Maxed).Tap("BoostersMenuTitle").Wait(1).ShouldNotShow("lordXpBoosterTitle");
        game.Escape().OpenMore("MoreMenuGoldShop").Tap("Leaders").Wait(1);
        game.ShouldShow("commander_universal_talent_rare").ShouldNotShow("commander_rank_point_Rare");
        game.Tap("ItemsTabOther").Wait(1).ShouldShow("playerRenameItem").ShouldNotShow("lordXpItem");

        // Kept so that the level can be put back at the end, when experience must lose its use
        // again.
        var highest = game.Server.With(player => player.Get<Commanders>().Find(2)!.Level);
        // Level 45 at rank 4 gives commander 2 room to grow. That alone must bring lordXpItem and
        // the Rare medal into the shop, while the Epic medal stays out.
        game.Server.With(player =>
            (player.Get<Commanders>().Find(2)!.Level, player.Get<Commanders>().Find(2)!.Rank) = (45, 4)
        );
        game.Wait(1).ShouldShow("lordXpItem").Tap("Leaders").Wait(1).ShouldShow("commander_rank_point_Rare");
        game.ShouldNotShow("commander_rank_point_Epic");
        game.Escape().Tap("BoostersMenuTitle").Wait(1).ShouldShow("lordXpBoosterTitle").Escape().Wait(1);

        // The market's offer stays for the day.
        game.Server.With(player => player.Get<BlackMarketArea.Market>().Offer["firstItem"] = 432);
        // The offer was changed on the server only, so the client has to ask for it again before
        // the market can show it.
        GameManager.Instance.RequestNewBlackMarketItem(inBackground: true);
        game.TapBuilding(BuildingsTypes.BLACK_MARKET).Tap("Info").Wait(1).ShouldShow("lordXpItem").Escape();
        // Only the level goes back; the offer in the market is still item 432, so the client
        // itself must stop showing it.
        game.Server.With(player => player.Get<Commanders>().Find(2)!.Level = highest);
        game.Wait(1).TapBuilding(BuildingsTypes.BLACK_MARKET).Tap("Info").Wait(1).ShouldNotShow("lordXpItem");
    }

    [Scenario]
    public void PartsRecruitACommander()
    {
        using var game = Start(Saves.Midgame).GiveItems(732, 10).GiveItems(733, 10);
        game.OpenCommander(7).ShouldShow("reaches Level 16").Tap("Commander 3").Wait(1).ShouldNotShow("to recruit");
        // Only routes that end in "create" get the 500. For the others the lambda returns null,
        // which leaves them to the server.
        game.Server.Intercept = (route, _) => route.EndsWith("create") ? new Reply(500) : null;
        // The refused attempt must not cost any parts: the next one has to succeed with the same
        // ten, and only after it does item 732 stand at 0.
        game.Tap("RecruitText").ShouldShow("PleaseTryAgainLater").Wait(6);
        game.Server.Intercept = null;

        game.Tap("RecruitText").ShouldShow("CommanderStoryTitle", "He was a smith").Tap("Continue").Wait(1);
        game.ShouldShow("Level 1/10", "SkillsText").ShouldAgreeWithServer();
        Assert.Equal((3u, 0), (Selected, Game.Instance.Items.GetItemsNoOwned(732)));
    }

    [Scenario]
    public void BlankSigilsRecruitACommanderToo()
    {
        using var game = Start(Saves.Midgame).GiveItems(703, 20).OpenCommander(3);
        game.Tap("Talent 1")
            .Tap("CommanderTalentExchange")
            .Wait(1)
            .Tap("+10")
            .TapImpatiently("Confirm Exchange")
            .Wait(1);
        // Twenty were given and one exchange takes ten. If the impatient taps had set off a second
        // exchange, fewer would be left.
        Assert.Equal(10, Game.Instance.Items.GetItemsNoOwned(703));

        game.Escape().Wait(1).ShouldNotShow("UpgradePiece").Escape().Wait(1).Tap("RecruitText");
        game.ShouldShow("CommanderStoryTitle", "He was a smith").ShouldAgreeWithServer();
    }

    [Scenario]
    public void ACommanderWhomTheCastleBringsIsAnnounced()
    {
        using var game = Start(Saves.NewPlayer);
        // The commander is added on the server without a request from the client, so the
        // announcement has to come from the server's update alone.
        game.Server.With(player => player.Get<Commanders>().Recruited.Add(new() { Id = 2 }));
        game.Wait(1).ShouldShow("Nessa Oakfield", "CommanderJoined");
    }

    [Scenario]
    public void ExperienceLeadsToTheCapAndMedalsBeyondIt()
    {
        using var game = Start(Saves.NewPlayer).GiveItems(432, 30).GiveItems(751, 9).OpenCommander(1);
        // The loop below uses one item at a time until the cap shows. The 30 given must outlast
        // the climb to level 10, or a tap on Use would fail.
        game.ShouldNotShow("CommanderPromote").Tap("Add Experience");
        while (!game.Shows("CommanderLevelCapped"))
            game.Tap("Use").Wait(6);
        Assert.False(game.Find<Button>("Use").Interactable);
        game.Escape().Wait(1).ShouldShow("Level 10/10").ShouldNotShow("Add Experience");

        // One medal brings 1/5 and x4 adds the four that are missing. That spends 5 of the 9 given
        // and leaves the 4 counted at the end.
        game.Tap("CommanderPromote").Tap("Use").Wait(6).ShouldShow("1/5").Tap("x4");
        game.ShouldShow("CommanderPromotedTitle", "Knight", "Common Sigil of Valor");
        // The two texts after the caption are the highest level before and after the promotion, so
        // their order matters.
        Assert.Equal(["10", "20"], game.Texts.SkipWhile(text => text != "Highest level").Skip(1).Take(2));
        game.Wait(6).Tap("Continue").Wait(1);
        game.ShouldShow("Level 10/20").ShouldAgreeWithServer();
        Assert.Equal(4, Game.Instance.Items.GetItemsNoOwned(751));
    }

    [Scenario]
    public void UniversalPartsRaiseATalent()
    {
        using var game = Start(Saves.Midgame).OpenCommander(1).Tap("Talent 2").ShouldShow("8 / 10");
        Assert.False(game.Find<Button>("Upgrade").Interactable);
        game.Tap("Get More Parts").Tap("HowToGetMedalsGo", beside: "HowToGetMedalsConvertDescription").Wait(1);
        // The 999 is cut down to 6, and +2 then picks just the parts missing from 8 / 10. Two of
        // the six blank sigils go, which leaves the 4 of item 701 checked at the end.
        game.Type("Amount", "999").ShouldShow("6").Tap("+2").Server.Lags = true;
        // The second tap falls while the first exchange is unanswered and must not count, or more
        // than two sigils would be gone.
        game.TapTwice("Confirm Exchange").Server.Lags = false;
        game.ShouldShow("10 / 10", "+0").Wait(6);

        game.Escape().Wait(1).Escape().Wait(1);
        game.Server.Lags = true;
        // The button's place is noted once and tapped by point, so the second tap does not depend
        // on finding a usable button while the first request is pending. Only one upgradeTalent
        // may be sent for both taps.
        var upgrade = game.Find("Upgrade").Widget.ScreenRect.Center;
        game.TapAt(upgrade).ShouldSound("SkillPoint").TapAt(upgrade).Server.Lags = false;
        game.ShouldShow("CommanderTalentRaisedTitle").Wait(1);
        // The two texts after "Troop Attack" are the bonus before and after the upgrade.
        Assert.Equal(["1%", "2%"], game.Texts.SkipWhile(text => text != "Troop Attack").Skip(1).Take(2));
        game.Tap("Continue").Wait(2).ShouldAgreeWithServer();
        Assert.Single(game.Sent("upgradeTalent"));
        Assert.Equal((0, 4), (Game.Instance.Items.GetItemsNoOwned(711), Game.Instance.Items.GetItemsNoOwned(701)));
    }

    [Scenario]
    public void SpendingAllPointsClearsTheBubble()
    {
        using var game = Start(Saves.NewPlayer);
        game.Server.With(player => player.GrantCommanderXp(1, 100));
        game.OpenCommander(1);
        // Inactive nodes are searched as well, and the badge is kept, because it is read again
        // after the points are spent.
        var bubble = game.Find<Button>("Recruit Or Skills").Node.GetInChildren<CounterBadge>(includeInactive: true)!;
        // The same commander gives 2 on the button and 1 in the footer, so the footer does not add
        // up the free points.
        Assert.Equal((2, 1), (bubble.Count, FooterBubble));
        Assert.Equal("2", GameManager.Instance.uiComponents.heroLevelLabel.Text);

        game.Tap("SkillsText")
            .Tap("Troop_Attack_1")
            .Tap("SkillSetMax")
            .Escape()
            .Escape()
            .Wait(1)
            .ShouldShow("Level 2/10")
            .ShouldAgreeWithServer();
        Assert.Equal((0, 0), (bubble.Count, FooterBubble));
    }

    [Scenario]
    public void AMedalAndABlankSigilInTheInventoryLeadToACommanderOfTheirRarity()
    {
        using var game = Start(Saves.Midgame).GiveItems(704, 1).OpenCommander(1).Escape().Wait(1).Tap("Items");
        LeadTo("commander_rank_point_Rare", "Nessa Oakfield");
        LeadTo("commander_universal_talent_legendary", "commander_4_big");

        // Each call starts in the inventory and ends there through Escape, so the second can
        // follow at once. The commander shown must match the rarity of the item that led to it.
        void LeadTo(string item, string commander) =>
            game.Tap("ItemsTabCommanders")
                .Tap(item)
                .Wait(1)
                .Tap("GoToItemScreen")
                .Wait(1)
                .ShouldShow(commander)
                .Escape()
                .Wait(1);
    }

    private static Play Start(Saves save) => Play.From(save, LeadersArea.Commanders);
}
