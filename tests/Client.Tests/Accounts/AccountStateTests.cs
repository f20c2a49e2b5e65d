/*
 * Checks state that belongs to an account: what a reset wipes, what operations without a screen of
 * their own do, how push settings are read and when an achievement is reported. The scenarios
 * start a game from the new player's save, drive it by taps, server pushes or direct calls to
 * GameManager, and then compare Game.Instance, the screen or a phone service with what is
 * expected.
 */
namespace Zund.Client.Tests.Accounts;

public class AccountStateTests
{
    [Scenario]
    public void AnotherAccountInheritsNothing()
    {
        using var game = Play.From(Saves.NewPlayer)
            .LoadPlayer(
                """
                { "fbUserId": "", "accountEmail": "a@b.c", "referralCode": "R1", "facebookInvites": ["f1"], "facebookInviteTokens": ["t1"] }
                """
            );
        // This reference is kept across ResetData, so the reset has to empty this very object;
        // replacing it would leave the old lists visible here. The counts of 1 beforehand show
        // that the later zeros come from the reset.
        var state = Game.Instance;
        Assert.Equal(
            (true, 1, 1),
            (AccountManager.IsFbAuthentificated, state.FacebookInvites.Count, state.FacebookInvitedTokens.Count)
        );

        GameManager.Instance.ResetData();

        Assert.Equal(
            (false, "", 0, 0),
            (
                AccountManager.IsLoggedIn(),
                state.ReferralCode,
                state.FacebookInvites.Count,
                state.FacebookInvitedTokens.Count
            )
        );
    }

    [Scenario]
    public void TheOperationsThatNoScreenStartsWork()
    {
        using var game = Play.From(Saves.NewPlayer).Tolerate("FAILED GOOGLE QUEST");
        var (manager, quest) = (GameManager.Instance, GooglePlayServicesManager.Quests.MonstersKilled100);
        // The failure comes first on purpose: after a 500 no reward may show, and the same quest
        // must still be claimable when the server answers 200.
        foreach (var code in (int[])[500, 200])
        {
            game.Server.Intercept = (route, _) => route.Contains("googleQuests") ? new LocalServer.Reply(code) : null;
            manager.StartGoogleQuest(quest, GooglePlayServicesManager.Events.MonsterKilled, default, default, 100);
            manager.ClaimGoogleQuestReward(quest);
            Assert.Equal(code == 200, game.Wait(1).Shows("You have collected"));
        }

        manager.OnRatePopUpClose(GameManager.NativeRating.Declined);
        Assert.False(GameManager.shouldShowRateMyApp);

        game.ShouldRecover();
        // The first check asks for a side; once that is skipped, a second check must not ask
        // again.
        manager.CheckUserSide();
        game.Tap("SelectSideSkip").Wait(1);
        manager.CheckUserSide();
        game.Wait(1).ShouldNotShow("SelectSideSkip");

        manager.CheckFBInitStatus();
        game.Tap("Robin Vale").Wait(1);
        Assert.Equal("Robin Vale", Game.Instance.FBUserName);

        game.SecureAccount("a@b.cd", "drawbridge");
        // Logging out of the account has to end the social network's log-in too.
        AccountManager.LogOutOfAccount();
        game.Wait(1).ShouldNotShow("SignInTitle");
        Assert.False(PhoneServices.Current.Social.IsLoggedIn);
    }

    [Scenario]
    public void PushSettingsAreOnUnlessTheServerSaysOtherwise()
    {
        using var game = Play.From(Saves.NewPlayer);
        GameManager.Instance.LoadInitData(
            JsonNode.Parse(
                """{ "device": { "pushNotificationSettings": { "9": "off", "42": "quiet", "99": "off" } } }"""
            )!
        );
        var settings = Game.Instance.PushSettings;

        // Three settings are sent but only two items differ from On: 9 stays off, 42 turns from
        // "quiet" into textOnly, and 99 does not appear among them.
        Assert.Equal(17, settings.Length);
        Assert.Equal(
            [(1u, 9u, "off"), (4u, 42u, "textOnly")],
            settings
                .Where(item => item.Value != PushSettingsItem.On)
                .Select(item => (item.CategoryId, item.ItemId, item.GetStringValue()))
        );
    }

    [Scenario]
    public void AnAchievementIsReportedOnlyWhenSignedIn()
    {
        using var game = Play.From(Saves.NewPlayer);
        var service = PhoneServices.Current.Games;
        IEnumerable<string> unlocked = [];

        // This power comes before the sign-in, so it must not be reported, not even afterwards.
        // With 999 the list is still empty, and 1000 is the first value that counts.
        game.Push("onRefreshPower", """{ "power": 5000 }""");
        service.SignIn(_ => { });
        game.Tap("Alex Marsh").Push("onRefreshPower", """{ "power": 999 }""");
        Assert.Empty(Unlocked());

        game.Push("onRefreshPower", """{ "power": 1000 }""").Push("onRefreshCounters", """{ "troopsKilled": 1234 }""");
        Assert.Equal(["increase-your-power"], Unlocked());
        game.OpenMore("GoogleLeaderboards").ShouldShow("1,234");

        IEnumerable<string> Unlocked()
        {
            // The completion runs on a later frame, so the frames must pass before the variable is
            // read.
            service.LoadAchievements(all => unlocked = all.Select(one => one.Id));
            game.Frames(2);
            return unlocked;
        }
    }
}
