/*
 * Plays rallies from call to end: the player's own, those of allies and those of enemies, seen in
 * the hall of war, the march panel, the march list and on the map. Other lords act on the server
 * through Lord(...), and the client learns of it by messages, so checks follow a wait. Rallies
 * here gather for five minutes, and many waits are chosen to stop before or after that moment.
 * Where an order depends on who leads the troops, the scenario runs once with the lord and once
 * with commanders.
 */
using Zund.LocalServer;
using Zund.LocalServer.City;
using Zund.LocalServer.Heroes;
using Warpath = Zund.LocalServer.Marches.Warpath;

namespace Zund.Client.Tests.Marches;

public class RallyScenarios
{
    private static Game State => Game.Instance;
    private static int FreeMarches => MarchManager.NrOfAvailableMarchesLeft;
    private static int Stamina => State.HeroHandler.Stamina!.Amount;
    private static bool IsShielded => State.ActiveBoosts.Exists(boost => boost.IsPeaceShield);

    /// <summary>
    /// The player is told in both roles, first as the target and then as an ally of the target,
    /// with a different message for each.
    /// </summary>
    [Scenario]
    public void AnEnemysRallyIsAnnouncedToItsVictimAndToHisAllies()
    {
        using var game = Play.From(Saves.Midgame);
        game.Lord("Morgause").Rallies();
        game.Wait(1).ShouldShow("RallyStartedAgainstYouMessage").Wait(5);

        game.Lord("Aldric").Rallies(against: game.Lord("Brenna"));
        game.Wait(1).ShouldShow("An enemy is rallying against <OAK>Brenna.");
    }

    [Scenario]
    public void AnAllysRallyIsJoinedAndFollowedToItsEnd()
    {
        using var game = Play.From(Saves.Midgame);
        // The free marches are counted after Brenna's call and before joining, so joining must
        // cost one and the end of the rally must give it back.
        var (brenna, free) = (game.Lord("Brenna").Rallies(game.Lord("Aldric")), FreeMarches);
        game.ShouldShow("RallyStartedAgainstEnemyMessageTitle").OpenHallOfWar().Tap("<OAK>Brenna");

        game.Tap("Join").ShouldShow("JoinRallyNoticeTroopsNoRecallMessage").Tap("Ok").SendMarch(120).ShouldRecover();
        // While the troops are on their way to Brenna the row has its own name; it becomes "Rally
        // Row" once they have arrived.
        game.ShouldShow("RallyJoin Row").ShouldNotShow("Rally Row").ShouldAgreeWithServer();
        Assert.Equal(free - 1, FreeMarches);

        game.Wait(TimeSpan.FromMinutes(2))
            .ShouldShow("Rally Row")
            .Tap("Details")
            .ShouldShow("Troops: 120")
            .ShouldNotShow("Join")
            .ShouldNotShow("RallyCancelButton");
        game.Lord("Corwin").JoinsRally(brenna);
        game.ShouldShow("<OAK>Corwin").ShouldShow("Time left");

        // With the two minutes already waited, 182 seconds make 302 and pass the rally's start at
        // 300.
        game.Wait(TimeSpan.FromSeconds(182)).ShouldShow("RallyStartedMessageTitle").ShouldAgreeWithServer();
        game.Wait(TimeSpan.FromMinutes(10))
            .DismissLevelUps()
            .ShouldShow("RallyCancelledOrFinished")
            .ShouldNotShow("<OAK>Corwin")
            .ShouldNotShow("Troops: ")
            .ShouldAgreeWithServer();
        Assert.Equal(free, FreeMarches);
    }

    [Scenario]
    public void NothingMovesFromUnderThePointerWhileAlliesComeAndGo()
    {
        using var game = Play.From(Saves.Midgame);
        var maren = game.Lord("Maren").Rallies(game.Lord("Morgause"));
        var brenna = game.Lord("Brenna").Rallies(game.Lord("Aldric"));
        var isolde = game.Lord("Isolde").JoinsRally(brenna);
        game.Wait(8).OpenHallOfWar();
        // The screen position is remembered and tapped after one rally has gone and another has
        // come. That Isolde shows up proves the tap still hit Brenna's rally, which she has
        // joined.
        var row = PlaceOf("<OAK>Brenna");
        maren.Asks("city.cityHandler.cancelRally");
        game.Lord("Corwin").Rallies(game.Lord("Varek"));
        game.ShouldShow("<OAK>Corwin").TapAt(row).ShouldShow("<OAK>Isolde");

        var join = PlaceOf("Join");
        game.Lord("Wynn").JoinsRally(brenna);
        game.ShouldShow("<OAK>Wynn");
        // The button must hold its place both when Wynn is added and when Isolde leaves, so the
        // old position is tapped once more at the end.
        Assert.Equal(join, PlaceOf("Join"));
        isolde.With(LocalServer.Marches.Expeditions.BringAllHome);
        game.Wait(1).ShouldNotShow("<OAK>Isolde").TapAt(join).ShouldShow("JoinRallyNoticeTroopsNoRecallMessage");

        Vector2 PlaceOf(string target) => game.Find(target).Widget.ScreenRect.Center;
    }

