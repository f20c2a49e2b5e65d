/*
 * Plays one end of a loopback TCP connection with raw bytes, so that a test decides what the code
 * at the other end receives and in which pieces. ClientOf faces a PomeloServer and ServerFor a
 * PomeloClient; after ServerFor, ShakeHands brings the client to the connected state. A read
 * blocks for at most Patience. The methods that expect the connection to end accept a reset as
 * well as an orderly close, but let a timeout through to fail the test.
 */
using System.Net;
using System.Net.Sockets;
using System.Text;

namespace Zund.Protocol.Tests;

/// <summary>The other end of a connection, driven byte by byte.</summary>
internal sealed class RawPeer : IDisposable
{
    public static readonly TimeSpan Patience = TimeSpan.FromSeconds(20);

    private readonly Socket _socket;
    private readonly NetworkStream _stream;

    /// <summary>
    /// NoDelay sends small writes at once instead of gathering them. The timeout also governs reads
    /// through the stream, which does not own the socket, so Dispose closes the socket itself.
    /// </summary>
    public RawPeer(Socket socket)
    {
        (socket.NoDelay, socket.ReceiveTimeout) = (true, (int)Patience.TotalMilliseconds);
        (_socket, _stream) = (socket, new NetworkStream(socket));
    }

    public static RawPeer ClientOf(PomeloServer server)
    {
        var socket = At("127.0.0.1");
        socket.Connect(IPAddress.Loopback, server.Port);
        return new RawPeer(socket);
    }

    /// <returns>A socket that will connect from that address.</returns>
    public static Socket At(string address, int port = 0)
    {
        var socket = new Socket(AddressFamily.InterNetwork, SocketType.Stream, ProtocolType.Tcp);
        socket.Bind(new IPEndPoint(IPAddress.Parse(address), port));
        return socket;
    }

    public static RawPeer ServerFor(out PomeloClient client, Action<bool> closed, TimeProvider clock)
    {
        // Port 0 lets the system pick a free port. AcceptSocket blocks, so the client's
        // constructor must already open the connection, before Connect is called. The accepted
        // socket outlives the listener.
        using var listener = new TcpListener(IPAddress.Loopback, 0);
        listener.Start();
        client = new PomeloClient("127.0.0.1", ((IPEndPoint)listener.LocalEndpoint).Port, closed, clock);
        return new RawPeer(listener.AcceptSocket());
    }

    /// <summary>
    /// The steps must keep this order, since each Read blocks until the client has taken the step
    /// before it.
    /// </summary>
    public void ShakeHands(PomeloClient client, JsonObject sys)
    {
        using var connected = new ManualResetEventSlim();
        client.Connect(_ => connected.Set());
        Assert.Equal("0.3.0", (string?)JsonNode.Parse(Read()!.Body)!["sys"]!["version"]);
        Write(new Package(PackageType.Handshake, Encoding.UTF8.GetBytes($$"""{"code":200,"sys":{{sys}}}""")).Encode());
        Assert.Equal(PackageType.Acknowledgement, Read()!.Type);
        Assert.True(connected.Wait(Patience));
    }

    public Package? Read() => Package.Read(_stream);

    public void Write(byte[] bytes) => _stream.Write(bytes);

    /// <summary>Writes in pieces, stops sending, and waits for the other end to close, which it may do at any point.</summary>
    public void WriteAndHangUp(byte[] bytes, int pieceLength)
    {
        try
        {
            // Ten bytes with a piece length of 4 go out as 4, 4 and 2.
            foreach (var piece in bytes.Chunk(pieceLength))
                _socket.Send(piece);
            _socket.Shutdown(SocketShutdown.Send);
            // What still arrives is thrown away; a count of 0 means that the other end has closed.
            while (_socket.Receive(new byte[4096]) > 0) { }
        }
        catch (SocketException error) when (error.SocketErrorCode != SocketError.TimedOut) { }
    }

    /// <summary>The other end has closed, in good order or not.</summary>
    public void ShouldBeCut()
    {
        try
        {
            Assert.Null(Read());
        }
        catch (IOException error)
            when (error.InnerException is SocketException { SocketErrorCode: not SocketError.TimedOut }) { }
    }

    public void Dispose() => _socket.Dispose();
}
