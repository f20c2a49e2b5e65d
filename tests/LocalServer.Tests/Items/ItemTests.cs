/*
 * Checks the item catalogue and what happens when items are used, bought or refused. Requests go
 * through three routes: using one kind of item, using or buying several kinds in one order, and
 * purchasing from a shop. Tests read gold, food and item counts before and after, and compare the
 * difference with the pushes and the state that the client receives. Tests that depend on who
 * leads pass a LeadersArea to the game.
 */
using System.Text.Json.Nodes;
using Zund.LocalServer.City;
using Zund.LocalServer.Heroes;
using Zund.LocalServer.Items;

namespace Zund.LocalServer.Tests;

public class ItemTests
{
    /// <summary>
    /// Shared with the boost tests, which start their boosts through the same route.
    /// </summary>
    internal const string Use = "city.cityHandler.useItem";
    private const string UseMany = "city.cityHandler.useItems";
    private const string Purchase = "city.storeItemsHandler.purchaseItem";

    /// <summary>
    /// One of these yields 1000 food, which the expected stocks below build on.
    /// </summary>
    private const int Food = 11;
    private const int Minute = 101;
    private const int BuildingFiveMinutes = 111;

    /// <summary>Stands in for a seventh builder, so that these tests need no building.</summary>
    private sealed class QueueArea : Area
    {
        /// <summary>
        /// Sends a message when the timer ends, which gives a test something to look for.
        /// </summary>
        public override void Register(Registry on) => on.Timer("upgrade7", (player, _) => player.Push("onDone"));
    }

    private static int Count(TestGame game, int id) => game.With(player => player.Get<Inventory>().Count(id));

    private static long Gold(TestGame game) => game.With(player => player.Wallet.Gold);

    private static long Stock(TestGame game) => game.With(player => player.Wallet.Amount(ResourceType.Food));

    /// <summary>
    /// The push holds the items that changed with their new totals, not the whole bag.
    /// </summary>
    private static JsonNode Pushed(TestGame game) => game.LastPush("onRefreshItems")["items"]!;

    [Fact]
    public void EveryItemHasAnEffectOrIsSpentOnSomethingElse()
    {
        var effects = new Registry([]).ItemEffects;
        var forBuildings = BuildingTable.Instance.Types.Values.SelectMany(rules => rules.Items.Keys).ToHashSet();
        string[] spentOnTheirOwnScreens = ["castleSkin", "commanderTalentParts", "token"];

        // An item passes if it has an effect, if a building takes it, or if its category is spent
        // elsewhere. Effects are looked up by category together with the arena flag, so an arena
        // item needs an entry of its own.
        Assert.DoesNotContain(
            ItemCatalogue.All,
            item =>
                !effects.ContainsKey((item.Category, item.ArenaItem))
                && !forBuildings.Contains(item.Id)
                && !spentOnTheirOwnScreens.Contains(item.Category)
        );
    }

    [Fact]
    public void UsingPaysOutPushesTheNewTotalAndSurvivesARestart()
    {
        using var folder = new TempFolder();
        using var game = new TestGame(Seed.New, folder.Path);
        var (stock, owned) = (Stock(game), Count(game, Food));

        // The id is sent as text here and as a number further down; both forms must work.
        game.Ask(Use, new { id = $"{Food}", amount = 3 });
        Assert.Equal(stock + 3000, Stock(game));
        Assert.Equal($$"""{"11":{{owned - 3}}}""", Pushed(game).ToJsonString());

        game.Ask(Use, new { id = Food, amount = owned - 3 });
        // An item that is used up is still pushed, with 0, so that the client can drop it. In the
        // state after a restart it is missing altogether.
        Assert.Equal(0, (int)Pushed(game)["11"]!);
        Assert.Equal("ServerNotEnoughItems", game.Refused(Use, new { id = Food }));

        game.Reopen(TimeSpan.FromDays(1));
        Assert.Null(game.Client.State["items"]!["11"]);
        Assert.Equal(Count(game, Minute), (int)game.Client.State["items"]!["101"]!);
    }

