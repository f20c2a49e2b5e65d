/*
 * Plays arena matches from the ticket to the way home, against a local server whose state can be
 * read and changed directly. Most scenarios enter through EnterArena, or through PrepareForArena
 * and AwaitArena where the queue itself matters, then act on the screen and compare client and
 * server with ShouldAgreeWithServer. They cover marches, loot, reports, lava, elimination and the
 * end screen, as well as new log-ins, restarts and lost links in the middle of a match. The match
 * has its own castle place, troops, hero and boosts, and what belongs to the home kingdom must
 * come through unchanged.
 */
using System.Globalization;
using Zund.LocalServer;
using Zund.LocalServer.Heroes;
using Zund.LocalServer.Items;
using Zund.LocalServer.Marches;
using Zund.LocalServer.Reports;
using Zund.LocalServer.Royale;

namespace Zund.Client.Tests.Events;

public class ArenaScenarios
{
    private static GameManager Manager => GameManager.Instance;
    private static ArenaHelper Arena => ArenaHelper.Instance;
    private static int Tickets => Game.Instance.Items.GetItemsNoOwned(Play.ArenaTicket);

    [Scenario]
    public void A_ticket_is_bought_and_the_queue_fills_unless_it_is_left()
    {
        using var game = Play.From(Saves.Midgame);
        // The saved tickets are taken away so that the page has to offer a purchase.
        game.Server.With(player => player.Get<Inventory>().Spend(Play.ArenaTicket, Tickets));
        game.Wait(1).OpenEvent("ArenaEventTitle").Tap("Enter Arena").Tap("Get").Tap("Continue");
        // Continue without troops is answered by a notice, which Escape closes before AutoSelect
        // fills the allowance.
        game.ShouldShow("ArenaNotEnoughTroopsChosen")
            .Escape()
            .Tap("AutoSelect")
            .ShouldShow("3,000 / 3,000")
            .Tap("Continue");
        game.Tap("StartBattleRoyaleButton")
            .Tap("Ok")
            .Wait(3)
            .ShouldShow("Gathering rivals")
            .ShouldShow("MatchmakingButtonRoyale");
        // Ok on the defaults question has spent the arena hero's skill points.
        Assert.Equal(0, Game.Instance.HeroHandler.ArenaHero.AvailableSkillPoints);

        // The wait of fifteen seconds shows that no match starts after he has left, and the ticket
        // is back in the bag.
        game.Resize(1600, 900).Tap("Leave Queue").Wait(15).ShouldNotShow("Gathering rivals");
        Assert.Equal((1, GameType.MainGame), (Tickets, GameManager.gameType));

        // The map appears before the match's own view does, so the two are awaited in turn; the
        // city's buttons must be gone already in between. The new window size carries over into
        // the match.
        game.Resize(1024, 768)
            .Tap("StartBattleRoyaleButton")
            .WaitUntil(() => Manager.uiComponents.mapManager.Node.ActiveInHierarchy, 20)
            .ShouldNotShow("HudBuild")
            .ShouldNotShow("MoreButton")
            .WaitUntil(() => Manager.uiScripts.uiBattleRoyaleView.Node.ActiveInHierarchy)
            .ShouldShow("10/10")
            .AwaitArena()
            .ShouldNotShow("MoreButton")
            .ShouldAgreeWithServer();
        Assert.Equal(0, Tickets);
        // The indicators must be centred for the width set while queueing, give or take one pixel.
        Assert.Equal(Screen.Width / 2, WindowGameOverlay.Instance.MapIndicators.Widget.ScreenRect.Center.X, 1f);
    }

    [Scenario]
    public void The_chosen_troops_never_exceed_the_allowance()
    {
        using var game = Play.From(Saves.Midgame);
        // The sum is 3,601, which is 601 above the allowance of 3,000. The excess is shared out
        // evenly and not in proportion: the three types lose 200, 200 and 201, which leaves 1,800,
        // 800 and 400.
        Game.Instance.BattleRoyaleSelectedTroops = JsonNode.Parse("""{"5":{"1":2000,"2":1000,"3":601}}""");
        game.GiveItems(Play.ArenaTicket, 1).OpenEvent("ArenaEventTitle").Tap("Enter Arena").Tap("Continue");
        Assert.Equal("""{"5":{"1":1800,"2":800,"3":400}}""", Game.Instance.BattleRoyaleSelectedTroops!.ToJsonString());
    }

