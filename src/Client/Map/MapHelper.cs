namespace tovo.Map;

/// <summary>
/// The units of the world map. Tiles group into cells (the server's zones) of 8 x 8, and cells into super zones of 8 x 8.
/// </summary>
public static partial class MapHelper
{
    public const int KingdomsWidth = KingdomsHandler.KingdomWidth;
    public const int KingdomsHeight = KingdomsHandler.KingdomHeight;
    public const int KingdomsOnX = KingdomsHandler.KingdomsOnX;
    public const int MapWidth = KingdomsWidth * KingdomsOnX;
    public const int CellSizeX = 8;
    public const int CellSizeY = 8;
    public const int ZoneMaxColumnInKingdom = KingdomsWidth / CellSizeX;
    public const int ZoneMaxColumn = ZoneMaxColumnInKingdom * KingdomsOnX;
    public const int SuperZoneMaxColumnInKingdom = ZoneMaxColumnInKingdom / SuperZoneSize;
    public const int SuperZoneMaxColumn = SuperZoneMaxColumnInKingdom * KingdomsOnX;

    /// <summary>In tiles: empty ground nearer than this to a wonder is kept clear.</summary>
    public const int ClearZoneNearMiniWonder = 5;

    /// <summary>In tiles: how far round itself the player's march lifts the fog.</summary>
    public const int MarchFOWRadius = 1;
    public const float TileMultiplier = 0.70710677f;
    private const int SuperZoneSize = 8;

    /// <summary>A tile's own centre must not fall a rounding error short of the tile.</summary>
    private const float RoundingSlack = 0.005f;

    public static readonly Vector3 TileSize = new(3);

    public static Vector2 CellSize => new(CellSizeX, CellSizeY);

    public static Vector2 GetGridPosition(uint tileId) => new(tileId % MapWidth, tileId / MapWidth);

    public static Vector3 GridToWorld(float x, float y) =>
        new Vector3(x * TileSize.X, 0, y * TileSize.Y) * TileMultiplier;

    public static Vector3 GridToWorld(Vector2 coord) => GridToWorld(coord.X, coord.Y);

    public static Vector2 WorldToGridF(Vector3 worldPos) =>
        new Vector2(worldPos.X, worldPos.Z) / (TileSize.AsVector2() * TileMultiplier);

    public static Vector2 WorldToGrid(Vector3 worldPos) => WholeTiles(WorldToGridF(worldPos));

    /// <summary>Truncates towards zero.</summary>
    public static Vector2 WholeTiles(Vector2 gridPosition) =>
        Vector2.Truncate(gridPosition + Vector2.CopySign(new Vector2(RoundingSlack), gridPosition));

    public static Vector2 GridToCell(Vector2 gridPosition) =>
        new(MathF.Floor(gridPosition.X / CellSizeX), MathF.Floor(gridPosition.Y / CellSizeY));

    public static int GetCellId(Vector2 cell) => (int)cell.X + (int)(ZoneMaxColumn * cell.Y);

    public static Vector2 GetZoneCoordsFromZoneId(int zoneId) => new(zoneId % ZoneMaxColumn, zoneId / ZoneMaxColumn);

    /// <summary>The zone's lower-left tile.</summary>
    public static Vector2 GetZoneOriginFromZoneId(int zoneId) => GetZoneCoordsFromZoneId(zoneId) * CellSize;

    /// <summary>The tile's bit in its cell's fog mask.</summary>
    public static int GetFogSquareIndex(Vector2 squarePos) =>
        (int)squarePos.X % CellSizeX + CellSizeX * ((int)squarePos.Y % CellSizeY);
}
