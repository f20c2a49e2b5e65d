/*
 * Follows the road from splash to running game: a query to the gate, an entry request, then
 * loading the player's state. Play.Launch stops before the log-in, while Play.From hands over a
 * game already logged in, so its first entry request is already counted. The scenarios then break
 * one step, by stopping the server, changing the gate's code, intercepting replies, pausing or
 * cutting the network, and count the requests to prove that exactly the expected log-ins took
 * place. Relaunch starts the client again to show what the data on disk carries over.
 */
using System.Text.RegularExpressions;
using Zund.LocalServer;
using Zund.LocalServer.Accounts;

namespace Zund.Client.Tests.Net;

public class LogInScenarios
{
    private const string Gate = "queryEntry";
    private const string Entry = "entryHandler.entry";

    private static GameManager Manager => GameManager.Instance;
    private static User Me => Game.Instance.User;

    [Scenarios]
    [InlineData(Saves.NewPlayer)]
    [InlineData(Saves.Midgame)]
    [InlineData(Saves.Maxed)]
    public void The_first_launch_goes_from_the_splash_to_the_servers_state(Saves save)
    {
        using var game = Play.Launch(save);
        var finished = 0;
        // Subscribed before LogIn, so a second firing during the same loading would show up in the
        // count.
        GameManager.GameLoadingHasFinished.Subscribe(() => finished++);

        game.Wait(1.2).ShouldShow("logo_zund", "LOADING");
        Assert.Contains(Enumerable.Range(1, 5), tip => game.Shows("LoadingScreenMessage" + tip));
        game.ShouldShow("%").LogIn().ShouldNotShow("logo_zund");

        // With nothing cached, both requests announce the configuration as "EMPTY" instead of
        // naming an id.
        Assert.Equal("EMPTY", game.Sent(Gate).Single().Text("configId"));
        Assert.Equal("EMPTY", game.Sent(".initGame").Single().Text("configMd5"));
        Assert.Single(game.Sent("postInitGame"));
        Assert.Equal(
            game.Server.With(player => (player.Id, (long)player.Wallet.Gold)),
            ((int)Me.Id, Game.Instance.GoldAmount)
        );
        Assert.Equal(1, finished);
        Assert.DoesNotContain(game.Logged, line => line.StartsWith("Error") || line.StartsWith("Warning"));
    }

    [Scenario]
    public void A_second_launch_uses_the_cache_and_gets_the_same_player()
    {
        using var game = Play.From(Saves.NewPlayer);
        // Both values are taken before the relaunch; afterwards the gate query must name this same
        // configuration id, which only the cache can supply.
        var (id, configId) = (Me.Id, PomeloManager.Instance.GateData.Value.Text("configId"));

        game.Relaunch(again =>
        {
            again.LogIn().Wait(3);
            Assert.Equal((id, configId), (Me.Id, again.Sent(Gate).Single().Text("configId")));
            Assert.True(ConvertJson.HasChildNodes(PomeloManager.Instance.ConfigData.Value));
            Assert.Single(Regex.Matches(again.Reports, "cloud FIRST_SESSION"));
        });
    }

    [Scenario]
    public void A_damaged_cache_costs_one_download()
    {
        using var game = Play.From(Saves.NewPlayer);
        // The text breaks off in the middle of an object, so the file cannot be parsed.
        File.WriteAllText(Path.Combine(game.DataFolder, "config.json"), "{\"city\":");

        LogInAgain(game);
        LogInAgain(game);

        // One flag per gate query: the first launch had no cache, the second log-in met the
        // damaged file, and the third found the copy stored by the second.
        Assert.Equal([true, true, false], game.Sent(Gate).Select(query => query.Text("configId") == "EMPTY"));
    }

