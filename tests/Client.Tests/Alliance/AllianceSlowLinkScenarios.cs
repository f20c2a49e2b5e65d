/*
 * Repeats the alliance actions on a link that answers late and with a player who clicks again
 * while waiting. OnSlowLink or Server.Lags delays the replies, TapTwice and TapImpatiently supply
 * the extra clicks, and game.Sent then shows how many requests really left the client. Most
 * actions must leave only one, but donations are meant to count for each tap. Scenarios usually
 * close with ShouldAgreeWithServer, because a single request is not enough if the client's own
 * figures have drifted.
 */
using Zund.LocalServer.Alliances;
using static tovo.Alliances.AllianceResearchType;

namespace Zund.Client.Tests.Alliances;

public sealed class AllianceSlowLinkScenarios
{
    private static Game State => Game.Instance;

    [Scenario]
    public void AnUnansweredPurchaseTakesNoMoreClicks()
    {
        using var game = Play.From(Saves.Midgame).Resize(1600, 900);
        game.OpenAlliance().Tap("AllianceMenuStore").Tap("20% Attack Boost (12 Hours)");
        game.Server.Lags = true;
        // The replies are held back during all eight clicks, so the client has to refuse the
        // repeats by itself, without any answer to go by.
        game.TapImpatiently("Confirm", times: 8, apart: 1);
        game.Server.Lags = false;
        game.Wait(2).ShouldNotShow("Confirm").ShouldAgreeWithServer();
        Assert.Single(game.Sent("purchaseItem"));
    }

    [Scenario]
    public void WhoClicksOnAfterAPurchaseBuysNothingElse()
    {
        using var game = Play.From(Saves.Midgame).Resize(1600, 900);
        // With points to spare, a second purchase would not fail for lack of money, so the count
        // below tests the client's guard alone.
        game.Server.With(player => player.Get<Membership>().Points = 10_000);
        game.OpenAlliance().Tap("AllianceMenuStore").Tap("Peace Shield (8 Hours)").OnSlowLink(0.4);

        game.TapImpatiently("Confirm", apart: 1).Wait(3).ShouldShow("Confirm").ShouldAgreeWithServer();
        Assert.Single(game.Sent("purchaseItem"));
        // The guard is temporary: once the reply is in and Confirm is back, a deliberate tap buys
        // again and brings the count to two.
        game.Tap("Confirm").Wait(2);
        Assert.Equal(2, game.Sent("purchaseItem").Count);
    }

    [Scenario]
    public void JoiningLeavingAndFoundingEachHappenOnce()
    {
        using var game = Play.From(Saves.Midgame).WithoutAlliance().OnSlowLink();

        game.OpenAlliance().Type("AllianceSearchPlaceholder", "mill").TapTwice("icon_search").Wait(3);
        game.TapTwice("AllianceJoinButton").Wait(4).OpenAlliance();
        game.ShouldShow("<MIL>Merry Millers")
            .Tap("LeaveAlliance")
            .TapTwice("Ok")
            .Wait(6)
            .ShouldNotShow("Merry Millers");

        game.OpenAlliance().Tap("CreateAllianceTab").Type("AllianceNameFieldPlaceholder", "Iron Larks").Wait(3);
        game.Type("AllianceAcronymFieldPlaceholder", "LRK").Wait(3).TapTwice("CreateAllianceButton");
        game.ShouldShow("AllianceCreationSuccesful").ShouldRecover().ShouldAgreeWithServer();

        Assert.Equal(AllianceRanks.Leader, State.User.AllianceRank);
        // Each of these three was tapped twice above, so a count of two would mean that the second
        // tap got through.
        Assert.All(["allianceHandler.join", ".leave", "createAlliance"], route => Assert.Single(game.Sent(route)));
    }

    [Scenario]
    public void AnInvitationTakesNoClickThatWasMeantForWhatItCovers()
    {
        using var game = Play.From(Saves.Midgame).WithoutAlliance();
        // The first invitation serves only to learn where the button appears. It is closed again
        // before the pointer is moved there.
        var button = Invite().Find("AllianceJoinButton").Widget.ScreenRect.Center;
        // The pointer rests where the button will appear.
        game.Escape().Wheel(button, 0).Wait(1);

        // This tap lands on the exact spot of the button only a few frames after it appears, and
        // must not join. The later tap by name must.
        Invite().TapAt(button);
        Assert.Empty(game.Sent("allianceHandler.join"));
        game.Tap("AllianceJoinButton").Wait(1).ShouldAgreeWithServer();
        Assert.True(State.User.IsInAlliance);

        // It has just popped up, and nobody has read it yet.
        Play Invite()
        {
            game.Server.Push(
                "onAutoInviteAlliance",
                new
                {
                    leaderAvatarId = 100,
                    leaderName = "Maud",
                    allianceAcronym = "MIL",
                }
            );
            // Waits for the button to show and then lets seven frames pass, so the popup is on
            // screen but still very new when the caller taps.
            return game.WaitUntil(() => game.Shows("AllianceJoinButton")).Frames(7);
        }
    }

