/*
 * Checks what the popups of castles, fields, fog, ground and landmarks offer, and where their
 * buttons lead. A scenario starts a game from a save, arranges the world on the server or directly
 * in the client's state, opens a tile and reads the texts and buttons shown. Changes made on the
 * server need time or a log-in to reach the client, and state set by hand may need a refresh
 * before a popup shows it. Older popups are reached through TileTitles or opened directly, and are
 * held to the same rules as the newer ones.
 */
using Zund.LocalServer;
using Zund.LocalServer.Bonuses;
using Zund.LocalServer.City;
using Zund.LocalServer.Wonders;
using BonusType = Zund.LocalServer.BonusType;
using MarchType = Zund.LocalServer.Marches.MarchType;
using Warpath = Zund.LocalServer.Marches.Warpath;

namespace Zund.Client.Tests.MapScreens;

public sealed class TilePopupScenarios
{
    /// <summary>
    /// The order matters: Offers filters this list, so the expected strings follow it and not the
    /// layout on the screen. A castle button that is missing here would go unnoticed by that
    /// comparison.
    /// </summary>
    private static readonly string[] CastleButtons =
    [
        "TileEnterCity",
        "TileInvite",
        "TileMessage",
        "TileReinforce",
        "TileSendResources",
        "TileScout",
        "TileRally",
        "TileAttack",
        "TileTitles",
    ];

    private static GameManager Manager => GameManager.Instance;

    [Scenario]
    public void ACastleOffersWhatFitsItsOwner()
    {
        using var game = Play.From(Saves.Midgame);
        Assert.Equal("TileMessage TileReinforce TileSendResources", Offers(game.CastleOf("Brenna")));
        Assert.Equal("TileMessage TileScout TileRally TileAttack", Offers(game.CastleOf("Aldric")));
        Assert.Equal("TileEnterCity", Offers(game.Home));

        game.OpenTile(game.CastleOf("Aldric")).Tap("TileAttack").SendMarch().Wait(1).ShouldNotShow("TileAttack");
        Assert.Equal(March.Type.Attack, Manager.PlayerMarchesInfo.Single().MarchType);
        game.OpenTile(game.Home).Tap("TileEnterCity").Wait(1);
        Assert.True(Manager.isCityViewActive);

        // Opens the castle, notes which listed buttons are shown, then closes the popup by a tap
        // outside it. The check that Kills is gone makes sure that the next castle is not read
        // from the popup of the last one.
        string Offers(Vector2 castle)
        {
            game.OpenTile(castle);
            var shown = string.Join(' ', CastleButtons.Where(game.Shows));
            game.TapAt(new Vector2(540, 200)).Wait(0.5).ShouldNotShow("Kills");
            return shown;
        }
    }

    [Scenario]
    public void OnlyAnOfficerInvitesAndOnlyALordWithoutAnAlliance()
    {
        using var game = Play.From(Saves.Midgame);
        // The lord is looked up on the server because the scenario needs one with no alliance (id
        // 0) whose castle stands in the home kingdom, whatever his name.
        var loner = game.OnServer(player =>
            player.World.Lords.First(lord => lord.AllianceId == 0 && lord.Castle.KingdomId == Kingdom.Home.Id).Name
        );
        // Rank 3 fails on a lord who could be invited and rank 4 fails on Aldric, so each call
        // isolates one condition. The rank of 4 stays in force for the invitation that follows.
        game.WithAllianceRank(3).OpenTile(game.CastleOf(loner)).ShouldNotShow("TileInvite").Escape();
        game.WithAllianceRank(4).OpenTile(game.CastleOf("Aldric")).ShouldNotShow("TileInvite").Escape();
        game.OpenTile(game.CastleOf(loner)).Tap("TileInvite").Wait(1);
        Assert.Equal(game.Lord(loner).Id, game.Sent("allianceManagement").Single().Int("userId"));
    }

