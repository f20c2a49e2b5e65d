namespace Zund.LocalServer;

/// <summary>
/// The game's time: the machine's, but never earlier than it was. When the machine's clock is set back, the game runs on
/// from the latest time it has seen, or all that ends at a set time would have to wait for it again.
/// </summary>
public sealed class GameClock(TimeProvider machine) : TimeProvider
{
    /// <summary>Saved with the game.</summary>
    public sealed record Mark(DateTimeOffset Latest, TimeSpan Lead);

    internal static readonly DocumentKey MarkKey = DocumentKey.Of<Mark>(World.OwnerId);

    private static readonly TimeSpan MarkEvery = TimeSpan.FromMinutes(1);

    private readonly Lock _gate = new();
    private Mark _mark = new(DateTimeOffset.MinValue, TimeSpan.Zero);

    public override TimeZoneInfo LocalTimeZone => machine.LocalTimeZone;
    public override long TimestampFrequency => machine.TimestampFrequency;

    public override long GetTimestamp() => machine.GetTimestamp();

    public override ITimer CreateTimer(TimerCallback callback, object? state, TimeSpan dueTime, TimeSpan period) =>
        machine.CreateTimer(callback, state, dueTime, period);

    public override DateTimeOffset GetUtcNow() => Read().Latest;

    /// <summary>What to save in place of the last mark; null while that is still good.</summary>
    internal Mark? NextMark(Mark? last)
    {
        var mark = Read();
        var isGood =
            last != null && mark.Latest - last.Latest < MarkEvery && (mark.Lead - last.Lead).Duration() < MarkEvery;
        return isGood ? null : mark;
    }

    private Mark Read()
    {
        lock (_gate)
        {
            var now = machine.GetUtcNow();
            var behind = _mark.Latest - now;
            // A lead that was saved goes on, so that the time while the game was closed counts.
            var lead =
                behind <= TimeSpan.Zero ? TimeSpan.Zero
                : behind > _mark.Lead ? behind
                : _mark.Lead;
            return _mark = new Mark(now + lead, lead);
        }
    }

    internal void RunOnFrom(Mark mark)
    {
        lock (_gate)
            if (mark.Latest > _mark.Latest)
                _mark = mark;
    }
}
