namespace Zund.Harness;

// What must hold whatever the player has done.
public sealed partial class Play
{
    private const int MostEscapes = 20;
    private const int MostComparisons = 60;

    /// <summary>Long enough for the watchdog to miss a heartbeat and for a failed log-in to be tried again.</summary>
    private const double RecoverySeconds = 60;

    internal static bool HasLink => LinkObstacle() == null;

    /// <summary>Compares gold, power, resources, items, buildings, troops, researches and timers.</summary>
    /// <param name="inPassing">Leaves out what the player is editing on an open screen.</param>
    public Play ShouldAgreeWithServer(bool inPassing = false)
    {
        List<string> differences = [];
        // A push may be on its way, so a difference counts only if it outlasts the news.
        for (int attempt = 0, calm = 0; calm < 4 && attempt < MostComparisons; attempt++)
        {
            if ((differences = Ledger.Differences(this, ledger => !inPassing || !ledger.IsBeingEdited)).Count == 0)
                return this;
            var (tasks, requests) = (GameManager.Instance.WaitingTasks, RequestCount);
            Frames(10, perSecond: 10);
            if (tasks == 0 && RequestCount == requests)
                calm++;
            if (inPassing && !HasLink)
                return this;
        }
        throw new PlayException(string.Join('\n', differences));
    }

    /// <summary>Waits for a working link, then checks that Escape leads back to a city and a HUD that take taps.</summary>
    public Play ShouldRecover()
    {
        AwaitLink();
        if (QuitQuestion.IsAboveAll)
            Escape();
        FollowTutorial();
        var presses = 0;
        for (; presses < MostEscapes && WayBack() is { } press; presses++)
        {
            // The last Escape met a loader, over which it asks whether to quit.
            if (QuitQuestion.IsAboveAll)
                Escape();
            if (!RunUntil(TakesTaps, Patience))
                throw Failure($"Nothing takes taps on {string.Join(", ", ScreenList.Showing())}");
            ShouldLookRight();
            press();
            Frames(7, perSecond: 10);
        }
        string? obstacle = null;
        if (!RunUntil(() => Flow != null || BeginsMatch() || (obstacle = CityObstacle()) == null, Patience))
            throw Failure(obstacle!);
        // A lesson can begin a while after the log-in, and a match after the queue.
        if (Flow != null || BeginsMatch())
            return ShouldRecover();
        // This also puts down a building that was left lifted or unplaced.
        CameraManager.instance.SetSize(CameraManager.UsualZoom);
        var castle = Building(BuildingsTypes.CASTLE);
        TapBuilding(castle);
        // A passer-by may have taken it, and still be on his way past the gate.
        for (var waited = 0; waited < 5 && CityManager.instance.selectedItem is { IsCharacter: true }; waited++)
            Wait(1).TapBuilding(castle);
        return WaitUntil(() => castle.IsSelected, 1, "the castle to take a tap");

        bool BeginsMatch() => presses == 0 && GameManager.gameType == GameType.BattleRoyale;
    }

    private static string? LinkObstacle() =>
        PomeloManager.Instance.Client is not { IsOpen: true } ? "The link stays down"
        : !NetworkConnectionManager.Instance.HasInternetConnection ? "The network is not seen to be back"
        : StandInView.IsOpen || StartSceneManager.Instance.IsAccountOverlayShowing ? "The sign-in stays"
        : !GameManager.Instance.IsLoggedIn ? "The log-in does not end"
        : NetworkConnectionManager.Instance.IsConnectionProblemOverlayVisible ? "The connection notice stays"
        : null;

    private static string? CityObstacle()
    {
        var (manager, hud) = (GameManager.Instance, UIManager.Instance);
        var build = hud.Node.FindDeep("HudBuild", includeInactive: false);
        return ScreenList.Showing() is [var screen, ..] ? $"Escape does not close {screen}"
            : hud.IsTutorialActive ? "The tutorial counts as running without a flow"
            : AdvisorNotification.Instance is { IsSpeaking: true } ? "The adviser stays"
            : manager.uiComponents.fullScreenPreloader.Node.Active ? "The loader stays"
            : manager.uiComponents.bottomLeftPreloader.on ? "The small loader stays"
            : !manager.isCityViewActive || !GameManager.inCityView ? "The city does not show"
            : hud.CanvasGroup.Alpha < 1 || build == null ? "The HUD stays hidden"
            : ControlOf(build) is { } button && Obstacle(build, button, out _) is { } obstacle ? $"The HUD {obstacle}"
            : !IsWorldInReach() ? $"The city is covered by {HitTest.At(Screen.Size / 2)?.Path}"
            : null;
    }

    /// <summary>False for a screen that is invisible or switched off, or lies under a forgotten cover.</summary>
    private static bool TakesTaps() =>
        Sight
            .All<Button>()
            .Any(button =>
                button is { IsUsable: true, ShowsState: true }
                && (
                    ScreenList.Showing().Count == 0
                    || ScreenList.Open().Any(button.Node.IsWithin)
                    || NativeDialog.Current != null
                    || IsArenaOver
                    || Sight.Matching("Billing Sheet").Count > 0
                )
                && HitTest.Receiver(HitTest.At(button.Widget.ScreenRect.Center)) == button.Node
            );

    private static bool IsWorldInReach() =>
        Enumerable.Range(-4, 9).Any(i => HitTest.At(Screen.Size / 2 + new Vector2(60, 90) * i) == null);

    private void AwaitLink()
    {
        for (var waited = 0.0; LinkObstacle() is { } obstacle; waited += 0.2)
        {
            LeaveSignIn();
            if (waited > RecoverySeconds)
                throw Failure(obstacle);
            if (NativeDialog.Current is { } dialog)
                Tap(dialog.Button);
            Frames(perSecond: 5);
        }
        Frames(10, perSecond: 10);
    }

    /// <summary>What Escape closes although it is no screen.</summary>
    private bool IsOverlaid() =>
        Shows("Billing Sheet")
        || Shows("March Overlay")
        || GameManager.Instance is { isKingdomViewActive: true, uiScripts.uiKingdomViewTopMenu.IsMainUiVisible: false };

    private Action? WayBack() =>
        NativeDialog.Current is { } dialog ? () => Tap(dialog.Button)
        // The answer to a log-out can come after the link was found good.
        : StartSceneManager.Instance.IsAccountOverlayShowing ? AwaitLink
        : WayOutOfArena() is { } leave ? leave
        : ScreenList.Showing().Count > 0 || IsOverlaid() ? () => Input.PressKey(Key.Escape)
        : GameManager.Instance.isKingdomViewActive ? () => Tap("Switch View").Wait(2)
        : null;
}
