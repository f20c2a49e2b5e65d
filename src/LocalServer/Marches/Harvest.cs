namespace Zund.LocalServer.Marches;

/// <summary>An army's work on a field.</summary>
/// <param name="Field">As it was when the work began.</param>
/// <param name="Rate">For each second.</param>
/// <param name="Goal">What fills the army's packs, or empties the field.</param>
public sealed record Harvest(Site Field, DateTimeOffset StartedAt, double Rate, long Goal)
{
    public TimeSpan Duration => TimeSpan.FromSeconds(Math.Max(1, Math.Ceiling(Goal / Rate)));

    public long AmountAt(DateTimeOffset now) =>
        now >= StartedAt + Duration ? Goal : Math.Clamp((long)((now - StartedAt).TotalSeconds * Rate), 0, Goal);
}