    [Scenario]
    public void The_arena_lord_is_prepared_from_the_event()
    {
        using var game = Play.From(Saves.Midgame);
        game.PrepareForArena().Tap("LordSkills").ShouldShow("ArenaLordSkillsTitle").Escape();
        game.Tap("LordPresets").ShouldShow("ArenaPresetsTitle").Escape();
        game.Tap("hi_supplies").ShouldShow("BattleRoyaleSlotLocked");
    }

    [Scenario]
    public void In_a_match_only_its_loot_resets_the_lord()
    {
        using var game = Play.From(Saves.Midgame).EnterArena();
        // He has picked up no loot yet, so the reset stops at the missing item.
        game.Tap("ArenaHudLord").Tap("LordSkills").Tap("ResetSkills").Tap("Ok").ShouldShow("ArenaItemMissing");
    }

    [Scenario]
    public void Troops_afield_keep_the_player_out()
    {
        using var game = Play.From(Saves.Midgame);
        // The march must be out before the arena is prepared, and the return to the city gives
        // access to the event again.
        game.OpenTile(game.Nearest(SiteKind.Field)).Tap("TileOccupy").SendMarch().Tap("Switch View").Wait(2);
        game.PrepareForArena().Tap("StartBattleRoyaleButton").ShouldShow("ArenaMatchmakingMarchesErrorText");
        Assert.Empty(game.Sent("useItem"));
    }

    /// <summary>
    /// Both cases go the same way, once with the save's usual leaders and once with commanders, as
    /// the arena hero must work beside either.
    /// </summary>
    [Scenarios]
    [InlineData(false)]
    [InlineData(true)]
    public void Loot_comes_home_with_a_card_and_a_report(bool underCommanders)
    {
        using var game = underCommanders ? Play.From(Saves.Midgame, LeadersArea.Commanders) : Play.From(Saves.Midgame);
        game.EnterArena().Tap("Arena ReportsTab").ShouldShow("NoReports").Escape().Wait(1);
        // The limit is read from the tile's popup before the march is set up, and the chosen load
        // must then lie between 1 and that limit.
        var most = NumberAfter("Your troops can carry", game.OpenTile(game.Nearest(SiteKind.Field)));
        Assert.InRange(NumberAfter("Load", game.Tap("TileOccupy").Tap("AutoSelect")), 1, most);
        // The new log-in happens while the army is out, so the march and the hero's status have to
        // be restored from the server.
        game.Tap("Start March").Wait(2).LogInAgain().Wait(2);
        Assert.Equal(tovo.Heroes.Hero.HeroStatus.InMarch, Game.Instance.HeroHandler.ArenaHero.Status);
        game.WaitUntil(() => !MarchManager.HasActiveMarches, 140)
            .ShouldShow("Arena Loot Gathered - ")
            .ShouldAgreeWithServer();

        game.Wait(11).Tap("Arena ReportsTab").Tap("Arena Loot Gathered").ShouldShow("ReportPageTitle").Tap("Delete");
        game.ShouldShow("NoReports").Escape().Wait(1);
        // Closing the reports must lead back to the match's map, not to the city.
        Assert.True(Manager.isKingdomViewActive);
    }

    [Scenario]
    public void Only_this_matchs_reports_are_listed_and_deleted_together()
    {
        using var game = Play.From(Saves.Midgame);
        var details = new
        {
            fromTile = new
            {
                resourceType = 7,
                resourceLevel = 1,
                location = new { k = 4 },
            },
        };
        // One report is filed before the match and two in it, so the list should hold two.
        game.FileReport("gather", details).EnterArena().FileReport("gather", details).FileReport("gather", details);
        // A report that arrives while one is ticked must not change the selection. SelectAll then
        // finds three: the two from before and the new one.
        game.Wait(11).Tap("Arena ReportsTab").Tap("Tick").ShouldShow("Delete (1)").FileReport("gather", details);
        game.Wait(1).ShouldShow("Delete (1)").Tap("SelectAll").Tap("Delete (3)");
        game.ShouldShow("NoReports");
        // What remains is the report from before the match, which the list never offered for
        // deletion.
        Assert.Single(game.OnServer(player => player.Keys<LocalServer.Reports.Report>()));
    }

