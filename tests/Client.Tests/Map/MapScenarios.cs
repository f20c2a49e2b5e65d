/*
 * Plays through the map as a user would, with touches and the wheel, against a local server whose
 * state the scenarios can read and change. Typically a scenario starts a saved game, acts on the
 * client or alters the server's land, lets game time pass and then compares the two sides. The
 * waits matter: they give movements and server updates time to reach the tiles. The map, its tiles
 * and the popups are reached through static instances that belong to the running game.
 */
using SkiaSharp;
using tovo.UserInput;
using Zund.LocalServer;
using Zund.LocalServer.Bonuses;
using Zund.LocalServer.Items;
using Zund.LocalServer.Map;
using Zund.LocalServer.Marches;
using March = tovo.Marches.March;

namespace Zund.Client.Tests.Map;

public sealed class MapScenarios
{
    /// <summary>
    /// Must be the id of an ItemClearFogOnMapZone, because the fog scenarios cast the item to that
    /// type.
    /// </summary>
    private const int FogItem = 511;

    /// <summary>
    /// Read once, when the class is initialised, so the scenarios here rely on a screen that keeps
    /// its size.
    /// </summary>
    private static readonly Vector2 Middle = Screen.Size / 2;

    private static MapController Map => MapController.Instance;

    [Scenario]
    public void TheMapOpensOnTheCastleGlidesAwayAndLeadsHomeAgain()
    {
        using var game = Play.From(Saves.NewPlayer).OpenMap();
        var coordinates = KingdomsHandler.GetDisplayCoordinatesWithKingdomStringLoc(game.Home);
        game.ShouldShow(Game.Instance.User.Name, coordinates).ShouldNotShow("Home");
        Assert.Equal("wm_hq1", game.MapTile(game.Home).TileRenderer.Sprite!.Name);
        Assert.NotNull(Map.MapParent.GetInChildren<ForestGroup>());
        Assert.Contains(Map.usedTiles, tile => !tile.IsVisible);

        game.DragAndHold(Middle + new Vector2(400, 0), Middle - new Vector2(400, 0));
        // Taken while the finger is still down, so the 5 to 8 units measured after the release are
        // pure glide.
        var letGo = Map.MapParent.LocalPosition;
        game.Release().Wait(3);
        Assert.InRange(letGo.X - Map.MapParent.LocalPosition.X, 5, 8);
        // Four more swipes carry the castle so far away that its tile is no longer laid out, which
        // the null checks below depend on.
        for (var i = 0; i < 4; i++)
            game.Drag(Middle + new Vector2(400, 0), Middle - new Vector2(400, 0));
        game.Wait(2).ShouldNotShow(coordinates).ShouldShow("Home", "km").ShouldAgreeWithServer();
        // Swiping left moves the view to the right of home, so the arrow has to point back the
        // other way.
        Assert.Equal(180, game.Find("Home").GetInParents<MapHomeIndicator>()!.arrow.LocalEulerAngles.Z);
        Assert.Null(Map.GetWorldTile(game.Home));
        Assert.Null(GameManager.Instance.activeKingdomTile);
        ShouldMirrorTheLand(game);

        game.Tap("Home").Wait(2).ShouldShow(Game.Instance.User.Name, coordinates).ShouldNotShow("Home");
        // Leaving for the city must end the subscriptions to zones and give all spawned map
        // objects back to the pool.
        game.Tap("City").Wait(1).ShouldAgreeWithServer();
        Assert.Empty(Map.ZoneMapStatus);
        Assert.Equal(0, MapObjectReferences.Pool.SpawnedCount);
    }

    [Scenario]
    public void AHeldMapStaysUnderTheFinger()
    {
        using var game = Play.From(Saves.NewPlayer).OpenMap();
        var by = new Vector2(300, 0);
        // Holding still for a second before the release takes the speed out of the drag, so no
        // glide blurs the result. The castle started in the middle and may trail the finger by 25
        // but lead it by no more than 5.
        game.DragAndHold(Middle, Middle + by).Wait(1).Release().Wait(1);
        Assert.InRange(Play.ScreenPointOf(game.Home).X, (Middle + by).X - 25, (Middle + by).X + 5);
    }

