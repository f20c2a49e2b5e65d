/*
 * Lets a flow jump past the collecting of rewards when none of the city's quests is completed, and
 * logs that step as it does so.
 */
namespace tovo.Tutorial;

public sealed class SkipIfNoQuests : StateAction
{
    public string GA_OnboardingLog { get; init; } = "";
    public int stepNumber { get; init; }
    public string? skipToNextStep { get; init; }
    public bool showCleanNextStepIfNoQuests { get; init; } = true;

    public static bool HasQuestToCollect =>
        GameManager.Instance.cityQuests.Any(quest => quest.QuestCategory == CityQuest.Category.Completed);

    protected override void OnEnter()
    {
        if (!HasQuestToCollect)
        {
            Send(skipToNextStep);
            if (showCleanNextStepIfNoQuests)
                UIWindow.ShowClean(null);
            GA_Onboarding.LogOnboardingEvent(stepNumber, GA_OnboardingLog);
        }
        // Reached in both cases; with a quest to collect nothing is sent, and finishing is the
        // only signal.
        Finish();
    }
}
