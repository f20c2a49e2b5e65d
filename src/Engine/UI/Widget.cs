namespace Zund.Engine;

/// <summary>
/// A node's box: how large it wants to be, where it sits in its parent, and what the layout made of that.
/// The node's origin is the box's pivot; y points up. Reading a result lays out what is out of date.
/// </summary>
public sealed partial class Widget
{
    /// <summary>Those that <see cref="SpansWindow"/>, whether they show or not.</summary>
    internal static readonly List<Widget> Spanning = [];

    internal Widget(Node node)
    {
        Node = node;
        FindParts();
    }

    public Node Node { get; }

    /// <summary>Null sizes the box by its content, or by the room its parent gives it.</summary>
    public float? FixedWidth
    {
        get;
        set => Change(ref field, value);
    }
    public float? FixedHeight
    {
        get;
        set => Change(ref field, value);
    }
    public Vector2 MinSize
    {
        get;
        set => Change(ref field, value);
    }
    public Vector2 MaxSize
    {
        get;
        set => Change(ref field, value);
    } = new(float.PositiveInfinity);

    /// <summary>Width over height; when positive, the height follows the width.</summary>
    public float AspectRatio
    {
        get;
        set => Change(ref field, value);
    }

    /// <summary>This box's share of the room that is left in a row or column.</summary>
    public float Grow
    {
        get;
        set => Change(ref field, value);
    }

    /// <summary>The height up to which it takes, in a column, what its growing neighbours have no use for.</summary>
    public float Reach
    {
        get;
        set => Change(ref field, value);
    }
    public bool FillsWidth
    {
        get;
        set => Change(ref field, value);
    }
    public bool FillsHeight
    {
        get;
        set => Change(ref field, value);
    }
    public Insets Padding
    {
        get;
        set => Change(ref field, value);
    }
    public Insets Margin
    {
        get;
        set => Change(ref field, value);
    }

    /// <summary>Where the box sits in its slot, at its own size; null leaves that to the parent.</summary>
    public Align? Alignment
    {
        get;
        set => Change(ref field, value);
    }

    /// <summary>The alignment of children that have none; a row or column also packs them towards it.</summary>
    public Align? ChildAlignment
    {
        get;
        set => Change(ref field, value);
    }

    /// <summary>An anchored box floats over its parent: it takes no room and does not size the parent.</summary>
    public bool IsAnchored
    {
        get;
        set => Change(ref field, value);
    }

    /// <summary>In fractions of the parent. The box stretches on an axis where the two anchors differ.</summary>
    public Vector2 AnchorMin
    {
        get;
        set => ChangeAnchor(ref field, value);
    } = new(0.5f);
    public Vector2 AnchorMax
    {
        get;
        set => ChangeAnchor(ref field, value);
    } = new(0.5f);
    public Vector2 Pivot
    {
        get;
        set => Change(ref field, value);
    } = new(0.5f);

    /// <summary>The shift from where the anchors or the layout put the box.</summary>
    public Vector2 Offset
    {
        get => _offset + MovedByHand;
        set
        {
            if (value == Offset)
                return;
            _placedAt += value - _offset;
            _offset = value;
            Node.LocalPosition = new Vector3(_placedAt, Node.LocalPosition.Z);
        }
    }

    /// <summary>Whether the pointer stops here although no control listens. Backgrounds do.</summary>
    public bool BlocksInput { get; set; }

    /// <summary>Says what the buttons in the box are about: with another text they are others, and no click for one counts for the next.</summary>
    public Label? Topic { get; set; }

    /// <summary>
    /// Draws its images over all of the window, and stops the pointer there, though its box stays within the page: for
    /// what dims the screen.
    /// </summary>
    public bool SpansWindow
    {
        get;
        set
        {
            field = value;
            Spanning.Remove(this);
            if (value)
                Spanning.Add(this);
        }
    }

    /// <summary>It is opaque, and hides the game where it fills the page.</summary>
    public bool IsPage { get; set; }

    /// <summary>Scales the picture about its middle, and leaves the box that the pointer hits as it is.</summary>
    public float DrawnScale { get; set; } = 1;

    /// <summary>The size as laid out. Setting it fixes it.</summary>
    public Vector2 Size
    {
        get
        {
            LayOut();
            return _size;
        }
        set => (FixedWidth, FixedHeight) = (value.X, value.Y);
    }

    public float Width
    {
        get => Size.X;
        set => FixedWidth = value;
    }
    public float Height
    {
        get => Size.Y;
        set => FixedHeight = value;
    }

    /// <summary>The box in the node's own space.</summary>
    public Rect Rect
    {
        get
        {
            LayOut();
            return Box;
        }
    }

