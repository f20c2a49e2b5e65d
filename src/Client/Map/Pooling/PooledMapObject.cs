namespace tovo.Map;

/// <summary>What most objects of the map's pool do alike.</summary>
public abstract class PooledMapObject : Component, IPoolable
{
    private long _setInFrame;

    public bool MarkedForRepool { get; private set; }

    public virtual void Set(Node parent, Vector3 localPosition)
    {
        (MarkedForRepool, _setInFrame) = (false, Clock.FrameCount);
        Node.SetParent(parent);
        Node.LocalPosition = localPosition;
        SetActive(true);
    }

    public virtual void Reset() { }

    /// <summary>The part of a frame's time that a record has not counted already: none in the frame that brought it.</summary>
    protected float SinceSet(float dt) => Clock.FrameCount == _setInFrame ? 0 : dt;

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
