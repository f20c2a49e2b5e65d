/*
 * Checks how windows, screens, modals and toasts cover one another, close, and give way to what
 * lies beneath. UIWindow keeps a history with the city view at its root, ScreenManager shows
 * screens above the windows under a shared overlay, and modals lie on top with a blocking canvas.
 * Scenarios open things by direct calls or taps, let time pass so that transitions can end, then
 * step back with Escape or a button. The helpers Window and Screen build plain content that is
 * hidden until a scenario shows it.
 */
using Zund.LocalServer.Heroes;

namespace Zund.Client.Tests.UI;

public class NavigationTests
{
    /// <summary>
    /// Read anew through GameManager.Instance at each use, since each scenario starts a game of its
    /// own and a stored reference could belong to an earlier one.
    /// </summary>
    private static ScreenManager Screens => GameManager.Instance.ScreenManager;
    private static Node City => GameManager.Instance.uiWindows.cityView;

    [Scenario]
    public void EscapeClosesOneThingAtATimeAndOnlyThenAsksToQuit()
    {
        using var game = Play.From(Saves.NewPlayer);
        UIWindow.Show(Window("Old window"));
        Screens.Show(Screen("Named screen"));
        GameManager.Instance.ShowGeneralModal("A modal", "", "");
        game.Wait(1);
        // The screen's overlay and the modal's blocking canvas are separate, and both must be up
        // while the two are open together.
        Assert.Equal((1, true), (Screens.overlay.Alpha, UIManager.Instance.BlockingCanvasRef.Active));

        game.Escape().Wait(1).ShouldNotShow("A modal").ShouldShow("Named screen");
        game.Escape().Wait(1).ShouldNotShow("Named screen").ShouldShow("Old window");
        // Closing the last window only returns to the city. The question about quitting has to
        // wait for an Escape with nothing left to close.
        game.Escape().Wait(1).ShouldNotShow("Old window").ShouldNotShow("CloseGameTitlePopUp");
        Assert.Equal(
            (0, false, true),
            (Screens.overlay.Alpha, UIManager.Instance.BlockingCanvasRef.Active, City.Active)
        );

        game.Escape().Tap("Ok");
        Assert.True(Stage.QuitRequested);
    }

    [Scenario]
    public void TheHistoryReordersRevisitedWindowsAndUnwindsToTheRoot()
    {
        using var game = Play.From(Saves.NewPlayer);
        var (a, b, c) = (Window("a"), Window("b"), Window("c"));
        UIWindow.Show(a);
        UIWindow.Show(b);
        UIWindow.Show(a);
        game.Frames(2);
        // Showing a again takes it out of the history instead of listing it twice, so only the
        // city and b lie behind it.
        Assert.Equal([City, b], UIWindow.History);
        Assert.Equal((true, false), (a.Active, b.Active));

        // A window shown this way does not put the one before it, a, into the history, so going
        // back from c leads to b.
        UIWindow.ShowWithCustomBack(c, customBack: null);
        UIWindow.GoBack();
        Assert.Same(b, UIWindow.current);
        // Showing null cleanly means the root: the city comes up and the windows are hidden.
        UIWindow.ShowClean(null);
        Assert.Equal((true, false, false, false), (City.Active, a.Active, b.Active, c.Active));

        UIWindow.Show(a);
        // Unlike ShowClean(null), this drops the city from the history too, so b stands alone with
        // nothing to go back to.
        UIWindow.ForceShowClean(b);
        game.Frames(2);
        Assert.Equal((b, 0), (UIWindow.current, UIWindow.History.Count));
        Assert.Equal((false, false, true), (City.Active, a.Active, b.Active));
    }

    [Scenario]
    public void AWindowThatClosesAsAnotherOpensOverTheRestIsHidden()
    {
        using var game = Play.From(Saves.NewPlayer);
        var (a, b, c) = (Window("a"), Window("b"), Window("c"));
        UIWindow.Show(a);
        UIWindow.Show(b);
        // No frame passes between these calls, so b is still on its way out when c opens. Leaving
        // the launcher window visible must spare a, but not keep b alive.
        UIWindow.GoBack();
        UIWindow.Show(c, hideLauncherWindow: false);
        game.Frames(2);
        Assert.Equal((true, false, true), (a.Active, b.Active, c.Active));
    }

