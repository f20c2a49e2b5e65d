/*
 * Holds one mail in the form that the screens need, read from the server's JSON or built from a
 * reply just sent. The caller passes the type of the conversation, since that decides where the
 * body comes from. The constructor for a reply first runs the other with a null node and then
 * fills in what it knows, so the reads must cope with null.
 */
namespace tovo.Chat;

/// <summary>One mail of a conversation.</summary>
public sealed class Message
{
    public Message(JsonNode? node, Conversation.MessageTypes messageType = default, string allianceName = "")
    {
        var sender = node.GetValue("sender");
        Id = node.Int("id");
        IsRead = node.Bool("read");
        Timestamp = node.Text("timestamp");
        PlayerSide = (PlayerSide)sender.Int("side");
        SenderId = sender.Int("id");
        SenderName = sender.Text("name");
        SenderAvatarId = sender.Int("avatarId");
        SenderAcronym = sender.Has("allianceAcronym") ? $"<{sender.Text("allianceAcronym")}>" : "";
        // Read from the mail itself, whereas the acronym comes from its sender.
        AllianceStatus = node.Text("allianceStatus");
        // A notice is worded on the client from its type, the sender's name and the alliance; a
        // "body" in the node is then ignored.
        Body =
            messageType == Conversation.MessageTypes.Default
                ? PlayerText.Read(node, "body")
                : Conversation.NoticeText(messageType, SenderName, allianceName);
    }

    /// <summary>A reply that the server has just accepted.</summary>
    public Message(string senderName, string messageBody, string timestamp, int avatarId, int senderId, PlayerSide side)
        : this(null) =>
        (SenderName, Body, Timestamp, SenderAvatarId, SenderId, PlayerSide) = (
            senderName,
            messageBody,
            timestamp,
            avatarId,
            senderId,
            side
        );

    public int Id { get; set; }
    public bool IsRead { get; set; }
    public string Timestamp { get; set; }
    public PlayerSide PlayerSide { get; set; }
    public int SenderId { get; set; }
    public string SenderName { get; set; }
    public int SenderAvatarId { get; set; }

    /// <summary>In its angle brackets.</summary>
    public string SenderAcronym { get; set; }
    public string AllianceStatus { get; set; }
    public string Body { get; set; }
}
