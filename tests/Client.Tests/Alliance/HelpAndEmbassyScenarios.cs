/*
 * Plays mutual help and reinforcement within an alliance through the game's own windows. Each
 * scenario starts a game from a save and disposes of it at the end. Other lords act on the local
 * server, by a named deed through Does or by code run on their server-side player through With.
 * The outcome is then read from the screen, from the client's State and, in several scenarios,
 * from a comparison of client and server. State goes through the Game.Instance singleton, so it is
 * read after Play.From.
 */
using static Zund.LocalServer.Alliances.Memberships;

namespace Zund.Client.Tests.Alliances;

public sealed class HelpAndEmbassyScenarios
{
    /// <summary>
    /// Looked up on each use and not stored, so it follows Game.Instance if that is replaced.
    /// </summary>
    private static Game State => Game.Instance;

    [Scenario]
    public void HelpingEarnsPointsAndEmptiesTheList()
    {
        using var game = Play.From(Saves.Midgame);
        // Taken before anybody is helped, because the check at the end is on the gain and the save
        // may hold points already.
        var points = State.AlliancePoints;
        foreach (var lord in (string[])["Brenna", "Corwin", "Wynn"])
            game.Lord(lord).Does("askForHelp");
        game.OpenAlliance()
            .Tap("AllianceMenuHelp")
            .Tap("Help", beside: "Corwin")
            .ShouldShow("Points earned today: 100/10,000")
            .ShouldNotShow("Corwin")
            .ShouldShow("Brenna");
        // Two requests are left after Corwin's. At 100 points each, today's count goes from 100 to
        // 300, and the empty list takes the HUD button with it.
        game.Tap("HelpAllButton")
            .ShouldShow("NoUsersToHelp")
            .ShouldShow("300/10,000")
            .ShouldRecover()
            .ShouldNotShow("HudHelpAll");
        Assert.Equal(points + 300, State.AlliancePoints);
        // A fresh request has to bring back the HUD button that has just been seen to vanish.
        game.Lord("Brenna").Does("askForHelp");
        game.Tap("HudHelpAll").ShouldShow("AllianceHelpOfferedText").ShouldNotShow("HudHelpAll");
        game.ShouldAgreeWithServer();
    }

    [Scenario]
    public void ARequestKeepsItsPlaceWhileOthersComeAndGo()
    {
        using var game = Play.From(Saves.Midgame);
        // Corwin asks before Brenna, so his leaving removes an earlier entry, the case that could
        // shift her row.
        Ask("Corwin", "Brenna");
        game.OpenAlliance().Tap("AllianceMenuHelp");
        var place = game.Find("Brenna").Widget.ScreenRect;

        game.Lord("Corwin").With(LocalServer.Alliances.Memberships.Leave);
        Ask("Maren", "Osric", "Tancred", "Wynn", "Isolde");
        // Isolde asks last, so once she is on screen the list has taken in the changes and the
        // places can be compared.
        game.ShouldShow("Isolde");

        Assert.Equal(place, game.Find("Brenna").Widget.ScreenRect);
        game.Tap("Help", beside: "Brenna").ShouldShow("100/10,000").ShouldNotShow("Brenna");

        void Ask(params string[] lords) => Array.ForEach(lords, lord => game.Lord(lord).Does("askForHelp"));
    }

