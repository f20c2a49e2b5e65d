namespace tovo.Reports;

public sealed class AllianceEventPrizeReport(JsonNode? report) : Report(report)
{
    /// <summary>Alliance gifts, each with its "type" and "amount".</summary>
    public JsonArray? Rewards => Details.GetValue("items") as JsonArray;
    public uint Rank => Details.UInt("rank");
    public bool IsKvk => Details.Text("scope") == "kvk";
    public bool IsTop10Prize => Rank != 0;
}
