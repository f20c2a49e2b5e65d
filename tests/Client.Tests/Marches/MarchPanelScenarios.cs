/*
 * Plays the game client against a local server to check the march panel, the march list and the
 * menu of a marching army. A scenario starts from a saved game with Play.From, gives orders or
 * taps widgets by name, lets game time pass with Wait or WaitUntil, and then checks what is on
 * screen. ShouldAgreeWithServer compares the client's state with the server's, so it belongs after
 * a wait that lets the answer arrive. GameManager, MarchManager and Game are reached through
 * static instances, which is why a scenario disposes of its Play at the end. Changes made through
 * Server.With or Lord(...).With happen on the server, and the client has to learn of them.
 */
using Zund.LocalServer.Bonuses;
using Zund.LocalServer.Heroes;
using Zund.LocalServer.Items;
using Zund.LocalServer.Marches;
using March = tovo.Marches.March;
using SiteKind = Zund.LocalServer.SiteKind;

namespace Zund.Client.Tests.Marches;

public class MarchPanelScenarios
{
    private const int RecallItem = 510;
    private const int SpeedUpItem = 142;

    private static GameManager Manager => GameManager.Instance;
    /// <summary>
    /// Looked up anew at each use, and Single throws unless exactly one march is out, so it also
    /// guards scenarios against a stray second march.
    /// </summary>
    private static PlayerMarchCacheResource OwnMarch => Manager.PlayerMarchesInfo.Single();

    [Scenario]
    public void ASecondOrderOffersANewMarchOrTurnsTheFirst()
    {
        using var game = Play.From(Saves.Midgame).OpenMap();
        var field = game.Nearest(SiteKind.Field);
        // The troop count of 250 serves as a mark: the panel must show it again when this row is
        // chosen below.
        game.Order(March.Type.Attack, game.CastleOf("Morgause"), 250);

        // Leaving the offer with Escape must close the panel fully, with no window left behind it.
        game.OpenTile(field).Tap("TileOccupy").ShouldShow("MarchPanelPopupCreateMarch").Escape().Wait(1);
        game.ShouldNotShow("New March").ShouldNotShow("CloseGameTitlePopUp");

        game.OpenTile(field)
            .Tap("TileOccupy")
            .Wait(1)
            .Tap("Attack Row")
            .ShouldShow("Troops: 250", "MarchPanelPopupTurns")
            .ShouldLookRight()
            .Tap("Send March")
            .Wait(1);
        // Turning replaces the march's kind, so its row changes from Attack to Gather instead of a
        // second row being added.
        game.ShouldShow("Gather Row").ShouldNotShow("Attack Row");
        // The player's own record and the record behind the march on the map are separate views,
        // and both must have the new goal.
        Assert.Equal(
            (field, field),
            (OwnMarch.CoordFinish, MarchManager.Instance.Marches.Single().CacheResource!.CoordFinish)
        );

        // Nothing turns to where it is bound already.
        game.OpenTile(field).Tap("TileOccupy").SendMarch(10);
        // The only march out already goes to this field, so SendMarch follows without a choice in
        // the panel, and the counter rises to two.
        game.ShouldShow($"2/{MarchManager.MyActiveMarchesCapacity}").ShouldAgreeWithServer();
    }

    [Scenario]
    public void TheCounterKeepsTheSlotWonByResearchAfterALogIn()
    {
        using var game = Play.From(Saves.Maxed).OpenMap();
        game.Order(March.Type.Attack, game.CastleOf("Morgause"), 250).ShouldShow("1/6");
        // Starts the client's state afresh, so the 1/6 after the log in can only come from what
        // the server sends again.
        Manager.InitGame();
        game.Frames(5).LogIn().Wait(1).ShouldShow("1/6");
    }

