/*
 * Holds troop counts and does the arithmetic on them for armies. Changes made by Add and Take end
 * in Set, which keeps the set sparse: a count of 0 has no entry and a tier without troops is
 * removed. Totals are computed from the groups at each call, so they need no upkeep.
 */
namespace Zund.LocalServer.City;

/// <summary>Counts by tier and type, in the shape that the client reads and sends.</summary>
public sealed class TroopSet : SortedDictionary<int, SortedDictionary<TroopType, long>>
{
    public IEnumerable<(Troop Troop, long Amount)> Groups =>
        from tier in this
        from type in tier.Value
        select (TroopTable.Of(tier.Key, type.Key), type.Value);

    public long Total => Groups.Sum(group => group.Amount);
    public long Power => Groups.Sum(group => group.Troop.Power * group.Amount);
    public long Load => Groups.Sum(group => group.Troop.Load * group.Amount);

    /// <summary>Refuses unknown troops and bad counts.</summary>
    public static TroopSet Read(Fields tiers)
    {
        TroopSet set = [];
        foreach (var tier in tiers.Keys)
        {
            var types = tiers.Object(tier);
            // Add refuses a negative count, while a zero is accepted and leaves no entry.
            foreach (var type in types.Keys)
                set.Add(TroopTable.Of(Fields.ToInt(tier), (TroopType)Fields.ToInt(type)), types.Int(type));
        }
        return set;
    }

    public TroopSet Copy()
    {
        TroopSet copy = [];
        copy.Add(this);
        return copy;
    }

    /// <summary>A cross-section, rounded down.</summary>
    public TroopSet Share(double share)
    {
        TroopSet part = [];
        // Each group is rounded down by itself, so the parts can fall short of the whole: half of
        // 3 and 5 is 1 and 2, not 4 together.
        foreach (var (troop, amount) in Groups)
            part.Add(troop, (long)(amount * share));
        return part;
    }

    public long AmountOf(Troop troop) => this.GetValueOrDefault(troop.Tier)?.GetValueOrDefault(troop.Type) ?? 0;

    public void Add(Troop troop, long amount)
    {
        Require(amount >= 0);
        Set(troop, AmountOf(troop) + amount);
    }

    public void Add(TroopSet others)
    {
        foreach (var (troop, amount) in others.Groups)
            Add(troop, amount);
    }

    /// <summary>Refuses when there are too few.</summary>
    public void Take(TroopSet others)
    {
        // The list is a snapshot, so that a set can be taken from itself although Set removes
        // entries during the loop.
        foreach (var (troop, amount) in others.Groups.ToList())
        {
            Require(amount <= AmountOf(troop), "ServerNotEnoughTroops");
            Set(troop, AmountOf(troop) - amount);
        }
    }

    private void Set(Troop troop, long amount)
    {
        // Makes sure that the tier exists before it is written to. If the last type in it falls to
        // 0, the tier goes again below.
        this.TryAdd(troop.Tier, []);
        if (amount > 0)
            this[troop.Tier][troop.Type] = amount;
        else
            this[troop.Tier].Remove(troop.Type);
        if (this[troop.Tier].Count == 0)
            Remove(troop.Tier);
    }
}
