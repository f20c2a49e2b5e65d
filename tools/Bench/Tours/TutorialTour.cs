namespace Zund.Bench;

/// <summary>The flows start by themselves for a beginner only, so the tour shows them.</summary>
internal sealed class TutorialTour : Tour
{
    protected override Stop[][] Own =>
        [
            [new("Lesson", () => Holder.train.SetActive(true)), Tap("OnboardingShowMe"), new("Lesson Ends", EndFlows)],
            [new("Welcome", () => Holder.onboardingTutorial.SetActive(true)), new("Welcome Ends", EndFlows)],
        ];

    private static UIOnboardingHolder Holder => Scripts.uiOnboardingHolder;

    private static void EndFlows()
    {
        Holder.onboardingTutorial.SetActive(false);
        Holder.train.SetActive(false);
        GameManager.isOnboardingActive = false;
    }
}
