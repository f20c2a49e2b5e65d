/*
 * Puts player actions, pushes, replies, log-ins and pauses into awkward orders and checks that the
 * client ends in the right state. `Server.Lags` holds the server's messages back until it is
 * switched off, `InitGame` starts a new log-in in the middle of something else, and
 * `Stage.SetPaused` minimises the game while time runs on. The order of these calls is what each
 * scenario tests, so moving one may leave it passing without meeting its case. Most end with
 * `ShouldAgreeWithServer`, which compares both sides, or `ShouldRecover`, which expects a usable
 * game again.
 */
using Zund.LocalServer.Alliances;
using Zund.LocalServer.Marches;
using static tovo.City.BuildingsTypes;
using static Zund.LocalServer.Alliances.Memberships;

namespace Zund.Client.Tests.Faults;

public class BadTimingScenarios
{
    /// <summary>
    /// The order for the farm is already on its way when the player cancels or drags it two tiles
    /// aside. Neither may touch it any more: once the reply is in, the farm is owned and stands
    /// where the server put it.
    /// </summary>
    [Scenarios]
    [InlineData(true)]
    [InlineData(false)]
    public void AnOrderedBuildingStandsWhereItWasOrderedWhateverIsDoneMeanwhile(bool cancel)
    {
        using var game = Play.From(Saves.NewPlayer);
        game.Tap("HudBuild").Tap("Farm").Tap("Build").Wait(1);
        var farm = game.Building(FARM);
        game.Server.Lags = true;
        game.Tap("RingPlace");
        if (cancel)
            game.Tap("Cancel");
        else
            game.DragBuilding(farm, farm.GetPositionX() + 2, farm.GetPositionZ());
        game.Server.Lags = false;

        game.Wait(1).ShouldAgreeWithServer();
        Assert.True(game.Building(FARM).ownedItem);
    }

    [Scenario]
    public void ATapInTheFrameInWhichALogInStartsOpensNothing()
    {
        using var game = Play.From(Saves.Midgame);
        game.Server.Lags = true;
        game.Press("BoostersMenuTitle");
        // A delay of 0 queues the log-in instead of running it here, so it starts in the frame
        // that also handles the release of the finger.
        GameManager.Instance.Invoke(() => GameManager.Instance.InitGame(), 0);
        game.Release();
        Assert.Equal(GameManager.Instance.uiWindows.cityView, UIWindow.current);
    }

    [Scenario]
    public void ATapBeforeALogInThatFailsOpensNothing()
    {
        using var game = Play.From(Saves.Midgame);
        game.IsOnline = false;
        game.Press("BoostersMenuTitle");
        Input.ReleasePointer();
        // The tap gets a single frame before the game is minimised. Three minutes are long enough
        // to need a new log-in on return, and that one fails because the game is offline.
        game.Frames(1).Minimise(TimeSpan.FromMinutes(3));
        Assert.Equal(GameManager.Instance.uiWindows.cityView, UIWindow.current);

        // The same holds for what is opened while the failed log-in is still being dealt with:
        // both the window and the modal must be gone within 30 frames.
        GameManager.Instance.ScreenManager.Show<UIWindowLeaderboards>();
        UIModal.Instance.Show(GameManager.Instance.uiModals.facebookModal);
        game.Frames(30);
        Assert.Null(GameManager.Instance.ScreenManager.Showing<UIWindowLeaderboards>());
        Assert.False(UIModal.Instance.IsModalOpen.Value);
    }

    [Scenario]
    public void TheUpgradeScreenMovesOnWhenItsBuildingRises()
    {
        using var game = Play.From(Saves.Midgame);
        var timer = game.StartUpgrade(FARM);
        UIWindowUpgradeBuilding.Open(GameManager.buildingTiles[timer.TileId]);
        // With a timer for level 5, "Level 6" must be missing until the time is up and then appear
        // on the screen that has stayed open.
        game.Wait(1).ShouldNotShow($"Level {timer.Level + 1}");
        game.Jump(TimeSpan.FromSeconds(timer.TimeLeft)).Wait(3).ShouldShow($"Level {timer.Level + 1}");
    }

