/*
 * Sells each player a small personal offer of catalogue items. All three routes go through Today,
 * which refuses while the market is locked and replaces the stored Market when a new UTC day has
 * begun. Refresh and Purchase then compare what the client saw with that state before taking gold,
 * and answer with the market as it now stands.
 */
using Zund.LocalServer.City;
using Zund.LocalServer.Items;

namespace Zund.LocalServer.Store;

/// <summary>Four items at low prices, each to be had once. They change at midnight, or for gold.</summary>
public sealed class BlackMarketArea : Area
{
    public sealed class Market
    {
        public DateOnly Day { get; set; }
        public int Refreshes { get; set; }

        /// <summary>Item ids by position.</summary>
        public Dictionary<string, int> Offer { get; set; } = [];
    }

    private const int OpensAtCastleLevel = 6;
    private const int RefreshStep = 20;
    private const int MostRefreshCost = 200;

    private static readonly string[] Positions = ["firstItem", "secondItem", "thirdItem", "fourthItem"];

    public override void Register(Registry on)
    {
        on.Route("city.blackMarketHandler.init", request => Describe(Today(request.Player)));
        on.Route("city.blackMarketHandler.refresh", Refresh);
        on.Route("city.blackMarketHandler.purchaseItem", Purchase);
    }

    public override void Configure(JsonObject config) =>
        config.Merge(new { blackMarketStore = new { step = RefreshStep, maxCost = MostRefreshCost } });

    /// <summary>
    /// A locked market is described as an empty one that is not stored, because Today would refuse
    /// here.
    /// </summary>
    public override void DescribePostInit(Player player, JsonObject state) =>
        state.Merge(Describe(IsOpen(player) ? Today(player) : new()));

    private static bool IsOpen(Player player) => player.Get<Town>().CastleLevel >= OpensAtCastleLevel;

    private static object Describe(Market market) =>
        new { blackMarket = new JsonObject { ["refreshes"] = market.Refreshes }.Merge(market.Offer) };

    /// <summary>
    /// A new Market has the day 0001-01-01, so the first call fills it. A new day also sets the
    /// refresh count, and with it the price, back to zero.
    /// </summary>
    private static Market Today(Player player)
    {
        Require(IsOpen(player), "BlackMarketLocked");
        var (market, today) = (player.Get<Market>(), DateOnly.FromDateTime(player.Now.UtcDateTime));
        if (market.Day < today)
            (market.Day, market.Refreshes, market.Offer) = (today, 0, NewOffer(player, today, 0));
        return market;
    }

    private static Dictionary<string, int> NewOffer(Player player, DateOnly day, int refreshes)
    {
        var dice = new Dice(player.Id, day.DayNumber, refreshes);
        // Sorting by a random number shuffles the wares. Zip stops at the shorter side, so with
        // three wares there is no fourthItem.
        var wares = ItemCatalogue
            .All.Where(item => item is { MarketPrice: not null, ArenaItem: false } && player.HasUseFor(item))
            .OrderBy(_ => dice.Next());
        return Positions.Zip(wares.Select(item => item.Id)).ToDictionary();
    }

    private static object Refresh(Request request)
    {
        var (player, market) = (request.Player, Today(request.Player));
        // The count tells which offer the client saw. A repeated request, or a count of 3 sent
        // after midnight has reset it to 0, is refused before any gold is spent.
        Require(request.Int("count") == market.Refreshes, "ServerOfferHasChanged");
        // The price follows the refreshes already made: the first is free, the next cost 20 and
        // 40, and from the eleventh on each costs 200.
        player.Wallet.SpendGold(Math.Min(market.Refreshes * RefreshStep, MostRefreshCost));
        market.Offer = NewOffer(player, market.Day, ++market.Refreshes);
        return Describe(market);
    }

    private static object Purchase(Request request)
    {
        var (player, market) = (request.Player, Today(request.Player));
        var (item, price) = (ItemCatalogue.Get(request.Int("itemId")), request.Int("price"));
        // Remove empties the position, so it cannot be sold twice before the offer changes. It
        // runs ahead of the other two checks; a refusal discards the removal along with the
        // transaction.
        Require(
            market.Offer.Remove(request.Text("position"), out var offered)
                && offered == item.Id
                && price == item.MarketPrice,
            "ServerOfferHasChanged"
        );
        player.RequireUseFor(item);
        player.Wallet.SpendGold(price);
        player.Get<Inventory>().Give(item.Id);
        player.Raise(new ItemsBought(item, 1, price));
        player.Raise(new MarketDealMade());
        return Describe(market);
    }
}
