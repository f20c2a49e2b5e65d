/*
 * Reads a supply's id, level and slot from the details.
 */
namespace tovo.Reports;

public sealed class SupplyExpirationReport(JsonNode? report) : Report(report)
{
    public int SupplyId => Details.Int("id");
    public int Level => Details.Int("level");
    public int SlotId => Details.Int("slot");
}
