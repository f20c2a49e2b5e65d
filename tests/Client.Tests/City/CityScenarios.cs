/*
 * Plays the city as a user sees it: tapping, dragging, placing, upgrading and logging in again,
 * with a local server behind it. Play turns the gestures into pointer input and records the
 * requests sent. The tests then compare three things that have to stay in step: the building's
 * view, the ground's record of which item stands on a cell, and the server's answer. Server.With
 * changes the player behind the client's back, which only LogInAgain brings into view;
 * Server.Intercept answers requests in the server's place.
 */
using tovo.City.Trench;
using Zund.LocalServer;
using static tovo.City.BuildingsTypes;
using BuildingType = Zund.LocalServer.City.BuildingType;
using Town = Zund.LocalServer.City.Town;

namespace Zund.Client.Tests.City;

public class CityScenarios
{
    private static CityManager City => CityManager.instance;
    private static GroundManager Ground => GroundManager.instance;

    [Scenarios]
    [InlineData(Saves.NewPlayer, 32, 1, "Wall1")]
    [InlineData(Saves.Maxed, 54, 12, "Wall6")]
    public void The_city_stands_inside_its_trench_and_its_soldiers_walk(Saves save, int side, int soldiers, string gate)
    {
        using var game = Play.From(save);

        // The view must hold the very building object of the game's state, since a copy would miss
        // later changes.
        Assert.All(
            GameManager.buildingTiles.Values,
            building => Assert.Same(building, City.GetBuildingWithTileId(building.Tile)?.building)
        );
        AssertTrenchFits(side);
        Assert.Equal(gate, TrenchManager.Instance.usedGate!.Get<Quad>()!.Sprite!.Name);
        Assert.True(City.DecorationsContainer.ChildCount > 200);
        Assert.Single(game.Building(BUILDERS_HUT).connectedItems);

        var troop = game.Building(CASTLE).connectedItems;
        Assert.Equal(soldiers, troop.Count);
        // Collects the rounded cells that each soldier passes through during 300 frames.
        var cells = troop.ToDictionary(soldier => soldier, _ => new HashSet<Vector3>());
        for (var frame = 0; frame < 300; frame++)
        {
            game.Frames();
            troop.ForEach(soldier => cells[soldier].Add(Vector3.Round(soldier.GetPosition())));
        }
        // Soldiers may pause, so only half of them, rounded up, must have visited more than three
        // cells: 6 of 12, or 1 of 1.
        Assert.True(cells.Values.Count(visited => visited.Count > 3) >= (soldiers + 1) / 2);
        Assert.All(
            cells.Values.SelectMany(visited => visited),
            cell => Assert.True(Ground.pathNodesWithoutWall[(int)cell.X, (int)cell.Z], $"{cell} is not walkable")
        );
    }

    [Scenario]
    public void A_tap_picks_what_is_drawn_there_and_the_ground_ends_the_selection()
    {
        using var game = Play.From(Saves.NewPlayer);
        var castle = game.Building(CASTLE);

        // High on the keep, where the ground behind the castle would be.
        var keep = Utilities.GetScreenPosition(castle.GetCenterPosition() + new Vector3(0, 3, 0));
        game.TapAt(keep);
        Assert.Same(castle, City.selectedItem);
        Assert.True(castle.UI.IsSelectionShown);

        // Selecting the walls has to close the castle's ring as well as change the selected item.
        game.TapBuilding(WALLS);
        Assert.IsType<Walls>(City.selectedItem!.building);
        Assert.False(castle.UI.IsSelectionShown);

        game.TapGround();
        Assert.Null(City.selectedItem);
    }

