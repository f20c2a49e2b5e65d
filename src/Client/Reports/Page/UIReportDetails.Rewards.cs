/*
 * Opens the page for reports of goods gained, such as gathering, trade, tax, event prizes, shop
 * exchanges and invitations, and for research donations. Each method follows the same path: Open
 * selects the module and sets headline and date, then the module's Show fills in the report's
 * data. The modules are created on first use and kept, so Show can run again on an instance that
 * still holds the previous report. No method here offers the map, so both buttons stay hidden.
 */
namespace tovo.Reports;

public sealed partial class UIReportDetails
{
    private GatherReportDetails gatherReport => field ??= Module<GatherReportDetails>();
    /// <summary>
    /// Trade and king's tax share a module class but not an instance, because picture and emblem
    /// are given to the constructor; hence the Module overload that takes a ready object.
    /// </summary>
    private TradeReportDetails tradeReport => field ??= Module(new TradeReportDetails("report_road", emblem: null));
    private TradeReportDetails kingTaxReport =>
        field ??= Module(new TradeReportDetails(ReportModule.Treasury, "icon_crown"));
    private UncollectedReportDetails _uncollectedReport => field ??= Module<UncollectedReportDetails>();
    private EventPrizeReportDetails eventPrizeReport => field ??= Module<EventPrizeReportDetails>();
    private AllianceEventPrizeReportDetails allianceEventPrizeReport =>
        field ??= Module<AllianceEventPrizeReportDetails>();
    private ShopEventRewardsReportDetails shopEventRewardsReportDetails =>
        field ??= Module<ShopEventRewardsReportDetails>();
    private ShopEventExchangeReportDetails shopEventExchangeReportDetails =>
        field ??= Module<ShopEventExchangeReportDetails>();
    private MiniWonderFirstOccupationReportDetails _miniWonderFirstOccupationReportDetails =>
        field ??= Module<MiniWonderFirstOccupationReportDetails>();
    private InviteReportDetails inviteReport => field ??= Module<InviteReportDetails>();
    private AllianceResearchDonationsReportDetails allianceResearchDonationsReportDetails =>
        field ??= Module<AllianceResearchDonationsReportDetails>();

    /// <summary>
    /// Reaches the private overload through the extra argument; the flag decides the headline and
    /// is passed on to the module too.
    /// </summary>
    public void ShowGatherReport(GatherReport report) => ShowGatherReport(report, inKingdom: true);

    public void ShowGatherReportBattleRoyale(GatherReport report) => ShowGatherReport(report, inKingdom: false);

    public void ShowTradeReport(TradeReport report)
    {
        Open(report, tradeReport);
        // The module gets only the resources, not the report, which lets the tax report use the
        // same Show.
        tradeReport.Show(report.TradedResources);
    }

    public void ShowKingTaxReport(KingTaxReport report)
    {
        // Keeps the subject of the report's own headline and replaces just the body with a fixed
        // phrase.
        Open(report, kingTaxReport, Headline.Of(report) with { Body = Localization.Get("ReportKingTaxSubtitle") });
        kingTaxReport.Show(report.TradedResources);
    }

    public void ShowUncollectedReport(UncollectedReport report)
    {
        Open(report, _uncollectedReport);
        _uncollectedReport.Show(report);
    }

    public void ShowEventPrizeReport(EventPrizeReport report)
    {
        Open(report, eventPrizeReport);
        eventPrizeReport.Show(report);
    }

    public void ShowAllianceEventPrizeReport(AllianceEventPrizeReport report)
    {
        Open(report, allianceEventPrizeReport);
        allianceEventPrizeReport.Show(report);
    }

    public void ShowShopEventRewardsReport(ShopEventRewardReport report)
    {
        Open(report, shopEventRewardsReportDetails);
        shopEventRewardsReportDetails.Show(report);
    }

    public void ShowShopExchangeReport(ShopEventExchangeReport report)
    {
        Open(report, shopEventExchangeReportDetails);
        shopEventExchangeReportDetails.Show(report);
    }

    public void ShowMiniWonderFirstOccupationReport(MiniWonderFirstOccupationRewardsReport report)
    {
        // Opened without a subtitle, so the body that Headline gives is dropped and its label
        // hidden.
        OpenWithoutSubtitle(report, _miniWonderFirstOccupationReportDetails);
        _miniWonderFirstOccupationReportDetails.Show(report);
    }

    public void ShowInviteReport(InviteReport report)
    {
        Open(report, inviteReport);
        inviteReport.Show(report);
    }

    public void ShowAllianceResearchDonationsReport(AllianceResearchDonationsReport report)
    {
        Open(report, allianceResearchDonationsReportDetails);
        allianceResearchDonationsReportDetails.Show(report);
    }

    private void ShowGatherReport(GatherReport report, bool inKingdom)
    {
        Open(report, gatherReport, Headline.OfGather(report, inKingdom));
        gatherReport.Show(report, inKingdom);
    }
}
