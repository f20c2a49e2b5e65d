/*
 * Walks the bench through the kingdom map's popups in one sequence, entered by the tap on Kingdom
 * and left by the tap on City, with most popups closed before the next opens.
 */
namespace Zund.Bench;

internal sealed class TilesTour : Tour
{
    protected override Stop[][] Own =>
        [
            [
                Tap("Kingdom"),
                Popup<CastleCacheResource>(Constants.MODAL_MAP_INFO),
                Tap("Close"),
                Popup<GatherPointCacheResource>(Constants.MODAL_MAP_RESOURCES),
                Tap("Close"),
                Popup<MapCacheResource>(Constants.MODAL_MAP_EXPLORE),
                Tap("Close"),
                Popup<MapCacheResource>(Constants.MODAL_MAP_TELEPORT),
                Tap("Bookmark"),
                Tap("Close"),
                Tap("Bookmarks"),
                Tap("Close"),
                Tap("Coordinates"),
                Tap("Close"),
                new("Landmark", () => UIModal.Instance.Show(Manager.uiModals.landmarkTileModal)),
                Tap("Close"),
                new("Scout", () => UIModal.Instance.Show(Manager.uiModals.scoutModal)),
                Tap("Close"),
                new("Send resources", () => Scripts.uiSendResources.SetMarch(new AllianceMember(0, "Brenna"))),
                Tap("Close"),
                Tap("City"),
            ],
        ];

    /// <summary>
    /// Makes a tile the active one before showing the screen, as a stop's action, so that the map
    /// is searched only once the walk has reached it.
    /// </summary>
    private static Stop Popup<T>(string screen)
        where T : MapCacheResource =>
        new(
            screen,
            () =>
            {
                var tiles = MapController.Instance.MapParent.GetAllInChildren<WorldTile>();
                // The type must match exactly: a stop for MapCacheResource passes over tiles that
                // hold a subclass, such as CastleCacheResource. First throws when no tile fits, so
                // the stop cannot pass without one.
                Manager.activeKingdomTile = tiles.First(tile => tile.CacheResource?.GetType() == typeof(T));
                Manager.ScreenManager.Show(screen);
            }
        );
}
