/*
 * Reports the system's UTC time set back by a fixed span, while timestamps and timers stay the
 * system's own.
 */
namespace Zund.Bench;

internal sealed class PastClock(TimeSpan ago) : TimeProvider
{
    public override DateTimeOffset GetUtcNow() => base.GetUtcNow() - ago;
}
