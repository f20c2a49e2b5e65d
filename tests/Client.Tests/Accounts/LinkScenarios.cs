/*
 * Plays through linking a kingdom to a Facebook or Google identity: identities that are taken,
 * links that are abandoned or undone, and moves between kingdoms. A scenario starts a game from a
 * save through Play and drives it with chained taps on captions or node names. It then compares
 * what the screen shows, what AccountManager and the game singletons hold, and which requests
 * reached the local server. Where the server must fail or give a prepared answer, Intercept
 * returns a Reply, and null leaves the request to the server itself.
 */
using Zund.LocalServer;

namespace Zund.Client.Tests.Accounts;

public class LinkScenarios
{
    /// <summary>
    /// Evaluated on each use, so an assertion made after a change of kingdom sees the current user
    /// and not one captured earlier.
    /// </summary>
    private static User Me => Game.Instance.User;
    private static GameManager Manager => GameManager.Instance;

    /// <summary>
    /// Rowena's kingdom holds the Facebook identity when a new account asks for it.
    /// SelectAccountFacebook leads back to Rowena, SelectAccountMobile keeps the newer kingdom, and
    /// in both cases Facebook must end up linked.
    /// </summary>
    [Scenarios]
    [InlineData("SelectAccountFacebook", true)]
    [InlineData("SelectAccountMobile", false)]
    public void ATakenFacebookIdentityLetsThePlayerChoose(string choice, bool returnsToFirst)
    {
        using var game = Play.From(Saves.Midgame).Connect("Facebook").ShouldShow("SuccesfulConnectedFacebook");
        game.StartNewAccount().ShouldRecover().Connect("Facebook", identity: null).ShouldShow("Rowena");

        // Left half-way, nothing is linked, and the question comes back after the next log-in.
        game.Tap(choice).Escape().Wait(1);
        Assert.False(AccountManager.IsLoggedIn());
        Manager.InitGame();
        // Here the player confirms without choosing again. The two rows still expect different
        // kingdoms, so the choice tapped before Escape has to survive the new log-in.
        game.LogIn().Tap("SelectAccountConfirm").Wait(1).LogIn().ShouldRecover().ShouldAgreeWithServer();

        Assert.Equal((returnsToFirst, true), (Me.Name == "Rowena", AccountManager.IsFbAuthentificated));
        var id = Me.Id;
        FBcanvas.SetWindowLocationHref("https://host.example/zund");
        // Signing in with the identity after a log-out must reach the kingdom that the choice
        // settled on, which the id proves. Last picks the entry request of this newest log-in, the
        // one that must carry the location set above.
        game.LogOut().Tap("ServiceFacebook").Tap("Alex Marsh").Wait(1).LogIn();
        Assert.Equal(id, Me.Id);
        Assert.Equal("https://host.example/zund", game.Sent("entryHandler.entry").Last().Text("windowLocationHref"));
    }

    [Scenarios]
    [InlineData("Facebook", "ServiceFacebook", "SelectAccountDescription")]
    [InlineData("Google", "ServiceGooglePlay", "ConnectToGoogleSwitch")]
    public void AQuestionLeftOpenDoesNotFollowThePlayerToAnotherKingdom(string service, string signIn, string question)
    {
        using var game = Play.From(Saves.Midgame).Connect(service).StartNewAccount();
        game.Connect(service, service == "Google" ? "Alex Marsh" : null).ShouldShow(question).ShouldRecover();
        game.OpenMore("MoreMenuAccount").Tap("SignInOtherAccount").Tap("Ok").Tap(signIn);
        // The sign-in may go straight on or first ask which identity to use, so the name is tapped
        // only if the picker is on the screen.
        if (game.Wait(1).Shows("StandInPickTitle"))
            game.Tap("Alex Marsh").Wait(1);
        game.LogIn().Wait(1).ShouldNotShow(question).ShouldRecover().ShouldAgreeWithServer();
        Assert.Equal(("Rowena", true), (Me.Name, AccountManager.IsLoggedIn()));
    }