    [Scenario]
    public void TheWheelZoomsAndEntersTheCityOnlyAtTheCastle()
    {
        using var game = Play.From(Saves.NewPlayer);
        // Looks two tiles beside the castle, so that zooming in fully further down stays on the
        // map instead of entering the city. A larger field of view means a wider view, so -20 ends
        // at the far limit near 114.
        game.LookAtTile(game.Home + new Vector2(2, 0)).Wheel(Middle, -20).Wait(3);
        Assert.InRange(Map.MapCamera.FieldOfView, 113.9f, 114.5f);
        game.Wheel(Middle, 20).Wait(3).TapMapTile(game.NearestGround());
        Assert.InRange(Map.MapCamera.FieldOfView, 61.5f, 62.1f);
        Assert.Equal(game.NearestGround(), GameManager.Instance.activeKingdomTile!.gridPosition);

        // Closes the popup opened by the tap before the wheel is used again.
        GameManager.Instance.ScreenManager.HideAllNow();
        // The map is already at its nearest zoom, so a single notch over the castle leads into the
        // city, whose build button then shows.
        game.LookAtTile(game.Home).Wheel(Middle, 1).Wait(1).ShouldShow("HudBuild");
    }

    [Scenario]
    public void TwoFingersZoomWithoutPanning()
    {
        using var game = Play.From(Saves.NewPlayer).OpenMap();
        // Spreading the fingers from 100 to 420 narrows the field of view by 9 while the tile in
        // the centre stays the same.
        game.Pinch(Middle, 100, 420);
        Assert.Equal(MapScene.DefaultZoom - 9, Map.MapCamera.FieldOfView, 0.01f);
        Assert.Equal(game.Home, Map.CurrentGridReferencePoint);
        // Both fingers must be counted as lifted, or the next touch would start with a wrong
        // number of fingers.
        Assert.Equal(0, Stage.Find<UserInputManager>()!.CountFingersDown);
    }

    [Scenario]
    public void ATapAsksForThePopupOfWhatStandsThere()
    {
        using var game = Play.From(Saves.Midgame);
        (Vector2, string)[] popups =
        [
            (game.Home, Constants.MODAL_MAP_INFO),
            (game.Nearest(SiteKind.Field), Constants.MODAL_MAP_RESOURCES),
            (game.Nearest(SiteKind.Fort), Constants.MODAL_MAP_BANDIT_ATTACK),
            (game.Nearest(SiteKind.Rune), Constants.MODAL_MAP_RUNES),
            (game.Nearest(SiteKind.Wonder), Constants.MODAL_MAP_WONDER),
            (game.NearestGround(), Constants.MODAL_MAP_TELEPORT),
            (game.NearestFog(), Constants.MODAL_MAP_EXPLORE),
            (Play.GridOf(Kingdom.Neighbour.At(100, 100)), Constants.MODAL_MAP_TELEPORT),
        ];
        foreach (var (tile, popup) in popups)
        {
            game.TapMapTile(tile).Wait(0.5);
            var tapped = GameManager.Instance.activeKingdomTile!;
            // Compares the popup name held by the tapped tile, and its position too, so a tap that
            // lands on a neighbouring tile fails even if the popup matches.
            Assert.Equal((tile, popup), (tapped.gridPosition, tapped.modalButton.ScreenManagerModalName));
            // An open popup would be in the way of the next tap, so it is closed and given time to
            // go.
            GameManager.Instance.ScreenManager.HideAllNow();
            game.Wait(4);
        }
    }

