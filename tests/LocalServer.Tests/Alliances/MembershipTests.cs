/*
 * Checks the black market, the daily chest of a subscription, and VIP time and points. Most tests
 * start a game of their own with the seed they need, send requests to it, and compare gold and
 * offers before and after. Offer asks the server for the current offer, while Gold reads the
 * wallet directly, so a refused request can be shown to have changed neither.
 */
using System.Text.Json.Nodes;
using Zund.LocalServer.City;
using Zund.LocalServer.Heroes;
using Zund.LocalServer.Items;
using Zund.LocalServer.Store;

namespace Zund.LocalServer.Tests;

public class MembershipTests
{
    private const string Init = "city.blackMarketHandler.init";
    private const string Refresh = "city.blackMarketHandler.refresh";
    private const string Purchase = "city.blackMarketHandler.purchaseItem";
    private const string Collect = "city.cityHandler.collectDailySubscription";

    [Fact]
    public void TheBlackMarketIsClosedBelowCastleSix()
    {
        using var game = new TestGame();

        Assert.All(
            [Init, Refresh, Purchase],
            route => Assert.Equal("BlackMarketLocked", game.Refused(route, new { count = 0 }))
        );
    }

    /// <summary>
    /// Shows that neither a wrong order nor an empty purse changes anything, and that a sold offer
    /// cannot be bought again.
    /// </summary>
    [Fact]
    public void TheBlackMarketSellsOnlyWhatItOffersAtItsPriceAndOnce()
    {
        using var game = new TestGame(Seed.Midgame);
        var offer = Offer(game);
        var (itemId, gold) = ((int)offer["firstItem"]!, Gold(game));
        var price = ItemCatalogue.Get(itemId).MarketPrice!.Value;
        var order = new
        {
            itemId,
            price,
            position = "firstItem",
        };
        // Each body departs from the valid order in one field, apart from the empty one, so a
        // refusal points to the check on that field.
        object[] wrong =
        [
            new { },
            order with
            {
                price = price - 1,
            },
            order with
            {
                price = -price,
            },
            order with
            {
                itemId = 999_999,
            },
            order with
            {
                position = "secondItem",
            },
            order with
            {
                position = "fifthItem",
            },
        ];

        // The reason may vary, but it must be a proper refusal and not the code for an unexpected
        // error.
        Assert.All(wrong, body => Assert.NotEqual("ServerFault", game.Refused(Purchase, body)));
        Assert.Equal((gold, $"{offer}"), (Gold(game), $"{Offer(game)}"));

        // Leaves the player one gold short. With a price of 100 he holds 99 here, 200 after the
        // next gift of gold and 100 after buying, which would pay for the offer again; the second
        // refusal is thus not for want of gold.
        game.With(player => player.Wallet.SpendGold(gold - price + 1));
        game.Refused(Purchase, order);
        game.With(player => player.Wallet.AddGold(price + 1));
        game.Ask(Purchase, order);
        Assert.Equal("ServerOfferHasChanged", game.Refused(Purchase, order));
        Assert.Equal(price, Gold(game));
    }

    /// <summary>
    /// Offers are drawn by chance, so 100 of them are gathered: enough for the wanted category to
    /// turn up and for the withheld one to be noticed.
    /// </summary>
    [Theory]
    [InlineData(Leaders.Lord, "lordXp", "commanderXp")]
    [InlineData(Leaders.Commanders, "commanderXp", "lordXp")]
    public void TheBlackMarketOffersNothingForLeadersWhoDoNotLead(Leaders leaders, string offered, string withheld)
    {
        using var game = new TestGame(Seed.Midgame, null, new LeadersArea(leaders));
        // At the prices tested below, 100 refreshes cost 1100 for the first 11 and 200 for each of
        // the other 89, which makes 18,900.
        game.With(player => player.Wallet.AddGold(100_000));
        HashSet<string> categories = [];
        for (var count = 0; count < 100; count++)
        {
            var offer = game.Ask(Refresh, new { count })["blackMarket"]!.AsObject();
            // The offer holds the refresh count beside its items, and that number must not be
            // looked up as an item id.
            categories.UnionWith(
                offer.Where(row => row.Key != "refreshes").Select(row => ItemCatalogue.Get((int)row.Value!).Category)
            );
        }

        Assert.Contains(offered, categories);
        Assert.DoesNotContain(withheld, categories);
    }

