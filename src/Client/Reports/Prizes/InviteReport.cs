namespace tovo.Reports;

/// <summary>An invited friend's castle has reached a level that rewards both him and the sender.</summary>
public sealed class InviteReport(JsonNode? report) : Report(report)
{
    public int SenderUserId => Details.Int("senderId");
    public string SenderUserName => Details.Text("senderName");
    public int Receiver => Details.Int("receiverId");
    public string ReceiverUserName => Details.Text("receiverName");
    public int GoldAmount => Details.Int("gold");
    public int CastleLevel => Details.Int("castleLevel");
    public JsonArray? RewardItems => Details.GetValue("items") as JsonArray;
}
