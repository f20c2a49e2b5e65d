/*
 * Logs in to a server over a PomeloClient without any game window, and keeps what the server
 * sends. LogIn connects, enters as "test", fetches the initial state and waits for the pushes
 * after it, so a visitor is handed out only with State and Stock filled in. Ask then sends single
 * requests and turns the callback into a task.
 */
using System.Text.Json.Nodes;
using Zund.LocalServer;
using Zund.Protocol;

namespace Zund.Desktop.Tests;

/// <summary>A bare client that is logged in to a lone server.</summary>
internal sealed class Visitor : IDisposable
{
    private static readonly TimeSpan Patience = TimeSpan.FromMinutes(1);

    private readonly PomeloClient _link;

    private Visitor(int port) => _link = new PomeloClient("127.0.0.1", port, closed: null, TimeProvider.System);

    /// <summary>The resources, as last pushed.</summary>
    public long[] Stock { get; private set; } = [];

    /// <summary>"player" of the initial state.</summary>
    public JsonNode State { get; private set; } = new JsonObject();

    public static async Task<Visitor> LogIn(int port)
    {
        var visitor = new Visitor(port);
        var connected = new TaskCompletionSource(TaskCreationOptions.RunContinuationsAsynchronously);
        // Registered before connecting, so that no push is missed. Stock takes the amounts in the
        // order of the body's properties.
        visitor._link.on(
            "onRefreshResources",
            body => visitor.Stock = [.. body!.AsObject().Select(kind => (long)kind.Value!["realAmount"]!)]
        );
        visitor._link.Connect(_ => connected.SetResult());
        await connected.Task.WaitAsync(Patience);
        await visitor.Ask("connector.entryHandler.entry", new { newUid = "test" });
        visitor.State = (await visitor.Ask("city.cityHandler.initGame", new { }))["player"]!;
        // Answered after the pushes that follow the state.
        await visitor.Ask("city.cityHandler.postInitGame", new { });
        return visitor;
    }

    public async Task<JsonNode> Ask(string route, object body)
    {
        // The awaiting test continues on another thread instead of inside the link's callback,
        // which it could otherwise hold up.
        var replied = new TaskCompletionSource<JsonNode>(TaskCreationOptions.RunContinuationsAsynchronously);
        _link.request(route, Wire.ToJson(body), replied.SetResult);
        var reply = await replied.Task.WaitAsync(Patience);
        // Any code but success fails the test, so callers get only the message of a good reply.
        Assert.True((int)reply["code"]! == Reply.Success, $"{route} answered {reply}");
        return reply["msg"]!;
    }

    public void Dispose() => _link.disconnect();
}
