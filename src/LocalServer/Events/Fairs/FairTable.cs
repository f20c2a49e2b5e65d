/*
 * Holds the token shop's settings, loaded from the "fair" table. Fair derives dates and offers
 * from them, and FairArea the finds, hauls and leftovers.
 */
namespace Zund.LocalServer.Events;

/// <summary>The token shop's days, tokens and wares. The table explains its keys.</summary>
public sealed record FairTable(
    int StartDay,
    int CollectDays,
    int TradeDays,
    Dictionary<Season, FairTable.Tokens> Currencies,
    FairTable.Tokens Leftovers,
    Dictionary<string, FairTable.Source> Sources,
    Dictionary<string, FairTable.Haul> Hauls,
    FairTable.Offer[] Offers
)
{
    /// <summary>Item ids.</summary>
    public sealed record Tokens(int Common, int Rare);

    public sealed record Source(Curve Common, double Chance, double RareChance);

    /// <summary>
    /// Curves over the sum hauled during a fair, not over a single haul.
    /// </summary>
    public sealed record Haul(Curve Common, Curve Rare);

    public sealed record Offer(int Id, int Item, int Limit, int Common = 0, int Rare = 0, Season? Season = null);

    public static FairTable Instance { get; } = Tables.Load<FairTable>("fair");
}
