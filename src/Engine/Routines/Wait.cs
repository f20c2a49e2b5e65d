namespace Zund.Engine;

/// <summary>What a routine yields to pause; null waits for the next frame. A wait holds no state, so it can be shared.</summary>
public sealed class Wait
{
    public static readonly Wait EndOfFrame = new();

    private Wait() { }

    internal double Duration { get; private init; }
    internal bool IsRealTime { get; private init; }
    internal Func<bool>? Condition { get; private init; }

    public static Wait Seconds(double seconds) => new() { Duration = seconds };

    /// <summary>Goes on while the app is paused and ignores <see cref="Clock.Scale"/>.</summary>
    public static Wait RealSeconds(double seconds) => new() { Duration = seconds, IsRealTime = true };

    public static Wait Until(Func<bool> condition) => new() { Condition = condition };

    public static Wait While(Func<bool> condition) => Until(() => !condition());
}
