/*
 * Keeps one list of supply entries: stock, supplies placed in a slot, and supplies set aside with
 * time left. Equipping turns a stock copy into a placed entry or puts a set-aside one back, and
 * unequipping sets it aside again. Copies are used up through Take, which drops an entry once it
 * is empty. GameManager calls these methods as the server's replies and pushes arrive.
 */
namespace tovo.Heroes;

/// <summary>The supplies of the main-game lord.</summary>
public sealed class HeroSuppliesState
{
    public List<SuppliesItemState> CurrentSuppliesItems { get; private set; } = [];

    /// <summary>The copy that the running upgrade will yield; it is not in the list.</summary>
    public SuppliesItemState? UpgradingItem { get; set; }

    public void ReloadEquipment(List<SuppliesItemState> items) => CurrentSuppliesItems = items;

    public SuppliesItemState? FindStock(int suppliesId, int level) =>
        CurrentSuppliesItems.Find(s => s.IsStock && s.SuppliesId == suppliesId && s.CurrentLevel == level);

    /// <summary>
    /// Expects a real slot number: unplaced entries have SlotId 0, so 0 would find the first of
    /// those.
    /// </summary>
    public SuppliesItemState? FindPlaced(int slotId) => CurrentSuppliesItems.Find(s => s.SlotId == slotId);

    /// <summary>Adds received copies to the level 1 stock.</summary>
    public void UpdateSupplyState(SuppliesItemDefinition itemDefinition, int amount, int slotId)
    {
        if (FindStock(itemDefinition.SuppliesId, 1) is { } stock)
            stock.IncreaseOwnedItemsBy(amount);
        else
            Add(itemDefinition.SuppliesId, 1, amount, slotId, SuppliesItemState.NotStarted);
    }

    public void EquipSupplyOnEmptySlot(SuppliesItemState supply, int slotId, int finishAt)
    {
        // A supply whose counter has begun goes back as the same entry with the time it has left;
        // no stock is used, and finishAt is not read.
        if (supply.FinishAt > 0)
        {
            supply.SlotId = slotId;
            return;
        }
        // A fresh supply becomes a new entry of one copy, paid for from stock: 5 in stock turn
        // into 4 and one placed.
        Add(supply.SuppliesId, supply.CurrentLevel, 1, slotId, finishAt);
        if (FindStock(supply.SuppliesId, supply.CurrentLevel) is { } stock)
            Take(stock, 1);
    }

    public void ReplaceSupplyOnSlot(SuppliesItemState newSupply, SuppliesItemState oldSupply, int slotId, int finishAt)
    {
        // For the same kind and level the placed entry stays and gets the new finish time, at the
        // cost of one copy.
        if (newSupply.IsSameKindAndLevel(oldSupply))
        {
            oldSupply.SetCounterTime(finishAt);
            Take(newSupply, 1);
            return;
        }
        // The old supply leaves first, so that two entries never hold the slot at once.
        UnequipSupply(oldSupply);
        EquipSupplyOnEmptySlot(newSupply, slotId, finishAt);
    }

    /// <summary>Sets the supply aside. Those of one kind and level merge into one with the sum of their time.</summary>
    public void UnequipSupply(SuppliesItemState supply)
    {
        var setAside = CurrentSuppliesItems.FindAll(s =>
            s != supply && s.IsSetAside && !s.IsExpired && s.IsSameKindAndLevel(supply)
        );
        // The supply goes last, so an entry set aside earlier absorbs it: 600 seconds there and
        // 300 here leave one entry with 900. With no such entry the supply is alone in the list,
        // Skip(1) yields nothing, and it stays.
        setAside.Add(supply);
        supply.SlotId = 0;
        foreach (var absorbed in setAside.Skip(1))
        {
            setAside[0].AddCounterTime(absorbed.SecondsLeft);
            CurrentSuppliesItems.Remove(absorbed);
        }
    }

    /// <summary>Takes the copies that the upgrade to <see cref="UpgradingItem"/> consumes.</summary>
    public void UpgradeStarted()
    {
        // The copies come from the level below the target: an upgrade to level 4 consumes level 3
        // stock. Without a target or such stock nothing is taken.
        if (UpgradingItem is not { } target || FindStock(target.SuppliesId, target.CurrentLevel - 1) is not { } stock)
            return;
        // A stock entry without a definition gives up 0 copies.
        Take(stock, stock.GetItemDefinition()?.GetRequiredQuantity(stock.CurrentLevel) ?? 0);
    }

    /// <summary>
    /// Sums over the active supplies: bonuses of 5 and 3 give 8. One without a definition adds 0,
    /// and with multiple heroes enabled supplies give no bonus at all.
    /// </summary>
    public float GetEquippedBonus(int bonusType) =>
        Game.Instance.MultipleHeroesEnabled
            ? 0
            : CurrentSuppliesItems
                .Where(s => s.IsActive)
                .Sum(s => s.GetItemDefinition()?.GetBonus(s.CurrentLevel, bonusType) ?? 0);

    private void Add(int suppliesId, int level, int amount, int slotId, int finishAt) =>
        CurrentSuppliesItems.Add(new SuppliesItemState().Init(suppliesId, level, amount, slotId, finishAt));

    /// <summary>
    /// Removing the emptied entry keeps FindStock from finding stock with no copies.
    /// </summary>
    private void Take(SuppliesItemState entry, int copies)
    {
        entry.DecreaseOwnedItemsBy(copies);
        if (entry.ItemsOwned < 1)
            CurrentSuppliesItems.Remove(entry);
    }
}
