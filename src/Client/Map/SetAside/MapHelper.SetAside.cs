/*
 * Adds row counts per kingdom and shortcuts between map units.
 */
namespace tovo.Map;

// What nothing calls now.
public static partial class MapHelper
{
    public const int KingdomsOnY = KingdomsHandler.KingdomsOnY;
    public const int SuperZoneMaxRowInKingdom = ZoneMaxRowInKingdom / SuperZoneSize;
    public const int ZoneMaxRowInKingdom = KingdomsHeight / CellSizeY;

    /// <summary>
    /// Counts row by row inside the super zone: were SuperZoneSize 4, column 5 and row 2 would give
    /// 1 + 4 * 2 = 9.
    /// </summary>
    public static int GetZoneIndexInSuperZone(int zoneId) =>
        zoneId % ZoneMaxColumn % SuperZoneSize + SuperZoneSize * (zoneId / ZoneMaxColumn % SuperZoneSize);

    public static Vector2 GridToCell(int x, int y) => GridToCell(new Vector2(x, y));
}