    /// <summary>
    /// Closing the link windows while both services are linked must change nothing, whereas
    /// cancelling after an identity has been picked must undo the sign-in to the service as well.
    /// </summary>
    [Scenario]
    public void OnlyAnAbandonedLinkSignsOut()
    {
        using var game = Play.From(Saves.NewPlayer).Tolerate("both services").Connect("Facebook").Connect("Google");
        // The cast gives the collection expression a type, without which foreach could not iterate
        // over it.
        foreach (var modal in (Node[])[Manager.uiModals.facebookModal, Manager.uiModals.GooglePlayModal])
        {
            UIModal.Instance.Show(modal);
            game.Tap("Close").Wait(1);
        }
        Assert.True(AccountManager.IsFbAuthentificated && AccountManager.IsGPAuthentificated);
        Assert.Equal(("Alex Marsh", true), (Game.Instance.FBUserName, Manager.isSocialAuthenticated));
        game.ShouldNotShow("HudLink").StartNewAccount().Wait(6);

        game.Tap("HudLink").Tap("LinkAccountButton").Tap("Alex Marsh").Tap("Cancel");

        game.ShouldShow("GooglePlayFailToConnectfulInfo1");
        // Because of the "or", this demands that both are false: neither the service's session nor
        // a linked account may remain after Cancel.
        Assert.False(Manager.isSocialAuthenticated || AccountManager.IsLoggedIn());
    }

    [Scenario]
    public void AGrownKingdomIsNoLongerInvitedToLink()
    {
        using var game = Play.From(Saves.Midgame).ShouldShow("HudLink");
        // The level is written straight to the tile, so StateChanged is fired by hand to let the
        // screen react to it.
        GameManager.buildingTiles[0].Level = 15;
        GameManager.StateChanged.Fire();
        game.Wait(1).ShouldNotShow("HudLink");
    }

    [Scenarios]
    [InlineData("Facebook", "DisconnectFacebook")]
    [InlineData("Google", "DisconnectGooglePlay")]
    public void UnlinkingGoesThroughTheServer(string service, string button)
    {
        using var game = Play.From(Saves.NewPlayer).Connect(service).Wait(3);
        // A 500 for the disconnect route alone makes the unlinking fail while the rest of the game
        // goes on talking to the server.
        game.Server.Intercept = (route, _) => route.EndsWith("disconnect") ? new Reply(500) : null;
        game.OpenMore("MoreMenuConnectivity").Tap(button).ShouldShow("PleaseTryAgainLater").Wait(3);
        Assert.True(AccountManager.IsLoggedIn());

        game.Server.Intercept = null;
        // The button is tapped again without reopening the menu, so the refused attempt must have
        // left the page open and the button working.
        game.Tap(button).ShouldShow("account disconnected", "ConnectTo" + service).ShouldAgreeWithServer();

        Assert.Equal((false, null), (AccountManager.IsLoggedIn(), Game.Instance.FBUserName));
    }

    [Scenario]
    public void AGamesLinkSurvivesLogInsAndRestartsAndCatchesUpWithAchievements()
    {
        using var game = Play.From(Saves.Midgame);
        // Supplies two completed quests, 31 and 32, for the achievements to catch up with once the
        // link is made.
        game.Server.Intercept = (route, _) =>
            route.EndsWith("getCompletedQuests")
                ? new Reply(200, new { msg = new { quests = new[] { new { id = 31 }, new { id = 32 } } } })
                : null;
        game.Tap("Header Profile").Tap("ProfileConnectivity").Tap("ConnectToGoogle").Tap("LinkAccountButton");
        game.Tap("Robin Vale").Wait(1).ShouldNotShow("GoogleConnectDescription");
        PhoneServices.Current.Games.LoadAchievements(unlocked =>
            Assert.Equal(["bigger-castle", "increase-your-power", "experienced-hero"], unlocked.Select(one => one.Id))
        );
        Assert.Equal(AccountManager.GooglePlayUserId, game.Sent("logGooglePlayServices").Single().Text("googlePlayId"));

        // The link is checked after a new log-in in the running game, after a relaunch, and after
        // a log-out followed by signing in with the same identity.
        Manager.InitGame();
        game.LogIn();
        Assert.True(AccountManager.IsGPAuthentificated);
        game.Relaunch(again =>
        {
            again.LogIn().Wait(1);
            Assert.True(Manager.isSocialAuthenticated);

            again.LogOut().Tap("ServiceGooglePlay").Tap("Robin Vale").Wait(1).LogIn();
            Assert.Equal(("Rowena", true), (Me.Name, AccountManager.IsGPAuthentificated));
            Assert.False(Preferences.Has("signOutGooglePlayConnect"));
        });
    }

