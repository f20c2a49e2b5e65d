using Zund.LocalServer;
using Zund.LocalServer.Heroes;
using Zund.LocalServer.Items;

namespace Zund.Client.Tests.Marches;

/// <summary>Orders that are tapped twice, escaped from or cut off while their replies wait.</summary>
public class SlowMarchScenarios
{
    private const int RecallItem = 510;

    private static GameManager Manager => GameManager.Instance;

    [Scenarios]
    [InlineData(Leaders.Lord)]
    [InlineData(Leaders.Commanders)]
    public void AMarchAndItsRecallAreOrderedOnce(Leaders leaders)
    {
        using var game = Play.From(Saves.Midgame, new LeadersArea(leaders));
        game.Server.With(player => player.Get<Inventory>().Give(RecallItem, 2));
        game.OpenTile(game.CastleOf("Morgause")).Tap("TileAttack");
        TapTwice(Muster(game), "Start March", "startMarch");

        game.Tap("Attack Row").Wait(2).Tap("marchRecall");
        TapTwice(game, "Ok", "useItem").ShouldShow("ReturningAttack Row").ShouldAgreeWithServer();
    }

    [Scenarios]
    [InlineData(Leaders.Lord)]
    [InlineData(Leaders.Commanders)]
    public void ARallyIsCalledAndCancelledOnce(Leaders leaders)
    {
        using var game = Play.From(Saves.Midgame, new LeadersArea(leaders));
        game.OpenTile(game.CastleOf("Aldric")).Tap("TileRally").Tap("Rally Time 5");
        TapTwice(Muster(game), "Start March", "startRally").Tap("Details");
        TapTwice(game, "RallyCancelButton", "cancelRally").ShouldAgreeWithServer();
    }

    [Scenario]
    public void AScoutAnExplorerAndATeleportArePaidForOnce()
    {
        using var game = Play.From(Saves.Maxed);
        game.OpenTile(game.NearestGround()).Tap("Teleport");
        TapTwice(game, "Ok", "useItem");

        game.OpenTile(game.CastleOf("Aldric")).Tap("TileScout");
        TapTwice(game, "TileSendScout", "startMarch").AwaitMarches().OpenTile(game.NearestFog());
        TapTwice(game, "TileExplore", "startMarch").ShouldAgreeWithServer();
    }

    [Scenario]
    public void GatherersAreTurnedAndCalledHomeOnce()
    {
        using var game = Play.From(Saves.Midgame);
        var field = game.Nearest(SiteKind.Field);
        game.Order(March.Type.Attack, game.CastleOf("Morgause")).OpenTile(field).Tap("TileOccupy").Wait(1);
        TapTwice(game.Tap("Attack Row"), "Send March", "routeMarch");

        game.WaitUntil(() => Manager.PlayerGatheringsInfo.Count > 0, 60).Tap("HudMarches");
        TapTwice(game, "MarchMenuRecall", "goHome").ShouldAgreeWithServer();
    }

    [Scenario]
    public void AnOrderWhoseReplyWasLostShowsAfterTheNextLogIn()
    {
        using var game = Play.From(Saves.Midgame);
        game.Lord("Morgause").Attacks();
        Muster(game.OpenTile(game.CastleOf("Varek")).Tap("TileAttack")).Server.Lags = true;
        game.Tap("Start March").WaitUntil(() => game.Sent("startMarch").Count > 0);
        game.Relaunch(again => again.LogIn().ShouldShow("Attack Row", "HudIncoming").ShouldAgreeWithServer());
    }

    private static Play Muster(Play game) =>
        (Game.Instance.MultipleHeroesEnabled ? game : game.Tap("AutoSelect")).ShouldShow("Start March").Wait(0.5);

    private static Play TapTwice(Play game, string button, string route)
    {
        var before = game.Sent(route).Count;
        var place = game.ShouldShow(button).Wait(0.5).Find<Button>(button).Node.Widget.ScreenRect.Center;
        game.Server.Lags = true;
        game.TapAt(place).TapAt(place).Wait(1).Server.Lags = false;
        Assert.Equal(before + 1, game.Wait(2).Sent(route).Count);
        // The second tap may have opened whatever lay beneath.
        return game.ShouldRecover();
    }
}
