using System.Text.RegularExpressions;
using Zund.Client.Tests.Harness;

namespace Zund.Client.Tests.Accounts;

public class LanguageSwitchScenarios
{
    // The screens stay built when the language changes, so each must word itself anew.
    [Scenarios]
    [InlineData("^[A-E]")]
    [InlineData("^[F-P]")]
    [InlineData("^[Q-Z]")]
    public void No_screen_keeps_the_words_of_the_last_language(string tours)
    {
        using var game = Play.From(Saves.Maxed).Tolerate("Missing sprite");
        var english = TextsOf(game, tours);
        LanguageInfo.Translated.Single(language => language.Code == "de").SwitchTo();
        var alike = Localization.Definitions("de").Select(entry => WithoutFigures(entry.Text));
        var kept = string.Join('\n', TextsOf(game.LogIn(), tours).Intersect(english).Except(alike));

        // What a new launch says too is a name.
        game.Relaunch(again =>
            Assert.Empty(
                kept.Split('\n', StringSplitOptions.RemoveEmptyEntries)
                    .Except(TextsOf(again.Tolerate("Missing sprite").LogIn(), tours))
            )
        );
    }

    private static HashSet<string> TextsOf(Play game, string tours)
    {
        HashSet<string> texts = [];
        foreach (var _ in game.Travel(tours))
            texts.UnionWith(WordedLabels());
        return texts;
    }

    private static IEnumerable<string> WordedLabels() =>
        Stage
            .Root.Subtree()
            .SelectMany(node => node.Components.OfType<Label>())
            .Select(label => label.PlainText)
            .Where(text => !text.StartsWith('<')) // an acronym, and so a player's name
            .Select(WithoutFigures)
            .Where(text => text.Length > 2);

    // Figures change by themselves.
    private static string WithoutFigures(string text) => Regex.Replace(text, @"[\d\W]+", " ").Trim();
}
