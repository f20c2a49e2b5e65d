using System.Collections.Concurrent;
using System.Net;
using System.Net.Sockets;

namespace Zund.Protocol;

/// <summary>The listening end, on loopback only. Each connection's requests arrive in order on its own thread.</summary>
public sealed class PomeloServer : IDisposable
{
    /// <summary>Each takes a descriptor and two threads. Further ones wait in the system's backlog.</summary>
    public const int MostConnections = 64;

    private readonly Socket _listener = new(AddressFamily.InterNetwork, SocketType.Stream, ProtocolType.Tcp);
    private readonly ConcurrentDictionary<ServerConnection, bool> _connections = [];
    private readonly Traffic _traffic;
    private readonly Thread _acceptor;
    private readonly SemaphoreSlim _places = new(MostConnections);
    private readonly TimeProvider _clock;
    private volatile bool _stopped;

    /// <param name="port">0 takes any free port. A taken one throws a <see cref="SocketException"/>.</param>
    /// <param name="sys">What the handshake declares: "heartbeat", "dict", "protos".</param>
    public PomeloServer(
        int port,
        JsonObject sys,
        TimeProvider clock,
        Action<IncomingRequest> handler,
        Valve? valve = null
    )
    {
        try
        {
            _listener.Bind(new IPEndPoint(IPAddress.Loopback, port));
            _listener.Listen();
        }
        catch
        {
            _listener.Dispose();
            throw;
        }
        Port = ((IPEndPoint)_listener.LocalEndPoint!).Port;
        (_clock, _traffic) = (clock, Traffic.On(clock));
        _traffic.SetListening(Port, true);
        _acceptor = Threads.Start("Socket accept", () => Accept(sys, handler, valve ?? new Valve()));
    }

    public int Port { get; }

    public void Dispose()
    {
        _stopped = true;
        _listener.Dispose();
        _places.Release();
        _acceptor.Join();
        foreach (var connection in _connections.Keys)
            connection.Close();
        _traffic.SetListening(Port, false);
    }

    private void Accept(JsonObject sys, Action<IncomingRequest> handler, Valve valve)
    {
        while (!_stopped)
        {
            _places.Wait();
            try
            {
                var connection = new ServerConnection(
                    new Link(_listener.Accept(), _traffic),
                    sys.DeepClone(),
                    handler,
                    valve
                );
                _connections[connection] = true;
                connection.Start(
                    _clock,
                    closed: () => _connections.TryRemove(connection, out _),
                    released: () => _places.Release()
                );
            }
            catch (Exception error) when (error is SocketException or IOException or ObjectDisposedException)
            {
                _places.Release();
                if (!_stopped)
                    Log.Warning("Could not accept a connection: {Reason}", error.Message);
            }
        }
    }
}
