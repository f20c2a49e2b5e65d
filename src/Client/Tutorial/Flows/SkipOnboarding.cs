/*
 * Counts presses frame by frame and, at the third, hides the current flow and both short ones,
 * then records the flow shown last as completed. A pause of more than half a second starts the
 * count again.
 */
namespace tovo.Tutorial;

/// <summary>Three quick presses, anywhere, close the flow.</summary>
public sealed class SkipOnboarding : Component
{
    private const float tapSpeed = 0.5f;
    private const int TapsToSkip = 3;

    private double lastTapTime = -10;
    private int clickCount;

    /// <summary>The step of the main flow that was entered last.</summary>
    public static int stepNumber { get; set; }

    public static void CloseOnboarding()
    {
        var manager = GameManager.Instance;
        var holder = manager.uiScripts.uiOnboardingHolder;
        foreach (var flow in (UIOnboarding?[])[holder.curentOnboarding, holder.train, holder.research])
            flow?.SetActive(false);
        if (GameManager.isShuttingDown)
            return;
        UIOnboarding.OnboardingCompleted();
        manager.uiLayers.Windows.Existing<UIConstructBuilding>()?.scrollView.Enabled = true;
    }

    protected override void OnUpdate()
    {
        if (Pointer.WentDown)
        {
            // Each press renews the time, so presses at 0, 0.4 and 0.8 seconds count as three,
            // though together they take longer than tapSpeed.
            lastTapTime = Clock.Time;
            if (++clickCount == TapsToSkip)
            {
                clickCount = 0;
                CloseOnboarding();
            }
        }
        if (Clock.Time - lastTapTime > tapSpeed)
            clickCount = 0;
    }
}
