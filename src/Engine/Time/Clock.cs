namespace Zund.Engine;

/// <summary>All time in the client, from the one <see cref="TimeProvider"/> that the host gave the stage.</summary>
public static class Clock
{
    private const float LongestStep = 1 / 3f;

    private static long _origin;
    private static long _lastFrame;
    private static long _lastTick;

    public static TimeProvider Provider { get; private set; } = TimeProvider.System;

    public static DateTime UtcNow => Provider.GetUtcNow().UtcDateTime;
    public static DateTime Now => UtcNow.ToLocalTime();

    public static long FrameCount { get; private set; }

    /// <summary>Game seconds at the start of this frame; they stand still while the app is paused.</summary>
    public static double Time { get; private set; }

    /// <summary>Seconds since the stage started, pauses included.</summary>
    public static double RealTime => Provider.GetElapsedTime(_origin).TotalSeconds;

    /// <summary>Game seconds since the last frame, capped so that a stall does not fling moving things.</summary>
    public static float DeltaTime => Math.Min(Elapsed, LongestStep);

    /// <summary>Game seconds since the last frame, however many.</summary>
    public static float Elapsed { get; private set; }

    /// <summary>Seconds since the last frame, pauses included: for what goes on without the game.</summary>
    public static float RealElapsed { get; private set; }

    public static float Scale { get; set; } = 1;

    internal static void Reset(TimeProvider provider)
    {
        Provider = provider;
        _origin = _lastFrame = _lastTick = provider.GetTimestamp();
        (Time, Elapsed, RealElapsed, Scale, FrameCount) = (0, 0, 0, 1, 0);
    }

    internal static void Tick()
    {
        var now = Provider.GetTimestamp();
        var seconds = Provider.GetElapsedTime(_lastFrame, now).TotalSeconds * Scale;
        RealElapsed = (float)Provider.GetElapsedTime(_lastTick, now).TotalSeconds;
        _lastFrame = _lastTick = now;
        Elapsed = (float)seconds;
        Time += seconds;
        FrameCount++;
    }

    internal static void SkipGap() => _lastFrame = Provider.GetTimestamp();
}
