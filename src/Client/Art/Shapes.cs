/*
 * Supplies the plane geometry and path building that the drawing code shares. AddPolygon closes
 * what AddLine leaves open, and Polygon wraps both in a finished path that the caller then owns.
 */
using SkiaSharp;

namespace tovo.City.Art;

internal static class Shapes
{
    public static void AddPolygon(this SKPathBuilder path, params ReadOnlySpan<Vector2> points)
    {
        path.AddLine(points);
        path.Close();
    }

    /// <summary>
    /// Needs at least one point, as the first is read without a check.
    /// </summary>
    public static void AddLine(this SKPathBuilder path, params ReadOnlySpan<Vector2> points)
    {
        path.MoveTo(points[0].X, points[0].Y);
        foreach (var point in points[1..])
            path.LineTo(point.X, point.Y);
    }

    public static SKPath Polygon(params ReadOnlySpan<Vector2> points)
    {
        using var path = new SKPathBuilder();
        path.AddPolygon(points);
        return path.Detach();
    }

    /// <summary>The convex hull, always anticlockwise, so that overlapping hulls in one path fill as their union.</summary>
    public static Vector2[] Hull(params Vector2[] points)
    {
        // Sorts the caller's own array in place.
        Array.Sort(points, (a, b) => a.X != b.X ? a.X.CompareTo(b.X) : a.Y.CompareTo(b.Y));
        var hull = new List<Vector2>();
        for (var half = 0; half < 2; half++)
        {
            var start = hull.Count;
            foreach (var point in points)
            {
                // Drops points that make no left turn, including those on a straight edge; start
                // protects the half already finished.
                while (hull.Count >= start + 2 && Cross(hull[^1] - hull[^2], point - hull[^2]) <= 0)
                    hull.RemoveAt(hull.Count - 1);
                hull.Add(point);
            }
            // The last point of each half is also the first of the other.
            hull.RemoveAt(hull.Count - 1);
            Array.Reverse(points);
        }
        return [.. hull];
    }

    /// <summary>
    /// Positive when b lies anticlockwise of a, with y up.
    /// </summary>
    public static float Cross(Vector2 a, Vector2 b) => a.X * b.Y - a.Y * b.X;

    public static Vector2 Polar(float angle, float radius = 1) =>
        new Vector2(MathF.Cos(angle), MathF.Sin(angle)) * radius;

    public static float Range(this Random dice, float from, float to) => float.Lerp(from, to, dice.NextSingle());
}
