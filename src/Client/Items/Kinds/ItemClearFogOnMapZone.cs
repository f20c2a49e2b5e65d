namespace tovo.Items;

public sealed class ItemClearFogOnMapZone()
    : FixedItem("clear_map_zone", "ClearFogItemTitle", "ClearFogItemDescription", 0, ItemsHandler.ItemCategory.MapZone)
{
    protected override Fillings Filling => new(OwnedRow.Use, BuyRow.Plain, BuyAndUseRow.Plain);

    /// <summary>Lifts the fog from the nearest fogged zone, if there is one.</summary>
    public void HandleOnUseItem()
    {
        // TODO(map): go to the centre of MapHelper.GetNextZoneToClear(), UseClearFogZoneItem, then hide all screens
        GameManager.Instance.ShowComingSoonNotification();
    }

    protected override void UseFrom(IItemCell cell) => HandleOnUseItem();
}
