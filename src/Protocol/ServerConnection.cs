namespace Zund.Protocol;

/// <summary>The server's end of one connection.</summary>
public sealed class ServerConnection
{
    /// <summary>In bytes. The client's own stay far below.</summary>
    public const int LongestRequest = 256 << 10;
    public const int LongestBeforeLogIn = 16 << 10;
    private const int MostUnread = 8 << 20;
    private const int MostUnreadBeforeLogIn = 1 << 20;

    /// <summary>A client sends its first request at once, and a heartbeat every few seconds.</summary>
    public static readonly TimeSpan TimeToAsk = TimeSpan.FromSeconds(15);
    public static readonly TimeSpan LongestSilence = TimeSpan.FromSeconds(30);
    private static readonly TimeSpan Tick = TimeSpan.FromSeconds(5);

    /// <summary>
    /// Strangers, those in haste, and requests so long that they cost much memory take turns: half the processors are for
    /// the others.
    /// </summary>
    private static readonly SemaphoreSlim Turns = new(Math.Max(1, Environment.ProcessorCount / 2));

    private readonly Link _link;
    private readonly JsonNode _sys;
    private readonly RouteTable _routes;
    private readonly Action<IncomingRequest> _handler;
    private readonly Valve _valve;
    private ITimer? _watch;
    private bool _acknowledged;
    private volatile bool _hasAsked;
    private volatile bool _isServing;
    private volatile int _silentTicks;

    internal ServerConnection(Link link, JsonNode sys, Action<IncomingRequest> handler, Valve valve)
    {
        _valve = valve;
        _link = link;
        _sys = sys;
        _routes = new RouteTable(sys);
        _handler = handler;
        HasLoggedIn = false;
    }

    public bool IsOpen => _link.IsOpen;

    /// <summary>Kept by whoever handles the log-in. The others make room when there are too many connections.</summary>
    public bool HasLoggedIn
    {
        get;
        set
        {
            field = value;
            (_link.LongestBody, _link.MostUnsentBytes) = value
                ? (LongestRequest, MostUnread)
                : (LongestBeforeLogIn, MostUnreadBeforeLogIn);
        }
    }

    /// <summary>Kept by the same, for one who sends more than anybody could by playing.</summary>
    public bool IsInHaste { get; set; }

    /// <summary>Whether the client belongs to the same program as the server.</summary>
    public bool IsWithinProcess => _link.IsWithinProcess;

    public void Push(string route, JsonNode body) => Send(MessageKind.Push, 0, route, body);

    public void Kick()
    {
        _link.Send(new Package(PackageType.Kick, Json.Encode(new JsonObject { ["reason"] = "kick" })));
        Close();
    }

    public void Close() => _link.Close();

    internal void Drop(string reason) => _link.Drop(reason);

    internal void Start(TimeProvider clock, Action closed)
    {
        _watch = clock.CreateTimer(_ => Watch(), null, Tick, Timeout.InfiniteTimeSpan);
        _link.Start(
            Receive,
            () =>
            {
                _watch.Dispose();
                closed();
            }
        );
    }

    internal void Send(MessageKind kind, ulong id, string route, JsonNode body)
    {
        var message = new Message(kind, id, route, _routes.FromServer.Encode(route, body));
        var package = new Package(PackageType.Data, message.Encode(_routes));
        _valve.Pass(() => _link.Send(package));
    }

    // A jump of the clock counts as one tick, because the client could not be heard meanwhile.
    private void Watch()
    {
        if (!_isServing && ++_silentTicks * Tick >= (_hasAsked ? LongestSilence : TimeToAsk))
            Close();
        else
            _watch?.Change(Tick, Timeout.InfiniteTimeSpan);
    }

    private void Receive(Package package)
    {
        // A client that only ever sends heartbeats has no business here.
        if (_hasAsked)
            _silentTicks = 0;
        switch (package.Type)
        {
            case PackageType.Handshake:
                var reply = new JsonObject { ["code"] = 200, ["sys"] = _sys.DeepClone() };
                _link.Send(new Package(PackageType.Handshake, Json.Encode(reply)));
                break;
            case PackageType.Acknowledgement:
                _acknowledged = true;
                _link.Send(new Package(PackageType.Heartbeat));
                break;
            case PackageType.Heartbeat:
                _link.Send(new Package(PackageType.Heartbeat));
                break;
            case PackageType.Data when _acknowledged:
                (_hasAsked, _isServing) = (true, true);
                if (HasLoggedIn && !IsInHaste && package.Body.Length <= LongestBeforeLogIn)
                    Serve(package.Body);
                else
                    ServeInTurn(package.Body);
                (_silentTicks, _isServing) = (0, false);
                break;
        }
    }

    private void ServeInTurn(byte[] body)
    {
        Turns.Wait();
        try
        {
            Serve(body);
        }
        finally
        {
            Turns.Release();
        }
    }

    private void Serve(byte[] body)
    {
        var message = Message.Decode(body, _routes);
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
