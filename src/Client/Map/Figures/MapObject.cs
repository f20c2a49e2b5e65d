using tovo.Map.Animations;
using Type = tovo.Map.MapObjectsData.Type;

namespace tovo.Map;

/// <summary>One small figure of a march's or a monster's group. It keeps to its place in the formation as that turns.</summary>
public sealed partial class MapObject : PooledMapObject
{
    /// <summary>Units a second, towards its place.</summary>
    private const float speed = 0.8f;

    /// <summary>After a smaller turn of the group, a figure sidles to its new place without looking there.</summary>
    private const int minOrientationDif = 20;

    /// <summary>Seconds by which two figures are out of step for each degree between their places.</summary>
    private const float TurnPerDegree = 0.013f;

    private UVAnimation _attachedAnimation = null!;
    private ObjectPositionHelper? registeredPosition;
    private Vector3 targetPosition;
    private Vector3 lastPosition;
    private int lastOrientationSet = -1;

    public event Action? OnEnterBattle;
    public event Action? OnExitBattle;

    /// <summary>Raised with the new direction in degrees, anticlockwise from north.</summary>
    public event Action<int>? OnOrientationUpdate;

    public enum State
    {
        Idle,
        Moving,
        Battle,
    }

    public State state { get; private set; }
    public Type Kind { get; private set; }
    public MapObjectsGroupController? Parent { get; private set; }

    /// <summary>Its own heading; -1 until it has one.</summary>
    public int CurrentOrientation { get; private set; } = -1;
    public bool CanSpawnProjectile { get; set; }

    /// <summary>Which way it is seen to look.</summary>
    public int PictureHeading => Parent?.Stance.Heading ?? CurrentOrientation;

    /// <summary>From its picture to the middle of the foe's; 0 without one.</summary>
    public float DistanceToFoe =>
        Parent?.Foe?.Fighter is { } foe ? Vector3.Distance(Node.Position + PictureOffset, foe.Ground) : 0;

    /// <summary>The lines have formed, and there is somebody to strike.</summary>
    public bool MayStrike => !HasFallen && Parent is { IsStriking: true, Stance.Share: 1 };

    // Added up rather than taken back from the world, where panning the map would make rounding look like walking.
    private Vector3 MapPosition => Parent!.Node.LocalPosition + Node.LocalPosition;

    public void SetAnimator(MapObjectsData.ObjectGraphicData graphicData, MapObjectsData.ObjectSizeData sizeData)
    {
        Kind = graphicData.type;
        _attachedAnimation.SetTroopTier((TroopTier)(graphicData.tier - 1), graphicData.type, sizeData);
    }

    /// <summary>Makes where it stands its place in the formation, and returns how far that is from the middle.</summary>
    public float RegisterPosition()
    {
        var place = Node.LocalPosition;
        registeredPosition = new(TOVO_Utils.GetDirectionXZ(Vector3.Zero, place), place.Length());
        return registeredPosition.distance;
    }

    /// <summary>Joins a group, at its place for the group's heading.</summary>
    public void Init(MapObjectsGroupController parent)
    {
        (Parent, CurrentOrientation) = (parent, -1);
        SetTargetPosition(parent.CurrentOrientation);
        Node.LocalPosition = targetPosition;
        lastPosition = MapPosition;
        _attachedAnimation.SetDirection(Anticlockwise(parent.CurrentOrientation));
        SetState(State.Moving);
    }

    public void SetTargetPosition(int orientation) => targetPosition = GetTargetLocalPosition(orientation);

    public override void DoUpdate()
    {
        DoPositionUpdate();
        DoOrientationUpdate();
        TakeStance();
        Fall();
        Animate();
    }

    /// <summary>Walks while it is moved; otherwise fights or stands as its group does.</summary>
    public void DoStateUpdate()
    {
        if (Parent == null)
            return;
        var atRest = Parent.CurrentState == MapObjectsGroupController.State.Battle ? State.Battle : State.Idle;
        var next = MapPosition != lastPosition ? State.Moving : atRest;
        if (next != state)
            SetState(next);
        lastPosition = MapPosition;
    }

