/*
 * Holds what reports of all kinds have in common and passes the details on to the subclasses.
 * Create is the way in: it picks the subclass by the type text and, for an attack or a rally, by
 * the target type in the details, so an attack on a Fort becomes a FortReport and one on a Player
 * a BattleReport. A new kind needs an arm there, or it comes back as null and ReportList leaves it
 * out.
 */
namespace tovo.Reports;

/// <summary>One report as the server keeps it. A key that is missing reads as its default.</summary>
public abstract class Report(JsonNode? report)
{
    public int Id { get; } = report.Int("id");
    /// <summary>
    /// Fixed at construction, so this object does not change when the report is read later.
    /// </summary>
    public bool IsRead { get; } = report.Bool("read");
    /// <summary>
    /// Kept as text and compared by ordinal value in ReportList. That gives the order of time as
    /// long as the format has a fixed width and puts the largest unit first.
    /// </summary>
    public string Timestamp { get; } = report.Text("timestamp");
    public string Type { get; } = report.Text("type");

    /// <summary>
    /// Null when the report carries no details; the reading helpers then yield defaults.
    /// </summary>
    protected JsonNode? Details { get; } = report.GetValue("details");

    /// <summary>The record of the report's kind; null for a kind that this client does not know.</summary>
    public static Report? Create(JsonNode? report) =>
        report.Text("type") switch
        {
            "attack" or "rally" => report.GetValue("details").Text("targetType") switch
            {
                nameof(ReportTargetType.Fort) => new FortReport(report),
                nameof(ReportTargetType.Gathering)
                or nameof(ReportTargetType.Wonder)
                or nameof(ReportTargetType.Player) => new BattleReport(report),
                _ => null,
            },
            "scout" => new ScoutReport(report),
            "monsterAttack" => new MonsterReport(report),
            "gather" => new GatherReport(report),
            "trade" => new TradeReport(report),
            "kingTax" => new KingTaxReport(report),
            "acceptedInvite" => new InviteReport(report),
            "dailyTasks" or "dailyChests" => new UncollectedReport(report),
            "kingdomPassExpired" => new KingdomPassExpiredRaport(report),
            "eventPrize" => new EventPrizeReport(report),
            "allianceEventPrize" => new AllianceEventPrizeReport(report),
            "allianceGiftLevel" => new AllianceGiftLevelReport(report),
            "unlockedAllianceResearch" => new UnlockedAllianceResearchReport(report),
            "dailyAllianceResearch" or "weeklyAllianceResearch" => new AllianceResearchDonationsReport(report),
            "shopEventRewards" => new ShopEventRewardReport(report),
            "shopEventExchange" => new ShopEventExchangeReport(report),
            "firstOccupationReward" => new MiniWonderFirstOccupationRewardsReport(report),
            "shieldDeactivated" => new ShieldExpirationReport(report),
            "supplyExpired" => new SupplyExpirationReport(report),
            "staminaRefund" => new StaminaRefundReport(report),
            "arenaClosed" => new ArenaClosedReport(report),
            _ => null,
        };
}
