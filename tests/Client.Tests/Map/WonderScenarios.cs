namespace Zund.Client.Tests.Map;

public class WonderScenarios
{
    [Scenario]
    public void AProtectedWonderShowsItsBonusesAndCannotBeAttackedUntilItsTimeIsUp()
    {
        using var game = Play.From(Saves.Midgame);
        game.TapMapTile(game.Throne)
            .ShouldShow("Old Cathedral", "+5 %", "WonderStatusProtected", "WonderNoOwner")
            .Wait(1);
        Assert.All(
            ["TileAttack", "TileRally", "TileScout"],
            name => Assert.False(game.Find<Button>(name).Interactable)
        );

        game.EndProtection(game.Throne).Wait(1).ShouldShow("MiniWonderConsteded").Escape().Wait(1);

        game.TapMapTile(game.Throne).Tap("TileAttack").ShouldShow("Start March");
    }

    [Scenario]
    public void ARallyWinsTheThroneAndTheKingGrantsATitle()
    {
        using var game = Play.From(Saves.Maxed);
        game.EndProtection(game.Throne).TapMapTile(game.Throne).Tap("TileRally").SendMarch();

        game.Wait(TimeSpan.FromMinutes(20)).Wait(2).DismissLevelUps();

        Assert.True(CastleActions.IsKing);
        Assert.Single(Game.Instance.ActiveReinforcements);
        game.TapMapTile(game.Throne).ShouldShow("<OAK>Wardens of the Oak").ShouldNotShow("TileAttack");
        game.Tap("TileTitles")
            .ShouldShow("The King: <OAK>Leofric", "20% Resource Production")
            .Tap("WonderGarrison")
            .Wait(1);
        game.ShouldNotShow("WonderNoGarrison").Escape().Wait(1).Tap("Find King").Wait(2);
        Assert.Equal(game.Home, MapController.Instance.GridPositionUnderView);

        var castle = game.CastleOf("Aldric");
        game.TapMapTile(castle).Tap("TileTitles").Tap("TileAssignTitle").ShouldShow("Choose a title for <RVN>Aldric");
        game.Tap("WonderGrant", beside: "TheBuffoon").Tap("Ok").Wait(2);
        game.TapMapTile(castle).Tap("TileTitles").ShouldShow("THE BUFFOON [1]").ShouldNotShow("TileAssignTitle");
        game.ShouldAgreeWithServer();
    }
}
