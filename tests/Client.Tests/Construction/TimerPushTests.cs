/*
 * Feeds the client messages as the server would push them and checks what becomes of timers, help
 * requests, resources and boosts. The message name tells the target: onRefreshUpgrade2Timer goes
 * to builder slot 2, onRefreshTrainTimer to the training queue. StartFarm puts construction timers
 * in place, and the tests keep the returned objects to tell an updated timer from a replaced one.
 * Requests that the client sends itself are read back through game.Sent after a few frames.
 */
using Zund.LocalServer;

namespace Zund.Client.Tests.Construction;

public class TimerPushTests
{
    private static Game State => Game.Instance;

    [Scenario]
    public void AConstructionPushReachesOnlyItsOwnSlot()
    {
        using var game = Play.From(Saves.NewPlayer);
        // Both timers start at 600 seconds, so a push that reached the wrong slot would show in
        // the time left.
        var (first, second) = (StartFarm(slot: 1, tile: 900), StartFarm(slot: 2, tile: 901));

        game.Push(
            "onRefreshUpgrade2Timer",
            new
            {
                time_left = 100,
                real_time = 600,
                helps_requested = 5,
                helps_received = 2,
            }
        );
        // The ranges allow for a few seconds passing. Slot 2 takes time_left, 100, and not
        // real_time, 600.
        Assert.InRange(first.TimeLeft, 595, 600);
        Assert.InRange(second.TimeLeft, 95, 100);
        var help = Assert.Single(State.UserHelpRequests);
        // The push holds neither "what" nor "level", so these must come from the timer in slot 2;
        // level 3 is the one StartFarm set.
        Assert.Equal(
            ("upgrade2", "5", "2", "6", "3"),
            (
                help.Text("type"),
                help.Text("helps_requested"),
                help.Text("helps_received"),
                help.Text("what"),
                help.Text("level")
            )
        );

        game.Push("onUpgrade2TimerFinished", new { resource = new { type = 4, realAmount = 77 } })
            .ShouldShow("Farm Level 3");
        // Finishing empties slot 2 and gives tile 901 its new level, while slot 1 and tile 900
        // keep their work.
        Assert.Equal([first, null], State.BuildingTimers.Values);
        Assert.Equal([900], GameManager.currentlyBuildingTileId);
        Assert.Equal(3, State.GetBuilding(901)!.Level);
        Assert.Equal(77ul, State.getResource(ResourcesTypes.FOOD).Amount);

        // A repeated finish finds slot 2 empty and must not end the work in slot 1 instead.
        game.Push("onUpgrade2TimerFinished");
        Assert.Same(first, State.BuildingTimers[1]);
    }

    [Scenarios]
    [InlineData("Research", "ResearchCompleted")]
    [InlineData("Train", "TrainCompleted")]
    [InlineData("HealTroops", "Heal Finished")]
    public void ARefreshKeepsTheRunningTimerAndTheNextBatchGetsANewOne(string kind, string toast)
    {
        using var game = Play.From(Saves.NewPlayer);
        (QueueTimer? Timer, bool Running) Held() =>
            kind switch
            {
                "Research" => (State.ResearchTimer, GameManager.isResearchInProgress),
                "Train" => (State.TrainTimer, GameManager.isTrainingTroopsInProgress),
                _ => (State.HealTimer, GameManager.isHealingTroopsInProgress),
            };
        void Refresh(int seconds) =>
            game.Push(
                $"onRefresh{kind}Timer",
                new
                {
                    time_left = seconds,
                    real_time = 600,
                    type = 1,
                    helps_requested = 0,
                }
            );

        // The first refresh creates the timer; the second must change that same object, so whoever
        // holds it sees the new time.
        Refresh(600);
        var timer = Held().Timer!;
        Refresh(60);
        Assert.Equal((timer, true), Held());
        Assert.InRange(timer.TimeLeft, 55, 60);
        // The refreshes report zero helps requested, so no help request may be listed.
        Assert.Empty(State.UserHelpRequests);

        game.Push($"onFinish{kind}Timer").ShouldShow(toast);
        // A finished timer remains in its property with its time used up. The flag, not a null
        // timer, tells that the work has ended.
        Assert.Equal((timer, false), Held());
        Assert.True(timer.TimeLeft <= 0);

        Refresh(600);
        Assert.NotSame(timer, Held().Timer);
    }

    [Scenarios]
    [InlineData(200, 5)]
    [InlineData(500, 0)]
    [InlineData(404, 0)]
    public void HelpCountsAsRequestedOnlyOnSuccess(int code, int requested)
    {
        using var game = Play.From(Saves.NewPlayer).Tolerate("was refused");
        // The refused replies carry the same count of 5 as the successful one, so a client that
        // read the body without looking at the status would be caught.
        game.Server.Intercept = (route, _) =>
            route.EndsWith("requestHelp") ? new Reply(code, new { msg = new { helps_requested = 5 } }) : null;
        var timer = StartFarm(slot: 2, tile: 900);

        GameManager.Instance.RequestHelp(timer);
        game.Frames(5);

        Assert.Equal("upgrade2", Assert.Single(game.Sent("requestHelp")).Text("type"));
        Assert.Equal(requested, timer.HelpRequestedProperty.Value);
    }

    [Scenario]
    public void ThePlayerNeverHelpsThemselves()
    {
        using var game = Play.From(Saves.NewPlayer);
        // Builds new nodes at each call, because a JsonNode can have only one parent and the two
        // calls below should share none.
        JsonArray Requests() =>
            [new JsonObject { ["userId"] = State.User.Id }, new JsonObject { ["userId"] = "987654" }];

        GameManager.Instance.SetHelpRequests(Requests());
        GameManager.Instance.HelpUsers(Requests());
        game.Frames(5);

        // One of the two requests is the player's own. It is left out both of the count shown and
        // of the list sent with helpAll.
        Assert.Equal(1, State.HelpRequestsCountProperty.Value);
        Assert.Equal(987654, Assert.Single(game.Sent("helpAll")[0].GetValue("helpRequests").Elements()).Int("userId"));
    }

    [Scenario]
    public void HiringTheBuilderAgainLeavesOneBoostWithTheNewDate()
    {
        using var game = Play.From(Saves.NewPlayer);

        // The second date is earlier than the first, so the latest message must win rather than
        // the latest date. Its offset counts as well: 02:00 at +02:00 is midnight UTC, the value
        // expected below.
        game.Push("onRefreshBuilder", new { slot = 2, expireAt = "2099-01-01T00:00:00.000Z" })
            .Push("onRefreshBuilder", new { slot = 2, expireAt = "2040-01-01T02:00:00+02:00" });

        game.ShouldShow("SecondBuilderActivatedNotificationTitle");
        Assert.Equal((2, new DateTime(2040, 1, 1)), (State.NrOfBuilders, State.BuilderSlots.ExpireDate(2)));
        Assert.Single(State.ActiveBoosts, boost => boost.BoosterName == "builderSlot2");
    }

    /// <summary>
    /// Registers a farm being built to level 3 with 600 seconds left, and returns the very object
    /// that the slot then holds, so callers can compare by identity.
    /// </summary>
    private static UpgradeBuildingTimer StartFarm(int slot, int tile)
    {
        var json = new JsonObject
        {
            ["tile_id"] = tile,
            ["type_id"] = BuildingsTypes.FARM,
            ["level"] = 3,
            ["time_left"] = 600,
        };
        var timer = new UpgradeBuildingTimer(json, slot);
        GameManager.Instance.SetUpgradeTimer(timer);
        return timer;
    }
}
