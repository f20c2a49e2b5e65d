namespace Zund.Harness;

internal sealed partial class RandomPlayer
{
    private static bool IsOnMap =>
        GameManager.Instance is { IsLoggedIn: true, isKingdomViewActive: true }
        && MapController.HasInstance
        && ScreenList.Showing().Count == 0;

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
