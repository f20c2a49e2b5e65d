/*
 * Checks what Server.Ask and Server.UntilLogIn do around a request: the loader, the callbacks, the
 * notice on a refusal, and the end of waiting when a new log-in starts. The private Ask sends an
 * inbox request whose callbacks write to _heard, and the tests compare that list while the server
 * lags, refuses or recovers. The order of its entries is part of what they hold fixed.
 */
using Zund.LocalServer;

namespace Zund.Client.Tests.Net;

public class ServerScenarios
{
    private readonly List<string> _heard = [];

    private static GameManager Manager => GameManager.Instance;
    private static bool IsLoaderUp => Manager.uiComponents.fullScreenPreloader.Node.Active;

    [Scenario]
    public void AnAnswerIsHeardBehindTheLoaderAndOnceForEachSubject()
    {
        using var game = Play.From(Saves.NewPlayer);
        game.Server.Lags = true;

        // The second call has the subject of the first, which is still waiting, so it is dropped:
        // one pair of entries follows, not two.
        Ask(loader: true, once: "inbox");
        Ask(loader: true, once: "inbox");
        game.Wait(1);
        Assert.Empty(_heard);
        Assert.True(IsLoaderUp);

        game.Server.Lags = false;
        game.Wait(1);
        Assert.Equal(["accepted", "answered True"], _heard);
        Assert.False(IsLoaderUp);
        // The answer has freed the subject, so the same one may be asked again and adds its own
        // pair, which makes four.
        Ask(once: "inbox");
        game.Wait(1);
        Assert.Equal(4, _heard.Count);
    }

    [Scenario]
    public void ARefusalIsExplainedUnlessSomebodyHearsOfIt()
    {
        using var game = Play.From(Saves.NewPlayer);
        game.Server.Intercept = (_, _) => new Reply(500, new { msg = "ER_DUP_ENTRY" });

        Ask(refused: _ => _heard.Add("refused"));
        game.Wait(1).ShouldNotShow("PleaseTryAgainLater");
        Assert.Equal(["refused", "answered False"], _heard);

        // Passing Server.Silently counts as hearing of the refusal, so it suppresses the notice
        // just as a callback does.
        Server.Ask(Manager, RequestManager.Instance.GetInbox, refused: Server.Silently);
        game.Wait(1).ShouldNotShow("PleaseTryAgainLater");
        Server.Ask(Manager, RequestManager.Instance.GetInbox);
        game.Wait(1).ShouldShow("ActionNotCompleted", "PleaseTryAgainLater").Wait(5);
        // This message has a text of its own and is shown as such, unlike ER_DUP_ENTRY above,
        // which fell back to the general notice.
        game.Server.Intercept = (_, _) => new Reply(500, new { msg = "NotEnoughResources" });
        Server.Ask(Manager, RequestManager.Instance.GetInbox);
        game.Wait(1).ShouldShow("NotEnoughResources");
    }

    [Scenario]
    public void NothingFollowsForAHiddenAsker()
    {
        using var game = Play.From(Saves.NewPlayer);
        var screen = Stage.Root.AddChild(Node.With<Lifetime>());
        game.Server.Lags = true;
        Ask(screen, loader: true, once: "inbox");
        game.Wait(1);
        // The asker goes while the answer is still out. Its callbacks must then stay silent, yet
        // the loader has to come down, or it would block the game for good.
        screen.SetActive(false);
        game.Server.Lags = false;
        game.Wait(1);
        Assert.Empty(_heard);
        Assert.False(IsLoaderUp);
    }

    [Scenarios]
    [InlineData(false)]
    [InlineData(true)]
    public void WhoeverWaitsHearsOfANewLogInWhileThePlayerIsStillThere(bool isMinimised)
    {
        using var game = Play.From(Saves.NewPlayer);
        game.Server.Lags = true;
        // Noting HasUser inside the callback shows when it runs: it must still find the player's
        // state there.
        Ask(refused: refusal => _heard.Add($"{refusal.Code} {Game.Instance.HasUser}"), loader: true, once: "inbox");
        game.Frames(2);

        if (isMinimised)
            game.Minimise(TimeSpan.FromSeconds(1));
        else
            Manager.InitGame();

        // No wait comes before this check, so the waiting asker must have been told by now, with
        // code 0 as no reply came.
        Assert.Equal(["0 True", "answered False"], _heard);
        game.Server.Lags = false;
        game.LogIn();
        // Still two entries after the log-in: the old request brings no late answer.
        Assert.Equal(2, _heard.Count);
        Assert.False(IsLoaderUp);
        Ask(once: "inbox");
        game.Wait(1);
        Assert.Equal(["accepted", "answered True"], _heard[2..]);
    }

    [Scenario]
    public void WorkOfManyRequestsEndsWithItsLogIn()
    {
        using var game = Play.From(Saves.NewPlayer);
        // Steps loops for ever, so its finally block runs only if UntilLogIn disposes of the
        // routine.
        Manager.StartRoutine(Server.UntilLogIn(Steps()));
        game.Wait(1).Server.Lags = true;
        // This second leaves a request unanswered, so that the log-in interrupts the routine in
        // the middle of a wait.
        game.Wait(1);
        Manager.InitGame();
        game.Server.Lags = false;
        game.LogIn().Wait(2);

        Assert.Equal("the end", _heard[^1]);
        // A count that stays the same for two seconds shows that the loop has really stopped
        // asking.
        var asked = game.Sent("getInbox").Count;
        game.Wait(2);
        Assert.Equal(asked, game.Sent("getInbox").Count);

        IEnumerator Steps()
        {
            try
            {
                while (true)
                    yield return Server.Ask(Manager, RequestManager.Instance.GetInbox);
            }
            finally
            {
                _heard.Add("the end");
            }
        }
    }

    /// <summary>
    /// Without an asker the request belongs to the GameManager, which stays active when a screen is
    /// hidden.
    /// </summary>
    private void Ask(
        Component? asker = null,
        Action<Response>? refused = null,
        bool loader = false,
        object? once = null
    ) =>
        Server.Ask(
            asker ?? Manager,
            RequestManager.Instance.GetInbox,
            _ => _heard.Add("accepted"),
            refused,
            agreed => _heard.Add($"answered {agreed}"),
            loader,
            once
        );
}
