namespace tovo.UI;

/// <summary>A canvas that holds one view of each type, built on first use so that launch stays quick.</summary>
public sealed class UILayer
{
    private readonly Dictionary<Type, Component> _views = [];

    /// <param name="spansWindow">For what keeps to the window's edges; the others lie on the page.</param>
    public UILayer(string name, int order, Node parent, bool spansWindow = false)
    {
        Node = new Node(name, parent);
        Node.Add(
            new Canvas
            {
                Order = order,
                DesignWidth = Canvas.Full,
                SpansWindow = spansWindow,
            }
        );
    }

    public Node Node { get; }

    /// <summary>The layer's view of that type; a new one starts hidden.</summary>
    public T Get<T>()
        where T : Component, new()
    {
        if (Existing<T>() is { } existing)
            return existing;
        var view = new T();
        _views[typeof(T)] = view;
        return AddHidden(typeof(T).Name).Add(view);
    }

    /// <summary>The view if it was ever used: for news that only matter to a view that is showing.</summary>
    public T? Existing<T>()
        where T : Component => _views.GetValueOrDefault(typeof(T)) as T;

    public bool IsShowing<T>()
        where T : Component => Existing<T>()?.Node.ActiveInHierarchy == true;

    public Node AddHidden(string name) => Node.AddChild(new Node(name) { Active = false });
}
