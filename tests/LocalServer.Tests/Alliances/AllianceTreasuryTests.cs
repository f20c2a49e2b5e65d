/*
 * Plays alliance research, donations, gifts and the alliance store against a game server, checking
 * replies, refusal codes, pushes and reports. A request goes through Ask when it must be served
 * and through Refused when it must not, the latter giving back the code. Change edits the
 * alliance's records directly where play would take too long, while Read, Last and Reports look at
 * the outcome. Wait moves the game's time on, so the order of deeds and waits decides which
 * deadlines and midnights are crossed.
 */
using Zund.LocalServer.Alliances;
using Zund.LocalServer.Bonuses;
using Zund.LocalServer.City;
using Zund.LocalServer.Items;
using Zund.LocalServer.Marches;
using Zund.LocalServer.Monsters;
using Zund.LocalServer.Reports;

namespace Zund.LocalServer.Tests;

public sealed class AllianceTreasuryTests : IDisposable
{
    private const string Donate = "city.allianceHandler.donateToResearch";
    private const string Start = "city.allianceHandler.startResearch";
    private const string Open = "city.allianceHandler.collectGift";
    private const string Purchase = "city.storeItemsHandler.purchaseItem";

    /// <summary>
    /// xUnit builds a new instance of the class for every test, so changes to this game do not leak
    /// from one test to the next.
    /// </summary>
    private readonly TestGame _game = new(Seed.Midgame, WorldSize.Few);

    private sealed class Granary : Area
    {
        /// <summary>
        /// The alliance's id is ignored, so whichever alliance the player belongs to receives the
        /// 50.
        /// </summary>
        public override IEnumerable<KeyValuePair<BonusType, int>> AllianceBonuses(World world, int allianceId) =>
            [new(BonusType.FoodProduction, 50)];
    }

    public void Dispose() => _game.Dispose();

    /// <summary>
    /// The refusals come in the order in which the obstacles are removed: rank, then points, then
    /// stock, then a research already running. Moving a step up or down changes which code comes
    /// back.
    /// </summary>
    [Fact]
    public void A_research_needs_its_rank_points_stock_and_turn_and_its_bonus_ends_with_the_membership()
    {
        // Type 3 at level 1 can then be tried, while the orders in the loop below, such as type 3
        // at level 2 or the unknown type 99, must still be refused.
        Change<Studies>(studies => studies.Researches[1] = new(Level: 1));
        var (construction, before) = (new { type = 3, level = 1 }, Bonus());
        Assert.Equal("ServerRankTooLow", _game.Refused(Start, construction));
        _game.With(player => player.SetRank(Membership.OfficerRank));
        Assert.Equal("ServerResearchNotFunded", _game.Refused(Start, construction));
        foreach (var (type, level) in new[] { (3, 2), (5, 1), (99, 1) })
            _game.Refused(Donate, new { type, level });

        // Type 4 is funded as well, so that its start further down can fail for nothing but the
        // research in progress.
        Change<Studies>(studies => Array.ForEach([3, 4], type => studies.AddPoints(type, 99_999)));
        Assert.Equal("ServerResearchFunded", _game.Refused(Donate, construction));
        Assert.Equal("ServerWarehouseTooLow", _game.Refused(Start, construction));
        Change<Warehouse>(store => (store.Stock[ResourceType.Stone], store.Loyalty) = (3000, 200));
        _game.Ask(Start, construction);
        // The start took all 3000 stone, shown under key 1, and 150 of the 200 loyalty points.
        Assert.Equal("""{"1":0,"loyaltyPoints":50}""", Last("onRefreshAllianceStorage", "allianceResources"));
        Assert.Equal("ServerAlreadyInProgress", _game.Refused(Start, new { type = 4, level = 1 }));

        _game.Wait(TimeSpan.FromMinutes(8));
        // The bonus is compared with the value read at the start, since the player has
        // construction bonuses of his own that must outlast the alliance's.
        Assert.Equal((before + 1, """{"3":1}"""), (Bonus(), Last("onRefreshAllianceBonuses", "allianceBonuses")));
        _game.Ask("city.allianceHandler.leave");
        Assert.Equal((before, "{}"), (Bonus(), Last("onRefreshAllianceBonuses", "allianceBonuses")));

        float Bonus() => _game.With(player => player.EffectiveBonus(BonusType.Construction));
    }

