/*
 * Reads the refunded amount from the report's details.
 */
namespace tovo.Reports;

public sealed class StaminaRefundReport(JsonNode? report) : Report(report)
{
    public int Amount => Details.Int("amount");
}
