namespace tovo.Map;

/// <summary>One diamond of the close view. It shows the record of its position, and opens that kind's popup.</summary>
public sealed partial class WorldTile : PooledMapObject, IFighter
{
    private readonly List<IPoolable> usedAssets = [];
    private MapMonster? attachedMonster;
    private TileType _type;
    private string _popup = "";
    private bool _isLandmark;

    public Vector2 gridPosition { get; private set; }
    public int ZoneId { get; private set; }
    public MapCacheResource? CacheResource { get; set; }

    /// <summary>Plain ground, which a wonder may clear.</summary>
    public bool IsEmpty { get; private set; }

    /// <summary>The name of a tile whose record has none.</summary>
    public string localizedName { get; private set; } = "";
    public uint? LandmarkAreaID => Landmark.AreaAt(GetGridPosition);
    public Vector2 GetGridPosition => CacheResource?.GridPosition ?? gridPosition;
    public ulong ID => CacheResource?.ID ?? 0;

    public Vector3 Ground => Node.Position;
    public float Width => TileRenderer.Size.X;
    public float Above => TileRenderer.Size.Y * (1 - TileRenderer.Pivot.Y);
    public float Below => TileRenderer.Size.Y * TileRenderer.Pivot.Y;
    public bool IsOnFoot => false;
    public UIMapElementBattlePlate BattlePlate => uiBattlePlate;

    /// <summary>A name under this place would lie on its neighbour's roof, so it hangs over the own one.</summary>
    public bool IsBehindCastle => HasCastleAt(-Vector2.One) || HasCastleAt(new(1, -1));

    public MapObjectCollisionHelper CollisionHelper => attachedMonster?.CollisionHelper ?? collisionHelper;

    public bool SameKingdomAsCurrentUser =>
        KingdomsHandler.GetRealKingdomId(GetGridPosition) == Game.Instance.User.KingdomId;

    /// <summary>Takes a tile from the pool into use. Under the fog it shows nothing yet.</summary>
    public void Set(
        Node parent,
        Vector2 position,
        Vector3 localPosition,
        MapCacheResource? mapCacheResource,
        string? extraInfo = null
    )
    {
        Reset();
        SetGridPosition(position);
        Set(parent, localPosition);
        CacheResource = mapCacheResource;
        UpdateFogCellInfo();
        UpdateFogOfWar(revealedByMarch: false);
        if (mapCacheResource != null && IsVisible)
            UpdateTile(mapCacheResource);
        localizedName = extraInfo ?? localizedName;
    }

    /// <summary>How much of what stands here would be in the way of a fight in that box, in the map's x and z.</summary>
    public float ClutterIn(Rect box)
    {
        var clutter = 0f;
        if (_building?.Sprite != null)
        {
            // The sky round a picture's top and sides is no hindrance.
            var (at, half) = (Node.LocalPosition, Width * 0.42f);
            var picture = new Rect(at.X - half, at.Z - Below * 0.9f, 2 * half, Below * 0.9f + Above * 0.8f);
            clutter += FightStage.Area(picture.Intersect(box)) * (_type == TileType.Monster ? 2 : 5);
        }
        foreach (var asset in usedAssets)
            clutter += asset switch
            {
                ForestGroup trees => FightStage.Area(trees.Box.Intersect(box)) * 0.4f,
                MudPatch { IsWater: true } => FightStage.Area(
                    new Rect(Node.LocalPosition.X - 1.2f, Node.LocalPosition.Z - 1, 2.4f, 2).Intersect(box)
                ) * 3,
                _ => 0,
            };
        return IsVisible ? clutter : clutter + 3;
    }

    public void SetGridPosition(Vector2 position) =>
        (gridPosition, ZoneId) = (position, MapHelper.GetCellId(MapHelper.GridToCell(position)));

    public void UpdateTile(MapCacheResource record)
    {
        var stood = _building?.Sprite;
        // Every cell is sent again as the view moves, which must not end the fights in it.
        if (CacheResource?.GetType() == record.GetType() && ID == record.ID)
            ClearView();
        else
            Reset();
        CacheResource = record;
        RegisterWithManagers();
        Show(record);
        DoUpdate();
        Node.Name = $"{record.GetType().Name} {record.TileID}";
        if (stood != null && TileRenderer.Sprite == null && IsVisible)
            FadeAway(stood);
    }

