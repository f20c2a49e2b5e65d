/*
 * Holds the flags that tell which tutorials are showing or on offer, and passes tutorial steps to
 * the server. LoadTutorial reads the offers from the player's data, and ResetTutorial withdraws
 * them.
 */
namespace tovo.Core;

public partial class GameManager
{
    public static bool isOnboardingActive { get; set; }

    /// <summary>A quest guide is showing.</summary>
    public static bool isGuideActive { get; set; }
    public static bool isOnboardingTrainAvailable { get; set; }
    public static bool isOnboardingResearchAvailable { get; set; }
    public static bool isOnboardingBuildAvailable { get; set; }

    public void LogTutorialStep(int onboardingStep, string onboardingType) =>
        StartRoutine(m_RequestManager.LogTutorialStep(onboardingStep, onboardingType, new Response()));

    private static void LoadTutorial(JsonNode player)
    {
        var flows = player.GetValue("tutorialTypes").Elements().Select(flow => flow.AsText()).ToList();
        // A flag already set stays set: a later load without "train" does not clear it, so
        // ResetTutorial has to.
        isOnboardingTrainAvailable |= flows.Contains("train");
        isOnboardingResearchAvailable |= flows.Contains("research");
        UIManager.OnboardingType = player.Int("onboardingType", UIManager.OnboardingType);
    }

    private static void ResetTutorial() =>
        isOnboardingTrainAvailable = isOnboardingResearchAvailable = isOnboardingBuildAvailable = false;
}
