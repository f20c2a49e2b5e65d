namespace tovo.Map;

/// <summary>The close view's conversions between tiles and world space, and how many tiles it keeps loaded.</summary>
public sealed partial class GridHelperClass(Camera mapCamera, Node mapContainer) : Singleton<GridHelperClass>
{
    private const int ScreensLoaded = 5;

    private Vector2 _tilesPerUnit;

    /// <summary>The depth in front of the camera at which the screen is measured.</summary>
    public float TargetDistance { get; init; } = 10;
    public Vector3 TileSize { get; init; } = MapHelper.TileSize;
    public float worldTileSpritesScaleFactor { get; init; } = 0.65f;
    public float TileMultiplier { get; } = 0.5f * mapContainer.LocalScale.AsVector2().Length();

    private Vector2 TilesOnScreen
    {
        get
        {
            var tiles = _tilesPerUnit * Screen.Size;
            return new Vector2(MathF.Ceiling(tiles.X), MathF.Ceiling(tiles.Y));
        }
    }

    /// <summary>In tiles: the area kept loaded round the reference point.</summary>
    public Vector2 GridBufferSize => TilesOnScreen * ScreensLoaded;

    public Vector3 GridToWorld(float x, float y) => new Vector3(x * TileSize.X, 0, y * TileSize.Y) * TileMultiplier;

    public Vector3 GridToWorld(Vector2 coord) => GridToWorld(coord.X, coord.Y);

    public Vector2 WorldToGridF(Vector3 worldPos) =>
        new Vector2(worldPos.X, worldPos.Z) / (TileSize.AsVector2() * TileMultiplier);

    public Vector2 WorldToGrid(Vector3 worldPos) => MapHelper.WholeTiles(WorldToGridF(worldPos));

    /// <summary>The top left and the bottom right tile of an area round a tile.</summary>
    internal static (Vector2 TopLeft, Vector2 BottomRight) Corners(Vector2 centre, Vector2 size)
    {
        var half = new Vector2(-size.X, size.Y) / 2;
        return (Vector2.Truncate(centre + half), Vector2.Truncate(centre - half));
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        var corner = new Vector2(-Screen.Width, Screen.Height) / 2;
        var across = mapCamera.ScreenToWorld(corner, TargetDistance) - mapCamera.ScreenToWorld(-corner, TargetDistance);
        _tilesPerUnit = Vector2.Abs(new Vector2(across.X, across.Z)) / TileSize.AsVector2() / Screen.Size;
    }
}
