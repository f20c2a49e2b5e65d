using Zund.Bench;
using Zund.Desktop;
using Zund.LocalServer;

// "./dev bench" seeds the save in a process of its own, so that the launch it measures is an ordinary one.
if (args is ["seed", var empty])
{
    Seeds.Write(Seed.Maxed, empty, TimeProvider.System);
    return 0;
}
if (args is not [var folder, .. var options] || options is not ([] or ["--details"]))
{
    Console.Error.WriteLine("Usage: ./dev bench [--details]");
    return 2;
}
using var data = DataFolder.Open(folder, "zund");
Launcher.Play(data.FullName, null, null, window => new Benchmark(window, options.Length > 0).Run());
return 0;
