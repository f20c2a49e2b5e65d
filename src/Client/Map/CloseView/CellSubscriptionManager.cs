namespace tovo.Map;

/// <summary>Keeps the server sending the cells round the close view, and holds the records that it has sent.</summary>
public sealed class CellSubscriptionManager : Singleton<CellSubscriptionManager>
{
    private const int BatchSize = 6;

    /// <summary>The window's size changes in every frame while its edge is dragged.</summary>
    private const double ResizePause = 0.4;

    /// <summary>The cells beside the castle's, in the order in which they are asked for.</summary>
    private static readonly Vector2[] CastleNeighbours = [new(1, 0), new(-1, 0), new(0, -1), new(0, 1)];

    private static readonly Vector2 HalfCell = new(0.5f);

    /// <summary>From a cell's middle to its corner.</summary>
    private static readonly float CellReach = MapHelper.CellSize.Length() / 2;

    private readonly HashSet<Vector2> _cells = [];

    /// <summary>Those whose turn in a batch has come since they were subscribed.</summary>
    private readonly HashSet<Vector2> _asked = [];
    private readonly Dictionary<Vector2, MapCacheResource> _records = [];
    private Vector2 currentGridReferencePoint;
    private Routine? _asking;

    /// <summary>The next enabling builds the subscription anew, or the next disabling drops it.</summary>
    public static bool unsubcribeOnEnableOrDisable { get; set; }

    public IReadOnlyCollection<Vector2> subscribedCells => _cells;
    public IReadOnlyCollection<MapCacheResource> cachedResources => _records.Values;

    /// <summary>Some of the cells have yet to be asked for, or asked for again.</summary>
    internal bool IsAsking => _asking is { IsDone: false };

    /// <summary>In tiles.</summary>
    public static Vector2 BufferSize => 2 * (GridHelperClass.Instance.GridBufferSize + MapHelper.CellSize);

    private static MapController Map => MapController.Instance;

    /// <summary>The cells to ask for between two corners: from the middle column outwards, each from its middle row.</summary>
    public static List<Vector2> CellsBetween(Vector2 topLeft, Vector2 bottomRight)
    {
        var (centre, half) = (Vector2.Truncate((topLeft + bottomRight) / 2), Vector2.Abs(bottomRight - topLeft) / 2);
        List<Vector2> offsets = [];
        for (var i = 0; i < half.X; i++)
        for (var l = 0; l < half.Y; l++)
            offsets.AddRange(new(i, l), new(-i, l), new(i, -l), new(-i, -l));
        return [.. offsets.Select(offset => centre + offset).Distinct()];
    }

    /// <summary>
    /// Whether the way between two tiles passes a subscribed cell. Of a march on any other way the server says nothing,
    /// not even that it has ended.
    /// </summary>
    public bool WatchesWay(Vector2 from, Vector2 to)
    {
        foreach (var cell in _cells)
            if (LiesOnWay(cell, from, to))
                return true;
        return false;
    }

    public static bool LiesOnWay(Vector2 cell, Vector2 from, Vector2 to) =>
        MathUtils.DistanceToSegment((cell + HalfCell) * MapHelper.CellSize, from, to) <= CellReach;

    public static (Vector2 TopLeft, Vector2 BottomRight) RectForSubscriptionCells(Vector2 gridPoint)
    {
        var (topLeft, bottomRight) = GridHelperClass.Corners(Vector2.Truncate(gridPoint), BufferSize);
        return (MapHelper.GridToCell(topLeft), MapHelper.GridToCell(bottomRight));
    }

    /// <summary>Gives up the cells that are now far away, and asks for all the near ones again.</summary>
    public void SubscribeAndUnsubscribeFromMap(Vector2 gridPosition)
    {
        currentGridReferencePoint = gridPosition;
        var (topLeft, bottomRight) = RectForSubscriptionCells(gridPosition);
        Leave([.. _cells.Where(cell => cell.OutsideBounds(topLeft, bottomRight))], isLastUnsubscribe: false);
        var cells = CellsBetween(topLeft, bottomRight);
        cells.ForEach(SubscribeTo);
        SubscribeToMapZone(cells);
    }

    /// <summary>Gives up every cell, and forgets all that has arrived.</summary>
    public void LeaveAll(bool isLastUnsubscribe)
    {
        StopAllRoutines();
        Leave([.. _cells], isLastUnsubscribe);
        _records.Clear();
        Map.ZoneMapStatus.Clear();
    }

    public void SubscribeTo(Vector2 cell)
    {
        // Content that was on its way when the cell was last given up has not been kept up to date since.
        if (_cells.Add(cell))
            RemoveMapCacheResourceForCell(cell);
    }

    public void UnsubscribeTo(Vector2 cell)
    {
        _cells.Remove(cell);
        _asked.Remove(cell);
        RemoveMapCacheResourceForCell(cell);
    }

    public void SubscribeToMapZone(List<Vector2> listCells)
    {
        var castle = MapHelper.GridToCell(Game.Instance.User.GridPosition);
        var first = CastleNeighbours.Select(offset => castle + offset).Where(listCells.Contains);
        // News keeps the others up to date, and a view that goes on moving leaves no time to ask for them again.
        var missing = _cells.Except(_asked);
        List<Vector2> ordered = [.. first.Union(listCells).Union(missing).OrderBy(_asked.Contains)];
        foreach (var cell in ordered)
            Map.ZoneMapStatus.TryAdd(MapHelper.GetCellId(cell), false);
        _asking?.Stop();
        _asking = StartRoutine(IDoSegmentedSubscribe(ordered));
    }

