/*
 * Reads the gift level from the report's details.
 */
namespace tovo.Reports;

public sealed class AllianceGiftLevelReport(JsonNode? report) : Report(report)
{
    public uint GiftLevel => Details.UInt("level");
}
