/*
 * Drives in-app purchases from the store screens or GameManager through to billing and the local
 * server, then checks the gold, the requests sent and the receipts left over. A scenario loads a
 * save, opens a payment, sets how the server will behave, and then pays, because the behaviour
 * must be in place before the validation request goes out. Interrupted purchases go on to a
 * relaunch, a new log-in or a new account, where the unfinished payment has to be settled once.
 * The client is reached through static instances, so balances and player ids needed later are
 * copied to locals first.
 */
using Zund.LocalServer;

namespace Zund.Client.Tests.Store;

public class PurchaseScenarios
{
    /// <summary>
    /// Read afresh at each use, so after a relaunch or an account change it gives the balance of
    /// the current Game.Instance. Keep a copy to compare with an earlier balance.
    /// </summary>
    private static uint Gold => Game.Instance.GoldAmount;
    private static DesktopBilling Billing => (DesktopBilling)PhoneServices.Current.Billing;

    [Scenario]
    public void AGoldPackIsBoughtAndACancelledOfferStaysOnSale()
    {
        using var game = Play.From(Saves.NewPlayer);
        var gold = Gold;
        game.OpenStore("StoreTabGold").Tap("$4.99").ShouldShow("no money is charged", "Purse of Gold").Pay();
        game.ShouldShow("Purchase Complete");
        Assert.Equal(gold + 1200, Gold);
        // Single() also fails when a second validation was sent, so this checks the count as well
        // as the price.
        Assert.Equal("4.99", game.Sent("validateTransaction").Single().Text("price"));
        Assert.Contains("zund_gold_2", game.Reports);
        Assert.Contains("\"af_revenue\":\"4.99\"", game.Reports);

        game.Tap("StoreTabFeatured").Wait(3).Tap("$4.99").Wait(2);
        // An offer leaves the sale while its payment is open. Cancelling has to put it back, or
        // the next tap on the same price would find nothing.
        Assert.False(Play.Pack(101).IsAvailable);
        game.Tap("Cancel").ShouldShow("PurchaseNotCompletedAppStoreFault").Wait(4);
        game.Tap("$4.99").Escape().Wait(1).ShouldNotShow("BillingBuy").ShouldShow("Founder's Hoard");
        Assert.Contains("PURCHASE_FAILED", game.Reports);
        // Neither the cancelled nor the escaped payment may move the balance, so it still holds
        // just the 1200 from the gold pack.
        Assert.Equal(gold + 1200, Gold);

        game.Tap("$4.99").Pay().Wait(2).ShouldShow("Royal Coronation", "$19.99").ShouldAgreeWithServer();
    }

    [Scenario]
    public void ASecondPurchaseWhileOneRunsChangesNothing()
    {
        using var game = Play.From(Saves.NewPlayer);
        // The three calls follow each other without a frame between them, so the second and third
        // meet a transaction in progress. Pack 101 staying available shows that its purchase was
        // turned away before the pack was taken off sale.
        GameManager.Instance.BuyPackage(Play.Pack(1));
        GameManager.Instance.BuyPackage(Play.Pack(101));
        GameManager.Instance.BuyProductWithId("zund_charter");
        Assert.True(Play.Pack(101).IsAvailable);
        // Going to the background for two seconds must not lose the open payment: Pay still
        // completes the first purchase, and no further payment window follows from the other two.
        game.Minimise(TimeSpan.FromSeconds(2)).Pay().ShouldNotShow("BillingBuy");
        Assert.Equal("zund_gold_1", game.Sent("validateTransaction").Single().Text("productId"));
        Assert.Single(game.Sent("entry"));

        // A product that billing does not list must fail with a message and also release the
        // transaction flag, because a flag left set would block later purchases.
        GameManager.Instance.BuyProductWithId("unlisted");
        game.Wait(3).ShouldShow("Purchase Not Completed");
        Assert.False(IAPStoreManager.Instance.IsTransactionInProgress);
    }

