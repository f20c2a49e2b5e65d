namespace tovo.Core;

// What nothing calls now.
public static partial class MathUtils
{
    /// <summary>Whether the segment's bounding box touches the rectangle, whose Y here is its top edge.</summary>
    public static bool LineIntesectsRect(Vector2 p1, Vector2 p2, Rect r)
    {
        var box = Rect.FromCorners(p1, p2);
        return box.X <= r.Right && box.Right >= r.X && box.Top >= r.Y - r.Height && box.Y <= r.Y;
    }
}
