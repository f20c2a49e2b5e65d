/*
 * Plays the life of a city's buildings through the client's interface: placing, building,
 * upgrading, demolishing, hiring builders, asking for help, harvesting and being guided. Scenarios
 * start from a save, often with EvenCity levelling the town, and drive the client by taps or by
 * direct calls to GameManager. Server.With edits or reads the server's player, while
 * Server.Intercept can answer a request in the server's place; returning null lets the request
 * through. Checks often compare both sides, since the client may show a building before, or
 * without, the server holding it. Time is advanced with Wait, so the order of waits and taps
 * matters.
 */
using System.Globalization;
using Zund.LocalServer;
using Zund.LocalServer.City;
using Zund.LocalServer.Items;
using static tovo.City.BuildingsTypes;

namespace Zund.Client.Tests.Construction;

public class BuildingScenarios
{
    /// <summary>
    /// Looked up at each use instead of being kept, so it follows Game.Instance if that is
    /// replaced.
    /// </summary>
    private static Game State => Game.Instance;
    private static CityManager City => CityManager.instance;

    /// <summary>
    /// Covers the whole path of a first building: menu, ghost on the map, refused spot, accepted
    /// spot, server record, and the menu again once the limit is reached.
    /// </summary>
    [Scenario]
    public void AFarmIsPickedPlacedAndBuilt()
    {
        using var game = Play.From(Saves.NewPlayer);
        game.Tap("HudBuild")
            .ShouldShow("0 / 1")
            .Tap("Farm")
            .Tap("Build")
            .ShouldSound("StartBuilding")
            .ShouldShow("RingPlace", "Cancel");
        var farm = game.Building(FARM);

        // At (11, 12) the farm may not stand, so the place button is disabled; at (12, 24) it may.
        // Dragging on from the refused spot shows that the refusal is lifted again.
        game.Wait(1).DragBuilding(farm, 11, 12);
        Assert.False(game.Find<Button>("RingPlace").Interactable);
        game.DragBuilding(farm, 12, 24)
            .Tap("RingPlace")
            .ShouldSound("StartBuilding")
            .ShouldShow("Farm Level 1")
            .ShouldNotShow("RingPlace");
        // The server's record must carry the tile id the client gave the farm and the coordinates
        // it was last dragged to.
        Assert.Equal(new(BuildingType.Farm, 1, 12, 24), OnServer(game, farm.instanceId));

        game.Wait(6).Tap("HudBuild").Wait(1);
        var row = game.Find<BuildMenuItem>("Farm").Node;
        // One farm owned out of one allowed, so the row's button must be off.
        Assert.Contains(row.GetAllInChildren<Label>(), label => label.Text == "1 / 1");
        Assert.False(row.GetInChildren<Button>()!.Interactable);
        game.Escape().Wait(1).ShouldNotShow("Economy").ShouldShow("HudBuild");
    }

    /// <summary>
    /// The toast must lie in the upper half of the screen, between 0 and half its height, although
    /// the ring was open just before it appeared.
    /// </summary>
    [Scenario]
    public void TheToastOfANewBuildingMakesNoWayForTheRingThatHasGone()
    {
        using var game = Play.From(Saves.NewPlayer).Tap("HudBuild").Tap("Farm").Tap("Build").Tap("RingPlace");
        Assert.InRange(game.Find("BuildingCompleted").Widget.ScreenRect.Y, 0, Screen.Height / 2);
    }

    /// <summary>
    /// Short work may start while the builder is busy; long work has to wait. The graveyard's
    /// upgrade occupies the builder for the whole scenario.
    /// </summary>
    [Scenario]
    public void OnlyANewBuildingThatTakesLongWaitsForABuilder()
    {
        using var game = Play.From(Saves.NewPlayer, new EvenCity(level: 5));
        GameManager.Instance.CreateBuilding(GRAVEYARD, 0, 0, game.Building(GRAVEYARD).instanceId);
        game.WaitUntil(() => State.GetFreeBuilder() == 0);

        game.Tap("HudBuild").Tap("Farm").ShouldShow("BuildsAtOnce").ShouldNotShow("Construction in Progress:");
        game.Tap("Build").Tap("RingPlace").ShouldShow("Farm Level 1").Wait(6);

        // Raises the house's first level to 900 seconds in the client's own requirements, which
        // turns it from work done at once into work that needs a builder.
        State.Requirements.ConstructionRequirements.Buildings[HOUSE].Levels.Level[1] = new(
            JsonNode.Parse("""{"time": 900}""")
        );
        game.Tap("HudBuild").Tap("House").ShouldShow("Construction in Progress:").Tap("Start").Tap("Wait");
        // Choosing to wait must lead back to the start button, with nothing put on the map to
        // place.
        game.ShouldShow("Start").ShouldNotShow("RingPlace");
    }

