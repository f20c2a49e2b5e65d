using static tovo.Heroes.HeroEquipmentState;

namespace tovo.Heroes;

/// <summary>A lord in his hall, between his equipment slots. It also fills the slots of the presets' cards.</summary>
public sealed partial class UIHeroItems(GameType lord) : View
{
    private HeroFigure equipmentVisualParent = null!;

    public Node iconsVisualParent { get; private set; } = null!;

    public static UIHeroItems Create(GameType lord) => new Node(nameof(UIHeroItems)).Add(new UIHeroItems(lord));

    public static string GetIconBackgroundSprite(EquipmentItemDefinition? definition) =>
        definition == null ? "item_bkg_default_empty" : "item_bkg_default";

    /// <summary>Without a definition, the picture of the type's empty slot.</summary>
    public static string GetIconEquipmentSprite(string spriteKey, EquipmentItemDefinition? definition) =>
        definition == null ? $"item_placeholders_{spriteKey}" : $"icon_{spriteKey}{definition.SetNumber}";

    /// <summary>Fills the slots under a parent with what the lord wears, or with a preset's pieces.</summary>
    public void SetupItemsPlaceHolders(Node parent, bool isPreset, int presetSlot)
    {
        var slots = parent.GetAllInChildren<UIHeroItem>(includeInactive: true).ToList();
        foreach (var entry in EquipmentConfigurationSettings)
        {
            if (slots.Find(slot => slot.Node.Name == SlotName(entry)) is not { } slot)
                return;
            EquipmentItemState? piece = null;
            if (IsLocked(entry, slot.equipmentType))
                slot.SetItemAvailableForUnlock();
            else
                piece = slot.SetItem(entry.Item_key, isPreset, entry.SlotOf(slot.equipmentType), presetSlot);
            if (!isPreset)
                equipmentVisualParent.EquipHero(entry, piece);
        }
    }

    protected override void OnEnabled()
    {
        // While commanders lead there is no gear, and the arena's lord stands alone.
        _leftSlots.Hidden(Game.Instance.MultipleHeroesEnabled);
        _rightSlots.Hidden(Game.Instance.MultipleHeroesEnabled);
        WhileEnabled(GameManager.GearChanged.Subscribe(Refresh));
        KeepUpToDate(Refresh);
    }

    private static string SlotName(EquipmentItemSprite entry) =>
        entry.SlotId == 1 ? $"hi_{entry.Item_key}" : $"hi_{entry.Item_key}{entry.SlotId}";

    private static bool IsLocked(EquipmentItemSprite entry, GameType lord) =>
        lord == GameType.MainGame
        && entry.SlotId == 2
        && !Game.Instance.Requirements.ResearchRequirements.ExtraEquipmentSlotUnlocked();

    private void Refresh() => SetupItemsPlaceHolders(iconsVisualParent, isPreset: false, presetSlot: 0);
}
