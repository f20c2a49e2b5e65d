/*
 * Tests the client and the server of the protocol over real sockets, from handshake and heartbeat
 * to kicks, slow lines and damaged bytes. Most tests join a `PomeloClient` to the shared
 * `_server`, whose handler is `Serve`; the others put a `RawPeer` at one end to control each byte.
 * Both ends run on `_clock`, and `Settle` waits for their traffic to end, so results are checked
 * after it. Closes that clients report are gathered in `_closes`.
 */
using System.Text;
using CsCheck;

namespace Zund.Protocol.Tests;

public sealed class ConnectionTests : IDisposable
{
    private readonly FakeTimeProvider _clock = new();
    private readonly PomeloServer _server;
    /// <summary>
    /// One entry for each close reported to a client made here: true if it was kicked, false
    /// otherwise.
    /// </summary>
    private readonly List<bool> _closes = [];

    public ConnectionTests() => _server = new PomeloServer(0, Vectors.Sys(heartbeat: 5), _clock, Serve);

    public void Dispose() => _server.Dispose();

    private static void Serve(IncomingRequest request)
    {
        // The special routes act before the push. "throw" therefore pushes nothing and is answered
        // with code 500, and "kick" closes the connection before a reply can leave.
        if (request.Route == "throw")
            throw new InvalidOperationException();
        if (request.Route == "kick")
            request.Connection.Kick();
        request.Connection.Push("onAsked", new JsonObject { ["id"] = request.Id });
        request.Reply(request.Body);
    }

    private void Settle() => Traffic.On(_clock).WaitUntilSettled();

    private PomeloClient Connect()
    {
        PomeloClient? client = null;
        Traffic
            .On(_clock)
            .Run(() => (client = new PomeloClient("localhost", _server.Port, _closes.Add, _clock)).Connect(_ => { }));
        Settle();
        return client!;
    }

    /// <summary>
    /// Returns null if no answer has come by the time the traffic has settled, as after "kick".
    /// </summary>
    private string? Ask(PomeloClient client, string route, string body = "{}")
    {
        string? answer = null;
        client.request(route, JsonNode.Parse(body)!, reply => answer = reply.ToJsonString());
        Settle();
        return answer;
    }

    /// <summary>
    /// `Serve` sends the body back unchanged, so each case passes through its route's encoding once
    /// in each direction.
    /// </summary>
    [Theory]
    [InlineData("plain", """{"a":[1,"b"]}""")]
    [InlineData("258", """{"numbered":true}""")]
    [InlineData("onLists", """{"ids":[1,200],"at":{"x":-3,"y":4}}""")]
    public void ARequestComesBackInItsRoutesEncoding(string route, string body) =>
        Assert.Equal(body, Ask(Connect(), route, body));

    [Fact]
    public void HandlersRunInOrderAndOneThatThrowsHarmsNothing()
    {
        var client = Connect();
        List<string> heard = [];
        client.on("onAsked", body => heard.Add($"first {body["id"]}"));
        client.on("onAsked", _ => throw new InvalidOperationException());
        client.on("onAsked", body => heard.Add($"last {body["id"]}"));

        Assert.Equal("{}", Ask(client, "a"));
        Assert.Equal("""{"code":500}""", Ask(client, "throw"));
        Assert.Equal("{}", Ask(client, "b"));
        // The requests are numbered 1 to 3. Number 2 threw before its push, and the listener that
        // throws keeps neither the one after it nor later pushes from being heard.
        Assert.Equal(["first 1", "last 1", "first 3", "last 3"], heard);
    }

    [Fact]
    public void SettlingCoversWholeChainsOfRequests()
    {
        for (var round = 0; round < 50; round++)
        {
            var (client, left) = (Connect(), 20);
            // Each answer sends the next request. The first call comes from the test, so 19
            // requests go to "a" and the twentieth call sends "kick", which has no answer and ends
            // the chain. A single `Settle` has to cover it all.
            void Next(JsonNode? _)
            {
                if (--left > 0)
                    client.request("a", Next);
                else
                    client.request("kick", Next);
            }
            Next(null);
            Settle();
            Assert.Equal((0, round + 1), (left, _closes.Count));
        }
    }

