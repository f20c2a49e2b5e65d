/*
 * Walks a running game through its account screens: registration, sign-in, linked services,
 * friends, referrals and help. Each gallery method names the save it starts from and chains calls
 * on Play, taking named pictures on the way. A step relies on the window, login and links that the
 * steps before it left behind, so calls can't be reordered freely. Some older windows are opened
 * directly through the game manager instead of by taps.
 */
using Zund.LocalServer;
using Zund.LocalServer.Accounts;

namespace Zund.Harness;

[WithoutOpener(typeof(UIFAQOverlay))]
internal static class AccountsGallery
{
    private const string BothServices = "connected to both services";

    private static GameManager Manager => GameManager.Instance;

    [Gallery(Saves.Midgame)]
    public static void Email(Play game)
    {
        game.Picture("Hud").OpenMore("MoreMenuAccount").Picture("Unsecured").Tap("SecureAccount");
        // The same address is registered twice: a five letter password leaves the form to be
        // pictured, and a ten letter one leads on to Continue.
        game.Register("rowena@zund.example", "short").Picture("Register");
        game.Register("rowena@zund.example", "drawbridge").Picture("Registered").Tap("Continue");
        // Terms is a toggle: the first tap makes SignInButton run into the error, and the second
        // restores it for the steps that follow.
        game.LogOut().Picture("SignIn").Tap("Terms").Tap("SignInButton").Picture("TermsError").Tap("Terms");
        game.Tap("StartNewAccount").Picture("NewGame").Tap("Cancel");
        // A bare name is sent first, then the full address, to picture both outcomes of the same
        // form.
        game.Tap("ForgotPasswordButton").Type("SignInEmail", "rowena").Tap("ResetPasswordSend").Picture("Reset");
        game.Retype("SignInEmail", "rowena@zund.example").Tap("ResetPasswordSend").Picture("ResetSent");
    }

    [Gallery(Saves.NewPlayer)]
    public static void Banned(Play game)
    {
        var ban = new { bannedUntil = "2030-03-11T12:00:00.000Z", message = "Abusive language in the chat" };
        // Must be in place before InitGame, whose entry request is to receive the ban. Other
        // routes get null instead of a made-up reply.
        game.Server.Intercept = (route, _) => route.EndsWith(".entry") ? new Reply(1005, new { msg = ban }) : null;
        Manager.InitGame();
        game.Wait(2);
    }

    [Gallery(Saves.Midgame)]
    public static void Links(Play game)
    {
        game.Tolerate(BothServices).OpenMore("MoreMenuConnectivity").Picture("Unlinked");
        game.Tap("ConnectToFacebook").Picture("FacebookIntro").Tap("LinkAccountButton").Picture("Picker");
        // Links one identity to each service. The later steps depend on these being taken by this
        // first account.
        game.Tap("Alex Marsh").Wait(4).Connect("Google", "Robin Vale").Wait(4);
        game.OpenMore("MoreMenuConnectivity").Picture("Linked").Tap("GoogleAchievements").Picture("Achievements");
        game.Escape().Tap("GoogleLeaderboards").Picture("Rankings").Escape().Escape().Wait(1).Escape().Wait(1);
        // A fresh account now meets a service that the first account has linked, which brings up a
        // choice.
        game.StartNewAccount().Connect("Facebook", identity: null).Picture("Choice");
        game.Tap("SelectAccountFacebook")
            .Picture("Confirm")
            .Tap("SelectAccountBack")
            .Tap("Close", beside: "ConnectToFacebook");
        // Picks the Google identity already linked above, so the game offers to switch accounts
        // and then warns of what is lost.
        game.Wait(4).Tap("ConnectToGoogle").Picture("GoogleIntro").Tap("LinkAccountButton").Tap("Robin Vale");
        game.Picture("Switch").Tap("ConnectToGoogleSwitch").Picture("Lose").Tap("ConnectToGoogleLose").Wait(1).LogIn();
        game.Wait(4);
        // Opened directly, and with an identity not used before, so this time the link ends at
        // NewGame.
        UIModal.Instance.Show(Manager.uiModals.GooglePlayModal);
        game.Tap("LinkAccountButton").Tap("Sam Okoro").Picture("NewGame");
    }

