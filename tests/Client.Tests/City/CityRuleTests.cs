/*
 * Checks the rules by which the client turns configuration and player data into limits,
 * capacities, requirements, timers and production. Load starts a game and then LogIn replaces its
 * data with the small Config and a player written as JSON, so the expected numbers can be worked
 * out from the text. Add and SetStock change the state directly, without a request, and Produce
 * makes a lone resource. The state lives in Game.Instance and GameManager.Instance, which is why
 * LogIn resets it before loading.
 */
using static tovo.City.BuildingsTypes;
using static tovo.City.Common.ResourceCollectStatus;

namespace Zund.Client.Tests.City;

public class CityRuleTests
{
    /// <summary>
    /// Holds just the entries that the tests calculate with, and its gaps matter too: the third
    /// level of building 10 has no capacity, and building 15 has no requirements.
    /// </summary>
    private const string Config = """
        {
          "buildings": {
            "1": { "levels": { "1": { "marchCapacity": 500, "activeMarchesCapacity": 1 }, "2": { "marchCapacity": 900, "activeMarchesCapacity": 2 } } },
            "6": { "levels": { "1": { "production": 40 }, "2": { "buildings": { "1": 2 }, "resources": { "2": 100 } }, "3": { "requirements": { "items": [{ "id": 601, "amount": 1 }] } } } },
            "10": { "levels": { "1": { "capacity": 20 }, "2": { "capacity": 50 }, "3": {} } },
            "15": { "levels": { "1": { "totalCollectionLimit": 7 } } }
          },
          "researches": { "38": { "1": { "totalBenefits": 1 } } },
          "minPercentToCollect": 0.05,
          "researchesMaxLevel": { "2": 30, "3": 300, "99": 5 },
          "troops": [{ "tier": 1 }, { "tier": 4 }, { "tier": 5 }],
          "city": { "buildingsByCityLevel": { "6": { "1": 2 } }, "levels": { "1": { "width": 20, "radius": 3 } } }
        }
        """;

    private static Game State => Game.Instance;
    private static GameManager Manager => GameManager.Instance;

    [Scenario]
    public void TheConfigurationFillsTheCitysTables()
    {
        using var game = Load("{}");

        // The castle's two levels set this maximum, although the farm and the barracks have three.
        Assert.Equal(2, Game.constructionMaxLevel);
        // The 300 given for research 3 comes out as 44, and the entry for 99 leaves a maximum of
        // 0.
        Assert.Equal(
            (30, 44, 0),
            (State.Researches[2].MaxLevel, State.Researches[3].MaxLevel, State.Researches[99].MaxLevel)
        );
        // The three troop entries are split between the two lists.
        Assert.Equal((2, 1), (Manager.troops.Count, Manager.arenaTroops.Count));
        Assert.Equal(
            (2, 20, 0),
            (State.BuildingLimits[FARM][1], State.LevelGridSize[1].Width, State.LevelGridSize[1].Height)
        );
    }

    [Scenario]
    public void BuildingsLoadByIndexAndIncompleteOnesAreSkipped()
    {
        // The position in the array is the tile number. The null and the farm without y are
        // skipped but still use up 1 and 3, so the remaining buildings keep the tiles 0, 2 and 4.
        using var game = Load(
            """
            { "buildings": [
              { "type": 1, "level": 2, "x": 5, "y": 6 }, null,
              { "type": 6, "level": 1, "x": 1, "y": 2 }, { "type": 6, "level": 1, "x": 1 },
              { "type": 15, "level": 1, "x": 0, "y": 0 }
            ] }
            """
        );

        Assert.Equal([0, 2, 4], GameManager.buildingTiles.Keys);
        Assert.Equal((1, 2, 40), (State.GetBuilding(2)!.X, State.GetBuilding(2)!.Y, State.GetBuilding(2)!.Production));
        Assert.Equal((2, 900u, 7u), (State.GetBuildingLevel(CASTLE), State.MarchSize, State.GoldCollectLimit));
        // MaxTiles is one past the last tile, and asking for it gives null instead of an
        // exception.
        Assert.Null(State.GetBuilding(Game.MaxTiles));
        // The farm is still at level 1 of 3, so this does not wait for every building.
        Assert.True(Manager.BuildingsMaxLevelReached());
    }

