namespace tovo.Marches;

/// <summary>
/// One march on the close view. Its own node stays on the map's origin; the group of figures and the plates move. It
/// keeps the server's clock for when things happen, and its path has a clock of its own for where it stands.
/// </summary>
public sealed partial class March : PooledMapObject
{
    /// <summary>Units a second on the way to a battle slot; a jump of more than this also ends its idleness.</summary>
    private const float marchBattleSpeed = 0.4f;
    private const int maxProjectilesCount = 6;

    private MarchCreator groupCreator = null!;
    private MarchController groupController = null!;
    private UIMapElementPlateComponent uiIdlePlate = null!;
    private Node uiRoot = null!;
    private Node fogOfWarMask = null!;
    private BoxCollider _tapBox = null!;

    private float m_TimePassed;
    private bool marchInited;
    private bool shouldRecreateTroops;
    private Vector3 _crtPos;

    public event Action? OnMarchCreated;
    public event Action? OnMarchDestroy;

    /// <summary>Its own copy of the newest record; null while it is in the pool.</summary>
    public MarchCacheResource? CacheResource { get; private set; }
    public MapObjectCollisionHelper CollisionHelper { get; private set; } = null!;
    public UIMapElementBattlePlate uiBattlePlate { get; private set; } = null!;
    public State MarchState { get; private set; }

    /// <summary>The heading in degrees.</summary>
    public int Orientation { get; private set; }

    /// <summary>Whether the figures have been set up for the current record.</summary>
    public bool VisibleOnMap { get; private set; }

    public ulong ID => CacheResource?.ID ?? 0;
    public Type MarchType => CacheResource?.MarchType ?? Type.None;
    public float TotalTime => Record.RealTime;

    /// <summary>Negative once it waits at its target.</summary>
    public float TimeLeft => MarchState == State.Battle ? 0 : TotalTime - m_TimePassed;
    public Vector3 CurrentPosition => MarchState == State.Battle ? _crtPos : Helper.CurrentPosition;

    private static MapController Map => MapController.Instance;
    private MarchCacheResource Record =>
        CacheResource ?? throw new InvalidOperationException("The march is in the pool");
    private bool IsOwn => Record.Owner == MarchOwner.User;

    /// <summary>Starts the march from a record, or carries it on from where it stands by a newer one.</summary>
    public void InitMarch(Node parent, MarchCacheResource record)
    {
        // Leaving a battle can end the old march, so that comes before the new one is switched on.
        CollisionHelper.ClearListeners();
        (BattleTarget, VisibleOnMap) = (null, false);
        Set(parent, Vector3.Zero);

        var previous = marchInited ? CacheResource : null;
        shouldRecreateTroops |= previous != null && previous.TroopsCount != record.TroopsCount;
        if (previous?.CoordInitMarch != record.CoordInitMarch)
            lastOriginPosition = null;
        if (previous?.CoordFinish != record.CoordFinish)
            lastTargetPosition = null;
        (CacheResource ??= new()).UpdateCache(record);

        Helper.StopPositionUpdate();
        ComputeMarchDetails();
        if (!marchInited)
            groupController.Node.LocalPosition = PositionByClock;
        if (IsOwn)
            foreach (var tile in Utils.GetIntermediatePointsOnLine(Record.CoordInitMarch, TileByClock))
                checkSquares(tile);
    }

    public void UpdateMarch(float dt)
    {
        dt = SinceSet(dt);
        var wasOnItsWay = m_TimePassed < TotalTime;
        m_TimePassed += dt;
        if (wasOnItsWay && m_TimePassed >= TotalTime)
            OnReachTarget();
        Helper.Update(dt);
        if (!Node.Active || !Appear())
            return;

        groupController.DoUpdate();
        ChaseBattleSlot(dt);
        UpdatePath();
        SetLastPosition(Helper.CurrentPosition);
        Orientation =
            BattleTarget != null && Helper.CrtTime >= Helper.EndTime
                ? TOVO_Utils.GetDirectionXZ(_crtPos, BattleTarget.Node.LocalPosition)
                : Helper.CurrentSegment?.Orientation ?? Orientation;
        if (MarchState == State.Battle)
            uiBattlePlate.DoUpdate();
        marchLine.SetActive(MarchState != State.Battle && m_TimePassed < TotalTime);
        if (MapHelper.UseFogOfWar && IsOwn)
            checkSquares(MapHelper.WorldToGrid(CurrentPosition));
    }

