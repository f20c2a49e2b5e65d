namespace tovo.Items;

public sealed class ItemResetHeroPreset()
    : FixedItem("resetHeroPreset", "ResetHeroPresetItem", "ResetHeroPresetItemDescription");
