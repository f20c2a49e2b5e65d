/*
 * Checks what the game reports to its metrics services and which of its one-time reports go out
 * once. Events are raised through MetricsManager or AppsFlyerManager and read back as lines of
 * text from game.Reports, while the log-in data is read from the recorded entry requests.
 */
using System.Text.RegularExpressions;
using static tovo.Metrics.AppsFlyerEvent.EventName;

namespace Zund.Client.Tests.Analytics;

public class AnalyticsScenarios
{
    [Scenario]
    public void An_event_reaches_every_service_that_takes_it_past_a_missing_client()
    {
        using var game = Play.From(Saves.NewPlayer).Wait(2);
        // Placed first, so that a failure on the missing client would keep the event from those
        // after it.
        MetricsManager.Instance.metricsClients.Insert(0, null);

        MetricsManager.LogEvent("PROBE", "key", "value");
        MetricsManager.LogScreen("Somewhere");
        game.Wait(2);

        Assert.All(
            ["cloud", "push", "engine"],
            service => Assert.Contains(service + """ PROBE {"key":"value"}""", game.Reports)
        );
        // A screen reaches one service as an ordinary event and another as a screen of its own
        // kind.
        Assert.Contains("""cloud CURRENT_SCREEN {"screen":"Somewhere"}""", game.Reports);
        Assert.Contains("""push screen {"name":"Somewhere","screenClass":"Window"}""", game.Reports);
    }

    [Scenario]
    public void The_notification_that_opened_the_game_goes_with_one_log_in()
    {
        using var game = Play.From(Saves.NewPlayer);
        var push = (DesktopPush)PhoneServices.Current.Push;
        // The null id must arrive as an empty string. The second push was not opened and must not
        // replace the first.
        push.Deliver(new(Opened: true, new Dictionary<string, string?> { ["window"] = "mail", ["id"] = null }));
        push.Deliver(new(Opened: false, new Dictionary<string, string?> { ["window"] = "store" }));

        for (var round = 0; round < 2; round++)
        {
            GameManager.Instance.InitGame();
            game.LogIn();
        }

        // The first log-in came with Play.From, before the push. The second carries it and the
        // third is empty again, as it is used up.
        Assert.Equal(
            ["", """{"window":"mail","id":""}""", ""],
            game.Sent("entry").Select(body => body.Text("windowLocationHref"))
        );
    }

    [Scenario]
    public void A_valuable_first_day_is_reported_once()
    {
        using var game = Play.From(Saves.NewPlayer);
        AppsFlyerManager.LoadRules(
            JsonNode.Parse(
                """{"threshold":10,"actions":{"dance":{"count":1},"startTrain":{"count":3,"points":6},"helpAll":{"points":4},"readReport":{"points":9}}}"""
            )
        );

        // helpAll gives its 4 points once, collectQuest has no rule, and two of three startTrain
        // give nothing yet: 4 of 10.
        Array.ForEach([helpAll, helpAll, collectQuest, startTrain, startTrain], AppsFlyerManager.TrackEvent);
        Assert.DoesNotContain("ValuePlayer", game.Reports);
        // The third startTrain adds 6 and reaches 10, which is reported. What follows must neither
        // raise the points nor report again.
        Array.ForEach([startTrain, startTrain, readReport], AppsFlyerManager.TrackEvent);

        Assert.Matches(
            """{"3":"3","9":"1",.*"Points":"10"}""",
            Regex.Matches(game.Reports, "ValuePlayer.*").Single().Value
        );
    }

    /// <summary>
    /// A day has 86400 seconds. Day1 runs from one full day to two, both ends included; one second
    /// outside gives nothing.
    /// </summary>
    [Scenarios]
    [InlineData(86399, "")]
    [InlineData(86400, "Day1")]
    [InlineData(172800, "Day1")]
    [InlineData(172801, "")]
    [InlineData(1209600, "Day14")]
    public void A_return_is_reported_once_inside_its_day(int age, string expected)
    {
        using var game = Play.From(Saves.NewPlayer);
        Game.Instance.User.CreatedAt = Utils.ServerNow.AddSeconds(-age);

        // Called twice on purpose: a repeated report would read Day1Day1.
        AppsFlyerManager.CheckDay();
        AppsFlyerManager.CheckDay();

        Assert.Equal(expected, string.Concat(Regex.Matches(game.Reports, @"Day\d+")));
        Assert.Equal(age < 86400, Game.Instance.IsDay0);
    }
}