    [Scenario]
    public void GoingBackToTheRootReopensAPendingTilePopup()
    {
        using var game = Play.From(Saves.NewPlayer);
        // The popup starts hidden and is reachable only through the active tile's modalButton,
        // which is where the queued action has to find it.
        var popup = GameManager.Instance.uiLayers.Modals.AddHidden("Tile popup");
        (GameManager.Instance.activeKingdomTile = Node.With<WorldTile>()).modalButton.view = popup;
        UIWindow.Show(Window("details"));
        // The queued action runs once the last window has closed, so it must be set before the
        // Escape.
        GameManager.Instance.ExecuteAfterHideAll = GameManager.QueueAction.OpenTilePopup;
        game.Escape().Wait(1);
        Assert.True(popup.Active);
    }

    [Scenario]
    public void AModalShownTwiceNeedsOneHide()
    {
        using var game = Play.From(Saves.NewPlayer);
        GameManager.Instance.ShowGeneralModal("Twice", "", "");
        GameManager.Instance.ShowGeneralModal("Twice", "", "");
        game.Tap("Ok").Frames(2);
        // Showing the same modal again must not count as a second opening, or the blocking canvas
        // would stay up after the single Ok and swallow input.
        Assert.False(UIModal.Instance.IsModalOpen.Value || UIManager.Instance.BlockingCanvasRef.Active);
    }

    [Scenario]
    public void AQuestionRunsItsActionOnceAndOnOkOnly()
    {
        using var game = Play.From(Saves.NewPlayer);
        var runs = 0;
        // Cancel leaves runs at 0. Second's own action opens Third from inside the answer, so
        // closing Second must not take Third along; Third's Ok then makes runs 1.
        UIGeneralModalWithConfirmation.Ask("First", "", () => runs++);
        game.Tap("Cancel").Wait(1);
        UIGeneralModalWithConfirmation.Ask(
            "Second",
            "",
            () => UIGeneralModalWithConfirmation.Ask("Third", "", () => runs++)
        );
        game.Tap("Ok").Wait(1).ShouldShow("Third").Tap("Ok").Wait(1);
        Assert.Equal(1, runs);

        var popup = UIWindowGeneralPopup.ShowGeneral(() => runs++, null, "Fourth", "");
        // The position is kept because the button may be gone by the second tap. Both taps land on
        // the same spot, and the second must not run the action again, so runs goes from 1 to 2
        // only.
        var ok = game.Wait(1).Find("Ok").Widget.ScreenRect.Center;
        game.TapAt(ok).TapAt(ok).Wait(1);
        Assert.Equal((2, false), (runs, popup.IsAlive()));
    }

    [Scenario]
    public void ACoveredScreenReturnsOverItsOverlay()
    {
        using var game = Play.From(Saves.NewPlayer);
        var (first, second) = (Screen("First"), Screen("Second"));
        Screens.Show(first);
        // Asked for while First is still opening, Second is not taken up. The same call after the
        // wait works and covers First.
        Screens.Show(second);
        game.Wait(1).ShouldShow("First").ShouldNotShow("Second");

        Screens.Show(second);
        game.Wait(1).ShouldNotShow("First").Escape().Wait(1).ShouldShow("First");
        Assert.Equal(1, Screens.overlay.Alpha);

        // This forgets the covered screens, so one Escape leaves no current screen, whereas the
        // plain Show above came back to First.
        Screens.HideAllAndShow(second);
        game.Wait(1).Escape().Wait(1);
        Assert.Null(Screens.Current);
        Assert.Contains("'Nowhere'", Assert.Throws<KeyNotFoundException>(() => Screens.Show("Nowhere")).Message);
    }

    [Scenario]
    public void ToastsTakeTurnsAndARefusalGoesFirst()
    {
        using var game = Play.From(Saves.NewPlayer);
        // The cast gives the collection expression a type, which foreach needs.
        foreach (var news in (string[])["First news", "Second news", "Third news"])
            UINotification.Instance.ShowReceived(news);
        // The refusal overtakes the two waiting toasts but does not cut short the one on show:
        // First news at 2 seconds, the refusal at 3.5, Second news at 6.5.
        UINotification.Instance.ShowFailure();
        game.Wait(2).ShouldShow("First news").ShouldNotShow("PleaseTryAgainLater");
        game.Wait(1.5).ShouldNotShow("First news").ShouldShow("PleaseTryAgainLater");
        game.Wait(3).ShouldNotShow("PleaseTryAgainLater").ShouldShow("Second news");
    }

