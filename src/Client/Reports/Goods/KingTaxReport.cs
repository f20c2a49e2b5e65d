/*
 * Reads the resources of a tax report from its details.
 */
namespace tovo.Reports;

public sealed class KingTaxReport(JsonNode? report) : Report(report)
{
    public JsonNode? TradedResources => Details.GetValue("resources");
}