    [Fact]
    public void BuyingChargesTheStorePriceAndBuyingToUseLeavesTheBagAlone()
    {
        using var game = new TestGame();
        var (gold, stock, owned) = (Gold(game), Stock(game), Count(game, Food));
        var price = (int)game.Client.Config["storeItems"]!["11"]!;

        game.Ask(Purchase, new { id = "11", amount = 2 });
        game.Ask(
            Use,
            new
            {
                id = "11",
                amount = 3,
                spendGold = true,
            }
        );

        // Two are bought for the bag and three to be used at once, which makes five prices. The
        // three pay out 3000 food and leave the bag alone, so it grows by two.
        Assert.Equal((gold - 5 * price, stock + 3000, owned + 2), (Gold(game), Stock(game), Count(game, Food)));
    }

    /// <summary>
    /// The last row mixes an item that could be used with a purchase that is too expensive: the
    /// whole order must fail, not just its second half.
    /// </summary>
    [Theory]
    [InlineData(Use, """{"id":"99999"}""", "ServerUnknownItem")]
    [InlineData(Use, """{"id":"11","amount":0}""", Refusal.InvalidRequest)]
    [InlineData(Use, """{"id":"11","amount":-1}""", Refusal.InvalidRequest)]
    [InlineData(Use, """{"id":"601"}""", "ServerItemCannotBeUsed")]
    [InlineData(Use, """{"id":"601","spendGold":true}""", "ServerItemCannotBeUsed")]
    [InlineData(Use, """{"id":"211","amount":2}""", Refusal.InvalidRequest)]
    [InlineData(Use, """{"id":"62","spendGold":true}""", "ServerItemNotForSale")]
    [InlineData(Use, """{"id":"101","speedUpType":"research"}""", "ServerNothingToSpeedUp")]
    [InlineData(Use, """{"id":"101","speedUpType":"boost"}""", "ServerItemCannotBeUsed")]
    [InlineData(Use, """{"id":"111","speedUpType":"upgradeEquipment"}""", "ServerItemCannotBeUsed")]
    [InlineData(Use, """{"id":"116","speedUpType":"train"}""", "ServerItemCannotBeUsed")]
    [InlineData(Purchase, """{"id":"16","amount":1000000}""", "ServerNotEnoughGold")]
    [InlineData(UseMany, "{}", Refusal.InvalidRequest)]
    [InlineData(
        UseMany,
        """{"items":[{"id":11,"amount":1}],"buyItems":[{"id":16,"amount":9}]}""",
        "ServerNotEnoughGold"
    )]
    public void ARefusalSpendsNothing(string route, string body, string term)
    {
        using var game = new TestGame(Seed.Midgame);
        // Covers the wallet and the whole inventory, so that an item taken or a resource paid out
        // before the refusal would show.
        string Belongings() =>
            game.With(player => Wire.ToJson(new { player.Wallet, Items = player.Get<Inventory>() }).ToJsonString());
        var before = Belongings();

        Assert.Equal(term, game.Refused(route, JsonNode.Parse(body)));
        Assert.Equal(before, Belongings());
    }

    /// <summary>
    /// Items 530 and 534 mirror each other: each finds no skills to reset under its own leaders and
    /// cannot be used at all under the others.
    /// </summary>
    [Theory]
    [InlineData(421, "ServerHighestLevel")]
    [InlineData(401, "ServerHighestLevel")]
    [InlineData(530, "ServerNoSkillsLearned")]
    [InlineData(904, "ServerNoSkillsLearned")]
    [InlineData(534, "ServerNoSkillsLearned", Leaders.Commanders)]
    [InlineData(534, "ServerItemCannotBeUsed")]
    [InlineData(530, "ServerItemCannotBeUsed", Leaders.Commanders)]
    public void NothingIsUsedUpWhereItHasNoEffect(int id, string term, Leaders leaders = Leaders.Lord)
    {
        using var game = new TestGame(Seed.Maxed, null, new LeadersArea(leaders));
        // Gives one of the item, so that the refusal is not about a lack of it, and clears the
        // skills of lord, arena lord and commanders, so that a reset finds nothing to do.
        game.With(player =>
        {
            player.Get<Inventory>().Give(id);
            player.Get<Hero>().Skills.Clear();
            player.Get<ArenaLord>().Skills.Clear();
            player.Get<Commanders>().Recruited.ForEach(commander => commander.Skills.Clear());
        });
        var (owned, commanderId) = (Count(game, id), game.With(player => player.Get<Commanders>().Recruited[0].Id));

        Assert.Equal(term, game.Refused(Use, new { id, commanderId }));
        Assert.Equal(owned, Count(game, id));
    }

