namespace Zund.Engine;

// Layout asks a box for its natural width, picks a width, asks for the height at that width, and places it.
public sealed partial class Widget
{
    private static bool _layingOut;

    private bool _dirty = true;
    private float _naturalWidth = float.NaN;
    private float _measuredWidth = float.NaN;
    private float _measuredHeight;
    private Vector2 _size;
    private Vector2 _offset;
    private Vector2 _placedAt;

    /// <summary>How many boxes have been arranged so far; it stands still while nothing changes.</summary>
    public static long ArrangeCount { get; private set; }

    /// <summary>The width the box would like, with its margins.</summary>
    public float NaturalWidth
    {
        get
        {
            if (float.IsNaN(_naturalWidth))
                _naturalWidth = LimitWidth(ContentWidth() + Padding.Horizontal) + Margin.Horizontal;
            return _naturalWidth;
        }
    }

    internal bool TakesRoom => Node.Active && !IsAnchored && Canvas is not { IsRoot: true };

    private Vector2 LocalPoint => new(Node.LocalPosition.X, Node.LocalPosition.Y);
    private Vector2 MovedByHand => LocalPoint - _placedAt;
    private bool IsRoot => Canvas is { IsRoot: true } || Node.Parent == null || Node.Parent == Stage.Root;

    /// <summary>The height the box needs at a width; both count the margins.</summary>
    public float HeightFor(float width)
    {
        if (width != _measuredWidth)
        {
            var inner = Math.Max(0, width - Margin.Horizontal);
            var height =
                FixedHeight
                ?? (
                    AspectRatio > 0
                        ? inner / AspectRatio
                        : ContentHeight(Math.Max(0, inner - Padding.Horizontal)) + Padding.Vertical
                );
            (_measuredWidth, _measuredHeight) = (width, LimitHeight(height) + Margin.Vertical);
        }
        return _measuredHeight;
    }

    /// <summary>Asks for a new layout before the next picture. Every setting does so by itself.</summary>
    public void Invalidate()
    {
        for (var widget = this; widget != null; widget = widget.Node.Parent?.ExistingWidget)
        {
            widget._dirty = true;
            widget._naturalWidth = widget._measuredWidth = float.NaN;
            if (!widget.Node.Active || widget.Canvas is { IsRoot: true })
                break;
        }
    }

    /// <summary>Brings this box and those around it up to date at once, also while hidden.</summary>
    public void LayOut()
    {
        if (_layingOut)
            return;
        _layingOut = true;
        try
        {
            LayOutFromRoot();
        }
        finally
        {
            _layingOut = false;
        }
    }

    /// <summary>The width the box takes of a slot, with its margins.</summary>
    internal float WidthIn(float room, bool stretch)
    {
        var wanted = FillsWidth || (stretch && Alignment == null) ? room : Math.Min(NaturalWidth, room);
        return LimitWidth(wanted - Margin.Horizontal) + Margin.Horizontal;
    }

    /// <summary>Puts the box in a slot of its parent's space; the parent says what it does by default.</summary>
    public void Place(Rect slot, bool stretchX = true, bool stretchY = true, Align align = Align.Center)
    {
        var size = SizeIn(slot.Size, stretchX, stretchY);
        var corner = slot.Min + (slot.Size - size) * (Alignment ?? align).Fraction();
        SetBox(Margin.Shrink(new Rect(corner.X, corner.Y, size.X, size.Y)));
    }

    private Vector2 SizeIn(Vector2 room, bool stretchX, bool stretchY)
    {
        var width = WidthIn(room.X, stretchX);
        var stretches = AspectRatio <= 0 && (FillsHeight || (stretchY && Alignment == null));
        var height = stretches ? room.Y : Math.Min(HeightFor(width), room.Y);
        var own = FixedHeight is { } wanted ? wanted + Bonus : LimitHeight(height - Margin.Vertical);
        return new Vector2(width, own + Margin.Vertical);
    }

