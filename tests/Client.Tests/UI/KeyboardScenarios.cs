/*
 * Plays the client through simulated keys, taps, wheel turns and pinches and checks what ends up
 * selected, pressed or closed. A scenario opens its own game with Play, either blank with a page
 * built from Theme parts or from a saved player, and disposes of it at the end. Input goes in
 * mostly through that game object, while results are read from the controls, from counters fed by
 * callbacks, and from shared objects such as Navigator and Stage. Selection carries over from step
 * to step, so the order of presses and waits is part of what is tested.
 */
namespace Zund.Client.Tests.UI;

public class KeyboardScenarios
{
    private static ScreenManager Screens => GameManager.Instance.ScreenManager;

    /// <summary>
    /// The first Enter merely brings up the selection on Row 0, so nothing lands in pressed.
    /// Thirteen Downs then lead to Row 13, one more leaves the list for the footer, and Left
    /// settles on the Left button whichever of the two was reached.
    /// </summary>
    [Scenario]
    public void ArrowsWalkAListToItsEndAndEnterPresses()
    {
        using var game = Play.Blank();
        List<string> pressed = [];
        var rows = Enumerable.Range(0, 14).Select(i => Theme.CardRow(Ui.Spacer(), Button($"Row {i}")).Height(200));
        var list = Theme.List([.. rows]);
        game.Show(Theme.Page(null, list, Theme.Footer(Button("Left"), Button("Right"))));

        game.Press(Key.Enter);
        for (var i = 0; i < 13; i++)
            game.Press(Key.Down);
        game.Press(Key.Enter).Press(Key.Down).Press(Key.Left).Press(Key.Enter);

        Assert.Equal(["Row 13", "Left"], pressed);
        Assert.True(list.Progress > 0.9f);
        game.Tap("Right");
        Assert.False(Navigator.IsShown);

        Node Button(string name) => Theme.Button(Theme.Body(text: name), () => pressed.Add(name)).Named(name);
    }

    /// <summary>
    /// Tab passes over the Ok button and the slider and wraps round: name, amount, name, amount.
    /// Typing replaces the amount's 8,000 but adds to the name, giving "Ada!". Two Rights then
    /// raise the slider by its step of 1, from 0 to 2.
    /// </summary>
    [Scenario]
    public void TabMovesBetweenFieldsAndArrowsMoveASlider()
    {
        using var game = Play.Blank();
        var (name, amount, slider) = (Theme.Field(), Theme.NumberField(), Theme.Slider());
        (amount.Text, slider.Max, slider.Step) = ("8,000", 4, 1);
        game.Show(Theme.Page(null, name, Theme.Button("Ok", () => { }), amount, slider));

        game.Press(Key.Tab).Type("Ada").Press(Key.Tab).Type("12").Press(Key.Tab).Type("!").Press(Key.Tab);
        game.Press(Key.Enter).Press(Key.Down).Press(Key.Down).Press(Key.Right).Press(Key.Right);

        Assert.Equal(("Ada!", "12", 2), (name.Text, amount.Text, slider.Value));
    }

    [Scenario]
    public void AScreenRestoresItsSelectionAndCancelsInTwoSteps()
    {
        using var game = Play.From(Saves.Midgame).Tap("Items").Wait(1);
        game.Press(Key.Down).Press(Key.Down).Press(Key.Down).Press(Key.Down);
        var chosen = Navigator.Selected;

        UIWindowGeneralPopup.ShowGeneral(null, null, "Question", "");
        game.Wait(1);
        Assert.Equal("Ok", Navigator.Selected!.Name);
        // The first Escape only moves the selection from Ok to Close. The second closes the
        // question and hands the selection back to the item chosen before it opened.
        game.Escape().ShouldShow("Question");
        Assert.Equal("Close", Navigator.Selected!.Name);
        game.Escape().Wait(1).ShouldNotShow("Question");
        Assert.Same(chosen, Navigator.Selected);

        Screens.instantCancelButton = true;
        game.Escape().Wait(1).ShouldNotShow("Inventory");
    }

    /// <summary>
    /// The first Enter answers First, which opens Second. The next Enter comes after the pause: at
    /// 0.1 or 0.4 seconds it is ignored and answers stays at 1, at 0.7 it counts and makes 2.
    /// </summary>
    [Scenarios]
    [InlineData(0.1, 1)]
    [InlineData(0.4, 1)]
    [InlineData(0.7, 2)]
    public void EnterAnswersNoQuestionThatItHasJustOpened(double pause, int expected)
    {
        using var game = Play.From(Saves.NewPlayer);
        var answers = 0;
        UIGeneralModalWithConfirmation.Ask("First", "", AskAgain);
        game.Wait(1).Press(Key.Right).Press(Key.Right);
        for (var i = 0; i < 2; i++)
        {
            Zund.Engine.Input.PressKey(Key.Enter);
            game.Wait(pause);
        }
        Assert.Equal(expected, answers);

        void AskAgain()
        {
            answers++;
            UIGeneralModalWithConfirmation.Ask("Second", "", () => answers++);
        }
    }

