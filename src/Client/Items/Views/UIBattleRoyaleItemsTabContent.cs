/*
 * Lists the player's arena items, with sorting and layout from ItemSection.
 */
namespace tovo.Items;

public sealed class UIBattleRoyaleItemsTabContent : ItemSection
{
    protected override IEnumerable<Item> GetItems() => Game.Instance.Items.GetAllPlayerArenaItems();
}