    [Fact]
    public void EachCloseIsReportedOnceUnlessReleased()
    {
        Assert.Null(Ask(Connect(), "kick"));

        var silent = Connect();
        // Without its callback the client closes unreported, so it adds nothing to the list.
        silent.ReleaseCallback();
        silent.disconnect();

        var dropped = Connect();
        // Closes the client from the far side, which counts as false. The later `disconnect` finds
        // it closed and must not report again. The class disposes the server once more after the
        // test, so that has to be harmless.
        _server.Dispose();
        Settle();
        dropped.disconnect(kicked: true);
        Assert.Equal([true, false], _closes);
    }

    [Theory]
    [InlineData(1)]
    [InlineData(20)]
    [InlineData(36_000)]
    public void TheHeartbeatSurvivesAClockMovedInSteps(int seconds)
    {
        var client = Connect();
        Ask(client, "a");
        for (var step = 0; step < 60; step++)
        {
            _clock.Advance(TimeSpan.FromSeconds(seconds));
            Settle();
            // With a heartbeat every five seconds and steps of one, the last is at most four
            // seconds old. A jump of ten hours must not pass for ten hours of silence.
            Assert.InRange((_clock.GetUtcNow() - client.getHeartbeatLastTime()).TotalSeconds, 0, 4);
        }
        Assert.Empty(_closes);
    }

    [Fact]
    public void ASilentServerIsGivenUpAtTheFourthTick()
    {
        using var server = RawPeer.ServerFor(out var client, _closes.Add, _clock);
        server.ShakeHands(client, Vectors.Sys(heartbeat: 5));
        // The peer shakes hands and then writes nothing. The client still sends its heartbeat at
        // 5, 10 and 15 seconds and gives up at 20.
        for (var tick = 1; tick <= 3; tick++)
        {
            _clock.Advance(TimeSpan.FromSeconds(5));
            Assert.Equal(PackageType.Heartbeat, server.Read()!.Type);
        }
        Assert.Empty(_closes);

        _clock.Advance(TimeSpan.FromSeconds(5));
        Assert.Equal([false], _closes);
        // Null marks the end of the stream: the client has closed its socket and sent no fourth
        // heartbeat.
        Assert.Null(server.Read());
    }

    [Fact]
    public void ALongAnswerOnASlowLineIsWaitedFor()
    {
        using var server = RawPeer.ServerFor(out var client, _closes.Add, _clock);
        server.ShakeHands(client, Vectors.Sys(heartbeat: 5));
        string? answer = null;
        client.request("slow", reply => answer = (string?)reply);
        Assert.Equal(PackageType.Data, server.Read()!.Type);
        var body = Encoding.UTF8.GetBytes($"\"{new string('x', 60)}\"");
        var reply = new Message(MessageKind.Response, 1, "", body).Encode(new RouteTable());

        // The body alone has 62 bytes, so there are at least eleven pieces, five seconds apart.
        // That is far more than the 20 seconds after which a silent server is given up, so each
        // piece must count as a sign of life.
        foreach (var piece in new Package(PackageType.Data, reply).Encode().Chunk(6))
        {
            server.Write(piece);
            var now = _clock.GetUtcNow().UtcDateTime;
            // The client reads on another thread. The clock may not move before it has noted the
            // piece, or the piece would be dated too late. A short last piece is not waited for.
            Assert.True(SpinWait.SpinUntil(() => client.LastData == now || piece.Length < 6, RawPeer.Patience));
            _clock.Advance(TimeSpan.FromSeconds(5));
            Assert.Equal(PackageType.Heartbeat, server.Read()!.Type);
        }

        Assert.True(SpinWait.SpinUntil(() => answer != null, RawPeer.Patience));
        Assert.Empty(_closes);
    }

    [Fact]
    public void ARefusedHandshakeClosesWithoutConnecting()
    {
        using var server = RawPeer.ServerFor(out var client, _closes.Add, _clock);
        var connected = false;
        client.Connect(_ => connected = true);
        server.Read();
        server.Write(new Package(PackageType.Handshake, """{"code":501}"""u8.ToArray()).Encode());

        // The client hangs up by itself, and the callback given to `Connect` is never called.
        Assert.Null(server.Read());
        Settle();
        Assert.False(connected);
        Assert.Equal([false], _closes);
    }

