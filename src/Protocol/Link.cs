using System.Net.Sockets;

namespace Zund.Protocol;

/// <summary>Carries packages over a socket, with a thread for each direction so that sending never blocks.</summary>
internal sealed class Link
{
    private const int SendTimeoutMilliseconds = 30_000;

    private static readonly TimeSpan CloseGrace = TimeSpan.FromSeconds(1);

    private readonly Socket _socket;
    private readonly NetworkStream _stream;
    private readonly Traffic _traffic;
    private readonly Traffic.End _end;
    private readonly Queue<byte[]> _outbox = [];
    private volatile bool _isClosing;
    private long _unsentBytes;

    public Link(Socket socket, Traffic traffic)
    {
        socket.NoDelay = true;
        socket.SendTimeout = SendTimeoutMilliseconds;
        _socket = socket;
        _stream = new NetworkStream(socket);
        _traffic = traffic;
        _end = traffic.Open(socket);
    }

    public int LongestBody { get; set; } = Package.MaxBodyLength;

    /// <summary>A peer that has left this much unread is given up, or it could fill the memory.</summary>
    public int MostUnsentBytes { get; set; } = 8 << 20;

    public bool IsOpen => !_isClosing;

    /// <summary>Whether the other end is in this process, on the same clock. It is known as soon as that has sent anything.</summary>
    public bool IsWithinProcess => _traffic.IsPaired(_end);

    /// <summary>Both callbacks run on the receive thread; a package that cannot be understood ends the link.</summary>
    public void Start(Action<Package> received, Action closed, Action? arriving = null)
    {
        var receiver = Threads.Start("Socket receive", () => Receive(received, closed, arriving));
        Threads.Start("Socket send", () => Transmit(receiver));
    }

    public void Send(Package package)
    {
        if (IsOpen && Interlocked.Read(ref _unsentBytes) > MostUnsentBytes)
            Drop("its peer does not read");
        var bytes = package.Encode();
        _traffic.Update(() =>
        {
            if (!IsOpen)
                return;
            _end.Sent++;
            Interlocked.Add(ref _unsentBytes, bytes.Length);
            lock (_outbox)
            {
                _outbox.Enqueue(bytes);
                Monitor.Pulse(_outbox);
            }
        });
    }

    /// <summary>Stops delivering packages, and closes once those already sent have left.</summary>
    public void Close() =>
        _traffic.Update(() =>
        {
            _end.Closing = true;
            lock (_outbox)
            {
                _isClosing = true;
                Monitor.Pulse(_outbox);
            }
        });

    /// <summary>Closes at once, whatever has not been sent.</summary>
    public void Drop(string reason)
    {
        Log.Warning("Dropping a connection: {Reason:l}", reason);
        Close();
        _socket.Dispose();
    }

    private void Receive(Action<Package> received, Action closed, Action? arriving)
    {
        try
        {
            while (Package.Read(_stream, LongestBody, arriving) is { } package)
            {
                if (IsOpen)
                    received(package);
                _traffic.Update(() => _end.Handled++);
            }
        }
        catch (Exception error)
        {
            if (IsOpen)
                Log.Warning("Closing a connection: {Reason}", error.Message);
        }
        Close();
        Threads.Guard("The connection-closed callback", closed);
        _traffic.Finish(_end);
    }

    /// <summary>Sleeps at once, where a library's queue would first spin: hundreds of links would keep a core busy.</summary>
    /// <returns>Null once the link is closed and all has been sent.</returns>
    private byte[]? NextToSend()
    {
        lock (_outbox)
        {
            while (_outbox.Count == 0 && !_isClosing)
                Monitor.Wait(_outbox);
            return _outbox.TryDequeue(out var bytes) ? bytes : null;
        }
    }

    private void Transmit(Thread receiver)
    {
        try
        {
            while (NextToSend() is { } bytes)
            {
                _stream.Write(bytes);
                Interlocked.Add(ref _unsentBytes, -bytes.Length);
            }
            _socket.Shutdown(SocketShutdown.Send);
        }
        catch (Exception error) when (error is IOException or SocketException or ObjectDisposedException)
        {
            Log.Debug("Sending stopped: {Reason}", error.Message);
        }
        // Closing over unread data resets the connection, and the peer could lose our last package.
        receiver.Join(CloseGrace);
        _socket.Dispose();
    }
}