    public override void Reset()
    {
        (lastOrientationSet, Parent, PictureOffset) = (-1, null, Vector3.Zero);
        SetFallen(false, atOnce: true);
        ShowFall();
        _ring?.SetActive(false);
        _attachedAnimation.StopAnimations();
    }

    protected override void OnEnabled() => (state, CurrentOrientation) = (State.Moving, -1);

    private static int Anticlockwise(int heading) => 359 - heading;

    private Vector3 GetTargetLocalPosition(int orientation)
    {
        if (registeredPosition == null)
            Log.Error("MarchTroop {Name:l} missing position setup. Using parent.", Node.Name);
        registeredPosition ??= new(0, 0);
        return Headings.Step((orientation + registeredPosition.angle) % 360, registeredPosition.distance);
    }

    private void DoPositionUpdate()
    {
        var (way, step) = (targetPosition - Node.LocalPosition, speed * Clock.DeltaTime);
        var distance = way.Length();
        if (distance > 0)
            Node.LocalPosition = step > distance - step ? targetPosition : Node.LocalPosition + way * (step / distance);
    }

    private void DoOrientationUpdate()
    {
        if (Parent is not { CurrentOrientation: var heading })
            return;
        SetTargetPosition(heading);
        var walksToPlace =
            Math.Abs(CurrentOrientation - heading) >= minOrientationDif && Node.LocalPosition != targetPosition;
        CurrentOrientation = walksToPlace ? TOVO_Utils.GetDirectionXZ(Node.LocalPosition, targetPosition) : heading;
        if (PictureHeading == lastOrientationSet)
            return;
        lastOrientationSet = PictureHeading;
        var direction = Anticlockwise(PictureHeading);
        var picture = _attachedAnimation.Node;
        picture.LocalEulerAngles = picture.LocalEulerAngles with { Y = 22.5f - (direction + 1) % 45 };
        _attachedAnimation.SetDirection(direction);
        OnOrientationUpdate?.Invoke(direction);
    }

    private void TakeStance()
    {
        if (Parent is not { Stance: var stance })
            return;
        var offset = stance.Offset;
        if (stance.Share > 0)
            offset += (PlaceInFight(Parent, stance) - Node.LocalPosition) * stance.Share;
        if (state == State.Battle && stance.Share == 1 && Kind is Type.Infantry or Type.Cavalry or Type.Rebel)
            offset += stance.Lunge((registeredPosition?.angle ?? 0) * TurnPerDegree) * Parent.Zeal * (1 - _tipped);
        PictureOffset = offset;
        ShowRing(Parent.SideColor.WithAlpha(stance.Share * _presence));
    }

    /// <summary>Its place in a formation that faces the foe as he is seen, and not as the slots have it.</summary>
    private Vector3 PlaceInFight(MapObjectsGroupController group, FightStance stance)
    {
        if (registeredPosition is not { } place || stance.ToFoe == Vector3.Zero)
            return Node.LocalPosition;
        var heading = TOVO_Utils.GetDirectionXZ(Vector3.Zero, stance.ToFoe);
        return Headings.Step((heading + place.angle) % 360, place.distance * group.Looseness);
    }

    private void Animate() =>
        _attachedAnimation.PlayAnimation(
            state switch
            {
                _ when Parent is { Stance.IsWalking: true } => AnimType.WALK,
                State.Battle when HasFallen || Parent is { IsStriking: false } => AnimType.IDLE,
                State.Battle => AnimType.ATTACK,
                State.Moving => AnimType.WALK,
                _ => AnimType.IDLE,
            }
        );

    private void SetState(State newState)
    {
        state = newState;
        Animate();
        (state == State.Battle ? OnEnterBattle : OnExitBattle)?.Invoke();
    }

    /// <summary>A place in the formation, from its middle.</summary>
    private sealed record ObjectPositionHelper(int angle, float distance);
}
