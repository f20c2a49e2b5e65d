/*
 * Checks the troop tables without a running game: how a set of counts is totalled, how a number of
 * figures is shared out among troops, and how names lead back to tiers. Fixed cases pin the
 * rounding, and a generated test holds the sharing to its sum for many inputs.
 */
using CsCheck;
using tovo;

namespace Zund.Client.Tests.Troops;

public class TroopsDataTests
{
    [Fact]
    public void ASetIsTotalledByKindAndTierAndSkipsWhatIsNoNumber()
    {
        var data = TroopsData.Create(JsonNode.Parse("""{ "9": { "9": 9 } }"""));
        // The update replaces the first set, so no 9 is left in the totals. A numeral in quotes
        // counts; the tier "x" and the count "many" are skipped.
        data.UpdateFromJson(
            JsonNode.Parse("""{ "x": { "1": 5 }, "1": { "1": 500, "3": "20", "4": "many" }, "2": { "1": 40 } }""")
        );

        // By type, 500 + 40 = 540 for type 1; by tier, 500 + 20 = 520 for tier 1.
        Assert.Equal([new(1, 540), new(3, 20)], data.troopsPerType);
        Assert.Equal([new(1, 520), new(2, 40)], data.troopsPerTier);
        Assert.Equal([new(1, 500), new(2, 40)], data.GetTroopTiers(1));
        Assert.Equal(560, data.totalTroopsCount.Value);
        Assert.False(data.HasTroopType(4));
    }

    [Theory]
    [InlineData(new[] { 300, 100, 0 }, 10, new[] { 7, 2, 1 })]
    [InlineData(new[] { 1, 1, 1 }, 10, new[] { 4, 3, 3 })]
    [InlineData(new[] { 5, 5 }, 1, new[] { 0, 1 })]
    [InlineData(new[] { 0, 0 }, 5, new[] { 0, 0 })]
    [InlineData(new[] { 1, 1, 98 }, 10, new[] { 1, 1, 8 })]
    [InlineData(new[] { 1, 1, 1, 1 }, 1, new[] { 0, 0, 0, 1 })]
    public void FiguresAreSharedInProportion(int[] counts, int figures, int[] shares) =>
        Assert.Equal(shares, Share(counts, figures));

    [Fact]
    public void SharesAddUpExactlyAndAreNeverNegative() =>
        Gen.Select(Gen.Int[1, 100_000].Array[1, 6], Gen.Int[0, 40])
            .Sample(
                (counts, figures) =>
                    Share(counts, figures) is var shares && shares.Sum() == figures && shares.Min() >= 0
            );

    [Fact]
    public void EveryTroopNameLeadsBackToItsTier()
    {
        for (var tier = 1; tier <= 5; tier++)
        {
            for (var type = TroopTypes.INFANTRY; type <= TroopTypes.SIEGE; type++)
                Assert.Equal(tier, TroopTypes.GetTierFromName(TroopTypes.GetNameFromTierAndType(tier, type)));
        }
        Assert.Equal(0, TroopTypes.GetTierFromName(TroopTypes.GetNameFromTierAndType(2, 5)));
    }

    private static int[] Share(int[] counts, int figures) =>
        [
            .. TroopsData
                .GetNewListWithCount(
                    [.. counts.Select((count, id) => new TroopsData.ToupleHelper((uint)id, count))],
                    figures
                )
                .Select(share => share.count),
        ];
}
