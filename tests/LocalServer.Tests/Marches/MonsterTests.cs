/*
 * Checks monster hunts from the summons to the report. A test asks the server to call up a monster
 * near the player's castle, or lets a lord find one, sends a march to its tile, moves the game's
 * time on with Wait, and compares the last report with the army, the inventory and the land.
 * Summoned yields the target tile and Hunt the request, and the wait must outlast the march before
 * LastReport has anything to read.
 */
using System.Text.Json.Nodes;
using Zund.LocalServer.City;
using Zund.LocalServer.Heroes;
using Zund.LocalServer.Items;
using Zund.LocalServer.Marches;
using Zund.LocalServer.Monsters;
using Zund.LocalServer.Reports;

namespace Zund.LocalServer.Tests;

public sealed class MonsterTests
{
    private const string Start = "city.cityHandler.startMarch";
    private const string Summon = "map.mapHandler.getMonster";

    [Theory]
    [InlineData(1, "victory")]
    [InlineData(4, "defeat")]
    public void A_newcomers_infantry_beats_only_the_least_of_monsters(int level, string result)
    {
        using var game = new TestGame();
        var lair = Summoned(game, level);
        // Counted before the march, so the loot shows as a difference afterwards.
        var items = game.With(Items);

        game.Ask(Start, Hunt(lair));
        game.Wait(TimeSpan.FromMinutes(3));

        var report = LastReport(game);
        Assert.Equal(result, (string)report["result"]!);
        // The monster stays on its tile only after a defeat.
        Assert.Equal(result == "defeat", game.With(player => player.World.Land.At(lair) is not null));
        // A defeat may carry no loot, which counts as 0; otherwise one more item is expected for
        // each entry in the list.
        Assert.Equal(items + (report["loot"]?["items"]!.AsArray().Count ?? 0), game.With(Items));
        // The && keeps the loot from being read unless this was a first kill.
        Assert.Equal(result == "victory", (bool?)report["isFirstKill"] == true && (long)report["loot"]!["xp"]! >= 60);
        Assert.Equal((long)report["troopsRemaining"]!, game.With(player => player.Get<Army>().Home.Total));
        // He has no hospital yet.
        Assert.Equal((long)report["troopSent"]! - (long)report["troopsRemaining"]!, (long)report["troopsKilled"]!);

        static int Items(Player player) => player.Get<Inventory>().Counts.Values.Sum();
    }

    [Fact]
    public void A_hunt_needs_stamina()
    {
        using var game = new TestGame();
        var lair = Summoned(game, 1);
        // From a full bar this leaves 500, too little even for a level 1 hunt.
        game.With(player => player.SpendStamina(HeroTable.Instance.StaminaCapacity - 500));

        game.Refused(Start, Hunt(lair));

        Assert.Empty(game.With(player => player.World.MarchesOf(player.Id)));
    }

    [Fact]
    public void The_search_calls_up_one_monster_of_a_level_and_only_for_a_while()
    {
        using var game = new TestGame();
        var lair = Summoned(game, 10);
        // A second search for the same level must lead to the monster already there.
        Assert.Equal(lair, Summoned(game, 10));
        // 0 and 11 lie just outside the range, as 10 was accepted above.
        Assert.All<object?>([0, 11, 1.5, "many", null], level => game.Refused(Summon, new { level }));

        game.Wait(TimeSpan.FromMinutes(31));

        Assert.Null(game.With(player => player.World.Land.At(lair)));
    }

    [Fact]
    public void A_lord_hunts_where_the_player_is_looking()
    {
        using var game = new TestGame(Seed.New, WorldSize.Few);
        var zones = game.With(player => Cell.Around(player.Profile.Castle, 16).Select(cell => cell.Id).ToList());
        game.Ask("map.mapHandler.subscribe", new { zones });

        game.Lord("Brenna").Does("hunt");
        // Read before the wait, because the march and its target are gone once it is over.
        var lair = game.With(player => player.World.AllMarches().Single().Target);
        game.Wait(TimeSpan.FromMinutes(5));

        Assert.Contains(lair.Cell.Id, zones);
        Assert.Null(game.With(player => player.World.Land.At(lair)));
    }

    private static Tile Summoned(TestGame game, int level)
    {
        game.Ask(Summon, new { level });
        // Last throws when no such monster stands near the castle, so a failed summons shows up
        // here.
        return game.With(player =>
            player
                .World.Land.Near(player.Profile.Castle, 4)
                .Last(site => site.Kind == SiteKind.Monster && site.Level == level)
                .Tile
        );
    }

    private static object Hunt(Tile lair) =>
        new
        {
            type = (int)MarchType.AttackMonster,
            finishCoordinateX = lair.X,
            finishCoordinateY = lair.Y,
            troops = JsonNode.Parse("""{ "1": { "1": 20 } }"""),
            useHero = true,
        };

    private static JsonNode LastReport(TestGame game) =>
        game.With(player => player.PeekAll<Report>().Last(report => report.Type == "monsterAttack").Details);
}
