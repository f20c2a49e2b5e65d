/*
 * Finishes the timers that are due, runs queued follow-ups and flushes the sessions' paced pushes.
 * The alarm calls Wake, and so does Run at its end; Wake takes the turn, does that work and sets
 * the alarm again. Each timer and each follow-up is a transaction of its own, so one that fails
 * does not undo the others. A SaveException ends the round and leaves the work queued.
 */
using System.Diagnostics.CodeAnalysis;

namespace Zund.LocalServer;

// What happens without being asked for: timers, follow-ups and paced pushes.
internal sealed partial class GameLoop
{
    private static readonly TimeSpan LongestSleep = TimeSpan.FromHours(1);
    private static readonly TimeSpan WriteRetry = TimeSpan.FromSeconds(5);

    private readonly ITimer _alarm;
    private readonly TimerQueue _timers = new();
    private readonly Queue<Action<World>> _followUps = [];

    /// <summary>
    /// Only queues the work; the Wake at the end of a Run is soon enough to carry it out. The queue
    /// has no lock of its own, so the caller must hold the turn.
    /// </summary>
    public void FollowUp(Action<World> work) => _followUps.Enqueue(work);

    private void QueueTimer(DocumentKey key)
    {
        // The timer of an area that is gone stays in the save, asleep.
        if (Save.Documents.Find(key)?.Shared<GameTimer>() is { } timer && Registry.Timers.ContainsKey(timer.Kind))
            _timers.Set(key, timer.EndsAt);
        else
            _timers.Remove(key);
    }

    private void Wake()
    {
        using (_turn.Enter())
        {
            if (_disposed)
                return;
            var now = Now;
            var sleep = TryFinishDueTimers(now) ? _timers.Next?.Due - now : WriteRetry;
            Sessions.ForEach(session => session.Feed.Flush(now));
            if (Sessions.Exists(session => session.Feed.IsBehind))
                sleep = Feed.Pause;
            // With no timer left, sleep is null, the comparison is false and the longest sleep is
            // taken. A timer due in three hours also gives one hour, after which Wake looks again.
            _alarm.Change(sleep < LongestSleep ? sleep.Value : LongestSleep, Timeout.InfiniteTimeSpan);
        }
    }

    private bool TryFinishDueTimers(DateTimeOffset now)
    {
        try
        {
            FinishDueTimers(now);
            return true;
        }
        catch (SaveException error)
        {
            Log.Error(error, "A timer waits until the game can be saved again");
            return false;
        }
    }

    /// <exception cref="SaveException">A write failed. Its timer is still due.</exception>
    private void FinishDueTimers(DateTimeOffset now)
    {
        RunFollowUps(now);
        while (_timers.Next is var (due, key) && due <= now)
        {
            var timer = Save.Documents.Find(key)!.Shared<GameTimer>();
            // A timer with a later turn by now is only moved to that turn, so the turns between
            // are not run one by one. The loop finishes it when it comes up again.
            if (timer.LastTurnBy(now) is var last && last > due)
                _timers.Set(key, last);
            else if (!TryTransact(due, timer.Kind, world => world.Owner(key.Owner).Timers.Finish(key), out var error))
                Recover(key, timer, due, error);
            // Follow-ups run at the timer's own time and before the next timer, which therefore
            // sees what they changed.
            RunFollowUps(due);
        }
    }

    /// <summary>A repeating timer goes on. Any other is undone by its area, or else kept and tried again.</summary>
    private void Recover(DocumentKey key, GameTimer timer, DateTimeOffset due, Exception error)
    {
        // TryTransact logs a refusal for debugging only, so for a timer without a period it is
        // logged again as an error.
        if (error is Refusal && timer.Period is null)
            Log.Error(error, "The timer {Kind} was refused", timer.Kind);
        var canGoOn = timer.Period is not null || Registry.TimerFailures.ContainsKey(timer.Kind);
        if (!canGoOn || !TryTransact(due, timer.Kind, world => world.Owner(key.Owner).Timers.Fail(key), out _))
            _timers.Postpone(key, Now);
    }

    private void RunFollowUps(DateTimeOffset now)
    {
        // One that cannot be saved stays first in the queue.
        for (; _followUps.TryPeek(out var work); _followUps.Dequeue())
            TryTransact(now, Committed.FollowUp, work, out _);
    }

    private bool TryTransact(
        DateTimeOffset now,
        string what,
        Action<World> work,
        [NotNullWhen(false)] out Exception? failure
    )
    {
        failure = null;
        try
        {
            Transact(now, work, what);
        }
        catch (Exception error) when (error is not SaveException)
        {
            if ((failure = error) is Refusal)
                Log.Debug("{What} was refused: {Reason}", what, error.Message);
            else
                Log.Error(error, "{What} failed", what);
        }
        return failure is null;
    }
}
