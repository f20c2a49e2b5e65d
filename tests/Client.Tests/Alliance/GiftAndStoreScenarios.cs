/*
 * Follows alliance gifts from their arrival to opening, expiry and clearing, and alliance points
 * from earning to spending in the store. Gifts come from another lord's purchase, the player's own
 * purchase, an event prize or directly from a helper, and the scenarios move time forward to see
 * which of them last. Server objects are changed to set points or VIP status, after which a Wait
 * lets the client catch up, except where a stale client is the point. Results are checked on the
 * screen, in the client's state and against the server.
 */
using Zund.LocalServer.Alliances;
using Zund.LocalServer.Events;
using Zund.LocalServer.Items;
using Zund.LocalServer.Store;

namespace Zund.Client.Tests.Alliances;

public class GiftAndStoreScenarios
{
    private static Game State => Game.Instance;

    [Scenario]
    public void HelpingAndAGiftEarnWhatTheStoreTakes()
    {
        using var game = Play.From(Saves.Midgame);
        game.Lord("Corwin").Does("askForHelp").Does("buyPack");
        game.Wait(1).OpenAlliance().Tap("AllianceMenuHelp").Tap("HelpAllButton").Wait(1).Escape();
        // The Midgame save starts with 25,000 alliance points, so helping has earned 100.
        Assert.Equal(25_100, State.AlliancePoints);

        var giftPoints = State.AllianceGiftPointsCurrent;
        game.Tap("AllianceMenuGifts").Tap("OpenAllianceGift").ShouldSound("Reward").Wait(1).ShouldShow("Gift Opened");
        Assert.NotEqual(giftPoints, State.AllianceGiftPointsCurrent);
        game.ShouldShow("Corwin bought").ShouldShow($"{State.AllianceGiftPointsCurrent:n0} / ");
        game.Tap("ClearAllianceGift").Wait(1).ShouldShow("NoAllianceGifts").Escape();

        // 2000 points cover two lots of food at 400 each, but the 1200 left over are too few for
        // the Kingdom Pass tried afterwards.
        game.Server.With(player => player.Get<Membership>().Points = 2000);
        game.Wait(1);
        var (points, gold, owned) = (State.AlliancePoints, State.GoldAmount, Owned());
        game.Tap("AllianceMenuStore").Tap("10,000 Food").Type("Amount", "");
        Assert.False(game.Find<Button>("Confirm").Interactable);
        game.Type("Amount", "2").Wait(1).Tap("Confirm").Wait(1);
        game.ShouldShow("You have received 10,000 Food x2").ShouldShow($"{points - 800:n0}");
        Assert.Equal((points - 800, gold, owned + 2), (State.AlliancePoints, State.GoldAmount, Owned()));
        game.Wait(4).Tap("Kingdom Pass").ShouldShow("ServerNotEnoughAlliancePoints").Escape().ShouldAgreeWithServer();

        // Counts item 12, the 10,000 Food that the store sells, in the server's inventory rather
        // than in the client's copy.
        int Owned() => game.Server.With(player => player.Get<Inventory>().Count(12));
    }

    [Scenario]
    public void AGiftThatExpiresLeavesTheBadgeAndStaysCleared()
    {
        using var game = Play.From(Saves.Midgame).WithAllianceGifts(1, 2);
        var badge = GameManager.Instance.uiScripts.uiAllianceGiftsNotify.Node.GetAllInChildren<Label>().First();
        Assert.Equal("2", badge.Text);
        // The first two gifts are 25 hours old at the end and have lapsed, while the third is only
        // 2 hours old. The badge must therefore fall to 1 and not to 0.
        game.Jump(TimeSpan.FromHours(23)).WithAllianceGifts(3).Jump(TimeSpan.FromHours(2)).Wait(2);
        Assert.Equal("1", badge.Text);

        game.OpenAlliance().Tap("AllianceMenuGifts").ShouldShow("EXPIRED").Tap("ClearAllianceGifts").Wait(1);
        game.Escape().Tap("AllianceMenuGifts").ShouldNotShow("EXPIRED").ShouldShow("Silver Gift");
    }

