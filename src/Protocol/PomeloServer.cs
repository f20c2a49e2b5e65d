/*
 * Accepts loopback TCP connections on one background thread and wraps each socket in a Link and a
 * ServerConnection, which passes requests to the given handler. The accepting thread, Dispose and
 * the callbacks that report a close share the list of connections, so it is touched only under its
 * own lock. A connection enters the list before it starts and leaves it through Forget.
 */
using System.Net;
using System.Net.Sockets;

namespace Zund.Protocol;

/// <summary>The listening end, on loopback only. Each connection's requests arrive in order on its own thread.</summary>
public sealed class PomeloServer : IDisposable
{
    /// <summary>Each takes a descriptor and two threads. One more drops the oldest that has not logged in.</summary>
    public const int MostConnections = 256;

    private readonly Socket _listener = new(AddressFamily.InterNetwork, SocketType.Stream, ProtocolType.Tcp);
    private readonly List<ServerConnection> _connections = [];
    private readonly Traffic _traffic;
    private readonly Thread _acceptor;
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
        // Read back from the socket, since with port 0 the system picks the number.
        Port = ((IPEndPoint)_listener.LocalEndPoint!).Port;
        (_clock, _traffic) = (clock, Traffic.On(clock));
        // Comes before the accepting thread starts, and lets Traffic count a client that has
        // connected here but is not yet accepted.
        _traffic.SetListening(Port, true);
        _acceptor = Threads.Start("Socket accept", () => Accept(sys, handler, valve ?? new Valve()));
    }

    public int Port { get; }

    public void Dispose()
    {
        // Set before the listener closes: closing it makes a blocked Accept throw, and the flag
        // then ends the loop without a warning.
        _stopped = true;
        _listener.Dispose();
        // Once this thread has ended, no connection can join the list behind the sweep below.
        _acceptor.Join();
        lock (_connections)
            _connections.ForEach(connection => connection.Close());
        // Also releases client ends still marked as awaiting an accept, which would otherwise keep
        // Traffic from settling.
        _traffic.SetListening(Port, false);
    }

    private void Accept(JsonObject sys, Action<IncomingRequest> handler, Valve valve)
    {
        while (!_stopped)
        {
            try
            {
                var link = new Link(_listener.Accept(), _traffic);
                Welcome(new ServerConnection(link, sys.DeepClone(), handler, valve));
            }
            catch (Exception error) when (error is SocketException or IOException or ObjectDisposedException)
            {
                if (!_stopped)
                    Log.Warning("Could not accept a connection: {Reason}", error.Message);
            }
        }
    }

    private void Welcome(ServerConnection connection)
    {
        ServerConnection? surplus = null;
        lock (_connections)
        {
            _connections.Add(connection);
            // At 257 connections the first in the list without a log-in goes; when all the older
            // ones have logged in, that is the newcomer itself.
            if (_connections.Count > MostConnections)
                surplus = _connections.Find(waiting => !waiting.HasLoggedIn) ?? connection;
        }
        // Started even if it is the surplus one, so that its closed callback is in place to take
        // it off the list.
        connection.Start(_clock, closed: () => Forget(connection));
        surplus?.Drop("there are too many");
    }

    private void Forget(ServerConnection connection)
    {
        lock (_connections)
            _connections.Remove(connection);
    }
}
