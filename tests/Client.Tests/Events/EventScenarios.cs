/*
 * Plays whole sessions through the event pages, the token fair, the leaderboards and the reports,
 * with a local server behind the client that a scenario can steer. A scenario starts a game from a
 * save, acts on it through chained taps, drags and waits, and then checks the texts on screen, the
 * client's state or its agreement with the server. `Server.With` changes the player's state on the
 * server, so the client has to learn of it by itself, while `Lags` and `Intercept` delay or
 * replace replies. Much client state is read through static instances such as `Game.Instance`, so
 * a value to compare with must be taken before the step that changes it.
 */
using Zund.LocalServer;
using Zund.LocalServer.Alliances;
using Zund.LocalServer.Events;
using Zund.LocalServer.Items;
using Zund.LocalServer.Monsters;

namespace Zund.Client.Tests.Events;

public class EventScenarios
{
    /// <summary>
    /// Item ids of the two tokens that the opened fair takes as payment. Item 672 is given in one
    /// scenario as another fair's token, which must not count here.
    /// </summary>
    private const int CommonToken = 670;
    private const int RareToken = 671;

    /// <summary>
    /// Read from the live button at each use, so it has to be stored before an action if the test
    /// compares before and after.
    /// </summary>
    private static int Unseen => GameManager.Instance.uiScripts.eventsButton!.UnseenCount;

    /// <summary>
    /// Starts from one known row and lists all children of its parent in child order, so the result
    /// also shows how the offers are sorted, the last entry being the lowest row.
    /// </summary>
    private static List<string> Offers(Play game) => [.. game.Find("Offer 1").Parent!.Children.Select(row => row.Name)];

    /// <summary>
    /// Opens the fair of the day after the save with exactly the given numbers of tokens in hand.
    /// The purse is set on the server before the page opens.
    /// </summary>
    private static Play AtTheFair(int common, int rare)
    {
        var game = Play.From(Saves.Midgame).ComeBackAfter(days: 1);
        game.Server.With(player =>
        {
            // Whatever the save holds of both tokens is spent first, so the gift that follows sets
            // the amounts instead of adding to them.
            var (inventory, fair) = (player.Get<Inventory>(), Fair.At(player.Now));
            inventory.Spend(fair.Purse(inventory.Count(CommonToken), inventory.Count(RareToken)));
            inventory.Give(fair.Purse(common, rare));
        });
        return game.OpenEvent("Shop Event");
    }

    /// <summary>
    /// Opening the event's page is what lowers the unseen count from 2 to 1, and the relaunch at
    /// the end proves that this is remembered across starts.
    /// </summary>
    [Scenario]
    public void TrainingEarnsTheFirstPrizeOfTheSoloEvent()
    {
        using var game = Play.From(Saves.Midgame);
        Assert.Equal(2, Unseen);
        game.OpenEvent("PlayerEventButton").ShouldShow("The Grand Muster", "Ends in", "11:59:", "1,200", "12,000");
        game.ShouldNotShow("mark_check").Escape().Escape();
        Assert.Equal(1, Unseen);

        game.TapBuilding(BuildingsTypes.BARRACKS).Tap("Train").Wait(1).Drag("slider_knob", new Vector2(1000, 0));
        game.Tap("Train").Wait(1).OpenEvent("PlayerEventButton").Wait(TimeSpan.FromHours(4));

        // The expected score comes from the amount the client really asked for, at 8 points a
        // soldier, so it holds for any slider maximum: 200 soldiers would have to show 1,600.
        game.ShouldShow("chest_open", Utils.FormatNumber(game.Sent("startTrain")[0].Long("amount") * 8));
        Assert.Contains(game.Find("Prize 1").GetAllInChildren<Image>(), image => image.SpriteName == "mark_check");
        game.ShouldAgreeWithServer()
            .Relaunch(again =>
            {
                again.LogIn();
                Assert.Equal(1, Unseen);
            });
    }

    /// <summary>
    /// The solo event has a little under twelve hours left when the save is loaded, so a wait of
    /// twelve hours ends it while its window is open. The button must then count down the next one,
    /// which has just under a day to run.
    /// </summary>
    [Scenario]
    public void TheEndOfAnEventClosesItsWindowAndTheButtonTurnsToTheNext()
    {
        using var game = Play.From(Saves.Midgame).OpenEvent("PlayerEventButton");

        game.Wait(TimeSpan.FromHours(12)).Wait(2).ShouldNotShow("EventTabCurrent");

        game.ShouldShow("Ends in:", "23:59:").OpenEvent("PlayerEventButton").Wait(2).ShouldShow("EventTabCurrent");
        Assert.True(game.Find<Toggle>("EventTabCurrent").IsOn);
    }

