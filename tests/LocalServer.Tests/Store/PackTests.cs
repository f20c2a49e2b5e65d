/*
 * Checks what happens after a payment: receipts are validated, packs credited, offers listed and
 * subscription chests handed out. Receipt builds a sealed receipt like one from the shop, and the
 * tests send it to the validation route. Results are read from the player's gold and items, or
 * from the last list of store packs pushed to the client, which Offer and AssertOffers search. The
 * purchase token tells payments apart, so a test that buys the same pack twice must use two
 * tokens. Subscription tests move the fake clock by days, with the player online, away or the
 * server closed.
 */
using System.Text.Json;
using System.Text.Json.Nodes;
using Zund.LocalServer.City;
using Zund.LocalServer.Items;
using Zund.LocalServer.Store;
using Zund.Protocol;

namespace Zund.LocalServer.Tests;

public class PackTests
{
    private const string Validate = "city.paymentsHandler.validateTransaction";
    private const string Collect = "city.cityHandler.collectDailySubscription";

    [Fact]
    public void APaymentIsCreditedOnceWhoeverSendsItAgainAndWhenever()
    {
        // Declared before the game and therefore disposed after it, so the server has closed its
        // save before the folder is deleted.
        using var folder = new TempFolder();
        var purchases = new PurchaseCounter();
        using var game = new TestGame(Seed.New, folder.Path, purchases);
        var (gold, items) = Holdings(game);

        Assert.Equal("""{"details":[{"packId":6}]}""", game.Ask(Validate, Receipt(6, "a")).ToJsonString());
        var guest = game.Connect().LogIn("guest");
        // A repeated receipt is still answered with code 200, which Ask insists on; the error
        // stands inside the details.
        Assert.Equal("Already validated", $"{guest.Ask(Validate, Receipt(6, "a"))["details"]![0]!["errorMessage"]}");
        game.Reopen(TimeSpan.FromDays(1));
        Assert.Equal("Already validated", $"{game.Ask(Validate, Receipt(6, "a"))["details"]![0]!["errorMessage"]}");

        Assert.Equal((gold + 6000, items + 5), Holdings(game));
        // Reopen starts the second server from the same options and so with the same counter,
        // which covers the time before and after the restart.
        Assert.Equal([6], purchases.Heard);

        static (long, int) Holdings(TestGame game) =>
            game.With(player => (player.Wallet.Gold, player.Get<Inventory>().Count(106)));
    }

    [Fact]
    public void ASubscriptionThatEndedWhileTheMachineSleptIsOnSaleAgain()
    {
        using var game = new TestGame();
        game.Ask(Validate, Receipt(53, "a"));
        game.Wait(TimeSpan.FromDays(8));
        // No login follows the wait, so this reads the last list pushed over the connection that
        // stayed open.
        Assert.NotNull(Offer(game, 53));
    }

    [Fact]
    public void WhatIsNoGoodReceiptIsRefused()
    {
        using var game = new TestGame();
        // The seal fits the text, so this one has to be refused for its content and not for its
        // signature.
        var notJson = new JsonObject { ["purchaseData"] = "x", ["signature"] = ReceiptSeal.Of("x") };
        JsonObject[] bodies =
        [
            [],
            Receipt(1, "a").Merge(new { signature = "forged" }),
            Receipt(1, "a").Merge(new { productId = "zund_gold_6" }),
            Receipt(1, "a").Merge(notJson),
            Receipt(1, ""),
            new() { ["fakePayment"] = true, ["productId"] = Pack.Get(1).Product },
            new() { ["paymentId"] = $"{Pack.Get(1).Product}/7" },
        ];
        Assert.All(bodies, body => Assert.NotEqual("ServerFault", game.Refused(Validate, body)));
        Assert.Empty(game.With(player => player.Get<Offers>().Bought));
    }

    [Fact]
    public void OffersComeAndGoWithTheirSalesAndLimits()
    {
        using var game = new TestGame();
        AssertOffers(game, on: [101, 103, 104, 112], off: [14, 102]);
        // The index serves as the token, which gives the two purchases of 103 different tokens,
        // "1" and "2"; with the same token the second would count as already validated.
        foreach (var (token, id) in ((int[])[101, 103, 103, 104, 112]).Index())
            game.Ask(Validate, Receipt(id, $"{token}"));
        AssertOffers(game, on: [102, 103, 111], off: [101, 112]);
        Assert.Equal(2, (int)Offer(game, 103)!["timesPurchased"]!);

        // The third purchase of 103 uses up its limit, so it is gone from the next list although
        // its sale comes back later.
        game.Ask(Validate, Receipt(103, "last"));
        game.Ask(Validate, Receipt(102, "skin"));
        game.Wait(TimeSpan.FromHours(6));
        game.LogInAgain();
        AssertOffers(game, on: [14], off: [103, 112]);
        // The game began at 12:00 and six hours have passed, so at 18:00 the offer has four hours
        // left and ends at 22:00.
        Assert.Equal(4 * 3600, (int)Offer(game, 14)!["timeLeft"]!);

        // What is sold "one time only" is.
        game.Wait(TimeSpan.FromDays(8));
        game.LogInAgain();
        AssertOffers(game, on: [103, 112], off: [101, 102, 104]);
    }

