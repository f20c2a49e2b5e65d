/*
 * Checks the store's free gifts: daily rewards, rewarded videos, the secret gift, coupons and
 * friends' gold. The scenarios start from a saved game, act through taps and simulated time, and
 * compare item counts or gold with values read beforehand. Several carry the clock past the day's
 * end, some while playing and others while minimised, because the reward series and the gifts
 * depend on it. Refused requests and a stopped server show that a reward is announced or kept only
 * as the server agrees.
 */
using Zund.LocalServer;

namespace Zund.Client.Tests.Store;

public class GiftScenarios
{
    private static long Owned(string id) => Game.Instance.Items.GetItemsNoOwned(id);

    [Scenario]
    public void AVideoDoublesTheDailyRewardOnlyWhenWatchedToTheEnd()
    {
        using var game = Play.From(Saves.NewPlayer);
        var before = Owned("12");
        // Escape after two seconds breaks the video off. The six seconds that follow give a
        // wrongly sent collection time to appear before the check for none.
        game.OpenStore("StoreTabDailyDeals").Tap("DailyRewardDouble").Wait(2).Escape().Wait(6);
        Assert.Empty(game.Sent("collectDailyBonus"));

        game.Tap("DailyRewardDouble").WatchVideo();
        // Two of item 12 instead of the single one that a plain collection brings.
        Assert.Equal((before + 2, false), (Owned("12"), Game.Instance.isDailyBonusAvailable));

        // One day away continues the series to day 2. The two days away below skip a day, so the
        // count falls back to 1.
        game.Escape().Minimise(TimeSpan.FromDays(1)).LogIn();
        Assert.Equal((2, true), (Game.Instance.CurrentDayInARow, Game.Instance.isDailyBonusAvailable));
        game.Minimise(TimeSpan.FromDays(2)).LogIn();
        Assert.Equal(1, Game.Instance.CurrentDayInARow);
    }

    [Scenario]
    public void WhoPlaysOverMidnightIsThereOnBothDays()
    {
        using var game = Play.From(Saves.NewPlayer);
        var points = Game.Instance.VipState.Value!.Points;
        // Other scenarios here meet the day's end about 12 hours after a save begins, so 13 hours
        // passes it with an hour to spare and without a new login.
        game.OpenStore("StoreTabDailyDeals").Tap("Collect").Wait(6).Escape().Wait(TimeSpan.FromHours(13));
        Assert.Equal((2, true), (Game.Instance.CurrentDayInARow, Game.Instance.isDailyBonusAvailable));
        Assert.True(Game.Instance.VipState.Value!.Points > points);

        // The second day's reward is item 103, where the first day's was item 12, so another count
        // has to be watched.
        var before = Owned("103");
        game.OpenStore("StoreTabDailyDeals").Tap("Collect").Wait(6);
        Assert.Equal((before + 1, false), (Owned("103"), Game.Instance.isDailyBonusAvailable));
        game.Escape().Minimise(TimeSpan.FromDays(1)).LogIn();
        Assert.Equal(3, Game.Instance.CurrentDayInARow);
    }

    [Scenario]
    public void TheHudCountsTheStoresGiftsAsTheyComeAndGo()
    {
        // Two gifts wait at first, the daily reward and the chest of the bought pack 51, and the
        // badge loses one for each that is collected.
        using var game = Play.From(Saves.NewPlayer).Wait(2).BuyPack(51).Wait(4);
        var dot = WindowGameOverlay.Instance.GoldButton.Node.GetAllInChildren<CounterBadge>().Single();
        Assert.Equal("2", dot.Label.Text);
        game.Tap("HudSubscription").Tap("PackCollect").Wait(4);
        Assert.Equal("1", dot.Label.Text);

        game.OpenStore("StoreTabDailyDeals").Tap("Collect").Wait(6).Escape().Wait(2);
        // Asks only that the count has left 1. Which text the badge keeps when nothing waits is
        // left open.
        Assert.NotEqual("1", dot.Label.Text);
        game.Wait(TimeSpan.FromHours(13));
        Assert.Equal("2", dot.Label.Text);
    }

