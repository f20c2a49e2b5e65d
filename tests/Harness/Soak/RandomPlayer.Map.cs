/*
 * Works the kingdom map, by chance and by errand. TapOnMap presses a marker, the zoom button or a
 * tile, depending on the zoom level, while TourMap picks an errand to a wonder, a rune, a landmark
 * or a rival's castle. Errands end in Visit, which goes to the map, centres the tile, taps it and
 * walks through the buttons of its popup. For the errands around a wonder, Throne first settles on
 * the server who holds it.
 */
using Zund.LocalServer;
using Zund.LocalServer.Wonders;

namespace Zund.Harness;

internal sealed partial class RandomPlayer
{
    /// <summary>
    /// Callers go on to use MapController.Instance, so its existence is checked along with the
    /// view's flag.
    /// </summary>
    private static bool IsOnMap =>
        GameManager.Instance is { IsLoggedIn: true, isKingdomViewActive: true }
        && MapController.HasInstance
        && ScreenList.Showing().Count == 0;

    // Among all the HUD's controls, the zoom button would come up too seldom.
    private bool TapOnMap() =>
        MapManager.Instance.CurrentZoomLevel == MapZoomLevel.LEVEL_4 ? TapMarker()
        : Chance(0.2) && _game.Shows("Zoom") ? TapControl(_game.Find("Zoom"), "map")
        : TapMapTile();

    /// <summary>Wonders and landmarks lie far off, only a king sees all of their screens, and runes are rare.</summary>
    private void TourMap() =>
        TakeOneOf(SeeWonder, SeeTitles, SeeGarrison, GrantTitle, ScoutWonder, AttackWonder, SeeRune, SeeLandmark);

    private void SeeWonder() => Visit(Throne(isOwn: Chance(0.5)));

    private void SeeTitles() => Visit(Throne(isOwn: true), "TileTitles");

    private void SeeGarrison() => Visit(Throne(isOwn: true), "WonderGarrison");

    private void ScoutWonder() => Visit(Throne(isOwn: false), "TileScout");

    private void AttackWonder() => Visit(Throne(isOwn: false), OneOf("TileRally", "TileAttack"));

    private void SeeRune() => Visit(Play.TileOf(_game.PutSite(SiteKind.Rune, 1, type: 1)));

    private void SeeLandmark() => Visit(Play.TileOf(OneOf(Game.KingdomLandmarks).Coordinates));

    private void GrantTitle()
    {
        // Called only for its effect: the player has to hold the throne, but the visit goes to a
        // rival's castle.
        Throne(isOwn: true);
        Visit(_game.Lord(OneOf("Aldric", "Corwin")).Summary.Castle, "TileTitles");
    }

    /// <summary>Hands it to the player or to a rival, unless that one has no alliance.</summary>
    private Tile Throne(bool isOwn)
    {
        // With an AllianceId of 0 the throne stays with whoever has it, and the tile is returned
        // all the same, so the visit still takes place.
        var (throne, id) = (Kingdom.Home.Centre, isOwn ? _game.PlayerId : _game.Lord("Morgause").Id);
        Server.InWorld(world =>
        {
            if (world.Summary(id).AllianceId > 0)
                world.GetPlayer(id).SeizeWonder(throne);
        });
        return throne;
    }

    private void Visit(Tile tile, params string[] stops)
    {
        // Switch View leads to the map only from the city; from the map it leads away, and the
        // visit ends here.
        if (!Walk("Switch View") || !IsOnMap || MapManager.Instance.CurrentZoomLevel != MapZoomLevel.LEVEL_1)
            return;
        // Moved at once, not smoothly, because the tap that follows goes to the middle of the
        // screen. With no stops, the visit ends at that tap.
        MapController.Instance.CenterGridPosition(_game.LiftFog(tile), smooth: false);
        TapMiddleOfMap();
        Walk(stops);
    }

    private bool TapMarker() =>
        _curiosity.Try(
            MapLevel4ZoomController.Instance.Markers.Values.ToList(),
            marker => $"marker {marker.Node.Require<Quad>().Sprite?.Name}",
            marker =>
            {
                // Markers have a place in the world, not on the screen. One that falls outside the
                // screen is refused without a press.
                var point = MapLevel4ZoomController.Instance._mapCamera.WorldToScreen(marker.Node.Position).AsVector2();
                if (!Rect.FromCorners(Vector2.Zero, Screen.Size).Contains(point))
                    return false;
                Tap(point, $"the marker at {marker.GridPosition}");
                return true;
            }
        );

    /// <summary>
    /// The kind is made of the resource's type, or fog, and whether the player owns it, so one of
    /// many like tiles stands for the rest.
    /// </summary>
    private bool TapMapTile() =>
        _curiosity.Try(
            MapController.Instance.usedTiles.ToList(),
            tile =>
                $"tile {(tile.IsVisible ? tile.CacheResource?.GetType().Name : "fog")} {tile.CacheResource?.OwnerID == _game.PlayerId}",
            tile =>
            {
                MapController.Instance.CenterGridPosition(tile.gridPosition, smooth: false);
                Tap(Screen.Size / 2, $"{tile.Node.Name} at {tile.gridPosition}");
                return true;
            }
        );
}
