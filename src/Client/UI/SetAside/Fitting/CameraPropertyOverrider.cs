namespace tovo.UI;

/// <summary>Confines a camera, its own node's by default, to the screen's safe area.</summary>
public sealed class CameraPropertyOverrider : Component
{
    public bool isSafeAreaCamera { get; init; } = true;

    /// <summary>Starts from the whole screen rather than from the camera's present viewport.</summary>
    public bool useFullSize { get; init; } = true;
    public Camera? myCamera { get; init; }

    public void UpdateCameraProperty()
    {
        var camera = myCamera ?? Node.Require<Camera>();
        var viewport = useFullSize ? new Rect(0, 0, 1, 1) : camera.Viewport;
        var safe = Rect.FromCorners(Screen.SafeArea.Min / Screen.Size, Screen.SafeArea.Max / Screen.Size);
        camera.Viewport = isSafeAreaCamera ? viewport.Intersect(safe) : viewport;
    }
}
