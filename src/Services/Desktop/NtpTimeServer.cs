/*
 * Asks an NTP server over UDP how far the local clock is off. GetOffset blocks its thread while
 * Query sends one packet and awaits one answer; a positive result means that the server is ahead.
 * Stamps are 64-bit fixed-point numbers, with seconds since 1900 in the upper half and fractions
 * in the lower.
 */
using System.Buffers.Binary;
using System.Net.Sockets;

namespace Zund.Services;

public sealed class NtpTimeServer(TimeProvider clock, int port = 123) : ITimeServer
{
    private const int PacketLength = 48;
    private const byte Version4Client = 0x23;
    private const int ServerMode = 4;
    private const int OriginAt = 24;
    private const int ReceivedAt = 32;
    private const int TransmittedAt = 40;
    private const double UnitsPerSecond = 1L << 32;
    private static readonly DateTimeOffset Epoch = new(1900, 1, 1, 0, 0, 0, TimeSpan.Zero);

    public TimeSpan GetOffset(string host, TimeSpan timeout)
    {
        // The time-out also covers looking the host up.
        using var deadline = new CancellationTokenSource(timeout, clock);
        return Query(host, deadline.Token).GetAwaiter().GetResult();
    }

    private async Task<TimeSpan> Query(string host, CancellationToken deadline)
    {
        using var socket = new Socket(SocketType.Dgram, ProtocolType.Udp);
        await socket.ConnectAsync(host, port, deadline).ConfigureAwait(false);

        var packet = new byte[PacketLength];
        var sent = Now();
        packet[0] = Version4Client;
        BinaryPrimitives.WriteInt64BigEndian(packet.AsSpan(TransmittedAt), sent);
        socket.Send(packet);
        var length = await socket.ReceiveAsync(packet, deadline).ConfigureAwait(false);
        var arrived = Now();

        // The mode is in the low three bits. The server must echo our transmit stamp as its
        // origin, which rules out an answer to some other query.
        if (length < PacketLength || (packet[0] & 7) != ServerMode || packet[1] == 0 || Stamp(OriginAt) != sent)
            throw new InvalidDataException("The time server's answer is malformed");
        // Differences of wrapping stamps stay right when the seconds roll over in 2036.
        var bothWays = (double)(Stamp(ReceivedAt) - sent) + (Stamp(TransmittedAt) - arrived);
        // Halving cancels an equal delay each way: sent at 100 s, received and transmitted at 107,
        // arrived at 102 gives (7 + 5) / 2 = 6 s ahead.
        return TimeSpan.FromSeconds(bothWays / 2 / UnitsPerSecond);

        long Stamp(int at) => BinaryPrimitives.ReadInt64BigEndian(packet.AsSpan(at));
    }

    /// <summary>
    /// Ticks shifted by 32 bits overflow a long, hence Int128; the cast back keeps the low 64 bits.
    /// </summary>
    private long Now() => (long)(((Int128)(clock.GetUtcNow() - Epoch).Ticks << 32) / TimeSpan.TicksPerSecond);
}
