/*
 * Measures the distance from a point to a segment's nearest point.
 */
namespace tovo.Core;

public static partial class MathUtils
{
    public static float DistanceToSegment(Vector2 point, Vector2 from, Vector2 to)
    {
        var way = to - from;
        // Clamping keeps to the segment; the tiny divisor avoids 0/0 when both ends coincide.
        var along = Math.Clamp(Vector2.Dot(point - from, way) / Math.Max(float.Epsilon, way.LengthSquared()), 0, 1);
        return Vector2.Distance(point, from + along * way);
    }
}
