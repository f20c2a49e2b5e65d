/*
 * Checks how the client turns configuration, player data and pushes into event state: titles, open
 * tiles, points, the arena's zones and seasonal names. Most tests load hand-written JSON over a
 * newcomer's save and read the result from the game's static instances, without going through the
 * screens. Loading comes first, since pushes and lookups work on the events that the loaded player
 * has.
 */
namespace Zund.Client.Tests.Events;

public class EventStateTests
{
    [Scenario]
    public void EventsAreNamedForTheSeasonAndOpenTilesOnlyWhileTheyRun()
    {
        using var game = Play.From(Saves.NewPlayer)
            .LoadConfig("""{ "specialEvent": 1, "attackableResourceTiles": { "5": { "4": true } } }""")
            .LoadPlayer(
                """
                { "kingdomEvent": { "kingdoms": [401, 402], "type": "defeatMonsters", "difficulty": "hard",
                    "startAt": "2001-01-01T00:00:00.000Z", "finishAt": "2999-01-01T00:00:00.000Z",
                    "attackableResourceTiles": { "1": { "5": true, "6": false }, "9": { "1": true } } },
                  "event": { "type": "juggle", "attackableResourceTiles": { "2": { "1": true } } },
                  "royaleEvent": { "type": "royale" } }
                """
            );

        // The order is solo, kingdom, royale, whatever the order in the JSON. The unknown type
        // "juggle" gets the general title, and the monster is named for season 1.
        Assert.Equal(
            [("Royal Challenge", ""), ("Pumpkin Goblin Hunt", "Difficulty: Hard"), ("Battle Royale", "")],
            Game.Instance.GameEvents.Select(e => (e.Title, e.DifficultyTitle))
        );
        // Tile (5, 4) comes from the configuration and (1, 5) from the running kingdom event.
        // Level 6 is switched off, type 9 is left out, and (2, 1) belongs to an event without
        // dates, which does not count as running.
        Assert.Equal(
            [(5, 4), (1, 5)],
            Game.Instance.AttackableTilesLevels.Select(tile => ((int)tile.Type, tile.Level))
        );
        Assert.Equal((false, true), (KvKGameEvent.IsOutlander(402), KvKGameEvent.IsOutlander(401)));
    }

    [Scenario]
    public void PointsGoToTheScopeThatThePushNames()
    {
        using var game = Play.From(Saves.NewPlayer)
            .LoadPlayer("""{ "event": {}, "allianceEvent": {}, "kingdomEvent": { "alliance": {} } }""");
        var (state, changes) = (Game.Instance, 0);
        // Subscribed after loading, so only pushes are counted. Of the four, the one with 9 points
        // for "kvk" changes neither the solo score nor the alliance's and raises nothing, which
        // leaves 3.
        GameManager.UpdateEventPoints.Subscribe(() => changes++);

        game.Push("onRefreshEvent", """{ "points": 1 }""")
            .Push("onRefreshEvent", """{ "points": 9, "scope": "kvk" }""")
            .Push("onRefreshAllianceEventPoints", """{ "points": 2, "scope": "royale" }""")
            .Push("onRefreshAllianceEventPoints", """{ "points": 3, "scope": "kvk" }""");

        Assert.Equal(1, state.FindEvent<UserGameEvent>()?.Details.Points);
        Assert.Equal(2, state.FindEvent<AllianceGameEvent>()?.Details.Points);
        Assert.Equal(3, state.FindEvent<KvKGameEvent>()?.AllianceDetails?.Points);
        Assert.Equal(3, changes);
    }

    /// <summary>
    /// The queue text is pasted behind the arena object, so it has to be empty or begin with its
    /// own comma for the JSON to stay valid.
    /// </summary>
    [Scenarios]
    [InlineData("alive", "", GameType.BattleRoyale)]
    [InlineData("dead", "", GameType.MainGame)]
    [InlineData("alive", """, "arenaQueue": { "count": 4 }""", GameType.MainGame)]
    public void OnlyALivingPlayerOutsideTheQueueReturnsToTheArena(string status, string queue, GameType expected)
    {
        using var game = Play.From(Saves.NewPlayer)
            .LoadPlayer($$"""{ "arena": { "status": "{{status}}" } {{queue}} }""");

        Assert.Equal(expected, GameManager.gameType);
    }

    [Scenario]
    public void TheSafeZoneIsRingedByWarningAndLavaUntilTheNextLogIn()
    {
        using var game = Play.From(Saves.NewPlayer)
            .LoadPlayer(
                """
                { "arena": { "status": "alive", "match": { "k": 33, "details": {
                    "current": { "center": { "x": 256, "y": 10 }, "size": { "x": 101, "y": 4 } },
                    "next": { "center": { "x": 256, "y": 10 }, "size": { "x": 20, "y": 4 } } } } } }
                """
            );
        var arena = ArenaHelper.Instance;
        // The match belongs to kingdom 33 and the loaded player does not, so even a tile outside
        // the zone is not lava for him. The same tile is lava once the user is replaced.
        Assert.False(arena.TileInsideLava(819, 1034));
        Game.Instance.User = new User(JsonNode.Parse("""{ "k": 33 }"""));
        string Ground(int x) =>
            arena.TileInsideLava(x, 1034) ? "lava"
            : arena.TileInsideWarning(x, 1034) ? "warning"
            : "safe";

        // The zone's centre (256, 10) lies at map tile (768, 1034). A width of 101 covers 718 to
        // 818, with lava beyond. The next zone's width of 20 reaches 10 tiles each way, so 778 is
        // still safe and 779 is the first warning.
        Assert.Equal(
            ["lava", "warning", "safe", "warning", "warning", "lava"],
            new[] { 717, 718, 778, 779, 818, 819 }.Select(Ground)
        );

        Game.Instance.ResetGameData();
        // Tile 778 was safe ground a moment ago, so a zone that outlived the reset would show
        // here.
        Assert.False(arena.TileInsideArena(778, 1034));
    }

    /// <summary>
    /// A season without a shop of its own keeps the plain type, as Thanksgiving does. The undefined
    /// value 7 has no monster name, yet its token's sprite still gets the number as suffix.
    /// </summary>
    [Theory]
    [InlineData(SpecialEventType.None, "Monster", "shop", "shop_event_currency_rare")]
    [InlineData(SpecialEventType.easter, "Monster", "shop_easter", "shop_event_currency_rare_easter")]
    [InlineData(SpecialEventType.Christmas, "Frost Goblin", "shop_christmas", "shop_event_currency_rare_christmas")]
    [InlineData(SpecialEventType.ThanksGiving, "Harvest Thief", "shop", "shop_event_currency_rare_thanksgiving")]
    [InlineData((SpecialEventType)7, "", "shop", "shop_event_currency_rare_7")]
    public void NamesFollowTheSeason(SpecialEventType season, string monster, string shop, string token)
    {
        Assert.Equal(monster, SpecialEventHandler.GetMonsterName(season));
        Assert.Equal(shop, new ShopEvent(new JsonObject { ["specialEvent"] = (int)season }).GetTypeName());
        Assert.Equal(token, SpecialEventHandler.GetTokenSpriteName(TokenType.Rare, season));
    }
}
