namespace Zund.Engine;

/// <summary>Places the active, unanchored children one after another.</summary>
public abstract class Layout : Component, ILayout
{
    private readonly List<Widget> _items = [];

    public float Gap
    {
        get;
        set => ChangeLayout(ref field, value);
    }

    /// <summary>Orders the children by their lower-cased names, ordinally, in place of their order in the tree.</summary>
    public bool SortsByName
    {
        get;
        set => ChangeLayout(ref field, value);
    }

    /// <summary>Whether a hidden child keeps its place.</summary>
    public bool CountsHidden
    {
        get;
        set => ChangeLayout(ref field, value);
    }

    public abstract float NaturalWidth();

    public abstract float HeightFor(float width);

    public abstract void Arrange(Rect area);

    /// <summary>Lays out at once; otherwise that happens before the next picture.</summary>
    public virtual void Reposition() => Widget.LayOut();

    /// <summary>The children that take room, in order. The list is reused.</summary>
    protected List<Widget> Items()
    {
        _items.Clear();
        var children = SortsByName
            ? [.. Node.Children.OrderBy(child => child.Name.ToLowerInvariant(), StringComparer.Ordinal)]
            : Node.Children;
        for (var i = 0; i < children.Count; i++)
        {
            if (
                children[i].Widget.TakesRoom
                || (CountsHidden && children[i] is { Active: false, Widget.IsAnchored: false })
            )
                _items.Add(children[i].Widget);
        }
        return _items;
    }

    protected float Gaps(int count) => Gap * Math.Max(0, count - 1);
}
