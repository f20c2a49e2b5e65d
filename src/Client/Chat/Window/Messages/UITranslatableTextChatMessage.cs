/*
 * Adds a translate button and a box for the translation to the text bubble. A click asks the
 * server once per missing translation, and the reply is stored in the message, not the view, so it
 * outlives the view's return to the pool. ShowTranslation then decides which of the two is seen.
 */
namespace tovo.UI;

/// <summary>A line of chat with a button that shows it in the reader's language.</summary>
public sealed class UITranslatableTextChatMessage : UITextChatMessage
{
    private Label translatedBodyLabel = null!;
    private Node translatedBodyHolder = null!;
    private Node translateButton = null!;

    private string translatedText => message!.TranslatedBody;

    public override void SetData(ChatMessage chatmessage)
    {
        base.SetData(chatmessage);
        ShowTranslation();
    }

    public override void OnOwnerBanStatusChanged()
    {
        base.OnOwnerBanStatusChanged();
        ShowTranslation();
    }

    public void OnClickTranslateButton()
    {
        if (translatedText == "")
            Translate(message!);
    }

    protected override Node Build() =>
        Bubble(
            translateButton = Theme
                .Pressable(Theme.Icon("chat_translate", 56), OnClickTranslateButton)
                .Named("Translate")
                .Align(Align.Bottom),
            translatedBodyHolder = Theme.Well(translatedBodyLabel = Theme.Body().Plain().Ellipsis(0)).Pad(20, 12)
        );

    private void Translate(ChatMessage line)
    {
        var chat = ChatManager.Instance;
        // The active channel is the one whose list is open, so it is the one the clicked line
        // belongs to.
        var channelId = chat.GetChatChannel(chat.CurrentActiveChatChannel).GetChannelId();
        Server.Ask(
            this,
            response =>
                RequestManager.Instance.ChatTranslateMessage(line.Id, channelId, Localization.Language, response),
            accepted: reply =>
            {
                // Written to the line that was asked about, since this view may show another
                // message by the time the reply comes.
                line.TranslatedBody = reply.Text("translation");
                ShowTranslation();
                // The view has grown by the translation, which may lie outside the visible part of
                // the list.
                Node.GetInParents<ScrollView>()?.Reveal(Node, animate: true);
            }
        );
    }

    /// <summary>
    /// A blocked sender or an empty body hides both button and box. Otherwise the box shows if
    /// there is a translation, and the button if there is none.
    /// </summary>
    private void ShowTranslation()
    {
        var isReadable = !IsSenderBlocked && message!.Body != "";
        translatedBodyHolder.SetActive(isReadable && translatedText != "");
        translateButton.SetActive(isReadable && translatedText == "");
        Write(translatedBodyLabel, Cut(translatedText));
    }
}