    /// <summary>
    /// Reasons pile up instead of being cleared: each step adds one that ranks above those already
    /// present, so the message shown proves the order of the checks. From weakest to strongest it
    /// is shield, an ally's rally on the same target, a rally of one's own, a target without
    /// alliance, and the missing building.
    /// </summary>
    [Scenario]
    public void TheFirstReasonAgainstARallyIsGiven()
    {
        using var game = Play.From(Saves.Maxed);
        game.OpenTile(game.CastleOf("Aldric"));
        var castle = (CastleCacheResource)TappedTile.Record!;
        var (me, rallies) = (Game.Instance.User, Game.Instance.Rallies);

        castle.HasShield = true;
        Refused("CantAttackUserHasShieldTitle");
        // With three dollar signs only triple braces are filled in, so the JSON's own braces stand
        // as they are. The rally belongs to user 77 of the player's alliance and aims at this
        // castle's owner.
        var allys = new Rally(
            JsonNode.Parse(
                $$$"""{"owner": {"id": 77, "allianceId": {{{me.AllianceId}}}}, "target": {"id": {{{castle.OwnerID}}}}}"""
            )
        );
        rallies[77] = allys;
        Refused("OneRallyPerPlayerPerAllianceTitle");
        // The same rally is filed under the player's id while its owner remains 77, so the key
        // alone decides that the player has a rally already.
        rallies[(uint)me.Id] = allys;
        Refused("OneRallyPerPlayerTitle");
        // Level 15 without an alliance is still a valid target, so the previous reason stands. One
        // level lower, at 14, the missing alliance becomes the reason.
        castle.UpdateCacheResource(JsonNode.Parse("""{"level": 15, "allianceId": 0}"""));
        Refused("OneRallyPerPlayerTitle");
        castle.UpdateCacheResource(JsonNode.Parse("""{"level": 14}"""));
        Refused("RallyTargetNoAllianceTitle");
        Game.Instance.hasHallOfWarBuilding = false;
        Refused("RallyPointNoBuildingTitle");

        // The four seconds let the message go away before the next tap; otherwise a later check
        // could find an old one. No refusal may lead on to the march window.
        void Refused(string term) => game.Tap("TileRally").ShouldShow(term).Wait(4).ShouldNotShow("Start March");
    }

    [Scenario]
    public void TitlesTakeTurnsInTheOlderPopupAndAKingMayGrantOne()
    {
        using var game = Play.From(Saves.Midgame);
        var rival = game.CastleOf("Aldric");
        // The tile is brought into view first because its cached resource is read from the loaded
        // map. Titles are then set on that object, without the server.
        var castle = (CastleCacheResource)game.LookAtTile(rival).MapTile(rival).CacheResource!;
        Game.Instance.User.MyWonderTitles = [new(1, (int)WonderTitleKind.King)];
        game.OpenTile(rival).Tap("TileTitles").ShouldShow("Choose a Title for").Escape().Wait(0.5);
        // The castle's title bears number 2 and the player's crown number 1. The older popup
        // therefore opens, and still offers to assign a title.
        castle.TitleIds = [new(2, (int)WonderTitleKind.King)];
        game.OpenTile(rival).Tap("TileTitles").Tap("TileAssignTitle").ShouldShow("Choose a Title for");
        game.Escape().Wait(0.5);

        // Now the castle also holds a title of number 1, the player's own, and the button to
        // assign one disappears.
        castle.TitleIds = [new(2, (int)WonderTitleKind.King), new(1, (int)WonderTitleKind.Fool)];
        game.OpenTile(rival).Tap("TileTitles").ShouldShow("THE KING [2]").ShouldNotShow("TileAssignTitle");
        // Each wait of 2.6 seconds moves on by one title, and with two of them the second wait
        // wraps round: king, fool, king.
        game.Wait(2.6).ShouldShow("THE FOOL [1]").Wait(2.6).ShouldShow("THE KING [2]");
    }

