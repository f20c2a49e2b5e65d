using Serilog;
using SkiaSharp;

namespace Zund.Harness;

/// <summary>The game without a window, on a fake clock. Use it in a <see cref="ScenarioAttribute"/>.</summary>
public sealed partial class Play : IDisposable
{
    private const int FramesPerSecond = 30;

    /// <summary>A long wait is cut into at most this many long frames.</summary>
    private const int MostLongFrames = 120;

    private static readonly TimeSpan FrameTime = TimeSpan.FromSeconds(1.0 / FramesPerSecond);
    private static readonly DateTimeOffset Start = new(2030, 3, 4, 12, 0, 0, TimeSpan.Zero);
    private static readonly LogWatcher Watcher = new();
    private static Play? _current;

    private readonly Stack<Action> _cleanUps = [];

    private Play(string? dataFolder = null, FakeTimeProvider? time = null)
    {
        Time = time ?? new(Start);
        if (!Sandbox.IsInside)
            throw new InvalidOperationException("Mark the test [Scenario], so that it has the game to itself");
        _current?.Close();
        _current = this;
        DataFolder = dataFolder ?? Directory.CreateTempSubdirectory("zund-").FullName;
        if (dataFolder == null)
            AtEnd(() => Directory.Delete(DataFolder, recursive: true));
        PhoneServices.Current = DesktopServices.Create(DataFolder, Time) with { Browser = Browser };
        Preferences.Open(null);
        Rng.Seed(1);
        Stage.Reset(Time);
        Audio.Played += Hear;
        AtEnd(() => Audio.Played -= Hear);
    }

    public FakeTimeProvider Time { get; }
    public string DataFolder { get; }
    public RecordingBrowser Browser { get; } = new();

    /// <summary>Every line logged so far, each beginning with its level.</summary>
    public IReadOnlyCollection<string> Logged => Watcher.Lines;

    /// <summary>Runs after each frame, when its requests have been served but not yet answered.</summary>
    internal Action? BeforeReplies { get; set; }

    /// <summary>An empty stage, with no server.</summary>
    public static Play Blank() => new();

    /// <summary>Puts a widget on a full-screen canvas of its own.</summary>
    public Play Show(Node content, float designWidth = Canvas.Full)
    {
        Ui.Canvas(SortingOrder.Screens, designWidth).With(content).In(Stage.Root);
        return Frames();
    }

    /// <summary>Gives the window another shape; only the proportions matter.</summary>
    public Play Resize(int width, int height)
    {
        Screen.Resize(width, height);
        return Frames();
    }

    public Play Frames(int count = 1, int perSecond = FramesPerSecond)
    {
        for (var i = 0; i < count; i++)
            Step(TimeSpan.FromSeconds(1.0 / perSecond));
        return this;
    }

    public Play Wait(double seconds) => Wait(TimeSpan.FromSeconds(seconds));

    /// <summary>Runs ordinary frames for the first and the last second, and long ones in between.</summary>
    public Play Wait(TimeSpan time)
    {
        var middle = time - 2 * FramesPerSecond * FrameTime;
        if (middle <= TimeSpan.Zero)
            return Frames((int)Math.Round(time / FrameTime));
        Frames(FramesPerSecond);
        var steps = (int)Math.Min(MostLongFrames, Math.Ceiling(middle / FrameTime));
        for (var left = steps; left > 0; left--)
        {
            var step = middle / left;
            middle -= step;
            Step(step);
        }
        return Frames(FramesPerSecond);
    }

    /// <summary>Lets the time pass in a single frame, as when the machine has slept.</summary>
    public Play Jump(TimeSpan time)
    {
        Step(time);
        return this;
    }

    /// <summary>Minimises the window for that long, and runs the first frame after its return.</summary>
    public Play Minimise(TimeSpan time)
    {
        Stage.SetPaused(true);
        Step(time);
        Stage.SetPaused(false);
        return Frames();
    }