    [Fact]
    public void An_alliances_bonus_counts_in_production_but_is_left_for_the_client_to_add()
    {
        using var game = new TestGame(Seed.Midgame, WorldSize.Few, null, new Granary());
        var rates = game.With(player => player.Get<City.Harvest>(ResourceType.Food).Current);
        // The alliance's 50 percent is in WithBonus but not in Bonus. With a Bonus of 3, for
        // instance, 1000 becomes 1000 + 500 + 30 = 1530.
        Assert.Equal(1500 + rates.Bonus * 10, rates.WithBonus(1000));

        game.Ask("city.allianceHandler.leave");
        Assert.Equal(rates.Bonus, (int)game.LastPush("onRefreshResources")["4"]!["productionBonus"]!);
        Assert.Equal(0, game.With(player => player.Get<City.Harvest>(ResourceType.Food).Current.AllianceBonus));
    }

    [Fact]
    public void Chances_regrow_and_midnight_resets_the_gold_price_and_ranks_the_donors()
    {
        // Level 9 makes level 10 the next one, which is the level the donations name.
        Change<Studies>(studies => studies.Researches[1] = new(Level: 9));
        var last = new { type = 1, level = 10 };
        for (var count = 0; count < 20; count++)
            _game.Ask(Donate, last);
        // Twenty donations use up the chances, and 45 minutes bring back enough for one more.
        Assert.Equal("ServerNoDonationChance", _game.Refused(Donate, last));
        _game.Wait(TimeSpan.FromMinutes(45));
        Assert.Equal(500, (int)_game.Ask(Donate, last)["chance"]!["amount"]!);
        Assert.Equal(
            10,
            (int)
                _game.Ask(
                    Donate,
                    new
                    {
                        last.type,
                        last.level,
                        spendGold = true,
                    }
                )["goldAmount"]!
        );
        // A second donor with fewer donations gives the ranking an order to prove: Rowena, the
        // player, must come before Corwin.
        _game.Lord("Corwin").Does("donate");

        // Counted before midnight, because the day's ranking brings the player one of this item.
        var hours = _game.With(player => player.Get<Inventory>().Count(104));
        _game.Wait(TimeSpan.FromHours(12));
        var today = _game.LastPush("onResetAllianceResearch")["todayDonated"]!;
        // After the reset the gold price is 5 again, where the reply to the gold donation had
        // quoted 10.
        Assert.Equal((0, 5), ((int)today["researchPoints"]!, (int)today["goldAmount"]!));
        Assert.Equal(hours + 1, _game.With(player => player.Get<Inventory>().Count(104)));
        Assert.Equal(
            ["Rowena", "Corwin"],
            Assert.Single(Reports("dailyAllianceResearch")).Details.AsArray().Select(place => (string)place!["name"]!)
        );
        Assert.Empty(Reports("weeklyAllianceResearch"));

        // Nobody is made to donate in these 30 days, so there must still be one daily report, and
        // one weekly report has joined it.
        _game.Wait(TimeSpan.FromDays(30));
        Assert.Single(Reports("dailyAllianceResearch"));
        Assert.Single(Reports("weeklyAllianceResearch"));
    }

    /// <summary>
    /// Two games start alike and differ in the length of the wait. Comparing the details as JSON
    /// text covers the order of the donors as well as their figures.
    /// </summary>
    [Fact]
    public void A_weeks_donors_are_ranked_alike_however_late_the_player_returns()
    {
        Assert.Equal(RankingAfter(days: 7), RankingAfter(days: 30));

        static string RankingAfter(int days)
        {
            using var game = new TestGame(Seed.Midgame, WorldSize.Few);
            game.With(player => player.World.Get<DonorRoll>(player.OwnAlliance().Id).Add(player, 60_000));
            game.Server.LordsAct = true;
            game.Wait(TimeSpan.FromDays(days));
            // Single also fails if the 30 days, with lords acting, leave the player more than one
            // weekly report.
            return game.With(player =>
                    player.PeekAll<Report>().Single(report => report.Type == "weeklyAllianceResearch")
                )
                .Details.ToJsonString();
        }
    }