    [Scenario]
    public void ACommanderLeadsTroopsToARallyAndShowsOnItsRow()
    {
        // Starts with commanders instead of the lord, so that the troops sent have a commander
        // whose picture can be looked for.
        using var game = Play.From(Saves.Midgame, LeadersArea.Commanders);
        game.Lord("Brenna").Rallies(game.Lord("Aldric"));

        game.Wait(8).OpenHallOfWar().Tap("<OAK>Brenna").Tap("Join").Tap("Ok").SendMarch().Wait(TimeSpan.FromMinutes(2));

        // The id comes from the client's own record of the member, so the picture on the row has
        // to match whoever was really sent.
        var commander = State.Rallies.Values.Single().Members[(uint)game.PlayerId].CommanderID;
        game.ShouldShow("Rally Row").ShouldShow($"commander_{commander}").ShouldAgreeWithServer();

        game.Wait(TimeSpan.FromSeconds(182)).Tap("HudMarches").Wait(1);
        game.ShouldShow("RallyStartedMessageTitle").ShouldNotShow("MarchMenuEmpty");
    }

    [Scenario]
    public void AnOwnRallyIsCalledFromTheMapAndCancelledInItsWindow()
    {
        using var game = Play.From(Saves.Midgame).OpenMap();
        game.OpenTile(game.CastleOf("Aldric"))
            .Tap("TileRally")
            .SendMarch()
            .ShouldShow("Rally starts in")
            .ShouldShow("Rally Row");
        // The joining ally's troops come towards the player, so they appear among the incoming
        // marches. A player's own rally offers him no "Join".
        var corwin = game.Lord("Corwin").JoinsRally();
        game.Wait(5).ShouldShow("HudIncoming").Tap("Details").ShouldShow("<OAK>Corwin").ShouldNotShow("Join");

        // Calling the ally's troops home on the server must take him out of the open window
        // without a tap.
        corwin.With(LocalServer.Marches.Expeditions.BringAllHome);
        game.Wait(1).ShouldNotShow("<OAK>Corwin").ShouldAgreeWithServer();

        game.Tap("RallyCancelButton")
            .ShouldShow("CancelRallyMessage")
            .Tap("Ok")
            .Wait(2)
            .ShouldNotShow("Rally starts in")
            .ShouldNotShow("March Panel")
            .ShouldAgreeWithServer();
        Assert.Empty(State.Rallies);
    }

    [Scenario]
    public void AnOwnRallyThatMarchesIsListedOnce()
    {
        using var game = Play.From(Saves.Midgame);
        game.CallRally(game.CastleOf("Aldric")).Tap("HudMarches").ShouldShow("Rally starts in").Escape();

        // Once it has set off, the rally exists both as a rally and as a march, and the list must
        // show just one entry for the two.
        game.WaitUntil(() => GameManager.Instance.PlayerMarchesInfo.Count > 0, 320).Wait(1).Tap("HudMarches").Wait(2);

        Assert.Single(Stage.Root.GetAllInChildren<UIMarchMenuItem>());
    }

    [Scenarios]
    [InlineData(Leaders.Lord)]
    [InlineData(Leaders.Commanders)]
    public void AFortRallyKeepsTheShieldAndGivesItsStaminaBackWhenCancelled(Leaders leaders)
    {
        using var game = Play.From(Saves.Midgame, new LeadersArea(leaders)).RaiseShield();
        var stamina = Stamina;
        game.OpenTile(game.PutSite(SiteKind.Fort, 1)).Tap("TileRally").SendMarch().ShouldShow("Rally starts in");
        // Stamina may grow back while the scenario plays, so up to 50 less than the full cost is
        // accepted, and up to 50 more after the refund.
        Assert.InRange(stamina - Stamina, State.FortStaminaCost - 50, State.FortStaminaCost);
        // The hero goes along only when the lord leads; with commanders the rally has none.
        Assert.Equal(leaders == Leaders.Lord, State.Rallies.Values.Single().HasHero);

        game.Tap("City").OpenHallOfWar().Tap("<OAK>Rowena").Tap("RallyCancelButton").Tap("Ok");
        game.ShouldShow("HallOfWarNoRallies").ShouldRecover().ShouldAgreeWithServer();
        Assert.InRange(Stamina, stamina, stamina + 50);
        Assert.True(IsShielded);
    }

