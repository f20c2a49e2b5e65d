/*
 * Supplies the items of one section, which ItemSection then sorts and displays. The section and
 * the side, owned or store, pick the categories to gather, and filters then drop the items that do
 * not belong in the window.
 */
using static tovo.Items.ItemsHandler;

namespace tovo.Items;

/// <summary>One section of the items window: the owned items of a category, or those for sale.</summary>
public sealed class UIItemsTabContent(UIItemsTabContent.ItemClass itemClass, ItemCategory section) : ItemSection
{
    public enum ItemClass
    {
        Store,
        MyItems,
    }

    private static ItemsHandler Items => Game.Instance.Items;

    protected override IEnumerable<Item> GetItems() =>
        (
            itemClass == ItemClass.MyItems
                ? Categories().SelectMany(Items.GetMyItems)
                : Categories().SelectMany(Items.GetStoreItems).Where(IsOffered)
        ).Where(item => item is not (ItemBookOfWarPack or ItemStamina));

    /// <summary>
    /// Applied to the store side alone, so owned name changes and arena tickets stay listed.
    /// </summary>
    private static bool IsOffered(Item item) => item is { IsOfUse: true } and not (ItemChangeName or ItemArenaTicket);

    /// <summary>
    /// Special also gathers categories that have no tab of their own, and the store's choice
    /// depends on MultipleHeroesEnabled. The first case must stay on top: it gives War, for
    /// example, just its own category on either side.
    /// </summary>
    private ItemCategory[] Categories() =>
        (section, itemClass) switch
        {
            (not ItemCategory.Special, _) => [section],
            (_, ItemClass.MyItems) =>
            [
                section,
                ItemCategory.MapZone,
                ItemCategory.Other,
                ItemCategory.CommanderTalentPart,
                ItemCategory.CommanderRankPoint,
            ],
            _ when Game.Instance.MultipleHeroesEnabled =>
            [
                section,
                ItemCategory.Other,
                ItemCategory.Commander,
                ItemCategory.CommanderTalentPart,
                ItemCategory.CommanderRankPoint,
            ],
            _ => [section, ItemCategory.Other],
        };
}
