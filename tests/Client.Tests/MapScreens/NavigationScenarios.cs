/*
 * Covers the ways in which a player finds and revisits places: bookmarks, typed coordinates,
 * shared links, the menu of places, full screen and zooming. A scenario usually triggers a jump
 * through the interface and then compares the grid position under the view with the expected one,
 * converting from tiles through Play.GridOf. What is saved or refused is checked against the
 * server as well as in the client's own state. The fading HUD and the zoom control are driven more
 * directly, by calling the menu's handlers or by building a camera of their own on a blank stage.
 */
using Zund.LocalServer;
using Zund.LocalServer.Items;

namespace Zund.Client.Tests.MapScreens;

public sealed class NavigationScenarios
{
    /// <summary>
    /// Evaluated at each use, so it gives the view's position after the latest jump.
    /// </summary>
    private static Vector2 InView => MapController.Instance.GridPositionUnderView;
    private static UIKingdomViewTopMenu Menu => GameManager.Instance.uiScripts.uiKingdomViewTopMenu;

    [Scenario]
    public void ABookmarkIsMadeListedEditedVisitedAndDeleted()
    {
        using var game = Play.From(Saves.Midgame);
        var (field, rival) = (game.Nearest(SiteKind.Field), game.CastleOf("Aldric"));
        // The link breaks as a name is typed.
        game.OpenTile(field).Tap("Bookmark").Type("Name", "Mi").LogInAgain().OpenMap();
        // The full count shows that nothing of the name typed before the link broke has carried
        // over.
        game.OpenTile(rival).Tap("Bookmark").ShouldShow("Characters left: 12/12");
        // The leading space counts against the length, 12 - 3 = 9, but is not part of the name
        // that is saved. Two letters are too few to save, and the four typed next make it valid.
        game.Type("Name", " Al").ShouldShow("Characters left: 9/12", "mark_x");
        Assert.False(game.Find<Button>("BookmarkSave").Interactable);
        game.Type("dric").Tap("Enemy").Tap("BookmarkSave").ShouldShow("BookmarkSavedSuccess");
        game.AddBookmark(field, "Mine").OpenTile(field);
        // A tile that is already bookmarked does not offer to be bookmarked again.
        Assert.DoesNotContain(
            GameManager.Instance.ScreenManager.Current!.Node.GetAllInChildren<Button>(),
            button => button.Node.Name == "Bookmark"
        );
        game.Escape().Wait(8);

        game.Tap("Bookmarks").ShouldShow("All (2/10)");
        Assert.True(game.Find("Mine").Widget.ScreenRect.Y > game.Find("Aldric").Widget.ScreenRect.Y);
        game.Tap("Friend")
            .ShouldShow("NoBookmarksOfThisTypeNotice")
            .Tap("Enemy")
            .Tap("Edit")
            .ShouldShow("EditBookmarkPopupTitle");
        // The list behind the window has a Friend button too, so the tap is aimed at the one
        // within the window.
        game.Wait(0.5)
            .Tap(GameManager.Instance.uiModals.bookmarksModal.Node.Subtree().First(node => node.Name == "Friend"));
        // The list still shows enemies only, so turning its one enemy into a friend leaves it
        // empty.
        game.Tap("BookmarkSave").ShouldShow("NoBookmarksOfThisTypeNotice").Wait(4);
        Assert.Equal(
            ("Aldric", 2, 1),
            game.SavedBookmarks.Select(place => (place.Name, place.Avatar, place.Slot)).Last()
        );

        game.Tap("Friend").Frames(2).Tap("Visit").Wait(0.5);
        Assert.Equal(rival, InView);
        game.Tap("Bookmarks").Tap("Delete").Tap("Ok").ShouldShow("All (1/10)").ShouldAgreeWithServer();
        // A client started anew must still list the bookmark that was not deleted.
        game.Relaunch(again => again.LogIn().OpenMap().Tap("Bookmarks").ShouldShow("Mine"));
    }

    [Scenario]
    public void ARefusedBookmarkIsNotKeptAndAFullListOffersSlots()
    {
        using var game = Play.From(Saves.Midgame);
        // Only the server knows that no slot is left. The client still sends the request and has
        // to cope with the refusal.
        game.Server.With(player => player.Get<BookmarkSlots>().Capacity = 0);
        game.AddBookmark(game.Home, "Home").ShouldShow("ServerBookmarksFull");
        Assert.Empty(Game.Instance.Bookmarks);
        // The window keeps the typed name, so the player need not enter it again.
        Assert.Equal("Home", game.Find<TextField>("Name").Text);

        // Now the client itself knows that there is no room, so it offers more slots instead of
        // the form.
        Game.Instance.BookmarksCapacity = 0;
        game.Escape()
            .OpenTile(game.Home)
            .Tap("Bookmark")
            .ShouldShow("NoBookmarkItemAvailableInformation")
            .Tap("Ok")
            .ShouldShow("BookmarkSlots");
    }

