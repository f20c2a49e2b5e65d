using System.Globalization;

namespace tovo;

/// <summary>A group of troops by tier and kind, with its totals. Lists keep the order of first appearance.</summary>
public sealed class TroopsData
{
    public sealed record TroopData(uint tier, uint type)
    {
        public int count { get; set; }
    }

    /// <summary>A count under a kind or a tier.</summary>
    public sealed record ToupleHelper(uint id, int count)
    {
        public int count { get; set; } = count;
    }

    public List<TroopData> troops { get; } = [];
    public List<ToupleHelper> troopsPerType { get; } = [];
    public List<ToupleHelper> troopsPerTier { get; } = [];
    public ReactiveProperty<int> totalTroopsCount { get; } = new();

    public static TroopsData Create(JsonNode? json)
    {
        var data = new TroopsData();
        data.UpdateFromJson(json);
        return data;
    }

    /// <summary>Replaces the content with a set of the form {tier: {kind: count}}.</summary>
    public void UpdateFromJson(JsonNode? json)
    {
        Reset();
        foreach (var (tier, kinds) in json.NumberedMembers().Where(tier => tier.Key >= 0))
        {
            foreach (var (type, value) in kinds.NumberedMembers().Where(kind => kind.Key >= 0))
            {
                if (int.TryParse(value.AsText(), CultureInfo.InvariantCulture, out var count))
                    AddTroop((uint)tier, (uint)type, count);
            }
        }
    }

    public void Reset()
    {
        troops.Clear();
        troopsPerType.Clear();
        troopsPerTier.Clear();
        totalTroopsCount.OnNext(0);
    }

    public void AddTroop(uint tier, uint type, int count)
    {
        var entry = troops.Find(troop => troop.tier == tier && troop.type == type);
        if (entry == null)
            troops.Add(entry = new TroopData(tier, type));
        entry.count += count;
        AddTo(troopsPerType, type, count);
        AddTo(troopsPerTier, tier, count);
        totalTroopsCount.OnNext(totalTroopsCount.Value + count);
    }

    public bool HasTroopType(uint type) => troops.Exists(troop => troop.type == type);

    public List<ToupleHelper> GetTroopTiers(uint type) =>
        [.. troops.Where(troop => troop.type == type).Select(troop => new ToupleHelper(troop.tier, troop.count))];

    /// <summary>
    /// Shares out exactly <paramref name="totalCount"/> figures in proportion to the counts. Every entry gets at least
    /// one; when there are too few for that, the last entries get them.
    /// </summary>
    public static List<ToupleHelper> GetNewListWithCount(List<ToupleHelper> orig, int totalCount)
    {
        var shares = orig.ConvertAll(entry => entry with { });
        var sum = orig.Sum(entry => (long)entry.count);
        if (sum == 0)
            return shares;

        var remaining = totalCount;
        for (var i = 0; i < shares.Count; i++)
        {
            var share = Math.Max(1, (int)((float)shares[i].count / sum * totalCount));
            var keptForLater = shares.Count - 1 - i;
            shares[i].count = Math.Max(0, Math.Min(share, remaining - keptForLater));
            remaining -= shares[i].count;
        }
        for (var i = 0; i < remaining; i++)
            shares[i % shares.Count].count++;
        return shares;
    }

    private static void AddTo(List<ToupleHelper> totals, uint id, int count)
    {
        if (totals.Find(total => total.id == id) is { } known)
            known.count += count;
        else
            totals.Add(new ToupleHelper(id, count));
    }
}
