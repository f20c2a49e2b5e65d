namespace tovo.Map;

/// <summary>Moves and turns the figures that hang under its node. That node's parent stays on the map's origin.</summary>
public abstract class MapObjectsGroupController : Component, IFighter
{
    private const int stateUpdateFrames = 3;

    /// <summary>A figure's height, and how far its feet and the ring under them reach down.</summary>
    private const float FigureHeight = 1.05f;
    private const float FootRoom = 0.3f;

    /// <summary>In which a whole group would fall, one figure after the other.</summary>
    private const float FallSeconds = 0.4f;
    private const float CalmSeconds = 0.3f;

    private readonly List<MapObject> troops = [];
    private float _standing = 1;
    private FightSpark? _spark;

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

    /// <summary>In the order in which they fall: from the front, and the flag last.</summary>
    public IReadOnlyList<MapObject> Troops => troops;

    /// <summary>Where the pictures stand.</summary>
    public FightStance Stance { get; } = new();

    /// <summary>How much farther apart its figures are seen than they stand.</summary>
    public float Looseness => float.Lerp(1, FightStance.LoosenessOf(Circle.Radius), Stance.Share);

    /// <summary>Whose side it is on, as the ring under each fighter shows it.</summary>
    public abstract Color SideColor { get; }

    /// <summary>What it is fighting.</summary>
    public abstract MapObjectCollisionHelper? Foe { get; }
    public abstract UIMapElementBattlePlate BattlePlate { get; }

    /// <summary>Whether troops are left on both sides of its fight.</summary>
    public bool IsStriking { get; private set; }

    /// <summary>From 1 to 0 as the blows end.</summary>
    public float Zeal { get; private set; }

    public Vector3 Ground => Node.Position + Stance.Offset;
    public float Width => 2 * (SeenRadius + FootRoom);
    public float Above => SeenRadius + FigureHeight;
    public float Below => SeenRadius + FootRoom;
    public bool IsOnFoot => true;

    private MapObjectCollisionHelper Circle => field ??= Node.Require<MapObjectCollisionHelper>();
    private float SeenRadius => Circle.Radius * Looseness;
    private BoxCollider TapBox => field ??= Node.Require<BoxCollider>();

    /// <summary>Takes up the figures that the formation's builder has just made.</summary>
    public void Init(int orientationAngles)
    {
        troops.Clear();
        troops.AddRange(
            Node.GetAllInChildren<MapObject>().OrderBy(troop => troop.Kind == MapObjectsData.Type.FlagCarrier)
        );
        CurrentOrientation = orientationAngles;
        foreach (var troop in troops)
            troop.Init(this);
        ThinOut(atOnce: true);
    }

    public virtual void Clear()
    {
        troops.Clear();
        Stance.Reset();
        _standing = 1;
    }

    /// <summary>For its owner to call in every frame.</summary>
    public virtual void DoUpdate()
    {
        Node.LocalPosition = CurrentPosition;
        Stance.Update(Node.LocalPosition, isFighting: Foe != null);
        if (Foe != null)
            _spark ??= new Node("Spark", Node).Add(new FightSpark(this));
        TapBox.Center = Stance.Offset with { Y = TapBox.Center.Y };
        CountTroops();
        foreach (var troop in troops)
            troop.DoUpdate();
    }

    protected override void OnEnabled() => StartRoutine(UpdateStates());

    private void CountTroops()
    {
        var (own, foes) = Foe == null ? (1, 0) : (BattlePlate.ShareLeft, Foe.Fighter?.BattlePlate.ShareLeft ?? 1);
        IsStriking = own > 0 && foes > 0;
        Zeal = Approach(Zeal, IsStriking ? 1 : 0, Clock.DeltaTime / CalmSeconds);
        if (_standing == own)
            return;
        _standing = Approach(_standing, own, Clock.DeltaTime / FallSeconds);
        ThinOut();
    }

    /// <summary>Has as many figures stand as the bar over them has left.</summary>
    private void ThinOut(bool atOnce = false)
    {
        var fallen = troops.Count - (int)MathF.Ceiling(_standing * troops.Count);
        for (var i = 0; i < troops.Count; i++)
            troops[i].SetFallen(i < fallen, atOnce);
    }

    private static float Approach(float value, float goal, float step) => value + Math.Clamp(goal - value, -step, step);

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