    [Scenario]
    public void TheOlderCastlePopupsButtonsLeadWhereTheNewerOnesDo()
    {
        using var game = Play.From(Saves.Maxed).Crown();
        // Both lords get a title of number 1, so that TileTitles leads to the older popup and not
        // straight to the choice of a title.
        game.Server.With(king =>
        {
            king.GrantTitle(1, king.World.FindSummary("Aldric")!.Id, (int)WonderTitleKind.Fool);
            king.GrantTitle(1, king.World.FindSummary("Brenna")!.Id, (int)WonderTitleKind.Queen);
        });
        (string Lord, string Button, string Shown)[] cases =
        [
            ("Aldric", "TileScout", "TileSendScout"),
            ("Aldric", "TileAttack", "Start March"),
            ("Aldric", "Bookmark", "BookmarkSave"),
            ("Brenna", "TileSendResources", "TradeSend"),
        ];
        // Each case opens the castle anew, since the tapped button replaces the popup. Seeing no
        // TileAssignTitle afterwards shows that the older popup did not stay behind the new
        // screen.
        foreach (var (lord, button, shown) in cases)
        {
            game.OpenTile(game.CastleOf(lord)).Tap("TileTitles").Tap(button).Wait(1).ShouldShow(shown);
            game.ShouldNotShow("TileAssignTitle").Escape().Wait(1);
        }

        // Writing a message hides the castle's popup, and cancelling must bring it back, which the
        // return of Kills shows.
        game.OpenTile(game.CastleOf("Aldric")).Tap("TileTitles").Tap("TileMessage").Wait(1).ShouldNotShow("Kills");
        game.Tap("Cancel").Wait(1).ShouldShow("Kills").Escape();
        game.OpenTile(game.Home).Tap("TileTitles").Tap("TileEnterCity").Wait(1);
        Assert.True(Manager.isCityViewActive);
    }

    [Scenario]
    public void AnOccupiedFieldShowsItsProgressAndRecallsItsTroops()
    {
        using var game = Play.From(Saves.Midgame);
        var field = game.Nearest(SiteKind.Field);
        game.Occupy(field).OpenTile(field).ShouldNotShow("TileOccupy");
        // Built from the gathering's total before the loop, so that the bar's amount is recognised
        // by its ending however much has been gathered.
        var total = $" / {Utils.FormatNumber(Manager.PlayerGatheringsInfo.Single().TotalAmount)}";
        // The bar swaps its text about every three seconds. The checks fall at 0 (time), 3
        // (amount), 6.2 (time) and 9.2 (amount), so two rounds prove that it goes on alternating.
        for (var round = 0; round < 2; round++)
        {
            Assert.Equal((true, false), BarTexts());
            game.Wait(3);
            Assert.Equal((false, true), BarTexts());
            game.Wait(3.2);
        }

        game.Tap("Recall").Wait(1);
        Assert.Empty(Manager.PlayerGatheringsInfo);
        game.Wait(60).OpenTile(field).ShouldShow("Unoccupied").Escape().ShouldAgreeWithServer();

        // The popup stays open for ten minutes while the gathering ends, and must drop the owner
        // without being opened again.
        game.Occupy(field).OpenTile(field).Wait(600).ShouldNotShow("Owner");

        (bool Time, bool Amount) BarTexts() =>
            (game.Texts.Any(text => text.StartsWith("Time left: ")), game.Texts.Any(text => text.EndsWith(total)));
    }