    [Scenario]
    public void The_full_screen_ends_with_the_match()
    {
        using var game = Play.From(Saves.Midgame);
        game.EnterArena().Tap("Arena Full Screen").Wait(1).ShouldNotShow("10/10");
        // Full screen is still on when the match ends; the button can be tapped only if the hidden
        // controls have come back.
        game.OutlastRivals().Tap("ArenaGoHome").Wait(2).Tap("MoreButton");
    }

    [Scenario]
    public void The_castle_is_found_again()
    {
        using var game = Play.From(Saves.Midgame).EnterArena();
        // Twenty-four tiles to the side put the castle out of sight, which makes the pointer to it
        // appear.
        game.LookAtTile(game.Home + new Vector2(24, 0)).ShouldShow("Home");
        game.Tap("Arena Castle").Wait(1).ShouldNotShow("Home");
    }

    [Scenario]
    public void Zooming_in_on_the_castle_stays_in_the_match()
    {
        using var game = Play.From(Saves.Midgame);
        // The wheel turns far enough in to reach the closest zoom, where the match must keep the
        // map and not give way to the city.
        game.EnterArena().Wheel(Screen.Size / 2, 30).Wait(1).ShouldShow("10/10");
        Assert.Equal((true, false), (Manager.isKingdomViewActive, Manager.isCityViewActive));
    }

    [Scenario]
    public void Guests_are_sent_home_before_the_queue_is_joined()
    {
        using var game = Play.From(Saves.Midgame);
        game.AwaitFrom("Corwin", "reinforce").PrepareForArena().Tap("StartBattleRoyaleButton");
        game.ShouldShow("ArenaMatchmakingReinforcementsErrorText").Tap("Ok").ShouldShow("ArenaSetDefaultsQuestion");
        // Cancel declines the defaults but not the match, so the queue goes on to the arena.
        game.Tap("Cancel").AwaitArena().ShouldAgreeWithServer();
    }

    [Scenario]
    public void Gatherers_are_recalled_from_their_popup()
    {
        using var game = Play.From(Saves.Midgame);
        var loot = game.EnterArena().Nearest(SiteKind.Field);
        // The recall is offered once the army has arrived, so the scenario waits until the
        // gathering is listed.
        game.OpenTile(loot).Tap("TileOccupy").SendMarch().WaitUntil(() => Manager.PlayerGatheringsInfo.Count > 0, 60);
        game.OpenTile(loot).Tap("Recall", beside: "Owner").Wait(1);
        Assert.Empty(Manager.PlayerGatheringsInfo);
    }

    [Scenario]
    public void A_teleport_saves_a_castle_from_the_lava()
    {
        using var game = Play.From(Saves.Midgame);
        var next = game.EnterArena().GiveItems(ArenaTable.Teleport, 1).ArenaMatch.Next;
        // Picks a free tile that lies in the present zone but not in the next, so the coming stage
        // will cover it with lava. The server is asked because it knows which tiles are free.
        var edge = game.OnServer(player =>
            player.MatchOf().Current.Ground().Last(tile => !next.Contains(tile) && player.World.Land.IsFree(tile))
        );
        game.OpenTile(new(edge.X, edge.Y))
            .ShouldShow("Lava will cover")
            .Tap("Teleport")
            .Tap("Ok")
            .ShouldShow("ArenaCastleInDanger");

        // A free tile of the next zone outlasts the coming stage.
        var safe = game.OnServer(player => next.Ground().First(player.World.Land.IsFree));
        game.OpenTile(new(safe.X, safe.Y)).Tap("Teleport").Tap("Ok").Wait(2).ShouldNotShow("ArenaCastleInDanger");
        game.Wait(ArenaTable.Instance.StageSeconds).ShouldAgreeWithServer();
        // After a full stage the old tile is under lava. The castle still stands, so the second
        // teleport must have counted on the server too.
        Assert.Equal((true, true), (Arena.IsAlive, Arena.TileInsideLava(edge.X, edge.Y)));
    }

