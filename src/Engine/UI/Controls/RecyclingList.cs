namespace Zund.Engine;

/// <summary>
/// The content of a scroll view that shows many entries with only the few widgets in sight. An entry keeps its widget
/// for as long as it stays in sight, so a refresh disturbs no press.
/// </summary>
public class RecyclingList : LayoutFollower, ILayout
{
    /// <summary>Measuring rows can bring others into sight; what is left over waits for the next frame.</summary>
    private const int MostPasses = 12;

    private readonly Dictionary<int, Node> _shown = [];
    private readonly List<Node> _pool = [];
    private readonly LineLengths _lengths = new();
    private (int First, int End) _range;
    private float _seenPosition;
    private bool _restsAtEnd;

    public Func<Node> CreateItem { get; set; } = () => new Node("Item");

    /// <summary>Fills an item for the entry with that index.</summary>
    public Action<Node, int>? FillItem { get; set; }

    /// <summary>A line's extent along the scrolling direction; with <see cref="MeasuresItems"/>, a guess at it.</summary>
    public float CellLength
    {
        get;
        set => ChangeLayout(ref field, value);
    } = 200;

    /// <summary>A cell's extent across the scrolling direction; with 0, the cells of a line share the view's.</summary>
    public float CellBreadth
    {
        get;
        set => ChangeLayout(ref field, value);
    }
    public int PerLine
    {
        get;
        set => ChangeLayout(ref field, Math.Max(1, value));
    } = 1;
    public float Gap
    {
        get;
        set => ChangeLayout(ref field, value);
    }

    /// <summary>Stretches the lines from this length on, so that the view is filled by whole ones.</summary>
    public float? ShortestLine { get; set; }

    /// <summary>Each line is as long as its items need, also when they change later.</summary>
    public bool MeasuresItems { get; set; }

    /// <summary>The number of entries. Setting it, even to the same number, refills the items in sight.</summary>
    public int Count
    {
        get;
        set
        {
            field = Math.Max(0, value);
            _lengths.KeepFirst(LineCount);
            Widget.Invalidate();
            var (first, end) = Node.ActiveInHierarchy ? RangeInSight() : (0, 0);
            foreach (var index in _shown.Keys.Where(index => index >= first && index < end).Order().ToList())
                Refresh(index);
            Show(first, end);
            if (Node.ActiveInHierarchy)
                Follow();
        }
    }

    public ScrollView View => Node.Parent!.Get<ScrollView>()!;

    /// <summary>The items in use, by the index they show.</summary>
    public IReadOnlyDictionary<int, Node> Items => _shown;

    /// <summary>Every item made so far, in use or not.</summary>
    public IReadOnlyList<Node> Pool => _pool;

    private bool IsAtEnd => View.Position[Axis] >= View.Range[Axis] - 1;

    private int Axis => View.Vertical ? 1 : 0;
    private int LineCount => (Count + PerLine - 1) / PerLine;
    private float Length => Math.Max(0, Lengths.StartOf(LineCount) - Gap);

    private LineLengths Lengths
    {
        get
        {
            _lengths.SetUsual(CellLength, Gap);
            return _lengths;
        }
    }

    /// <summary>Destroys every item, so that a new <see cref="CreateItem"/> makes them all afresh.</summary>
    public void Clear()
    {
        Count = 0;
        _pool.Clear();
        Node.DestroyChildren();
    }

    public void Refresh() => Count = Count;

    public void Refresh(int index)
    {
        if (_shown.TryGetValue(index, out var item))
            FillItem?.Invoke(item, index);
    }

    /// <summary>Scrolls the entry to the top, or as near as the end allows.</summary>
    public void ScrollTo(int index)
    {
        _restsAtEnd = false;
        for (var pass = MeasuresItems ? 2 : 1; pass > 0; pass--)
        {
            View.ScrollTo(new Vector2(Lengths.StartOf(Math.Max(0, index) / PerLine)));
            if (MeasuresItems && Node.ActiveInHierarchy)
                Follow();
        }
    }

