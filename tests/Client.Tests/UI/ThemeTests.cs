/*
 * Drives dialogs, lists, buttons, toasts and number fields by simulated touch and checks what they
 * report and where they stand. Each scenario owns a game made by Play, blank when loose controls
 * are enough and loaded from a save when the real HUD is needed, and disposes it at the end. Taps
 * find their target by name or shown text, and results are read from the control objects or from
 * UIManager.
 */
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
        // The maximum comes before the taps because it clamps them: three times Plus stops at 2,
        // and one Minus leaves the 1 expected below.
        slider.Max = 2;

        game.Tap("SampleTreasure").Tap("Plus").Tap("Plus").Tap("Plus").Tap("Minus").Tap("SampleMusic").Tap("Close");

        // Only the second tab is tapped, so "tab 0" shows that the tabs also report their first
        // choice by themselves.
        Assert.Equal(["tab 0", "tab 1", "close"], heard);
        Assert.Equal((1, true), (slider.Value, music.IsOn));
    }

    [Scenario]
    public void DarkPanelsLightenTextExceptOnCards()
    {
        using var game = Play.Blank();
        // Arguments are evaluated first, so both labels exist before Card and Slate wrap them, and
        // the colours must be right without the tree being shown.
        Theme.Slate(Ui.Row(Theme.Body().Out(out var bare)), Theme.Card(Theme.Body().Out(out var onCard)));

        Assert.Equal((Palette.Cream, Palette.Ink), (bare.Color, onCard.Color));
    }

    [Scenario]
    public void TheScrollThumbFollowsThePointer()
    {
        using var game = Play.Blank();
        var list = Theme.List(new Node().Height(5000));
        game.Show(Theme.Page(null, list));
        var bar = game.Find("ScrollBar").Widget.ScreenRect;

        // Screen y grows upwards, so the drag starts 30 units below the bar's upper edge, inside
        // it, and ends at its middle.
        game.Drag(new Vector2(bar.Center.X, bar.Top - 30), new Vector2(bar.Center.X, bar.Center.Y));

        Assert.InRange(list.Progress, 0.7f, 0.85f);
    }

    [Scenario]
    public void AButtonShrinksUnderAPressOnItsEdgeAndStillTakesIt()
    {
        using var game = Play.From(Saves.NewPlayer);
        var button = game.Find<ScaleButton>("HudBuild");
        var box = button.Widget.ScreenRect;

        // Drawn at 0.85 of its size, the button draws in from its edge, so a press 2 units inside
        // may end up outside the picture. The release must still count.
        game.PressAt(new Vector2(box.X + 2, box.Center.Y)).Wait(0.3);
        Assert.Equal((true, 0.85f), (UIManager.Instance.ScaleButtonIsPressed, button.Widget.DrawnScale));
        game.Release().ShouldShow("BuildMenu");
        Assert.False(UIManager.Instance.ScaleButtonIsPressed);
    }

    [Scenario]
    public void AToastKeepsClearOfTheControlsAndLeavesNoWordAlone()
    {
        using var game = Play.From(Saves.Midgame);
        game.Tap("Items");
        UINotification.Instance.Show("Not yet", "This part of the wide realm is coming soon.", "error_icon");
        var toast = game.Wait(1).Find("Toast").Widget.ScreenRect;

        Assert.True(toast.Top > Screen.Height - Theme.HeaderHeight);
        Assert.InRange(game.Find<Label>("coming soon").TextSize.X, 250, 400);

        Assert.True(StandsBesideThePage(game.Resize(1600, 900)));
        game.Escape().Wait(3);
        // With no page open, a new toast is not beside the page. The notice then moves that same
        // toast to the side, and closing the notice does not move it back.
        UINotification.Instance.Show("Not yet", "This part of the wide realm is coming soon.", "error_icon");
        Assert.False(StandsBesideThePage(game));
        UIGeneralModal.Inform("A notice", "That is to be read.");
        Assert.True(StandsBesideThePage(game));
        Assert.True(StandsBesideThePage(game.Escape()));

        static bool StandsBesideThePage(Play game) =>
            game.Wait(0.6).Find("Toast").Widget.ScreenRect is var toast
            && toast.X > Screen.Page.Right
            && toast.Right < Screen.Width;
    }

    [Scenario]
    public void AHintStaysUntilSomethingElseIsPressed()
    {
        using var game = Play.From(Saves.NewPlayer);
        // A change of window shape dismisses the hint just as a tap elsewhere does.
        game.Tap("Header Power").ShouldShow("PowerHint").Resize(1600, 900).ShouldNotShow("PowerHint");
        game.Tap("Header Power").ShouldShow("PowerHint").Tap("Items").ShouldNotShow("PowerHint");
    }

    /// <summary>
    /// Nothing is deleted before typing, so digits added to the old number would leave the first
    /// range. The second number is far beyond a long and must end within a uint.
    /// </summary>
    [Scenarios]
    [InlineData("5000", 5000, 6000)]
    [InlineData("99999999999999999999999", 400_000, uint.MaxValue)]
    public void ANumberTypedIntoTheIronWindowReplacesTheOldOne(string typed, long least, long most)
    {
        using var game = Play.From(Saves.Midgame);
        game.Tap("Header Iron").Tap("Amount").Type(typed).Press(Key.Enter).Wait(1);
        Assert.InRange(game.Find<TextField>("Amount").Number, least, most);
    }
}
