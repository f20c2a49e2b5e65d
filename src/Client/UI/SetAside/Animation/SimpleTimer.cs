namespace tovo.UI;

/// <summary>Counts seconds on a host component; the first tick comes at the start.</summary>
public sealed class SimpleTimer(Component monoHelper)
{
    public delegate void ElapsedSeconds();

    private Routine? _counting;

    public event ElapsedSeconds? Elapsed;

    public int Seconds { get; set; }

    public void Start()
    {
        Stop();
        _counting = monoHelper.StartRoutine(Count());
    }

    public void Stop() => _counting?.Stop();

    private IEnumerator Count()
    {
        while (true)
        {
            Seconds++;
            Elapsed?.Invoke();
            yield return Wait.Seconds(1);
        }
    }
}
