/*
 * Adds the kind of loot crate key to the shared record.
 */
namespace tovo;

public sealed class BaseItemLootCrateKey : BaseItem
{
    public ItemLootCrateKey.Type KeyType { get; set; }
}