    [Scenario]
    public void TimersAreRightAlthoughTheMachineSleptDuringALogIn()
    {
        using var game = Play.From(Saves.Midgame);
        game.StartUpgrade(FARM);
        GameManager.Instance.InitGame();
        // The sleep has to fall inside the log-in, after the user data has come and before the
        // rest is done, hence the wait for that value.
        game.WaitUntil(() => PomeloManager.Instance.UserData.Value != null).Jump(TimeSpan.FromMinutes(2));
        game.LogIn().ShouldAgreeWithServer();
        // So would a line on which the state takes that long to come.
        Assert.Equal(2, game.Sent("entryHandler.entry").Count);
    }

    /// <summary>
    /// The screen is kept in a variable because the current one changes with the log-in. While
    /// replies are held back there is no player to draw, so the old screen must already be hidden,
    /// and it must open normally afterwards.
    /// </summary>
    [Scenario]
    public void NoScreenStaysOpenOnceALogInHasDroppedThePlayer()
    {
        using var game = Play.From(Saves.Midgame);
        game.TapBuilding(CASTLE).Tap("RingUpgrade");
        var screen = GameManager.Instance.ScreenManager.Current!;
        game.Server.Lags = true;
        GameManager.Instance.InitGame();
        Assert.False(screen.Node.ActiveInHierarchy);

        game.Wait(2).Server.Lags = false;
        game.ShouldRecover().TapBuilding(CASTLE).Tap("RingUpgrade").ShouldShow("Start");
    }

    /// <summary>
    /// The skills page is put aside by a short minimising and closed by the log-in. Opening the
    /// commanders again must show it, not leave it in its hidden state.
    /// </summary>
    [Scenario]
    public void AScreenThatWasClosedWhileAsideShowsWhenItIsOpenedAgain()
    {
        using var game = Play.From(Saves.Midgame, LocalServer.Heroes.LeadersArea.Commanders);
        game.OpenCommander(1).Tap("SkillsText").Wait(1).Minimise(TimeSpan.FromSeconds(1)).LogIn();
        game.Tap("Commanders").Wait(1).ShouldShow("SkillsText").ShouldRecover();
    }

    [Scenario]
    public void NewsThatWasOnItsWayDoesNotBringALostAlliancesResearchBack()
    {
        using var game = Play.From(Saves.Midgame);
        // The news of the research is held back together with that of leaving. When both are let
        // through, the older one must not restore what the later one has ended.
        game.Server.Lags = true;
        game.WithLordsResearch().Server.With(player => player.Leave());
        game.Server.Lags = false;
        game.Wait(2).ShouldAgreeWithServer();
    }

    [Scenarios]
    [InlineData(false)]
    [InlineData(true)]
    public void AReplyDoesNotOvertakeOlderNews(bool comesDuringTheRequest)
    {
        const int weeklyChest = 122;
        using var game = Play.From(Saves.Midgame).BuyPack(weeklyChest);
        // With lag the older news comes in while the request is under way; without it the news is
        // already waiting in the client's queue.
        game.Server.Lags = comesDuringTheRequest;
        for (var i = 0; i < 30; i++)
            game.Server.With(LocalServer.Store.Subscriptions.Announce);
        // At one push a frame, the 30 announcements need about 30 frames, so the reply can be
        // there while many still wait. Applied at once, it would then be overwritten by older
        // states.
        GameManager.Instance.StartRoutine(GameManager.Instance.ICollectSubscription(weeklyChest));
        game.Frames(2).Server.Lags = false;
        game.Wait(2).ShouldAgreeWithServer();
    }

    /// <summary>
    /// The finger goes down on a fogged tile before the log-in and comes up during it. The release
    /// must not be taken for a tap on a map that is being replaced.
    /// </summary>
    [Scenario]
    public void AFingerThatLeavesTheMapDuringALogInOpensNothing()
    {
        using var game = Play.From(Saves.Midgame);
        var fog = game.NearestFog();
        game.LookAtTile(fog).PressAt(Play.ScreenPointOf(fog)).Server.Lags = true;
        GameManager.Instance.InitGame();
        Input.ReleasePointer();
        game.Frames(2).Server.Lags = false;
        game.ShouldRecover();
    }

