using System.Collections.Concurrent;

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
        var megabyte = new JsonObject { ["text"] = new string('x', 1 << 20) };
        var sent = 0;
        for (; connection.IsOpen && sent < 200; sent++)
            connection.Push("onFlood", megabyte);
        Assert.InRange(sent, 8, 40);
    }

    [Fact]
    public void ConnectionsBeyondTheCapWaitUntilSilentOnesTimeOut()
    {
        using var greeted = RawPeer.ClientOf(_server);
        var established = Ask(greeted, "first").Connection;
        var silent = Enumerable
            .Range(1, PomeloServer.MostConnections - 1)
            .Select(_ => RawPeer.ClientOf(_server))
            .ToList();
        silent[^1].Write(new Package(PackageType.Handshake).Encode());
        Assert.NotNull(silent[^1].Read());

        using var late = RawPeer.ClientOf(_server);
        late.Write([.. Acknowledgement, .. Request("late")]);
        Assert.False(_requests.TryTake(out _, TimeSpan.FromMilliseconds(300)));

        _clock.Advance(ServerConnection.HandshakeTime);
        Assert.All(silent, peer => Assert.Null(peer.Read()));
        Assert.Equal("late", Next().Route);
        Assert.True(established.IsOpen);
        silent.ForEach(peer => peer.Dispose());
    }

    [Fact]
    public void ARouteCannotBreakALogLine()
    {
        using var peer = RawPeer.ClientOf(_server);
        Assert.Equal("a??[ERR] forged?", Ask(peer, "a\r\n[ERR] forged\u2028").Route);
    }

    private static byte[] Request(string route) =>
        new Package(
            PackageType.Data,
            new Message(MessageKind.Request, 1, route, []).Encode(new RouteTable(new JsonObject()))
        ).Encode();

    private IncomingRequest Ask(RawPeer peer, string route)
    {
        peer.Write([.. Acknowledgement, .. Request(route)]);
        return Next();
    }

    private IncomingRequest Next() =>
        _requests.TryTake(out var request, RawPeer.Patience) ? request : throw new TimeoutException();
}