    [Scenario]
    public void AVideoShortensATimerEvenIfTheLinkBreaksMeanwhile()
    {
        using var game = Play.From(Saves.Midgame);
        game.TapBuilding(BuildingsTypes.UNIVERSITY).Tap("RingUpgrade").Tap("Upgrade").Wait(1).TapGround();
        // The upgrade's timer appears only some time after the tap, and reading TimeLeft before
        // that would meet a null.
        game.WaitUntil(() => Game.Instance.BuildingTimers[1] != null);
        var before = Game.Instance.BuildingTimers[1]!.TimeLeft;
        game.Tap("Help").Tap("SpeedUp").Tap("WatchAdButton");
        // Stopped before the video and restarted after it, so the reward falls due while the link
        // is down and must survive the recovery.
        game.Server.Stop();
        game.WatchVideo().Server.Restart();

        game.ShouldRecover().Wait(3).ShouldAgreeWithServer();
        // At least a tenth must be gone, with room for the time that passes meanwhile: a timer of
        // 1,000 seconds must end between 850 and 900.
        Assert.InRange(Game.Instance.BuildingTimers[1]!.TimeLeft, before * 0.85, before * 0.9);
        Assert.False(VideoAdHandler.CanShowVideoAd());
    }

    [Scenario]
    public void ASecondVideoIsNotOfferedRightAfterTheFirst()
    {
        using var game = Play.From(Saves.Midgame);
        game.StartUpgrade(BuildingsTypes.UNIVERSITY);

        game.Tap("Help").Tap("SpeedUp").Tap("WatchAdButton").WatchVideo().Wait(1);
        game.ShouldShow("Free Speedup").ShouldNotShow("WatchAdButton");
    }

    [Scenario]
    public void TheSecretGiftIsAnnouncedOnlyWhenItIsGiven()
    {
        using var game = Play.From(Saves.NewPlayer).Wait(125);
        // Read before collecting, so that both counts concern the same item even if the window
        // goes on to another gift.
        var id = GameManager.Instance.uiScripts.uiSecretGift.RewardItem!.Id;
        var before = Owned(id);
        // Only the collection is refused; null lets other requests go on to the server. The window
        // must then show the failure and not the confirmation.
        game.Server.Intercept = (route, _) => route.EndsWith("collectSecretGift") ? new Reply(500) : null;
        game.UnfoldOffers()
            .Tap("Secret Gift")
            .Tap("Collect Button")
            .ShouldShow("ActionNotCompleted")
            .ShouldNotShow("CollectSecretGiftConfirmation");

        game.Server.Intercept = null;
        game.UnfoldOffers()
            .Tap("Secret Gift")
            .Tap("Collect Button")
            .ShouldSound("Reward")
            .Wait(5)
            .ShouldAgreeWithServer();
        Assert.Equal(before + 1, Owned(id));
        // A new countdown starts with the collection. After the five seconds waited above, one
        // that began at 300 stands near 295.
        Assert.InRange(GameManager.Instance.uiScripts.uiSecretGift.TimeLeft, 280, 300);
    }

    [Scenario]
    public void ACouponIsGoodOnce()
    {
        using var game = Play.From(Saves.NewPlayer).OpenMore("MoreMenuCoupons");
        var gold = Game.Instance.GoldAmount;
        game.Type("CouponPlaceholder", "longlivezund").Tap("CouponRedeem").ShouldShow("CouponRewardsReceived");
        game.ShouldSound("Reward", onceAgreed: true);
        // The same code in capitals, so its use must be remembered regardless of case. The gold
        // below therefore rises by 300 once, not by 600.
        game.Type("CouponPlaceholder", "LONGLIVEZUND").Tap("CouponRedeem").ShouldShow("CouponError");
        Assert.Equal(gold + 300, Game.Instance.GoldAmount);
        game.Type("CouponPlaceholder", "FULLGRANARY").Tap("CouponRedeem").Wait(1).ShouldShow("10,000 Food");
        // This coupon gives food alone, and a reward of zero gold must not be listed.
        game.ShouldNotShow("0 Gold");
    }

