/*
 * Looks up the chat and mail windows on each read through Window, with uiConversation reached by
 * way of uiMail.
 */
namespace tovo.UI;

public sealed partial class UIScripts
{
    public UIMail uiMail => Window<UIMail>();
    public UIConversation uiConversation => uiMail.mailView.conversation;
    public UIMessageOverlay uiMessageOverlay => Window<UIMessageOverlay>();
    public UIChangeLanguageChat UiChangeLanguageChat => Window<UIChangeLanguageChat>();
}
