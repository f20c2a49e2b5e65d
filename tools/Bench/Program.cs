using Zund.Bench;
using Zund.Desktop;
using Zund.LocalServer;

// "./dev bench" runs each step in a process of its own, so that the launches it measures are ordinary ones.
if (args is not [var step, var folder, .. var options])
    return Usage();
var (details, wide) = (options.Contains("--details"), options.Contains("--wide"));
var tours = options.Except(["--details", "--wide"]).ToArray() switch
{
    [] => "",
    ["--tours", var names] => names,
    _ => null,
};
if (tours == null)
    return Usage();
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
        RequestBench.Run(folder, details);
        return 0;
    case "return":
        return Play(benchmark => benchmark.MeasureLaunch("launch_away"));
    case "map":
        return Play(benchmark => benchmark.MeasureMap());
    case "play":
        return Play(benchmark => benchmark.Run(tours));
    default:
        return Usage();
}

int Play(Action<Benchmark> measure)
{
    using var data = DataFolder.Open(folder, "zund");
    var clock = new SkippingClock();
    Figures.Prefix = wide ? "wide_" : "";
    Launcher.Play(data.FullName, null, null, Measure, clock: clock);
    return 0;

    void Measure(GameWindow window)
    {
        Raylib_cs.Raylib.SetWindowSize(wide ? 1600 : 518, wide ? 900 : 921);
        measure(new Benchmark(window, clock, details));
    }
}

static int Usage()
{
    Console.Error.WriteLine("Usage: ./dev bench [--details] [--tours 'City|Map']");
    return 2;
}
