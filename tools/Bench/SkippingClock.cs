/*
 * Gives a time that runs with the system's and can be pushed forward, taking its timers along.
 * Skip adds to one offset, which both the timestamps and the UTC time include, and then winds the
 * listed alarms again so that their system timers wait only for what is left. An alarm keeps its
 * due time in this clock's own ticks. The lock on the alarm list guards the list, the writes to
 * the offset and the alarms' due times.
 */
using System.Threading.Tasks;

namespace Zund.Bench;

/// <summary>The system's time, and whatever was skipped: the game need not be waited for while it does nothing.</summary>
internal sealed class SkippingClock : TimeProvider
{
    private readonly List<Alarm> _alarms = [];
    private long _skippedTicks;

    public override long TimestampFrequency => TimeSpan.TicksPerSecond;

    /// <summary>
    /// With a frequency of TimeSpan.TicksPerSecond, timestamps and TimeSpan ticks are one unit and
    /// can be added without conversion.
    /// </summary>
    public override long GetTimestamp() => System.GetElapsedTime(0).Ticks + Volatile.Read(ref _skippedTicks);

    public override DateTimeOffset GetUtcNow() => System.GetUtcNow().AddTicks(Volatile.Read(ref _skippedTicks));

    public void Skip(TimeSpan time)
    {
        lock (_alarms)
        {
            _skippedTicks += time.Ticks;
            _alarms.ForEach(alarm => alarm.Wind());
        }
    }

    public override ITimer CreateTimer(TimerCallback callback, object? state, TimeSpan dueTime, TimeSpan period)
    {
        var alarm = new Alarm(this, () => callback(state));
        lock (_alarms)
            _alarms.Add(alarm);
        // Set only after the alarm is listed: a skip in between finds no due time and does
        // nothing, and Change then counts from the skipped time. The other way round, that skip
        // would miss the alarm.
        alarm.Change(dueTime, period);
        return alarm;
    }

    private sealed class Alarm : ITimer
    {
        private readonly SkippingClock _clock;
        private readonly ITimer _timer;
        private long? _due;
        private TimeSpan _period;

        public Alarm(SkippingClock clock, Action ring)
        {
            _clock = clock;
            _timer = System.CreateTimer(_ => Ring(ring), null, Timeout.InfiniteTimeSpan, Timeout.InfiniteTimeSpan);
        }

        public bool Change(TimeSpan dueTime, TimeSpan period)
        {
            // A negative due time, such as Timeout.InfiniteTimeSpan, leaves _due null, which turns
            // the alarm off.
            lock (_clock._alarms)
            {
                (_due, _period) = (dueTime < TimeSpan.Zero ? null : _clock.GetTimestamp() + dueTime.Ticks, period);
                return Wind();
            }
        }

        /// <summary>
        /// Callers hold the lock. An alarm due in 10 s is wound to 6 s after a skip of 4 s, and to
        /// 0 after a skip of 15 s, so it fires at once. Without a due time the system's timer is
        /// left as it was, and Ring drops a late firing.
        /// </summary>
        public bool Wind() =>
            _due is not { } due
            || _timer.Change(new TimeSpan(Math.Max(0, due - _clock.GetTimestamp())), Timeout.InfiniteTimeSpan);

        public void Dispose()
        {
            lock (_clock._alarms)
                _clock._alarms.Remove(this);
            _timer.Dispose();
        }

        public ValueTask DisposeAsync()
        {
            Dispose();
            return default;
        }

        // A skip winds it again, so the system's timer can fire twice for one due time.
        private void Ring(Action ring)
        {
            lock (_clock._alarms)
            {
                // Written as a negation because a comparison with a null _due is false, so an
                // alarm that was turned off returns here too.
                if (!(_due <= _clock.GetTimestamp()))
                {
                    Wind();
                    return;
                }
                // The next due time counts from now and not from the last one, so a skip over many
                // periods rings once. Without a period the alarm turns itself off. The lock that
                // Change takes again is already held by this thread.
                Change(_period > TimeSpan.Zero ? _period : Timeout.InfiniteTimeSpan, _period);
            }
            // Called outside the lock, so that other threads can skip time or set timers while the
            // callback runs.
            ring();
        }
    }
}
