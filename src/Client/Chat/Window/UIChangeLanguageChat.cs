/*
 * Fills a grid with one button per chat language at each enabling and empties it at disabling, so
 * that reopening does not double the buttons.
 */
namespace tovo.Chat;

/// <summary>Picks the language whose channel the chat's third tab shows.</summary>
public sealed class UIChangeLanguageChat : View
{
    private Node languageGrid = null!;

    public void OpenPanel() => UIWindow.Show(Node, hideLauncherWindow: false);

    protected override void OnEnabled()
    {
        var byName = StringComparer.Create(Localization.Culture, ignoreCase: true);
        // Sorted by the translated name under the reader's culture, while the button receives the
        // untranslated one.
        foreach (var language in Game.Instance.LanguageChatNames.OrderBy(Localization.Get, byName))
            new Node(language, languageGrid).Add(new UIChangeLanguageChatButton(language));
    }

    protected override void OnDisabled()
    {
        if (!GameManager.isShuttingDown)
            languageGrid.DestroyChildren();
    }

    protected override Node Build() =>
        Theme.Dialog(
            "ChatLanguageTitle",
            () => UIWindow.Hide(Node),
            Theme.Advice(Theme.Body("ChatLanguageDescription")),
            Theme.List(languageGrid = Ui.Grid(2, Theme.SmallGap))
        );
}