    [Scenario]
    public void A_false_servers_prices_end_with_its_visit()
    {
        using var game = Play.From(Saves.NewPlayer);
        // The clone keeps the old configId while its config gains a member, so id and content no
        // longer match. Cloning also keeps the change out of the client's own gate data.
        var gate = PomeloManager.Instance.GateData.Value!.DeepClone();
        gate["config"]!["bargain"] = true;
        game.Server.Intercept = (route, _) => route.EndsWith(Gate) ? new Reply(200, gate) : null;
        LogInAgain(game);
        Assert.True(PomeloManager.Instance.ConfigData.Value.Has("bargain"));

        game.Server.Intercept = null;
        // The altered configuration served the session it came with, but the next log-in must not
        // find it in the cache.
        LogInAgain(game);

        Assert.False(PomeloManager.Instance.ConfigData.Value.Has("bargain"));
    }

    [Scenario]
    public void After_an_outage_one_timer_logs_in_again_and_each_push_applies_once()
    {
        using var game = Play.From(Saves.NewPlayer);
        game.Server.Stop();
        game.ShouldShow("ConnectionProblemTitle");
        // Asks for a reconnect on top of the one the outage itself brings, which would double the
        // log-ins if each started a timer of its own.
        NetworkConnectionManager.Instance.TryToReconnect();
        game.Wait(65);

        game.Server.Restart();
        // The long wait gives a surplus timer the time to fire before the entries are counted.
        game.LogIn().ShouldNotShow("ConnectionProblemTitle").Wait(90);
        var refreshes = 0;
        GameManager.OnRefreshUser.Subscribe(() => refreshes++);
        game.Server.With(player => player.Push("onRefreshUser", new { user = player.DescribeUser() }));
        game.Wait(1);

        // Two entries are the first log-in and one reconnect. One refresh shows that the handlers
        // were not registered a second time on the new link.
        Assert.Equal((2, 1), (game.Sent(Entry).Count, refreshes));
    }

    [Scenario]
    public void A_request_cut_off_by_a_closed_link_is_no_success()
    {
        using var game = Play.From(Saves.NewPlayer);
        var (cutOff, unsent) = (new Response(), new Response());
        // The link is closed while the server is handling the request, so its 200 comes too late.
        // The second request starts with the link already closed, and both responses must keep the
        // code 0.
        game.Server.Intercept = (_, _) =>
        {
            RequestManager.Instance.m_PomeloClient!.disconnect();
            return new Reply(200);
        };

        game.Run(RequestManager.Instance.GetInbox(cutOff)).Run(RequestManager.Instance.GetInbox(unsent));

        Assert.Equal((0, 0), (cutOff.Code, unsent.Code));
    }

    [Scenario]
    public void A_kick_waits_for_the_button_even_across_a_pause_or_a_lost_network()
    {
        using var game = Play.From(Saves.NewPlayer);
        game.Server.Kick();
        game.ShouldShow("ReconnectPopupMessage").Wait(120);
        // Resuming from a pause and regaining the network each log in by themselves in other
        // scenarios; after a kick neither may do so.
        Stage.SetPaused(true);
        Stage.SetPaused(false);
        game.Wait(60).IsOnline = false;
        game.Wait(5).IsOnline = true;
        game.Wait(30);
        Assert.Single(game.Sent(Entry));

        game.Tap("Reconnect").LogIn().ShouldNotShow("ReconnectPopupMessage").Wait(60);

        Assert.Equal(2, game.Sent(Entry).Count);
    }

    [Scenario]
    public void Maintenance_ends_the_road_and_back_quits()
    {
        using var game = Play.Launch(Saves.NewPlayer).Tolerate("Response code: Maintenance");
        // The code is set before the gate has been asked, so the client never gets as far as the
        // entry request.
        game.Server.GateCode = 2002;

        game.Tap("MaintenanceNews").Wait(60).ShouldNotShow("LOADING").Escape();

        Assert.Equal([ZundEnvironment.Instance.SocialPageUrl], game.Browser.Opened);
        Assert.Empty(game.Sent(Entry));
        Assert.True(Stage.QuitRequested);
    }

