namespace Zund.LocalServer.Alliances;

/// <summary>The alliance points that a player has earned by helping, on the last day that he did.</summary>
public sealed record HelpPoints(DateTimeOffset At, int Points)
{
    public int On(DateTimeOffset day) => At.UtcDateTime.Date == day.UtcDateTime.Date ? Points : 0;
}
