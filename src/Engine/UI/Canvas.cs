namespace Zund.Engine;

/// <summary>
/// Draws the widgets under its node and lets the pointer reach them. With a design width it covers the page, or all of
/// the window; with a projection it stands in the world; with neither it stays in its parent's layout and only sorts by
/// itself.
/// </summary>
public sealed class Canvas : Component
{
    /// <summary>The design width of the newer screens: 1080 x 1920 units.</summary>
    public const float Full = Screen.PageWidth;

    /// <summary>The design width of the older windows: 720 x 1280 units.</summary>
    public const float Compact = 720;

    private static readonly List<Canvas> Shown = [];
    private static bool _sorted;

    public int Order
    {
        get;
        set
        {
            field = value;
            _sorted = false;
        }
    }

    public float? DesignWidth
    {
        get;
        set
        {
            ChangeLayout(ref field, value);
            if (Node != null)
                CoverScreen();
        }
    }

    /// <summary>For what belongs to the window's edges. The other canvases cover <see cref="Screen.Page"/>.</summary>
    public bool SpansWindow
    {
        get;
        set => ChangeLayout(ref field, value);
    }

    /// <summary>It covers the screen only until an answer has come, so what lies beneath it is not new to the player then.</summary>
    public bool IsWaiting { get; set; }

    /// <summary>Makes this a world canvas in its node's XY plane; the node's scale turns units into world lengths.</summary>
    public ICanvasProjection? Projection
    {
        get;
        set => ChangeLayout(ref field, value);
    }

    /// <summary>The enabled canvases from back to front.</summary>
    internal static List<Canvas> Sorted
    {
        get
        {
            if (!_sorted)
                Sort();
            return Shown;
        }
    }

    /// <summary>Set by <see cref="WorldWidgets"/>, which then draws it.</summary>
    internal bool IsPartOfWorld { get; init; }

    internal bool IsRoot => DesignWidth != null || Projection != null;
    internal Vector2? RootSize =>
        Projection == null && DesignWidth is { } width
            ? (SpansWindow ? Screen.Size : Screen.PageSize) * width / Screen.PageWidth
            : null;

    internal Matrix3x2 RootMatrix
    {
        get
        {
            if (Projection != null)
                return IsPartOfWorld ? Pin(Projection) : Project(Projection);
            var scale = Screen.PageWidth / DesignWidth!.Value;
            return new Matrix3x2(Screen.Mirrored ? -scale : scale, 0, 0, scale, Screen.Width / 2f, Screen.Height / 2f);
        }
    }

    /// <summary>Lays out whatever changed on the canvases that are showing.</summary>
    public static void LayOutAll()
    {
        LayOutShown();
        LayoutFollower.FollowAll();
        LayOutShown();
    }

    internal static void TreeChanged() => _sorted = false;

    internal static void FollowScreen() => Shown.ForEach(canvas => canvas.CoverScreen());

    protected override void OnAttached() => CoverScreen();

    protected override void OnEnabled()
    {
        Shown.Add(this);
        _sorted = false;
        CoverScreen();
    }

    protected override void OnDisabled() => Shown.Remove(this);

    private static void LayOutShown()
    {
        foreach (var canvas in Shown)
            canvas.Widget.LayOut();
    }

    // An insertion sort: stable, and the list is nearly always in order already.
    private static void Sort()
    {
        for (var i = 1; i < Shown.Count; i++)
        {
            for (var j = i; j > 0 && Shown[j].IsBehind(Shown[j - 1]); j--)
                (Shown[j], Shown[j - 1]) = (Shown[j - 1], Shown[j]);
        }
        _sorted = true;
    }

    // So that a widget's world position is its place in screen pixels.
    private void CoverScreen()
    {
        if (DesignWidth is { } width)
            (Node.LocalPosition, Node.LocalScale) = (
                new Vector3(Screen.Size / 2, 0),
                new Vector3(Screen.PageWidth / width)
            );
    }

    private bool IsBehind(Canvas other)
    {
        if (Order != other.Order)
            return Order < other.Order;
        if (Projection != null || other.Projection != null)
            return other.Projection == null;
        return Node.Precedes(other.Node);
    }

    // One exact scale at any distance, so that the glyphs are rasterised once.
    private Matrix3x2 Pin(ICanvasProjection projection)
    {
        var scale = projection.WidgetScale;
        return projection.TryProject(Node.Position, out var at)
            ? new Matrix3x2(scale, 0, 0, scale, at.X, at.Y)
            : default;
    }

    // Three points fix the mapping. That is exact for a canvas facing the camera, and for any orthographic view.
    private Matrix3x2 Project(ICanvasProjection projection)
    {
        const float step = 100;
        var world = Node.WorldMatrix;
        if (
            !projection.TryProject(world.Translation, out var origin)
            || !projection.TryProject(Vector3.Transform(Vector3.UnitX * step, world), out var right)
            || !projection.TryProject(Vector3.Transform(Vector3.UnitY * step, world), out var up)
        )
            return default;
        var (x, y) = ((right - origin) / step, (up - origin) / step);
        return new Matrix3x2(x.X, x.Y, y.X, y.Y, origin.X, origin.Y);
    }
}
