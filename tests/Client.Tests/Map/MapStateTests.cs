/*
 * Checks the state behind the map: positions across kingdoms, the fog record, and the definitions
 * loaded from config and init data. Much of it lives in static members, so each scenario first
 * sets what it needs. Within a scenario the steps build on one another, and moving one changes the
 * values expected later.
 */
namespace Zund.Client.Tests.Map;

public class MapStateTests
{
    [Scenario]
    public void PositionsConvertBetweenTheWorldAndItsKingdoms()
    {
        // Kingdom 65 is shown to players as 312. Kingdoms measure 512 by 1024 tiles, so (1000,
        // 2500) is one kingdom across and two up, at 488 and 452 inside it.
        _ = new KingdomsHandler(JsonNode.Parse("""{ "65": { "displayedId": 312, "name": "Far" } }"""));
        var tile = new Vector2(1000, 2500);

        Assert.Equal(
            "[F:312  X:488  Y:452]",
            KingdomsHandler.GetDisplayCoordinatesFrom1D(KingdomsHandler.GetGridPositionAsInt(tile))
        );
        Assert.Equal("~#312:488:452~", KingdomsHandler.Get3DCoordinatesForChat(tile));
        // A kingdom without an entry goes by its plain number.
        Assert.Equal(
            ("Far", "3"),
            (KingdomsHandler.GetDisplayKingdomName(tile), KingdomsHandler.GetDisplayKingdomName(3))
        );
        Assert.Equal(tile, KingdomsHandler.GetGridPosition(488, 452, 312));
        // The last argument is the displayed number. No kingdom is displayed as 65, so the result
        // is zero.
        Assert.Equal(Vector2.Zero, KingdomsHandler.GetGridPosition(488, 452, 65));

        GameManager.gameType = GameType.BattleRoyale;
        // In this mode 312 is taken as the kingdom's own number. With 32 kingdoms to a row it is
        // row 9, column 24: 24 * 512 + 10 = 12298 and 9 * 1024 + 20 = 9236.
        Assert.Equal(new(12298, 9236), KingdomsHandler.GetGridPosition(10, 20, 312));

        Game.Instance.WarZoneRadius = 40;
        // The middle of a kingdom is (256, 512), so these tiles lie 39 and 40 away: the radius
        // itself is already outside.
        Assert.Equal((true, false), (WarZone.IsTileInForest(new(256, 551)), WarZone.IsTileInForest(new(256, 552))));
    }

    [Scenario]
    public void FogClearsTileByTileAndTheSearchSpiralsOutFromTheCastle()
    {
        // Tile (13, 10) is in cell (1, 1), zone 1 * 2048 + 1 = 2049, at square 2 * 8 + 5 = 21.
        Game.Instance.User = new(JsonNode.Parse("""{ "x": 13, "y": 10 }"""));
        List<int> changed = [];
        MapHelper.OnUpdateFogForZoneIdEvent.Subscribe(change => changed.Add(change.ZoneId));

        MapHelper.RevealFogSquare(2049, 21, true);
        // Clearing the same square twice must raise the event once.
        MapHelper.RevealFogSquare(2049, 21, true);
        Assert.Equal([2049], changed);
        Assert.Equal(
            (true, false),
            (MapHelper.CheckFogOnGridPosition(new(13, 10)), MapHelper.CheckFogOnGridPosition(new(14, 10)))
        );
        // A partly cleared zone is still next to clear, while the search for full fog skips it and
        // finds zone 2.
        Assert.Equal((2049, 2), (MapHelper.GetNextZoneToClear(), MapHelper.GetFirstZoneFullyConveredByFog()));

        // The mask holds all bits but 21, which was cleared above, so the two together complete
        // zone 2049. In the super zone, 4 is bit 2 and clears zone 2. The next in line is then
        // 2050.
        MapHelper.UpdateFogInformation(
            JsonNode.Parse($$"""{ "zones": { "2049": {{~(1UL << 21)}} }, "superZones": { "0": 4 } }""")
        );
        Assert.Equal(2050, MapHelper.GetNextZoneToClear());

        // At the world's edge the search must not step off the map.
        MapHelper.UpdateZonesInSuperZone(0, ulong.MaxValue);
        Assert.Equal(8, MapHelper.GetNextZoneToClear());
    }

    [Scenario]
    public void TheMapsDefinitionsAndLandmarksLoad()
    {
        // The config mixes in entries that must be dropped: the text "junk", a bonus of 0, a level
        // marked false and the unknown resource 9.
        using var game = Play.From(Saves.NewPlayer)
            .LoadConfig(
                """
                {
                  "wonders": [[3, { "bonuses": { "1": 0, "2": 5 } }], "junk"],
                  "kingdomTitles": { "1": { "-1": 5 } },
                  "attackableResourceTiles": { "5": { "4": true }, "1": { "1": true, "2": false }, "9": { "1": true } },
                  "monsters": { "1": { "type": 1, "troops": { "1": { "1": 60, "2": 40 } }, "rewards": [101] }, "5": { "type": 3 } },
                  "specialEvent": 2
                }
                """
            );
        GameManager.Instance.LoadInitData(
            JsonNode.Parse(
                """
                { "landmarks": { "37": { "1": { "x": 100, "y": 200 } }, "1": { "1": {}, "2": {}, "3": {}, "4": {}, "5": {} } } }
                """
            )!
        );
        var state = Game.Instance;

        Assert.Equal([new(2, 5)], state.GetWonderDefinition(WonderType.MORPHINE_SMUGGLERS)!._bonuses);
        Assert.Equal([(WonderTitle.AllResources, 5)], Game.WonderTitles[1].BonusesList);
        // Sorted by resource, not by the order in the config, where 5 comes before 1.
        Assert.Equal(
            [(MapCacheResource.ResourceType.STONE, 1), (MapCacheResource.ResourceType.SILVER, 4)],
            state.AttackableTilesLevels
        );
        Assert.Equal(
            (5, "Frost Goblin", "Ice Dragon"),
            (state.Monsters.MaxMonsterLevel, state.Monsters.GetMonsterName(1), state.Monsters.GetMonsterName(7))
        );
        // The two troop entries of 60 and 40 are joined into one.
        Assert.Equal(100, Assert.Single(state.Monsters.GetMonsterTroops(1)!.troops).count);
        // Kingdom 37 is row 1, column 5, so (100, 200) becomes (5 * 512 + 100, 1024 + 200).
        Assert.Equal(new(2660, 1224), state.Landmarks[37][0].Coordinates);
        // Five landmarks are sent for kingdom 1, and four are listed.
        Assert.Equal([1u, 2, 3, 4], Game.KingdomLandmarks.Select(landmark => landmark.ID));

        game.Push("onRefreshTitle", """{ "ownerAllianceAcronym": "ABC", "ownerName": "Ann", "id": 1 }""")
            .ShouldShow("<ABC> Ann now holds a title in kingdom 1: The King.");
    }
}
