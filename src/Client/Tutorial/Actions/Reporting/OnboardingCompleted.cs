/*
 * Marks the flow shown last as completed, unless the game is shutting down.
 */
namespace tovo.Tutorial;

public sealed class OnboardingCompleted : StateAction
{
    protected override void OnEnter()
    {
        if (GameManager.isShuttingDown)
            return;
        UIOnboarding.OnboardingCompleted();
        Finish();
    }
}
