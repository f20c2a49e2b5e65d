namespace tovo.Accounts;

/// <summary>A button for the language of the chat, which has nothing to do with that of the interface.</summary>
public sealed class OpenChangeLanguage : ButtonBehaviour
{
    public static void OpenChangeLanguagePanel() => GameManager.Instance.uiScripts.UiChangeLanguageChat.OpenPanel();

    public override void OnClick() => OpenChangeLanguagePanel();
}
