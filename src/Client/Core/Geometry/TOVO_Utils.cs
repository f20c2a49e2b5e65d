namespace tovo;

/// <summary>Plane geometry shared by the map, the marches and the city.</summary>
public static partial class TOVO_Utils
{
    private const double DegreesPerRadian = 57.295780181884766;

    /// <summary>Whole degrees on the ground: 0 towards +z, 90 towards +x.</summary>
    public static int GetDirectionXZ(Vector3 startCoord, Vector3 endCoord) =>
        Heading(endCoord.X - startCoord.X, endCoord.Z - startCoord.Z);

    /// <summary>Whole degrees on the screen: 0 towards +x, 90 towards +y.</summary>
    public static int GetDirectionXY(Vector2 startCoord, Vector2 endCoord) =>
        Heading(endCoord.Y - startCoord.Y, endCoord.X - startCoord.X);

    /// <summary>Wraps an index into 0 to max - 1.</summary>
    public static int ClampInt(int a, int max) => (a % max + max) % max;

    /// <summary>Where the line meets the circle: 2 when the second point is on the segment, else 1 when the first is, else 0.</summary>
    public static int CircleLineCollision(
        Vector2 from,
        Vector2 to,
        Vector2 circlePos,
        float circleRadius,
        out Vector2 intersectPt1,
        out Vector2 intersectPt2
    )
    {
        intersectPt1 = intersectPt2 = Vector2.Zero;
        var (d, f) = (from - to, from - circlePos);
        var (a, b, c) = (Vector2.Dot(d, d), 2 * Vector2.Dot(d, f), Vector2.Dot(f, f) - circleRadius * circleRadius);
        var discriminant = b * b - 4 * a * c;
        if (discriminant < 0)
            return 0;
        var root = MathF.Sqrt(discriminant);
        intersectPt1 = from + d * ((root - b) / (2 * a));
        if (discriminant > 0)
        {
            intersectPt2 = from + d * ((-b - root) / (2 * a));
            if (pointOnLine(intersectPt2, from, to))
                return 2;
        }
        return pointOnLine(intersectPt1, from, to) ? 1 : 0;
    }

    /// <summary>Whether a point of the line lies between its two ends.</summary>
    public static bool pointOnLine(Vector2 p, Vector2 from, Vector2 to) =>
        p == Vector2.Clamp(p, Vector2.Min(from, to), Vector2.Max(from, to));

    /// <summary>Where a widget is on the screen, from (0, 0) at the bottom left to (1, 1); zero when it is on no canvas.</summary>
    public static Vector2 GetViewportPositionFor(Node? tr) =>
        tr?.GetInParents<Canvas>() == null ? Vector2.Zero : tr.Widget.ScreenRect.Center / Screen.Size;

    private static int Heading(float across, float along)
    {
        var angle = Math.Atan2(across, along) * DegreesPerRadian;
        // The rounded factor overshoots a little, which would truncate a heading of 270 to 269.
        return (int)(float)(angle < 0 ? angle + 360 : angle) % 360;
    }
}
