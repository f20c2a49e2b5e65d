using System.Collections.Concurrent;
using System.Net.Sockets;

namespace Zund.Protocol;

/// <summary>The client end of a connection. Callbacks run on its receive thread; any thread may send.</summary>
public sealed class PomeloClient
{
    private const int Accepted = 200;

    private readonly TimeProvider _clock;
    private readonly Link _link;
    private readonly ConcurrentDictionary<ulong, (string Route, Action<JsonNode> Callback)> _pending = [];
    private readonly ConcurrentDictionary<string, Action<JsonNode>[]> _handlers = [];
    private Action<bool>? _closed;
    private Action<JsonNode>? _connected;
    private volatile RouteTable _routes = new();
    private volatile Heartbeat? _heartbeat;
    private ulong _lastId;
    private long _lastData;

    /// <summary>Connects on the calling thread, and throws a <see cref="SocketException"/> when it cannot.</summary>
    /// <param name="closed">Called once when the connection ends, with whether the server kicked us.</param>
    public PomeloClient(string host, int port, Action<bool>? closed, TimeProvider clock)
    {
        _clock = clock;
        _closed = closed;
        var socket = new Socket(SocketType.Stream, ProtocolType.Tcp);
        try
        {
            socket.Connect(host, port);
            _link = new Link(socket, Traffic.On(clock));
        }
        catch
        {
            socket.Dispose();
            throw;
        }
        _link.Start(Receive, () => disconnect(), NoteData);
    }

    /// <summary>Every push, bound or not, with its route.</summary>
    public event Action<string, JsonNode>? Pushed;

    public bool IsOpen => _link.IsOpen;

    /// <summary>When an answer, or a part of a longer message, last came in, in UTC. Short news says nothing about an answer.</summary>
    public DateTime LastData => new(Interlocked.Read(ref _lastData), DateTimeKind.Utc);

    /// <summary>Shakes hands. A refusal closes the connection without calling back.</summary>
    public void Connect(Action<JsonNode> connected)
    {
        _connected = connected;
        var hello = new JsonObject
        {
            ["sys"] = new JsonObject { ["version"] = "0.3.0", ["type"] = "zund-desktop" },
            ["user"] = new JsonObject(),
        };
        _link.Send(new Package(PackageType.Handshake, Json.Encode(hello)));
    }

    /// <summary>Whether the server has declared the route.</summary>
    public bool Knows(string route) => _routes.NumberOf(route) is not null;

    public void request(string route, Action<JsonNode> callback) => request(route, new JsonObject(), callback);

    /// <returns>The request's number on this connection.</returns>
    public ulong request(string route, JsonNode body, Action<JsonNode> callback)
    {
        var id = Interlocked.Increment(ref _lastId);
        var message = new Message(MessageKind.Request, id, route, _routes.FromClient.Encode(route, body));
        var package = new Package(PackageType.Data, message.Encode(_routes));
        _pending[id] = (route, callback);
        _link.Send(package);
        return id;
    }

    public void on(string route, Action<JsonNode> handler) =>
        _handlers.AddOrUpdate(route, [handler], (_, earlier) => [.. earlier, handler]);

    public void SendHeartbeat() => _link.Send(new Package(PackageType.Heartbeat));

    public void disconnect(bool kicked = false)
    {
        var closed = Interlocked.Exchange(ref _closed, null);
        _link.Close();
        _heartbeat?.Dispose();
        if (closed is not null)
            Threads.Guard("The connection-closed callback", () => closed(kicked));
    }

    /// <summary>Drops the connection-closed callback, so that <see cref="disconnect"/> closes silently.</summary>
    public void ReleaseCallback() => Interlocked.Exchange(ref _closed, null);

    /// <summary>When the server was last heard from, in UTC; now when no heartbeat runs.</summary>
    public DateTime getHeartbeatLastTime() => _heartbeat?.LastReceipt ?? _clock.GetUtcNow().UtcDateTime;

    private void NoteData()
    {
        Interlocked.Exchange(ref _lastData, _clock.GetUtcNow().UtcTicks);
        _heartbeat?.Received();
    }

    private void Receive(Package package)
    {
        switch (package.Type)
        {
            case PackageType.Handshake when Interlocked.Exchange(ref _connected, null) is { } connected:
                FinishHandshake(Json.Decode(package.Body), connected);
                break;
            case PackageType.Heartbeat:
                _heartbeat?.Received();
                break;
            case PackageType.Data:
                _heartbeat?.Received();
                Deliver(Message.Decode(package.Body, _routes));
                break;
            case PackageType.Kick:
                disconnect(kicked: true);
                break;
        }
    }

    private void FinishHandshake(JsonNode reply, Action<JsonNode> connected)
    {
        if (Json.Number(reply["code"]) != Accepted)
            throw new InvalidDataException($"The server refused the handshake with code {reply["code"]}");

        _routes = new RouteTable(reply["sys"]);
        _link.Send(new Package(PackageType.Acknowledgement));
        if (Json.Number(reply["sys"]?["heartbeat"]) is >= 1 and var seconds)
        {
            _heartbeat = new Heartbeat(
                _clock,
                TimeSpan.FromSeconds(seconds),
                beat: SendHeartbeat,
                timedOut: () => disconnect()
            );
        }
        Threads.Guard("The handshake callback", () => connected(reply));
    }

    private void Deliver(Message message)
    {
        if (message.Kind == MessageKind.Response && _pending.TryRemove(message.Id, out var asked))
        {
            NoteData();
            Call(asked.Callback, asked.Route, message.Body);
        }
        else if (message.Kind == MessageKind.Push)
        {
            if (Pushed is { } observer)
                Call(body => observer(message.Route, body), message.Route, message.Body);
            foreach (var handler in _handlers.GetValueOrDefault(message.Route, []))
                Call(handler, message.Route, message.Body);
        }
    }

    // Each handler gets a tree of its own, since it may hand it to another thread.
    private void Call(Action<JsonNode> handler, string route, byte[] body)
    {
        var payload = _routes.FromServer.Decode(route, body);
        Threads.Guard($"The handler of {route}", () => handler(payload));
    }
}
