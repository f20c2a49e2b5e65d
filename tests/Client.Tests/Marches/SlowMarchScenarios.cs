/*
 * Checks that an order reaches the server exactly once even when its reply is slow. TapTwice and
 * TapAndEscape do the work: they note how many requests a route has had, hold replies back through
 * Server.Lags, tap, let the replies through, and expect one request more. Muster readies the troop
 * window for them. The helpers return the game after it has recovered, so that a scenario can
 * chain its next order.
 */
using Zund.LocalServer;
using Zund.LocalServer.Heroes;
using Zund.LocalServer.Items;

namespace Zund.Client.Tests.Marches;

/// <summary>Orders that are tapped twice, escaped from or cut off while their replies wait.</summary>
public class SlowMarchScenarios
{
    /// <summary>
    /// The item numbers are handed to the server's inventory, so they have to match the items that
    /// the tapped buttons use up.
    /// </summary>
    private const int RecallItem = 510;
    private const int SpeedUpItem = 142;
    private const int PresetResetItem = 533;

    private static GameManager Manager => GameManager.Instance;

    [Scenarios]
    [InlineData(Leaders.Lord)]
    [InlineData(Leaders.Commanders)]
    public void AMarchAndItsRecallAreOrderedOnce(Leaders leaders)
    {
        using var game = Play.From(Saves.Midgame, new LeadersArea(leaders));
        // Two recall items are given so that a second use would not fail for want of an item. The
        // same holds for the other tests here that give two.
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
        TapTwice(Muster(game), "Start March", "startRally").Tap("Details").Tap("RallyCancelButton");
        TapTwice(game, "Ok", "cancelRally").ShouldAgreeWithServer();
    }

    /// <summary>
    /// Scout and explorer both go out through startMarch. This works because TapTwice compares with
    /// the count before its own taps: the scout raises it from 0 to 1, the explorer from 1 to 2.
    /// </summary>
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
        // An attack is already under way, and from the field's window it is chosen by its row and
        // turned towards the field. That sends routeMarch rather than a new startMarch.
        game.Order(March.Type.Attack, game.CastleOf("Morgause")).OpenTile(field).Tap("TileOccupy").Wait(1);
        TapTwice(game.Tap("Attack Row"), "Send March", "routeMarch");

