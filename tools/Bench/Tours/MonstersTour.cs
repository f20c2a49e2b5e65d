using System.Numerics;
using System.Text.Json.Nodes;

namespace Zund.Bench;

internal sealed class MonstersTour : Tour
{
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

    /// <summary>No such site need be in sight, so a tile is lent its record.</summary>
    private static Stop Popup(string screen, Func<JsonNode, MapCacheResource> read) =>
        new(
            screen,
            () =>
            {
                var tile = Manager.activeKingdomTile = MapController.Instance.usedTiles.First(tile => tile.IsEmpty);
                tile.CacheResource = read(Site(tile.gridPosition));
                Manager.ScreenManager.Show(screen);
            }
        );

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
