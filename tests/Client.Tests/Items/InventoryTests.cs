/*
 * Tests ItemsHandler on small JSON definitions, prices and counts instead of a saved game. Shop
 * builds a fresh handler for each test, with the owned items passed in as JSON. Some tests also
 * touch static state: the boosts in active store packs and GameManager's recent items.
 */
using static tovo.Items.ItemsHandler;

namespace Zund.Client.Tests.Items;

public class InventoryTests
{
    /// <summary>
    /// Holds unreadable and special entries on purpose: a key that is no number, an arena item, and
    /// a chest listing two contents. PlayerItems changes from test to test; definitions and prices
    /// stay the same.
    /// </summary>
    private static ItemsHandler Shop(string owned = "{}") =>
        new()
        {
            ItemDetails = JsonNode.Parse(
                """
                {
                  "1": { "category": "speedUp", "seconds": 60 },
                  "2": { "category": "speedUp", "seconds": 3600, "type": "research" },
                  "3": { "category": "speedUp", "seconds": 300, "type": "research" },
                  "4": { "category": "speedUp", "seconds": 30, "arenaItem": true },
                  "5": { "category": "resources", "resourceType": 4, "quantity": 2000 },
                  "6": { "category": "resources", "resourceType": 4, "quantity": 10000 },
                  "7": { "category": "teleport", "type": "random" },
                  "8": { "category": "teleport", "type": "advanced" },
                  "9": { "category": "teleport", "type": "beginner" },
                  "10": { "category": "chest", "type": "speedUpPack2", "gameItems": [{ "id": 1, "amount": 4 }, { "id": 11, "amount": 1 }] },
                  "11": { "category": "troopAttackBooster", "seconds": 7200, "rarity": 5 },
                  "13": { "category": "bookOfWarPack", "amount": 100 },
                  "x": { "category": "gold" }
                }
                """
            ),
            StoreItems = JsonNode.Parse("""{ "1": 5, "2": 120, "5": 150, "6": 600, "13": 900 }"""),
            PlayerItems = JsonNode.Parse(owned),
        };

    private static int[] Ids(IEnumerable<Item> items) => [.. items.Select(item => item.IntegerId)];

    [Fact]
    public void TheCatalogueDropsWhatItCannotRead()
    {
        var shop = Shop("""{ "1": 3, "x": 1, "2": "many", "3": 99999999999, "5": 2 }""");

        Assert.Equal([1, 2, 3, 4, 5, 6, 7, 8, 9, 10, 11, 13], Ids(shop.Catalogue));
        var unknown = new ItemsHandler { ItemDetails = JsonNode.Parse("""{ "12": { "category": "troopAttack" } }""") };
        Assert.Empty(unknown.Catalogue);
        // Of the odd counts, "many" is no number and 99999999999 does not fit an int; both read as
        // 0 rather than throwing.
        Assert.Equal([3, 0, 0, 2], new[] { 1, 2, 3, 5 }.Select(shop.GetItemsNoOwned));

        var boost = shop.GetItem(11)!;
        Assert.Equal(
            (182, ItemCategory.War, ItemRarity.None, "troopAttackBooster_special"),
            (boost.OrderIndex, boost.ItemCategory, boost.Rarity, boost.GetIconSpriteName())
        );

        var crate = Assert.IsType<ItemResourcePack>(shop.GetItem(10));
        Assert.Equal((0, ItemCategory.Speedup), (crate.OrderIndex, crate.ItemCategory));
        // The crate's definition names items 1 and 11, but only item 1 is kept as its content.
        Assert.Equal([1], Ids(crate.m_Items.Keys));
    }

    [Fact]
    public void CopiesShareTheDefinitionButNotTheirListState()
    {
        var shop = Shop("""{ "1": 3 }""");
        var listed = shop.GetStoreItems("speedUp")[0];
        listed.blackMarketPosition = BlackMarketPosition.thirdItem;

        var entry = shop.GetItemConfig(1)!;
        Assert.Equal((ItemKind.StoreItem, 3, 5), (listed.ItemKind, listed.Amount, listed.GoldCost));
        // The position set on the listed copy shows up on the catalogue entry, so it is shared.
        // Kind, amount and cost belong to the copy and are unchanged here.
        Assert.Equal(
            (ItemKind.NotSet, 0, 0, BlackMarketPosition.thirdItem),
            (entry.ItemKind, entry.Amount, entry.GoldCost, entry.blackMarketPosition)
        );
    }

    [Scenario]
    public void ListsHoldWhatIsOwnedOrSoldOutsideTheArena()
    {
        var shop = Shop("""{ "2": 1, "3": 1, "4": 9, "13": 1 }""");
        BoostsInActiveStorePacks["11"] = "troopAttackBooster";

        var offer = shop.GetSpeedUpByTimerPressedItems(new ResearchTimer(new JsonObject()));
        // The research speed-ups come first, as they are owned. Item 2 is also sold but appears
        // once, as owned; item 1 is offered from the store, and the arena item 4 is left out.
        Assert.Equal(
            [(3, ItemKind.MyItem), (2, ItemKind.MyItem), (1, ItemKind.StoreItem)],
            offer.Select(item => (item.IntegerId, item.ItemKind))
        );
        Assert.Equal([4], Ids(shop.GetAllPlayerArenaItems()));
        Assert.Empty(shop.GetMyAndStoreItems(ItemCategory.Other));
        Assert.Equal(ItemKind.PromoPackItem, shop.GetMyAndStoreItems("troopAttackBooster").Single().ItemKind);
        // 1,000 gold buys one pack of 10,000 for 600 and two of 2,000 for 150 each, which makes
        // 14,000 food and leaves 100 gold unspent.
        Assert.Equal(14000, shop.GetResourceItemsForGold(ResourcesTypes.FOOD, 1000));
    }

    [Fact]
    public void TheBeginnersTeleportIsSpentFirstAndARandomOneNever()
    {
        var shop = Shop("""{ "7": 1, "8": 1, "9": 1 }""");
        Assert.Equal(9, shop.GetTeleportItem(GameType.MainGame)!.IntegerId);
        shop.RemoveBeginnerTeleports();
        Assert.Equal(8, shop.GetTeleportItem(GameType.MainGame)!.IntegerId);
        shop.RefreshOwnedItem("8", 0);
        // Item 7, the random teleport, is still owned here, and it is not chosen even as the last
        // one left.
        Assert.Null(shop.GetTeleportItem(GameType.MainGame));
    }

    [Scenario]
    public void GainsOtherThanResourcesAreMarkedAsNew()
    {
        var shop = Shop("""{ "1": 2 }""");
        var notified = 0;
        // Skip(1) ignores the value delivered on subscribing, so changes alone are counted.
        using var watching = GameManager.UpdateRecentItems.Skip(1).Subscribe(_ => notified++);

        foreach (var (id, count) in new[] { ("1", 5), ("1", 2), ("1", 3), ("5", 1000), ("404", 1) })
            shop.RefreshOwnedItem(id, count);

        // From 2 to 5 adds 3, the fall to 2 takes nothing off, and from 2 to 3 adds 1: 4 in all.
        // The resource item 5 and the unknown id 404 leave no marker, so there are two
        // notifications.
        Assert.Equal(new() { [1] = 4 }, GameManager.RecentItems);
        Assert.Equal(2, notified);
    }
}