    [Scenario]
    public void A_building_moves_only_to_free_ground_and_stays_there_after_a_restart()
    {
        using var game = Play.From(Saves.NewPlayer);
        var farm = GiveFarm(game);
        var home = farm.GetPosition();

        // The farm is not selected yet, so this drag must leave it in place.
        game.DragBuilding(farm, 21, 2);
        Assert.Equal(home, farm.GetPosition());

        // The pause lets the view come to rest after the first drag. The new place is taken, and
        // holding the pointer down lets the test look at the grid and the verdict before the
        // release.
        game.Wait(2).TapBuilding(farm).DragBuilding(farm, 11, 12, hold: true);
        Assert.True(City.IsGridShown);
        Assert.False(farm.IsPlaceable.Value);
        game.Release();
        Assert.Empty(game.Sent("moveBuilding"));

        // A building left on taken ground returns home once it is deselected, and the ground must
        // list it there again.
        game.TapGround();
        Assert.Equal(home, farm.GetPosition());
        Assert.Same(farm, Ground.GetItemInPosition(home));

        game.TapBuilding(farm).DragBuilding(farm, 26, 6, hold: true);
        Assert.True(farm.IsPlaceable.Value);
        game.Release().Wait(1);
        Assert.False(City.IsGridShown);
        // An accepted move has to clear the old cells, or they would block other buildings.
        Assert.Null(Ground.GetItemInPosition(home));

        // The restarted client takes the place from the server, which proves that the move was
        // saved there.
        game.Relaunch(again => Assert.Equal(new Vector3(26, 0, 6), again.LogIn().Building(FARM).GetPosition()));
    }

    [Scenario]
    public void A_refused_move_goes_back_to_the_last_accepted_place()
    {
        using var game = Play.From(Saves.NewPlayer);
        var farm = GiveFarm(game);
        game.TapBuilding(farm).DragBuilding(farm, 26, 6);
        // The first move has been accepted by now, so only the second one fails.
        Refuse(game, "moveBuilding");

        game.DragBuilding(farm, 21, 2).ShouldShow("PleaseTryAgainLater");

        Assert.Equal(2, game.Sent("moveBuilding").Count);
        // The farm goes back to the last place that the server accepted, not to where it stood
        // when it was selected.
        Assert.Equal(new Vector3(26, 0, 6), farm.GetPosition());
        // The cell three further along both axes belongs to the farm as well, so its whole
        // footprint has to be restored and not just its corner.
        Assert.Same(farm, Ground.GetItemInPosition(new Vector3(29, 0, 9)));
        Assert.Null(Ground.GetItemInPosition(new Vector3(21, 0, 2)));
    }

    [Scenario]
    public void What_stands_in_the_way_of_a_building_stands_out()
    {
        using var game = Play.From(Saves.NewPlayer);
        // The building is only placed in the city and has not been reported to the server.
        City.PlaceBuilding(BuildingFactory.make(FARM, -1));
        var farm = game.Wait(1).Building(FARM);
        // The tree stands at (7, 24), which the farm covers when its corner is dragged to (7, 22).
        var tree = Ground.GetItemInPosition(new Vector3(7, 0, 24))!;
        Assert.True(tree.building!.IsDecoration && !tree.IsInTheWay);

        game.DragBuilding(farm, 7, 22);
        Assert.True(tree.IsInTheWay);
        game.DragBuilding(farm, 26, 6);
        Assert.False(tree.IsInTheWay);
    }

    [Scenario]
    public void A_building_that_was_only_placed_goes_when_the_selection_does()
    {
        using var game = Play.From(Saves.NewPlayer);
        City.PlaceBuilding(BuildingFactory.make(FARM, -1));
        var farm = game.Wait(1).Building(FARM);
        Assert.Same(farm, City.selectedItem);

        // A building that is only placed takes up ground while it is being moved, but sends no
        // request.
        game.DragBuilding(farm, 26, 6);
        Assert.Same(farm, Ground.GetItemInPosition(new Vector3(26, 0, 6)));
        // Selecting something else drops the farm, and both its view and its cells must go with
        // it.
        game.TapBuilding(CASTLE);

        Assert.Null(City.GetBuildingOfType(FARM));
        Assert.Null(Ground.GetItemInPosition(new Vector3(26, 0, 6)));
        Assert.Empty(game.Sent("moveBuilding"));
    }

