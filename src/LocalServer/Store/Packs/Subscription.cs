namespace Zund.LocalServer.Store;

/// <summary>A pack that pays out day by day. The record outlives its end, for the sake of the streak.</summary>
public sealed class Subscription
{
    public int PackId { get; init; }
    public DateTimeOffset PaidAt { get; set; }
    public DateTimeOffset FinishAt { get; set; }

    /// <summary>Periods in a row before this one.</summary>
    public int Streak { get; set; }

    /// <summary>A period touches one more calendar day than it has chests.</summary>
    public int ChestsLeft { get; set; }

    /// <summary>The last UTC day whose chest he has had.</summary>
    public DateOnly CollectedOn { get; set; }

    /// <summary>The client has been told of its end.</summary>
    public bool IsClosed { get; set; }

    public Pack Pack => Pack.Get(PackId);

    /// <summary>How long after a payment the next one still continues the streak.</summary>
    public TimeSpan StreakExtension => TimeSpan.FromDays(Pack.Daily!.Days + 7);

    public bool HasChest(DateTimeOffset now) =>
        now < FinishAt && ChestsLeft > 0 && CollectedOn < DateOnly.FromDateTime(now.UtcDateTime);

    /// <summary>The chests of the days that have ended uncollected; with the period, all that are left.</summary>
    public int MissedChests(DateTimeOffset now)
    {
        var lastDay = Math.Max(CollectedOn.DayNumber, DayOf(PaidAt) - 1);
        return now < FinishAt ? Math.Clamp(DayOf(now) - lastDay - 1, 0, ChestsLeft) : ChestsLeft;
    }

    public int GoldOfChest() => Grown(Pack.Daily!.Gold ?? 0, Pack.Daily.Increase, Pack.Daily.Cap);

    public int Grown(int value, int? increase, int? cap) =>
        Math.Min(value + (increase ?? 0) * Streak, cap ?? int.MaxValue);

    /// <summary>The keys that the initial state and the push have in common.</summary>
    public JsonObject Describe() =>
        new JsonObject().Merge(
            new
            {
                rewards = Pack.DescribeChest()!.Merge(new { Pack.Bonuses, Pack.Perks }),
                specialTitle = Pack.Title,
                Streak,
            }
        );

    private static int DayOf(DateTimeOffset time) => DateOnly.FromDateTime(time.UtcDateTime).DayNumber;
}
