/*
 * Draws an item in a slot, leaving the amount blank when no count is passed.
 */
namespace tovo.UI;

public sealed partial class IconSlot
{
    public void Show(Item item, long? count = null)
    {
        Show(item.GetIconSpriteName(), count is { } number ? Utils.FormatNumber(number) : "", item.Rarity);
        Effect = item.GetStoreTypeDisplay();
    }
}
