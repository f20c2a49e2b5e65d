namespace tovo.Map;

// What nothing calls now.
public sealed partial class MapZoomLevel1TouchModule
{
    public float MinFOV => Zoom.Min;
    public float MaxFOV => Zoom.Max;
}