    private void PlaceAnchored(Rect parent)
    {
        var min = new Vector2(FillsWidth ? 0 : AnchorMin.X, FillsHeight ? 0 : AnchorMin.Y);
        var max = new Vector2(FillsWidth ? 1 : AnchorMax.X, FillsHeight ? 1 : AnchorMax.Y);
        var span = parent.Size * (max - min);
        var width = min.X != max.X ? LimitWidth(span.X - Margin.Horizontal) + Margin.Horizontal : NaturalWidth;
        var height = min.Y != max.Y ? LimitHeight(span.Y - Margin.Vertical) + Margin.Vertical : HeightFor(width);
        var corner = parent.Min + parent.Size * min + (span - new Vector2(width, height)) * Pivot;
        SetBox(Margin.Shrink(new Rect(corner.X, corner.Y, width, height)));
    }

    private void SetBox(Rect box)
    {
        var home = box.Min + box.Size * Pivot;
        // Code that moves a free-standing node means it to stay there; in a stack or grid the layout decides.
        if (MovedByHand != Vector2.Zero && (IsAnchored || Node.Parent?.Widget.Layout == null))
            _offset = LocalPoint - home;
        _placedAt = home + _offset;
        if (_placedAt != LocalPoint)
            Node.LocalPosition = new Vector3(_placedAt, Node.LocalPosition.Z);
        Arrange(box.Size);
    }

    private void LayOutFromRoot()
    {
        if (IsRoot)
        {
            if (Canvas?.RootSize is { } size)
                Arrange(size);
            else if (_dirty)
                Arrange(new Vector2(NaturalWidth - Margin.Horizontal, HeightFor(NaturalWidth) - Margin.Vertical));
            return;
        }
        var parent = Node.Parent!.Widget;
        parent.LayOutFromRoot();
        if (Node.Active)
            return;
        // The parent passes over a hidden child, so give it the size it is about to have.
        if (IsAnchored || parent.Layout == null)
            parent.PlaceFree(this);
        else
            Arrange(
                SizeIn(
                    new Vector2(parent.Padding.Shrink(parent.Box).Width, float.MaxValue),
                    parent.Layout is Column,
                    false
                )
            );
    }

    private void Arrange(Vector2 size)
    {
        if (!_dirty && size == _size)
            return;
        (_dirty, _size) = (false, size);
        ArrangeCount++;
        Layout?.Arrange(Padding.Shrink(Box));
        for (var i = 0; i < Node.Children.Count; i++)
        {
            var child = Node.Children[i].Widget;
            if (child.Node.Active && child.Canvas is not { IsRoot: true } && (child.IsAnchored || Layout == null))
                PlaceFree(child);
        }
    }

    private void PlaceFree(Widget child)
    {
        if (child.IsAnchored)
            child.PlaceAnchored(Box);
        else
            child.Place(
                Padding.Shrink(Box),
                ChildAlignment == null,
                ChildAlignment == null,
                ChildAlignment ?? Align.Center
            );
    }

    private float ContentWidth()
    {
        if (FixedWidth != null)
            return 0;
        if (Layout != null)
            return Layout.NaturalWidth();
        var width = 0f;
        foreach (var graphic in Graphics)
            width = Math.Max(width, graphic.NaturalWidth());
        for (var i = 0; i < Node.Children.Count; i++)
        {
            if (Node.Children[i].Widget is { TakesRoom: true } child)
                width = Math.Max(width, child.NaturalWidth);
        }
        return width;
    }

    private float ContentHeight(float width)
    {
        if (Layout != null)
            return Layout.HeightFor(width);
        var height = 0f;
        foreach (var graphic in Graphics)
            height = Math.Max(height, graphic.HeightFor(width));
        for (var i = 0; i < Node.Children.Count; i++)
        {
            if (Node.Children[i].Widget is { TakesRoom: true } child)
                height = Math.Max(height, child.HeightFor(child.WidthIn(width, ChildAlignment == null)));
        }
        return height;
    }

    private float LimitWidth(float width) => FixedWidth ?? Math.Max(MinSize.X, Math.Min(width, MaxSize.X));

    private float LimitHeight(float height) => FixedHeight ?? Math.Max(MinSize.Y, Math.Min(height, MaxSize.Y));
}