    [Scenario]
    public void AGoldFieldRunsOutAsItsDiggersLeave()
    {
        using var game = Play.From(Saves.Midgame);
        var field = game.PutSite(SiteKind.Field, 4, Site.GoldField);
        game.OnServer(player =>
        {
            // The with expression makes a changed copy of the site, so it has to be put back for
            // the field to hold just 20 pieces.
            player.World.Land.Put(player.World.Land.At(Play.TileOf(field))! with { Amount = 20 });
            return true;
        });
        game.Wait(1).Occupy(field);
        // Rate and start come from the server's own harvest, so the waits below are worked out in
        // pieces dug and not in fixed seconds.
        var harvest = game.OnServer(player =>
            LocalServer.Marches.Expeditions.MarchesOf(player.World, player.Id).Single().Harvest!
        );

        // The map tells of a field in whole pieces, here when the sixth is all but dug out.
        game.Wait(5.95 / harvest.Rate - Elapsed()).LookAtTile(field + new Vector2(60, 0)).OpenTile(field);
        // After 19.5 of 20 pieces half a piece is left, which must be shown as 1 and not 0. The
        // last wait covers that half and one second more, after which the line has to vanish.
        game.Wait(19.5 / harvest.Rate - Elapsed());
        Assert.Equal("1", game.Texts.SkipWhile(text => text != "Resources left").ElementAt(1));
        game.Wait(0.5 / harvest.Rate + 1).ShouldNotShow("Resources left").ShouldAgreeWithServer();

        // Measures on the game's clock from the start of the harvest. Time spent on opening tiles
        // is thereby taken off the next wait and does not add up.
        double Elapsed() => (game.Time.GetUtcNow() - harvest.StartedAt).TotalSeconds;
    }

    [Scenario]
    public void AStrangersGatheringHasNoBarAndIsAttackedOnlyWhereThatIsAllowed()
    {
        using var game = Play.From(Saves.Midgame);
        var field = game.Nearest(SiteKind.Field);
        // The type and level come from the game's own list of attackable fields, so the three
        // calls differ from an allowed attack by alliance, by level and by nothing.
        var (type, level) = Game.Instance.AttackableTilesLevels[0];
        Show(level, Game.Instance.User.AllianceId).ShouldNotShow("TileAttack").Escape();
        Show(1, allianceId: 0).ShouldNotShow("TileAttack").Escape();
        Show(level, allianceId: 0).ShouldShow("TileAttack", "TileScout").ShouldNotShow("Recall");
        // The bar belongs to the player's own gatherings; a stranger's popup must not contain one
        // even though the pushed data has an amount and a speed.
        Assert.Empty(Manager.ScreenManager.Current!.Node.GetAllInChildren<ProgressBar>());
        game.Escape();

        var abroad = Kingdom.Neighbour.At(100, 100);
        // Show reads this captured variable, so assigning it moves the next call to a field in the
        // neighbouring kingdom. The same level and alliance that allowed an attack at home must
        // not allow one there.
        field = game.LiftFog(
            game.OnServer(player => player.World.Land.Near(abroad, 20).First(site => site.Kind == SiteKind.Field).Tile)
        );
        Show(level, allianceId: 0).ShouldNotShow("TileAttack").ShouldNotShow("TileScout");

        // Pushes a made-up gathering by a stranger to the client alone. The tile is looked at
        // beforehand so that it is loaded when the push arrives, and the check for Grim ensures
        // that the popup shows this gathering and not the empty field.
        Play Show(int resourceLevel, int allianceId)
        {
            var gathering = new
            {
                id = 9,
                x = field.X,
                y = field.Y,
                resourceType = (int)type,
                resourceLevel,
                userId = 99,
                userName = "Grim",
                userAllianceId = allianceId,
                amountLeft = 5000,
                gatheringSpeed = 1,
            };
            return game.LookAtTile(field)
                .Wait(0.5)
                .Push("onRefreshTile", new { gathering })
                .OpenTile(field)
                .ShouldShow("Grim");
        }
    }

    [Scenario]
    public void APoorFieldSaysWhyItsGatherersAreLeftInPeace()
    {
        using var game = Play.From(Saves.Maxed);
        var field = game.Nearest(SiteKind.Field, site => site.Level == 1);
        // Aldric's march is sent on the server, so the client learns of it only through the map;
        // the wait below lasts until the tile holds a gathering, with 300 as its limit.
        game.Lord("Aldric")
            .With(lord =>
                Warpath.SendMarch(lord, MarchType.Gather, Play.TileOf(field), Warpath.Detach(lord, count: 50))
            );
        game.LookAtTile(field).WaitUntil(() => game.MapTile(field).CacheResource is GatheringCacheResource, 300);
        game.OpenTile(field).ShouldShow("TileFieldIsSafe");
        game.ShouldNotShow("TileAttack").ShouldNotShow("TileScout");
    }