    [Scenario]
    public void TypedCoordinatesAreCheckedAndGoneTo()
    {
        using var game = Play.From(Saves.NewPlayer);
        // X ends at 511, so 600 is replaced by that limit. Y is still empty, which is why going
        // there is refused.
        game.OpenMap()
            .Tap("Coordinates")
            .Type("X Coordinate", "600")
            .Tap("CoordinatesGo")
            .ShouldShow("511", "EnterValidCoordinates");
        game.Type("Y Coordinate", "-2001").ShouldShow("1023").Type("Kingdom Number", "5").Tap("CoordinatesGo");
        game.ShouldShow("TeleportToNonExistentKingdomErrorMessage").Escape();
        // Neither failed attempt may have moved the view.
        Assert.Equal(game.Home, InView);

        // Enter does the same as the button, and with no kingdom typed the jump stays in kingdom
        // 1.
        game.Tap("Coordinates").Type("X Coordinate", "100").Type("Y Coordinate", "200").Press(Key.Enter);
        game.ShouldShow("S: 1   X: 100   Y: 200").Wait(2.5).ShouldNotShow("S: 1");
        Assert.Equal(Play.GridOf(Kingdom.Home.At(100, 200)), InView);
    }

    [Scenario]
    public void ASharedTileIsALinkThatLeadsBackToIt()
    {
        using var game = Play.From(Saves.NewPlayer);
        var (field, link) = (game.Nearest(SiteKind.Field), new Node("Message").Add<ChatCoordinates>());
        game.OpenTile(field).Tap("Share").Wait(0.5).Tap("City").Wait(1);
        // In turn: a part missing, an unknown kingdom, a letter for a number, X above 511, Y above
        // 1023 and a negative X.
        foreach (var broken in (string[])["#1:100", "#9:1:1", "#1:x:5", "#1:512:5", "#1:5:1024", "#1:-2:5"])
        {
            // A valid link is set first, so the broken one has to take the validity away and not
            // just leave it unset.
            link.Set("#1:10:10");
            link.Set(broken);
            Assert.False(link.IsValidFront, broken);
        }

        // Sharing the tile put its link on the clipboard, from where it is pasted into the chat.
        game.OpenChat().Tap("Chat Input").Press(Key.Paste).Press(Key.Enter).Wait(1);
        var messages = GameManager.Instance.uiLayers.Chat.Node.GetAllInChildren<ChatCoordinates>();
        game.Tap(messages.Single(message => message.IsValidFront).Node).Wait(1).ShouldNotShow("Chat Input");
        Assert.Equal(field, InView);

        var button = Theme.Button("Ok").Named("Place").In(GameManager.Instance.uiLayers.Overlays.Node).Node;
        var opener = button.Add<UIModalCoordonatesButton>();
        opener.SetCoordinates(new Vector3(1, 1, 1));
        // Set twice on purpose: the second place must replace the first, and one tap must open one
        // window. The third component is the kingdom, shown as F.
        opener.SetCoordinates(new Vector3(30, 40, 2));
        game.Tap("Place").ShouldShow("Coordinates: [F:2 X:30 Y:40]");
        // The window has to work on after the button that opened it is gone.
        button.Destroy();
        game.Tap("CoordinatesGo").Wait(0.5).ShouldNotShow("CoordinatesCopy");
        Assert.Equal(Play.GridOf(Kingdom.Neighbour.At(30, 40)), InView);
    }

    [Scenario]
    public void AJumpOrASearchLetsGoOfAFollowedMarch()
    {
        using var game = Play.From(Saves.Midgame);
        var (home, field) = (game.Home, game.PutSite(SiteKind.Field, 6, type: 1, distance: 4));
        game.AddBookmark(field, "Quarry").Wait(4);
        // The target is more than 40 grid steps away, so the march is still on its way when both
        // jumps are made.
        game.OpenTile(game.Nearest(SiteKind.Field, site => Vector2.Distance(Play.GridOf(site.Tile), home) > 40))
            .Tap("TileOccupy")
            .SendMarch();
        // Both ways lead to the same field: it is the bookmark and also the level 6 stone that the
        // search finds.
        Action[] jumps = [() => game.Tap("Bookmarks").Tap("Visit"), () => game.SearchMap(MapResourceType.Stone, 6)];

        foreach (var jump in jumps)
        {
            // Tapping the march in the panel makes the view follow it.
            game.Wait(1).Tap(UIManager.Instance.Node.GetInChildren<MarchPanelItem>()!.Node).Wait(2);
            Assert.NotNull(GameManager.Instance.LastSelectedMarch);
            jump();
            game.Wait(2);
            // Checked two seconds after the jump, as a view that still followed the march would
            // have been drawn away by then.
            Assert.Equal(field, InView);
        }
    }