    [Scenario]
    public void ABoughtGiftWaitsForItsOwnerToJoinAndStaysWhenHeLeaves()
    {
        using var game = Play.From(Saves.NewPlayer).OpenStore("StoreTabGold");
        game.Tap("iron_gift")
            .Wait(1)
            .ShouldShow("AllianceGiftDescription")
            .Tap("$4.99")
            .Pay()
            .Wait(3)
            .Escape()
            .ShouldRecover();
        // Forty days without an alliance, far longer than an ordinary gift lasts, must not cost
        // the player the gift he paid for.
        game.Minimise(TimeSpan.FromDays(40)).LogIn().Wait(4).ShouldAgreeWithServer();
        Join();
        game.Tap("AllianceMenuGifts").ShouldShow("Iron Gift", "bought 1,200 Gold").Escape();
        game.Tap("LeaveAlliance").Tap("Ok").Wait(1);
        // Leaving takes the gift out of the client's list but does not destroy it: after two more
        // days and a new join it can still be opened.
        Assert.Empty(State.PlayerAllianceGifts);
        game.Minimise(TimeSpan.FromDays(2)).LogIn();

        Join();
        game.Tap("AllianceMenuGifts").Tap("OpenAllianceGift").Wait(1).ShouldShow("Gift Opened").ShouldAgreeWithServer();

        // The promotion and the gold notice do not have to appear at each join, so both are
        // handled only when shown. It ends with the alliance screen open, which the callers' next
        // taps need.
        void Join()
        {
            game.OpenAlliance();
            if (game.Shows("JoinPromoButton"))
                game.Tap("JoinPromoButton");
            game.Tap("AllianceJoinButton").Wait(1);
            if (game.Shows("Notice100Gold"))
                game.Tap("Ok");
            game.Wait(4).OpenAlliance();
        }
    }

    [Scenario]
    public void AnEventsGoldComesWhateverElseWaitsAndItsReportLeadsThere()
    {
        using var game = Play.From(Saves.Midgame).ComeBackAfter(3.4);
        // Sixty ordinary gifts arrive before the prize, so the prize has to be found among many
        // others. Announced must return an alliance event here, which makes the time reached by
        // ComeBackAfter important.
        game.Server.With(player =>
        {
            for (var count = 0; count < 60; count++)
                player.GiftAlliance(1);
            var rule = Calendar.Announced(EventKind.Alliance, player.Now)!.Rules[0];
            player.Score(rule.Deed, 10_000_000, rule.From);
        });
        game.ComeBackAfter(2)
            .OpenReports()
            .Tap("AllianceEventPrizeMessageTitleTop10")
            .ShouldShow("AllianceEventPrizeWhere");
        // Read after the report has been opened but before the gift is, so the 500 gold can only
        // come from opening the gift.
        var gold = State.GoldAmount;
        game.ShouldRecover()
            .OpenAlliance()
            .Tap("AllianceMenuGifts")
            .Tap("OpenAllianceGift", beside: "Event prize: 500 Gold");
        game.Wait(1).ShouldAgreeWithServer();
        Assert.Equal(gold + 500, State.GoldAmount);
    }

    [Scenario]
    public void AnOpenedGiftKeepsItsPlaceUntilThePageCloses()
    {
        using var game = Play.From(Saves.Midgame).WithAllianceGifts(1, 1, 2, 3);
        game.OpenAlliance().Tap("AllianceMenuGifts").Wait(1);
        var places = Places();
        game.Tap("OpenAllianceGift", beside: "Silver Gift")
            .Wait(2)
            .Tap("OpenAllianceGift", beside: "Bronze Gift")
            .Wait(2);
        // Both opened gifts stay where they were, so a player who is tapping down the list does
        // not hit a row that has moved under the pointer.
        Assert.Equal(places, Places());

        game.Escape().Tap("AllianceMenuGifts").Wait(1);
        Assert.True(game.Find("Iron Gift").Widget.ScreenRect.Y > game.Find("Silver Gift").Widget.ScreenRect.Y);

        // Lists the vertical position of each gift's row in the order of the client's gift list,
        // matched by ID. Single makes it fail if a gift has no row or more than one.
        List<float> Places() =>
            State.PlayerAllianceGifts.ConvertAll(gift =>
                GameManager
                    .Instance.uiScripts.uiAllianceGifts.Node.GetAllInChildren<UIAllianceGift>()
                    .Single(row => row.activeGift.ID == gift.ID)
                    .Node.Widget.ScreenRect.Y
            );
    }

