/*
 * Plays the zoomed-out kingdom map through a scripted client session and checks its markers,
 * camera and painted sheets against the near map and the server's records. A scenario starts a
 * game from a save, opens the overview, acts on it by tap, drag or wheel, and then reads the
 * result from the controllers' static instances. Those instances belong to the running game, so
 * Play.From has to come first. Marker positions are grid positions, while the server's land is
 * kept in tiles, so Play.GridOf and Play.TileOf convert between the two. The last scenario stays
 * on the near map and follows a rune's boost to the server.
 */
using Zund.LocalServer;
using Zund.LocalServer.Bonuses;

namespace Zund.Client.Tests.Map;

public class OverviewScenarios
{
    /// <summary>
    /// Looked up at each use instead of being stored, so a scenario reads the controller that is
    /// current at that moment.
    /// </summary>
    private static MapLevel4ZoomController Overview => MapLevel4ZoomController.Instance;

    [Scenario]
    public void TheOverviewMarksWhatIsKnownAndAMarkerLeadsThere()
    {
        using var game = Play.From(Saves.Midgame);
        var (village, ally) = (game.Nearest(SiteKind.Village), game.CastleOf("Brenna"));
        // The wonder comes from the server's land as a tile and is converted, because the markers
        // are keyed by grid position.
        var camp = Play.GridOf(Land.WondersOf(Kingdom.Home).First(wonder => wonder.Type == 2).Tile);
        game.OpenOverview();
        Assert.Equal(
            ["world-player-base", "world-player-base", "misc-world-map-village", "world-mini-wonder"],
            new[] { game.Home, ally, village, camp }.Select(MarkerAt)
        );
        // Aldric's castle exists in this save too, so a castle is not marked merely for standing
        // on the map.
        Assert.DoesNotContain(game.CastleOf("Aldric"), Overview.Markers.Keys);

        game.TapMarker(village);
        Assert.Equal(MapZoomLevel.LEVEL_1, MapManager.Instance.CurrentZoomLevel);
        Assert.Equal(village, MapController.Instance.GridPositionUnderView);
        // Leaving the overview empties the dictionary, so markers can be read only before the tap
        // or after opening the overview again.
        Assert.Empty(Overview.Markers);

        game.TapMapTile(village).ShouldShow("VillageCollectedRewardTitle").ShouldSound("Reward", onceAgreed: true);
        game.OpenOverview();
        Assert.Equal("misc-world-map-village-visited", MarkerAt(village));
        // Collecting the gift changes the village's record. The lists are flattened before the
        // check, so an ID that was added a second time is found even if it sits in another list.
        Assert.Distinct(MapHelper.Villages.Values.SelectMany(listed => listed).Select(listed => listed.ID));

        static string MarkerAt(Vector2 tile) => Overview.Markers[tile].Node.Require<Quad>().Sprite!.Name;
    }

    [Scenario]
    public void AVillageBesideTheCastleStandsClearOfItsMarker()
    {
        using var game = Play.From(Saves.NewPlayer);
        var village = game.PutSite(SiteKind.Village, 1, distance: 1);
        game.OpenOverview();

        var (small, large) = (Overview.Markers[village].Node, Overview.Markers[game.Home].Node);
        var apart = small.Position - large.Position;
        // Two markers side by side touch when their centres are half their summed widths apart:
        // widths of 3 and 5 need a distance of 4. The size is multiplied by the node's scale to
        // get the width as drawn.
        var widths = new[] { small, large }.Sum(marker => marker.Require<Quad>().Size.X * marker.LocalScale.X);
        Assert.True(float.Hypot(apart.X, apart.Z) >= widths / 2);
        // The marker may be drawn away from its village, but the tap must still lead to the
        // village's own grid position.
        game.TapMarker(village);
        Assert.Equal(village, MapController.Instance.GridPositionUnderView);
    }

    [Scenario]
    public void TheCastlesMarkerAndThenTheWheelLeadIntoTheCity()
    {
        using var game = Play.From(Saves.NewPlayer);
        var middle = Screen.Size / 2;
        // The drag first takes the view off the castle, so the tap on its marker has to bring it
        // back.
        game.OpenOverview().Drag(middle, middle + new Vector2(200, 300)).Wait(2).TapMarker(game.Home);
        Assert.Equal(game.Home, MapController.Instance.GridPositionUnderView);

        // Stops as soon as the city shows. If eight notches are not enough, the loop still ends
        // and the check for the city's HUD fails.
        for (var notch = 0; notch < 8 && !GameManager.inCityView; notch++)
            game.Wheel(middle, 1).Wait(0.1);

        game.Wait(2).ShouldShow("HudBuild").ShouldAgreeWithServer();
    }

    [Scenario]
    public void TheWheelZoomsTheOverviewAndThenLeavesIt()
    {
        using var game = Play.From(Saves.NewPlayer).OpenOverview();
        var (middle, size) = (Screen.Size / 2, Overview._mapCamera.OrthographicSize);
        game.Wheel(middle, -2).Wait(1);
        // A larger orthographic size shows more land, so a negative wheel step zooms out.
        Assert.True(Overview._mapCamera.OrthographicSize > size);

        for (var notch = 0; notch < 20 && Overview.IsActiveAndEnabled; notch++)
            game.Wheel(middle, 1).Wait(0.1);

        game.Wait(2).OpenMap();
        Assert.Equal(game.Home, MapController.Instance.GridPositionUnderView);
    }

