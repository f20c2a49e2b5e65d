/*
 * Plays through the onboarding by answering its requests, or leaves it out of the player's initial
 * state. FollowTutorial waits until the flow has ended, a modal is open or AskedFor finds a point
 * to tap, then closes the modal or taps, and starts over. A missing Flow means that the tutorial
 * has ended.
 */
using Zund.LocalServer;
using Player = Zund.LocalServer.Player;

namespace Zund.Harness;

public sealed partial class Play
{
    /// <summary>
    /// Escapes from modals count as moves too.
    /// </summary>
    private const int MostTutorialMoves = 80;

    private bool _hasTutorial;

    /// <summary>The flow that is running.</summary>
    public UIOnboarding? Flow => GameManager.Instance.uiLayers.Tutorial.Node.GetInChildren<UIOnboarding>();

    public string? TutorialStep => Flow?.fsm.Current?.Name;

    /// <summary>Taps whatever the tutorial asks for, until it is over or asks for something in that step.</summary>
    /// <param name="beforeTap">Runs while each request is on the screen.</param>
    public Play FollowTutorial(string? until = null, Action? beforeTap = null)
    {
        for (var moves = 0; moves < MostTutorialMoves; moves++)
        {
            if (!RunUntil(() => Flow == null || UIModal.Instance.HasDisplayedModals || AskedFor() != null, 90))
                throw Failure($"The tutorial asks for nothing in {TutorialStep}");
            if (Flow == null)
                return until == null ? this : throw Failure($"The tutorial ended before {until}");
            // The screen may change during this wait, so the modal and the request are looked up
            // afresh; if both are gone, the loop goes round again.
            Wait(0.7);
            if (UIModal.Instance.HasDisplayedModals)
                Escape();
            else if (AskedFor() is { } point)
            {
                if (TutorialStep == until)
                    return this;
                beforeTap?.Invoke();
                TapAt(point);
            }
        }
        throw Failure($"The tutorial goes round in circles in {TutorialStep}");
    }

    /// <summary>
    /// The order matters: a lesson card comes first, a silent adviser means no request yet, and one
    /// with an active background takes a tap mid-screen. Only then does the spotlight's centre
    /// count, null if nothing is lit.
    /// </summary>
    private Vector2? AskedFor() =>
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
            state.Remove("tutorialTypes");
        }
    }
}
