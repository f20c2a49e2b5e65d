namespace Zund.Engine;

/// <summary>Keeps spare nodes by kind. Components that implement <see cref="IPooled"/> hear of their coming and going.</summary>
public sealed class Pool
{
    private static readonly Dictionary<string, Pool> Pools = [];

    private readonly Dictionary<string, Stack<Node>> _spare = [];
    private readonly Dictionary<Node, string> _spawned = [];

    public int SpawnedCount => _spawned.Count;

    public static Pool Named(string name) => Pools.TryGetValue(name, out var pool) ? pool : Pools[name] = new Pool();

    /// <summary>Destroys the pool with every node it made.</summary>
    public static void Destroy(string name)
    {
        if (!Pools.Remove(name, out var pool))
            return;
        foreach (var node in pool._spawned.Keys.Concat(pool._spare.Values.SelectMany(nodes => nodes)).ToList())
            node.DetachAndDestroy();
    }

    internal static void Reset() => Pools.Clear();

    /// <summary>An active node under the parent: a spare of that kind, or a new one from the template.</summary>
    public Node Spawn(string kind, Func<Node> template, Node parent)
    {
        var node = TakeSpare(kind) ?? template();
        _spawned[node] = kind;
        node.SetParent(parent);
        node.SetActive(true);
        Tell(node, pooled => pooled.OnSpawned());
        return node;
    }

    public T Spawn<T>(Node parent)
        where T : Component, new() => Spawn(typeof(T).Name, static () => Node.With<T>().Node, parent).Require<T>();

    public void Despawn(Node node)
    {
        if (!_spawned.Remove(node, out var kind) || node.IsDestroyed)
            return;
        Tell(node, pooled => pooled.OnDespawned());
        node.SetActive(false);
        node.SetParent(null);
        _spare.TryAdd(kind, []);
        _spare[kind].Push(node);
    }

    public void DespawnAll() => _spawned.Keys.ToList().ForEach(Despawn);

    private Node? TakeSpare(string kind)
    {
        while (_spare.TryGetValue(kind, out var nodes) && nodes.TryPop(out var node))
            if (node.IsAlive())
                return node;
        return null;
    }

    private static void Tell(Node node, Action<IPooled> message)
    {
        foreach (var pooled in node.GetAllInChildren<IPooled>().ToList())
            Stage.Guard(() => message(pooled));
    }
}