    [Scenario]
    public void An_upgrade_shows_its_bar_and_builder_and_then_grows_the_city()
    {
        using var game = Play.From(Saves.NewPlayer);
        // Lifts the town to level 9 and fills the stocks, so that the castle can be upgraded to
        // level 10. ToList makes a copy to loop over, because the loop writes to the town.
        game.Server.With(player =>
        {
            var town = player.Get<Town>().Buildings;
            foreach (var (tile, building) in town.Where(entry => entry.Value.Type < BuildingType.Road).ToList())
                town[tile] = building with { Level = 9 };
            town[900] = new(BuildingType.IronMine, 9, 23, 17);
            foreach (var resource in Enum.GetValues<ResourceType>())
                player.Wallet.Add(resource, 1_000_000);
        });
        LogInAgain(game);
        var castle = game.Building(CASTLE);
        var builder = game.Building(BUILDERS_HUT).connectedItems[0];
        var oldPicture = PictureOf(castle);

        game.TapBuilding(castle).Tap("RingUpgrade").Tap("Start");
        var timer = game.WaitUntil(() => castle.GetCurrentActiveTimer != null).Building(CASTLE).GetCurrentActiveTimer!;
        Assert.True(castle.Renderer.IsScaffolded);
        // The builder has to walk over first; its state changes to ATTACK once it stands in front
        // of the castle.
        game.WaitUntil(() => builder.state == Common.State.ATTACK, seconds: 30);
        Assert.Contains(builder.GetPosition(), castle.GetFrontCells());

        // Waits until a quarter of the time is left. With a RealTime of 400 and 396 left, that is
        // 296 seconds, after which the bar shows 0.75.
        game.Wait(timer.TimeLeft - timer.RealTime / 4);
        var bar = castle.UI.Node.GetInChildren<ProgressBar>()!;
        Assert.Equal(0.75, bar.Value, 0.01);
        Assert.Equal(Utils.FormatTime(timer.TimeLeft), bar.Text);
        // The picture may change only when the upgrade is finished, not while it runs.
        Assert.Equal(oldPicture, PictureOf(castle));

        game.Wait(timer.TimeLeft + 3);
        Assert.False(castle.UI._isProgressUiVisible || castle.Renderer.IsScaffolded);
        Assert.Equal(Common.Level.LEVEL3, castle.level);
        Assert.NotEqual(oldPicture, PictureOf(castle));
        AssertTrenchFits(46);
        // The ground is laid out anew for the larger city, and the castle has to be entered in it
        // again.
        Assert.Same(castle, Ground.GetItemInPosition(castle.GetCenterPosition()));
        // With the work done, the builder must find its way back to the hut.
        game.WaitUntil(() => game.Building(BUILDERS_HUT).GetFrontCells().Contains(builder.GetPosition()), seconds: 30);
    }

    [Scenario]
    public void An_upgrade_goes_before_a_research_whose_result_survives_a_refusal()
    {
        using var game = Play.From(Saves.Midgame);
        var university = game.Building(UNIVERSITY);
        // Both timers are made on the client alone, so the server knows nothing of this research.
        var research = new ResearchTimer(
            JsonNode.Parse("""{ "type": 1, "level": 1, "time_left": 60, "real_time": 60 }""")
        );
        var upgrade = new UpgradeBuildingTimer(JsonNode.Parse("""{ "time_left": 20, "real_time": 20 }"""), 1);
        GameManager.Instance.SetResearchTimer(research);
        // The upgrade is shown after the research was set and takes the bar, although both are
        // running.
        university.ShowProgress(upgrade);
        Assert.Same(upgrade, university.GetCurrentActiveTimer);

        // After 25 seconds the upgrade's 20 are over and the research takes its place. Another 40
        // make 65, past its 60, so its result is ready.
        game.Wait(25);
        Assert.Same(research, university.GetCurrentActiveTimer);
        game.Wait(40);
        university.ShowProgress(research);
        Assert.Equal(Common.BuildingState.COLLECT_READY, university.BuildingState);

        Refuse(game, "collectResearch");
        game.TapBuilding(university);
        // A refused collection has to leave the result in place, or the player could not try
        // again.
        Assert.Equal(Common.BuildingState.COLLECT_READY, university.BuildingState);

        // Answers this one route with success and leaves the others to the server.
        game.Server.Intercept = (route, _) => route.EndsWith("collectResearch") ? new Reply(200) : null;
        game.TapBuilding(university).ShouldSound("Reward");
        // One request was refused and one accepted, so a tap sends exactly one.
        Assert.Equal(2, game.Sent("collectResearch").Count);
        Assert.Equal(Common.BuildingState.IDLE, university.BuildingState);
        Assert.False(university.UI.IsSelectionShown);
        Assert.Null(Game.Instance.ResearchTimer);
    }

