/*
 * Shows what one slot holds and opens the matching window when it is clicked. SetItem records the
 * type, slot and preset, looks the piece up in the preset or in the lord's live equipment, and
 * returns it. OnOpenEquipClick later relies on those recorded values, so SetItem has to run first.
 */
namespace tovo.Heroes;

/// <summary>One equipment slot, of a lord or of a preset.</summary>
public sealed class UIHeroItem : GearSlot
{
    private string itemType = "";
    private bool isPreset;
    private int presetSlot;

    public GameType equipmentType { get; init; }
    public int SlotIndex { get; private set; }

    protected override Color LockColor => new(1, 1, 0);

    private HeroEquipmentState Equipment => HeroEquipmentState.Of(equipmentType);

    /// <returns>The piece that the slot shows.</returns>
    public EquipmentItemState? SetItem(string itemTypeKey, bool ofPreset, int slotId, int presetSlotId)
    {
        (itemType, isPreset, SlotIndex, presetSlot) = (itemTypeKey, ofPreset, slotId, presetSlotId);
        var preset = new PresetOutfit(equipmentType, presetSlot);
        var piece = isPreset ? preset.PieceIn(itemType, slotId) : Equipment.FindWorn(itemType, slotId);
        // A saved preset is only for viewing: PieceIn prefers the saved pieces, so an edit would
        // not show.
        button.Enabled = !(isPreset && preset.IsSaved);
        // With a piece, the highlight means that it can be upgraded; an empty slot is highlighted
        // when HasSpare finds something to put in it. Presets and the battle-royale lord get none.
        Show(
            UIHeroItems.GetIconBackgroundSprite(piece?.Definition),
            UIHeroItems.GetIconEquipmentSprite(HeroEquipmentState.SpriteKeyOf(itemType), piece?.Definition),
            piece?.Offer.LevelText.ToLocalUpper(),
            highlighted: !isPreset && equipmentType == GameType.MainGame && (piece?.IsUpgradeAvailable ?? HasSpare())
        );
        return piece;
    }

    protected override void OnOpenEquipClick()
    {
        var scripts = GameManager.Instance.uiScripts;
        // A slot still to be unlocked leads to the university instead of the equipment window.
        if (isAvailableForUnlock)
        {
            UIGeneralModalWithConfirmation.AskTerms(
                "Warning",
                "ResearchEquipmentSlotNotification",
                () => scripts.uiMoreMenu.OpenBuildingView(BuildingsTypes.UNIVERSITY, forceClean: false)
            );
            return;
        }
        var window =
            equipmentType == GameType.MainGame
                ? scripts.uiHeroEquipmentWindow
                : scripts.uiBattleRoyaleHeroEquipmentWindow;
        window.ShowAvailableEquipment(itemType, SlotIndex, isPreset, presetSlot);
    }

    /// <summary>
    /// Looks at unworn pieces of the type whatever their SlotId, so one spare accessory can
    /// highlight both accessory slots if they are empty.
    /// </summary>
    private bool HasSpare() =>
        Equipment.CurrentEquipmentItems.Exists(piece =>
            piece.ItemTypeKey == itemType && !piece.IsEquipped && (piece.CurrentLevel > 0 || piece.IsUpgradeAvailable)
        );
}
