namespace Zund.Engine;

/// <summary>The content of a scroll view that shows many equal cells with only the few widgets in sight.</summary>
public class RecyclingList : LayoutFollower, ILayout
{
    private readonly Dictionary<int, Node> _shown = [];
    private readonly Stack<Node> _spare = [];
    private (int First, int End) _range;

    public Func<Node> CreateItem { get; set; } = () => new Node("Item");

    /// <summary>Fills an item for the entry with that index.</summary>
    public Action<Node, int>? FillItem { get; set; }

    /// <summary>A line's extent along the scrolling direction.</summary>
    public float CellLength
    {
        get;
        set => ChangeLayout(ref field, value);
    } = 200;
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

    /// <summary>The number of entries. Setting it, even to the same number, refills the items in sight.</summary>
    public int Count
    {
        get;
        set
        {
            field = Math.Max(0, value);
            foreach (var index in _shown.Keys.ToList())
                Release(index);
            _range = default;
            Widget.Invalidate();
            if (Node.ActiveInHierarchy)
                Follow();
        }
    }

    public ScrollView View => Node.Parent!.Get<ScrollView>()!;

    /// <summary>The items in use, by the index they show.</summary>
    public IReadOnlyDictionary<int, Node> Items => _shown;

    private float Length => Math.Max(0, (Count + PerLine - 1) / PerLine * (CellLength + Gap) - Gap);

    /// <summary>Destroys every item, so that a new <see cref="CreateItem"/> makes them all afresh.</summary>
    public void Clear()
    {
        Count = 0;
        _spare.Clear();
        Node.DestroyChildren();
    }

    public void Refresh() => Count = Count;

    public void Refresh(int index)
    {
        if (_shown.TryGetValue(index, out var item))
            FillItem?.Invoke(item, index);
    }

    /// <summary>Scrolls the entry to the top, or as near as the end allows.</summary>
    public void ScrollTo(int index, bool animate = false) =>
        View.ScrollTo(new Vector2(index / PerLine * (CellLength + Gap)), animate);

    public override void Follow()
    {
        var view = View;
        var axis = view.Vertical ? 1 : 0;
        var length = view.Widget.Size[axis];
        var (start, pitch) = (view.Position[axis], CellLength + Gap);
        var first = Math.Max(0, (int)(start / pitch) - 1) * PerLine;
        var end = Math.Min(Count, ((int)((start + length) / pitch) + 2) * PerLine);
        if ((first, end) != _range)
            Show(first, end);
    }

    float ILayout.NaturalWidth() => View.Vertical ? 0 : Length;

    float ILayout.HeightFor(float width) => View.Vertical ? Length : 0;

    void ILayout.Arrange(Rect area)
    {
        var vertical = View.Vertical;
        var breadth = ((vertical ? area.Width : area.Height) - Gap * (PerLine - 1)) / PerLine;
        foreach (var (index, item) in _shown)
        {
            var (along, across) = (index / PerLine * (CellLength + Gap), index % PerLine * (breadth + Gap));
            item.Widget.Place(
                vertical
                    ? new Rect(area.X + across, area.Top - along - CellLength, breadth, CellLength)
                    : new Rect(area.X + along, area.Top - across - breadth, CellLength, breadth)
            );
        }
    }

    private void Show(int first, int end)
    {
        _range = (first, end);
        foreach (var index in _shown.Keys.Where(index => index < first || index >= end).ToList())
            Release(index);
        for (var index = first; index < end; index++)
        {
            if (_shown.ContainsKey(index))
                continue;
            var item = _shown[index] = _spare.TryPop(out var spare) ? spare : CreateItem().In(Node);
            item.SetActive(true);
            FillItem?.Invoke(item, index);
        }
    }

    private void Release(int index)
    {
        _shown.Remove(index, out var item);
        item!.SetActive(false);
        _spare.Push(item);
    }
}