    /// <summary>
    /// Covers a panel with free places and one without. In both, a rally that ends while the panel
    /// is open must not shift the rows under the player's finger.
    /// </summary>
    [Scenarios]
    [InlineData(false)]
    [InlineData(true)]
    public void ARowStaysWhereItIsWhileThePlayerChooses(bool allPlacesAreTaken)
    {
        using var game = Play.From(Saves.Midgame);
        var brenna = game.Lord("Brenna").Rallies(game.Lord("Aldric"));
        game.Wait(8).OpenHallOfWar().Tap("<OAK>Brenna").Tap("Join").Tap("Ok").SendMarch(100);
        // Two minutes let the joined troops arrive, after which their row is named "Rally Row",
        // the name looked up below.
        game.Wait(TimeSpan.FromMinutes(2)).ShouldRecover();
        // The do loop sends one attack in either case, since "Attack Row" must exist; only with
        // allPlacesAreTaken does it go on until no march is left.
        do game.Order(March.Type.Attack, game.CastleOf("Morgause"), 100);
        while (allPlacesAreTaken && MarchManager.NrOfAvailableMarchesLeft > 0);
        game.OpenTile(game.Nearest(SiteKind.Field)).Tap("TileOccupy").Wait(1);
        // Both places are measured before the rally is cancelled; read later, they could not show
        // whether anything moved.
        var (place, freed) = (PlaceOf("Attack Row"), PlaceOf("Rally Row"));

        brenna.Asks("city.cityHandler.cancelRally");
        game.Wait(1);

        Assert.Equal(place, PlaceOf("Attack Row"));
        // With all places taken, the cancelled rally frees the only one, and "New March" appears
        // exactly where the rally's row was.
        if (allPlacesAreTaken)
            Assert.Equal(freed, PlaceOf("New March"));
        else
        {
            // The gap left by the rally still belongs to the panel: a tap on it must not reach the
            // map and open a tile. Once the panel's choice is closed, the rows may close up, so
            // the attack row moves.
            game.TapAt(freed.Center).ShouldShow("New March").ShouldNotShow("TileOpenGround");
            game.Escape().Wait(1);
            Assert.NotEqual(place, PlaceOf("Attack Row"));
        }

        Rect PlaceOf(string row) => game.Find(row).Widget.ScreenRect;
    }

    [Scenario]
    public void ANewMarchStaysOnOfferWhileAnotherArrivesAndFights()
    {
        using var game = Play.From(Saves.Midgame);
        // Two attacks are sent so that one can arrive and start its fight while the other is still
        // a march on the way.
        foreach (var lord in (string[])["Aldric", "Morgause"])
            game.Order(March.Type.Attack, game.CastleOf(lord), 300);
        game.OpenTile(game.Nearest(SiteKind.Field)).Tap("TileOccupy").ShouldShow("MarchPanelPopupCreateMarch");

        game.WaitUntil(() => Manager.PlayerArmiesInfo.Count > 0, 60).Wait(1);

        game.ShouldShow("MarchPanelPopupCreateMarch").Tap("Send March").ShouldShow("Start March");
    }

    /// <summary>
    /// Once nothing is out there is nothing to turn, yet the open offer must stay usable. It is
    /// left in three ways, by sending, by Escape and by a new log in, and each must take the panel
    /// away.
    /// </summary>
    [Scenario]
    public void ANewMarchStaysOnOfferWhenTheLastArmyComesHome()
    {
        using var game = Play.From(Saves.Midgame);
        OfferUntilAllAreHome().Tap("Send March").ShouldShow("Start March").Escape().Wait(1);
        game.ShouldNotShow("March Panel");
        OfferUntilAllAreHome().Escape().Wait(1).ShouldNotShow("March Panel");
        OfferUntilAllAreHome().LogInAgain().Wait(1).ShouldNotShow("March Panel");

        // Leaves the offer open with no march out. BringAllHome acts on the server, so the wait
        // lasts until the client's own list is empty.
        Play OfferUntilAllAreHome()
        {
            game.Order(March.Type.Attack, game.CastleOf("Morgause")).OpenTile(game.Nearest(SiteKind.Field));
            game.Tap("TileOccupy").ShouldShow("MarchPanelPopupCreateMarch");
            game.Server.With(player => player.BringAllHome());
            return game.WaitUntil(() => Manager.PlayerMarchesInfo.Count == 0).Wait(1);
        }
    }

    [Scenario]
    public void TheTroopsAreChosenAtOnceWhereNothingThatIsOutCouldTurn()
    {
        using var game = Play.From(Saves.Midgame);
        // The rally is the only thing out and still gathers, so the attack on another castle skips
        // the offer and opens the troop choice.
        game.CallRally(game.CastleOf("Varek")).Wait(1).OpenTile(game.CastleOf("Aldric")).Tap("TileAttack");
        game.ShouldShow("Start March").ShouldNotShow("MarchPanelPopupCreateMarch");

        // Nor does a rally turn that has set off.
        game.ShouldRecover().WaitUntil(() => Manager.PlayerMarchesInfo.Count > 0, 320);
        game.OpenTile(game.CastleOf("Aldric")).Tap("TileAttack").ShouldShow("Start March");
    }