    [Scenario]
    public void AWinnerOfThePastShowsHisPrize()
    {
        using var game = Play.From(Saves.Midgame).OpenEvent("PlayerEventButton").Tap("EventTabHistory").Wait(1);
        // Only the two titles are kept from all texts on screen, so the first match tells which
        // past event is listed on top.
        var headers = game.Texts.Where(text => text is "Royal Challenge" or "Age of Learning");
        Assert.Equal("Royal Challenge", headers.First());

        game.Tap("View Prize").ShouldShow("#1 Place Rewards", "x2").Escape().ShouldShow("Kingdom: Eldervale");
    }

    /// <summary>
    /// The newcomer has no war between kingdoms running, so the current tab cannot be chosen and
    /// the page falls back to past results. Without an alliance, the alliance event leads to the
    /// window for joining one.
    /// </summary>
    [Scenario]
    public void AKindWithoutAnEventOpensOnItsHistoryAndTheAllianceEventNeedsAnAlliance()
    {
        using var game = Play.From(Saves.NewPlayer).OpenEvent("KvkEventTitle").ShouldShow("Best Players", " vs. ");
        Assert.False(game.Find<Toggle>("EventTabCurrent").Interactable);

        game.Escape().Tap("AllianceEventTitle").Frames(3);

        Assert.Equal(GameManager.Instance.uiWindows.joinAlliance, UIWindow.current);
    }

    [Scenario]
    public void ThePushedAllianceEventTakesThePlaceOfTheFinishedOne()
    {
        using var game = Play.From(Saves.Midgame);
        // The client takes one push a frame, and each midnight brings a handful.
        for (var day = 0; day < 10; day++)
            game.Jump(TimeSpan.FromDays(1)).Wait(2);

        game.OpenEvent("AllianceEventTitle").ShouldShow("Ends in").Tap("EventViewAllMembers").ShouldShow("Brenna");

        // `Single` fails if the pushed event were added beside the finished one, and the points
        // must belong to an event in which the alliance has already scored.
        Assert.True(Assert.Single(Game.Instance.GameEvents.OfType<AllianceGameEvent>()).Details.Points > 0);
    }

    /// <summary>
    /// Seven days in a row cover each weekday once, so a changeover that happens on one weekday
    /// only is met as well. The page is open each time midnight passes.
    /// </summary>
    [Scenario]
    public void AnEventsPageStaysThroughMidnight()
    {
        using var game = Play.From(Saves.Midgame);
        for (var day = 0; day < 7; day++)
        {
            game.OpenEvent("ArenaEventTitle").Jump(TimeSpan.FromDays(1)).Wait(3);
            UIWindow.ShowClean(null);
        }
    }

    [Scenario]
    public void ANewMemberSeesWhatHisAllianceHasScored()
    {
        using var game = Play.From(Saves.Midgame).ComeBackAfter(days: 4);
        // The alliance is fetched while the player is still a member, because it is needed for
        // joining again after he has left.
        var alliance = game.Server.With(player => player.OwnAlliance());
        game.Server.With(player => player.Leave());
        game.Wait(1).OpenEvent("KvkEventTitle").ShouldNotShow("EventViewAllMembers");

        game.Server.With(player => player.Join(alliance));

        // The page is not opened again, so the members' scores must appear on the one that has
        // been open since before he joined.
        game.Wait(2).ShouldShow("Ends in", "Maren");
    }

    [Scenario]
    public void TheRoyalesPageLearnsWhatTheAllianceScores()
    {
        using var game = Play.From(Saves.Midgame).OpenEvent("ArenaEventTitle").Wait(1);
        var points = Game.Instance.FindEvent<BattleRoyaleGameEvent>()!.AllianceDetails!.Points;

        game.Server.With(player => player.Score("royaleWin"));

        // The score is raised on the server only, and the page asks for it again after
        // `AskAgainAfter` seconds. One second more lets that request go out and its reply come in.
        game.Wait(MemberList.AskAgainAfter + 1);
        var now = Game.Instance.FindEvent<BattleRoyaleGameEvent>()!.AllianceDetails!.Points;
        Assert.True(now > points);
        game.ShouldShow(Utils.FormatNumber(now));
    }