    [Scenario]
    public void TilesFollowTheLandWhileTheyAreWatched()
    {
        using var game = Play.From(Saves.NewPlayer).OpenMap();
        var field = game.Nearest(SiteKind.Field);
        // Changes the server alone. The client is not told by the test, so its tiles can change
        // only through the updates it receives.
        game.Server.With(player =>
        {
            player.World.Land.Remove(Play.TileOf(field));
            player.StartBoost(BoostKind.PeaceShield, TimeSpan.FromMinutes(1));
        });
        game.Wait(1);
        Assert.True(game.MapTile(field).IsEmpty && game.MapTile(game.Home).HasShield);

        // Two minutes outlast the shield's one; the extra second lets the news reach the tile.
        game.Wait(TimeSpan.FromMinutes(2)).Wait(1);
        Assert.False(game.MapTile(game.Home).HasShield);
        // Remembered before the castle moves, because the old place is checked afterwards. The
        // destination is the field's tile, which was emptied above.
        var former = game.Home;
        game.Server.With(player => player.World.Land.MoveCastle(player, Play.TileOf(field)));
        game.Wait(1);
        Assert.True(game.MapTile(former).IsEmpty);
        ShouldMirrorTheLand(game);
    }

    [Scenario]
    public void AFightGoesOnWhenItsTileIsSentAgain()
    {
        using var game = Play.From(Saves.Midgame).OpenMap();
        game.Lord("Aldric")
            .With(lord => lord.SendMarch(MarchType.Attack, Play.TileOf(game.Home), lord.Detach(count: 100)));
        // The march needs time to arrive, so the scenario waits for the battle itself and not for
        // a fixed time.
        game.WaitUntil(() => MapBattleManager.Instance.Battles.Count > 0, 300).Wait(1);
        // Keeps the object itself: the last check passes if a march still owns this very attacker,
        // and fails if the fight was rebuilt with a new one.
        var attacker = MapBattleManager.Instance.Battles[0].Attacker!;

        // Shifts the view a little, which keeps the castle in sight while the watched area
        // changes.
        game.LookAtTile(game.Home + new Vector2(5, 1)).Wait(1);

        Assert.True(game.MapTile(game.Home).uiBattlePlate.Node.Active);
        Assert.Contains(MarchManager.Instance.Marches, march => march.CollisionHelper == attacker);
    }

    [Scenario]
    public void AWonderKeepsItsYardClearWhileItIsLaidOut()
    {
        using var game = Play.From(Saves.NewPlayer);
        // The fog around the centre is lifted first, so the wonder and its surroundings are
        // uncovered when the view arrives.
        var wonder = game.LiftFog(Kingdom.Home.Centre, radius: 8);
        game.LookAtTile(wonder);
        Assert.Equal(25, Map.usedTiles.Count(tile => Map.IsNearMiniWonder(tile.gridPosition) && !tile.IsEmpty));
        game.LookAtTile(game.Home);
        // With the view back at home the wonder is no longer laid out, and even its own tile stops
        // counting as near it.
        Assert.False(Map.IsNearMiniWonder(wonder));
    }

    [Scenario]
    public void TheSearchFindsTheNearestOutsideTheFog()
    {
        using var game = Play.From(Saves.NewPlayer).OpenMap();
        // The results come nearest first, so the first one must equal the nearest monster found by
        // the test's own search. The other kingdom yields null, not an empty list.
        var monsters = Map.GetAllResourcesOfType(MapResourceType.Monster, 0, 0)!;
        Assert.Equal(game.Nearest(SiteKind.Monster), monsters[0].GridPosition);
        Assert.All(monsters, monster => Assert.InRange(monster.DistanceToPlayer, 1, 13));
        Assert.Null(Map.GetAllResourcesOfType(MapResourceType.Monster, 0, Kingdom.Neighbour.Id));
        Assert.Null(Map.GetNearestResourceOfType(MapResourceType.Monster, level: 99));

        MapResourceType[] kinds = [.. Enum.GetValues<MapResourceType>()];
        // A kind without results gives null, which is turned into an empty list before the kinds
        // are joined into one set.
        var found = kinds.SelectMany(kind => Map.GetAllResourcesOfType(kind, 0, 0) ?? []).ToHashSet();
        // Checks both directions: a visible gathering field must be in the results, and a fogged
        // one must not.
        Assert.All(
            Map.usedTiles.Where(tile => tile.CacheResource is GatherPointCacheResource),
            tile => Assert.Equal(tile.IsVisible, found.Contains(tile.CacheResource!))
        );
    }

