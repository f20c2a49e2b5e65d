namespace Zund.Services;

/// <summary>What the games service knows of a player's habits; each figure may be missing.</summary>
/// <param name="Status">Above 0 for a failure.</param>
public sealed record GamesPlayerStats(int Status = 0)
{
    public float? AverageSessionLength { get; init; }
    public float? ChurnProbability { get; init; }
    public int? DaysSinceLastPlayed { get; init; }
    public int? NumberOfPurchases { get; init; }
    public int? NumberOfSessions { get; init; }
    public float? SessionPercentile { get; init; }
    public float? SpendPercentile { get; init; }
    public float? SpendProbability { get; init; }
    public float? HighSpenderProbability { get; init; }
}
