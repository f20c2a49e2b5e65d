namespace Zund.LocalServer.Bonuses;

/// <summary>
/// Raised as a boost starts. A listener that refuses undoes the use: this is how marches, the war zone and the
/// throne forbid a peace shield.
/// </summary>
public sealed record BoostStarted(BoostKind Kind);
