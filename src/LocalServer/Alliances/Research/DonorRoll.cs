namespace Zund.LocalServer.Alliances;

/// <summary>The research points that an alliance's members have donated, by their ids. Kept under the alliance's id.</summary>
public sealed class DonorRoll
{
    public Dictionary<int, long> Day { get; init; } = [];
    public Dictionary<int, long> Week { get; init; } = [];

    /// <summary>Null until the week's first donation.</summary>
    public DateTimeOffset? WeekEndsAt { get; set; }

    public void Add(Player donor, long points)
    {
        Day[donor.Id] = Day.GetValueOrDefault(donor.Id) + points;
        Week[donor.Id] = Week.GetValueOrDefault(donor.Id) + points;
        WeekEndsAt ??= NextMonday(donor.Now);
    }

    /// <summary>Makes sure that a lord has as many as his habit brings him, also if nobody saw him donate.</summary>
    public void Expect(int lordId, DateTimeOffset since, DateTimeOffset now, double pointsPerDay)
    {
        // At midnight the day that counts is the one that ends.
        var moment = now.AddTicks(-1);
        WeekEndsAt ??= NextMonday(moment);
        Raise(Day, new DateTimeOffset(moment.UtcDateTime.Date, TimeSpan.Zero), now);
        // A week that ended while the game was closed is ranked later.
        Raise(Week, WeekEndsAt.Value.AddDays(-7), now < WeekEndsAt ? now : WeekEndsAt.Value);

        void Raise(Dictionary<int, long> points, DateTimeOffset began, DateTimeOffset ended)
        {
            var days = (ended - (since > began ? since : began)).TotalDays;
            points[lordId] = Math.Max(points.GetValueOrDefault(lordId), (long)(Math.Max(0, days) * pointsPerDay));
        }
    }

    public void Strike(int playerId)
    {
        Day.Remove(playerId);
        Week.Remove(playerId);
    }

    private static DateTimeOffset NextMonday(DateTimeOffset now) =>
        new DateTimeOffset(now.UtcDateTime.Date, TimeSpan.Zero).AddDays(7 - ((int)now.UtcDateTime.DayOfWeek + 6) % 7);
}
