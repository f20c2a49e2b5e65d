/*
 * Describes the side change, which lists only sell. After a use the user's avatar is checked
 * again, as it may not suit the new side.
 */
namespace tovo.Items;

public sealed class ItemChangePlayerSide()
    : FixedItem("change_player_side", "ChangePlayerSideItemName", "ChangePlayerSideItemDescription")
{
    protected override Fillings Filling => Fillings.OnlyBought;

    protected override (string, string) Information =>
        Translate("ChangePlayerSideItemName", "ChangePlayerSideItemModalDescription");

    public override bool WouldWaste(Item other) => other is ItemChangePlayerSide;

    public override void AfterUseItem(Item item, uint amount, Response response) =>
        Game.Instance.User.CheckIfAvatarIsCorrect();
}