    /// <summary>
    /// With false the game is killed right after paying; with true it is killed once the server has
    /// the request but its reply is still held back. Both must end with 200 more gold, not 0 or
    /// 400.
    /// </summary>
    [Scenarios]
    [InlineData(false)]
    [InlineData(true)]
    public void AKillBetweenPayingAndTheReplyCreditsOnce(bool reachedServer)
    {
        using var game = Play.From(Saves.NewPlayer);
        var expected = Gold + 200;
        GameManager.Instance.BuyPackage(Play.Pack(1));
        // The lag is switched on before paying, so the reply cannot arrive ahead of the relaunch.
        game.Server.Lags = true;
        Billing.Pay();
        if (reachedServer)
            game.WaitUntil(() => game.Sent("validateTransaction").Count == 1);

        game.Relaunch(again =>
        {
            again.LogIn().Wait(1);
            Assert.Single(again.Sent("validateTransaction"));
            Assert.Equal(expected, Gold);
            // A product that keeps its receipt would count as undelivered and could be credited
            // again, so none may remain.
            Assert.DoesNotContain(Billing.Products, product => product.HasReceipt);
        });
    }

    [Scenarios]
    [InlineData(false)]
    [InlineData(true)]
    public void ACutLinkCreditsOnceAtTheNextLogIn(bool reachedServer)
    {
        using var game = Play.From(Saves.NewPlayer);
        var expected = Gold + 200;
        GameManager.Instance.BuyPackage(Play.Pack(1));
        game.Server.Lags = true;
        // With false the request finds no server at all; with true it can reach the server, and
        // the restart cuts off the delayed reply.
        if (!reachedServer)
            game.Server.Stop();
        Billing.Pay();
        // The frames give the client time to send before the restart. The lag ends after the
        // restart, so that the old reply does not slip through first.
        game.Frames(3).Server.Restart();
        game.Server.Lags = false;
        game.Frames(3);
        GameManager.Instance.ReInitGame();

        // A cut link is not a refusal, so no failure may be shown. The purchase stays open and is
        // reported complete after the log-in.
        game.ShouldNotShow("PurchaseNotCompletedSubTitle").LogIn().Wait(1).ShouldShow("PurchaseCompletedMessage");
        game.ShouldAgreeWithServer();
        Assert.Equal(expected, Gold);
        Assert.False(IAPStoreManager.Instance.IsTransactionInProgress);
        Assert.DoesNotContain(Billing.Products, product => product.HasReceipt);
    }

    [Scenario]
    public void WhatOneKingdomPaidForIsNotCreditedToAnother()
    {
        using var game = Play.From(Saves.NewPlayer);
        // Both values are taken before the account changes, since PlayerId and Gold then belong to
        // the new kingdom.
        var (buyer, expected) = (game.PlayerId, Gold + 200);
        // Validation fails with a 500, while null lets other routes reach the server as usual. The
        // payment is thus made but not yet credited.
        game.Server.Intercept = (route, _) => route.EndsWith("validateTransaction") ? new Reply(500) : null;
        game.BuyPack(1);
        game.Server.Intercept = null;

        game.StartNewAccount().Wait(2).ShouldAgreeWithServer();
        // The first request is the failed one, the second is the retry made from the new account.
        Assert.Equal(2, game.Sent("validateTransaction").Count);
        Assert.NotEqual(buyer, game.PlayerId);
        // The buyer is no longer the player in the client, so his balance is read from the
        // server's world.
        Assert.Equal(expected, game.Server.InWorld(world => world.GetPlayer(buyer).Wallet.Gold));
        Assert.DoesNotContain(Billing.Products, product => product.HasReceipt);
    }

    [Scenario]
    public void WhoHoldsTheCharterInAnotherKingdomIsToldAndLedToHisSubscriptions()
    {
        using var game = Play.From(Saves.NewPlayer).BuyPack(52);
        game.StartNewAccount().Wait(2);
        GameManager.Instance.BuyPackage(Play.Pack(52));
        game.Wait(1)
            .ShouldShow("PurchaseHeldElsewhere")
            .Tap("SubscriptionManage")
            .ShouldShow("BillingCancelSubscription");
        game.Tap("Close").ShouldRecover();
        // Being turned away must not take the charter off sale in this kingdom.
        Assert.True(Play.Pack(52).IsAvailable);
    }

