/*
 * Reads and sets a widget's box by fractional points, where (0, 0) is the lower left corner and
 * (1, 1) the upper right. The overloads that take an alignment turn it into such a point and pass
 * it on, and the edge and corner readers all end in GetPositionOnRect. ApplyAnchorPreset joins the
 * setters: anchors first, then pivot, and position last, since that step corrects whatever offset
 * the others left.
 */
namespace tovo.UI;

/// <summary>Anchors, pivots and measures of a widget by the nine alignments. "World" is screen pixels.</summary>
public static class RectTransformPresetApplyUtils
{
    /// <summary>
    /// Rejects numbers cast to Align that name no member before a fraction is asked for.
    /// </summary>
    public static Vector2 ToViewportCoords(this Align preset) =>
        Enum.IsDefined(preset) ? preset.Fraction() : throw new NotImplementedException("Didn't account for " + preset);

    public static void SetPivot(this Widget rt, Align preset) => rt.SetPivot(preset.ToViewportCoords());

    /// <summary>Moves the pivot and leaves the box where it is.</summary>
    public static void SetPivot(this Widget rt, Vector2 newPivot)
    {
        // Worked out before the pivot changes, as it needs the old one: from 0 to 0.5 on a width
        // of 200 gives 100.
        var shift = (newPivot - rt.Pivot) * rt.Size;
        rt.Pivot = newPivot;
        rt.LayOut();
        // The offset of an anchored widget follows its pivot, so without this the box would slide
        // by the shift.
        if (rt.IsAnchored)
            rt.Offset += shift;
    }

    /// <summary>Keeps the box's size.</summary>
    public static void SetAnchors(this Widget rt, Vector2 anchorMin, Vector2 anchorMax) =>
        (rt.Size, rt.AnchorMin, rt.AnchorMax) = (rt.Size, anchorMin, anchorMax);

    /// <summary>
    /// With both anchors on one point, the box does not stretch with its parent.
    /// </summary>
    public static void AnchorToPoint(this Widget rt, Vector2 point) => rt.SetAnchors(point, point);

    public static void AnchorAndPivotToPoint(this Widget rt, Vector2 point)
    {
        rt.AnchorToPoint(point);
        rt.SetPivot(point);
    }

    public static float LeftEdgeX(this Widget rt, bool inWorldCoordinates) => rt.LowerLeftCorner(inWorldCoordinates).X;

    public static float RightEdgeX(this Widget rt, bool inWorldCoordinates) =>
        rt.UpperRightCorner(inWorldCoordinates).X;

    public static float LowerEdgeY(this Widget rt, bool inWorldCoordinates) => rt.LowerLeftCorner(inWorldCoordinates).Y;

    public static float UpperEdgeY(this Widget rt, bool inWorldCoordinates) =>
        rt.UpperRightCorner(inWorldCoordinates).Y;

    public static Vector2 LowerLeftCorner(this Widget rt, bool inWorldCoordinates) =>
        rt.GetPositionOnRect(Vector2.Zero, inWorldCoordinates);

    public static Vector2 LowerRightCorner(this Widget rt, bool inWorldCoordinates) =>
        rt.GetPositionOnRect(Vector2.UnitX, inWorldCoordinates);

    public static Vector2 UpperLeftCorner(this Widget rt, bool inWorldCoordinates) =>
        rt.GetPositionOnRect(Vector2.UnitY, inWorldCoordinates);

    public static Vector2 UpperRightCorner(this Widget rt, bool inWorldCoordinates) =>
        rt.GetPositionOnRect(Vector2.One, inWorldCoordinates);

    public static Vector2 Center(this Widget rt, bool inWorldCoordinates) =>
        rt.GetPositionOnRect(new Vector2(0.5f), inWorldCoordinates);

    public static Vector2 GetPositionOnRect(this Widget rt, Vector2 anchorPos, bool inWorldCoordinates)
    {
        // Rect.Min need not be zero. With a minimum of (-50, -20) and a size of (100, 40), the
        // point (1, 0.5) gives (50, 0). Fractions outside 0 to 1 are not clamped and land outside
        // the box.
        var point = rt.Rect.Min + rt.Size * anchorPos;
        return inWorldCoordinates ? Vector2.Transform(point, rt.ScreenMatrix) : point;
    }

    public static void PositionRelativeToParent(this Widget rt, Align preset) =>
        rt.PositionRelativeToParent(preset.ToViewportCoords());

    /// <summary>Lays that point of the box on the same point of its parent's.</summary>
    public static void PositionRelativeToParent(this Widget rt, Vector2 anchorPos)
    {
        var parent =
            rt.Node.Parent
            ?? throw new NullReferenceException(
                $"{rt.Node.Name} needs to have a parent to be positioned relative to it."
            );
        // Measured in the parent's own space, so that the gap between the two points can be added
        // to the offset. If the parent spans 0 to 400 and the box 10 to 60, point 1 moves it by
        // 340.
        var box = rt.RectIn(parent);
        rt.Offset +=
            parent.Widget.GetPositionOnRect(anchorPos, inWorldCoordinates: false) - (box.Min + box.Size * anchorPos);
    }

    public static void ApplyAnchorPreset(this Widget rt, Align preset, bool alsoSetPivot, bool alsoSetPosition)
    {
        var point = preset.ToViewportCoords();
        rt.AnchorToPoint(point);
        if (alsoSetPivot)
            rt.SetPivot(point);
        if (alsoSetPosition)
            rt.PositionRelativeToParent(point);
    }

    public static void ApplyAnchorPresetRecursively(
        this Widget rt,
        Align preset,
        bool alsoSetPivot,
        bool alsoSetPosition
    )
    {
        // Inactive nodes are included. With alsoSetPosition, a node that has no parent makes the
        // call throw.
        foreach (var node in rt.Node.Subtree(includeInactive: true))
            node.Widget.ApplyAnchorPreset(preset, alsoSetPivot, alsoSetPosition);
    }
}