    [Scenario]
    public void AnApplicantIsAcceptedPromotedAndKickedOnce()
    {
        using var game = Play.From(Saves.Maxed).OnSlowLink();
        game.OpenAlliance().Tap("ManageAlliance").Tap("AllianceRecruitment").TapTwice("AllianceStatusJoin");
        game.Wait(3).Escape().Lord("Odile").Does("seekAlliance");

        game.Tap("AllianceSentInvites").Escape().Tap("AllianceApplicants").Wait(2).TapTwice("AllianceAcceptButton");
        game.Wait(4).Escape().Escape().Tap("Members").Tap("Manage", beside: "Odile").Tap("ManageMemberRank");
        game.Tap("AllianceRank3Name").TapTwice("RankChangeConfirm").Wait(4).Tap("Ok");
        game.Tap("Manage", beside: "Odile").Tap("Kick").TapTwice("Ok");
        // Over the loader, Escape leads nowhere.
        game.Escape().ShouldNotShow("CloseGameTitlePopUp").ShouldShow("KickSuccess");

        // Four double taps, one request each. The second rank change or kick would otherwise reach
        // the server after the first had already taken effect.
        Assert.All(
            ["setStatus", "allianceManagement", "setUserRank", "kick"],
            route => Assert.Single(game.Sent(route))
        );
        game.ShouldRecover().ShouldAgreeWithServer();
    }

    [Scenario]
    public void DonationsOutrunTheirRepliesAndAStartOutlastsALogIn()
    {
        using var game = Play.From(Saves.Midgame).WithAllianceRank(4).WithLordsResearch();
        // Only 100 points are missing from the second research, so the one donation to it further
        // down completes the level and lets it be started.
        game.WithAllianceResearch(ALLIANCE_HELP, 5).WithAllianceResearch(RESEARCH, 1, missing: 100).OnSlowLink();

        // Here both taps of each pair count, although the second comes before the first is
        // answered. The two resource donations give the 18/20 checked below.
        game.OpenAllianceResearch().Tap("Helping Hands").TapTwice("DonateResources").TapTwice("DonateGold");
        // Read without waiting for a reply, so the price on the button has to follow the client's
        // own count of the gold donations.
        Assert.Equal("15", game.Find("DonateGold").GetAllInChildren<Label>().Last().Text);
        game.Escape();
        game.Wait(3).Tap("Shared Learning").ShouldShow("Donate: 18/20").Tap("DonateResources").Wait(3);
        game.TapTwice("AllianceResearchStart");
        Assert.Single(game.Sent("startResearch"));
        // Logs in afresh right after the start was sent. The research must come back from the
        // server as under way, at level 2.
        GameManager.Instance.InitGame();

        game.ShouldRecover().ShouldAgreeWithServer().OpenAllianceResearch().ShouldShow("Shared Learning Level 2");
        // Three resource donations from 20 chances leave 17; the two paid in gold use none.
        Assert.Equal(17, State.DonationChances);
    }

    [Scenario]
    public void HelpAGiftAndAPurchaseCountOnce()
    {
        using var game = Play.From(Saves.Midgame).WithAllianceGifts(1, 2);
        game.Lord("Corwin").Does("askForHelp");
        game.Wait(1).OnSlowLink().OpenAlliance().Tap("AllianceMenuHelp").TapTwice("HelpAllButton").Escape();

        game.Tap("AllianceMenuGifts").TapTwice("OpenAllianceGift").Wait(6).Escape().Tap("AllianceMenuStore");
        // Read only now because helping earns alliance points too. Taken earlier, the difference
        // would mix that gain with the 400 points the food costs.
        var points = State.AlliancePoints;
        game.Tap("10,000 Food").TapTwice("Confirm").Wait(3);

        Assert.Equal((points - 400, 1), (State.AlliancePoints, State.AvailableAllianceGifts));
        Assert.All(["helpAll", "collectGift", "purchaseItem"], route => Assert.Single(game.Sent(route)));
        game.ShouldRecover().ShouldAgreeWithServer();
    }

    [Scenario]
    public void AnEmbassyIsCheckedBeforeTroopsLeaveAndEmptiedOnce()
    {
        using var game = Play.From(Saves.Midgame).AwaitFrom("Corwin", "reinforce").OnSlowLink();
        game.OpenAlliance().Tap("AllianceMenuReinforce").Tap("SendReinforcements", beside: "Corwin");
        // Checked straight after the tap, with no Wait: the way to the troops must be closed from
        // the first moment.
        Assert.False(game.Find<Button>("ReinforceChooseTroops").Interactable);
        game.Escape().Tap("SendReinforcements", beside: "Brenna").Tap("ReinforceChooseTroops").SendMarch(100).Wait(3);
        Assert.Single(GameManager.Instance.PlayerMarchesInfo);

        game.ShouldRecover().OpenDetails(BuildingsTypes.EMBASSY).Tap("SendReinforcementsHome").TapTwice("Ok");

        game.ShouldShow("EmbassyNoReinforcements").ShouldAgreeWithServer();
        Assert.Single(game.Sent("releaseReinforcements"));
    }
}
