namespace tovo.Heroes;

/// <summary>
/// The pieces that a lord owns for one slot. Changes show on him at once, and reach the server when the window or the game closes.
/// Opened for a preset, it changes only that preset's edit.
/// </summary>
public class UIHeroEquipmentWindow(GameType panelType, string tipTerm)
    : GearListWindow("gear_armory", tipTerm, "NoEquipmentOfType")
{
    private string _itemType = "";
    private int _slotId;
    private PresetOutfit? _preset;

    public UIHeroEquipmentWindow()
        : this(GameType.MainGame, "EquipmentTip") { }

    private HeroEquipmentState Equipment => HeroEquipmentState.Of(panelType);

    public void ShowAvailableEquipment(string itemType, int slotId, bool isPreset = false, int presetSlot = 0)
    {
        (_itemType, _slotId, _preset) = (itemType, slotId, isPreset ? new PresetOutfit(panelType, presetSlot) : null);
        Fill();
        Equipment.StoreInitialState(itemType, slotId);
        UIWindow.Show(Node);
    }

    protected override void OnDisabled()
    {
        if (!GameManager.isShuttingDown)
            Commit();
    }

    protected override void OnQuit()
    {
        if (IsActiveAndEnabled)
            Commit();
    }

    private void Commit()
    {
        if (_preset != null)
            return;
        Equipment.CommitModifiedState((int)panelType, isPreset: false);
        // Going back from another window shows this one again without opening it.
        Equipment.StoreInitialState(_itemType, _slotId);
    }

    private void Fill()
    {
        var ids = Equipment.AvailableEquipmentIds(_itemType);
        var offered = Equipment.CurrentEquipmentItems.FindAll(piece =>
            ids.Contains(piece.EquipmentId) && !IsInOtherSlot(piece)
        );
        Begin(
            Localization.Get($"EquipmentType_{_itemType}"),
            UIHeroItems.GetIconEquipmentSprite(HeroEquipmentState.SpriteKeyOf(_itemType), null),
            isEmpty: offered.Count == 0
        );
        foreach (var piece in offered.OrderByDescending(piece => piece.IsEquipped))
            AddRow<UIHeroEquipmentListing>(row => row.SetItem(piece, panelType, _slotId, _preset));
    }

    private bool IsInOtherSlot(EquipmentItemState piece) =>
        _preset is { } preset
            ? preset.SlotOf(piece) is { } slot && slot != _slotId
            : piece.IsEquipped && piece.SlotId != _slotId;
}
