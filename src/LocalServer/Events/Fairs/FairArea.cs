/*
 * Runs the weekly token shop for a player. Hunt and Haul bring in tokens during the collecting
 * days, Trade exchanges them for wares until the fair finishes, and Close then swaps what is left
 * and drops the player's record. Whatever gives tokens or changes that record also calls
 * AwaitClosing, without which Close would not run for him. Dates, tokens and offers come from
 * Fair, whose id is the number of its week.
 */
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
        /// <summary>
        /// How often the player has taken an offer, checked against its limit.
        /// </summary>
        public Dictionary<int, int> Counts { get; init; } = [];

        /// <summary>What he has gathered and killed, by source.</summary>
        public Dictionary<string, long> Hauled { get; init; } = [];
    }

    private static FairTable Table => FairTable.Instance;

    public override bool ChangesAtMidnight => true;

    public override void Register(Registry on)
    {
        on.Route("city.eventHandler.collectShopItems", Trade);
        // The fair is rebuilt from the timer's id, not from the current date, so a timer that
        // finishes in a later week still closes the right one.
        on.Timer(Closing, finished: (player, timer) => Close(player, new Fair((int)timer.Id)));
    }

    public override void DescribeInitialState(Player player, JsonObject state)
    {
        // The shop is shown from the start of the week, before tokens can be found, until trading
        // ends.
        if (Fair.At(player.Now) is var fair && player.Now < fair.FinishAt)
            state["shopEvents"] = new JsonArray(Describe(player, fair));
    }

    /// <summary>Gives the player his chance of tokens for a monster, while they can be found.</summary>
    internal static void Hunt(Player player, string source, int level)
    {
        var (rules, random) = (Table.Sources[source], player.World.Random);
        // The rare token is rolled for only after the first roll succeeds. With a Chance of 0.2
        // and a RareChance of 0.1, 2 kills in 100 bring one on average.
        if (CanFind(player) && random.NextDouble() < rules.Chance)
            Find(player, source, (int)rules.Common.At(level), random.NextDouble() < rules.RareChance ? 1 : 0);
    }

    /// <summary>Adds to what the player has gathered or killed, and gives the tokens that this brings.</summary>
    // By the sum, so that many small hauls bring no more than a large one.
    internal static void Haul(Player player, string source, long amount)
    {
        // A source that is missing from the table throws here, even when no tokens can be found.
        var rules = Table.Hauls[source];
        if (!CanFind(player) || amount <= 0)
            return;
        var fair = Fair.At(player.Now);
        var hauled = player.Get<FairTrades>(fair.Id).Hauled;
        var before = hauled.GetValueOrDefault(source);
        // The sum grows even when the haul brings no token, so that small hauls add up.
        hauled[source] = before + amount;
        // The record now exists whether or not tokens follow, so its removal must be scheduled
        // here too.
        AwaitClosing(player, fair);
        // The gain is the difference between the tokens due for the new sum and for the old. If
        // 1000 units made one token, a haul of 200 after 900 would bring 1 - 0 = 1, and another
        // 200 would bring 1 - 1 = 0.
        var (common, rare) = (Gain(rules.Common), Gain(rules.Rare));
        if (common + rare > 0)
            Find(player, source, common, rare);

        int Gain(Curve tokens) => TokensAt(tokens, before + amount) - TokensAt(tokens, before);
    }

    /// <summary>
    /// The sum is a long, so it is capped before the cast, which could otherwise wrap round. Past
    /// the cap, further hauls bring nothing. The cast of the result drops fractions, which count
    /// again once the sum has grown.
    /// </summary>
    private static int TokensAt(Curve tokens, long sum) => (int)tokens.Exact((int)Math.Min(sum, int.MaxValue));

    /// <summary>
    /// Collecting includes its first moment and excludes its last. Lords find no tokens.
    /// </summary>
    private static bool CanFind(Player player)
    {
        var fair = Fair.At(player.Now);
        return !player.IsLord && fair.StartAt <= player.Now && player.Now < fair.CollectFinishAt;
    }

    /// <summary>
    /// Purse leaves out a token whose amount is 0, so neither the award nor the report mentions it.
    /// </summary>
    private static void Find(Player player, string source, int common, int rare)
    {
        var fair = Fair.At(player.Now);
        var tokens = fair.Purse(common, rare);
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

    /// <summary>
    /// Looks without creating a record: purchases is null for a player with no record of this fair,
    /// and 0 if he has one but never took the offer.
    /// </summary>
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
                sources = Table.Sources.Keys.Concat(Table.Hauls.Keys),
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
        // The client names the fair it is showing, so a shop left open from last week can't trade
        // in the new one.
        var isOpen = request.Int("eventId") == fair.Id && fair.StartAt <= player.Now && player.Now < fair.FinishAt;
        Require(isOpen, "ServerFairIsClosed");
        // Offers holds only those for the fair's season, so an id from another season is refused
        // like an unknown one.
        var offer = fair.Offers.FirstOrDefault(offer => offer.Id == id) ?? throw Refuse(InvalidRequest);
        var (counts, inventory) = (player.Get<FairTrades>(fair.Id).Counts, player.Get<Inventory>());
        // The count including this trade is compared. With a limit of 3, the third trade passes as
        // 3 and the fourth is refused as 4.
        Require((counts[id] = counts.GetValueOrDefault(id) + 1) <= offer.Limit, "ServerSoldOut");
        inventory.Spend(fair.Purse(offer.Common, offer.Rare));
        inventory.Give(offer.Item);
        AwaitClosing(player, fair);
    }

    /// <summary>
    /// The fair's id keys the timer, and the time left is worked out anew, so repeated calls still
    /// aim at FinishAt.
    /// </summary>
    private static void AwaitClosing(Player player, Fair fair) =>
        player.Timers.Restart(Closing, fair.FinishAt - player.Now, id: fair.Id);

    private static void Close(Player player, Fair fair)
    {
        var inventory = player.Get<Inventory>();
        // Leftover tokens are swapped one for one: 30 common and no rare become 30 of the common
        // leftover item, and the rare line is dropped. The list is completed first, so the counts
        // are those from before any swap.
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
        // A player with no tokens left gets no report.
        if (items.Count > 0)
            player.FileReport("shopEventExchange", new { items });
    }

    private sealed record Exchange(int Removed, int Received, int Amount);
}
