/*
 * Follows membership of an alliance from search, application and founding to promotion, handover,
 * kick and leaving. Steps are mostly taps in the client, while other lords act on the server
 * through game.Lord. Results are read from the screen, from the User singleton, from the lords'
 * summaries and from the requests recorded by game.Sent. Refusals are produced by
 * Server.Intercept, which answers in the server's place, or by the Throne area, which objects to
 * leaving. Row finds a member's line in the open list, so a list has to be on screen when it is
 * called.
 */
using Zund.LocalServer;
using Zund.LocalServer.Alliances;
using Zund.LocalServer.Wonders;
using Reply = Zund.LocalServer.Reply;

namespace Zund.Client.Tests.Alliances;

public sealed class MembershipScenarios
{
    /// <summary>
    /// Fields are found by the text they show, which is the placeholder as long as they are empty.
    /// </summary>
    private const string NameField = "AllianceNameFieldPlaceholder";
    private const string TagField = "AllianceAcronymFieldPlaceholder";

    private static User User => Game.Instance.User;

    [Scenario]
    public void ANewcomerSearchesJoinsForFreeGoldAndLeaves()
    {
        using var game = Play.From(Saves.NewPlayer);
        // Kept to prove further down that the first joining pays exactly 100 gold.
        var gold = Game.Instance.GoldAmount;
        Assert.Equal(1, UIManager.Instance.GameFooter.allianceButton.NotificationCount);
        // Iron Ravens does exist, as the founder's scenario finds the name taken, yet it is not
        // offered to this player.
        game.OpenAlliance().Tap("JoinPromoButton").ShouldShow("<OAK>Wardens of the Oak").ShouldNotShow("Iron Ravens");

        // Two letters leave the search button disabled; with three it can be tapped.
        game.Type("AllianceSearchPlaceholder", "zz").ShouldNotShow("Cancel Search");
        Assert.False(game.Find<Button>("icon_search").Interactable);
        TextField.Focused!.Text = "zzz";
        game.Tap("icon_search").ShouldShow("AllianceNoResults");
        // The field now shows zzz instead of its placeholder, so it is found by that.
        game.Find<TextField>("zzz").Text = "mill";
        game.Tap("icon_search").ShouldShow("Merry Millers").ShouldNotShow("AllianceNoResults").ShouldNotShow("Wardens");

        game.Tap("AllianceJoinButton").ShouldShow("Notice100Gold").ShouldNotShow("Join an Alliance");
        game.Tap("Ok").ShouldNotShow("FreeGold");
        Assert.Equal(gold + 100, Game.Instance.GoldAmount);
        game.OpenAlliance()
            .ShouldShow("<MIL>Merry Millers")
            .ShouldShow("Hob")
            .ShouldNotShow("ManageAlliance")
            .ShouldNotShow("AllianceMenuRallies");
        game.Tap("AllianceMenuTrade").ShouldShow("NoTradeHouseMessage").Wait(4);

        game.Tap("LeaveAlliance").Tap("Ok").ShouldShow("LeaveAllianceSuccess").ShouldNotShow("Merry Millers");
        // The promotion belongs to the first joining and must not return after the player has
        // left.
        game.Wait(4)
            .OpenAlliance()
            .ShouldNotShow("JoinPromoButton")
            .Tap("AllianceApplyButton")
            .ShouldShow("AllianceApplicationSuccessfulText");
        // The application is answered within the 30 seconds, after which the player is a member
        // without a further tap.
        game.Wait(30).OpenAlliance().ShouldShow("<DWN>Order of the Dawn").ShouldAgreeWithServer();
    }

