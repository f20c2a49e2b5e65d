using Zund.LocalServer.Items;
using Zund.LocalServer.Reports;

namespace Zund.LocalServer.Events;

/// <summary>The token shop: finding tokens, trading them, and the exchange of those that are left.</summary>
public sealed class FairArea : Area
{
    private const string Closing = "fairCloses";

    /// <summary>Trades by offer id. Part of a player's state, under the fair's id, until that closes.</summary>
    public sealed class FairTrades
    {
        public Dictionary<int, int> Counts { get; init; } = [];
    }

    private static FairTable Table => FairTable.Instance;

    public override void Register(Registry on)
    {
        on.Route("city.eventHandler.collectShopItems", Trade);
        on.Timer(Closing, finished: (player, timer) => Close(player, new Fair((int)timer.Id)));
    }

    public override void DescribeInitialState(Player player, JsonObject state)
    {
        if (Fair.At(player.Now) is var fair && player.Now < fair.FinishAt)
            state["shopEvents"] = new JsonArray(Describe(player, fair));
    }

    /// <summary>Gives the player his chance of tokens for a deed, while they can be found.</summary>
    /// <param name="size">The level of what he defeated, or the amount that he gathered or killed.</param>
    internal static void Find(Player player, string source, long size)
    {
        var (fair, rules, random) = (Fair.At(player.Now), Table.Sources[source], player.World.Random);
        var common = (int)rules.Common.At((int)Math.Min(size, int.MaxValue));
        var canBeFound =
            !player.IsLord && common > 0 && fair.StartAt <= player.Now && player.Now < fair.CollectFinishAt;
        if (!canBeFound || random.NextDouble() >= rules.Chance)
            return;
        var tokens = fair.Purse(common, rare: random.NextDouble() < rules.RareChance ? 1 : 0);
        player.Award(tokens);
        AwaitClosing(player, fair);
        player.FileReport(
            "shopEventRewards",
            new
            {
                items = Prizes.Describe(tokens),
                source,
                specialEvent = fair.Season,
            }
        );
    }

    private static JsonNode Describe(Player player, Fair fair) =>
        Wire.ToJson(
            new
            {
                fair.Id,
                type = "shop",
                announceAt = Calendar.StartOf(fair.Id),
                fair.StartAt,
                fair.CollectFinishAt,
                fair.FinishAt,
                specialEvent = fair.Season,
                sources = Table.Sources.Keys,
                tokens = new[] { fair.Tokens.Common, fair.Tokens.Rare },
                shop = fair.Offers.Select(offer => new
                {
                    offer.Id,
                    offer.Limit,
                    purchases = player.Peek<FairTrades>(fair.Id)?.Counts.GetValueOrDefault(offer.Id),
                    items = Prizes.Describe([KeyValuePair.Create(offer.Item, 1)]),
                    tokens = Prizes.Describe(fair.Purse(offer.Common, offer.Rare)),
                }),
            }
        );

    private static void Trade(Request request)
    {
        var (player, fair, id) = (request.Player, Fair.At(request.World.Now), request.Int("id"));
        var isOpen = request.Int("eventId") == fair.Id && fair.StartAt <= player.Now && player.Now < fair.FinishAt;
        Require(isOpen, "ServerFairIsClosed");
        var offer = fair.Offers.FirstOrDefault(offer => offer.Id == id) ?? throw Refuse(InvalidRequest);
        var (counts, inventory) = (player.Get<FairTrades>(fair.Id).Counts, player.Get<Inventory>());
        Require((counts[id] = counts.GetValueOrDefault(id) + 1) <= offer.Limit, "ServerSoldOut");
        inventory.Spend(fair.Purse(offer.Common, offer.Rare));
        inventory.Give(offer.Item);
        AwaitClosing(player, fair);
    }

    private static void AwaitClosing(Player player, Fair fair) =>
        player.Timers.Restart(Closing, fair.FinishAt - player.Now, id: fair.Id);

    private static void Close(Player player, Fair fair)
    {
        var inventory = player.Get<Inventory>();
        var items = new[] { (fair.Tokens.Common, Table.Leftovers.Common), (fair.Tokens.Rare, Table.Leftovers.Rare) }
            .Select(swap => new Exchange(swap.Item1, swap.Item2, inventory.Count(swap.Item1)))
            .Where(swap => swap.Amount > 0)
            .ToList();
        foreach (var (removed, received, amount) in items)
        {
            inventory.Spend(removed, amount);
            inventory.Give(received, amount);
        }
        player.Remove<FairTrades>(fair.Id);
        if (items.Count > 0)
            player.FileReport("shopEventExchange", new { items });
    }

    private sealed record Exchange(int Removed, int Received, int Amount);
}
