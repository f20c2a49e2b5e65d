namespace Zund.LocalServer;

/// <summary>Values at a few levels, with geometric growth between them: 0 before the first, flat after the last.</summary>
public sealed class Curve : SortedDictionary<int, double>
{
    /// <summary>Cut to three significant digits, which reads better in a price.</summary>
    public long At(int level, double times = 1)
    {
        // The nudge keeps a value such as 2.9999999 from losing a whole unit.
        var value = (long)(Exact(level) * times + 1e-6);
        long unit = 1;
        while (value / unit >= 1000)
            unit *= 10;
        return value / unit * unit;
    }

    public Dictionary<ResourceType, long> At(int level, Dictionary<ResourceType, double> amounts) =>
        amounts.ToDictionary(amount => amount.Key, amount => At(level, amount.Value));

    public double Exact(int level)
    {
        var (lowLevel, low) = this.LastOrDefault(point => point.Key <= level);
        var (highLevel, high) = this.FirstOrDefault(point => point.Key > level);
        return low == 0 || high == 0
            ? low
            : low * Math.Pow(high / low, (double)(level - lowLevel) / (highLevel - lowLevel));
    }
}