    [Scenario]
    public void AScoutCountsTheTroopsAtARivalsField()
    {
        using var game = Play.From(Saves.Maxed);
        // A field below the lowest attackable level offers no scouting, so the nearest one at or
        // above it is chosen.
        var level = Game.Instance.AttackableTilesLevels.Min(tile => tile.Level);
        var field = game.Nearest(SiteKind.Field, site => site.Level >= level);
        game.Lord("Aldric")
            .With(lord => Warpath.SendMarch(lord, MarchType.Gather, Play.TileOf(field), Warpath.Detach(lord)));
        // The five minutes let Aldric's troops reach the field before the popup is opened.
        game.Wait(TimeSpan.FromMinutes(5)).OpenTile(field).ShouldShow("Aldric").Tap("TileScout");
        game.Tap("TileSendScout").Wait(1).ShouldNotShow("TileScout").AwaitMarches();

        game.OpenReports().OpenReport().ShouldShow("Aldric").ShouldAgreeWithServer();
    }

    [Scenario]
    public void AFieldKnowsAtOnceThatItsHolderIsNoAllyAnyMore()
    {
        using var game = Play.From(Saves.Maxed);
        var level = Game.Instance.AttackableTilesLevels.Min(tile => tile.Level);
        var field = game.Nearest(SiteKind.Field, site => site.Level >= level);
        var corwin = game.Lord("Corwin");
        corwin.With(lord => Warpath.SendMarch(lord, MarchType.Gather, Play.TileOf(field), Warpath.Detach(lord)));
        game.LookAtTile(field).WaitUntil(() => game.MapTile(field).CacheResource is GatheringCacheResource, 300);
        game.OpenTile(field).ShouldShow("<OAK> Corwin").ShouldNotShow("TileAttack");

        // The popup is left open while Corwin leaves his alliance. Both the tag before his name
        // and the missing attack button depend on that alliance, so both must change.
        corwin.Asks("city.allianceHandler.leave");
        game.Wait(1).ShouldShow("TileAttack").ShouldNotShow("<OAK> Corwin");
    }

    [Scenario]
    public void AScoutExploresTheFog()
    {
        using var game = Play.From(Saves.NewPlayer);
        var fog = game.NearestFog();
        game.OpenTile(fog).Tap("TileExplore").Wait(1);
        // An exploration is ordered for the whole cell round the tile, so the request carries the
        // cell's id and not only a place.
        Assert.Equal(Play.TileOf(fog).Cell.Id, game.Sent("startMarch").Single().Int("zoneId"));
        Assert.Equal(March.Type.Explore, Manager.PlayerMarchesInfo.Single().MarchType);

        game.Wait(20);
        Assert.Contains(Play.TileOf(fog).Cell.Id, MapHelper.ClearedZones);
        Assert.True(game.MapTile(fog).IsVisible);
    }

    [Scenario]
    public void AScoutWhoIsCalledHomeJustBeforeHeArrivesLiftsNoFog()
    {
        using var game = Play.From(Saves.NewPlayer);
        game.OpenTile(game.NearestFog()).Tap("TileExplore").Wait(1);
        // The client is stopped half a second before the arrival and the server made to lag before
        // it calls the march back. The client's clock then runs past the arrival without that
        // news, and agreement at the end means that it lifted no fog on its own account.
        game.Wait(MarchManager.Instance.Marches.Single().TimeLeft - 0.5).Server.Lags = true;
        game.Server.With(LocalServer.Marches.Expeditions.BringAllHome);
        game.Wait(1).Server.Lags = false;
        game.Wait(1).ShouldAgreeWithServer();
    }

