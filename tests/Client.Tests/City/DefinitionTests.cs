/*
 * Checks how configuration JSON is turned into building, research and price figures, and that the
 * types built from code have their classes and texts. Most building cases query one shared
 * ConstructRequirements, parsed once from a small literal whose gaps are deliberate test inputs.
 * Research and gold cases parse their own JSON, and the last test walks the factory, the troops
 * and the name tables against Localization. No game is started here, so the figures come straight
 * from the parsers.
 */
using tovo;
using static tovo.City.BuildingsTypes;

namespace Zund.Client.Tests.City;

public class DefinitionTests
{
    /// <summary>
    /// Entries leave out different things on purpose: FARM (6) has no time at level 1 and no y
    /// size, BARRACKS (10) has no levels, and STOREHOUSE (4) has a table for its capacity. Changing
    /// an entry affects several tests at once.
    /// </summary>
    private static readonly ConstructRequirements Buildings = new(
        JsonNode.Parse(
            """
            {
              "4": { "group": "economy", "levels": { "1": { "capacity": { "1": 100, "2": 200 } } } },
              "6": {
                "group": "economy",
                "size": { "x": 3 },
                "levels": {
                  "1": { "capacity": 5000 },
                  "2": {
                    "time": 60,
                    "rewards": { "power": 12.5, "resources": { "4": 1000 } },
                    "bonuses": { "a": 0, "b": 3, "c": -1 },
                    "requirements": { "items": [{ "id": 7, "amount": 2 }] }
                  }
                }
              },
              "10": { "group": "military" },
              "21": { "group": "decorations" },
              "22": { "group": "decoration" }
            }
            """
        )
    );

    /// <summary>
    /// Callers must tell two kinds of absence apart. FARM level 1 exists without a time and reads
    /// -1, while level 3 is not defined and reads 0. Likewise, resources are an empty collection
    /// for a defined level without any, but null for BARRACKS, which has no levels.
    /// </summary>
    [Fact]
    public void AnOmittedFigureReadsMinusOneAndAnUndefinedLevelZero()
    {
        Assert.Equal(
            (-1, 60, 0),
            (Buildings.GetTimeNeeded(FARM, 1), Buildings.GetTimeNeeded(FARM, 2), Buildings.GetTimeNeeded(FARM, 3))
        );
        Assert.Equal((3, -1), (Buildings.Buildings[FARM].BuildingSize.X, Buildings.Buildings[FARM].BuildingSize.Y));
        Assert.Empty(Buildings.GetResourcesNeeded(FARM, 1)!);
        Assert.Null(Buildings.GetResourcesNeeded(BARRACKS, 1));
        Assert.Equal((2, 0), (Buildings.GetMaxLevel(FARM), Buildings.GetMaxLevel(BARRACKS)));
    }

    /// <summary>
    /// GetCapacity reads 0 when the capacity is a table, as with STOREHOUSE. GetVaultCapacity takes
    /// the table's key first and the level second: (2, 1) finds 200 under key "2" of level 1, and
    /// key 3, which is not in the table, gives 0.
    /// </summary>
    [Fact]
    public void CapacityIsANumberOrTheStorehousesTable()
    {
        Assert.Equal((5000, 0), (Buildings.GetCapacity(FARM, 1), Buildings.GetCapacity(STOREHOUSE, 1)));
        Assert.Equal((200, 0), (Buildings.GetVaultCapacity(2, 1), Buildings.GetVaultCapacity(3, 1)));
    }

    /// <summary>
    /// The nested resources are split off from the other rewards, so "power" stays alone in the
    /// first dictionary. Bonuses of 0 and -1 are dropped and b = 3 survives. The list of id and
    /// amount becomes a dictionary from id to amount.
    /// </summary>
    [Fact]
    public void ALevelSeparatesItsRewardsAndKeepsOnlyRealBonuses()
    {
        Assert.Equal(new() { ["power"] = 12.5f }, Buildings.GetRewards(FARM, 2));
        Assert.Equal(new() { [4] = 1000 }, Buildings.GetResourcesRewards(FARM, 2));
        Assert.Equal(new() { ["b"] = 3 }, Buildings.GetBonuses(FARM, 2));
        Assert.Equal(new() { [7] = 2 }, Buildings.GetItems(FARM, 2));
    }