    [Theory]
    [InlineData(244, "ServerHighestLevel")]
    [InlineData(401, "ServerHighestLevel")]
    [InlineData(421, "ServerHighestLevel")]
    [InlineData(512, "ServerBookmarkSlotsFull")]
    [InlineData(653, "ServerBuilderAlreadyHired")]
    [InlineData(244, "ServerHighestLevel", Leaders.Commanders)]
    [InlineData(432, "ServerHighestLevel", Leaders.Commanders)]
    public void NoShopSellsWhatCanDoNothingMoreForTheBuyer(int id, string term, Leaders leaders = Leaders.Lord)
    {
        using var game = new TestGame(Seed.Maxed, null, new LeadersArea(leaders));
        // Fills the bookmark slots for the row with item 512; the other rows rest on what the
        // Maxed seed has already reached.
        game.With(player => player.Get<BookmarkSlots>().Capacity = BookmarkSlots.Most);
        var gold = Gold(game);

        // The shop, the alliance's shop and buying to use must refuse for the same reason, so none
        // of the three ways takes gold for nothing.
        Assert.Equal(term, game.Refused(Purchase, new { id, amount = 1 }));
        Assert.Equal(term, game.Refused(Purchase, new { id, store = "alliance" }));
        Assert.Equal(term, game.Refused(Use, new { id, spendGold = true }));
        Assert.Equal(gold, Gold(game));
    }

    [Fact]
    public void OneOrderMayHoldMoreThanTheLastLevelTakes()
    {
        using var game = new TestGame(Seed.Maxed);
        game.With(player => player.Get<Hero>().Level--);
        // The first hundred may already bring the lord to the highest level. Item 421 would then
        // be refused on its own, as the theories above show, but must not spoil an order that had
        // an effect.
        game.Ask(UseMany, new { items = new[] { new { id = 424, amount = 100 }, new { id = 421, amount = 1 } } });
        Assert.True(game.With(player => player.Get<Hero>().HasHighestLevel));
    }

    /// <summary>
    /// The first list must be missing from all three shops, the second must be in the store.
    /// Several ids change sides with the leaders, such as 421 and 534.
    /// </summary>
    [Theory]
    [InlineData(Leaders.Lord, new[] { 431, 534, 704, 754, 821 }, new[] { 421, 530, 531, 831 })]
    [InlineData(Leaders.Commanders, new[] { 421, 530, 531, 532, 533, 833 }, new[] { 431, 534, 701, 751, 823 })]
    public void ShopsSellOnlyWhatIsOfUseToThoseWhoLead(Leaders leaders, int[] useless, int[] useful)
    {
        using var game = new TestGame(Seed.Maxed, null, new LeadersArea(leaders));
        var (gold, shops) = (Gold(game), game.Client.Config);

        foreach (var id in useless)
        {
            // A missing key reads as null, so this checks that the client is not even offered the
            // item.
            Assert.All(
                ["storeItems", "allianceStoreItems", "blackMarketStoreItems"],
                shop => Assert.Null(shops[shop]![$"{id}"])
            );
            Assert.Equal("ServerItemNotForSale", game.Refused(Purchase, new { id, amount = 1 }));
        }
        Assert.Equal("ServerItemNotForSale", game.Refused(Purchase, new { id = useless[1], store = "alliance" }));
        Assert.Equal(gold, Gold(game));
        Assert.All(useful, id => Assert.NotNull(shops["storeItems"]![$"{id}"]));
    }

    [Fact]
    public void APackOfBooksIsOpenedAsItIsBought()
    {
        using var game = new TestGame(Seed.Maxed);
        var books = Count(game, 603);
        game.Ask(Purchase, new { id = 604, amount = 2 });
        // The pack does not stay in the bag: two of them become 200 books, 100 each.
        Assert.Equal((0, books + 200), (Count(game, 604), Count(game, 603)));
    }

