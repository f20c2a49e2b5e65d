/*
 * Checks how a lord changes portrait, name, flag and side, from his profile and from the lord's
 * page, and how a leader changes the alliance's flag. The scenarios tap through the dialogs and
 * compare the screen, the User in Game.Instance and the requests sent. Their steps build on one
 * another, since gold, items and the current side decide which dialog comes next.
 */
namespace Zund.Client.Tests.Accounts;

public sealed class IdentityScenarios
{
    /// <summary>
    /// The item that a change of side takes once the free choice is used up.
    /// </summary>
    private const int SideItem = 521;

    /// <summary>
    /// Looked up on each use, so it follows the User that Game.Instance holds at that moment.
    /// </summary>
    private static User User => Game.Instance.User;

    [Scenario]
    public void PortraitNameAndFlagOutlastARestart()
    {
        using var game = Play.From(Saves.Midgame);
        var gold = Game.Instance.GoldAmount;
        game.Tap("Header Profile").Tap("Change Avatar").Tap("Avatar 105").ShouldShow("The Huntress").Wait(1).Escape();
        game.Tap("Change Flag").Tap("Albania").Tap("ChangeFlagApply").Tap("Change Name");
        Assert.False(game.Find<Button>("Change").Interactable);
        game.Retype("New Name", "aldric").Tap("Change").ShouldShow("ChangeNameErrorMessage");
        game.Retype("New Name", "Mabel").Tap("Change").ShouldShow("Change Side").Tap("Change Name");
        // The markup must be stripped from the name, leaving Maud.
        game.Retype("New Name", "[b]Maud[/b]");
        game.Server.Lags = true;
        // The second tap falls while the first is still unanswered and must not buy again: the
        // gold drops by 200 in total, and the whole scenario sends three useItem requests.
        game.Tap("BuyAndUse").Tap("BuyAndUse");
        game.Server.Lags = false;
        game.Wait(2).ShouldShow("Change Side").ShouldShow("Maud").ShouldShow("avatar_105").ShouldShow("AL");
        Assert.Equal((gold - 200, 3), (Game.Instance.GoldAmount, game.Sent("useItem").Count));
        game.Relaunch(again =>
            again.LogIn().ShouldShow("avatar_105").Tap("Header Profile").ShouldShow("Maud").ShouldShow("AL")
        );
    }

    [Scenario]
    public void AFlagThatWasOnlyMarkedIsForgotten()
    {
        using var game = Play.From(Saves.Midgame);
        // Escape leaves without ChangeFlagApply, so Albania must no longer be marked when the list
        // opens again, and there is nothing to apply.
        game.Tap("Header Profile").Tap("Change Flag").Tap("Albania").Escape().Tap("Change Flag");
        Assert.False(game.ShouldShow("United Kingdom").Find<Button>("ChangeFlagApply").Interactable);
    }

    [Scenario]
    public void TheLordsPageChangesThemToo()
    {
        using var game = Play.From(Saves.Midgame);
        game.OpenLord().Tap("Change Avatar").Tap("Avatar 100").Wait(1).Escape();
        // Avatar 100 does not stick here and the id remains 106, whereas Avatar 105 is taken in
        // the first scenario.
        Assert.Equal(106u, User.AvatarID);
        // The flag is taken at the tap here, without the ChangeFlagApply step that the profile
        // has.
        game.Tap("Change Flag").Tap("Algeria").ShouldShow("DZ");
        game.Tap("Change Name").Retype("New Name", "Maud").ShouldShow("4/12").Tap("Submit Name").Wait(1);
        game.ShouldNotShow("New Name").ShouldShow("Maud", "Sovereign Maud").ShouldAgreeWithServer();
        Assert.Equal("DZ", User.CountryCode);
    }

    [Scenario]
    public void ALeaderPicksTheAlliancesFlag()
    {
        using var game = Play.From(Saves.Midgame);
        game.WithAllianceRank(5).OpenAlliance().Tap("Change Flag").Tap("Angola").Wait(1).ShouldShow("AO");
        // The player's own flag must stay GB while the alliance's becomes AO.
        Assert.Equal("GB", User.CountryCode);
    }

    [Scenario]
    public void TheFirstSideIsFreeAndTheNextTakesAnItem()
    {
        using var game = Play.From(Saves.NewPlayer).ShouldShow("Adviser Rowan: ");
        // Skipping sends nothing and does not use up the free choice, which the next steps spend
        // on South.
        game.Tap("Header Profile").Tap("Change Side").Tap("SelectSideSkip").Wait(1);
        Assert.Empty(game.Sent("changePlayerAvatar"));
        game.Tap("Change Side").Tap("Choose South").Tap("Ok").Wait(2).ShouldShow("avatar_201");
        game.Escape().ShouldShow("Adviser Samar: ").Tap("Header Profile");
        // Without the item the choice of North ends in a dialog and the side remains South. With
        // one item the same taps go through and bring avatar 101.
        game.Tap("Change Side").Tap("Choose North").ShouldShow("Change of Allegiance").Escape();
        Assert.Equal(PlayerSide.South, User.PlayerSide);
        game.GiveItems(SideItem, 1).Tap("Change Side").Tap("Choose North").Tap("Ok").Wait(2).ShouldAgreeWithServer();
        Assert.Equal((PlayerSide.North, 101u), (User.PlayerSide, User.AvatarID));
    }
}