    [Scenario]
    public void ARefusedValidationIsNoSuccessAndIsNotPaidForTwice()
    {
        using var game = Play.From(Saves.NewPlayer);
        var expected = Gold + 2000;
        // The refusal comes with status 200, so the client has to find the error in the body and
        // cannot go by the status.
        var refusal = new { msg = new { details = new[] { new { packId = 101, errorMessage = "Try later" } } } };
        game.Server.Intercept = (route, _) => route.EndsWith("validateTransaction") ? new Reply(200, refusal) : null;
        game.BuyPack(101).ShouldShow("PurchaseNotCompletedMessage");
        Assert.True(Play.Pack(101).IsAvailable);

        game.Server.Intercept = null;
        GameManager.Instance.BuyPackage(Play.Pack(101));
        // The second attempt settles the payment already made, so no payment window opens and the
        // 2000 gold arrives.
        game.Frames().ShouldNotShow("BillingBuy").WaitUntil(() => Gold == expected);
        // Validation may be sent several times, but with the same purchaseData, which proves that
        // there was one payment.
        Assert.Single(game.Sent("validateTransaction").DistinctBy(body => body.Text("purchaseData")));
    }

    [Scenario]
    public void TheCharterRenewsUntilItIsCancelled()
    {
        using var game = Play.From(Saves.NewPlayer);
        Assert.Equal((true, false, false), Status());
        game.BuyPack(52);
        Assert.True(Game.Instance.Perks.IsPerkAvailable("secondBuilder"));
        MobileStore.Instance.ManageSubscriptions();
        game.Tap("BillingCancelSubscription");
        // Cancelling stops the renewal but not the running term, so the charter is still active.
        Assert.Equal((true, true, false), Status());
        game.Tap("BillingResume").Tap("Close");
        Assert.Equal((true, true, true), Status());

        // The first 31 days pass with renewal on, which raises the streak to 1. The charter is
        // then cancelled, and after another 31 days the perk and the active state are gone, while
        // WasSubscribedBefore stays true.
        game.Relaunch(
            again =>
            {
                again.LogIn().Wait(1);
                Assert.Equal(1, Game.Instance.PlayerSubscriptions[52].Streak);
                MobileStore.Instance.ManageSubscriptions();
                again.Tap("BillingCancelSubscription").Tap("Close").Minimise(TimeSpan.FromDays(31)).LogIn().Wait(1);
                Assert.False(Game.Instance.Perks.IsPerkAvailable("secondBuilder"));
                Assert.Equal((true, false, false), Status());
                Assert.True(Play.Pack(52).WasSubscribedBefore);
            },
            after: TimeSpan.FromDays(31)
        );
    }

    [Scenario]
    public void ARightToLeftPriceKeepsItsSeparators()
    {
        Assert.Equal("4,99 €", IAPStoreManager.DisplayPrice("4,99 €"));
        Localization.Language = "ar";
        // In Arabic the currency moves in front of the amount, while the digits and their
        // separators keep their order. The full stops inside the currency in the next case must
        // not be taken for part of the number.
        Assert.Equal("€ 1.004,99", IAPStoreManager.DisplayPrice("1.004,99 €"));
        Assert.Equal("ر.س. 12.99", IAPStoreManager.DisplayPrice("12.99 ر.س."));
    }

    /// <summary>
    /// Returns ready, active and renewing, in that order. The callback has to run before the call
    /// returns, otherwise the result would be three times false.
    /// </summary>
    private static (bool, bool, bool) Status()
    {
        (bool, bool, bool) status = default;
        MobileStore.Instance.PreviouslyPurchasedAutoRenewableSubscription(
            "zund_charter",
            (ready, active, renewing) => status = (ready, active, renewing)
        );
        return status;
    }
}
