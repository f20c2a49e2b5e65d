/*
 * Tests how a castle moves, by item or by tile, within its kingdom and across the border. The
 * tests play the client against a local server, and compare the client's idea of home, its view
 * and its landmarks with where the server put the castle. Wars between kingdoms are set straight
 * into Game.Instance.GameEvents, so these tests choose for themselves whether a border is open.
 */
using Zund.LocalServer;
using Zund.LocalServer.Items;
using Zund.LocalServer.Wonders;

namespace Zund.Client.Tests.Marches;

public class TeleportScenarios
{
    private const int BeginnerTeleport = 501;
    private const int KingdomPass = 201;
    private const int RandomTeleport = 503;

    [Scenarios]
    [InlineData(false)]
    [InlineData(true)]
    public void ABeginnerWhoAimsAtATakenTileUnderForeignFogLandsBesideItUnlessItEmpties(bool empties)
    {
        using var game = Play.From(Saves.NewPlayer);
        game.Server.With(player => player.Get<Inventory>().Give(BeginnerTeleport));
        // The server picks the tile, since the client cannot see through the fog abroad and so
        // does not know that a field stands there.
        var taken = game.OnServer(player =>
            player.World.Land.Near(Kingdom.Neighbour.At(100, 100), 20).First(site => site.Kind == SiteKind.Field).Tile
        );
        Game.Instance.GameEvents = [new KvKGameEvent(JsonNode.Parse("""{"kingdoms": [1, 2]}"""))];
        game.OpenTile(Play.GridOf(taken));
        // The field goes after the tile was opened, so the server has to judge the landing by the
        // state at the time of the teleport.
        if (empties)
            game.Server.With(player => player.World.Land.Remove(taken));

        game.Wait(1).Tap("Teleport").ShouldShow("does not return by itself").Tap("Ok").Wait(5);

        // An emptied tile is hit exactly, at distance 0. A taken one puts the castle 1 to 6 tiles
        // away.
        Assert.InRange(Play.TileOf(game.Home).DistanceTo(taken), empties ? 0 : 1, empties ? 0 : 6);
        // The castle now stands in the neighbouring kingdom, so seen from there the opponent in
        // the war is the former home.
        Assert.Equal(Kingdom.Home.Id, Game.Instance.FindEvent<KvKGameEvent>()!.OtherKingdom);
        game.ShouldAgreeWithServer();
    }

    [Scenario]
    public void APassLeadsAbroadAndATeleportBackHomeWhateverTheKingdomsCompeteIn()
    {
        using var game = Play.From(Saves.Maxed).Wheel("Chat Pages", -1).Wait(3);
        var home = game.Home;
        game.HearFrom("Aldric", "Well met").ShouldShow("Well met");
        // This event names the kingdoms but neither a type nor times, and the tile abroad stays
        // out of reach, so only the pass leads there.
        Game.Instance.GameEvents = [new KvKGameEvent(JsonNode.Parse("""{"kingdoms": [1, 2]}"""))];
        game.OpenTile(Play.GridOf(Kingdom.Neighbour.At(100, 100))).ShouldShow(MilitaryManager.KingdomOutOfReach);
        // The pass is used on the server without a tap, so the client has to follow the move from
        // what the server tells it. Chat and landmarks must change to the new kingdom.
        game.Escape().Server.With(player => player.Ask("city.cityHandler.useItem", new { id = KingdomPass }));
        game.Wait(5).ShouldNotShow("Well met");
        Assert.NotEqual(home, game.Home);
        Assert.All(Game.KingdomLandmarks, landmark => Assert.Equal(Kingdom.Neighbour.Id, (int)landmark.Kingdom));

        // Holding a wonder abroad brings up the warning about losing it, and the title must be
        // gone after the way back.
        game.Server.With(player => player.SeizeWonder(Kingdom.Neighbour.Centre));
        game.Wait(1).OpenTile(home).ShouldShow("TileTeleportHint").Tap("Teleport").Wait(1);
        game.ShouldNotShow("does not return by itself").ShouldShow("You will lose any wonder").Tap("Ok").Wait(5);
        Assert.Empty(Game.Instance.User.MyWonderTitles);

        Assert.Equal(home, game.Home);
        Assert.All(Game.KingdomLandmarks, landmark => Assert.Equal(Kingdom.Home.Id, (int)landmark.Kingdom));
        game.ShouldShow("Well met").ShouldAgreeWithServer();
    }

