using tovo.UserInput;

namespace tovo.Map;

/// <summary>The root of the world map: opens and closes it, and changes between its zoom levels.</summary>
public sealed partial class MapManager : Singleton<MapManager>
{
    private readonly Dictionary<MapZoomLevel, IMapController> _mapControllers = [];
    private UserInputManager _userInputManager = null!;
    private MapController _level1MapZoomController = null!;
    private MapLevel4ZoomController _level4MapZoomController = null!;
    private CellSubscriptionManager _subscriptions = null!;
    private Node _uiRoot = null!;
    private Routine? _closing;

    public static ReactiveProperty<MapZoomLevel> CurrentMapZoomLevelProperty { get; } = new();

    /// <summary>The table of cleared fog has been asked for since the last log-in.</summary>
    public static bool hasRequestedMpaInfo { get; set; }

    /// <summary>Where the next controller to show centres itself.</summary>
    public Vector2 StartGridReferencePoint { get; set; }
    public Node MapParent => _level1MapZoomController.MapParent;
    public MapElementUIHelper UIHelper => field ??= Node.With<MapElementUIHelper>().In(_uiRoot);
    public float GetCurrentControllerDistanceToShowHomeIndicator => Controller?.GetDistanceToShowHomeIndicator ?? 0;

    public MapZoomLevel CurrentZoomLevel
    {
        get;
        set
        {
            CurrentMapZoomLevelProperty.Value = field = value;
            UpdateZoomLevel();
        }
    }

    private IMapController? Controller => _mapControllers.GetValueOrDefault(CurrentZoomLevel);

    public void ShowMap()
    {
        if (_closing is { IsDone: false })
            SetActive(false);
        if (!hasRequestedMpaInfo)
            RequestClearedFog();
        SetUserInputManagerStatus(true);
        StartGridReferencePoint = Game.Instance.User.GridPosition;
        CurrentZoomLevel = MapZoomLevel.LEVEL_1;
        GameManager.Instance.uiComponents.mainGoldButton.SetActive(false);
        MapController.refreshOnEnable = CellSubscriptionManager.unsubcribeOnEnableOrDisable = true;
        SetActive(true);
    }

    public void HideMap()
    {
        GameManager.Instance.uiComponents.mainGoldButton.SetActive(true);
        CellSubscriptionManager.unsubcribeOnEnableOrDisable = true;
        HideControllers();
        _closing = StartRoutine(Close());
    }

    /// <summary>At the player's wish. The clouds close first.</summary>
    public void ChangeMapZoomLevel() =>
        StartRoutine(
            ShutAndThen(CurrentZoomLevel == MapZoomLevel.LEVEL_4 ? DecreaseMapZoomLevel : IncreaseMapZoomLevel)
        );

    public void IncreaseMapZoomLevel()
    {
        if (CurrentZoomLevel == MapZoomLevel.LEVEL_1)
            ZoomTo(MapZoomLevel.LEVEL_4);
    }

    public void DecreaseMapZoomLevel()
    {
        if (CurrentZoomLevel != MapZoomLevel.LEVEL_4)
            return;
        MapController.refreshOnEnable = true;
        ZoomTo(MapZoomLevel.LEVEL_1);
    }

    /// <summary>Before a jump: a followed march would hold the camera, and the overview would hide the place.</summary>
    public void FreeCloseView()
    {
        GameManager.Instance.LastSelectedMarch = null;
        DecreaseMapZoomLevel();
    }

    public void GoToCastle()
    {
        GameManager.Instance.LastSelectedMarch = null;
        Controller?.GoToCastle();
    }

    public void SetUserInputManagerStatus(bool status) => _userInputManager.SetActive(status);

    public void HandleOnMapEvent(JsonNode? content) => _level1MapZoomController.HandleOnMapEvent(content);

    public void HandleOnRefreshTileEvent(JsonNode? content) =>
        _level1MapZoomController.HandleOnRefreshTileEvent(content);

    public void HandleOnMapZoomEvent(JsonNode? content) => _level4MapZoomController.HandleOnMapZoomEvent(content);

    protected override void OnEnabled() => ShowInterface(true);

    protected override void OnDisabled() => ShowInterface(false);

    private void ShowInterface(bool shown) => _uiRoot.Active = WindowGameOverlay.Instance.MapIndicators.Active = shown;

    private static void RequestClearedFog()
    {
        hasRequestedMpaInfo = true;
        GameManager.Instance.RequestClearedFog();
    }

    private IEnumerator Close()
    {
        yield return null;
        SetActive(false);
    }

    private static IEnumerator ShutAndThen(Action change)
    {
        yield return TransitionAnimationController.AwaitShut();
        change();
    }

    private void ZoomTo(MapZoomLevel level)
    {
        // A flight to a marker may end in the middle of a new log-in.
        if (!Game.Instance.HasUser)
            return;
        TransitionAnimationController.CoverChange();
        StartGridReferencePoint = Controller!.CurrentGridReferencePoint;
        CurrentZoomLevel = level;
    }

    private void HideControllers()
    {
        foreach (var controller in _mapControllers.Values)
            controller.Hide();
    }

    private void UpdateZoomLevel()
    {
        HideControllers();
        // A hidden close view has lost its marches and missed its pushes. The old records go before its tiles are laid
        // out, because a cell's content only adds: it would never take away what has gone meanwhile.
        var catchesUp = IsActiveAndEnabled && CurrentZoomLevel == MapZoomLevel.LEVEL_1;
        if (catchesUp)
            _subscriptions.LeaveAll(isLastUnsubscribe: false);
        Controller?.Show();
        if (catchesUp)
            _subscriptions.SubscribeAndUnsubscribeFromMap(_level1MapZoomController.GridPositionUnderView);
    }
}
