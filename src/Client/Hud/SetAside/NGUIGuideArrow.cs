/*
 * Keeps one arrow bobbing over a target until the target is disabled or, if it is a button,
 * clicked. The outer node follows the target while the inner one carries the animation, so the two
 * movements do not disturb each other.
 */
namespace tovo.Tutorial;

/// <summary>The older windows' arrow, which is laid over its target and only ever shown and hidden.</summary>
public sealed class NGUIGuideArrow : PassingArrow
{
    private Node positionHolder = null!;
    private Node animationHolder = null!;
    private Tween? _sequence;
    private Node? _target;
    private float _height;

    public void PointAt(Node target, float height)
    {
        // Switching off and on runs OnDisabled and OnEnabled even if the arrow is already showing,
        // which restarts the animation for the new target.
        SetActive(false);
        SetActive(true);
        (_target, _height) = (target, height);
        // Placed at once, so that it is not seen at its former spot.
        OnLateUpdate();
        EndOn(target.GetOrAdd<Lifetime>().Disabled);
        if (target.Get<Button>() is { } button)
            EndOn(button.Clicked);
    }

    /// <summary>
    /// Hides instead of destroying, so that PointAt can use the same arrow again.
    /// </summary>
    public override void DestroyMe() => SetActive(false);

    protected override Node Build() =>
        positionHolder = Ui.Stack(animationHolder = Theme.Icon("guide_arrow", 120).Anchor(Align.Center))
            .Size(120)
            .Anchor(Align.Center)
            .IgnoresInput();

    protected override void OnEnabled()
    {
        base.OnEnabled();
        _sequence = Tween
            .Sequence()
            .Append(animationHolder.TweenOffset(new Vector2(0, -20), 0.5f).SetEase(Ease.InOutCirc))
            .Insert(0.3f, animationHolder.TweenScale(new Vector3(1.1f, 0.9f, 1), 0.2f))
            .SetLoops(-1, LoopType.Yoyo);
    }

    protected override void OnLateUpdate()
    {
        if (_target.IsAlive())
            positionHolder.Widget.MoveToScreen(_target.Widget.ScreenRect.Center + new Vector2(0, _height));
    }

    protected override void OnDisabled()
    {
        // The loop has no end of its own, and killing it can leave the icon mid-swing, so its
        // offset and scale are reset.
        _sequence?.Kill();
        animationHolder.Offset(0, 0).Scale(1);
    }

    private void EndOn(Listeners notice) => WhileEnabled(() => notice.Add(DestroyMe), () => notice.Remove(DestroyMe));
}
