namespace Zund.Engine;

/// <summary>Something a camera draws: by layer, then order, then from far to near.</summary>
public abstract class WorldGraphic : Component
{
    private static long _made;

    private int _slot;

    public int SortingLayer { get; set; }
    public int Order { get; set; }
    public Color Color { get; set; } = Color.White;

    /// <summary>Sorts by this node's distance instead of the own node's: for a picture that leans over its foot.</summary>
    public Node? SortBy { get; set; }

    /// <summary>In no order.</summary>
    internal static List<WorldGraphic> Active { get; } = [];

    /// <summary>Settles ties, so that the order never flickers.</summary>
    internal long Serial { get; } = _made++;

    internal virtual bool IsSeen => true;

    /// <summary>Whether the ray meets a solid part of what is drawn.</summary>
    public virtual bool Covers(Ray ray) => false;

    internal abstract void Draw(WorldPainter painter);

    protected override void OnEnabled()
    {
        _slot = Active.Count;
        Active.Add(this);
    }

    protected override void OnDisabled()
    {
        (Active[_slot] = Active[^1])._slot = _slot;
        Active.RemoveAt(Active.Count - 1);
    }
}