    [Scenario]
    public void AScoutUncoversATileOnTheEdgeOfItsCell()
    {
        using var game = Play.From(Saves.NewPlayer);
        // The cell's origin is a tile on its border, where the neighbouring cell matters too.
        var corner = Play.GridOf(Play.TileOf(game.NearestFog()).Cell.Origin);
        game.OpenTile(corner).Tap("TileExplore").Wait(1);
        // The order must name the cell of the tile one step up the y axis from the corner (offset
        // 0, -1), not the corner's own, and the corner must be visible once that cell is explored.
        Assert.Equal(Play.TileOf(corner).Offset(0, -1).Cell.Id, game.Sent("startMarch").Single().Int("zoneId"));

        game.Wait(20).LookAtTile(corner);
        Assert.True(game.MapTile(corner).IsVisible);
    }

    [Scenario]
    public void ScoutingCostsSilverAndTheShield()
    {
        using var game = Play.From(Saves.Maxed);
        // The shield is raised on the server only; starting the client anew and logging in makes
        // it load the boost.
        game.Server.With(player => player.StartBoost(BoostKind.PeaceShield, TimeSpan.FromHours(1)));
        GameManager.Instance.InitGame();
        game.LogIn();
        game.OpenOlderPopup(game.NearestGround(), Manager.uiModals.forestTileDetails)
            .ShouldShow("TileForestEndsShield")
            .Escape();
        var silver = Game.Instance.getResource(ResourcesTypes.SILVER);
        game.OpenTile(game.CastleOf("Aldric"))
            .Tap("TileScout")
            .ShouldShow("ActiveShieldPopUpDescription")
            .Tap("Ok")
            .ShouldShow("TileScoutTip");

        var owned = silver.Amount;
        // Without silver the scout cannot be sent. The amount is restored afterwards because the
        // later check compares it with what was owned.
        SetSilver(0);
        Assert.False(game.Find<Button>("TileSendScout").Interactable);
        SetSilver(owned);
        game.Tap("TileSendScout").Wait(0.5).ShouldNotShow("TileScoutTip");

        Assert.Equal(March.Type.Scout, Manager.PlayerMarchesInfo.Single().MarchType);
        Assert.True(silver.Amount < owned);
        Assert.DoesNotContain(Game.Instance.ActiveBoosts, boost => boost.IsPeaceShield);

        // Changes the client's amount only. Firing StateChanged and running the frames makes the
        // open window look at it again; without them the button would be read in its old state.
        void SetSilver(ulong amount)
        {
            silver.AmountProperty.Value = amount;
            GameManager.StateChanged.Fire();
            game.Frames();
        }
    }

    [Scenario]
    public void TheCastleTeleportsOnlyWhileNoMarchIsOutAndNotBesideAWonder()
    {
        using var game = Play.From(Saves.Midgame);
        var (ground, field) = (game.NearestGround(), game.Nearest(SiteKind.Field));
        // Troops in the field count as a march that is out, so the teleport is refused although
        // two are available. The recall and its 60 seconds bring them home before the second try.
        game.Occupy(field).OpenTile(ground).ShouldShow("Teleports available: 2").Tap("Teleport");
        game.ShouldShow("ActiveMarchesTeleportPopUp").Escape().OpenTile(field).Tap("Recall").Wait(60);

        game.OpenTile(ground).Tap("Teleport").Tap("Ok").Wait(2);
        Assert.Equal(ground, game.Home);

        // One teleport is left after the move, so the disabled button beside the wonder is due to
        // the place and not to a lack of items.
        var wonder = game.LiftFog(Kingdom.Home.Centre, 5);
        game.LookAtTile(wonder)
            .OpenTile(wonder + new Vector2(0, -2))
            .ShouldShow("Teleports available: 1", "TileNoTeleportHint");
        Assert.False(game.Find<Button>("Teleport").Interactable);
    }

