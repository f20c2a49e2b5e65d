/*
 * Tests the window where a player picks troops for a march, by playing the client against a local
 * server. A test starts a game from a saved state, taps its way to the window, and then checks
 * what is on screen, what the client holds, or which request went out. Window and Selected read
 * the running GameManager, so they mean something only after Play.From and while the window
 * exists. Changes made through game.Server.With happen on the server, so a Wait or a newly opened
 * window has to follow before the client can show them.
 */
using Zund.LocalServer;
using Zund.LocalServer.City;
using Zund.LocalServer.Heroes;
using Zund.LocalServer.Items;
using Zund.LocalServer.Marches;

namespace Zund.Client.Tests.Marches;

public class SelectionScenarios
{
    private static UISelectMarchTroops Window => GameManager.Instance.uiScripts.uiSelectMarchTroops;
    /// <summary>
    /// Counts the choice as it stands in the window, before any order is sent. GetSelectedTroops
    /// gives JSON, which is parsed anew and summed by TroopsData over the kinds of troops.
    /// </summary>
    private static long Selected =>
        TroopsData.Create(JsonNode.Parse(Window.GetSelectedTroops().ToJsonString())).totalTroopsCount.Value;

    /// <summary>
    /// The excess is split evenly, a kind that runs out passes its share on, and the odd troop
    /// comes off the last kind. For 10, 0, 500, 500 and an excess of 301, the first kind gives its
    /// 10, the second nothing, and the remaining 291 fall as 145 and 146, leaving 355 and 354. An
    /// excess above the total stops at zero, which matters because the counts are unsigned and
    /// would wrap round.
    /// </summary>
    [Theory]
    [InlineData(new uint[] { 600, 400 }, 300, new uint[] { 450, 250 })]
    [InlineData(new uint[] { 300, 300 }, 1, new uint[] { 300, 299 })]
    [InlineData(new uint[] { 10, 0, 500, 500 }, 301, new uint[] { 0, 0, 355, 354 })]
    [InlineData(new uint[] { 5, 5 }, 20, new uint[] { 0, 0 })]
    public void AnExcessIsSharedOut(uint[] counts, int excess, uint[] left)
    {
        TroopSelectionWindow.HandleOverflow(counts, excess);
        Assert.Equal(left, counts);
    }

    [Scenario]
    public void AutoSelectTakesWhatTheFieldNeedsAndTheLordIsAskedFor()
    {
        using var game = Play.From(Saves.Maxed);
        var field = game.Nearest(SiteKind.Field);
        game.TapMapTile(field).Tap("TileOccupy").Tap("AutoSelect").ShouldShow("LordLeadsMarch", "StartMarchGather");
        // The field's stock sets the target. The chosen load, with the lord's bonus included, must
        // reach it but may exceed it by no more than 200, so auto select neither leaves goods
        // behind nor sends far too many troops.
        var stock = ((GatherPointCacheResource)game.MapTile(field).CacheResource!).ResourceQuantity;
        var load = GameManager.Instance.troops.Sum(troop => troop.Load * troop.CountIn(Window.GetSelectedTroops()));
        Assert.InRange(Game.Instance.Bonuses.GetRealTroopLoad((int)load, includeHero: true), stock, stock + 200);

        // Auto select has already ticked the lord, so this tap leaves him out and the start asks
        // for confirmation. After Cancel nothing has been sent, and the next start sends useHero 1
        // without another tap on the toggle, so cancelling also puts him back in the lead.
        game.Tap("Lord Toggle").Tap("Start March").ShouldShow("Warning").Tap("Cancel").ShouldShow("LordLeadsMarch");
        Assert.Empty(game.Sent("startMarch"));
        game.Tap("Start March").Wait(2).ShouldShow("Marching to").ShouldAgreeWithServer();
        var order = game.Sent("startMarch").Single();
        Assert.Equal(("3", "True", "1"), (order.Text("type"), order.Text("usedAutoSelect"), order.Text("useHero")));

        game.SelectTroopsFor(game.Nearest(SiteKind.Field, site => Play.GridOf(site.Tile) != field));
        game.Tap("Lord Toggle").ShouldShow("LordIsMarching").SendMarch(7);
        // With the lord away, the second order holds just the seven troops typed in, and useHero
        // is missing altogether rather than sent as zero.
        Assert.Equal("""{"1":{"1":7}}""", game.Sent("startMarch")[1]["troops"]!.ToJsonString());
        Assert.False(game.Sent("startMarch")[1].Has("useHero"));
    }

