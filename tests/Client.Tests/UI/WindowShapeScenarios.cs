/*
 * Plays through the game while the window changes shape and checks that input, layout and progress
 * survive. The longer scenarios get a function from Resizing and call it before nearly every step,
 * so that each step meets a new shape, and end by comparing the client with the server. The others
 * set one shape and look at what lies beside a page, how clouds and trees are drawn, or how much
 * of the map is loaded.
 */
using Zund.LocalServer;

namespace Zund.Client.Tests.UI;

/// <summary>The game fills a window of any shape, which may change at any moment.</summary>
public class WindowShapeScenarios
{
    private static readonly (int Width, int Height)[] Wide = [(1600, 900), (1024, 768), (2560, 1080)];
    private static readonly (int Width, int Height)[] Tall = [(900, 2100), (900, 1600), (400, 1060)];

    /// <summary>Each call gives the window the next shape of its kind.</summary>
    private static Func<Play> Resizing(Play game, bool wide)
    {
        // The counter lives in the returned function, so each scenario starts at the first shape.
        // With three shapes, the fourth call gives the first again.
        var turn = 0;
        return () =>
        {
            var shapes = wide ? Wide : Tall;
            var (width, height) = shapes[turn++ % shapes.Length];
            return game.Resize(width, height);
        };
    }

    [Scenarios]
    [InlineData(true)]
    [InlineData(false)]
    public void TheTutorialLeadsOnThroughEveryResize(bool wide)
    {
        using var game = Play.From(Saves.Tutorial);
        var resize = Resizing(game, wide);
        var last = "";
        game.FollowTutorial(beforeTap: () =>
        {
            // The callback runs before each tap, and a step may need several. Comparing with the
            // last step resizes once per step instead of once per tap.
            if (last != game.TutorialStep)
                resize();
            last = game.TutorialStep;
        });
        Assert.Null(game.Flow);
        // A second barracks would mean that a resize had made the tutorial repeat its building
        // step.
        Assert.Single(CityManager.instance.GetBuildingsOfType(BuildingsTypes.BARRACKS));
        game.DismissLevelUps().ShouldAgreeWithServer();
    }

    [Scenarios]
    [InlineData(true)]
    [InlineData(false)]
    public void AHuntGoesOnThroughEveryResize(bool wide)
    {
        using var game = Play.From(Saves.NewPlayer);
        var resize = Resizing(game, wide);
        resize().OpenMap();
        resize().Tap("Search").Tap("Find Monster").Wait(0.5);
        resize().Tap("SearchMapGo").Wait(3);
        // The place is kept now because the later steps need it to find the monster and, after the
        // battle, to see its tile empty.
        var lair = UISearchMapPopup.Instance!.LastSearchedResource!.GridPosition;
        Assert.Equal(lair, MapController.Instance.GridPositionUnderView);
        resize().TapMonster(lair);
        resize().Tap("TileAttack");
        resize().SendMarch();
        // The monster is taken before the battle and watched until it fights. Only then does an
        // empty tile mean that it was beaten.
        var monster = resize().LookAtTile(lair).MonsterAt(lair);
        game.WaitUntil(() => monster.MonsterState == MapMonster.State.Battle, 30);
        resize().WaitUntil(() => game.MapTile(lair).IsEmpty, 60);
        resize().Wait(30).DismissLevelUps().ShouldAgreeWithServer();
    }

    [Scenarios]
    [InlineData(true)]
    [InlineData(false)]
    public void AnUpgradeGoesOnThroughEveryResize(bool wide)
    {
        using var game = Play.From(Saves.Midgame);
        var resize = Resizing(game, wide);
        resize().TapBuilding(BuildingsTypes.UNIVERSITY);
        resize().Tap("RingUpgrade");
        resize().Tap("Upgrade").Wait(1);
        resize().TapGround().ShouldShow("progress-bar-orange");
        // Leaving the city and returning rebuilds neither a lost nor a doubled upgrade, which the
        // comparison with the server confirms.
        resize().Tap("Switch View").Wait(2);
        resize().Tap("Switch View").Wait(2).ShouldAgreeWithServer();
    }

    [Scenario]
    public void NothingBesideAPageIsInReach()
    {
        using var game = Play.From(Saves.Midgame).Resize(1600, 900);
        // The place is taken while the button is free. Tapping it later by position, not by name,
        // tests what really answers at that spot when a page is open.
        var store = game.Find<Button>("Store").Node.Widget.ScreenRect.Center;
        foreach (var (button, page) in ((string, string)[])[("MoreButton", "Leaderboards"), ("Items", "Inventory")])
        {
            game.Tap(button).Wait(1).ShouldShow(page);
            game.TapAt(store).TapAt(new Vector2(900, 900)).ShouldShow(page).ShouldNotShow("StoreTitle");
            game.Resize(900, 1600).ShouldShow(page).Resize(1600, 900).Escape().ShouldNotShow(page);
        }
    }

