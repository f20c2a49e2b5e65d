/*
 * Plays through the tutorial by tapping what it asks for, and sets up towns and log-ins for
 * scenarios about it. FollowTutorial repeats one move: run frames until AskedFor gives a screen
 * point, then tap there or close a modal. AskedFor reads the screen afresh at each call, so no
 * point is kept between moves. GiveIdle changes only the server's town, which LogInAgain then
 * brings to the client.
 */
using Zund.LocalServer;
using Zund.LocalServer.City;
using Player = Zund.LocalServer.Player;

namespace Zund.Harness;

public sealed partial class Play
{
    private const int MostTutorialMoves = 80;

    /// <summary>
    /// From sets it through WithTutorial before it calls StartGame.
    /// </summary>
    private bool _hasTutorial;

    /// <summary>The flow that is running.</summary>
    public UIOnboarding? Flow =>
        GameManager.HasInstance ? GameManager.Instance.uiLayers.Tutorial.Node.GetInChildren<UIOnboarding>() : null;

    public string? TutorialStep => Flow?.fsm.Current?.Name;

    /// <summary>Taps whatever the tutorial asks for, until it is over or asks for something in that step.</summary>
    /// <param name="beforeTap">Runs while each request is on the screen.</param>
    public Play FollowTutorial(string? until = null, Action? beforeTap = null)
    {
        for (var moves = 0; moves < MostTutorialMoves; moves++)
        {
            // The limit is game time: 90 seconds are 2700 frames at 30 a second.
            if (!RunUntil(() => Flow == null || UIModal.Instance.HasDisplayedModals || AskedFor() != null, 90))
                throw Failure($"The tutorial asks for nothing in {TutorialStep}");
            if (Flow == null)
                return until == null ? this : throw Failure($"The tutorial ended before {until}");
            // The screen can change meanwhile, so modals and the request are looked up again; if
            // neither is there, the move passes without a tap.
            Wait(0.7);
            if (UIModal.Instance.HasDisplayedModals)
                Escape();
            else if (AskedFor() is { } point)
            {
                // Checked before beforeTap runs, so the step named by until is left untapped and
                // unreported.
                if (TutorialStep == until)
                    return this;
                beforeTap?.Invoke();
                // It may have changed what is where.
                if (AskedFor() == point)
                    TapAt(point);
            }
        }
        throw Failure($"The tutorial goes round in circles in {TutorialStep}");
    }

    public Play SkipTutorial()
    {
        WaitUntil(() => Flow != null);
        for (var taps = 0; taps < 3; taps++)
        {
            PressAt(new Vector2(540, 1000));
            Input.ReleasePointer();
            Frames(3);
        }
        return Wait(1.5);
    }

    /// <summary>Puts a building into the town, for the next log-in.</summary>
    public Play GiveIdle(BuildingType type)
    {
        Server.With(player => PlaceIdle(player.Get<Town>(), type));
        return this;
    }

    public Play LogInAgain()
    {
        GameManager.Instance.InitGame();
        return LogIn();
    }

    /// <summary>Stands in for a tile of the older city, where the older quest guides begin.</summary>
    public Button ShowTile(Action onTap) =>
        Theme.Button("Build", onTap).Align(Align.Center).In(GameManager.Instance.uiLayers.Hud.Node);

    internal static void PlaceIdle(Town town, BuildingType type)
    {
        // The town must already have a building, since Max throws on an empty sequence.
        var tile = town.Buildings.Keys.Max() + 1;
        // Both coordinates run from 8 to 23, with y changing fastest; if no place has room, the
        // building goes to (8, 8) regardless.
        var places = from x in Enumerable.Range(8, 16) from y in Enumerable.Range(8, 16) select (x, y);
        var plans = places.Select(place => new LocalServer.City.Building(type, 1, place.x, place.y));
        town.Place(tile, plans.FirstOrDefault(plan => town.HasRoom(tile, plan)) ?? plans.First());
    }

    /// <summary>
    /// A lesson card comes first. Without one, the spotlight counts only while the adviser speaks
    /// and her background is hidden.
    /// </summary>
    internal Vector2? AskedFor() =>
        Flow?.Node.GetInChildren<LessonCard>() is { } card ? card.Accept.Node.Widget.ScreenRect.Center
        : AdvisorNotification.Instance is not { IsSpeaking: true } adviser ? null
        : adviser.Node.FindDeep("Adviser Background", includeInactive: false) != null ? Screen.Size / 2
        : Flow?.Spotlight.Lit?.Center;

    private Play WithTutorial(bool hasTutorial)
    {
        _hasTutorial = hasTutorial;
        return this;
    }

    private sealed class NoTutorial : Area
    {
        public override void DescribeInitialState(Player player, JsonObject state)
        {
            state["onboardingType"] = 0;
            state["tutorialTypes"] = new JsonArray();
        }
    }
}
