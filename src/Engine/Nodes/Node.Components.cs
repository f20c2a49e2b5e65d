namespace Zund.Engine;

public sealed partial class Node
{
    private readonly List<Component> _components = [];

    public IReadOnlyList<Component> Components => _components;

    /// <summary>A template: a new, inert node with one component, named after its type by default.</summary>
    public static T With<T>(string? name = null)
        where T : Component, new() => new Node(name ?? typeof(T).Name).Add<T>();

    public T Add<T>()
        where T : Component, new() => Add(new T());

    public T Add<T>(T component)
        where T : Component
    {
        _components.Add(component);
        ExistingWidget?.FindParts();
        component.AttachTo(this);
        return component;
    }

    public T? Get<T>()
        where T : class
    {
        foreach (var component in _components)
            if (component is T match)
                return match;
        return null;
    }

    public T Require<T>()
        where T : class => Get<T>() ?? throw new InvalidOperationException($"{Path} has no {typeof(T).Name}");

    public T GetOrAdd<T>()
        where T : Component, new() => Get<T>() ?? Add<T>();

    /// <summary>The first on this node or below it, depth first.</summary>
    public T? GetInChildren<T>(bool includeInactive = false)
        where T : class => GetAllInChildren<T>(includeInactive).FirstOrDefault();

    public IEnumerable<T> GetAllInChildren<T>(bool includeInactive = false)
        where T : class
    {
        foreach (var node in Subtree(includeInactive))
        foreach (var component in node._components)
            if (component is T match)
                yield return match;
    }

    /// <summary>The nearest on this node or above it.</summary>
    public T? GetInParents<T>()
        where T : class => Get<T>() ?? Parent?.GetInParents<T>();

    /// <summary>A child by name, or by a path such as "Row/Icon"; inactive ones count.</summary>
    public Node? Find(string path)
    {
        var node = this;
        foreach (var name in path.Split('/'))
            node = node?._children.Find(child => child.Name == name);
        return node;
    }

    /// <summary>The first node of that name at any depth.</summary>
    public Node? FindDeep(string name, bool includeInactive = true) =>
        Subtree(includeInactive).Skip(1).FirstOrDefault(node => node.Name == name);

    /// <summary>This node, then those below it, depth first.</summary>
    public IEnumerable<Node> Subtree(bool includeInactive = false)
    {
        Stack<Node> pending = new([this]);
        while (pending.TryPop(out var node))
        {
            yield return node;
            for (var i = node._children.Count - 1; i >= 0; i--)
                if (includeInactive || node._children[i]._active)
                    pending.Push(node._children[i]);
        }
    }

    internal void Remove(Component component)
    {
        _components.Remove(component);
        ExistingWidget?.FindParts();
    }
}