    [Scenario]
    public void AClickBesideADialogClosesItHoweverWideTheWindow()
    {
        using var game = Play.From(Saves.Midgame).Resize(1600, 900);
        // Left of the middle of a window 1600 wide, and so outside the dialogs opened below.
        var side = new Vector2(300, 500);
        game.Tap("Items")
            .Tap(Game.Instance.Items.GetItem(11)!.GetTitle())
            .Wait(1)
            .ShouldShow("Amount Field")
            .TapAt(side)
            .Wait(1);
        // One click closes only the topmost dialog. The inventory under it must stay and needs its
        // own Escape.
        game.ShouldNotShow("Amount Field").ShouldShow("Inventory").Escape();
        game.OpenTile(game.Nearest(SiteKind.Castle)).ShouldShow("TileAttack").TapAt(side).Wait(1);
        game.ShouldNotShow("TileAttack");
    }

    [Scenario]
    public void TheHudLooksTheSameBesideAPage()
    {
        using var game = Play.From(Saves.Midgame).Resize(1600, 900);
        OpenAndClose("HudBuild", "world_view_icon");
        game.OpenMap();
        OpenAndClose("Places", "Full Screen", "Search", "kingdom_view_icon");
        game.Tap("City").Wait(1).ShouldNotShow("Places");

        // Checks the same parts twice, with the alliance page open and after it has closed, so a
        // part hidden by either change is noticed.
        void OpenAndClose(params string[] parts) =>
            game.Tap("Alliance").Wait(1).ShouldShow(parts).Escape().Wait(1).ShouldShow(parts);
    }

    [Scenario]
    public void BesideTheSignInFormLiesALandAndNoEmptyCity()
    {
        using var game = Play.From(Saves.NewPlayer).Resize(1600, 900).OpenMore("MoreMenuAccount");
        // Securing an account keeps the player signed in, so his city stays in view. The landscape
        // appears only with the form for another account and must go after the login.
        game.Tap("SecureAccount").Wait(1).ShouldNotShow("splash_west").Tap("Close");
        game.Tap("SignInOtherAccount").Tap("Ok").Resize(1280, 720).ShouldShow("SignInTitle", "splash_west");
        game.Tap("Close").LogIn().ShouldNotShow("splash_west").ShouldRecover();
    }

    [Scenarios]
    [InlineData(2560, 1080)]
    [InlineData(400, 1060)]
    public void TheCloudsReachFromTopToBottomInTheirOwnShape(int width, int height)
    {
        using var game = Play.From(Saves.NewPlayer).Resize(width, height);
        TransitionAnimationController.Instance.ChangeView();
        // The short wait catches the clouds during the change of view. This check also keeps the
        // loop below from passing on an empty set.
        game.Wait(0.2).ShouldShow("transition_clouds");
        var images = TransitionAnimationController.Instance.Node.GetAllInChildren<Image>();
        foreach (var cloud in images.Where(image => image.SpriteName == "transition_clouds"))
        {
            var area = cloud.Node.Widget.ScreenRect;
            Assert.Equal(Screen.Height, area.Height, 1f);
            // The picture keeps the ratio 1150 to 1920 in any window: at a height of 1080 it is
            // about 647 wide.
            Assert.Equal(1150f / 1920, area.Width / area.Height, 0.01f);
        }
    }

    [Scenario]
    public void TheMapKeepsLoadedWhatTheWindowShows()
    {
        using var game = Play.From(Saves.NewPlayer).OpenMap().Wait(1);
        // The counts in the first, tall shape are the measure for the rest. The wide window must
        // load two to four times as much, and going back must release it, with some slack for the
        // cells.
        var (tiles, cells) = (MapController.Instance.usedTiles.Count, SubscribedCells);
        game.Resize(1600, 900).Wait(2);
        Assert.InRange(MapController.Instance.usedTiles.Count, 2 * tiles, 4 * tiles);
        Assert.InRange(SubscribedCells, 2 * cells, 4 * cells);
        game.Resize(900, 1600).Wait(2);
        Assert.Equal(tiles, MapController.Instance.usedTiles.Count);
        Assert.InRange(SubscribedCells, cells, 1.5 * cells);
    }

    [Scenario]
    public void TreesAtTheSidesOfAWideMapStandLikeThoseInItsMiddle()
    {
        using var game = Play.From(Saves.Maxed).Resize(2560, 1080);
        game.LookAtTile(game.Home, zoom: 114);
        var view = MapController.Instance.MapCamera.Node.Forward;
        var trees = MapController.Instance.MapParent.GetAllInChildren<ForestGroup>().ToList();
        // Assert.All passes on an empty list, so this makes sure that there is a forest to test.
        Assert.True(trees.Count > 100);
        Assert.All(
            trees.Select(group => group.Node.GetInChildren<Quad>()!.Node),
            picture =>
            {
                // A dot product of zero means a right angle. If both edges of a picture are at
                // right angles to the camera's line of sight, it lies parallel to the screen,
                // wherever it stands on the map.
                foreach (var side in (Vector3[])[Vector3.UnitX, Vector3.UnitY])
                    Assert.Equal(0, Vector3.Dot(picture.LocalToWorld(side) - picture.Position, view), 0.01);
            }
        );
    }

    private static int SubscribedCells => CellSubscriptionManager.Instance.subscribedCells.Count;
}