    public override void Follow()
    {
        var view = View;
        if (ShortestLine is { } shortest)
            CellLength = WholeLineIn(view.Widget.Size[Axis], shortest);
        if (view.Position[Axis] != _seenPosition)
            _restsAtEnd = IsAtEnd && view.Range[Axis] > 0;
        var holdsEnd = _restsAtEnd && !view.IsDragging && IsAtEnd && view.Range[Axis] > 0;
        for (var pass = 0; pass < MostPasses; pass++)
        {
            if (holdsEnd && view.Position[Axis] < view.Range[Axis])
                view.ScrollToEnd();
            var (known, range) = (_range.First, RangeInSight());
            if (range != _range)
                Show(range.First, range.End);
            if (!MeasuresItems || !Measure(firstKnown: known < range.End ? known : 0))
                break;
        }
        _seenPosition = view.Position[Axis];
    }

    float ILayout.NaturalWidth() => View.Vertical ? 0 : Length;

    float ILayout.HeightFor(float width) => View.Vertical ? Length : 0;

    void ILayout.Arrange(Rect area)
    {
        var (vertical, breadth) = (View.Vertical, BreadthIn(area));
        var (length, width) = (Length, PerLine * (breadth + Gap) - Gap);
        var spare = area.Size - (vertical ? new Vector2(width, length) : new Vector2(length, width));
        var packing = (Widget.ChildAlignment ?? Align.TopLeft).Fraction();
        var (left, top) = (area.X + spare.X * packing.X, area.Top - spare.Y * (1 - packing.Y));
        foreach (var (index, item) in _shown)
        {
            var (along, across) = (Lengths.StartOf(index / PerLine), index % PerLine * (breadth + Gap));
            var extent = Lengths.LengthOf(index / PerLine);
            item.Widget.Place(
                vertical
                    ? new Rect(left + across, top - along - extent, breadth, extent)
                    : new Rect(left + along, top - across - breadth, extent, breadth)
            );
        }
    }

    private float WholeLineIn(float view, float shortest)
    {
        var lines = (int)((view + Gap) / (shortest + Gap));
        return lines > 0 && lines < LineCount ? (view + Gap) / lines - Gap : shortest;
    }

    private float BreadthIn(Rect area) =>
        CellBreadth > 0 ? CellBreadth : (area.Size[1 - Axis] - Gap * (PerLine - 1)) / PerLine;

    private (int First, int End) RangeInSight()
    {
        // Asking for the size first lets the layout pull the view back within a list that has shrunk.
        var length = View.Widget.Size[Axis];
        var start = View.Position[Axis];
        var (first, last) = (Lengths.LineAt(start, LineCount), Lengths.LineAt(start + length, LineCount));
        return (Math.Max(0, first - 1) * PerLine, Math.Min(Count, (last + 2) * PerLine));
    }

    /// <summary>Returns whether a line's length was news. The first line in sight that was known stays where it is.</summary>
    private bool Measure(int firstKnown)
    {
        var breadth = BreadthIn(Widget.Padding.Shrink(Widget.Rect));
        var leading = Math.Max(firstKnown / PerLine, Lengths.LineAt(View.Position[Axis], LineCount));
        var (before, changed) = (Lengths.StartOf(leading), false);
        for (var first = _range.First; first < _range.End; first += PerLine)
        {
            var length = 0f;
            for (var index = first; index < Math.Min(first + PerLine, _range.End); index++)
                length = Math.Max(length, Needs(_shown[index].Widget, breadth));
            changed |= Lengths.Measure(first / PerLine, length);
        }
        if (changed)
            Shift(Lengths.StartOf(leading) - before);
        return changed;
    }

    private float Needs(Widget item, float breadth) => View.Vertical ? item.HeightFor(breadth) : item.NaturalWidth;

    private void Shift(float distance)
    {
        Widget.Invalidate();
        View.Shift(new Vector2(distance));
    }

    private void Show(int first, int end)
    {
        _range = (first, end);
        foreach (var index in _shown.Keys.Where(index => index < first || index >= end).ToList())
        {
            _shown.Remove(index, out var item);
            item!.SetActive(false);
        }
        for (var index = first; index < _range.End; index++)
        {
            if (_shown.ContainsKey(index))
                continue;
            (_shown[index] = SpareItem()).SetActive(true);
            Refresh(index);
        }
    }

    private Node SpareItem()
    {
        if (_pool.Find(item => !_shown.ContainsValue(item)) is { } spare)
            return spare;
        _pool.Add(CreateItem().In(Node));
        return _pool[^1];
    }
}
