/*
 * Follows the kingdom's central wonder through protection, scouting, attack, defence and the
 * granting of titles. The player's own steps go through the client's windows, while other lords
 * act directly on the server through With, and the client has to learn of their deeds from its
 * messages. The same place is addressed as game.Throne in the client and as Kingdom.Home.Centre on
 * the server. Protection must be over, by EndProtection or by SeizeWonder, before the wonder can
 * be marched on. Long waits let marches and rallies run their course before the outcome is read.
 */
using Zund.LocalServer;
using Zund.LocalServer.Alliances;
using Zund.LocalServer.Map;
using Zund.LocalServer.Wonders;
using Warpath = Zund.LocalServer.Marches.Warpath;

namespace Zund.Client.Tests.Map;

public class WonderScenarios
{
    [Scenario]
    public void AProtectedWonderShowsItsBonusesAndCannotBeAttackedUntilItsTimeIsUp()
    {
        using var game = Play.From(Saves.Midgame);
        game.TapMapTile(game.Throne)
            .ShouldShow("Old Cathedral", "+5%", "WonderStatusProtected", "WonderNoOwner")
            .Wait(1);
        // The buttons are there during protection but cannot be pressed.
        Assert.All(
            ["TileAttack", "TileRally", "TileScout"],
            name => Assert.False(game.Find<Button>(name).Interactable)
        );

        // The window closes when the protection ends, so the wonder has to be tapped again to
        // attack it.
        game.EndProtection(game.Throne).Wait(2).ShouldNotShow("TileAttack");

        game.TapMapTile(game.Throne).Tap("TileAttack").ShouldShow("Start March");
    }

    [Scenario]
    public void AScoutLiftsTheFogFromTheWholeOfAWonder()
    {
        using var game = Play.From(Saves.Midgame).OpenMap();
        var throne = Kingdom.Home.Centre;
        // The outermost tiles of the wonder, three steps from its centre on each side. If these
        // are clear, the fog was lifted for more than the tile explored.
        var edges = new[] { throne.Offset(-3, 0), throne.Offset(3, 0), throne.Offset(0, 3), throne.Offset(0, -3) };
        // Asks the server afresh at each call, so the same function serves before and after the
        // march.
        bool[] AreClear() => game.OnServer(player => edges.Select(player.Get<ClearedFog>().IsClear).ToArray());
        // Shows that the fog was there at first, without which the later check would prove
        // nothing.
        Assert.DoesNotContain(true, AreClear());

        GameManager.Instance.StartExplore(throne.Offset(0, -1).Cell.Id, March.Type.Explore);
        game.Wait(1).AwaitMarches();
        Assert.DoesNotContain(false, AreClear());
        game.ShouldAgreeWithServer();
    }

    [Scenario]
    public void TheFallOfAWonderThatWasLeftEmptyIsReported()
    {
        using var game = Play.From(Saves.Midgame);
        var throne = Kingdom.Home.Centre;
        // Gives the player the wonder without sending any troops, so Morgause's 100 meet no
        // garrison.
        game.Server.With(player => player.SeizeWonder(throne));
        game.Lord("Morgause")
            .With(lord =>
                Warpath.SendMarch(lord, LocalServer.Marches.MarchType.Attack, throne, Warpath.Detach(lord, count: 100))
            );

        // The wait covers the march to the throne. The defeat must be reported although the player
        // had no army in the fight.
        game.Wait(TimeSpan.FromMinutes(20)).OpenReports().OpenReport().ShouldShow("Morgause", "Old Cathedral");
        game.ShouldShow("Defeat").ShouldAgreeWithServer();
        Assert.False(CastleActions.IsKing);
    }

    [Scenario]
    public void AWonderIsClosedToAPlayerWithoutAnAlliance()
    {
        using var game = Play.From(Saves.Midgame).WithoutAlliance();
        game.EndProtection(game.Throne).Wait(8).OpenTile(game.Throne).Tap("TileAttack").Wait(1);
        // The button can be pressed, but it leads to an explanation instead of the march window.
        game.ShouldShow("can attack the Old Cathedral").Escape().Wait(1);
        game.OpenTile(game.Throne).Tap("TileScout").Wait(1).ShouldShow("can scout the Old Cathedral");
    }

    [Scenarios]
    [InlineData(false)]
    [InlineData(true)]
    public void AScoutCountsTheGuardsOfAWonder(bool isHeldByLord)
    {
        using var game = Play.From(Saves.Maxed);
        game.EndProtection(game.Throne);
        // With a lord as holder the scout must still find the 50,000 guards, so both cases end in
        // the same report.
        if (isHeldByLord)
            game.Lord("Morgause").With(lord => lord.SeizeWonder(Kingdom.Home.Centre));

        game.OpenTile(game.Throne).Tap("TileScout").Tap("TileSendScout").Wait(1).AwaitMarches();

        game.OpenReports().OpenReport().ShouldShow("Old Cathedral", "50,000").ShouldAgreeWithServer();
    }