    [Gallery(Saves.Midgame)]
    public static void Newer(Play game)
    {
        game.Tap("Header Profile").Tap("ProfileConnectivity").Picture("Connectivity");
        game.Tap("ConnectToGoogle").Picture("Google").Escape().Wait(1).Tap("ConnectToFacebook").Picture("Facebook");
        // Linking and securing both come before the profile is reopened, so the Account picture
        // shows their effect.
        game.Tap("LinkAccountButton").Tap("Robin Vale").Wait(4).SecureAccount("rowena@zund.example", "drawbridge");
        game.Tap("Header Profile").Tap("ProfileAccount").Picture("Account");
    }

    [Gallery(Saves.Midgame)]
    public static void Friends(Play game)
    {
        // Inviting before any link exists gives the Unlinked picture; the same entry is used again
        // once Facebook is connected.
        game.Tap("MoreButton").Picture("More").Tap("InviteFriends").Wait(1).Escape().Picture("Unlinked");
        game.Tap("ConnectToFacebook").Tap("LinkAccountButton").Tap("Alex Marsh").Wait(4);
        game.OpenMore("InviteFriends").Tap("Dev Anand").Picture("Invite").Tap("InviteSend").Picture("Dialog").Escape();

        // Builds the friends display by hand inside a dialog. Its rows come from the query's
        // reply, so the display is shown before List fills it.
        var friends = new PlayingFriendsDisplay(Ui.Column(Theme.SmallGap));
        game.Show(Theme.Dialog("InviteFriends", onClose: null, Ui.Scroll(friends.grid)));
        new GraphQuery().Get("me/friends?fields=id,name,picture", List);
        game.Picture("Playing");

        void List(JsonNode reply)
        {
            // Even rows get 0 and odd ones 5000 as time left, so that the picture holds both
            // states of a row.
            foreach (var (index, friend) in reply.GetValue("data").Children().Index())
                friends
                    .AddRow()
                    .Do(row => row.helpButton.Clicked.Add(row.preloaderButton.SetPreloader))
                    .Set(new FBUser(friend) { GoldReceivedTimeLeft = index % 2 * 5000 });
        }
    }

    [Gallery(Saves.Midgame)]
    public static void Referrals(Play game)
    {
        game.OpenMore("ReferAFriend").Type("FriendCode", "nobody").Tap("ReferralVerify").Wait(0.5).Picture();
        game.Tap("ReferralShare").Picture("Share").Escape().Tap("ReferralRewards").Picture("Rewards").Escape();
        game.Tap("ReferralsList").Picture("None").Escape();
        // The code is computed from a lord who exists on the server, in contrast to the made-up
        // one tried above.
        game.Retype("FriendCode", ReferralsArea.CodeOf(game.Lord("Aldric").Id)).Tap("ReferralVerify").Wait(1);
        // Another lord names this player as referrer, which gives the list an entry. The payload's
        // member takes its name from the ReferralCode property, so renaming that property changes
        // what is sent.
        game.Lord("Brenna").Asks("city.facebookHandler.setReferrer", new { Game.Instance.ReferralCode });
        // Starts the game again, so that it loads the referrals changed on the server.
        Manager.InitGame();
        game.LogIn().OpenMore("ReferAFriend").Picture("Referred").Tap("ReferralsList").Picture("List");
    }

    [Gallery(Saves.Midgame)]
    public static void Help(Play game)
    {
        game.OpenMore("MoreMenuSupport").Picture("Support").Tap("FaqReferralQuestion").Picture("Answer");
        game.Escape().Wait(1).Escape().OpenMore("MoreMenuAbout").Picture("About").Escape();
        game.Tap("MoreMenuRate").Picture("Rate").Tap("RateAppLater").Wait(1);
        // Sets the behaviour by hand between two visits to the same menu entry, so that the second
        // one shows the plain form.
        Game.Instance.RateAppBehaviour = Game.RateMyAppBehaviour.Default;
        game.OpenMore("MoreMenuRate").Picture("RatePlain").Tap("RateAppLater").Wait(1);
        Manager.uiScripts.uiMoreMenu.OpenWindow(Manager.uiScripts.uiMoreWindows.windows.support);
        game.Picture("OlderSupport");
        Manager.uiWindows.faqOverlay.Require<UIFAQOverlay>().ShowFAQ("Is it free?", "It is, my liege.");
        game.Wait(1).Picture("OlderAnswer");
    }
}
