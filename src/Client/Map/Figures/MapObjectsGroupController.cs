namespace tovo.Map;

/// <summary>Moves and turns the figures that hang under its node. That node's parent stays on the map's origin.</summary>
public class MapObjectsGroupController : Component
{
    private const int stateUpdateFrames = 3;

    private readonly List<MapObject> troops = [];

    public enum State
    {
        None = -1,
        Idle,
        Moving,
        Battle,
    }

    /// <summary>The group's heading.</summary>
    public int CurrentOrientation { get; set; }
    public virtual State CurrentState => State.Idle;
    public virtual Vector3 CurrentPosition => Vector3.Zero;
    public IReadOnlyList<MapObject> Troops => troops;

    /// <summary>Takes up the figures that the formation's builder has just made.</summary>
    public void Init(int orientationAngles)
    {
        Clear();
        troops.AddRange(Node.GetAllInChildren<MapObject>());
        CurrentOrientation = orientationAngles;
        foreach (var troop in troops)
            troop.Init(this);
    }

    public virtual void Clear() => troops.Clear();

    /// <summary>For its owner to call in every frame.</summary>
    public virtual void DoUpdate()
    {
        Node.LocalPosition = CurrentPosition;
        foreach (var troop in troops)
            troop.DoUpdate();
    }

    protected override void OnEnabled() => StartRoutine(UpdateStates());

    private IEnumerator UpdateStates()
    {
        while (true)
        {
            for (var frame = 0; frame < stateUpdateFrames; frame++)
                yield return Yielders.EndOfFrame;
            foreach (var troop in troops)
                troop.DoStateUpdate();
        }
    }
}
