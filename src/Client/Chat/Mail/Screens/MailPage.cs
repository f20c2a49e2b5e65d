namespace tovo.Chat;

/// <summary>A view of the mail window. In the history it lies above the window, which closes when its last view has.</summary>
public abstract class MailPage : View
{
    protected static GameManager Manager => GameManager.Instance;
    protected static UIMail Mail => Manager.uiScripts.uiMail;

    protected override void OnDisabled() => UIWindow.CheckAndHideWindow(Mail.thisPanel);
}
