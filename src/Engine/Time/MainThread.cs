/*
 * Brings work from other threads onto the main one and runs per-frame work there. Post queues an
 * action; Drain runs the queued actions first and then the work items that observables have
 * registered. The nested frame and time providers change shared state through Run, which acts at
 * once on the main thread and posts from any other, so they need no locks on FrameWork. Reset has
 * to be called on the thread that is to count as the main one.
 */
using System.Collections.Concurrent;
using R3;

namespace Zund.Engine;

/// <summary>The way onto the main thread from any other, and the providers that keep observables on it.</summary>
public static class MainThread
{
    private static readonly ConcurrentQueue<Action> Posted = [];
    private static readonly List<IFrameRunnerWorkItem> FrameWork = [];
    private static readonly PostingContext Context = new();
    private static int _threadId = Environment.CurrentManagedThreadId;

    public static FrameProvider Frames { get; } = new StageFrames();

    /// <summary>Its timers count game time and fire on the main thread.</summary>
    public static TimeProvider Time { get; } = new StageTime();

    public static bool IsCurrent => Environment.CurrentManagedThreadId == _threadId;
    public static bool IsIdle => Posted.IsEmpty;

    /// <summary>Runs the action early in the next frame. The queue has no limit.</summary>
    public static void Post(Action action) => Posted.Enqueue(action);

    public static Observable<T> ObserveOnMainThread<T>(this Observable<T> source) => source.ObserveOn(Context);

    internal static void Reset()
    {
        _threadId = Environment.CurrentManagedThreadId;
        Posted.Clear();
        FrameWork.Clear();
        Timers.Clear();
    }

    internal static void Drain()
    {
        // The count is taken once, so an action that posts another leaves it for the next Drain
        // and cannot keep this loop going for ever.
        for (var left = Posted.Count; left > 0 && Posted.TryDequeue(out var action); left--)
            Stage.Guard(action);
        // The index moves on only past items that stay, because RemoveAt shifts the next one into
        // the same slot. Items registered meanwhile lie beyond the first count and wait for the
        // next Drain.
        for (int i = 0, left = FrameWork.Count; left > 0; left--)
            if (KeepsRunning(FrameWork[i]))
                i++;
            else
                FrameWork.RemoveAt(i);
    }

    /// <summary>
    /// An item that throws counts as finished, so it is logged once and dropped instead of failing
    /// again in each frame.
    /// </summary>
    private static bool KeepsRunning(IFrameRunnerWorkItem work)
    {
        try
        {
            return work.MoveNext(Clock.FrameCount);
        }
        catch (Exception error)
        {
            Log.Error(error, "A per-frame observable failed");
            return false;
        }
    }

    private static void Run(Action action)
    {
        if (IsCurrent)
            action();
        else
            Post(action);
    }

    private sealed class PostingContext : SynchronizationContext
    {
        /// <summary>
        /// Always queues, even from the main thread; the base class would hand the callback to the
        /// thread pool.
        /// </summary>
        public override void Post(SendOrPostCallback callback, object? state) => MainThread.Post(() => callback(state));
    }

    private sealed class StageFrames : FrameProvider
    {
        public override long GetFrameCount() => Clock.FrameCount;

        public override void Register(IFrameRunnerWorkItem callback) => Run(() => FrameWork.Add(callback));
    }

    /// <summary>
    /// Only the timers differ from Clock.Provider: the date and the timestamps pass straight
    /// through and so run on during a pause.
    /// </summary>
    private sealed class StageTime : TimeProvider
    {
        public override long TimestampFrequency => Clock.Provider.TimestampFrequency;

        public override DateTimeOffset GetUtcNow() => Clock.Provider.GetUtcNow();

        public override long GetTimestamp() => Clock.Provider.GetTimestamp();

        public override ITimer CreateTimer(TimerCallback callback, object? state, TimeSpan dueTime, TimeSpan period)
        {
            var timer = new StageTimer(() => callback(state));
            timer.Change(dueTime, period);
            return timer;
        }
    }

    private sealed class StageTimer(Action tick) : ITimer
    {
        public bool Change(TimeSpan dueTime, TimeSpan period)
        {
            // Cancelling first makes a change replace the earlier schedule, and an infinite due
            // time does no more than cancel, which is how Dispose works. Off the main thread this
            // waits for the next Drain, although Change has already returned true.
            Run(() =>
            {
                Timers.Cancel(this, null);
                if (dueTime != Timeout.InfiniteTimeSpan)
                    Timers.Start(this, tick, dueTime.TotalSeconds, period.TotalSeconds);
            });
            return true;
        }

        public void Dispose() => Change(Timeout.InfiniteTimeSpan, Timeout.InfiniteTimeSpan);

        public ValueTask DisposeAsync()
        {
            Dispose();
            return default;
        }
    }
}
