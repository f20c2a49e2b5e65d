/*
 * Fills a row with subject, preview, sender and message count, and passes its tick to the list
 * that inboxType selects. The overloads for a Conversation and a Report both go through the one
 * that takes an id, which keeps messageId for the tick. Build has to run before a conversation is
 * set, as it creates the count's background.
 */
namespace tovo.Chat;

/// <summary>The row of a conversation, and the base of a report's. It can be ticked for deletion.</summary>
public class UIInboxMessage : MailRow
{
    private readonly Label conversationCount = Theme.Strong().FontSize(28).OneLine();
    private Node conversationCountBg = null!;

    public Image picture { get; protected set; } = null!;
    public Toggle toggle { get; } = Theme.Checkbox().Named("Tick");
    public GameType inboxType { get; set; }

    /// <summary>The id of the conversation or of the report.</summary>
    public int messageId { get; private set; }

    public void SetMessageData(string subject, string sender, string body, string date, Conversation conversation)
    {
        // A notice brings its own subject and text in place of those passed in. NoticeText gets
        // the bare sender, as the alliance suffix is added only to the label below.
        if (conversation.MessageType is not Conversation.MessageTypes.Default and var type)
            (subject, body) = (
                conversation.NoticeSubject,
                Conversation.NoticeText(type, sender, conversation.NoticeAlliance)
            );
        SetMessageData(subject, body, date, conversation.Id);
        this.sender.Text =
            conversation.IsAllianceConversation ? $"{sender} » {Localization.Get("Alliance")}"
            : conversation.Id == MailAdviser.ConversationId ? GameManager.AdviserName
            : sender;
        // A conversation without a list of messages counts as 0, which hides the pill.
        CheckConversationsNumber(conversation.Messages?.Count ?? 0);
    }

    public void SetMessageData(string subject, string body, string date, Report report) =>
        SetMessageData(subject, body, date, report.Id);

    public void SetMessageData(string subject, string body, string date, int id)
    {
        messageId = id;
        SetTexts(subject, body, date);
        toggle.Clicked.Set(ToggleSelectMessage);
    }

    public void CheckConversationsNumber(int n)
    {
        // A single message needs no count: 1 hides the pill, 2 shows it.
        conversationCountBg.SetActive(n >= 2);
        conversationCount.Text = $"{n}";
    }

    /// <summary>
    /// The list is looked up at each tick, so inboxType must be set before the player can tick the
    /// row.
    /// </summary>
    public void ToggleSelectMessage() =>
        GameManager.Instance.uiScripts.MessageListOf(inboxType).Select(messageId, toggle.IsOn);

    protected override Node Build()
    {
        conversationCountBg = Theme.Pill(conversationCount).MinHeight(44).Hidden();
        var portrait = Theme.Portrait(out var face, size: 124);
        picture = face;
        return Row(portrait, conversationCountBg, toggle);
    }
}
