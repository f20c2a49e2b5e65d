/*
 * Plays a saved game in which routes answer with status 500, or over a slow link, and checks that
 * popups on the map neither repeat an order nor lose track of what happened. Scenarios tap through
 * the screens, count the requests sent on a route and compare the client with the server. An
 * intercept stays in force until it is set to null, so each retry comes after that reset. The
 * request counts run over the whole scenario and so include the refused attempt.
 */
using Zund.LocalServer;
using Zund.LocalServer.Items;

namespace Zund.Client.Tests.MapScreens;

/// <summary>The tiles' screens while replies are late or refused, and the player is impatient.</summary>
public sealed class SlowTileScenarios
{
    private static GameManager Manager => GameManager.Instance;
    private static Vector2 InView => MapController.Instance.GridPositionUnderView;

    [Scenario]
    public void ASearchSurvivesARefusalAndBeingClosedAndItsMonsterIsAttackedOnce()
    {
        using var game = Play.From(Saves.Midgame);
        game.Server.Intercept = (route, _) => route.EndsWith("getMonster") ? new Reply(500) : null;
        game.SearchMap(MapResourceType.Monster, level: 9).ShouldShow("SearchMapNotFound");

        game.Server.Intercept = null;
        game.OnSlowLink().TapTwice("SearchMapGo").Escape().Wait(4).ShouldNotShow("SearchMapGo");
        // Two requests are the refused search and a single one for the double tap. The popup was
        // closed before the slow reply came, so the view must still be on the home castle.
        Assert.Equal((2, game.Home), (game.Sent("getMonster").Count, InView));

        game.SearchMap(MapResourceType.Monster, level: 10).Wait(3);
        var found = UISearchMapPopup.Instance!.LastSearchedResource!;
        // Level 10 rather than 9 shows that the popup holds the answer to this search and not that
        // of the one closed before.
        Assert.Equal(10, found.Level);
        game.TapMonster(found.GridPosition).TapTwice("TileAttack").SendMarch().Wait(4);
        Assert.Single(game.Sent("startMarch"));
        game.Wait(120).DismissLevelUps().ShouldAgreeWithServer();
    }

    [Scenario]
    public void AnOrderGoesToThePlaceThatItsPopupSpeaksOfWhereverTheMapHasMoved()
    {
        using var game = Play.From(Saves.Midgame);
        var rival = game.CastleOf("Aldric");
        var explorers = new Exploration(game.NearestFog());
        game.OpenTile(rival);
        var view = InView;

        // The map follows a player's first explorers, whose news may come late.
        MarchManager.centerOnNextExploreMarch = true;
        Manager.StartExplore(explorers.ZoneId, March.Type.Explore);
        // Waiting for a visible march and then two seconds more gives a late centring the time to
        // happen. With the rival's popup open, the view must not have moved.
        game.WaitUntil(() => MarchManager.Instance.Marches.Any(march => march.VisibleOnMap)).Wait(2);
        Assert.Equal(view, InView);

        // Sixty tiles on each axis take the view well away from the rival, so an order that read
        // its target from the map's position would miss.
        MapController.Instance.CenterGridPosition(game.Home + new Vector2(60, 60), smooth: false);
        game.Wait(1).Tap("TileAttack").Wait(1).SendMarch(10).Wait(3);
        // Exploring uses the startMarch route as well, so the attack is taken as the last request
        // and not as a single one.
        var order = game.Sent("startMarch").Last();
        Assert.Equal(rival, new Vector2(order.Int("finishCoordinateX"), order.Int("finishCoordinateY")));
    }

    [Scenario]
    public void ACastlesPopupKnowsAtOnceWhoseAllyItsOwnerIsAndThatHeHasLeft()
    {
        const int randomTeleport = 503;
        using var game = Play.From(Saves.Midgame);
        var brenna = game.Lord("Brenna");
        game.OpenTile(game.CastleOf("Brenna")).ShouldShow("TileReinforce").ShouldNotShow("TileAttack");

        // The popup is not reopened from here on: its buttons have to change because of what
        // Brenna does on the server.
        brenna.Asks("city.allianceHandler.leave");
        game.Wait(1).ShouldShow("TileAttack").ShouldNotShow("TileReinforce");

        brenna.With(player => player.Get<Inventory>().Give(randomTeleport));
        // The item is given beforehand so that there is one to use. Her castle then leaves the
        // tile, and the open popup may no longer offer what needs its owner.
        brenna.Asks("city.cityHandler.useItem", new { id = $"{randomTeleport}" });
        game.Wait(1).ShouldNotShow("TileAttack").ShouldNotShow("TileMessage");
    }

