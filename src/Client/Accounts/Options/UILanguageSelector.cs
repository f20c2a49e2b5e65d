/*
 * Lists a button for each translated language, created when the page is enabled and destroyed when
 * it is disabled. Building them anew keeps the tick right, since a button compares its language
 * with the current one only in Build.
 */
namespace tovo.Accounts;

/// <summary>The languages, as the more menu's options list them.</summary>
public sealed class UILanguageSelector : View
{
    private Node languageGrid = null!;

    protected override Node Build() =>
        Theme.Window(
            "ChangeLanguage",
            Theme.Banner("banner_flags", height: null).Grow(),
            languageGrid = Ui.Column(Theme.SmallGap),
            Theme.Caption("ChangeLanguageHint").Centered().Balanced()
        );

    protected override void OnEnabled()
    {
        foreach (var language in LanguageInfo.Translated)
            new Node(language.Name).Add(new UILanguageButton(language)).In(languageGrid);
    }

    protected override void OnDisabled() => languageGrid.DestroyChildren();
}
