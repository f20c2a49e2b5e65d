namespace tovo.Monsters;

/// <summary>
/// A monster on the close view. Its own node stays on the map's origin; the group of figures and the plates move. The
/// clock says where on its loop it is, so everybody sees it in the same place.
/// </summary>
public sealed partial class MapMonster : PooledMapObject
{
    private const int maxProjectilesCount = 6;

    /// <summary>Seconds of the loop between two ids, which keeps neighbours out of step.</summary>
    private const int Stagger = 5;

    private MonstersGroupCreator groupCreator = null!;
    private MonstersGroupController groupController = null!;
    private Node uiRoot = null!;
    private Vector3 crtMonsterPosition;
    private Vector3 battleMonsterPosition;

    public event Action? OnMonsterCreated;
    public event Action? OnMonsterDestroy;

    public enum State
    {
        None = -1,
        Idle,
        Moving,
        Battle,
    }

    public MonsterCacheResource? CacheResource { get; private set; }
    public MonsterPathHelper Helper { get; } = new();
    public MapObjectCollisionHelper CollisionHelper { get; private set; } = null!;
    public MapObjectCollisionHelper? BattleTarget { get; private set; }
    public UIMonsterIdlePlate uiIdlePlate { get; private set; } = null!;
    public UIMonsterBattlePlate uiBattlePlate { get; private set; } = null!;
    public State MonsterState { get; private set; } = State.None;

    /// <summary>The heading in degrees.</summary>
    public int Orientation { get; private set; }

    public ulong ID => CacheResource?.ID ?? 0;
    public Vector2 GridPosition => CacheResource?.GridPosition ?? Vector2.Zero;
    public Vector3 CurrentPosition => MonsterState == State.Battle ? crtMonsterPosition : Helper.CurrentPosition;

    public override void Set(Node parent, Vector3 localPosition) =>
        throw new NotSupportedException("A monster is placed by its record");

    public void Set(Node parent, MonsterCacheResource record)
    {
        (CacheResource, MonsterState, BattleTarget) = (record, State.Moving, null);
        base.Set(parent, Vector3.Zero);
        ShowUI(true);
        Helper.ConstructPathSegments(this);
        CalculateCurrentTime(Game.Instance.CurrentUtcTime);
        Helper.Init();
        // One that has not walked yet would turn its back on the player.
        if (Helper.segments.TrueForAll(segment => segment.IsWait))
            Helper.segments.ForEach(segment => segment.Orientation = FacingTheViewer);
        BuildFormation(record);
        Walk(0);
        groupController.OnMonsterCreated();
        Show();
        UpdateMonster(0);
    }

    public void UpdateMonster(float dt)
    {
        dt = SinceSet(dt);
        if (MonsterState == State.Moving)
            Walk(dt);
        else if (BattleTarget != null)
            CloseIn(BattleTarget, MonsterCacheResource.speed * dt);
        groupController.DoUpdate();
        if (MonsterState == State.Battle)
            uiBattlePlate.DoUpdate();
        var isBehindCastle = MapController.Instance.GetWorldTile(GridPosition) is { IsBehindCastle: true };
        uiIdlePlate.Node.LocalPosition =
            Vector3.UnitY * (isBehindCastle ? groupController.Above : -CollisionHelper.Radius - PlateGap);
    }

    public void OnEnterBattle(MapObjectCollisionHelper? target)
    {
        if (BattleTarget == null && target != null)
            (BattleTarget, MonsterState, battleMonsterPosition) = (target, State.Battle, crtMonsterPosition);
        ShowUI(true);
    }

    public void OnLeaveBattle(MapObjectCollisionHelper target)
    {
        // Who fell to the last stays down until he is taken off the map with his lair.
        if (target != BattleTarget || uiBattlePlate.ShareLeft == 0)
            return;
        (MonsterState, BattleTarget) = (State.Moving, null);
        OnEnterBattle(CollisionHelper.GetTargetForBattle());
    }

    public void Show() => OnMonsterCreated?.Invoke();

    /// <summary>Takes it off the map; the manager then returns it to the pool.</summary>
    public void DestroyMonster()
    {
        // An opponent would otherwise go on fighting a monster that is gone.
        CollisionHelper.ClearListeners();
        ShowUI(false);
        OnMonsterDestroy?.Invoke();
    }

    public override void Repool()
    {
        if (MarkedForRepool || GameManager.isShuttingDown)
            return;
        groupCreator.Repool();
        groupController.Clear();
        base.Repool();
    }

    protected override void OnEnabled()
    {
        CalculateCurrentTime(Game.Instance.CurrentUtcTime);
        ShowUI(true);
    }

    protected override void OnDisabled() => ShowUI(false);

    private void CalculateCurrentTime(DateTime now)
    {
        if (CacheResource is not { TotalTime: >= 1 and var cycle })
            return;
        var seconds = (ulong)(now - DateTime.UnixEpoch).TotalSeconds;
        Helper.CrtTime = unchecked(seconds + Stagger * ID) % (ulong)cycle;
    }

    private void BuildFormation(MonsterCacheResource record)
    {
        var composition = record.GetGroupComposition();
        composition.maxNumberOfProjectiles = maxProjectilesCount;
        groupCreator.Seed = unchecked((int)ID);
        groupCreator.Construct(composition);
        CollisionHelper.Radius = groupCreator.MarchSize;
        FitToGroup();
    }

    private void Walk(float dt)
    {
        Helper.Update(dt);
        Orientation = Helper.CurrentSegment?.Orientation ?? Orientation;
        SetMonsterCurrentPosition(Helper.CurrentPosition);
    }

    private void CloseIn(MapObjectCollisionHelper opponent, float step)
    {
        // An opponent whose slots are all taken has no place to offer.
        var slot = opponent.HasRegisteredObject(CollisionHelper)
            ? opponent.GetTargetSafePositon(CollisionHelper)
            : battleMonsterPosition;
        if (Vector3.Distance(slot, battleMonsterPosition) >= step)
            battleMonsterPosition = slot;
        var way = battleMonsterPosition - crtMonsterPosition;
        SetMonsterCurrentPosition(
            way.Length() <= step ? battleMonsterPosition : crtMonsterPosition + Vector3.Normalize(way) * step
        );
        Orientation = TOVO_Utils.GetDirectionXZ(crtMonsterPosition, opponent.Node.LocalPosition);
    }

    private void SetMonsterCurrentPosition(Vector3 position)
    {
        crtMonsterPosition = position;
        uiRoot.LocalPosition = position + groupController.Stance.Offset;
    }

    private void ShowUI(bool show)
    {
        uiIdlePlate.Show(show && MonsterState is State.Idle or State.Moving);
        uiBattlePlate.Show(show && MonsterState == State.Battle);
    }
}
