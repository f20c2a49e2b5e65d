namespace tovo.Map;

/// <summary>Plates shrink only a little as the view widens, so that they stay readable.</summary>
public sealed class PlateScale(Camera camera) : Component
{
    private const float Smallest = 0.8f;
    private const float Largest = 1.1f;
    private const float PerDegree = 0.007f;

    /// <summary>Every new scale rasterises the glyphs again.</summary>
    private const float Step = 0.05f;

    protected override void OnLateUpdate()
    {
        var scale = 1 + (MapScene.DefaultZoom - camera.FieldOfView) * PerDegree;
        camera.WidgetScale = Math.Clamp(MathF.Round(scale / Step) * Step, Smallest, Largest);
    }
}