    [Scenario]
    public void AGrandUpgradeWaitsForItsScrollsAndUsesThemUp()
    {
        const int goldenScroll = 602;
        using var game = Play.From(Saves.Maxed);
        game.Server.With(player =>
        {
            // Tile 0 holds the castle. It is set to level 22 so that the next level asks for a
            // golden scroll, and the whole stock of scrolls is spent so that the window starts at
            // 0/1.
            var (buildings, inventory) = (player.Get<Town>().Buildings, player.Get<Inventory>());
            buildings[0] = buildings[0] with { Level = 22 };
            inventory.Spend(goldenScroll, inventory.Count(goldenScroll));
        });
        // The edits were made on the server only, so the client loads its state again before it is
        // looked at.
        GameManager.Instance.InitGame();
        game.ShouldRecover().TapBuilding(CASTLE).Tap("Upgrade").ShouldShow("Golden Scroll 0/1");

        // The first GetItem opens the list of scrolls and the second buys one, which has to be
        // confirmed.
        game.Tap("GetItem").ShouldShow("Golden scrolls: 0/1").Tap("GetItem").Wait(1).Tap("Confirm").Wait(1);
        game.ShouldShow("Golden scrolls: 1/1")
            .Escape()
            .Wait(1)
            .ShouldNotShow("Golden Scroll 0/1")
            .Tap("Upgrade")
            .Wait(1);

        // Both halves matter: the castle's timer runs, and the one scroll bought has gone into it.
        Assert.NotNull(State.IsBuildingType(CASTLE));
        Assert.Equal(0, State.Items.GetItemsNoOwned(goldenScroll));
    }

    [Scenario]
    public void ACancelledOrRefusedBuildingIsNotKept()
    {
        using var game = Play.From(Saves.NewPlayer);
        game.Tap("HudBuild").Tap("Farm").Tap("Build").Wait(1);
        // Emptying the stock after the farm was picked makes the server refuse a placement that
        // the client still believes it can pay for.
        game.Server.With(player => player.Wallet.Stock.Clear());
        game.Tap("RingPlace").Wait(1).ShouldNotShow("BuildingCompleted").Tap("Cancel").Wait(1);
        // The farm must vanish from the city and from the allowance, or the refused attempt would
        // use up the only farm the player may own.
        Assert.Empty(City.GetBuildingsOfType(FARM));
        Assert.Equal(0, BuildingAllowance.Of(FARM).Owned);
    }

    [Scenario]
    public void AnInstantBuildWithoutAnIdLandsOnTheRequestedTile()
    {
        using var game = Play.From(Saves.NewPlayer);
        var farm = game.Tap("HudBuild").Tap("Farm").Tap("Build").Wait(1).Building(FARM);
        // Tile 0 is the castle's. Making it active sets up the case where a reply without an id
        // could be applied to the active tile and turn the castle into a farm.
        GameManager.activeTileId = 0;
        // Answers any request with a level but no id, so the client has to use the tile it asked
        // for.
        game.Server.Intercept = (_, _) => new Reply(Reply.Success, new { msg = new { building = new { level = 1 } } });

        game.Tap("RingPlace").ShouldShow("Farm Level 1");
        Assert.Equal(
            (CASTLE, FARM),
            (GameManager.buildingTiles[0].Type, GameManager.buildingTiles[farm.instanceId].Type)
        );
    }

