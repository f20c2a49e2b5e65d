/*
 * Moves two mirrored cloud pictures in from the sides as the trigger's signal reports zoom
 * progress, and plays them apart on ChangeView. Scrub and the Backward clip both place the clouds
 * through Close, so inTransition makes Scrub give way until the clip's end event clears it.
 */
namespace tovo;

/// <summary>The clouds between the city and the map: the zoom draws them shut, and a change of view opens them again.</summary>
public sealed class TransitionAnimationController : Singleton<TransitionAnimationController>
{
    private const string Forward = "Forward";
    private const string Backward = "Backward";
    private const float CloudWidth = 1150;

    private Animator animator = null!;
    private Node _left = null!;
    private Node _right = null!;
    private bool inTransition;

    public void ChangeView()
    {
        inTransition = true;
        // Scrub leaves the speed at 0, at which the clip would stand still.
        animator.Speed = 1;
        animator.Play(Backward);
        CameraManager.instance?.ResetZoom();
    }

    public void OnBackwardFinished() => inTransition = false;

    protected override void OnAttached()
    {
        Node.IgnoresInput().With(_left = Cloud(Align.Left), _right = Cloud(Align.Right).FlipX());
        animator = Node.Add<Animator>()
            .Add(new Clip(Forward, 1, Close))
            .Add(new Clip(Backward, 0.7f, t => Close(1 - Ease.InQuad.At(t))) { Events = [(1, OnBackwardFinished)] });
        Close(0);
    }

    protected override void OnEnabled()
    {
        // A disabling midway through Backward could leave the flag set and Scrub blocked, so
        // enabling starts afresh.
        OnBackwardFinished();
        Close(0);
        WhileEnabled(
            () => TransitionAnimationTrigger.OnUpdateTransitionAnimationEvent += Scrub,
            () => TransitionAnimationTrigger.OnUpdateTransitionAnimationEvent -= Scrub
        );
    }

    private static Node Cloud(Align side) =>
        Ui.Image("transition_clouds").Stretched().Size(CloudWidth, Screen.Height).Anchor(side).Pivot(Align.Center);

    private void Scrub(TransitionAnimationType type, float progress)
    {
        if (inTransition)
            return;
        animator.Speed = 0;
        animator.Play(Forward, progress);
    }

    private void Close(float share)
    {
        // Share 0 gives -575, half a cloud, so the left cloud's centre lies that far outside its
        // edge and the cloud is just out of sight; share 1 gives 402.5 inward.
        var shift = (share * 0.85f - 0.5f) * CloudWidth;
        (_left.Widget.Offset, _right.Widget.Offset) = (new Vector2(shift, 0), new Vector2(-shift, 0));
        _left.Active = _right.Active = share > 0;
    }
}
