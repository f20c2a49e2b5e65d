/*
 * Checks the list of running timers and idle hints beside the city: its order, its folding, its
 * buttons and when rows leave. Queue holds the rows under queueGrid, and Keys reads their names
 * from top to bottom, so most scenarios compare that list with expected names. An idle hint
 * carries a fixed name, while a timer row is named by a number that follows its state or time
 * left. Timers come from play, from pushed server messages, or straight from DisplayTimer with
 * JSON made by Times. Waiting lets them run down.
 */
namespace Zund.Client.Tests;

public sealed class QueueScenarios
{
    private static GameManager Manager => GameManager.Instance;
    private static UIQueue Queue => Manager.uiScripts.uiQueue;
    private static string[] Keys => [.. Queue.queueGrid.Children.Select(row => row.Name)];
    /// <summary>
    /// The rows of a city where nothing is being built, researched or trained, in display order.
    /// Scenarios use it to show that the timer rows have left.
    /// </summary>
    private static string[] Hints =>
        [UIQueue.buildAvailableName, UIQueue.researchAvailableName, UIQueue.trainAvailableName];

    [Scenario]
    public void The_list_unfolds_and_allies_help_an_orange_row()
    {
        using var game = Play.From(Saves.Midgame).Wait(1);
        Assert.Equal(Hints, Keys);
        game.ShouldShow("1 more");
        // Folded, the list shows two of its three rows, and the barracks hint is out of reach
        // until "1 more" is tapped.
        Assert.Throws<PlayException>(() => game.Tap("QueueBarracksIdle"));
        game.Tap("1 more").Wait(0.2).ShouldShow("Close");
        Assert.Equal(3 * TimerQueue.progressBarHeight, Queue.queueGrid.Parent!.Widget.Height);
        // The build menu folds the list to two rows for as long as it is open; closing it restores
        // the unfolded state.
        game.Tap("HudBuild").Wait(1).ShouldShow("1 more");
        Assert.Equal(2 * TimerQueue.progressBarHeight, Queue.queueGrid.Parent!.Widget.Height);
        game.Escape().Wait(1).ShouldShow("Close");

        game.TapBuilding(BuildingsTypes.UNIVERSITY).Tap("RingUpgrade").Tap("Upgrade").ShouldShow("progress-bar-orange");
        var timer = Game.Instance.BuildingTimers[1]!;
        // Taken before help is asked for, so that the check below can tell time cut by allies from
        // time that simply passed.
        var (start, timeLeft) = (Clock.UtcNow, timer.TimeLeft);
        Assert.Equal("2", Keys[0]);

        // SpeedUp takes the place of Help after the first tap. The hurried extra taps must not
        // press it, which is why TimerPressed has to be null.
        game.TapImpatiently("Help", times: 10).ShouldShow("progress-bar-blue").ShouldNotShow("progress-bar-orange");
        Assert.Null(UIWindowSpeedup.TimerPressed);
        game.Wait(120);
        // At least 60 seconds must have gone beyond the time that passed on the clock.
        Assert.True(timer.TimeLeft <= timeLeft - (Clock.UtcNow - start).TotalSeconds - 60);

        game.Tap("SpeedUp").Wait(1);
        Assert.Same(timer, UIWindowSpeedup.TimerPressed);
        // Waits until two seconds past the point where the remaining time falls within the free
        // allowance and the row offers Free.
        game.Escape().Wait(timer.TimeLeft - Game.Instance.FreeSpeedUpSeconds + 2);
        game.ShouldShow("progress-bar-purple").Tap("Free").Wait(2);
        Assert.Equal(Hints, Keys);
    }

