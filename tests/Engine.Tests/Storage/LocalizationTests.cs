/*
 * Checks the translation tables against English and the rules by which a language shapes its text.
 * The table tests compare what Localization.Definitions yields for a language. The others switch
 * the static Localization.Language, take their results and switch back to English before they
 * assert, so that a failed assertion leaves no foreign language to the next test.
 */
using System.Text.RegularExpressions;

namespace Zund.Engine.Tests;

public class LocalizationTests : StageTest
{
    [Fact]
    public void EveryTermIsDefinedOnce() =>
        Assert.Empty(
            from definition in Localization.Definitions(Localization.English)
            group Path.GetFileName(definition.File) by definition.Term into files
            where files.Count() > 1
            select $"{files.Key} in {string.Join(" and ", files)}"
        );

    [Theory]
    [InlineData("es")]
    [InlineData("pt")]
    [InlineData("tr")]
    [InlineData("it")]
    [InlineData("fr")]
    [InlineData("de")]
    [InlineData("ja")]
    [InlineData("zh")]
    [InlineData("ru")]
    public void ATranslationHasTheTermsPlaceholdersAndMarkupOfEnglishAndCanBeDrawn(string language)
    {
        var translated = Localization.Definitions(language).ToList();
        var (ours, english) = (
            translated.Select(Outline).ToList(),
            Localization.Definitions(Localization.English).Select(Outline).ToList()
        );

        // Except goes one way only, hence both directions: the first finds terms or marks that
        // English lacks, the second those the translation lacks.
        Assert.Empty(ours.Except(english));
        Assert.Empty(english.Except(ours));
        // Runes and not chars are checked, as a letter outside the basic plane takes two chars. A
        // line feed is never drawn and so needs no glyph.
        Assert.DoesNotContain(
            translated.SelectMany(entry => entry.Text.EnumerateRunes()).Distinct(),
            letter => letter.Value != '\n' && !Fonts.CanDraw(letter.Value)
        );
        // Coordinates in the chat end with a blank.
        Assert.DoesNotContain(translated, entry => Regex.IsMatch(entry.Text, @"\{PLACE\}[^ ]"));

        // Reduces an entry to its term and its sorted placeholders and tags, so that a translation
        // may reorder them but not drop, add or alter one. "[b]{PLACE}[/b]" under the term "X"
        // becomes "X [/b][b]{PLACE}".
        static string Outline((string File, string Term, string Text) entry) =>
            $"{entry.Term} {string.Concat(Regex.Matches(entry.Text, @"\{[^{}]*\}|\[(/?[biu]|-|[0-9A-F]{6})\]|</?(color|b|i|size)\b[^>]*>").Select(mark => mark.Value).Order(StringComparer.Ordinal))}";
    }

    [Theory]
    [InlineData("tr", "İTTİFAK ADI")]
    [InlineData("de", "ITTIFAK ADI")]
    public void CapitalsFollowTheGamesLanguage(string language, string capitals)
    {
        Localization.Language = language;
        // Turkish keeps the dot, i to İ and ı to I, while German turns both into I.
        var upper = "ittifak adı".ToLocalUpper();
        Localization.Language = Localization.English;
        Assert.Equal(capitals, upper);
    }

    [Theory]
    [InlineData("en", "OK: 5", "OK 5", "OK:")]
    [InlineData("fr", "OK\u00A0: 5", "OK 5", "OK\u00A0:")]
    [InlineData("zh", "确定：5", "确定 5", "确定：")]
    [InlineData("ar", "5 :OK", "OK 5", ":OK")]
    public void AFactFollowsTheLanguagesPunctuation(string language, string fact, string phrase, string caption)
    {
        Localization.Language = language;
        var written = (
            Localization.Fact("Ok", 5),
            Localization.Phrase("Ok", 5),
            Localization.Caption(Localization.Get("Ok"))
        );
        Localization.Language = Localization.English;
        Assert.Equal((fact, phrase, caption), written);
    }

    [Fact]
    public void ALanguageFallsBackOnEnglishAndAMissingTermIsReportedOnce()
    {
        Localization.Language = "xx";
        var ok = Localization.Get("Ok");
        Localization.Language = Localization.English;
        Assert.Equal("OK", ok);

        Assert.False(Localization.Has("NoSuchTerm"));
        // Asking with Has leaves the log alone; the first Get reports the term and returns its
        // name, the second is silent.
        Assert.Empty(Logged);
        Assert.Equal("NoSuchTerm", Localization.Get("NoSuchTerm"));
        Localization.Get("NoSuchTerm");
        Assert.Single(Logged);
    }
}
