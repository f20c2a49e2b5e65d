namespace tovo.MapScreens;

// What nothing calls now.
public sealed partial class UIKingdomViewTopMenu
{
    private const int fadeTime = 3;

    public void OnDragStartedKingdomScrollView() => CancelInvoke(FadeAway);

    /// <summary>For a map whose interface comes back with a drag, and fades again when left alone.</summary>
    public void OnStopDragKingdomScrollView()
    {
        CancelInvoke(FadeAway);
        if (autoFadingEnabled)
            ManualToggleFullScreenMode(false);
        CheckFader();
    }

    private void CheckFader()
    {
        if (autoFadingEnabled)
            Invoke(FadeAway, fadeTime);
    }
}
