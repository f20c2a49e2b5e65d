namespace tovo.UI;

/// <summary>The engine finds a fallback font for any glyph; this finds a language's own before the first text needs it.</summary>
public sealed class FontHelper : Singleton<FontHelper>
{
    public void PrepareFonts(string languageCode) => Fonts.Prepare(LanguageInfo.Of(languageCode).Sample);

    protected override void OnCreated()
    {
        base.OnCreated();
        PrepareFonts(Localization.Language);
    }
}
