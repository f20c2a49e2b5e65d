/*
 * Tests the limits by which the server protects itself: unread output, number of connections,
 * silence, request length, and the text of routes. The server's handler only queues requests, so
 * none is answered, and the tests take them out to reach the server's side of each connection.
 * Bare `RawPeer` sockets play the clients and decide what is sent or left unread. Time passes only
 * through `_clock`.
 */
using System.Collections.Concurrent;
using System.Net;

namespace Zund.Protocol.Tests;

public sealed class LimitTests : IDisposable
{
    private static readonly byte[] Acknowledgement = new Package(PackageType.Acknowledgement).Encode();

    private readonly FakeTimeProvider _clock = new();
    private readonly BlockingCollection<IncomingRequest> _requests = [];
    private readonly PomeloServer _server;

    public LimitTests() => _server = new PomeloServer(0, [], _clock, _requests.Add);

    public void Dispose() => _server.Dispose();

    [Fact]
    public void APeerThatReadsNothingIsGivenUp()
    {
        using var peer = RawPeer.ClientOf(_server);
        var connection = Ask(peer, "any").Connection;
        connection.HasLoggedIn = true;
        var megabyte = new JsonObject { ["text"] = new string('x', 1 << 20) };
        var sent = 0;
        // The peer never reads, so the megabytes pile up until the server closes the connection.
        // The bound of 200 ends the loop if it never does.
        for (; connection.IsOpen && sent < 200; sent++)
            connection.Push("onFlood", megabyte);
        Assert.InRange(sent, 8, 40);
    }

    [Fact]
    public void OneConnectionTooManyDropsTheOldestThatHasNotLoggedIn()
    {
        using var player = RawPeer.ClientOf(_server);
        Ask(player, "log in").Connection.HasLoggedIn = true;
        var idle = Enumerable
            .Range(1, PomeloServer.MostConnections - 1)
            .Select(_ => RawPeer.ClientOf(_server))
            .ToList();
        // The player and these peers fill the server exactly. An answer to the last one shows that
        // it has been accepted, before the late one arrives as one too many.
        idle[^1].Write(new Package(PackageType.Handshake).Encode());
        Assert.NotNull(idle[^1].Read());

        using var late = RawPeer.ClientOf(_server);
        Assert.Equal("late", Ask(late, "late").Route);
        // The player is older but has logged in, so the first idle peer goes, and just that one:
        // the second is still served below.
        idle[0].ShouldBeCut();
        Assert.Equal("still here", Ask(player, "still here").Route);
        Assert.Equal("too", Ask(idle[1], "too").Route);
        idle.ForEach(peer => peer.Dispose());
    }

    [Fact]
    public void WhoeverIsSilentOrAsksForNothingIsCutOff()
    {
        using RawPeer player = RawPeer.ClientOf(_server),
            silent = RawPeer.ClientOf(_server),
            idler = RawPeer.ClientOf(_server);
        var connection = Ask(player, "any").Connection;
        var lost = Ask(silent, "any").Connection;
        idler.Write(Acknowledgement);
        Assert.NotNull(idler.Read());

        for (var beat = 1; beat <= 20; beat++)
        {
            // Checked before the clock moves, so beat n stands at 5(n - 1) seconds. The silent
            // peer is open at 25 seconds and gone at 30, while the player lives on by heartbeats
            // alone.
            Assert.Equal((true, beat <= 6), (connection.IsOpen, lost.IsOpen));
            Beat(player);
            // The idler acknowledges and beats but never asks for anything. It is still answered
            // at 10 seconds and must be cut by the end.
            if (beat <= 3)
                Beat(idler);
            _clock.Advance(TimeSpan.FromSeconds(5));
        }
        idler.ShouldBeCut();
    }

    [Theory]
    [InlineData(false, 0x00, 0x40)]
    [InlineData(true, 0x04, 0x00)]
    public void ALongRequestIsRefusedByItsHeader(bool hasLoggedIn, byte high, byte middle)
    {
        using var peer = RawPeer.ClientOf(_server);
        Ask(peer, "any").Connection.HasLoggedIn = hasLoggedIn;
        // Passes a whole request after the flag is set, so the next header is read under the new
        // setting.
        Ask(peer, "another");
        // Only the header is sent: a type byte and three for the length, highest first. 0x004001
        // is 16,385, one more than 16 KiB, and 0x040001 is 262,145, one more than 256 KiB. The cut
        // must come without a body.
        peer.Write([(byte)PackageType.Data, high, middle, 0x01]);
        peer.ShouldBeCut();
    }

    [Fact]
    public void AStrangerOnTheSamePortOfAnotherAddressIsNotTakenForOneOfUs()
    {
        // Our address is the busy one, so the port that is free there is free at the other, too.
        using var ours = RawPeer.At("127.0.0.1");
        // Both sockets have the same port number, so a check by port alone would confuse them.
        using var theirs = RawPeer.At("127.0.0.2", ((IPEndPoint)ours.LocalEndPoint!).Port);
        theirs.Connect(IPAddress.Loopback, _server.Port);
        using var stranger = new RawPeer(theirs);
        Assert.False(Ask(stranger, "any").Connection.IsWithinProcess);

        ours.Connect(IPAddress.Loopback, _server.Port);
        _ = new Link(ours, Traffic.On(_clock));
        ours.Send([.. Acknowledgement, .. Request("any")]);
        Assert.True(Next().Connection.IsWithinProcess);
        // Asked again now that our own socket is known under the same port, the case in which a
        // mix-up would show.
        Assert.False(Ask(stranger, "any").Connection.IsWithinProcess);
    }

    [Fact]
    public void ARouteCannotBreakALogLine()
    {
        using var peer = RawPeer.ClientOf(_server);
        // The carriage return, the line feed and U+2028, which also ends a line, each become one
        // question mark.
        Assert.Equal("a??[ERR] forged?", Ask(peer, "a\r\n[ERR] forged\u2028").Route);
    }

    /// <summary>
    /// Waits for the answer, so the server has dealt with the beat before the clock moves on.
    /// </summary>
    private static void Beat(RawPeer peer)
    {
        peer.Write(new Package(PackageType.Heartbeat).Encode());
        Assert.Equal(PackageType.Heartbeat, peer.Read()!.Type);
    }

    private static byte[] Request(string route) =>
        new Package(
            PackageType.Data,
            new Message(MessageKind.Request, 1, route, []).Encode(new RouteTable(new JsonObject()))
        ).Encode();

    /// <summary>
    /// Sends the acknowledgement anew each time and reads the heartbeat it brings, which keeps the
    /// peer's stream in step for the next call. Returns the request as the server's handler
    /// received it.
    /// </summary>
    private IncomingRequest Ask(RawPeer peer, string route)
    {
        peer.Write([.. Acknowledgement, .. Request(route)]);
        Assert.Equal(PackageType.Heartbeat, peer.Read()!.Type);
        return Next();
    }

    private IncomingRequest Next() =>
        _requests.TryTake(out var request, RawPeer.Patience) ? request : throw new TimeoutException();
}
