/*
 * Plays through what connects a player with others: invitations, gifts, referral codes and
 * letters, and also the support page and the request for a rating. The scenarios act through the
 * screen where they can and then look at the requests in game.Sent, at the local server's own data
 * or at the addresses the browser was given. Some start the game over with InitGame and a new
 * log-in, to show that a result comes back from the server.
 */
using Zund.LocalServer.Accounts;

namespace Zund.Client.Tests.Accounts;

public class FriendsScenarios
{
    [Scenario]
    public void InvitedFriendsAreNotOfferedAgain()
    {
        using var game = Play.From(Saves.NewPlayer).Connect("Facebook").OpenMore("InviteFriends");
        // Everyone is marked at first, so InviteSelectAll clears the marks. The two taps that
        // follow mark Anne and Joanna alone, which gives 2 / 16. The search ignores case and
        // matches inside a name: "aNN" finds Joanna too.
        game.ShouldShow("Invite 16 / 16 Friends")
            .Tap("InviteSelectAll")
            .Type("Search", "aNN")
            .ShouldNotShow("Hugo Penn");
        game.Tap("Anne Thatcher").Tap("Joanna Reed").Type("Search", "zz").ShouldShow("InviteNoResults");

        // Cancelling the service's dialog must keep the marks and send no request; only the second
        // attempt goes through.
        game.Tap("InviteSend").Tap("Cancel").ShouldShow("Invite 2 / 16 Friends").Wait(3);
        Assert.Empty(game.Sent("logInviteRequest"));
        game.Tap("InviteSend").Tap("StandInSend").ShouldShow("InviteFriendSentTitle");

        GameManager.Instance.InitGame();
        // The two invited friends are gone from the list after a new log-in: 16 - 2 = 14.
        game.LogIn().OpenMore("InviteFriends").ShouldShow("Invite 14 / 14 Friends").ShouldNotShow("Joanna Reed");
        game.ShouldAgreeWithServer();
    }

    [Scenario]
    public void AFriendsRowCountsDownToHisNextGift()
    {
        var row = Node.With<UIFBFriendListing>();
        using var game = Play.From(Saves.NewPlayer).Show(row.Node);
        var allowed = 0;
        row.GiftAllowed += () => allowed++;

        row.Set(new FBUser { GoldReceivedTimeLeft = 3 });
        // The last three seconds run on after the button has appeared, so a row that raised
        // GiftAllowed repeatedly would be caught by the count of 1.
        game.Wait(1.5).ShouldShow("00:02").ShouldNotShow("FriendSendGold").Wait(1).ShouldShow("FriendSendGold").Wait(3);

        Assert.Equal(1, allowed);
    }

    [Scenario]
    public void AReferralCodeRewardsBothAndShowsInTheReferrersList()
    {
        using var game = Play.From(Saves.NewPlayer).OpenMore("ReferAFriend").Tap("icon_copy");
        // The gold is read before the code is used, as the base for the referrer's 200 at the end.
        // His own code is refused first.
        var (code, gold) = (Clipboard.Text, Game.Instance.GoldAmount);
        game.Type("FriendCode", code).Tap("ReferralVerify").ShouldShow("HimselfReferralError");
        game.Tap("ReferralsList").ShouldShow("earns you 200 Gold").Escape();

        // The guest is a second player in the same world. He types the code in lower case, and the
        // field must show it as it was issued.
        game.Join(Saves.NewPlayer)
            .Do(guest =>
                guest
                    .OpenMore("ReferAFriend")
                    .Type("FriendCode", code.ToLowerInvariant())
                    .ShouldShow(code)
                    .Tap("ReferralVerify")
                    .ShouldShow("ReferralIDVerified")
                    .ShouldSound("Reward", onceAgreed: true)
                    .ShouldAgreeWithServer()
            );

        game.Tap("ReferralsList").ShouldShow("Heir1003", "Castle Level: 1").ShouldAgreeWithServer();
        Assert.Equal(gold + 200, Game.Instance.GoldAmount);
        game.Tap("mail_icon", beside: "Heir1003").ShouldShow("Heir1003").Type("Subject", "Welcome");
        game.Type("Letter", "Well met.").Tap("MailSend").Wait(1);
        // The letter must go to the id that the server holds for this name, not merely show the
        // right name.
        Assert.Equal(
            game.OnServer(player => player.World.FindSummary("Heir1003")!.Id),
            game.Sent("startConversation").Single().Int("recipientId")
        );
        game.ShouldShow("Castle Level: 1");
    }

    [Scenario]
    public void TheSupportNamesALordsCodeAndWritesLetters()
    {
        using var game = Play.From(Saves.NewPlayer).OpenMore("MoreMenuSupport").Tap("ContactPaymentIssuesButton");
        // The body is percent-encoded: %20 is a space, %23 is # and %0A a line break. The player's
        // code has seven digits with a 1 in the middle.
        Assert.Matches(
            @"^mailto:support@zund.example\?subject=Payment%20Issues&body=.*Heir1001%20%23%23%23%20\d{3}1\d{3}%0A---%0A.*Model",
            game.Browser.Opened.Single()
        );

        var lord = game.OnServer(player => FriendsArea.PlayingFriends(player.World).First().Id);
        game.Tap("Where do I get a referral code?").ShouldShow(ReferralsArea.CodeOf(lord));
    }

    [Scenario]
    public void TheRatingIsAskedForFromTheSecondDayUntilItIsGiven()
    {
        using var game = Play.From(Saves.NewPlayer);
        var manager = GameManager.Instance;
        // On the first day no quest brings up the request, hence the return a day later.
        manager.OfferRatingForQuest(31);
        game.Wait(1).ShouldNotShow("RateAppLater").ComeBackAfter(days: 1);
        // Of these levels only 2 and 25 lead to a request; 1 and 7 pass without one. The event
        // prize asks the first time only, and once the rating is given, quest 1023 no longer asks.
        foreach (var level in (int[])[2, 1, 7, 25])
            PutOff(() => manager.OfferRatingForMonsterReport(level));
        PutOff(manager.OfferRatingForEventPrizeReport);
        PutOff(manager.OfferRatingForEventPrizeReport);
        manager.OfferRatingForQuest(711);
        game.Tap("RateAppRate").Wait(1);
        PutOff(() => manager.OfferRatingForQuest(1023));

        Assert.Equal(
            [
                "later ReadFirstMonsterLevel2",
                "later ReadFirstMonsterLevel25",
                "later ReadFirstEventPrize",
                "yes CastleLevel21",
            ],
            game.Sent("rateMyApp").Select(body => $"{body.Text("rated")} {body.Text("trigger")}")
        );
        Assert.Equal(ZundEnvironment.Instance.StorePageUrl, game.Browser.Opened.Single());
        manager.InitGame();
        game.LogIn().Tap("MoreButton").ShouldShow("MoreMenuSupport").ShouldNotShow("MoreMenuRate");

        // Puts the request off if the occasion brought one up, and otherwise does nothing. A
        // missing or surplus request therefore shows only in the list of sent triggers.
        void PutOff(Action occasion)
        {
            occasion();
            if (game.Wait(1).Shows("RateAppLater"))
                game.Tap("RateAppLater").Wait(1);
        }
    }
}
