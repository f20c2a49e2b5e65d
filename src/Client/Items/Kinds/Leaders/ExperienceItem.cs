/*
 * Gives experience items one shared icon and writes the shortened amount on it, both in use cells
 * and in list cells.
 */
namespace tovo.Items;

public abstract class ExperienceItem(JsonNode json) : PointsItem(json.UInt("amount", 1))
{
    protected override Fillings Filling => Fillings.UsedFromLists;

    public override string GetIconSpriteName() => "lordXpItem";

    public override void SetupDisplayItem(IItemUseCell item)
    {
        base.SetupDisplayItem(item);
        item.SetIconLabel(GetStoreTypeDisplay());
    }

    protected override void Decorate(IItemCell cell) => cell.SetSpecialLabelBig(GetStoreTypeDisplay());
}