    [Scenario]
    public void A_new_login_keeps_the_views_and_shows_what_changed_meanwhile()
    {
        using var game = Play.From(Saves.NewPlayer);
        var (house, tavern) = (game.Building(HOUSE), game.Building(TAVERN));
        var (houseTile, tavernTile, tavernPlace) = (house.instanceId, tavern.instanceId, tavern.GetPosition());
        game.Server.With(player =>
        {
            var town = player.Get<Town>().Buildings;
            // The house is raised and moved and the tavern removed on the server only, so the
            // client still shows the old city.
            town[houseTile] = town[houseTile] with { Level = 10, X = 24, Y = 6 };
            town.Remove(tavernTile);
        });

        LogInAgain(game);

        // The same view object has to be reused and updated, with the ground listing it at its new
        // place.
        Assert.Same(house, game.Building(HOUSE));
        Assert.Equal(Common.Level.LEVEL3, house.level);
        Assert.Same(house, Ground.GetItemInPosition(new Vector3(26, 0, 6)));
        Assert.Null(City.GetBuildingOfType(TAVERN));
        Assert.Null(Ground.GetItemInPosition(tavernPlace));
        // The second log in must not add another soldier to the one already there.
        Assert.Single(game.Building(CASTLE).connectedItems);

        // Once the city has been destroyed there are no views to keep. New ones are made, and the
        // container may hold nothing besides them.
        City.DestroyCity(true);
        LogInAgain(game);
        Assert.Equal(City.GetItemInstances().Count, City.ItemsContainer.ChildCount);
        Assert.NotSame(house, game.Building(HOUSE));
    }

    [Scenario]
    public void A_tapped_soldier_dashes_and_a_castle_takes_its_soldiers_into_the_pool()
    {
        using var game = Play.From(Saves.Midgame);
        var castle = game.Building(CASTLE);
        var troop = castle.connectedItems.ToList();
        var (soldier, speed) = (troop[0], troop[0].Walker.Speed);

        City.OnItemTap(soldier);
        // A dashing soldier moves at four times its speed, and with its collider off it cannot be
        // tapped again until the dash ends.
        Assert.Equal((speed * 4, false), (soldier.Walker.Speed, soldier.BoxCollider.Enabled));
        game.Wait(2.2);
        Assert.Equal((speed, true), (soldier.Walker.Speed, soldier.BoxCollider.Enabled));

        // Facing left leaves the soldiers' views in a state that a building must not inherit,
        // which the checks on the farms below look for.
        troop.ForEach(figure => figure.SetDirection(Common.Direction.LEFT));
        troop.ForEach(figure => figure.Renderer.Refresh());
        City.RemoveItem(castle);
        Assert.DoesNotContain(City.GetItemInstances().Values, troop.Contains);

        // As many farms are made as there were soldiers, so that the pool has to hand some of the
        // old views out again.
        var farms = troop.Select(_ => City.AddItem(FARM, immediate: true, ownedItem: true, force: true)!).ToList();
        game.Frames();
        Assert.Contains(farms, troop.Contains);
        // A reused view must come back with its normal scale and position, whatever its last user
        // did to them.
        Assert.All(farms, farm => Assert.Equal(Vector3.One, farm.Renderer.RenderQuadsContainer.LocalScale));
        Assert.All(
            farms,
            farm => Assert.Equal(new Vector3(0.5f, 0, 0.5f), farm.Renderer.RenderQuadsContainer.LocalPosition)
        );
    }

