/*
 * Maps between three ways to name a tile: a world grid position, a kingdom number with a position
 * inside that kingdom, and a single integer. Kingdoms lie in rows of 32, so real ids follow from
 * arithmetic alone, while display ids and names need the shared list. Constructing a handler fills
 * that list for the static methods. Until then, or for a kingdom not listed, real ids stand in for
 * display ids and names.
 */
using System.Globalization;

/// <summary>
/// Converts between world grid positions and what players see: a kingdom number and a position inside that kingdom.
/// The kingdom list is shared, and each new handler replaces it.
/// </summary>
public class KingdomsHandler
{
    public const int KingdomWidth = 512;
    public const int KingdomHeight = 1024;
    public const int KingdomsOnX = 32;
    public const int KingdomsOnY = 16;
    /// <summary>
    /// 16384 tiles, the length of one row in the single-integer form; both directions of that
    /// conversion must use the same value.
    /// </summary>
    private const int WorldWidth = KingdomWidth * KingdomsOnX;

    private static List<KingdomData> kingdoms = [];

    /// <summary>
    /// The member keys are the real ids and must be whole numbers, or parsing throws and the old
    /// list stays.
    /// </summary>
    public KingdomsHandler(JsonNode? kingdomsJson) =>
        kingdoms = [
            .. kingdomsJson
                .Members()
                .Select(kingdom => new KingdomData(
                    int.Parse(kingdom.Key, CultureInfo.InvariantCulture),
                    kingdom.Value.Int("displayedId"),
                    kingdom.Value.Text("name")
                )),
        ];

    /// <summary>
    /// Counts whole kingdoms across and down: (1100, 2100) is column 2, row 2, so 2 + 32 * 2 = 66.
    /// </summary>
    public static int GetRealKingdomId(Vector2 gridPosition) =>
        (int)(gridPosition.X / KingdomWidth) + KingdomsOnX * (int)(gridPosition.Y / KingdomHeight);

    /// <summary>-1 when no kingdom is shown under that number.</summary>
    public static int GetRealKingdomId(int displayKingdomId)
    {
        // In this mode the number is already the real id, and the list is not consulted.
        if (GameManager.gameType == GameType.BattleRoyale)
            return displayKingdomId;
        if (FindByDisplayId(displayKingdomId) is { } kingdom)
            return kingdom.RealKingdomID;
        Log.Warning("kingdom not found : {Kingdom}", displayKingdomId);
        return -1;
    }

    /// <summary>
    /// An unlisted kingdom shows its real id, so the result does not prove that the kingdom exists;
    /// IsKingdomDefined tells that.
    /// </summary>
    public static int GetDisplayKingdomId(int realKingdomId) => Find(realKingdomId)?.DisplayKingdomID ?? realKingdomId;

    public static int GetDisplayKingdomId(Vector2 gridPosition) => GetDisplayKingdomId(GetRealKingdomId(gridPosition));

    public static string GetDisplayKingdomName(int realKingdomId) => Find(realKingdomId)?.Name ?? $"{realKingdomId}";

    public static string GetDisplayKingdomName(Vector2 gridPosition) =>
        GetDisplayKingdomName(GetRealKingdomId(gridPosition));

    public static bool IsKingdomDefined(int realKingdomId) => Find(realKingdomId) != null;

    public static bool IsKingdomDefined(Vector2 gridPosition) => IsKingdomDefined(GetRealKingdomId(gridPosition));

    public static bool IsKingdomDefinedUsingDisplayKingdomId(int displayKingdomId) =>
        FindByDisplayId(displayKingdomId) != null;

    /// <summary>
    /// The remainder is the position inside the kingdom: (1100, 2100) gives (76, 52).
    /// </summary>
    public static Vector2 GetDisplayGridPosition(Vector2 gridPosition) =>
        new(gridPosition.X % KingdomWidth, gridPosition.Y % KingdomHeight);

    public static Vector2 GetKingdomDisplayGridPosition(Vector2 gridPosition) => GetDisplayGridPosition(gridPosition);

    /// <summary>
    /// A negative id, such as the -1 of a failed lookup, gives the world's origin, so callers can't
    /// tell it from a real position at (0, 0).
    /// </summary>
    public static Vector2 GetGridPositionFromRealKingdom(int displayX, int displayY, int realK) =>
        realK < 0 ? Vector2.Zero : ArenaGetGridPosition(displayX, displayY, realK);