    /// <summary>
    /// The first case lets both demolitions succeed, and both buildings go. The second answers 403,
    /// and both stay.
    /// </summary>
    [Scenarios]
    [InlineData(Reply.Success, false)]
    [InlineData(403, true)]
    public void OnlySuccessDemolishesAndAnEmbassyFirstSendsItsGuestsHome(int code, bool stays)
    {
        using var game = Play.From(Saves.Midgame);
        var (embassy, tree) = (game.Building(EMBASSY).instanceId, game.Building(TREE2).instanceId);
        // Only routes ending in "Demolish" get the code under test. Others fail, including the
        // release of reinforcements, so the failure message appears in both cases.
        game.Server.Intercept = (route, _) => new Reply(route.EndsWith("Demolish") ? code : Reply.Failure);

        GameManager.Instance.InstantDemolish(tree);
        game.OpenDetails(EMBASSY);
        GameManager.Instance.uiScripts.uiBuildingDetails.DemolishButton();
        game.Tap("Ok").ShouldShow("PleaseTryAgainLater").Wait(1);

        // The tree is demolished too, yet one release is sent: only the embassy has guests to send
        // home.
        Assert.Single(game.Sent("releaseReinforcements"));
        // Buildings are kept in two places, the tile dictionary and the city manager. Both must
        // agree, so a building dropped from just one of them fails here.
        Assert.All(
            [embassy, tree],
            tile =>
                Assert.Equal(
                    (stays, stays),
                    (GameManager.buildingTiles.ContainsKey(tile), City.GetBuildingWithTileId(tile) != null)
                )
        );
    }

    /// <summary>
    /// The farm is already counted while its first level is under construction, so a player allowed
    /// one cannot begin another in the meantime.
    /// </summary>
    [Scenario]
    public void AFirstConstructionCountsAgainstTheLimitWhileItRuns()
    {
        using var game = Play.From(Saves.NewPlayer);
        var farm = game.Tap("HudBuild").Tap("Farm").Tap("Build").Wait(1).Building(FARM);
        UIManager.Instance.UIWindowUpgradeBuilding.StartBuildingUI(farm);
        game.ShouldShow("Building Farm Level 1", "SpeedUp").ShouldNotShow("RingPlace");
        Assert.False(BuildingAllowance.Of(FARM).AllowsMore);

        // Waits for the label instead of a fixed time, up to 60 seconds, and then checks that the
        // finished building kept the tile id of its ghost.
        game.TapGround().WaitUntil(() => game.Texts.Contains("Farm Level 1"), seconds: 60);
        Assert.Equal((1, farm.instanceId), (farm.building!.Level, farm.building.Tile));
    }

    /// <summary>
    /// Reaching castle level 6 costs the beginner teleports, so the player is warned on both ways
    /// there: buying the level with gold and finishing a running upgrade.
    /// </summary>
    [Scenario]
    public void FinishingTheSixthCastleLevelAsksOnce()
    {
        using var game = Play.From(Saves.NewPlayer, new EvenCity(level: 5));
        game.Server.With(player =>
        {
            // Meets the demands of level 6 by putting the last building type that the step lists
            // on tile 900 at level 5, and by adding the step's cost to the wallet.
            var (town, step) = (player.Get<Town>(), BuildingTable.Step(BuildingType.Castle, 6));
            town.Buildings[900] = new(step.Buildings.Keys.Last(), 5, 12, 20);
            player.Wallet.Add(step.Cost);
        });
        // The price comes from the client's plan and becomes the server's exact gold balance. The
        // client learns of it by logging in again.
        var price = UpgradePlan.For(game.Building(CASTLE).building!).GoldCost;
        game.Server.With(player => player.Wallet.Gold = price);
        game.LogInAgain().DecideSideLater().TapBuilding(CASTLE).Tap("Upgrade");
        game.Tap("Upgrade Now").ShouldShow("GoldSpendConfirmationPopupText");
        // The warning follows the gold confirmation. Cancelling it must lead back to the upgrade
        // window with nothing bought.
        game.Tap("Ok").ShouldShow("BeginnerTeleportWarningTitle").Tap("Cancel").ShouldShow("Upgrade Now");
        game.Escape().Wait(1).TapGround();

        GameManager.Instance.CreateBuilding(CASTLE, 0, 0, 0);
        // Leaves about 200 seconds, inside the last five minutes. One tap on the speed-up then
        // needs only the warning's confirmation to end the upgrade.
        game.Wait(1).Wait(State.BuildingTimers[1]!.TimeLeft - 200).TapBuilding(CASTLE);
        game.Tap("SpeedUp", beside: "RingSkins").ShouldShow("BeginnerTeleportWarningTitle").Tap("Ok");
        // The warning was accepted once, so the arrival of level 6 must not raise it again.
        game.ShouldShow("Castle Level 6").Wait(1).ShouldNotShow("BeginnerTeleportWarningTitle");
        Assert.False(State.Items.AreBeginnerTeleportsAvailable());
    }

