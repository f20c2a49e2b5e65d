/*
 * Splits a long soak test into runs, plays several at a time in child processes and merges the
 * results. Plan fixes each run's kind by its seed alone, PlayApart starts this same program's soak
 * command for one run and reads the tally from a file, and Play adds it to the total. A child that
 * crashes thus costs only its own run.
 */
using System.Collections.Concurrent;
using System.Diagnostics;
using System.Text.Json;
using System.Threading.Tasks;
using Zund.Harness;
using Zund.LocalServer.Heroes;

namespace Zund.Dev;

/// <summary>Shares many steps out among runs of every kind, each in a process of its own, and adds up their tallies.</summary>
internal static class SoakCampaign
{
    private const int StepsPerRun = 5000;
    /// <summary>
    /// Round 0 starts at seed 1 and round 1 at 1001, so rounds share no seeds as long as none has
    /// more than 1000 runs.
    /// </summary>
    private const int SeedsPerRound = 1000;

    /// <summary>
    /// Repeated entries get more runs: of seven seeds in a row, three start from Maxed and two from
    /// Midgame. The length is one of the periods in Plan, so keep it free of factors shared with 3,
    /// 4, 5 and 11.
    /// </summary>
    private static readonly Saves[] Starts =
    [
        Saves.Midgame,
        Saves.Maxed,
        Saves.NewPlayer,
        Saves.Midgame,
        Saves.Maxed,
        Saves.Tutorial,
        Saves.Maxed,
    ];

    public static SoakTally Play(int steps, int round, int jobs)
    {
        // The last run takes what is left: 12000 steps give runs of 5000, 5000 and 2000.
        var runs = Plan(steps, round);
        var (total, done) = (new SoakTally(), 0);
        // Without buffering a worker takes one run at a time, so none waits behind a slow one
        // while other workers are idle.
        Parallel.ForEach(
            Partitioner.Create(runs, EnumerablePartitionerOptions.NoBuffering),
            new ParallelOptions { MaxDegreeOfParallelism = jobs },
            run =>
            {
                var (tally, output) = PlayApart(run);
                // Guards the total, the count and the printing, so each run's output stays in one
                // piece; the run itself is played outside the lock.
                lock (total)
                {
                    total.Add(tally);
                    Console.WriteLine($"{output}{++done}/{runs.Count} {run}: {tally.Faults.Count} faults");
                }
            }
        );
        return total;
    }

    // The periods have no common factor, so that the kinds meet in all their combinations.
    private static List<SoakRun> Plan(int steps, int round) =>
        [
            .. from index in Enumerable.Range(0, (steps + StepsPerRun - 1) / StepsPerRun)
            let seed = round * SeedsPerRound + index + 1
            select new SoakRun(Starts[seed % Starts.Length], seed, Math.Min(StepsPerRun, steps - index * StepsPerRun))
            {
                // Seed 15, for example, gives commanders, no rival, a full world and a bad link,
                // starting from Maxed.
                Leaders = seed % 3 == 0 ? Leaders.Commanders : Leaders.Lord,
                HasRival = seed % 4 == 0,
                HasFullWorld = seed % 5 < 2,
                HasBadLink = seed % 11 < 5,
            },
        ];

    private static (SoakTally Tally, string Output) PlayApart(SoakRun run)
    {
        var file = Path.GetTempFileName();
        // The run's text becomes the child's arguments, so SoakRun's ToString must read as the
        // soak command's own options, without spaces inside a value.
        string[] arguments = [typeof(SoakCampaign).Assembly.Location, "soak", .. $"{run}".Split(' '), "--tally", file];
        using var process = Process.Start(new ProcessStartInfo("dotnet", arguments) { RedirectStandardOutput = true })!;
        // Read to the end before waiting: a child blocked on a full pipe would never exit.
        var output = process.StandardOutput.ReadToEnd();
        process.WaitForExit();
        // The file is read only after exit code 0, so a run that found faults has to end with 0
        // for them to be counted. Any other code becomes a single fault that names the run.
        var tally =
            process.ExitCode == 0
                ? JsonSerializer.Deserialize<SoakTally>(File.ReadAllText(file))!
                : new SoakTally { Faults = [$"{run}: the run broke off with code {process.ExitCode}"] };
        File.Delete(file);
        return (tally, output);
    }
}