        // The recall from the menu needs troops that are already gathering, so the test waits
        // until the client lists them.
        game.WaitUntil(() => Manager.PlayerGatheringsInfo.Count > 0, 60).Tap("HudMarches");
        TapTwice(game, "MarchMenuRecall", "goHome").ShouldAgreeWithServer();
    }

    /// <summary>
    /// Joining somebody else's rally is sent as startMarch, while calling one of your own is sent
    /// as startRally, so the route counted here differs from that in the test of calling a rally.
    /// </summary>
    [Scenarios]
    [InlineData(Leaders.Lord)]
    [InlineData(Leaders.Commanders)]
    public void ARallyIsJoinedOnce(Leaders leaders)
    {
        using var game = Play.From(Saves.Midgame, new LeadersArea(leaders));
        game.Lord("Brenna").Rallies(game.Lord("Aldric"));
        game.Wait(8).OpenHallOfWar().Tap("<OAK>Brenna").Tap("Join").Tap("Ok");
        TapTwice(Muster(game), "Start March", "startMarch").ShouldShow("RallyJoin Row").ShouldAgreeWithServer();
    }

    [Scenario]
    public void AMarchIsSpedUpOnce()
    {
        using var game = Play.From(Saves.Midgame);
        game.Server.With(player => player.Get<Inventory>().Give(SpeedUpItem, 2));
        game.Order(March.Type.Attack, game.CastleOf("Morgause")).Tap("Attack Row").Wait(2).Tap("march_boots_special");
        TapTwice(game, "Use", "useItem").ShouldAgreeWithServer();
    }

    [Scenario]
    public void APresetIsSavedAndResetOnce()
    {
        using var game = Play.From(Saves.Midgame).ResearchMarchPresets(1);
        game.Server.With(player => player.Get<Inventory>().Give(PresetResetItem, 2));
        game.OpenMarchPresets().Tap("March Preset Slot 1").ChooseTroops("120");
        TapTwice(game, "PresetSave", "save").OpenMarchPresets().Tap("March Preset Slot 1").Tap("MarchPresetReset");
        TapTwice(game, "Ok", "useItem").ShouldAgreeWithServer();
        // Reset as well as save must have reached the client, or the preset would still be listed.
        Assert.Empty(Game.Instance.MarchPresets);
    }

    /// <summary>
    /// Follows a rally and then an attack through their whole lives, escaping from each order in
    /// turn. One item of each sort is enough, as each is used once. Leaving a window must not
    /// withdraw the order, nor keep its result from showing later.
    /// </summary>
    [Scenarios]
    [InlineData(Leaders.Lord)]
    [InlineData(Leaders.Commanders)]
    public void OrdersThatAreEscapedFromAreCarriedOutAllTheSame(Leaders leaders)
    {
        using var game = Play.From(Saves.Maxed, new LeadersArea(leaders));
        game.Server.With(player =>
            player.Get<Inventory>().Give(new Dictionary<int, int> { [RecallItem] = 1, [SpeedUpItem] = 1 })
        );
        game.OpenTile(game.CastleOf("Aldric")).Tap("TileRally").Tap("Rally Time 5");
        TapAndEscape(Muster(game), "Start March", "startRally").Tap("Details").Tap("RallyCancelButton");
        TapAndEscape(game, "Ok", "cancelRally").ShouldNotShow("Rally Row");

        game.EndProtection(game.Throne).OpenTile(game.Throne).Tap("TileAttack");
        TapAndEscape(Muster(game), "Start March", "startMarch").Tap("Attack Row").Wait(2).Tap("march_boots_special");
        TapAndEscape(game, "Use", "useItem").Tap("Attack Row").Wait(2).Tap("marchRecall");
        TapAndEscape(game, "Ok", "useItem").ShouldShow("ReturningAttack Row");
    }

    [Scenario]
    public void APresetThatIsEscapedFromIsSaved()
    {
        using var game = Play.From(Saves.Midgame).ResearchMarchPresets(1);
        game.OpenMarchPresets().Tap("March Preset Slot 1").ChooseTroops("120").Type("Preset Name", "Woodcutters");
        TapAndEscape(game, "PresetSave", "save").OpenMarchPresets().ShouldShow("Woodcutters");
    }

    [Scenario]
    public void AnOrderWhoseReplyWasLostShowsAfterTheNextLogIn()
    {
        using var game = Play.From(Saves.Midgame);
        game.Lord("Morgause").Attacks();
        // Replies are held back before the start is tapped, and the client is relaunched only once
        // the request has gone out. The march can therefore appear only through what the server
        // tells at log in, together with the attack by Morgause.
        Muster(game.OpenTile(game.CastleOf("Varek")).Tap("TileAttack")).Server.Lags = true;
        game.Tap("Start March").WaitUntil(() => game.Sent("startMarch").Count > 0);
        game.Relaunch(again => again.LogIn().ShouldShow("Attack Row", "HudIncoming").ShouldAgreeWithServer());
    }

    /// <summary>
    /// Auto select is tapped only when a single lord leads, since the layout with several heroes is
    /// ready without it. The start button must be visible afterwards, and the short wait lets the
    /// window settle before it is tapped.
    /// </summary>
    private static Play Muster(Play game) =>
        (Game.Instance.MultipleHeroesEnabled ? game : game.Tap("AutoSelect")).ShouldShow("Start March").Wait(0.5);

    /// <summary>
    /// Taps once and escapes twice while the reply is held back, so that the window and what lies
    /// behind it may be gone when the answer comes. The order must still count as sent once, and
    /// client and server must agree.
    /// </summary>
    private static Play TapAndEscape(Play game, string button, string route)
    {
        var before = game.Sent(route).Count;
        game.ShouldShow(button).Wait(0.5).Server.Lags = true;
        game.Tap(button).Escape().Wait(0.5).Escape().Wait(0.5).Server.Lags = false;
        Assert.Equal(before + 1, game.Wait(2).Sent(route).Count);
        return game.ShouldRecover().ShouldAgreeWithServer();
    }

    private static Play TapTwice(Play game, string button, string route)
    {
        var before = game.Sent(route).Count;
        // The button's place is taken before the first tap, because the button may be gone by the
        // second. Tapping the place instead of the button lets the second tap land as a quick
        // finger would.
        var place = game.ShouldShow(button).Wait(0.5).Find<Button>(button).Node.Widget.ScreenRect.Center;
        game.Server.Lags = true;
        // Both taps fall while the reply is held back, which is when a client that does not guard
        // its button would send again. The count is read only after replies flow and two more
        // seconds have passed, so a late duplicate is caught too.
        game.TapAt(place).TapAt(place).Wait(1).Server.Lags = false;
        Assert.Equal(before + 1, game.Wait(2).Sent(route).Count);
        // The second tap may have opened whatever lay beneath.
        return game.ShouldRecover();
    }
}