    /// <summary>
    /// A placed road brings up the next one until the limit is reached, and decorations can be
    /// removed straight from their ring.
    /// </summary>
    [Scenario]
    public void RoadsChainAndDecorationsAreRemoved()
    {
        using var game = Play.From(Saves.NewPlayer);
        var (roads, stone) = (BuildingAllowance.Of(ROAD).Owned, State.getResource(ResourcesTypes.STONE).Amount);
        game.Tap("HudBuild").Tap("Decoration");
        var price = ulong.Parse(game.Find("IconAmount").GetInChildren<Label>()!.Text);
        // RingPlace is tapped twice without going back to the menu, since a new road follows each
        // one placed. The stone must fall by exactly two prices.
        game.Tap("Road").Tap("RingPlace").Wait(1.5).Tap("RingPlace").Wait(1.5);
        Assert.Equal(stone - 2 * price, State.getResource(ResourcesTypes.STONE).Amount);
        // Cancelling drops the third road, which was on offer but not placed, so the count rises
        // by two and not three.
        game.ShouldNotShow("BuildingCompleted").Tap("Cancel").Wait(1);
        Assert.Equal(roads + 2, BuildingAllowance.Of(ROAD).Owned);
        Assert.Equal(roads + 2, City.GetBuildingsOfType(ROAD).Count);

        // Leaves room for one more road: with two just added, a limit of the starting number plus
        // three ends the chain after the next placement.
        State.BuildingLimits[ROAD][1] = roads + 3;
        game.Tap("HudBuild").Tap("Decoration");
        Assert.Single(game.Find<BuildMenuItem>("Road").Node.GetAllInChildren<Label>(), label => label.Text == "5");
        game.Tap("Road").Tap("RingPlace").Wait(1.5).ShouldNotShow("RingPlace");

        var tile = game.Building(TREE2).instanceId;
        game.TapTile(tile).ShouldShow("RingDemolish").ShouldNotShow("RingInfo").OnSlowLink();
        // The second tap comes 0.8 seconds after the first on a slow link, so it can overlap the
        // first request. It must not bring up an error for a tree that is already going.
        game.Tap("RingDemolish").Wait(0.8).Tap("RingDemolish").Wait(3).ShouldNotShow("ActionNotCompleted");
        Assert.Null(City.GetBuildingWithTileId(tile));
        Assert.Null(OnServer(game, tile));
    }

    /// <summary>
    /// The request bubble depends on membership as well as on the running upgrade, so leaving the
    /// alliance must remove it while the timer goes on.
    /// </summary>
    [Scenario]
    public void ABuildingStopsAskingForHelpWhenItsOwnerLeavesTheAlliance()
    {
        using var game = Play.From(Saves.Midgame);
        game.StartUpgrade(UNIVERSITY);
        game.TapGround().ShouldShow("Request Help").WithoutAlliance().ShouldNotShow("Request Help");
    }

    /// <summary>
    /// Runs one castle upgrade from ring to finish and watches which bubbles and buttons come and
    /// go on the way.
    /// </summary>
    [Scenario]
    public void TheCastlesUpgradeEndsFreeInItsLastFiveMinutes()
    {
        using var game = Play.From(Saves.Midgame, new EvenCity());
        game.TapBuilding(CASTLE).ShouldShow("Castle", "Level 12", "RingInfo", "RingUpgrade", "RingSkins");
        Assert.DoesNotContain("Level 12", game.TapGround().ShouldNotShow("RingUpgrade").Texts);

        game.TapBuilding(CASTLE).Tap("RingUpgrade").Tap("Upgrade").ShouldShow("Building Castle Level 13");
        // The builder's hut must be linked to the building its builder is working on.
        Assert.Equal(game.Building(CASTLE), game.Building(BUILDERS_HUT).connectedItems[0].buildingItem);
        game.Wait(1).ShouldNotShow("RingUpgrade").ShouldNotShow("Build Bubble").TapGround();

        var timer = State.BuildingTimers[1]!;
        var before = timer.TimeLeft;
        game.Tap("Request Help").ShouldShow("AllianceHelpRequestedText").Wait(130).ShouldNotShow("Request Help");
        // 130 seconds have passed on the clock and the helps must have taken off at least 8
        // minutes more, so the timer has dropped by 610 seconds or more.
        Assert.True(timer.TimeLeft <= before - 130 - 8 * 60);

        // With 320 seconds left, 20 above the five-minute mark, Free must not be offered. After 25
        // more, 295 remain and it must be.
        game.Wait(timer.TimeLeft - 320).ShouldNotShow("Free").Wait(25).Tap("Free").ShouldShow("Castle Level 13");
        Assert.Equal(13, game.Building(CASTLE).building!.Level);
        game.ShouldShow("Build Bubble");
    }

