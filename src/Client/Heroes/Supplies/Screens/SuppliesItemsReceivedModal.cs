/*
 * Shows the supplies received from a chest in the shared gear modal. ShowItems turns each kind and
 * amount into the name, count, icon and background that the base class displays.
 */
namespace tovo.Heroes;

public sealed class SuppliesItemsReceivedModal()
    : GearReceivedModal("SuppliesReceivedTitle", "SuppliesReceivedDescription")
{
    public void ShowItems((SuppliesItemDefinition Kind, int Amount)[] items) =>
        Show(
            items.Select(item =>
                (
                    item.Kind.LocalizedName,
                    item.Amount,
                    item.Kind.IconName,
                    UIHeroSupplies.GetIconBackgroundSprite(item.Kind)
                )
            )
        );
}
