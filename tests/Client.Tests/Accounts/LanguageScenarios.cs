/*
 * Checks which language the game starts in and that a change reaches the screens, the static name
 * tables, line breaks and decimals. The language comes from the system's culture until the player
 * chooses one, so scenarios about the start set the culture before they create the game. Others
 * switch by tapping through the options, which needs a new log-in, or set Localization.Language
 * directly.
 */
using System.Globalization;
using System.Text.RegularExpressions;

namespace Zund.Client.Tests.Accounts;

public sealed class LanguageScenarios
{
    [Scenario]
    public void AChosenLanguageShowsAtOnceAndOutranksTheSystemsAfterARestart()
    {
        // The system asks for French here, so the German after the relaunch can only come from the
        // stored choice.
        CultureInfo.CurrentUICulture = new CultureInfo("fr-CA");
        using var game = Play.From(Saves.Midgame);
        Assert.Contains("Bâtir", game.Texts);

        game.Tap("Header Profile").Tap("ProfileOptions").Tap("Change Language").Tap("Deutsch").LogIn();
        ShouldBeGerman(game);
        game.Relaunch(again => ShouldBeGerman(again.LogIn()));
    }

    [Scenario]
    public void ScreensThatWereSeenInOneLanguageKeepNothingOfIt()
    {
        using var game = Play.From(Saves.Midgame);
        // This first tour makes sure the screens have been seen in English, and that it finds
        // words at all; otherwise the empty list after the change would prove nothing.
        Assert.NotEmpty(LatinWordsOfATour());
        game.Tap("Header Profile").Tap("ProfileOptions").Tap("Change Language").Tap("中文").LogIn();
        Assert.Empty(LatinWordsOfATour());

        List<string> LatinWordsOfATour() =>
            [
                .. Read(() => game.OpenStore()),
                .. Read(() => game.OpenMore("MoreMenuSupport")),
                .. Read(() => game.OpenMore("MoreMenuUniversity").Tap("Economy")),
                .. Read(() => game.TapBuilding(BuildingsTypes.STOREHOUSE).Tap("Details")),
            ];

        // Takes a function because the texts must be noted before the screen opens; only what is
        // new counts. Three small Latin letters in a row make a word. ToList reads the labels
        // while the screen is still open, before ShouldRecover runs.
        List<string> Read(Func<Play> open)
        {
            var before = game.Texts.ToList();
            var words = open().Wait(1).Texts.Except(before).Where(text => Regex.IsMatch(text, "[a-z]{3}")).ToList();
            game.ShouldRecover();
            return words;
        }
    }

    /// <summary>
    /// The region and script are dropped, as in zh-Hans-CN to zh. Dutch is not offered, so it falls
    /// back to English.
    /// </summary>
    [Scenarios]
    [InlineData("pt-BR", "pt")]
    [InlineData("zh-Hans-CN", "zh")]
    [InlineData("tr-TR", "tr")]
    [InlineData("nl-NL", "en")]
    public void TheFirstStartTakesTheSystemsLanguageIfItIsOffered(string locale, string language)
    {
        CultureInfo.CurrentCulture = CultureInfo.CurrentUICulture = new CultureInfo(locale);
        using var game = Play.Launch(Saves.NewPlayer);
        Assert.Equal(language, Localization.Language);
    }

    [Scenario]
    public void ItemTextsKeepToTheirLineLengthsFromRightToLeft()
    {
        using var game = Play.Blank();
        var item = new ItemStamina(JsonNode.Parse("""{ "amount": 50 }""")!) { ServerCategory = "heroStamina" };
        var whole = item.GetDescription();

        Localization.Language = "ar";
        var lines = item.GetDescription().Split('\n');

        // At 21 characters or more the text cannot fit a line of 20, so it has to be broken.
        // Joining the lines with spaces must give the whole text back, so a break may only take
        // the place of a space.
        Assert.InRange(whole.Length, 21, 200);
        Assert.All(lines, line => Assert.InRange(line.Length, 1, 20));
        Assert.Equal(whole, string.Join(' ', lines));
    }

    [Scenario]
    public void TheLordsBonusesHaveTheLanguagesDecimals()
    {
        Localization.Language = "de";
        using var game = Play.From(Saves.Maxed).OpenLord();
        var texts = game.Tap("hi_helmet").Wait(1).Texts.ToList();

        Assert.Contains(texts, text => text.Contains("2,5%"));
        // No figure may keep a decimal point before its percent sign, such as 2.5%.
        Assert.DoesNotContain(texts, text => Regex.IsMatch(text, @"\.\d+%"));
    }

    /// <summary>
    /// Looks beyond the labels at the static tables of names, which hold finished words and so must
    /// be filled anew on a change. The last check rules out leftovers in French and English.
    /// </summary>
    private static void ShouldBeGerman(Play game)
    {
        Assert.Contains("Bauen", game.Texts);
        Assert.Equal("Kaserne", BuildingsTypes.names[BuildingsTypes.BARRACKS]);
        Assert.Equal("Kasernen", BuildingsTypes.namesPlural[BuildingsTypes.BARRACKS]);
        Assert.Equal(Localization.Get("QuarryBuildingName"), ResourcesTypes.kingdomTileNames[ResourcesTypes.STONE]);
        Assert.Equal(Localization.Get("InfantryTroops"), TroopTypes.names[TroopTypes.INFANTRY]);
        Assert.Empty(game.Texts.Intersect(["Bâtir", "Build", "Courrier", "Mail"]));
    }
}
