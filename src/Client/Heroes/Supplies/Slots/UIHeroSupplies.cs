/*
 * Shows the two supply slots and keeps them up to date. Build creates a UIHeroSupply for slots 1
 * and 2, and OnEnabled ties SetupItemsPlaceholders to gear changes. Each refresh empties a slot,
 * then marks it as locked or fills it with the supply placed there. The static sprite helpers also
 * serve the other supply classes.
 */
using static tovo.City.ResearchTypes.Type;

namespace tovo.Heroes;

/// <summary>The supply slots on the lord's screen.</summary>
public sealed class UIHeroSupplies : View
{
    /// <summary>From id 1.</summary>
    // csharpier-ignore
    private static readonly string[] Pictures =
    [
        "bandages", "superior_gunpowder", "sharp_flint", "tea_ration", "salt_pork", "cofee", "gun_grease",
        "weapon_cleaning_kit", "extra_ammo", "hardtack", "tooth_powder", "soap", "tobacco", "flour_bag",
    ];

    private Node suppliesVisualParent = null!;

    /// <summary>
    /// Id 4 reads index 3 and gives "supplies_tea_ration". An id outside 1 to 14 falls back to the
    /// first picture instead of failing.
    /// </summary>
    public static string GetIconSupplySprite(int suppliesId) =>
        $"supplies_{Pictures.ElementAtOrDefault(suppliesId - 1) ?? Pictures[0]}";

    /// <summary>
    /// A null definition stands for an empty slot.
    /// </summary>
    public static string GetIconBackgroundSprite(SuppliesItemDefinition? definition) =>
        definition == null ? "item_bkg_default_empty" : "supplies_frame";

    public static bool IsUnlocked(int slotId) =>
        Game.Instance.Requirements.ResearchRequirements.SuppliesSlotUnlocked(
            (int)(slotId == 1 ? Supply_UnlockSupplySlot : Supply_UnlockSupplySlot2)
        );

    protected override Node Build() =>
        Theme.CardRow(
            Ui.Column(4, Theme.Heading("Supplies").OneLine(), Theme.Caption("SuppliesTip")).Grow(),
            suppliesVisualParent = Ui.Row(36, Slot(1), Slot(2)).Pad(12, 18)
        );

    protected override void OnEnabled()
    {
        WhileEnabled(GameManager.GearChanged.Subscribe(SetupItemsPlaceholders));
        KeepUpToDate(SetupItemsPlaceholders);
    }

    private static Node Slot(int slotId) =>
        new Node($"supply_slot{slotId}").Add(new UIHeroSupply { slotIndex = slotId }).Size(156);

    private void SetupItemsPlaceholders()
    {
        // Clearing comes first so that FindPlaced does not return a supply that has run out.
        Game.Instance.ClearExpiredSupplies();
        foreach (var slot in suppliesVisualParent.GetAllInChildren<UIHeroSupply>(includeInactive: true))
        {
            // An unlocked slot with nothing in it gets no further call below, so this reset is
            // what removes its former picture and countdown.
            slot.SetEmptyItem();
            if (!IsUnlocked(slot.slotIndex))
                slot.SetItemAvailableForUnlock();
            else if (Game.Instance.HeroCurrentSupplies.FindPlaced(slot.slotIndex) is { } supply)
                slot.SetSupplyItem(supply);
        }
    }
}
