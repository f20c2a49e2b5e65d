namespace Zund.LocalServer;

/// <summary>Values at a few levels, with geometric growth between them: 0 before the first, flat after the last.</summary>
public sealed class Curve : SortedDictionary<int, double>
{
    // Every request works out a city's power from hundreds of these values, and walking the tree for each is slow.
    private KeyValuePair<int, double>[]? _points;

    /// <summary>Cut to three significant digits, which reads better in a price.</summary>
    public long At(int level, double times = 1) => Cut(level, times, below: 1000);

    /// <summary>Cut to two significant digits, for a goal or a reward.</summary>
    public long RoundAt(int level, double times = 1) => Cut(level, times, below: 100);

    private long Cut(int level, double times, int below)
    {
        // The nudge keeps a value such as 2.9999999 from losing a whole unit.
        var value = (long)(Exact(level) * times + 1e-6);
        long unit = 1;
        while (value / unit >= below)
            unit *= 10;
        return value / unit * unit;
    }

    public Dictionary<ResourceType, long> At(int level, Dictionary<ResourceType, double> amounts) =>
        amounts.ToDictionary(amount => amount.Key, amount => At(level, amount.Value));

    public double Exact(int level)
    {
        var points = _points ??= [.. this];
        var next = 0;
        while (next < points.Length && points[next].Key <= level)
            next++;
        var (lowLevel, low) = next > 0 ? points[next - 1] : default;
        var (highLevel, high) = next < points.Length ? points[next] : default;
        return low == 0 || high == 0
            ? low
            : low * Math.Pow(high / low, (double)(level - lowLevel) / (highLevel - lowLevel));
    }
}
