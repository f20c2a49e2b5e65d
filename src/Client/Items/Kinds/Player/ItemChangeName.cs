/*
 * Describes the rename item, which is spent in the UnityUIChangeName screen that OpenWhereSpent
 * opens, and which another rename item would waste.
 */
namespace tovo.Items;

public sealed class ItemChangeName()
    : FixedItem("playerRenameItem", "playerRenameItemName", "playerRenameItemDescription")
{
    public override Action OpenWhereSpent => OpenScreen<UnityUIChangeName>;
    protected override (int, int) LineLengths => (0, 50);

    protected override (string, string) Information =>
        Translate("ChangePlayerRenameWindowTitle", "ChangePlayerRenameItemModalDescription");

    public override bool WouldWaste(Item other) => other is ItemChangeName;
}
