/*
 * Describes events to a player's client and pushes changes in points. Tell builds one event's
 * description and notes in Told what the client now knows; TellAll does so for the four kinds. The
 * push methods consult that note, so that points go out only for a known event and an alliance's
 * only when they differ from the last sent. Telling also enters the player in the event's tally,
 * which opens the tally and starts the timer that will close it.
 */
using Zund.LocalServer.Alliances;

namespace Zund.LocalServer.Events;

/// <summary>
/// What a client is told of the events. It learns of them as it logs in and as a day begins, and in between only of
/// alliance events, unless the player changes his alliance; since a push of points names no event, it gets none for an event that it does not know.
/// </summary>
public static class EventNews
{
    /// <summary>
    /// What this player's client was last told. It is part of the player's state and is created by
    /// the first Tell.
    /// </summary>
    private sealed class Told
    {
        public Dictionary<EventKind, int> EventIds { get; init; } = [];
        /// <summary>
        /// The alliance's points as last sent, against which the next pulse compares.
        /// </summary>
        public Dictionary<EventKind, long> AlliancePoints { get; init; } = [];
        /// <summary>
        /// The alliance at the time of the last telling, or 0 for none.
        /// </summary>
        public int AllianceId { get; set; }
    }

    private static EventTable Table => EventTable.Instance;

    /// <summary>
    /// With nothing told, or no event of that kind, the comparison fails and the answer is no.
    /// </summary>
    public static bool Knows(Player player, ScoredEvent scored) =>
        player.Peek<Told>()?.EventIds.GetValueOrDefault(scored.Kind) == scored.Id;

    /// <summary>
    /// Not a mere description: the calls to Tell overwrite what is noted as known, so the result
    /// has to reach the client.
    /// </summary>
    internal static object TellAll(Player player) =>
        new
        {
            @event = Tell(player, EventKind.Solo),
            allianceEvent = Tell(player, EventKind.Alliance),
            kingdomEvent = Tell(player, EventKind.Kingdoms),
            royaleEvent = Tell(player, EventKind.Royale),
        };

    /// <summary>The event of a kind that runs or is announced, if the player can take part.</summary>
    internal static JsonObject? Tell(Player player, EventKind kind)
    {
        var (told, alliance) = (player.Get<Told>(), player.PeekAlliance());
        // Forgetting the old event first means that an early return leaves the kind unknown, and
        // no points are pushed for it.
        told.EventIds.Remove(kind);
        told.AllianceId = alliance?.Id ?? 0;
        // An event that ranks only alliances is withheld from a player who has none.
        if (Calendar.Announced(kind, player.Now) is not { } scored || (!scored.RanksPlayers && alliance is null))
            return null;
        var contest = new Contest(player.World, scored);
        told.EventIds[kind] = scored.Id;
        // The description carries these same points, so noting them here keeps the next pulse from
        // sending them again.
        told.AlliancePoints[kind] = alliance is null ? 0 : contest.PointsOf(alliance);
        // Enter fixes the player's league when it makes his entry. Later calls return that entry,
        // so his difficulty and goals stay put even if his castle grows during the event.
        return Describe(contest, contest.Enter(player.Id), alliance);
    }

    /// <summary>Tells of the alliance event when there is a new one, and of all events when the player has a new alliance or none.</summary>
    internal static void PushAllianceNews(Player player)
    {
        // A player who has not been told anything yet gets the full news at log-in instead.
        if (player.Peek<Told>() is not { } told)
            return;
        var allianceId = player.PeekAlliance()?.Id ?? 0;
        // TellAll notes the new alliance, so this branch is taken once for a change. Leaving
        // alliance 7 turns 7 into 0 and sends the events afresh, without the alliance's own.
        if (allianceId != told.AllianceId)
            player.PushAfterReply("onRefreshEvents", TellAll(player));
        else if (
            allianceId > 0
            && Calendar.Announced(EventKind.Alliance, player.Now) is { } scored
            && !Knows(player, scored)
            && Tell(player, EventKind.Alliance) is { } description
        )
            player.PushAfterReply("onRefreshAllianceEvent", description);
    }

