/*
 * Exposes the tile's name and id, and empties it by an update with a ground record.
 */
namespace tovo.Map;

// What nothing calls now.
public sealed partial class WorldTile
{
    public string GetTileDisplayLocalizedNameString => localizedName;
    public ulong Id => ID;

    public void SetAsEmptyTile(Vector2 position) => UpdateTile(MapCacheResource.Ground(position));
}
