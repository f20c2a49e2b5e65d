/*
 * Reads both players and the resources sent out of the report's details. The properties store
 * nothing: each access goes back to the JSON, for the players by way of From and To.
 */
namespace tovo.Reports;

/// <summary>Resources that one player has sent to another. Both get it.</summary>
public sealed class TradeReport(JsonNode? report) : Report(report)
{
    public int SenderUserId => From.Int("id");
    public string SenderUserName => From.Text("name");
    public string SenderAllianceAcronym => From.Text("allianceAcronym");
    public int Receiver => To.Int("id");
    public string ReceiverUserName => To.Text("name");
    public string ReceiverAllianceAcronym => To.Text("allianceAcronym");
    public JsonNode? TradedResources => Details.GetValue("resources");

    private JsonNode? From => Details.GetValue("sender");
    private JsonNode? To => Details.GetValue("receiver");
}