    [Scenario]
    public void WhereAllPlacesAreTakenAnArmyIsOfferedThatCanTurn()
    {
        using var game = Play.From(Saves.Midgame);
        game.CallRally(game.CastleOf("Varek"));
        // The rally holds one place and attacks of 100 on Morgause fill the rest, so the next
        // order can only be met by turning a march.
        while (MarchManager.NrOfAvailableMarchesLeft > 0)
            game.Order(March.Type.Attack, game.CastleOf("Morgause"), 100);

        game.OpenTile(game.CastleOf("Aldric")).Tap("TileAttack").ShouldShow("MarchPanelPopupTurns", "Send March");
        // Against Morgause nothing is left to offer: the attacks are bound there already and the
        // rally cannot turn, so the player is told that the limit is reached.
        game.Escape().OpenTile(game.CastleOf("Morgause")).Tap("TileAttack").ShouldShow("MaxMarchCapacityReached");
    }

    [Scenario]
    public void ARedirectAsksBeforeItCostsTheShield()
    {
        using var game = Play.From(Saves.Midgame).RaiseShield();
        // Gathering does not cost the shield, so it is still up when the gathering army is turned
        // against a castle. The wait makes sure the army is at work on the field and no longer
        // marching.
        game.OpenMap()
            .Order(March.Type.Gather, game.Nearest(SiteKind.Field), 2000)
            .WaitUntil(() => Manager.PlayerGatheringsInfo.Count == 1, 60);

        game.OpenTile(game.CastleOf("Aldric"))
            .Tap("TileAttack")
            .Wait(1)
            .Tap("Gather Row")
            .ShouldShow("Troops: 2,000")
            .Tap("Send March");
        // The question comes after "Send March"; the row becomes an attack only once Ok is tapped.
        game.ShouldShow("ActiveShieldPopUp").Tap("Ok").Wait(1).ShouldShow("Attack Row").ShouldAgreeWithServer();
    }

    [Scenario]
    public void AnExplorerIsTurnedIntoAScoutAfterOneQuestionAndBack()
    {
        using var game = Play.From(Saves.Midgame).RaiseShield();
        // In a cell's lowest row the fog that hides a tile is that of the cell below.
        var fog = game.OpenMap().NearestFog();
        // Gives the first row of the next cell. With a cell height of 20 and fog at y 25,
        // floor(1.25) + 1 is 2, so the row is 40.
        var row = (MathF.Floor(fog.Y / MapHelper.CellSizeY) + 1) * MapHelper.CellSizeY;
        // Moves x one to the right where x plus row is odd: 13 and 40 add up to 53, so x becomes
        // 14, while 12 would stay.
        var tile = new Vector2(fog.X + (fog.X + row) % 2, row);
        // The explorer must still be out when its row is tapped below, and its goal lies 200 rows
        // from home.
        Manager.StartExplore(FogSquareInfo.At(game.Home - new Vector2(0, 200)).CellId, March.Type.Explore);

        game.Wait(1)
            .OpenTile(game.CastleOf("Morgause"))
            .Tap("TileScout")
            .Tap("Ok")
            .Wait(1)
            .Tap("TileSendScout")
            .Wait(1);
        // The shield was already asked about when the scout order was tapped, so turning the
        // explorer must not ask a second time.
        game.Tap("Explore Row").Wait(1).Tap("Send March").Wait(1).ShouldNotShow("ActiveShieldPopUp");

        game.OpenTile(tile).Tap("TileExplore").Wait(1).Tap("Scout Row").Wait(1).Tap("Send March").Wait(1);
        // Reads the last routeMarch message sent. Its zone must be the fog's cell, although the
        // tapped tile lies in the first row of the next one.
        Assert.Equal(FogSquareInfo.At(fog).CellId, (int?)game.Sent("routeMarch")[^1]["zone"]);
        game.ShouldShow("Explore Row").ShouldAgreeWithServer();
    }

    [Scenario]
    public void AHuntTurnsToOtherGameForTheStaminaThatItHasPaid()
    {
        using var game = Play.From(Saves.Midgame).OpenMap();
        // The lairs stand at distances 6 and 9. The hunt goes to the farther one first and is then
        // turned to the nearer.
        var lairs = Array.ConvertAll([6, 9], distance => game.PutSite(SiteKind.Monster, 1, distance: distance));
        game.Order(March.Type.AttackMonster, lairs[1], 2000);
        // Giving the negative of the current amount leaves the hero with none: 80 held and -80
        // given make 0. A turn that charged again would therefore fail.
        game.Server.With(player => player.GiveStamina(-player.Get<LocalServer.Heroes.Hero>().Stamina));

        game.Wait(1).TapMonster(lairs[0]).Tap("TileAttack").Wait(1).Tap("AttackMonster Row").Wait(1).Tap("Send March");

        game.Wait(1).ShouldNotShow("NotEnoughStamina").ShouldAgreeWithServer();
        Assert.Equal(lairs[0], OwnMarch.CoordFinish);
    }