    [Scenario]
    public void AnUpgradeReplacesItsBarracksCapacityAndANewLogInStartsFromNothing()
    {
        const string player =
            """{ "buildings": [{ "type": 10, "level": 1, "x": 0, "y": 0 }, { "type": 10, "level": 1, "x": 4, "y": 0 }] }""";
        using var game = Load(player);

        // The old 20 of tile 1 has to go before the new 50 is added: 20 + 50 is 70, where a plain
        // sum would give 90. Level 3 has no capacity, which leaves the other barracks' 20.
        Add(BARRACKS, tile: 1, level: 2);
        Assert.Equal(70u, State.TrainCapacity);
        Add(BARRACKS, tile: 1, level: 3);
        Assert.Equal(20u, State.TrainCapacity);

        // Logging in again counts from zero, 20 + 20, and the highest barracks level falls back to
        // 1.
        LogIn(player);
        Assert.Equal((40u, 1), (State.TrainCapacity, State.BuildingsMaxLevel[BARRACKS]));
    }

    [Scenario]
    public void ALevelNeedsItsBuildingsResourcesAndItems()
    {
        using var game = Load("{}");
        // The farm's second level costs exactly 100 wood, so for now only the castle's level
        // stands in the way.
        SetStock(ResourcesTypes.WOOD, 100);
        Add(CASTLE, tile: 0, level: 1);
        Assert.False(State.areConstructionRequirementsMet(FARM, 2));

        Add(CASTLE, tile: 0, level: 2);
        Assert.True(State.areConstructionRequirementsMet(FARM, 2));
        // One wood too few is enough to refuse the level.
        SetStock(ResourcesTypes.WOOD, 99);
        Assert.False(State.areConstructionRequirementsMet(FARM, 2));
        // Level 3 asks for item 601, which this player does not have.
        Assert.False(State.areConstructionRequirementsMet(FARM, 3));

        // The configuration demands nothing for a gold mine, so the refusal comes from the account
        // check alone.
        Assert.False(State.areConstructionRequirementsMet(GOLD_MINE, 1));
        AccountManager.IsFbAuthentificated = true;
        Assert.True(State.areConstructionRequirementsMet(GOLD_MINE, 1));
    }

    [Scenario]
    public void TheSecondSlotCountsOnlyWhileItsBuilderIsHeld()
    {
        const string timers = """
            "upgradeTimer": { "tile_id": 8, "type_id": 13, "level": 1, "time_left": 90, "helps_requested": 0 },
            "upgrade2Timer": { "tile_id": 9, "type_id": 6, "level": 2, "time_left": 60 }
            """;
        using var game = Load($$"""{ {{timers}} }""");
        // Without a held second slot only the first timer counts: tile 8 is the fastest with 90
        // seconds, although tile 9 has 60. The single builder is busy, so the free one is 0.
        Assert.Equal((1, 0, 8), (State.NrOfBuilders, State.GetFreeBuilder(), State.GetFastestBuildTimer()!.TileId));
        // The uncounted timer is still known by its tile and its building type.
        Assert.Equal(2, State.IsBuildingOnTile(9)!.Index);
        Assert.True(State.HasTimerForBuilding(FARM));
        Assert.True(State.hasWatchtowerBuilding);
        // The first timer already carries helps_requested, so only the second can still ask for
        // help.
        Assert.Equal("upgrade2", Assert.Single(State.UserHelpRequests).Text("type"));

        // A slot whose value is null is held for good. Now the second timer counts, and its 60
        // seconds make it the fastest.
        LogIn($$"""{ "builderSlots": { "2": null }, {{timers}} }""");
        Assert.True(State.BuilderSlots.IsPermanentSlot(2));
        Assert.Equal("Building Farm Level 2", State.GetFastestBuildTimer()!.Description);
        Assert.Equal([8, 9], GameManager.currentlyBuildingTileId);
        State.FreeUpgradeTimer(2);
        Assert.Equal(2, State.GetFreeBuilder());

        // An empty timer object means that nothing is being built.
        LogIn("""{ "upgradeTimer": {} }""");
        Assert.False(State.IsBuilding());
    }

    [Scenario]
    public void ATimerCountsWholeSecondsTowardsZero()
    {
        using var game = Play.Blank();
        var timer = new HealTroopsTimer(JsonNode.Parse("""{ "time_left": 3600, "real_time": 4000, "amount": 250 }"""));

        // The steps add up: 0.9, 1.1, 3600.6 and 3601.6 seconds have passed. The rest is cut
        // towards zero, so -0.6 gives 0 where rounding down would give -1, and -1.6 gives -1.
        foreach (var (elapsed, left) in new[] { (0.9, 3599), (0.2, 3598), (3599.5, 0), (1, -1) })
        {
            game.Time.Advance(TimeSpan.FromSeconds(elapsed));
            Assert.Equal(left, timer.TimeLeft);
        }
        Assert.Equal((4000, "Healing 250 Troops"), (timer.RealTime, timer.Description));
    }

