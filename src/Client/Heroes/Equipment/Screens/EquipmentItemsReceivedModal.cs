/*
 * Turns received pieces and their amounts into entries of name, amount, icon and background, in
 * the order given, for the base modal to show.
 */
namespace tovo.Heroes;

public sealed class EquipmentItemsReceivedModal()
    : GearReceivedModal("EquipmentReceivedTitle", "EquipmentReceivedDescription")
{
    public void ShowItems((EquipmentItemDefinition Piece, int Amount)[] items) =>
        Show(
            items.Select(item =>
                (
                    item.Piece.LocalizedName,
                    item.Amount,
                    item.Piece.IconName,
                    UIHeroItems.GetIconBackgroundSprite(item.Piece)
                )
            )
        );
}