    [Scenario]
    public void AFounderIsCheckedAsHeTypesAndLeads()
    {
        using var game = Play.From(Saves.Midgame).WithoutAlliance();
        game.OpenAlliance().Tap("CreateAllianceTab").Tap("CreateAllianceButton").ShouldShow("FieldIsEmpty").Tap("Ok");

        // Ir uses 2 of 20 characters, which leaves 18. A name that is too short is turned down by
        // the client, so no checkName request may go out.
        game.Type(NameField, "Ir").Wait(1).ShouldShow("That is too short.", "18 Characters left");
        Assert.Empty(game.Sent("checkName"));
        // The field object is kept because its text, by which it would be found, changes with each
        // step.
        var name = TextField.Focused!;
        name.Text = "Iron Ravens";
        game.Wait(1).ShouldShow("Another alliance has this name.");
        // The verdict arrives while the player is typing and must not take the focus from him.
        Assert.True(name.IsFocused);
        name.Text = "Iron Larks";
        game.Wait(1).Type(TagField, "LRK").Wait(1).ShouldShow("mark_check").ShouldNotShow("mark_x");
        // The two requests are for Iron Ravens and Iron Larks. Neither the short name nor the tag
        // adds to the count.
        Assert.Equal(2, game.Sent("checkName").Count);

        game.Tap("CreateAllianceButton")
            .ShouldShow("AllianceCreationSuccesful")
            .ShouldShow("<LRK>Iron Larks")
            .Tap("Ok");
        // A founder starts at rank 5, the leader's.
        Assert.Equal((5, "LRK"), (User.AllianceRank, User.AllianceAcronym));
        game.OpenAlliance().ShouldShow("Rowena").ShouldShow("ManageAlliance");
    }

    [Scenario]
    public void ALeaderAcceptsPromotesKicksAndHandsOver()
    {
        using var game = Play.From(Saves.Maxed);
        game.OpenAlliance().Tap("ManageAlliance").Tap("AllianceRecruitment").Wait(2);
        // Opening the window sets its toggles to the current status. That must not pass for a
        // choice by the player and be sent to the server.
        Assert.Empty(game.Sent("setStatus"));
        // The new status has to reach the server before Odile looks for an alliance, so that she
        // turns up among the applicants.
        game.Tap("AllianceStatusJoin").Wait(1).Escape();
        game.Lord("Odile").Does("seekAlliance");
        game.Tap("AllianceApplicants")
            .ShouldShow("Applications: 1/20")
            .Tap("AllianceAcceptButton")
            .ShouldShow("NoApplications")
            .Escape()
            .Escape();

        game.Tap("Members")
            .Tap("Manage", beside: "Odile")
            .Tap("ManageMemberRank")
            .Tap("RankChangeConfirm")
            .ShouldShow("PleaseSelectNewRankFirst")
            .Tap("Ok");
        // A reply from the interceptor replaces the server's own, and null lets the request
        // through. So setUserRank alone fails here, with a reason the client has to show.
        game.Server.Intercept = (route, _) =>
            route.EndsWith("setUserRank") ? new(500, new { msg = "ServerRankTooLow" }) : null;
        game.Tap("AllianceRank4Name")
            .Tap("RankChangeConfirm")
            .ShouldShow("RankNotChanged", "ServerRankTooLow")
            .Tap("Ok");
        // Without this the second attempt at the same change would be refused too.
        game.Server.Intercept = null;
        game.Tap("Manage", beside: "Odile").Tap("ManageMemberRank");
        game.Tap("AllianceRank4Name").Tap("RankChangeConfirm").ShouldShow("RankChangedDescription").Tap("Ok");
        // The member's Rank is the alliance rank just given. The row has another Rank of its own,
        // which has to lie from 2 to 4.
        Assert.Equal(4u, Row("Odile").allianceMember!.Rank);
        Assert.InRange(Row("Odile").Rank, 2, 4);

        game.Tap("Manage", beside: "Odile").Tap("Kick").Tap("Ok").ShouldShow("KickSuccess").Tap("Ok");
        // The kicked member's row stays in the open list with its button disabled; Row would fail
        // if it were gone.
        Assert.False(Row("Odile").button!.Interactable);
        Assert.Equal(0, game.Lord("Odile").Summary.AllianceId);

        game.Tap("Manage", beside: "Corwin")
            .Tap("ManageMemberTransfer")
            .Tap("Ok")
            .ShouldShow("LeadershipTransferSuccesful")
            .Tap("Ok");
        game.Tap("Manage", beside: "Brenna").Wait(1);
        // Handing over moves the former leader from rank 5 to 4. Brenna's window still opens for
        // him, but the three actions below are disabled.
        Assert.Equal(4, User.AllianceRank);
        Assert.All(
            ["Kick", "ManageMemberTransfer", "ManageMemberRank"],
            name => Assert.False(game.Find<Button>(name).Interactable)
        );
        game.Tap("ManageMemberGoTo").Wait(5).ShouldNotShow("Members");
        Assert.False(GameManager.inCityView);
    }

