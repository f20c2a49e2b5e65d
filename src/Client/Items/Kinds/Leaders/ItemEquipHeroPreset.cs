/*
 * Supplies fixed texts, wrapping right-to-left descriptions at 50.
 */
namespace tovo.Items;

public sealed class ItemEquipHeroPreset()
    : FixedItem("useHeroPreset", "EquipHeroPresetItem", "EquipHeroPresetItemDescription")
{
    protected override (int, int) LineLengths => (0, 50);
}
