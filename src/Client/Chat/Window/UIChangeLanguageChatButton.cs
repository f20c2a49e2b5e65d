/*
 * Stores the clicked language, reconnects the language channel, moves the tick and has an open
 * chat window rebuilt.
 */
namespace tovo.Chat;

public sealed class UIChangeLanguageChatButton(string realLanguage) : View
{
    private Node _tick = null!;

    private bool IsChosen => realLanguage == Game.Instance.ActiveLanguageChat;

    public void OnClick()
    {
        // A click on the chosen language would only force a needless reconnection.
        if (IsChosen)
            return;
        Game.Instance.SelectedLanguageChat = realLanguage;
        ChatManager.Instance.Connect(ChatChannel.Type.Language, forceReconnect: true);
        foreach (var button in Node.Parent!.GetAllInChildren<UIChangeLanguageChatButton>())
            button._tick.SetActive(button.IsChosen);
        // Run by GameManager, so the routine does not depend on this button staying enabled.
        GameManager.Instance.StartRoutine(RebuildChat());
    }

    protected override Node Build() =>
        Theme
            .CardRow(
                Theme.Strong(realLanguage).OneLine().Grow(),
                _tick = Theme.Icon("mark_check", 48).Hidden(!IsChosen)
            )
            .Height(96)
            .OnClick(OnClick);

    private static IEnumerator RebuildChat()
    {
        yield return Wait.EndOfFrame;
        WindowGameOverlay.Instance.RebuildChatFullWindow();
    }
}
