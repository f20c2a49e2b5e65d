namespace tovo.Map;

/// <summary>The overview's gestures. Zooming right in returns to the close view.</summary>
public sealed class MapZoomLevel4TouchModule(Camera mapCamera, Node mapParent, ZoomRange zoomRange)
    : MapBaseTouchModule(mapCamera, mapParent, zoomRange)
{
    private const float PlainSize = 10;

    /// <summary>A wide window has room for the country round the castle, and shows it smaller.</summary>
    private const float WideDefault = 7.2f;

    protected override float DefaultZoom => Screen.IsWide ? WideDefault : Zoom.Default;

    protected override float cameraZoomRatio => Camera.OrthographicSize / PlainSize;
    protected override float PinchMultiplier => 0.008f;

    protected override void ZoomTo(float zoom) => Camera.OrthographicSize = Zoom.SpringBack(zoom);

    protected override bool TryLeave()
    {
        MapManager.Instance.ChangeMapZoomLevel();
        return true;
    }

    protected override void Tap(Vector2 position) =>
        MapController.NodeAt(Camera, position, Constants.ZoomLevel4MapLayer)?.Get<ClickableObject>()?.OnClick();
}
