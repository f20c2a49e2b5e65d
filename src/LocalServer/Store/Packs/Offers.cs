/*
 * Works out which packs are open to a player from his purchases, the sale period, the pack
 * required before it and any running subscription. Count records a purchase, and Announce pushes
 * the packs that are open afterwards. A tally is not cleared when a sale ends; TimesBought reads
 * it as 0 instead, so the next Count starts again from 1.
 */
namespace Zund.LocalServer.Store;

/// <summary>Which packs a player has bought, and so which the store offers him.</summary>
public sealed class Offers
{
    public sealed record Tally(int Count, DateTimeOffset LastAt);

    public Dictionary<int, Tally> Bought { get; init; } = [];

    public static bool IsOpen(Player player, Pack pack)
    {
        var now = player.World.Present;
        var limit = pack.Limit ?? (pack.Sale == null ? int.MaxValue : 1);
        // Latest may return a sale that is already over, so its end is checked. In the last
        // condition, a pack with no running subscription compares as null and passes.
        return (pack.Sale == null || now < pack.Sale.Latest(player, now).End)
            && TimesBought(player, pack) < limit
            && (pack.After is not { } first || player.Get<Offers>().Bought.ContainsKey(first))
            && !(Subscriptions.Running(player, pack.Id)?.FinishAt > now);
    }

    public static void Count(Player player, Pack pack) =>
        player.Get<Offers>().Bought[pack.Id] = new(TimesBought(player, pack) + 1, player.Now);

    public static void Announce(Player player) =>
        player.Push(
            "onRefreshStorePacks",
            Pack.All.Where(pack => IsOpen(player, pack)).Select(pack => Describe(player, pack))
        );

    /// <summary>
    /// With a limit of 2 and two purchases in the last sale, the pack is closed; once the next sale
    /// starts, LastAt lies before it and the count is 0 again. Lifetime packs and those without a
    /// sale keep their count.
    /// </summary>
    private static int TimesBought(Player player, Pack pack) =>
        player.Get<Offers>().Bought.GetValueOrDefault(pack.Id) is { } tally
        && (pack.Lifetime || pack.Sale == null || tally.LastAt >= pack.Sale.Latest(player, player.World.Present).Start)
            ? tally.Count
            : 0;

    private static JsonObject Describe(Player player, Pack pack)
    {
        var now = player.World.Present;
        var offer = pack.Describe().Merge(Subscriptions.DescribeHistory(player, pack));
        if (pack.Limit != null)
            offer["timesPurchased"] = TimesBought(player, pack);
        // A pack without a sale does not match the pattern and gets no time keys.
        if (pack.Sale?.Latest(player, now) is var (start, end))
            offer.Merge(
                new
                {
                    timeLeft = (int)Math.Ceiling((end - now).TotalSeconds),
                    duration = (int)(now - start).TotalSeconds,
                    endAt = end,
                }
            );
        return offer;
    }
}
