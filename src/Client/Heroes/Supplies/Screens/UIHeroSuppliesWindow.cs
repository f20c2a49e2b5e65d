namespace tovo.Heroes;

/// <summary>Every level of one kind of supply that is not in a slot, the best first.</summary>
public sealed class UIHeroSuppliesWindow() : GearListWindow("gear_larder", "SuppliesUpgradeTip", "NoSupplies")
{
    private SuppliesItemDefinition? _kind;
    private int slotId;

    public void ShowAvailableSupplies(SuppliesItemState itemState, int slot)
    {
        (_kind, slotId) = (itemState.Definition, slot);
        ReloadWindow();
        UIWindow.Show(Node);
    }

    public void ReloadWindow()
    {
        if (_kind is not { } kind)
            return;
        Game.Instance.ClearExpiredSupplies();
        var supplies = Game.Instance.HeroCurrentSupplies;
        var entries = supplies.CurrentSuppliesItems.FindAll(s => s.SuppliesId == kind.SuppliesId && !s.IsEquipped);
        var upgrading = supplies.UpgradingItem?.SuppliesId == kind.SuppliesId ? supplies.UpgradingItem : null;
        Begin(kind.LocalizedName, kind.IconName, isEmpty: entries.Count == 0 && upgrading == null);
        if (upgrading != null)
            AddRow<UIHeroSuppliesListing>(row => row.SetItem(upgrading, slotId, upgrading.FinishAt, isUpgrading: true));

        // A level has one row: its stock's, which also shows the time of a copy that was set aside.
        foreach (var level in entries.GroupBy(entry => entry.CurrentLevel).OrderByDescending(level => level.Key))
        {
            var (entry, finishAt) = (level.MinBy(entry => entry.FinishAt)!, level.Max(entry => entry.FinishAt));
            AddRow<UIHeroSuppliesListing>(row => row.SetItem(entry, slotId, finishAt, isUpgrading: false));
        }
    }
}
