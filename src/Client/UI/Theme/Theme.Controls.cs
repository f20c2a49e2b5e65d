namespace tovo.UI;

public static partial class Theme
{
    private const float TabHeight = 92;
    private const float UsualRowHeight = 160;

    /// <summary>A tab for each term, the first selected. The handler also hears the first selection, at the start.</summary>
    public static Node Tabs(out ToggleGroup group, Action<int> onSelected, params string[] terms)
    {
        var tabs = group = new ToggleGroup();
        var bar = TabBar([.. terms.Select((term, index) => Tab(term, tabs, () => onSelected(index)))]);
        tabs.Toggles[0].SetSilently(true);
        return bar;
    }

    /// <summary>Holds tabs that are made one by one; more can be added to its child "Row".</summary>
    public static Node TabBar(params Node?[] tabs) =>
        Ui.Column(Ui.Row(4, tabs).Pad(8, 0).Named("Row"), Ui.Box(Palette.Oak, 3).Height(6)).Named("Tabs");

    public static Toggle Tab(string term, ToggleGroup? group, Action? onSelected = null) =>
        TabOf(
                Outlined(term).FontSize(30).Tint(Palette.Parchment).OneLine().Shrink(0.55f).Centered(),
                Strong(term).FontSize(32).OneLine().Shrink(0.55f).Centered(),
                group,
                onSelected
            )
            .Named(term);

    /// <summary>A taller tab, with a picture over its caption.</summary>
    public static Toggle Tab(string term, string icon, ToggleGroup? group, Action? onSelected = null)
    {
        return TabOf(Face(Outlined(term).Tint(Palette.Parchment), 60), Face(Strong(term), 72), group, onSelected)
            .Height(TabHeight + 48)
            .Named(term);

        Node Face(Label caption, float size) =>
            Ui.Column(Icon(icon, size).Align(Align.Center), caption.FontSize(28).OneLine().Shrink(0.7f).Centered())
                .Margin(-6, 0);
    }

    /// <summary>A tab that shows its name only while it is chosen, so that many fit in a row.</summary>
    public static Toggle FoldingTab(string term, string icon, ToggleGroup? group, Action? onSelected = null)
    {
        var tab = TabOf(
            Icon(icon, 84).Align(Align.Center),
            Ui.Column(Icon(icon, 72).Align(Align.Center), Strong(term).FontSize(28).OneLine().Centered()),
            group,
            onSelected
        );
        tab.Changed.Add(isOn => tab.Grow(isOn ? 1 : 0));
        return tab.Grow(0).MinWidth(146).Height(TabHeight + 48).Named(term);
    }

    public static Toggle IconTab(string icon, ToggleGroup? group, Action? onSelected = null) =>
        TabOf(Icon(icon, 60), Icon(icon, 72), group, onSelected).Named(icon);

    /// <summary>A tick box, with a caption if a term is given. With a group it is one choice of several.</summary>
    public static Toggle Checkbox(string? term = null, Action<bool>? onChanged = null, ToggleGroup? group = null)
    {
        var tick = Icon("mark_check", 68).Anchor(Align.Center, 6, 6);
        var toggle = Ui.Toggle(null, null, onChanged, group)
            .With(Ui.Row(SmallGap, Icon("toggle_box").With(tick), term == null ? null : Body(term)));
        toggle.OnLook = tick;
        return toggle.Sound(ButtonSound.Type.Tap).Named(term ?? "Checkbox");
    }

    public static Toggle Switch(Action<bool>? onChanged = null) =>
        Ui.Toggle(Ui.Image("switch_off"), Ui.Image("switch_on"), onChanged)
            .Sound(ButtonSound.Type.Tap)
            .Size(136, 72)
            .Named("Switch");

    public static Slider Slider(Action<float>? onChanged = null) =>
        Ui.Slider(
            Ui.Image("bar_track").Height(40).Margin(-6, 0),
            Ui.Image("bar_green").Height(28),
            Icon("slider_knob", 72),
            onChanged
        );

    /// <summary>A slider of whole numbers between minus and plus buttons. Set its Min and Max.</summary>
    public static Node Stepper(out Slider slider, Action<float>? onChanged = null)
    {
        var stepped = slider = Slider(onChanged);
        stepped.Step = 1;
        var steps = stepped.Node.Add<AddSubstractSliderHelper>();
        return Ui.Row(
                8,
                IconButton("icon_minus", steps.Substract, size: 80).Named("Minus"),
                stepped,
                IconButton("icon_plus", steps.Add, size: 80).Named("Plus")
            )
            .FillWidth()
            .Named("Stepper");
    }

    public static TextField Field(string? placeholderTerm = null, FieldKind kind = FieldKind.Line, int limit = 0) =>
        Ui.Field(TextStyles.Body, placeholderTerm, kind, limit)
            .Pad(24, 18)
            .Height(kind == FieldKind.Multiline ? 260 : 84)
            .Background("frame_field");

    /// <summary>Takes digits only, and selects them as it gets the focus. Read its Number.</summary>
    public static TextField NumberField(float width = 240) =>
        Field(kind: FieldKind.Digits).Width(width).Do(field => field.Label.Centered().Bold());

    /// <summary>A column that scrolls and takes the room that is left; add rows to its Content.</summary>
    public static ScrollView List(params Node?[] rows) =>
        Ui.Scroll(Ui.Column(SmallGap, rows).Named("Rows")).WithScrollBar();

    /// <summary>A list that follows the news, without moving its rows.</summary>
    public static ScrollView List<T>(out SteadyRows<T> rows)
        where T : View, new()
    {
        var list = List();
        rows = new(list);
        return list;
    }

    /// <summary>A long list that recycles its rows: set the Count of <paramref name="list"/>.</summary>
    public static ScrollView List<T>(
        out RecyclingList list,
        float rowHeight,
        Func<T> create,
        Action<T, int> fill,
        int columns = 1
    )
        where T : class, IHasNode => Ui.List(out list, rowHeight, create, fill, columns, SmallGap).WithScrollBar();

    /// <summary>A long list whose recycled rows are each as tall as they need.</summary>
    public static ScrollView UnevenList<T>(out RecyclingList list, Func<T> create, Action<T, int> fill)
        where T : class, IHasNode => Ui.UnevenList(out list, UsualRowHeight, create, fill, SmallGap).WithScrollBar();

    /// <summary>Puts the view back to its start whenever it is shown.</summary>
    public static ScrollView OpensAtStart(this ScrollView view) =>
        view.Do(it => it.Node.Add<ResetScrollViewOnEnable>());

    /// <summary>Adds a bar that lies in the margin to the right of the view.</summary>
    public static ScrollView WithScrollBar(this ScrollView view) =>
        view.Pad(right: ScrollBar.Width).Margin(right: -ScrollBar.Width).With(Node.With<ScrollBar>());

    private static Toggle TabOf(Node off, Node on, ToggleGroup? group, Action? onSelected) =>
        Ui.Toggle(
                Ui.Stack(off).Pad(14, 18, 14, 0).Background("tab_off"),
                Ui.Stack(on).Pad(16, 10, 16, 0).Background("tab_on"),
                isOn =>
                {
                    if (isOn)
                        onSelected?.Invoke();
                },
                group
            )
            .Sound(ButtonSound.Type.Tap)
            .Height(TabHeight)
            .Grow();
}
