namespace Zund.LocalServer;

/// <summary>Names a request for good: the log-in whose link brought it, and its number there.</summary>
internal readonly record struct OrderNumber(long Link, ulong Id);

/// <summary>A player's last requests that changed something, saved with what they changed. None is carried out twice.</summary>
internal sealed class DoneOrders
{
    private const int MostKept = 40;

    public List<OrderNumber> Last { get; set; } = [];

    public void Add(OrderNumber order)
    {
        Last.Add(order);
        if (Last.Count > MostKept)
            Last.RemoveAt(0);
    }
}

/// <summary>What a handler returns to have another route answer in its place, in a transaction of its own.</summary>
internal sealed record Forward(OrderNumber Order, string Route, JsonNode Body);