    [Scenarios]
    [InlineData(-1, "TileTeleportHint")]
    [InlineData(1, MilitaryManager.KingdomOutOfReach)]
    public void TheWarOpensTheBorderOnceItBegins(int startsInHours, string hint)
    {
        using var game = Play.From(Saves.Maxed);
        // With -1 the war began an hour ago and has 23 hours left; with 1 it is still an hour away
        // and the border stays shut. The Z in the format is plain text and converts nothing, so
        // the start must already be in UTC.
        var start = Game.Instance.CurrentUtcTime.AddHours(startsInHours);
        var war = new JsonObject
        {
            ["kingdoms"] = new JsonArray(1, 2),
            ["type"] = "killTroops",
            ["startAt"] = $"{start:yyyy-MM-ddTHH:mm:ss.fffZ}",
            ["finishAt"] = $"{start.AddDays(1):yyyy-MM-ddTHH:mm:ss.fffZ}",
        };
        Game.Instance.GameEvents = [new KvKGameEvent(war)];
        game.OpenTile(Play.GridOf(Kingdom.Neighbour.At(100, 100))).ShouldShow(hint);
        if (hint == "TileTeleportHint")
            game.Tap("Teleport").ShouldShow("It returns when the war ends.").ShouldLookRight();
    }

    [Scenario]
    public void TheWayHomeEndsWhereTheCastleLands()
    {
        using var game = Play.From(Saves.Maxed);
        // A free tile about 12 away from the castle is far enough for the pointer towards home to
        // show, and it must vanish once the castle lands there.
        var ground = game.LiftFog(
            game.OnServer(player => player.Profile.Castle.Offset(12, 0).Around(5).First(player.World.Land.IsFree))
        );
        game.LookAtTile(ground).ShouldShow("Home");

        game.OpenTile(ground).Tap("Teleport").Tap("Ok").Wait(5);

        Assert.Equal(ground, game.Home);
        game.ShouldNotShow("Home");
    }

    [Scenario]
    public void ARandomTeleportFromTheBagShowsTheNewHome()
    {
        // Corwin's reinforcements make the teleport ask first, because guests are sent home by it.
        using var game = Play.From(Saves.Midgame).GiveItems(RandomTeleport, 1).AwaitFrom("Corwin", "reinforce");
        var former = game.Home;

        game.Tap("Items").Tap("ItemsTabOther").Tap("teleport_random").Tap("Use");
        game.ShouldShow("TeleportSendsGuestsHome").Tap("Ok").Wait(4);

        Assert.NotEqual(former, game.Home);
        Assert.True(GameManager.Instance.isKingdomViewActive);
        game.ShouldNotShow("Home").ShouldAgreeWithServer();
    }

    [Scenario]
    public void AKingdomPassLeadsNobodyAwayFromARally()
    {
        using var game = Play.From(Saves.Midgame).GiveItems(KingdomPass, 1).AwaitFrom("Corwin", "reinforce");
        var home = game.Home;
        game.Lord("Aldric").Rallies();

        game.Wait(TimeSpan.FromSeconds(310)).Tap("Items").Tap("ItemsTabBoosters").Tap("kingdomPassBooster").Tap("Use");

        game.ShouldShow("ServerRallyIncoming").ShouldAgreeWithServer();
        // The pass must still be in the bag, so a refused move costs nothing.
        Assert.Equal((home, 1), (game.Home, Game.Instance.Items.GetItemsNoOwned(KingdomPass)));
    }

    [Scenario]
    public void APauseRightAfterARandomTeleportLeadsBackToTheCity()
    {
        using var game = Play.From(Saves.Midgame).GiveItems(RandomTeleport, 1);
        // No guests are present, so no question comes up. Two frames later the game is minimised,
        // in the midst of the teleport, and it has to return to the city instead of the kingdom
        // view that a finished teleport ends in.
        game.Tap("Items").Tap("ItemsTabOther").Tap("teleport_random").Tap("Use").Frames(2);

        game.Minimise(TimeSpan.FromSeconds(10)).LogIn().Wait(2).ShouldAgreeWithServer();

        Assert.True(GameManager.Instance.isCityViewActive);
    }
}
