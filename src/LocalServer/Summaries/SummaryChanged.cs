namespace Zund.LocalServer;

/// <summary>A world event, raised as a transaction ends: a listener may tell others, but must not change that player.</summary>
/// <param name="Before">Null when nobody has looked at him since the server started.</param>
public sealed record SummaryChanged(PlayerSummary? Before, PlayerSummary After);