    [Scenario]
    public void ALandmarkHelpsTheCastlesRoundIt()
    {
        const string Bonus = "Bonus: +10% Wood Production";
        using var game = Play.From(Saves.Midgame);
        var landmark = game.LiftFog(Play.TileOf(Game.KingdomLandmarks[0].Coordinates), 8);
        game.OpenTile(landmark).ShouldShow("SherwoodForest", Bonus).ShouldNotShow("Teleport").Escape();
        var before = game.OnServer(player => player.Bonus(BonusType.WoodProduction));

        // Takes a free tile within 8 of the landmark, where the bonus reaches. Wood production is
        // read on the server before and after, and must rise by the 10 that the popup promises.
        var ground = game.OnServer(player => Play.TileOf(landmark).Around(8).First(player.World.Land.IsFree));
        game.OpenTile(Play.GridOf(ground)).ShouldShow(Bonus).Tap("Teleport").Tap("Ok").Wait(2);
        Assert.Equal(before + 10, game.OnServer(player => player.Bonus(BonusType.WoodProduction)));
    }

    [Scenario]
    public void APopupOfLootThatIsGoneWhenItOpensClosesForGood()
    {
        using var game = Play.From(Saves.Midgame);
        var popup = Manager.uiModals.battleRoyaleGatherTileDetails;
        game.OpenOlderPopup(game.NearestGround(), popup);
        // Plain ground holds no loot, so the popup must close itself, and no scheduled call may
        // remain that would run on the hidden popup.
        Assert.Equal((false, false), (popup.Node.Active, popup.IsInvoking()));
    }

    [Scenario]
    public void TheOlderGroundPopupTellsOfLandmarksAndOfLava()
    {
        using var game = Play.From(Saves.Midgame);
        var (popup, arena) = (Manager.uiModals.terrainTileDetails, ArenaHelper.Instance);
        var landmark = game.LiftFog(Play.TileOf(Game.KingdomLandmarks[0].Coordinates));
        game.OpenOlderPopup(landmark, popup).ShouldShow("Bonus: +10% Wood Production");

        var ground = game.NearestGround();
        // The arena's data is in displayed coordinates, which are converted from the grid here.
        // The ground becomes the centre of a current zone of 10 by 10.
        var shown = KingdomsHandler.GetDisplayGridPosition(ground);
        var zone = $$$"""{"center": {"x": {{{shown.X}}}, "y": {{{shown.Y}}}}, "size": {"x": 10, "y": 10}}""";
        game.OpenOlderPopup(ground, popup).ShouldNotShow("Wood Production");
        GameManager.gameType = GameType.BattleRoyale;
        arena.SetArenaKingdom(Game.Instance.User.KingdomId);
        // The game type and the arena are set by hand, so the popup has to be told to draw again.
        // As long as no zone is known the ground counts as lava, with neither bookmark nor
        // teleport.
        popup.UpdateVisuals();
        Assert.False(
            game.ShouldShow("LavaTileDescription").ShouldNotShow("Bookmark").Find<Button>("Teleport").Interactable
        );

        // The 0.7 seconds keep the countdown clear of a full second: 90.7 shows as 01:30, 80.6
        // after the wait of 10.1 as 01:20, and once the time is past it stays at 00:00.
        var shrink = Game.Instance.CurrentUtcTime.AddSeconds(90.7).ToString("yyyy-MM-dd'T'HH:mm:ss.fff'Z'");
        arena.UpdateArenaData(
            JsonNode.Parse(
                $$$"""{"current": {{{zone}}}, "next": {"center": {"x": 1, "y": 1}, "triggerAt": "{{{shrink}}}"}}"""
            )
        );
        popup.UpdateVisuals();
        game.ShouldShow("in 01:30").Wait(10.1).ShouldShow("in 01:20").Wait(100).ShouldShow("in 00:00");
        Assert.True(game.Find<Button>("Teleport").Interactable);
    }
}
