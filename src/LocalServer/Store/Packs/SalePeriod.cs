namespace Zund.LocalServer.Store;

/// <summary>A sale that comes round again and again, counted from the UTC midnight before the player's first day.</summary>
public sealed record SalePeriod(int EveryHours, int ForHours, int FromHour = 0)
{
    /// <summary>The sale that began last, which may be over.</summary>
    public (DateTimeOffset Start, DateTimeOffset End) Latest(Player player, DateTimeOffset now)
    {
        var first = new DateTimeOffset(player.Profile.CreatedAt.UtcDateTime.Date, TimeSpan.Zero).AddHours(FromHour);
        var start = first.AddHours(Math.Floor((now - first).TotalHours / EveryHours) * EveryHours);
        return (start, start.AddHours(ForHours));
    }

    public DateTimeOffset NextChange(Player player, DateTimeOffset now) =>
        Latest(player, now) is var (start, end) && end > now ? end : start.AddHours(EveryHours);
}
