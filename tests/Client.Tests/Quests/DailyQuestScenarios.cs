/*
 * Plays the timed quest lists and the daily tasks through the client's own windows while a local
 * server answers. A scenario opens a saved game with Play, finds buttons by the text or name they
 * carry, and lets game time pass with Wait or Jump. Expectations are read from the screen, from
 * the client's GameManager and Game singletons, and from the requests that the server received.
 * ShouldAgreeWithServer then compares both sides, so a change that the client shows but the server
 * never made is noticed. Since the client's state sits in singletons, each scenario starts its own
 * Play and disposes of it at the end.
 */
using Zund.LocalServer;
using Zund.LocalServer.Alliances;
using Feat = Zund.LocalServer.Quests.Feat;
using Vip = Zund.LocalServer.Store.Vip;

namespace Zund.Client.Tests.Quests;

public class DailyQuestScenarios
{
    /// <summary>
    /// Looked up on each use, so it follows the game that is running now instead of one kept from
    /// an earlier scenario.
    /// </summary>
    private static GameManager Manager => GameManager.Instance;

    /// <summary>
    /// Reports the feats straight to the server, which spares the scenario nine upgrades and three
    /// quests. They finish the tasks that are later collected beside "Build or upgrade" and
    /// "Complete 3 daily quests".
    /// </summary>
    private static Play TwoTasksDone(Play game) =>
        game.Achieve(new Feat("upgrade", Amount: 9), new Feat("dailyQuest", Amount: 3))
            .ShouldShow("DailyTasksFinishedNotificationTitle")
            .Wait(7);

    [Scenario]
    public void ADailyQuestIsStartedSpedUpAndCollected()
    {
        using var game = Play.From(Saves.Midgame).OpenMissions("DailyQuests");
        game.Tap("QuestStart").Wait(1).ShouldNotShow("QuestStart").ShouldShow("Daily Quest").ShouldAgreeWithServer();

        // The list is opened again because only one quest of a kind may run: the start button that
        // it now offers must be there but not respond.
        game.OpenMissions("DailyQuests");
        Assert.False(game.Find<Button>("QuestStart").Interactable);
        game.Tap("SpeedUp")
            .Wait(1)
            .Tap("Use", beside: "Speed-Up (60 Minutes)")
            .ShouldShow("DailyQuestFinishedNotificationTitle");
        game.Wait(4).ShouldNotShow("Speed-Ups").ShouldShow("Quests Tick").OpenMissions("DailyQuests");

        // A reply returned here stands in for the server's own, and null lets the request through.
        // Only the collecting fails, so the rest of the game goes on as usual.
        game.Server.Intercept = (route, _) => route.EndsWith("collectDailyQuest") ? new Reply(404) : null;
        // The reward sound comes even though the request fails, but the rewards must not. The
        // quest has to stay in the list, since the same button is tapped again below.
        game.Tap("QuestCollect")
            .ShouldSound("Reward")
            .ShouldShow("PleaseTryAgainLater")
            .Wait(4)
            .ShouldNotShow("Rewards");
        // Has to be lifted before the second tap, which would otherwise get the 404 as well.
        game.Server.Intercept = null;
        game.Tap("QuestCollect").ShouldShow("Rewards").ShouldNotShow("QuestCollect").ShouldAgreeWithServer();
        // The save starts with five daily quests, and the collected one leaves the list without a
        // replacement.
        Assert.Equal(4, Manager.dailyQuests.Count);
    }

    [Scenario]
    public void AnAllianceQuestRunsInTheQueueToItsReward()
    {
        using var game = Play.From(Saves.Midgame).OpenMissions("AllianceQuests").Tap("QuestStart").Wait(1);
        game.ShouldShow("Alliance Quest").ShouldAgreeWithServer();

        // Waits two seconds beyond the time left, so the timer has surely run out and its entry
        // must be gone from the queue.
        game.Wait(Game.Instance.AllianceQuestTimer!.TimeLeft + 2);
        Assert.DoesNotContain("Alliance Quest", game.Texts);
        game.OpenMissions("AllianceQuests")
            .Tap("QuestCollect")
            .ShouldSound("Reward")
            .ShouldShow("Rewards")
            .ShouldAgreeWithServer();
    }

    [Scenario]
    public void AnItemOrTheClockBringsNewQuests()
    {
        // Sets hold five quests with ids that run on, so the first id tells which set is loaded: 6
        // after the item, 11 after the clock. Using the item also starts the six hours afresh,
        // hence a countdown just under 06:00:00.
        using var game = Play.From(Saves.Midgame).OpenMissions("DailyQuests");
        game.Tap("QuestsRefresh").Tap("BuyAndUse").Wait(2).ShouldShow("QuestStart", "New quests in 05:59:");
        Assert.Equal(6, Manager.dailyQuests[0].Id);

        // A clock that is behind the server's has yet to come to the hour at which they were renewed.
        Game.Instance.TimeOffset = TimeSpan.FromMinutes(-5);
        // Six hours later the server has renewed the quests, but the client's clock is five
        // minutes short of that hour. It counts down those minutes, less the two seconds waited,
        // so the text begins with minutes, "04:", while the new set is already listed.
        game.Jump(TimeSpan.FromHours(6)).Wait(2).ShouldShow("New quests in 04:");
        Assert.Equal(11, Manager.dailyQuests[0].Id);
        // Once the client's clock has passed the hour as well, the countdown goes over to the next
        // full six hours.
        game.Wait(TimeSpan.FromMinutes(5)).ShouldShow("New quests in 05:59:");
    }