    [Scenario]
    public void OnePlayerHelpsAnotherAndARequestEndsWithItsTimer()
    {
        using var game = Play.From(Saves.Midgame, LocalServer.WorldSize.Empty);
        var guest = game.Join(Saves.Midgame);
        // The full time at the start serves twice below: to measure what the help took off, and as
        // a wait that surely outlasts the timer.
        var seconds = game.StartUpgrade(BuildingsTypes.HOSPITAL).TimeLeft;
        // The player's own request appears as a counter, 0/1, and not as something he can help
        // with, hence NoUsersToHelp beside it.
        game.Tap("Help")
            .OpenAlliance()
            .Tap("AllianceMenuHelp")
            .ShouldShow("Help received: 0/1")
            .ShouldShow("NoUsersToHelp");
        guest.Do(other => other.Tap("HudHelpAll").Wait(1));
        game.ShouldShow("helped with your construction");
        // One help takes off at least 60 seconds. Time also runs on during the waits, so the bound
        // is "at most" and not an exact value.
        Assert.True(State.BuildingTimers[1]!.TimeLeft <= seconds - 60);

        game.Wait(seconds);
        Assert.Empty(State.UserHelpRequests);
    }

    [Scenario]
    public void HelpIsAskedForAnewInAnotherAlliance()
    {
        using var game = Play.From(Saves.Midgame);
        game.StartUpgrade(BuildingsTypes.HOSPITAL);
        // The request made here belongs to the alliance that is then left. Without an alliance
        // there is nobody to ask, so the offer must stay away.
        game.Tap("Help").Wait(2).ShouldNotShow("Request Help").OpenAlliance().Tap("LeaveAlliance").Tap("Ok").Wait(4);
        game.ShouldNotShow("Request Help").OpenAlliance().Tap("AllianceJoinButton").Wait(4).ShouldRecover();

        // Help can be tapped again for the same upgrade because the earlier request does not count
        // in the new alliance. The number after the slash is left open.
        game.Tap("Help").Wait(1).OpenAlliance().Tap("AllianceMenuHelp").ShouldShow("Help received: 0/");
        game.ShouldAgreeWithServer();
    }

    [Scenario]
    public void WhoHasLeftIsNotAskedForHelp()
    {
        using var game = Play.From(Saves.Midgame);
        // The request is put straight into the client's state, past the server, so it can only
        // vanish if the client itself clears it.
        State.addHelpRequest(new JsonObject { ["userId"] = 100_005, ["type"] = "upgrade" });
        // Leave runs on the server, so no window of the client is involved and the news has to
        // arrive during the wait.
        game.Server.With(player => player.Leave());
        game.Wait(1);
        Assert.Empty(State.getHelpRequests());
    }

    [Scenario]
    public void AMemberIsReinforcedOnce()
    {
        using var game = Play.From(Saves.Midgame);
        game.OpenAlliance().Tap("AllianceMenuReinforce").Tap("SendReinforcements", beside: "Brenna").ShouldShow("0 / ");
        game.Tap("ReinforceChooseTroops").SendMarch(100).Wait(1);
        // Assert.Single hands back the one march, so its number and its type are checked together.
        Assert.Equal(March.Type.Reinforce, Assert.Single(GameManager.Instance.PlayerMarchesInfo).MarchType);

        // The reinforcement counts once the march has arrived, which is given up to 180 seconds.
        game.WaitUntil(() => State.ActiveReinforcements.Count == 1, seconds: 180).ShouldRecover();
        game.OpenAlliance()
            .Tap("AllianceMenuReinforce")
            .Tap("SendReinforcements", beside: "Brenna")
            .ShouldShow("100 / ")
            .ShouldShow("ReinforceAlreadySent");
        Assert.False(game.Find<Button>("ReinforceChooseTroops").Interactable);
        // The block holds for Brenna alone: Corwin, who has received nothing, can still be
        // reinforced.
        game.Escape().Tap("SendReinforcements", beside: "Corwin").ShouldShow("ReinforceAdvice").ShouldAgreeWithServer();
    }

