/*
 * Gives an amount of one resource. The constructor reads the type, Look turns it into an order and
 * an icon, and the texts take the name from ResourcesTypes.
 */
namespace tovo.Items;

public sealed class ItemResource : Item<BaseItemResource>
{
    public ItemResource(JsonNode json)
        : base(new() { ItemCategory = ItemsHandler.ItemCategory.Resource, Quantity = json.UInt("quantity") })
    {
        itemDataSpecific.Type = ConvertJson.ToByte(json.GetValue("resourceType"));
        // Must follow the line above, because Look reads Type, which would still be 0.
        OrderIndex = Look.Order;
    }

    /// <summary>One of <see cref="ResourcesTypes"/>.</summary>
    public byte Type => itemDataSpecific.Type;

    protected override Fillings Filling => Fillings.UsedFromLists with { Owned = OwnedRow.Use };

    /// <summary>
    /// A type beyond the end of the names gives an empty name instead of an exception.
    /// </summary>
    private string ResourceName => ResourcesTypes.names.ElementAtOrDefault(Type) ?? "";

    /// <summary>
    /// An unknown type gets order 0 and no icon name.
    /// </summary>
    private (int Order, string Icon) Look =>
        (int)Type switch
        {
            ResourcesTypes.FOOD => (1, "food_l"),
            ResourcesTypes.IRON => (2, "iron_l"),
            ResourcesTypes.SILVER => (3, "silver_l"),
            ResourcesTypes.STONE => (4, "stone_l"),
            ResourcesTypes.WOOD => (5, "wood_l"),
            _ => (0, ""),
        };

    public override string GetIconSpriteName() => Look.Icon;

    public override string GetTitle() =>
        ResourcesTypes.NameAmount(Type, Utils.FormatNumber(Quantity)).WrapRightToLeft(30);

    public override string GetDescription() =>
        WithQuantity("ItemsResourceDescription", "{AMOUNT}")
            .Replace("{RESOURCE}", ResourceName.InSentence())
            .WrapRightToLeft(30);

    /// <summary>
    /// Computed as long, so a large quantity times a large amount does not wrap.
    /// </summary>
    public override string DescribeUse(uint amount) => ItemFeedback.Received((long)Quantity * amount, ResourceName);

    public override string GetStoreTypeDisplay() => Utils.FormatNumberKilo(Quantity);
}