    [Scenarios]
    [InlineData("ServerTargetIsShielded")]
    [InlineData("ServerNoSuchTarget")]
    public void AMarchThatNothingCanComeOfSaysWhyItReturns(string reason)
    {
        using var game = Play.From(Saves.Midgame).OpenMap();
        // The order is given while the target is still open to attack; the two seconds put the
        // march on its way before the target changes.
        game.Order(March.Type.Attack, game.CastleOf("Morgause")).Wait(2);

        game.Lord("Morgause")
            .With(lord =>
            {
                // Either the target raises a shield for an hour, or its castle is moved to the
                // first free tile around it, so that the march finds nobody at its goal. First
                // throws if no tile there is free.
                if (reason == "ServerTargetIsShielded")
                    lord.StartBoost(BoostKind.PeaceShield, TimeSpan.FromHours(1));
                else
                    LocalServer.Marches.CastleDefenceArea.Evict(
                        lord,
                        lord.Profile.Castle.Around(9).First(lord.World.Land.IsFree)
                    );
            });

        game.Wait(1).ShouldShow(reason).ShouldShow("ReturningAttack Row").ShouldAgreeWithServer();
    }

    [Scenario]
    public void NoArmyIsOfferedAgainstACastleUnderAShield()
    {
        using var game = Play.From(Saves.Midgame);
        game.Lord("Aldric").With(lord => lord.StartBoost(BoostKind.PeaceShield, TimeSpan.FromHours(1)));
        // This march could turn, so without the shield the attack on Aldric would bring up the
        // panel. Without it the last check would prove nothing.
        game.Order(March.Type.Attack, game.CastleOf("Morgause"));
        game.OpenTile(game.CastleOf("Aldric")).Tap("TileAttack").ShouldShow("CantAttackUserHasShieldTitle");
        game.Wait(2).ShouldNotShow("MarchPanelPopupCreateMarch");
        // A refused scout order must leave the tile's menu open, so "TileAttack" is still there.
        game.Tap("TileScout").ShouldShow("CantScoutUserHasShieldTitle").Wait(1).ShouldShow("TileAttack");
    }

    [Scenario]
    public void ARowLeadsFromTheCityToItsMarchWhichTheListRecalls()
    {
        using var game = Play.From(Saves.Midgame);
        // Spends as many recall items as the player holds, so that both ways to recall first run
        // into "NoItems".
        game.Server.With(player =>
            player.Get<Inventory>().Spend(RecallItem, player.Get<Inventory>().Count(RecallItem))
        );
        game.Order(March.Type.Attack, game.CastleOf("Morgause")).Wait(10);

        game.Tap("Fold Marches")
            .Wait(1)
            .ShouldNotShow("Attack Row")
            .Tap("Fold Marches")
            .Wait(1)
            .Tap("Attack Row")
            .Wait(3);
        var march = Assert.IsType<March>(Manager.LastSelectedMarch);
        game.Wait(10);
        // The camera has to follow the march: ten seconds after the row was tapped, the march must
        // still stand within 5% of the middle of the screen's width.
        var onScreen = MapController.Instance.MapCamera.WorldToViewport(march.CollisionHelper.Node.Position);
        Assert.InRange(onScreen.X, 0.45f, 0.55f);

        game.Tap("marchRecall").ShouldShow("NoItems").Tap("Cancel").Wait(1);
        // Ok on "NoItems" has to provide for the item, because the same button then gets as far as
        // the recall question. Cancel, used just before, leaves the march alone.
        game.Tap("March Counters").Tap("MarchMenuRecall").ShouldShow("NoItems").Tap("Ok").Wait(2);
        game.Tap("MarchMenuRecall").ShouldShow("AreYouSureMarchRecallPopUp").Tap("Ok").Wait(1).ShouldShow("Returning");
        game.Wait(40).ShouldShow("MarchMenuEmpty").Escape().ShouldNotShow("March Panel").ShouldAgreeWithServer();
    }

