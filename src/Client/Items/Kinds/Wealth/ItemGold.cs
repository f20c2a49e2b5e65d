/*
 * Shows a sum of gold, spelled out in the title and description and shortened to the kilo form on
 * the store label.
 */
namespace tovo.Items;

public sealed class ItemGold(JsonNode json) : Item(json.UInt("amount"), ItemsHandler.ItemCategory.Resource)
{
    protected override Fillings Filling => new(OwnedRow.Use, BuyRow.Plain, BuyAndUseRow.BuyAndUse);

    private string Sum => Utils.FormatGold(Quantity);

    public override string GetIconSpriteName() => "gold_l";

    public override string GetTitle() => Sum.WrapRightToLeft(30);

    public override string GetDescription() => Localization.Get("GoldItemDescription", ("GOLD", Sum));

    /// <summary>
    /// The cast comes before the multiplication, which as a product of two uints could wrap.
    /// </summary>
    public override string DescribeUse(uint amount) =>
        ItemFeedback.Received((long)Quantity * amount, Localization.Get("Gold"));

    public override string GetStoreTypeDisplay() => Utils.FormatNumberKilo(Quantity);
}
