namespace Zund.Protocol;

/// <summary>The server's end of one connection.</summary>
public sealed class ServerConnection
{
    public static readonly TimeSpan HandshakeTime = TimeSpan.FromSeconds(10);

    private readonly Link _link;
    private readonly JsonNode _sys;
    private readonly RouteTable _routes;
    private readonly Action<IncomingRequest> _handler;
    private readonly Valve _valve;
    private ITimer? _handshakeTimer;
    private bool _acknowledged;

    internal ServerConnection(Link link, JsonNode sys, Action<IncomingRequest> handler, Valve valve)
    {
        _valve = valve;
        _link = link;
        _sys = sys;
        _routes = new RouteTable(sys);
        _handler = handler;
    }

    public bool IsOpen => _link.IsOpen;

    public void Push(string route, JsonNode body) => Send(MessageKind.Push, 0, route, body);

    public void Kick()
    {
        _link.Send(new Package(PackageType.Kick, Json.Encode(new JsonObject { ["reason"] = "kick" })));
        Close();
    }

    public void Close() => _link.Close();

    internal void Start(TimeProvider clock, Action closed, Action released)
    {
        _handshakeTimer = clock.CreateTimer(_ => Close(), null, HandshakeTime, Timeout.InfiniteTimeSpan);
        _link.Start(Receive, closed, released);
    }

    internal void Send(MessageKind kind, ulong id, string route, JsonNode body)
    {
        var message = new Message(kind, id, route, _routes.FromServer.Encode(route, body));
        var package = new Package(PackageType.Data, message.Encode(_routes));
        _valve.Pass(() => _link.Send(package));
    }

    private void Receive(Package package)
    {
        switch (package.Type)
        {
            case PackageType.Handshake:
                var reply = new JsonObject { ["code"] = 200, ["sys"] = _sys.DeepClone() };
                _link.Send(new Package(PackageType.Handshake, Json.Encode(reply)));
                break;
            case PackageType.Acknowledgement:
                _acknowledged = true;
                _handshakeTimer?.Dispose();
                _link.Send(new Package(PackageType.Heartbeat));
                break;
            case PackageType.Heartbeat:
                _link.Send(new Package(PackageType.Heartbeat));
                break;
            case PackageType.Data when _acknowledged:
                Serve(Message.Decode(package.Body, _routes));
                break;
        }
    }

    private void Serve(Message message)
    {
        if (message.Kind is not (MessageKind.Request or MessageKind.Notify))
            throw new InvalidDataException($"A client sent a {message.Kind}");

        var id = message.Kind == MessageKind.Request ? message.Id : (ulong?)null;
        // Routes are logged, where a line break could forge an entry.
        var route = string.Concat(message.Route.Select(letter => letter is >= ' ' and <= '~' ? letter : '?'));
        var request = new IncomingRequest(this, id, route, _routes.FromClient.Decode(route, message.Body));
        try
        {
            _handler(request);
        }
        catch (Exception error)
        {
            Log.Error(error, "The handler of {Route} failed", route);
            request.Reply(new JsonObject { ["code"] = 500 });
        }
    }
}
