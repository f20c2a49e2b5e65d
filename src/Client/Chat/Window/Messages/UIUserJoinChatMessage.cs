/*
 * Shows an announcement as a centred pill, with the sender's name followed by a coloured phrase.
 * SetData takes the colour from the message's body and the words from its AnnouncementPhrase.
 */
namespace tovo.UI;

/// <summary>Says that a player has joined or left the alliance.</summary>
public sealed class UIUserJoinChatMessage : UIBaseChatMessage
{
    private const string messageFormat = "{0} <color=#{1}FF>{2}";

    private static readonly Color joinedColor = Palette.BrightGood;
    private static readonly Color leftColor = Palette.BrightDanger;

    private Label body = null!;

    public override bool CanShowMessage(ChatMessage msg) => msg.MessageType == ChatMessage.ChatMessageType.Announcement;

    public override void SetData(ChatMessage chatmessage)
    {
        base.SetData(chatmessage);
        // "joined" in any case gives the good colour; any other body gives the colour for leaving.
        var color = chatmessage.Body.Equals("joined", StringComparison.OrdinalIgnoreCase) ? joinedColor : leftColor;
        // Without a phrase the text is emptied, so a reused view does not keep its former line.
        body.Text = chatmessage.AnnouncementPhrase is { } phrase
            ? string.Format(messageFormat, Markup.Escape(chatmessage.SenderName), color.ToHex(), phrase)
            : "";
    }

    protected override Node Build() =>
        Theme
            .Pill(Theme.Icon("icon_alliance", 44), body = Theme.Strong().FontSize(28).OneLine())
            .Pad(28, 4)
            .Align(Align.Center);
}