    /// <summary>
    /// Four presses could pay and three do, at either pause. So one may be lost for coming too
    /// soon, but the loss must not carry on to the presses after it.
    /// </summary>
    [Scenarios]
    [InlineData(0.35)]
    [InlineData(0.45)]
    public void WhoPressesEnterTooSoonIsHeardTheNextTime(double pause)
    {
        using var game = Play.Blank();
        var paid = 0;
        game.Show(Theme.Page(null, Theme.UseButton(() => paid++)));
        // The first only shows the ring.
        for (var i = 0; i < 5; i++)
        {
            Zund.Engine.Input.PressKey(Key.Enter);
            game.Wait(pause);
        }
        Assert.Equal(3, paid);
    }

    [Scenario]
    public void EnterFirstShowsWhatItWouldPayForOutOfSight()
    {
        using var game = Play.Blank();
        var paid = 0;
        var rows = Enumerable.Range(0, 30).Select(_ => Theme.CardRow(Theme.UseButton(() => paid++)).Height(200));
        var list = Theme.List([.. rows]);
        // The wheel moves the list without moving the selection, which leaves the selected button
        // far above the view.
        game.Show(Theme.Page(null, list)).Press(Key.Down).Press(Key.Down).Wheel(-20);
        Assert.True(list.Progress > 0.5f);

        // This Enter scrolls back to the selected button and pays nothing; only the next one, with
        // the button in sight, pays.
        game.Press(Key.Enter);
        Assert.Equal((0, true), (paid, list.Progress < 0.1f));
        game.Press(Key.Enter);
        Assert.Equal(1, paid);
    }

    [Scenario]
    public void InTouchModeAScreenSelectsNothing()
    {
        using var game = Play.From(Saves.NewPlayer);
        Screens.touchMode = true;
        game.Tap("Items").Wait(1);
        Assert.Null(Navigator.Selected);
    }

    [Scenario]
    public void EscapeEndsASelectionOrAPlacementBeforeItAsksToQuit()
    {
        using var game = Play.From(Saves.NewPlayer);
        var city = CityManager.instance;
        game.TapBuilding(BuildingsTypes.CASTLE).Escape().ShouldNotShow("CloseGameTitlePopUp");
        Assert.Null(city.selectedItem);

        // The count is taken before the placement, so a farm left standing by the Escape would
        // show as one more.
        var standing = city.GetBuildingsOfType(BuildingsTypes.FARM).Count;
        game.Tap("HudBuild").Tap("Farm").Wait(1).Escape().ShouldNotShow("CloseGameTitlePopUp");
        Assert.Equal(standing, city.GetBuildingsOfType(BuildingsTypes.FARM).Count);
        game.Escape().ShouldShow("CloseGameTitlePopUp");
    }

    [Scenario]
    public void TheQuitQuestionIsAnswerableOverTheConnectionNotice()
    {
        using var game = Play.From(Saves.NewPlayer);
        game.IsOnline = false;
        game.WaitUntil(() => game.Shows("ConnectionProblemTitle"), 30, "the notice");

        game.Escape().Tap("Cancel").ShouldNotShow("CloseGameTitlePopUp").Escape().Tap("Ok");

        Assert.True(Stage.QuitRequested);
    }

    [Scenario]
    public void APinchKeepsTheGroundUnderBothFingersAndTapsNothing()
    {
        using var game = Play.From(Saves.Midgame).Wait(1);
        var (camera, centre) = (CameraManager.instance, Screen.Size / 2);
        var (size, ground) = (camera.Size, camera.GroundAt(centre + new Vector2(100, 0))!.Value);

        // The fingers start 100 to either side of the centre and end 200 away. Twice the spread
        // halves the camera size, and the ground that was under +100 must now lie under +200.
        game.Pinch(centre, 200, 400);

        Assert.Equal(size / 2, camera.Size, 0.1f);
        Assert.True(Vector3.Distance(ground, camera.GroundAt(centre + new Vector2(200, 0))!.Value) < 0.3f);
        Assert.Null(CityManager.instance.selectedItem);
    }
}