    [Scenario]
    public void AToastMakesWayForAButtonThatAppearsUnderIt()
    {
        // The log-in's last news comes after some seconds.
        using var game = Play.From(Saves.NewPlayer).Wait(8);
        UINotification.Instance.Show("Construction Complete", "Castle Level 2", "construction_icon");
        game.Wait(0.8).Server.With(player => player.GrantXp(100));
        // Both must be visible at the same moment, or the comparison of their rectangles below
        // would prove nothing.
        game.WaitUntil(() => game.Shows("A New Level!")).Wait(0.8).ShouldShow("Castle Level 2", "Continue");

        var toast = UINotification.Instance.Node.GetInChildren<UINotificationItem>()!.Node.Widget.ScreenRect;
        Assert.False(toast.Overlaps(game.Find<Button>("Continue").Widget.ScreenRect));
    }

    [Scenario]
    public void FramesAllocateLittleWhileAToastShows()
    {
        // The log-in's last news comes after some seconds.
        using var game = Play.From(Saves.NewPlayer).Wait(8);
        UINotification.Instance.Show("Construction Complete", "Castle Level 2", "construction_icon");
        game.Wait(0.5);
        // Measured after the toast has been built, so that only running frames count. The limit is
        // 1500 bytes a frame, 90,000 over 60 frames, on this thread alone.
        var before = GC.GetAllocatedBytesForCurrentThread();
        game.Frames(60);
        Assert.InRange(GC.GetAllocatedBytesForCurrentThread() - before, 0, 60 * 1500);
    }

    [Scenario]
    public void ANoticeThatReplacesAnotherKeepsItsText()
    {
        using var game = Play.From(Saves.NewPlayer);
        GameManager.Instance.ShowGeneralModal("First", "", "Old news", hideExisting: true);
        game.ShouldShow("Old news");
        // The first notice is replaced without having been closed by the player. Its removal must
        // neither leave the old text behind nor wipe the new one.
        GameManager.Instance.ShowGeneralModal("Second", "", "Fresh news", hideExisting: true);
        game.Wait(1).ShouldShow("Second", "Fresh news").ShouldNotShow("Old news");
    }

    [Scenario]
    public void AScreenStepsAsideForItsWindowButNotForASwitchOfView()
    {
        using var game = Play.From(Saves.NewPlayer).Tap("Items").Wait(1);
        UIWindow.Show(Window("A window"));
        game.Wait(1).ShouldNotShow("Inventory").ShouldShow("A window");
        // Closing the window brings back the screen it was opened from, without asking for it
        // again.
        game.Escape().Wait(1).ShouldShow("Inventory").ShouldNotShow("A window");

        // Switching the view is no window opening, so the Inventory stays in front and the
        // kingdom's Coordinates appear once it is closed.
        GameManager.Instance.OpenKingdomView();
        game.Wait(1).ShouldShow("Inventory").Tap("Close").Wait(1).ShouldShow("Coordinates");
    }

    [Scenario]
    public void ADragOverAWindowOrAScreenLeavesTheCityWhereItIs()
    {
        using var game = Play.From(Saves.Midgame).Wait(1);
        var before = CameraManager.instance.LookAtPoint;
        foreach (var opener in new[] { "Items", "MoreButton" })
        {
            // A fling would carry the camera on after release, so the point is compared only after
            // the Escape and a further second.
            game.Tap(opener).Wait(1).Drag(new Vector2(500, 900), new Vector2(800, 1300), fling: true);
            game.Escape().Wait(1).ShouldShow("HudBuild");
            Assert.Equal(before, CameraManager.instance.LookAtPoint);
        }
    }

