/*
 * Turns a report into the subject and body shown in its row. Of chooses by the report's type, and
 * sometimes by a field, then either looks up fixed terms or hands over to a method that works out
 * names, places and levels. A kind without an arm ends in Unknown, which logs it and returns empty
 * lines. A new kind of report therefore needs an arm here, and its keys need translations.
 */
using static Zund.Engine.Localization;

namespace tovo.Reports;

/// <summary>The two lines of a report's row. Most kinds head their own page with the same.</summary>
public readonly partial record struct Headline(string Subject, string Body = "")
{
    /// <summary>
    /// The first arm that matches wins, so an arm with a condition must stand before the plain arm
    /// of the same type, which takes the rest. A trade sent by the player reads as delivered and
    /// names the receiver; any other trade reads as received and names the sender. An event prize
    /// with Position 0 gets the general text, and every other position gets the Top100 text.
    /// </summary>
    public static Headline Of(Report report) =>
        report switch
        {
            BattleReport battle => OfBattle(battle),
            FortReport fort => OfFort(fort),
            MonsterReport monster => OfMonster(monster),
            ScoutReport scout => OfScout(scout, scout.isDefinedKingdom),
            ArenaClosedReport arena => OfArena(arena),
            GatherReport gather => OfGather(gather, gather.isDefinedKingdom),
            TradeReport trade when trade.SenderUserId == Game.Instance.User.Id => new(
                Get("ResourcesDelivered"),
                Get("ResourcesDeliveredMessage", ("PLAYER", trade.ReceiverUserName))
            ),
            TradeReport trade => new(
                Get("ResourcesReceived"),
                Get("ResourcesReceivedMessage", ("PLAYER", trade.SenderUserName))
            ),
            KingTaxReport => new(Get("ReportKingTaxTitle")),
            InviteReport => Terms("InvitedFriendJoinReportTitle", "InvitedFriendJoinReportSubtitle"),
            UncollectedReport rest => Terms(rest.Title, "DailyTasksReportSubtitle"),
            EventPrizeReport { Position: 0 } => Terms("EventPrizeMessageTitle", "EventPrizeMessageSubtitle"),
            EventPrizeReport => Terms("EventPrizeMessageTitleTop100", "EventPrizeMessageSubtitleTop100"),
            AllianceEventPrizeReport { IsTop10Prize: true } => Terms(
                "AllianceEventPrizeMessageTitleTop10",
                "AllianceEventPrizeMessageSubtitleTop10"
            ),
            AllianceEventPrizeReport => Terms("AlianceEventPrizeMessageTitle", "AllianceEventPrizeMessageSubtitle"),
            AllianceResearchDonationsReport { type: AllianceResearchDonationsReportType.DAILY } => Terms(
                "AllianceResearchDailyRankingsReportTitle",
                "AllianceResearchDailyRankingsReportDescription"
            ),
            AllianceResearchDonationsReport => Terms(
                "AllianceResearchWeeklyRankingsReportTitle",
                "AllianceResearchWeeklyRankingsReportDescription"
            ),
            ShopEventRewardReport tokens => OfTokens(tokens),
            ShopEventExchangeReport => Terms(
                "ShopEventCurrencyUnusedReportTile",
                "ShopEventCurrencyUnusedReportSubtitle"
            ),
            MiniWonderFirstOccupationRewardsReport occupation => OfOccupation(occupation),
            AllianceGiftLevelReport => Terms("AllianceGiftLevelIncreasedHeader", "AllianceGiftLevelIncreasedContent"),
            UnlockedAllianceResearchReport research => new(
                Get("AllianceResearchCompletedReportTitle"),
                Get(
                    "AllianceResearchCompletedReportDescription",
                    ("Research", ReportTexts.NameOf(research)),
                    ("Level", research.level)
                )
            ),
            KingdomPassExpiredRaport => Terms("KingdomPassExpiredReportTitle", "KingdomPassExpiredReportSubtitle"),
            ShieldExpirationReport shield => new(
                Get("ShieldDeactivatedReportTitle"),
                $"{ReportTexts.DescriptionOf(shield)}\n{ReportTexts.ReasonOf(shield)}"
            ),
            SupplyExpirationReport supply => new(
                Get("SupplyExpiredMessageTitle", ("ITEM_NAME", ReportTexts.NameOf(supply))),
                Get("SupplyExpiredMessageSubtitle")
            ),
            StaminaRefundReport refund => new(
                Get("StaminaRefundMessageSubject", ("AMOUNT_STAMINA", Utils.FormatNumber(refund.Amount)))
            ),
            _ => Unknown(report),
        };

    /// <summary>
    /// TileLevel carries more than a level: NothingGathered and LootTileLevel are markers with
    /// texts of their own. The loot marker counts only outside a kingdom; inside one, the same
    /// value is printed as an ordinary level. TileType is an index into the tile names, and one
    /// beyond the list leaves the field's name empty instead of throwing.
    /// </summary>
    public static Headline OfGather(GatherReport report, bool inKingdom) =>
        new(
            Get(inKingdom ? "ResourceGatheringReportTitle" : "ArenaItemsGatheringReportTitle"),
            report.TileLevel switch
            {
                GatherReport.NothingGathered => Get("NoResourceGatheringReportText"),
                GatherReport.LootTileLevel when !inKingdom => Get("ArenaDeadPlayerLootTile"),
                _ => Get(
                    "GatheredFieldOfLevel",
                    ("LEVEL", report.TileLevel),
                    ("FIELD", ResourcesTypes.kingdomTileNames.ElementAtOrDefault(report.TileType) ?? "")
                ),
            }
        );

    private static Headline Unknown(Report report)
    {
        // Logged as an error but not thrown, so that one unfamiliar report does not stop the
        // caller from building the other rows. The type's name tells which arm is lacking.
        Log.Error("No headline for a {Report:l}", report.GetType().Name);
        return new("");
    }

    /// <summary>
    /// Both arguments are translation keys, not finished text, and neither phrase gets any values
    /// to fill in.
    /// </summary>
    private static Headline Terms(string subject, string body) => new(Get(subject), Get(body));

    /// <summary>
    /// Heads the report of tokens won in a shop event. The title is made from both kinds of token,
    /// but the subtitle names a single one.
    /// </summary>
    private static Headline OfTokens(ShopEventRewardReport report)
    {
        // Find gives the first token of the kind, or null if the report has none, so the title's
        // method must accept null for either.
        var common = report.Tokens.Find(token => token.TokenType == TokenType.Common);
        var rare = report.Tokens.Find(token => token.TokenType == TokenType.Rare);
        // The event's type counts only where the source has a special suffix; otherwise the
        // subtitle is asked for with None.
        var season = SpecialEventHandler.HasSpecialSuffix(report.Source) ? report.EventType : SpecialEventType.None;
        // The common token is preferred for the subtitle and the rare one stands in for it. With
        // only a rare token, that one is named; with neither, the body stays empty.
        return new(
            SpecialEventHandler.GetShopEventReportTitle(common, rare),
            (common ?? rare) is { } token
                ? SpecialEventHandler.GetShopEventReportSubtitle(
                    Utils.UppercaseFirst(report.Source),
                    season,
                    token.GetTitle()
                )
                : ""
        );
    }

    private static Headline OfOccupation(MiniWonderFirstOccupationRewardsReport report)
    {
        // WonderName is empty for a wonder that is not configured, and the general term then takes
        // its place, so neither line is left with a gap. The same pair fills the placeholder in
        // both lines.
        var name = ReportTexts.WonderName(report.WonderType);
        var wonder = ("MINI_WONDER_NAME", name.Length > 0 ? name : Get("WonderName"));
        return new(
            Get("MiniWonderFirstOccupationMessageTitle", wonder),
            Get("MiniWonderFirstOccupationMessageDescription", wonder)
        );
    }
}
