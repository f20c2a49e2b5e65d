/*
 * Covers log-ins that are refused, unanswered, slow or cut off, both at launch and in a running
 * game. The tests stop, delay or restart the local server, then check which notice appears and
 * that the player gets back in. Several count the entryHandler.entry requests, since each log-in
 * attempt that reaches this step sends one.
 */
using Zund.LocalServer;

namespace Zund.Client.Tests.Net;

public class StalledLogInScenarios
{
    [Scenarios]
    [InlineData("queryEntry")]
    [InlineData("entryHandler.entry")]
    [InlineData(".initGame")]
    public void A_refused_first_log_in_offers_another(string step)
    {
        using var game = Play.Launch(Saves.NewPlayer).Tolerate("[POMELO]");
        // Only the chosen step is refused. A null leaves the other routes to the server, so the
        // log-in gets as far as that step.
        game.Server.Intercept = (route, _) => route.EndsWith(step) ? new Reply(500, new { msg = "No" }) : null;
        game.WaitUntil(() => game.Shows("LogInFailedDescription"), 10, "the notice");

        game.Server.Intercept = null;

        // The minute of waiting would bring out a timer left over from the failed attempt, which
        // would show the notice again.
        game.Tap("Reconnect").LogIn().ShouldNotShow("logo_zund").Wait(60).ShouldNotShow("LogInFailedDescription");
    }

    [Scenarios]
    [InlineData(true)]
    [InlineData(false)]
    public void So_does_one_that_is_unanswered_or_out_of_tries(bool isReachable)
    {
        using var game = Play.Launch(Saves.NewPlayer);
        if (isReachable)
            game.Server.Lags = true;
        else
            game.Server.Stop();
        game.WaitUntil(() => game.Shows("LogInFailedDescription"), 60, "the notice");

        // Both ways of failing are undone here, whichever one the case used.
        game.Server.Lags = false;
        game.Server.Restart();

        game.Tap("Reconnect").LogIn().ShouldNotShow("logo_zund");
    }

    [Scenario]
    public void A_reconnect_on_a_slow_line_is_left_to_finish()
    {
        using var game = Play.From(Saves.NewPlayer);
        var food = Stage.Find<ResourceCounter>()!.Text;
        game.Server.Restart();

        // Gate, entry and state take longer together than the watchdog's patience.
        game.OnSlowLink(9).WaitUntil(() => !GameManager.Instance.IsLoggedIn).Wait(3);
        game.WaitUntil(IsBack, 60).Wait(1);
        Assert.Equal(food, Stage.Find<ResourceCounter>()!.Text);

        // One entry is from the start and one from the reconnect. A third would mean that the
        // watchdog had cut off the slow attempt and begun another.
        Assert.Equal(2, game.Sent("entryHandler.entry").Count);

        bool IsBack()
        {
            // The check runs each time the condition is polled, so the counter has to keep its old
            // figure during the reconnect, not just at its end.
            Assert.Equal(food, Stage.Find<ResourceCounter>()!.Text);
            return GameManager.Instance.IsLoggedIn && Game.Instance.getResource(ResourcesTypes.FOOD).IsKnown;
        }
    }

    [Scenario]
    public void The_loader_gives_up_half_a_minute_after_the_last_answer_although_news_goes_on()
    {
        using var game = Play.From(Saves.NewPlayer);
        GameManager.Instance.BlockUI();
        // Four rounds of 20 seconds add up to 80, far beyond the limit, but each ends with an
        // answer that starts the count again.
        for (var part = 0; part < 4; part++)
            game.Wait(20).Run(RequestManager.Instance.GetInbox(new()));
        // The push arrives 25 seconds after the last answer. If it counted as one, only 10 seconds
        // would have passed at the end of the next wait. As it does not, 35 have, and the loader
        // gives up.
        game.Wait(25).Server.Push("onRefreshStorePacks", Array.Empty<object>());
        Assert.Single(game.Sent("entryHandler.entry"));

        game.Wait(10).LogIn();
        Assert.Equal(2, game.Sent("entryHandler.entry").Count);
    }

    [Scenario]
    public void The_splash_says_that_no_server_answers()
    {
        using var game = Play.Launch(Saves.NewPlayer);
        game.Server.Stop();
        // The notice has to be absent after 5 seconds and present after 11.
        game.Wait(5).ShouldNotShow("ConnectionProblemDescription").Wait(6).ShouldShow("ConnectionProblemDescription");

        game.Server.Restart();

        game.LogIn(30).ShouldNotShow("ConnectionProblemDescription");
    }

    [Scenario]
    public void A_new_account_outlasts_the_loaders_time_out()
    {
        using var game = Play.From(Saves.NewPlayer);
        var old = Game.Instance.User.Id;
        game.Server.Stop();
        GameManager.Instance.InitGame(new LoginParams().SetForNewAccount());

        // 175 frames at 5 a second make 35 seconds, longer than the loader's half minute, so the
        // time-out falls within the wait.
        game.Frames(35 * 5, perSecond: 5).Server.Restart();

        game.LogIn();
        // The wish for a new account must survive the time-out, or the retry would log in to the
        // old one.
        Assert.NotEqual(old, Game.Instance.User.Id);
    }
}