    [Fact]
    public void APaidPackIsDeliveredEvenIfItsSaleHasEndedMeanwhile()
    {
        // At 12:00, when the game starts, pack 14 is not on offer, as the test above shows; the
        // receipt is honoured all the same.
        using var game = new TestGame();
        var gold = game.With(player => player.Wallet.Gold);
        game.Ask(Validate, Receipt(14, "late"));
        Assert.Equal(gold + 2400, game.With(player => player.Wallet.Gold));
    }

    [Fact]
    public void ASubscriptionHasOneChestADayAndAsManyAsItsDays()
    {
        using var game = new TestGame();
        Assert.Equal("ServerNotSubscribed", game.Refused(Collect, new { packId = "121" }));
        game.Ask(Validate, Receipt(121, "a"));
        // Both pushes must reach the client before the reply.
        Assert.Equal(
            ["onSubscriptionUpdated", "onRefreshStorePacks", TestClient.ReplyMark],
            game.Client.Received.TakeLast(3).Select(message => message.Route)
        );
        var before = game.With(player => player.Get<Inventory>().Count(13));

        for (var day = 0; day < 7; day++)
        {
            game.Ask(Collect, new { packId = "121" });
            Assert.Equal("ServerChestAlreadyCollected", game.Refused(Collect, new { packId = "121" }));
            // The first wait goes from 12:00 to 01:00 of the next date, so a new chest depends on
            // the date and not on 24 hours having passed.
            game.Wait(TimeSpan.FromHours(day == 0 ? 13 : 24));
            game.LogInAgain();
        }
        // Now 13 + 6 * 24 = 157 hours have passed. The seven chests are gone, but the subscription
        // of 168 hours still runs, so the pack is not on sale until the next 12 hours are over.
        game.Refused(Collect, new { packId = "121" });
        Assert.Equal(before + 7, game.With(player => player.Get<Inventory>().Count(13)));
        Assert.Null(Offer(game, 121));

        game.Wait(TimeSpan.FromHours(12));
        game.LogInAgain();
        Assert.NotNull(Offer(game, 121));
    }

    [Theory]
    [InlineData(1)]
    [InlineData(3)]
    [InlineData(60)]
    public void ChestsOfDaysAwayAreBroughtToTheBuyerEachOnce(int daysAway)
    {
        using var folder = new TempFolder();
        using var game = new TestGame(Seed.New, folder.Path);
        game.Ask(Validate, Receipt(123, "a"));
        var gold = game.With(player => player.Wallet.Gold);
        game.Ask(Collect, new { packId = "123" });

        game.Reopen(TimeSpan.FromDays(daysAway));
        // The first chest is collected by hand and the missed ones come with the login, but
        // today's is left to the player. After 3 days away that makes 1 + 2 = 3 chests, or 600
        // gold; after 60 days the 14 of the whole subscription.
        var chests = Math.Min(daysAway, 14);
        Assert.Equal(gold + chests * 200, game.With(player => player.Wallet.Gold));
        // By now the subscription is over in all three cases, so the total is 14 chests, and those
        // already brought must not come again.
        game.Reopen(TimeSpan.FromDays(20));
        Assert.Equal(gold + 14 * 200, game.With(player => player.Wallet.Gold));
    }

    [Fact]
    public void ARenewalAfterTheMachineSleptStillBringsTheChestsOfTheOldPeriod()
    {
        using var game = new TestGame();
        game.Ask(Validate, Receipt(123, "a"));
        var gold = game.With(player => player.Wallet.Gold);
        game.Wait(TimeSpan.FromDays(20));
        // There is no login between the wait and the renewal, so the renewal itself has to settle
        // the 14 old chests before the new period replaces them.
        game.Ask(Validate, Receipt(123, "b"));
        Assert.Equal(gold + 14 * 200, game.With(player => player.Wallet.Gold));
    }