    /// <summary>
    /// The start lies half a second ahead, so the event is not yet running when the push arrives.
    /// It begins during the two seconds of waiting, and the count must rise by one then, without
    /// another push. The dates carry milliseconds, as whole seconds would lose the half.
    /// </summary>
    [Scenario]
    public void AnEventThatBeginsJustAfterTheClientHasHeardOfItCountsAsUnseen()
    {
        using var game = Play.From(Saves.Midgame).OpenEvent("PlayerEventButton").Escape().Escape();
        var (unseen, now) = (Unseen, Game.Instance.CurrentUtcTime);
        game.Push(
                "onRefreshEvents",
                $$"""{ "event": { "type": "train", "startAt": "{{now.AddSeconds(0.5):yyyy-MM-ddTHH:mm:ss.fffZ}}", "finishAt": "{{now.AddDays(1):yyyy-MM-ddTHH:mm:ss.fffZ}}" } }"""
            )
            .Wait(2);
        Assert.Equal(unseen + 1, Unseen);
    }

    /// <summary>
    /// Three events are unseen after a day away, the alliance's among them. Leaving must take that
    /// one out of the count at once, which gives 2.
    /// </summary>
    [Scenario]
    public void TheEventOfAnAllianceThatThePlayerHasLeftDoesNotCountAsUnseen()
    {
        using var game = Play.From(Saves.Midgame).ComeBackAfter(days: 1);
        Assert.Equal(3, Unseen);

        game.Server.With(player => player.Leave());

        game.Wait(2);
        Assert.Equal(2, Unseen);
    }

    [Scenario]
    public void TheWarLeadsToTheOtherKingdom()
    {
        using var game = Play.From(Saves.Midgame).ComeBackAfter(days: 4).OpenEvent("KvkEventTitle");

        game.ShouldShow("Kingdom 1 vs. Kingdom 2").Tap("Go To Kingdom").Wait(6);

        Assert.False(GameManager.inCityView);
    }

    [Scenario]
    public void ATradeSpendsTokensAndASoldOutOfferMovesLast()
    {
        using var game = AtTheFair(common: 20, rare: 9);
        // The number of item 661 is noted first, since the save may already hold some and only the
        // gain of one matters.
        var (items, keys) = (Game.Instance.Items, Game.Instance.Items.GetItemsNoOwned(661));
        Assert.Equal(["Offer 1", "Offer 4", "Offer 9", "Offer 2"], Offers(game).Take(4));

        // The labels read as tokens held against price. The first trade takes 20 common tokens to
        // 12 and the offer from 20 left to 19. The second takes 9 rare tokens to 1 and exhausts
        // its offer, which therefore drops to the end of the list.
        game.Tap("ShopEventTrade", beside: "20 / 8").Wait(1).ShouldShow("12 / 8", "19 left");
        game.Tap("ShopEventTrade", beside: "9 / 8").Wait(1);

        Assert.Equal("Offer 9", Offers(game)[^1]);
        Assert.Equal(
            (12, 1, keys + 1),
            (items.GetItemsNoOwned(CommonToken), items.GetItemsNoOwned(RareToken), items.GetItemsNoOwned(661))
        );
        game.ShouldAgreeWithServer();
    }

    [Scenario]
    public void ARefusedTradeIsExplainedAndOtherFairsTokensDoNotCount()
    {
        using var game = AtTheFair(common: 20, rare: 0);
        game.Server.With(player => player.Get<Inventory>().Give(672, 999));
        // Only the trade's route gets the refusal; null leaves the other requests to the server.
        // As the server never carries out the trade, the client must still show 20 tokens and 20
        // left.
        game.Server.Intercept = (route, _) =>
            route.EndsWith("collectShopItems") ? new Reply(500, new { errorMessage = "ServerSoldOut" }) : null;

        game.Frames(5).Tap("ShopEventTrade", beside: "20 / 8").Wait(1);

        game.ShouldShow("That offer is sold out.", "20 / 8", "20 left").ShouldAgreeWithServer();
    }

