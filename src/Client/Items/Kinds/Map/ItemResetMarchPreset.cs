namespace tovo.Items;

public sealed class ItemResetMarchPreset()
    : FixedItem("resetMarchPreset", "ResetMarchPresetItem", "ResetMarchPresetItemDescription");
