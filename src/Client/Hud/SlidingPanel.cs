/*
 * Slides and fades its node between its resting place and hiddenOffset, following IsShown.
 */
namespace tovo.UI;

/// <summary>A part of the HUD that slides off its edge of the screen when hidden.</summary>
public class SlidingPanel(Vector2 hiddenOffset) : ShowHideComponent
{
    private const float SlideTime = 0.25f;

    public static SlidingPanel Around(Node content, float awayX) =>
        content.Add(new SlidingPanel(new Vector2(awayX, 0)));

    protected override void OnAttached()
    {
        onShow += () => Slide(SlideTime);
        onHide += () => Slide(SlideTime);
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        // Takes the place for the current state without any movement.
        Slide(0);
    }

    private void Slide(float seconds)
    {
        // Stops a slide still under way, so that a quick show and hide do not pull against each
        // other.
        Node.KillTweens();
        Node.GetOrAdd<Panel>().BlocksInput = IsShown;
        this.TweenOffset(IsShown ? Vector2.Zero : hiddenOffset, seconds);
        this.Fade(IsShown ? 1 : 0, seconds);
    }
}
