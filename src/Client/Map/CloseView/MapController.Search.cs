/*
 * Searches the cached records by kind, level and kingdom. GetAllResourcesOfType filters with
 * IsOfKind and sorts by distance; GetNearestResourceOfType takes the first of that list.
 */
using static MapCacheResource;

namespace tovo.Map;

public sealed partial class MapController
{
    /// <summary>The known records of a kind outside the fog, nearest to the castle first; null when there are none.</summary>
    /// <param name="level">0 for any.</param>
    /// <param name="kingdomId">A real id; 0 or less for any.</param>
    public List<MapCacheResource>? GetAllResourcesOfType(MapResourceType resourceType, int level, int kingdomId)
    {
        List<MapCacheResource> found =
        [
            .. from record in Cache.cachedResources
            where IsOfKind(record, resourceType)
            where level <= 0 || record.Level == level
            where kingdomId <= 0 || KingdomsHandler.GetRealKingdomId(record.GridPosition) == kingdomId
            where record.IsVisible
            orderby record.DistanceToPlayer
            select record,
        ];
        // Never an empty list, so that GetNearestResourceOfType can take element 0 without a check
        // of the count.
        return found.Count > 0 ? found : null;
    }

    /// <summary>
    /// The kingdom id of -1 searches all kingdoms, and the ?. passes on null when nothing was
    /// found.
    /// </summary>
    public MapCacheResource? GetNearestResourceOfType(MapResourceType resourceType, int level) =>
        GetAllResourcesOfType(resourceType, level, -1)?[0];

    /// <summary>
    /// Stone, wood, iron, food and silver need a gather point, while gold matches on the resource
    /// type of whatever record carries it. A kind without an arm matches nothing, so its search
    /// gives null.
    /// </summary>
    private static bool IsOfKind(MapCacheResource record, MapResourceType kind) =>
        (kind, record) switch
        {
            (MapResourceType.Monster, MonsterCacheResource) => true,
            (MapResourceType.MonsterFort, MonsterFortCacheResource) => true,
            (MapResourceType.GoldKvK, { MapResourceType: ResourceType.GOLD_KVK }) => true,
            (MapResourceType.Stone, GatherPointCacheResource { MapResourceType: ResourceType.STONE }) => true,
            (MapResourceType.Wood, GatherPointCacheResource { MapResourceType: ResourceType.WOOD }) => true,
            (MapResourceType.Iron, GatherPointCacheResource { MapResourceType: ResourceType.IRON }) => true,
            (MapResourceType.Food, GatherPointCacheResource { MapResourceType: ResourceType.FOOD }) => true,
            (MapResourceType.Silver, GatherPointCacheResource { MapResourceType: ResourceType.SILVER }) => true,
            _ => false,
        };
}
