/*
 * Feeds configuration, player data and pushed messages to the client and checks the state that
 * Game and GameManager build from them. Configuration goes in first, because packs, VIP levels and
 * market offers refer to its entries by id. Several scenarios push again to see whether the new
 * message replaces, updates or adds to what is there.
 */
namespace Zund.Client.Tests.Store;

public class StoreStateTests
{
    /// <summary>
    /// Holds a property without outer braces, so that a scenario can set it beside other keys in
    /// its own object.
    /// </summary>
    private const string Items = """
        "gameItems": { "3": { "category": "marchSpeedBooster", "seconds": 3600, "bonusValue": 10 }, "17": { "category": "gold", "amount": 5 } }
        """;

    [Scenario]
    public void PushedPacksAreReadSortedAndGrouped()
    {
        using var game = Play.From(Saves.NewPlayer)
            .LoadConfig($"{{ {Items} }}")
            .Push(
                "onRefreshStorePacks",
                """
                [
                  { "position": 3, "tierType": 3, "gold": 200, "goldWorth": 399, "timeLeft": 600, "limit": 2, "externalId": { "android": "chest" },
                    "items": [{ "id": "3", "amount": 2 }, { "id": "404" }, { "id": "17" }] },
                  { "position": 1, "tierType": 3, "downloadPath": "x", "streak": 3, "fakeTimer": { "default": 9 }, "perks": ["secondBuilder"],
                    "dailyRewards": { "gold": 10, "days": 30, "increase": 1, "cap": 50, "items": [{ "id": "17", "amount": 2 }] } },
                  { "position": 2 }
                ]
                """
            );
        var packs = Game.Instance.InAppPurchaseStoreItems;

        // The packs arrive with positions 3, 1, 2 and are sorted. A name is made of tier, position
        // and gold, with "n" where there is no tier. The subscription's gold is its whole term, 10
        // × 30 = 300.
        Assert.Equal(["3.1.300 Gold", "n.2.", "3.3.200 Gold"], packs.Select(pack => pack.StoreName));
        Assert.Equal(
            [PackTypeEnum.Subscription, PackTypeEnum.Normal, PackTypeEnum.Special],
            packs.Select(pack => pack.PackType)
        );
        // The bonus is goldWorth less gold, 399 - 200 = 199, and stays empty where no worth is
        // given.
        Assert.Equal(["", "", "199"], packs.Select(pack => pack.BonusAmount));
        Assert.Equal(["30", "60"], packs[0].ProductOffering.Select(row => row.displayAmount));
        // A streak of 3 gives 10 + 3 × 1 = 13 a day, well under the cap of 50. InMonth(3) comes to
        // the same amount.
        Assert.Equal("13 Gold", packs[0].MontlyDynamic[0].displayText);
        Assert.Equal("13", packs[0].MontlyDynamic[0].InMonth(3).GetStoreTypeDisplay());
        Assert.Equal(["1", "2", "2"], packs[2].ProductOffering.Select(row => row.displayAmount));
        Assert.Equal((true, false), (packs[2].HasTimer, packs[2].IsUniqueOffer));
        // Two packs have tier 3, but the group keeps one, the pack that comes first by position.
        Assert.Same(packs[0], Assert.Single(Game.Instance.InAppPurchaseStoreItemsTierTypes[3]));
        Assert.Equal("chest", ItemsHandler.PromoPacksWithTempBoosts["3"]);

        // A push replaces the whole list, so an empty one must also clear the boosts derived from
        // it.
        game.Push("onRefreshStorePacks", "[]");
        Assert.Equal(
            (0, 0),
            (Game.Instance.InAppPurchaseStoreItems.Count, ItemsHandler.PromoPacksWithTempBoosts.Count)
        );
    }

