/*
 * Tells listeners whether the network is available. The first Verify starts a timer, and from then
 * on Poll compares the network with Status every four seconds and verifies again when they differ.
 */
namespace Zund.Services;

public sealed class PolledReachability(Func<bool> isOnline, TimeProvider clock) : IReachability
{
    private static readonly TimeSpan Interval = TimeSpan.FromSeconds(4);

    private readonly Lock _gate = new();
    private ITimer? _poll;

    public ReachabilityStatus Status { get; private set; }

    public event Action<ReachabilityStatus>? StatusChanged;

    public void Verify()
    {
        // Handlers run inside the lock, so the pending report and its outcome stay together even
        // when the timer and a caller verify at once.
        lock (_gate)
        {
            _poll ??= clock.CreateTimer(_ => Poll(), null, Interval, Interval);
            Report(ReachabilityStatus.PendingVerification);
            Report(isOnline() ? ReachabilityStatus.NetVerified : ReachabilityStatus.Offline);
        }
    }

    private void Poll()
    {
        // While offline and still without a network, false equals false and nothing is reported.
        if (isOnline() != (Status == ReachabilityStatus.NetVerified))
            Verify();
    }

    private void Report(ReachabilityStatus status)
    {
        Status = status;
        StatusChanged?.Invoke(status);
    }
}
