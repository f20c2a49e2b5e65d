using Zund.Protocol;

namespace tovo.Net;

/// <summary>
/// The orders whose answers were lost with the link. The next log-in asks about them before it asks for the player's state,
/// which then has what became of them. A server that keeps no account of its orders is not asked.
/// </summary>
internal static class LostOrders
{
    private const string Route = "connector.orderHandler.repeat";

    /// <summary>One that was lost on the way is carried out now, unless the player has long turned to something else.</summary>
    private static readonly TimeSpan Fresh = TimeSpan.FromMinutes(2);

    private static readonly List<Order> Open = [];
    private static readonly List<(string UserId, Action Tell)> News = [];

    /// <param name="isMinor">The player need not hear of it.</param>
    public static void Add(Order order, bool isMinor)
    {
        order.IsMinor = isMinor;
        Open.Add(order);
    }

    public static void Ask(PomeloClient client, string userId)
    {
        // Whoever logs in now need not hear of somebody else's.
        Open.RemoveAll(order => order.UserId != userId);
        News.RemoveAll(news => news.UserId != userId);
        foreach (var order in Open.ToArray())
            if (client.Knows(Route))
                client.request(Route, Question(order), reply => MainThread.Post(() => Settle(order, reply)));
            else
                Close(order, isDone: false, () => UINotification.Instance.ShowTerms("LostConnection", "OrderUnsure"));
    }

    /// <summary>Once the player can see what became of them.</summary>
    public static void Tell()
    {
        News.ForEach(news => Stage.Guard(news.Tell));
        News.Clear();
    }

    private static JsonObject Question(Order order)
    {
        var question = new JsonObject { ["link"] = order.Link, ["id"] = order.Number };
        if (order.Body is { } body && Clock.UtcNow - order.SentAt < Fresh)
            (question["route"], question["body"]) = (order.Route, body.DeepClone());
        return question;
    }

    private static void Settle(Order order, JsonNode reply)
    {
        if (reply.Int("code") == Response.OK)
        {
            Close(order, isDone: true, () => UINotification.Instance.ShowTerms("OrderArrivedTitle", "OrderArrived"));
            return;
        }
        var refusal = new Response();
        refusal.Set(reply);
        Close(order, isDone: false, () => Server.Explain(refusal));
    }

    private static void Close(Order order, bool isDone, Action news)
    {
        if (!Open.Remove(order))
            return;
        if (order.GiveBack is { } giveBack && !isDone)
            News.Add((order.UserId, giveBack));
        if (!order.IsMinor)
            News.Add((order.UserId, news));
    }
}
