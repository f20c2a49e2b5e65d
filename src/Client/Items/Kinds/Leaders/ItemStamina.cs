/*
 * Gives stamina points, which lists only sell and the bag can use.
 */
namespace tovo.Items;

public sealed class ItemStamina(JsonNode json) : PointsItem(json.UInt("amount"))
{
    public override ItemAction BagAction => UseInBag;
    protected override Fillings Filling => Fillings.OnlyBought;

    /// <summary>
    /// Widened to long first, because a product of two uints could wrap.
    /// </summary>
    public override string DescribeUse(uint amount) =>
        ItemFeedback.Received((long)Quantity * amount, Localization.Get("Stamina"));

    public override string GetIconSpriteName() => "stamina";
}
