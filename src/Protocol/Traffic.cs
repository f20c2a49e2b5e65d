using System.Net;
using System.Net.Sockets;
using System.Runtime.CompilerServices;

namespace Zund.Protocol;

/// <summary>
/// Keeps count of what is on its way between the clients and servers that share one clock, so that whoever
/// drives that clock can wait until every consequence of the last step has played out.
/// </summary>
public sealed class Traffic
{
    private static readonly ConditionalWeakTable<TimeProvider, Traffic> ByClock = [];
    private static readonly TimeSpan Patience = TimeSpan.FromSeconds(30);

    private readonly object _gate = new();
    private readonly HashSet<int> _listeningPorts = [];
    private readonly List<End> _ends = [];
    private int _jobs;

    /// <summary>One end of a connection, counted in packages.</summary>
    internal sealed class End(IPEndPoint local, IPEndPoint remote)
    {
        public IPEndPoint Local { get; } = local;
        public IPEndPoint Remote { get; } = remote;
        public End? Peer { get; set; }

        /// <summary>Connected to one of our listeners, which has yet to take the connection up.</summary>
        public bool AwaitsAccept { get; set; }
        public long Sent { get; set; }
        public long Handled { get; set; }
        public bool Closing { get; set; }
        public bool Finished { get; set; }
    }

    public static Traffic On(TimeProvider clock) => ByClock.GetValue(clock, _ => new Traffic());

    /// <summary>Runs blocking network work, such as connecting, off the calling thread.</summary>
    public void Run(Action job)
    {
        Update(() => _jobs++);
        Threads.Start(
            "Network job",
            () =>
            {
                Threads.Guard("A network job", job);
                Update(() => _jobs--);
            }
        );
    }

    /// <summary>Blocks until no job runs and every package sent, and every close, has been handled.</summary>
    public void WaitUntilSettled()
    {
        if (!Settles(Patience))
            throw new TimeoutException("Network traffic did not settle");
    }

    /// <summary>The same, but gives up once nothing has moved for that long.</summary>
    public bool Settles(TimeSpan patience)
    {
        lock (_gate)
        {
            while (_jobs > 0 || !_ends.TrueForAll(IsSettled))
            {
                if (!Monitor.Wait(_gate, patience))
                    return false;
            }
            return true;
        }
    }

    internal bool IsPaired(End end)
    {
        lock (_gate)
            return end.Peer is not null;
    }

    internal void SetListening(int port, bool listening) =>
        Update(() =>
        {
            _ = listening ? _listeningPorts.Add(port) : _listeningPorts.Remove(port);
            foreach (var end in _ends.Where(end => !listening && end.Remote.Port == port))
                end.AwaitsAccept = false;
        });

    internal End Open(Socket socket)
    {
        var end = new End(Address(socket.LocalEndPoint), Address(socket.RemoteEndPoint));
        Update(() =>
        {
            // The ports alone do not tell: a stranger could hold the same one at another loopback address.
            end.Peer = _ends.Find(e => e.Peer is null && e.Local.Equals(end.Remote) && e.Remote.Equals(end.Local));
            end.Peer?.Peer = end;
            end.Peer?.AwaitsAccept = false;
            end.AwaitsAccept = end.Peer is null && _listeningPorts.Contains(end.Remote.Port);
            _ends.Add(end);
        });
        return end;
    }

    internal void Finish(End end) =>
        Update(() =>
        {
            end.Closing = end.Finished = true;
            _ends.RemoveAll(e => e.Finished && !e.AwaitsAccept);
        });

    internal void Update(Action change)
    {
        lock (_gate)
        {
            change();
            Monitor.PulseAll(_gate);
        }
    }

    /// <summary>The client's socket speaks both versions of the protocol, and the server's only one.</summary>
    private static IPEndPoint Address(EndPoint? end) =>
        end is IPEndPoint { Address.IsIPv4MappedToIPv6: true } mapped
            ? new IPEndPoint(mapped.Address.MapToIPv4(), mapped.Port)
            : (IPEndPoint)end!;

    private static bool IsSettled(End end) =>
        !end.AwaitsAccept
        && (end.Finished || !end.Closing && (end.Peer is not { } peer || !peer.Closing && peer.Sent == end.Handled));
}
