/*
 * Drives the far view of the map: each frame OnUpdate turns the position of the map's parent into
 * the tile at the middle of the view and holds it inside the kingdom. Show resets the chart and
 * asks for the first cells; from then on OnUpdate asks for more as the view moves or widens, the
 * middle area at once and its neighbours from a queue. Answers reach HandleOnMapZoomEvent, which
 * puts up the markers. HandleObjectClick pans to a place and then changes the zoom level.
 * Positions come as grid tiles or as display coordinates, which KingdomsHandler converts into each
 * other.
 */
namespace tovo.Map;

/// <summary>The overview: the player's whole kingdom as one chart, with markers that lead back to the close view.</summary>
public sealed partial class MapLevel4ZoomController : Singleton<MapLevel4ZoomController>, IMapController
{
    /// <summary>World units to a tile.</summary>
    private const float worldToGridRatio = 1 / 16f;

    /// <summary>In tiles: a pan of more than this asks for the cells round the new middle.</summary>
    private const float RequestDistance = 50;

    /// <summary>Short of this, on either axis, the edge line stands on the kingdom's near edge.</summary>
    private const float BorderReach = 250;
    /// <summary>
    /// The camera size that the zoom heads for after a tap on a marker.
    /// </summary>
    private const float ArrivalSize = 3.1f;

    private static readonly Vector2 KingdomSize = new(MapHelper.KingdomsWidth, MapHelper.KingdomsHeight);
    /// <summary>
    /// The chart's origin lies at the kingdom's middle, so half the size is taken off display
    /// coordinates. Must stay below KingdomSize, because static fields are set in the order they
    /// are written.
    /// </summary>
    private static readonly Vector2 offset = KingdomSize / 2;

    /// <summary>
    /// Ids of the cells already asked for since the chart was shown, so that overlapping areas
    /// don't ask for them twice.
    /// </summary>
    private readonly HashSet<int> _requestedGridPositions = [];

    /// <summary>A wide window shows several areas, and so does the view from afar. They are asked for in turn.</summary>
    private readonly Queue<Vector2> _areasToCome = [];
    /// <summary>
    /// The latest request, null before the first. The queue waits until it is done.
    /// </summary>
    private Routine? _asking;
    private Vector2 lastRequestedGridPosition;
    /// <summary>
    /// The length of Reach at the last request. Only a longer one asks again, so zooming in costs
    /// nothing.
    /// </summary>
    private float _lastRequestedReach;

    public event Action<Vector2>? OnUpdateMap;

    /// <summary>In tiles.</summary>
    public static Vector2 GridBufferSize => new(102, 204);

    public Vector2 CurrentGridReferencePoint { get; private set; }
    public float GetDistanceToShowHomeIndicator => 30;

    private static User Me => Game.Instance.User;

    /// <summary>Where the map's parent stands when that place is in the middle of the view.</summary>
    public static Vector3 CalculateWorldPositionFromDisplayCoords(Vector2 displayCoords)
    {
        // The chart moves against the view, hence the minus: a place 32 tiles right of the middle
        // needs the parent at X = -2.
        var world = (displayCoords - offset) * -worldToGridRatio;
        return new(world.X, 0, world.Y);
    }

    public void Show()
    {
        if (Node.ActiveInHierarchy)
            return;
        // The markers go back to the pool below, and RequestArea can redraw only villages from the
        // cache. Wonders come with the answers, so every cell has to be asked for anew.
        _requestedGridPositions.Clear();
        RepoolMarkers();
        CurrentGridReferencePoint = MapManager.Instance.StartGridReferencePoint;
        _mapParent.LocalPosition = Centring(CurrentGridReferencePoint);
        PaintClearedZones();
        _sheets.ReadNames();
        ShowHome();
        Node.Parent!.SetActive(true);
        _sheets.Follow(View(KingdomsHandler.GetDisplayGridPosition(CurrentGridReferencePoint)));
        RequestMapInfo(CurrentGridReferencePoint);
        if (Me.IsInAlliance)
            GameManager.Instance.GetAllianceMembers(UpdateAllianceMembers);
    }

    public void Hide()
    {
        if (Node.ActiveInHierarchy)
            ForceHide();
    }

    public void ForceHide()
    {
        // Stopped first, so that no pan runs on under a hidden chart.
        _mapParent.KillTweens();
        Node.Parent!.SetActive(false);
        RepoolMarkers();
    }

    public void GoToCastle()
    {
        _touch.StopGliding();
        _mapParent.LocalPosition = Centring(Me.GridPosition);
    }

    public void HandleOnMapZoomEvent(JsonNode? content)
    {
        if (content.GetValue("zoneInfo") is not { } zone)
            return;
        // Fog is recorded even while the chart is hidden, since the record lives in MapHelper;
        // markers are not.
        if (zone.Has("clearedFogSquares"))
            MapHelper.SetFogSquareBit(zone.Int("zoneId", -1), zone.ULong("clearedFogSquares"), revealedByMarch: false);
        // The answers may outlast the showing that asked for them.
        if (!Node.ActiveInHierarchy)
            return;
        foreach (var village in zone.GetValue("villages").Elements().Select(json => new VillageCacheResource(json)))
            if (MapHelper.AddVillage(village))
                AddVillage(village);
        foreach (var wonder in zone.GetValue("wonders").Elements())
            AddWonder(new WonderCacheResource(wonder));
    }