    [Scenario]
    public void OpeningAllGiftsNeedsAnActiveVipOfItsLevel()
    {
        using var game = Play.From(Saves.Midgame).WithAllianceGifts(1, 1, 1, 2, 2, 3);
        game.Server.With(player => player.GiveAllianceGifts(AllianceGiftItem.EventGoldType, 500));
        // A VIP without an expiry date counts as inactive whatever its level, which lets level and
        // activity be tested apart.
        void SetVip(int level, bool isActive) =>
            game.Server.With(player =>
                player.Set(new Vip { Level = level, ExpireAt = isActive ? player.Now.AddDays(1) : null })
            );

        // Each condition is broken in turn: first an active VIP one level too low, which names the
        // level needed, then the right level but inactive, which offers activation. Neither may
        // send a request.
        SetVip(5, isActive: true);
        game.OpenAlliance()
            .Tap("AllianceMenuGifts")
            .ShouldShow("icon_lock")
            .Tap("OpenAllAllianceGifts")
            .ShouldSound("Tap")
            .ShouldShow("VIP Level 6")
            .Escape();
        SetVip(6, isActive: false);
        game.Wait(1).Tap("OpenAllAllianceGifts").Wait(1);
        Assert.True(GameManager.Instance.uiModals.activateVipModal.Node.Active);
        game.Escape();
        Assert.Empty(game.Sent("collectAllGifts"));

        SetVip(6, isActive: true);
        game.Wait(1)
            .ShouldNotShow("icon_lock")
            .Tap("OpenAllAllianceGifts")
            .ShouldSound("Reward")
            .Wait(1)
            .ShouldNotShow("OpenAllianceGift");
        game.WaitUntil(() => game.Shows("Gift Opened"), 15);
        // Six ordinary gifts and the event gold make seven, so the event prize is opened along
        // with the rest.
        Assert.Equal(7, State.PlayerAllianceGifts.Count(gift => gift.IsCollected));
        game.ShouldAgreeWithServer();
    }

    [Scenario]
    public void TheOlderBuyPanelKeepsItsAmountWithinThePoints()
    {
        using var game = Play.From(Saves.Midgame);
        game.Server.With(player => player.Get<Membership>().Points = 2100);
        game.OpenAlliance().Tap("AllianceMenuStore");
        var panel = Node.With<UIAllianceStoreBuyOverlay>().Hidden().In(GameManager.Instance.uiScripts.uiAllianceStore);
        panel.ShowBuyItemOverlay(State.Items.GetAllianceStoreItems().Single(item => item.Id == "12"));

        // The points vanish on the server without a Wait, so the panel still lets the purchase
        // through and has to show the server's refusal.
        game.Server.With(player => player.Get<Membership>().Points = 0);
        game.Tap("Confirm").Wait(1).ShouldShow("ActionNotCompleted").ShouldNotShow("You have received");
        game.Server.With(player => player.Get<Membership>().Points = 2100);

        // 2100 points buy five items at 400, so 99 is cut to 5. Two taps on minus leave 3, which
        // cost 1200.
        game.Wait(1).Type("Amount", "99").Press(Key.Enter).Tap("icon_minus").Tap("icon_minus").Tap("Confirm").Wait(1);
        Assert.Equal(2100 - 3 * 400, State.AlliancePoints);
        Assert.False(panel.Node.Active);
    }

    /// <summary>
    /// A unit is used only when the time is longer than one of it. Exactly 3600 seconds are still
    /// 60 minutes, 3601 become 1 hour, 86,400 stay 24 hours and 172,800 become 2 days.
    /// </summary>
    [Theory]
    [InlineData(3600, "60")]
    [InlineData(3601, "1")]
    [InlineData(86_400, "24")]
    [InlineData(172_800, "2")]
    public void ASpeedUpIsCountedInTheLargestUnitThatItExceeds(uint seconds, string shown) =>
        Assert.Equal(shown, UIAllianceStoreItem.FormatTimeDisplay(seconds));
}
