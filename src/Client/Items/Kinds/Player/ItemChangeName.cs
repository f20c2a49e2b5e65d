namespace tovo.Items;

public sealed class ItemChangeName()
    : FixedItem("playerRenameItem", "playerRenameItemName", "playerRenameItemDescription")
{
    protected override (string, string) Information =>
        Translate("ChangePlayerRenameWindowTitle", "ChangePlayerRenameItemModalDescription");

    public override bool WouldWaste(Item other) => other is ItemChangeName;
}
