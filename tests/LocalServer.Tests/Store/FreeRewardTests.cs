/*
 * Checks the gifts a player gets without paying: the daily reward, the secret gift, video rewards,
 * coupons and gold for friends. A test starts its own server on a fake clock, sends requests
 * through TestGame and then compares what the player owns, or the term of a refusal. Time passes
 * only through Wait. LogInAgain opens a new connection to the same running server, so a claim that
 * still counts afterwards is remembered by the server and not by the link.
 */
using Zund.LocalServer.Accounts;
using Zund.LocalServer.Items;
using Zund.LocalServer.Store;

namespace Zund.LocalServer.Tests;

public class FreeRewardTests
{
    private const string Daily = "city.cityHandler.collectDailyBonus";
    private const string Secret = "city.cityHandler.collectSecretGift";
    private const string Video = "city.cityHandler.rewardVideoAdd";
    private const string Coupon = "city.couponsHandler.validate";

    [Fact]
    public void TheDailyRewardIsGivenOnceADayAndALikeDoublesItOnlyOnce()
    {
        using var game = new TestGame();

        Assert.Equal(2, Collect(day: 0));
        game.LogInAgain();
        Assert.Equal("ServerAlreadyCollected", game.Refused(Daily, new { videoAd = true }));
        game.Wait(TimeSpan.FromDays(1));
        game.LogInAgain();
        Assert.Equal(1, Collect(day: 1));

        // Counts the difference, so the stock a new player starts with does not matter. The like
        // is sent on both days and gives 2 pieces on day 0 but 1 on day 1.
        int Collect(int day)
        {
            var before = Owned(game, GiftTable.Instance.Daily[day]);
            game.Ask(Daily, new { facebookLike = true });
            return Owned(game, GiftTable.Instance.Daily[day]) - before;
        }
    }

    /// <summary>
    /// The clock starts on 4 March at 12:00. Row one logs in on the 5th at 23:48 and again on the
    /// 7th at 00:12: the 6th is missed, but the streak grows to 3. Row three logs in on the 5th at
    /// 10:00, stays until 23:54 and returns on the 7th at 00:06, so the time spent online counts
    /// too. The last row is away from the 5th at 12:00 until the 7th at 01:00 and starts over at 1.
    /// </summary>
    [Theory]
    [InlineData(11.8, 0, 24.4, 2)]
    [InlineData(-11.8, 0, 47.5, 2)]
    [InlineData(-2, 13.9, 24.2, 2)]
    [InlineData(0, 0, 37, 1)]
    public void AStreakOutlivesANightThatMissesADateAndAnOldGiftIsBrought(
        double first,
        double stay,
        double later,
        int days
    )
    {
        using var game = new TestGame();
        game.Ask(Daily);
        game.Wait(TimeSpan.FromHours(24 + first));
        game.LogInAgain();
        var (streak, gift) = (Days(), GiftTable.Instance.Daily[1]);
        var before = Owned(game, gift);
        game.Wait(TimeSpan.FromHours(stay));
        game.Client.Link.disconnect();

        game.Wait(TimeSpan.FromHours(later));
        game.LogInAgain();
        Assert.Equal((2, days == 1 ? 1 : streak + 1), (streak, Days()));
        // The second day's gift was never asked for; the next login brings it with a report, even
        // when the streak is lost.
        Assert.Equal(before + 1, Owned(game, gift));
        Assert.Equal("DailyRewardTitle", (string?)game.LastPush("onNewReport")["report"]!["details"]!["title"]);

        int Days() => game.With(player => player.Get<DailyRewardArea.Streak>().Days);
    }

    [Fact]
    public void TheSecretGiftStaysLockedUntilItsTime()
    {
        using var game = new TestGame();

        Assert.Equal("ServerGiftStillClosed", game.Refused(Secret));
        game.Wait(TimeSpan.FromMinutes(2));
        game.LogInAgain();
        Assert.Equal(300, (int)game.Ask(Secret)["secretGift"]!["timeLeft"]!);
        Assert.Equal("ServerGiftStillClosed", game.Refused(Secret));
    }

    [Fact]
    public void AVideoNeedsARunningTimerOfItsKindAndAPause()
    {
        using var game = new TestGame(Seed.Maxed);
        object[] wrong =
        [
            new { },
            new { speedUpType = "" },
            new { speedUpType = "vip" },
            new { speedUpType = "research" },
        ];

        // A handler that throws answers "ServerFault", so any other term shows that the body was
        // turned down on purpose.
        Assert.All(wrong, body => Assert.NotEqual("ServerFault", game.Refused(Video, body)));
        Assert.Null(game.With(player => player.Find<VideosArea.Viewing>()?.LastView));
        // One second short of ten minutes is still too soon.
        game.With(player => player.Get<VideosArea.Viewing>().LastView = player.Now.AddSeconds(-599));
        Assert.Equal("ServerVideoTooSoon", game.Refused(Video, new { speedUpType = "research" }));
    }

    [Fact]
    public void ACouponIsGoodOnceForEachPlayer()
    {
        using var game = new TestGame();
        // Spaces and lower case are accepted, and the code then counts as used when it comes back
        // in capitals.
        game.Ask(Coupon, new { code = " fullgranary " });
        object[] wrong =
        [
            new { },
            new { code = "" },
            new { code = new string('A', 5000) },
            new { code = "FULLGRANARY" },
        ];

        Assert.All(wrong, body => Assert.NotEqual("ServerFault", game.Refused(Coupon, body)));
        game.Connect().LogIn("guest").Ask(Coupon, new { code = "FULLGRANARY" });
    }

    [Fact]
    public void GoldGoesOnlyToFriendsOnceADayAndIsCollectedOnlyWhenThereIsSome()
    {
        const string send = "city.facebookHandler.sendGold";
        using var game = new TestGame(Seed.Maxed);
        var friend = game.With(player => $"{FriendsArea.PlayingFriends(player.World).First().Id}");

        game.Refused(send, new { fbUsers = (string[])[friend] });
        game.Ask("city.facebookHandler.connect", new { facebookUserId = "a", facebookAccessToken = "token" });
        // The sender's own id is 1. The list that mixes a friend with a stranger must fail as a
        // whole, or the good request to the same friend below would be refused as the second of
        // the day.
        string[][] wrong =
        [
            ["x"],
            ["1"],
            [friend, "999999"],
            [friend, friend],
        ];
        Assert.All(wrong, fbUsers => Assert.NotEqual("ServerFault", game.Refused(send, new { fbUsers })));
        game.Ask(send, new { fbUsers = (string[])[] });
        game.Ask(send, new { fbUsers = (string[])[friend] });
        game.Refused(send, new { fbUsers = (string[])[friend] });
        game.Refused("city.facebookHandler.collectGoldReceived");
    }

    private static int Owned(TestGame game, int itemId) => game.With(player => player.Get<Inventory>().Count(itemId));
}
