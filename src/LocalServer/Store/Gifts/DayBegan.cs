namespace Zund.LocalServer.Store;

/// <summary>Raised at a player's first log-in of a day, except on his very first.</summary>
public sealed record DayBegan(int DaysInARow);
