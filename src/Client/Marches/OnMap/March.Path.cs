/*
 * Turns a march's straight line into the route its figures walk and the line drawn for it.
 * ComputeMarchDetails sets the clock and the straight line, from which MakePath builds the
 * segments. SetOrigin and SetTarget move the ends to the edges of the circles found there and set
 * needsPathfinding. UpdatePath then routes the moving pieces round obstacles and redraws the line.
 */
namespace tovo.Marches;

// The way from the edge of the origin, round what stands in between, to the edge of the target.
public sealed partial class March
{
    /// <summary>In tiles. Between ends nearer than this the march uses the far side of its home, to have some way to go.</summary>
    private const float minTravelDistance = 1.6f;
    private const float SamePoint = 0.00001f;

    private MarchLine marchLine = null!;
    private MarchDetails m_MarchDetails;
    private Vector3? lastOriginPosition;
    private Vector3? lastTargetPosition;
    private bool needsPathfinding;

    public MarchPathHelper Helper { get; private set; } = new();
    public bool HasValidStartPosition => lastOriginPosition != null;
    public bool HasValidEndPosition => lastTargetPosition != null;

    /// <summary>
    /// Diagonal neighbours still count as short, since 1.41 is below 1.6; two tiles in a row, 2
    /// apart, do not.
    /// </summary>
    private bool IsShort => Vector2.Distance(Record.CoordInitMarch, Record.CoordFinish) < minTravelDistance;

    private bool IsHomeward =>
        MarchType is Type.Return or Type.ReturningAttack or Type.ReturningAttackMonster or Type.ReturningReinforce;

    private Vector3 PositionByClock => m_MarchDetails.serverStartPosition + GetTraveledDistance();
    private Vector2 TileByClock => MapHelper.WorldToGrid(PositionByClock);

    /// <summary>The way that the server's clock says it has come along the straight line.</summary>
    public Vector3 GetTraveledDistance() =>
        m_MarchDetails.totalTravel * m_MarchDetails.ShareTravelled(m_TimePassed, TotalTime);

    /// <summary>
    /// Null while the tile is not loaded or has no circle; the end then stays where it was, and
    /// SearchForEnds can try again.
    /// </summary>
    private static MapObjectCollisionHelper? CircleAt(Vector2 tile) =>
        IsLoaded(tile) ? Map.GetWorldTile(tile)?.CollisionHelper : null;

    private void ComputeMarchDetails()
    {
        m_TimePassed = TotalTime - Record.InitialTimeLeft;
        // A march already set up restarts at second 1, the end of the wait, where its new path
        // jumps to its current position. A new one starts at the time passed: 15 for 60 in total
        // with 45 left.
        Helper.CrtTime = marchInited ? startIdleTime : m_TimePassed;
        m_MarchDetails = new MarchDetails(Record.CoordInitMarch, Record.CoordFinish, TotalTime);
    }

    private void MakePath()
    {
        Helper.ConstructPathSegments(m_MarchDetails, TotalTime, resumeAt: marchInited ? CurrentPosition : null);
        Helper.Init();
        needsPathfinding = true;
        SearchForOrigin();

        // The new path ends in the middle of the tile, also when the target is the one that was found before.
        if (FindTarget() is { } target)
            SetTarget(target);
    }

    private void SearchForEnds()
    {
        if (!HasValidStartPosition)
            SearchForOrigin();
        // A monster may move, so its position is compared on each call until the fight starts;
        // other targets are looked up only until one is found.
        var targetWanders = MarchType == Type.AttackMonster && MarchState != State.Battle;
        if (
            (targetWanders || !HasValidEndPosition)
            && FindTarget() is { } target
            && target.Node.LocalPosition != lastTargetPosition
        )
            SetTarget(target);
    }

    private void SearchForOrigin()
    {
        if (CircleAt(Record.CoordInitMarch) is { } origin)
            SetOrigin(origin);
    }

    private MapObjectCollisionHelper? FindTarget() => BattleTarget ?? CircleAt(Record.CoordFinish);

    private void SetOrigin(MapObjectCollisionHelper origin)
    {
        ref var details = ref m_MarchDetails;
        lastOriginPosition = origin.Node.LocalPosition;
        // Read before safeStartPosition changes, because the segment is looked up by its exact
        // start point.
        var aim = Helper.GetSgmentWithStartPos(details.safeStartPosition)?.endPosition ?? details.safeEndPosition;
        details.safeStartPosition = PointBeside(origin, aim, CollisionHelper.Radius, invert: IsShort && !IsHomeward);
        Helper.SetStartPosition(details.safeStartPosition);
        var end = details.safeEndPosition;
        // The new start can lie nearer to the end than the march itself stands. The current
        // segment is then chosen again and updated by zero time, to put the march back on the
        // path.
        if (Vector3.Distance(Helper.CurrentPosition, end) > Vector3.Distance(details.safeStartPosition, end))
        {
            Helper.SetCurrentSegment();
            Helper.Update(0);
        }
        needsPathfinding = true;
    }

    private void SetTarget(MapObjectCollisionHelper target)
    {
        ref var details = ref m_MarchDetails;
        lastTargetPosition = target.Node.LocalPosition;
        var aim = Helper.GetSegmentWithEndPos(details.safeEndPosition)?.startPosition ?? details.safeStartPosition;
        var invert = IsShort && IsHomeward;
        details.safeEndPosition = PointBeside(target, aim, CollisionHelper.Radius, invert);
        // The group stops short of the target by its own radius, but the line is drawn with no
        // gap; on the far side of home both end at the same point.
        details.marchLineEnd = invert ? details.safeEndPosition : PointBeside(target, aim, 0, invert);
        // The end time is kept, so moving the end changes the speed of the last piece and not the
        // arrival.
        Helper.UpdateEndPosition(details.safeEndPosition, Helper.EndTime);
        needsPathfinding = true;
    }

    private static Vector3 PointBeside(MapObjectCollisionHelper circle, Vector3 aim, float gap, bool invert) =>
        Map.MapParent.WorldToLocal(circle.GetPointInRange(Map.MapParent.LocalToWorld(aim), gap, invert));

    private void UpdatePath()
    {
        var finder = PathfindingManager.Instance;
        if (!needsPathfinding && !finder.IsDirty)
            return;
        needsPathfinding = false;
        Helper.generatedSegments.Clear();
        // Each search starts from the plain segments and not from the last result, so detours do
        // not pile up. A wait covers no ground and is taken over as it is.
        foreach (var piece in Helper.segments)
            Helper.generatedSegments.AddRange(piece.IsWait ? [piece] : finder.GetPath(piece, CollisionHelper.Radius));
        Helper.Update(0);
        SetMarchLine();
    }

    private void SetMarchLine()
    {
        var points = Helper.GetPathInWorldSpace(Helper.CurrentSegmentIndex, Map.MapParent);
        points.Add(Map.MapParent.LocalToWorld(m_MarchDetails.marchLineEnd));
        marchLine.SetLine(
            points.Where((point, i) => i == 0 || Vector3.Distance(point, points[i - 1]) > SamePoint),
            MarchType
        );
    }
}
