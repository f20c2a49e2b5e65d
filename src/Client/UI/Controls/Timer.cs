namespace tovo.UI;

/// <summary>A delay or a repeat to run as a routine. Stopping prevents further waits; the one under way still calls back.</summary>
public sealed partial class Timer(float duration, bool repeat, Action? callback)
{
    private bool stop;

    public static IEnumerator Start(float duration, Action? callback) => Start(duration, false, callback);

    public static IEnumerator Start(float duration, bool repeat, Action? callback) =>
        new Timer(duration, repeat, callback).Start();

    public IEnumerator Start()
    {
        while (!stop)
        {
            yield return Wait.Seconds(duration);
            callback?.Invoke();
            if (!repeat)
                yield break;
        }
    }

    public void Stop() => stop = true;
}
