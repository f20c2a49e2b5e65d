namespace tovo.Items;

/// <summary>What a quantity slider runs over.</summary>
/// <param name="Preset">The amount that is needed; 0 for none.</param>
/// <param name="MaxValueItems">What the owned items give.</param>
/// <param name="MaxValueGold">What owned and bought items give.</param>
/// <param name="StoreSumQuantity">The most that is allowed in all, where there is such a limit.</param>
/// <param name="DontUseBigUnitFormat">Counts in ones instead of five hundreds.</param>
public sealed record QuantityRange(
    uint Preset,
    uint MaxValueItems,
    uint MaxValueGold,
    uint? StoreSumQuantity = null,
    bool DontUseBigUnitFormat = false
);
