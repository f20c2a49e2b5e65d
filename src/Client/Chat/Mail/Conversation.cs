/*
 * Reads a conversation from the server's JSON and words the notices that an alliance sends. The
 * type in the details decides whether it is ordinary mail or a notice, and TermsOf turns that type
 * into the stem of a localization term. NoticeSubject uses the stem for the title, and Message
 * calls NoticeText for the body.
 */
namespace tovo.Chat;

/// <summary>An exchange of mails, or an alliance's notice.</summary>
public sealed class Conversation
{
    public enum MessageTypes
    {
        Default,
        Invite,
        Accept,
        Reject,
    }

    public Conversation(JsonNode? node)
    {
        Id = node.Int("id");
        Subject = PlayerText.Read(node, "subject");
        AllianceId = node.Int("allianceId");
        IsAllianceConversation = AllianceId > 0;
        // The casts give null where the node is missing or no array, so readers of Members and
        // Messages must allow for null.
        Members = node.GetValue("members") as JsonArray;
        Messages = node.GetValue("messages") as JsonArray;
        Details = node.GetValue("details");
        // This id comes from the details, apart from the AllianceId above that marks an alliance
        // conversation.
        InviterAllianceId = Details.Int("allianceId");
        AllianceName = Details.Text("allianceName");
        AllianceAcronym = Details.Text("allianceAcronym");

        var type = Details.Text("type", "default");
        // Tested on the raw text, not on MessageType. An unknown type such as "other" counts as a
        // notice here, yet maps to Default below and so has an empty NoticeSubject.
        IsTypeInvitation = type != "default";
        MessageType = type switch
        {
            "invite" => MessageTypes.Invite,
            "accept" => MessageTypes.Accept,
            "reject" => MessageTypes.Reject,
            _ => MessageTypes.Default,
        };
    }

    public int Id { get; set; }
    public string Subject { get; set; }
    public int AllianceId { get; set; }
    public bool IsAllianceConversation { get; set; }
    public JsonArray? Members { get; set; }

    /// <summary>The newest first.</summary>
    public JsonArray? Messages { get; set; }
    public JsonNode? Details { get; set; }
    public int InviterAllianceId { get; set; }
    public string AllianceName { get; set; }
    public string AllianceAcronym { get; set; }
    public MessageTypes MessageType { get; set; }

    /// <summary>A notice of any kind, which takes no reply.</summary>
    public bool IsTypeInvitation { get; set; }

    /// <summary>
    /// Relies on the order of Messages; null when the list is missing or empty.
    /// </summary>
    public JsonNode? Newest => Messages?.FirstOrDefault();

    /// <summary>The newest that somebody else has written.</summary>
    public JsonNode? NewestAnswer =>
        Messages?.FirstOrDefault(message => message.GetValue("sender").Int("id") != Game.Instance.User.Id);

    public string NoticeAlliance => $"<{AllianceAcronym}>{AllianceName}";

    public string NoticeSubject =>
        MessageType == MessageTypes.Default
            ? ""
            : Localization.Get($"{TermsOf(MessageType)}Subject", ("ALLIANCE_NAME", NoticeAlliance));

    /// <summary>
    /// Not meant for Default, which TermsOf would word as a rejection; Message checks for that
    /// before it calls.
    /// </summary>
    public static string NoticeText(MessageTypes type, string playerName, string allianceName) =>
        Localization.Get($"{TermsOf(type)}Text", ("PLAYER_NAME", playerName), ("ALLIANCE_NAME", allianceName));

    /// <summary>
    /// "Subject" or "Text" is appended, so Invite looks up "AllianceInvitationMessajeSubject". The
    /// spelling is part of the key.
    /// </summary>
    private static string TermsOf(MessageTypes type) =>
        type switch
        {
            MessageTypes.Invite => "AllianceInvitationMessaje",
            MessageTypes.Accept => "AllianceApplicationAcceptedMessage",
            _ => "AllianceApplicationRejectedMessage",
        };
}
