namespace tovo.Monsters;

/// <summary>The troops recommended against a fort, and the alliance gift that a win brings.</summary>
public record FortDetails(int Tier, int Amount, int AllianceGiftLevel);
