namespace tovo.Map;

// What nothing calls now.
public readonly partial record struct ZoomRange
{
    public float Clamp(float zoom) => Math.Clamp(zoom, Min, Max);
}
