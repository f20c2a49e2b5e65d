namespace Zund.Services;

public enum ReachabilityStatus
{
    Offline,
    PendingVerification,
    Error,
    Mismatch,
    NetVerified,
}

public interface IReachability
{
    /// <summary>Offline until the first <see cref="Verify"/>.</summary>
    ReachabilityStatus Status { get; }

    /// <summary>Raised on any thread.</summary>
    event Action<ReachabilityStatus>? StatusChanged;

    /// <summary>Checks now, passing through PendingVerification, and keeps watching afterwards.</summary>
    void Verify();
}
