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

    /// <summary>The throne lies far off and sealed, and only a king sees all of its screens.</summary>
    private void VisitWonder()
    {
        if (!IsOnMap || GameManager.gameType != GameType.MainGame)
            return;
        var throne = Kingdom.Home.Centre;
        var isCrowned = Chance(0.7) && _game.OnServer(player => player.PeekAlliance() != null);
        Note(isCrowned ? "the server crowns the player" : "the server opens the throne");
        Server.With(player => (isCrowned ? player.SeizeWonder : (Action<Tile>)player.World.OpenWonder)(throne));
        var goal = isCrowned && Chance(0.4) ? _game.CastleOf(OneOf("Aldric", "Corwin")) : _game.Throne;
        if (MapManager.Instance.CurrentZoomLevel != MapZoomLevel.LEVEL_1)
            return;
        MapController.Instance.CenterGridPosition(goal, smooth: false);
        _game.Frames(6, perSecond: 6);
        Tap(Screen.Size / 2, $"the tile at {goal}");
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