    [Scenario]
    public void NothingIsOfferedToAnAllyWhomNoMarchCanReach()
    {
        using var game = Play.From(Saves.Midgame);
        // The castle is moved to the neighbouring kingdom on the server before the alliance window
        // is opened, so the list is built with Brenna already out of reach.
        game.Lord("Brenna")
            .With(lord =>
                lord.World.Land.MoveCastle(lord, lord.World.Land.PlaceForNewcomer(LocalServer.Kingdom.Neighbour))
            );
        game.OpenAlliance().Tap("AllianceMenuReinforce").ShouldShow("Brenna");
        // Node.Active is checked and not Interactable: the button has to be hidden, not merely
        // disabled.
        Assert.False(ButtonOf("Brenna").Node.Active);
        Assert.True(ButtonOf("Corwin").Node.Active);

        game.ShouldRecover().OpenTile(game.CastleOf("Brenna")).ShouldShow("TileMessage");
        game.ShouldNotShow("TileReinforce").ShouldNotShow("TileSendResources");

        // Rows are also filtered by m_IsMemberStatsView, as a name alone need not pick one row.
        // Single throws if none or several match.
        static Button ButtonOf(string name) =>
            Stage
                .Root.GetAllInChildren<UIMemberStatsItem>()
                .Single(row => row.allianceMember?.Name == name && row.m_IsMemberStatsView)
                .button!;
    }

    [Scenario]
    public void GuestsAreSentHomeFromTheEmbassy()
    {
        using var game = Play.From(Saves.Midgame);
        game.OpenDetails(BuildingsTypes.EMBASSY).ShouldShow("EmbassyNoReinforcements");
        game.AwaitFrom("Corwin", "reinforce").ShouldNotShow("EmbassyNoReinforcements").ShouldAgreeWithServer();

        game.Tap("SendReinforcementsHome")
            .Tap("Ok")
            .ShouldShow("EmbassyNoReinforcements")
            .ShouldShow("Reinforcement Capacity: 0 / ");
        Assert.False(game.Find<Button>("SendReinforcementsHome").Interactable);
        game.ShouldAgreeWithServer();
    }

    [Scenario]
    public void TheProfileLeadsToTradeAndRallies()
    {
        using var game = Play.From(Saves.Midgame);
        game.OpenAlliance().ShouldNotShow("AllianceOffensiveRallies");
        // One rally is called by an ally and one against an ally, so each list has an entry that
        // the other must not show.
        game.Lord("Brenna").Rallies(game.Lord("Aldric"));
        game.Lord("Morgause").Rallies(game.Lord("Corwin"));
        game.Tap("AllianceDefensiveRallies").ShouldShow("<RVN>Morgause").ShouldNotShow("<OAK>Brenna").Escape();
        game.Tap("AllianceOffensiveRallies").ShouldShow("<OAK>Brenna").ShouldNotShow("<RVN>Morgause").Escape();
        // Rowena is the player himself, who must not be offered as his own trading partner.
        game.Tap("AllianceMenuTrade")
            .ShouldNotShow("Rowena")
            .Tap("MarketplaceSend", beside: "Corwin")
            .ShouldShow("TradeSend")
            .ShouldShow("Corwin");
    }

    [Scenario]
    public void CastlesOnTheMapAreInvitedAndReinforced()
    {
        using var game = Play.From(Saves.Midgame).WithAllianceRank(AllianceRanks.Officer);
        game.OpenMap()
            .OpenTile(game.CastleOf("Pippin"))
            .Tap("TileInvite")
            .ShouldShow("AllianceInviteSuccessfulText")
            .Escape()
            .Wait(30);
        // The 30 seconds above give Pippin time to accept. The steps below need him as a member,
        // since reinforcing is for allies.
        Assert.Equal(State.User.AllianceId, game.Lord("Pippin").Summary.AllianceId);

        // The window is opened for Pippin and closed again without sending, so the march to Brenna
        // remains the single one counted below.
        game.OpenTile(game.CastleOf("Pippin")).Tap("TileReinforce").ShouldShow("ReinforceChooseTroops").Escape();
        game.OpenTile(game.CastleOf("Brenna")).Tap("TileReinforce").Tap("ReinforceChooseTroops").SendMarch(50).Wait(1);
        Assert.Single(GameManager.Instance.PlayerMarchesInfo);
    }
}
