using System.Diagnostics;
using Zund.LocalServer;
using Zund.Protocol;

namespace Zund.Bench;

/// <summary>A server on a save of its own, and a bare client that is logged in to it.</summary>
internal sealed class Caller : IDisposable
{
    private static readonly TimeSpan Patience = TimeSpan.FromSeconds(30);

    private readonly PomeloClient _link;
    private readonly ManualResetEventSlim _answered = new();

    public Caller(ServerOptions options)
    {
        Server = GameServer.Start(options);
        _link = new PomeloClient("127.0.0.1", Server.Port, closed: null, options.Clock);
        _link.Connect(_ => _answered.Set());
        AwaitAnswer();
        Time("connector.entryHandler.entry", new { newUid = "bench" });
        Time("city.cityHandler.initGame", new { });
        Castle = Server.With(player => player.Profile.Castle);
    }

    public GameServer Server { get; }
    public Tile Castle { get; }

    /// <summary>The milliseconds from sending a request until its reply, and the pushes before it, have been read.</summary>
    public double Time(string route, object body)
    {
        JsonNode? reply = null;
        var (json, start) = (Wire.ToJson(body), Stopwatch.GetTimestamp());
        _link.request(
            route,
            json,
            answer =>
            {
                reply = answer;
                _answered.Set();
            }
        );
        AwaitAnswer();
        var time = Stopwatch.GetElapsedTime(start).TotalMilliseconds;
        return (int)reply!["code"]! == Reply.Success ? time : throw new InvalidOperationException($"{route}: {reply}");
    }

    public void Dispose()
    {
        _link.disconnect();
        Server.Dispose();
    }

    private void AwaitAnswer()
    {
        if (!_answered.Wait(Patience))
            throw new TimeoutException("The server did not answer");
        _answered.Reset();
    }
}