    [Scenarios]
    [InlineData(1080, 1920)]
    [InlineData(1600, 900)]
    public void AllWondersInViewAreMarkedAlsoAfterZoomingOut(int width, int height)
    {
        using var game = Play.From(Saves.Midgame).Resize(width, height);
        game.OpenOverview().Wheel(Screen.Size / 2, -20).Wait(2);
        // Read after zooming out, since the reach grows with the camera's size. Dividing the
        // screen size by one page height keeps the screen's shape: at 1600 by 900 the reach is
        // wider in X than in Y.
        var (home, reach) = (game.Home, Screen.Size / Screen.PageHeight * Overview._mapCamera.OrthographicSize * 16);
        var wonders = Land.WondersOf(Kingdom.Home)
            .Select(wonder => Play.GridOf(wonder.Tile))
            .Where(at => Math.Abs(at.X - home.X) < reach.X && Math.Abs(at.Y - home.Y) < reach.Y)
            .ToList();
        // Without this, an empty list would let the next check pass with nothing compared.
        Assert.NotEmpty(wonders);
        Assert.Empty(wonders.Except(Overview.Markers.Keys));
    }

    [Scenario]
    public void WhatWentWhileTheOverviewShowedIsGoneOnReturn()
    {
        using var game = Play.From(Saves.NewPlayer);
        var field = game.PutSite(SiteKind.Field, 1, type: 1);
        // The field goes from the server's land while the overview is up, so the near map must not
        // bring back what it knew before.
        game.OpenOverview().Server.With(player => player.World.Land.Remove(Play.TileOf(field)));

        game.Wait(1).Tap("Zoom").Wait(2).OpenMap();

        Assert.True(game.MapTile(field).IsEmpty);
    }

    [Scenario]
    public void PanningAsksForEachCellOnceAndOnlyThisKingdomIsPainted()
    {
        using var game = Play.From(Saves.NewPlayer);
        // The neighbour's land at 100, 100 has the same display position as a place in the home
        // kingdom. Clearing it must not paint that place as cleared here.
        game.OpenMap().LiftFog(Kingdom.Neighbour.At(100, 100), 4);
        game.OpenOverview();
        Assert.True(Overview.ShowsAsCleared(KingdomsHandler.GetDisplayGridPosition(game.Home)));
        Assert.False(Overview.ShowsAsCleared(new(100, 100)));

        for (var drag = 0; drag < 2; drag++)
            game.Drag(new Vector2(540, 1300), new Vector2(540, 600)).Wait(2);

        var asked = game.Sent("getZones").ConvertAll(body => body["zones"]!.AsArray().Select(id => (int)id!));
        Assert.InRange(asked.Count, 2, 6);
        // The ids of the requests are joined first, so a cell asked for twice is found within one
        // request as well as across two.
        Assert.Distinct(asked.SelectMany(cells => cells));
        game.Tap("Home").Wait(0.5);
        Assert.Equal(game.Home, Overview.CurrentGridReferencePoint);
    }

    [Scenario]
    public void TheMapIsPaintedAnewOnlyWhereLandIsClearedAndWhenTheLanguageChanges()
    {
        using var game = Play.From(Saves.NewPlayer).OpenOverview();
        var before = Pictures();
        game.LiftFog(Play.TileOf(game.Home + new Vector2(0, 20)), 3);
        game.Wait(0.5);
        var after = Pictures();
        // Counts sheets whose sprite was not there before. At least one must be new and at least
        // one kept: with 9 sheets, 1 to 8 may change.
        Assert.InRange(after.Except(before).Count(), 1, before.Count - 1);

        Localization.Language = "de";
        game.Wait(0.5);
        // The new language must replace each sheet, so no sprite from before may remain.
        Assert.Empty(Pictures().Intersect(after));

        static List<Sprite?> Pictures() =>
            [
                .. from quad in Overview.Node.Parent!.GetAllInChildren<Quad>()
                where quad.Node.Name == "Sheet"
                select quad.Sprite,
            ];
    }

    [Scenario]
    public void ARuneGivesItsBoostToTheArmyThatTakesIt()
    {
        using var game = Play.From(Saves.NewPlayer);
        var tile = game.PutSite(SiteKind.Rune, 3, type: 1);
        game.TapMapTile(tile).ShouldShow("Rune Chest - Level 3", "25%", ": 03:59");
        // Read before the march leaves, because the tile is empty once the rune is taken.
        var bonus = (int)((RuneCacheResource)game.MapTile(tile).CacheResource!).Bonus;

        game.Tap("TileOccupy").SendMarch().TapMapTile(tile).ShouldShow("Rune Chest - Level 3");
        game.WaitUntil(() => game.MapTile(tile).IsEmpty, 30).Wait(2).ShouldNotShow("TileOccupy");

        // Client and server have separate types for the bonus, so the two are matched by number.
        Assert.True(game.OnServer(player => player.HasBoost(BoostKind.All.First(kind => (int)kind.Bonus == bonus))));
        game.Wait(20).ShouldAgreeWithServer();
    }
}
