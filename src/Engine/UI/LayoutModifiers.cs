namespace Zund.Engine;

/// <summary>Chainable size and position, for nodes and components alike.</summary>
public static class LayoutModifiers
{
    public static T Size<T>(this T target, float width, float height)
        where T : IHasNode => target.Width(width).Height(height);

    public static T Size<T>(this T target, float side)
        where T : IHasNode => target.Size(side, side);

    public static T Width<T>(this T target, float width)
        where T : IHasNode => target.Box(box => box.Width = width);

    public static T Height<T>(this T target, float height)
        where T : IHasNode => target.Box(box => box.Height = height);

    public static T MinWidth<T>(this T target, float width)
        where T : IHasNode => target.Box(box => box.MinSize = box.MinSize with { X = width });

    public static T MinHeight<T>(this T target, float height)
        where T : IHasNode => target.Box(box => box.MinSize = box.MinSize with { Y = height });

    public static T MaxWidth<T>(this T target, float width)
        where T : IHasNode => target.Box(box => box.MaxSize = box.MaxSize with { X = width });

    public static T MaxHeight<T>(this T target, float height)
        where T : IHasNode => target.Box(box => box.MaxSize = box.MaxSize with { Y = height });

    /// <summary>The height follows the width.</summary>
    public static T Aspect<T>(this T target, float widthOverHeight)
        where T : IHasNode => target.Box(box => box.AspectRatio = widthOverHeight);

    /// <summary>Takes a share of the room that is left in a row or column.</summary>
    public static T Grow<T>(this T target, float weight = 1)
        where T : IHasNode => target.Box(box => box.Grow = weight);

    /// <summary>In a column: grows up to that height while the neighbours that grow, such as a list, need less than they get.</summary>
    public static T ReachTo<T>(this T target, float height)
        where T : IHasNode => target.Box(box => box.Reach = height);

    /// <summary>Takes all the room it can get, both ways.</summary>
    public static T Fill<T>(this T target)
        where T : IHasNode => target.FillWidth().FillHeight();

    public static T FillWidth<T>(this T target)
        where T : IHasNode => target.Box(box => box.FillsWidth = true);

    public static T FillHeight<T>(this T target)
        where T : IHasNode => target.Box(box => box.FillsHeight = true);

    /// <summary>Space inside the box, over its background.</summary>
    public static T Pad<T>(this T target, float all)
        where T : IHasNode => target.Pad(all, all);

    public static T Pad<T>(this T target, float horizontal, float vertical)
        where T : IHasNode => target.Pad(horizontal, vertical, horizontal, vertical);

    public static T Pad<T>(this T target, float left = 0, float top = 0, float right = 0, float bottom = 0)
        where T : IHasNode => target.Box(box => box.Padding = new Insets(left, top, right, bottom));

    /// <summary>Space around the box; it may be negative.</summary>
    public static T Margin<T>(this T target, float all)
        where T : IHasNode => target.Margin(all, all);

    public static T Margin<T>(this T target, float horizontal, float vertical)
        where T : IHasNode => target.Margin(horizontal, vertical, horizontal, vertical);

    public static T Margin<T>(this T target, float left = 0, float top = 0, float right = 0, float bottom = 0)
        where T : IHasNode => target.Box(box => box.Margin = new Insets(left, top, right, bottom));

    /// <summary>Keeps its own size and sits at that side of its slot.</summary>
    public static T Align<T>(this T target, Align align)
        where T : IHasNode => target.Box(box => box.Alignment = align);

    /// <summary>Children keep their own size and gather at that side.</summary>
    public static T AlignChildren<T>(this T target, Align align)
        where T : IHasNode => target.Box(box => box.ChildAlignment = align);

    /// <summary>Floats at a corner or edge of the parent, shifted right by x and up by y, and takes no room.</summary>
    public static T Anchor<T>(this T target, Align at, float x = 0, float y = 0)
        where T : IHasNode => target.Anchor(at.Fraction(), at.Fraction()).Pivot(at).Offset(x, y);

    /// <summary>Takes up room among its siblings again, after an <see cref="Anchor{T}(T, Align, float, float)"/>.</summary>
    public static T Unanchor<T>(this T target)
        where T : IHasNode => target.Box(box => (box.IsAnchored, box.Offset) = (false, Vector2.Zero));

    /// <summary>Floats between two points given as fractions of the parent.</summary>
    public static T Anchor<T>(this T target, Vector2 min, Vector2 max)
        where T : IHasNode => target.Box(box => (box.AnchorMin, box.AnchorMax) = (min, max));

    /// <summary>Floats over the whole parent, its padding too, and takes no room.</summary>
    public static T Cover<T>(this T target, float inset = 0)
        where T : IHasNode => target.Anchor(Vector2.Zero, Vector2.One).Margin(inset);

    /// <summary>The point that anchors place, and that scaling and rotation keep still.</summary>
    public static T Pivot<T>(this T target, Align pivot)
        where T : IHasNode => target.Box(box => box.Pivot = pivot.Fraction());

    /// <summary>Shifts right by x and up by y without moving anything else.</summary>
    public static T Offset<T>(this T target, float x, float y)
        where T : IHasNode => target.Box(box => box.Offset = new Vector2(x, y));

    public static T Scale<T>(this T target, float scale)
        where T : IHasNode => target.Box(box => box.Node.LocalScale = new Vector3(scale));

    /// <summary>Anticlockwise.</summary>
    public static T Rotate<T>(this T target, float degrees)
        where T : IHasNode => target.Box(box => box.Node.LocalEulerAngles = new Vector3(0, 0, degrees));

    public static T FlipX<T>(this T target)
        where T : IHasNode => target.Box(box => box.Node.LocalScale *= new Vector3(-1, 1, 1));

    /// <summary>For a row, column or grid.</summary>
    public static T SortByName<T>(this T target)
        where T : IHasNode => target.Box(box => box.Node.Require<Layout>().SortsByName = true);

    /// <summary>For a row: every child is as tall as the tallest.</summary>
    public static T EqualHeights<T>(this T target)
        where T : IHasNode => target.Box(box => box.Node.Require<Row>().EqualHeights = true);

    private static T Box<T>(this T target, Action<Widget> change)
        where T : IHasNode
    {
        change(target.Node.Widget);
        return target;
    }
}
