/*
 * Formats the benchmark's figures in the invariant culture, with at most two decimals, and picks
 * percentiles.
 */
namespace Zund.Bench;

internal static class Figures
{
    /// <summary>Tells the windows apart in which the same was measured.</summary>
    public static string Prefix { get; set; } = "";

    public static void Print(string name, object value) =>
        Console.WriteLine(FormattableString.Invariant($"{Prefix}{name} {value:0.##}"));

    /// <summary>
    /// Takes the value at Count * percent / 100, rounded down: the median of four values is the
    /// third. An empty list or 100 percent throws.
    /// </summary>
    public static double Percentile(IEnumerable<double> values, int percent)
    {
        var sorted = values.Order().ToList();
        return sorted[sorted.Count * percent / 100];
    }

    public static double Median(IEnumerable<double> values) => Percentile(values, 50);
}
