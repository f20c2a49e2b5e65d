namespace tovo.Map;

/// <summary>What most objects of the map's pool do alike.</summary>
public abstract class PooledMapObject : Component, IPoolable
{
    public bool MarkedForRepool { get; private set; }

    public virtual void Set(Node parent, Vector3 localPosition)
    {
        MarkedForRepool = false;
        Node.SetParent(parent);
        Node.LocalPosition = localPosition;
        SetActive(true);
    }

    public virtual void Reset() { }

    public virtual void Repool()
    {
        Reset();
        MarkedForRepool = true;
        Node.LocalPosition = Constants.OFFSCREEN_POSITION;
        SetActive(false);
        MapObjectReferences.Pool.Despawn(Node);
    }

    public virtual void SetVisibility(float visibility) { }

    public virtual void DoUpdate() { }
}