    [Scenario]
    public void AnAllysWonderIsExplainedReinforcedAndDefendedAgainstARally()
    {
        using var game = Play.From(Saves.Midgame);
        var throne = Kingdom.Home.Centre;
        // Brenna is in the player's alliance, which is why the wonder can be reinforced and its
        // garrison viewed below.
        game.Lord("Brenna").With(lord => lord.SeizeWonder(throne));
        game.Wait(8).OpenTile(game.Throne).Tap("Info").Wait(1).ShouldRecover();
        game.OpenTile(game.Throne).Tap("Share").ShouldShow("CoordinatesCopiedConfirmationTitle").Wait(5);
        game.AddBookmark(game.Throne, "Throne");
        Assert.Single(game.SavedBookmarks);

        // Starts a reinforcement from the empty garrison's window and backs out of it again. The
        // one that is sent starts from the tile.
        game.OpenTile(game.Throne).Tap("WonderGarrison").ShouldShow("WonderNoGarrison").Tap("TileReinforce").Wait(1);
        game.ShouldShow("ReinforceChooseTroops").Escape().Wait(1).Escape().Wait(1);
        game.OpenTile(game.Throne)
            .Tap("TileReinforce")
            .Tap("ReinforceChooseTroops")
            .Wait(1)
            .SendMarch(150)
            .Wait(TimeSpan.FromMinutes(20));
        // The 150 troops sent have arrived after the wait and count towards the garrison's limit.
        game.OpenTile(game.Throne).Tap("WonderGarrison").ShouldShow("150 / 400,000").ShouldRecover();

        // Called on the server by a hostile lord, so the Hall of War can list it under defence
        // only if the client was told of a rally against an ally.
        game.Lord("Morgause").With(lord => Warpath.CallRally(lord, throne, Warpath.Detach(lord, count: 100)));
        game.Wait(8)
            .OpenHallOfWar()
            .Tap("HallOfWarDefenseTab")
            .Tap("<RVN>Morgause")
            .Wait(1)
            .ShouldShow("Old Cathedral");
        game.ShouldAgreeWithServer();
    }

    [Scenario]
    public void WhoLosesTheCrownWhileHeMustersCannotLeadTheGarrison()
    {
        using var game = Play.From(Saves.Midgame);
        game.Server.With(player => player.SeizeWonder(Kingdom.Home.Centre));
        game.Wait(8).OpenTile(game.Throne).Tap("WonderGarrison").Tap("TileReinforce").Tap("ReinforceChooseTroops");
        game.Wait(1).ShouldShow("LordLeadsMarch");

        // Leaving the alliance costs the player the crown while the troop window is open. The
        // window must withdraw the offer to lead without being opened again.
        game.Server.With(player => player.Leave());
        game.Wait(2).ShouldShow("LordIsNotKing").ShouldNotShow("LordLeadsMarch");
    }

    [Scenario]
    public void ARallyWinsTheThroneAndTheKingGrantsATitle()
    {
        using var game = Play.From(Saves.Maxed);
        game.EndProtection(game.Throne).TapMapTile(game.Throne).Tap("TileRally").SendMarch();

        // Leaves time for the rally to gather, march and win. Level-up windows are closed because
        // they would take the taps that follow.
        game.Wait(TimeSpan.FromMinutes(20)).Wait(2).DismissLevelUps();

        Assert.True(CastleActions.IsKing);
        // The army that won stays in the wonder as its garrison.
        Assert.Single(Game.Instance.ActiveReinforcements);
        game.TapMapTile(game.Throne).ShouldShow("<OAK>Wardens of the Oak").ShouldNotShow("TileAttack");
        // The bonus is written with a no-break space between number and name, so a plain space
        // would not match.
        game.Tap("TileTitles")
            .ShouldShow("The King: <OAK>Leofric", "20%\u00A0Resource Production")
            .Tap("WonderGarrison")
            .Wait(1);
        game.ShouldNotShow("WonderNoGarrison").Escape().Wait(1).Tap("Find King").Wait(2);
        Assert.Equal(game.Home, MapController.Instance.GridPositionUnderView);

        var castle = game.CastleOf("Aldric");
        game.TapMapTile(castle).Tap("TileTitles").ShouldShow("Choose a Title for <RVN>Aldric");
        var list = game.Find("WonderGrant").GetInParents<ScrollView>()!;
        // Scrolled to the end before Aldric leaves his alliance, to show that the change renews
        // the heading and keeps the list's place. A progress of 1 is the end of the list.
        list.ScrollToEnd();
        game.Lord("Aldric").With(lord => lord.Leave());
        game.Wait(1).ShouldShow("Choose a Title for Aldric");
        Assert.Equal(1, list.Progress, 0.01f);
        game.Tap("WonderGrant", beside: "TheBuffoon").Tap("Ok").Wait(2);
        game.TapMapTile(castle).Tap("TileTitles").ShouldShow("THE BUFFOON [1]").ShouldNotShow("TileAssignTitle");
        game.ShouldAgreeWithServer();
    }
}
