/*
 * Drives a server the way a game client does, over a real connection, and records pushes and
 * replies in one list, so tests can check their order. Requests go through Send, on which Ask and
 * Refused build by checking the code. Reading Received first waits until the traffic has settled,
 * which makes the asynchronous link look synchronous to a test. LogIn must come before requests
 * that need a player.
 */
using System.Text.Json.Nodes;
using Zund.Protocol;

namespace Zund.LocalServer.Tests;

public sealed class TestClient
{
    public const string ReplyMark = "(reply)";

    private readonly Traffic _traffic;
    private readonly List<(string Route, JsonNode Body)> _received = [];

    public TestClient(int port, TimeProvider clock)
    {
        _traffic = Traffic.On(clock);
        Link = new PomeloClient("127.0.0.1", port, kicked => Kicked = kicked, clock);
        // Subscribed before connecting, so that no early push is lost.
        Link.Pushed += (route, body) => _received.Add((route, body));
        Link.Connect(_ => { });
        _traffic.WaitUntilSettled();
    }

    public PomeloClient Link { get; }

    /// <summary>Null while the connection is open.</summary>
    public bool? Kicked { get; private set; }
    public JsonNode Config => Send("gate.gateHandler.queryEntry")["config"]!;
    public JsonNode User { get; private set; } = new JsonObject();

    /// <summary>The server's number for this link.</summary>
    public long LinkNumber { get; private set; }

    /// <summary>"player" of the initial state.</summary>
    public JsonNode State { get; private set; } = new JsonObject();

    /// <summary>Pushes and replies in order of arrival; clear it to look at one step.</summary>
    public List<(string Route, JsonNode Body)> Received
    {
        get
        {
            _traffic.WaitUntilSettled();
            // Gives the list itself and not a copy, so that clearing it works.
            return _received;
        }
    }

    public TestClient LogIn(string device = "device")
    {
        var entry = Ask("connector.entryHandler.entry", new { newUid = device });
        (User, LinkNumber) = (entry["user"]!, (long)entry["link"]!);
        State = Ask("city.cityHandler.initGame")["player"]!;
        return this;
    }

    /// <summary>Sends a request and gives the whole reply.</summary>
    public JsonNode Send(string route, object? body = null)
    {
        var before = Received.Count;
        Link.request(route, Wire.ToJson(body), reply => _received.Add((ReplyMark, reply)));
        // Single fails the test if the reply is missing or comes twice.
        return Received.Skip(before).Single(message => message.Route == ReplyMark).Body;
    }

    public JsonNode Ask(string route, object? body = null)
    {
        var reply = Send(route, body);
        Assert.True((int)reply["code"]! == 200, $"{route} answered {reply.ToJsonString()}");
        return reply["msg"]!;
    }

    public string Refused(string route, object? body = null)
    {
        var before = Received.Count;
        var reply = Send(route, body);
        Assert.Equal(500, (int)reply["code"]!);
        // One more entry than before is the reply itself, so any push along with a refusal fails
        // the test.
        Assert.Equal(before + 1, Received.Count);
        return (string)reply["msg"]!;
    }

    public JsonNode LastPush(string route) => Received.Last(message => message.Route == route).Body;
}
