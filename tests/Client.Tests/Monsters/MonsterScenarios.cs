/*
 * Each scenario plays the real client against a local server built from a save and checks what the
 * player sees, what was sent, or what both sides hold. Play drives the client through search, tile
 * taps and marches, while PutSite and Server.With arrange the land on the server's side first. The
 * waits matter: fights, marches and walking monsters advance only as game time passes. One test
 * works on a monster's path data directly, built from JSON, without looking at the map.
 */
using Zund.LocalServer;
using Zund.LocalServer.Monsters;

namespace Zund.Client.Tests.Monsters;

public class MonsterScenarios
{
    /// <summary>
    /// Valid only after a search that found something: with no popup or no result it throws instead
    /// of giving a position.
    /// </summary>
    private static Vector2 Found => UISearchMapPopup.Instance!.LastSearchedResource!.GridPosition;

    [Scenario]
    public void ANewcomerFindsAMonsterWhereThereWasNoneAndBeatsIt()
    {
        using var game = Play.From(Saves.NewPlayer);
        game.Server.With(player =>
        {
            // Clearing the monsters near the castle means that a lair found later cannot be one
            // the save already had. ToList finishes the query before the first removal, so the
            // land is not changed while it is being enumerated.
            var land = player.World.Land;
            foreach (
                var site in land.Near(player.Profile.Castle, 6).Where(site => site.Kind == SiteKind.Monster).ToList()
            )
                land.Remove(site.Tile);
        });

        game.SearchMap(MapResourceType.Monster).ShouldNotShow("SearchMapGo");
        var lair = Found;
        Assert.Single(game.Sent("getMonster"));
        Assert.Equal(lair, MapController.Instance.GridPositionUnderView);
        MapController.Instance.AddArrowToMonster();
        game.ShouldShow("Guide Arrow");

        game.TapMonster(lair)
            .ShouldShow("Goblin Level 1")
            .ShouldShow("hidden_resource_l")
            .Tap("TileAttack")
            .SendMarch();
        // The monster is fetched while its tile is still occupied, because its MarkedForRepool
        // flag is checked after the tile has emptied.
        var monster = game.LookAtTile(lair).MonsterAt(lair);
        game.WaitUntil(() => monster.MonsterState == MapMonster.State.Battle, 30);
        game.WaitUntil(() => Stage.Root.GetInChildren<MapBattleDamageText>() != null, 10, "a damage number");
        game.WaitUntil(() => Stage.Root.GetInChildren<MapBattleOutcome>() != null, 30, "the outcome");
        game.WaitUntil(() => game.MapTile(lair).IsEmpty, 30);
        Assert.True(monster.MarkedForRepool);

        game.Wait(30).DismissLevelUps();
        Assert.Empty(GameManager.Instance.PlayerMarchesInfo);
        Assert.Equal(1, game.OnServer(player => player.Get<HuntingRecord>().HighestLevel));
        game.ShouldAgreeWithServer();
    }

    [Scenario]
    public void TheFairsTokensAreAmongAMonstersRewardsWhileTheyCanBeFound()
    {
        using var game = Play.From(Saves.Midgame);
        Open().ShouldNotShow("Fair Token");

        game.ComeBackAfter(days: 1);

        Open().ShouldShow("Fair Token", "Royal Token");

        // The lair answers too, wherever the monsters are.
        Play Open() => game.OpenTile(game.PutSite(SiteKind.Monster, 5)).ShouldShow("TileAttack");
    }

