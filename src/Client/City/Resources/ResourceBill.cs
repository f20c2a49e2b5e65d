namespace tovo.City;

/// <summary>An amount of each of the five resources: a cost, or the player's stock.</summary>
public readonly record struct ResourceBill(ulong Food, ulong Wood, ulong Iron, ulong Stone, ulong Silver)
{
    /// <summary>The resource types, in the order in which they are checked.</summary>
    public static readonly int[] Types =
    [
        ResourcesTypes.FOOD,
        ResourcesTypes.WOOD,
        ResourcesTypes.IRON,
        ResourcesTypes.STONE,
        ResourcesTypes.SILVER,
    ];

    public static ResourceBill Stock => Of(type => Game.Instance.getResource(type).Amount);

    public ulong this[int type] =>
        type switch
        {
            ResourcesTypes.FOOD => Food,
            ResourcesTypes.WOOD => Wood,
            ResourcesTypes.IRON => Iron,
            ResourcesTypes.STONE => Stone,
            ResourcesTypes.SILVER => Silver,
            _ => 0,
        };

    public static ResourceBill operator *(ResourceBill bill, uint times) => Of(type => bill[type] * times);

    public static ResourceBill operator +(ResourceBill a, ResourceBill b) => Of(type => a[type] + b[type]);

    /// <summary>Never goes below zero.</summary>
    public static ResourceBill operator -(ResourceBill a, ResourceBill b) =>
        Of(type => a[type] - Math.Min(a[type], b[type]));

    public static ResourceBill Read(JsonNode? json) => Of(type => json.UInt(ResourcesTypes.stringId[type]));

    /// <summary>What the player lacks to pay this.</summary>
    public ResourceBill Shortfall() => this - Stock;

    public bool IsCovered() => Shortfall() == default;

    /// <summary>How many times a stock pays this; without limit when it costs nothing.</summary>
    public ulong TimesPaidBy(ResourceBill stock)
    {
        var cost = this;
        return Types.Min(type => cost[type] == 0 ? ulong.MaxValue : stock[type] / cost[type]);
    }

    public static ResourceBill Of(Func<int, ulong> amount) =>
        new(amount(Types[0]), amount(Types[1]), amount(Types[2]), amount(Types[3]), amount(Types[4]));
}
