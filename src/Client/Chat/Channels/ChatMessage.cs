/*
 * Turns the JSON of a chat message into a typed object and renders it for the chat strip. The
 * constructor accepts both a push and a history entry, and ParseBody splits the body into a type
 * and a text. GetPreviewString then chooses the markup by that type, asking GameManager whether
 * the sender is blocked. Placeholders go through the same constructor with a null node, so the
 * reads in it have to cope with null.
 */
namespace tovo.Chat;

/// <summary>One message of a chat channel.</summary>
public class ChatMessage
{
    /// <summary>
    /// None marks a structured body of unknown type. The preview shows Text and Announcement, and
    /// is empty for the rest.
    /// </summary>
    public enum ChatMessageType
    {
        None,
        Text,
        Image,
        Video,
        Announcement,
    }

    /// <summary>Reads a push, which wraps the message with its channel, or a bare history entry.</summary>
    public ChatMessage(JsonNode? json)
    {
        // A push has the form {"channelId": ..., "message": {...}}, so the channel is read from
        // the outer node and the rest from the inner one. In a bare entry both are the same node.
        var message = json.GetValue("message") ?? json;
        Channel = json.Text("channelId");
        // 0 means no id, and ChatChannel then skips its search for duplicates.
        Id = message.GetValue("id") is { } id ? ConvertJson.To_UInt64(id) : 0;
        Timestamp = message.Text("timestamp");
        SenderName = message.Text("playerName");
        PlayerId = message.Int("playerId");
        (MessageType, Body) = ParseBody(message.Text("body"));

        var sender = message.GetValue("playerDetails");
        VipLevel = sender.Int("vipLevel");
        AvatarId = sender.Int("avatarId");
        ActiveChatBubbleId = sender.Int("activeChatBubbleId");
        WonderTitleId = sender.Int("titleId");
        OriginalKingdomId = sender.Int("k");
        CountryCode = sender.Text("countryCode");
        AllianceStatus = sender.Text("allianceStatus");
        AllianceId = sender.Int("allianceId");
        // The brackets are added only where there is an acronym, so that a sender without one does
        // not show as "<>".
        SenderAcronym = sender.Has("allianceAcronym") ? $"<{sender.Text("allianceAcronym")}>" : "";
        PlayerSide = (PlayerSide)sender.Int("side");
    }

    /// <summary>A placeholder that was never sent.</summary>
    public ChatMessage(string senderName, string body, string timestamp)
        : this(null) =>
        (SenderName, Body, Timestamp, MessageType) = (senderName, body, timestamp, ChatMessageType.Text);

    public ulong Id { get; }
    /// <summary>
    /// Settable because ChatChannel stamps its own id on the entries of a joined history.
    /// </summary>
    public string Channel { get; set; }
    public string Timestamp { get; }
    public string SenderName { get; }
    public int PlayerId { get; }
    public int VipLevel { get; }
    public int AvatarId { get; }
    public int ActiveChatBubbleId { get; }
    public int WonderTitleId { get; }
    public int OriginalKingdomId { get; }
    public string CountryCode { get; }
    public string AllianceStatus { get; }
    public int AllianceId { get; }
    public string SenderAcronym { get; }
    public PlayerSide PlayerSide { get; }
    public string Body { get; }
    public string TranslatedBody { get; set; } = "";
    public ChatMessageType MessageType { get; }

    /// <summary>What an announcement says of its sender; null for one that says nothing known.</summary>
    public string? AnnouncementPhrase =>
        Body.ToLowerInvariant() switch
        {
            "joined" => Localization.Get("UserJoinedAllianceChatMessage"),
            "left" => Localization.Get("UserLeftAllianceChatMessage"),
            _ => null,
        };

    /// <summary>The message as one line of the chat strip, in markup. A limit of 0 keeps the whole body.</summary>
    public string GetPreviewString(int maxBodyCharactersLimit) =>
        MessageType switch
        {
            ChatMessageType.Announcement => Markup.Escape($"{SenderName} {AnnouncementPhrase ?? Body}"),
            ChatMessageType.Text when GameManager.Instance.CheckIfUserIsBlocked(PlayerId) =>
                $"<i>{Localization.Get("BlockedUserMessage")}</i> ",
            ChatMessageType.Text => Localization.Pair(
                $"<b>{Markup.Escape(SenderName)}</b>",
                Markup.Escape(GetBodyPreviewMessage(maxBodyCharactersLimit))
            ),
            _ => "",
        };

    /// <summary>
    /// Line breaks become spaces and the ends are trimmed before the length is measured. With a
    /// limit of 5, "Hello\nworld" gives "Hello...", so the dots come on top of the limit. The
    /// caller escapes the result afterwards; escaping first could let the cut split an escape
    /// sequence.
    /// </summary>
    public virtual string GetBodyPreviewMessage(int maxBodyCharactersLimit)
    {
        var line = Body.Replace('\n', ' ').Trim();
        var tooLong = maxBodyCharactersLimit != 0 && line.Length > maxBodyCharactersLimit;
        return tooLong ? line.UnicodeSafeSubstring(0, maxBodyCharactersLimit) + "..." : line;
    }

    // A body is plain text, or a JSON object of a type and a text.
    private static (ChatMessageType, string) ParseBody(string body)
    {
        // Anything that does not parse as a JSON object is shown as the player typed it.
        if (JsonReading.ParseObject(body) is not { } structured)
            return (ChatMessageType.Text, body);
        // The case of the letters counts for the first three names but not for Announcement:
        // "announcement" is recognised, while "image" falls to None.
        var type = structured.Text("type") switch
        {
            "Image" => ChatMessageType.Image,
            "Video" => ChatMessageType.Video,
            "Text" => ChatMessageType.Text,
            var name when name.Equals("Announcement", StringComparison.OrdinalIgnoreCase) =>
                ChatMessageType.Announcement,
            _ => ChatMessageType.None,
        };
        // The text of an unknown type is dropped, so Body is empty rather than raw JSON.
        return (type, type == ChatMessageType.None ? "" : structured.Text("text"));
    }
}
