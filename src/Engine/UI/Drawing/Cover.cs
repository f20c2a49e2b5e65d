/*
 * Looks for a widget that fills a part of the screen and hides what is behind. On turns down
 * projected or faded canvases, then Find descends from the canvas's widget, multiplying matrices
 * on the way. Fills makes the geometric test at each step.
 */
namespace Zund.Engine;

/// <summary>Finds what hides all that lies behind it.</summary>
internal static class Cover
{
    /// <summary>The opaque widget of the canvas that fills that part of the screen, if there is one.</summary>
    public static Widget? On(Canvas shown, Rect part) =>
        shown.Projection == null && AlphaAbove(shown.Node.Parent) >= 1
            ? Find(shown.Widget, shown.Widget.ScreenMatrix, part)
            : null;

    /// <summary>
    /// The minimum will do, as the caller only asks whether all reach 1.
    /// </summary>
    private static float AlphaAbove(Node? node) =>
        node == null ? 1 : Math.Min(node.ExistingWidget?.Panel?.Alpha ?? 1, AlphaAbove(node.Parent));

    private static Widget? Find(Widget widget, Matrix3x2 toScreen, Rect part)
    {
        // Ends the whole branch, children included.
        if (widget.Panel is { Alpha: < 1 } or { ClipRadius: > 0 } || !Fills(widget.Box, toScreen, part))
            return null;
        if (widget.IsPage)
            return widget;
        foreach (var graphic in widget.Graphics)
            if (graphic is Image { IsOpaque: true } && Fills(graphic.Box, toScreen, part))
                return widget;
        var children = widget.Node.Children;
        for (var i = 0; i < children.Count; i++)
            if (children[i] is { Active: true, Widget: { Canvas: null } child })
                if (Find(child, child.LocalMatrix * toScreen, part) is { } found)
                    return found;
        return null;
    }

    /// <summary>
    /// Rotation or skew fails; the overlap may miss the part's size by under 0.1.
    /// </summary>
    private static bool Fills(Rect box, Matrix3x2 toScreen, Rect part) =>
        toScreen is { M12: 0, M21: 0 }
        && Vector2.Distance(Widget.Bounds(box, toScreen).Intersect(part).Size, part.Size) < 0.1f;
}