    [Scenario]
    public void AVillageGivesItsGiftOnce()
    {
        using var game = Play.From(Saves.NewPlayer);
        var village = game.Nearest(SiteKind.Village);
        Assert.True(game.LookAtTile(village).MapTile(village).villageGiftHolder.Node.Active);

        // The second tap comes after the gift was taken, and a third follows a trip to the city; a
        // single helpVillage request may result from all three.
        game.TapMapTile(village).ShouldShow("VillageCollectedRewardTitle").Wait(5).TapMapTile(village);
        game.Tap("City").Wait(1).ShouldAgreeWithServer().TapMapTile(village).Wait(1);
        Assert.False(game.MapTile(village).villageGiftHolder.Node.Active);
        Assert.Single(game.Sent("helpVillage"));
    }

    [Scenario]
    public void AVillageThatAScoutHasPassedGivesItsGiftBeforeHeArrives()
    {
        using var game = Play.From(Saves.NewPlayer).OpenMap();
        var fog = game.OnServer(FogArea.SeenBy);
        // Picks the first village near the castle that the server still counts as fogged, and
        // throws if there is none.
        var village = game.OnServer(player =>
            player
                .World.Land.Near(player.Profile.Castle, 40)
                .Where(site => site.Kind == SiteKind.Village && !fog.Shows(site.Tile))
                .Select(site => Play.GridOf(site.Tile))
                .First()
        );
        // Aims eight times as far in the same direction, so the explorer passes the village long
        // before he arrives. A village 3 tiles east and 1 north gives a target 24 east and 8
        // north.
        var beyond = Play.TileOf(game.Home + (village - game.Home) * 8);
        GameManager.Instance.StartExplore(beyond.Cell.Id, March.Type.Explore);
        game.LookAtTile(village).WaitUntil(() => game.MapTile(village).IsVisible, 120);

        game.Wait(2).TapMapTile(village).ShouldShow("VillageCollectedRewardTitle");
        // The march is still exploring, which proves that the gift did not wait for its end.
        Assert.Equal(March.Type.Explore, GameManager.Instance.PlayerMarchesInfo.Single().MarchType);
    }

    [Scenario]
    public void TheFogItemOpensTheNearestFoggedCellEvenBeforeTheMapWasSeen()
    {
        using var game = Play.From(Saves.Midgame).OpenMap();
        // Noted before the restart, so the zone the item opens can be compared with the one that
        // was next in line.
        var zone = MapHelper.GetNextZoneToClear();
        game.Server.With(player => player.Get<Inventory>().Give(FogItem));
        // Starts the client afresh and logs in again, so it learns of the new item, and the item
        // is used from the inventory before the map is opened.
        GameManager.Instance.ReInitGame();
        game.LogIn().Tap("Items").Tap("ItemsTabOther").Wait(1);

        ((ItemClearFogOnMapZone)Game.Instance.Items.GetItem(FogItem)!).HandleOnUseItem();
        game.WaitUntil(() => MapHelper.ClearedZones.Contains(zone), 5, "the fog to lift");
        // Has to be counted at the moment the fog lifts: the holes grow from nearly nothing to
        // 0.3, and two seconds later no small one is left.
        var hidden = Map.MapParent.GetAllInChildren<TileFogMask>().Count(mask => mask.Node.LocalScale.X < 0.1f);
        game.Wait(2).ShouldNotShow("Inventory").ShouldAgreeWithServer();

        Assert.True(hidden > 0, "The holes open one by one");
        // A zone is 8 tiles wide, so its origin plus 4 is the middle.
        Assert.Equal(MapHelper.GetZoneOriginFromZoneId(zone) + new Vector2(4), Map.CurrentGridReferencePoint);
        Assert.Equal(zone, game.Sent("useItem").Single().Int("zoneId"));
        Assert.All(
            Map.MapParent.GetAllInChildren<TileFogMask>(),
            mask => Assert.Equal(0.3f, mask.Node.LocalScale.X, 0.001f)
        );
    }