    /// <summary>
    /// Sequence equality makes the order part of the contract. BARRACKS is left out of the economy
    /// list because its group is military. Of the two decoration entries, whose group names differ
    /// by one letter, the full list holds one.
    /// </summary>
    [Fact]
    public void BuildMenusListTheirGroupInTheConfigurationsOrder()
    {
        Assert.Equal(
            [(STOREHOUSE, -1), (FARM, -1)],
            Buildings.GetConstructionBuildingList(BuildingGroup.ECONOMY).Select(b => (b.Type, b.Tile))
        );
        Assert.Equal([STOREHOUSE, FARM, BARRACKS, TREE1], Buildings.GetAllBuildings().Select(b => b.Type));
    }

    /// <summary>
    /// Type 6 at level 2 exists in both tables with different times, 60 and 90, so a mix-up of the
    /// two kinds shows. A research has a single bonus number, returned under its details text, and
    /// level 3, which is empty, gives null instead of an empty dictionary.
    /// </summary>
    [Fact]
    public void RequirementsAnswerForTheKindAsked()
    {
        var researches = JsonNode.Parse(
            """{ "6": { "2": { "timeToComplete": 90, "bonus": 4, "requirements": { "resources": { "5": 30 } } }, "3": {} } }"""
        );
        var requirements = new Requirements(Buildings, new ResearchRequirements(researches));
        const Requirements.RequirementType research = Requirements.RequirementType.Research;

        Assert.Equal(
            (60, 90),
            (
                requirements.GetTimeNeeded(Requirements.RequirementType.Construction, 6, 2),
                requirements.GetTimeNeeded(research, 6, 2)
            )
        );
        Assert.Equal(new() { [5] = 30 }, requirements.GetResourcesNeeded(research, 6, 2));
        Assert.Equal(new() { [ResearchTypes.details[6]] = 4 }, requirements.GetBonuses(research, 6, 2));
        Assert.Null(requirements.GetBonuses(research, 6, 3));
        Assert.Null(requirements.GetItemsNeeded(research, 6, 2));
    }

    /// <summary>
    /// The first step that is long enough and has an amount sets the price: 61 seconds passes over
    /// the 600 step, which has none, and costs 100. Beyond the last step the price grows in
    /// proportion and is cut to a whole number: 3700 / 3600 × 100 = 102.8 gives 102.
    /// </summary>
    [Theory]
    [InlineData(0, 10)]
    [InlineData(60, 10)]
    [InlineData(61, 100)]
    [InlineData(3601, 100)]
    [InlineData(3700, 102)]
    [InlineData(7200, 200)]
    public void GoldIsPricedByStepAndThenInProportion(int seconds, int gold)
    {
        var steps = JsonNode.Parse(
            """[{ "time": 60, "amount": 10 }, { "time": 600 }, { "time": 3600, "amount": 100 }]"""
        );
        Assert.Equal(gold, new InstantBuildCosts(steps).getGoldNeeded(seconds));
    }

    /// <summary>
    /// Matching ignores case, a numbered key can name a different research from the plain one, and
    /// two spellings may share a type. An unknown or empty key gives 0.
    /// </summary>
    [Theory]
    [InlineData("TROOPATTACK", 37)]
    [InlineData("troopAttack2", 49)]
    [InlineData("constructionSpeed", 1)]
    [InlineData("construction", 1)]
    [InlineData("scouting", 10)]
    [InlineData("alchemy", 0)]
    [InlineData("", 0)]
    public void AQuestsKeyNamesAResearch(string key, int type) =>
        Assert.Equal(type, ResearchTypes.GetResearchType(key));

    [Fact]
    public void EveryTypeHasItsClassAndItsEnglishTexts()
    {
        // The second argument of Range is a count, so the types run from CASTLE to CASTLE + TREE2
        // - 1. That ends at TREE2 only while CASTLE is 1.
        var buildings = Enumerable.Range(CASTLE, TREE2).Select(type => BuildingFactory.make(type, 7)).ToList();
        Assert.Equal(Enumerable.Range(CASTLE, TREE2), buildings.Select(b => b.Type));

        var troops =
            from tier in Enumerable.Range(1, 5)
            from type in Enumerable.Range(1, 4)
            select new Troop(new JsonObject { ["tier"] = tier, ["type"] = type });
        // The array is filled before MissingTerms is read, so lookups made by these getters have
        // already happened. Intersecting ignores missing terms that belong to other texts.
        string[] texts =
        [
            .. buildings.SelectMany(b => new[] { b.Name, b.LongDescription, b.HelpTip }),
            .. troops.SelectMany(t => new[] { t.Name, t.TypeName, t.Description }),
            .. names,
            .. namesPlural,
            .. descriptions,
            .. ResearchTypes.names,
            .. ResearchTypes.details,
            .. ResourcesTypes.names,
            .. ResourcesTypes.kingdomTileNames,
        ];
        Assert.Empty(texts.Intersect(Localization.MissingTerms));
    }
}
