/*
 * Turns a finished event into ranks, prizes and a description that clients read as history. The
 * tally's timer leads to Close and a request for history to Recall; both go through Settle, which
 * ranks, pays, drops the tally and stores the result under the event's id. That stored result
 * keeps Recall from settling the same event again. Contest reads humans' points from the tally, so
 * ranking has to come before its removal.
 */
using Zund.LocalServer.Alliances;

namespace Zund.LocalServer.Events;

/// <summary>Settles events, and keeps the winners of the last few. One that no human met is settled when it is looked up.</summary>
internal static class Chronicle
{
    /// <summary>
    /// Serves both as the number recalled and as the number kept for a kind. If Recall asked for
    /// more than is kept, it would settle the dropped ones anew, without a tally and so without any
    /// human's points.
    /// </summary>
    private const int EventsKept = 3;
    private const int PlayersListed = 10;
    private const int AlliancesListed = 10;

    /// <summary>A kingdom's points are those of its best, so that the smaller kingdom can win.</summary>
    private const int Champions = 10;

    /// <summary>A finished event as the client reads it. Part of the world's state, under the event's id.</summary>
    private sealed record EventResult(EventKind Kind, JsonObject Description);

    private static EventTable Table => EventTable.Instance;

    /// <summary>
    /// Reading the history can change the world: a finished event without a stored result is
    /// settled on the spot.
    /// </summary>
    public static List<JsonObject> Recall(World world, EventKind kind) =>
        [
            .. from scored in Calendar.Finished(kind, world.Now, EventsKept)
            select (world.Peek<EventResult>(scored.Id) ?? Settle(world, scored)).Description,
        ];

    public static void Close(World world, ScoredEvent scored)
    {
        // A player gets an entry with no points just by being told of the event, so entries alone
        // don't show that a human scored.
        if (world.Peek<Tally>(scored.Id)?.Entries.Values.Any(entry => entry.Points > 0) == true)
            Settle(world, scored);
        world.Remove<Tally>(scored.Id);
    }

    private static EventResult Settle(World world, ScoredEvent scored)
    {
        // A late settlement gives lords the same points, because Contest stops their progress at
        // the event's end and takes their league from its first day.
        var contest = new Contest(world, scored);
        var players = contest.RankPlayers();
        var alliances = scored.RanksAlliances ? contest.RankAlliances() : [];
        // Lords hold their ranks but are paid nothing. If a lord is first and a human second, the
        // human gets the prize of rank 2.
        foreach (var (index, (id, _)) in players.Index().Where(place => !world.IsLord(place.Item.Id)))
            Reward(world.GetPlayer(id), contest, index + 1, alliances);
        // Contest opens a tally and its timer when asked for an alliance's thresholds, so both are
        // cleared only after the rewards.
        world.Remove<Tally>(scored.Id);
        world.Timers.Cancel(Tally.Timer, scored.Id);

        var result = world.Set(new EventResult(scored.Kind, Describe(contest, players, alliances)), scored.Id);
        var ofKind = world.Keys<EventResult>().Where(key => world.Peek<EventResult>(key)!.Kind == scored.Kind);
        // The list is complete before the first removal, since the query reads the same results
        // that the loop removes. Of four keys, the first goes.
        foreach (var key in ofKind.SkipLast(EventsKept).ToList())
            world.Remove<EventResult>(key);
        return result;
    }

    private static void Reward(Player player, Contest contest, int rank, List<(int Id, long Points)> alliances)
    {
        Prizes.PayThresholds(player, contest);
        if (contest.Event.RanksPlayers && Table.Players.OfRank(rank) is { } items)
            Prizes.GiveItems(player, contest.Event, items, rank);
        // FindIndex gives -1 for a player without a ranked alliance, which becomes rank 0 and
        // earns no gifts.
        var allianceRank = alliances.FindIndex(alliance => alliance.Id == player.PeekAlliance()?.Id) + 1;
        if (allianceRank > 0 && Table.Alliances.OfRank(allianceRank) is { } gifts)
            Prizes.GiveGifts(player, contest.Event, gifts, allianceRank);
    }

    /// <summary>
    /// Works from the finished rankings alone, as the tally is already gone. They are sorted best
    /// first, which Kingdoms relies on when it takes the leading players of a kingdom.
    /// </summary>
    private static JsonObject Describe(
        Contest contest,
        List<(int Id, long Points)> ranked,
        List<(int Id, long Points)> rankedAlliances
    )
    {
        var (world, scored) = (contest.World, contest.Event);
        // A human sees his own place, however far down it is.
        var players = ranked
            .Index()
            .Where(place => place.Index < PlayersListed || !world.IsLord(place.Item.Id))
            .Select(place => Winner(world, world.Summary(place.Item.Id), place.Index + 1));
        var alliances = rankedAlliances
            .Take(AlliancesListed)
            .Select((place, index) => Winner(world, world.Peek<Alliance>(place.Id)!, index + 1));
        var description = new JsonObject().Merge(
            new
            {
                scored.Id,
                scored.StartAt,
                scored.FinishAt,
                scored.Scope,
                type = scored.Activity,
                kingdoms = scored.Kind == EventKind.Kingdoms ? Kingdoms(world, ranked) : null,
            }
        );
        // An event that ranks both has two lists under their own names; any other has a single
        // list of winners.
        return description.Merge(
            scored is { RanksPlayers: true, RanksAlliances: true }
                ? new { players, alliances }
                : new { winners = scored.RanksPlayers ? players : alliances }
        );
    }

    private static object Winner(World world, PlayerSummary player, int rank) =>
        new
        {
            rank,
            player.Name,
            allianceAcronym = world.Peek<Alliance>(player.AllianceId)?.Acronym,
            kingdomName = player.Homeland().Name,
            items = Prizes.Describe(Table.Players.OfRank(rank)),
        };

    private static object Winner(World world, Alliance alliance, int rank) =>
        new
        {
            rank,
            alliance.Name,
            allianceAcronym = alliance.Acronym,
            kingdomName = world.LeaderOf(alliance).Homeland().Name,
            gifts = Prizes.Describe(Table.Alliances.OfRank(rank), "giftType"),
        };

    // The client gives the laurel to the first.
    private static IEnumerable<object> Kingdoms(World world, List<(int Id, long Points)> ranked) =>
        from kingdom in Kingdom.Settled
        let points = ranked.Where(p => world.Summary(p.Id).Homeland() == kingdom).Take(Champions).Sum(p => p.Points)
        orderby points descending
        select new { k = kingdom.Id, points };
}