    [Scenarios]
    [InlineData(Leaders.Lord)]
    [InlineData(Leaders.Commanders)]
    public void JoiningCostsStaminaAgainstAFortAndTheShieldAgainstACastle(Leaders leaders)
    {
        using var game = Play.From(Saves.Midgame, new LeadersArea(leaders)).RaiseShield();
        var (stamina, fort) = (Stamina, Play.TileOf(game.PutSite(SiteKind.Fort, 1)));
        var brenna = game.Lord("Brenna");
        // Called directly on the server because the target is a fort's tile and not another lord.
        brenna.With(lord => Warpath.CallRally(lord, fort, Warpath.Detach(lord, count: 100)));
        game.Lord("Corwin").Rallies(game.Lord("Aldric"));

        game.Wait(10).OpenHallOfWar().Tap("<OAK>Brenna").Tap("Join").Tap("Ok").ShouldShow("Stamina");
        SendSome(game);
        // Joining against the fort takes stamina but leaves the shield, which the second rally,
        // against a castle, then costs after a question.
        Assert.True(IsShielded && Stamina < stamina);

        game.ShouldRecover().OpenHallOfWar().Tap("<OAK>Corwin").Tap("Join").Tap("Ok").SendMarch();
        game.ShouldShow("ActiveShieldPopUp").Tap("Ok").WaitUntil(() => !IsShielded).ShouldAgreeWithServer();
        Assert.Equal(2, MarchManager.OffensiveRalliesInvolved);
    }

    [Scenarios]
    [InlineData(Leaders.Lord)]
    [InlineData(Leaders.Commanders)]
    public void WhoJoinsANearlyFullRallyIsOfferedAsManyTroopsAsFit(Leaders leaders)
    {
        using var game = Play.From(Saves.Midgame, new LeadersArea(leaders));
        game.Lord("Brenna").Rallies(game.Lord("Aldric"));
        game.Server.With(player =>
        {
            var (world, id) = (player.World, game.Lord("Brenna").Summary.Id);
            var rally = world.Find<LocalServer.Marches.Rally>(id)!;
            // Stores a copy of Brenna's rally that differs in its capacity, leaving room for
            // exactly 70 more troops. Everything else has to be carried over, or the rally would
            // lose its target, start or marches.
            world.Set(
                new LocalServer.Marches.Rally
                {
                    OwnerId = id,
                    AllianceId = rally.AllianceId,
                    Target = rally.Target,
                    Minutes = rally.Minutes,
                    StartsAt = rally.StartsAt,
                    MarchIds = rally.MarchIds,
                    Told = rally.Told,
                    Capacity = rally.Troops(world) + 70,
                },
                id
            );
        });
        // The change was written straight to the server's data, so the client is started afresh
        // and logs in to load it.
        GameManager.Instance.InitGame();

        game.LogIn().OpenHallOfWar().Tap("<OAK>Brenna").Tap("Join").Tap("Ok").SendMarch().ShouldAgreeWithServer();

        // Checks what was sent and not only what was shown: SendMarch was given no number, so the
        // 70 are the client's own offer.
        var troops = TroopsData.Create(game.Sent("startMarch").Single()["troops"]!);
        Assert.Equal(70, troops.totalTroopsCount.Value);
    }

    [Scenarios]
    [InlineData(Leaders.Lord)]
    [InlineData(Leaders.Commanders)]
    public void WhoCallsARallyIsOfferedAsManyTroopsAsHisHallHolds(Leaders leaders)
    {
        using var game = Play.From(Saves.Midgame, new LeadersArea(leaders));
        game.Server.With(player =>
        {
            var buildings = player.Get<Town>().Buildings;
            var (place, hall) = buildings.Single(entry => entry.Value.Type == BuildingType.HallOfWar);
            // Lowers the hall to level 1, which limits a rally to 10,000 troops. The client must
            // log in again to know of it.
            buildings[place] = hall with { Level = 1 };
        });
        GameManager.Instance.InitGame();

        game.LogIn().OpenTile(game.CastleOf("Aldric")).Tap("TileRally").SendMarch().ShouldShow("Rally starts in");
        Assert.Equal(10_000u, State.Rallies.Values.Single().TroopsRallied);
    }

    [Scenario]
    public void NoPlaceIsOfferedInARallyAbroad()
    {
        using var game = Play.From(Saves.Midgame);
        // Both castles move to the neighbouring kingdom, so one rally is an ally's and the other
        // an enemy's, and neither may offer the player a place.
        foreach (var name in (string[])["Brenna", "Aldric"])
            game.Lord(name)
                .With(lord => lord.World.Land.MoveCastle(lord, lord.World.Land.PlaceForNewcomer(Kingdom.Neighbour)));
        game.Lord("Brenna").Rallies(game.Lord("Aldric"));
        game.Lord("Aldric").Rallies(game.Lord("Brenna"));

        game.Wait(8).OpenHallOfWar().Tap("<OAK>Brenna").ShouldShow("Rally starts in").ShouldNotShow("RallySlotFree");
        game.Escape().Tap("HallOfWarDefenseTab").Tap("<RVN>Aldric");
        game.ShouldShow("Rally starts in").ShouldNotShow("RallySlotFree");
    }

