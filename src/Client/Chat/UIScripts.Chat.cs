namespace tovo.UI;

public sealed partial class UIScripts
{
    public UIMail uiMail => Window<UIMail>();
    public UIInbox uiInbox => uiMail.mailView.inbox;
    public UIConversation uiConversation => uiMail.mailView.conversation;
    public UICompose uiCompose => uiMail.mailView.compose;
    public UIMessageOverlay uiMessageOverlay => Window<UIMessageOverlay>();
    public UIChangeLanguageChat UiChangeLanguageChat => Window<UIChangeLanguageChat>();
}
