namespace Zund.LocalServer.Events;

/// <summary>Which events run when, and in what season: all worked out from the date. Weeks begin on Monday, UTC.</summary>
public static class Calendar
{
    private const int DaysInWeek = 7;

    private static readonly DateTimeOffset FirstMonday = new(1970, 1, 5, 0, 0, 0, TimeSpan.Zero);

    private static EventTable Table => EventTable.Instance;

    public static int WeekOf(DateTimeOffset now) => (now - FirstMonday).Days / DaysInWeek;

    public static DateTimeOffset StartOf(int week) => FirstMonday.AddDays(week * DaysInWeek);

    public static Season SeasonAt(DateTimeOffset now)
    {
        var day = now.UtcDateTime.Month * 100 + now.UtcDateTime.Day;
        return Array.Find(Table.Seasons, dates => dates.From <= day && day <= dates.To)?.Season ?? Season.None;
    }

    /// <summary>The season that clients are dressed for: that of the day on which the server started.</summary>
    public static Season CurrentSeason(this World world) => (Season)(int)world.Config["specialEvent"]!;

    public static IEnumerable<ScoredEvent> Running(DateTimeOffset now) => In(WeekOf(now)).Where(e => e.RunsAt(now));

    /// <summary>The event of that kind that runs, or else is about to.</summary>
    public static ScoredEvent? Announced(EventKind kind, DateTimeOffset now) =>
        In(WeekOf(now))
            .Concat(In(WeekOf(now) + 1))
            .FirstOrDefault(e => e.Kind == kind && e.FinishAt > now && e.StartAt <= now.AddHours(Table.AnnounceHours));

    /// <summary>The last events of a kind that are over, the latest first.</summary>
    public static IEnumerable<ScoredEvent> Finished(EventKind kind, DateTimeOffset now, int count) =>
        Enumerable
            .Range(0, count + 1)
            .SelectMany(weeksAgo => In(WeekOf(now) - weeksAgo).Reverse())
            .Where(e => e.Kind == kind && e.FinishAt <= now)
            .Take(count);

    private static IEnumerable<ScoredEvent> In(int week) =>
        Table.Week.Select(slot => new ScoredEvent(
            slot.Kind,
            slot.Activities[week % slot.Activities.Length],
            StartOf(week).AddDays(slot.Day),
            slot.Days
        ));
}
