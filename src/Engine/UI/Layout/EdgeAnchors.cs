/*
 * Pulls a box to its anchors after layout, working in the parent's coordinates. Follow resolves
 * each axis through Span, writes a changed size, then corrects the position. An anchor that is
 * unset, or whose target is no longer alive, counts as absent, and an axis with neither edge keeps
 * its place and size.
 */
namespace Zund.Engine;

/// <summary>
/// Ties edges of a box to any other nodes. Two opposite edges size it. One edge alone moves it, or, when tied to
/// the box's own content, resizes it.
/// </summary>
public sealed class EdgeAnchors : LayoutFollower
{
    private const float Tolerance = 0.01f;

    public EdgeAnchor? Left { get; set; }
    public EdgeAnchor? Right { get; set; }
    public EdgeAnchor? Bottom { get; set; }
    public EdgeAnchor? Top { get; set; }

    public override void Follow()
    {
        if (Node.Parent is not { } parent)
            return;
        var now = Widget.RectIn(parent);
        var (x, width) = Span(Left, Right, now.X, now.Width, parent, axis: 0);
        var (y, height) = Span(Bottom, Top, now.Y, now.Height, parent, axis: 1);
        if (Math.Abs(width - now.Width) > Tolerance)
            Widget.Width = width;
        if (Math.Abs(height - now.Height) > Tolerance)
            Widget.Height = height;
        // Measured again, since writing the size may have moved the box.
        var shift = new Vector2(x, y) - Widget.RectIn(parent).Min;
        // A parent's layout places its unanchored children, so their position is left to it.
        if (shift.Length() > Tolerance && (Widget.IsAnchored || parent.Widget.Layout == null))
            Widget.Offset += shift;
    }

    private static float? Resolve(EdgeAnchor? edge, Node space, int axis)
    {
        if (edge is not { } anchor || !anchor.Target.IsAlive())
            return null;
        var rect = anchor.Target.Widget.RectIn(space);
        return rect.Min[axis] + rect.Size[axis] * anchor.Relative + anchor.Absolute;
    }

    private (float Start, float Length) Span(
        EdgeAnchor? low,
        EdgeAnchor? high,
        float start,
        float length,
        Node space,
        int axis
    )
    {
        var (from, to) = (Resolve(low, space, axis), Resolve(high, space, axis));
        if (from == null && to == null)
            return (start, length);
        // For a box from 100 to 150 with only its high edge tied, at 200, an outside target moves
        // it to 150..200, while its own content stretches it to 100..200.
        var resizes = (from != null ? low : high)!.Value.Target.IsWithin(Node);
        var first = from ?? (resizes ? start : to!.Value - length);
        var last = to ?? (resizes ? start + length : first + length);
        return (first, Math.Max(0, last - first));
    }
}
