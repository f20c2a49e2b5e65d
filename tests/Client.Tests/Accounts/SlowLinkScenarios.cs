/*
 * Repeats the account, profile and settings paths with a slow link, double taps and early exits.
 * After waiting for the answers, the scenarios check that the client has recovered and agrees with
 * the server, and many also count the requests sent. A count of one shows that the second tap was
 * ignored, and the recovery shows that a late answer did no harm to a screen the player had
 * already left.
 */
using Zund.LocalServer;
using Zund.LocalServer.Accounts;

namespace Zund.Client.Tests.Accounts;

/// <summary>The ways through the account screens, taken impatiently on a bad line.</summary>
public class SlowLinkScenarios
{
    private const string Address = "rowena@zund.example";
    private const string Password = "drawbridge";

    private static User Me => Game.Instance.User;

    [Scenario]
    public void SecuringLeavingAndReturningHappenOnceAndLeaveNoPasswordBehind()
    {
        using var game = Play.From(Saves.Midgame).OnSlowLink();
        // Register presses the button itself, so the extra tap is the impatient second one. The
        // count of one register request below depends on its being ignored.
        game.OpenMore("MoreMenuAccount").Tap("SecureAccount").Register(Address, Password).Tap("RegisterButton");
        game.Tap("Close").Wait(3).ShouldRecover().ShouldAgreeWithServer();

        game.OpenMore("MoreMenuAccount").Tap("Logout").TapTwice("Ok").Escape().Wait(3).ShouldShow("SignInTitle");
        game.Retype("SignInEmail", Address).Retype("SignInPassword", "portcullis").TapTwice("SignInButton");
        game.Wait(8).ShouldShow("InvalidLoginCredentials");
        game.Retype("SignInPassword", Password).TapTwice("SignInButton").Wait(12).ShouldRecover();

        game.ShouldAgreeWithServer();
        Assert.Equal(("Rowena", 1, 1), (Me.Name, game.Sent("register").Count, game.Sent("logOut").Count));
        // Searches the files in the data folder, apart from the .lock files, for the password in
        // readable form.
        Assert.All(
            Directory
                .GetFiles(game.DataFolder, "*", SearchOption.AllDirectories)
                .Where(file => !file.EndsWith(".lock")),
            file => Assert.DoesNotContain(Password, File.ReadAllText(file))
        );
    }

    [Scenario]
    public void ATakenIdentityIsChosenOnce()
    {
        using var game = Play.From(Saves.Midgame).Connect("Facebook").OnSlowLink();
        game.OpenMore("MoreMenuAccount").Tap("SignInOtherAccount").TapTwice("Ok").Tap("StartNewAccount");
        game.TapTwice("Ok").Wait(12).ShouldRecover();
        game.OpenMore("MoreMenuConnectivity").Tap("ConnectToFacebook").TapTwice("LinkAccountButton").Escape().Wait(3);
        game.Tap("SelectAccountFacebook").TapTwice("SelectAccountConfirm").Escape().Wait(15);

        game.ShouldNotShow("SelectAccountConfirm").ShouldRecover().ShouldAgreeWithServer();
        Assert.Equal(("Rowena", 1), (Me.Name, game.Sent("selectAccount").Count));
        // Of the entry requests sent, exactly one may ask for a new account, although Ok was
        // tapped twice.
        Assert.Single(game.Sent("entry"), entry => entry.Has("startNewAccount"));
    }

    [Scenario]
    public void TheNewerScreenCanBeLeftWhileTheLinkIsOnItsWay()
    {
        using var game = Play.From(Saves.Midgame).Connect("Facebook").StartNewAccount().OnSlowLink();
        game.Tap("Header Profile").Tap("ProfileConnectivity").Tap("ConnectToFacebook").Tap("LinkAccountButton");
        // Half a second is short enough for the Facebook link to be still on its way. That
        // identity belongs to Rowena's kingdom, so leaving the screen must end with it unlinked
        // here.
        game.Wait(0.5).Escape().Wait(3).ShouldRecover().ShouldAgreeWithServer();
        game.Tap("Header Profile").Tap("ProfileConnectivity").Tap("ConnectToGoogle").Tap("LinkAccountButton");
        game.TapTwice("Robin Vale").Escape().Wait(5).ShouldRecover().ShouldAgreeWithServer();
        // Robin Vale is free, so this link must be completed even though the player left before
        // the answer came.
        Assert.Equal((false, true), (AccountManager.IsFbAuthentificated, AccountManager.IsGPAuthentificated));
    }

