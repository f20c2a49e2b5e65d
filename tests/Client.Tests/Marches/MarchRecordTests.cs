/*
 * Checks, without starting a game, how march records, timers and incoming marches read the
 * server's JSON.
 */
namespace Zund.Client.Tests.Marches;

public class MarchRecordTests
{
    /// <summary>
    /// Type 1 counts as defeated only while it has no troops; types 16 and 8 have none either and
    /// do not.
    /// </summary>
    [Theory]
    [InlineData("""{ "type": 1 }""", true)]
    [InlineData("""{ "type": 1, "troops": { "1": { "2": 5 } } }""", false)]
    [InlineData("""{ "type": 16 }""", false)]
    [InlineData("""{ "type": 8 }""", false)]
    public void OnlyAFightingMarchWithoutTroopsIsDefeated(string json, bool defeated) =>
        Assert.Equal(defeated, new PlayerMarchCacheResource(JsonNode.Parse(json)).IsDefeated);

    /// <summary>
    /// Both sides are sorted and compared in full, so a missing or doubled kind fails.
    /// </summary>
    [Fact]
    public void NoKindOfMarchIsForgotten() =>
        Assert.Equal(Enum.GetValues<March.Type>().Order(), MarchKind.Known.Order());

    /// <summary>
    /// The text shows 1000 less 512 and 2500 less 2048.
    /// </summary>
    [Theory]
    [InlineData(3, "Marching to [X:488  Y:452]")]
    [InlineData(10, "Returning to [X:488  Y:452]")]
    [InlineData(14, "Rally advancing")]
    public void AMarchTimerSaysWhereItIsGoing(int type, string expected) =>
        Assert.Equal(
            expected,
            new MarchTimer(JsonNode.Parse($$"""{ "type": {{type}}, "xFinish": 1000, "yFinish": 2500 }""")).Description
        );

    [Fact]
    public void AnIncomingMarchKeepsWhatWasRevealed()
    {
        var march = new IncomingMarch(
            JsonNode.Parse("""{ "playerName": "Grim", "heroLevel": 4, "troops": { "2": { "1": 500, "3": 0 } } }""")
        );
        march.UpdateObject(
            JsonNode.Parse("""{ "playerCoordinates": { "x": 10, "y": 20 }, "targetCoordinates": { "y": 7 } }""")
        );

        // The update has no hero level, and that stays known. The target gives only y, so x comes
        // from the player's coordinates.
        Assert.Equal(("", true, new Vector2(10, 7)), (march.PlayerName, march.HeroInBattle, march.TargetCoordinates));
        // A count of 0 yields an empty text.
        Assert.Equal(["500", ""], march.GetTroopsTypesAdvanced().Values);
        Assert.Empty(march.GetTroopsTypesArena());
    }
}
