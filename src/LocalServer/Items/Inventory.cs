namespace Zund.LocalServer.Items;

/// <summary>A player's items. Spending too many refuses the request; every change reaches the client by itself.</summary>
public sealed class Inventory
{
    // The client keeps counts in 32 bits.
    private const long MaxCount = int.MaxValue;

    private readonly HashSet<int> _touched = [];

    /// <summary>By item id; never holds a zero.</summary>
    public SortedDictionary<int, int> Counts { get; init; } = [];

    /// <summary>How many turned into what stands in for them, by their own id (<see cref="Heroes.LeaderLoot"/>).</summary>
    public SortedDictionary<int, int> Exchanged { get; init; } = [];

    public int Count(int id) => Counts.GetValueOrDefault(id);

    public void Give(int id, long amount = 1)
    {
        Require(amount >= 0);
        Set(ItemCatalogue.Get(id).Id, Math.Min(Count(id) + amount, MaxCount));
    }

    public void Give(IReadOnlyDictionary<int, int> items)
    {
        foreach (var (id, amount) in items)
            Give(id, amount);
    }

    public void Spend(int id, long amount = 1)
    {
        Require(amount >= 0);
        Require(amount <= Count(id), "ServerNotEnoughItems");
        Set(id, Count(id) - amount);
    }

    public void Spend(IReadOnlyDictionary<int, int> items)
    {
        foreach (var (id, amount) in items)
            Spend(id, amount);
    }

    /// <summary>The new totals of the items that this transaction gave or spent.</summary>
    internal Dictionary<int, int> Changes() => _touched.ToDictionary(id => id, Count);

    private void Set(int id, long count)
    {
        _touched.Add(id);
        if (count == 0)
            Counts.Remove(id);
        else
            Counts[id] = (int)count;
    }
}
