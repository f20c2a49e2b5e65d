/*
 * Carries out whole errands on the kingdom map, from the tile to the last button. UseTheMap gets
 * to the map and picks one: UseTile for a given tile, SearchAndTap for a search,
 * FollowAReportsPlace for a link in a report, or a menu by way of TapInTurn. TapInTurn gives no
 * result, so an errand whose button is missing simply ends early.
 */
using Zund.LocalServer;

namespace Zund.Harness;

// What lies behind a tile's popup takes the right tile and the right button in a row, which chance seldom finds.
internal sealed partial class RandomPlayer
{
    private void UseTheMap()
    {
        if (!IsSignedIn || GameManager.gameType != GameType.MainGame || _game.Flow != null)
            return;
        if (IsInCity)
            TapInTurn("Switch View");
        // Asked again after the switch, which may not have worked. Other zoom levels are left
        // alone, as the errands tap single tiles.
        if (!IsOnMap || MapManager.Instance.CurrentZoomLevel != MapZoomLevel.LEVEL_1)
            return;
        // The bookmarked tile lies 2, 4 or 6 tiles beside the player's home.
        OneOf<Action>(
            () => UseTile(_game.Lord("Brenna").Summary.Castle, "TileSendResources"),
            () => UseTile(_game.Lord("Aldric").Summary.Castle, "TileScout"),
            () => UseTile(Play.TileOf(_game.Home).Offset(_random.Next(1, 4) * 2, 0), "Bookmark", "Name"),
            () => UseTile(Play.TileOf(_game.Home).Offset(0, -30)),
            () => TapInTurn("Bookmarks", OneOf("Edit", "Delete", "Visit", "BookmarksAddSlots")),
            () => TapInTurn("Coordinates"),
            SearchAndTap,
            FollowAReportsPlace
        )();
    }

    private void UseTile(Tile tile, params string[] buttons)
    {
        // Without buttons the fog stays, so the tile 30 away from home can be tapped just as it
        // lies.
        if (buttons.Length > 0)
            _game.LiftFog(tile);
        MapController.Instance.CenterGridPosition(Play.GridOf(tile), smooth: false);
        TapMiddleOfMap();
        TapInTurn(buttons);
        // Typing needs the bookmark dialog. Name was the last button tapped, so the text goes into
        // that field.
        if (!_game.Shows("BookmarkSave"))
            return;
        Input.Type(OneOf("Mill", "Old ford", "[b]x"));
        TapInTurn("BookmarkSave");
    }

    private void SearchAndTap()
    {
        TapInTurn("Search", $"Find {OneOf(MapResourceType.Monster, MapResourceType.Food)}", "SearchMapGo");
        TapMiddleOfMap();
    }

    private void FollowAReportsPlace()
    {
        var location = Play.TileOf(Game.Instance.User.GridPosition).Offset(4, 2);
        // Filed before the mail is opened, so that there is a report whose place can be followed,
        // 4 and 2 tiles off the player's own.
        _game.FileReport(
            "monsterAttack",
            new
            {
                result = "defeat",
                monster = new { level = 7 },
                location,
            }
        );
        TapInTurn("Mail", "ReportsTab", "report_", "Place");
    }

    private void TapMiddleOfMap()
    {
        // Gives the map 1.5 seconds to come to rest before the tap, and the popup half a second
        // after it.
        _game.Frames(9, perSecond: 6);
        Tap(Screen.Size / 2, "the middle of the map");
        _game.Frames(3, perSecond: 6);
    }

    /// <summary>By the beginnings of their names. Stops at the first that is out of reach.</summary>
    private void TapInTurn(params string[] names)
    {
        foreach (var name in names)
        {
            // Gathered anew for each name, since the last tap may have opened another screen. The
            // query is lazy, so PointOn, which may scroll a list, runs only until a control can be
            // reached.
            var controls = Stage
                .Root.GetAllInChildren<Control>()
                .Where(control => control.Node.Name.StartsWith(name, StringComparison.Ordinal));
            if (controls.Select(PointOn).FirstOrDefault(point => point != null) is not { } point)
                return;
            Tap(point, name);
            _game.Frames(4, perSecond: 6);
        }
    }
}
