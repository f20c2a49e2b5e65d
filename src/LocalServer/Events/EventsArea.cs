/*
 * Connects the scored events to the server's routes, timers and log-in. At log-in the player gets
 * the full news and a repeating pulse, which pays what his alliance has reached and pushes its
 * points while he stays online. Before a commit, EventNews checks whether his alliance or its
 * event has changed. The world timer started by Contest ends an event through Chronicle, which
 * also answers the requests for history.
 */
using Zund.LocalServer.Alliances;

namespace Zund.LocalServer.Events;

/// <summary>The season and the scored events: their news, their ends and their history.</summary>
public sealed class EventsArea : Area
{
    /// <summary>While a player is online, follows what his allies score.</summary>
    private const string Pulse = "eventPulse";
    private static readonly TimeSpan PulsePeriod = TimeSpan.FromMinutes(5);

    /// <summary>From the log-in to the prizes that his allies have reached without him.</summary>
    private static readonly TimeSpan FirstPulse = TimeSpan.FromSeconds(5);

    /// <summary>
    /// Events start and end at midnight UTC, as their slots count whole days from Monday, and
    /// seasons follow the date too.
    /// </summary>
    public override bool ChangesAtMidnight => true;

    public override void Register(Registry on)
    {
        on.Summary(Allegiance.Of);
        on.Timer(Pulse, finished: (player, _) => FollowAlliance(player));
        // Contest stores the whole event as the timer's details when it opens the tally, so
        // closing needs no look at the calendar.
        on.WorldTimer(Tally.Timer, (world, timer) => Chronicle.Close(world, timer.Details.To<ScoredEvent>()));

        on.Route("city.cityHandler.getEventsHistory", request => History(request, EventKind.Solo));
        on.Route("city.cityHandler.getKingdomEventsHistory", request => History(request, EventKind.Kingdoms));
        on.Route("city.cityHandler.getRoyaleEventHistory", request => History(request, EventKind.Royale));
        on.Route(
            "city.allianceHandler.getEventsHistory",
            request => new { allianceEvents = Chronicle.Recall(request.World, EventKind.Alliance) }
        );
        on.Route("city.allianceHandler.eventMembers", request => Members(request, EventKind.Alliance));
        on.Route("city.allianceHandler.kvkEventMembers", request => Members(request, EventKind.Kingdoms));
        on.Route("city.allianceHandler.royaleEventMembers", request => Members(request, EventKind.Royale));
    }

    /// <summary>
    /// Calendar.CurrentSeason reads this value back and casts it from int, so key and type must
    /// match there.
    /// </summary>
    public override void Configure(JsonObject config, DateTimeOffset now) =>
        config["specialEvent"] = (int)Calendar.SeasonAt(now);

    public override void LoggedIn(Player player) => player.Timers.Repeat(Pulse, PulsePeriod, FirstPulse);

    public override void DescribeInitialState(Player player, JsonObject state) =>
        state.Merge(EventNews.TellAll(player));

    /// <summary>
    /// An offline player's note of what he knows is left alone; his next log-in tells him
    /// everything again.
    /// </summary>
    public override void BeforeCommit(Player player)
    {
        if (player.IsOnline)
            EventNews.PushAllianceNews(player);
    }

    private static void FollowAlliance(Player player)
    {
        if (!player.IsOnline)
        {
            // The pulse ends itself here, and LoggedIn starts it again.
            player.Timers.Cancel(Pulse);
            return;
        }
        // Only events under way count; one that is merely announced has no points to follow.
        foreach (var scored in Calendar.Running(player.Now).Where(scored => scored.RanksAlliances))
        {
            var contest = new Contest(player.World, scored);
            Prizes.PayThresholds(player, contest);
            EventNews.PushAlliancePoints(player, contest);
        }
    }

    private static object History(Request request, EventKind kind) =>
        new { events = Chronicle.Recall(request.World, kind) };

    /// <summary>
    /// Without an announced event the members are listed with 0 points, and without an alliance the
    /// list is empty. An event that has yet to start also shows 0, since lords' points grow from
    /// its start.
    /// </summary>
    private static object Members(Request request, EventKind kind)
    {
        var world = request.World;
        var contest = Calendar.Announced(kind, world.Now) is { } scored ? new Contest(world, scored) : null;
        var members =
            from id in world.Peek<Alliance>(world.Summary(request.PlayerId).AllianceId)?.MemberIds ?? []
            let points = contest?.PointsOf(id) ?? 0
            orderby points descending
            select new
            {
                id,
                world.Summary(id).Name,
                points,
            };
        return new { members };
    }
}
