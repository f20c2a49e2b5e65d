/*
 * Tests the harness on which other scenarios stand. It checks that scenarios keep their statics
 * apart, one after another as well as at the same time, that Tap scrolls to and picks the right
 * target, and that what a player could not do raises a PlayException. Fails looks for a fragment
 * in that exception's message, and SetLanguageAndMeet is the body that two sandboxes run at once.
 */
namespace Zund.Client.Tests;

public class HarnessTests
{
    private static int _visits;

    [Scenarios]
    [InlineData("ar", Align.Left)]
    [InlineData("de", Align.Right)]
    public void EachScenarioHasItsOwnStatics(string language, Align side)
    {
        using var game = Play.Blank();
        // With shared statics the second case would count 2 visits and find the language that the
        // first one set, so the pair fails on either leak.
        Assert.Equal((1, Localization.English), (++_visits, Localization.Language));
        Localization.Language = language;
        game.Show(Ui.Label(language).Align(side)).Wait(TimeSpan.FromHours(1));
        Assert.Equal([Localization.Language], game.Texts);
        Assert.Equal(3600, Clock.Time, 0.1);
    }

    [Fact]
    public async System.Threading.Tasks.Task ScenariosRunSideBySide()
    {
        // Both sandboxes must get the same Barrier, as it is the only way each learns that the
        // other has set its language.
        using var bothSet = new Barrier(2);
        var method = ((Delegate)SetLanguageAndMeet).Method;
        await System.Threading.Tasks.Task.WhenAll(
            new[] { "ar", "de" }.Select(language =>
                System.Threading.Tasks.Task.Run(() => Sandbox.Run(language, method, language, bothSet))
            )
        );
    }

    [Scenario]
    public void TapScrollsToItsTargetAndPicksByNeighbour()
    {
        using var game = Play.Blank();
        List<int> used = [];
        var rows = Enumerable
            .Range(0, 40)
            .Select(i => Ui.Row(Ui.Label($"Item {i}").Grow(), Ui.Label("Use").OnClick(() => used.Add(i))).Height(200));
        game.Show(Ui.Column(Ui.Label("Use"), Ui.Scroll(Ui.Column().With(rows))));

        // The heading also reads "Use" but has no handler. The result 33, 0, 2 holds only if it is
        // passed over; if it were counted, index 2 would be Item 1.
        game.Tap("Use", beside: "Item 33").Tap("Use").Tap("Use", index: 2);

        Assert.Equal([33, 0, 2], used);
    }

    [Scenario]
    public void WhatAPlayerCouldNotDoFails()
    {
        using var game = Play.Blank();
        game.Show(
            Ui.Column(
                Ui.Stack(Ui.Label("Covered").OnClick(() => { }), Ui.Stack().Background(Color.Black)),
                Ui.Button(Ui.Label("Unwired")),
                Ui.Label("Far too many words for so small a box").Size(100, 40)
            )
        );

        Fails("covered by", () => game.Tap("Covered"));
        Fails("no handler", () => game.Tap("Unwired"));
        Fails("not showing", () => game.ShouldShow("Absent"));
        // The same screen is checked twice because it has two faults, the crowded box and the
        // unwired button, and neither may hide the other.
        Fails("overflows", () => game.ShouldLookRight());
        Fails("no handler", () => game.ShouldLookRight());
        Fails("NoSuchTerm", () => game.Show(Ui.Term("NoSuchTerm")));
        Fails("no_such_sprite", () => game.Show(Ui.Image("no_such_sprite")));
        Fails(
            "Boom",
            () => game.Show(Ui.Label("Bomb").OnClick(() => throw new InvalidOperationException("Boom"))).Tap("Bomb")
        );
    }

    private static void Fails(string expected, Action action) =>
        Assert.Contains(expected, Assert.Throws<PlayException>(action).Message);

    private static void SetLanguageAndMeet(string language, Barrier bothSet)
    {
        Localization.Language = language;
        // Nobody passes before both languages are set, so a shared static would show the other's
        // value to at least one side on the next line. If the partner never comes, the wait
        // returns false after a minute and the test fails instead of hanging.
        Assert.True(bothSet.SignalAndWait(TimeSpan.FromMinutes(1)));
        Assert.Equal(language, Localization.Language);
    }
}
