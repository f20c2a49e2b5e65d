namespace tovo.Map;

/// <summary>Headings are degrees on the ground: 0 towards +z, 90 towards +x.</summary>
public static class Headings
{
    /// <summary>The way that a walk of that length along the heading covers.</summary>
    public static Vector3 Step(float degrees, float distance)
    {
        var (sin, cos) = float.SinCosPi(degrees / 180);
        return new Vector3(sin, 0, cos) * distance;
    }
}
