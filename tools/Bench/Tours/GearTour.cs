/*
 * Visits the lord's equipment and supplies, and the modals that announce new ones. The first three
 * trips open the lord's panel directly and then tap a slot, with one trip for a supply's details
 * and another for equipping it. The other two show the first available item, one of it, without
 * the player having to win anything.
 */
namespace Zund.Bench;

internal sealed class GearTour : Tour
{
    /// <summary>
    /// Both lists of available items are indexed when their stop opens, and must hold an entry by
    /// then.
    /// </summary>
    protected override Stop[][] Own =>
        [
            [Lord, Tap("hi_weapon"), Tap("Upgrade")],
            [Lord, Tap("supply_slot1"), Tap("Details"), Tap("Upgrade")],
            [Lord, Tap("supply_slot1"), Tap("Equip")],
            [
                new(
                    "EquipmentReceived",
                    () =>
                        Manager.uiModals.equipmentItemsReceivedModal.ShowItems([
                            (Game.Instance.AvailableEquipmentItems[0], 1),
                        ])
                ),
            ],
            [
                new(
                    "SuppliesReceived",
                    () =>
                        Manager.uiModals.suppliesItemsReceivedModal.ShowItems([
                            (Game.Instance.AvailableSuppliesItems[0], 1),
                        ])
                ),
            ],
        ];

    private static Stop Lord => new("Lord", () => UIWindow.Show(Manager.uiWindows.UserProfilePanel));
}
