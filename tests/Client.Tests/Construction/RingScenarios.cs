/*
 * Plays saved games in the city view and checks the ring of buttons that opens around a tapped
 * building, with the name, markers, details and builder hints that go with it. A scenario starts a
 * game through Play.From, drives it with taps and waits, and disposes it at its end. Expected
 * values are read from client singletons such as GameManager.Instance, so those reads come after
 * the game has started. Where a save doesn't fit, the scenario changes it, either on the server
 * through game.Server.With or straight in the client's own objects.
 */
using static tovo.City.BuildingsTypes;
using BuildingType = Zund.LocalServer.City.BuildingType;
using Town = Zund.LocalServer.City.Town;

namespace Zund.Client.Tests.Construction;

public class RingScenarios
{
    private static GameManager Manager => GameManager.Instance;

    [Scenario]
    public void TheGraveyardsInformationIsItsOwn()
    {
        using var game = Play.From(Saves.Midgame);
        // The castle's information is opened and closed first, so that text left over from it
        // would show up under the graveyard.
        game.TapBuilding(CASTLE).Tap("RingInfo").Escape().TapGround();
        game.TapBuilding(GRAVEYARD)
            .Tap("RingInfo")
            .ShouldShow("A people who honor their fallen")
            .ShouldNotShow("MaxAllianceHelp");
    }

    [Scenarios]
    [InlineData(WALLS, "MoreInformation")]
    [InlineData(HOSPITAL, "QueueAll")]
    public void TheRingOpensTheDetails(int type, string shown)
    {
        using var game = Play.From(Saves.Midgame);
        // Forcing the idle state makes the outcome independent of any work the save has going on
        // at this building.
        game.Building(type).BuildingState = Common.BuildingState.IDLE;
        game.TapBuilding(type).Tap("Details").ShouldShow(shown);
    }

    [Scenario]
    public void ABuildingUnderItsFirstConstructionHasDetails()
    {
        using var game = Play.From(Saves.NewPlayer);
        // The tile holds no building yet, so the details have to be built from the timer alone.
        // The timer's level is the one being worked towards: level 1 here appears on the page as
        // "Level 0".
        var tile = CityManager.instance.GetUnusedInstanceId();
        Manager.SetUpgradeTimer(
            new UpgradeBuildingTimer(
                JsonNode.Parse($$"""{"type_id": {{MARKETPLACE}}, "tile_id": {{tile}}, "level": 1, "time_left": 900}"""),
                1
            )
        );

        BuildingScreens.OpenDetails(tile);

        game.ShouldShow(names[MARKETPLACE], "Level 0", "SpeedUp");
        Assert.False(game.Find<Button>("Upgrade").Interactable);
    }

    [Scenario]
    public void MarkersUnderTheRingHideUntilItCloses()
    {
        using var game = Play.From(Saves.Midgame).Wait(6);
        // The list is taken once, before the tap, so the later counts run over the same canvases.
        var markers = Stage.Root.GetAllInChildren<FloatingCanvas>().Where(canvas => canvas.GivesWayToRing).ToList();

        game.TapBuilding(CASTLE);
        // At least one marker must give way, but no more than half, rounded down: with 7 markers,
        // 1 to 3 may be hidden. This catches a ring that clears the whole city.
        Assert.InRange(Hidden(), 1, markers.Count / 2);
        game.Escape();
        Assert.Equal(0, Hidden());

        // Counts afresh at every call. The node must still be active, so a marker that is switched
        // off for another reason isn't taken for one faded out by the ring.
        int Hidden() => markers.Count(marker => marker.Get<Panel>()!.Alpha == 0 && marker.Node.Active);
    }

    [Scenarios]
    [InlineData(Saves.NewPlayer, CASTLE)]
    [InlineData(Saves.Midgame, WATCHTOWER)]
    public void TheNameLeavesTheRoofInSight(Saves save, int type)
    {
        using var game = Play.From(save).TapBuilding(type).Wait(1);

        var picture = game.Building(type).Renderer.GetRenderQuads.Last(quad => quad.Node.Active).Node;
        // Half a unit above the picture's centre stands for the roof. Screen Y grows upwards and a
        // ScreenRect's Y is its lower edge, so the name passes when its bottom is at or above that
        // point.
        var roof = CameraManager.instance.MainCamera.WorldToScreen(picture.LocalToWorld(new(0, 0.5f, 0)));
        Assert.True(game.Find<Label>(names[type]).Widget.ScreenRect.Y >= roof.Y);
    }

    [Scenario]
    public void TheNameStaysClearOfTheTimersHoweverNearTheCastle()
    {
        using var game = Play.From(Saves.Midgame);
        game.TapBuilding(CASTLE).LookAt(game.Building(CASTLE).GetCenterPosition(), zoom: 12).Wait(1);
        var name = game.Find<Label>(names[CASTLE]).Widget.ScreenRect;
        Assert.True(name.Top <= WindowGameOverlay.Instance.Timers.Widget.ScreenRect.Y);
    }