    /// <summary>
    /// Runs once for each way of leading a march, since both layouts of the window have to carry
    /// the hospital warnings. The two warnings exclude each other: the one for a full hospital
    /// replaces the one for a nearly full hospital.
    /// </summary>
    [Scenarios]
    [InlineData(Leaders.Lord)]
    [InlineData(Leaders.Commanders)]
    public void WhoFightsWhileTheHospitalIsNearlyFullIsWarned(Leaders leaders)
    {
        using var game = Play.From(Saves.Midgame, new LeadersArea(leaders));
        var castle = game.OpenMap().CastleOf("Aldric");
        game.SelectTroopsFor(castle).ShouldNotShow("MarchHospitalFull").ShouldNotShow("MarchHospitalNearlyFull");

        FillBeds(butFor: 10);
        game.Wait(1).ShouldShow("MarchHospitalNearlyFull").ShouldLookRight();

        FillBeds(butFor: 0);
        game.Wait(1).ShouldShow("MarchHospitalFull").ShouldNotShow("MarchHospitalNearlyFull").ShouldLookRight();

        // Adds just enough wounded to leave butFor beds free, counting those already there. With
        // 100 beds and 30 wounded, a butFor of 10 adds 60, and a later call with 0 adds the last
        // 10.
        void FillBeds(int butFor) =>
            game.Server.With(player =>
            {
                var (beds, wounded) = (
                    player.Get<Town>().Total(BuildingType.Hospital, BuildingStat.Capacity),
                    player.Get<Army>().Wounded
                );
                wounded.Add(TroopTable.Of(1, TroopType.Infantry), beds - butFor - wounded.Total);
            });
    }

    [Scenarios]
    [InlineData(Leaders.Lord)]
    [InlineData(Leaders.Commanders)]
    public void NobodySetsOutForGoldThatHeCannotCarry(Leaders leaders)
    {
        using var game = Play.From(Saves.Midgame, new LeadersArea(leaders));
        var gold = game.OpenMap().Nearest(SiteKind.Field, site => site.Type == Site.GoldField);
        Assert.True(MayGo());

        // Twenty infantry of the first tier are too few to carry a single piece of gold, so the
        // start button must be disabled although troops are chosen.
        game.Server.With(player =>
        {
            player.Get<Army>().Home.Clear();
            player.Get<Army>().Home.Add(TroopTable.Of(1, TroopType.Infantry), 20);
        });
        Assert.False(MayGo());

        // Once Aldric's troops hold the field, the same twenty may set out, because the limit on
        // what they can carry applies to a free field and not to one held by another lord. The
        // wait lasts until the client itself sees an owner on the tile.
        game.Lord("Aldric").With(lord => lord.SendMarch(MarchType.Gather, Play.TileOf(gold), lord.Detach(count: 500)));
        game.ShouldRecover().LookAtTile(gold).WaitUntil(() => game.MapTile(gold).CacheResource!.OwnerName != "", 300);
        Assert.True(MayGo());

        // Opens the window afresh on each call, so the button reflects the present state of army
        // and field. Auto select is tapped only in the layout with the lord.
        bool MayGo()
        {
            game.ShouldRecover().SelectTroopsFor(gold);
            if (leaders == Leaders.Lord)
                game.Tap("AutoSelect");
            return game.Find<Button>("Start March").Interactable;
        }
    }

