/*
 * Adds, removes and finds sprites in the collection's list, and gives a texture's offset in the
 * unit that UnitsPerOffset defines.
 */
namespace tovo.City;

// What nothing calls now.
public sealed partial class SpriteCollection
{
    public SpriteData AddNewSprite()
    {
        var sprite = new SpriteData
        {
            id = CityDefinitions.FreeId(list.Select(other => other.id)),
            name = "New Sprite",
        };
        list.Add(sprite);
        return sprite;
    }

    public void RemoveSprite(SpriteData sprite) => list.Remove(sprite);

    /// <summary>
    /// The first match wins; null when no sprite has the id.
    /// </summary>
    public SpriteData? GetSprite(int id) => list.Find(sprite => sprite.id == id);

    public sealed partial class TextureData
    {
        private const float UnitsPerOffset = 0.0027617188f * 4;

        /// <summary>
        /// Divides the scale out again: an Offset.X of about 0.011, which is one UnitsPerOffset,
        /// reads as 1.
        /// </summary>
        public float offsetX => Offset.X / UnitsPerOffset;
        public float offsetY => Offset.Y / UnitsPerOffset;
    }
}
