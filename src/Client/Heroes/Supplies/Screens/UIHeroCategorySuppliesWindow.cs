namespace tovo.Heroes;

/// <summary>What one supply slot holds, and the best of each kind that could go into it.</summary>
public sealed class UIHeroCategorySuppliesWindow() : GearListWindow("gear_larder", "SuppliesTip", "NoSupplies")
{
    private int slotId;

    /// <param name="customBack">Where going back leads, if not to the window that is left.</param>
    public void ShowCategories(int slot, Node? customBack = null)
    {
        slotId = slot;
        ReloadCategories();
        UIWindow.ShowWithCustomBack(Node, customBack ?? UIWindow.current);
    }

    public void ReloadCategories()
    {
        Game.Instance.ClearExpiredSupplies();
        var supplies = Game.Instance.HeroCurrentSupplies;
        var entries = supplies
            .CurrentSuppliesItems.Where(entry => !entry.IsEquipped)
            .GroupBy(entry => entry.SuppliesId)
            .Select(kind => kind.MaxBy(entry => entry.CurrentLevel)!)
            .OrderBy(entry => entry.Definition.Name, StringComparer.CurrentCulture)
            .ToList();
        if (supplies.FindPlaced(slotId) is { } placed)
            entries.Insert(0, placed);

        var title = Localization.Get("BoostersSupplySlotNotEquippedTitle", ("SUPPLY_SLOT_NUMBER", slotId));
        Begin(title, "emblem_supplies", isEmpty: entries.Count == 0);
        foreach (var entry in entries)
            AddRow<UIHeroSuppliesListing>(row => row.SetCategoryItem(entry, slotId));
    }
}
