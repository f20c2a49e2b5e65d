/*
 * Collects the counts and fault lines of soak runs and prints them as a report. Counts are
 * dictionaries from a name to a number, raised through Tick. One tally takes in another through
 * Add, which sums the counts key by key and appends the fault lines as they are, so a fault met in
 * two runs is listed twice.
 */
using Counts = System.Collections.Generic.Dictionary<string, int>;

namespace Zund.Harness;

/// <summary>What one run of the soak, or several together, did and found.</summary>
public sealed class SoakTally
{
    public int Steps { get; set; }

    /// <summary>The first line of each kind of fault, with the run that repeats it.</summary>
    public List<string> Faults { get; init; } = [];

    /// <summary>Checks and mishaps.</summary>
    public Counts Events { get; init; } = [];
    public Counts Requests { get; init; } = [];
    public Counts Refusals { get; init; } = [];

    /// <summary>By screen, including those that never opened.</summary>
    public Counts Visits { get; init; } = [];

    public void Add(SoakTally other)
    {
        Steps += other.Steps;
        Faults.AddRange(other.Faults);
        Events.Add(other.Events);
        Requests.Add(other.Requests);
        Refusals.Add(other.Refusals);
        Visits.Add(other.Visits);
    }

    public void WriteTo(TextWriter output)
    {
        // Splits the screens with zero visits by whether ScreenList.WithoutOpener holds them. A
        // screen must have a key with the value 0 to show up here, as one without a key is in
        // neither group. A lookup gives an empty group for a missing key, so both indexings below
        // work even if no screen was missed.
        var missed = Visits
            .Keys.Where(screen => Visits[screen] == 0)
            .Order()
            .ToLookup(ScreenList.WithoutOpener.Contains);
        output.WriteLine($"Requests: {List(Requests)}");
        output.WriteLine($"Refusals: {List(Refusals)}");
        output.WriteLine($"Screens reached: {List(Visits)}");
        output.WriteLine($"Not reached: {string.Join(", ", missed[false].DefaultIfEmpty("none"))}");
        output.WriteLine($"Not reached, as no button leads there: {string.Join(", ", missed[true])}");
        output.WriteLine($"Went through: {List(Events)}");
        output.WriteLine($"{Steps} steps, {Faults.Count} faults");
        Faults.ForEach(fault => output.WriteLine($"  {fault}"));
    }

    private static string List(Counts counts) =>
        string.Join(
            ", ",
            from count in counts
            where count.Value > 0
            orderby count.Key
            select $"{count.Key} {count.Value}"
        );
}

internal static class Counting
{
    /// <summary>
    /// An absent key counts as 0, so the first tick stores the step itself.
    /// </summary>
    public static void Tick(this Counts counts, string key, int by = 1) =>
        counts[key] = counts.GetValueOrDefault(key) + by;

    /// <summary>
    /// Adding a 2 to a 1, b 1 gives a 3, b 1.
    /// </summary>
    public static void Add(this Counts counts, IEnumerable<KeyValuePair<string, int>> more)
    {
        foreach (var (key, count) in more)
            counts.Tick(key, count);
    }
}
