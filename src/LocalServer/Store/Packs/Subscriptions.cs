/*
 * Keeps a player's subscriptions by pack, and extends them, pays their missed chests and tells the
 * client about them. Extend settles missed chests before it changes a record, because the payout
 * depends on the old dates, chest count and streak. Running goes by the player's own clock,
 * whereas missed chests and announcements go by the world's present. Ended records stay in ByPack,
 * since NextStreak needs their last payment.
 */
using Zund.LocalServer.City;
using Zund.LocalServer.Items;
using Zund.LocalServer.Reports;

namespace Zund.LocalServer.Store;

/// <summary>Every subscription that a player has held, by pack.</summary>
public sealed class Subscriptions
{
    public Dictionary<int, Subscription> ByPack { get; init; } = [];

    public static IEnumerable<Subscription> Running(Player player) =>
        player.Find<Subscriptions>()?.ByPack.Values.Where(held => held.FinishAt > player.Now) ?? [];

    public static Subscription? Running(Player player, int packId) =>
        Running(player).FirstOrDefault(held => held.PackId == packId);

    /// <summary>Adds a period, after the one that may still be running.</summary>
    public static void Extend(Player player, Pack pack)
    {
        // They count from the last payment, which may come while another kingdom of his is open.
        PayMissedChests(player);
        var all = player.Get<Subscriptions>().ByPack;
        var held = all.GetValueOrDefault(pack.Id) ?? (all[pack.Id] = new() { PackId = pack.Id });
        // Read before FinishAt changes. A new record has the default date, so it does not count as
        // running and its period starts now.
        var (days, runs) = (pack.Daily!.Days, held.FinishAt > player.Now);
        // Has to precede the new PaidAt, as the streak is measured from the previous payment.
        held.Streak = NextStreak(player, held);
        // Added to what is left: renewing a 30-day pack with 2 chests left makes 32.
        held.ChestsLeft += days;
        held.FinishAt = (runs ? held.FinishAt : player.Now).AddDays(days);
        (held.PaidAt, held.IsClosed) = (player.Now, false);

        var builders = player.Get<Builders>();
        // The perk's end only moves later, so a shorter subscription does not cut it short.
        if (pack.Perks?.Contains("secondBuilder") == true && !(builders.PerkEndsAt > held.FinishAt))
            builders.PerkEndsAt = held.FinishAt;
    }

    /// <summary>Brings the player the chests that he has paid for and not collected in time.</summary>
    public static void PayMissedChests(Player player)
    {
        var now = player.World.Present;
        foreach (var held in player.Get<Subscriptions>().ByPack.Values)
        {
            // Today's chest is not missed while the period runs: last collected on the 10th and
            // now the 13th, 2 are missed, for the 11th and 12th.
            var missed = held.MissedChests(now);
            if (missed == 0)
                continue;
            held.ChestsLeft -= missed;
            // Dated yesterday, so the same days are not paid twice and today's chest can still be
            // collected.
            held.CollectedOn = DateOnly.FromDateTime(now.UtcDateTime).AddDays(-1);
            var items = (held.Pack.Daily!.Items ?? []).ToDictionary(item => item.Key, item => item.Value * missed);
            var gold = held.GoldOfChest() * missed;
            player.Award(items, gold);
            player.FileReport(
                "dailyChests",
                new
                {
                    title = held.Pack.Title,
                    gold,
                    items = items.Select(item => new { id = item.Key, amount = item.Value }),
                }
            );
        }
    }

    public static void Announce(Player player)
    {
        var now = player.World.Present;
        foreach (var held in player.Get<Subscriptions>().ByPack.Values.Where(held => !held.IsClosed))
        {
            // Set before the push but after the filter, so an ended subscription is announced one
            // last time and then skipped.
            held.IsClosed = held.FinishAt < now;
            player.Push(
                "onSubscriptionUpdated",
                held.Describe()
                    .Merge(
                        new
                        {
                            storePackId = held.PackId,
                            expirationDate = held.FinishAt,
                            isCollected = !held.HasChest(now),
                        }
                    )
            );
        }
    }

    /// <summary>What an offer says to a player who has held the pack before.</summary>
    public static object? DescribeHistory(Player player, Pack pack) =>
        player.Get<Subscriptions>().ByPack.GetValueOrDefault(pack.Id) is { } held
            ? new
            {
                streak = NextStreak(player, held),
                lastSubscriptionDate = held.PaidAt,
                streakExtension = (int)held.StreakExtension.TotalSeconds,
            }
            : null;

    /// <summary>
    /// For a 30-day pack the window is 37 days: a payment within it takes a streak of 2 to 3, a
    /// later one starts again at 0.
    /// </summary>
    private static int NextStreak(Player player, Subscription held) =>
        player.Now < held.PaidAt + held.StreakExtension ? held.Streak + 1 : 0;
}
