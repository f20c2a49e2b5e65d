namespace tovo.Core;

/// <summary>Shared wait objects, so that a loop that waits allocates nothing.</summary>
public static class Yielders
{
    private static readonly Dictionary<float, Wait> timeInterval = [];

    public static Wait EndOfFrame => Wait.EndOfFrame;

    public static Wait Get(float seconds) =>
        timeInterval.TryGetValue(seconds, out var wait) ? wait : timeInterval[seconds] = Wait.Seconds(seconds);
}
