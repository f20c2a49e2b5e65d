// What nothing calls now.
public partial class GatherPointCacheResource
{
    /// <summary>
    /// Fills an existing record in place, so whoever holds it sees the new values; a null items is
    /// accepted and assigned unchecked.
    /// </summary>
    public void SetGatherPointCacheResource(
        int level,
        Vector2 gridPosition,
        Vector2 cell,
        int quantity,
        ResourceType resourceType,
        JsonArray? items
    )
    {
        (Level, GridPosition, Cell) = (level, gridPosition, cell);
        (ResourceQuantity, MapResourceType, Items) = (quantity, resourceType, items);
    }
}
