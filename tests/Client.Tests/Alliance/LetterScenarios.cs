/*
 * Checks the letters a player gets when somebody else's deed concerns him, such as an acceptance,
 * a new rank, a kick or a cancelled rally. Two scenarios join a second client, the guest, to the
 * same server; his steps run inside guest.Do, and a short wait lets a deed of one side reach the
 * other's mail. The scenario about titles needs no second client and reads the stored letters on
 * the server.
 */
using Zund.LocalServer.Alliances;
using Zund.LocalServer.Chat;
using Zund.LocalServer.Wonders;

namespace Zund.Client.Tests.Alliances;

/// <summary>What another player does to somebody is written to him.</summary>
public sealed class LetterScenarios
{
    [Scenario]
    public void ALeaderHearsOfAnApplicantWhoHearsOfHisGoldHisRankAndTheEnd()
    {
        using var game = Play.From(Saves.Maxed);
        // Set before the guest looks for an alliance, so that he finds a button to apply with.
        game.Server.With(player => player.OwnAlliance().Status = LocalServer.Alliances.Alliance.ByApplication);
        var guest = game.Join(Saves.NewPlayer);
        // Game.Instance stands for the client whose turn it is, so the guest's name is read inside
        // guest.Read and the host's outside it.
        var name = guest.Read(_ => Game.Instance.User.Name);
        guest.Do(other =>
            other
                .OpenAlliance()
                .Tap("JoinPromoButton")
                .Tap("AllianceApplyButton", beside: "<OAK>Wardens of the Oak")
                .ShouldShow("AllianceApplicationSuccessfulText")
        );

        game.Wait(1).OpenMail().Tap($"{name} asks to join").Wait(1).ShouldShow("\"Applicants\"");
        game.Tap("Close").OpenAlliance().Tap("ManageAlliance").Tap("AllianceApplicants").Tap("AllianceAcceptButton");
        guest.Do(other =>
            other
                .Wait(4)
                .OpenMail()
                .ShouldShow("Welcome to <OAK>")
                .Tap("Free Gold")
                .ShouldShow("Notice100Gold")
                .Tap("Close")
        );

        game.Wait(1).Escape().Escape().Tap("Members").Tap("Manage", beside: name).Tap("ManageMemberTransfer").Tap("Ok");
        game.ShouldShow("LeadershipTransferSuccesful").Tap("Ok").ShouldRecover();
        var host = Game.Instance.User.Name;
        // The transfer has made the guest leader, which is what lets him kick the former one.
        guest.Do(other =>
            other
                .Wait(1)
                .OpenMail()
                .ShouldShow("A new rank: Leader")
                .Tap("Close")
                .OpenAlliance()
                .Tap("Members")
                .Tap("Manage", beside: host)
                .Tap("Kick")
                .Tap("Ok")
                .ShouldShow("KickSuccess")
        );
        game.Wait(1).OpenMail().Tap("No longer in Wardens of the Oak").Wait(1).ShouldShow($"{name} has sent you away");
    }

    [Scenarios]
    [InlineData(false)]
    [InlineData(true)]
    public void WhoHasJoinedARallyHearsThatItIsOff(bool itsCallerLeavesTheAlliance)
    {
        using var game = Play.From(Saves.Maxed);
        var guest = game.Join(Saves.Midgame);
        var host = Game.Instance.User.Name;
        game.CallRally(game.CastleOf("Aldric"));
        guest.Do(other => other.OpenHallOfWar().Tap($"<OAK>{host}").Tap("Join").Tap("Ok").SendMarch().ShouldRecover());
        // Both ways of ending the rally must lead to the same letter. Leaving the alliance first
        // warns of the shared rallies, and cancelling goes through the Hall of War.
        if (itsCallerLeavesTheAlliance)
            game.OpenAlliance().Tap("LeaveAlliance").ShouldShow("Your shared rallies").Tap("Ok").Wait(1);
        else
            game.OpenHallOfWar().Tap($"<OAK>{host}").Tap("RallyCancelButton").Tap("Ok").Wait(1);
        guest.Do(other =>
            other.Wait(1).OpenMail().Tap("LetterRallyOffSubject").Wait(1).ShouldShow($"{host} has called off")
        );
    }

    [Scenario]
    public void ATitleThatWasGrantedWhileItsHolderWasAwayIsWrittenToHim()
    {
        using var game = Play.From(Saves.Midgame).Crown();
        var subjects = game.Server.With(king =>
        {
            // The new player never logs in, so his letters are read from the server's data.
            var subject = king.World.CreatePlayer(LocalServer.Seed.Midgame);
            king.GrantTitle(king.Profile.KingdomId, subject.Id, 3);
            return subject.PeekAll<LocalServer.Chat.Conversation>().ConvertAll(letter => letter.Subject);
        });
        // Assert.Single also proves that one grant writes one letter. Title 3 appears in it as the
        // text key TheHand.
        Assert.Equal("TheHand", Assert.Single(subjects).Values!["TITLE"].Text);
    }
}
