/*
 * Marks where an item came from, as plain values without behaviour.
 */
namespace tovo.Items;

public enum ItemOrigin
{
    ConvertItem,
    Shop,
    Tavern,
    Event,
    Supplies,
}
