namespace tovo.Items;

/// <summary>
/// Proposes which items to use, or to buy, for a wanted amount: a bounded search for the combination with the least
/// overshoot and the fewest items.
/// </summary>
/// <param name="gameItemsDesc">Items of one kind, largest quantity first.</param>
public sealed class ItemsArranger(Item[] gameItemsDesc, bool isBuy)
{
    /// <summary>Candidates that all weigh this or less are good enough to stop early.</summary>
    private const int min_weight_safe = 20;
    private const int EnoughGoodCandidates = 500;
    private const int MostCandidates = 801;
    private const int MostRuns = 1000;
    private const float OvershootWeight = 200;

    private readonly ItemState[] initialItemsState =
    [
        .. gameItemsDesc
            .Where(item => item.Quantity > 0 && (isBuy ? item.GoldCost > 0 : item.Amount > 0))
            .Select(item => new ItemState(
                item.IntegerId,
                item.Quantity,
                isBuy ? (uint)item.GoldCost : 0,
                (uint)item.Amount
            )),
    ];

    private readonly List<Arrangement> arrangements = [];
    private uint wanted_amount;
    private int _budget;
    private int _heaviest;
    private int solveRuns;

    private bool IsBuying => _budget >= 0;

    /// <param name="maxGoldAmountToBuy">The gold budget; negative to use what is owned.</param>
    /// <returns>The best candidate, which falls short when the items or the gold do; empty when there is none.</returns>
    public Arrangement GetArrangement(uint wantedQuantity, int maxGoldAmountToBuy)
    {
        (wanted_amount, _budget, _heaviest, solveRuns) = (wantedQuantity, maxGoldAmountToBuy, 0, 0);
        arrangements.Clear();
        SolveAmount(wantedQuantity, initialItemsState, new Arrangement());

        // The weight cannot tell shortfalls apart, and would prefer the one with the fewest items.
        return arrangements.MinBy(found => (Shortfall(found), found.TotalWeight)) ?? new Arrangement();
    }

    private long Shortfall(Arrangement arrangement) => Math.Max(0, (long)wanted_amount - arrangement.TotalQuantity);

    /// <summary>Returns whether the whole search may go on.</summary>
    private bool SolveAmount(uint wanted, ItemState[] items, Arrangement soFar)
    {
        var goldLeft = _budget - soFar.TotalPrice;
        if (wanted == 0 || GetStartItem(wanted, items, goldLeft) is not { } start)
            return AddArrangement(soFar);

        if (wanted <= items[start].Quanity)
        {
            if (!AddArrangement(soFar.AddStep(items[start], 1)))
                return false;
            if (wanted == items[start].Quanity)
                return true;
            start++;
        }

        var skipped = false;
        foreach (var item in items.Skip(start))
        {
            var uses = (uint)
                Math.Min(wanted / item.Quanity, IsBuying ? goldLeft / Math.Max(1, item.GoldCost) : item.AmountLeft);
            if (uses == 0)
                skipped = true;
            else if (
                !SolveAmount(
                    wanted - uses * item.Quanity,
                    IsBuying ? items : Consume(items, item, uses),
                    soFar.AddStep(item, uses)
                )
            )
                return false;
        }
        return !(IsBuying && skipped) || AddArrangement(soFar);
    }

    /// <summary>The smallest item that covers the amount, else the largest; when buying, one that can be paid for.</summary>
    private int? GetStartItem(uint wanted, ItemState[] items, long goldLeft)
    {
        for (var i = 0; i < items.Length; i++)
        {
            var smallerCovers = i + 1 < items.Length && items[i + 1].Quanity >= wanted;
            if (!smallerCovers && (!IsBuying || items[i].GoldCost <= goldLeft))
                return i;
        }
        return null;
    }

    private static ItemState[] Consume(ItemState[] items, ItemState used, uint uses) =>
        [
            .. items
                .Select(item => item == used ? item with { AmountLeft = item.AmountLeft - uses } : item)
                .Where(item => item.AmountLeft > 0),
        ];

    /// <summary>Collects a candidate, and returns whether the search may go on.</summary>
    private bool AddArrangement(Arrangement candidate)
    {
        if (
            candidate.Steps.Length > 0
            && !arrangements.Exists(known => known.Steps.AsSpan().SequenceEqual(candidate.Steps))
        )
        {
            arrangements.Add(candidate with { TotalWeight = GetWeight(candidate) });
            _heaviest = Math.Max(_heaviest, arrangements[^1].TotalWeight);
        }
        return CanContinue();
    }

    private bool CanContinue() =>
        solveRuns++ <= MostRuns
        && arrangements.Count < MostCandidates
        && (arrangements.Count <= EnoughGoodCandidates || _heaviest > min_weight_safe);

    /// <summary>One for each item used and two for each percent of overshoot.</summary>
    private int GetWeight(Arrangement arrangement)
    {
        // A shortfall wraps round, and so weighs more than any overshoot.
        var overshoot = unchecked(arrangement.TotalQuantity - wanted_amount);
        return (int)(
            (float)overshoot / wanted_amount * OvershootWeight + arrangement.Steps.Sum(step => step.AmountUsed)
        );
    }

    public readonly record struct Step(int ItemId, uint AmountUsed);

    public sealed record Arrangement
    {
        /// <summary>One for each item, by item id.</summary>
        public Step[] Steps { get; private init; } = [];
        public uint TotalQuantity { get; private init; }
        public uint TotalPrice { get; private init; }
        public int TotalWeight { get; internal init; }

        internal Arrangement AddStep(ItemState item, uint uses)
        {
            var earlier = Array.Find(Steps, step => step.ItemId == item.ItemId).AmountUsed;
            var steps = Steps.Where(step => step.ItemId != item.ItemId).Append(new(item.ItemId, earlier + uses));
            return new()
            {
                Steps = [.. steps.OrderBy(step => step.ItemId)],
                TotalQuantity = TotalQuantity + uses * item.Quanity,
                TotalPrice = TotalPrice + uses * item.GoldCost,
            };
        }
    }

    internal readonly record struct ItemState(int ItemId, uint Quanity, uint GoldCost, uint AmountLeft);
}