    [Scenario]
    public void GatherersAreRecalledOnceAndStayIfThatIsRefused()
    {
        using var game = Play.From(Saves.Midgame);
        var field = game.Nearest(SiteKind.Field);
        game.OnSlowLink().Occupy(field);
        game.Server.Intercept = (route, _) => route.EndsWith("goHome") ? new Reply(500) : null;
        // A refused recall must leave the gathering in the client's list, which the next line
        // checks before the retry.
        game.OpenTile(field).Tap("Recall").Wait(2).ShouldShow("Please try again").Wait(4);
        Assert.Single(Manager.PlayerGatheringsInfo);

        game.Server.Intercept = null;
        game.OpenTile(field).TapTwice("Recall").Wait(60).ShouldAgreeWithServer();
        // One refused request and one for the double tap; a second tap that got through would make
        // three.
        Assert.Equal(2, game.Sent("goHome").Count);
        Assert.Empty(Manager.PlayerGatheringsInfo);
    }

    [Scenario]
    public void ACaravanLeavesOnceAndARefusedOneCostsNothing()
    {
        using var game = Play.From(Saves.Midgame);
        var ally = game.CastleOf("Brenna");
        game.OnSlowLink().Server.Intercept = (route, _) => route.EndsWith("startMarch") ? new Reply(500) : null;
        game.OpenTile(ally).Tap("TileSendResources").Type("Amount wood", "1000");
        // Comparing with the server straight after the refusal shows that the client has not kept
        // the 1000 wood deducted.
        game.Tap("TradeSend").Wait(2).ShouldShow("Please try again").Wait(4).ShouldAgreeWithServer();

        // The page is still open, with what was loaded.
        game.Server.Intercept = null;
        // Nothing is typed again, so this sends the amounts left on the page. Escape closes it
        // while the slow reply is still out.
        game.TapTwice("TradeSend").Escape().Wait(4).ShouldAgreeWithServer();
        Assert.Equal(2, game.Sent("startMarch").Count);
    }

    [Scenario]
    public void ABookmarkIsSavedAndDeletedOnceAndOutlivesALogInInMidRequest()
    {
        using var game = Play.From(Saves.Midgame);
        var field = game.Nearest(SiteKind.Field);
        game.OnSlowLink().OpenTile(game.Home).Tap("Bookmark").Type("Name", "Home").TapTwice("BookmarkSave").Wait(6);
        Assert.Single(game.Sent("bookmarkHandler.save"));

        game.OpenTile(field).Tap("Bookmark").Type("Name", "Mine").Tap("BookmarkSave");
        // No wait separates the save from the new start, so its reply is still outstanding. The
        // list must nevertheless hold both bookmarks after the log-in, hence 2/10.
        Manager.ReInitGame();
        game.LogIn().Wait(8).OpenMap().Tap("Bookmarks").ShouldShow("All (2/10)");

        game.Server.Intercept = (route, _) => route.EndsWith("delete") ? new Reply(500) : null;
        game.Tap("Delete").Tap("Ok").Wait(2).ShouldShow("Please try again", "All (2/10)").Wait(4);
        game.Server.Intercept = null;
        game.Tap("Delete").TapTwice("Ok").Escape().Wait(4).ShouldAgreeWithServer();
        // Two requests are the refused delete and one for the double tap; of the two bookmarks one
        // is left.
        Assert.Equal((2, 1), (game.Sent("bookmarkHandler.delete").Count, game.SavedBookmarks.Count));
    }

    [Scenario]
    public void ALogInUnderAPopupASearchOrTheFullScreenLeavesAWholeHud()
    {
        using var game = Play.From(Saves.Midgame);
        var field = game.Nearest(SiteKind.Field);
        game.Occupy(field).OnSlowLink();
        // Each action leaves the map in a different condition for the log-in to interrupt: an open
        // popup, a search awaiting its reply, a hidden HUD or a view sent elsewhere.
        Action[] states =
        [
            () => game.OpenTile(field),
            () => game.Tap("Search").Tap("SearchMapGo"),
            () => game.Tap("Full Screen"),
            () => game.Tap("Coordinates").Type("X Coordinate", "100").Type("Y Coordinate", "200").Press(Key.Enter),
        ];

        // All rounds share one game, so anything that a log-in fails to restore also carries over
        // into the next round.
        foreach (var enter in states)
        {
            game.OpenMap();
            enter();
            Manager.ReInitGame();
            game.LogIn().Wait(6).ShouldShow("Items").OpenMap().Tap("Places").Tap("PlacesCastle");
            // Reaching the castle through the Places buttons shows that the HUD works again, and
            // not merely that it is drawn.
            Assert.Equal(game.Home, InView);
        }
    }
}