    /// <summary>
    /// The modal is requested in the same frame in which the log-in starts, so it would open two
    /// frames later over a game without data if the request were still carried out.
    /// </summary>
    [Scenario]
    public void AModalThatWasAskedForBeforeALogInStaysAway()
    {
        using var game = Play.From(Saves.Midgame);
        Node popup = GameManager.Instance.uiModals.kingdomTileDetails;
        game.Server.Lags = true;
        UIModal.Instance.Show(popup);
        GameManager.Instance.InitGame();
        game.Frames(2);
        Assert.False(popup.Active);
        game.Server.Lags = false;
        game.ShouldRecover();
    }

    [Scenario]
    public void ABuildingThatLosesTheSelectionIsNotLeftInTheAir()
    {
        using var game = Play.From(Saves.Midgame);
        var (castle, tavern) = (game.Building(CASTLE), game.Building(TAVERN));
        // The tavern's spot is taken, so the castle cannot be set down and stays lifted. The
        // assertion below makes sure of that, as the rest would prove nothing otherwise.
        game.TapBuilding(castle).Wait(1).DragBuilding(castle, tavern.GetPositionX(), tavern.GetPositionZ());
        Assert.True(castle.IsLifted);
        CityManager.instance.selectedItem = tavern;
        game.Wait(1).ShouldAgreeWithServer();
    }

    /// <summary>
    /// Here the lifted castle meets a log-in instead of a new selection. Its position belongs to
    /// the old town, so no move may be sent for it.
    /// </summary>
    [Scenario]
    public void ABuildingInTheAirIsNotMovedInTheTownOfTheNextLogIn()
    {
        using var game = Play.From(Saves.Midgame);
        var (castle, tavern) = (game.Building(CASTLE), game.Building(TAVERN));
        game.TapBuilding(castle).Wait(1).DragBuilding(castle, tavern.GetPositionX(), tavern.GetPositionZ());
        Assert.True(castle.IsLifted);
        GameManager.Instance.InitGame();
        game.ShouldRecover();
        Assert.Empty(game.Sent("moveBuilding"));
    }

    /// <summary>
    /// The selection changes before the drag begins, not during it, so the castle must stay on its
    /// tile although the finger starts on it.
    /// </summary>
    [Scenario]
    public void ABuildingThatHasLostTheSelectionIsNotDragged()
    {
        using var game = Play.From(Saves.Midgame);
        var (castle, tavern) = (game.Building(CASTLE), game.Building(TAVERN));
        game.TapBuilding(castle).Wait(1);
        CityManager.instance.selectedItem = tavern;
        game.DragBuilding(castle, tavern.GetPositionX(), tavern.GetPositionZ()).Wait(1).ShouldAgreeWithServer();
    }

    [Scenario]
    public void ABuildingThatWasBeingPlacedGoesWhenAGuideTakesTheSelection()
    {
        using var game = Play.From(Saves.Midgame);
        game.Tap("HudBuild").Tap("BuildGroupDecoration").Tap("Pine Tree").Wait(1);
        // The tree is only a preview that nobody owns yet. Once the selection goes elsewhere it
        // must vanish, because the server knows nothing of it.
        Assert.False(CityManager.instance.selectedItem!.ownedItem);

        CityManager.instance.selectedItem = game.Building(TAVERN);

        game.ShouldRecover().ShouldAgreeWithServer();
    }