    [Scenario]
    public void AMarchingRallyKeepsOneRowAndIsCancelledOnTheMap()
    {
        using var game = Play.From(Saves.Midgame).OpenMap();
        game.CallRally(game.CastleOf("Morgause")).ShouldNotShow("RallyStartedAgainstEnemyMessageTitle");
        game.Lord("Corwin").JoinsRally();
        // The wait passes the start at 300 seconds, so the rally is marching. It must still fill a
        // single row of the panel.
        game.Wait(TimeSpan.FromSeconds(305)).Wait(2);
        Assert.Single(UIManager.Instance.Node.GetAllInChildren<MarchPanelItem>());

        // Recalling a marching rally asks the question for cancelling one, and the army then
        // returns as an ordinary attack.
        game.Tap("Rally Row").Wait(2).Tap("marchRecall").ShouldShow("CancelRallyMessage").Tap("Ok").Wait(1);

        game.ShouldShow("ReturningAttack Row").ShouldNotShow("Rally Row").ShouldAgreeWithServer();
    }

    [Scenario]
    public void ARallyAndAMarchKeepTheirRowsOverANewLogIn()
    {
        using var game = Play.From(Saves.Midgame);
        game.CallRally(game.CastleOf("Aldric")).Order(March.Type.Attack, game.CastleOf("Morgause"));
        // The server answers late while the view is moving away and the client starts afresh, so
        // replies may meet a state that has just been emptied. Both rows must be there after the
        // log in.
        game.OpenMap().Server.Lags = true;
        MapController.Instance.CenterGridPosition(game.Home + new Vector2(30, 0), smooth: true);
        GameManager.Instance.InitGame();
        game.Wait(1).Server.Lags = false;
        game.LogIn().ShouldShow("Rally Row", "Attack Row").ShouldAgreeWithServer();
    }

    [Scenario]
    public void ARallySurvivesARelaunchAndIsCancelledFromTheList()
    {
        using var game = Play.From(Saves.Midgame);
        game.CallRally(game.CastleOf("Aldric"));

        game.Relaunch(
            again =>
            {
                // One of five minutes has passed, so a little under four are left; "03:5" matches
                // 03:50 to 03:59.
                again.LogIn().ShouldShow("Rally Row").Tap("HudMarches").ShouldShow("Rally starts in: 03:5");
                again.Tap("Cancel").Tap("Ok").ShouldShow("MarchMenuEmpty").ShouldAgreeWithServer();
            },
            TimeSpan.FromMinutes(1)
        );
    }

    [Scenarios]
    [InlineData(false)]
    [InlineData(true)]
    public void AnAllyUnderARallyIsReinforced(bool hasMarchOut)
    {
        using var game = Play.From(Saves.Midgame);
        // Runs with and without a march out, because one that is out could bring up the offer to
        // turn it before the troops are chosen.
        if (hasMarchOut)
            game.Order(March.Type.Attack, game.CastleOf("Morgause"));
        game.Lord("Morgause").Rallies(game.Lord("Brenna"));

        game.Wait(8)
            .OpenHallOfWar()
            .Tap("HallOfWarDefenseTab")
            .ShouldShow("Reinforcements: 0")
            .Tap("<RVN>Morgause")
            .Tap("Reinforce")
            .Tap("ReinforceChooseTroops")
            .SendMarch(90)
            .Wait(1);

        Assert.Equal(90u, State.DefensiveRallies.Values.Single().TroopsRallied);
        // Three minutes let the reinforcement arrive. Recalling it from there must also take the
        // player off the rally's list of members.
        game.ShouldRecover()
            .Wait(TimeSpan.FromMinutes(3))
            .DismissLevelUps()
            .Tap("Reinforce Row")
            .ShouldShow("Reinforcing <OAK>Brenna")
            .Tap("MarchMenuRecall")
            .Wait(2);
        Assert.Empty(State.DefensiveRallies.Values.Single().Members);
        game.ShouldAgreeWithServer();
    }

    /// <summary>
    /// Sends a small part of the troops. With commanders the offered choice is cleared and raised
    /// by one tap on "Plus"; with the lord a fixed 100 go. Either way troops remain for the second
    /// rally.
    /// </summary>
    private static void SendSome(Play game)
    {
        if (State.MultipleHeroesEnabled)
            game.Wait(0.5).Tap("ClearButton").Tap("Plus").SendMarch();
        else
            game.SendMarch(100);
    }
}
