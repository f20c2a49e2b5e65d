/*
 * Shows an arrow at the recommended quest once a beginner has let 30 seconds pass. Each call of
 * BugUserForInput stops the running wait and starts another, so the time counts from the latest
 * call.
 */
namespace tovo.Core;

public partial class GameManager
{
    private const int LastNudgedLevel = 2;
    private const float IdleSecondsBeforeNudge = 30;

    private Routine? bugUserRefrenceRoutine;

    /// <summary>
    /// A player without a leader counts as level 0. Level 2 is still a beginner, level 3 is not.
    /// </summary>
    private static bool IsBeginner => (Game.Instance.BestLeader?.Level ?? 0) <= LastNudgedLevel;

    /// <summary>Restarts the wait after which an idle beginner is pointed at the recommended quest.</summary>
    public void BugUserForInput()
    {
        if (!IsBeginner)
            return;
        StopRoutine(bugUserRefrenceRoutine);
        bugUserRefrenceRoutine = StartRoutine(BugUserForInputIE());
    }

    private static IEnumerator BugUserForInputIE()
    {
        yield return Wait.Seconds(IdleSecondsBeforeNudge);
        while (isOnboardingActive || isGuideActive)
            yield return null;
        // Asked again because the level may have risen during the wait.
        if (IsBeginner)
            Instance.uiScripts.uiRecommendedQuestAdviser.ShowQuestArrow();
    }
}
