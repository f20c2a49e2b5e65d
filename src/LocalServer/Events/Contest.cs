using Zund.LocalServer.Alliances;

namespace Zund.LocalServer.Events;

/// <summary>An event as it stands in a world. Humans have the points of its tally; a lord's follow from the time.</summary>
public sealed class Contest(World world, ScoredEvent scored)
{
    /// <summary>A smaller alliance needs as many points as one of this size.</summary>
    private const int FewestMembers = 4;

    public World World => world;
    public ScoredEvent Event => scored;

    private static EventTable Table => EventTable.Instance;

    public long PointsOf(int playerId) =>
        world.IsLord(playerId)
            ? LordsPoints(playerId)
            : world.Peek<Tally>(scored.Id)?.Entries.GetValueOrDefault(playerId)?.Points ?? 0;

    public long PointsOf(Alliance alliance) => alliance.MemberIds.Sum(PointsOf);

    /// <summary>Those who have scored, the best first.</summary>
    public List<(int Id, long Points)> RankPlayers() => Rank(world.PlayerIds.Select(id => (id, PointsOf(id))));

    public List<(int Id, long Points)> RankAlliances() =>
        Rank(world.PeekAll<Alliance>().Select(alliance => (alliance.Id, PointsOf(alliance))));

    public Tally.Entry Enter(int playerId)
    {
        var entries = OpenTally().Entries;
        return entries.GetValueOrDefault(playerId) ?? (entries[playerId] = new() { League = LeagueOf(playerId) });
    }

    /// <summary>The points that each of a player's own prizes needs.</summary>
    public long[] Thresholds(Tally.Entry entry) => Thresholds(Table.Players, scored.GoalIn(entry.League));

    public long[] Thresholds(Alliance alliance)
    {
        var goals = OpenTally().AllianceGoals;
        if (!goals.TryGetValue(alliance.Id, out var goal))
        {
            var mean = alliance.MemberIds.Average(id => scored.GoalIn(LeagueOf(id)));
            goals[alliance.Id] = goal = (long)(mean * Math.Max(alliance.MemberIds.Count, FewestMembers));
        }
        return Thresholds(Table.Alliances, goal);
    }

    private static long[] Thresholds(EventTable.Prizes prizes, long goal) =>
        Array.ConvertAll(prizes.Thresholds, threshold => Rounded(goal * threshold.Share));

    private static long Rounded(double points)
    {
        var unit = Math.Pow(10, Math.Max(0, Math.Floor(Math.Log10(points)) - 1));
        return (long)(Math.Round(points / unit) * unit);
    }

    private static List<(int Id, long Points)> Rank(IEnumerable<(int Id, long Points)> scores) =>
        [.. scores.Where(score => score.Points > 0).OrderByDescending(score => score.Points)];

    // A lord's is that of the event's first day, or he would score more the later it is settled.
    private int LeagueOf(int playerId) =>
        Table.LeagueOf(
            world.Loop.Roster.Find(playerId) is { } lord
                ? Growth.CastleAt(world, lord, scored.StartAt)
                : world.Summary(playerId).CastleLevel
        );

    private Tally OpenTally()
    {
        if (world.Timers.Find(Tally.Timer, scored.Id) is null)
            world.Timers.Start(Tally.Timer, scored.FinishAt - world.Now, scored, scored.Id);
        return world.Get<Tally>(scored.Id);
    }

    // Most try a little and a few try hard; some begin at once, and others leave it late.
    private long LordsPoints(int lordId)
    {
        var dice = new Dice(world.Peek<Founding>()!.Seed, scored.Id, lordId);
        if (dice.Next() >= Table.Lords.TakePart)
            return 0;
        var effort = Table.Lords.Most * Math.Pow(dice.Between(0.15, 1), 2);
        var elapsed = Math.Clamp((world.Now - scored.StartAt).TotalDays / scored.Days, 0, 1);
        return (long)(scored.GoalIn(LeagueOf(lordId)) * effort * Math.Pow(elapsed, dice.Between(0.6, 1.6)));
    }
}