    [Fact]
    public void ARenewalWhileAnotherOfHisKingdomsIsOpenBringsTheMissedChestsToo()
    {
        using var game = new TestGame();
        game.Ask(Validate, Receipt(123, "a"));
        var (id, gold) = game.With(player => (player.Id, player.Wallet.Gold));
        game.Client.Link.disconnect();
        game.Wait(TimeSpan.FromDays(5));
        // The receipt names the first player as buyer, so the chests go to him although another
        // player's connection sends it. Days 0 to 4 are missed, which makes 5 chests.
        game.Connect().LogIn("other").Ask(Validate, Receipt(123, "b", buyer: id));

        game.LogInAgain();

        Assert.Equal(gold + 5 * 200, game.With(player => player.Wallet.Gold));
    }

    [Fact]
    public void AServerThatRunsOnKeepsTheChestsOfDaysAwayForOneReport()
    {
        using var game = new TestGame();
        game.Ask(Validate, Receipt(123, "a"));
        var gold = game.With(player => player.Wallet.Gold);
        game.Client.Link.disconnect();
        // Going day by day lets the running server see each date change while the player is away;
        // the gold must stay as it was until he logs in.
        for (var day = 0; day < 5; day++)
            game.Wait(TimeSpan.FromDays(1));
        Assert.Equal(gold, game.With(player => player.Wallet.Gold));

        game.LogInAgain();
        Assert.Equal(gold + 5 * 200, game.With(player => player.Wallet.Gold));
    }

    [Fact]
    public void ARenewalGrowsTheCharterAndALongBreakStartsItOver()
    {
        using var game = new TestGame();
        var plain = Benefits().Research;
        game.Ask(Validate, Receipt(52, "a"));
        Assert.Equal((plain + 5, true), Benefits());

        // A renewal 30 days after the purchase still continues the charter and raises the research
        // bonus from 5 to 6. The later one comes 31 + 10 = 41 days after the last payment and
        // begins at 5 again.
        RenewAfter(30, "b");
        var gold = game.With(player => player.Wallet.Gold);
        game.Ask(Collect, new { packId = "52" });
        Assert.Equal(gold + 225, game.With(player => player.Wallet.Gold));
        Assert.Equal((plain + 6, true), Benefits());

        game.Wait(TimeSpan.FromDays(31));
        // Bonus and builder end with the time alone, without a login or a request.
        Assert.Equal((plain, false), Benefits());
        RenewAfter(10, "c");
        Assert.Equal((plain + 5, true), Benefits());

        (int Research, bool) Benefits() =>
            game.With(player => (player.Bonus(BonusType.Research), player.Get<Builders>().Has(2, player.Now)));

        void RenewAfter(int days, string token)
        {
            game.Wait(TimeSpan.FromDays(days));
            game.LogInAgain();
            game.Ask(Validate, Receipt(52, token));
        }
    }

    /// <summary>
    /// The signature covers the exact text of purchaseData, so a change to that text needs a new
    /// seal. The product stands both inside and outside the sealed text, and a receipt where the
    /// two differ is refused. Without a buyer the payload is an empty string.
    /// </summary>
    internal static JsonObject Receipt(int packId, string purchaseToken, int? buyer = null)
    {
        var (productId, developerPayload) = (Pack.Get(packId).Product, $"{buyer}");
        var purchaseData = JsonSerializer.Serialize(
            new
            {
                productId,
                purchaseToken,
                developerPayload,
            }
        );
        return new JsonObject().Merge(
            new
            {
                purchaseData,
                signature = ReceiptSeal.Of(purchaseData),
                productId,
            }
        );
    }

    /// <summary>
    /// Null means that the pack is missing from the latest list. If no list was ever pushed,
    /// LastPush throws.
    /// </summary>
    private static JsonNode? Offer(TestGame game, int id) =>
        game.LastPush("onRefreshStorePacks").AsArray().FirstOrDefault(pack => (int)pack!["internalId"]! == id);

    /// <summary>
    /// Keeps those ids of both lists that are on offer and expects exactly the first list: a
    /// missing "on" pack and a present "off" pack both fail. Packs in neither list are ignored.
    /// </summary>
    private static void AssertOffers(TestGame game, int[] on, int[] off) =>
        Assert.Equal(on, on.Concat(off).Where(id => Offer(game, id) != null));

    private sealed class PurchaseCounter : Area
    {
        public List<int> Heard { get; } = [];

        public override void Register(Registry on) => on.Event<PackBought>((_, bought) => Heard.Add(bought.Pack.Id));
    }
}
