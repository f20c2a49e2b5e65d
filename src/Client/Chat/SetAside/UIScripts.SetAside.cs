namespace tovo.UI;

// What nothing calls now.
public sealed partial class UIScripts
{
    public UIInbox uiInbox => uiMail.mailView.inbox;
    public UICompose uiCompose => uiMail.mailView.compose;
}
