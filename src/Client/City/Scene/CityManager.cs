namespace tovo.City;

/// <summary>Runs the city scene: one view for each building and character, and the ground they stand on.</summary>
public sealed partial class CityManager : Component
{
    private const int FirstCharacterId = Game.MaxTiles;

    private readonly Dictionary<int, BaseItemScript> _itemInstances = [];
    private readonly SerialDisposable _initialState = new();

    /// <summary>Null until the city scene exists.</summary>
    public static CityManager instance { get; private set; } = null!;

    /// <summary>The road placed last, beside which the next one appears.</summary>
    public BaseItemScript? LastBuiltRoad { get; set; }

    private static GroundManager Ground => GroundManager.instance;

    public void EnterNormalMode()
    {
        // Views that were only forgotten would stay on the screen beside their successors.
        DestroyCity(destroyCityPool: true);
        // Posted, so that the loader has stored the buildings of the same message first.
        _initialState.Disposable = PomeloManager
            .Instance.InitData.WhereNotNull()
            .ObserveOnMainThread()
            .SubscribeGuarded(_ => OnInitialState());
    }

    /// <summary>Brings the views in line with the player's buildings. A view whose building is still there is kept.</summary>
    public void LoadGameData()
    {
        if (gameMode == Common.GameMode.ATTACK)
            DestroyCity(destroyCityPool: true);
        // Set down as after a drag, it would be moved in the town that has just arrived, which may be another player's.
        if (selectedItem is { IsLifted: true } lifted)
            lifted.UndoMove();
        ClearTempBuilding();
        CameraManager.instance.ResetDrag();
        var buildings = GameManager.buildingTiles;
        foreach (var view in _itemInstances.Values.Where(IsObsolete).ToList())
            RemoveItem(view);
        var isFirstSight = _itemInstances.Count == 0;

        SetCityLevel(Game.Instance.GetBuildingLevel(BuildingsTypes.CASTLE));
        Ground.UpdateAllNodes();
        foreach (var building in buildings.Values)
            ShowBuilding(building);
        UpdateCityForLevel();

        // The builders must be there before the constructions under way ask for them.
        GetBuildingsOfType(BuildingsTypes.BUILDERS_HUT).ForEach(hut => hut.UpdateConnectedItems());
        if (isFirstSight)
            CameraManager.instance.CenterOn(Ground.Center);

        bool IsObsolete(BaseItemScript view) =>
            view.building != null && buildings.GetValueOrDefault(view.instanceId)?.Type != view.building.Type;
    }

    /// <summary>A level without a grid size leaves the grid as it is.</summary>
    public void SetCityLevel(int level)
    {
        if (Game.Instance.LevelGridSize.TryGetValue(level, out var size))
            (Ground.nodeWidth, Ground.nodeHeight, Ground.radius) = (size.Width, size.Height, size.Radius);
    }

    public void UpdateCityForLevel()
    {
        Ground.UpdateAllNodes();
        UpdateLimits();
    }

    public void DestroyCity(bool destroyCityPool)
    {
        if (destroyCityPool)
            Pool.Destroy(Utilities.CityPoolName);
        _itemInstances.Clear();
        gameMode = Common.GameMode.NORMAL;
        ItemOptionsWindowScript.instance?.Close();
        selectedItem = _dragItem = LastBuiltRoad = null;
        CameraManager.instance.ResetDrag();
    }

    /// <summary>Null when the id is taken. An id of -1 asks for a fresh one.</summary>
    /// <param name="immediate">False for a building that the player is still to place.</param>
    public BaseItemScript? AddItem(
        int itemId,
        int instanceId,
        int posX,
        int posZ,
        bool immediate,
        bool ownedItem,
        Building? building
    )
    {
        if (_itemInstances.ContainsKey(instanceId) || CityItems.Find(itemId) == null)
            return null;
        if (instanceId == -1)
            instanceId = building == null ? GetCharacterInstanceId() : GetUnusedInstanceId();
        var item = _itemInstances[instanceId] = Utilities.CityPool.Spawn<BaseItemScript>(ItemsContainer);
        (item.instanceId, item.ownedItem) = (instanceId, ownedItem);
        if (instanceId == GameManager.activeTileId && immediate)
            selectedItem = item;
        item.SetItemData(itemId, posX, posZ, building);
        item.SetState(Common.State.IDLE);
        if (!item.IsCharacter)
            Ground.UpdateBaseItemNodes(item, GroundManager.Action.ADD);
        if (item.IsWall)
            UpdateWalls();
        if (!immediate)
            StartRoutine(SelectForPlacing(item));
        return item;
    }

