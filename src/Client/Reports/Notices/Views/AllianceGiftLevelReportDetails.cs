/*
 * Shows a fixed emblem and text, with nothing from the report.
 */
namespace tovo.Reports;

public sealed class AllianceGiftLevelReportDetails : ReportModule
{
    protected override Node Build() => Notice(Emblem("alliance_gift"), Prose("AllianceGiftLevelIncreasedContent"));
}