    [Scenario]
    public void ABuildingThatStandsAtOncePromisesNoTime()
    {
        using var game = Play.From(Saves.NewPlayer);
        // The fragment catches times such as 00:00 and 00:05, so even a zero duration would fail.
        game.Tap("HudBuild").Tap("Farm").ShouldShow("BuildsAtOnce").ShouldNotShow("00:0");
    }

    [Scenario]
    public void RoadsAndTreesLeaveAFinishedCityFinished()
    {
        using var game = Play.From(Saves.Maxed);
        foreach (var building in GameManager.buildingTiles.Values.Where(building => !building.IsDecoration))
            building.Level = Game.constructionMaxLevel;
        // The tree is added after the loop and so keeps the level the factory gave it. The check
        // must pass over it instead of waiting for it to reach the top level.
        GameManager.buildingTiles[190] = BuildingFactory.make(TREE1, 190);
        Assert.True(Manager.BuildingsMaxLevelReached());
    }

    [Scenario]
    public void AnIdleBuilderWithNothingNewToBuildFindsWhatCanGrow()
    {
        using var game = Play.From(Saves.Maxed);
        // With the whole city at its top level the free builder has nothing to upgrade, so Build
        // falls back to the decorations.
        game.TapBuilding(BUILDERS_HUT).Tap("RingBuilders").Tap("Build", beside: "BuildersHutFreeTitle").Wait(2);
        game.ShouldShow("BuildGroupDecoration").Escape();

        game.Server.With(player =>
        {
            var buildings = player.Get<Town>().Buildings;
            var (tile, market) = buildings.First(entry => entry.Value.Type == BuildingType.Marketplace);
            // One level below the top gives the builder something to grow. The change is made on
            // the server, so the client learns of it through the new log-in that follows.
            buildings[tile] = market with { Level = market.Level - 1 };
        });
        game.LogInAgain().TapBuilding(BUILDERS_HUT).Tap("RingBuilders");
        game.Tap("Build", beside: "BuildersHutFreeTitle").Wait(4);
        Assert.Equal(MARKETPLACE, CityManager.instance.selectedItem!.building!.Type);
        game.ShouldShow("RingUpgrade");
    }

    [Scenario]
    public void AnIdleBuilderIsLedToTheNextUpgradeThoughNothingCanBePaidFor()
    {
        using var game = Play.From(Saves.Midgame);
        // An empty stock leaves no upgrade affordable, yet the builder must still be led to one.
        game.Server.With(player => player.Wallet.Stock.Clear());
        game.TapBuilding(BUILDERS_HUT).Tap("RingBuilders").Tap("Build", beside: "BuildersHutFreeTitle").Wait(4);
        game.ShouldShow("RingUpgrade");
    }

    [Scenario]
    public void TheRingOfALowBuildingStaysAboveTheUnfoldedMissions()
    {
        using var game = Play.From(Saves.NewPlayer);
        // Centring on the castle after the tap leaves the mine low on the screen, where its ring
        // could run into the missions panel.
        game.TapBuilding(GOLD_MINE).LookAt(game.Building(CASTLE).GetCenterPosition()).Wait(0.5);
        var missions = WindowGameOverlay.Instance.MissionsPanel.Widget.ScreenRect;
        Assert.True(game.Find("RingUpgrade").Widget.ScreenRect.Y >= missions.Top);
        game.Tap("RingUpgrade").ShouldShow("Requirements");
    }

    [Scenario]
    public void TheEndOfAHireTakesTheHintAndLeavesTheWorkItsTimer()
    {
        using var game = Play.From(Saves.Midgame);
        var walls = game.Building(WALLS).building!;
        Manager.CreateBuilding(WALLS, walls.X, walls.Y, walls.Tile);
        game.Wait(1);
        // The hire lasts 5 seconds. The hint is looked for after 2 and must be gone after 8, once
        // the hire has run out.
        Game.Instance.BuilderSlots.ActivateBuilder(2, Utils.ServerNow.AddSeconds(5));
        game.Wait(2).ShouldShow("QueueBuilderIdle");

        game.Wait(5).Wait(1).ShouldNotShow("QueueBuilderIdle").ShouldNotShow("Build Bubble");

        var castle = game.Building(CASTLE).instanceId;
        // Work is put into slot 2 after its hire has ended; the castle's details must still find
        // that timer and offer Help.
        Manager.SetUpgradeTimer(
            new UpgradeBuildingTimer(
                JsonNode.Parse($$"""{"type_id": {{CASTLE}}, "tile_id": {{castle}}, "level": 13, "time_left": 900}"""),
                2
            )
        );
        game.OpenDetails(CASTLE).ShouldShow("Help");
    }

    [Scenario]
    public void TheGoldMineGoesByItsOwnName()
    {
        using var game = Play.From(Saves.Midgame);
        game.TapBuilding(GOLD_MINE).ShouldShow("Gold Mine");
    }
}