    [Scenario]
    public void An_outdated_client_is_sent_to_the_store()
    {
        using var game = Play.Launch(Saves.NewPlayer).Tolerate("Response code: OutdatedClient");
        game.Server.GateCode = 2003;

        game.ShouldShow("UpdateAvailableTitle").Tap("UpdateAvailableOk");

        Assert.Equal([ZundEnvironment.Instance.StorePageUrl], game.Browser.Opened);
        // The log-in stops so early that the game manager is not even created.
        Assert.False(GameManager.HasInstance);
    }

    [Scenario]
    public void Maintenance_during_play_clears_when_it_is_over()
    {
        using var game = Play.From(Saves.NewPlayer).Tolerate("Response code: Maintenance");
        game.Server.GateCode = 2002;
        // The restart drops the link, which makes the client ask the gate again and meet the
        // maintenance code.
        game.Server.Restart();
        game.ShouldShow("MaintenanceTitle");

        game.Server.GateCode = 200;

        game.LogIn(seconds: 31).ShouldNotShow("MaintenanceTitle");
    }

    [Scenario]
    public void Minimising_closes_the_link_and_restoring_logs_in()
    {
        using var game = Play.From(Saves.NewPlayer);
        var before = Me;

        Stage.SetPaused(true);
        Assert.Null(PomeloManager.Instance.Client);
        game.Wait(TimeSpan.FromHours(1));
        Stage.SetPaused(false);
        game.LogIn().Wait(60).ShouldNotShow("LoadingGame");

        // The restored game has a new User object with the same id, so a reference held from
        // before the pause is stale.
        Assert.NotSame(before, Me);
        Assert.Equal((before.Id, 2), (Me.Id, game.Sent(Entry).Count));
    }

    [Scenario]
    public void A_new_account_survives_a_gate_retry_and_keeps_nothing_of_the_old_one()
    {
        using var game = Play.From(Saves.Maxed);
        var old = Me.Id;
        // Fills the old account with values that differ from a new player's, so that anything
        // carried over shows up in the dump.
        game.LoadPlayer(
            """
            {"tutorialTypes": ["train", "research"], "shouldShowRateMyApp": true, "storeGroup": "b", "promoPackDisplay": 2,
             "counters": {"troopsKilled": 5, "monstersKilled": 6}, "bookmarkCapacity": 70, "facebookInvites": ["1"],
             "dailyBonus": {"daysInARow": 4, "rewardId": 3}, "presets": {"march": {"1": {}}}, "referralCode": "X"}
            """
        );
        GameManager.activeTileId = 9;
        // The server is down when the log-in begins and returns 3 seconds later, so the request
        // for a new account has to outlive a failed gate query.
        game.Server.Stop();
        Manager.InitGame(new LoginParams().SetForNewAccount());
        game.Wait(3).Server.Restart();
        game.LogIn().Wait(2);

        Assert.NotEqual(old, Me.Id);
        // This state, reached by switching accounts in one run, must equal the state after a
        // relaunch, where nothing of the old account can linger in memory.
        var switched = StateDump.Of(Game.Instance, Manager);
        game.Relaunch(again =>
        {
            again.LogIn();
            StateDump.ShouldMatch(switched, Game.Instance, Manager);
        });
    }

    [Scenario]
    public void A_refused_sign_in_waits_for_the_player_and_reports_no_secret()
    {
        using var game = Play.From(Saves.NewPlayer);

        Manager.InitGame(new LoginParams().SetForEmailSignIn("ada@zund.example", "hunter2"));
        game.Wait(1);
        game.ShouldShow("InvalidLoginCredentials").Tap("Close").LogIn();
        Manager.InitGame(new LoginParams().SetGoogleInfo("ada", "s3cret-token"));
        game.Wait(120).ShouldShow("InvalidLoginCredentials").ShouldNotShow("LoadingGame");

        // In order: the initial log-in, the refused email, the plain log-in after Close, and the
        // refused Google attempt. Nothing follows in the 120 seconds after that, so a refusal is
        // not retried.
        Assert.Equal(["", "email", "", "googlePlay"], game.Sent(Entry).Select(entry => entry.Text("loginType")));
        Assert.Contains("SHOW_ACCOUNT_OVERLAY", game.Reports);
        // The pattern joins both credentials and the current messaging token, and is run over the
        // reports and the log together.
        Assert.DoesNotMatch(
            $"hunter2|s3cret|{FirebaseManager.Instance.Token}",
            game.Reports + string.Concat(game.Logged)
        );
    }

