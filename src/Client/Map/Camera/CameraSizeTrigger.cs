namespace tovo;

/// <summary>Reports once each time that a camera zooms in or out as far as a size.</summary>
public class CameraSizeTrigger(Camera triggerCamera, TransitionAnimationType animationType, float triggerValue)
    : Component
{
    private bool _hasReported;

    public static Signal OnReachedCameraSizeEvent { get; } = new();

    public virtual float CameraSize => triggerCamera.ViewSize;

    public virtual void CheckZoomStatus()
    {
        var isReached = animationType switch
        {
            TransitionAnimationType.ZOOM_OUT => CameraSize >= triggerValue,
            TransitionAnimationType.ZOOM_IN => CameraSize <= triggerValue,
            _ => false,
        };
        if (isReached && !_hasReported)
            OnReachedCameraSizeEvent.Fire();
        _hasReported = isReached;
    }

    protected override void OnUpdate() => CheckZoomStatus();
}
