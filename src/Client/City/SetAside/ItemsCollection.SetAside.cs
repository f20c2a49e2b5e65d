/*
 * Edits the item list: adds a blank item under an id chosen from those in use, removes items, and
 * takes sprites off an item's state.
 */
namespace tovo.City;

// What nothing calls now.
public sealed partial class ItemsCollection
{
    public ItemData AddNewItem()
    {
        var item = new ItemData { id = CityDefinitions.FreeId(list.Select(other => other.id)), name = "New Item" };
        list.Add(item);
        return item;
    }

    /// <summary>
    /// Takes a position in the list, not an item id, and throws when it is out of range.
    /// </summary>
    public void RemoveItem(int index) => list.RemoveAt(index);

    public sealed partial class ItemData
    {
        public void RemoveSprite(SpriteCollection.SpriteData sprite, Common.State state) =>
            RemoveSprite(sprite.id, state);

        public void RemoveSprite(int spriteId, Common.State state) => GetSprites(state).Remove(spriteId);
    }
}
