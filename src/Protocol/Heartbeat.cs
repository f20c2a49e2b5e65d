namespace Zund.Protocol;

/// <summary>Beats on a timer and gives the link up when the peer stays silent.</summary>
internal sealed class Heartbeat : IDisposable
{
    private const int ToleratedIntervals = 6;

    private readonly Lock _gate = new();
    private readonly TimeProvider _clock;
    private readonly TimeSpan _interval;
    private readonly ITimer _timer;
    private DateTimeOffset _lastReceipt;
    private TimeSpan _silence;
    private int _silentTicks;

    public Heartbeat(TimeProvider clock, TimeSpan interval, Action beat, Action timedOut)
    {
        _clock = clock;
        _interval = interval;
        _lastReceipt = clock.GetUtcNow();
        _timer = clock.CreateTimer(_ => (Tick() ? beat : timedOut)(), null, interval, Timeout.InfiniteTimeSpan);
    }

    public DateTime LastReceipt
    {
        get
        {
            lock (_gate)
                return _lastReceipt.UtcDateTime;
        }
    }

    public void Received()
    {
        lock (_gate)
            (_lastReceipt, _silence, _silentTicks) = (_clock.GetUtcNow(), TimeSpan.Zero, 0);
    }

    public void Dispose() => _timer.Dispose();

    // A jump of the clock counts as one tick of one interval: the peer was not asked meanwhile.
    private bool Tick()
    {
        lock (_gate)
        {
            var quiet = _clock.GetUtcNow() - _lastReceipt;
            var asked = _interval * ++_silentTicks;
            _silence += quiet < asked ? quiet : asked;
            if (_silence > _interval * ToleratedIntervals)
                return false;
        }
        _timer.Change(_interval, Timeout.InfiniteTimeSpan);
        return true;
    }
}