    /// <summary>
    /// Undoes the split into kingdom and position: (76, 52) in kingdom 66 is 76 + 512 * 2 and 52 +
    /// 1024 * 2, so (1100, 2100). It does not check the id, which must not be negative.
    /// </summary>
    public static Vector2 ArenaGetGridPosition(int displayX, int displayY, int realKingdomId) =>
        new(
            displayX + KingdomWidth * (realKingdomId % KingdomsOnX),
            displayY + KingdomHeight * (realKingdomId / KingdomsOnX)
        );

    public static Vector2 GetGridPosition(int displayX, int displayY, int displayK) =>
        GetGridPositionFromRealKingdom(displayX, displayY, GetRealKingdomId(displayK));

    /// <summary>
    /// Z carries the display id, in the layout that GetDisplayCoordinatesWithKingdomVector returns.
    /// </summary>
    public static Vector2 GetGridPosition(Vector3 kingdomPos) =>
        GetGridPosition((int)kingdomPos.X, (int)kingdomPos.Y, (int)kingdomPos.Z);

    /// <summary>
    /// Row by row: (1100, 2100) gives 1100 + 16384 * 2100 = 34407500. Fractions are cut off first,
    /// and the largest tile of the world still fits an int.
    /// </summary>
    public static int GetGridPositionAsInt(Vector2 gridPosition) =>
        (int)gridPosition.X + WorldWidth * (int)gridPosition.Y;

    /// <summary>
    /// Integer remainder and division recover column and row, so 34407500 gives (1100, 2100) again.
    /// </summary>
    public static Vector2 GetGridPostionAsVector2(int gridPosition) =>
        new(gridPosition % WorldWidth, gridPosition / WorldWidth);

    /// <summary>
    /// Only a kingdom's first column and first row count: X 512 is on the border, X 511 is not.
    /// </summary>
    public static bool IsOnKingdomBorder(Vector2 gridPosition) =>
        GetDisplayGridPosition(gridPosition) is { X: 0 } or { Y: 0 };

    public static Vector3 GetDisplayCoordinatesWithKingdomVector(Vector2 gridCoordinates) =>
        new(GetDisplayGridPosition(gridCoordinates), GetDisplayKingdomId(gridCoordinates));

    public static string GetDisplayCoordinatesWithKingdomString(Vector2 gridCoordinates) =>
        Format("[F:{2}  X:{0}  Y:{1}]", gridCoordinates);

    public static string GetDisplayCoordinatesString(Vector2 gridCoordinates) =>
        Format("[X:{0}  Y:{1}]", gridCoordinates);

    public static string GetArenaDisplayCoordinates(Vector2 gridCoordinates) =>
        Format("[X:{0} Y:{1}]", gridCoordinates);

    /// <summary>The token that chat turns into a link to the tile.</summary>
    public static string Get3DCoordinatesForChat(Vector2 gridCoordinates) => Format("~#{2}:{0}:{1}~", gridCoordinates);

    public static string GetDisplayCoordinatesWithKingdomStringLoc(Vector2 gridCoordinates)
    {
        var shown = GetDisplayCoordinatesWithKingdomVector(gridCoordinates);
        return Localization.Get(
            "KingdomCoordinateDisplay",
            ("KINGDOM_NUMBER", (int)shown.Z),
            ("X_COORD", (int)shown.X),
            ("Y_COORD", (int)shown.Y)
        );
    }

    public static string GetDisplayCoordinatesFrom1D(int gridPosition) =>
        GetDisplayCoordinatesWithKingdomString(GetGridPostionAsVector2(gridPosition));

    /// <summary>
    /// Placeholders are 0 for X, 1 for Y and 2 for the display kingdom; a format may leave some
    /// out. The invariant culture keeps the digits the same on every device.
    /// </summary>
    private static string Format(string format, Vector2 gridPosition)
    {
        var shown = GetDisplayCoordinatesWithKingdomVector(gridPosition);
        return string.Format(CultureInfo.InvariantCulture, format, shown.X, shown.Y, shown.Z);
    }

    /// <summary>
    /// Gives the first match, or null when the kingdom is not listed.
    /// </summary>
    private static KingdomData? Find(int realId) => kingdoms.Find(kingdom => kingdom.RealKingdomID == realId);

    private static KingdomData? FindByDisplayId(int displayId) =>
        kingdoms.Find(kingdom => kingdom.DisplayKingdomID == displayId);
}
