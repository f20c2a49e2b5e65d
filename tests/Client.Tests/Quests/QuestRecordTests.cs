/*
 * Checks how quest records read the server's JSON, without starting a game: rewards, wording and
 * sort order. Each case builds a record from a small piece of JSON and compares what it derives,
 * including for values that are missing or unknown.
 */
namespace Zund.Client.Tests.Quests;

public class QuestRecordTests
{
    [Fact]
    public void RewardsAreListedInAFixedOrder()
    {
        // The JSON names wood first and power last, yet the list comes out in the client's own
        // order. The unknown "mud" is dropped, and a reward that isn't there counts as 0.
        var quest = new BaseQuest(
            JsonNode.Parse(
                """{ "rewards": { "resources": { "wood": 200, "food": 100, "mud": 1 }, "gold": 1500, "power": 7 } }"""
            )
        );

        Assert.Equal(["power_l", "gold_l", "food_l", "wood_l"], quest.GetRewardsDetails().Keys);
        Assert.Equal((200, 0), (quest.GetRewardValue(QuestReward.Wood), quest.GetRewardValue(QuestReward.Iron)));
        Assert.Equal("100 Food", quest.RewardItems[2].GetTooltipTitle());
    }

    /// <summary>
    /// Level 1 is worded as building and a higher level as upgrading, while a count without a level
    /// gives the plural. With neither the text is empty, and an unknown building leaves its name
    /// blank. The category may be written in either case.
    /// </summary>
    [Theory]
    [InlineData("build", """{ "what": "1", "level": 5 }""", "Upgrade Castle to Level 5")]
    [InlineData("Build", """{ "what": "6", "level": 1 }""", "Build: Farm")]
    [InlineData("build", """{ "what": "6", "howMany": 3 }""", "Build 3 Farms")]
    [InlineData("build", """{ "what": "6" }""", "")]
    [InlineData("build", """{ "what": "999", "level": 1 }""", "Build: ")]
    [InlineData("train", """{ "level": 3, "howMany": 20 }""", "Train 20 troops")]
    [InlineData("train", """{ "what": "ranged", "howMany": 20 }""", "Train 20 ranged troops")]
    [InlineData("research", """{ "what": "alchemy", "level": 1 }""", "Research")]
    [InlineData(
        "miscellaneous",
        """{ "type": "destroy", "what": "monsterFort", "level": 2, "howMany": 4 }""",
        "Destroy 4 Level 2 monster forts"
    )]
    [InlineData("miscellaneous", """{ "type": "gather", "what": "wood", "howMany": 50000 }""", "Gather 50k wood")]
    public void ACityQuestIsWordedFromItsRequirement(string category, string requirement, string expected)
    {
        // With two dollar signs only doubled braces insert a value, so the single ones stay part
        // of the JSON.
        var json = JsonNode.Parse($$"""{ "category": "{{category}}", "requirement": {{requirement}} }""");
        Assert.Equal(expected, new CityQuest(json, CityQuest.Category.Completed, 0).GetShortDescription());
    }

    /// <summary>
    /// An order in the JSON beats the position passed in, here 3. Completed quests have 100000
    /// taken off, so 3 becomes -99997 and they come before the rest. Neither "BUILD" nor a number
    /// is accepted as the JSON's own category.
    /// </summary>
    [Theory]
    [InlineData("""{ "category": "build" }""", CityQuest.Category.Build, 3, CityQuest.Category.Build)]
    [InlineData("""{ "category": "BUILD", "order": 40 }""", CityQuest.Category.Build, 40, CityQuest.Category.None)]
    [InlineData("""{ "category": "3" }""", CityQuest.Category.Completed, -99997, CityQuest.Category.None)]
    public void CompletedQuestsSortFirst(string json, CityQuest.Category list, int order, CityQuest.Category kind)
    {
        var quest = new CityQuest(JsonNode.Parse(json), list, 3);
        Assert.Equal((order, kind), (quest.ClientOrder, quest.JSONCategory));
    }

    /// <summary>
    /// A count of one takes the singular, thousands are shortened to "5k", and an unknown type
    /// gives an empty title.
    /// </summary>
    [Theory]
    [InlineData("destroy", "monster", 1, "Defeat a monster")]
    [InlineData("destroy", "monster", 5, "Defeat 5 monsters")]
    [InlineData("gather", "iron", 5000, "Gather 5k iron")]
    [InlineData("juggle", "", 1, "")]
    public void ADailyTaskNamesItself(string type, string what, int howMany, string expected)
    {
        var json = JsonNode.Parse(
            $$"""{ "requirement": { "type": "{{type}}", "what": "{{what}}", "howMany": {{howMany}} } }"""
        );
        Assert.Equal(expected, new DailyTask(json, 0).GetTitle());
    }
}