    /// <summary>A character, which its owner then moves, or a new building at a free spot; null when there is none.</summary>
    public BaseItemScript? AddItem(int itemId, bool immediate, bool ownedItem, bool force = false)
    {
        if (immediate && !force)
            return AddItem(itemId, -1, 0, 0, immediate, ownedItem, null);
        if (CityItems.Find(itemId) is not { } data)
            return null;
        if (Ground.GetFreePositionForItem(data.gridSize, data.gridSize) is not { } spot)
            return null;
        var building = EditorItems.Contains(itemId) ? null : BuildingFactory.make(itemId, -1);
        building?.Level = 1;
        return AddItem(itemId, -1, (int)spot.X, (int)spot.Z, immediate, ownedItem, building);
    }

    public int GetCharacterInstanceId() => DrawId(FirstCharacterId, 2 * FirstCharacterId);

    public int GetUnusedInstanceId() => DrawId(1, FirstCharacterId);

    public void RemoveItem(BaseItemScript item)
    {
        if (!Holds(item))
            return;
        _itemInstances.Remove(item.instanceId);
        Forget(item);
        if (!item.IsCharacter)
            Ground.UpdateBaseItemNodes(item, GroundManager.Action.REMOVE);
        if (item.IsWall)
            UpdateWalls();
        item.Reset();
        Utilities.CityPool.Despawn(item.Node);
    }

    public Dictionary<int, BaseItemScript> GetItemInstances() => _itemInstances;

    public List<BaseItemScript> GetBuildingsOfType(int buildingType) =>
        [.. _itemInstances.Values.Where(item => item.building?.Type == buildingType)];

    public BaseItemScript? GetBuildingOfType(int buildingType) =>
        _itemInstances.Values.FirstOrDefault(item => item.building?.Type == buildingType);

    public BaseItemScript? GetBuildingWithTileId(int tileId) => _itemInstances.GetValueOrDefault(tileId);

    public void UpdateWalls()
    {
        foreach (var wall in _itemInstances.Values.Where(item => item.IsWall))
            wall.UpdateWall();
    }

    protected override void OnCreated()
    {
        instance = this;
        ListenToCamera();
        WhileAlive(BaseItemScript.OnCharacterShowOffEvent.Subscribe(SoundManager.Instance.handleCharacterShowOffEvent));
        Ground.UpdateAllNodes();
        WhileAlive(_initialState);
        EnterNormalMode();

        var manager = GameManager.Instance;
        CameraManager.instance.Show(manager.uiWindows.cityView.ActiveInHierarchy);
        WhileAlive(manager.onViewSwitched.Subscribe(() => CameraManager.instance.Enabled = GameManager.inCityView));
        WhileAlive(
            GameManager.ActiveGameViewProperty.SubscribeGuarded(view =>
                cityModeObjects.ForEach(node => node.SetActive(view == GameView.City))
            )
        );
    }

    private void OnInitialState()
    {
        UIManager.Instance.CloseAllWindows();
        LoadGameData();
        UIManager.Instance.ShowGameOverlayWindow();
        MetricsManager.LogEvent("CITY_ENTER_NORMAL_MODE");
    }

    private void ShowBuilding(Building building)
    {
        try
        {
            if (GetBuildingWithTileId(building.Tile) is { } view)
                view.Rebind(building);
            else
                AddItem(building.Type, building.Tile, building.X, building.Y, true, true, building);
        }
        catch (Exception error)
        {
            // One bad building must not cost the player the rest of the city.
            GameManager.LogException(error);
        }
    }

    private bool Holds(BaseItemScript item) => _itemInstances.GetValueOrDefault(item.instanceId) == item;

    private int DrawId(int from, int below)
    {
        while (true)
        {
            var id = Rng.Range(from, below);
            if (id != GroundManager.Blocked && !_itemInstances.ContainsKey(id))
                return id;
        }
    }
}
