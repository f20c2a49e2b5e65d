/*
 * Drives the game through its window and measures launch, opening of screens, idling and panning.
 * Run starts with the launch, takes the tours if any are asked for, then the city, and ends with
 * memory and machine figures. All game frames go through one Frames object, whose SkipsRests is
 * switched on where only the work in a frame counts and off where real time matters. The tours are
 * lazy sequences: a trip is played only as its openings are read, so the order in which they are
 * listed is the order of play.
 */
using System.Diagnostics;
using Raylib_cs;
using SkiaSharp;
using Zund.Desktop;
using static Zund.Bench.Figures;

namespace Zund.Bench;

/// <summary>Plays the game from its launch and prints a "name value" line for each figure.</summary>
internal sealed partial class Benchmark(GameWindow window, SkippingClock clock, bool details)
{
    /// <summary>
    /// 20 rounds of 15 frames are 300 frames, exactly three circles of 100.
    /// </summary>
    private const int PanRounds = 20;
    private const int FramesPerRound = 15;
    private const int FramesPerCircle = 100;
    private const float PanRadius = 300;

    /// <summary>Longer than any screen takes to appear and come to rest.</summary>
    private const double OpeningSeconds = 0.6;

    /// <summary>
    /// Counts the first attempt, so a slow trip is repeated at most twice.
    /// </summary>
    private const int MostAttempts = 3;
    private const double MapSwitchSeconds = 3;

    private readonly Frames _frames = new(window, clock);
    /// <summary>
    /// Carries on from round to round, so that each round moves on from where the last one left the
    /// pointer.
    /// </summary>
    private int _panStep;

    /// <summary>
    /// True once the player is logged in, the city is shown, and the middle of the screen has
    /// either nothing under it or something on a FloatingCanvas. Anything else there still covers
    /// the city.
    /// </summary>
    private static bool CityTakesTaps =>
        GameManager.HasInstance
        && GameManager.Instance is { IsLoggedIn: true, isCityViewActive: true }
        && (HitTest.At(Screen.Size / 2) is not { } hit || hit.GetInParents<FloatingCanvas>() != null);

    /// <param name="tours">A regular expression for the names of the tours to take, or null for none.</param>
    public void Run(string? tours, bool withCity)
    {
        MeasureLaunch("launch");
        _frames.For(2);
        if (tours != null)
        {
            _frames.SkipsRests = true;
            MeasureOpenings(Tour.Trips(tours));
            _frames.For(2);
            // Idling is measured against real time, so the rests must be real again.
            _frames.SkipsRests = false;
        }
        if (withCity)
        {
            MeasureIdling();
            MeasurePanning("", CameraManager.instance.Node);
        }
        using var process = Process.GetCurrentProcess();
        // The peak over the whole process so far, which is why it is read after the other
        // measurements.
        Print("rss_mb", process.PeakWorkingSet64 / 1048576.0);
        if (details)
            Print(
                "rss_parts_mb",
                $"objects {GC.GetGCMemoryInfo().TotalCommittedBytes >> 20}, art {RasterBudget.Bytes >> 20}"
            );
        Print("window", $"{Raylib.GetScreenWidth()}x{Raylib.GetScreenHeight()}");
        Print("load_average", File.ReadAllText("/proc/loadavg").Split(' ')[0]);
    }

    /// <summary>The longest frame and all that the others ran over, so that spreading work thinly hides none of it.</summary>
    private static double Stall(IEnumerable<double> frames) =>
        frames.OrderDescending().Select((time, rank) => rank == 0 ? time : Math.Max(0, time - Frames.BudgetMs)).Sum();

    /// <summary>
    /// Counts from the start of the process and not from this call, so it must run before any other
    /// measurement. The steps are running totals: the time for logging in alone is the third less
    /// the second.
    /// </summary>
    public void MeasureLaunch(string figure)
    {
        using var process = Process.GetCurrentProcess();
        var start = process.StartTime;
        double Seconds() => (DateTime.Now - start).TotalSeconds;

        var opened = Seconds();
        _frames.Until(() => GameManager.HasInstance);
        var built = Seconds();
        _frames.Until(() => GameManager.Instance.IsLoggedIn);
        var loggedIn = Seconds();
        _frames.Until(() => CityTakesTaps);
        Print($"{figure}_s", Seconds());
        if (details)
            Print($"{figure}_steps_s", $"window {opened:0.00}, scenes {built:0.00}, logged in {loggedIn:0.00}");
    }

