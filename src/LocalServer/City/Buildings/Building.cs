namespace Zund.LocalServer.City;

/// <param name="Level">0 while its first construction runs.</param>
public sealed record Building(BuildingType Type, int Level, int X, int Y);
