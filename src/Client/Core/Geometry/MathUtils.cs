namespace tovo.Core;

public static class MathUtils
{
    /// <summary>Whether the segment's bounding box touches the rectangle, whose Y here is its top edge.</summary>
    public static bool LineIntesectsRect(Vector2 p1, Vector2 p2, Rect r)
    {
        var box = Rect.FromCorners(p1, p2);
        return box.X <= r.Right && box.Right >= r.X && box.Top >= r.Y - r.Height && box.Y <= r.Y;
    }

    public static float DistanceToSegment(Vector2 point, Vector2 from, Vector2 to)
    {
        var way = to - from;
        var along = Math.Clamp(Vector2.Dot(point - from, way) / Math.Max(float.Epsilon, way.LengthSquared()), 0, 1);
        return Vector2.Distance(point, from + along * way);
    }
}
