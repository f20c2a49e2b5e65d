namespace Zund.LocalServer.Royale;

/// <summary>Raised for a human as a match closes for him.</summary>
public sealed record MatchPlayed(int Position, bool IsForfeit);
