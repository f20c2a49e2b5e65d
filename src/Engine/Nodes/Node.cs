namespace Zund.Engine;

/// <summary>
/// One object of the scene tree. A node is inert until it hangs under <see cref="Stage.Root"/>, so a factory function
/// can build and configure a whole tree before any hook runs. Main thread only.
/// </summary>
public sealed partial class Node
{
    private readonly List<Node> _children = [];
    private bool _isRoot;

    public Node(string name = "Node", Node? parent = null)
    {
        Name = name;
        if (parent != null)
            SetParent(parent);
    }

    public string Name
    {
        get;
        set
        {
            if (field == value)
                return;
            field = value;
            Parent?.OnChildrenChanged();
        }
    }

    public string Tag { get; set; } = "";
    public string Layer { get; set; } = "";
    public Node? Parent { get; private set; }
    public IReadOnlyList<Node> Children => _children;
    public int ChildCount => _children.Count;
    public bool IsDestroyed { get; private set; }

    /// <summary>The node's own switch, whatever its parents' say.</summary>
    public bool Active
    {
        get => _active;
        set => SetActive(value);
    }
    private bool _active = true;

    /// <summary>On the stage, with its own switch and those of all its parents on.</summary>
    public bool ActiveInHierarchy { get; private set; }

    public string Path => Parent == null || Parent._isRoot ? Name : $"{Parent.Path}/{Name}";

    public int SiblingIndex
    {
        get => Parent?._children.IndexOf(this) ?? 0;
        set
        {
            if (Parent == null)
                return;
            Parent._children.Remove(this);
            Parent._children.Insert(Math.Clamp(value, 0, Parent._children.Count), this);
            Parent.OnChildrenChanged();
        }
    }

    internal static Node CreateRoot() => new("Root") { _isRoot = true, ActiveInHierarchy = true };

    public void SetActive(bool active)
    {
        if (_active == active || IsDestroyed)
            return;
        _active = active;
        Parent?.OnChildrenChanged();
        RefreshActivity();
    }

    /// <summary>Moves the node to the end of another's children; null takes it off the stage.</summary>
    public void SetParent(Node? parent, bool keepWorldTransform = false)
    {
        // What is destroyed can still be cleared away, and hangs nowhere again.
        if (parent == Parent || (IsDestroyed && parent != null))
            return;
        if (parent != null && parent.IsWithin(this))
            throw new InvalidOperationException($"{Path} cannot hang under itself");

        var world = keepWorldTransform ? WorldMatrix : default;
        var previous = Parent;
        previous?._children.Remove(this);
        Parent = parent;
        parent?._children.Add(this);
        InvalidateTransform();
        if (keepWorldTransform)
            SetWorldMatrix(world);

        previous?.OnChildrenChanged();
        parent?.OnChildrenChanged();
        OnParentChanged();
        RefreshActivity();
    }

    public Node AddChild(Node child)
    {
        child.SetParent(this);
        return child;
    }

    /// <summary>Hangs the component's node under this one.</summary>
    public T AddChild<T>(T component)
        where T : Component
    {
        component.Node.SetParent(this);
        return component;
    }

    public void MoveToFront() => SiblingIndex = int.MaxValue;

    public void MoveToBack() => SiblingIndex = 0;

    /// <summary>True for the node itself and everything below it.</summary>
    public bool IsWithin(Node ancestor)
    {
        for (var node = this; node != null; node = node.Parent)
            if (node == ancestor)
                return true;
        return false;
    }

    /// <summary>Whether it comes first in the tree: a parent goes before its children, and those before its next sibling.</summary>
    internal bool Precedes(Node other)
    {
        if (IsWithin(other))
            return false;
        var mine = this;
        while (!other.IsWithin(mine) && !other.IsWithin(mine.Parent!))
            mine = mine.Parent!;
        if (other.IsWithin(mine))
            return true;
        var theirs = other;
        while (theirs.Parent != mine.Parent)
            theirs = theirs.Parent!;
        return mine.SiblingIndex < theirs.SiblingIndex;
    }

    /// <summary>Destroys the node and its children at the end of the frame.</summary>
    public void Destroy() => Stage.DestroyAtEndOfFrame(this);

    /// <summary>Takes the node out of its parent at once, as lists need, and destroys it at the end of the frame.</summary>
    public void DetachAndDestroy()
    {
        SetParent(null);
        Destroy();
    }

    /// <summary>Detaches every child at once and destroys them at the end of the frame.</summary>
    public void DestroyChildren()
    {
        while (_children.Count > 0)
            _children[^1].DetachAndDestroy();
    }

    public void DestroyNow()
    {
        if (IsDestroyed)
            return;
        SetActive(false);
        TearDown();
        Parent?._children.Remove(this);
        Parent?.OnChildrenChanged();
        Parent = null;
    }

    public override string ToString() => Path;

    // Hooks for the widget layer, which keeps its layout and draw lists from these.
    partial void OnChildrenChanged();

    partial void OnParentChanged();

    partial void OnActivityChanged();

    private void TearDown()
    {
        IsDestroyed = true;
        foreach (var component in _components.ToArray())
            component.TearDown();
        foreach (var child in _children.ToArray())
            child.TearDown();
    }

    // The whole subtree changes before the first hook runs, so a hook sees its children as active too.
    private void RefreshActivity()
    {
        if (ShouldBeActive == ActiveInHierarchy)
            return;
        List<Component> affected = [];
        SpreadActivity(affected);
        foreach (var component in affected)
            component.Synchronise();
    }

    private bool ShouldBeActive => _active && (_isRoot || Parent is { ActiveInHierarchy: true });

    private void SpreadActivity(List<Component> affected)
    {
        if (ShouldBeActive == ActiveInHierarchy)
            return;
        ActiveInHierarchy = !ActiveInHierarchy;
        OnActivityChanged();
        affected.AddRange(_components);
        foreach (var child in _children)
            child.SpreadActivity(affected);
    }
}
