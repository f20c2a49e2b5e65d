/*
 * Checks how subscriptions, bundle texts, perks and VIP records read their JSON, mainly what a
 * missing, unknown or oddly valued key leads to. The records are built directly from short
 * literals, and only the bundle title needs a game around it, a blank one.
 */
namespace Zund.Client.Tests.Store;

public class StoreRecordTests
{
    /// <summary>
    /// The gold is gold + streak × increase, held down to cap if there is one: 100 + 3 × 5 = 115,
    /// or 110 with a cap of 110. Growth goes by the presence of increase, so 0 still counts as
    /// growing, and zero gold gives no row at all.
    /// </summary>
    [Theory]
    [InlineData("""{ "gold": 100, "increase": 5, "cap": 200 }""", 3, "115 Gold", true)]
    [InlineData("""{ "gold": 100, "increase": 5, "cap": 110 }""", 3, "110 Gold", true)]
    [InlineData("""{ "gold": 100, "increase": 5 }""", 3, "115 Gold", true)]
    [InlineData("""{ "gold": 100, "increase": 0, "cap": 110 }""", 3, "100 Gold", true)]
    [InlineData("""{ "gold": 100 }""", 3, "100 Gold", false)]
    [InlineData("""{ "gold": 0 }""", 0, null, false)]
    public void ASubscriptionsGoldGrowsWithTheStreak(string rewards, int streak, string? text, bool grows)
    {
        var subscription = new Subscription(JsonNode.Parse($$"""{ "streak": {{streak}}, "rewards": {{rewards}} }"""));
        Assert.Equal(
            (text, grows),
            (subscription.ProductOffering.SingleOrDefault()?.displayText, subscription.MontlyDynamic.Any())
        );
    }

    [Scenario]
    public void ABundlesOwnTitleGoesBeforeTheTermThatItNames()
    {
        using var game = Play.Blank();
        var config = PromoPackConfig.Parse(
            """
            {
              "specialTitle": [{ "key": "German", "value": "Hort" }, { "key": "English", "value": "Hoard" }],
              "specialTitleKey": "Gold",
              "specialTitleDescription": [{ "key": "German", "value": "Viel" }],
              "specialTitleDescriptionKey": "Gold"
            }
            """u8.ToArray()
        )!;
        // The title has an English entry, which wins over the term "Gold". The description has a
        // German one only, so it falls back to the term.
        Assert.Equal(("Hoard", "Gold"), (config.Title, config.Description));
    }

    [Fact]
    public void PerksIgnoreNamesTheyDoNotKnow()
    {
        var perks = new Perks();
        perks.Add(["flying", "1", "secondBuilder"]);
        // A name still wrapped in quotation marks is found too.
        Assert.True(perks.IsPerkAvailable("\"secondBuilder\""));
        Assert.False(perks.IsPerkAvailable("flying"));

        // Names are case-sensitive, so this removes nothing.
        perks.Remove(["SecondBuilder"]);
        Assert.True(perks.IsPerkAvailable("secondBuilder"));
    }

    [Fact]
    public void VipFlagsAndActivityGoByThePresenceOfTheirKeys()
    {
        var level = new VipLevel(
            JsonNode.Parse("""{ "benefits": { "collectAll": false, "bonuses": { "4": 2.5 }, "builder": {} } }""")
        );
        // collectAll is present, so it counts as true although its value is false. An empty
        // builder object gives 0.
        Assert.Equal(
            (true, false, "2.5", 0u),
            (level.CompleteAllQuests, level.CollectAllGifts, level.Bonuses[4], level.Builder)
        );
        // The date lies long past, yet the state is active: having expireAt decides, not its
        // value.
        Assert.True(new VIPState(JsonNode.Parse("""{ "expireAt": "2001-01-01T00:00:00.000Z" }""")).IsActive);
        Assert.False(new VIPState(JsonNode.Parse("""{ "level": 3 }""")).IsActive);
    }
}