    [Scenario]
    public void ThePickedBoardLightsItsTabAndPinsTheOwnRow()
    {
        using var game = Play.From(Saves.Midgame).OpenMore("MoreMenuLeaderboards").Tap("playersByTroopsKilled").Wait(1);

        Assert.True(game.Find<Toggle>("TroopsKilled Tab").IsOn);
        Assert.Equal(["playersByTroopsKilled"], game.Sent("getLeaderboard").Select(body => body.Text("type")));
        // `Subset` takes the larger set first: the own row has to contain these three texts and
        // may hold others, such as the rank.
        Assert.Subset(Lines("Own Row").ToHashSet(), new HashSet<string> { "Rowena", "<OAK>", "4,200" });
        // One match on the whole screen means that the player's name stands in the pinned row
        // alone and not in the list too.
        Assert.Single(game.Texts, "Rowena");

        game.Tap("Power Tab").Wait(1).ShouldShow("RankingsPower");
        Assert.Contains(Utils.FormatNumber((long)Game.Instance.User.Power), Lines("Own Row"));
        Assert.Equal("1", Lines("Cell 0").First());

        // Labels are looked up anew at each call, so the same helper serves before and after the
        // change of tab.
        IEnumerable<string> Lines(string row) => game.Find(row).GetAllInChildren<Label>().Select(label => label.Text);
    }

    [Scenario]
    public void AnAvatarOnABoardOpensThePlayerMenuAndLeadsBackToTheBoard()
    {
        using var game = Play.From(Saves.Midgame).OpenMore("MoreMenuLeaderboards").Tap("playersByTroopsKilled").Wait(1);
        // A row's labels start with rank and name, so `texts[1]` is the name that the menu and the
        // mail screen must repeat.
        var texts = game.Find("Cell 0").GetAllInChildren<Label>().Select(label => label.Text).ToList();

        game.TapAvatarOnBoard(0).ShouldShow("UserMenuMail", "UserMenuBlock", "Own Row", texts[1]);
        game.Escape().Wait(1).ShouldNotShow("UserMenuMail").ShouldShow("Own Row");
        game.TapAvatarOnBoard(0).Tap("UserMenuMail").Wait(1).ShouldShow(texts[1]).ShouldRecover();
    }

    [Scenario]
    public void TheFairsEndClosesItsWindowAndTheListingTurnsToTheNext()
    {
        using var game = AtTheFair(common: 20, rare: 0);
        // Waits for exactly what remains of the fair by the client's own clock, then two seconds
        // more for the window to close and the next fair to take its place.
        game.Wait(Game.Instance.ShopEvents[0].FinishDate - Game.Instance.CurrentUtcTime).Wait(2);

        game.ShouldNotShow("ShopEventTrade")
            .Tap("EventsButton")
            .ShouldShow("Shop Event")
            .ShouldNotShow("ShopEventClosed");
        Assert.True(Assert.Single(Game.Instance.ShopEvents).StartDate > Game.Instance.CurrentUtcTime);
    }

    [Scenario]
    public void OnASlowLinkATradeIsMadeOnce()
    {
        using var game = AtTheFair(common: 20, rare: 0);
        game.Server.Lags = true;
        // The second tap falls while the first trade still has no reply. Just one request may go
        // out, and coming back to the game must show a single payment, 20 - 8 = 12.
        game.DoubleTap("ShopEventTrade").Wait(1).Server.Lags = false;

        game.Wait(1).ShouldAgreeWithServer().ShouldRecover();
        Assert.Single(game.Sent("collectShopItems"));
        game.ComeBackAfter(0).OpenEvent("Shop Event").ShouldShow("12 / 8", "19 left");
    }

    /// <summary>
    /// Replies are held back while the player moves on to another page, so the late history of the
    /// solo event arrives when the war's page is open and must not be drawn there. In the same way
    /// a board whose request fails must not keep the rows of the one shown before.
    /// </summary>
    [Scenario]
    public void OnASlowLinkNoHistoryOrBoardShowsUnderAnothersName()
    {
        using var game = Play.From(Saves.Midgame).OpenEvent("PlayerEventButton");
        game.Server.Lags = true;
        game.DoubleTap("EventTabHistory").Escape().Tap("KvkEventTitle").Wait(1).Server.Lags = false;
        game.Wait(1).ShouldShow(" vs. ").ShouldNotShow("Age of Learning").Escape().Escape();

        game.OpenMore("MoreMenuLeaderboards").Wait(1).Server.Lags = true;
        game.DoubleTap("playersByTroopsKilled").Wait(1).Server.Lags = false;
        Assert.Single(game.Wait(1).Sent("getLeaderboard"));
        game.Server.Intercept = (route, _) => route.EndsWith("getLeaderboard") ? new Reply(Reply.Failure) : null;
        game.Tap("Power Tab").Wait(1).ShouldShow("ActionNotCompleted").ShouldNotShow("Cell 0").ShouldRecover();
    }