    /// <summary>
    /// Sends the total, not the gain.
    /// </summary>
    internal static void PushOwnPoints(Player player, Contest contest)
    {
        if (contest.Event.RanksPlayers && Knows(player, contest.Event))
            player.Push("onRefreshEvent", new { points = contest.PointsOf(player.Id), contest.Event.Scope });
    }

    internal static void PushAlliancePoints(Player player, Contest contest)
    {
        // The client would give the battle royale's to the alliance event.
        var scored = contest.Event;
        if (scored.Kind is EventKind.Solo or EventKind.Royale || !Knows(player, scored))
            return;
        var (points, sent) = (
            player.PeekAlliance() is { } own ? contest.PointsOf(own) : 0,
            player.Get<Told>().AlliancePoints
        );
        // The assignment inside the message notes the points as they are sent. If 1200 were sent
        // and the alliance still has 1200, nothing goes out; at 1500 the push goes out and 1500
        // becomes the new mark.
        if (points != sent.GetValueOrDefault(scored.Kind))
            player.Push("onRefreshAllianceEventPoints", new { points = sent[scored.Kind] = points, scored.Scope });
    }

    private static JsonObject Describe(Contest contest, Tally.Entry entry, Alliance? alliance)
    {
        var scored = contest.Event;
        var solo = scored.RanksPlayers ? OwnScope(contest, entry) : null;
        var allied = scored.RanksAlliances && alliance is not null ? AllianceScope(contest, alliance) : null;
        var kingdoms = scored.Kind == EventKind.Kingdoms ? Kingdom.Settled.Select(kingdom => kingdom.Id) : null;
        // The shape depends on what is ranked. With both rankings, the two scopes are nested as
        // solo and alliance; with one, its points and prizes lie at the top level beside the
        // dates. Tell has already turned away a player without an alliance where only alliances
        // rank, so one scope is there.
        return new JsonObject()
            .Merge(
                new
                {
                    scored.StartAt,
                    scored.FinishAt,
                    specialEvent = Calendar.SeasonAt(scored.StartAt),
                    type = scored.Activity,
                    difficulty = scored.Kind is EventKind.Alliance or EventKind.Royale
                        ? null
                        : Table.Leagues[entry.League].Difficulty,
                    howToEarnPoints = scored.Rules.ToDictionary(rule => rule.Key, rule => rule.Points),
                    kingdoms,
                }
            )
            .Merge(
                scored is { RanksPlayers: true, RanksAlliances: true }
                    ? new { solo, alliance = allied }
                    : solo ?? allied
            );
    }

    /// <summary>
    /// The index pairs a threshold's points with the prize of the same position.
    /// </summary>
    private static object OwnScope(Contest contest, Tally.Entry entry) =>
        new
        {
            entry.Points,
            prizes = contest
                .Thresholds(entry)
                .Select(
                    (pointsNeeded, i) => new { pointsNeeded, items = Prizes.Describe(Prizes.OfThreshold(i, entry)) }
                ),
            prizesTop100 = Places(Table.Players, "id"),
        };

    /// <summary>
    /// Contest converts the table's thresholds one by one in order, so Zip matches points to gifts.
    /// The goal behind them counts at least four members: two members with goals of 1000 each make
    /// 4000.
    /// </summary>
    private static object AllianceScope(Contest contest, Alliance alliance) =>
        new
        {
            points = contest.PointsOf(alliance),
            prizes = contest
                .Thresholds(alliance)
                .Zip(
                    Table.Alliances.Thresholds,
                    (pointsNeeded, threshold) => new { pointsNeeded, gifts = Prizes.Describe(threshold.Prize, "type") }
                ),
            prizesTop10 = Places(Table.Alliances, "giftType"),
        };

    /// <summary>
    /// Keys are spans of ranks such as "1" or "4-10", so two places with the same span would make
    /// ToDictionary throw.
    /// </summary>
    private static Dictionary<string, JsonArray> Places(EventTable.Prizes prizes, string idKey) =>
        prizes.Places.ToDictionary(place => place.Key, place => Prizes.Describe(place.Prize, idKey));
}
