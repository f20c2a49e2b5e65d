namespace Zund.LocalServer;

/// <summary>A world event for audits: the transaction has been saved, so a listener may only read.</summary>
/// <param name="Cause">The route, the timer's kind or <see cref="FollowUp"/>; null for the host's own work.</param>
public sealed record Committed(string? Cause)
{
    public const string FollowUp = "A follow-up";
}
