/*
 * Tweens scale and alpha together for 0.2 s, then reports the end through OnAnimationInEnd or
 * OnAnimationOutEnd.
 */
namespace tovo.UI;

/// <summary>The usual named screen: pops in with an overshoot over the dim overlay, and shrinks away.</summary>
public abstract class SimpleTweenScreen : BaseScreen
{
    private const float Duration = 0.2f;

    private Tween? _animation;

    protected override void OnAnimationIn()
    {
        UIManager.Instance.DestroyActiveGuideArrow();
        canvasGroup.Alpha = 0;
        Content.LocalScale = Vector3.Zero;
        if (!IsPopup)
            screenManager.FadeOverlay(shown: true, Duration);
        Animate(to: 1, Ease.OutBack, OnAnimationInEnd);
    }

    protected override void OnAnimationOut()
    {
        // The closing screen still counts while active, so 1 means no other is left that needs the
        // overlay.
        if (!IsPopup && screenManager.GetActiveWindows() == 1)
            screenManager.FadeOverlay(shown: false, Duration);
        Animate(to: 0, Ease.OutCubic, OnAnimationOutEnd);
    }

    private void Animate(float to, Ease ease, Action end)
    {
        // Two running tweens would pull scale and alpha in different directions.
        _animation?.Kill();
        _animation = Tween
            .Sequence()
            .Append(Content.TweenScale(to, Duration).SetEase(ease))
            .Join(canvasGroup.Fade(to, Duration))
            .OnComplete(end);
    }
}
