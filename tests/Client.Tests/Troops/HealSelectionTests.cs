/*
 * Checks the sums of HealSelection without a running game. Wounded pairs four kinds of troop with
 * wounded counts from JSON, and each test selects everything before it reads a result. A troop
 * costs 10 food and 1.5 seconds to heal.
 */
using tovo;

namespace Zund.Client.Tests.Troops;

public class HealSelectionTests
{
    private static HealSelection Wounded(string json) =>
        new([Kind(3, 4), Kind(1, 1), Kind(1, 2), Kind(2, 1)], JsonNode.Parse(json));

    private static Troop Kind(int tier, int type) =>
        new(
            JsonNode.Parse(
                $$"""{ "tier": {{tier}}, "type": {{type}}, "healRequirements": { "time": 1.5, "resources": { "food": 10 } } }"""
            )
        );

    [Fact]
    public void TheRequestListsTiersInOrderAndLeavesOutWhatIsNotChosen()
    {
        var selection = Wounded("""{ "1": { "1": 120, "2": 40 }, "2": { "1": 7 }, "3": { "4": 5 } }""");
        selection.SelectAll();
        // Entries keep the order in which Wounded lists the kinds, so the last is tier 2, type 1,
        // and its tier drops out of the request.
        selection.Entries[^1].Selected = 0;

        Assert.Equal(
            """{"1":{"1":"120","2":"40"},"3":{"4":"5"}}""",
            selection.GenerateJsonWithCurrentSelectedTroops().ToJsonString()
        );
        Assert.Equal(new ResourceBill { Food = 1650 }, selection.Cost);
    }

    [Fact]
    public void EachKindsTimeIsCutToWholeSeconds()
    {
        var selection = Wounded("""{ "1": { "1": 3, "2": 3 } }""");
        selection.SelectAll();

        // Each kind's 3 x 1.5 = 4.5 seconds is cut to 4 before adding, which gives 8 and not 9.
        Assert.Equal(8, selection.Seconds);
    }

    [Theory]
    [InlineData(100, 9999, 80, 20, true)]
    [InlineData(100, 305, 30, 0, false)]
    [InlineData(200, 900, 80, 10, false)]
    [InlineData(100, 9, 0, 0, false)]
    [InlineData(0, 9999, 0, 0, true)]
    public void QueueingAllStaysWithinBedsAndStock(uint beds, ulong food, uint first, uint second, bool sufficed)
    {
        var selection = Wounded("""{ "1": { "1": 80, "2": 80 } }""");
        selection.SelectAll();

        // In these cases false means that food ran short: 900 food heals 90, so 80 and 10. Too few
        // beds alone still give true.
        Assert.Equal(sufficed, selection.Fill(beds, new ResourceBill { Food = food }));
        Assert.Equal([first, second], selection.Entries.Select(entry => entry.Selected));
    }
}