    [Scenario]
    public void A_rival_is_scouted_and_eliminated_with_a_boost()
    {
        using var game = Play.From(Saves.Midgame);
        // The rival is cut to 400 troops, which gives the scout report a known figure and the
        // attack a sure win.
        var rival = game.EnterArena().GiveItems(911, 1).WeakenNearestRival(400);
        game.Tap("Arena Items").Tap("Use", beside: "troopAttackBooster").Wait(1);
        Assert.Single(Game.Instance.ArenaActiveBoosts);
        game.OpenTile(rival)
            .Tap("TileScout")
            .Tap("TileSendScout")
            .WaitUntil(() => game.Shows("You scouted"), 20)
            .ShouldShow("400 ");
        // While the army is on its way the rival can still be attacked; that changes when he falls
        // and his tile turns into ruins.
        game.Wait(11).OpenTile(rival).Tap("TileAttack").SendMarch().Wait(1).OpenTile(rival).ShouldShow("TileAttack");
        game.WaitUntil(() => game.Shows("9/10"), 90).ShouldShow("has fallen to Rowena").ShouldShow("Victory");
        game.ShouldNotShow("TileAttack").Wait(11).OpenTile(rival).ShouldShow("Ruins of");
    }

    [Scenario]
    public void An_army_whose_rival_has_fled_says_why_it_returns()
    {
        using var game = Play.From(Saves.Midgame);
        var rival = game.EnterArena().Nearest(SiteKind.Castle);
        game.OpenTile(rival).Tap("TileAttack").SendMarch();
        game.Server.InWorld(world =>
        {
            var (tile, match) = (Play.TileOf(rival), world.PeekAll<Match>().Single());
            // The rival is moved on the server while the army marches. The Type of the thing on
            // the tile serves as the player's id, and the new place lies in the next zone so that
            // the lava does not take him.
            CastleDefenceArea.Evict(
                world.GetPlayer(world.Land.At(tile)!.Type),
                match.Next.Ground().First(world.Land.IsFree)
            );
        });
        game.Wait(1).ShouldShow("The target is no longer there").AwaitMarches().ShouldAgreeWithServer();
    }

    [Scenario]
    public void The_boosts_window_offers_only_the_arenas_items()
    {
        // One item is given before the match and one in it. The window must hide the first, with
        // its 24 hours, and offer the second.
        using var game = Play.From(Saves.Midgame).GiveItems(212, 1);
        game.EnterArena().GiveItems(911, 1).Tap("Arena ArenaHudBoosts").Tap("Choose").Wait(1);
        game.ShouldNotShow("24 Hours").Tap("Use").Wait(1).ShouldAgreeWithServer();
        Assert.Single(Game.Instance.ArenaActiveBoosts);
    }

    [Scenario]
    public void One_who_is_burnt_watches_and_then_goes_home()
    {
        using var game = Play.From(Saves.Midgame);
        // Remembered before the match, because the castle has another place on the arena's map;
        // the old one must be back at the end.
        var home = Game.Instance.User.GridPosition;
        game.EnterArena()
            .ShrinkArena(sparesCastle: false)
            .ShouldShow("ArenaMatchResultsPopupReasonLava")
            .Tap("ArenaSpectate")
            .Wait(1)
            .ShouldNotShow("Home");
        // A spectator may look but not use items, and his fall leaves no unread report on the tab.
        Assert.False(game.Find<Button>("Arena Items").Interactable);
        Assert.Equal(0, game.Find<FooterButton>("Arena ReportsTab").NotificationCount);
        game.ShouldAgreeWithServer().Tap("Arena Exit").Tap("Ok").Wait(2).ShouldShow("Kingdom");
        game.TapBuilding(BuildingsTypes.CASTLE).ShouldShow("RingUpgrade").ShouldAgreeWithServer();
        Assert.Equal((home, false), (Game.Instance.User.GridPosition, Game.Instance.ArenaMatch.IsActive));
    }