    // Of 10 each, with 16 % more: in double precision that would be a trifle less than 116.
    [Scenario]
    public void AnArmyGathersAsMuchAsItsLoadSays()
    {
        using var game = Play.From(Saves.NewPlayer);
        game.Server.With(player =>
        {
            player.Get<Town>().Researches[ResearchType.TroopLoad] = 4;
            player.Get<Army>().Home.Clear();
            player.Get<Army>().Home.Add(TroopTable.Of(1, TroopType.Infantry), 10);
        });

        // Ten troops carry 10 each, which makes 100, and the research adds 16. The window must
        // promise the same 116 that the gathering later reports, so a load rounded down to 115 in
        // either place fails here.
        game.SelectTroopsFor(game.Nearest(SiteKind.Field)).ChooseTroops("10").ShouldShow("116");
        game.Tap("Start March").Tap("Ok");

        game.WaitUntil(() => GameManager.Instance.PlayerGatheringsInfo.Count > 0, 300);
        Assert.Equal(116, GameManager.Instance.PlayerGatheringsInfo.Single().TotalAmount);
    }

    /// <summary>
    /// The window stays open while the lord travels home. Its label has to change from
    /// LordIsMarching to LordLeadsMarch by itself, and the toggle has to work without the window
    /// being opened again.
    /// </summary>
    [Scenario]
    public void TheLordCanLeadTheNextMarchAsSoonAsHeIsHome()
    {
        using var game = Play.From(Saves.Maxed);
        game.SelectTroopsFor(game.Nearest(SiteKind.Monster)).Tap("AutoSelect").Tap("Start March").Wait(2);
        game.SelectTroopsFor(game.Nearest(SiteKind.Field)).ShouldShow("LordIsMarching");

        game.Jump(TimeSpan.FromMinutes(10)).Wait(3);

        game.ShouldShow("LordLeadsMarch").Tap("Lord Toggle").ShouldShow("mark_check");
    }

    [Scenario]
    public void TroopsOfOneKindFillAlsoTheRoomThatTheLordAdds()
    {
        using var game = Play.From(Saves.Maxed);
        // A single kind with a million troops rules out a shortage and leaves no second kind to
        // fill a gap. The total can then equal the march size with the lord only if that one kind
        // also takes the room he adds.
        game.Server.With(player =>
        {
            player.Get<Army>().Home.Clear();
            player.Get<Army>().Home.Add(TroopTable.Of(1, TroopType.Infantry), 1_000_000);
        });
        game.SelectTroopsFor(game.LiftFog(game.Lord("Aldric").Summary.Castle)).Tap("AutoSelect");

        Assert.Equal((long)Game.Instance.Bonuses.GetRealMarchSize(Game.Instance.MarchSize, true), Selected);
    }

    [Scenario]
    public void TheMarchNeverOutgrowsItsSize()
    {
        using var game = Play.From(Saves.Maxed);
        var (alone, led) = ((long)Size(false), (long)Size(true));
        Assert.True(led > alone);

        game.SelectTroopsFor(game.LiftFog(game.Lord("Aldric").Summary.Castle)).Tap("AutoSelect");
        Assert.Equal(led, Selected);
        // Leaving the lord out shrinks the limit from led to alone, and the surplus has to go.
        // Typing 500 for one kind must then keep the total at the limit, with the other kinds
        // making room.
        game.Tap("Lord Toggle").ChooseTroops("500");
        Assert.Equal(alone, Selected);
        // Setting that kind to zero lowers the total by exactly 500, which proves that the typed
        // number was kept whole and not cut to fit.
        game.ChooseTroops("0");
        Assert.Equal(alone - 500, Selected);

        game.Escape();
        // Reinforcements are bounded by the capacity passed in, not by the march size, and the
        // window then offers neither the lord nor the presets.
        MilitaryManager.ShowReinforceWindow(1, 1, capacity: 900);
        game.Tap("AutoSelect").ShouldShow("900 / 900").ShouldNotShow("Lord Toggle").ShouldNotShow("Preset Shortcuts");

        static float Size(bool withLord) => Game.Instance.Bonuses.GetRealMarchSize(Game.Instance.MarchSize, withLord);
    }

