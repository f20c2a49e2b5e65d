namespace tovo.Map;

// Most tiles are bare ground, so everything but the masks is built when it is first needed.
public sealed partial class WorldTile
{
    private const float ShieldWidth = 6.6f;
    private const float GroundUnderDome = 1.64f;
    private const float FlagWidth = 0.85f;
    private const float FadeSeconds = 0.5f;

    /// <summary>From the middle of the tile down to that of its name, and from its roof up.</summary>
    private const float PlateDrop = 1.4f;
    private const float PlateGap = 0.3f;

    private static readonly Vector3 GiftAt = new(0, 1.75f, 0);
    private static readonly Vector3 BattlePlateAt = new(0, -0.5f, 0);
    private static readonly Vector3 FlagAt = new(1.6f, 0, 0);

    private BoxCollider _collider = null!;
    private MapObjectCollisionHelper collisionHelper = null!;
    private Quad? _building;
    private Quad? _shield;
    private Quad? _flag;
    private UIWorldTileIdlePlate? _idlePlate;
    private UIWorldTileBattlePlate? _battlePlate;
    private UIWorldTileGiftHolder? _giftHolder;
    private Node? fireEffect;
    private Node? smokeEffect;

    public Quad TileRenderer => _building ??= Picture("Building", MapLayers.Objects);

    /// <summary>Opens the popup that the last tap opened.</summary>
    public UIModalButton modalButton => field ??= new Node("Popup", Node) { Active = false }.Add<UIModalButton>();
    public UIWorldTileIdlePlate uiIdlePlate =>
        _idlePlate ??= MapPlate.Add<UIWorldTileIdlePlate>(Upright, -Vector3.UnitY * PlateDrop, MapLayers.Names);
    public UIWorldTileBattlePlate uiBattlePlate =>
        _battlePlate ??= MapPlate.Add<UIWorldTileBattlePlate>(Upright, BattlePlateAt);
    public UIWorldTileGiftHolder villageGiftHolder =>
        _giftHolder ??= MapPlate.Add<UIWorldTileGiftHolder>(Upright, GiftAt);
    public bool HasShield => _shield is { Node.Active: true };

    private static Pool Effects => Pool.Named("Particles");

    private ShowCollectRewardAmount _showCollectAmount =>
        field ??= MapPlate.Add<ShowCollectRewardAmount>(Upright, Vector3.Zero);

    /// <summary>Faces the camera, and measures in world units.</summary>
    private Node Upright =>
        field ??= new Node("Upright", Node)
        {
            LocalScale = Vector3.One / Node.LocalScale,
            Rotation = Rotations.Euler(MapScene.CameraAngles),
        };

    protected override void OnAttached()
    {
        (Node.Tag, Node.Layer) = (Constants.TAG_KINGDOM_TILE, Constants.ZoomLevel1MapLayer);
        (Node.LocalScale, Node.LocalEulerAngles) = (MapHelper.TileSize, Constants.TILE_ROTATION);
        _collider = Node.Add<BoxCollider>();
        TakeGround();
        collisionHelper = Node.Add<MapObjectCollisionHelper>();
        collisionHelper.onRegister += _ => OnCollsionEvent();
        collisionHelper.onUnregister += _ => OnCollsionEvent();
        bottomLeftFogOfWarMask = Mask(-0.5f);
        bottomRightFogOfWarMask = Mask(0.5f);
    }

    // Level with the tile rather than below it, so that they uncover the picture which stands there.
    private TileFogMask Mask(float tilesEast)
    {
        var offset = MapHelper.GridToWorld(tilesEast, 0.1f) / MapHelper.TileSize;
        var local = Vector3.Transform(offset, Quaternion.Inverse(Node.LocalRotation));
        return new Node("Fog Mask", Node) { LocalPosition = local }.Add<TileFogMask>();
    }

    private Quad Picture(string name, int layer) => new Node(name, Upright).Add(new Quad { SortingLayer = layer });

    /// <summary>Has a copy of what stood here fade, since the tile is bare ground by now, or soon shows another place.</summary>
    private void FadeAway(Sprite picture)
    {
        var copy = new Node("Gone", Node.Parent)
        {
            Position = TileRenderer.Node.Position,
            Rotation = TileRenderer.Node.Rotation,
        }.Add(
            new Quad
            {
                Sprite = picture,
                Size = TileRenderer.Size,
                Pivot = TileRenderer.Pivot,
                SortingLayer = TileRenderer.SortingLayer,
            }
        );
        Tween
            .Over(FadeSeconds, progress => copy.Color = Color.White.WithAlpha(1 - progress))
            .SetTarget(copy.Node)
            .OnComplete(copy.Node.Destroy);
    }

    private void ShowShield(float scale)
    {
        _shield ??= Picture("Shield", MapLayers.Objects).Do(dome => dome.Order = 1);
        (_shield.Sprite, _shield.Pivot) = (Sprites.Get("map_shield"), new Vector2(0.5f, 0.36f));
        _shield.Size = new Vector2(ShieldWidth * scale);
        _shield.SetActive(true);
        TakeGround(GroundUnderDome * scale, towardsNorth: 0.115f);
    }

    /// <summary>A click on it selects the tile, unless something else shows there.</summary>
    /// <param name="side">In tiles. Of more than one the neighbours give way, as under a dome.</param>
    /// <param name="towardsNorth">Along both sides.</param>
    private void TakeGround(float side = 1, float towardsNorth = 0) =>
        (_collider.Center, _collider.Size) = (new(towardsNorth, towardsNorth, 0), new(side, side, 0.1f * side));

    private void ShowFlag(string countryCode)
    {
        if (!CountryFlags.TryGetHoisted(countryCode, out var flag))
            return;
        _flag ??= Picture("Flag", MapLayers.Effects);
        (_flag.Sprite, _flag.Size, _flag.Node.LocalPosition) = (flag, flag.Size / flag.Size.X * FlagWidth, FlagAt);
        _flag.SetActive(true);
    }

    private void ClearPictures()
    {
        _building?.Sprite = null;
        _shield?.SetActive(false);
        TakeGround();
        _flag?.SetActive(false);
        _giftHolder?.SetActive(false);
        if (fireEffect != null)
            Effects.Despawn(fireEffect);
        if (smokeEffect != null)
            Effects.Despawn(smokeEffect);
        fireEffect = smokeEffect = null;
    }
}