    [Scenario]
    public void TheMenuOfATappedMarchSpeedsItUpAndRecallsIt()
    {
        using var game = Play.From(Saves.Midgame).OpenMap();
        game.Server.With(player =>
            player.Get<Inventory>().Give(new Dictionary<int, int> { [RecallItem] = 1, [SpeedUpItem] = 1 })
        );
        // The march has to be on screen for TapMarch. After nine seconds it is away from home, so
        // the view is moved to its present position.
        game.Order(March.Type.Attack, game.CastleOf("Morgause"))
            .Wait(9)
            .LookAtTile(OwnMarches.PositionOf(OwnMarch.MarchID)!.Value);
        var (march, timer) = (MarchManager.Instance.Marches.Single(), Game.Instance.MarchTimers.Single());
        var before = timer.TimeLeft;

        game.TapMarch(march).Wait(1).Tap("march_boots_special").Tap("Use").Wait(1).Escape().Wait(1);
        // The timer object was fetched before the speed-up and must be the one that is shortened.
        // The waits take only three seconds, so with 50 left a fall to 40 or less must come from
        // the item.
        Assert.InRange(timer.TimeLeft, 1, before * 0.8);

        game.Tap("Attack Row")
            .Wait(1)
            .Tap("marchRecall")
            .Tap("Ok")
            .Wait(1)
            .ShouldShow("ReturningAttack Row")
            .ShouldNotShow("marchRecall");
        // The recall changes the march object already held instead of putting another in its
        // place.
        Assert.Equal(March.Type.ReturningAttack, march.MarchType);
    }

    [Scenario]
    public void TheListSpeedsAMarchUpAndLeadsToIt()
    {
        using var game = Play.From(Saves.Midgame);
        game.Server.With(player => player.Get<Inventory>().Give(SpeedUpItem));
        game.Order(March.Type.Attack, game.CastleOf("Morgause")).Wait(9).Tap("HudMarches");
        var before = Game.Instance.MarchTimers.Single().TimeLeft;

        // "SpeedUp" is picked by its neighbour, the recall button, so that the one in the march's
        // entry is tapped.
        game.Tap("SpeedUp", beside: "MarchMenuRecall").Tap("Use").Wait(1).ShouldRecover();
        Assert.InRange(Game.Instance.MarchTimers.Single().TimeLeft, 1, before * 0.8);

        game.Tap("HudMarches").Tap("SeeOnMapButton").Wait(2).ShouldNotShow("SeeOnMapButton");
        var place = OwnMarches.PositionOf(OwnMarch.MarchID)!.Value;
        // The march keeps moving while the view travels to it, so a distance of up to 4 on the
        // grid is accepted.
        Assert.InRange(Vector2.Distance(place, MapController.Instance.GridPositionUnderView), 0, 4);
    }

    [Scenario]
    public void AnArmyIsListedWhileItFights()
    {
        using var game = Play.From(Saves.Midgame).OpenMap();
        game.OpenTile(game.CastleOf("Aldric")).Tap("TileAttack").SendMarch();
        game.WaitUntil(() => Manager.PlayerArmiesInfo.Count > 0, 90).ShouldAgreeWithServer();
        game.Tap("HudMarches").ShouldShow("YourArmy").ShouldShow("Battle at");

        // Logs in anew during the fight. The army must come back as an army and not also as a
        // march, hence the empty march list.
        Manager.InitGame();
        game.LogIn().ShouldAgreeWithServer();
        Assert.Empty(Manager.PlayerMarchesInfo);

        // The list stays open while the fight ends, so its entry must turn from "YourArmy" to
        // "Returning" by itself.
        game.Tap("HudMarches").WaitUntil(() => Manager.PlayerArmiesInfo.Count == 0, 60).ShouldAgreeWithServer();
        game.ShouldShow("Returning").ShouldNotShow("YourArmy");
        Assert.Equal(March.Type.ReturningAttack, OwnMarch.MarchType);
    }

