/*
 * Counts a category only if the inventory view given to SetItemView holds it; a null category and
 * Token never count.
 */
namespace tovo.Items;

/// <summary>A tab of the inventory.</summary>
public sealed class UITabButton : RecentItemsBadge
{
    private InventoryView _view;

    public void SetItemView(InventoryView view) => _view = view;

    protected override bool Counts(ItemsHandler.ItemCategory? category) =>
        category is { } known and not ItemsHandler.ItemCategory.Token
        && UIWindowInventory.CategoriesOf(_view).Contains(known);
}
