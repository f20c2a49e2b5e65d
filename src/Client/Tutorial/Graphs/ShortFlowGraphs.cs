/*
 * Builds the same lesson for two flows, training and research: an offer, the opening of the
 * building, a guided walk along the cues, and the close. The public Write supplies what differs,
 * namely the timer that marks the goal and the cues, while the private one writes the states into
 * the flow's own machine. The last state switches the flow off, and TutorialGraph watches for that
 * to end the lesson.
 */
using static tovo.Tutorial.Sights;
using static Zund.Engine.Script;

namespace tovo.Tutorial;

/// <summary>The lessons for a beginner who comes back to barracks or a university that he has never used.</summary>
public static class ShortFlowGraphs
{
    /// <summary>
    /// Its name is part of two look-ups, the window node "Economy" to choose the tree and "Economy
    /// Tree" to find a research in it.
    /// </summary>
    private const ResearchTypes.Category FirstTree = ResearchTypes.Category.Economy;

    private static Node? FirstResearch => InWindow($"{FirstTree} Tree")?.GetInChildren<UIResearchItem>();

    public static void Write(UIOnboardingHolder holder)
    {
        Write(
            holder,
            holder.train,
            () => Game.Instance.TrainTimer != null,
            new("OnboardingOpenBarracks", () => BubbleOver(BuildingsTypes.BARRACKS)),
            new("OnboardingTrain", () => OnScreen("Train"))
        );
        Write(
            holder,
            holder.research,
            () => Game.Instance.ResearchTimer != null,
            new("OnboardingOpenUniversity", () => BubbleOver(BuildingsTypes.UNIVERSITY)),
            new("OnboardingChooseTree", () => InWindow($"{FirstTree}")),
            new("OnboardingChooseResearch", () => FirstResearch),
            new("OnboardingResearch", () => OnScreen("Research"))
        );
    }

    private static void Write(UIOnboardingHolder holder, UIOnboarding flow, Func<bool> goal, params Cue[] cues)
    {
        var graph = flow.fsm;
        var card = new Node("Lesson").Hidden().Add(new LessonCard($"Onboarding{flow.Node.Name}Lesson")).In(flow);
        // The card stays hidden until this state shows it, and only its Accept button leads on
        // from here.
        graph
            .State(
                "Offer",
                Showing(card),
                new GA_Tutorial { stepNumber = 1, stepName = "Offer" },
                new NGUIUIButtonOnClickEvent { gameObject = () => card.Accept, sendEvent = "Accepted" }
            )
            .On("Accepted", "Open");
        graph.Step(
            "Open",
            new OpenOnboardingBuilding { onboardingTrain = holder.train, onboardingResearch = holder.research }
        );
        // When Lead finishes, the flow runs on into "Started". When it sends Lost, "Started" is
        // skipped, so step 3 is not reported though the flow still completes.
        graph
            .Step("Start", new GA_Tutorial { stepNumber = 2, stepName = "Start" }, new Lead(flow.Spotlight, goal, cues))
            .On(Lead.Lost, "Complete");
        graph.Step("Started", new GA_Tutorial { stepNumber = 3, stepName = "Started" });
        graph.State("Complete", new OnboardingCompleted(), Do(() => flow.SetActive(false)));
    }
}