    [Scenarios]
    [InlineData(true)]
    [InlineData(false)]
    public void AMembershipThatChangesInTheMiddleOfALogInIsKnownAfterIt(bool joins)
    {
        // Each case needs the opposite start: a newcomer without an alliance can join one, and the
        // player of the midgame save has one to leave.
        using var game = Play.From(joins ? Saves.NewPlayer : Saves.Midgame);
        var (server, allianceId) = (game.Server, game.Lord("Brenna").Summary.AllianceId);
        // Subscribed after the first log-in, so it fires during the second. The membership changes
        // as soon as the request for the state reaches the server, while the client is still in
        // the middle of logging in.
        server.Received += (route, _) =>
        {
            if (route.EndsWith(".initGame"))
                server.With(player =>
                {
                    if (joins)
                        player.Join(player.World.Find<LocalServer.Alliances.Alliance>(allianceId)!);
                    else
                        player.Leave();
                });
        };

        game.LogInAgain().Wait(1).ShouldAgreeWithServer().ShouldRecover();

        Assert.Equal(joins, Game.Instance.User.IsInAlliance);
    }

    /// <summary>
    /// Both the way to the map and the log-in want to change the view. The log-in must win, and the
    /// map must open normally afterwards.
    /// </summary>
    [Scenario]
    public void ASwitchToTheMapGivesWayToALogIn()
    {
        using var game = Play.From(Saves.Midgame);
        game.Server.Lags = true;
        GameManager.Instance.OpenKingdomView();
        GameManager.Instance.InitGame();
        game.Frames(3).Server.Lags = false;
        game.ShouldRecover().OpenMap();
    }

    [Scenario]
    public void HelpThatArrivedWhileMinimisedLeavesTheRightTime()
    {
        using var game = Play.From(Saves.Midgame);
        game.StartUpgrade(FARM);
        // With this menu open, minimising keeps the link, and the pushes wait for the next frame.
        game.Tap("Help").Tap("MoreButton");
        Stage.SetPaused(true);
        game.Wait(TimeSpan.FromMinutes(5));
        Stage.SetPaused(false);
        game.Wait(1).ShouldAgreeWithServer();
        // One request for the state, the one from the start, shows that the link was kept. The
        // timer was thus corrected by the waiting pushes and not by a fresh log-in.
        Assert.Single(game.Sent("initGame"));
    }

    [Scenario]
    public void AnAnswerThatArrivedWhileMinimisedLeavesTheRightTime()
    {
        using var game = Play.From(Saves.Midgame);
        var farm = GameManager.buildingTiles.First(tile => tile.Value.Type == FARM).Key;
        game.Tap("MoreButton").Server.Lags = true;
        GameManager.Instance.CreateBuilding(FARM, 0, 0, farm);
        game.Frames(2);
        Stage.SetPaused(true);
        // The reply is let through only after the pause has begun, so it lies unread for five
        // minutes. The building's remaining time must not start counting when it is finally read.
        game.Server.Lags = false;
        game.Wait(TimeSpan.FromMinutes(5));
        Stage.SetPaused(false);
        game.Wait(1).ShouldAgreeWithServer();
        Assert.Single(game.Sent("initGame"));
    }

    [Scenario]
    public void ArmiesOnTheMapMarchOnWhileTheGameIsMinimised()
    {
        using var game = Play.From(Saves.Midgame).OpenMap();
        // One march is known before the pause and a copy with id 2 is pushed during it. After 40
        // of their 100 seconds both must have at most 60 left; the lower bound of 55 allows for
        // the frames in between.
        var old = new MapMarch(
            1,
            tovo.Marches.March.Type.Attack,
            game.Home + new Vector2(3, 3),
            game.Home,
            Seconds: 100
        );
        game.PushMarch(old);
        game.Tap("MoreButton");
        Stage.SetPaused(true);
        game.Server.Push("onMap", new { refreshMarch = (old with { Id = 2 }).Record });
        game.Wait(40);
        Stage.SetPaused(false);
        game.Frames(2);
        Assert.All([1, 2], id => Assert.InRange(MarchManager.Instance.GetMarchById((ulong)id)!.TimeLeft, 55, 60));
    }

