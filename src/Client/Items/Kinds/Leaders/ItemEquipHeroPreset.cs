namespace tovo.Items;

public sealed class ItemEquipHeroPreset()
    : FixedItem("useHeroPreset", "EquipHeroPresetItem", "EquipHeroPresetItemDescription");
