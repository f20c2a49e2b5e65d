namespace tovo.Map;

// What nothing calls now.
public sealed partial class MapController
{
    public static readonly Vector3 LookAtCameraOffset = new(0, -100, 20);
}
