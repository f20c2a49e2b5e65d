/*
 * Plays one scripted account over a real connection and keeps what LoadCommand needs to judge the
 * server. LogIn must come first, as it fills in the user and the queue of upgrades that later acts
 * draw on. After it the player runs either Rage, with several loops at once, or Play, with one act
 * per tick. Both send their acts through Time, which measures them, and each request goes through
 * Ask, which pairs it with its answer and notes refusals. IsLost ends both kinds of loop.
 */
using System.Diagnostics;
using Zund.LocalServer;
using Zund.LocalServer.City;
using Zund.Protocol;

namespace Zund.Dev;

// Nearer than the client's own Task.
using System.Threading.Tasks;

/// <summary>A bare client that does one thing after another: mostly looks about, often builds, now and then chats.</summary>
internal sealed class LoadPlayer : IDisposable
{
    /// <summary>Up to there every building but the castle is finished for nothing.</summary>
    public const int HighestLevel = 4;

    /// <summary>How many answers a greedy player waits for at a time.</summary>
    private const int AtOnce = 4;

    /// <summary>
    /// How long to wait for the connection or for an answer; within Time, running over it marks the
    /// player as lost.
    /// </summary>
    private static readonly TimeSpan Patience = TimeSpan.FromSeconds(30);

    private readonly PomeloClient _link;
    private readonly Random _random;
    private readonly string _clientId;
    private JsonNode _user = new JsonObject();
    /// <summary>
    /// Filled by LogIn and emptied by Build, which does not put back an upgrade that was refused.
    /// </summary>
    private readonly Queue<(int Tile, int Type)> _upgrades = [];
    /// <summary>
    /// True from Build until the next act, which is then bound to be FinishBuilding, so at most one
    /// upgrade is open.
    /// </summary>
    private bool _isBuilding;
    /// <summary>
    /// The cells of the last subscription, to be given up before the next one.
    /// </summary>
    private List<int> _cells = [];

    /// <summary>
    /// Seeding with the number gives each player a choice of acts that is its own and the same in
    /// each run. The link's callback marks the player as lost.
    /// </summary>
    public LoadPlayer(int port, int number)
    {
        (_random, _clientId) = (new Random(number), ClientId(number));
        _link = new PomeloClient("127.0.0.1", port, _ => IsLost = true, TimeProvider.System);
    }

    /// <summary>The milliseconds from each request to its answer.</summary>
    public List<double> Times { get; } = [];

    /// <summary>What was refused, and why.</summary>
    public List<string> Refusals { get; } = [];
    public bool IsLost { get; private set; }

    public static string ClientId(int number) => $"load-{number}";

    /// <summary>
    /// The requests go out strictly one after another. A timeout here is not caught, unlike one
    /// within Time, so it ends the whole run.
    /// </summary>
    public async Task LogIn()
    {
        var connected = new TaskCompletionSource(TaskCreationOptions.RunContinuationsAsynchronously);
        _link.Connect(_ => connected.SetResult());
        await connected.Task.WaitAsync(Patience, TimeProvider.System);
        _user = (await Ask("connector.entryHandler.entry", new { newUid = _clientId }))["msg"]!["user"]!;
        var state = (await Ask("city.cityHandler.initGame"))["msg"]!["player"]!;
        await Ask("city.cityHandler.postInitGame");
        await Ask("chat.chatHandler.joinChannel", new { channelId = "kingdom" });
        // A building's place in the array is its tile, and an empty place reads as type 0 and is
        // skipped. The loop below queues the whole list three times, for levels 2, 3 and 4, so all
        // buildings reach one level before any goes on to the next.
        var buildings =
            from building in state["buildings"]!.AsArray().Index()
            let type = (BuildingType)((int?)building.Item?["type"] ?? 0)
            where type is not (0 or BuildingType.Castle) && !BuildingTable.Of(type).IsDecoration
            select (building.Index, (int)type);
        // Their towns begin at level 1.
        for (var level = 2; level <= HighestLevel; level++)
            buildings.ToList().ForEach(_upgrades.Enqueue);
    }

    /// <summary>Sends without a pause, several requests at once, and makes sure that others hear of it.</summary>
    public Task Rage(CancellationToken end)
    {
        return Task.WhenAll(Enumerable.Range(0, AtOnce).Select(_ => Rage()));

        async Task Rage()
        {
            // Each of the loops sends its next request as soon as its last is answered; a request
            // already sent is waited for even after the end.
            while (!IsLost && !end.IsCancellationRequested)
                await Time(() => ActGreedily());
        }
    }

    /// <summary>
    /// Acts never overlap here. When one takes longer than the pace, the timer merges the missed
    /// ticks into one, so a slow server gets fewer requests and no burst to catch up.
    /// </summary>
    public async Task Play(TimeSpan pace, CancellationToken end)
    {
        try
        {
            // They do not all act in the same moment.
            await Task.Delay(pace * _random.NextDouble(), TimeProvider.System, end);
            using var timer = new PeriodicTimer(pace, TimeProvider.System);
            while (!IsLost && await timer.WaitForNextTickAsync(end))
                await Time(Act);
        }
        catch (OperationCanceledException) { }
    }