    public void UnSubscribeToMapZone(List<Vector2>? listCells, bool isLastUnsubscribe)
    {
        if (listCells is not { Count: > 0 })
            return;
        foreach (var cell in listCells)
            Map.ZoneMapStatus.Remove(MapHelper.GetCellId(cell));
        GameManager.Instance.UnsubscribeToMapZone(IdsOf(listCells), isLastUnsubscribe);
    }

    public void AddMapCacheResource(MapCacheResource mapCacheResource)
    {
        _records[mapCacheResource.GridPosition] = mapCacheResource;
        ShowOnTile(mapCacheResource);
    }

    /// <summary>False when no record of exactly that kind stands there, or when it could not read the details.</summary>
    public bool UpdateMapCacheResource(JsonNode? details, Type receivedType)
    {
        var record = GetMapCacheResourceForPosition(details.Tile(fallback: -1));
        if (!details.Has("y") || record?.GetType() != receivedType)
            return false;
        try
        {
            record.UpdateCacheResource(details);
            ShowOnTile(record);
            return true;
        }
        catch (Exception error)
        {
            Log.Warning(error, "A {Kind:l} could not be updated", receivedType.Name);
            return false;
        }
    }

    public void RemoveMapCacheResourceForGridPos(Vector2 gridPos) => _records.Remove(gridPos);

    public void RemoveMapCacheResourceForCell(Vector2 cell)
    {
        foreach (var place in PlacesIn(cell))
            RemoveMapCacheResourceForGridPos(place);
    }

    /// <summary>
    /// Clears a cell's other tiles. What they show went while the cell was given up, but older news of it came after the
    /// cell was asked for again.
    /// </summary>
    public void ClearAllBut(List<MapCacheResource> present, Vector2 cell)
    {
        foreach (var place in PlacesIn(cell).Except(present.Select(record => record.GridPosition)))
            if (_records.ContainsKey(place))
                Clear(place);
    }

    /// <summary>Leaves bare ground, which has no record.</summary>
    public void Clear(Vector2 place)
    {
        _records.Remove(place);
        ShowOnTile(MapCacheResource.Ground(place));
    }

    /// <summary>Whether the content of that tile's cell has come, and is kept up to date.</summary>
    public bool Knows(Vector2 gridPosition) =>
        Map.ZoneMapStatus.GetValueOrDefault(MapHelper.GetCellId(MapHelper.GridToCell(gridPosition)));

    public MapCacheResource? GetMapCacheResourceForPosition(Vector2 gridPosition) =>
        _records.GetValueOrDefault(gridPosition);

    protected override void OnEnabled()
    {
        WhileEnabled(Screen.Resized.Subscribe(OnResized));
        if (!unsubcribeOnEnableOrDisable)
            return;
        LeaveAll(isLastUnsubscribe: false);
        SubscribeAndUnsubscribeFromMap(Map.GridPositionUnderView);
        unsubcribeOnEnableOrDisable = false;
    }

    protected override void OnUpdate()
    {
        var moved = Vector2.Abs(Map.CurrentGridReferencePoint - currentGridReferencePoint);
        if (Vector2.GreaterThanAny(moved, MapHelper.CellSize / 2))
            Renew();
    }

    protected override void OnDisabled()
    {
        CancelInvoke(Renew);
        if (!unsubcribeOnEnableOrDisable || GameManager.isShuttingDown)
            return;
        LeaveAll(isLastUnsubscribe: true);
        unsubcribeOnEnableOrDisable = false;
    }

    private void OnResized()
    {
        CancelInvoke(Renew);
        Invoke(Renew, ResizePause);
    }

    private void Renew()
    {
        if (Game.Instance.HasUser)
            SubscribeAndUnsubscribeFromMap(Map.GridPositionUnderView);
    }

    private static JsonArray IdsOf(IEnumerable<Vector2> cells) =>
        [.. cells.Select(cell => (JsonNode)MapHelper.GetCellId(cell))];

    private static IEnumerable<Vector2> PlacesIn(Vector2 cell)
    {
        for (var x = 0; x < MapHelper.CellSizeX; x++)
        for (var y = 0; y < MapHelper.CellSizeY; y++)
            yield return cell * MapHelper.CellSize + new Vector2(x, y);
    }

    private static void ShowOnTile(MapCacheResource record)
    {
        if (MapController.HasInstance)
            Map.GetWorldTile(record.GridPosition)?.UpdateTile(record);
    }

    private void Leave(List<Vector2> cells, bool isLastUnsubscribe)
    {
        cells.ForEach(UnsubscribeTo);
        if (cells.Count > 0)
            ForgetUnwatched();
        UnSubscribeToMapZone(cells, isLastUnsubscribe);
    }

    private static void ForgetUnwatched()
    {
        if (MapBattleManager.HasInstance)
            MapBattleManager.Instance.ClearUnwatchedBattles();
        if (MarchManager.HasInstance)
            MarchManager.Instance.CleanMarchesNotInView();
    }

    // Read lazily, so that a cell which the view has left meanwhile is not asked for after it was given up.
    private IEnumerator IDoSegmentedSubscribe(List<Vector2> cells)
    {
        foreach (var batch in cells.Where(_cells.Contains).Chunk(BatchSize))
        {
            _asked.UnionWith(batch);
            yield return GameManager.Instance.SubscribeToMapZoneIEnum(IdsOf(batch), isFirstSubscribe: false);
        }
    }
}
