namespace tovo.Heroes;

/// <summary>All the copies of one piece of equipment that a lord owns.</summary>
public sealed class EquipmentItemState
{
    public int EquipmentId { get; private set; }
    public int CurrentLevel { get; private set; }
    public int ItemsOwned { get; private set; }
    public bool IsEquipped { get; private set; }
    public string ItemTypeKey { get; private set; } = "";

    /// <summary>The slot the piece was last put into; it stays when the piece is taken off.</summary>
    public int SlotId { get; set; }

    public bool IsUpgradeAvailable => GetItemDefinition()?.CanUpgrade(CurrentLevel, ItemsOwned) ?? false;

    /// <summary>A piece without a definition is never loaded.</summary>
    public EquipmentItemDefinition Definition => GetItemDefinition()!;
    public UpgradeOffer Offer => Definition.OfferFor(CurrentLevel, ItemsOwned);

    public EquipmentItemState Init(int equipmentId, int currentLevel, int itemsOwned, bool isEquipped, int slotId) =>
        Init(
            equipmentId,
            currentLevel,
            itemsOwned,
            isEquipped,
            EquipmentItemDefinition.Find(equipmentId)?.ItemType ?? "",
            slotId
        );

    public EquipmentItemState Init(
        int equipmentId,
        int currentLevel,
        int itemsOwned,
        bool isEquipped,
        string itemType,
        int slotId
    )
    {
        EquipmentId = equipmentId;
        CurrentLevel = currentLevel;
        ItemsOwned = itemsOwned;
        IsEquipped = isEquipped;
        ItemTypeKey = itemType;
        SlotId = slotId;
        return this;
    }

    public EquipmentItemDefinition? GetItemDefinition() => EquipmentItemDefinition.Find(EquipmentId);

    public void UpdateOwnedItems(int ownedItems) => ItemsOwned = ownedItems;

    public void Equip() => IsEquipped = true;

    public void Unequip() => IsEquipped = false;

    public void Upgrade() => CurrentLevel++;

    /// <summary>Takes the copies that the upgrade to the next level consumes.</summary>
    public void SendUpgradeStart() => ItemsOwned -= GetItemDefinition()?.GetRequiredQuantity(CurrentLevel) ?? 0;
}