    [Scenario]
    public void ClosedListsLeadToWhatOpensThem()
    {
        // A new player has neither VIP nor an alliance, so a tap on either section must lead to
        // the window that unlocks it and not to an empty list.
        using var game = Play.From(Saves.NewPlayer).OpenMissions("VipQuests").Wait(1).ShouldNotShow("QuestsRefresh");
        Assert.True(Manager.uiModals.activateVipModal.Node.ActiveInHierarchy);
        game.Escape().Wait(1).Tap("AllianceQuests").Wait(1);
        Assert.Equal(Manager.uiWindows.joinAlliance, UIWindow.current);

        // Closed lists keep their countdown too. After a whole period it must have rolled over to
        // a value from 1 to 21600 seconds, not stopped at zero or gone below it.
        game.Jump(TimeSpan.FromHours(6)).Wait(2);
        Assert.All(TimedQuestKind.All, kind => Assert.InRange(kind.SecondsUntilRefresh, 1, 6 * 3600));
    }

    /// <summary>
    /// The times away differ on purpose: 0.1 days is 2.4 hours, less than one refresh period, while
    /// 7 days spans many of them. The begun quest must outlast both.
    /// </summary>
    [Scenarios]
    [InlineData("VipQuests", 0.1)]
    [InlineData("AllianceQuests", 7)]
    public void WhatWasBegunIsCollectedAfterVipOrTheAllianceHasEnded(string section, double daysAway)
    {
        using var game = Play.From(Saves.Midgame).WithActiveVip(1).OpenMissions(section).Tap("QuestStart").Wait(1);
        // Ends both memberships on the server while the quest runs. The negative span takes back a
        // day all but ten seconds, so VIP runs out during the wait of 12 that follows, with the
        // client watching.
        game.Server.With(player =>
        {
            player.Leave();
            Vip.Activate(player, TimeSpan.FromDays(-1) + TimeSpan.FromSeconds(10));
        });
        game.Wait(12).ShouldAgreeWithServer();
        game.ComeBackAfter(daysAway).OpenMissions(section).ShouldNotShow("QuestStart").ShouldNotShow("QuestsRefresh");
        game.Tap("QuestCollect").ShouldShow("Rewards").ShouldAgreeWithServer();
        // With the last begun quest collected, nothing keeps the section open, and a tap on it
        // must no longer bring up the list with its refresh button.
        game.Escape().Wait(1).Tap(section).Wait(1).ShouldNotShow("QuestsRefresh");
    }

    [Scenario]
    public void AHighVipCollectsAllAtOnce()
    {
        using var game = Play.From(Saves.Midgame).WithAllianceResearch(AllianceResearchType.COMMANDER_XP, 10);
        // Level 8 lets him collect alliance quests without starting them, but not all with one
        // tap: that button only names level 12, which he is given next.
        game.WithActiveVip(8).OpenMissions("AllianceQuests");

        // New quests would take the place of those that he can collect at once.
        var gold = Game.Instance.GoldAmount;
        game.Tap("QuestsRefresh").Tap("BuyAndUse").ShouldShow("ServerQuestListFull").Wait(5);
        Assert.Equal(gold, Game.Instance.GoldAmount);
        game.ShouldNotShow("QuestStart")
            .Tap("QuestsCollectAll")
            .ShouldSound("Tap")
            .ShouldShow("VIP Level 12")
            .Escape()
            .WithActiveVip(12);

        // Both figures must be taken before the tap, because collecting empties the list and
        // raises the experience. With the alliance research in force, the client's own sum has to
        // match the number shown and what the hero gains.
        var xp = Manager.allianceQuests.Sum(quest => quest.GetRewardValue(QuestReward.Experience));
        var before = Game.Instance.HeroHandler.Hero.CurrentLevelXP;
        game.Tap("QuestsCollectAll")
            .ShouldSound("Reward")
            .Wait(1)
            .ShouldShow("TimedQuestsAllDone")
            .Wait(2)
            .ShouldShow("Rewards", Utils.FormatNumber(xp));
        // Collecting all is not one request: each of the four quests is sent on its own.
        Assert.Equal(4, game.Sent("collectAllianceQuest").Count());
        Assert.Equal(before + (ulong)xp, Game.Instance.HeroHandler.Hero.CurrentLevelXP);
        game.ShouldAgreeWithServer();
    }