    /// <summary>
    /// One builder is busy with the castle, so the graveyard is refused until a second is hired.
    /// Both timers must then survive closing and restarting the client.
    /// </summary>
    [Scenario]
    public void ASecondBuilderIsHiredAndBothWorkOnAcrossARestart()
    {
        using var game = Play.From(Saves.Midgame, new EvenCity());
        game.TapBuilding(CASTLE).Tap("RingUpgrade").Tap("Upgrade").Wait(1).TapGround();
        game.TapBuilding(GRAVEYARD).Tap("RingUpgrade").Tap("Upgrade").ShouldShow("BuildingInProgress").Tap("Wait");
        game.Tap("Close").Wait(1).TapGround();

        // Takes away the owned item 653, so the hire has to be paid in gold; the lower balance
        // below proves it.
        game.Server.With(player => player.Get<Inventory>().Spend(653));
        var gold = State.GoldAmount;
        game.TapBuilding(BUILDERS_HUT).Tap("RingBuilders").ShouldShow("BuildersHutBuildingWorkInProgressDescription");
        game.ShouldNotShow("BuildersHutFreeTitle").Tap("BuildersHutHire").ShouldShow("BuildersHutFreeTitle");
        Assert.True(State.GoldAmount < gold);
        game.ShouldNotShow("BuildersHutHire").Tap("Close").Wait(8).TapGround();

        game.TapBuilding(GRAVEYARD).Tap("RingUpgrade").Tap("Upgrade").Wait(1);
        game.Relaunch(again =>
        {
            again.LogIn().Wait(1);
            // Compares the order as well: the castle's timer comes first, then the graveyard's.
            Assert.Equal([CASTLE, GRAVEYARD], Game.Instance.RunningTimers.Select(timer => (int)timer.TypeId));
            Assert.All([CASTLE, GRAVEYARD], type => Assert.NotNull(again.Building(type).GetCurrentActiveTimer));
            // Three days outlast the castle's upgrade and the hire, so the level has risen and one
            // builder remains.
            again.Wait(TimeSpan.FromDays(3));
            Assert.Equal(13, again.Building(CASTLE).building!.Level);
            Assert.Equal(1, Game.Instance.NrOfBuilders);
        });
    }

    [Scenario]
    public void TheHutSpendsTheHireThatItShows()
    {
        using var game = Play.From(Saves.NewPlayer);
        // Sorted by duration, so hires[0] is the shortest. One of every kind is given, which makes
        // it visible if the hut spends another one than it shows.
        var hires = ItemCatalogue.Of("builder").OrderBy(item => item.Duration).ToList();
        game.Server.With(player => hires.ForEach(item => player.Get<Inventory>().Give(item.Id)));
        var owned = game.Wait(1).Server.With(player => player.Get<Inventory>().Count(hires[0].Id));

        game.TapBuilding(BUILDERS_HUT)
            .ShouldShow("RingUpgrade")
            .Tap("RingBuilders")
            .ShouldShow(State.Items.GetItem(hires[0].Id)!.GetTitle());
        // Refuses only the use of items; null lets other requests reach the server.
        game.Server.Intercept = (route, _) =>
            route.EndsWith("useItem") ? new(500, new { msg = "ServerAlreadyInProgress" }) : null;
        game.Tap("BuildersHutActivate").Wait(1).Server.Intercept = null;
        // The same button is tapped again after the refusal. The count falls by one for the two
        // taps, so the refused attempt cost nothing.
        game.Tap("BuildersHutActivate").Wait(1);
        Assert.Equal(owned - 1, State.Items.GetItemsNoOwned(hires[0].Id));
        Assert.Equal(2, State.NrOfBuilders);
    }