    [Scenario]
    public void TheMenuJumpsToNotablePlaces()
    {
        using var game = Play.From(Saves.NewPlayer);
        Game.Instance.GameEvents = [];
        game.OpenMap().Tap("Places").ShouldNotShow("PlacesEnemyKingdom");
        // The first landmark is appended once more because a tap after the last one starts over
        // from the beginning.
        foreach (var landmark in Game.KingdomLandmarks.Append(Game.KingdomLandmarks[0]))
            game.Tap("PlacesLandmarks")
                .ShouldShow(landmark.Name!, $"X: {landmark.DisplayCoordinates.X}   Y: {landmark.DisplayCoordinates.Y}");
        game.Tap("PlacesWarZone").ShouldShow("S: 1   X: 256   Y: 512");
        Assert.Equal(Play.GridOf(Kingdom.Home.Centre), InView);

        // The event names both kingdoms. The player's own is 1, so the menu has to lead to 2.
        Game.Instance.GameEvents = [new KvKGameEvent(JsonNode.Parse("""{"kingdoms": [1, 2]}"""))];
        game.Tap("Places").Tap("PlacesEnemyKingdom");
        Assert.Equal(Play.GridOf(Kingdom.Neighbour.Centre), InView);

        // With several missions listed, the way home is shown as high as the menu.
        game.Tap("Places");
        var home = game.Find("Home").Widget.ScreenRect;
        var menu = game.Find("PlacesLandmarks").Parent!;
        // Tests a point 20 pixels past the home button's top edge, which must belong to the menu
        // and not to the map.
        Assert.True(HitTest.At(home.Center with { Y = home.Top - 20 })!.IsWithin(menu));
        game.Tap("PlacesCastle");
        Assert.Equal(game.Home, InView);
        // Escape closes the menu alone and must not go on to ask about leaving the game.
        game.Tap("Places").Escape().ShouldNotShow("PlacesCastle").ShouldNotShow("CloseGameTitlePopUp");
    }

    [Scenario]
    public void TheFullScreenHidesTheHudUntilAnythingNeedsIt()
    {
        using var game = Play.From(Saves.NewPlayer);
        game.OpenMap();
        // The button and Escape both end the full screen, and each is tried from a fresh start.
        Action[] ways = [() => game.Tap("Full Screen"), () => game.Escape()];
        foreach (var back in ways)
        {
            game.Tap("Full Screen")
                .Wait(0.5)
                .ShouldNotShow("Items")
                .ShouldNotShow("Places")
                .ShouldShow("fullscreen_off_button");
            back();
            game.Wait(0.5).ShouldShow("Items", "Places", "fullscreen_on_button");
        }

        // Coming back from the background ends the full screen without a tap.
        game.Tap("Full Screen").Wait(0.5).Minimise(TimeSpan.FromSeconds(2)).Wait(2).ShouldShow("Items").OpenMap();
        // Opening a tile and entering the city must bring the HUD back as well, so that Items can
        // be tapped there.
        game.Tap("Full Screen")
            .Wait(0.5)
            .OpenTile(game.Home)
            .Tap("TileEnterCity")
            .Wait(1)
            .Tap("Items")
            .ShouldShow("Close");
    }

    [Scenario]
    public void TheInterfaceCanFadeByItselfAfterADrag()
    {
        using var game = Play.From(Saves.NewPlayer);
        game.OpenMap();
        Menu.OnStopDragKingdomScrollView();
        // The HUD fades between 2.5 and 3.5 seconds after the drag has stopped.
        game.Wait(2.5).ShouldShow("Items").Wait(1).ShouldNotShow("Items");
        Menu.OnStopDragKingdomScrollView();
        // A new drag cancels the fade that the stop before it had set going.
        Menu.OnDragStartedKingdomScrollView();
        game.Wait(5).ShouldShow("Items");
        // After a manual override the end of a drag no longer starts a fade.
        Menu.ManualOverride();
        Menu.OnStopDragKingdomScrollView();
        game.Wait(5).ShouldShow("Items");
    }

    [Scenario]
    public void AZoomControlKeepsThePointUnderThePointer()
    {
        using var game = Play.Blank();
        var camera = new Node("Camera", Stage.Root).Add(new Camera { Orthographic = true, OrthographicSize = 10 });
        camera.Node.Add(new UIZoomControl(camera, min: 4, max: 20));
        // The world point under the pointer is noted before zooming, for comparison afterwards.
        var (pointer, seen) = (new Vector2(200, 300), camera.ScreenToWorld(new Vector2(200, 300), 0));

        game.Wheel(pointer, 1);
        // One notch takes the size from 10 to 11.25, well within the limits of 4 and 20.
        Assert.Equal(11.25f, camera.OrthographicSize);
        Assert.True(Vector3.Distance(seen, camera.ScreenToWorld(pointer, 0)) < 0.001f);
        game.Pinch(Screen.Size / 2, 100, 800);
        // Spreading the fingers from 100 to 800 is an eightfold zoom. It would take 11.25 to about
        // 1.4, so the size stops at the minimum of 4.
        Assert.Equal(4, camera.OrthographicSize);

        var before = camera.Node.Position;
        game.Drag(pointer, pointer + new Vector2(480, 0));
        // At size 4 the view is 8 units high, so on a screen 1920 pixels high 480 pixels make 2
        // units. The camera moves against the drag, hence the minus sign.
        Assert.Equal(-2, camera.Node.Position.X - before.X, tolerance: 0.3);
    }
}
