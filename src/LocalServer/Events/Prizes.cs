/*
 * Turns points already in a tally into items for the player and gifts for his alliance. Scoring
 * adds the points first and then calls PayThresholds, which pays each newly reached threshold
 * through GiveItems or GiveGifts. The entry's two counters of prizes won record what has been
 * paid, so a repeated call pays no threshold twice.
 */
using Zund.LocalServer.Alliances;
using Zund.LocalServer.Items;
using Zund.LocalServer.Reports;

namespace Zund.LocalServer.Events;

/// <summary>Pays prizes, each with its report. A member shares in his alliance's only if he has scored himself.</summary>
internal static class Prizes
{
    private static EventTable Table => EventTable.Instance;

    /// <summary>
    /// Multiplies each amount by the PrizeTimes of the entry's league: 5 of an item at a factor of
    /// 3 become 15.
    /// </summary>
    public static Dictionary<int, int> OfThreshold(int index, Tally.Entry entry) =>
        Table
            .Players.Thresholds[index]
            .Prize.ToDictionary(item => item.Key, item => item.Value * Table.Leagues[entry.League].PrizeTimes);

    /// <summary>A prize as the client reads it.</summary>
    /// <param name="idKey">"id" for items; for gifts "giftType" in a rank's prize, and "type" anywhere else.</param>
    public static JsonArray Describe(IEnumerable<KeyValuePair<int, int>>? prize, string idKey = "id") =>
        [.. (prize ?? []).Select(part => new JsonObject { [idKey] = part.Key, ["amount"] = part.Value })];

    public static void PayThresholds(Player player, Contest contest)
    {
        var (scored, entry) = (contest.Event, contest.Enter(player.Id));
        if (entry.Points == 0)
            return;
        var reached = scored.RanksPlayers ? contest.Thresholds(entry).Count(needed => entry.Points >= needed) : 0;
        // The counter doubles as the index of the next prize: with 1 won and 3 reached, indexes 1
        // and 2 are paid in this one call.
        while (entry.OwnPrizesWon < reached)
            GiveItems(player, scored, OfThreshold(entry.OwnPrizesWon++, entry));

        if (!scored.RanksAlliances || player.PeekAlliance() is not { } alliance)
            return;
        var points = contest.PointsOf(alliance);
        reached = contest.Thresholds(alliance).Count(needed => points >= needed);
        // Counted per member, so one who scores late catches up on what his alliance has already
        // reached. Scoring watches this counter to decide whether to pay his allies too.
        while (entry.AlliancePrizesWon < reached)
            GiveGifts(player, scored, Table.Alliances.Thresholds[entry.AlliancePrizesWon++].Prize);
    }

    public static void GiveItems(Player player, ScoredEvent scored, Dictionary<int, int> items, int? rank = null)
    {
        player.Award(items);
        Report(player, "eventPrize", scored, Describe(items), rank);
    }

    public static void GiveGifts(Player player, ScoredEvent scored, Dictionary<int, int> gifts, int? rank = null)
    {
        foreach (var (type, amount) in gifts)
            player.GiveAllianceGifts(type, amount);
        Report(player, "allianceEventPrize", scored, Describe(gifts, "type"), rank);
    }

    private static void Report(Player player, string type, ScoredEvent scored, JsonArray items, int? rank) =>
        player.FileReport(
            type,
            new
            {
                items,
                rank,
                scored.Scope,
            }
        );
}
