/*
 * Keeps a lord's owned pieces and follows the edit of one slot at a time. EquipItem and RemoveItem
 * change the pieces directly and note what happened in ItemJustEquiped and
 * equipedItemWasUnequipped. PendingChange weighs those notes against ItemAlreadyEquiped, and
 * CommitModifiedState sends the outcome. StoreInitialState has to run before each edit, or the
 * comparison is made with another slot's piece.
 */
namespace tovo.Heroes;

/// <summary>
/// The equipment of one lord. An edit opens with <see cref="StoreInitialState"/>, changes the pieces at once, and tells
/// the server its net result in <see cref="CommitModifiedState"/>.
/// </summary>
public sealed partial class HeroEquipmentState
{
    private bool equipedItemWasUnequipped;

    public List<EquipmentItemState> CurrentEquipmentItems { get; private set; } = [];
    public EquipmentItemState? ItemJustEquiped { get; private set; }

    /// <summary>The piece that was worn in the edited slot when the edit began.</summary>
    public EquipmentItemState? ItemAlreadyEquiped { get; private set; }

    /// <summary>What the edit so far comes to: one piece put on, one taken off, or nothing.</summary>
    public (EquipmentItemState Piece, bool PutOn)? PendingChange
    {
        // With piece 5 worn at the start, putting on 8 gives (8, true), and putting on 5 again
        // gives null. Taking 5 off and putting nothing on gives (5, false).
        get
        {
            if (ItemJustEquiped != null)
                return ItemJustEquiped.EquipmentId == ItemAlreadyEquiped?.EquipmentId ? null : (ItemJustEquiped, true);
            return ItemAlreadyEquiped != null && equipedItemWasUnequipped ? (ItemAlreadyEquiped, false) : null;
        }
    }

    public IEnumerable<(int EquipmentId, int Slot)> Outfit =>
        CurrentEquipmentItems.Where(piece => piece.IsEquipped).Select(piece => (piece.EquipmentId, piece.SlotId));

    public static HeroEquipmentState Of(GameType lord) =>
        lord == GameType.MainGame ? Game.Instance.HeroCurrentEquipment : Game.Instance.HeroBattleRoyaleEquipment;

    /// <summary>
    /// Keeps the given list itself, so pieces added later also appear in the caller's list.
    /// </summary>
    public void InitCurrentEquipmentItems(List<EquipmentItemState> items) => CurrentEquipmentItems = items;

    public EquipmentItemState? Find(int equipmentId) =>
        CurrentEquipmentItems.Find(piece => piece.EquipmentId == equipmentId);

    /// <summary>
    /// The type must match as well as the slot, because the main lord's types share slot number 1.
    /// </summary>
    public EquipmentItemState? FindWorn(string itemTypeKey, int slotId) =>
        CurrentEquipmentItems.Find(p => p.IsEquipped && p.ItemTypeKey == itemTypeKey && p.SlotId == slotId);

    public int[] AvailableEquipmentIds(string itemType) =>
        [.. Game.Instance.AvailableEquipmentItems.Where(d => d.ItemType == itemType).Select(d => d.EquipmentId)];

    /// <summary>Adds received copies.</summary>
    public void UpdateEquipmentState(EquipmentItemDefinition eqDefinition, int amount, int slotId)
    {
        // For a piece already held only the count grows, 2 and 3 making 5, and slotId is ignored.
        if (Find(eqDefinition.EquipmentId) is { } owned)
            owned.UpdateOwnedItems(owned.ItemsOwned + amount);
        else
            CurrentEquipmentItems.Add(
                new EquipmentItemState().Init(eqDefinition.EquipmentId, 1, amount, false, eqDefinition.ItemType, slotId)
            );
    }

    public void StoreInitialState(string itemTypeKey, int slotId = 1)
    {
        equipedItemWasUnequipped = false;
        ItemJustEquiped = null;
        ItemAlreadyEquiped = FindWorn(itemTypeKey, slotId);
    }

    public void EquipItem(EquipmentItemState itemState, int slotId)
    {
        // Set before the loop, so the piece itself may match the filter and be unequipped there.
        // Equip therefore has to come after the loop.
        itemState.SlotId = slotId;
        foreach (
            var piece in CurrentEquipmentItems.Where(p => p.ItemTypeKey == itemState.ItemTypeKey && p.SlotId == slotId)
        )
            piece.Unequip();
        itemState.Equip();
        ItemJustEquiped = itemState;
    }

    public void RemoveItem(EquipmentItemState itemState, int slotId)
    {
        itemState.Unequip();
        // Once set, the flag holds until the next commit or StoreInitialState; removing some other
        // piece does not clear it.
        equipedItemWasUnequipped |= ItemAlreadyEquiped?.EquipmentId == itemState.EquipmentId;
    }

    public void CommitModifiedState(int type, bool isPreset)
    {
        // The pattern fails on a null PendingChange, so an edit without net effect sends nothing.
        if (!isPreset && PendingChange is var (piece, putOn))
            Send(piece, putOn, (GameType)type);
        // With both notes cleared, a second commit sends nothing. ItemAlreadyEquiped keeps its old
        // value until StoreInitialState runs again.
        ItemJustEquiped = null;
        equipedItemWasUnequipped = false;
    }

    public float GetEquippedBonus(int bonusType) =>
        CurrentEquipmentItems
            .Where(piece => piece.IsEquipped)
            .Sum(piece => piece.GetItemDefinition()?.GetBonus(piece.CurrentLevel, bonusType) ?? 0);

    private void Send(EquipmentItemState piece, bool putOn, GameType lord)
    {
        // Copied to locals because the callback may run after another edit has replaced
        // ItemAlreadyEquiped or moved the piece.
        var (earlier, slotId) = (ItemAlreadyEquiped, piece.SlotId);
        if (putOn)
            GameManager.Instance.EquipEquipment(piece.EquipmentId, slotId, lord, Restore);
        else
            GameManager.Instance.UnequipEquipment(piece.EquipmentId, slotId, lord, Restore);

        // Unequip must come first: when a piece was taken off, piece and earlier are the same
        // object, and it has to end up worn.
        void Restore()
        {
            piece.Unequip();
            earlier?.SlotId = slotId;
            earlier?.Equip();
        }
    }
}