    [Scenario]
    public void ProductionPilesUpToTheCapacityAndOffersACollection()
    {
        using var game = Load("{}");
        // 3600 an hour is one a second, so the waiting amount equals the seconds passed.
        var food = Produce("""{ "type": 4, "production": 3600, "capacity": 10000 }""");

        // The threshold is 5 percent of 10,000 and must be exceeded: 500 offers nothing, 501 does.
        // After 20,501 seconds the capacity holds the amount at 10,000.
        foreach (
            var (seconds, waiting, status) in new[]
            {
                (500, 500ul, Common.ResourceCollectStatus.NONE),
                (1, 501ul, COLLECT_AVAILABLE),
                (20_000, 10_000ul, COLLECT_READY),
            }
        )
        {
            game.Time.Advance(TimeSpan.FromSeconds(seconds));
            food.UpdateResourceData();
            Assert.Equal((waiting, status), (food.GetCollectAmount, food.ResourceCollectStatusProperty.Value));
        }

        // A waiting amount that already exceeds the capacity is kept, not cut down to it.
        Assert.Equal(
            12_000ul,
            Produce("""{ "amount": 12000, "production": 3600, "capacity": 10000 }""").GetCollectAmount
        );
        var fromTheFuture = Produce("""{ "amount": 5, "production": 3600, "capacity": 10000 }""");
        // The clock now stands a minute before the resource's time stamp; the negative span must
        // not reduce the 5 that are waiting.
        State.TimeOffset = TimeSpan.FromMinutes(-1);
        Assert.Equal(5ul, fromTheFuture.GetCollectAmount);
    }

    [Scenario]
    public void ProductionAndCapacityGrowWithOwnAndAllianceBonuses()
    {
        using var game = Load("""{ "allianceBonuses": { "35": 10, "5": 5 } }""");

        var stone = Produce("""{ "type": 1, "production": 1000, "capacity": 5000, "productionBonus": 25 }""");
        var food = Produce("""{ "type": 4, "production": 1000 }""");

        // The bonuses are added before they are applied. Stone gets 25 + 10 + 5, so 1000 becomes
        // 1400 and 5000 becomes 7000; food gets only the 10 of bonus 35.
        Assert.Equal((1400u, 7000ul, 1100u), (stone.OverallHourlyIncome, stone.Capacity, food.OverallHourlyIncome));
    }

    [Scenario]
    public void ATavernChestIsFreeWhenDueAndNotUsedUp()
    {
        using var game = Load("{}");
        // The time is taken from the game's own clock, so advancing that clock by a minute makes
        // the chest due.
        var due = game.Time.GetUtcNow().ToUnixTimeSeconds() + 60;
        LogIn(
            $$"""{ "lootCrates": [{ "type": "Mystery", "availableAt": {{due}}, "dailyCount": 1 }, { "type": 1, "claimed": 5, "dailyCount": 5 }] }"""
        );
        IEnumerable<bool> Free() => State.TavernState.Chests.Values.Select(chest => chest!.IsAvailableFree);

        Assert.Equal([false, false], Free());
        game.Time.Advance(TimeSpan.FromMinutes(1));
        // The chest with all 5 of its 5 claims used stays closed although it has no waiting time.
        // The Mystery chest opens at the very second it is due.
        Assert.Equal([false, true], Free());
    }

    private static Play Load(string player)
    {
        var game = Play.From(Saves.NewPlayer);
        LogIn(player);
        return game;
    }

    /// <summary>
    /// Repeats what a log in does, without the server. The user is carried over because the player
    /// JSON contains none and ResetData would lose it. The configuration has to be loaded before
    /// the player, whose buildings look up their capacities and production in it.
    /// </summary>
    private static void LogIn(string player)
    {
        var user = State.User;
        Manager.ResetData();
        State.User = user;
        Manager.LoadDataFromConfig(JsonNode.Parse(Config)!);
        Manager.LoadInitData(new JsonObject { ["player"] = JsonNode.Parse(player) });
    }

    /// <summary>
    /// The level must be set before AddBuilding, which adds that level's figures to the totals.
    /// </summary>
    private static void Add(int type, int tile, int level)
    {
        var building = BuildingFactory.make(type, tile);
        building.Level = level;
        State.AddBuilding(building);
    }

    private static void SetStock(int type, int amount) =>
        State.UpdateResourceData(type, new JsonObject { ["realAmount"] = amount });

    private static Resource Produce(string json)
    {
        var message = JsonNode.Parse(json)!;
        // Stamps the data with the client's present time, so production starts from nothing unless
        // the JSON gives an amount.
        message["updated_at"] = (long)(State.CurrentUtcTime - DateTime.UnixEpoch).TotalSeconds;
        var resource = new Resource();
        resource.SetResourceData(message);
        return resource;
    }
}