    /// <summary>
    /// The callbacks are released before the link closes: LoadCommand reads IsLost after this, so a
    /// disconnect reported to them would count as a loss.
    /// </summary>
    public void Dispose()
    {
        _link.ReleaseCallback();
        _link.disconnect();
    }

    /// <summary>
    /// Measures an act as a whole, so a look at the map that first unsubscribes gives one time for
    /// two requests. An act that times out adds no time but marks the player as lost.
    /// </summary>
    private async Task Time(Func<Task> act)
    {
        var start = Stopwatch.GetTimestamp();
        try
        {
            await act();
            // The loops of Rage add to this list at the same time.
            lock (Times)
                Times.Add(Stopwatch.GetElapsedTime(start).TotalMilliseconds);
        }
        catch (TimeoutException)
        {
            IsLost = true;
        }
    }

    /// <summary>
    /// Uses Random.Shared because several loops call this at once, which a seeded Random does not
    /// allow. Of ten draws, four change the avatar, to 101 up to 111, and two each chat, read the
    /// leaderboard and collect.
    /// </summary>
    private Task<JsonNode> ActGreedily() =>
        Random.Shared.Next(10) switch
        {
            < 4 => Ask("city.cityHandler.changePlayerAvatar", new { avatarId = Random.Shared.Next(101, 112) }),
            < 6 => Ask("chat.chatHandler.sendMessage", new { channelId = "kingdom", body = "Buy!" }),
            < 8 => Ask("city.leaderboardHandler.getLeaderboard", new { type = "playersByPower" }),
            _ => Ask("city.cityHandler.collectResources", new { resourceType = 1 }),
        };

    /// <summary>
    /// An open upgrade comes before whatever was drawn. Otherwise, of 20 numbers, 8 look at the
    /// map, 3 each read the inbox, read the leaderboard and collect, 2 build and 1 chats. Once no
    /// upgrades are left, 15 and 16 fall through to the map as well.
    /// </summary>
    private Task<JsonNode> Act() =>
        _random.Next(20) switch
        {
            _ when _isBuilding => FinishBuilding(),
            < 6 => LookAtMap(),
            < 9 => Ask("city.cityHandler.getInbox"),
            < 12 => Ask("city.leaderboardHandler.getLeaderboard", new { type = "playersByPower" }),
            < 15 => Ask("city.cityHandler.collectResources", new { resourceType = 1 }),
            < 17 when _upgrades.Count > 0 => Build(),
            < 19 => LookAtMap(),
            _ => Ask("chat.chatHandler.sendMessage", new { channelId = "kingdom", body = "All is well here." }),
        };

    /// <summary>The client hears no more of the cells that it has left.</summary>
    private async Task<JsonNode> LookAtMap()
    {
        if (_cells.Count > 0)
            await Ask("map.mapHandler.unSubscribe", new { zones = _cells });
        var castle = new Tile((int)_user["x"]!, (int)_user["y"]!);
        // Next leaves out its upper bound, so each offset lies from -20 to 19.
        var seen = castle.Offset(_random.Next(-20, 20), _random.Next(-20, 20));
        _cells = [.. Cell.Around(seen, reach: 8).Select(cell => cell.Id)];
        return await Ask("map.mapHandler.subscribe", new { zones = _cells });
    }

    private Task<JsonNode> Build()
    {
        // Set before the request and whatever its answer, so a refused start is still followed by
        // FinishBuilding.
        _isBuilding = true;
        var next = _upgrades.Dequeue();
        return Ask(
            "city.cityHandler.startUpgrade",
            new
            {
                tile_id = next.Tile,
                type_id = next.Type,
                slot = 1,
            }
        );
    }

    private Task<JsonNode> FinishBuilding()
    {
        _isBuilding = false;
        return Ask("city.cityHandler.useFreeSpeedUp", new { slot = 1 });
    }

    /// <summary>
    /// Turns the link's callback into a task. A refusal is noted and the reply returned all the
    /// same, so it counts as an answer in the times; only silence throws, as a TimeoutException.
    /// </summary>
    private async Task<JsonNode> Ask(string route, object? body = null)
    {
        // Without this option the awaiting code could run on within the link's callback and hold
        // up the answers behind it.
        var answered = new TaskCompletionSource<JsonNode>(TaskCreationOptions.RunContinuationsAsynchronously);
        _link.request(route, Wire.ToJson(body), answered.SetResult);
        var reply = await answered.Task.WaitAsync(Patience, TimeProvider.System);
        if ((int)reply["code"]! != Reply.Success)
            lock (Refusals)
                Refusals.Add($"{route}: {reply["msg"]}");
        return reply;
    }
}
