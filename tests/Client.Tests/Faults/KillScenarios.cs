/*
 * Kills the client in the middle of a march, a battle or a purchase and checks that the next start
 * finds what the last one had. Each case runs two halves through Worker.Run: PlayAndDie plays up
 * to the chosen moment, notes the possessions and kills the game, then ComeBack opens the game
 * from that kill and compares. The halves share nothing but the notes folder, so their order is
 * fixed and the folder is deleted only after both.
 */
using static Zund.LocalServer.Marches.Expeditions;

namespace Zund.Client.Tests.Faults;

public class KillScenarios
{
    private const int GoldPack = 1;

    [Theory]
    [InlineData("march")]
    [InlineData("battle")]
    [InlineData("purchase")]
    [InlineData("unanswered purchase")]
    public void KillingTheProcessLosesNothingAcknowledged(string during)
    {
        var folder = Directory.CreateTempSubdirectory("zund-");
        try
        {
            // The first half has to end in an exception that says "died". If it returned normally,
            // the case would fail here and ComeBack would not run.
            Assert.Contains("died", Assert.Throws<PlayException>(() => Run(PlayAndDie)).Message);
            Run(ComeBack);
        }
        finally
        {
            folder.Delete(recursive: true);
        }

        // Only half.Method is handed over, without a target, so both halves must be static and get
        // all they need from the two strings.
        void Run(Action<string, string> half) => Worker.Run($"Kill.{during}", half.Method, during, folder.FullName);
    }

    private static void PlayAndDie(string during, string notes)
    {
        var game = Play.From(Saves.Midgame);
        var gold = Game.Instance.GoldAmount;
        if (during is "march" or "battle")
            game.Order(March.Type.Attack, Play.GridOf(game.Lord("Aldric").Summary.Castle), infantry: 2000);
        if (during == "battle")
            game.Jump(game.OnServer(player => player.World.MarchesOf(player.Id)[0].Leg.EndsAt - player.Now)).Wait(1);
        if (during == "purchase")
            game.BuyPack(GoldPack);
        if (during == "unanswered purchase")
        {
            GameManager.Instance.BuyPackage(Play.Pack(GoldPack));
            // The lag starts before the buying tap, so validateTransaction goes out but its answer
            // is still missing when the client dies.
            game.Wait(1).Server.Lags = true;
            game.Tap("BillingBuy").WaitUntil(() => game.Sent("validateTransaction").Count > 0).Frames(2);
        }
        Assert.Equal(during == "battle", IsFighting(game));
        // "unanswered purchase" ends with "purchase" too, so the server must already have added
        // the gold there, although the client has had no answer.
        Assert.Equal(during.EndsWith("purchase"), game.OnServer(player => player.Wallet.Gold) > gold);
        File.WriteAllText(Path.Combine(notes, "possessions"), game.Possessions());
        game.Kill(Path.Combine(notes, "kill"));
    }

    private static void ComeBack(string during, string notes)
    {
        using var game = Play.AfterKill(Path.Combine(notes, "kill"));
        if (during == "unanswered purchase")
            game.WaitUntil(() => game.Sent("validateTransaction").Count > 0).Wait(1);
        // A battle goes on after the kill, so its possessions are not compared with the note; the
        // auditor follows its soldiers further down.
        if (during != "battle")
            Assert.Equal(File.ReadAllText(Path.Combine(notes, "possessions")), game.Possessions());
        Assert.Equal(
            during.EndsWith("purchase") ? 0 : 1,
            game.OnServer(player => player.World.MarchesOf(player.Id).Count)
        );

        // The auditor counts the soldiers through the rest of the fight and the way home.
        game.Wait(TimeSpan.FromMinutes(30)).ShouldAgreeWithServer();
        Assert.Empty(game.OnServer(player => player.World.MarchesOf(player.Id)));
        Assert.Equal(
            during.EndsWith("purchase") ? 0 : 1,
            game.OnServer(player =>
                player.PeekAll<LocalServer.Reports.Report>().Count(report => report.Type == "attack")
            )
        );
    }

    private static bool IsFighting(Play game) =>
        game.OnServer(player => player.World.MarchesOf(player.Id).Exists(march => march.FightId != null));
}
