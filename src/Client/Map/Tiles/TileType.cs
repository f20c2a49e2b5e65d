/*
 * Classifies what stands on a tile; 0, the default, is no member.
 */
namespace tovo.Map;

public enum TileType
{
    Terrain = 1,
    Resource,
    Castle,
    Monster,
    Landmark,
    Wonder,
    WonderForest,
    MonsterFort,
}
