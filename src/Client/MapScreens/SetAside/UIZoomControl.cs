/*
 * Turns pinches and wheel turns into a new camera size, then shifts the camera so that the same
 * world point stays under the touch centre. The drag scale is set along with the size, so both
 * must change through DoZoom. Here min must not exceed max, or Math.Clamp throws.
 */
namespace tovo.MapScreens;

/// <summary>Zooms a draggable orthographic camera about the pointer, by a pinch or the wheel.</summary>
public sealed class UIZoomControl(Camera zoomCamera, float min, float max) : Component
{
    public static UIZoomControl? Instance { get; private set; }

    public float zoomFactor { get; init; } = 0.125f;
    public float touchZoomFactor { get; init; } = 2;

    private DraggableCamera Dragging => zoomCamera.Node.GetOrAdd<DraggableCamera>();

    /// <param name="direction">The relative change of the camera's size: below 0 zooms in.</param>
    public void DoZoom(float direction)
    {
        zoomCamera.OrthographicSize = Math.Clamp(zoomCamera.OrthographicSize * (direction + 1), min, max);
        Dragging.scale = new Vector2(zoomCamera.OrthographicSize);
    }

    protected override void OnCreated()
    {
        Instance = this;
        Dragging.scale = new Vector2(zoomCamera.OrthographicSize);
    }

    protected override void OnUpdate()
    {
        // Dragging stops at two touches, so that a pinch does not also pull the map.
        Dragging.Enabled = Touches.Count < 2;
        // A spread of 110 after 100 gives (1 - 1.1) * 2 = -0.2, which shrinks the size to 0.8 of
        // itself. The test for previous > 0 keeps the division from zero.
        var previous = Touches.Spread - Touches.SpreadDelta;
        if (Touches.IsPinching && previous > 0)
            ZoomAboutPointer((1 - Touches.Spread / previous) * touchZoomFactor);
        if (Pointer.Wheel != 0)
            ZoomAboutPointer(Pointer.Wheel * zoomFactor);
    }

    private void ZoomAboutPointer(float direction)
    {
        var before = zoomCamera.ScreenToWorld(Touches.Center, 0);
        DoZoom(direction);
        zoomCamera.Node.Position += before - zoomCamera.ScreenToWorld(Touches.Center, 0);
    }
}
