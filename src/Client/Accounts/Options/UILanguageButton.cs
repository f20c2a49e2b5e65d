/*
 * A row that switches the interface to one language, with a tick on the language in use.
 */
namespace tovo.Accounts;

public sealed class UILanguageButton(LanguageInfo realLanguage) : View
{
    public void OnClick()
    {
        // Comes before SwitchTo, which goes on to show a message or to start the game again.
        UIWindow.ShowClean(null);
        realLanguage.SwitchTo();
    }

    protected override Node Build()
    {
        // The name is looked up as a term; without a translation, DisplayName stands in both
        // places.
        var name = Localization.TryGet(realLanguage.Name, out var text) ? text : realLanguage.DisplayName;
        return Theme.Pressable(
            Theme
                .CardRow(
                    Theme.Strong(text: name).OneLine().Grow(),
                    Theme.Body(text: realLanguage.DisplayName).Tint(Palette.Faded).OneLine(),
                    Theme.Icon("mark_check", 56).Opacity(realLanguage == Localization.Info ? 1 : 0)
                )
                .Pad(36, 18, 24, 24),
            OnClick
        );
    }
}
