/*
 * Pairs two optional JSON nodes whose meaning depends on who fills them: Count puts the estimate
 * before the exact count, while Troops puts a table by kind before one by tier.
 */
namespace tovo.Reports;

public sealed record DoubleNodes(JsonNode? firstNode, JsonNode? secondNode)
{
    internal static DoubleNodes Count(JsonNode group) =>
        new(group.GetValue("count").GetValue("estimated"), group.GetValue("count").GetValue("total"));
}