    [Scenario]
    public void AChoiceOutlivesWhatHappensToTheTroopsAtHome()
    {
        using var game = Play.From(Saves.Midgame);
        // The number is left half typed on purpose. The server adds a new kind of troops, whose
        // row appears in the list, and the 20 typed afterwards must join the 1 to make 120, so the
        // field keeps both its text and its focus.
        game.SelectTroopsFor(game.LiftFog(game.Lord("Aldric").Summary.Castle)).Tap("Count", beside: "8_1").Type("1");

        game.Server.With(player => player.Get<Army>().Home.Add(TroopTable.Of(4, TroopType.Infantry), 50));
        game.Wait(1).ShouldShow("5_1").Type("20").Press(Key.Enter);
        Assert.Equal(120, Selected);

        // Only 70 troops remain at home, so the choice of 120 is cut to 70 instead of being
        // dropped.
        game.Server.With(player =>
        {
            player.Get<Army>().Home.Clear();
            player.Get<Army>().Home.Add(TroopTable.Of(1, TroopType.Infantry), 70);
        });
        game.Wait(1).ShouldNotShow("5_1");
        Assert.Equal(70, Selected);
    }

    [Scenarios]
    [InlineData(Leaders.Lord)]
    [InlineData(Leaders.Commanders)]
    public void AChoiceOutlivesARefusal(Leaders leaders)
    {
        using var game = Play.From(Saves.Midgame, new LeadersArea(leaders));
        game.OpenTile(game.CastleOf("Aldric")).Tap("TileAttack").ShouldShow("Start March").Wait(0.5);
        if (leaders == Leaders.Lord)
            game.Tap("AutoSelect");
        // Only startMarch is refused. Returning null for other routes leaves them to the server,
        // so the rest of the game goes on as usual.
        game.Server.Intercept = (route, _) => route.EndsWith("startMarch") ? new Reply(Reply.Failure) : null;
        game.Tap("Start March").ShouldShow("PleaseTryAgainLater", "Start March");

        game.Server.Intercept = null;
        game.Tap("Start March")
            .Wait(1)
            .ShouldShow("Attack Row")
            .ShouldNotShow("Start March")
            .ShouldNotShow("TileAttack");
        // The refused order and the accepted one must carry the same troops, which shows that the
        // refusal did not touch the choice.
        var (refused, taken) = (game.Sent("startMarch")[0], game.Sent("startMarch")[1]);
        Assert.Equal($"{refused["troops"]}", $"{taken["troops"]}");
    }

    /// <summary>
    /// The shield is asked about first and the missing lord second. Cancelling the first question
    /// ends the attempt, so the next tap asks it again, and no request may leave before both are
    /// answered with Ok.
    /// </summary>
    [Scenario]
    public void AnAttackAsksAboutTheShieldAndThenTheLord()
    {
        using var game = Play.From(Saves.Midgame).RaiseShield();
        game.SelectTroopsFor(game.LiftFog(game.Lord("Aldric").Summary.Castle)).ChooseTroops("10");
        game.Tap("Start March").ShouldShow("ActiveShieldPopUp").Tap("Cancel").Wait(1);
        game.Tap("Start March").Tap("Ok").ShouldShow("Warning").Wait(1);
        Assert.Empty(game.Sent("startMarch"));
        game.Tap("Ok").Wait(2).ShouldShow("Marching to").ShouldAgreeWithServer();
    }

    [Scenario]
    public void ARallyHasATimeAndAFortCostsStamina()
    {
        using var game = Play.From(Saves.Midgame);
        game.SelectTroopsFor(game.LiftFog(game.Lord("Aldric").Summary.Castle)).Escape();
        // A cost one above the capacity cannot be met however much stamina the save holds, so the
        // order fails for that reason in any state.
        Game.Instance.FortStaminaCost = Game.Instance.HeroHandler.Stamina!.Capacity + 1;
        MilitaryManager.ShowRallyFortWindow(default, fortLevel: 1);
        game.Tap("Close", beside: "RallyTimeDescription").SendMarch().ShouldShow("NotEnoughStamina").Escape().Escape();

        MilitaryManager.ShowRallyWindow(default);
        // The time is chosen twice, and the request must carry the later choice of 480 minutes.
        game.Tap("Rally Time 15").Tap("Change Rally Time").Tap("Rally Time 480").SendMarch();
        Assert.Equal("480", game.Sent("startRally").Single().Text("minutes"));
    }

