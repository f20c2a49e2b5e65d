namespace tovo.Map;

// What nothing calls now.
public sealed partial class MapController
{
    public static readonly Vector3 LookAtCameraOffset = new(0, -100, 20);

    /// <summary>From the middle of the screen, in the units of the map's interface.</summary>
    public Vector3 GetScreenPosition(Vector3 worldPos) =>
        new(mapCamera.WorldToScreen(worldPos).AsVector2() - Screen.Size / 2, Node.LocalPosition.Z);
}
