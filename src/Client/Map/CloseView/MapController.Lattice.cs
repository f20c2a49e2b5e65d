/*
 * Keeps a window of pooled tiles laid out round the middle of the map view, and answers questions
 * about them. UpdateMap runs the cycle: when the map has moved it stores the new middle, lays out
 * tiles if that middle changed, tells listeners and shifts the kingdom borders; then it updates
 * the tiles, moved or not. The lookups, the fog check and the fog updates all read _tiles.
 * LayOutAnew forces a fresh layout by forgetting the last map position.
 */
namespace tovo.Map;

// Tiles are diamonds, so they stand only where x + y is even.
public sealed partial class MapController
{
    /// <summary>Nearer than this to a kingdom's left or bottom edge, the border line stands on that edge.</summary>
    private const int BorderReach = 50;
    private const int FirstMudKind = 11;

    /// <summary>How many tiles away from its own a hole in the fog can end.</summary>
    private const int HoleReach = 2;

    private readonly Dictionary<Vector2, WorldTile> _tiles = [];
    private readonly HashSet<BlockedByMiniWonderCoords> _blockedByMiniWonderTiles = [];
    private Vector3? lastMapPosition;

    public IReadOnlyCollection<WorldTile> usedTiles => _tiles.Values;
    /// <summary>
    /// Rows grow upwards, so the top left has the larger Y: with a reach of (10, 8) round (899,
    /// 600) the corners are (889, 608) and (909, 592).
    /// </summary>
    public Vector2 MapTopLeft => Vector2.Truncate(CurrentGridReferencePoint) + Reach * new Vector2(-1, 1);
    public Vector2 MapBottomRight => Vector2.Truncate(CurrentGridReferencePoint) + Reach * new Vector2(1, -1);

    public required Node horizontalBorder { get; init; }
    public required Node verticalBorder { get; init; }

    /// <summary>Whether all that is in view has been cleared.</summary>
    internal bool IsFogLifted
    {
        get
        {
            // The view is a trapezium, wider at the top.
            var (near, far, middle) = (TileAt(Vector2.Zero), TileAt(Screen.Size), TileAt(Screen.Size / 2).X);
            var (narrow, wide) = (Math.Abs(near.X - middle), Math.Abs(far.X - middle));
            // The first tile that is not laid out stands one further than the last that is.
            var corner = new Vector2(wide, 0) + new Vector2(HoleReach - 1);
            // Fog is looked for only among laid-out tiles, so a view that reaches past them counts
            // as still fogged.
            if (
                !IsGridPositionVisible(new Vector2(middle, near.Y) - corner)
                || !IsGridPositionVisible(new Vector2(middle, far.Y) + corner)
            )
                return false;
            var (low, high) = (near.Y - HoleReach, far.Y + HoleReach);
            foreach (var (position, tile) in _tiles)
            {
                if (tile.IsCleared || position.Y < low || position.Y > high)
                    continue;
                // The half-width grows row by row: with 6 at the bottom and 10 at the top, the
                // halfway row gives 8, and uncleared tiles less than 12 columns from the middle
                // count.
                var half = float.Lerp(narrow, wide, (position.Y - low) / (high - low));
                if (Math.Abs(position.X - middle) < half + 2 * HoleReach)
                    return false;
            }
            return true;
        }
    }

    private static Vector2 Reach => Vector2.Truncate(Grid.GridBufferSize / 2);

    /// <summary>From 1 to 100, and the same on every device and in every kingdom.</summary>
    public static int GetSeed(Vector2 gridPos)
    {
        var (x, y) = (gridPos.X % MapHelper.KingdomsWidth, gridPos.Y % MapHelper.KingdomsHeight);
        var (p, q) = (x * MathF.Cos(x), y * MathF.Sin(y));
        // Row 0 makes q zero, so 1 divides instead. The remainder by 40 holds the product under
        // 9374 either way, and the last remainder plus 1 brings it to 1 to 100; tile (0, 0) gets
        // 1.
        return (int)Math.Abs(p / (q == 0 ? 1 : q) * 91843.68f % 40 * 234.34f) % 100 + 1;
    }

    /// <summary>What decorates empty ground: 0 for nothing, 1 to 9 a forest, 11 to 13 a mud patch.</summary>
    public static int GetSpriteTileType(Vector2 gridPos) =>
        GetSeed(gridPos) switch
        {
            < 45 => 0,
            < 50 => FirstMudKind + 1,
            < 55 => FirstMudKind + 2,
            var seed => Math.Min((seed - 50) / 5, MapObjectReferences.ForestKinds),
        };

    /// <summary>
    /// Judged by the laid-out area, not the screen; a position with an odd x + y passes too, though
    /// no tile stands there.
    /// </summary>
    public bool IsGridPositionVisible(Vector2 gridPos) =>
        Rect.FromCorners(MapTopLeft, MapBottomRight).Contains(gridPos);

    public WorldTile? GetWorldTile(Vector2 coords) => _tiles.GetValueOrDefault(coords);

    public WorldTile? GetWorldTileByID(ulong ID) => usedTiles.FirstOrDefault(tile => tile.CacheResource?.ID == ID);

    public WorldTile? GetWorldTileByTypeAndObjectID(Type type, ulong ID) =>
        usedTiles.FirstOrDefault(tile =>
            tile.CacheResource is { } record && record.GetType() == type && record.IsSameObject(ID)
        );

