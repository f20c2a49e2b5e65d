namespace tovo.Core;

/// <summary>
/// Feeds pushes into the task queue, in order, and never more than it has room for. Hours of news arrive at once when the
/// machine has slept, or pile up while the window is minimised, and a push that is dropped leaves the game wrong.
/// </summary>
internal sealed class PushBacklog(MainThreadQueue queue)
{
    /// <summary>The rest of the queue is kept for the game's own tasks.</summary>
    private const int Share = 60;
    private const int MostHeld = 2000;
    private const int ExtraTasksPerFrame = 8;

    /// <summary>One a frame at the usual rate. A machine that draws slowly would else hear of things seconds late.</summary>
    private const int TasksPerSecond = 30;

    private readonly Lock _gate = new();
    private readonly Queue<Task> _held = [];
    private long _handled;

    /// <summary>How many pushes have come since the log-in.</summary>
    public long Arrived { get; private set; }

    public int Count
    {
        get
        {
            lock (_gate)
                return _held.Count;
        }
    }

    /// <summary>Too much came, and some was dropped: only a new log-in puts that right.</summary>
    public bool IsOverrun { get; private set; }

    public void Add(Task push)
    {
        lock (_gate)
        {
            IsOverrun |= _held.Count >= MostHeld;
            if (IsOverrun)
                return;
            var number = ++Arrived;
            _held.Enqueue(() =>
            {
                _handled = number;
                push();
            });
            PassOn();
        }
    }

    /// <summary>Once a frame: hurries the queue along after a long one, and while pushes wait outside it.</summary>
    public void CatchUp()
    {
        var missed = (int)Math.Round(Clock.Elapsed * TasksPerSecond) - 1;
        for (var extra = 0; extra < ExtraTasksPerFrame && (extra < missed || Count > 0); extra++)
            RunNext();
    }

    /// <summary>Handles at once those of the first so many pushes that still wait.</summary>
    public void FinishUpTo(long arrived)
    {
        while (_handled < arrived && queue.Count > 0)
            RunNext();
    }

    public void Clear()
    {
        lock (_gate)
        {
            _held.Clear();
            (Arrived, _handled, IsOverrun) = (0, 0, false);
        }
    }

    private void RunNext()
    {
        Stage.Guard(queue.RunNext);
        lock (_gate)
            PassOn();
    }

    private void PassOn()
    {
        while (queue.Count < Share && _held.TryPeek(out var push) && queue.TryAdd(push))
            _held.Dequeue();
    }
}
