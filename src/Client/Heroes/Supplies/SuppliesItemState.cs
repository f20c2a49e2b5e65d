namespace tovo.Heroes;

/// <summary>Supplies of one kind and level: copies in stock, one copy in a slot, or one set aside with time left.</summary>
public sealed class SuppliesItemState
{
    /// <summary>The <see cref="FinishAt"/> of copies that were never placed.</summary>
    public const int NotStarted = -1;

    public int SuppliesId { get; private set; }
    public int CurrentLevel { get; private set; }
    public int ItemsOwned { get; private set; }
    public int SlotId { get; set; }

    /// <summary>The expiry, in Unix seconds of server time.</summary>
    public int FinishAt { get; private set; }

    public bool IsEquipped => SlotId != 0;
    public bool IsStock => !IsEquipped && FinishAt < 1;
    public bool IsSetAside => !IsEquipped && FinishAt > 0;
    public int SecondsLeft => Math.Max(0, Utils.GetRemainingTime(FinishAt));
    public bool IsExpired => FinishAt > 0 && SecondsLeft < 1;

    /// <summary>In a slot, with time left. An expired supply stays in the list until a screen clears it.</summary>
    public bool IsActive => IsEquipped && !IsExpired;
    public bool IsUpgradeAvailable => GetItemDefinition()?.CanUpgrade(CurrentLevel, ItemsOwned) ?? false;

    /// <summary>An entry without a definition is never loaded.</summary>
    public SuppliesItemDefinition Definition => GetItemDefinition()!;
    public UpgradeOffer Offer => Definition.OfferFor(CurrentLevel, ItemsOwned);

    /// <summary>The seconds that a fresh copy of this level lasts, bonuses included.</summary>
    public float RealTime => Definition.GetRealTimeForLevel(CurrentLevel - 1);

    public SuppliesItemState Init(int suppliesId, int currentLevel, int itemsOwned, int slotId, int finishAt)
    {
        SuppliesId = suppliesId;
        CurrentLevel = currentLevel;
        ItemsOwned = itemsOwned;
        SlotId = slotId;
        FinishAt = finishAt;
        return this;
    }

    public SuppliesItemDefinition? GetItemDefinition() => SuppliesItemDefinition.Find(SuppliesId);

    public bool IsSameKindAndLevel(SuppliesItemState other) =>
        SuppliesId == other.SuppliesId && CurrentLevel == other.CurrentLevel;

    public void UpdateOwnedItems(int ownedItems) => ItemsOwned = ownedItems;

    public void DecreaseOwnedItemsBy(int amount) => ItemsOwned -= amount;

    public void IncreaseOwnedItemsBy(int amount) => ItemsOwned += amount;

    public void AddCounterTime(int seconds) => FinishAt += seconds;

    public void SetCounterTime(int finishAt) => FinishAt = finishAt;

    public override string ToString() =>
        $"[SuppliesItemState: SuppliesId={SuppliesId}, CurrentLevel={CurrentLevel}, ItemsOwned={ItemsOwned}, "
        + $"IsEquipped={IsEquipped}, SlotId={SlotId}, IsUpgradeAvailable={IsUpgradeAvailable}]";
}
