namespace tovo.Map;

// Fog is kept per cell: either the cell is wholly cleared, or a mask has one bit for each of its cleared tiles.
public static partial class MapHelper
{
    private const ulong AllSquares = ulong.MaxValue;
    private const int MaxSearchRadius = 63;

    public static Signal<(int ZoneId, bool RevealedByMarch)> OnUpdateFogForZoneIdEvent { get; } = new();
    public static Signal<int> OnUpdateFogForSuperZoneIdEvent { get; } = new();

    public static bool UseFogOfWar
    {
        get => field && GameManager.gameType == GameType.MainGame;
        set;
    }

    /// <summary>The server's table of cleared fog has arrived since the last log-in.</summary>
    public static bool HasFogTable { get; private set; }
    public static HashSet<int> ClearedZones { get; } = [];
    public static Dictionary<int, ulong> ZoneClearedFogSquares { get; } = [];
    public static Dictionary<int, ulong> SuperZonesClearedInfo { get; } = [];

    /// <summary>The villages met so far, by cell id.</summary>
    public static Dictionary<int, List<VillageCacheResource>> Villages { get; } = [];

    public static void ResetData()
    {
        ClearedZones.Clear();
        ZoneClearedFogSquares.Clear();
        SuperZonesClearedInfo.Clear();
        Villages.Clear();
        HasFogTable = false;
    }

    /// <summary>Replaces an older record of the village. False when that very record is listed already.</summary>
    public static bool AddVillage(VillageCacheResource village)
    {
        if (!Villages.TryGetValue(village.CellId, out var villages))
            Villages[village.CellId] = villages = [];
        if (villages.Contains(village))
            return false;
        villages.RemoveAll(older => older.ID == village.ID);
        villages.Add(village);
        return true;
    }

    public static void UpdateVillageCollectStatus(VillageCacheResource village, bool status) =>
        Villages.GetValueOrDefault(village.CellId)?.Find(listed => listed.ID == village.ID)?.SetCollectStatus(status);

    public static void RevealFogZone(int cellId, bool revealedByMarch) =>
        SetFogSquareBit(cellId, AllSquares, revealedByMarch);

    public static void RevealFogSquare(int cellId, int squareId, bool revealedByMarch) =>
        SetFogSquareBit(cellId, 1UL << squareId, revealedByMarch);

    public static void SetFogSquareBit(int cellId, ulong bitToBeSet, bool revealedByMarch)
    {
        if (MergeClearedSquares(cellId, bitToBeSet))
            OnUpdateFogForZoneIdEvent.Fire((cellId, revealedByMarch));
    }

    /// <summary>A bit for each square of the cell.</summary>
    public static ulong ClearedSquares(int cellId) =>
        ClearedZones.Contains(cellId) ? AllSquares : ZoneClearedFogSquares.GetValueOrDefault(cellId);

    /// <summary>True when the square is cleared.</summary>
    public static bool CheckFogOnTileSquare(int cellId, int squareIndex) =>
        (ClearedSquares(cellId) >> squareIndex & 1) != 0;

    public static bool CheckFogOnTileSquare(FogSquareInfo info) => CheckFogOnTileSquare(info.CellId, info.Id);

    /// <summary>True when the tile is cleared.</summary>
    public static bool CheckFogOnGridPosition(Vector2 gridPos) => CheckFogOnTileSquare(FogSquareInfo.At(gridPos));

    public static bool ZoneHasFog(Vector2 cell, int playerRealKingdom) =>
        cell is { X: >= 0 and < ZoneMaxColumn, Y: >= 0 }
        && KingdomsHandler.GetRealKingdomId(cell * CellSize) == playerRealKingdom
        && !ClearedZones.Contains(GetCellId(cell));

    public static bool ZoneHasFullFog(Vector2 cell, int playerRealKingdom) =>
        ZoneHasFog(cell, playerRealKingdom) && !ZoneClearedFogSquares.ContainsKey(GetCellId(cell));

    /// <summary>The id of the nearest cell around the castle that has any fog, or -1.</summary>
    public static int GetNextZoneToClear() => FindNearCastle(ZoneHasFog);

    /// <summary>The id of the nearest cell around the castle that is all fog, or -1.</summary>
    public static int GetFirstZoneFullyConveredByFog() => FindNearCastle(ZoneHasFullFog);

    /// <summary>Takes in the server's table of cleared fog.</summary>
    public static void UpdateFogInformation(JsonNode? node)
    {
        HasFogTable = true;
        foreach (var (key, mask) in node.GetValue("zones").Members())
        {
            var cellId = ConvertJson.ToInt32(key);
            MergeClearedSquares(cellId, mask.AsULong());
            OnUpdateFogForZoneIdEvent.Fire((cellId, false));
        }
        foreach (var (key, mask) in node.GetValue("superZones").Members())
        {
            var id = ConvertJson.ToInt32(key);
            SuperZonesClearedInfo[id] = SuperZonesClearedInfo.GetValueOrDefault(id) | mask.AsULong();
            OnUpdateFogForSuperZoneIdEvent.Fire(id);
            UpdateZonesInSuperZone(id, mask.AsULong());
        }
    }

    /// <summary>Each set bit clears one whole cell of the super zone. Super zones are numbered row by row, like cells.</summary>
    public static void UpdateZonesInSuperZone(int superZoneId, ulong bitToSet)
    {
        var firstCell = new Vector2(superZoneId % SuperZoneMaxColumn, superZoneId / SuperZoneMaxColumn) * SuperZoneSize;
        for (var index = 0; index < SuperZoneSize * SuperZoneSize; index++)
            if ((bitToSet >> index & 1) != 0)
                RevealFogZone(GetCellId(firstCell + new Vector2(index % SuperZoneSize, index / SuperZoneSize)), false);
    }

    private static bool MergeClearedSquares(int cellId, ulong squares)
    {
        if (ClearedZones.Contains(cellId))
            return false;
        var isKnown = ZoneClearedFogSquares.TryGetValue(cellId, out var before);
        var after = before | squares;
        if (after == AllSquares)
        {
            ClearedZones.Add(cellId);
            ZoneClearedFogSquares.Remove(cellId);
        }
        else
            ZoneClearedFogSquares[cellId] = after;
        return !isKnown || after != before;
    }

    private static int FindNearCastle(Func<Vector2, int, bool> test)
    {
        if (Game.Instance.User is not { } user)
            return -1;
        var castle = new Vector2(user.X, user.Y);
        var kingdom = KingdomsHandler.GetRealKingdomId(castle);
        var centre = GridToCell(castle);
        return Enumerable
            .Range(0, MaxSearchRadius + 1)
            .SelectMany(Ring)
            .Select(offset => centre + offset)
            .Where(cell => test(cell, kingdom))
            .Select(GetCellId)
            .FirstOrDefault(-1);
    }

    // Anticlockwise from the lower-right corner.
    private static IEnumerable<Vector2> Ring(int radius)
    {
        var side = Enumerable.Range(-radius, 2 * radius + 1).ToArray();
        return
        [
            .. side.Select(step => new Vector2(radius, step)),
            .. side.Select(step => new Vector2(-step, radius)),
            .. side.Select(step => new Vector2(-radius, -step)),
            .. side.Select(step => new Vector2(step, -radius)),
        ];
    }
}