    [Scenario]
    public void One_who_watches_hears_of_an_attack_on_his_home_as_such()
    {
        using var game = Play.From(Saves.Midgame).EnterArena().ShrinkArena(sparesCastle: false).Tap("ArenaSpectate");
        game.Wait(1).Lord("Aldric").Attacks();
        game.Wait(1).Tap("HudIncoming").Tap($"A march is heading for {Game.Instance.User.Name}").Wait(1);
        // The texts must speak of the castle at home, with neither a raw arena key nor the wording
        // for arena troops.
        Assert.DoesNotContain(game.Texts, text => text.Contains("Arena[") || text.Contains("troops in the field"));
    }

    [Scenario]
    public void Leaving_by_a_question_over_the_end_screen_takes_that_away()
    {
        using var game = Play.From(Saves.Midgame);
        game.EnterArena().ShrinkArena(sparesCastle: false).ShouldShow("ArenaSpectate");
        // The end screen covers the exit button, so the question is raised directly. Its Ok has to
        // close both.
        Manager.AskToExitArena();
        game.Wait(1).Tap("Ok").Wait(2).ShouldNotShow("ArenaSpectate").ShouldRecover();
    }

    [Scenario]
    public void The_last_one_standing_wins_points_for_the_event()
    {
        using var game = Play.From(Saves.Midgame);
        // The troops at home are kept as text, to show after the match that its losses did not
        // touch them.
        var troops = Game.Instance.UserTroops.Value!.ToJsonString();
        game.EnterArena().OutlastRivals().ShouldShow("Place 1 of 10").ShouldNotShow("ArenaSpectate");
        var figures = game.Texts;
        // Reading the texts again after five seconds shows that the figures of a finished match
        // stand still.
        Assert.Equal(figures, game.Wait(5).Texts);
        game.Tap("ArenaGoHome").Wait(2);
        Assert.InRange(Game.Instance.FindEvent<BattleRoyaleGameEvent>()!.SoloDetails!.Points, 640, 700);
        Assert.Equal(troops, Game.Instance.UserTroops.Value!.ToJsonString());
        game.OpenReports().ShouldShow("Arena: place 1 of 10").ShouldRecover().ShouldAgreeWithServer();
        game.OpenMap().ShouldShow("Zoom");
    }

    [Scenario]
    public void A_match_that_ends_during_a_sleep_leads_home()
    {
        using var game = Play.From(Saves.Midgame);
        // Two hours pass in one jump, so the match is over when the client wakes and it goes
        // straight to the end screen.
        game.EnterArena().LookAtTile(Game.Instance.User.GridPosition, zoom: 114).Jump(TimeSpan.FromHours(2)).Wait(5);
        game.Tap("ArenaGoHome").Wait(2).ShouldRecover().ShouldAgreeWithServer();
    }

    [Scenario]
    public void Whoever_falls_while_his_link_is_down_is_told_how_he_did()
    {
        using var game = Play.From(Saves.Midgame);
        game.EnterArena().Server.Stop();
        // With the server stopped, the client cannot hear of the fall and must not announce it.
        // The end screen may come only after the restart.
        game.ShrinkArena(sparesCastle: false).ShouldNotShow("ArenaSpectate").Server.Restart();
        game.WaitUntil(() => game.Shows("ArenaSpectate"), 30).Tap("ArenaSpectate").Wait(2);
        // He has already dismissed the result, so another log-in must not show it again.
        game.LogInAgain().Wait(3).ShouldNotShow("ArenaSpectate").ShouldAgreeWithServer();
    }

    [Scenario]
    public void A_refused_exit_keeps_the_marches()
    {
        using var game = Play.From(Saves.Midgame);
        game.OpenTile(game.EnterArena().Nearest(SiteKind.Field)).Tap("TileOccupy").SendMarch();
        // The leaveArena request is answered with a failure; null lets the others through. The
        // client may therefore clear the marches only after the server has agreed to the exit.
        game.Server.Intercept = (route, _) => route.EndsWith("leaveArena") ? new Reply(Reply.Failure) : null;
        game.Tap("Arena Exit").Tap("Ok").ShouldShow("ActionNotCompleted").Escape();
        Assert.True(MarchManager.HasActiveMarches);
    }