    [Scenarios]
    [InlineData("SelectAccountFacebook")]
    [InlineData("SelectAccountMobile")]
    public void AChoiceWhoseReplyIsLostStillHolds(string choice)
    {
        using var game = Play.From(Saves.Midgame).Connect("Facebook").StartNewAccount();
        game.Connect("Facebook", identity: null).Tap(choice).Server.Lags = true;
        game.Tap("SelectAccountConfirm");
        // Starts the log-in again while the answer to the confirmation is held back, so the client
        // never gets to act on it. The server must have kept the choice, and the question must not
        // return.
        GameManager.Instance.InitGame();
        game.Server.Lags = false;
        game.LogIn().Wait(1).ShouldNotShow("SelectAccountConfirm").ShouldRecover().ShouldAgreeWithServer();
        Assert.True(AccountManager.IsFbAuthentificated);
    }

    [Scenario]
    public void TheProfileFollowsChangesThatWereNotWaitedFor()
    {
        using var game = Play.From(Saves.Midgame).OnSlowLink();
        var gold = Game.Instance.GoldAmount;
        game.Tap("Header Profile").Tap("Change Avatar").TapTwice("Avatar 105").Escape().Wait(3);
        game.ShouldRecover()
            .Tap("Header Profile")
            .Tap("Change Flag")
            .Tap("Albania")
            .TapTwice("ChangeFlagApply")
            .Wait(3);
        game.ShouldRecover().Tap("Header Profile").Tap("Change Name").Retype("New Name", "Maud").TapTwice("Change");
        game.Escape().Wait(3).ShouldRecover().ShouldAgreeWithServer();
        game.Tap("Header Profile").ShouldShow("Maud", "avatar_105", "AL");
        // The avatar, the flag and the name together send a single useItem and cost no gold, so
        // the double taps must not be charged.
        Assert.Equal((gold, 1), (Game.Instance.GoldAmount, game.Sent("useItem").Count));
    }

    [Scenario]
    public void RefusedChangesLeaveTheProfileAsItWas()
    {
        using var game = Play.From(Saves.Midgame).OnSlowLink();
        // Fails the routes that contain "cityHandler", which the avatar and flag changes go
        // through. The old flag, GB, must be shown again afterwards.
        game.Server.Intercept = (route, _) => route.Contains("cityHandler") ? new Reply(500) : null;
        game.Tap("Header Profile").Tap("Change Avatar").Tap("Avatar 105").Wait(2).ShouldShow("PleaseTryAgainLater");
        game.Wait(5).Escape().Tap("Change Flag").Tap("Albania").Tap("ChangeFlagApply").Wait(2);
        game.ShouldShow("error_icon", "GB").ShouldNotShow("avatar_105").ShouldAgreeWithServer();
    }

    [Scenario]
    public void ASettingOutlastsTheLogInThatALanguageStarts()
    {
        using var game = Play.From(Saves.Midgame).OnSlowLink();
        // The player leaves the page at once and soon changes the language, which logs in again.
        // The setting must not be lost between the two.
        game.Tap("Header Profile").Tap("ProfileNotifications").Tap("Switch", beside: "PushTitle14").Escape();
        game.Tap("ProfileOptions").Tap("Music Switch").Tap("Change Language").TapTwice("Deutsch").Wait(12);
        game.ShouldRecover();
        // One entry from the start and one from the change of language. The second tap on the
        // language must not cause a third.
        Assert.Equal((2, false), (game.Sent("entry").Count, SoundManager.Instance.IsGameMusicOn));
        Assert.Equal(14u, Game.Instance.PushSettings.Single(item => item.Value == PushSettingsItem.Off).ItemId);
    }

    [Scenario]
    public void ABlockClosesNoOtherWindowThanItsMenu()
    {
        using var game = Play.From(Saves.Midgame).HearFrom("Aldric", "Yield").OpenChat().Tap("KingdomUppercase");
        game.OnSlowLink().Tap("Sender", beside: "Yield").Tap("UserMenuBlock").TapTwice("Ok").Escape().Wait(6);
        // The portrait is tapped without reopening the chat, so neither the second Ok nor the late
        // answer may have closed that window.
        game.Tap("Sender", beside: "BlockedUserMessage").ShouldShow("UserMenuUnblock").ShouldAgreeWithServer();
        Assert.Single(game.Sent("blockUser"));
    }

    [Scenario]
    public void ACodeIsEnteredOnce()
    {
        using var game = Play.From(Saves.NewPlayer).OnSlowLink();
        var (code, gold) = (ReferralsArea.CodeOf(game.Lord("Aldric").Id), Game.Instance.GoldAmount);
        game.OpenMore("ReferAFriend").Type("FriendCode", code).TapTwice("ReferralVerify").Tap("ReferralsList");
        game.Escape().Wait(4).ShouldRecover().ShouldAgreeWithServer();
        // The reward of 200 gold must arrive once, although the button was tapped twice and the
        // player turned to the list before the answer came.
        Assert.Equal((gold + 200, 1), (Game.Instance.GoldAmount, game.Sent("setReferrer").Count));
    }
}
