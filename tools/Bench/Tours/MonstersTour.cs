/*
 * Makes one trip over the kingdom map, through the search, the popups of a monster, a rune site
 * and a wonder, the titles and the zoom, and back to the city. Popup puts a made-up site into the
 * client's cell cache, finds the tile that holds it and shows the popup for that tile. A tap on
 * Close follows each popup, so that the next stop starts from the open map.
 */
using System.Numerics;
using System.Text.Json.Nodes;

namespace Zund.Bench;

internal sealed class MonstersTour : Tour
{
    private static CellSubscriptionManager Cells => CellSubscriptionManager.Instance;

    protected override Stop[][] Own =>
        [
            [
                Tap("Kingdom"),
                Tap("Search"),
                Tap("Close"),
                Popup(Constants.MODAL_MAP_BANDIT_ATTACK, json => new MonsterCacheResource(json)),
                Tap("Close"),
                Popup(Constants.MODAL_MAP_RUNES, json => new RuneCacheResource(json)),
                Tap("Close"),
                Popup(Constants.MODAL_MAP_WONDER, json => new WonderCacheResource(json)),
                Tap("Close"),
                new("Titles", () => UIWindow.Show(Manager.uiWindows.uiWonderView)),
                Tap("Close"),
                Tap("Zoom"),
                Tap("City"),
            ],
        ];

    /// <summary>
    /// No such site need be in sight, and somebody could slay a monster under its popup. So the map is told of one that
    /// the server does not know.
    /// </summary>
    private static Stop Popup(string screen, Func<JsonNode, MapCacheResource> read)
    {
        // Shared by the lambdas below: Seek sets it and Tile compares with it. Each call of Popup
        // has its own, so the three popups do not mix up their sites.
        MapCacheResource? site = null;
        return new(
            screen,
            () =>
            {
                // Set before the screen is shown, since Show is given only the screen's name and
                // not the tile.
                Manager.activeKingdomTile = Tile();
                Manager.ScreenManager.Show(screen);
            }
        )
        {
            CanOpen = () => Tile() != null,
            Seek = () =>
            {
                // The tile must be empty and its cell known to the subscriptions; First throws if
                // no used tile is both.
                var place = MapController.Instance.usedTiles.First(tile =>
                    tile.IsEmpty && Cells.Knows(tile.gridPosition)
                );
                // Each run of Seek reads a new site, and Tile looks for the latest one from then
                // on.
                Cells.AddMapCacheResource(site = read(Site(place.gridPosition)));
            },
        };

        // Searches the used tiles afresh on each call, so it does not hold on to a tile that has
        // come to show another place.
        WorldTile? Tile() => MapController.Instance.usedTiles.FirstOrDefault(tile => tile.CacheResource == site);
    }

    /// <summary>
    /// One set of fields serves the readers of all three kinds of site. The coordinates lose any
    /// fraction, so 12.7 becomes 12.
    /// </summary>
    private static JsonObject Site(Vector2 place) =>
        new()
        {
            ["x"] = (int)place.X,
            ["y"] = (int)place.Y,
            ["level"] = 1,
            ["type"] = 9,
            ["bonus"] = 1,
            ["status"] = "contested",
        };
}