    public void HandleObjectClick(Vector2 gridPosition)
    {
        _touch.StopGliding();
        _cameraZoomController.AnimateCameraSize(ArrivalSize, 0.9f);
        // A pan still running from an earlier tap would pull the parent elsewhere.
        _mapParent.KillTweens();
        _mapParent
            .TweenLocalPosition(Centring(gridPosition), 1)
            .OnComplete(() =>
            {
                // OnUpdate cuts the position down to whole tiles and may land one short, so the
                // exact tile is set before the zoom level changes.
                CurrentGridReferencePoint = gridPosition;
                MapManager.Instance.ChangeMapZoomLevel();
            });
    }

    protected override void OnEnabled() => WhileEnabled(MapHelper.OnUpdateFogForZoneIdEvent.Subscribe(OnFogUpdated));

    protected override void OnUpdate()
    {
        if (!Game.Instance.HasUser || Game.Instance.Kingdoms == null)
            return;
        var worldCoords = new Vector2(_mapParent.LocalPosition.X, _mapParent.LocalPosition.Z);
        // The inverse of CalculateWorldPositionFromDisplayCoords: a parent at X = -2 gives 32
        // tiles right of the middle. The last valid tile is size minus one.
        var displayCoords = Vector2.Clamp(
            worldCoords / -worldToGridRatio + offset,
            Vector2.Zero,
            KingdomSize - Vector2.One
        );
        // Written back so that a drag or glide beyond the edge stops there.
        _mapParent.LocalPosition = CalculateWorldPositionFromDisplayCoords(displayCoords);
        CurrentGridReferencePoint = KingdomsHandler.GetGridPositionFromRealKingdom(
            (int)displayCoords.X,
            (int)displayCoords.Y,
            Me.KingdomId
        );
        // The limit of 50 is just under 51, half an area's width, so the next request goes out
        // before the middle leaves the area last asked for. In frames without such a request, one
        // waiting area is taken, and only when no request is running.
        if (
            Vector2.Distance(CurrentGridReferencePoint, lastRequestedGridPosition) > RequestDistance
            || Reach.Length() > _lastRequestedReach
        )
            RequestMapInfo(CurrentGridReferencePoint);
        else if (_asking is not { IsDone: false } && _areasToCome.TryDequeue(out var area))
            RequestArea(area);
        _sheets.Follow(View(displayCoords));
        UpdateBorders(displayCoords);
        OnUpdateMap?.Invoke(CurrentGridReferencePoint);
    }

    private static Vector3 Centring(Vector2 gridPosition) =>
        CalculateWorldPositionFromDisplayCoords(KingdomsHandler.GetDisplayGridPosition(gridPosition));

    /// <summary>
    /// Negative tiles are ruled out first; near the kingdom's edge an area reaches below zero, as
    /// with a centre at X = 20, where it starts at -31.
    /// </summary>
    private static bool IsInMyKingdom(Vector2 gridPosition) =>
        gridPosition is { X: >= 0, Y: >= 0 } && TappedTile.IsInMyKingdom(gridPosition);

    private void RequestMapInfo(Vector2 centre)
    {
        (lastRequestedGridPosition, _lastRequestedReach) = (centre, Reach.Length());
        RequestArea(centre);
        // What still waits lies round the old middle.
        _areasToCome.Clear();
        // How many areas are needed beyond the central one, which covers half a buffer each way.
        // If Reach.X less a cell is 120, (120 - 51) / 102 is about 0.68, which rounds up to one
        // more column on either side, three in all. A negative result means none.
        var beyond = (Reach - GridBufferSize / 2 - MapHelper.CellSize) / GridBufferSize;
        var (columns, rows) = (Math.Max(0, (int)MathF.Ceiling(beyond.X)), Math.Max(0, (int)MathF.Ceiling(beyond.Y)));
        var areas =
            from x in Enumerable.Range(-columns, 2 * columns + 1)
            from y in Enumerable.Range(-rows, 2 * rows + 1)
            let away = new Vector2(x, y) * GridBufferSize
            orderby away.Length()
            select centre + away;
        // The nearest come first, and the central area, at distance zero, has been asked for
        // above.
        foreach (var area in areas.Skip(1))
            _areasToCome.Enqueue(area);
    }

    private void RequestArea(Vector2 centre)
    {
        var (low, high) = (
            Vector2.Truncate(centre) - GridBufferSize / 2,
            Vector2.Truncate(centre) + GridBufferSize / 2
        );
        JsonArray unasked = [];
        for (var x = low.X; x < high.X; x += MapHelper.CellSizeX)
        for (var y = low.Y; y < high.Y; y += MapHelper.CellSizeY)
        {
            // What lies in another kingdom would be marked on this one.
            if (!IsInMyKingdom(new(x, y)))
                continue;
            var cellId = MapHelper.GetCellId(MapHelper.GridToCell(new Vector2(x, y)));
            // Known villages are drawn at once, even in cells that were asked for before.
            MapHelper.Villages.GetValueOrDefault(cellId)?.ForEach(AddVillage);
            if (_requestedGridPositions.Add(cellId))
                unasked.Add(cellId);
        }
        // With nothing new to ask for, the last request stays in place and the queue can move on
        // once it is done.
        if (unasked.Count > 0)
            _asking = GameManager.Instance.RequestMapZonesDetails(unasked);
    }

    private void UpdateBorders(Vector2 displayCoords)
    {
        // Each axis picks its own edge, 0 for the near one and 1 for the far one. The result is
        // negated because the method tells where the parent must stand, which is opposite to the
        // place's own position on the chart.
        var corner = new Vector2(displayCoords.X < BorderReach ? 0 : 1, displayCoords.Y < BorderReach ? 0 : 1);
        _horizontalBorder.LocalPosition = _verticalBorder.LocalPosition = -CalculateWorldPositionFromDisplayCoords(
            corner * KingdomSize
        );
    }
}
