/*
 * Runs one tutorial flow while its node is shown, and keeps what the flows share. Build gives the
 * node its state machine, the skip by presses and the spotlight. OnEnabled picks, by the node's
 * name, the preference under which OnboardingCompleted later stores the end, and OnDisabled brings
 * back the holders and hides the adviser. The chosen key is static, so a completion counts for
 * whichever flow was shown last.
 */
namespace tovo.Tutorial;

/// <summary>A flow, which runs its machine from the start whenever its node is shown. The node's name says which it is.</summary>
public sealed class UIOnboarding : View
{
    public const string MainFlow = "Onboarding Tutorial";
    public const string TrainFlow = "Train";
    public const string ResearchFlow = "Research";
    public const string StepKey = "OnBoardingStep";

    private static readonly Dictionary<string, string> CompletedKeys = new()
    {
        [MainFlow] = "onboardingCompleted",
        [TrainFlow] = "onboardingTrainCompleted",
        [ResearchFlow] = "onboardingResearchCompleted",
    };

    /// <summary>The preference that marks the flow shown last as completed.</summary>
    public static string onboardingCompletedText { get; private set; } = "";

    /// <summary>The short flow shown last.</summary>
    public static string TutorialType { get; private set; } = "";

    public StateMachine fsm { get; private set; } = null!;
    public Spotlight Spotlight { get; private set; } = null!;

    private static GameManager Manager => GameManager.Instance;

    /// <summary>
    /// Works on the key that OnEnabled set, so a flow must have been shown before, and no other
    /// flow may be shown between its end and this call.
    /// </summary>
    public static void OnboardingCompleted()
    {
        Preferences.SetInt(onboardingCompletedText, 1);
        Preferences.Save();
        AppsFlyerManager.TrackOnboardingCompleted(onboardingCompletedText);
        Manager.uiScripts.uiRecommendedQuestAdviser.HighlightQuest();
        if (Manager.recommendedQuest.Value is { } next)
            WindowGameOverlay.Instance.MissionsPanel.ScrollToQuest(next.ID);
        GameManager.isOnboardingActive = false;
        if (onboardingCompletedText == CompletedKeys[MainFlow])
            MetricsManager.LogEvent("ONBOARDING_COMPLETED");
    }

    /// <summary>
    /// One marked flow of the three is enough, so this can be true while the main flow is
    /// unfinished.
    /// </summary>
    public static bool IsOnboardCompleted() => CompletedKeys.Keys.Any(IsCompleted);

    /// <summary>
    /// The name must be one of the three flow constants, as the lookup throws for any other.
    /// </summary>
    public static bool IsCompleted(string flow) => Preferences.Has(CompletedKeys[flow]);

    /// <summary>
    /// The limits themselves do not suffice: 100 wood fails and 101 passes, and iron passes from
    /// 77.
    /// </summary>
    public static bool HasResourcesTrain() =>
        Stock(ResourcesTypes.WOOD) > 100 && Stock(ResourcesTypes.IRON) > 76 && Stock(ResourcesTypes.FOOD) > 100;

    public static bool HasResourcesResearch() => Stock(ResourcesTypes.SILVER) > 450;

    protected override Node Build()
    {
        fsm = Node.Add(new StateMachine { RestartOnEnable = true });
        Node.Add<SkipOnboarding>();
        return Spotlight = Node.With<Spotlight>();
    }

    protected override void OnEnabled()
    {
        MetricsManager.LogEvent("START_SHOW_ONBOARDING");
        GameManager.isOnboardingActive = true;
        Manager.uiScripts.uiRecommendedQuestAdviser.DeactivateArrow();
        var onboardingTitle = Node.Name;
        onboardingCompletedText = CompletedKeys.GetValueOrDefault(onboardingTitle, "onboardingNoNameCompleted");
        // The main flow leaves TutorialType as it was. Its step is set to 0 only where none is
        // stored, so showing the flow again does not by itself lose the highest step reached.
        if (onboardingTitle is TrainFlow or ResearchFlow)
            TutorialType = onboardingTitle;
        else if (onboardingTitle == MainFlow && !Preferences.Has(StepKey))
            Preferences.SetInt(StepKey, 0);
    }

    protected override void OnDisabled()
    {
        MetricsManager.LogEvent("END_SHOW_ONBOARDING");
        if (GameManager.isShuttingDown)
            return;
        Manager.uiComponents.uiModalHolder.SetActive(true);
        Manager.uiComponents.overlayHolder.Opacity(1);
        Manager.uiComponents.notificationHolder.Opacity(1);
        AdvisorNotification.Instance?.Hide();
    }

    private static ulong Stock(int resource) => Game.Instance.getResource(resource).Amount;
}
