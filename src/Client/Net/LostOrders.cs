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

    private static readonly (string TitleTerm, string TextTerm) Done = ("OrderArrivedTitle", "OrderArrived");

    private static readonly List<Order> Open = [];
    private static readonly List<Order> Settled = [];

    /// <summary>Whether the server has said what became of each.</summary>
    public static bool AreSettled => Open.Count == 0;

    /// <param name="isMinor">The player need not hear of it.</param>
    public static void Add(Order order, bool isMinor)
    {
        order.IsMinor = isMinor;
        if (!Open.Contains(order))
            Open.Add(order);
    }

    /// <summary>Who sees no answer clicks again, and means the order that has just been lost.</summary>
    public static Order OrTheLast(Order order) => Open is [.., var last] && last.Repeats(order) ? last : order;

    public static void Ask(PomeloClient client, string userId)
    {
        // Whoever logs in now need not hear of somebody else's.
        Open.RemoveAll(order => order.UserId != userId);
        Settled.RemoveAll(order => order.UserId != userId);
        foreach (var order in Open.ToArray())
            if (client.Knows(Route))
                client.request(Route, Question(order), reply => MainThread.Post(() => Settle(order, reply)));
            else
                Close(order, ("LostConnection", "OrderUnsure"));
    }

    /// <summary>Once the player can see what became of them. Several that ended alike are told of once.</summary>
    public static void Tell()
    {
        foreach (var order in Settled.Where(order => order.End != Done))
            Stage.Guard(order.GiveBack);
        foreach (var end in Settled.Where(order => !order.IsMinor).Select(order => order.End).Distinct())
            if (end == Done)
                UINotification.Instance.ShowEverywhere(end.TitleTerm, end.TextTerm);
            else
                UINotification.Instance.ShowFailure(end.TextTerm, end.TitleTerm);
        Settled.Clear();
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
        var answer = new Response();
        // What an order that is done has earned comes with the player's state.
        if (reply.Int("code") != Response.OK)
            answer.Set(reply);
        Close(order, answer.Code == 0 ? Done : ("ActionNotCompleted", answer.ReasonTerm));
    }

    private static void Close(Order order, (string TitleTerm, string TextTerm) end)
    {
        if (!Open.Remove(order))
            return;
        order.End = end;
        Settled.Add(order);
        if (end != Done)
            Server.Refused.Fire(order);
    }
}