    [Scenario]
    public void The_hints_lead_to_where_the_work_starts()
    {
        using var game = Play.From(Saves.NewPlayer);
        // A new player has no university, so the hint gives a notice, and the build menu then
        // points at the building that is missing.
        game.Tap("QueueUniversityIdle").ShouldShow("NoBuldingTitle").Wait(4);
        game.Tap("HudBuild").Wait(2);
        Assert.Contains("University", PointedAt().GetAllInChildren<Label>().Select(label => label.Text));
        game.Escape().Wait(1);

        game.Tap("Kingdom").Wait(1).Tap("QueueBuilderIdle").Wait(1).ShouldShow("Farm");
        Assert.True(GameManager.inCityView);
        game.Tap("Kingdom").Wait(1).Tap("MoreButton").Tap("MoreMenuHospital").Wait(2);
        Assert.True(GameManager.inCityView);
        Assert.Same(WindowGameOverlay.Instance.BuildButton.Node, PointedAt());

        // The arrow is added as a child of what it points at, so its parent is the target.
        Node PointedAt() => game.Find<GuideArrow>("Guide Arrow").Node.Parent!;
    }

    [Scenario]
    public void The_builders_hint_leads_to_a_university_though_it_researches()
    {
        using var game = Play.From(Saves.Midgame);
        var study = Manager.cityQuests.First(quest => quest.QuestCategory == CityQuest.Category.Research).Requirements;
        Manager.StartResearch((int)study.ResearchType, study.Level);
        game.Wait(1);
        var missions = Manager.cityQuests;
        var university = missions.Find(quest => quest.Requirements.BuildingType == BuildingsTypes.UNIVERSITY)!;
        // Moved to the front so that the builder's hint picks the university, the building that is
        // busy with the research started above.
        missions.Remove(university);
        missions.Insert(0, university);

        game.Tap("QueueBuilderIdle").Wait(2).Tap("Start").Wait(1);
        Assert.NotNull(Game.Instance.IsBuildingType(BuildingsTypes.UNIVERSITY));
    }

    [Scenario]
    public void Rows_sort_by_what_the_player_can_do_and_leave_when_they_end()
    {
        using var game = Play.From(Saves.NewPlayer).Wait(1);
        game.Push("onRefreshTrainTimer", """{"time_left":90,"real_time":90,"type":1,"tier":1,"amount":5}""");
        Manager.SetMarchTimer(new(Times(40)), 0);
        Queue.DisplayTimer(new UpgradeBuildingTimer(Times(303), 1));
        game.Frames(3);
        // Rows go by seconds left, shortest first. One second of tolerance allows for a tick
        // between making the timers and reading the names.
        Assert.Equal([40, 90, 303], Keys.Take(3).Select(key => int.Parse(key)), (a, b) => Math.Abs(a - b) <= 1);
        Assert.DoesNotContain(UIQueue.trainAvailableName, Keys);

        // The upgrade falls from 303 seconds to below 300 and its key becomes 1, which puts it
        // ahead of the march though that has less time left.
        game.Wait(4);
        Assert.Equal("1", Keys[0]);

        game.Wait(90).Push("onFinishTrainTimer").Wait(1);
        // The march ran out during the wait and the training was ended by the push. The upgrade
        // was only displayed, not started in the game, so the hint to build stands beside it.
        Assert.Equal(["1", .. Hints], Keys);
        Assert.Empty(Game.Instance.MarchTimers);

        Manager.ReInitGame();
        game.LogIn().Wait(1);
        Assert.Equal(Hints, Keys);
    }

    [Scenario]
    public void A_finished_upgrade_leaves_the_list_soon_after_much_other_news_on_a_slow_machine()
    {
        using var game = Play.From(Saves.Midgame);
        game.StartUpgrade(BuildingsTypes.HOSPITAL);
        for (var i = 0; i < 50; i++)
            game.Server.With(player => player.Get<LocalServer.Items.Inventory>().Give(Play.ArenaTicket));
        game.Server.With(player => player.Timers.SpeedUp("upgrade", TimeSpan.FromDays(1)));

        // Thirty frames at ten a second give three seconds, in which the end of the upgrade must
        // get through behind fifty item updates.
        game.Frames(30, perSecond: 10);

        Assert.Equal(Hints, Keys);
    }

