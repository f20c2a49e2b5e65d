namespace tovo.Map;

/// <summary>An object of the map's pool.</summary>
public interface IPoolable
{
    bool MarkedForRepool { get; }

    void Set(Node parent, Vector3 localPosition);

    void Reset();

    /// <summary>Gives the object back to the pool.</summary>
    void Repool();

    void SetVisibility(float visibility);

    void DoUpdate();
}
