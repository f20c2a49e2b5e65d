using System.Net.Sockets;
using Zund.Protocol;

namespace Zund.LocalServer;

/// <summary>The embedded game server: gate and connector on one loopback port.</summary>
public sealed class GameServer : IDisposable
{
    private const int HeartbeatSeconds = 5;

    private readonly ServerOptions _options;
    private readonly Valve _valve = new();
    private GameLoop _loop;
    private PomeloServer? _listener;

    private GameServer(ServerOptions options) => (_options, _loop) = (options, new GameLoop(options));

    public int Port => _loop.Port;

    /// <summary>What the gate answers: 200, or 2002 for maintenance and 2003 for an outdated client.</summary>
    public int GateCode
    {
        get => _loop.GateCode;
        set => _loop.GateCode = value;
    }

    /// <summary>While set, requests are carried out but replies and pushes wait. A <see cref="Stop"/> then loses them.</summary>
    public bool Lags
    {
        get => _valve.IsShut;
        set => _valve.IsShut = value;
    }

    /// <summary>Whether the lords do things by themselves.</summary>
    public bool LordsAct
    {
        get => _loop.LordsAct;
        set
        {
            _loop.LordsAct = value;
            InWorld(DeedsArea.Stir);
        }
    }

    /// <summary>While set, nothing can be saved.</summary>
    public bool DiskFails
    {
        get => _loop.Save.RejectsWrites;
        set => _loop.Save.RejectsWrites = value;
    }

    /// <summary>Sees each request's route and body first. A reply that it returns is sent in place of the real one.</summary>
    public Func<string, JsonNode, Reply?>? Intercept { get; set; }

    /// <summary>Each request's route and body as it arrives, on the connection's thread.</summary>
    public event Action<string, JsonNode>? Received;

    /// <exception cref="SaveException">The save cannot be used.</exception>
    /// <exception cref="SocketException">The port is taken.</exception>
    public static GameServer Start(ServerOptions options)
    {
        var server = new GameServer(options);
        try
        {
            if (options.DataFolder is { } folder)
                BundlePublisher.Publish(folder);
            server.Listen(options.Port, options.FallBackToFreePort);
            return server;
        }
        catch
        {
            server.Dispose();
            throw;
        }
    }

    /// <summary>Changes nothing, but makes the first log-in quicker: its code is compiled, and its documents are read.</summary>
    public void WarmUp() => _loop.Try(Accounts.LogInArea.Rehearse);

    /// <summary>Drops every connection and accepts none until <see cref="Restart"/>. Timers run on.</summary>
    public void Stop() => Interlocked.Exchange(ref _listener, null)?.Dispose();

    public void Restart()
    {
        Stop();
        Listen(Port, fallBack: false);
    }

    /// <summary>Like <see cref="Stop"/>, but also forgets all that is not in the save, as a new process would.</summary>
    public void Reboot()
    {
        Dispose();
        _loop = new GameLoop(_options with { LordsAct = LordsAct }) { Port = Port, GateCode = GateCode };
    }

    /// <summary>Runs a transaction on the player who logged in last, or else on the seeded one.</summary>
    public T With<T>(Func<Player, T> work) =>
        _loop.Run(world =>
        {
            var id = _loop.Sessions.FindLast(session => session.PlayerId != 0)?.PlayerId ?? 1;
            return work(world.FindPlayer(id) ?? throw new InvalidOperationException("There is no player yet"));
        });

    public void With(Action<Player> work) =>
        With(player =>
        {
            work(player);
            return true;
        });

    /// <summary>Runs a transaction that loads no player by itself.</summary>
    public T InWorld<T>(Func<World, T> work) => _loop.Run(work);

    public void InWorld(Action<World> work) => _loop.Run(work);

    public LordHandle Lord(string name) => new(this, name);

    public void Push(string route, object? body = null) => With(player => player.Push(route, body));

    public void Kick() => With(_ => _loop.Sessions.ForEach(session => session.Connection.Kick()));

    /// <summary>Whether a player's request has changed anything, if it is one of his last.</summary>
    /// <param name="link">The number of the log-in that it came by.</param>
    public bool HasDone(int playerId, long link, ulong request) =>
        InWorld(world => world.HasDone(playerId, new OrderNumber(link, request)));

    public bool Serves(string route) => _loop.Registry.Routes.ContainsKey(route);

    public void Dispose()
    {
        Stop();
        _loop.Dispose();
    }

    private void Listen(int port, bool fallBack)
    {
        var routes = _loop.Registry.Routes.Keys.Order(StringComparer.Ordinal);
        var dict = routes.Index().ToDictionary(route => route.Item, route => route.Index + 1);
        var sys = Wire.ToJson(new { heartbeat = HeartbeatSeconds, dict }).AsObject();
        try
        {
            _listener = new PomeloServer(port, sys, _options.Clock, Serve, _valve);
            _loop.Port = _listener.Port;
            Log.Information("The built-in server listens on port {Port}", Port);
        }
        catch (SocketException error) when (fallBack && error.SocketErrorCode == SocketError.AddressAlreadyInUse)
        {
            Listen(0, fallBack: false);
        }
    }

    private void Serve(IncomingRequest request)
    {
        if (_options.IsPrivate && !request.Connection.IsWithinProcess)
        {
            request.Reply(Accounts.LogInArea.NoPlace.ToJson());
            return;
        }
        if (!Fields.IsSound(request.Body))
        {
            request.Reply(Reply.Refused(InvalidRequest).ToJson());
            return;
        }
        Received?.Invoke(request.Route, request.Body);
        if (Intercept?.Invoke(request.Route, request.Body) is { } reply)
            request.Reply(reply.ToJson());
        else
            _loop.Serve(request);
    }
}