    public void SetLastPosition(Vector3 localPos)
    {
        if (MarchState == State.Idle && Vector3.Distance(_crtPos, localPos) > marchBattleSpeed)
            MarchState = State.Moving;
        _crtPos = localPos;
        uiRoot.LocalPosition = localPos + groupController.Stance.Offset;
        selectionCircleObject.LocalPosition = groupController.Stance.Offset;
    }

    /// <summary>Ends the march; the manager then returns it to the pool.</summary>
    public void DestroyMarch()
    {
        // An opponent would otherwise go on fighting a march that is gone.
        CollisionHelper.ClearListeners();
        SetSelected(false, force: true);
        (MarchState, BattleTarget) = (State.Idle, null);
        OnMarchDestroy?.Invoke();
    }

    public override void Repool()
    {
        if (MarkedForRepool)
            return;
        groupCreator.Repool();
        groupController.Clear();
        (IsRetreating, marchInited, VisibleOnMap) = (false, false, false);
        (MarchState, BattleTarget, CacheResource, Helper) = (State.Idle, null, null, new());
        HideParts();
        base.Repool();
    }

    protected override void OnDisabled() => SetSelected(false, force: true);

    /// <summary>What lies beyond the loaded area counts as loaded: there is nothing to wait for.</summary>
    private static bool IsLoaded(Vector2 tile) =>
        !tile.InsideBounds(Map.MapTopLeft, Map.MapBottomRight)
        || Map.ZoneMapStatus.GetValueOrDefault(MapHelper.GetCellId(MapHelper.GridToCell(tile)));

    private static void checkSquares(Vector2 gridPosition)
    {
        for (var x = -MapHelper.MarchFOWRadius; x <= MapHelper.MarchFOWRadius; x++)
        for (var y = -MapHelper.MarchFOWRadius; y <= MapHelper.MarchFOWRadius; y++)
        {
            var tile = new Vector2((int)gridPosition.X + x, (int)gridPosition.Y + y);
            MapHelper.RevealFogSquare(
                MapHelper.GetCellId(MapHelper.GridToCell(tile)),
                MapHelper.GetFogSquareIndex(tile),
                true
            );
        }
    }

    /// <summary>False while the tiles that it needs are still on their way.</summary>
    private bool Appear()
    {
        if (VisibleOnMap)
            SearchForEnds();
        else if (VisibleOnMap = ShowOnMap())
            ConstructMarch();
        return VisibleOnMap;
    }

    private bool ShowOnMap() =>
        IsLoaded(Record.CoordInitMarch) && IsLoaded(Record.CoordFinish) && IsLoaded(TileByClock);

    private void ConstructMarch()
    {
        fogOfWarMask.SetActive(MapHelper.UseFogOfWar && IsOwn);

        // The formation comes first, since the path's ends make room for it.
        var hasNewTroops = !marchInited || shouldRecreateTroops;
        if (hasNewTroops)
            BuildFormation();
        MakePath();

        // A fight can be reported before the march has had its first frame.
        MarchState = BattleTarget == null ? Record.InitialState : State.Battle;
        if (MarchState == State.Battle)
            SetLastPosition(Helper.CurrentPosition);

        if (!marchInited)
            Orientation = TOVO_Utils.GetDirectionXZ(
                m_MarchDetails.serverStartPosition,
                m_MarchDetails.serverEndPosition
            );
        if (hasNewTroops)
            groupController.OnMarchCreated();
        else
            groupController.OnMarchUpdated();
        if (!marchInited)
            OnMarchCreated?.Invoke();
        (marchInited, shouldRecreateTroops) = (true, false);
        ShowUI(true);
    }

    private void BuildFormation()
    {
        var composition = Record.GetGroupComposition();
        composition.maxNumberOfProjectiles = maxProjectilesCount;
        groupCreator.Seed = unchecked((int)ID);
        groupCreator.Construct(composition);
        CollisionHelper.Radius = groupCreator.MarchSize;
        FitToGroup();
    }

    /// <summary>
    /// The fog of its target's cell lifts by the server's word alone: the news that the march was turned back just before
    /// may still be on its way.
    /// </summary>
    private void OnReachTarget()
    {
        if (!StaysAtTarget())
            DestroyMarch();
        else if (MarchState != State.Battle)
            MarchState = State.Idle;
    }

    /// <summary>Those who will have to fight wait for the server to say what comes next.</summary>
    private bool StaysAtTarget() =>
        MarchType switch
        {
            Type.Attack or Type.AttackMonster or Type.Rally => true,
            Type.Gather => TargetRecord is RuneCacheResource
                || (TargetRecord is GatheringCacheResource held && held.OwnerID != Record.UserId),
            _ => false,
        };

    private MapCacheResource? TargetRecord => Map.GetWorldTile(Record.CoordFinish)?.CacheResource;
}
