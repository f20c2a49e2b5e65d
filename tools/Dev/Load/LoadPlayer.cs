using System.Diagnostics;
using Zund.LocalServer;
using Zund.Protocol;

namespace Zund.Dev;

// Nearer than the client's own Task.
using System.Threading.Tasks;

/// <summary>A bare client that does one thing after another: mostly looks about, often builds, now and then chats.</summary>
internal sealed class LoadPlayer : IDisposable
{
    private static readonly TimeSpan Patience = TimeSpan.FromSeconds(30);

    private readonly PomeloClient _link;
    private readonly Random _random;
    private readonly string _clientId;
    private JsonNode _user = new JsonObject();
    private (int Tile, int Type)[] _buildings = [];

    public LoadPlayer(int port, int number)
    {
        (_random, _clientId) = (new Random(number), ClientId(number));
        _link = new PomeloClient("127.0.0.1", port, _ => IsLost = true, TimeProvider.System);
    }

    /// <summary>The milliseconds from each request to its answer.</summary>
    public List<double> Times { get; } = [];
    public int Refused { get; private set; }
    public bool IsLost { get; private set; }

    public static string ClientId(int number) => $"load-{number}";

    public async Task LogIn()
    {
        var connected = new TaskCompletionSource(TaskCreationOptions.RunContinuationsAsynchronously);
        _link.Connect(_ => connected.SetResult());
        await connected.Task.WaitAsync(Patience, TimeProvider.System);
        _user = (await Ask("connector.entryHandler.entry", new { newUid = _clientId }))["msg"]!["user"]!;
        var state = (await Ask("city.cityHandler.initGame"))["msg"]!["player"]!;
        await Ask("city.cityHandler.postInitGame");
        await Ask("chat.chatHandler.joinChannel", new { channelId = "kingdom" });
        _buildings =
        [
            .. from building in state["buildings"]!.AsArray().Index()
            where (int?)building.Item?["type"] > 0
            select (building.Index, (int)building.Item!["type"]!),
        ];
    }

    public async Task Play(TimeSpan pace, CancellationToken end)
    {
        try
        {
            // They do not all act in the same moment.
            await Task.Delay(pace * _random.NextDouble(), TimeProvider.System, end);
            using var timer = new PeriodicTimer(pace, TimeProvider.System);
            while (!IsLost && await timer.WaitForNextTickAsync(end))
            {
                var start = Stopwatch.GetTimestamp();
                var reply = await Act();
                Times.Add(Stopwatch.GetElapsedTime(start).TotalMilliseconds);
                Refused += (int)reply["code"]! == Reply.Success ? 0 : 1;
            }
        }
        catch (OperationCanceledException) { }
        catch (TimeoutException)
        {
            IsLost = true;
        }
    }

    public void Dispose()
    {
        _link.ReleaseCallback();
        _link.disconnect();
    }

    private Task<JsonNode> Act() =>
        _random.Next(20) switch
        {
            < 6 => LookAtMap(),
            < 9 => Ask("city.cityHandler.getInbox"),
            < 12 => Ask("city.leaderboardHandler.getLeaderboard", new { type = "playersByPower" }),
            < 15 => Ask("city.cityHandler.collectResources", new { resourceType = 1 }),
            < 19 => Build(),
            _ => Ask("chat.chatHandler.sendMessage", new { channelId = "kingdom", body = "All is well here." }),
        };

    private Task<JsonNode> LookAtMap()
    {
        var castle = new Tile((int)_user["x"]!, (int)_user["y"]!);
        var seen = castle.Offset(_random.Next(-20, 20), _random.Next(-20, 20));
        return Ask("map.mapHandler.subscribe", new { zones = Cell.Around(seen, reach: 8).Select(cell => cell.Id) });
    }

    private Task<JsonNode> Build()
    {
        var (tile, type) = _buildings[_random.Next(_buildings.Length)];
        return Ask(
            "city.cityHandler.startUpgrade",
            new
            {
                tile_id = tile,
                type_id = type,
                slot = 1,
            }
        );
    }

    private Task<JsonNode> Ask(string route, object? body = null)
    {
        var answered = new TaskCompletionSource<JsonNode>(TaskCreationOptions.RunContinuationsAsynchronously);
        _link.request(route, Wire.ToJson(body), answered.SetResult);
        return answered.Task.WaitAsync(Patience, TimeProvider.System);
    }
}