    private void MeasureIdling()
    {
        // CPU time of all threads over real time, so more than one busy core can take it above
        // 100.
        var (cpu, start) = (Environment.CpuUsage.TotalTime, Stopwatch.GetTimestamp());
        var costs = _frames.For(5);
        Print("cpu_percent", (Environment.CpuUsage.TotalTime - cpu) / Stopwatch.GetElapsedTime(start) * 100);
        // Some news takes as much as a thousand frames, so a few seconds would tell of luck.
        _frames.SkipsRests = true;
        // The allocation average covers these frames and the five seconds before.
        costs.AddRange(_frames.For(40));
        _frames.SkipsRests = false;
        Print("idle_alloc_bytes", costs.Average(cost => cost.Allocated));
    }

    // The two take turns, so that whatever else the machine does weighs on both alike.
    private void MeasurePanning(string prefix, Node panned, Action? eachRound = null)
    {
        using var baseline = new Baseline();
        List<FrameCost> ours = [];
        List<double> theirs = [];
        List<double> quadCounts = [];
        Input.MovePointer(Screen.Size / 2);
        // The pointer stays down through all rounds, so the moves made by Pan act as one long
        // drag.
        Input.PressPointer();
        for (var round = 0; round < PanRounds; round++)
        {
            // Only this one frame is traced. The quads it draws become the work for Raylib, and
            // setting the list back to null keeps tracing out of the timed frames.
            var quads = DrawTrace.Quads = [];
            _frames.Uncapped(eachRound);
            DrawTrace.Quads = null;
            quadCounts.Add(quads.Count);
            var (from, times) = (panned.Position, Enumerable.Range(0, FramesPerRound));
            theirs.AddRange(times.Select(_ => baseline.Draw(quads)));
            ours.AddRange(times.Select(_ => _frames.Uncapped(Pan)));
            // A view that stood still would give figures for the wrong thing, so the run fails
            // instead.
            if (panned.Position == from)
                throw new InvalidOperationException("The view did not pan");
        }
        Input.ReleasePointer();
        var frame = Median(ours.Select(cost => cost.Whole));
        Print(prefix + "update_ms", Median(ours.Select(cost => cost.Update)));
        Print(prefix + "frame_ms", frame);
        Print(prefix + "raylib_ms", Median(theirs));
        // Frames of 6 ms against Raylib's 4 ms give 1.5.
        Print(prefix + "frame_ratio", frame / Median(theirs));
        Print(prefix + "quads", Median(quadCounts));
        if (details)
            Print(prefix + "frame_main_thread_ms", Median(ours.Select(cost => cost.Cpu)));
    }

    private void Pan()
    {
        // Starts and ends at the middle of the screen, where the pointer went down. Step 25 lies
        // at (150, 150) from there and step 50 at (0, 300), the farthest point.
        var (sin, cos) = MathF.SinCos(++_panStep * MathF.Tau / FramesPerCircle);
        Input.MovePointer(Screen.Size / 2 + new Vector2(sin, 1 - cos) * PanRadius / 2);
    }

    private void MeasureOpenings(List<Stop[]> trips)
    {
        HashSet<string> ways = [];
        PrintOpenings("first_open", trips.SelectMany(trip => Take(trip, "first_open", ways)));
        // The trips have been played by now, since PrintOpenings lists them. Clearing makes the
        // second round measure every way again.
        ways.Clear();
        PrintOpenings("open_screen", trips.SelectMany(trip => TakeAgain(trip, ways)));
        if (Tour.Unvisited().ToList() is [_, ..] missed)
            Console.Error.WriteLine($"The tour does not open these screens: {string.Join(", ", missed)}");
    }