    [Scenario]
    public void TheSceneChangesOnceBehindTheCurtainWhichThenGoes()
    {
        using var game = Play.From(Saves.NewPlayer);
        var holder = UIManager.Instance.WindowsContainer;
        List<float> opacities = [];
        // The callback notes how opaque the curtain is at the moment of the change. A single entry
        // near 1 shows that the change ran once and out of sight.
        UIManager.Instance.ShowSceneEnteringWindow(() => opacities.Add(holder.Children[^1].Require<Panel>().Alpha));
        game.Wait(2);
        Assert.Equal(1, Assert.Single(opacities), 0.05f);
        Assert.Null(holder.GetInChildren<SceneEnteringWindowScript>());
    }

    [Scenario]
    public void AScreenThatSteppedAsideStaysThereUntilItIsAskedFor()
    {
        using var game = Play.From(Saves.NewPlayer).Tap("Items").Wait(1);
        UIWindow.Show(Window("A window"));
        game.Wait(1);
        Screens.Show(Screen("Another screen"));
        // Escape closes only the other screen. The Inventory that had stepped aside for the window
        // stays away, and the overlay must let input through to the window again.
        game.Wait(1).Escape().Wait(1).ShouldNotShow("Inventory").ShouldShow("A window");
        Assert.False(Screens.overlay.BlocksInput);

        Screens.Show("Inventory");
        game.Wait(1).ShouldShow("Inventory").Tap("Close").Wait(1).ShouldNotShow("Inventory").ShouldShow("A window");
    }

    [Scenario]
    public void TheModalThatIsLeftKeepsItsOverlay()
    {
        using var game = Play.From(Saves.NewPlayer).Tap("Items").Wait(1);
        GameManager.Instance.ShowGeneralModal("Lower", "", "");
        game.Wait(1);
        UIGeneralModalWithConfirmation.Ask("Upper", "", () => { });
        game.Tap("Cancel").Wait(1).ShouldShow("Lower");

        // This point lies near the upper right corner, outside the dialog. The hit must find
        // Lower's overlay, which could have gone along with Upper's.
        Assert.NotNull(HitTest.At(new Vector2(1000, 1850))!.GetInParents<UIModalOverlay>());
        game.Tap("Ok").Tap("Close").Wait(1).ShouldNotShow("Inventory");
    }

    [Scenario]
    public void ACounterMovesWhileRisesKeepComing()
    {
        using var game = Play.Blank();
        var counter = new Node().Add(new ResourceCounter(ResourcesTypes.FOOD, "food_l"));
        game.Show(counter);
        for (var second = 1u; second <= 3; second++)
        {
            counter.CountTo(second * 100);
            game.Wait(1);
        }
        // New targets of 100, 200 and 300 arrive one second apart, faster than the counter
        // finishes. After three seconds it must have reached 200, not be stuck starting over, and
        // two quiet seconds bring it to 300.
        Assert.Equal("200", counter.Text);
        game.Wait(2);
        Assert.Equal("300", counter.Text);
    }

    /// <summary>
    /// Stays hidden until it is passed to UIWindow.Show, and its back button takes the same GoBack
    /// path the history tests call directly.
    /// </summary>
    private static Node Window(string title) =>
        GameManager
            .Instance.uiLayers.Windows.AddHidden(title)
            .With(Theme.Screen(Theme.Title(text: title), UIWindow.GoBack));

    /// <summary>
    /// Gives the screen its manager before adding it under that manager's node, and leaves showing
    /// it to the caller.
    /// </summary>
    private static BaseScreen Screen(string title)
    {
        var screen = new Node(title).Add(new PlainScreen(title));
        screen.Initialize(Screens, isCopy: false);
        return Screens.Node.AddChild(screen);
    }

    private sealed class PlainScreen(string title) : SimpleTweenScreen
    {
        protected override Node Build() => Theme.DialogBox(Theme.Title(text: title), Close);
    }

    [Scenario]
    public void ScreensThatOthersLookUpRegisterThemselves()
    {
        using var game = Play.From(Saves.Midgame);
        // None of these is closed in between, so each opens over the one before it. The instance
        // shown has to be the very one that ServiceLocator hands to other code.
        Check<UIWindowInventory>();
        Check<UIWindowGoldShop>();
        Check<UIWindowTavern>();
        Check<UIWindowBuildersHut>();

        void Check<T>()
            where T : BaseScreen
        {
            var screen = GameManager.Instance.ScreenManager.Show<T>();
            game.Wait(1);
            Assert.Same(screen, ServiceLocator.Get<T>());
        }
    }
}