    /// <summary>
    /// After one minute the match is still on and must be taken up again; after sixty it is over,
    /// and the map of the match must not return.
    /// </summary>
    [Scenarios]
    [InlineData(1, true)]
    [InlineData(60, false)]
    public void A_restart_returns_to_the_match_unless_it_is_over(int minutes, bool isInMatch)
    {
        using var game = Play.From(Saves.Midgame);
        game.EnterArena()
            .Relaunch(
                again =>
                {
                    again.LogIn().Wait(2);
                    Assert.Equal(isInMatch, again.Shows("10/10") && GameManager.Instance.isKingdomViewActive);
                    again.ShouldAgreeWithServer().ShouldRecover();
                },
                TimeSpan.FromMinutes(minutes)
            );
    }

    [Scenario]
    public void A_new_log_in_takes_up_the_queue_and_then_the_match()
    {
        using var game = Play.From(Saves.Midgame);
        game.PrepareForArena().Tap("StartBattleRoyaleButton").Tap("Ok").Wait(1);
        // The first new log-in falls into the queue and the second into the match, so both states
        // have to be rebuilt from the server.
        Manager.InitGame();
        game.LogIn().ShouldShow("Gathering rivals").AwaitArena();
        Manager.InitGame();
        game.LogIn().Wait(2).OpenTile(game.Nearest(SiteKind.Field)).ShouldShow("TileOccupy").ShouldRecover();
    }

    [Scenario]
    public void A_new_log_in_counts_the_arenas_troops_and_reports_alone()
    {
        using var game = Play.From(Saves.Midgame);
        game.Server.With(player => player.FileReport("allianceGiftLevel", new { level = 2 }));
        game.EnterArena().ShouldShow("1,000").FileReport("gather", new { });
        // The troops vanish on the server alone, so a count of 1,000 after the log-in would be a
        // leftover of the old session.
        game.Server.With(player => player.TroopsInCastle().Clear());

        Manager.InitGame();

        CountShouldBeRight(game.LogIn().Wait(2).ShouldNotShow("1,000"));
        game.Relaunch(again => CountShouldBeRight(again.LogIn().Wait(2)));

        // Two reports are unread, one from before the match and one from it; the arena's tab may
        // count just the second.
        static void CountShouldBeRight(Play game) =>
            Assert.Equal(
                (2, 1),
                (Game.Instance.UnreadReports, game.Find<FooterButton>("Arena ReportsTab").NotificationCount)
            );
    }

    [Scenario]
    public void The_map_of_a_match_may_move_during_a_new_log_in()
    {
        using var game = Play.From(Saves.Midgame).EnterArena();
        // The fling keeps the map moving while the lagging server holds up the log-in, so the map
        // is drawn before the new session is complete.
        game.Drag(new Vector2(540, 700), new Vector2(760, 1150), fling: true).Server.Lags = true;
        Manager.InitGame();
        game.Wait(1.5).ShouldShow("10/10").Server.Lags = false;
        game.LogIn().Wait(2).ShouldShow("10/10");
    }

