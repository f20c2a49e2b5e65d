using static Zund.Engine.Script;

namespace tovo.Tutorial;

/// <summary>
/// What meets a player after a log-in: his first steps, or else the choice of a side, and while he is a beginner a short
/// lesson or an arrow at his next quest.
/// </summary>
public static class TutorialGraph
{
    public const string Disabled = "Disabled";
    public const string StartTutorial = "Start Tutorial";
    public const string GuideRecommendedQuest = "Guide Recommended Quest";
    public const string StartGame = "Start Game";
    public const string BrokenOff = "Broken Off";

    /// <summary>For a player who needs no guidance any more.</summary>
    public const string ChooseSide = "Choose Side";

    private static UIManager Hud => UIManager.Instance;
    private static UIOnboardingHolder Holder => GameManager.Instance.uiScripts.uiOnboardingHolder;

    private static bool IsQuestInSight =>
        GameManager.Instance.ScreenManager.GetActiveWindows() == 0
        && Sights.RecommendedQuest is { } quest
        && HitTest.Reaches(quest);

    private static bool IsTrainingDue =>
        GameManager.isOnboardingTrainAvailable
        && !UIOnboarding.IsCompleted(UIOnboarding.TrainFlow)
        && UIOnboarding.HasResourcesTrain();

    private static bool IsResearchDue =>
        GameManager.isOnboardingResearchAvailable
        && !UIOnboarding.IsCompleted(UIOnboarding.ResearchFlow)
        && UIOnboarding.HasResourcesResearch();

    public static void Write(StateMachine graph)
    {
        graph.State(Disabled, Do(Hud.ForceCloseTutorial));

        graph.State(StartTutorial, Do(TakeOver)).Then("First Steps");
        graph.State("First Steps", Running(() => Holder.onboardingTutorial)).On("Closed", "Finish");

        AskForSide(graph, ChooseSide, then: "Idle");
        AskForSide(graph, GuideRecommendedQuest, then: "Lesson Due?");
        graph
            .Step("Lesson Due?", If(() => IsTrainingDue, "Train"), If(() => IsResearchDue, "Research"))
            .On("Train", "Training Lesson")
            .On("Research", "Research Lesson");
        graph.Step("Missions Appear", After(1));
        // The store's promotion opens at about this time, and the arrow must not be spent behind it.
        graph.Step("Way Is Clear", Until(() => IsQuestInSight && Hud.CanShowGuideArrow));
        graph
            .Step(
                "Point At Quest",
                Do(() => Hud.AddRepeatingGuideArrow(Sights.RecommendedQuest!)),
                // A press of the quest itself leaves it in sight: pointing at it again would hide the next step.
                Until(() => !IsQuestInSight && QuestHelper.Instance.QuestGuide == null, "Covered"),
                After(5, "Seen")
            )
            .On("Covered", "Missions Appear")
            .On("Seen", "Idle");
        graph.State("Idle");
        graph.State("Training Lesson", Running(() => Holder.train)).On("Closed", "Finish");
        graph.State("Research Lesson", Running(() => Holder.research)).On("Closed", "Finish");

        graph.State("Finish", Do(Finish));
        graph.State(StartGame, Do(HandOver));
        graph.State(BrokenOff, Do(Holder.HideFlows));
    }

    private static void AskForSide(StateMachine graph, string name, string then)
    {
        graph.Step(name, Until(() => !StartSceneManager.Instance.IsSplashShowing));
        graph
            .State($"{name}: Side", Do(GameManager.Instance.CheckUserSide), Until(() => !UISelectPlayerSide.IsShowing))
            .Then(then);
    }

    private static StateAction[] Running(Func<UIOnboarding> flow) =>
        [
            new WatchGameObjectDisable { gameObject = () => flow(), sendEvent = "Closed" },
            Do(() =>
            {
                Hud.IsTutorialActive = true;
                Hud.SetAllBuildingsStatuses();
                flow().SetActive(true);
            }),
        ];

    private static void TakeOver()
    {
        Hud.HideUI(hideMissionPanel: true);
        Holder.SetCurrentOnboarding();
    }

    // A player who quits half-way takes the tutorial up again where he was.
    private static void Finish()
    {
        if (!GameManager.isShuttingDown)
            Hud.ForceCloseTutorial();
    }

    private static void HandOver()
    {
        Hud.IsTutorialActive = false;
        if (Holder.Node.Children.Any(flow => flow.Active && flow.Get<UIOnboarding>() != null))
            SkipOnboarding.CloseOnboarding();
        Hud.SetAllBuildingsStatuses();
        Hud.ShowUI(showMissionPanel: true);
        if (Hud.BuildMenu is { IsOpen: true })
            Hud.GameOverlay.OnBuildMenuOpenAction(true);
        CityManager.instance.CheckIfNewBuildingsAvailable();
    }
}