    [Scenario]
    public void TheSecondBuilderLastsAsLongAsAnySubscriptionThatGrantsIt()
    {
        const string Perk = """ "rewards": { "perks": ["secondBuilder"] } """;
        using var game = Play.From(Saves.NewPlayer)
            .LoadPlayer(
                $$"""
                { "subscriptions": [
                    { "packId": 1, "finishAt": "2099-01-01T00:00:00.000Z", {{Perk}} }, { "packId": 1, "streak": 9 },
                    { "packId": 2, "finishAt": "2099-01-01T00:00:00.000Z", {{Perk}} }
                ] }
                """
            );
        // Pack 1 is listed twice and the first entry stands, so the streak is 0 and not 9.
        Assert.Equal((2, 0), (Game.Instance.NrOfBuilders, Game.Instance.PlayerSubscriptions[1].Streak));

        // An update without finishAt ends the subscription. The second builder stays as long as
        // pack 2 grants it and goes with that one, while both records are kept, hence the count of
        // 2.
        game.Push("onSubscriptionUpdated", $$"""{ "storePackId": 1, {{Perk}} }""");
        Assert.Equal(2, Game.Instance.NrOfBuilders);
        game.Push("onSubscriptionUpdated", $$"""{ "storePackId": 2, {{Perk}} }""");
        Assert.Equal((1, 2), (Game.Instance.NrOfBuilders, Game.Instance.PlayerSubscriptions.Count));
    }

    [Scenario]
    public void VipBenefitsCountOnlyWhileItIsActive()
    {
        using var game = Play.From(Saves.NewPlayer)
            .LoadConfig(
                """
                { "vipLevels": { "1": { "benefits": { "freeSpeedUp": 8 } }, "2": { "benefits": { "collectAllAllianceGifts": true } } } }
                """
            );
        // Pushes a VIP state and reads the free time that follows from it, so the calls below
        // build on one game in turn.
        uint FreeSeconds(string vip)
        {
            game.Push("onRefreshVip", vip);
            return Game.Instance.FreeSpeedUpSeconds;
        }

        // The benefit is in minutes, 8 × 60 = 480 seconds. Without expireAt, or at a level that is
        // not configured, the time is 300.
        Assert.Equal(480u, FreeSeconds("""{ "level": 1, "expireAt": "2099-01-01T00:00:00.000Z" }"""));
        Assert.Equal(300u, FreeSeconds("""{ "level": 1 }"""));
        Assert.Equal(300u, FreeSeconds("""{ "level": 99, "expireAt": "2099-01-01T00:00:00.000Z" }"""));
        // This searches the configured levels and does not depend on the player's own, which is 99
        // at this point.
        Assert.Equal(2u, Game.Instance.FindFirstVIPLevelForCollectAllGifts());
    }

    [Scenario]
    public void TheBlackMarketAndBookmarksComeWithTheSecondMessage()
    {
        using var game = Play.From(Saves.NewPlayer)
            .LoadConfig(
                $$"""{ {{Items}}, "storeItems": { "3": 90, "17": 9 }, "blackMarketStoreItems": { "3": 50, "17": 5 } }"""
            );
        GameManager.Instance.LoadPostInitData(
            JsonNode.Parse(
                """
                {
                  "blackMarket": { "refreshes": 3, "secondItem": "17", "fifthItem": "3", "thirdItem": "404", "firstItem": "3" },
                  "bookmarks": [{ "slot": 2, "avatar": 3, "name": "Grim", "coordinate": 32771 }]
                }
                """
            )!
        );

        // Offers keep the order of the message, not that of their positions. The unknown item 404
        // and the entry under fifthItem are left out.
        Assert.Equal(
            [("17", BlackMarketPosition.secondItem), ("3", BlackMarketPosition.firstItem)],
            Game.Instance.BlackMarketItem.Select(item => (item.Id, item.blackMarketPosition))
        );
        Assert.Equal(
            (3u, Bookmark.AvatarType.Enemy),
            (Game.Instance.BlackMarketRefreshesCount, Game.Instance.Bookmarks[0].Avatar)
        );
    }

    [Scenario]
    public void AFriendsGoldIsListedOnce()
    {
        const string Gift = """{ "fbSenderId": "f1", "fbName": "Ann" }""";
        // The same gift is pushed twice, as a repeated message would be, and must be listed once.
        using var game = Play.From(Saves.NewPlayer).Push("onFbGoldReceived", Gift).Push("onFbGoldReceived", Gift);

        game.ShouldShow("You have received a gift from Ann!");
        Assert.Single(GameManager.Instance.fbGoldReceived);

        game.Push("onFbGoldReceived", """{ "fbSenderId": "f2", "sentOn": "2030-03-03T11:00:00.000Z" }""");
        // A gift from another sender is added behind the first, hence index 1.
        Assert.True(GameManager.Instance.fbGoldReceived[1].IsExpired);
    }
}