    [Scenario]
    public void ANewcomerIsUnrankedAndHasNoAllianceToPin()
    {
        using var game = Play.From(Saves.NewPlayer)
            .OpenMore("MoreMenuLeaderboards")
            .Tap("playersByMonstersKilled")
            .Wait(1);
        // The labels are rank, name, alliance and score in that order, with a dash where the
        // newcomer has no rank or no alliance.
        Assert.Equal(
            ["-", "Heir1001", "-", "0"],
            game.Find("Own Row").GetAllInChildren<Label>().Select(label => label.Text)
        );

        game.Escape().Wait(1).Tap("alliancesByTroopsKilled").Wait(1).ShouldShow("Iron Ravens").ShouldNotShow("Own Row");
    }

    /// <summary>
    /// The season is reached by letting 290 days pass between closing and starting the game, so it
    /// is settled by the new log-in. Event title, fair, token picture and map monster must all
    /// follow it.
    /// </summary>
    [Scenario]
    public void AGameStartedAtChristmasIsDressedForIt()
    {
        using var game = Play.From(Saves.Midgame);
        game.Relaunch(
            again =>
            {
                again.LogIn().Wait(2).OpenEvent("PlayerEventButton").ShouldShow("Frost Goblin Hunt").Escape();
                again.Tap("Shop Event").ShouldShow("Yuletide Fair", "shop_event_currency_rare_christmas");
                again.Escape().Escape().OpenMap().OpenTile(again.Nearest(SiteKind.Monster)).ShouldShow("Frost Goblin");
                Assert.Equal(SpecialEventType.Christmas, GameManager.Instance.SpecialEventType);
            },
            after: TimeSpan.FromDays(290)
        );
    }

    [Scenario]
    public void ThePrizesAndTokensOfAWeekCanBeReadInTheReports()
    {
        using var game = Play.From(Saves.Midgame).Wait(TimeSpan.FromDays(1));
        // The scores are made after a day's wait and their prizes are looked up six days later, so
        // the events they count for have ended and their reports have been written.
        game.Server.With(player =>
        {
            player.Score("gatherFood", 5_000_000);
            player.Score("buildingPower", 1_500);
            player.Raise(new FortDefeated(Level: 1));
        });

        game.ComeBackAfter(days: 6).OpenReports();

        game.ShouldShow("Ranking Prize", "Alliance Event Prize", "Received: Fair Token x20, Royal Token x1");
        game.Tap("The Fair Has Closed").Wait(1).ShouldShow("140").Escape().Wait(1);
        game.OpenReport(2).ShouldShow("Event prize: 500 Gold", "Silver Gift").ShouldAgreeWithServer();
    }

    /// <summary>
    /// Walks the server's own tables, so a new activity or season added there fails here until the
    /// client has a picture and texts for it.
    /// </summary>
    [Scenario]
    public void EveryWayToScoreAndEverySeasonHasItsTextsAndPictures()
    {
        using var game = Play.From(Saves.NewPlayer);
        foreach (var (type, activity) in EventTable.Instance.Activities)
        {
            Assert.True(Sprites.TryGet($"event_banner_{type}", out _), type);
            foreach (var rule in activity.Earn)
                Assert.NotEmpty(
                    UIGameEventPointListing.Describe(rule.Key, rule.Points, type == "killTroops", type, default)
                );
        }
        foreach (var (season, tokens) in FairTable.Instance.Currencies)
        {
            // The table's key is the number of the season, while the banner's name is built from
            // the name of the enum member.
            var theme = (SpecialEventType)season;
            Assert.Equal(theme, (Game.Instance.Items.GetItem(tokens.Rare) as ItemToken)?.SpecialEventType);
            Assert.True(Sprites.TryGet($"event_shop_banner_{theme}", out _));
            foreach (
                var term in (string[])
                    ["ShopEventTitle", "ShopEventDescription", "ShopEventInfoEventSchedule", "MonsterFort"]
            )
                Assert.NotEmpty(SpecialEventHandler.GetTermTranslation(term, theme));
        }
    }

    /// <summary>
    /// Within its third the bar shows points divided by that third's threshold, not the distance
    /// from the previous one. So 1000 gives 1/3, and 1001 jumps to 1/3 + (1001 / 4000) / 3 = 0.417.
    /// Anything beyond the last threshold stays at 1.
    /// </summary>
    [Theory]
    [InlineData(0, 0)]
    [InlineData(1000, 0.333)]
    [InlineData(1001, 0.417)]
    [InlineData(4000, 0.667)]
    [InlineData(50_000, 1)]
    public void EachThresholdHasAThirdOfTheBar(long points, double expected) =>
        Assert.Equal(expected, UIGameEventPoints.Progress(points, [1000, 4000, 10_000]), precision: 3);
}
