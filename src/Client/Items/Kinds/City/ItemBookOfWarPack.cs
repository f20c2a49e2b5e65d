/*
 * Shares its names and text keys with ItemBookOfWar but shows how many books it holds.
 * ItemsHandler leaves it out when it marks gained items as recent.
 */
namespace tovo.Items;

/// <summary>A bundle of books, opened as it is bought.</summary>
public sealed class ItemBookOfWarPack(JsonNode json)
    : RequirementItem(json, "war_scrolls", "BookOfWar", "WarScrollsToolTip", "WarScrollsInformation")
{
    protected override Fillings Filling => Fillings.UsedElsewhere;

    public override string GetTitle() => Utils.NameCount(base.GetTitle(), Quantity);

    public override string GetStoreTypeDisplay() => Utils.FormatCount(Quantity);

    public override string DescribeUse(uint amount) => Mention("ItemsGetMessageConfirmation", amount);

    /// <summary>
    /// Shows the buy-and-use form even where a plain purchase was asked for.
    /// </summary>
    public override void SetItemForBuy(IItemCell uiItem) => SetItemForBuyAndUse(uiItem);
}
