/*
 * Holds the numbers that the research, its costs, the donations and the donors' prizes are
 * reckoned from. They are loaded once into Instance, and the rules of a single research are looked
 * up through Of, which throws for an id that is not in the table.
 */
namespace Zund.LocalServer.Alliances;

/// <summary>
/// Both prize lists must be sorted by rising To: the ranking takes the first prize whose To covers
/// a place, and the last To as its cutoff.
/// </summary>
public sealed record AllianceResearchTable(
    AllianceResearchTable.DonationRules Donation,
    int StoragePercent,
    Dictionary<ResourceType, long> Capacity,
    int LordsPointsPerDay,
    int LordsStockPerDay,
    Curve Points,
    Curve Seconds,
    Curve Stock,
    Curve Loyalty,
    Curve Donated,
    int SecondFromLevel,
    OrderedDictionary<int, AllianceResearchRules> Researches,
    AllianceResearchTable.Prize[] DailyPrizes,
    AllianceResearchTable.Prize[] WeeklyPrizes
)
{
    /// <param name="Criticals">Multipliers by their chance in percent.</param>
    public sealed record DonationRules(
        int ResearchPoints,
        int LoyaltyPoints,
        int MaxChances,
        int Gold,
        int GoldIncrease,
        OrderedDictionary<int, int> Criticals
    );

    /// <param name="To">The last place that wins it.</param>
    public sealed record Prize(int To, int[] Items);

    public static AllianceResearchTable Instance { get; } = Tables.Load<AllianceResearchTable>("alliance-research");

    /// <summary>Refuses an unknown id.</summary>
    public static AllianceResearchRules Of(int type) =>
        Instance.Researches.GetValueOrDefault(type) ?? throw Refuse(InvalidRequest);
}