    [Scenario]
    public void CollectingAllLeavesTheRunningQuestAlone()
    {
        // The quest is started before the high VIP level is given, because at that level the
        // others can be collected without a start.
        using var game = Play.From(Saves.Midgame).OpenMissions("DailyQuests").Tap("QuestStart").Wait(1);
        game.WithActiveVip(12).OpenMissions("DailyQuests").Server.Lags = true;
        // Taps twice while no answer comes, then leaves the windows before the server catches up,
        // so the replies arrive with the list closed.
        game.Tap("QuestsCollectAll").Tap("QuestsCollectAll").Escape().Escape().Wait(1).Server.Lags = false;
        // Looks once a second, since an error message could come and go within one long wait.
        for (var second = 0; second < 10; second++)
            game.Wait(1).ShouldNotShow("ActionNotCompleted");

        // Four requests for five quests: the running one is left out, and the second tap adds
        // none.
        Assert.Equal(4, game.Sent("collectDailyQuest").Count);
        Assert.Equal(QuestStatus.Started, Assert.Single(Manager.dailyQuests).QuestStatus);
        var badge = UIManager.Instance.GameFooter.AvailableQuests.Node.GetInChildren<Label>()!;
        // At this level the alliance and VIP quests can be collected at once and are counted,
        // while the daily quest still running is not.
        Assert.Equal($"{Manager.allianceQuests.Count + Manager.vipQuests.Count}", badge.Text);
        game.ShouldAgreeWithServer();
    }

    [Scenario]
    public void OnASlowLinkNothingIsStartedOrCollectedTwice()
    {
        // The two finished tasks together earn 30 points, which is why the chest at 20 can be
        // opened in the third round.
        using var game = TwoTasksDone(Play.From(Saves.Midgame)).OpenMissions("DailyTasksMenu");
        foreach (var button in (string[])["QuestCollect", "QuestCollect", "Chest 20"])
            TapTwiceWhileWaiting(button);
        game.Escape().Tap("DailyQuests").Wait(1);
        TapTwiceWhileWaiting("QuestStart");
        // Six taps in the loop and two on the start button leave two tasks, one chest and one
        // start, so the second tap of each pair sent nothing.
        Assert.Equal(
            [2, 1, 1],
            ((string[])["collectDailyTask", "collectThresholdChest", "startDailyQuest"]).Select(route =>
                game.Sent(route).Count
            )
        );

        // Starts the client over and logs in again. The running quest must come back from the
        // server's state, as it would after a restart, and end an hour later.
        Manager.InitGame();
        game.Frames(5).LogIn().ShouldShow("Daily Quest").ShouldAgreeWithServer();
        game.Wait(TimeSpan.FromHours(1)).ShouldShow("Quests Tick").ShouldNotShow("Daily Quest").ShouldAgreeWithServer();

        void TapTwiceWhileWaiting(string button)
        {
            // Takes the position once, before the first tap. That tap may hide the button, and a
            // search by name would then fail, whereas a tap on the same point still lands on
            // whatever is there.
            var point = game.Find(button).Widget.ScreenRect.Center;
            game.Server.Lags = true;
            game.TapAt(point).TapAt(point).Wait(1).Server.Lags = false;
            game.Wait(4).ShouldNotShow("ActionNotCompleted");
        }
    }

    /// <summary>
    /// Two windows show the same tasks and differ only in wording, such as "2" against "x2" or
    /// "Points: 30" against "30", so one course of play covers both.
    /// </summary>
    [Scenarios]
    [InlineData(false)]
    [InlineData(true)]
    public void TasksEarnPointsThatOpenAChest(bool olderWindow)
    {
        using var game = TwoTasksDone(Play.From(Saves.Midgame));
        _ = olderWindow ? game.OpenMissions("DailyTasksMenu") : game.OpenQuests().Tap("DailyTasksMenu");
        // With no points yet, a tap on the chest only tells what it needs and holds. The plain tap
        // sound marks that nothing was collected.
        game.Tap("Chest 20")
            .ShouldSound("Tap")
            .ShouldShow("Earn 20 points", olderWindow ? "2" : "x2")
            .Tap("QuestCollect", beside: "Complete 3 daily quests")
            .ShouldSound("Reward")
            .Wait(4);
        game.Tap("QuestCollect", beside: "Build or upgrade").Wait(4).ShouldShow(olderWindow ? "Points: 30" : "30");

        // Thirty points are enough for the chest at 20 but not for the one at 40. Of the three
        // taps on chests only this one may reach the server.
        game.Tap("Chest 20").ShouldSound("Reward").ShouldShow("DailyTasksRewards", "dailytask_threshold_20_open");
        game.Tap("Chest 40").ShouldShow("Earn 40 points").ShouldAgreeWithServer();
        Assert.Single(game.Sent("collectThresholdChest"));

        // Half a day on, the daily reset has passed, so the chest is closed again and the
        // countdown is back near 24 hours. The text stops at "23:5" to allow for the minutes and
        // seconds that went by.
        game.Jump(TimeSpan.FromHours(12))
            .Wait(3)
            .ShouldNotShow("dailytask_threshold_20_open")
            .ShouldShow("New tasks in 23:5");
        // The client may ask for the reset or find it already done, so no request is as good as
        // one, but it must not ask repeatedly.
        Assert.InRange(game.Sent("resetDailyTasks").Count(), 0, 1);
    }
}