    [Scenario]
    public void A_frame_in_which_nobody_sets_off_allocates_nothing()
    {
        using var game = Play.From(Saves.Maxed);
        using var surface = SkiaSharp.SKSurface.Create(new SkiaSharp.SKImageInfo(108, 192));
        game.Wait(11);

        // The middle one of 120 sorted measurements must be zero, so a minority of frames, such as
        // those in which a figure plans a new walk, may allocate.
        var bytes = Enumerable.Range(0, 120).Select(_ => Measure()).Order().ToList();

        Assert.Equal(0, bytes[bytes.Count / 2]);

        long Measure()
        {
            game.Time.Advance(TimeSpan.FromSeconds(1 / 60.0));
            // The clock is moved before counting begins, and only this thread's allocations count,
            // so the figure covers just the frame and its drawing.
            var before = GC.GetAllocatedBytesForCurrentThread();
            Stage.Frame();
            Renderer.Draw(surface.Canvas, 108, 192);
            return GC.GetAllocatedBytesForCurrentThread() - before;
        }
    }

    /// <summary>
    /// The last of the view's layers carries the picture that changes with the level.
    /// </summary>
    private static string PictureOf(BaseItemScript item) => item.Renderer.GetRenderQuads[^1].Quad.Sprite!.Name;

    /// <summary>
    /// Answers matching requests with status 500 until Intercept is set again; null lets the others
    /// through.
    /// </summary>
    private static void Refuse(Play game, string route) =>
        game.Server.Intercept = (sent, _) => sent.EndsWith(route) ? new Reply(500) : null;

    /// <summary>
    /// The corner is rounded down, not to the nearest cell and not towards zero: 0.9 stays in its
    /// cell, where rounding would give 1, and -0.1 falls into the cell before it, where cutting off
    /// the fraction would give 0.
    /// </summary>
    [Scenarios]
    [InlineData(0.9f, 0)]
    [InlineData(-0.1f, -1)]
    public void A_dragged_building_takes_the_cell_that_its_corner_is_in(float by, int cells)
    {
        using var game = Play.From(Saves.NewPlayer);
        var farm = GiveFarm(game);
        var home = farm.GetPosition();
        game.TapBuilding(farm);

        // The drag is fed in as ground positions, without the pointer, so the fractions reach the
        // building exactly.
        farm.OnItemDragStart(new(home));
        farm.OnItemDrag(new(home + new Vector3(by, 0, by)));

        Assert.Equal(home + new Vector3(cells, 0, cells), farm.GetPosition());
    }

    /// <summary>
    /// Places a level 1 farm at (4, 18) on the server under tile 900 and logs in again, because the
    /// client learns of it only then.
    /// </summary>
    private static BaseItemScript GiveFarm(Play game)
    {
        game.Server.With(player => player.Get<Town>().Place(900, new(BuildingType.Farm, 1, 4, 18)));
        LogInAgain(game);
        return game.Building(FARM);
    }

    private static void LogInAgain(Play game)
    {
        GameManager.Instance.ReInitGame();
        game.LogIn();
    }

    /// <summary>The ring is closed, and the gate and the walls' view stand before the middle of the near edge.</summary>
    private static void AssertTrenchFits(int side)
    {
        var trench = TrenchManager.Instance;
        Assert.Equal(side, Ground.instanceNodes.GetLength(0));
        // The ring is closed when the last unit ends where the first one starts.
        Assert.Equal(0, Vector3.Distance(trench.UsedUnits[0].StartPoint, trench.LastPosition), 0.01);
        // The gate belongs at half the side, x = 16 for a side of 32, and a little outside the
        // near edge at z = 0.
        var gate = new Vector3(side / 2f, 0, -TrenchArt.Offset);
        Assert.Equal(0, Vector3.Distance(gate, trench.usedGate!.Node.Position), 0.01);
        Assert.Equal(side / 2f, City.GetBuildingOfType(WALLS)!.GetCenterPosition().X, 0.01);
    }
}