    [Scenario]
    public void ALeaderRejectsInvitesAgainWithdrawsAndLooksOnTheMap()
    {
        using var game = Play.From(Saves.Maxed);
        game.OpenAlliance().Tap("ManageAlliance").Tap("AllianceRecruitment").Tap("AllianceStatusJoin").Wait(1).Escape();
        game.Lord("Odile").Does("seekAlliance");
        game.Tap("AllianceApplicants").Tap("AllianceRejectButton").ShouldShow("NoApplications").Escape();
        Assert.Equal(0, game.Lord("Odile").Summary.AllianceId);

        // Sent without a window, as this scenario is about what can be done with an invitation
        // afterwards.
        GameManager.Instance.AllianceMemberActions("invite", game.Lord("Jessamy").Id);
        game.Wait(0.5).Tap("AllianceSentInvites").Tap("AllianceInviteAgainButton").Wait(0.5);
        // The long wait would let Jessamy accept an invitation that still stood, so her missing
        // alliance below shows that the withdrawal took effect.
        game.Tap("AllianceWithdrawButton").Wait(30).ShouldNotShow("Jessamy").Escape();
        // In order: Odile is rejected, Jessamy is invited, invited again from the list, and the
        // invitation is cancelled.
        Assert.Equal(
            ["reject", "invite", "invite", "cancel"],
            game.Sent("allianceManagement").Select(body => body.Text("action"))
        );
        Assert.Equal(0, game.Lord("Jessamy").Summary.AllianceId);

        game.Lord("Farouk").Does("seekAlliance");
        game.Tap("AllianceApplicants").Tap("AllianceSeeOnMap").Wait(5).ShouldNotShow("AllianceSeeOnMap");
        Assert.False(GameManager.inCityView);
    }

    [Scenario]
    public void OnlyALeaderWhomThePlayerHasNotBlockedOffersHimASeat()
    {
        using var game = Play.From(Saves.Midgame).WithoutAlliance();
        var brenna = game.Lord("Brenna");
        GameManager.Instance.BlockUser("OAK", "Brenna", brenna.Id);
        game.Tap("Ok").Wait(1);
        // The offer is made while she is blocked and again after unblocking. The second one
        // appearing shows that the block held back the first.
        brenna.Does("offerSeat");
        game.Wait(1).ShouldNotShow("JoinAllianceModalTitle");

        GameManager.Instance.UnblockUser(brenna.Id);
        game.Tap("Ok").Wait(1);
        brenna.Does("offerSeat");
        game.ShouldShow("JoinAllianceModalTitle");
    }

    [Scenario]
    public void AKingIsNotAskedWhetherHeWantsToLeave()
    {
        using var game = Play.From(Saves.Midgame).Crown();
        // The client knows that the player is king and refuses at once, before asking the
        // question.
        game.OpenAlliance().Tap("LeaveAlliance").ShouldShow("ErrorWonderKingCannotLeaveAlliance");
        game.ShouldNotShow("LeaveAllianceQuestion");

        // Once Aldric holds the wonder the player is king no longer, and the same button has to
        // lead to the question.
        game.Lord("Aldric").With(heir => heir.SeizeWonder(Kingdom.Home.Centre));
        game.Wait(4)
            .Tap("LeaveAlliance")
            .ShouldShow("LeaveAllianceQuestion")
            .Tap("Ok")
            .ShouldShow("LeaveAllianceSuccess");
    }

    [Scenario]
    public void ALordPromotesARecruitWhoHasStayedAWhile()
    {
        using var game = Play.From(Saves.NewPlayer);
        game.OpenAlliance().Tap("JoinPromoButton").Tap("AllianceJoinButton", beside: "Wardens").Tap("Ok");
        // Too soon after joining, so the rank stays at 1. The same deed succeeds after the jump of
        // 16 minutes.
        game.Lord("Brenna").Does("promote");
        game.Wait(1);
        Assert.Equal(1, User.AllianceRank);

        game.Jump(TimeSpan.FromMinutes(16)).Lord("Brenna").Does("promote");
        game.Wait(1);
        Assert.Equal(2, User.AllianceRank);
    }

