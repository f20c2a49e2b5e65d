/*
 * Gives typed access to the modals that list received equipment and supplies.
 */
namespace tovo.UI;

public sealed partial class UIModals
{
    public EquipmentItemsReceivedModal equipmentItemsReceivedModal => Modal<EquipmentItemsReceivedModal>();
    public SuppliesItemsReceivedModal suppliesItemsReceivedModal => Modal<SuppliesItemsReceivedModal>();
}
