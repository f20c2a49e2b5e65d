/*
 * Once a day a world timer goes through all alliances and turns each one's DonorRoll into reports
 * and awards. Lords' unseen donations are entered first, then the day is ranked, then the week if
 * its end has passed. Ranking empties the list it used, so the next period starts from zero. Only
 * human members get reports and prizes, though lords can take places.
 */
using Zund.LocalServer.Items;
using Zund.LocalServer.Reports;
using Prize = Zund.LocalServer.Alliances.AllianceResearchTable.Prize;

namespace Zund.LocalServer.Alliances;

/// <summary>Ends the donors' day at 00:00 UTC, and their week on Monday, with a ranking and its prizes.</summary>
public sealed class DonorRankingsArea : Area
{
    private const string Midnight = "donorsDayEnds";

    private static readonly TimeSpan Day = TimeSpan.FromDays(1);

    private static AllianceResearchTable Table => AllianceResearchTable.Instance;

    public override void Register(Registry on)
    {
        on.WorldTimer(Midnight, (world, _) => EndDay(world));
        // Whoever leaves loses his points of the day and the week, so he takes no place in the
        // ranking of the alliance he left.
        on.Event<AllianceLeft>((leaver, left) => leaver.World.Find<DonorRoll>(left.Alliance.Id)?.Strike(leaver.Id));
        on.WorldEvent<AllianceDisbanded>((world, gone) => world.Remove<DonorRoll>(gone.AllianceId));
    }

    public override void Configure(JsonObject config) =>
        config.Merge(
            new { donationPrizes = new { daily = Describe(Table.DailyPrizes), weekly = Describe(Table.WeeklyPrizes) } }
        );

    /// <summary>
    /// The first run waits for what is left of the UTC day: at 18:30 that is 5 hours 30 minutes.
    /// After that it repeats every 24 hours.
    /// </summary>
    public override void Started(World world) =>
        world.Timers.Repeat(Midnight, Day, first: Day - world.Now.UtcDateTime.TimeOfDay);

    /// <summary>
    /// Names each prize by the places it covers, starting after the previous prize's last. Prizes
    /// up to places 1, 3 and 10 become "1-1", "2-3" and "4-10".
    /// </summary>
    private static Dictionary<string, object> Describe(Prize[] prizes) =>
        prizes
            .Index()
            .ToDictionary(
                row => $"{(row.Index == 0 ? 1 : prizes[row.Index - 1].To + 1)}-{row.Item.To}",
                object (row) => new { items = row.Item.Items.Select(id => new { id }) }
            );

    private static void EndDay(World world)
    {
        foreach (var alliance in world.PeekAll<Alliance>())
        {
            var humans = world.HumansOf(alliance);
            // This has to come before Rank, which empties the lists that the lords are entered
            // into.
            if (humans.Count > 0 && world.LordsAct)
                StudiousLords.EnrollDonors(world, alliance);
            if (world.Find<DonorRoll>(alliance.Id) is { } roll)
            {
                Rank(humans, roll.Day, "dailyAllianceResearch", Table.DailyPrizes);
                // False while WeekEndsAt is null, that is, without a donation since the last
                // weekly ranking. Setting it back to null lets the next donation fix the new
                // week's end.
                if (roll.WeekEndsAt <= world.Now)
                {
                    Rank(humans, roll.Week, "weeklyAllianceResearch", Table.WeeklyPrizes);
                    roll.WeekEndsAt = null;
                }
            }
            humans.ForEach(AllianceResearchArea.PushState);
        }
    }

    /// <summary>Tells the humans the places, pays those among them who have one, and empties the list.</summary>
    private static void Rank(List<Player> humans, Dictionary<int, long> points, string report, Prize[] prizes)
    {
        // The list must be built before the points are cleared, as the query would otherwise run
        // on an empty dictionary.
        var places = points.OrderByDescending(donor => donor.Value).Take(prizes[^1].To).ToList();
        points.Clear();
        if (places.Count == 0)
            return;
        foreach (var human in humans)
        {
            var ranking = places.Select(
                (donor, index) =>
                    new
                    {
                        points = donor.Value,
                        human.World.Summary(donor.Key).Name,
                        rank = index + 1,
                    }
            );
            human.FileReport(report, ranking);
            // The place counts from 0. With prizes up to places 1, 3 and 10, the third donor has
            // place 2, which is not below 1 but below 3, and so wins the second prize.
            if (places.FindIndex(donor => donor.Key == human.Id) is >= 0 and var place)
                Array.ForEach(prizes.First(prize => place < prize.To).Items, id => human.Award(id));
        }
    }
}
