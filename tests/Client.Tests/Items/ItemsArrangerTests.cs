/*
 * Checks which items ItemsArranger picks to reach a wanted amount, both from owned stock and by
 * purchase within a budget of gold. Worth builds the items, Describe flattens the chosen steps
 * into text such as "1x2 3x1", and the theories compare that text together with the total quantity
 * or price. The items are handed over with the largest quantity first.
 */
namespace Zund.Client.Tests.Items;

public class ItemsArrangerTests
{
    private static Item Worth(int id, uint quantity, int owned = 0, int price = 0) =>
        new()
        {
            Id = $"{id}",
            Quantity = quantity,
            Amount = owned,
            GoldCost = price,
        };

    private static string Describe(ItemsArranger.Arrangement answer) =>
        string.Join(' ', answer.Steps.Select(step => $"{step.ItemId}x{step.AmountUsed}"));

    /// <summary>
    /// 4500 could be met by five items of 1000 or one of 5000, both giving 5000, and the single use
    /// wins. 100000 is more than the 45000 owned, so the whole stock is used.
    /// </summary>
    [Theory]
    [InlineData(0, "", 0)]
    [InlineData(4500, "2x1", 5000)]
    [InlineData(12000, "1x2 3x1", 12000)]
    [InlineData(26000, "1x1 2x1 3x2", 26000)]
    [InlineData(100000, "1x10 2x3 3x2", 45000)]
    public void OwnedItemsAreChosenForLittleWasteAndFewUses(uint wanted, string steps, uint total)
    {
        var arranger = new ItemsArranger([Worth(3, 10000, 2), Worth(2, 5000, 3), Worth(1, 1000, 10)], isBuy: false);
        var answer = arranger.GetArrangement(wanted, -1);
        Assert.Equal((steps, total), (Describe(answer), answer.TotalQuantity));
    }

    [Theory]
    [InlineData(10000, "1x1 2x3", 680)]
    [InlineData(600, "1x1 2x1", 560)]
    [InlineData(50, "", 0)]
    public void PurchasesStayWithinTheBudget(int gold, string steps, uint price)
    {
        var arranger = new ItemsArranger([Worth(1, 10000, price: 500), Worth(2, 1000, price: 60)], isBuy: true);
        var answer = arranger.GetArrangement(12500, gold);
        Assert.Equal((steps, price), (Describe(answer), answer.TotalPrice));
    }

    [Fact]
    public void WithTooLittleGoldTheSmallestShortfallWinsHoweverManyItemsItTakes()
    {
        // Thirty of item 2 cost 990 and give 150,000, while one of item 1 with six of item 2 costs
        // 998 and gives only 130,000.
        Item[] items = [Worth(1, 100_000, price: 800), Worth(2, 5000, price: 33), Worth(3, 12_000, price: 100)];
        var answer = new ItemsArranger([.. items.OrderByDescending(item => item.Quantity)], true).GetArrangement(
            int.MaxValue,
            1000
        );
        Assert.Equal(150_000u, answer.TotalQuantity);
    }

    [Fact]
    public void ALargeSearchEndsWithAnAnswerThatCoversTheAmount()
    {
        Item[] items = [.. Enumerable.Range(1, 14).Reverse().Select(n => Worth(n, (uint)(n * n * 997), owned: 40))];
        Assert.InRange(
            new ItemsArranger(items, false).GetArrangement(12_345_678, -1).TotalQuantity,
            12_345_678u,
            12_500_000u
        );
    }
}
