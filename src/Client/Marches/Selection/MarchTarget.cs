namespace tovo.Marches;

/// <summary>
/// The place that an order is for, and what stands there. A screen takes it as it opens and passes it on, since the map's
/// tile comes to show another place when the map moves.
/// </summary>
public readonly record struct MarchTarget(Vector2 Position, MapCacheResource? Record = null)
{
    /// <summary>Null once the tile that was tapped last has left the map's view.</summary>
    public static MarchTarget? Tapped =>
        GameManager.Instance.activeKingdomTile is { } tile ? new(tile.GetGridPosition, tile.CacheResource) : null;

    /// <summary>A place known by its position alone.</summary>
    public static MarchTarget At(Vector2 position) => new MarchTarget(position).Latest;

    /// <summary>With what stands there by now. A place that the map does not watch any more stays as it was.</summary>
    public MarchTarget Latest =>
        CellSubscriptionManager.HasInstance && CellSubscriptionManager.Instance.Knows(Position)
            ? this with
            {
                Record =
                    CellSubscriptionManager.Instance.GetMapCacheResourceForPosition(Position)
                    ?? MapCacheResource.Ground(Position),
            }
            : this;

    /// <summary>What a march does there, unless its opener says otherwise.</summary>
    public March.Type Errand =>
        Record switch
        {
            MonsterCacheResource => March.Type.AttackMonster,
            BuildingCacheResource { AllianceID: > 0 } building
                when building.AllianceID == Game.Instance.User.AllianceId => March.Type.Reinforce,
            GatherPointCacheResource { OwnerName: "" } or RuneCacheResource => March.Type.Gather,
            BuildingCacheResource or GatherPointCacheResource or GatheringCacheResource => March.Type.Attack,
            _ => March.Type.None,
        };

    /// <summary>The load that one unit of its resource takes up.</summary>
    public int LoadPerUnit =>
        Record?.MapResourceType == MapCacheResource.ResourceType.GOLD_KVK
            ? (int)Constants.GOLD_TILE_RESOURCE_MODIFIER
            : 1;
}
