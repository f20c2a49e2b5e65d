/*
 * Opens the page for notices such as an expired shield or supply, refunded stamina or unlocked
 * research. Each method opens the page on its module and then, where the module takes data, passes
 * the report on with Show. None of them calls OfferMap, so the map and copy buttons stay hidden as
 * Open left them.
 */
namespace tovo.Reports;

public sealed partial class UIReportDetails
{
    /// <summary>
    /// Created on first access and then reused, so Show has to overwrite what an earlier report
    /// left.
    /// </summary>
    private ShieldDeactivateReportDetails shieldDeactivateReport => field ??= Module<ShieldDeactivateReportDetails>();
    private SupplyExpirationReportDetails supplyExpiredReport => field ??= Module<SupplyExpirationReportDetails>();
    private StaminaRefundReportDetails staminaRefundReport => field ??= Module<StaminaRefundReportDetails>();
    private KingdomPassExpiredReportDetails kingdomPassExpiredReport =>
        field ??= Module<KingdomPassExpiredReportDetails>();
    private AllianceGiftLevelReportDetails allianceGiftLevelReport =>
        field ??= Module<AllianceGiftLevelReportDetails>();
    private UnlockAllianceResearchReportDetails unlockAllianceResearchReportDetails =>
        field ??= Module<UnlockAllianceResearchReportDetails>();

    public void ShowShieldReport(ShieldExpirationReport report)
    {
        // Blanks the headline's body, which makes Open hide the subtitle line.
        OpenWithoutSubtitle(report, shieldDeactivateReport);
        shieldDeactivateReport.Show(report);
    }

    public void ShowSupplyReport(SupplyExpirationReport report)
    {
        OpenWithoutSubtitle(report, supplyExpiredReport);
        supplyExpiredReport.Show(report);
    }

    public void ShowStaminaRefundReport(StaminaRefundReport report)
    {
        OpenWithoutSubtitle(report, staminaRefundReport);
        staminaRefundReport.Show(report);
    }

    public void ShowKingdomPassExpiredReport(KingdomPassExpiredRaport report)
    {
        Open(report, kingdomPassExpiredReport);
        kingdomPassExpiredReport.Show(report);
    }

    /// <summary>
    /// No Show call follows, as the module is handed nothing from the report; title and date come
    /// from Open.
    /// </summary>
    public void ShowAllianceGiftLevelReport(AllianceGiftLevelReport report) =>
        OpenWithoutSubtitle(report, allianceGiftLevelReport);

    public void ShowUnlockAllianceResearchReport(UnlockedAllianceResearchReport report)
    {
        Open(report, unlockAllianceResearchReportDetails);
        unlockAllianceResearchReportDetails.Show(report);
    }
}
