/*
 * Scales the panels under its content up from nothing at random moments, and leaves by fading the
 * whole canvas group.
 */
namespace ScreenMgr;

/// <summary>A screen whose panels pop in one by one, in random order.</summary>
public abstract class TweenedScreen : BaseScreen
{
    protected override void OnAnimationIn()
    {
        // The exit leaves the group at 0, so a second entrance would be invisible without this.
        canvasGroup.Alpha = 1;
        var entrance = Tween.Sequence();
        // A panel starts within 0.6 s and takes at most 0.7 s, so the entrance ends within 1.3 s.
        foreach (var panel in Content.GetAllInChildren<Panel>())
            entrance.Insert(
                Rng.Range(0, 0.6f),
                panel.Node.TweenScale(1, Rng.Range(0.2f, 0.7f)).From(Vector3.Zero).SetEase(Ease.OutBack)
            );
        entrance.OnComplete(OnAnimationInEnd);
    }

    protected override void OnAnimationOut() =>
        canvasGroup.Fade(0, 0.5f).SetEase(Ease.OutCubic).OnComplete(OnAnimationOutEnd);
}
