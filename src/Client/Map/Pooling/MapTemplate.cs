namespace tovo.Map;

/// <summary>A kind of pooled map object, and how to make one more.</summary>
public sealed class MapTemplate<T>(string kind, Func<T> make)
    where T : Component
{
    private readonly Func<Node> _makeNode = () => make().Node;

    /// <summary>An active one, under <see cref="MapObjectReferences"/> until it is set somewhere.</summary>
    public T Spawn() => MapObjectReferences.Pool.Spawn(kind, _makeNode, MapObjectReferences.Instance.Node).Require<T>();
}
