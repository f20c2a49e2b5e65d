namespace Zund.LocalServer.Marches;

/// <summary>An army's work on a field.</summary>
/// <param name="Field">As it was when the work began.</param>
/// <param name="Rate">For each second.</param>
/// <param name="Goal">What fills the army's packs, or empties the field.</param>
public sealed record Harvest(Site Field, DateTimeOffset StartedAt, double Rate, long Goal)
{
    /// <summary>The best that the army has had for it, so that no bonus takes back as it ends what is in the packs.</summary>
    public float LoadFactor { get; init; }

    public TimeSpan Duration => TimeSpan.FromSeconds(Math.Max(1, Math.Ceiling(Goal / Rate)));

    /// <summary>
    /// The even pace from the whole amount at that moment to the goal. Whoever counts on from there is done in time, though a
    /// piece of gold takes a minute.
    /// </summary>
    public decimal PaceFrom(DateTimeOffset now)
    {
        var (left, seconds) = (Goal - AmountAt(now), (StartedAt + Duration - now).TotalSeconds);
        return (decimal)Math.Round(left > 0 && seconds > 0 ? left / seconds : Rate, 7);
    }

    public long AmountAt(DateTimeOffset now) =>
        now >= StartedAt + Duration ? Goal : Math.Clamp((long)((now - StartedAt).TotalSeconds * Rate), 0, Goal);
}