    [Scenario]
    public void FriendsGoldIsCollectedAndReturned()
    {
        using var game = Play.From(Saves.Maxed).ReceiveFriendGold(2);
        var gold = Game.Instance.GoldAmount;
        game.UnfoldOffers();
        // The order matters. At the limit the entry must be hidden, and at 0 it must be back,
        // which leaves it there for the taps after the loop.
        foreach (var collected in (int[])[(int)Game.Instance.GoldCollectLimit, 0])
        {
            Game.Instance.FBGoldCollectedCount = collected;
            // The count was set directly, so the change is announced by hand to make the offers
            // look at it again.
            GameManager.StateChanged.Fire();
            Assert.Equal(collected == 0, game.Wait(2).Shows("Friend Gold"));
        }
        game.UnfoldOffers()
            .Tap("Friend Gold")
            .Tap("FriendGoldCollectAll")
            .ShouldSound("Reward")
            .Tap("FriendGoldGiftAll")
            .ShouldShow("FriendGoldInviteInfo");
        game.Escape().ShouldNotShow("Friend Gold");
        // Two gifts of 10 gold each. Sending gold back must not change the player's own balance.
        Assert.Equal(gold + 20, Game.Instance.GoldAmount);

        game.Wait(TimeSpan.FromHours(1)).ShouldShow("Friend Gold");
        Assert.Equal(18, GameManager.Instance.fbGoldReceived.Count);
    }

    [Scenario]
    public void FriendsGoldIsForNewcomersToo()
    {
        using var game = Play.From(Saves.NewPlayer).ReceiveFriendGold(1).UnfoldOffers();
        var gold = Game.Instance.GoldAmount;
        game.Wait(1).Tap("Friend Gold").Tap("FriendGoldCollectAll").Wait(1);
        Assert.Equal(gold + 10, Game.Instance.GoldAmount);
    }

    [Scenario]
    public void MidnightListsFriendsGoldOnlyOnceAndBringsTheRewardThatWaited()
    {
        // 11.9 hours is 11 hours 54 minutes, so the ten minutes waited with the window open end
        // about four minutes into the new day.
        using var game = Play.From(Saves.Maxed).Wait(TimeSpan.FromHours(11.9)).ReceiveFriendGold(2);
        var before = Owned("12");
        game.UnfoldOffers().Tap("Friend Gold").Wait(TimeSpan.FromMinutes(10));
        // One line for each of the two gifts. A list filled again at midnight without being
        // emptied would show four.
        Assert.Equal(2, game.Texts.Count(text => text.EndsWith("sent you gold")));
        game.Tap("FriendGoldCollectAll")
            .Wait(2)
            .Escape()
            .OpenReports()
            .Tap("DailyRewardTitle")
            .ShouldShow("10,000 Food");
        // The plain reward of one item arrives with its report, though Collect was never tapped.
        Assert.Equal(before + 1, Owned("12"));
    }

    [Scenario]
    public void FriendsGoldExpiresBeforeThePlayersEyes()
    {
        using var game = Play.From(Saves.Maxed).Connect("Facebook").ShouldRecover();
        // A gift lasts 24 hours, and this one was sent 23 hours 59 minutes 48 seconds ago, which
        // leaves 12 seconds to watch it run out.
        var sentOn = new DateTimeOffset(Clock.UtcNow).AddHours(-24).AddSeconds(12);
        game.Push(
            "onFbGoldReceived",
            new
            {
                fbSenderId = $"{game.Lord("Brenna").Id}",
                fbName = "Brenna",
                sentOn,
            }
        );

        game.UnfoldOffers().Tap("Friend Gold").ShouldShow("Expires in: 00:").Wait(12).ShouldShow("EXPIRED");
        // The expired gift is still listed, but with nothing left to collect the button must be
        // disabled.
        Assert.False(game.Find<Button>("FriendGoldCollectAll").Interactable);
        game.Escape().ShouldNotShow("Friend Gold");
    }

    [Scenario]
    public void ALikeDoublesTheDailyRewardWhenTheSeriesIsNextShown()
    {
        using var game = Play.From(Saves.NewPlayer);
        var before = Owned("12");
        GameManager.shouldShowFacebookLike = true;
        GameManager.Instance.ShowDailyRewardModal();
        // Liking opens the page and closes the reward without crediting it. The item count must
        // still be the old one.
        game.Tap("DailyRewardLike").Escape().Wait(1).ShouldNotShow("DailyRewardTitle");
        Assert.Equal((ZundEnvironment.Instance.SocialPageUrl, before), (game.Browser.Opened.Single(), Owned("12")));

        GameManager.Instance.ShowDailyRewardModal();
        game.ShouldShow("DailyRewardLike", "x2").Wait(4).ShouldNotShow("DailyRewardTitle");
        // The second showing pays double and removes the stored mark, so the same like cannot
        // double another reward.
        Assert.Equal((before + 2, false), (Owned("12"), Preferences.Has("dailyRewardLike")));
    }
}