    /// <summary>
    /// Covers a permanent second builder, which hides both ways to get one, and then a timed one,
    /// which is announced when it starts but not when it is extended.
    /// </summary>
    [Scenario]
    public void ASecondBuilderIsAnnouncedOnceAndSoldToNobodyWhoHasOne()
    {
        using var game = Play.From(Saves.NewPlayer);
        State.Perks.Add(new JsonArray("secondBuilder"));
        game.TapBuilding(BUILDERS_HUT)
            .Tap("RingBuilders")
            .ShouldNotShow("BuildersHutHire")
            .ShouldNotShow("BuildersHutActivate");
        // Without the perk the player is back to one builder, so the first push below counts as a
        // new activation.
        State.Perks.Clear();

        // Ten seconds let the first notice leave the screen, so that it cannot be mistaken for a
        // second one.
        Vip(days: 1).ShouldShow("SecondBuilderActivatedNotificationTitle").Wait(10);
        Vip(days: 2).ShouldNotShow("SecondBuilderActivatedNotificationTitle");

        // Pushes an expiry for builder slot 2, counted from the game's current time, and waits a
        // second for the client to take it in.
        Play Vip(int days)
        {
            game.Push("onRefreshBuilder", new { slot = 2, expireAt = State.CurrentUtcTime.AddDays(days) });
            return game.Wait(1);
        }
    }

    /// <summary>
    /// One tap on a bubble harvests the farms together, so the amounts shown over them are added up
    /// and compared with the growth of the stock.
    /// </summary>
    [Scenario]
    public void ARipeFarmsBubbleBringsInTheHarvest()
    {
        using var game = Play.From(Saves.Midgame);
        var (farm, food) = (game.Building(FARM), State.getResource(ResourcesTypes.FOOD));
        var (stock, ripe) = (food.Amount, food.GetCollectAmount);
        var bubble = farm.UI.statusUiInstance.Node;

        // Looks after 0.7 seconds, while the reward labels and the flying reward are still on the
        // screen. Waiting longer would miss them.
        game.LookAt(farm.GetCenterPosition(), zoom: 15).Wait(1).Tap(bubble.GetInChildren<Button>()!).Wait(0.7);
        var shown = City.GetBuildingsOfType(FARM)
            .Sum(one => Number(one.Node.GetInChildren<ShowCollectRewardAmount>()!.Node.GetInChildren<Label>()!.Text));
        Assert.NotNull(Stage.Root.GetInChildren<UIMovingRewardObject>());
        game.Wait(4).ShouldShow(food.LabelText);
        // Food keeps being produced during the few seconds of waiting, so up to 50 more than the
        // ripe amount is accepted.
        Assert.InRange(food.Amount - stock, ripe, ripe + 50);
        Assert.Equal((long)(food.Amount - stock), shown);
        Assert.False(bubble.Active);

        // The labels group their digits, so "1,234" has to be read as 1234 whatever culture the
        // machine uses.
        static long Number(string text) => long.Parse(text, NumberStyles.AllowThousands, CultureInfo.InvariantCulture);
    }

    /// <summary>
    /// Asking for help leads an ally to ask in return within the 150 seconds waited. Tapping the
    /// embassy answers that request, which empties the list and removes the button from the HUD.
    /// </summary>
    [Scenario]
    public void AnAllyWhoAsksInReturnIsHelpedAtTheEmbassy()
    {
        using var game = Play.From(Saves.Midgame, new EvenCity());
        GameManager.Instance.CreateBuilding(CASTLE, 0, 0, 0);
        game.Tap("Help").Wait(150).ShouldShow("HudHelpAll");

        game.LookAt(game.Building(EMBASSY).GetCenterPosition()).Wait(1).TapBuilding(EMBASSY);
        game.ShouldShow("AllianceHelpOfferedText").ShouldNotShow("HudHelpAll");
        Assert.Empty(State.getHelpRequests());
    }

    [Scenario]
    public void ARefusedCallForHelpIsNotConfirmed()
    {
        using var game = Play.From(Saves.Midgame, new EvenCity());
        GameManager.Instance.CreateBuilding(CASTLE, 0, 0, 0);
        // Marks help as already requested on the server only. The client goes on offering the
        // button, and its request is refused.
        game.Wait(1).Server.With(player => player.Timers.Find("upgrade")!.HelpsRequested = 1);
        game.Tolerate("was refused").Tap("Request Help").Wait(1).ShouldNotShow("AllianceHelpRequestedText");
        game.ShouldShow("ServerAlreadyInProgress");
    }

