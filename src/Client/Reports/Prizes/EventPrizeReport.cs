namespace tovo.Reports;

public sealed class EventPrizeReport(JsonNode? report) : Report(report)
{
    public JsonArray? Prizes => Details.GetValue("items") as JsonArray;

    /// <summary>0 for a prize that is not for a place in the ranking.</summary>
    public int Position => Details.Int("rank");
    public bool IsKvk => Details.Text("scope") == "kvk";
}
