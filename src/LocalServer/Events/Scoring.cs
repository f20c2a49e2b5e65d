using Zund.LocalServer.Alliances;

namespace Zund.LocalServer.Events;

/// <summary>How any area counts a deed towards the running events.</summary>
public static class Scoring
{
    /// <summary>Adds points in every running event that rewards the deed, and pays the prizes that they reach.</summary>
    /// <param name="deed">As the events' table names it, such as "royaleWin".</param>
    /// <param name="level">The tier or level, for a deed that has one.</param>
    /// <returns>The points earned in all events together. A lord earns none: his follow from the time.</returns>
    public static long Score(this Player player, string deed, long times = 1, int level = 0)
    {
        if (player.IsLord || times <= 0)
            return 0;
        long earned = 0;
        foreach (var scored in Calendar.Running(player.Now))
        {
            var takesPart = scored.RanksPlayers || player.PeekAlliance() is not null;
            if (takesPart && Array.Find(scored.Rules, rule => rule.Covers(deed, level)) is { } rule)
                earned += Add(player, new Contest(player.World, scored), rule.Points * times);
        }
        return earned;
    }

    private static long Add(Player player, Contest contest, long points)
    {
        var entry = contest.Enter(player.Id);
        var won = entry.AlliancePrizesWon;
        entry.Points += points;
        Prizes.PayThresholds(player, contest);
        EventNews.PushOwnPoints(player, contest);
        EventNews.PushAlliancePoints(player, contest);
        if (entry.AlliancePrizesWon > won)
            player.World.HumansOf(player.PeekAlliance()!).ForEach(ally => Prizes.PayThresholds(ally, contest));
        return points;
    }
}
