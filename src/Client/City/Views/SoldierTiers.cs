namespace tovo.City;

/// <summary>Which tiers the castle's soldiers have: the further the military research, the better.</summary>
public static class SoldierTiers
{
    private static readonly int[][] weightsPerTier =
    [
        [100, 0, 0, 0],
        [60, 40, 0, 0],
        [20, 30, 50, 0],
        [10, 20, 30, 40],
    ];

    private static readonly ResearchTypes.Type[] Unlocks =
    [
        ResearchTypes.Type.Military_Pikemen,
        ResearchTypes.Type.Military_ArmoredSwordsmen,
        ResearchTypes.Type.Military_RoyalGuard,
    ];

    /// <summary>How many soldiers of a tier are still to be placed.</summary>
    public readonly record struct ToupleHelper(int tier, int count);

    public static int[] GetOriginalTierList() =>
        weightsPerTier[Array.FindLastIndex(Unlocks, Game.Instance.HasResearch) + 1];

    /// <summary>Shares the soldiers out by weight; what the rounding leaves goes to the lowest tiers.</summary>
    public static List<ToupleHelper> GetNewListWithCount(int[] orig, int count)
    {
        var sum = orig.Sum();
        var counts = Array.ConvertAll(orig, weight => (int)((float)weight / sum * count));
        for (var tier = 0; counts.Sum() < count; tier = (tier + 1) % orig.Length)
            counts[tier] += orig[tier] > 0 ? 1 : 0;
        return [.. counts.Select((share, tier) => new ToupleHelper(tier, share)).Where(entry => entry.count > 0)];
    }

    /// <summary>Takes one soldier off the list, at random.</summary>
    public static int GetTierFromList(List<ToupleHelper> lst)
    {
        var index = Rng.Range(0, lst.Count);
        var (tier, count) = lst[index];
        if (count > 1)
            lst[index] = new ToupleHelper(tier, count - 1);
        else
            lst.RemoveAt(index);
        return tier;
    }
}