    [Fact]
    public void Gathering_stocks_the_warehouse_up_to_its_capacity()
    {
        // Both cases use the same warehouse. 5000 gathered stores a tenth, 500; a tenth of
        // 900,000,000 would be 90,000,000, so the stock stops at 5,000,000.
        foreach (var (amount, stored) in new[] { (5000L, 500), (900_000_000, 5_000_000) })
        {
            _game.With(player =>
            {
                // A copy of the castle's own tile, turned into a wood field, saves looking for a
                // real one on the map.
                var field = player.World.Land.At(player.Profile.Castle)! with { Type = (int)ResourceType.Wood };
                player.Raise(new FieldGathered(new March { Leg = null! }, field, amount));
            });
            Assert.Equal(stored, Read<Warehouse>().Stock[ResourceType.Wood]);
        }
    }

    [Fact]
    public void Lords_catch_up_once_and_then_carry_a_research_through()
    {
        _game.Server.LordsAct = true;
        _game.LogInAgain();
        var levels = Levels();
        // No time is passed between the two logins, so the second must find nothing to catch up
        // on.
        _game.LogInAgain();
        // Without this, the comparison below would also hold if the lords had done nothing at all.
        Assert.True(levels > 0);
        Assert.Equal(levels, Levels());

        // From here the lords do what the test tells them, so the one level gained can be traced
        // to these steps.
        _game.Server.LordsAct = false;
        _game.Lord("Brenna").Does("recommendResearch");
        var type = Read<Studies>().Recommended!.Value;
        foreach (var lord in (string[])["Corwin", "Isolde", "Godfrey"])
        {
            // The loop stops once the research is funded, since a donation to a funded research is
            // refused.
            for (var count = 0; count < 10 && !Read<Studies>().IsFunded(type); count++)
                _game.Lord(lord).Does("donate");
        }
        _game.Lord("Brenna").Does("startResearch");
        _game.Wait(TimeSpan.FromHours(3));
        Assert.Equal(levels + 1, Levels());

        int Levels() => Read<Studies>().Researches.Values.Sum(research => research.Level);
    }

    /// <summary>
    /// Four deeds yield three gifts, because the two forts differ in IsCaller and earn one between
    /// them. Aldric, of another alliance, raises the same deeds and adds nothing. Only the
    /// purchase's gift carries the giver's name.
    /// </summary>
    [Fact]
    public void An_allys_kill_fort_and_purchase_each_earn_one_gift_and_a_strangers_none()
    {
        var pack = Store.Pack.All.First(pack => pack.GiftType == 5);
        object[] deeds =
        [
            new MonsterDefeated(12),
            new FortDefeated(4, IsCaller: true),
            new FortDefeated(4),
            new Store.PackBought(pack),
        ];
        foreach (var name in (string[])["Corwin", "Aldric"])
            _game.Lord(name).With(lord => Array.ForEach(deeds, lord.Raise));

        Assert.Equal(
            [(2, null), (4, null), (5, "Corwin")],
            _game.With(player => player.Get<GiftBox>().Gifts.ConvertAll(gift => (gift.Type, gift.PlayerName)))
        );
    }