    [Scenario]
    public void TroopsThatStartedGatheringWhileMinimisedAreAsFarAsOnTheServer()
    {
        using var game = Play.From(Saves.Midgame);
        var field = game.Nearest(LocalServer.SiteKind.Field);
        game.LookAtTile(field).Tap("MoreButton");
        Stage.SetPaused(true);
        game.Server.With(player => player.SendMarch(MarchType.Gather, Play.TileOf(field), player.Detach(count: 2000)));
        // The troops need time to reach the field, so the scenario waits up to 120 seconds for a
        // harvest to exist and then lets them gather for a minute, all while minimised.
        game.WaitUntil(() => game.OnServer(HarvestOf) != null, 120).Wait(60);
        Stage.SetPaused(false);
        game.Wait(1);

        // Harvest and time are read in one call, so the amount worked out below belongs to that
        // very moment on the server.
        var (harvest, now) = game.OnServer(player => (HarvestOf(player)!, player.Now));
        var progress = new tovo.MapScreens.GatheringProgress(Assert.Single(GameManager.Instance.PlayerGatheringsInfo));
        var gathered = (int)harvest.AmountAt(now);
        // Allows two seconds of gathering either way, rounded up: a rate of 3.2 a second gives a
        // slack of 7.
        var slack = (int)Math.Ceiling(harvest.Rate * 2);
        Assert.InRange(progress.Amount, gathered - slack, gathered + slack);
        Assert.Equal((harvest.StartedAt + harvest.Duration - now).TotalSeconds, progress.SecondsLeft, 2.0);
        var left = (int)harvest.Field.Amount - gathered;
        Assert.InRange(new FieldState(game.MapTile(field).CacheResource).AmountLeft, left - slack, left + slack);

        // Gives null until one of the player's marches has started to gather, which is what the
        // wait above relies on.
        static LocalServer.Marches.Harvest? HarvestOf(LocalServer.Player player) =>
            player.World.MarchesOf(player.Id).Select(march => march.Harvest).FirstOrDefault(found => found != null);
    }

    /// <summary>
    /// The first log-in is counted too. So 400 pushes must be worked off without another one, while
    /// 2500 are too many and lead to a second, and in both cases the client ends up with the
    /// server's state.
    /// </summary>
    [Scenarios]
    [InlineData(400, 1)]
    [InlineData(2500, 2)]
    public void AFloodOfPushesIsWorkedOffOrElseEndsInALogIn(int pushes, int logIns)
    {
        using var game = Play.From(Saves.NewPlayer);
        for (var i = 0; i < pushes; i++)
            game.Server.With(player => player.Get<LocalServer.Items.Inventory>().Give(Play.ArenaTicket));
        game.Wait(5).ShouldAgreeWithServer();
        Assert.Equal(logIns, game.Sent("initGame").Count);
    }

    [Scenario]
    public void AnArmyWhoseNewsWaitedUntilItHadArrivedIsListedWhileItFights()
    {
        using var game = Play.From(Saves.Midgame);
        var target = game.CastleOf("Aldric");
        game.Tap("MoreButton");
        Stage.SetPaused(true);
        game.Server.With(player => player.SendMarch(MarchType.Attack, Play.TileOf(target), player.Detach(count: 2000)));
        // The news of the march stays unread until the army has arrived and is fighting, so the
        // client first hears of it when there is no way left to travel.
        game.WaitUntil(() => game.OnServer(player => Fighting.At(player.World, Play.TileOf(target)) != null), 120);
        game.Wait(1);
        Stage.SetPaused(false);

        // Kept short, so that the list is checked while the fight is still going on.
        game.Wait(0.5);

        Assert.Single(GameManager.Instance.PlayerArmiesInfo);
    }

    /// <summary>
    /// The three minutes pass in one jump, not as running time, so the help that fell due meanwhile
    /// is handled late and must still shorten the upgrade as it did on the server.
    /// </summary>
    [Scenario]
    public void HelpThatFellDueWhileTheMachineSleptLeavesTheRightTime()
    {
        using var game = Play.From(Saves.Midgame);
        game.StartUpgrade(FARM);
        game.Tap("Help").Jump(TimeSpan.FromMinutes(3));
        game.Wait(1).ShouldAgreeWithServer();
    }
}
