namespace Zund.Engine;

/// <summary>Builds widgets. Null children are skipped; components stand for their nodes. See docs/widgets.md.</summary>
public static class Ui
{
    /// <summary>A canvas over the page, 1080 x 1920 units unless another design width is given.</summary>
    public static Canvas Canvas(int order, float designWidth = Engine.Canvas.Full)
    {
        var canvas = Node.With<Canvas>();
        (canvas.Order, canvas.DesignWidth) = (order, designWidth);
        return canvas;
    }

    /// <summary>A canvas over all of the window.</summary>
    public static Canvas WindowCanvas(int order) => Canvas(order).Do(canvas => canvas.SpansWindow = true);

    /// <summary>A canvas in the world, as large as its content, with a unit of the given length.</summary>
    public static Canvas WorldCanvas(ICanvasProjection camera, float unit, params Node?[] children)
    {
        var canvas = Node.With<Canvas>().With(children);
        (canvas.Projection, canvas.Node.LocalScale) = (camera, new Vector3(unit));
        return canvas;
    }

    /// <summary>Children on top of each other, the last in front, each filling it unless sized or aligned.</summary>
    public static Node Stack(params Node?[] children) => new Node("Stack").With(children);

    public static Node Column(float gap, params Node?[] children) => Line<Column>(gap, children);

    public static Node Column(params Node?[] children) => Column(0, children);

    public static Node Row(float gap, params Node?[] children) => Line<Row>(gap, children);

    public static Node Row(params Node?[] children) => Row(0, children);

    /// <summary>Equal columns that share the width; with 0 columns, as many as fit.</summary>
    public static Node Grid(int columns, float gap, params Node?[] children)
    {
        var grid = Line<Grid>(gap, children);
        grid.Require<Grid>().Columns = columns;
        return grid;
    }

    /// <summary>Takes the room that is left in a row or column.</summary>
    public static Node Spacer() => new Node("Spacer").Grow();

    /// <summary>A fixed gap in a row or column.</summary>
    public static Node Space(float length) => new Node("Space").Size(length, length);

    /// <summary>Scrolls up and down, and takes the room that is left.</summary>
    public static ScrollView Scroll(Node content) => Cutting(content).Fill();

    /// <summary>Scrolls sideways, and is as tall as its content.</summary>
    public static ScrollView ScrollSideways(Node content)
    {
        var view = Cutting(content).FillWidth();
        (view.Horizontal, view.Vertical) = (true, false);
        return view;
    }

    /// <summary>A scrolling list that recycles its items: reach it with <c>out</c> and set its Count.</summary>
    public static ScrollView List<T>(
        out RecyclingList list,
        float cellHeight,
        Func<T> create,
        Action<T, int> fill,
        int columns = 1,
        float gap = 0
    )
        where T : class, IHasNode
    {
        list = Node.With<RecyclingList>();
        (list.CellLength, list.PerLine, list.Gap) = (cellHeight, columns, gap);
        list.CreateItem = () => create().Node;
        list.FillItem = (item, index) => fill(item as T ?? item.Require<T>(), index);
        return Scroll(list);
    }

    /// <summary>The same with rows that are each as tall as they need; the height is only a guess at a usual one.</summary>
    public static ScrollView UnevenList<T>(
        out RecyclingList list,
        float usualHeight,
        Func<T> create,
        Action<T, int> fill,
        float gap = 0
    )
        where T : class, IHasNode
    {
        var view = List(out list, usualHeight, create, fill, gap: gap);
        list.MeasuresItems = true;
        return view;
    }

    public static Label Label(string? text = "", TextStyle? style = null)
    {
        var label = Node.With<Label>();
        (label.Text, label.Style) = (text, style ?? TextStyle.Default);
        return label;
    }

    /// <summary>A label that shows a term's text.</summary>
    public static Label Term(string term, TextStyle? style = null) => Label("", style).Term(term).Named(term);

    /// <summary>A sprite at its own size and proportions; give it a width, a height or both.</summary>
    public static Image Image(string? sprite = null) => Node.With<Image>().Do(image => image.SpriteName = sprite);

    /// <summary>A box of plain colour, with no size of its own.</summary>
    public static Image Box(Color color, float radius = 0)
    {
        var box = Node.With<Image>("Box");
        (box.IsSolid, box.Color, box.CornerRadius) = (true, color, radius);
        return box;
    }

    /// <summary>Makes the content itself a button.</summary>
    public static Button Button(Node content, Action? onClick = null)
    {
        var button = content.GetOrAdd<Button>();
        if (onClick != null)
            button.Clicked.Add(onClick);
        return button;
    }

    /// <summary>Shows one look or the other; further children show always.</summary>
    public static Toggle Toggle(Node? off, Node? on, Action<bool>? onChanged = null, ToggleGroup? group = null)
    {
        var toggle = Node.With<Toggle>().With(off, on);
        (toggle.OffLook, toggle.OnLook, toggle.Group) = (off, on, group);
        if (onChanged != null)
            toggle.Changed.Add(onChanged);
        return toggle;
    }

    /// <summary>The thumb needs a size: it sets the slider's height.</summary>
    public static Slider Slider(Node track, Image bar, Node thumb, Action<float>? onChanged = null)
    {
        var size = thumb.Widget.Size;
        var slider = Node.With<Slider>().With(Stack(track, bar.Stretched(), thumb.Anchor(Align.Center)));
        (slider.Bar, slider.Thumb) = (bar, thumb);
        if (onChanged != null)
            slider.Changed.Add(onChanged);
        return slider.Pad(size.X / 2, 0).Height(size.Y).FillWidth();
    }

    public static TextField Field(
        TextStyle? style = null,
        string? placeholderTerm = null,
        FieldKind kind = FieldKind.Line,
        int limit = 0
    )
    {
        var field = Node.With<TextField>().FillWidth();
        (field.Style, field.Kind, field.CharacterLimit) = (style ?? TextStyle.Default, kind, limit);
        field.Placeholder.Term = placeholderTerm;
        return field;
    }

    private static ScrollView Cutting(Node content) =>
        Node.With<ScrollView>().With(content, Node.With<EdgeFade>().Cover()).Clip();

    private static Node Line<T>(float gap, Node?[] children)
        where T : Layout, new()
    {
        var layout = Node.With<T>().With(children);
        layout.Gap = gap;
        return layout.Node;
    }
}