    /// <summary>Runs frames until the condition holds, and fails if that takes longer than the game time given.</summary>
    public Play WaitUntil(
        Func<bool> condition,
        double seconds = 10,
        [System.Runtime.CompilerServices.CallerArgumentExpression(nameof(condition))] string what = ""
    ) => RunUntil(condition, seconds) ? this : throw Failure($"Waited in vain for {what}");

    /// <summary>Lets logged problems that contain the text pass: for scenarios about errors.</summary>
    public Play Tolerate(string text)
    {
        Watcher.Tolerated.Add(text);
        return this;
    }

    public Play Shot(string path, int width = 540)
    {
        Save(path, width);
        Watcher.ThrowOnProblems();
        return this;
    }

    /// <summary>The game itself closes when the scenario has ended, so that a failure can still be pictured.</summary>
    public void Dispose() => Watcher.ThrowOnProblems();

    /// <summary>Runs a scenario with the log watched, and pictures the screen if it fails.</summary>
    internal static void Supervise(string name, Action scenario)
    {
        Serilog.Log.Logger = new LoggerConfiguration().WriteTo.Sink(Watcher).CreateLogger();
        Sprites.Include(typeof(ConvertJson).Assembly);
        try
        {
            scenario();
            Watcher.ThrowOnProblems();
        }
        catch (Exception failure) when (_current != null)
        {
            throw new PlayException($"The screen is in {SaveFailure(name)}", failure);
        }
        finally
        {
            _current?.Close();
            Serilog.Log.CloseAndFlush();
        }
    }

    internal static string SaveFailure(string name)
    {
        var picture = Path.GetFullPath(Path.Combine(ContentFolder.Root, "../artifacts/failures", name + ".png"));
        Save(picture, 540);
        return picture;
    }

    private static void Save(string path, int width)
    {
        using var image = Renderer.Snapshot(width);
        using var png = image.Encode(SKEncodedImageFormat.Png, 100);
        Directory.CreateDirectory(Path.GetDirectoryName(Path.GetFullPath(path))!);
        File.WriteAllBytes(path, png.ToArray());
    }

    private static PlayException Failure(string message) =>
        new(
            $"{message}. The screen shows: {string.Join(" | ", Sight.Labels().Select(label => label.PlainText).Distinct())}"
        );

    /// <summary>Clean-ups run when the game closes, the latest first.</summary>
    private void AtEnd(Action cleanUp) => _cleanUps.Push(cleanUp);

    private bool RunUntil(Func<bool> condition, double seconds)
    {
        for (var left = seconds * FramesPerSecond; !condition(); left--)
        {
            if (left <= 0)
                return false;
            Frames();
        }
        return true;
    }

    private void Step(TimeSpan time)
    {
        var traffic = Zund.Protocol.Traffic.On(Time);
        // What the last frame sent arrives before the clock moves, so that no long step looks like a time-out.
        traffic.WaitUntilSettled();
        Time.Advance(time);
        traffic.WaitUntilSettled();
        TendSlowLink(traffic);
        if (BeforeReplies == null)
            FrameOfEachClient();
        else
            FrameWithRepliesHeld(traffic);
        Watcher.ThrowOnProblems();
    }

    private void FrameOfEachClient()
    {
        Stage.Frame();
        _othersFrame?.Invoke();
    }

    // A reply may otherwise arrive in the frame of its request or in the next, and no long run could be repeated.
    private void FrameWithRepliesHeld(Zund.Protocol.Traffic traffic)
    {
        var lagged = Server.Lags;
        Server.Lags = true;
        try
        {
            Stage.Frame();
            traffic.WaitUntilSettled();
            _othersFrame?.Invoke();
        }
        finally
        {
            traffic.WaitUntilSettled();
            BeforeReplies!();
            _hostsBeforeReplies?.Invoke();
            Server.Lags = lagged;
            traffic.WaitUntilSettled();
        }
    }

    private void Close()
    {
        _current = null;
        Stage.Quit();
        while (_cleanUps.TryPop(out var cleanUp))
            cleanUp();
    }
}