    [Scenario]
    public void ThePrivilegesLeadBackToTheListAndOnlyOfficersSeeWhoIsAway()
    {
        using var game = Play.From(Saves.Midgame);
        game.OpenAlliance().Tap("Members").ShouldShow("Brenna").ShouldNotShow("Last seen");
        game.Tap("Info", beside: "Rank 3").ShouldShow("RankPrivilegesTitle").ShouldNotShow("RankLeaderAdvice");
        Assert.Equal(
            ("mark_check", "mark_x"),
            (game.Find<Image>("goToUser").SpriteName, game.Find<Image>("kickMembers").SpriteName)
        );
        // Escape closes the privileges alone and leads back to the list, whose own Close leads to
        // the alliance window.
        game.Escape().ShouldShow("Corwin").Tap("Close").Wait(1).ShouldShow("LeaveAlliance");

        game.Tap("MembersStats").Wait(1);
        // Loads the members again while their list is open. The player's own row must keep its
        // background, and Row would fail if the reload had doubled it.
        GameManager.Instance.GetAllianceMembers();
        game.Wait(1);
        Assert.True(Row("Rowena").backgroundSprite!.Node.Active);
    }

    [Scenario]
    public void RefusalsAreToldAndChangeNothing()
    {
        using var game = Play.From(Saves.Maxed, new Throne());
        game.Server.Intercept = (route, _) => route.EndsWith("setStatus") ? new Reply(500) : null;
        game.OpenAlliance()
            .Tap("ManageAlliance")
            .Tap("AllianceRecruitment")
            .Tap("AllianceStatusClosed")
            .ShouldShow("ActionNotCompleted");
        // The toggle moved when it was tapped, so after the refusal it has to return to the status
        // that still holds.
        Assert.True(game.Find<Toggle>("open").IsOn);

        // Nobody is crowned on the client here, so the question is asked and the refusal comes
        // from the server, through Throne.
        game.Wait(4)
            .Escape()
            .Escape()
            .Tap("LeaveAlliance")
            .Tap("Ok")
            .ShouldShow("ErrorWonderKingCannotLeaveAlliance")
            .ShouldShow("ManageAlliance");
        const string reason = "You could not join this alliance: You are in an alliance already.";
        GameManager.Instance.JoinAlliance("MIL");
        // The message is closed and seen to be gone, so that its next appearance can only come
        // from the second call.
        game.ShouldShow(reason).Tap("Ok").Wait(1).ShouldNotShow(reason);
        GameManager.Instance.JointAlliance(1);
        game.ShouldShow(reason);
    }

    [Scenario]
    public void AKickedPlayerLosesHisWindowsAndRequests()
    {
        using var game = Play.From(Saves.Midgame);
        // Gives the HUD its help button, so that there is something to lose with the kick.
        game.Lord("Corwin").Does("askForHelp");
        game.OpenAlliance().Tap("Members").Tap("Info", beside: "Rank 5").Wait(1);
        // The kick is Brenna's request to the server. The player's open window has to close
        // without a tap of his.
        game.Lord("Brenna").Asks("city.allianceHandler.kick", new { memberId = User.Id });
        game.Wait(1)
            .ShouldShow("HudBuild")
            .ShouldNotShow("RankPrivilegesTitle")
            .ShouldNotShow("HudHelpAll")
            .ShouldAgreeWithServer();
    }

    /// <summary>
    /// Fails if the member has no row or more than one, so callers also check that the list holds
    /// no duplicates.
    /// </summary>
    private static UIMemberStatsItem Row(string name) =>
        Assert.Single(Stage.Root.GetAllInChildren<UIMemberStatsItem>(), row => row.allianceMember?.Name == name);

    /// <summary>
    /// Objects to each wish to leave with the king's reason, whoever makes it, so the server
    /// refuses without a wonder being seized.
    /// </summary>
    private sealed class Throne : LocalServer.Area
    {
        public override void Register(LocalServer.Registry on) =>
            on.Event<LeaveRequested>((_, wish) => wish.Objection = LeaveRequested.IsKing);
    }
}
