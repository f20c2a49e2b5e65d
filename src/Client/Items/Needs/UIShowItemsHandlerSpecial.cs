/*
 * Finds store items that satisfy a building's scroll or book requirement and shows how many the
 * player owns against how many are needed. The needed item's type selects both the list filter and
 * the wording.
 */
namespace tovo.Items;

/// <summary>A scroll or a book that a building requires.</summary>
public sealed class UIShowItemsHandlerSpecial(Label status) : UIShowItemsHandler(status)
{
    private static readonly Color validColor = Color.Bytes(209, 253, 84);
    private static readonly Color errorColor = Color.Bytes(255, 71, 71);

    /// <summary>
    /// Kept here because the base class stores the item and tag but not the count.
    /// </summary>
    private uint itemsRequired;

    public override string InitAndGetTitle(uint itemsNeeded, Item? item, string itemType)
    {
        itemsRequired = itemsNeeded;
        return base.InitAndGetTitle(itemsNeeded, item, itemType);
    }

    public override void GetItems() =>
        WindowData.DisplayItems = [
            .. Items
                .GetStoreItems(ItemsHandler.ItemCategory.Special)
                .Concat(Items.GetStoreItems(ItemsHandler.ItemCategory.Other))
                .Where(MeetsNeed),
        ];

    /// <summary>
    /// Owning exactly the required number is enough: 5/5 gets validColor, 4/5 errorColor. An item
    /// of any other type leaves the text empty.
    /// </summary>
    public override void UpdateItemsStatus()
    {
        var owned = Items.GetItemsNoOwned(WindowData.CurrentItem?.Id ?? "");
        var term = WindowData.CurrentItem switch
        {
            ItemBookOfWar => "WarScrollsRequired",
            ItemGoldenScroll => "GoldenScrollRequired",
            ItemUpgradeScroll => "UpgradeScrollsRequired",
            _ => null,
        };
        titleLabel.Color = owned < itemsRequired ? errorColor : validColor;
        titleLabel.Text = term == null ? "" : $"{Localization.Get(term)} {owned}/{itemsRequired}";
    }

    /// <summary>
    /// A book of war can also be met by its pack. When the current item is null or of another type,
    /// the filter lets everything from both store categories through.
    /// </summary>
    private bool MeetsNeed(Item item) =>
        WindowData.CurrentItem switch
        {
            ItemBookOfWar => item is ItemBookOfWar or ItemBookOfWarPack,
            ItemGoldenScroll => item is ItemGoldenScroll,
            ItemUpgradeScroll => item is ItemUpgradeScroll,
            _ => true,
        };
}