    [Fact]
    public void TheServerDropsDataSentBeforeTheAcknowledgement()
    {
        using var client = RawPeer.ClientOf(_server);
        // Both packages go out in one write, the data first. The first package back must be the
        // heartbeat for the acknowledgement and nothing that `Serve` sent.
        client.Write([.. Valid[0], .. new Package(PackageType.Acknowledgement).Encode()]);
        Assert.Equal(PackageType.Heartbeat, client.Read()!.Type);
    }

    [Fact]
    public void PackagesMayBeSplitOrJoinedAnywhere()
    {
        // Relies on the order of the vectors: number 6 must be an "onMap" push with two cells, so
        // that three copies make six. Every piece length is tried, from single bytes to the whole
        // stream at once.
        byte[] stream = [.. Enumerable.Repeat(Valid[6], 3).SelectMany(bytes => bytes)];
        for (var pieceLength = 1; pieceLength <= stream.Length; pieceLength++)
        {
            using var server = RawPeer.ServerFor(out var client, _ => { }, _clock);
            var heard = 0;
            client.on("onMap", body => heard += body["cells"]!.AsArray().Count);
            server.WriteAndHangUp(stream, pieceLength);
            Assert.Equal(6, heard);
        }
    }

    [Fact]
    public void NoInputCrashesOrHangsEitherEnd()
    {
        // Stays connected to the same server through all samples and must still be served at the
        // end.
        var bystander = Connect();
        Gen.Select(DamagedStream, Gen.Int[1, 40])
            .Sample(
                (bytes, pieceLength) =>
                {
                    using var rawClient = RawPeer.ClientOf(_server);
                    // The acknowledgement goes ahead undamaged, since otherwise the server would
                    // drop the bytes unread.
                    rawClient.WriteAndHangUp(
                        [.. new Package(PackageType.Acknowledgement).Encode(), .. bytes],
                        pieceLength
                    );

                    using var closed = new ManualResetEventSlim();
                    using var rawServer = RawPeer.ServerFor(out var client, _ => closed.Set(), new FakeTimeProvider());
                    rawServer.ShakeHands(client, Vectors.Sys());
                    // Writing the body out forces all of it to be read, as a `JsonNode` may put
                    // off parsing its inner parts.
                    client.Pushed += (_, body) => body.ToJsonString();
                    rawServer.WriteAndHangUp(bytes, pieceLength);
                    Assert.True(closed.Wait(RawPeer.Patience));
                },
                iter: 300,
                threads: 2
            );
        Assert.Equal("{}", Ask(bystander, "a"));
    }

    /// <summary>
    /// Must stay above `DamagedStream`, which reads its length: static fields are initialized in
    /// the order of the text. Each binary body is packed both as a request and as a push.
    /// </summary>
    private static readonly byte[][] Valid =
    [
        .. Vectors.Cases("messages").Select(vector => Convert.FromHexString((string)vector["package"]!)),
        .. from vector in Vectors.Cases("binaryBodies")
        from kind in new[] { MessageKind.Request, MessageKind.Push }
        let message = new Message(kind, 1, (string)vector["route"]!, Convert.FromHexString((string)vector["bytes"]!))
        select new Package(PackageType.Data, message.Encode(new RouteTable(Vectors.Sys()))).Encode(),
    ];

    /// <summary>Valid packages with a few bytes overwritten and the end cut off.</summary>
    private static readonly Gen<byte[]> DamagedStream = Gen.Select(
        Gen.Int[0, Valid.Length - 1].Select(index => Valid[index]).Array[1, 3],
        Gen.Select(Gen.Int[0, 500], Gen.Byte).Array[0, 4],
        Gen.Int[0, 5],
        (packages, damage, cut) =>
        {
            var bytes = packages.SelectMany(package => package).ToArray();
            // The remainder keeps every offset inside the array: 500 in a stream of 120 bytes hits
            // byte 20.
            foreach (var (at, value) in damage)
                bytes[at % bytes.Length] = value;
            return bytes[..^cut];
        }
    );
}
