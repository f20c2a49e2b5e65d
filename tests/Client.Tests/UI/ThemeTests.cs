namespace Zund.Client.Tests;

public class ThemeTests
{
    [Scenario]
    public void ADialogsControlsAnswerTaps()
    {
        using var game = Play.Blank();
        var heard = new List<string>();
        game.Show(
            Theme.Dialog(
                "SampleTitle",
                () => heard.Add("close"),
                Theme.Tabs(out _, index => heard.Add($"tab {index}"), "SampleAll", "SampleTreasure"),
                Theme.Stepper(out var slider),
                Theme.Checkbox("SampleMusic").Out(out var music)
            )
        );
        slider.Max = 2;

        game.Tap("SampleTreasure").Tap("Plus").Tap("Plus").Tap("Plus").Tap("Minus").Tap("SampleMusic").Tap("Close");

        Assert.Equal(["tab 0", "tab 1", "close"], heard);
        Assert.Equal((1, true), (slider.Value, music.IsOn));
    }

    [Scenario]
    public void DarkPanelsLightenTextExceptOnCards()
    {
        using var game = Play.Blank();
        Theme.Slate(Ui.Row(Theme.Body().Out(out var bare)), Theme.Card(Theme.Body().Out(out var onCard)));

        Assert.Equal((Palette.Cream, Palette.Ink), (bare.Color, onCard.Color));
    }
}
