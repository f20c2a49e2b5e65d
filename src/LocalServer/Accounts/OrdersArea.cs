namespace Zund.LocalServer.Accounts;

/// <summary>Lets a client that has lost its link learn what became of its last orders.</summary>
public sealed class OrdersArea : Area
{
    private const string Repeat = "connector.orderHandler.repeat";

    public override void Register(Registry on) =>
        on.Route(
            Repeat,
            request =>
            {
                var order = new OrderNumber(request.Long("link"), (ulong)request.Long("id"));
                if (request.World.HasDone(request.PlayerId, order))
                    return new Reply(Reply.Success, new { isDone = true });
                // Without a route the client only asks.
                var route = request.OptionalText("route") ?? throw Refuse("ServerOrderLost");
                Require(route != Repeat && !on.OpenRoutes.Contains(route));
                return new Forward(order, route, request.Object("body").Body);
            }
        );
}
