namespace tovo.Marches;

/// <summary>The tile that was tapped last, as it stood when a troop selection opened.</summary>
public readonly record struct MarchTarget(Vector2 Position, MapCacheResource? Record)
{
    public static MarchTarget Tapped =>
        GameManager.Instance.activeKingdomTile is { } tile ? new(tile.GetGridPosition, tile.CacheResource) : default;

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
