namespace tovo.Map;

/// <summary>
/// The close view of the world map. The camera stands still and the map slides under it; tiles are laid out round the
/// middle of the view as it goes.
/// </summary>
public sealed partial class MapController(
    Camera mapCamera,
    Node mapParent,
    MapZoomLevel1TouchModule touchModule,
    MapCameraZoomController cameraZoomController
) : Singleton<MapController>, IMapController
{
    private const float MoveSeconds = 0.5f;
    private const float ZoomSeconds = 0.5f;
    private const float RayLength = 1000;
    private const float FogZoom = 135;
    private const float FogJumpDelay = 0.3f;

    private bool isClosing;

    public event Action<Vector2>? OnUpdateMap;

    /// <summary>The next showing centres the map on the manager's start point.</summary>
    public static bool refreshOnEnable { get; set; }

    public Camera MapCamera => mapCamera;

    /// <summary>Holds everything on the map: moving it scrolls the view.</summary>
    public Node MapParent => mapParent;
    public Node MapContainer => mapParent.Parent!;
    public MapZoomLevel1TouchModule MapTouch => touchModule;
    public float GetDistanceToShowHomeIndicator => 5;

    /// <summary>The tile in the middle of the loaded area.</summary>
    public Vector2 CurrentGridReferencePoint { get; private set; } = new(899, 600);

    /// <summary>From the point that the camera looks at, to the origin.</summary>
    public Vector3 Offset { get; set; }
    public bool CameraAnimationIsRunning { get; set; }

    /// <summary>On its way to another place, or thrown by the player.</summary>
    public bool IsGliding => touchModule.IsGliding || Tween.Matching(mapParent).Count > 0;

    /// <summary>By cell id: false from its subscription, true once its content has arrived.</summary>
    public Dictionary<int, bool> ZoneMapStatus { get; } = [];

    /// <summary>The tile that the map has been moved to, which the next layout will take as its middle.</summary>
    public Vector2 GridPositionUnderView => Grid.WorldToGrid(-mapParent.LocalPosition);

    internal IReadOnlyList<Node> FogOfWarObjects { get; init; } = [];

    private static GridHelperClass Grid => GridHelperClass.Instance;

    public void Show()
    {
        if (!Node.ActiveInHierarchy)
            Node.Parent!.SetActive(true);
    }

    public void Hide()
    {
        if (Node.ActiveInHierarchy)
            ForceHide();
    }

    public void ForceHide()
    {
        Node.Parent!.SetActive(false);
        PrepareToClose();
    }

    public void PrepareToClose()
    {
        isClosing = true;
        RepoolTiles();
    }

    public void GoToCastle() => CenterGridPosition(Game.Instance.User.GridPosition, smooth: false);

    public void CenterGridPosition(Vector2 gridPosition, bool smooth) =>
        CenterWorldPosition(Grid.GridToWorld(Vector2.Truncate(gridPosition)), smooth);

    public void CenterGridPosition(int displayX, int displayY, int displayK, bool smooth) =>
        CenterGridPosition(KingdomsHandler.GetGridPosition(displayX, displayY, displayK), smooth);

    public void CenterGridPosition(Vector3 localPosition, bool smooth) => CenterWorldPosition(localPosition, smooth);

    /// <param name="worldPos">In the map parent's space.</param>
    public void CenterWorldPosition(Vector3 worldPos, bool smooth) => GoToPosition(-(worldPos + Offset), smooth);

    public void GoToPosition(Vector3 position, bool smooth)
    {
        // Whatever was moving the map would carry it past the place.
        FightCamera.Instance.Leave();
        mapParent.KillTweens();
        touchModule.StopGliding();
        if (smooth)
            mapParent.TweenLocalPosition(position, MoveSeconds).SetEase(Ease.InOutQuad);
        else
            mapParent.LocalPosition = position;
    }

    public void ZoomCameraOut(float targetValue)
    {
        FightCamera.Instance.Release();
        cameraZoomController.AnimateCameraSize(targetValue, ZoomSeconds, () => CameraAnimationIsRunning = false);
        CameraAnimationIsRunning = true;
    }

    /// <summary>Shows the nearest cell that is all fog.</summary>
    public void GoToFogSmooth()
    {
        var zone = MapHelper.GetFirstZoneFullyConveredByFog();
        if (zone < 0)
            return;
        ZoomCameraOut(FogZoom);
        var target = MapHelper.GetZoneOriginFromZoneId(zone) + MapHelper.CellSize / 2 - Vector2.One;
        Invoke(() => GameManager.Instance.GoToMapGridPosition(target, smooth: true), FogJumpDelay);
    }

    /// <summary>Points the guide arrow at the monster that the search found last.</summary>
    public void AddArrowToMonster()
    {
        if (Sights.Monster is { } monster)
            UIManager.Instance.AddGuideArrow(monster.uiIdlePlate.Node.Children[0], () => Sights.PlaceOf(monster));
    }

    public Node? CheckForMainUICollision(Vector2 touchPosition) =>
        BoxCollider
            .Raycast((Camera.Main ?? mapCamera).ScreenToRay(touchPosition), RayLength, Constants.MainUiLayer)
            ?.Node.Parent;

    public Node? CheckForKingdomCollision(Vector2 touchPosition) =>
        CheckForMainUICollision(touchPosition) ?? NodeAt(mapCamera, touchPosition, Constants.ZoomLevel1MapLayer);

    /// <summary>What shows in front at the point. On open ground, wooded or not, the boxes decide.</summary>
    internal static Node? NodeAt(Camera camera, Vector2 screenPoint, string layer)
    {
        return camera.FrontAt(screenPoint, OwnerOf)
            ?? BoxCollider.Raycast(camera.ScreenToRay(screenPoint), RayLength, layer)?.Node;

        Node? OwnerOf(WorldGraphic graphic) =>
            graphic is Fog ? Instance.NearestUnderFog(screenPoint)
            : graphic.SortingLayer is > MapLayers.Decals and not MapLayers.Trees ? OnLayer(graphic.Node)
            : null;
        Node? OnLayer(Node? node) => node == null || node.Layer == layer ? node : OnLayer(node.Parent);
    }

    protected override void OnEnabled()
    {
        foreach (var fogObject in FogOfWarObjects)
            fogObject.SetActive(MapHelper.UseFogOfWar);
        WhileEnabled(MapHelper.OnUpdateFogForZoneIdEvent.Subscribe(UpdateFog));
        LayOutAnew();
        WhileEnabled(Screen.Resized.Subscribe(LayOutAnew));
        var eye = mapCamera.Node;
        Utils.LinePlaneIntersection(out var seen, eye.Position, eye.Forward, Vector3.UnitY, mapParent.Position);
        Offset = new Vector3(0, 0, -seen.Z);
        isClosing = false;
        CurrentGridReferencePoint = MapManager.Instance.StartGridReferencePoint;
        if (!refreshOnEnable)
            return;
        refreshOnEnable = false;
        CenterGridPosition(CurrentGridReferencePoint, smooth: false);
        UpdateMap(CurrentGridReferencePoint);
    }

    protected override void OnUpdate()
    {
        // The map may still glide while a new log-in is under way.
        if (isClosing || !Game.Instance.HasUser)
            return;
        UpdateMap(GridPositionUnderView);
        // Both go by the server's clock, which neither a stall nor a pause of the game stops.
        MarchManager.Instance.DoUpdate(Clock.RealElapsed);
        MonstersManager.Instance.DoUpdate(Clock.RealElapsed);
        MapBattleManager.Instance.DoUpdate();
    }

    protected override void OnDisabled()
    {
        mapParent.KillTweens();
        if (MonstersManager.HasInstance)
            MonstersManager.Instance.ClearActiveMonsters();
        if (MapBattleManager.HasInstance)
            MapBattleManager.Instance.ClearActiveBattles();
        if (MarchManager.HasInstance)
            MarchManager.Instance.ClearMarches();
    }

    // At the edge of a bank of clouds, the tile under it may be in sight.
    private Node? NearestUnderFog(Vector2 screenPoint) =>
        mapCamera.ScreenToRay(screenPoint).AtHeight() is { } ground
            ? usedTiles.Where(tile => !tile.IsVisible).MinBy(tile => Vector3.DistanceSquared(tile.Ground, ground))?.Node
            : null;
}
