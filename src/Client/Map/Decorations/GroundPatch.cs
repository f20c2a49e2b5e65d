namespace tovo.Map;

/// <summary>A picture that lies flat on a tile, with its top to the north.</summary>
/// <param name="width">In world units, at scale 1.</param>
public abstract class GroundPatch(string picture, float width) : PooledMapObject
{
    protected override void OnAttached()
    {
        var turn = Quaternion.Inverse(Rotations.Euler(Constants.TILE_ROTATION)) * Rotations.Euler(MapScene.FlatAngles);
        new Node("Picture", Node) { LocalRotation = turn }.Add(
            new Quad
            {
                Sprite = Sprites.Get(picture),
                Size = new Vector2(width / MapHelper.TileSize.X),
                SortingLayer = MapLayers.Decals,
            }
        );
    }
}
