/*
 * Puts the language channel's name into the loading line at each start of the animation, in place
 * of the general ChatLoading term.
 */
namespace tovo.UI;

public sealed class ChatPreviewScreenLanguage()
    : ChatPreviewScreen(ChatChannel.Type.Language, "chat_translate", "ChatLoading")
{
    public override void StartAnimation()
    {
        base.StartAnimation();
        loader.Text = Localization.Get(
            "ChatLoadingLanguageChatMessage",
            ("LANGUAGE", Channel.GetChannelLocalizedName())
        );
    }
}
