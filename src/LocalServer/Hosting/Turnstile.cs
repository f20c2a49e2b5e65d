namespace Zund.LocalServer;

/// <summary>
/// A lock that lets threads in by the order in which they came, and those in haste only when nobody else waits. The system's
/// lets whoever is awake push in, so a few who never pause would keep all others waiting.
/// </summary>
internal sealed class Turnstile
{
    private sealed record Waiter(Thread Thread, SemaphoreSlim Turn);

    private readonly Lock _gate = new();
    private readonly Queue<Waiter> _patient = [];
    private readonly Queue<Waiter> _hasty = [];
    private Thread? _inside;
    private int _depth;

    /// <summary>Waits its turn, unless this thread is inside already. Dispose the pass to leave.</summary>
    public Pass Enter(bool isInHaste = false)
    {
        var self = new Waiter(Thread.CurrentThread, new SemaphoreSlim(0));
        lock (_gate)
        {
            if (_inside == null || _inside == self.Thread)
            {
                (_inside, _depth) = (self.Thread, _depth + 1);
                return new Pass(this);
            }
            (isInHaste ? _hasty : _patient).Enqueue(self);
        }
        self.Turn.Wait();
        return new Pass(this);
    }

    private void Leave()
    {
        Waiter? next;
        lock (_gate)
        {
            if (--_depth > 0)
                return;
            if (!_patient.TryDequeue(out next))
                _hasty.TryDequeue(out next);
            (_inside, _depth) = (next?.Thread, next == null ? 0 : 1);
        }
        next?.Turn.Release();
    }

    public readonly struct Pass(Turnstile turnstile) : IDisposable
    {
        public void Dispose() => turnstile.Leave();
    }
}