    /// <summary>
    /// Guidance picks its target from the building's state: the upgrade button when it is idle, the
    /// speed-up when work is running, and the build menu when it does not exist yet.
    /// </summary>
    [Scenario]
    public void GuidanceLeadsToTheMenuTheUpgradeOrTheRunningWork()
    {
        using var game = Play.From(Saves.Midgame, new EvenCity());
        GameManager.Instance.GuideBuildingUpgrade(CASTLE, 13);
        Assert.Equal("RingUpgrade", PointedAt(game).GetAllInChildren<Label>().Single().Term);

        game.Tap("RingUpgrade").Tap("Upgrade").Wait(1).Tap("Help").TapGround();
        // The castle is already on its way to 13, so even a guide to level 20 points at the
        // running work first.
        GameManager.Instance.GuideBuildingUpgrade(CASTLE, 20);
        Assert.Equal("SpeedUp", PointedAt(game).GetAllInChildren<Label>().Single().Term);

        GameManager.Instance.GuideBuildingUpgrade(HOSPITAL, 1);
        // The way to a missing building takes several steps, and the arrow moves on after each:
        // menu button, category, then the building's row.
        game.Tap(PointedAt(game));
        Assert.Equal("Military", PointedAt(game).GetInChildren<Label>()!.Text);
        Assert.NotNull(UIManager.Instance.ActiveGuideArrow!.Node.Get<Canvas>()); // else the rows cover it
        game.Tap("Military").Wait(1);
        Assert.Equal("Hospital", PointedAt(game).Name);
    }

    /// <summary>
    /// The menu is closed and opened again without any change to the city, so types already listed
    /// must not sparkle a second time.
    /// </summary>
    [Scenario]
    public void ATypeSparklesWhenTheMenuFirstListsIt()
    {
        using var game = Play.From(Saves.NewPlayer);
        game.Tap("HudBuild").Wait(2).ShouldShow("fx_sparkle");
        game.Tap("Close").Wait(1).Tap("HudBuild").Wait(2).ShouldNotShow("fx_sparkle");
    }

    [Scenario]
    public void GuidanceToAUniversityThatResearchesOpensItsUpgradeWhichBeginsAtOnce()
    {
        using var game = Play.From(Saves.Midgame);
        // Starts the research that a city quest asks for, so the university is busy before the
        // guide sends the player to upgrade it.
        var study = GameManager.Instance.cityQuests.First(quest => quest.QuestCategory == CityQuest.Category.Research);
        GameManager.Instance.StartResearch((int)study.Requirements.ResearchType, study.Requirements.Level);
        game.Wait(1);

        game.OpenQuests().Tap("QuestGuideMe", beside: "Upgrade University to Level 11").Wait(1).Tap("Start").Wait(1);

        // Both timers must run side by side: the upgrade neither waits for the research nor ends
        // it.
        Assert.NotNull(Game.Instance.IsBuildingType(UNIVERSITY));
        Assert.NotNull(Game.Instance.ResearchTimer);
        game.Wait(TimeSpan.FromDays(3)).ShouldAgreeWithServer();
        Assert.Equal(11, game.Building(UNIVERSITY).building!.Level);
    }

    /// <summary>
    /// Finds the node that the guide arrow hangs under, which is the one it points at. It lets a
    /// second of game time pass first, so each call also moves the game on.
    /// </summary>
    private static Node PointedAt(Play game) => game.Wait(1).Find<GuideArrow>("guide_arrow").Node.Parent!;

    /// <summary>
    /// Gives null when no building stands on the tile, which is how a removal is recognised on the
    /// server.
    /// </summary>
    private static LocalServer.City.Building? OnServer(Play game, int tile) =>
        game.Server.With(player => player.Get<Town>().Buildings.GetValueOrDefault(tile));

    /// <summary>A city whose castle and graveyard can both be raised.</summary>
    private sealed class EvenCity(int level = 12) : Area
    {
        public override int Order => 100;

        /// <summary>
        /// Changes the level of buildings already in the town and adds none, so it works only on a
        /// town that has been filled.
        /// </summary>
        public override void Populate(LocalServer.Player player, Seed seed)
        {
            var town = player.Get<Town>();
            // Walks a copy, because the loop replaces entries of the same dictionary.
            foreach (var (tile, building) in town.Buildings.ToList())
            {
                // Decorations keep their level. With the default of 12, the graveyard becomes 11
                // and the other buildings 12; with 5, they become 4 and 5.
                if (!BuildingTable.Of(building.Type).IsDecoration)
                    town.Buildings[tile] = building with
                    {
                        Level = building.Type == BuildingType.Graveyard ? level - 1 : level,
                    };
            }
        }
    }
}