    /// <summary>
    /// The price is 20 times the refreshes already made that day, up to 200: the third costs 40,
    /// and both the eleventh and the twelfth cost 200.
    /// </summary>
    [Fact]
    public void RefreshesGrowDearerUpToACeilingUntilMidnight()
    {
        using var game = new TestGame(Seed.Midgame);
        List<long> prices = [];
        for (var count = 0; count < 12; count++)
        {
            var before = Gold(game);
            // The client states how many refreshes it knows of, and a number that is out of date
            // is refused, as the repeated 0 below shows.
            game.Ask(Refresh, new { count });
            prices.Add(before - Gold(game));
        }

        Assert.Equal([0, 20, 40, 60, 80, 100, 120, 140, 160, 180, 200, 200], prices);

        var offer = $"{Offer(game)}";
        Assert.Equal("ServerOfferHasChanged", game.Refused(Refresh, new { count = 0 }));
        game.Refused(Refresh, new { count = "many" });
        // Leaves 199, one less than the refresh now costs.
        game.With(player => player.Wallet.SpendGold(player.Wallet.Gold - 199));
        game.Refused(Refresh, new { count = 12 });
        Assert.Equal((199, offer), (Gold(game), $"{Offer(game)}"));

        game.Wait(TimeSpan.FromHours(12));
        game.LogInAgain();
        game.Ask(Refresh, new { count = 0 });
        // The first refresh after midnight is free again, so the 199 are untouched.
        Assert.Equal(199, Gold(game));
    }

    [Fact]
    public void AChestIsOnlyForHimWhoHoldsItsSubscription()
    {
        using var game = new TestGame();
        game.Ask("city.paymentsHandler.validateTransaction", PackTests.Receipt(51, "a"));
        // Read after the purchase, so that the gain of 120 measured below is the chest's alone.
        var gold = Gold(game);
        object[] wrong =
        [
            new { },
            new { packId = "x" },
            new { packId = "-51" },
            new { packId = "52" },
            new { packId = "1" },
        ];

        Assert.All(wrong, body => Assert.NotEqual("ServerFault", game.Refused(Collect, body)));
        game.Ask(Collect, new { packId = "51" });
        Assert.Equal(gold + 120, Gold(game));
        // A second player asks for the same pack, which shows that the subscription belongs to the
        // buyer and not to the server.
        Assert.Equal("ServerNotSubscribed", game.Connect().LogIn("guest").Refused(Collect, new { packId = "51" }));
    }

    /// <summary>
    /// Two activations of one hour must last 120 minutes together. The bonus of 3 still holds at
    /// 119 minutes and is gone at 121; had the second replaced the first, it would have ended after
    /// an hour.
    /// </summary>
    [Fact]
    public void VipTimeAddsUpAndItsEndTakesTheBenefits()
    {
        using var game = new TestGame();
        var plain = Food();
        game.With(player => Vip.Activate(player, TimeSpan.FromHours(1)));
        game.With(player => Vip.Activate(player, TimeSpan.FromHours(1)));

        game.Wait(TimeSpan.FromMinutes(119));
        Assert.Equal(plain + 3, Food());
        game.Wait(TimeSpan.FromMinutes(2));
        Assert.Equal(plain, Food());

        int Food() => game.With(player => player.Bonus(BonusType.FoodProduction));
    }

    [Fact]
    public void VipPointsCarryOverLevelsAndStopAtTheLast()
    {
        var (vip, table) = (new Vip(), VipTable.Instance);

        // A new Vip starts at level 1, and the entry for a level is the cost of reaching it from
        // the one before. Paying for levels 2 and 3 leaves the 7 over.
        vip.AddPoints(table.PointsNeeded.At(2) + table.PointsNeeded.At(3) + 7);
        Assert.Equal((3, 7), (vip.Level, vip.Points));
        // Together with the 7 points held this passes the range of int, and the level must still
        // stop at the last.
        vip.AddPoints(int.MaxValue);
        Assert.Equal(table.MaxLevel, vip.Level);
    }

    private static JsonNode Offer(TestGame game) => game.Ask(Init)["blackMarket"]!;

    private static long Gold(TestGame game) => game.With(player => player.Wallet.Gold);
}
