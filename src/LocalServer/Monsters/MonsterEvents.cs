namespace Zund.LocalServer.Monsters;

/// <summary>His march has beaten a monster.</summary>
public sealed record MonsterDefeated(int Level);

/// <summary>Raised for each member of a rally that has taken a fort.</summary>
/// <param name="IsCaller">True for one of them, so that what the alliance earns is given once.</param>
public sealed record FortDefeated(int Level, bool IsCaller = false);
