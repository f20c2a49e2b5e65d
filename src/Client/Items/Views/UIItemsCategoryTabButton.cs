namespace tovo.Items;

/// <summary>The items window's tab of owned items, which counts all that is new.</summary>
public sealed class UIItemsCategoryTabButton : RecentItemsBadge
{
    protected override bool Counts(ItemsHandler.ItemCategory? category) => true;
}
