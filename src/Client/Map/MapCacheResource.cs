/// <summary>What stands on one tile of the world map.</summary>
public partial class MapCacheResource
{
    public enum ResourceType
    {
        EMPTY,
        STONE,
        WOOD,
        IRON,
        FOOD,
        SILVER,
        GOLD_KVK,
        ARENA,
    }
}