    [Fact]
    public void A_gift_opens_once_in_time_and_raises_the_gift_level()
    {
        // For type 100 the second number is the gold inside one gift, as the gain of 300 below
        // shows; for type 5 it is the number of gifts.
        _game.With(player => player.GiveAllianceGifts(100, 300));
        _game.With(player =>
        {
            for (var count = 0; count < 60; count++)
                player.GiftAlliance(1);
            player.GiveAllianceGifts(5, 22);
        });
        var (gold, level) = _game.With(player => (player.Wallet.Gold, player.PeekAlliance()!.GiftLevel));
        // Of the 60 gifts of type 1 only 50 are kept. Numbered in turn, the ids are 1 for the
        // first gift, 2 to 51 for these and 52 to 73 for the last 22.
        Assert.Equal(1 + 50 + 22, _game.With(player => player.Get<GiftBox>().Gifts.Count));

        // A gift must be opened before it can be cleared away.
        _game.Refused("city.allianceHandler.clearGift", new { id = 1 });
        _game.Ask(Open, new { id = 1 });
        _game.Refused(Open, new { id = 1 });
        Assert.Equal(gold + 300, _game.With(player => player.Wallet.Gold));
        // Opens 21 of the 22 gifts, enough for one gift level, and leaves 73 for the check of the
        // time limit.
        for (var id = 52; id < 73; id++)
            _game.Ask(Open, new { id });
        Assert.Equal(level + 1, (int)Reports("allianceGiftLevel")[0].Details["level"]!);

        _game.With(player => player.Get<Store.Vip>().Level = 1);
        _game.Refused("city.allianceHandler.collectAllGifts");
        _game.Wait(TimeSpan.FromHours(25));
        // After 25 hours gift 30, of type 1, has lapsed, while gift 73, of type 5, can still be
        // opened.
        _game.Refused(Open, new { id = 30 });
        _game.Ask(Open, new { id = 73 });
    }

    /// <summary>
    /// Two of item 12 take 800 of the 1000 points, so one costs 400 and three would need 1200.
    /// </summary>
    [Fact]
    public void The_store_sells_only_its_wares_to_members_who_can_pay()
    {
        _game.With(player => player.Get<Membership>().Points = 1000);
        Assert.Equal("ServerNotEnoughAlliancePoints", _game.Refused(Purchase, Order(12, 3)));
        Assert.Equal("ServerItemNotForSale", _game.Refused(Purchase, Order(11, 1)));
        _game.Ask(Purchase, Order(12, 2));
        Assert.Equal("200", Last("onRefreshAlliancePoints", "total"));
        _game.Ask("city.allianceHandler.leave");
        Assert.Equal("ServerNoAlliance", _game.Refused(Purchase, Order(102, 1)));

        static object Order(int id, int amount) =>
            new
            {
                id,
                amount,
                store = "alliance",
            };
    }

    [Fact]
    public void Every_prize_is_an_item_and_every_start_fits_the_warehouse()
    {
        var table = AllianceResearchTable.Instance;
        int[] ids =
        [
            .. AllianceGiftTable.Instance.Types.Values.SelectMany(kind => kind.Items.Concat(kind.Better)),
            .. table.DailyPrizes.Concat(table.WeeklyPrizes).SelectMany(prize => prize.Items),
        ];
        // The result of Get is dropped, so a wrong id shows itself by an exception.
        Assert.All(ids, id => ItemCatalogue.Get(id));
        var full = new Warehouse { Stock = table.Capacity, Loyalty = long.MaxValue };
        // Loyalty is set out of reach so that the resource capacities decide. The last level
        // stands for the lower ones, as the dearest.
        Assert.All(table.Researches.Values, rules => Assert.True(full.Holds(rules.CostOf(rules.Levels))));
    }

    /// <summary>
    /// Needs the player to be in an alliance, so call it before any test step that leaves.
    /// </summary>
    private void Change<T>(Action<T> change)
        where T : class, new() => _game.With(player => change(player.World.Change<T>(player.OwnAlliance())));

    private T Read<T>()
        where T : class => _game.With(player => player.World.Peek<T>(player.PeekAlliance()!.Id)!);

    /// <summary>
    /// Gives JSON text, so expected values must match in spacing and in the order of keys; a plain
    /// number comes back as its digits.
    /// </summary>
    private string Last(string push, string key) => _game.LastPush(push)[key]!.ToJsonString();

    private List<Report> Reports(string type) =>
        _game.With(player => player.PeekAll<Report>().FindAll(report => report.Type == type));
}