    // Now and then the machine itself stops for 30 to 70 ms, but hardly twice at the same screen.
    private IEnumerable<(string Way, double Ms)> TakeAgain(Stop[] trip, HashSet<string> ways)
    {
        // Take adds to the set it is given. Each retry needs the set as it was before the trip, or
        // it would hurry past the stops to be measured again and the results would not pair up.
        HashSet<string> before = [.. ways];
        var openings = Take(trip, "open_screen", ways).ToList();
        // The whole trip is repeated while any opening is over budget, and each stop keeps its
        // lowest time: 40 ms and then 12 ms leaves 12.
        for (
            var attempt = 1;
            attempt < MostAttempts && openings.Any(opening => opening.Ms > Frames.BudgetMs);
            attempt++
        )
            openings =
            [
                .. Take(trip, "open_screen", [.. before])
                    .Zip(openings, (again, earlier) => again.Ms < earlier.Ms ? again : earlier),
            ];
        return openings;
    }

    private static void PrintOpenings(string figure, IEnumerable<(string Way, double Ms)> taken)
    {
        // Plays the trips, once. There must be at least one opening, since MaxBy throws on an
        // empty list of tuples.
        var openings = taken.ToList();
        var slowest = openings.MaxBy(opening => opening.Ms);
        Print($"{figure}_ms", slowest.Ms);
        Print($"{figure}_slowest", slowest.Way);
        Print($"{figure}_median_ms", Median(openings.Select(opening => opening.Ms)));
        Print($"{figure}_stops", openings.Count);
    }

    /// <param name="ways">The ways from the city that this round has measured; trips often begin alike.</param>
    private IEnumerable<(string Way, double Ms)> Take(Stop[] trip, string figure, HashSet<string> ways)
    {
        var way = "";
        // TakeWhile is lazy, so a stop is sought only after the one before it has been opened, and
        // the first that cannot be reached ends the trip.
        foreach (var stop in trip.TakeWhile(IsReached))
        {
            // After a trip A, B, a trip A, C hurries through A, because "/A" is known, and
            // measures only "/A/C". Add comes first so that the way grows at every stop, even at
            // one with an IsDue, which is measured each time.
            if (ways.Add(way += $"/{stop.Name}") || stop.IsDue != null)
                yield return (way, Measure(stop, figure));
            else
                _frames.Hurry(OpeningSeconds, stop.Open);
            Tour.NoteScreens();
        }
        // Reached only when the caller reads the sequence to its end, so the next trip would
        // otherwise not start in the city.
        _frames.Hurry(0.35, Tour.ReturnToCity);
        // A trip over the map may have ended early.
        if (!GameManager.inCityView && GameManager.gameType == GameType.MainGame)
            _frames.Hurry(MapSwitchSeconds, GameManager.Instance.SwitchGameView);
    }

    private bool IsReached(Stop stop)
    {
        // A stop without IsDue is due at once; for others this waits up to a minute.
        var isDue = _frames.Reach(() => stop.IsDue?.Invoke() != false);
        // Seeks at most three times, with half a second of game time after each.
        for (var attempt = 0; attempt < 3 && !stop.CanOpen(); attempt++)
            _frames.Hurry(0.5, stop.Seek);
        if (isDue && stop.CanOpen())
            return true;
        // A picture of the screen is kept to show what stood in the way; the run itself goes on.
        var path = Path.Combine(Path.GetTempPath(), $"zund-bench-{stop.Name}.png");
        using var picture = window.Capture();
        using var png = picture.Encode(SKEncodedImageFormat.Png, 100);
        File.WriteAllBytes(path, png.ToArray());
        Console.Error.WriteLine($"The tour cannot reach \"{stop.Name}\", and its trip ends there: see {path}");
        return false;
    }

    /// <summary>
    /// Gives the frame's number, its milliseconds by the clock, and the main thread's share of all
    /// CPU time.
    /// </summary>
    private static string Describe((int Index, FrameCost Cost) frame) =>
        $"frame {frame.Index}: {frame.Cost.Whole:0}, CPU {frame.Cost.Cpu:0} of {frame.Cost.AllCpu:0}";

    private double Measure(Stop stop, string figure)
    {
        var costs = _frames.For(OpeningSeconds, stop.Open);
        // With a budget of 10 ms, frames of 30, 12 and 8 ms would give 30 + 2 + 0 = 32.
        var stall = Stall(costs.Select(cost => cost.Whole));
        if (details)
            Print(
                $"{figure}.{stop.Name}",
                $"{stall:0} ({string.Join("; ", costs.Index().OrderByDescending(frame => frame.Item.Whole).Take(3).Select(Describe))})"
            );
        return stall;
    }
}
