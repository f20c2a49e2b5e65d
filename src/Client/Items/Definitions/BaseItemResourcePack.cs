/*
 * Adds a pack's contents, in two dictionaries filled in place, and its chest type as both text and
 * enum.
 */
namespace tovo;

public sealed class BaseItemResourcePack : BaseItem
{
    public Dictionary<Item, int> m_Items { get; } = [];
    public Dictionary<Item, int> m_EquipmentItems { get; } = [];
    public string chestType { get; set; } = "";
    public ItemResourcePack.Type ChestType { get; set; }
    public int chestItemsAmount { get; set; }
}
