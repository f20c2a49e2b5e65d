using System.Collections.Concurrent;
using System.Reflection;
using tovo;
using Zund.LocalServer;

namespace Zund.Harness;

// The real client against the real local server.
public sealed partial class Play
{
    private const BindingFlags AnyMember =
        BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.Static | BindingFlags.Instance;

    private readonly ConcurrentQueue<(string Route, JsonNode Body)> _requests = [];
    private GameServer? _server;

    /// <summary>For pushes, for the server's side of the state, and for making it misbehave.</summary>
    public GameServer Server => _server ?? throw new InvalidOperationException("No server is running");

    /// <summary>Whether the device has a network; the client notices a change within a few seconds.</summary>
    public bool IsOnline { get; set; } = true;

    /// <summary>What the analytics, attribution and crash services have been told, by every launch on this data.</summary>
    public string Reports => File.ReadAllText(Path.Combine(DataFolder, "reports.log"));

    internal int RequestCount => _requests.Count;
    internal IEnumerable<string> Routes => _requests.Select(request => request.Route);

    /// <summary>Logged in, with the splash gone.</summary>
    /// <param name="extraAreas">A test's own routes, or its changes to the configuration or the seeded player.</param>
    public static Play From(Saves save, params Area[] extraAreas) =>
        save == Saves.Blank ? Blank() : Launch(save, extraAreas).LogIn();

    /// <summary>Started, but before the first frame: for scenarios about the log-in itself.</summary>
    public static Play Launch(Saves save, params Area[] extraAreas) =>
        Blank().WithTutorial(save == Saves.Tutorial).StartGame(SeedOf(save), extraAreas);

    /// <summary>Runs frames until the log-in under way has finished and nothing of it covers the game.</summary>
    public Play LogIn(double seconds = 10)
    {
        WaitUntil(() => GameManager.HasInstance && GameManager.Instance.IsLoggedIn, seconds, "the log-in").Frames(10);
        if (StartSceneManager.Instance.IsSplashShowing)
        {
            Step(TimeSpan.FromSeconds(3));
            CameraManager.instance.Node.KillTweens(complete: true);
        }
        return WaitUntil(() => GameManager.Instance.WaitingTasks == 0, seconds).Frames();
    }

    /// <summary>The bodies of the requests that reached the server on routes ending in that text, oldest first.</summary>
    public List<JsonNode> Sent(string route) =>
        [.. _requests.Where(request => request.Route.EndsWith(route)).Select(request => request.Body)];

    /// <summary>Runs a step sequence, such as a request, to its end.</summary>
    public Play Run(IEnumerator steps)
    {
        var routine = GameManager.Instance.StartRoutine(steps);
        return WaitUntil(() => routine.IsDone);
    }

    /// <summary>
    /// Quits, and plays on in a new launch on the same data, with every static fresh. The lambda may read captured
    /// numbers and texts, but no object of the first launch.
    /// </summary>
    /// <param name="then">Gets the game before its first frame, so it usually begins with <see cref="LogIn"/>.</param>
    /// <param name="after">How long the game stays closed.</param>
    public void Relaunch(Action<Play> then, TimeSpan after = default)
    {
        Stage.Quit();
        Zund.Protocol.Traffic.On(Time).WaitUntilSettled();
        StopServer();
        Watcher.ThrowOnProblems();
        Time.Advance(after);
        Sandbox.Run(
            $"{Thread.CurrentThread.Name}.again",
            typeof(Play).GetMethod(nameof(Resume), AnyMember)!,
            DataFolder,
            Time.GetUtcNow(),
            _hasTutorial,
            PackedLambda.Pack(then)
        );
    }

    private static void Resume(string dataFolder, DateTimeOffset now, bool hasTutorial, object[] then)
    {
        var game = new Play(dataFolder, new FakeTimeProvider(now)).WithTutorial(hasTutorial).StartGame(seed: null);
        // Every second start opens with a full-screen promotion, which only a scenario about it wants.
        Preferences.SetInt(IAPStoreManager.StartCountKey, 0);
        PackedLambda.Call(then, game);
    }

    private static Seed SeedOf(Saves save) =>
        save switch
        {
            Saves.Midgame => Seed.Midgame,
            Saves.Maxed => Seed.Maxed,
            _ => Seed.New,
        };

    internal Play StartGame(Seed? seed, params Area[] extraAreas)
    {
        _server = GameServer.Start(
            new ServerOptions
            {
                DataFolder = DataFolder,
                Clock = Time,
                Seed = seed,
                RandomSeed = 1,
                World = _worldSize,
                LordsAct = false,
                ExtraAreas = _hasTutorial ? extraAreas : [new NoTutorial(), .. extraAreas],
            }
        );
        AtEnd(StopServer);
        return StartClient();
    }

    private Play StartClient()
    {
        Server.Received += (route, body) => _requests.Enqueue((route, body.DeepClone()));
        var services = PhoneServices.Current with { Reachability = new PolledReachability(() => IsOnline, Time) };
        GameApp.Start(new GameOptions(services, Time, "127.0.0.1", Server.Port));
        return this;
    }

    private void StopServer() => Interlocked.Exchange(ref _server, null)?.Dispose();
}