    [Scenario]
    public void SwitchingAwayFromAnUnsecuredKingdomWarnsFirst()
    {
        using var game = Play.From(Saves.Midgame).Connect("Google").StartNewAccount().Connect("Google");

        game.ShouldShow("belongs to Rowena").Tap("ConnectToGoogleSwitch").ShouldShow("ConnectToGoogleLoseDescription");
        // Choosing to switch must bring up the warning first. Nothing may be sent until the player
        // accepts the loss of the newer kingdom.
        Assert.Empty(game.Sent("switchAccount"));
        game.Tap("ConnectToGoogleLose").Wait(1).LogIn().ShouldRecover();
        Assert.Equal(("Rowena", true), (Me.Name, AccountManager.IsGPAuthentificated));

        game.OpenMore("MoreMenuConnectivity").Tap("SignOutGooglePlay").ShouldRecover();
        game.OpenMore("MoreMenuAccount").ShouldShow("Logout").ShouldRecover();

        game.OpenMore("MoreMenuConnectivity").Tap("ConnectToGoogle").Tap("LinkAccountButton");
        game.Tap("Sam Okoro").Tap("ConnectToGoogleNewGame").Wait(1).LogIn().ShouldAgreeWithServer();
        // Sam Okoro has no kingdom yet, so ConnectToGoogleNewGame starts one. A castle of level 1
        // tells it from Rowena's.
        Assert.Equal((1, true), (Game.Instance.GetBuildingLevel(BuildingsTypes.CASTLE), AccountManager.IsLoggedIn()));
    }

    [Scenario]
    public void AForcedSignInThatIsDeclinedIsNotRepeated()
    {
        const string forced = """{ "forceGooglePlaySignIn": true, "connectivityPriority": 1 }""";
        // Escape has to be used up by the identity picker. If it also reached the game below, the
        // question about closing the game would appear.
        using var game = Play.From(Saves.NewPlayer).LoadConfig(forced).ShouldShow("StandInPickTitle").Escape();
        game.Wait(1).ShouldNotShow("CloseGameTitlePopUp");

        game.Relaunch(again =>
        {
            // The same configuration is loaded again after the relaunch, so the refusal must have
            // been remembered across it.
            again.LogIn().LoadConfig(forced).Wait(1).ShouldNotShow("StandInPickTitle");
            AccountManager.AnnounceLinks();
            // The terms start out accepted. One tap withdraws the consent, and the link must then
            // be refused.
            again.Tap("HudLink").Tap("Terms").Tap("LinkAccountButton").ShouldShow("Please accept", "fb_icon_round");
        });
    }

    [Scenario]
    public void AQuestionOfTheOlderContactPageTakesItsWindowAway()
    {
        using var game = Play.From(Saves.NewPlayer);
        var scripts = Manager.uiScripts;
        scripts.uiMoreMenu.OpenWindow(scripts.uiMoreWindows.windows.support);

        // Tapping a question must both open the FAQ modal and remove the contact page, so that a
        // single Close leads back to the game.
        game.Tap("referral code").ShouldShow(Constants.MODAL_FAQ).ShouldNotShow("ContactPageSubtitle");
        game.Tap("Close").ShouldRecover();
    }
}
