/*
 * Runs one step of the benchmark, named by the first argument, on the data folder given by the
 * second. The steps seed and leave prepare a folder, requests measures without a window, and
 * return, map and play start the game through Play. Play hands the opened window to a Benchmark,
 * whose figures go to standard output. A step that --only leaves out returns 0 without starting
 * anything.
 */
using System.Text.RegularExpressions;
using Zund.Bench;
using Zund.Desktop;
using Zund.LocalServer;

// "./dev bench" runs each step in a process of its own, so that the launches it measures are ordinary ones.
if (args is not [var step, var folder, .. var options])
    return Usage();
var (details, wide, only, tours) = (false, false, "", "");
for (var i = 0; i < options.Length; i++)
    switch (options[i])
    {
        case "--details":
            details = true;
            break;
        case "--wide":
            wide = true;
            break;
        // As the last argument the option has no value, fails the guard, and falls through to the
        // usage text. Otherwise ++i consumes the value, so it is not read as an option.
        case "--only" when i + 1 < options.Length:
            only = options[++i];
            break;
        case "--tours" when i + 1 < options.Length:
            tours = options[++i];
            break;
        default:
            return Usage();
    }
switch (step)
{
    case "seed":
        Seeds.Write(Seed.Maxed, folder, TimeProvider.System);
        return 0;
    case "leave":
        // Logged in once, so that the timers of a game that was played are running.
        new Caller(
            new()
            {
                DataFolder = folder,
                Seed = Seed.Maxed,
                IsPrivate = true, // so the window that comes back with another id gets this kingdom
                Clock = new PastClock(TimeSpan.FromDays(30)),
            }
        ).Dispose();
        return 0;
    case "requests":
        if (Wants("requests"))
            RequestBench.Run(folder, details);
        return 0;
    case "return":
        return Wants("away") ? Play(benchmark => benchmark.MeasureLaunch("launch_away")) : 0;
    case "map":
        return Wants("map") ? Play(benchmark => benchmark.MeasureMap()) : 0;
    case "play":
        // One launch serves both parts; null tells Run to take no tours.
        return Wants("screens") || Wants("city")
            ? Play(benchmark => benchmark.Run(Wants("screens") ? tours : null, Wants("city")))
            : 0;
    default:
        return Usage();
}

// The pattern may match anywhere in the name, so 'wide_city|map' also selects wide_map.
bool Wants(string part) => Regex.IsMatch(wide ? $"wide_{part}" : part, only);

int Play(Action<Benchmark> measure)
{
    using var data = DataFolder.Open(folder, "zund");
    // The launcher and the Benchmark must share this clock, or skipping a rest would not move the
    // game's own time on.
    var clock = new SkippingClock();
    Figures.Prefix = wide ? "wide_" : "";
    Launcher.Play(data.FullName, null, null, Measure, clock: clock);
    return 0;

    // Called back by the launcher with the window. The size is set before anything is measured, so
    // that it holds for every figure.
    void Measure(GameWindow window)
    {
        Raylib_cs.Raylib.SetWindowSize(wide ? 1600 : 518, wide ? 900 : 921);
        measure(new Benchmark(window, clock, details));
    }
}

static int Usage()
{
    // Goes to standard error, which keeps standard output to figures alone.
    Console.Error.WriteLine("Usage: ./dev bench [--details] [--only 'wide_city|map'] [--tours 'City|Map']");
    Console.Error.WriteLine("Parts: screens, city, map, wide_screens, wide_city, wide_map, away, requests");
    return 2;
}
