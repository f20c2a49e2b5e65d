/*
 * Turns the json multiplier into a whole percentage, so 0.5 becomes 50, and builds the texts, the
 * label and the icon choice on that number.
 */
namespace tovo.Items;

/// <summary>Hastens a march. Its <see cref="Item.Quantity"/> is a percentage, not seconds.</summary>
public sealed class ItemMarchSpeedUp(JsonNode json)
    : Item((uint)(json.Double("multiplier") * 100), ItemsHandler.ItemCategory.Speedup)
{
    /// <summary>
    /// The one percentage with an icon of its own, reached by a multiplier of 0.7.
    /// </summary>
    private const uint SpecialPercent = 70;

    public override bool CanUseMultiple => false;
    public override bool LeavesItsList => true;
    protected override Fillings Filling => Fillings.UsedOnTimers;

    public override string GetIconSpriteName() => Quantity == SpecialPercent ? "march_boots_special" : "march_boots";

    public override string GetTitle() => WithQuantity("SpeedUpMarchTitleMin", "{PERCENT}").WrapRightToLeft(40);

    public override string GetDescription() =>
        WithQuantity("SpeedUpMarchDescriptionMin", "{PERCENT}").WrapRightToLeft(40);

    public override string GetStoreTypeDisplay() => Utils.WithPercent(Utils.FormatNumber(Quantity));

    /// <summary>
    /// The percentages are not compared, so another march speed-up of whatever strength counts.
    /// </summary>
    public override bool WouldWaste(Item other) => other is ItemMarchSpeedUp;

    protected override void Decorate(IItemCell cell) => cell.SetSpecialLabel(GetStoreTypeDisplay());
}
