namespace Zund.LocalServer.City;

/// <summary>What waits in the buildings of one resource, worked out as the client does. Saved per resource type.</summary>
public sealed class Harvest
{
    /// <param name="Production">Per hour. The bonus raises it and the capacity alike.</param>
    /// <param name="AllianceBonus">Apart from the other, because the client adds it by itself.</param>
    public sealed record Rates(long Production, long Capacity, int Bonus, int AllianceBonus = 0)
    {
        public long WithBonus(long value) =>
            (long)Math.Round(value * (double)((Math.Max(Bonus + AllianceBonus, 0) + 100f) / 100f));
    }

    /// <summary>As of <see cref="UpdatedAt"/>, which is in Unix seconds.</summary>
    public long Waiting { get; set; }
    public long UpdatedAt { get; set; }
    public Rates Current { get; set; } = new(0, 0, 0);

    /// <summary>Counts what has been produced so far, so that the rates may change or the pile be taken.</summary>
    public void CatchUp(DateTimeOffset now)
    {
        var seconds = Math.Max(0, now.ToUnixTimeSeconds() - UpdatedAt);
        var capacity = Current.WithBonus(Current.Capacity);
        if (Waiting < capacity)
            Waiting = Math.Min(capacity, Waiting + seconds * Current.WithBonus(Current.Production) / 3600);
        UpdatedAt += seconds;
    }
}
