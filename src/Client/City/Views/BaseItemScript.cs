namespace tovo.City;

/// <summary>
/// The pooled view of one thing on the city's grid: a building or a character. Its node stands on the footprint's
/// origin cell and is scaled by the footprint's side.
/// </summary>
public sealed partial class BaseItemScript : Component, IPooled
{
    private readonly CompositeDisposable _subscriptions = [];

    /// <summary>A building's tile, or a number above all tiles for a character.</summary>
    public int instanceId { get; set; } = -1;
    public Common.State state { get; private set; }
    public Common.Direction direction { get; private set; }

    /// <summary>The stage whose picture is drawn.</summary>
    public Common.Level level { get; set; } = Common.Level.LEVEL1;
    public ItemsCollection.ItemData itemData { get; private set; } = new();

    /// <summary>False for a building that is only being placed.</summary>
    public bool ownedItem { get; set; }

    /// <summary>A hut's builder and a castle's soldiers; a character's home.</summary>
    public List<BaseItemScript> connectedItems { get; private set; } = [];

    public ReactiveProperty<Building?> BuildingProperty { get; } = new();

    /// <summary>Null for a character, and for an item of the offline editor.</summary>
    public Building? building
    {
        get => BuildingProperty.Value;
        set => BuildingProperty.Value = value;
    }

    /// <summary>For an item of the offline editor.</summary>
    public TrainingScript Training => Node.GetOrAdd<TrainingScript>();
    public bool IsCharacter => itemData.configuration.isCharacter;
    public bool IsMovable => itemData.configuration.isMovable && !IsCharacter && building is not Walls;
    public bool IsEditorItem => building == null && !IsCharacter;
    public bool IsWall => itemData.name == "Wall";
    public bool IsSelected => City.selectedItem == this;

    private static CityManager City => CityManager.instance;
    private static GroundManager Ground => GroundManager.instance;

    public void SetItemData(int itemId, int posX, int posZ, Building? building)
    {
        itemData =
            CityItems.GetItem(itemId) ?? throw new ArgumentException($"No city item has id {itemId}", nameof(itemId));
        Node.Name = itemData.name;
        SetSize(new Vector3(itemData.gridSize));
        (state, direction, connectedItems) = (Common.State.IDLE, Common.Direction.BOTTOM, []);
        Bind(building, new Vector3(posX, 0, posZ));
        Renderer.Init();
        Walker.SetData(this);
        Particles.SetData(this);
        if (IsEditorItem)
            Training.SetData(this);
        FitCollider();
        StartRoutine(IUpdateConnectedItems());
    }

    /// <summary>Takes over what a new log-in says about the same building.</summary>
    public void Rebind(Building fresh)
    {
        Unbind();
        ownedItem = true;
        Bind(fresh, new Vector3(fresh.X, 0, fresh.Y));
        StartRoutine(IUpdateConnectedItems());
    }

    public void SetLevel(int level, int buildingType) =>
        this.level = CityManager.GetBuildingTexture(level, buildingType);

    public void SetCastleLevel(int level) => SetLevel(level, BuildingsTypes.CASTLE);

    /// <summary>A selected building first does what its status offers, such as collecting, unless that is disabled.</summary>
    public void SetSelected(bool isTrue, bool disableCollect = false, bool stopProcessIfCollect = true)
    {
        if (IsCharacter)
        {
            OnUserTapCharacter(isTrue);
            return;
        }
        if (isTrue && !disableCollect && RunStatusAction() && stopProcessIfCollect)
            return;
        UI.ShowSelectionUi(isTrue);
        if (!isTrue && IsLifted)
        {
            SetPosition(_oldPosition);
            OnItemDragStop();
        }
        UpdateConnectedItems();
        if (!isTrue)
            return;
        UI.ShowItemOptions();
        AnimateSelect();
    }

    public void AnimateSelect()
    {
        if (!IsCharacter)
            Renderer.Punch(0.1f, 0.2f);
    }

    /// <summary>A building takes its characters with it; a character only leaves its building's list.</summary>
    public void OnConnectedItemDestroyed(BaseItemScript item)
    {
        if (item.IsCharacter)
            connectedItems.Remove(item);
        else
            City.RemoveItem(this);
    }

    /// <summary>Clears the view for its return to the pool.</summary>
    public void Reset()
    {
        ownedItem = false;
        UI.HideAll();
        Renderer.Clear();
    }

    public Vector3 GetSize() => Node.LocalScale with { Y = 0 };

    public void SetSize(Vector3 size) => Node.LocalScale = size;

    public Vector3 GetPosition() => Node.LocalPosition;

    public int GetPositionX() => (int)Node.LocalPosition.X;

    public int GetPositionZ() => (int)Node.LocalPosition.Z;

    public Vector3 GetWorldPosition() => Node.Position;

    public Vector3 GetCenterPosition() => GetPosition() + GetSize() / 2;

    /// <summary>The walls stay where the trench has put them, at its gate.</summary>
    public void SetPosition(Vector3 position)
    {
        if (building is not Walls)
            Node.LocalPosition = position;
    }

    void IPooled.OnDespawned()
    {
        // Each of them takes itself off the list.
        foreach (var item in connectedItems.ToList())
            item.OnConnectedItemDestroyed(this);
        Unbind();
        Walker.CancelWalk();
        (itemData, building, buildingItem, connectedItems) = (new(), null, null, []);
    }

    protected override void OnEnabled() => ResumeCharacter();

    protected override void OnUpdate() => Renderer.Refresh();

    protected override void OnDestroyed() => Unbind();

    private void Bind(Building? model, Vector3 place)
    {
        BuildingState = Common.BuildingState.NONE;
        building = model;
        IsLifted = false;
        SetPosition(model is Road && !ownedItem ? ChainRoad(place) : place);
        _oldPosition = _savedPosition = GetPosition();
        IsPlaceable.Value = _IsInPlaceablePosition();
        UI.SetData(this);
        ShowFlag(null);
        if (model == null)
            return;
        SetLevel(model.Level, model.Type);
        WatchState(model);
        if (itemData.configuration.isUpgradable)
            StartCheckForUpgrade();
        CheckExistingTimers();
    }

    private void Unbind()
    {
        _subscriptions.Clear();
        CancelInvoke();
        ClearTimers();
    }

    private Vector3 ChainRoad(Vector3 place)
    {
        var next = City.LastBuiltRoad is { } last
            ? Ground.GetFreeNeighbour(itemData.gridSize, itemData.gridSize, last.GetPosition())
            : place;
        if (next != null)
            City.LastBuiltRoad = this;
        return next ?? place;
    }
}
