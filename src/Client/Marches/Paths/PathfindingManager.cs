namespace tovo.Marches;

/// <summary>Knows the tiles on which something solid stands, and bends the marches' paths round them.</summary>
public sealed partial class PathfindingManager : Singleton<PathfindingManager>
{
    // In tile radii.
    private const float castleRadius = 1.3f;
    private const float gatherPointRadius = 1;
    private const float wonderRadius = 2;

    private readonly List<WorldTile> activeObstacles = [];
    private readonly List<(float Distance, int Index)> _byDistance = [];

    /// <summary>An obstacle has appeared since the marches last moved.</summary>
    public bool IsDirty { get; set; }

    public static float WorldTileRadius => GridHelperClass.Instance.TileSize.Y / 2;

    /// <summary>Gives the tile's circle the radius of what now stands on it.</summary>
    public void RegisterWorldTile(WorldTile? tile)
    {
        if (tile == null || !IsObstacle(tile))
        {
            UnregisterWorldTile(tile);
            return;
        }
        IsDirty = true;
        if (!activeObstacles.Contains(tile))
            activeObstacles.Add(tile);
        tile.CollisionHelper.Radius =
            RadiusFactor(tile) * WorldTileRadius * GridHelperClass.Instance.worldTileSpritesScaleFactor;
    }

    public void UnregisterWorldTile(WorldTile? tile)
    {
        if (tile == null)
            return;
        tile.CollisionHelper.Radius = 0;
        activeObstacles.Remove(tile);
    }

    /// <summary>The piece, bent round each obstacle that it meets, nearest first, by a walker of that radius.</summary>
    public List<PathSegment> GetPath(PathSegment piece, float colliderRadius)
    {
        _byDistance.Clear();
        for (var i = 0; i < activeObstacles.Count; i++)
            _byDistance.Add((Vector3.DistanceSquared(activeObstacles[i].Node.LocalPosition, piece.startPosition), i));
        _byDistance.Sort();

        List<PathSegment> path = [piece];
        foreach (var (_, index) in _byDistance)
        {
            var tile = activeObstacles[index];
            PathBend.Avoid(path, tile.Node.LocalPosition, tile.CollisionHelper.Radius, colliderRadius);
        }
        return path;
    }

    private static bool IsObstacle(WorldTile tile) => RadiusFactor(tile) > 0;

    private static float RadiusFactor(WorldTile tile) =>
        tile.CacheResource switch
        {
            WonderCacheResource => wonderRadius,
            CastleCacheResource or MonsterFortCacheResource => castleRadius,
            GatheringCacheResource or GatherPointCacheResource or RuneCacheResource => gatherPointRadius,
            _ => 0,
        };
}
