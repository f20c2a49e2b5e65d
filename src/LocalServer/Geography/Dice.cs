namespace Zund.LocalServer;

/// <summary>Chance that follows from a few numbers, the same in every version: saves rely on it. This is SplitMix64.</summary>
public sealed class Dice
{
    private ulong _state;

    public Dice(params ReadOnlySpan<long> seeds)
    {
        foreach (var seed in seeds)
            _state = NextBits() ^ (ulong)seed;
    }

    /// <summary>From 0 up to, but not including, 1.</summary>
    public double Next() => (NextBits() >> 11) / (double)(1UL << 53);

    public int Below(int limit) => (int)(Next() * limit);

    public double Between(double low, double high) => double.Lerp(low, high, Next());

    public T Pick<T>(IReadOnlyList<T> choices) => choices[Below(choices.Count)];

    private ulong NextBits()
    {
        var bits = _state += 0x9E3779B97F4A7C15;
        bits = (bits ^ bits >> 30) * 0xBF58476D1CE4E5B9;
        bits = (bits ^ bits >> 27) * 0x94D049BB133111EB;
        return bits ^ bits >> 31;
    }
}