    [Scenario]
    public void Two_humans_meet_in_one_match_and_one_eliminates_the_other()
    {
        using var game = Play.From(Saves.Midgame).PrepareForArena();
        // The guest is a second client on the same server; what he does on his screen is wrapped
        // in Do.
        var guest = game.Join(Saves.Midgame).Do(other => other.PrepareForArena());
        var guestId = guest.PlayerId;
        game.Tap("StartBattleRoyaleButton").Tap("Ok");
        guest.Do(other => other.Tap("StartBattleRoyaleButton").Tap("Ok").AwaitArena().ShouldShow("10/10"));
        // Castles get their places when the match begins, so the guest's is looked up after both
        // have arrived.
        var seat = game.AwaitArena().OnServer(player => player.World.Summary(guestId).Castle);
        // His castle is emptied to make the outcome of the attack certain.
        game.Server.InWorld(world => world.GetPlayer(guestId).TroopsInCastle().Clear());

        game.OpenTile(new(seat.X, seat.Y)).Tap("TileAttack").SendMarch();
        guest.Do(other => other.Wait(1).ShouldShow("HudIncoming"));
        game.WaitUntil(() => game.Shows("9/10"), 140).ShouldShow("has fallen to Rowena");
        guest.Do(other => other.Wait(1).ShouldShow("Place 10 of 10", "Rowena").Tap("ArenaSpectate").Wait(1));

        game.OutlastRivals().ShouldShow("Place 1 of 10").DoubleTap("ArenaGoHome").Wait(2).ShouldRecover();
        // The match is already over when he goes home, so there is nothing left to leave, even
        // with a double tap.
        Assert.Empty(game.ShouldAgreeWithServer().Sent("leaveArena"));
        // The guest was still watching and is taken home by the end of the match without a tap of
        // his own.
        guest.Do(other => other.ShouldShow("MoreButton").ShouldRecover().ShouldAgreeWithServer());
    }

    [Scenario]
    public void The_zone_takes_in_its_border_and_has_the_arenas_ground()
    {
        using var game = Play.From(Saves.Midgame).EnterArena();
        var (zone, textures) = (game.ArenaMatch.Current, TextureHandler.Instance);
        var (edge, y) = (zone.Centre.X + zone.Side / 2, zone.Centre.Y);

        // The border column belongs to the zone: the tile at half a side from the centre is spared
        // and the one beyond it burns.
        Assert.Equal((false, true), (Arena.TileInsideLava(edge, y), Arena.TileInsideLava(edge + 1, y)));
        Assert.Equal(textures.arenaMapAtlas.Reference, Arena.GetTileAtlasForGameMode(edge, y));
        Assert.Equal(textures.kingdomMapAtlas.Reference, Arena.GetTileAtlasForGameMode(edge + 1, y));

        // The view jumps 300 tiles outside the zone without gliding. At least one band of lava
        // must still reach past that point, or the ground there would lie bare.
        var far = new Vector2(edge + 300, y);
        MapController.Instance.CenterGridPosition(far, smooth: false);
        game.Frames(2);
        var lava = MapController.Instance.MapParent.GetInChildren<ArenaLavaLayer>()!.Node.GetAllInChildren<Quad>();
        Assert.Contains(lava, band => band.Node.LocalPosition.X + band.Size.X > MapHelper.GridToWorld(far).X + 100);
    }

    [Scenario]
    public void The_flat_map_buffers_more_than_a_screenful_of_sprites()
    {
        // No save is loaded; the controller and its cells sit on a bare node and get two frames to
        // set up before their sizes are read.
        using var game = Play.Blank();
        var panel = Ui.Stack();
        var map = new Node("Flat Map").Add(new BattleRoyaleMapController(panel, activeHeight: 1280));
        var cells = map.Node.Add<BattleRoyaleCellsManager>();
        game.Show(map.Node).Frames(2);

        Assert.Equal((new Vector2(15, 28), new Vector2(31, 60)), (map.GridBufferSize, cells.BufferSize));
        Assert.Equal(new Vector2(12288, 6144), panel.Widget.Size);
        Assert.Equal(new Vector3(576, 192, 0), map.GridToWorld(new Vector2(3, 2)));

        var tile = map.Node.Add(new BattleRoyaleTile { sprite = Ui.Image(), tileCollider = new BoxCollider() });
        cells.tiles.Add(tile);
        cells.RemoveTile(tile);
        Assert.Empty(cells.tiles);
    }

    /// <summary>
    /// Returns the number in the text that directly follows the label, which must match exactly;
    /// without it ElementAt throws. Callers pass their taps as the game argument, so these are done
    /// before the texts are read. Thousands separators are allowed, as in "1,000".
    /// </summary>
    private static int NumberAfter(string label, Play game) =>
        int.Parse(
            game.Texts.SkipWhile(text => text != label).ElementAt(1),
            NumberStyles.AllowThousands,
            CultureInfo.InvariantCulture
        );
}
