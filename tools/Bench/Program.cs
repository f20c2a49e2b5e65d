using Zund.Bench;
using Zund.Desktop;
using Zund.LocalServer;

// "./dev bench" runs each step in a process of its own, so that the launches it measures are ordinary ones.
if (args is not [var step, var folder, .. var options] || options is not ([] or ["--details"]))
    return Usage();
var details = options.Length > 0;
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
        return Play(benchmark => benchmark.Run());
    default:
        return Usage();
}

int Play(Action<Benchmark> measure)
{
    using var data = DataFolder.Open(folder, "zund");
    Launcher.Play(data.FullName, null, null, window => measure(new Benchmark(window, details)));
    return 0;
}

static int Usage()
{
    Console.Error.WriteLine("Usage: ./dev bench [--details]");
    return 2;
}
