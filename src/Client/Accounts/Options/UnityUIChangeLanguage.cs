/*
 * A popup grid of languages in which a press switches the interface at once. The entries are made
 * at the first showing and kept with their label and mark, so later showings only move the tick
 * and the bold type to the current language.
 */
namespace tovo.Accounts;

[NamedScreen(Constants.CHANGE_LANGUAGE, Priority = ScreenManager.LayerPriority.Popup)]
public sealed class UnityUIChangeLanguage : SimpleTweenScreen
{
    private readonly List<(LanguageInfo Language, Label Name, Node Mark)> _entries = [];
    private Node languageParent = null!;

    protected override Node Build() =>
        Theme.DialogBox(
            Theme.Title("ChangeLanguage"),
            Close,
            Theme.Banner("banner_flags"),
            languageParent = Ui.Grid(2, Theme.SmallGap),
            Theme.Caption("ChangeLanguageHint").Centered().Balanced()
        );

    protected override void OnShow()
    {
        // The entries show each language's own name whatever the interface's language is, so these
        // fonts are prepared before the labels are made.
        FontHelper.Instance.PrepareFonts("ja");
        SetUpLanguages();
    }

    private void SetUpLanguages()
    {
        // Entry also adds to _entries as it makes a node, so the loop below finds the entries at
        // the first showing too.
        if (_entries.Count == 0)
            languageParent.With(LanguageInfo.Translated.Select(Entry));
        foreach (var (language, name, mark) in _entries)
        {
            mark.SetActive(language == Localization.Info);
            // Follows the mark, which has to be set first.
            name.Style = name.Style with { Bold = mark.Active };
        }
    }

    private Node Entry(LanguageInfo language)
    {
        var name = Theme.Body(text: language.DisplayName).FontSize(40).OneLine().Grow();
        var mark = Theme.Icon("mark_check");
        _entries.Add((language, name, mark));
        return Theme
            .Pressable(Theme.CardRow(name, mark).Pad(36, 18, 24, 24).Height(124), language.SwitchTo)
            .Named(language.Name);
    }
}
