using Zund.LocalServer;
using Zund.LocalServer.Alliances;
using Zund.LocalServer.Wonders;

namespace Zund.Harness;

internal sealed partial class RandomPlayer
{
    private static bool IsOnMap =>
        GameManager.Instance is { IsLoggedIn: true, isKingdomViewActive: true }
        && MapController.HasInstance
        && ScreenList.Showing().Count == 0;

    // Among all the HUD's controls, the zoom button would come up too seldom.
    private bool TapOnMap() =>
        MapManager.Instance.CurrentZoomLevel == MapZoomLevel.LEVEL_4 ? TapMarker()
        : Chance(0.2) && _game.Shows("Zoom") ? TapControl(_game.Find("Zoom"), "map")
        : TapMapTile();

    /// <summary>The throne lies far off and sealed, only a king sees all of its screens, and orders lie several taps deep.</summary>
    private void TourMap()
    {
        if (GameManager.gameType != GameType.MainGame || !BackOut())
            return;
        if (IsInCity)
            Follow("Kingdom");
        if (!IsOnMap || MapManager.Instance.CurrentZoomLevel != MapZoomLevel.LEVEL_1)
            return;
        var (throne, rival, ally) = (_game.Throne, _game.CastleOf("Aldric"), _game.CastleOf("Corwin"));
        (bool AsKing, Vector2 Tile, string[] Buttons)[] tours =
        [
            (true, throne, ["TileTitles"]),
            (true, throne, ["WonderGarrison"]),
            (true, ally, ["TileTitles", "TileAssignTitle"]),
            (false, throne, ["TileScout"]),
            (false, throne, ["TileRally"]),
            (false, rival, ["TileScout"]),
            (false, rival, ["TileAttack", "New March"]),
            (false, _game.Home, ["Bookmark"]),
        ];
        _curiosity.Try(
            tours,
            tour => $"tour {tour.AsKing} {tour.Tile} {tour.Buttons[0]}",
            tour =>
            {
                HandOverThrone(tour.AsKing);
                MapController.Instance.CenterGridPosition(tour.Tile, smooth: false);
                _game.Frames(6, perSecond: 6);
                Tap(Screen.Size / 2, $"the tile at {tour.Tile}");
                Follow(tour.Buttons);
                return true;
            }
        );
    }

    private void HandOverThrone(bool toPlayer)
    {
        var throne = Kingdom.Home.Centre;
        var id = toPlayer && _game.OnServer(player => player.PeekAlliance() != null) ? _game.PlayerId : _game.Lord("Morgause").Id;
        Note($"the server gives the throne to player {id}");
        Server.InWorld(world => world.GetPlayer(id).SeizeWonder(throne));
    }

    /// <summary>Whether a few presses of Escape have led to the city or the map.</summary>
    private bool BackOut()
    {
        for (var presses = 0; presses < 4 && ScreenList.Showing().Count > 0; presses++)
        {
            Escape();
            _game.Frames(3, perSecond: 6);
        }
        return IsInCity || IsOnMap;
    }

    /// <summary>Taps each of these that shows, and gives it time to open.</summary>
    private void Follow(params string[] buttons)
    {
        foreach (var name in buttons)
        {
            _game.Frames(4, perSecond: 6);
            if (_game.Shows(name) && _game.Find(name).GetInParents<Button>() is { } button)
                TapControl(button.Node, "");
        }
        _game.Frames(6, perSecond: 6);
    }

    private bool TapMarker() =>
        _curiosity.Try(
            MapLevel4ZoomController.Instance.Markers.Values.ToList(),
            marker => $"marker {marker.Node.Require<Quad>().Sprite?.Name}",
            marker =>
            {
                var point = MapLevel4ZoomController.Instance._mapCamera.WorldToScreen(marker.Node.Position).AsVector2();
                if (!Rect.FromCorners(Vector2.Zero, Screen.Size).Contains(point))
                    return false;
                Tap(point, $"the marker at {marker.GridPosition}");
                return true;
            }
        );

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