    [Scenario]
    public void Every_upgrade_has_its_name_whole_in_every_language()
    {
        using var game = Play.From(Saves.NewPlayer).Wait(1);
        Queue.DisplayTimer(new TrainTroopsTimer(Times(500)));
        var row = Queue.queueGrid.GetInChildren<UIQueueTimer>()!;
        List<string> cutShort = [];
        foreach (var language in LanguageInfo.Translated)
        {
            Localization.Language = language.Code;
            // Building and research names are refreshed after the switch; otherwise the rows would
            // be measured with names in the previous language.
            ResearchTypes.RefreshNames();
            BuildingsTypes.RefreshBuildingNames();
            foreach (var timer in Enumerable.Range(1, 99).SelectMany(Upgrades))
            {
                row.DisplayTimer(timer);
                game.Frames();
                // Collects every name that is too long instead of stopping at the first, so that
                // one run reports them all.
                if (row.Node.GetAllInChildren<Label>().Any(label => label.IsCutShort))
                    cutShort.Add(timer.Description);
            }
        }
        Assert.Empty(cutShort);

        static IEnumerable<QueueTimer> Upgrades(int id)
        {
            // One object serves several kinds of timer, so the id is written under each key they
            // may read it from.
            var json = Times(500);
            (json["type"], json["type_id"], json["level"]) = (id, id, 30);
            json["details"] = new JsonObject { ["id"] = id, ["level"] = 30 };
            yield return new ResearchTimer(json);
            yield return new UpgradeBuildingTimer(json, 1);
            yield return new UpgradeHeroEquipmentTimer(json);
            // Supplies exist only for some ids, and those without a text are left out.
            if (Localization.Has($"SupplyItem{id}"))
                yield return new UpgradeHeroSuppliesTimer(json);
        }
    }

    /// <summary>
    /// In both cases the marked row is the one displayed first. Neither the shortest nor the
    /// longest time decides, nor the minimum of 300: 200 lies below it and 500 above.
    /// </summary>
    [Scenarios]
    [InlineData(new[] { 200, 500, 100 }, 200)]
    [InlineData(new[] { 500, 200, 250 }, 500)]
    public void One_row_offers_a_video(int[] timesLeft, int chosen)
    {
        using var game = Play.From(Saves.NewPlayer).Wait(1);
        Game.Instance.VideoAdsMinTimer = 300;
        var timers = timesLeft.Select(seconds => new TrainTroopsTimer(Times(seconds))).ToList();
        timers.ForEach(Queue.DisplayTimer);
        game.Frames(3);

        var marked = Queue.queueGrid.GetAllInChildren<UIQueueTimer>().Where(row => row.Node.Subtree().Any(IsMarker));
        // RealTime keeps the full length while the time left runs down, so it still identifies the
        // row after some frames.
        Assert.Equal(chosen, Assert.Single(marked).QueueTimer!.RealTime);

        static bool IsMarker(Node node) => node.Get<Image>()?.SpriteName == "video_ad_icon";
    }

    [Scenario]
    public void A_display_follows_its_last_timer_only_and_closes_no_other_window()
    {
        using var game = Play.From(Saves.NewPlayer);
        var display = UIQueueTimer.Embedded();
        var window = Theme.Page(null, display).In(Manager.uiWindows.windowHolder);
        var ticks = 0;
        display.QueueTick.Subscribe(_ => ticks++);
        UIWindow.Show(window);
        display.DisplayTimer(new UpgradeBuildingTimer(Times(100), 1));
        display.DisplayTimer(new TrainTroopsTimer(Times(6)));
        game.Wait(2.5).ShouldShow("SpeedUp");
        Assert.DoesNotContain("Free", game.Texts);
        // Had the replaced upgrade timer stayed connected, its ticks would add to the three of the
        // training timer, and its row might offer Free.
        Assert.Equal(3, ticks);

        // After 6.5 seconds the training of 6 has ended, which closes the window around the
        // display.
        game.Wait(4);
        Assert.Equal(Manager.uiWindows.cityView, UIWindow.current);

        // The display's window is already closed here. When this timer ends after 4 seconds, it
        // must not close the menu that is open instead.
        display.DisplayTimer(new TrainTroopsTimer(Times(4)));
        game.Tap("MoreButton").Wait(5).ShouldShow("MoreMenuOptions");
    }

    /// <summary>
    /// Each call makes a new object, so callers may add keys of their own without touching another
    /// timer's data.
    /// </summary>
    private static JsonObject Times(int seconds) => new() { ["time_left"] = seconds, ["real_time"] = seconds };
}