    [Scenario]
    public void AnAttackMarchesFightsAndReturnsWithItsMenuOpen()
    {
        using var game = Play.From(Saves.Midgame).OpenMap();
        game.OpenTile(game.CastleOf("Aldric")).Tap("TileAttack").SendMarch().Tap("Attack Row").Wait(1);
        // Tapping the row has selected the march. This one object is followed through battle and
        // return, so the client must not replace it on the way.
        var march = Manager.LastSelectedMarch!;

        game.WaitUntil(() => march.MarchState == March.State.Battle, 90)
            .WaitUntil(() => march.MarchType == March.Type.ReturningAttack, 60);
        game.Wait(1).ShouldNotShow("marchRecall");
        // After the battle the map's march must show the troops of the new record, losses
        // included, and not the number that set out.
        Assert.Equal(Utils.FormatNumber(OwnMarch.TrData.totalTroopsCount.Value), march.CacheResource!.GetTroopCount());
        game.Wait(90).DismissLevelUps();

        // Once the march is home the selection must be dropped too, or the menu would hold on to a
        // march that is gone.
        Assert.Null(Manager.LastSelectedMarch);
        game.ShouldNotShow("march_camp").ShouldNotShow("March Panel").ShouldAgreeWithServer();
    }

    [Scenario]
    public void AnAttackGoesRoundTheCastleInItsWay()
    {
        using var game = Play.From(Saves.Midgame);
        // The three castles share one y, so the direct way runs along a single world Z and any
        // detour shows as a distance from it.
        var (home, between, target) = (game.Home, game.Home + new Vector2(4, 0), game.Home + new Vector2(8, 0));
        Settle(game, "Brenna", between);
        Settle(game, "Aldric", target);
        game.OpenTile(game.CastleOf("Aldric")).Tap("TileAttack").SendMarch().Tap("Attack Row").Wait(1);
        var march = Manager.LastSelectedMarch!;
        var (straight, radius) = (MapHelper.GridToWorld(home).Z, game.MapTile(between).CollisionHelper.Radius);
        // The drawn line must leave the direct way by more than the middle castle's radius, and
        // the wait below checks that the army itself does the same.
        Assert.Contains(march.Node.GetInChildren<Ribbon>()!.Points, point => Math.Abs(point.Z - straight) > radius);

        game.WaitUntil(() => Math.Abs(march.CollisionHelper.Node.LocalPosition.Z - straight) > radius, 60);
        game.WaitUntil(() => march.MarchState == March.State.Battle, 60);
        game.WaitUntil(() => march.MarchType == March.Type.ReturningAttack, 60).AwaitMarches().ShouldAgreeWithServer();
    }

    [Scenario]
    public void ANewcomerWithoutAWatchtowerHasOneScout()
    {
        using var game = Play.From(Saves.NewPlayer);
        game.OpenTile(game.NearestFog()).Tap("TileExplore").ShouldShow("Explore Row", "1/1");
    }

    [Scenario]
    public void AnArmyThatWasLeftOutIsHomeADayLater()
    {
        // The army is left gathering when the game closes. A day later the server must have
        // finished the trip and filed its "gather" report.
        using var game = Play.From(Saves.Midgame).OpenMap();
        game.Occupy(game.Nearest(SiteKind.Field)).Tap("HudMarches").ShouldShow("Gathering at");

        game.Relaunch(
            again =>
            {
                again.LogIn().ShouldNotShow("March Panel").ShouldAgreeWithServer();
                Assert.Contains(
                    "gather",
                    again.OnServer(player =>
                        player.PeekAll<LocalServer.Reports.Report>().ConvertAll(report => report.Type)
                    )
                );
            },
            TimeSpan.FromDays(1)
        );
    }

    [Scenario]
    public void ResearchNewsDoNotStackMarchSlots()
    {
        using var game = Play.From(Saves.Maxed);
        var slots = MarchManager.MyActiveMarchesCapacity;

        // The news of level 1 and then level 2 must each replace the one before; adding them up
        // would raise the number of slots on the client above the server's.
        foreach (var level in (int[])[1, 2])
        {
            game.Server.With(player =>
                player.Get<LocalServer.City.Town>().Researches[LocalServer.City.ResearchType.Scout] = level
            );
            game.Wait(1);
        }

        Assert.Equal(2, Game.Instance.Researches[(int)ResearchTypes.Type.Military_Scout].CurrentLevel);
        Assert.Equal(
            (slots, slots),
            (MarchManager.MyActiveMarchesCapacity, (int)game.OnServer(LocalServer.Marches.Muster.MarchSlots))
        );
    }

    /// <summary>
    /// Moves a lord's castle to a chosen place. Whatever stands on the tile is removed first, so
    /// that the castle can take it.
    /// </summary>
    private static void Settle(Play game, string name, Vector2 place) =>
        game.Lord(name)
            .With(lord =>
            {
                var (land, tile) = (lord.World.Land, Play.TileOf(place));
                if (land.At(tile) != null)
                    land.Remove(tile);
                land.MoveCastle(lord, tile);
            });
}
