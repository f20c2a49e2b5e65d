/*
 * Plays a saved city through the real client and checks how its buildings answer taps, timers and
 * server pushes. Scenarios start with Play.From, which returns the running game that `using`
 * disposes when the scenario ends. They then act through that game or directly on singletons such
 * as CityManager, GroundManager and Game.Instance, so Play.From has to come before any use of
 * City. Calls to Wait and Frames let the client act on a change before an assertion reads the
 * result.
 */
using static tovo.City.BuildingsTypes;

namespace Zund.Client.Tests.City;

public class CityStatusScenarios
{
    private static CityManager City => CityManager.instance;

    /// <summary>
    /// Samples a grid of screen points around the middle, keeps those where the item's renderer is
    /// hit, and counts how many of these reach the item with no interface element in front. An item
    /// with no drawn point fails as well, since 0 &gt; 0 is false.
    /// </summary>
    [Scenarios]
    [InlineData(Saves.Midgame)]
    [InlineData(Saves.Maxed)]
    public void Most_of_every_seeded_building_takes_a_tap_at_the_usual_zoom(Saves save)
    {
        using var game = Play.From(save).Wait(2);
        var camera = CameraManager.instance;
        var buildings = City.GetItemInstances().Values.Where(item => item.building is { IsDecoration: false });

        Assert.All(
            buildings,
            item =>
            {
                game.LookAt(item.GetCenterPosition(), CameraManager.UsualZoom);
                // Steps run from -10 to 10, giving 21 × 21 = 441 points spaced 18 apart. The y + 4
                // shifts the grid, so it spans -180 to 180 across but -108 to 252 in y.
                var steps = Enumerable.Range(-10, 21);
                var drawn = (from x in steps from y in steps select Screen.Size / 2 + new Vector2(x, y + 4) * 18)
                    .Where(point => item.Renderer.Covers(camera.MainCamera.ScreenToRay(point)))
                    .ToList();
                var open = drawn.Count(point => HitTest.At(point) == null && camera.ItemAt(point) == item);
                Assert.True(
                    open > 0.5 * drawn.Count,
                    $"{item.Node.Name} at {item.GetPosition()}: {open} of {drawn.Count}"
                );
            }
        );
    }

    [Scenario]
    public void A_tap_on_a_countdown_selects_its_building()
    {
        using var game = Play.From(Saves.Midgame);
        game.StartUpgrade(UNIVERSITY);
        var university = game.LookAt(game.Building(UNIVERSITY).GetCenterPosition()).Wait(1).Building(UNIVERSITY);
        var bar = university.Node.GetInChildren<BaseItemProgressUIScript>()!.Node.Widget.ScreenRect;
        // As on the building itself, the first tap does what the building wants done.
        game.TapAt(new(bar.X + 10, bar.Center.Y)).ShouldShow("AllianceHelpRequestedText").Wait(1);
        // The second tap lands near the other end of the bar, so both ends are shown to pass taps
        // to the building.
        game.TapAt(new(bar.Right - 10, bar.Center.Y)).Wait(1);
        Assert.True(university.UI.IsSelectionShown);
    }

    [Scenario]
    public void The_universitys_label_leaves_the_countdown_behind_it_readable()
    {
        using var game = Play.From(Saves.Midgame);
        var university = game.Building(UNIVERSITY);
        // Picks the building six cells further along both x and z, and throws if the save has none
        // at exactly that spot. It is given a full 600-second countdown, so there is a box for the
        // label to cover.
        var behind = City.GetItemInstances()
            .Values.First(item => item.GetPosition() == university.GetPosition() + new Vector3(6, 0, 6));
        behind.UI.ShowProgressUi(
            true,
            new HealTroopsTimer(JsonNode.Parse("""{ "time_left": 600, "real_time": 600 }"""))
        );
        // Overlap depends on zoom, so the boxes are compared at three of them. The frames after
        // LookAt let both rectangles settle before they are read.
        foreach (var zoom in (float[])[15, CameraManager.UsualZoom, 43])
        {
            game.LookAt(university.GetCenterPosition(), zoom).Frames(3);
            var label = game.Find<Button>("Research Bubble").Node.Widget.ScreenRect;
            Assert.False(behind.UI.CountdownBox.Overlaps(label));
        }
    }

    [Scenario]
    public void The_embassy_shows_reinforcements_for_as_long_as_the_server_reports_any()
    {
        using var game = Play.From(Saves.Midgame);
        // Help requests are set to zero so that the bubble starts hidden and the pushes below are
        // what switch it.
        Game.Instance.HelpRequestsCountProperty.Value = 0;
        var bubble = game.Building(EMBASSY).UI.statusUiInstance.Node;
        Assert.False(bubble.Active);

        // The order matters: 100 has to show the bubble first, so that 0 then proves it is taken
        // away again.
        foreach (var received in (int[])[100, 0])
        {
            game.Server.Push("onRefreshEmbassy", new { level = 5, totalReinforcements = new { received } });
            game.Wait(1);
            Assert.Equal(received > 0, bubble.Active);
        }
    }

    [Scenario]
    public void A_new_hospital_joins_the_healing_under_way()
    {
        using var game = Play.From(Saves.Midgame);
        // Taking a hospital out of the server's town makes room to place one. The client learns of
        // it through the ReInitGame and LogIn that follow.
        game.Server.With(player =>
        {
            var town = player.Get<LocalServer.City.Town>().Buildings;
            town.Remove(town.Last(entry => entry.Value.Type == LocalServer.City.BuildingType.Hospital).Key);
        });
        GameManager.Instance.ReInitGame();
        game.LogIn();
        // The timer is set before the hospital exists, so the new building has to pick up healing
        // already in progress. Assert.Same below demands this very object, not an equal copy.
        var healing = Game.Instance.HealTimer = new HealTroopsTimer(
            JsonNode.Parse("""{ "time_left": 600, "real_time": 600 }""")
        );

        City.PlaceBuilding(BuildingFactory.make(HOSPITAL, -1));
        var hospital = game.Wait(1).Tap("RingPlace").Wait(1).Building(HOSPITAL, 1);

        Assert.Same(healing, hospital.GetCurrentActiveTimer);
    }

    [Scenario]
    public void A_builder_is_never_sent_to_a_cell_that_is_blocked()
    {
        using var game = Play.From(Saves.NewPlayer);
        var castle = game.Building(CASTLE);
        var blocked = castle.GetFrontCells()[0];
        GroundManager.instance.BlockCell((int)blocked.X, (int)blocked.Z);

        // The choice is random, so it is drawn 300 times. If the blocked cell were one of ten
        // equally likely ones, the chance of missing it every time would be 0.9^300, about 2 in
        // 10^14.
        Assert.DoesNotContain(blocked, Enumerable.Range(0, 300).Select(_ => castle.GetRandomFrontCellPosition()));
    }

    /// <summary>
    /// Ids and the blocked mark are compared as values of the same kind in the grid, so an id equal
    /// to GroundManager.Blocked would make a building's cells read as blocked. Ids are random,
    /// hence the many draws.
    /// </summary>
    [Scenario]
    public void No_tile_id_is_the_mark_of_a_blocked_cell()
    {
        using var game = Play.From(Saves.NewPlayer);
        Assert.DoesNotContain(
            GroundManager.Blocked,
            Enumerable.Range(0, 50_000).Select(_ => City.GetUnusedInstanceId())
        );
    }
}
