/*
 * Puts a server process under the load of many scripted players and judges its answer times. Run
 * first has Settle write accounts into a temporary folder through a server within this process,
 * then starts a LoneServer on that folder. Play logs the players in, lets the greedy ones rage and
 * the others act at a steady pace, and samples the server's memory until the time is up. Report
 * prints the figures and turns them into the exit code.
 */
using System.CommandLine;
using System.Diagnostics;
using Zund.LocalServer;
using Zund.LocalServer.Accounts;
using Zund.LocalServer.City;

namespace Zund.Dev;

// Nearer than the client's own Task.
using System.Threading.Tasks;

/// <summary>Measures how quickly the lone server answers many players at once.</summary>
internal static class LoadCommand
{
    private const int MostPlayers = 220;
    private const int LongestSeconds = 600;
    /// <summary>
    /// The limit for the 99th percentile of the paced players' times, not for their slowest answer.
    /// </summary>
    private const double AllowedMilliseconds = 250;

    private static readonly TimeSpan Pace = TimeSpan.FromSeconds(1);
    private static readonly TimeSpan SampleEvery = TimeSpan.FromSeconds(10);

    private static readonly Option<int> Players = Bounded("--players", 200, MostPlayers, "How many play at once");
    private static readonly Option<int> Greedy = Bounded(
        "--greedy",
        16,
        MostPlayers,
        "How many of them never pause",
        least: 0
    );
    private static readonly Option<int> Seconds = Bounded("--seconds", 120, LongestSeconds, "For how long");

    public static Command Create()
    {
        var command = new Command("load", "Has many scripted players read, build and chat on ./run serve")
        {
            Players,
            Greedy,
            Seconds,
        };
        command.SetAction(given => Run(given.GetValue(Players), given.GetValue(Greedy), given.GetValue(Seconds)));
        return command;
    }

    /// <summary>
    /// An option with a default whose value must lie from least to most, both included; anything
    /// else is refused as a parsing error, before Run starts.
    /// </summary>
    private static Option<int> Bounded(string name, int usual, int most, string description, int least = 1)
    {
        var option = new Option<int>(name) { Description = description, DefaultValueFactory = _ => usual };
        option.Validators.Add(result =>
        {
            if (result.GetValueOrDefault<int>() is var value && (value < least || value > most))
                result.AddError($"{name} takes {least} to {most}.");
        });
        return option;
    }

    /// <summary>
    /// With --players 10 and the usual 16 greedy ones, 9 are greedy and 1 is measured. The server
    /// is disposed on leaving the try block, so its process has ended before the folder is deleted.
    /// </summary>
    private static async Task<int> Run(int count, int greedy, int seconds)
    {
        var folder = Directory.CreateTempSubdirectory("zund-load-");
        try
        {
            Settle(folder.FullName, count);
            using var server = await LoneServer.Start(folder.FullName);
            // Somebody has to be there whose answers count.
            return await Play(server, count, Math.Min(greedy, count - 1), TimeSpan.FromSeconds(seconds));
        }
        finally
        {
            folder.Delete(recursive: true);
        }
    }

    /// <summary>The server lets only a few newcomers in at a time, so these have played before.</summary>
    private static void Settle(string folder, int count)
    {
        // Disposed when this method returns, before LoneServer opens the same folder.
        using var server = GameServer.Start(new ServerOptions { DataFolder = folder, RandomSeed = 1 });
        for (var player = 0; player < count; player++)
        {
            // LoadPlayer sends the same ClientId when it logs in, which is how it gets the account
            // made here.
            var device = AccountBook.DeviceKey(LoadPlayer.ClientId(player));
            server.InWorld(world => world.Get<AccountBook>().Devices[device] = Settle(world));
        }
    }

    /// <summary>One whose castle and stores let him build for a while.</summary>
    private static int Settle(World world)
    {
        var player = world.CreatePlayer();
        var buildings = player.Get<Town>().Buildings;
        // Single throws unless the new town has exactly one castle.
        var (tile, castle) = buildings.Single(it => it.Value.Type == BuildingType.Castle);
        // LoadPlayer leaves the castle out of its upgrades, so it gets its level here.
        buildings[tile] = castle with { Level = LoadPlayer.HighestLevel };
        // Five times the cost of the castle's step 10, to pay for the upgrades that LoadPlayer
        // queues.
        player.Wallet.Add(BuildingTable.Step(BuildingType.Castle, 10).Cost, times: 5);
        return player.Id;
    }