    [Scenario]
    public void APresetIsSavedLoadedAndReset()
    {
        // One level of research opens one slot, so the second slot answers with a notice about the
        // research.
        using var game = Play.From(Saves.Midgame).ResearchMarchPresets(1).OpenMarchPresets();
        game.Tap("March Preset Slot 2").ShouldShow("ResearchMarchSlotNotification").Tap("Cancel");
        game.Tap("March Preset Slot 1")
            .Tap("Lord Toggle")
            .ChooseTroops("120")
            .Type("Preset Name", "Woodcutters")
            .ShouldShow("11/15");
        // A failed save must leave the client's list of presets empty, yet keep the window and its
        // entries so that a second tap can save them.
        game.Server.Intercept = (route, _) => route.EndsWith("save") ? new Reply(500) : null;
        game.Tap("PresetSave").ShouldShow("ActionNotCompleted");
        Assert.Empty(Game.Instance.MarchPresets);
        game.Server.Intercept = null;
        game.Tap("PresetSave").ShouldShow("MarchPresetsHint", "Woodcutters").ShouldAgreeWithServer().Escape();

        game.TapMapTile(game.Nearest(SiteKind.Field))
            .Tap("TileOccupy")
            .Tap("Preset Shortcut 4")
            .ShouldShow("MarchPresetTitle", "at Level 4")
            .Tap("Preset Shortcut 1")
            .ShouldShow("LordLeadsMarch");
        Assert.Equal(120, Selected);
        // Changing a loaded preset from 120 to 100 is allowed for a single march.
        game.ChooseTroops("100").Tap("Start March").Wait(2).ShouldShow("Marching to");

        game.Server.With(player => player.Get<Inventory>().Give(533, 1));
        game.Tap("City").OpenMarchPresets().Tap("Woodcutters").Tap("MarchPresetReset").Tap("Ok");
        game.ShouldShow("MarchPresetNotSet").ShouldAgreeWithServer().ShouldRecover();
        game.SelectTroopsFor(game.CastleOf("Aldric")).Tap("Preset Shortcut 1").ShouldShow("MarchPresetEmpty");
    }

    [Scenarios]
    [InlineData(Leaders.Lord)]
    [InlineData(Leaders.Commanders)]
    public void GoldWeighsAThousandTimesAsMuch(Leaders leaders)
    {
        using var game = Play.From(Saves.Maxed, new LeadersArea(leaders));
        var (mine, gold) = (game.NearestGround(), game.OnServer(player => player.Wallet.Gold));
        // The field holds just 25 gold, so one march can empty it and the final sum in the wallet
        // is exact.
        game.Server.With(player =>
            player.World.Land.Put(new Site(Play.TileOf(mine), SiteKind.Field, 6, Site.GoldField, Amount: 25))
        );

        game.Occupy(mine).Tap("HudMarches").ShouldShow("Gathering Gold").Escape();
        Assert.Equal(25, GameManager.Instance.PlayerGatheringsInfo.Single().TotalAmount);
        var load = GameManager.Instance.troops.Sum(troop =>
            troop.Load * troop.CountIn(game.Sent("startMarch")[0]["troops"])
        );
        // At a weight of 1,000 each, 25 gold need a load of 25,000. The sum here leaves out
        // bonuses, so it may lie well below that, while the upper bound allows for only one piece
        // too many.
        Assert.InRange(load, 5_000, 26_000);

        game.Wait(TimeSpan.FromMinutes(10)).ShouldAgreeWithServer();
        Assert.Equal(gold + 25, game.OnServer(player => player.Wallet.Gold));
    }

    [Scenario]
    public void AWayThroughTheWarZoneIsWarnedOf()
    {
        using var game = Play.From(Saves.Midgame);
        var field = game.Nearest(SiteKind.Field);
        game.OpenTile(field).Tap("TileOccupy").Tap("AutoSelect").ShouldNotShow("MarchSlowedByWarZone").Escape();
        // The largest radius a ushort can hold puts the way to the field inside the war zone, and
        // the window has to be opened again to show it.
        Game.Instance.WarZoneRadius = ushort.MaxValue;
        game.OpenTile(field).Tap("TileOccupy").ShouldShow("MarchSlowedByWarZone");
    }
}
