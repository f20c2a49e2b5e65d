/*
 * Opens the popups of castles, fields, open ground, fog and landmarks on the kingdom map, and
 * takes pictures of the newer and older forms. A tile is found first, then opened through
 * OpenTile, or through OpenOlderPopup with a modal taken from Modals. Some states come from real
 * marches or server calls, others are written straight into the client's data just before the
 * popup opens. Popups are closed with Escape before the map is used again.
 */
using Zund.LocalServer;
using Zund.LocalServer.Bonuses;
using Zund.LocalServer.Marches;

namespace Zund.Harness;

[WithoutOpener(typeof(KingdomTileGatheringWindow), typeof(ForestTileDetailsWindow), typeof(UIExploreModal))]
internal static class TilesGallery
{
    private static UIModals Modals => GameManager.Instance.uiModals;

    [Gallery(Saves.Maxed)]
    public static void Castles(Play game)
    {
        var rival = game.CastleOf("Aldric");
        game.OpenTile(game.Home).Picture("Own").Escape();
        game.OpenTile(rival).Picture("Rival").Tap("TileScout").Picture("Scout").Escape();
        game.OpenTile(game.CastleOf("Brenna")).Picture("Ally").Tap("TileSendResources").Wait(0.5);
        // Sets one resource by dragging its slider and another by typing, so both ways of input
        // appear in the picture.
        game.Drag("Slider food", new Vector2(-80, 0))
            .Type("Amount iron", "25000")
            .Press(Key.Enter)
            .Picture("Trade")
            .Escape();

        // The map must be at the rival's tile first, because its cached castle is read and cast
        // below, which fails if the tile isn't loaded.
        game.LookAtTile(rival);
        // The titles are written only into the client's data, so they must be in place before the
        // tile is opened.
        Game.Instance.User.MyWonderTitles = [new(Kingdom.Home.Id, (int)WonderTitleKind.King)];
        ((CastleCacheResource)game.MapTile(rival).CacheResource!).TitleIds =
        [
            new(Kingdom.Neighbour.Id, (int)WonderTitleKind.Fool),
        ];
        game.OpenTile(rival).Picture("Titled").Tap("TileTitles").Picture("Older");
    }

    [Gallery(Saves.Midgame)]
    public static void Fields(Play game)
    {
        var field = game.Nearest(SiteKind.Field);
        game.OpenTile(field).Picture("Free").Tap("Info").Picture("Info").Tap("Ok");
        game.OpenOlderPopup(field, Modals.resourceGatherTileDetails).Picture("OlderFree").Escape();
        // The same field is opened again once the player's troops hold it, to show the occupied
        // form of both popups.
        game.Occupy(field).Wait(40).OpenTile(field).Picture("Mine").Escape();
        game.OpenOlderPopup(field, Modals.resourceGatherTileDetails).Picture("OlderMine").Escape();
        game.OpenTile(game.Nearest(SiteKind.Field, site => site is { Type: Site.GoldField, Level: > 3 }))
            .Picture("Gold")
            .Escape();

        // A level 1 field other than the one the player holds, so that Aldric's 50 troops have a
        // place of their own.
        var poor = game.Nearest(SiteKind.Field, site => site is { Level: 1 } && Play.GridOf(site.Tile) != field);
        game.Lord("Aldric").With(lord => lord.SendMarch(MarchType.Gather, Play.TileOf(poor), lord.Detach(count: 50)));
        // The march was sent on the server, so the popup waits until the client's map shows the
        // field as being gathered.
        game.LookAtTile(poor).WaitUntil(() => game.MapTile(poor).CacheResource is GatheringCacheResource, 300);
        game.OpenTile(poor).Picture("Spared");
    }

    [Gallery(Saves.Midgame)]
    public static void Ground(Play game)
    {
        game.OpenTile(game.NearestGround()).Picture("Teleport").Tap("Teleport").Picture("Question").Escape();
        game.OpenTile(game.NearestFog()).Picture("Explore").Escape();
        game.OpenOlderPopup(game.NearestFog(), Modals.exploreModal).Picture("OlderExplore").Escape();

        // The fog is lifted around the landmark first, as a fogged tile would open the exploring
        // popup instead. The step of 4 below stays within the 8 given here.
        var landmark = game.LiftFog(Play.TileOf(Game.KingdomLandmarks[3].Coordinates), 8);
        game.OpenTile(landmark).Picture("Landmark").Escape();
        game.OpenTile(landmark + new Vector2(0, -4)).Picture("LandmarkLand").Escape();
        game.OpenOlderPopup(landmark, Modals.terrainTileDetails).Picture("OlderTerrain");
        // The alert may be inactive, so the search includes such nodes. Single throws unless there
        // is exactly one.
        Modals
            .terrainTileDetails.Node.GetAllInChildren<UILavaWarningAlert>(includeInactive: true)
            .Single()
            .Init(true, LavaWarningType.OccupiedByLava);
        game.Picture("Lava");
        // The shield is started on the server, then the game is loaded and logged in again so that
        // the client takes it up.
        game.Server.With(player => player.StartBoost(BoostKind.PeaceShield, TimeSpan.FromHours(1)));
        GameManager.Instance.InitGame();
        game.LogIn();
        game.OpenOlderPopup(game.NearestGround(), Modals.forestTileDetails).Picture("OlderForest");
    }

    [Gallery(Saves.Midgame)]
    public static void Navigation(Play game)
    {
        // Pictured before any bookmark exists, so it must stay ahead of the additions below.
        game.OpenMap().Tap("Bookmarks").Picture("NoBookmarks").Escape();
        game.AddBookmark(game.CastleOf("Aldric"), "Aldric's den", "Enemy")
            .AddBookmark(game.CastleOf("Brenna"), "Brenna");
        game.OpenTile(game.Nearest(SiteKind.Field)).Tap("Bookmark").Type("Name", "Rich field").Picture("NewBookmark");
        game.Tap("BookmarkSave").Wait(10).Tap("Bookmarks").Picture("Bookmarks").Escape();
        game.Tap("Coordinates").Type("X Coordinate", "210").Tap("CoordinatesGo").Picture("GoTo").Escape();
        game.Tap("Places").Tap("PlacesLandmarks").Picture("Places").Tap("PlacesCastle").Wait(3);
        game.Tap("Full Screen").Picture("FullScreen").Escape();

        // Filled before it is shown, as no tap on the map has given it coordinates.
        Modals.coordinatesOptionModal.SetInfo(new Vector3(210, 430, 1));
        UIModal.Instance.Show(Modals.coordinatesOptionModal);
        game.Picture("Options");
    }
}