    /// <summary>
    /// Returns the exit code from Report. Logging in happens one player after another and is
    /// finished before the clock, the processor time and the memory samples begin, so it does not
    /// blur the figures.
    /// </summary>
    private static async Task<int> Play(LoneServer server, int count, int greedy, TimeSpan time)
    {
        // The number seeds the player's random choices and forms its ClientId, so it must run over
        // the same range as in Settle.
        var players = Enumerable.Range(0, count).Select(number => new LoadPlayer(server.Port, number)).ToList();
        var start = Stopwatch.GetTimestamp();
        foreach (var player in players)
            await player.LogIn();
        Console.WriteLine($"{count} players logged in within {Stopwatch.GetElapsedTime(start).TotalSeconds:0.0} s");

        // Subtracted at the end: 30 s of processor time spent over a run of 120 s print as 0.25
        // cores.
        var usedBefore = server.ProcessorTime;
        using var end = new CancellationTokenSource(time, TimeProvider.System);
        var (raging, good) = (players[..greedy], players[greedy..]);
        List<Task> playing = [.. raging.Select(player => player.Rage(end.Token))];
        playing.AddRange(good.Select(player => player.Play(Pace, end.Token)));
        // This is also what waits for the run's time to pass, since it returns only once the token
        // is cancelled. Afterwards WhenAll lets the requests still under way be answered or time
        // out.
        var memory = await SampleMemory(server, end.Token);
        await Task.WhenAll(playing);
        players.ForEach(player => player.Dispose());
        Console.WriteLine($"the server kept {(server.ProcessorTime - usedBefore) / time:0.00} cores busy");
        Console.WriteLine(
            $"{greedy} greedy players had {raging.Sum(player => player.Times.Count) / time.TotalSeconds:0} answers a second"
        );
        // Only the paced players' times and refusals are judged, but a lost connection counts
        // whoever had it.
        return Report(good, memory, lost: players.Count(player => player.IsLost));
    }

    /// <summary>
    /// Takes one sample at once and one at each tick; cancellation is the normal way out of the
    /// loop, so it is caught and the list returned.
    /// </summary>
    private static async Task<List<long>> SampleMemory(LoneServer server, CancellationToken end)
    {
        List<long> megabytes = [server.Megabytes];
        using var timer = new PeriodicTimer(SampleEvery, TimeProvider.System);
        try
        {
            while (await timer.WaitForNextTickAsync(end))
                megabytes.Add(server.Megabytes);
        }
        catch (OperationCanceledException) { }
        return megabytes;
    }

    /// <summary>
    /// Fails the run for a lost player or a 99th percentile above the limit. Refusals are only
    /// printed, grouped by route and message with the commonest first.
    /// </summary>
    private static int Report(List<LoadPlayer> players, List<long> megabytes, int lost)
    {
        var times = players.SelectMany(player => player.Times).Order().ToList();
        // Rounds the position down in the sorted list: of 1000 times, the 99th percentile is at
        // 999 * 99 / 100 = 989.
        double Percentile(int percent) => times[(times.Count - 1) * percent / 100];
        var refusals = players.SelectMany(player => player.Refusals).CountBy(refusal => refusal).ToList();
        Console.WriteLine(
            $"{times.Count} requests, {refusals.Sum(refusal => refusal.Value)} refused, {lost} players lost"
        );
        foreach (var (refusal, count) in refusals.OrderByDescending(refusal => refusal.Value))
            Console.WriteLine($"  {count} x {refusal}");
        Console.WriteLine(
            $"median {Percentile(50):0.0} ms, 99th {Percentile(99):0.0} ms, slowest {times[^1]:0} ms (allowed: 99th {AllowedMilliseconds:0} ms)"
        );
        Console.WriteLine($"server's memory in MB, every {SampleEvery.TotalSeconds} s: {string.Join(' ', megabytes)}");
        return lost == 0 && Percentile(99) <= AllowedMilliseconds ? 0 : 1;
    }
}