    public void SetAsTileNearWonder(Vector2 position)
    {
        Reset();
        CacheResource = MapCacheResource.Ground(position);
        _popup = Constants.MODAL_MAP_TELEPORT;
    }

    /// <summary>Leaves a blank tile. The fog's masks belong to the position, so they stay until the tile is repooled.</summary>
    public override void Reset()
    {
        CollisionHelper.ClearListeners();
        if (PathfindingManager.HasInstance)
            PathfindingManager.Instance.UnregisterWorldTile(this);
        ClearView();
    }

    public override void Repool()
    {
        if (MonstersManager.HasInstance)
            MonstersManager.Instance.UnregisterWorldTile(this);
        if (CacheResource is WonderCacheResource wonder && MapController.HasInstance)
            MapController.Instance.OnRepoolMiniWonder(wonder.GridPosition);
        // It will show another place, which was not tapped.
        if (GameManager.HasInstance && GameManager.Instance.activeKingdomTile == this)
            GameManager.Instance.activeKingdomTile = null;
        Node.KillTweens(complete: true);
        CloseMasks();
        base.Repool();
    }

    public override void DoUpdate()
    {
        foreach (var asset in usedAssets)
            asset.DoUpdate();
        if (_battlePlate is { Node.Active: true })
            _battlePlate.DoUpdate();
        if (_idlePlate is { Node.Active: true })
            _idlePlate.Node.LocalPosition = Vector3.UnitY * (IsBehindCastle ? Above + PlateGap : -PlateDrop);
    }

    public void ShowUI(bool show)
    {
        // A plate hangs below its tile, where it would show from under the edge of the fog.
        show &= IsVisible;
        var fights = show && CollisionHelper.HasAnyRegisteredObject();
        if (fights || _battlePlate != null)
            uiBattlePlate.Show(fights);
        if (show || _idlePlate != null)
            uiIdlePlate.Show(show && !fights);
    }

    public void OnCollsionEvent() => ShowUI(true);

    public void DoHighlightAnimation()
    {
        Node.KillTweens(complete: true);
        Node.PunchScale(Node.LocalScale * 0.1f, 0.2f);
    }

    public void OnClick()
    {
        if (TappedTile.InArena)
            OpenArenaPopup();
        else if (!IsVisible)
            Open(SameKingdomAsCurrentUser ? Constants.MODAL_MAP_EXPLORE : Constants.MODAL_MAP_TELEPORT);
        else if (CacheResource is VillageCacheResource)
            CollectVillageReward();
        else if (_isLandmark)
            OpenOlder(GameManager.Instance.uiModals.landmarkTileModal);
        else if (attachedMonster != null)
            MonstersManager.Instance.OnMonsterClick(attachedMonster);
        else if (_popup != "")
            Open(_popup);
    }

    private void ClearView()
    {
        attachedMonster = null;
        (IsEmpty, _isLandmark, CacheResource, localizedName, _popup) = (false, false, null, "", "");
        ShowUI(false);
        foreach (var asset in usedAssets)
            asset.Repool();
        usedAssets.Clear();
        ClearPictures();
        setTileCollider(TileType.Terrain);
    }

    private bool HasCastleAt(Vector2 step) =>
        MapController.Instance.GetWorldTile(gridPosition + step)?.CacheResource is CastleCacheResource;

    private void Open(string popup)
    {
        (modalButton.IsScreenManagerModal, modalButton.ScreenManagerModalName) = (true, popup);
        modalButton.OnClick();
    }

    // The older popups are those that know the arena.
    private void OpenArenaPopup()
    {
        var modals = GameManager.Instance.uiModals;
        OpenOlder(
            CacheResource switch
            {
                CastleCacheResource => modals.kingdomTileDetails,
                GatherPointCacheResource or GatheringCacheResource => modals.battleRoyaleGatherTileDetails,
                _ => modals.terrainTileDetails,
            }
        );
    }

    private void OpenOlder(View popup)
    {
        (modalButton.IsScreenManagerModal, modalButton.delayModal, modalButton.darkOverlay) = (false, 0, true);
        modalButton.view = popup;
        modalButton.OnClick();
    }

    private void RegisterWithManagers()
    {
        PathfindingManager.Instance.RegisterWorldTile(this);
        MonstersManager.Instance.RegisterWorldTile(this);
    }

    // Under the fog every tile can be explored.
    private void setTileCollider(TileType type)
    {
        _type = type;
        _collider.Enabled = type != TileType.Landmark || !IsVisible;
    }
}
