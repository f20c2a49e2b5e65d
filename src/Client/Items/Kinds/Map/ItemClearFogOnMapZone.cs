namespace tovo.Items;

public sealed class ItemClearFogOnMapZone()
    : FixedItem("clear_map_zone", "ClearFogItemTitle", "ClearFogItemDescription", 0, ItemsHandler.ItemCategory.MapZone)
{
    protected override Fillings Filling => new(OwnedRow.Use, BuyRow.Plain, BuyAndUseRow.Plain);

    /// <summary>Lifts the fog from the nearest fogged zone, if there is one.</summary>
    public void HandleOnUseItem() => GameManager.Instance.StartRoutine(ClearNextZone());

    protected override void UseFrom(IItemCell cell) => HandleOnUseItem();

    private IEnumerator ClearNextZone()
    {
        var manager = GameManager.Instance;
        // What an explorer has cleared since, the client learns only where it looks.
        yield return manager.RequestClearedFog();
        if (manager.ZoneBeingCleared != null || MapHelper.GetNextZoneToClear() is not (>= 0 and var zoneId))
            yield break;
        manager.GoToMapGridPosition(MapHelper.GetZoneOriginFromZoneId(zoneId) + MapHelper.CellSize / 2);
        manager.UseClearFogZoneItem(this, zoneId);
        manager.ScreenManager.HideAll();
    }
}
