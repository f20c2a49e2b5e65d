/*
 * Turns the camera's view size into a progress from 0 to 1 on each update and fires it on a static
 * signal that all triggers share, to which TransitionAnimationController listens while enabled.
 */
namespace tovo;

public enum TransitionAnimationType
{
    NONE,
    ZOOM_IN,
    ZOOM_OUT,
}

/// <summary>Reports, every frame, how far a camera has zoomed into the range in which the view is about to change.</summary>
public class TransitionAnimationTrigger(
    Camera triggerCamera,
    TransitionAnimationType animationType,
    float animationStartLimit,
    float animationEndLimit
) : Component
{
    private readonly float _diff = Math.Abs(animationEndLimit - animationStartLimit);
    private float _progress;

    public static Signal<(TransitionAnimationType Type, float Progress)> OnUpdateTransitionAnimationEvent { get; } =
        new();

    public virtual float CameraSize => triggerCamera.ViewSize;

    public virtual void CheckZoomStatus()
    {
        var travelled = animationType switch
        {
            TransitionAnimationType.ZOOM_IN => animationStartLimit - CameraSize,
            TransitionAnimationType.ZOOM_OUT => CameraSize - animationStartLimit,
            _ => _progress,
        };
        // With ZOOM_IN and limits 10 and 6, a size of 8 has travelled 2 of 4 and gives 0.5; sizes
        // above 10 give 0 and below 6 give 1. Equal limits clamp to 0, and the test below then
        // avoids dividing by zero.
        travelled = Math.Clamp(travelled, 0, _diff);
        _progress = travelled > 0 ? travelled / _diff : 0;
        OnUpdateTransitionAnimationEvent.Fire((TransitionAnimationType.ZOOM_IN, _progress));
    }

    protected override void OnUpdate() => CheckZoomStatus();
}