    public void UpdateSortingLayers()
    {
        foreach (var tile in _tiles.Values)
            tile.DoUpdate();
    }

    public void AddTileNearMiniWonder(Vector2 miniWonderCoords, Vector2 tileCoords)
    {
        // Noted even when the tile is not laid out, so that IsNearMiniWonder can answer for it
        // later.
        _blockedByMiniWonderTiles.Add(new(miniWonderCoords, tileCoords));
        if (GetWorldTile(tileCoords) is { IsEmpty: true } tile)
            tile.SetAsTileNearWonder(tileCoords);
    }

    public void OnRepoolMiniWonder(Vector2 miniWonderCoords) =>
        _blockedByMiniWonderTiles.RemoveWhere(blocked => blocked._miniWonderGridPosition == miniWonderCoords);

    public bool IsNearMiniWonder(Vector2 gridPos)
    {
        foreach (var blocked in _blockedByMiniWonderTiles)
            if (blocked._tileGridPosition == gridPos)
                return true;
        return false;
    }

    /// <summary>
    /// Forest kinds count from 1, as 0 means nothing: seed 55 gives kind 1 and group 0, seed 47
    /// gives kind 12 and patch 1.
    /// </summary>
    internal static IPoolable? SpawnDecoration(Vector2 gridPos) =>
        GetSpriteTileType(gridPos) switch
        {
            0 => null,
            >= FirstMudKind and var kind => MapObjectReferences.Instance._mudPatches[kind - FirstMudKind].Spawn(),
            var kind => MapObjectReferences.Instance._forestGroups[kind - 1].Spawn(),
        };

    /// <summary>
    /// Position less inKingdom is the kingdom's near edge. With a size of 900, 930 (30 in) gives
    /// 900, and 970 (70 in) gives the far edge, 1800.
    /// </summary>
    private static float BorderAt(float position, float inKingdom, int kingdomSize) =>
        position - inKingdom + (inKingdom >= BorderReach ? kingdomSize : 0);

    /// <summary>
    /// The ray through the point must meet the ground, or Value throws.
    /// </summary>
    private Vector2 TileAt(Vector2 screenPoint) =>
        Grid.WorldToGridF(mapParent.WorldToLocal(mapCamera.ScreenToRay(screenPoint).AtHeight()!.Value));

    private void LayOutAnew() => lastMapPosition = null;

    private void UpdateMap(Vector2 gridPosition)
    {
        if (mapParent.LocalPosition != lastMapPosition)
        {
            // Compared before the next line overwrites both fields; the layout then reads the new
            // middle through MapTopLeft and MapBottomRight.
            var isLaidOut = lastMapPosition != null && gridPosition == CurrentGridReferencePoint;
            (lastMapPosition, CurrentGridReferencePoint) = (mapParent.LocalPosition, gridPosition);
            if (!isLaidOut)
                LayOutTiles(MapTopLeft, MapBottomRight);
            OnUpdateMap?.Invoke(gridPosition);
            UpdateBorders(gridPosition);
        }
        UpdateSortingLayers();
    }

    private void LayOutTiles(Vector2 topLeft, Vector2 bottomRight)
    {
        // A Dictionary allows Remove while it is enumerated, but not adding, so new tiles wait for
        // the second loop.
        foreach (var (position, tile) in _tiles)
            if (position.OutsideBounds(topLeft, bottomRight) && _tiles.Remove(position))
                tile.Repool();

        // The parity bit moves the start to a column with an even sum: left 889 in row 592 is odd,
        // so that row starts at 890.
        var left = (int)topLeft.X;
        for (var row = (int)bottomRight.Y; row <= topLeft.Y; row++)
        for (var column = left + ((left + row) & 1); column <= bottomRight.X; column += 2)
            if (!_tiles.ContainsKey(new Vector2(column, row)))
                SetupTile(new Vector2(column, row));
    }

    private void SetupTile(Vector2 position)
    {
        var cached = CellSubscriptionManager.HasInstance
            ? CellSubscriptionManager.Instance.GetMapCacheResourceForPosition(position)
            : null;
        var tile = _tiles[position] = MapObjectReferences.Instance._worldTile.Spawn();
        tile.Set(mapParent, position, Grid.GridToWorld(position), cached ?? MapCacheResource.Ground(position));
    }

    private void RepoolTiles()
    {
        foreach (var tile in _tiles.Values)
            tile.Repool();
        // Pooled tiles must not stay listed, or lookups and updates would still reach them.
        _tiles.Clear();
    }

    private void UpdateBorders(Vector2 gridPosition)
    {
        var inKingdom = KingdomsHandler.GetKingdomDisplayGridPosition(gridPosition);
        horizontalBorder.LocalPosition = verticalBorder.LocalPosition = Grid.GridToWorld(
            BorderAt(gridPosition.X, inKingdom.X, MapHelper.KingdomsWidth),
            BorderAt(gridPosition.Y, inKingdom.Y, MapHelper.KingdomsHeight)
        );
    }

    // One listener for all the tiles: hundreds of their own would be added and removed at every step of a drag.
    private void UpdateFog((int ZoneId, bool RevealedByMarch) change)
    {
        foreach (var tile in _tiles.Values)
            tile.CheckAndUpdateFogOfWar(change.ZoneId, change.RevealedByMarch);
    }
}
