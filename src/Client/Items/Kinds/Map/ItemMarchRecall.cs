/*
 * Supplies the march recall texts and, unlike its base class, allows multiple use.
 */
namespace tovo.Items;

public sealed class ItemMarchRecall() : FixedItem("marchRecall", "MarchRecall", "MarchRecallDescription")
{
    public override bool CanUseMultiple => true;
    protected override (string, string) Information => Translate("MarchRecallInfo", "MarchRecallInfoDescription");
}
