using System.Net.Sockets;
using System.Runtime;
using System.Runtime.InteropServices;
using tovo;
using Zund.LocalServer;
using Zund.LocalServer.Heroes;
using Zund.Protocol;
using Zund.Services;
using GameManager = tovo.Core.GameManager;

namespace Zund.Desktop;

/// <summary>Wires the window, the client and the built-in server together.</summary>
internal static class Launcher
{
    private const string Loopback = "127.0.0.1";

    private static readonly TimeSpan LongestGoodbye = TimeSpan.FromSeconds(2);

    /// <param name="run">Runs the frames in place of the window's own loop.</param>
    public static void Play(
        string dataFolder,
        ServerAddress? remote,
        string? shortcut,
        Action<GameWindow>? run = null,
        Leaders leaders = Leaders.Lord,
        TimeProvider? clock = null
    )
    {
        // The built-in server may have to correct it, for both.
        clock ??= new GameClock(TimeProvider.System);
        GameWindow.RequireDisplay();
        TuneRuntime();
        // The server, the libraries and the window each take a while to start, so they do it side by side.
        var options = Options(dataFolder, ServerOptions.DefaultPort, leaders) with
        {
            FallBackToFreePort = true,
            IsPrivate = true,
            Clock = clock,
        };
        var starting = Task.Run(() => remote == null ? GameServer.Start(options) : null);
        starting.ContinueWith(started => started.Result?.WarmUp(), TaskContinuationOptions.OnlyOnRanToCompletion);
        Renderer.WarmUp(typeof(GameApp).Assembly);
        var (host, port) = remote ?? new ServerAddress(Loopback, options.Port);
        VisitFolder.KeepLast(dataFolder);
        var isHome = remote == null || DataFolder.IsServedAt(dataFolder, remote);
        var clientFolder = isHome ? dataFolder : VisitFolder.Open(dataFolder, remote!, Console.WriteLine);
        var services = DesktopServices.Create(clientFolder, clock, host);
        // Another server publishes its bundles into its own data folder, which this game does not read.
        if (remote != null)
            BundlePublisher.Publish(clientFolder);
        if (shortcut != null)
            services.Shortcuts.Launch = new LaunchShortcut(shortcut, FromBackground: false);

        GameManager.GameLoadingHasFinished.Subscribe(Tidy);
        RasterShelf.Open(dataFolder);
        using var speaker = Speaker.Open();
        GameApp.Start(new GameOptions(services, clock, host, port, ProcessAge()));
        using var window = new GameWindow();
        using var server = starting.GetAwaiter().GetResult();
        GameApp.UseGatePort(server?.Port ?? port);
        UntilSignalled(Stage.RequestQuit, run == null ? window.Run : () => run(window));
        Stage.Quit();
        // The server, or the process, would otherwise end before the last orders have arrived.
        Traffic.On(clock).Settles(LongestGoodbye);
    }

    public static void Serve(string dataFolder, int port, Leaders leaders)
    {
        using var server = Listen(Options(dataFolder, port, leaders));
        using var stopped = new ManualResetEventSlim();
        UntilSignalled(
            stopped.Set,
            () =>
            {
                DataFolder.AnnounceServer(dataFolder, server.Port);
                Console.WriteLine($"Listening on {Loopback}:{server.Port}");
                stopped.Wait();
            }
        );
    }

    private static void TuneRuntime()
    {
        // A spare core compiles ahead what the last run had to compile.
        ProfileOptimization.SetProfileRoot(AppContext.BaseDirectory);
        ProfileOptimization.StartProfile("launch.profile");
        // A full collection that stops the game takes several frames.
        GCSettings.LatencyMode = GCLatencyMode.SustainedLowLatency;
    }

    // A log-in leaves as much garbage as it loads, and the fading splash hides the pause.
    private static void Tidy() => GC.Collect(GC.MaxGeneration, GCCollectionMode.Aggressive);

    private static GameServer Listen(ServerOptions options)
    {
        try
        {
            return GameServer.Start(options);
        }
        catch (SocketException error)
        {
            throw new LaunchException(
                $"cannot listen on port {options.Port} ({error.Message}). Choose another with --port."
            );
        }
    }

    private static TimeSpan ProcessAge()
    {
        using var process = System.Diagnostics.Process.GetCurrentProcess();
        return TimeProvider.System.GetUtcNow() - process.StartTime;
    }

    private static ServerOptions Options(string dataFolder, int port, Leaders leaders) =>
        new()
        {
            DataFolder = dataFolder,
            Port = port,
            ExtraAreas = [new LeadersArea(leaders)],
        };

    // Ctrl+C and a kill end the work in good order, so that everything is saved.
    private static void UntilSignalled(Action stop, Action work)
    {
        using var interrupt = PosixSignalRegistration.Create(PosixSignal.SIGINT, Handle);
        using var terminate = PosixSignalRegistration.Create(PosixSignal.SIGTERM, Handle);
        work();

        void Handle(PosixSignalContext signal)
        {
            signal.Cancel = true;
            stop();
        }
    }
}
