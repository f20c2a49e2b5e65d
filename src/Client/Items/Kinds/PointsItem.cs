namespace tovo.Items;

/// <summary>A kind that gives a number of points, with texts named after its server category.</summary>
public abstract class PointsItem(uint points) : Item(points)
{
    public override string GetTitle() => WithQuantity(ServerCategory + "ItemTitle", "{POINTS}").WrapRightToLeft(40);

    public override string GetDescription() =>
        WithQuantity(ServerCategory + "ItemDescription", "{POINTS}").WrapRightToLeft(20);

    public override string GetStoreTypeDisplay() => Utils.FormatNumberKilo(Quantity);
}
