/*
 * Serves two kinds of item with one class: the vipPoints category holds points, and the rest hold
 * seconds. IsPoints then picks the limit of a use, the icon steps, the number format and the
 * placeholder in the texts.
 */
namespace tovo.Items;

/// <summary>VIP points, or seconds of VIP time.</summary>
public sealed class ItemVipItem(JsonNode json)
    : Item(json.UInt(json.Text("category") == Points ? "amount" : "seconds", 1))
{
    private const string Points = nameof(ItemsHandler.ItemCategoryTypeNames.vipPoints);

    public override long MostOfUse => IsPoints ? NeededFor(Game.Instance.MissingVipPoints) : base.MostOfUse;

    protected override Fillings Filling => Fillings.UsedFromLists;

    private bool IsPoints => ServerCategory == Points;

    public override string GetIconSpriteName()
    {
        // The time limits are one day and seven days in seconds, and both limits are inclusive.
        // Three days, 259200, is above the first and below the second, so the icon name ends in 2.
        var (small, medium) = IsPoints ? (1000, 50000) : (86400, 604800);
        return ServerCategory
            + (
                Quantity <= small ? "1"
                : Quantity <= medium ? "2"
                : "3"
            );
    }

    public override string GetTitle() => WithValue(ServerCategory + "ItemTitle").WrapRightToLeft(40);

    public override string GetDescription() => WithValue(ServerCategory + "ItemDescription").WrapRightToLeft(40);

    public override string GetStoreTypeDisplay() =>
        IsPoints ? Utils.FormatNumberKilo(Quantity) : Utils.FormatTimeFriendly(Quantity);

    public override string DescribeUse(uint amount) =>
        WithValue(IsPoints ? "VipPointsAddedNotification" : "VipTimeAddedNotification", amount);

    public override void AfterUseItem(Item item, uint amount, Response response) =>
        AppsFlyerManager.TrackEvent(AppsFlyerEvent.EventName.activateVip);

    protected override void Decorate(IItemCell cell) => cell.SetSpecialLabelBig(GetStoreTypeDisplay());

    /// <summary>
    /// Titles and descriptions leave amount at 1 to describe a single item; DescribeUse passes the
    /// number used.
    /// </summary>
    private string WithValue(string term, uint amount = 1) =>
        IsPoints ? WithQuantity(term, "{POINTS}", amount) : WithTime(term, amount);
}
