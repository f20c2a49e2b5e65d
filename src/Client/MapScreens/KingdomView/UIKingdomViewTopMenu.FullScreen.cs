/*
 * Switches the full-screen mode by fading the HUD and the menu's places panel together. The public
 * ways in differ only in the target state and the duration; all of them end in ShowInterface,
 * which records the state, starts the fade and tells the listeners.
 */
namespace tovo.MapScreens;

// The HUD is faded and made untouchable, but stays active: its timers must run on.
public sealed partial class UIKingdomViewTopMenu
{
    private const float ToggleFade = 0.3f;
    private const float AutomaticFade = 0.2f;

    private bool autoFadingEnabled = true;
    private Tween? _fade;

    public event Action? onFullScreenModeToggle;

    /// <summary>
    /// Changes when a fade starts, not when it ends; IsAnimatingFade covers the time between.
    /// </summary>
    public bool IsMainUiVisible { get; private set; } = true;
    public bool IsAnimatingFade { get; private set; }

    public void ToggleFullScreenMode() => ShowInterface(!IsMainUiVisible, ToggleFade);

    public void InstantToggleFullScreen() => ShowInterface(!IsMainUiVisible, seconds: 0);

    /// <param name="show">True for the full screen.</param>
    public void ManualToggleFullScreenMode(bool show) => ShowInterface(!show, AutomaticFade);

    /// <summary>Ends the full-screen mode at once. False if it was not on.</summary>
    public bool RestoreInterface()
    {
        if (IsMainUiVisible)
            return false;
        InstantToggleFullScreen();
        return true;
    }

    /// <summary>
    /// Withdraws a pending FadeAway, so that it cannot undo what the player has just chosen.
    /// </summary>
    public void ManualOverride()
    {
        CancelInvoke(FadeAway);
        autoFadingEnabled = false;
    }

    protected override void OnPaused(bool paused)
    {
        if (paused)
            RestoreInterface();
    }

    private void OnFullScreenButton()
    {
        ManualOverride();
        ToggleFullScreenMode();
    }

    private void FadeAway()
    {
        // This may be called after a delay, when the menu is no longer in use.
        if (IsActiveAndEnabled)
            ManualToggleFullScreenMode(true);
    }

    private void ShowInterface(bool visible, float seconds)
    {
        Panel[] faded = [GameManager.Instance.uiComponents.mainUI_Unity.Require<Panel>(), backgroundHolder];
        var fade = Tween.Sequence();
        // Ends the former fade, which would otherwise work on the same panels against the new one.
        _fade?.Kill();
        foreach (var panel in faded)
        {
            // Follows the target at once, so a panel that is fading out takes no more presses.
            panel.BlocksInput = visible;
            fade.Insert(0, panel.Fade(visible ? 1 : 0, seconds));
        }
        (IsMainUiVisible, IsAnimatingFade) = (visible, true);
        // Attached after IsAnimatingFade became true: a fade of 0 seconds is completed on the
        // spot, and the flag must end up false.
        _fade = fade.OnComplete(() => IsAnimatingFade = false);
        if (seconds == 0)
            _fade.Complete();
        fullscreenButtonSprite.SpriteName = visible ? "fullscreen_on_button" : "fullscreen_off_button";
        // Comes last, so listeners find the new state in IsMainUiVisible. It is raised even if
        // that state is the same as before.
        onFullScreenModeToggle?.Invoke();
    }
}
