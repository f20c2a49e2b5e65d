using System.Globalization;

namespace Zund.Client.Tests.Faults;

public class SoakScenarios
{
    // ./dev soak --save S --seed N --steps 500 repeats a run.
    [Scenarios]
    [InlineData(Saves.NewPlayer, 1, "de-DE")]
    [InlineData(Saves.Midgame, 2, "tr-TR")]
    public void ARandomPlayerBreaksNothing(Saves save, int seed, string locale)
    {
        // Both write decimals with a comma, and Turkish has its own capital of i.
        CultureInfo.CurrentCulture = new CultureInfo(locale);
        var report = new StringWriter();
        Assert.True(Soak.Run(save, seed, steps: 500, report), report.ToString());
    }

    [Scenario]
    public void TheChecksSeeWhatTheyAreFor()
    {
        using var game = Play.From(Saves.NewPlayer);
        var hud = UIManager.Instance;
        ShouldFind("The HUD stays hidden", () => hud.ToggleUI(false), () => hud.ToggleUI(true));
        ShouldFind("covered", () => hud.BlockingCanvasRef.SetActive(true), hud.HandleUi);
        ShouldFind("The loader stays", GameManager.Instance.BlockUI, GameManager.Instance.UnBlockUI);
        ShouldFind("gold", () => Game.Instance.GoldAmount++, () => Game.Instance.GoldAmount--);
        ShouldFind(
            "Nothing takes taps",
            () => game.Tap("Items").Find<BaseScreen>("Inventory").canvasGroup.Alpha = 0,
            () => hud.ScreenManager.Current!.canvasGroup.Alpha = 1
        );

        void ShouldFind(string complaint, Action spoil, Action mend)
        {
            spoil();
            Assert.Contains(
                complaint,
                Assert.Throws<PlayException>(() => game.ShouldRecover().ShouldAgreeWithServer()).Message
            );
            mend();
            game.ShouldRecover().ShouldAgreeWithServer();
        }
    }
}
