/*
 * Covers the menu that opens on another player, reached from a chat portrait, the leaderboards and
 * the alliance lists. The first scenarios go through the screens and check the effects of its
 * buttons. The last one opens the menu directly with made-up arguments, to compare which alliance
 * button is offered for the ranks and alliances of both players.
 */
namespace Zund.Client.Tests.Accounts;

public sealed class PlayerMenuScenarios
{
    /// <summary>
    /// The menu must show exactly one of these at a time, as Offer picks it with Single, which
    /// throws on none or on several.
    /// </summary>
    private static readonly string[] AllianceButtons = ["UserMenuJoin", "UserMenuApply", "UserMenuInvite"];

    [Scenario]
    public void AChatPortraitBlocksAndUnblocks()
    {
        using var game = Play.From(Saves.Midgame);
        game.HearFrom("Aldric", "Yield your castle")
            .OpenChat()
            .Tap("KingdomUppercase")
            .Tap("Sender", beside: "Yield your castle");
        game.Tap("UserMenuCopy").Tap("UserMenuBlock").Tap("Ok").Wait(5).ShouldNotShow("UserMenuMail");
        Assert.Equal("Yield your castle", Clipboard.Text);
        // Blocking replaces the message text, so the portrait now has to be found beside the
        // replacement.
        game.Tap("Sender", beside: "BlockedUserMessage")
            .ShouldNotShow("UserMenuBlock")
            .Tap("UserMenuUnblock")
            .Tap("Ok");
        game.ShouldShow("UserMenuBlock").Escape().Wait(1).Escape().Wait(1);

        game.OpenMore("MoreMenuLeaderboards").Tap("playersByTroopsKilled").Tap("Avatar", beside: "Morgause");
        // Opened from a leaderboard there is no message to copy, so the copy button must be
        // missing.
        Assert.Contains("<RVN>Morgause", game.ShouldShow("UserMenuMail").ShouldNotShow("UserMenuCopy").Texts);
        game.Tap("UserMenuMail").ShouldNotShow("UserMenuMail").ShouldShow("Morgause");
    }

    [Scenario]
    public void TheBoardsLeadToAnApplicationAndAnInvitation()
    {
        using var game = Play.From(Saves.Midgame).WithoutAlliance();
        OpenMenuOf("Seraphine").Tap("UserMenuApply").ShouldShow("AllianceApplicationSuccessfulText");
        // Thirty seconds are enough for the application to be accepted, after which the player
        // carries the acronym DWN.
        game.Wait(30).Escape().Wait(1).Escape().Wait(1);
        Assert.Equal("DWN", Game.Instance.User.AllianceAcronym);

        game.WithAllianceRank(AllianceRanks.Officer);
        OpenMenuOf("Farouk").Tap("UserMenuInvite").ShouldShow("AllianceInviteSuccessfulText");
        Assert.Equal(game.Lord("Farouk").Id, game.Sent("allianceManagement").Single().Int("userId"));
        game.ShouldRecover().ShouldAgreeWithServer();

        Play OpenMenuOf(string lord) =>
            game.OpenMore("MoreMenuLeaderboards").Tap("playersByPower").Tap("Avatar", beside: lord);
    }

    [Scenarios]
    [InlineData("AllianceMenuTrade")]
    [InlineData("AllianceMenuReinforce")]
    public void AnAllyIsNotInvited(string list)
    {
        // The player is an officer, a rank that may invite, so the missing button is due to Corwin
        // being in the same alliance.
        using var game = Play.From(Saves.Midgame).WithAllianceRank(AllianceRanks.Officer);
        game.OpenAlliance().Tap(list).Tap("Corwin").ShouldShow("UserMenuMail").ShouldNotShow("UserMenuInvite");
    }

    [Scenario]
    public void TheAllianceButtonFitsBothPlayers()
    {
        using var game = Play.From(Saves.Midgame);
        // Rank 4 may invite and rank 3 may not. For the same lord without an alliance the first
        // gives "UserMenuInvite", the second "UserMenuJoin off".
        game.WithAllianceRank(4);
        Assert.Equal("UserMenuInvite", Offer("", ""));
        Assert.Equal("UserMenuInvite off", Offer("<RVN>", "open"));
        Assert.Equal("UserMenuJoin off", Offer("", "", isMember: true));
        game.WithAllianceRank(3);
        Assert.Equal("UserMenuJoin off", Offer("", ""));
        game.WithoutAlliance();
        Assert.Equal("UserMenuJoin", Offer("<RVN>", "open"));
        Assert.Equal("UserMenuApply", Offer("<RVN>", "join"));
        Assert.Equal("UserMenuJoin off", Offer("<RVN>", "closed"));

        // Returns the name of the offered button, with " off" added if it can't be pressed. It
        // then goes back and lets two frames pass, so that the next call starts with the menu
        // closed.
        string Offer(string acronym, string status, bool isMember = false)
        {
            var menu = GameManager.Instance.uiScripts.uiUserMenu;
            menu.ShowUserMenu(104, acronym, "Aldric", userId: 9, status, allianceId: 7, isMember);
            var button = menu.Node.GetAllInChildren<Button>().Single(it => AllianceButtons.Contains(it.Node.Name));
            UIWindow.GoBack();
            game.Frames(2);
            return button.Node.Name + (button.Interactable ? "" : " off");
        }
    }
}
