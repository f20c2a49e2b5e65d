namespace tovo.Heroes;

/// <summary>
/// The equipment of one preset slot. It hides that the main lord's maps lead from piece to slot, and the
/// battle-royale lord's from slot to piece.
/// </summary>
public readonly record struct PresetOutfit(GameType Lord, int PresetSlot)
{
    public bool IsSaved => Saved != null;

    private HeroPresets Presets => Game.Instance.PresetsOf(Lord);

    private Dictionary<int, int>? Edited => Presets.LocalEquipmentPresets.GetValueOrDefault(PresetSlot);

    private Dictionary<int, int>? Saved
    {
        get
        {
            var presetSlot = PresetSlot;
            return Presets.AvailableEquipmentPresets.Find(preset => preset.SlotId == presetSlot)?.PresetValues;
        }
    }

    /// <summary>The piece in a slot: the saved preset's if there is one, else the edit's.</summary>
    public EquipmentItemState? PieceIn(string itemTypeKey, int slotId) => Find(Saved ?? Edited, itemTypeKey, slotId);

    /// <summary>The slot that the edit gives a piece, if any.</summary>
    public int? SlotOf(EquipmentItemState piece) =>
        Entries(Edited)
            .Where(entry => entry.Id == piece.EquipmentId)
            .Select(entry => (int?)entry.Slot)
            .FirstOrDefault();

    public void Put(EquipmentItemState piece, int slotId)
    {
        if (Find(Edited, piece.ItemTypeKey, slotId) is { } replaced)
            Remove(replaced, slotId);
        var map = Edited ?? (Presets.LocalEquipmentPresets[PresetSlot] = []);
        if (Lord == GameType.MainGame)
            map[piece.EquipmentId] = slotId;
        else
            map[slotId] = piece.EquipmentId;
    }

    public void Remove(EquipmentItemState piece, int slotId) =>
        Edited?.Remove(Lord == GameType.MainGame ? piece.EquipmentId : slotId);

    private IEnumerable<(int Id, int Slot)> Entries(Dictionary<int, int>? map) =>
        Lord == GameType.MainGame
            ? (map ?? []).Select(pair => (pair.Key, pair.Value))
            : (map ?? []).Select(pair => (pair.Value, pair.Key));

    private EquipmentItemState? Find(Dictionary<int, int>? map, string itemTypeKey, int slotId)
    {
        var equipment = HeroEquipmentState.Of(Lord);
        return Entries(map)
            .Where(entry => entry.Slot == slotId)
            .Select(entry => equipment.Find(entry.Id))
            .FirstOrDefault(piece => piece?.ItemTypeKey == itemTypeKey);
    }
}
