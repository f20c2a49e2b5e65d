namespace tovo.Map;

// What nothing calls now.
public sealed partial class WorldTile
{
    public void SetAsEmptyTile(Vector2 position) => UpdateTile(MapCacheResource.Ground(position));
}
