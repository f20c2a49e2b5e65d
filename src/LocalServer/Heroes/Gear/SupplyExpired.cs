namespace Zund.LocalServer.Heroes;

/// <summary>The supply in a slot has run out.</summary>
public sealed record SupplyExpired(int Id, int Level, int Slot);
