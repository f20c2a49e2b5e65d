using Zund.LocalServer;
using static Zund.Bench.Figures;

namespace Zund.Bench;

/// <summary>Times the requests that read the shared world, in the full world and in one with ten times its lords and timers.</summary>
internal static class RequestBench
{
    private const int Rounds = 2000;
    private const int TimersPerLord = 3;
    private const int CellsPerRequest = 6;
    private const int CellsAcross = 12;

    private static readonly (string Name, Func<Caller, int, double> Time)[] Requests =
    [
        ("cells", Subscribe),
        (
            "board",
            (caller, _) => caller.Time("city.leaderboardHandler.getLeaderboard", new { type = "playersByPower" })
        ),
        ("members", (caller, _) => caller.Time("city.cityHandler.getAllianceMembers", new { })),
    ];

    public static void Run(string folder, bool details)
    {
        using Caller full = Start(folder, WorldSize.Full),
            tenfold = Start(folder, WorldSize.Tenfold);
        var (slowest, slowestTenfold) = (0.0, 0.0);
        foreach (var (name, time) in Requests)
        {
            // The two take turns, so that whatever else the machine does weighs on both alike.
            var times = Enumerable.Range(0, Rounds).Select(round => (time(full, round), time(tenfold, round))).ToList();
            var (ours, larger) = (times.ConvertAll(pair => pair.Item1), times.ConvertAll(pair => pair.Item2));
            slowest = Math.Max(slowest, Percentile(ours, 99));
            slowestTenfold = Math.Max(slowestTenfold, Percentile(larger, 99));
            if (details)
                Print($"request_ms.{name}", $"{Describe(ours)}; tenfold: {Describe(larger)}");
        }
        Print("request_ms", slowest);
        Print("world_scale_ratio", slowestTenfold / slowest);
        if (details)
            Print(
                "request_ms.player",
                Describe([.. Enumerable.Range(0, Rounds).Select(_ => full.Time("bench.touch", new { }))])
            );
    }

    private static Caller Start(string folder, WorldSize size)
    {
        var caller = new Caller(
            new ServerOptions
            {
                DataFolder = Path.Combine(folder, $"{size}"),
                Seed = Seed.Maxed,
                RandomSeed = 1,
                World = size,
                ExtraAreas = [new StandInArea()],
            }
        );
        caller.Server.InWorld(world => StartTimers(world, TimersPerLord * (int)size));
        return caller;
    }

    // Sites that will vanish in a day, where nobody looks.
    private static void StartTimers(World world, int count)
    {
        foreach (var tile in Kingdom.Arena.Centre.Around(100).Take(count))
            world.Land.Put(new Site(tile, SiteKind.Rune, Level: 1), lasts: TimeSpan.FromDays(1));
    }

    // As the client does it, and back and forth over the land round the castle, where the lords live closest.
    private static double Subscribe(Caller caller, int round)
    {
        var corner = caller.Castle.Cell;
        var zones = Enumerable
            .Range(round * CellsPerRequest % (CellsAcross * CellsAcross), CellsPerRequest)
            .Select(i =>
                new Cell(corner.X - CellsAcross / 2 + i % CellsAcross, corner.Y - CellsAcross / 2 + i / CellsAcross).Id
            );
        return caller.Time("map.mapHandler.subscribe", new { zones });
    }

    private static string Describe(List<double> times) =>
        FormattableString.Invariant(
            $"first {times[0]:0.0}, median {Median(times):0.00}, 99th {Percentile(times, 99):0.00}"
        );
}
