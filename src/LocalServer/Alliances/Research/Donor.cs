namespace Zund.LocalServer.Alliances;

/// <summary>A player's chances to donate resources, and his price for donating gold. Both outlast a change of alliance.</summary>
public sealed class Donor
{
    private const int Thousandths = 1000;

    private static readonly TimeSpan Regrowth = TimeSpan.FromMinutes(30);

    // The client's countdown hands out a chance up to two seconds early.
    private static readonly TimeSpan Grace = TimeSpan.FromSeconds(3);

    /// <summary>When he will have all his chances back.</summary>
    public DateTimeOffset RestedAt { get; set; }
    public DateOnly GoldDay { get; set; }
    public int GoldDonations { get; set; }

    private static AllianceResearchTable.DonationRules Rules => AllianceResearchTable.Instance.Donation;

    public int GoldPrice(DateTimeOffset now) => Rules.Gold + Rules.GoldIncrease * GoldDonationsOn(now);

    public void CountGoldDonation(DateTimeOffset now) =>
        (GoldDonations, GoldDay) = (GoldDonationsOn(now) + 1, DayOf(now));

    public void SpendChance(DateTimeOffset now)
    {
        Require(Chances(now + Grace) >= 1, "ServerNoDonationChance");
        RestedAt = (RestedAt > now ? RestedAt : now) + Regrowth;
    }

    public object DescribeChances(DateTimeOffset now) =>
        new { amount = (int)Math.Round(Chances(now) * Thousandths, MidpointRounding.ToZero), updatedAt = now };

    private static DateOnly DayOf(DateTimeOffset time) => DateOnly.FromDateTime(time.UtcDateTime);

    private int GoldDonationsOn(DateTimeOffset now) => GoldDay == DayOf(now) ? GoldDonations : 0;

    private double Chances(DateTimeOffset now) =>
        Math.Clamp(Rules.MaxChances - (RestedAt - now) / Regrowth, 0, Rules.MaxChances);
}
