/*
 * Turns the old editor's designs into item definitions: AddEditorItem registers the item, then
 * adds the sprites of its idle state, while FreeId draws a random unused id.
 */
using tovo.City.Art;
using static tovo.City.SpriteCollection;

namespace tovo.City;

// What only the old editor needs.
internal sealed partial class CityDefinitions
{
    private const int LastId = 255;

    /// <summary>
    /// At least one id from 1 to 255 must be free, since the draw indexes the list of those left.
    /// </summary>
    public static int FreeId(IEnumerable<int> taken)
    {
        var free = Enumerable.Range(1, LastId).Except(taken).ToList();
        return free[Rng.Range(0, free.Count)];
    }

    private static TextureData WallPieces(ParentData parent) =>
        new()
        {
            parent = parent,
            texture = Sprites.Get(WallSheet.Name),
            numberOfColumns = WallSheet.Columns,
            numberOfRows = WallSheet.Columns,
            Measure = () => WallSheet.Framing,
        };

    private void AddEditorItem(EditorItems.Item design)
    {
        var item = AddItem(design.Id, design.Name, design.Size);
        item.configuration.isUpgradable = false;
        if (design.Name != "Wall")
        {
            // Walls skip this ground layer and take their body from the shared sheet, not from a
            // picture of their own.
            var (yard, parent) = AddSprite(item, Common.State.IDLE, Common.RenderingLayer.SHADOW);
            yard.bottomTexture = PictureLayer(parent, design.Picture, Layer.Ground);
        }
        var (body, standing) = AddSprite(item, Common.State.IDLE, Common.RenderingLayer.SPRITE);
        body.bottomTexture =
            design.Name == "Wall" ? WallPieces(standing) : PictureLayer(standing, design.Picture, Layer.Body);
    }
}