    /// <summary>The upright bounds of the box in screen pixels.</summary>
    public Rect ScreenRect => Bounds(Rect, ScreenMatrix);

    /// <summary>From the node's space to screen pixels; all zero while a world canvas is out of sight.</summary>
    public Matrix3x2 ScreenMatrix =>
        Canvas is { IsRoot: true } canvas ? canvas.RootMatrix
        : Node.Parent is { } parent ? LocalMatrix * parent.Widget.ScreenMatrix
        : LocalMatrix;

    /// <summary>How far a veil has faded in, and the opacity that <see cref="Veils"/> gives it.</summary>
    internal float Strength { get; set; }
    internal float Dim { get; set; }

    /// <summary>The room that its column has passed on to it.</summary>
    internal float Bonus { get; set; }
    internal Rect Box => new(-Pivot.X * _size.X, -Pivot.Y * _size.Y, _size.X, _size.Y);
    internal Graphic[] Graphics { get; private set; } = [];
    internal Control[] Controls { get; private set; } = [];
    internal ILayout? Layout { get; private set; }
    internal Panel? Panel { get; private set; }
    internal Canvas? Canvas { get; private set; }
    internal ControlState Look { get; set; }

    internal Matrix3x2 LocalMatrix
    {
        get
        {
            var (scale, at) = (Node.LocalScale, Node.LocalPosition);
            if (Node.LocalRotation.IsIdentity)
                return new Matrix3x2(scale.X, 0, 0, scale.Y, at.X, at.Y);
            var m = Node.LocalMatrix;
            return new Matrix3x2(m.M11, m.M12, m.M21, m.M22, m.M41, m.M42);
        }
    }

    /// <summary>A point in screen pixels, in the node's own space.</summary>
    public Vector2 ToLocal(Vector2 screenPoint)
    {
        LayOut();
        return Matrix3x2.Invert(ScreenMatrix, out var inverse) ? Vector2.Transform(screenPoint, inverse) : default;
    }

    /// <summary>The upright bounds of the box in another node's space.</summary>
    public Rect RectIn(Node space)
    {
        var rect = Rect;
        space.Widget.LayOut();
        // Going straight up stays exact while a window pops in from scale zero.
        var matrix = Matrix3x2.Identity;
        for (var node = Node; node != null; node = node.Parent)
        {
            if (node == space)
                return Bounds(rect, matrix);
            matrix *= node.Widget.LocalMatrix;
        }
        return Matrix3x2.Invert(space.Widget.ScreenMatrix, out var inverse)
            ? Bounds(rect, ScreenMatrix * inverse)
            : default;
    }

    /// <summary>Moves the box so that its pivot lies on a point in screen pixels.</summary>
    public void MoveToScreen(Vector2 screenPoint)
    {
        LayOut();
        Offset += (Node.Parent?.Widget.ToLocal(screenPoint) ?? screenPoint) - LocalPoint;
    }

    /// <summary>How many of those that span the window show now.</summary>
    internal static int CountVeils()
    {
        Spanning.RemoveAll(static veil => veil.Node.IsDestroyed);
        var count = 0;
        foreach (var veil in Spanning)
            if (veil.Node.ActiveInHierarchy && veil.Panel is not { BlocksInput: false })
                count++;
        return count;
    }

    internal static Rect Bounds(Rect rect, in Matrix3x2 m)
    {
        var centre = Vector2.Transform(rect.Center, m);
        var width = Math.Abs(m.M11) * rect.Width + Math.Abs(m.M21) * rect.Height;
        var height = Math.Abs(m.M12) * rect.Width + Math.Abs(m.M22) * rect.Height;
        return new Rect(centre.X - width / 2, centre.Y - height / 2, width, height);
    }

    /// <summary>Notes the components that lay out, draw and listen, so that a frame need not search for them.</summary>
    internal void FindParts()
    {
        var parts = Node.Components;
        Graphics = [.. parts.OfType<Graphic>().OrderBy(graphic => graphic is not Background)];
        Controls = [.. parts.OfType<Control>()];
        Layout = parts.OfType<ILayout>().LastOrDefault();
        Panel = parts.OfType<Panel>().FirstOrDefault();
        Canvas = parts.OfType<Canvas>().FirstOrDefault();
        Invalidate();
    }

    /// <summary>Stores a setting that the layout depends on.</summary>
    internal void Change<T>(ref T setting, T value)
    {
        if (EqualityComparer<T>.Default.Equals(setting, value))
            return;
        setting = value;
        Invalidate();
    }

    private void ChangeAnchor(ref Vector2 anchor, Vector2 value)
    {
        IsAnchored = true;
        Change(ref anchor, value);
    }
}