    [Scenario]
    public void Without_a_network_the_start_asks_again_and_play_resumes_by_itself()
    {
        using var game = Play.Launch(Saves.NewPlayer);
        game.IsOnline = false;
        // Still offline, so the first try only brings the same question back.
        game.Tap("TryAgain").ShouldShow("NoInternetConnectionTitle");
        game.IsOnline = true;
        game.Tap("TryAgain").LogIn();

        game.IsOnline = false;
        game.Wait(5).ShouldShow("ConnectionProblemTitle");
        game.IsOnline = true;
        game.Wait(5).LogIn().ShouldNotShow("ConnectionProblemTitle");

        Assert.Equal(2, game.Sent(Entry).Count);
    }

    [Scenario]
    public void An_unreachable_gate_is_tried_21_times()
    {
        using var game = Play.Launch(Saves.NewPlayer);
        game.Server.Stop();

        game.Frames(30 * 60);

        Assert.Equal(21, Regex.Count(game.Reports, "cloud GATE_CONNECT_ERROR_RETRY_"));
    }

    [Scenario]
    public void A_preloader_left_up_for_30_seconds_logs_in_again()
    {
        using var game = Play.From(Saves.NewPlayer);
        // The preloader's time starts anew with each block: 29 seconds, a release, then 29 more
        // make 58 without a log-in. Three further seconds take the second block to 32, past the
        // limit.
        Manager.BlockUI();
        game.Wait(29);
        Manager.UnBlockUI();
        Manager.BlockUI();
        game.Wait(29).ShouldShow("LoadingGame");
        Assert.Single(game.Sent(Entry));

        game.Wait(3).ShouldNotShow("LoadingGame");

        Assert.Equal(2, game.Sent(Entry).Count);
    }

    [Scenario]
    public void A_signed_out_device_is_offered_a_new_kingdom_from_the_splash()
    {
        using var game = Play.From(Saves.NewPlayer);
        var old = Me.Id;
        game.Server.With(player =>
        {
            var devices = player.World.Get<AccountBook>().Devices;
            // Single requires that the save knows exactly one device. The device stays in the book
            // but is marked as signed out.
            devices[devices.Keys.Single()] = AccountBook.SignedOut;
        });

        game.Relaunch(again =>
        {
            // A minute passes first, to show that no account is made until the player asks for
            // one.
            again.Wait(60).Tap("StartNewAccount").Tap("Ok").LogIn().ShouldNotShow("logo_zund");
            Assert.NotEqual(old, Me.Id);
        });
    }

    [Scenario]
    public void What_the_old_link_left_under_way_does_not_touch_a_new_log_in()
    {
        using var game = Play.From(Saves.Midgame);
        // With the gate answering 500, the new log-in cannot finish, so a research timer could
        // only have come from the old link.
        game.Server.Intercept = (route, _) => route.EndsWith(Gate) ? new Reply(500) : null;
        game.Tolerate("QueryGate").Server.Push("onRefreshResearchTimer", new { time_left = 60, helps_requested = 5 });
        // The push must have travelled before InitGame runs, and the training order is given just
        // before it, so both are under way when the old link is dropped.
        Zund.Protocol.Traffic.On(game.Time).WaitUntilSettled();
        Manager.StartTrain(1, 1, 1);

        Manager.InitGame();

        game.Wait(5).ShouldShow("LoadingGame");
        Assert.Null(Game.Instance.ResearchTimer);
    }

    private static void LogInAgain(Play game)
    {
        // InitGame only starts the log-in; LogIn lets time run until it is complete.
        Manager.InitGame();
        game.LogIn();
    }
}