    [Scenario]
    public void TheFogItemPassesOverWhatAnExplorerHasClearedMeanwhile()
    {
        using var game = Play.From(Saves.Midgame).OpenMap();
        var zone = MapHelper.GetNextZoneToClear();
        // Clears the zone on the server, and the item is used straight after with no wait in
        // between. The request must name another zone and the server must not refuse it.
        game.Server.With(player => player.Get<ClearedFog>().Clear(Cell.FromId(zone)));

        ((ItemClearFogOnMapZone)Game.Instance.Items.GetItem(FogItem)!).HandleOnUseItem();
        game.Wait(3).ShouldNotShow("ServerNoFogThere").ShouldAgreeWithServer();

        Assert.NotEqual(zone, game.Sent("useItem").Single().Int("zoneId"));
    }

    [Scenario]
    public void FogShowsOnlyWhileSomeIsInSight()
    {
        using var game = Play.From(Saves.NewPlayer).OpenMap();
        // One differing pixel is enough here: with fog in sight, switching it off has to change
        // the picture.
        Assert.NotEqual(WithoutFog(), Pixels());
        var home = MapHelper.GridToCell(game.Home);
        // Uncovers the 8 by 8 cells around home, the upper ends being excluded. After that,
        // switching the fog off must change nothing.
        foreach (var cell in CellSubscriptionManager.CellsBetween(home + new Vector2(-4, 4), home + new Vector2(4, -4)))
            MapHelper.RevealFogZone(MapHelper.GetCellId(cell), revealedByMarch: false);
        Assert.Equal(WithoutFog(), Pixels());

        static SKColor[] WithoutFog()
        {
            foreach (var fog in Map.FogOfWarObjects)
                fog.Active = false;
            var pixels = Pixels();
            // Active again before the second picture is taken, which would otherwise have no fog
            // to show.
            foreach (var fog in Map.FogOfWarObjects)
                fog.Active = true;
            return pixels;
        }

        static SKColor[] Pixels()
        {
            using var picture = Renderer.Snapshot(108);
            using var bitmap = SKBitmap.FromImage(picture);
            return bitmap.Pixels;
        }
    }

    [Scenario]
    public void TheGuideShowsTheFogAndNoOneGoesToAnUnknownKingdom()
    {
        using var game = Play.From(Saves.NewPlayer).OpenMap();
        Map.GoToFogSmooth();
        game.Wait(3);
        Assert.True(MapHelper.ZoneHasFullFog(MapHelper.GridToCell(Map.CurrentGridReferencePoint), Kingdom.Home.Id));
        // Returns home first, so that the last check can tell a refused jump from one that moved
        // the view.
        game.Tap("Home").Wait(1);

        GameManager.Instance.GoToMapCoordinates(10, 10, 77);
        game.Wait(1).ShouldShow("TeleportToNonExistentKingdomErrorMessage");
        Assert.Equal(game.Home, Map.CurrentGridReferencePoint);
    }

    [Scenario]
    public void TheCloseViewCatchesUpAfterItWasHidden()
    {
        using var game = Play.From(Saves.NewPlayer).OpenMap();
        var field = game.Nearest(SiteKind.Field);
        // The field is removed while the other zoom level is active, so the close view must pick
        // up the change on its return.
        MapManager.Instance.CurrentZoomLevel = MapZoomLevel.LEVEL_2;
        game.Server.With(player => player.World.Land.Remove(Play.TileOf(field)));
        game.Wait(1);

        MapManager.Instance.CurrentZoomLevel = MapZoomLevel.LEVEL_1;
        ShouldMirrorTheLand(game.OpenMap());
    }

    /// <summary>
    /// Compares which laid out tiles are occupied with the server's land. The tiles are listed
    /// once, so both results share one order; ID 0 means an empty tile. What stands on a tile is
    /// not compared.
    /// </summary>
    private static void ShouldMirrorTheLand(Play game)
    {
        var tiles = Map.usedTiles.ToList();
        Assert.Equal(
            game.OnServer(player =>
                tiles.ConvertAll(tile => player.World.Land.At(Play.TileOf(tile.gridPosition)) != null)
            ),
            tiles.ConvertAll(tile => tile.ID != 0)
        );
    }
}
