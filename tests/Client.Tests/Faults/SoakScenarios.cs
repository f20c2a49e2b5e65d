/*
 * Plays long random runs under several locales, and proves that the checks behind such runs can
 * fail. Soak.Run writes into a report, which becomes the failure message. The other scenarios do
 * damage on purpose: Spoiler's timer changes goods on the server for the Auditor to notice, and
 * ShouldFind breaks one thing in the client, expects the matching complaint, mends it and checks
 * again. The last scenario holds back the answer to a logout and expects the checks to recover
 * from it.
 */
using System.Globalization;

namespace Zund.Client.Tests.Faults;

public class SoakScenarios
{
    // ./dev soak --save S --seed N --steps 500 repeats a run.
    [Scenarios]
    [InlineData(Saves.NewPlayer, 1, "de-DE")]
    [InlineData(Saves.Midgame, 2, "tr-TR")]
    [InlineData(Saves.Maxed, 3, "en-US", true)]
    public void ARandomPlayerBreaksNothing(Saves save, int seed, string locale, bool hasBadLink = false)
    {
        // Both write decimals with a comma, and Turkish has its own capital of i.
        CultureInfo.CurrentCulture = new CultureInfo(locale);
        var report = new StringWriter();
        Assert.True(
            Soak.Run(new SoakRun(save, seed, Steps: 500) { HasBadLink = hasBadLink }, report).Faults.Count == 0,
            report.ToString()
        );
    }

    [Scenarios]
    [InlineData("soldier", "spoil lost 1 Infantry of tier 1")]
    [InlineData("wood", "spoil made 7 Wood")]
    [InlineData("item", "spoil made 1 item")]
    public void TheAuditorSeesWhatIsMadeOrLost(string what, string complaint)
    {
        using var game = Play.From(Saves.Midgame, new Auditor(), new Spoiler());
        game.Server.Reboot();
        // The property must be called what, because Spoiler reads the detail under that key. The
        // timer runs out after 1 second, well inside the Wait(2) that has to throw.
        game.Server.With(player => player.Timers.Start("spoil", TimeSpan.FromSeconds(1), new { what }));
        Assert.Contains(complaint, Assert.Throws<PlayException>(() => game.Wait(2)).Message);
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
        // The mend reaches the screen through Current, so it relies on the inventory still being
        // the open screen after the failed check.
        ShouldFind(
            "Nothing takes taps",
            () => game.Tap("Items").Find<BaseScreen>("Inventory").canvasGroup.Alpha = 0,
            () => hud.ScreenManager.Current!.canvasGroup.Alpha = 1
        );
        ShouldFind(
            "The sign-in stays",
            () =>
            {
                game.OpenMore("MoreMenuAccount").Tap("SignInOtherAccount").Tap("Ok").ShouldShow("SignInTitle");
                SetSignInUsable(false);
            },
            () => SetSignInUsable(true)
        );

        // All six calls share one game, so mend must fully undo spoil, or the leftover damage
        // would be blamed on the next call. The second check, after mend, shows that the complaint
        // came from the spoil alone.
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

        static void SetSignInUsable(bool isUsable) =>
            StartSceneManager.Instance.AccountOverlay.Node.GetOrAdd<Panel>().Interactable = isUsable;
    }

    [Scenario]
    public void TheChecksFindTheirWayBackFromALogOutWhoseAnswerIsLate()
    {
        using var game = Play.From(Saves.NewPlayer).SecureAccount("rowena@zund.example", "drawbridge");
        // The lag is set before Ok is tapped and lifted only once SignInTitle was seen to be
        // missing, so the checks start while the logout is still being settled.
        game.OpenMore("MoreMenuAccount").Tap("Logout").Server.Lags = true;
        game.Tap("Ok").ShouldNotShow("SignInTitle").Server.Lags = false;
        game.ShouldRecover().ShouldAgreeWithServer();
    }

    private sealed class Spoiler : LocalServer.Area
    {
        public override void Register(LocalServer.Registry on) =>
            on.Timer(
                "spoil",
                (player, timer) =>
                {
                    // The amounts here are those in the expected complaints: one Infantry less in
                    // Home[1] for "soldier" and 7 Wood more for "wood". Any other word gives one
                    // arena ticket.
                    if (timer.Details.Text("what") == "soldier")
                        player.Get<LocalServer.City.Army>().Home[1][LocalServer.City.TroopType.Infantry]--;
                    else if (timer.Details.Text("what") == "wood")
                        player.Wallet.Add(LocalServer.ResourceType.Wood, 7);
                    else
                        player.Get<LocalServer.Items.Inventory>().Give(Play.ArenaTicket);
                }
            );
    }
}
