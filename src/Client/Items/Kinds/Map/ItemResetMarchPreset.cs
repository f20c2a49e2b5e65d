/*
 * Supplies fixed texts, wrapping right-to-left descriptions at 50.
 */
namespace tovo.Items;

public sealed class ItemResetMarchPreset()
    : FixedItem("resetMarchPreset", "ResetMarchPresetItem", "ResetMarchPresetItemDescription")
{
    protected override (int, int) LineLengths => (0, 50);
}