    [Scenario]
    public void SearchingAgainStepsThroughTheResultsUntilTheyAreForgotten()
    {
        using var game = Play.From(Saves.NewPlayer);
        var (near, far) = (game.PutSite(SiteKind.Field, 6, type: 1), game.PutSite(SiteKind.Field, 6, 1, distance: 4));
        game.OpenMap().Wait(1);

        List<Vector2> visited = [];
        // The first three searches follow at once and give near, far, then near again as the list
        // wraps. The pause of 11 makes the fourth start over at near; had the results been
        // remembered, it would have given far.
        foreach (var pause in (int[])[0, 0, 0, 11])
        {
            game.Wait(pause).SearchMap(MapResourceType.Stone, level: 6);
            visited.Add(Found);
        }

        Assert.Equal([near, far, near, near], visited);
        game.SearchMap(MapResourceType.Monster, level: 25).ShouldShow("SearchMapNotFound");
        // Covers the whole play: neither the field searches nor the monster search without a
        // result may ask for a monster.
        Assert.Empty(game.Sent("getMonster"));
        game.Escape().ShouldNotShow("SearchMapGo").Tap("Zoom");
    }

    [Scenario]
    public void AMonsterWalksTheSameLoopForEverybodyAndGrowsWithItsLevel()
    {
        using var game = Play.From(Saves.NewPlayer);
        var lairs = Array.ConvertAll([1, 25], level => game.PutSite(SiteKind.Monster, level));
        var (least, greatest) = (game.OpenMap().MonsterAt(lairs[0]), game.MonsterAt(lairs[1]));
        Assert.Equal((5, 27), (Figures(least), Figures(greatest)));
        Assert.Equal((2f, 19), (least.CacheResource!.TotalTime, greatest.CacheResource!.path.Count));

        var before = greatest.CurrentPosition;
        var after = game.Wait(12).MonsterAt(lairs[1]).CurrentPosition;
        Assert.NotEqual(before, after);
        // The view goes 60 tiles away and back, and the monster is looked up anew. It must stand
        // where it would have walked to, not at the start of its loop; 0.4 leaves room for its
        // steps meanwhile.
        game.LookAtTile(game.Home + new Vector2(60, 0)).LookAtTile(game.Home);
        Assert.InRange(Vector3.Distance(after, game.MonsterAt(lairs[1]).CurrentPosition), 0, 0.4f);

        static int Figures(MapMonster monster) => monster.Node.GetAllInChildren<MapObject>().Count();
    }

    [Scenario]
    public void APointAddedToAMonstersLoopIsReachedAtItsSpeed()
    {
        using var game = Play.From(Saves.NewPlayer);
        var monster = new MonsterCacheResource(JsonNode.Parse("""{"id": 7, "x": 10, "y": 10, "level": 3}"""));

        // The given time lies 12.5 past the end of the loop, so the new stop extends the path.
        monster.AddPointInPath(11, 10, monster.TotalTime + 12.5f);

        Assert.Contains(monster.path, stop => stop.point == new Vector2(11, 10));
        // Zipping the path with itself shifted by one gives each leg as a pair of stops. Legs that
        // start and end on the same point are left out, since standing still has speed 0.
        foreach (
            var (from, to) in monster.path.Zip(monster.path.Skip(1)).Where(leg => leg.First.point != leg.Second.point)
        )
            Assert.Equal(
                MonsterCacheResource.speed,
                Vector2.Distance(from.point, to.point) / (to.time - from.time),
                0.001
            );
    }

    [Scenario]
    public void AFortIsRalliedOnlyWithAHallOfWarAndOnce()
    {
        using var game = Play.From(Saves.Maxed);
        var fort = game.PutSite(SiteKind.Fort, 1);
        // The flag is set on the client alone, so the first refusal and the later rally use the
        // same fort and the same open tile.
        Game.Instance.hasHallOfWarBuilding = false;
        game.TapMapTile(fort).ShouldShow("Recommended: 4,000 troops of Tier 1").Tap("TileRally");
        game.ShouldShow("RallyPointNoBuildingMessage");

        Game.Instance.hasHallOfWarBuilding = true;
        game.Tap("TileRally").SendMarch();
        game.TapMapTile(fort).Tap("TileRally").ShouldShow("OneRallyPerPlayerMessage").Escape();

        game.Wait(TimeSpan.FromMinutes(7)).WaitUntil(() => game.MapTile(fort).IsEmpty, 120);
    }
}
