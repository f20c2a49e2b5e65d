using Zund.LocalServer.City;

namespace Zund.LocalServer.Marches;

/// <summary>Troops as they look from afar, to a watchman or a scout.</summary>
internal static class Estimates
{
    /// <summary>Rounded to a half of its first digit: 1,234 looks like 1,000, and 1,260 like 1,500.</summary>
    public static long Of(long count)
    {
        var step = count < 10 ? 1 : Math.Pow(10, Math.Floor(Math.Log10(count))) / 2;
        return (long)(Math.Round(count / step) * step);
    }

    public static Dictionary<TroopType, long> Of(IEnumerable<KeyValuePair<TroopType, long>> kinds) =>
        kinds.ToDictionary(kind => kind.Key, kind => Of(kind.Value));

    public static Dictionary<int, Dictionary<TroopType, long>> Of(TroopSet troops) =>
        troops.ToDictionary(tier => tier.Key, tier => Of(tier.Value));

    public static Dictionary<TroopType, long> ByKind(TroopSet troops) =>
        troops.Groups.AggregateBy(group => group.Troop.Type, 0L, (sum, group) => sum + group.Amount).ToDictionary();
}
