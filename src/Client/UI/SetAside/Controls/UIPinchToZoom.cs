/*
 * Turns the amount that PinchAmount smooths into a camera change, measured from defaults recorded
 * at the start. By zoomMethod and the camera's projection, it moves the node forward or narrows
 * the orthographic size or field of view.
 */
namespace tovo.UI;

/// <summary>Zooms the camera on its node.</summary>
public sealed class UIPinchToZoom : PinchAmount
{
    public enum ZoomMethod
    {
        Position,
        FOV,
    }

    public ZoomMethod zoomMethod { get; init; } = ZoomMethod.FOV;
    public float zoomSpeed { get; init; } = 5;
    public float minZoomAmount { get; init; }
    public float maxZoomAmount { get; init; } = 0.5f;
    public float SmoothSpeed { get; init; } = 4;

    public Vector3 DefaultPos { get; private set; }
    public float DefaultFov { get; private set; }
    public float DefaultOrthoSize { get; private set; }
    public float ZoomAmount => Amount;
    /// <summary>
    /// Runs from 0 to 1 between the limits: 0.2 between 0 and 0.5 gives 0.4. The limits must
    /// differ.
    /// </summary>
    public float ZoomPercent => (Amount - Min) / (Max - Min);

    protected override float Min => minZoomAmount;
    protected override float Max => maxZoomAmount;
    protected override float Sensitivity => zoomSpeed;
    protected override float Smoothing => SmoothSpeed;

    private Camera Camera => Node.Require<Camera>();

    /// <summary>
    /// Records the present state, zoom included, so a call while zoomed in makes the next Apply add
    /// the amount on top of it.
    /// </summary>
    public void SetDefaults() =>
        (DefaultPos, DefaultFov, DefaultOrthoSize) = (Node.Position, Camera.FieldOfView, Camera.OrthographicSize);

    protected override void OnStarted() => SetDefaults();

    protected override void Apply()
    {
        // Both camera measures are held at 0.1 or more, so a large amount cannot take them to zero
        // or below.
        if (zoomMethod == ZoomMethod.Position)
            Node.Position = DefaultPos + Node.Forward * Amount;
        else if (Camera.Orthographic)
            Camera.OrthographicSize = Math.Max(DefaultOrthoSize - Amount, 0.1f);
        else
            Camera.FieldOfView = Math.Max(DefaultFov - Amount, 0.1f);
    }
}