    [Fact]
    public void OwnedAndBoughtItemsCoverAnAmountTogether()
    {
        using var game = new TestGame();
        var (gold, stock, owned) = (Gold(game), Stock(game), Count(game, Food));

        game.Ask(
            UseMany,
            new { items = new[] { new { id = Food, amount = 2 } }, buyItems = new[] { new { id = 12, amount = 1 } } }
        );

        // Two owned items give 2000 food and the bought one 10,000. Gold falls by that one's price
        // alone, and the bag by the two that were in it.
        Assert.Equal(
            (gold - ItemCatalogue.Get(12).Price!.Value, stock + 12_000, owned - 2),
            (Gold(game), Stock(game), Count(game, Food))
        );
    }

    [Fact]
    public void SpeedUpsShortenATimerAndFinishIt()
    {
        using var game = new TestGame(Seed.New, null, new QueueArea());
        game.With(player => player.Timers.Start("upgrade7", TimeSpan.FromMinutes(6)));

        game.Ask(
            Use,
            new
            {
                id = Minute,
                amount = 2,
                speedUpType = "upgrade7",
            }
        );
        // Six minutes are 360 seconds, and two items of a minute each leave 240.
        Assert.Equal(240, game.With(player => player.Timers.Find("upgrade7")!.SecondsLeft(player.Now)));

        // Five minutes are more than the 240 seconds left, so the timer ends at once. Item 111
        // works here because the timer is a builder's; for an equipment upgrade it is refused
        // above.
        game.Ask(Use, new { id = BuildingFiveMinutes, speedUpType = "upgrade7" });
        Assert.Contains(game.Client.Received, message => message.Route == "onDone");
    }

    [Fact]
    public void ChestsPushTheirContentsBeforeTheReply()
    {
        // Commanders lead, because item 821 is among those of no use under the lord.
        using var game = new TestGame(Seed.Midgame, null, LeadersArea.Commanders);
        var owned = Count(game, Minute);
        // Drops the messages so far, so that the next check sees this request's alone: one push,
        // and the reply after it.
        game.Client.Received.Clear();

        game.Ask(Use, new { id = 805, amount = 2 });
        Assert.Equal(["onRefreshItems", TestClient.ReplyMark], game.Client.Received.Select(message => message.Route));
        // Each of the two chests holds ten of the minute items, and the seed owns exactly two such
        // chests.
        Assert.Equal((0, owned + 20), ((int)Pushed(game)["805"]!, (int)Pushed(game)["101"]!));

        int Parts() => ItemCatalogue.Of("commanderTalentParts").Sum(part => Count(game, part.Id));
        var before = Parts();
        var drawn = game.Ask(Use, new { id = 821, amount = 2 })["commanderParts"]!.AsArray();
        // The draw may spread over different parts, so sums are compared: three from each chest,
        // in the reply as well as in the bag.
        Assert.Equal((6, before + 6), (drawn.Sum(part => (int)part!["amount"]!), Parts()));
    }

    [Fact]
    public void BeginnerTeleportsDoNotOutlastAYoungCastle()
    {
        using var young = new TestGame();
        using var grown = new TestGame(Seed.Maxed);
        // A new castle starts with two of item 501, and a fully grown one has none left.
        Assert.Equal((2, 0), (Count(young, 501), Count(grown, 501)));
    }

    [Fact]
    public void BookmarkSlotsStopAtTheCeiling()
    {
        using var game = new TestGame(Seed.Maxed);
        // Eight slots bring the Maxed seed exactly to the ceiling, so a ninth must be refused.
        // After log-in the capacity must equal the limit that the client's configuration names.
        game.Ask(Use, new { id = 512, amount = 8 });
        Assert.Equal("ServerBookmarkSlotsFull", game.Refused(Use, new { id = 512 }));
        game.LogInAgain();
        Assert.Equal((int)game.Client.Config["maxBookmarkSlots"]!, (int)game.Client.State["bookmarkCapacity"]!);
    }

    [Fact]
    public void ChestsFollowTheirContentsAndNoPriceIsZero()
    {
        HashSet<int> defined = [];
        foreach (var item in ItemCatalogue.All)
        {
            // Contents must stand earlier in the catalogue than the chest that holds them. As an
            // item is added to the set after its own check, no chest can contain itself, directly
            // or through another.
            Assert.All(item.GameItems, content => Assert.Contains(content.Id, defined));
            // A price that is null passes, as the item has none there; a 0 would put it up for
            // nothing.
            Assert.DoesNotContain(0, new[] { item.Price, item.AlliancePrice, item.MarketPrice });
            defined.Add(item.Id);
        }
    }
}
