/*
 * Plays the beginners' tutorial against a local server, to check when it starts, what may
 * interrupt it, how it ends and where the guide arrows point. A scenario loads a saved state into
 * a Play, drives it by FollowTutorial, whose "until" stops it at a named step, and then asserts on
 * the client's singletons, the stored preferences and the requests sent. ShouldBeOver states what
 * must hold once the tutorial has ended, and ShouldHaveLearntAll adds the proof that its lessons
 * were really carried out.
 */
using Zund.LocalServer.Heroes;
using BuildingType = Zund.LocalServer.City.BuildingType;
using CityQuests = Zund.LocalServer.Quests.CityQuests;
using QuestLog = Zund.LocalServer.Quests.QuestLog;

namespace Zund.Client.Tests.Tutorial;

public class TutorialScenarios
{
    /// <summary>
    /// Looked up at each use and not kept, so that a scenario that logs in again or relaunches
    /// reads the instance of that moment.
    /// </summary>
    private static UIManager Hud => UIManager.Instance;

    /// <summary>
    /// The arrow is attached as a child of the node it points at, so its parent is the target. The
    /// second of waiting lets an arrow that is just moving on arrive.
    /// </summary>
    private static Node PointedAt(Play game) => game.Wait(1).Find<GuideArrow>("Guide Arrow").Node.Parent!;

    /// <summary>A beginner whose main mission is that quest, and who has just tapped it.</summary>
    private static Play GuidedOn(int questId, bool slowLink)
    {
        // The quests that stand before the wanted one in the line are marked as skipped: for 1222,
        // TakeWhile yields the ids up to but not including 1222. An id that is not in the line
        // would skip the whole line.
        var game = Play.From(Saves.NewPlayer);
        var earlier = CityQuests.Line.Select(quest => quest.Id).TakeWhile(id => id != questId);
        game.Server.With(player => player.Get<QuestLog>().Skipped.UnionWith(earlier));
        // The quest log was changed on the server alone; the new log-in brings it to the client.
        game.LogInAgain();
        // The link turns slow after the log-in, so that it is the guide that is put to the test
        // and not the log-in.
        return (slowLink ? game.OnSlowLink() : game).Tap($"Quest {questId}");
    }

    /// <summary>
    /// Checks the end state and returns the game, so that callers can go on from it, for instance
    /// with another log-in.
    /// </summary>
    private static Play ShouldBeOver(Play game)
    {
        // Level-up windows would cover the HUD, so they go first, and the pause gives its parts
        // time to return.
        game.DismissLevelUps().Wait(1.5);
        Assert.Null(game.Flow);
        Assert.False(Hud.IsTutorialActive || GameManager.isOnboardingActive);
        Assert.True(Preferences.Has("tutorial-completed"));
        Assert.True(Hud.GameHeader.IsShown && Hud.GameOverlay.Right.IsShown && Hud.ChatPreview.IsShown);
        // An adviser who was not created counts as hidden.
        Assert.False(AdvisorNotification.Instance?.Node.Active ?? false);
        return game.ShouldRecover().ShouldAgreeWithServer();
    }

    /// <summary>
    /// Single demands exactly one training and one march: a lesson left out fails here, and so does
    /// one that an interruption made the player do twice.
    /// </summary>
    private static void ShouldHaveLearntAll(Play game)
    {
        Assert.True(Game.Instance.HasFarmBuildingBuilt() && Game.Instance.HasBarrackBuildingBuilt());
        Assert.Single(game.Sent("startTrain"));
        Assert.Single(game.Sent("startMarch"));
        ShouldBeOver(game);
    }

    [Scenario]
    public void TheAdviserWelcomesANewPlayerWithoutAHud()
    {
        using var game = Play.From(Saves.Tutorial);
        game.Wait(1.5).ShouldShow("I am Adviser Samar", "OnboardingTapAnywhere");
        Assert.False(Hud.GameHeader.IsShown || Hud.GameFooter.IsShown || Hud.ChatPreview.IsShown);
        // The camera is checked in three stages: the opening size, the size of 43 it has reached
        // once ten more seconds have passed, and the 29 it closes in to after a tap.
        Assert.InRange(CameraManager.instance.Size, 33, 37);
        var below = CameraManager.instance.LookAtPoint;
        game.Resize(1600, 900).Wait(1);
        // In landscape the camera looks about 10 units further to the right than before; back in
        // portrait, X must return to within 0.5 of the first value.
        Assert.InRange(CameraManager.instance.LookAtPoint.X - below.X, 9, 11);
        game.Resize(1024, 768);
        Assert.True(game.Find("I am Adviser Samar").Widget.ScreenRect.X > Screen.Page.Right);
        game.Resize(900, 1600).Wait(10);
        Assert.Equal(43, CameraManager.instance.Size, 0.1);
        Assert.Equal(below.X, CameraManager.instance.LookAtPoint.X, 0.5);
        game.TapAt(Screen.Size / 2).Wait(3);
        Assert.Equal(29, CameraManager.instance.Size, 0.1);
    }

    /// <summary>
    /// Two equal taps are told apart by time: the first falls half a second after the adviser
    /// starts to speak and must leave him at "Welcome", the second moves the tutorial on.
    /// </summary>
    [Scenario]
    public void TheAdvisersWordsOutliveTheClickUnderWay()
    {
        using var game = Play.From(Saves.Tutorial);
        game.WaitUntil(() => AdvisorNotification.Instance is { IsSpeaking: true }).Wait(0.5).TapAt(Screen.Size / 2);
        Assert.Equal("Welcome", game.TutorialStep);
        game.TapAt(Screen.Size / 2);
        Assert.NotEqual("Welcome", game.TutorialStep);
    }

    [Scenarios]
    [InlineData(Leaders.Lord)]
    [InlineData(Leaders.Commanders)]
    public void TheArrowsLeadToTheEndAndARestartPointsAtTheNextQuest(Leaders leaders)
    {
        using var game = Play.From(Saves.Tutorial, new LeadersArea(leaders));
        // Stops at "Victory" to compare the build button's count with the city while the tutorial
        // still runs; the next FollowTutorial, without a step, goes on to the end.
        game.FollowTutorial(until: "Victory", beforeTap: ArrowShouldTouchItsFrame);
        Assert.Equal(
            CityManager.instance.BuildingsReadyToBuild(BuildingGroup.NONE),
            Hud.GameOverlay.BuildButton.NotificationCount
        );
        game.FollowTutorial().DismissLevelUps();
        Assert.True(PointedAt(game.Wait(1)).Require<QuestPreviewItem>().IsSpecialMission);
        ShouldHaveLearntAll(game);
        Assert.DoesNotContain(GameManager.Instance.cityQuests, quest => quest.ID == 10601);
        Assert.Equal(7, Preferences.GetInt("OnBoardingStep"));
        Assert.Contains("ONBOARDING_COMPLETED", game.Reports);

        // The question about the side comes up at the relaunch. Once it is answered, the arrow
        // must be back at the special mission without a tutorial flow, and a further log-in must
        // not ask again.
        game.Relaunch(again =>
        {
            again.LogIn().Tap("Choose South").Tap("Ok").Wait(2).ShouldShow("2_advisor_circle").ShouldAgreeWithServer();
            Assert.True(PointedAt(again).Require<QuestPreviewItem>().IsSpecialMission);
            Assert.Null(again.Flow);
            Assert.False(GameManager.isOnboardingActive);
            again.LogInAgain().ShouldNotShow("Choose South");
        });

        void ArrowShouldTouchItsFrame()
        {
            // With no guide arrow on screen there is nothing to measure, and the tap goes ahead
            // unchecked.
            if (Hud.ActiveGuideArrow?.Node.Widget.ScreenRect.Center is not { } arrow)
                return;
            var lit = game.Flow!.Spotlight.Lit!.Value;
            // Clamp gives the point of the lit frame nearest to the arrow, so an arrow inside it
            // has distance 0. With a frame from (100, 100) to (300, 200), an arrow at (350, 150)
            // is 50 away and passes, while one at (400, 150) is 100 away and fails.
            Assert.InRange(Vector2.Distance(arrow, Vector2.Clamp(arrow, lit.Min, lit.Max)), 0, 70);
        }
    }

    [Scenario]
    public void TheArrowAtTheQuestOutlastsThePromotionOfTheSecondStart()
    {
        using var game = Play.From(Saves.Tutorial).SkipTutorial();
        game.Relaunch(again =>
        {
            // Has to be set before the log-in, so that this launch is counted on from 1.
            Preferences.SetInt(IAPStoreManager.StartCountKey, 1);
            // While the question about the side is open the offer must hold back, even for 15
            // seconds; it may come once that question is skipped.
            again.LogIn().Wait(15).ShouldNotShow("StoreSpecialOffer").Tap("SelectSideSkip");
            again.Wait(5).ShouldShow("StoreSpecialOffer").Escape();
            Assert.True(PointedAt(again).Require<QuestPreviewItem>().IsSpecialMission);
            again.Tap(PointedAt(again)).Wait(2);
            Assert.Equal(Sights.BuildButton, PointedAt(again));

            // A lost connection is no new start of the app: after logging in again the offer must
            // not come a second time.
            again.Server.Restart();
            again
                .WaitUntil(() => !GameManager.Instance.IsLoggedIn)
                .LogIn(30)
                .Wait(15)
                .ShouldNotShow("StoreSpecialOffer");
        });
    }

    [Scenario]
    public void TheBuildersHutsBubbleIsLockedUntilTheTutorialEnds()
    {
        using var game = Play.From(Saves.Tutorial).FollowTutorial(until: "Farm");
        // The same button is kept across the end of the tutorial, which shows that it is unlocked
        // in place and need not be built anew.
        var bubble = game.Building(BuildingsTypes.BUILDERS_HUT).UI.statusUiInstance.Node.GetInChildren<Button>()!;
        Assert.False(bubble.IsUsable);
        game.SkipTutorial();
        Assert.True(bubble.IsUsable);
    }

    /// <summary>
    /// The army leaves by a direct order before the tutorial has asked for one, so the remaining
    /// steps must cope with a march that already exists.
    /// </summary>
    [Scenario]
    public void AnArmyThatIsOutAlreadyLetsTheTutorialEndWithoutTheMap()
    {
        using var game = Play.From(Saves.Tutorial).FollowTutorial(until: "Orders");
        game.Order(March.Type.Gather, game.Nearest(LocalServer.SiteKind.Field), infantry: 5);
        ShouldBeOver(game.FollowTutorial());
    }

    [Scenario]
    public void ItCanBeEndedWhileItsArmyMarches()
    {
        using var game = Play.From(Saves.Tutorial).FollowTutorial(until: "Attack");
        GameManager.Instance.OpenKingdomView();
        game.Wait(1).Order(March.Type.Attack, game.CastleOf("Aldric"), infantry: 5);
        // Waits for the tutorial to take notice of the march, so that the app is minimised in the
        // middle of the "March" step and not before it.
        game.WaitUntil(() => game.TutorialStep == "March").Wait(0.5);

        ShouldBeOver(game.Minimise(TimeSpan.FromSeconds(5)).LogIn().DecideSideLater());
    }

    [Scenario]
    public void StrayTapsAndEscapesOnlyCostAStep()
    {
        using var game = Play.From(Saves.Tutorial);
        // The number is the largest count of tap pairs tried at that step. Depth grows by 2, so 3
        // gives rounds of one and three pairs, and 1 gives a single round.
        foreach (var (step, deepest) in ((string, int)[])[("Farm", 3), ("Barracks", 3), ("Train", 1), ("Attack", 3)])
        {
            game.FollowTutorial(until: step);
            for (var depth = 1; depth <= deepest; depth += 2)
            {
                // A pair is a stray tap at a fixed point and then one on the lit spot, which leads
                // a little deeper into the step. It ends early when nothing is lit.
                for (var taps = 0; taps < depth && game.Flow!.Spotlight.Lit is { } lit; taps++)
                    game.TapAt(new Vector2(1010, 1850)).TapAt(lit.Center).Wait(1.5);
                // The taps have completed the step, so there is no way back to it and the next one
                // is due.
                if (game.TutorialStep != step)
                    break;
                // After an Escape the tutorial must be able to lead to the same step again.
                game.Escape().FollowTutorial(until: step);
            }
        }
        ShouldHaveLearntAll(game.FollowTutorial());
    }

    [Scenario]
    public void AfterQuittingItGoesOnWhereItWas()
    {
        using var game = Play.From(Saves.Tutorial);
        game.FollowTutorial(until: "Train")
            .Relaunch(again =>
            {
                // The relaunched tutorial greets the player once more, but must not have him build
                // a second farm, which the count below checks.
                again.LogIn().FollowTutorial(until: "Welcome").FollowTutorial();
                Assert.Single(CityManager.instance.GetBuildingsOfType(BuildingsTypes.FARM));
                ShouldHaveLearntAll(again);
            });
    }

    [Scenario]
    public void ACutOnlyInterruptsIt()
    {
        using var game = Play.From(Saves.Tutorial);
        foreach (var step in (string[])["Farm", "Train"])
        {
            game.FollowTutorial(until: step).Server.Restart();
            // The client must first notice the loss; otherwise the log-in would meet a session
            // that still looks alive.
            game.WaitUntil(() => !GameManager.Instance.IsLoggedIn).LogIn(30);
        }
        var isCut = false;
        // The cut can end a run of FollowTutorial early, so log-in and run are repeated until the
        // tutorial is stored as completed.
        while (!Preferences.Has("tutorial-completed"))
            game.LogIn(30).Wait(1).FollowTutorial(beforeTap: CutOverTheFirstMarch);
        Assert.Single(CityManager.instance.GetBuildingsOfType(BuildingsTypes.FARM));
        ShouldHaveLearntAll(game);

        game.Server.Restart();
        game.WaitUntil(() => !GameManager.Instance.IsLoggedIn).LogIn(30).Wait(3).ShouldNotShow("Choose South");

        void CutOverTheFirstMarch()
        {
            // After the two restarts the tutorial must not go back to "Welcome", and after the cut
            // not to "Collect" or "Orders" either. The "or" belongs to the pattern, so isCut
            // governs both names.
            Assert.False(game.TutorialStep == "Welcome" || (isCut && game.TutorialStep is "Collect" or "Orders"));
            if (isCut || Sights.StartMarch == null)
                return;
            // Runs just before the tap on the march button, so the answer to that tap is held up
            // until the server restarts half a second later. isCut keeps this to one time.
            game.Server.Lags = isCut = true;
            GameManager.Instance.Invoke(ComeBack, 0.5);
        }

        void ComeBack()
        {
            // Restart comes before the lag ends; the other way round, the held answer could still
            // get through and nothing would be cut.
            game.Server.Restart();
            game.Server.Lags = false;
        }
    }

    [Scenario]
    public void ASlowLinkOnlyMakesItLonger()
    {
        using var game = Play.From(Saves.Tutorial);
        game.FollowTutorial(beforeTap: () =>
        {
            // A lag lasts three seconds at most. When taps follow faster than that, the timer of
            // an earlier tap ends the lag of a later one sooner.
            game.Server.Lags = true;
            GameManager.Instance.Invoke(() => game.Server.Lags = false, 3);
        });
        // Four seconds outlast the last three-second lag, so the checks see a server that answers.
        ShouldHaveLearntAll(game.Wait(4));
    }

    /// <summary>
    /// Covers three ways out: the skipping taps, a pause of the app and a change of account. Each
    /// must leave the same end state, and a later log-in must not start the tutorial again.
    /// </summary>
    [Scenarios]
    [InlineData("taps")]
    [InlineData("pause")]
    [InlineData("account")]
    public void ItCanBeEndedForGood(string by)
    {
        using var game = Play.From(Saves.Tutorial);
        game.FollowTutorial(until: "Farm");
        // Four taps at the pace of TapAt must not count as the wish to skip.
        for (var slowTaps = 0; slowTaps < 4; slowTaps++)
            game.TapAt(Screen.Size / 2);
        Assert.Equal("Farm", game.TutorialStep);

        _ = by switch
        {
            "taps" => game.SkipTutorial(),
            "pause" => game.Minimise(TimeSpan.FromSeconds(5)).LogIn().DecideSideLater(),
            _ => OnAnotherAccount(game),
        };
        ShouldBeOver(game);
        Assert.True(UIOnboarding.IsOnboardCompleted());
        Assert.Null(game.LogInAgain().Flow);

        static Play OnAnotherAccount(Play game)
        {
            GameManager.Instance.InitGame(new LoginParams().SetForNewAccount());
            return game.LogIn().DecideSideLater();
        }
    }

    /// <summary>
    /// The rows mark the limits: type 6 starts at a power of 2070 and no longer at 2071, while
    /// types 7 and 3 stay off even at low power. Starting or staying off must not mark the tutorial
    /// as completed.
    /// </summary>
    [Scenarios]
    [InlineData(5, 2070, "First Steps")]
    [InlineData(6, 2070, "First Steps")]
    [InlineData(6, 2071, "Disabled")]
    [InlineData(7, 100, "Disabled")]
    [InlineData(3, 0, "Disabled")]
    public void TheTypeAndThePowerDecideWhetherItStarts(int type, int power, string state)
    {
        using var game = Play.From(Saves.NewPlayer);
        (UIManager.OnboardingType, Game.Instance.User.PowerProperty.Value) = (type, (ulong)power);
        Hud.CheckForTutorial();
        Assert.Equal(state, Hud.TutorialState);
        Assert.False(Preferences.Has("tutorial-completed"));
    }

    /// <summary>
    /// The player has skipped the tutorial and owns an idle building. Its lesson must send the real
    /// request once and report steps 1 to 3 in order, for the barracks "Train 1", "Train 2", "Train
    /// 3"; the next log-in must not bring it back.
    /// </summary>
    [Scenarios]
    [InlineData(BuildingType.Barracks, "Train", "startTrain")]
    [InlineData(BuildingType.University, "Research", "researchHandler.start")]
    public void ABeginnerWhoComesBackToAnUnusedBuildingGetsItsLessonOnce(
        BuildingType building,
        string flow,
        string route
    )
    {
        using var game = Play.From(Saves.Tutorial);
        game.SkipTutorial().GiveIdle(building).LogInAgain().DecideSideLater();
        game.ShouldShow("I am Adviser Rowan").FollowTutorial();
        Assert.Single(game.Sent(route));
        Assert.Equal(
            [$"{flow} 1", $"{flow} 2", $"{flow} 3"],
            game.Sent("trackingHandler.tutorial").Select(body => $"{body["type"]} {body["step"]}")
        );
        Assert.True(UIOnboarding.IsCompleted(flow));
        Assert.Null(ShouldBeOver(game).LogInAgain().Flow);
    }

    [Scenario]
    public void TheArrowOfAnIdlePlayerDoesNotOutlastASlowLogInIntoTheTutorial()
    {
        using var game = Play.From(Saves.Tutorial).FollowTutorial(until: "Barracks");
        game.Server.Lags = true;
        // The client starts over while the server lags, and so sits waiting for 35 seconds. An
        // adviser's arrow that comes up in that time must be gone when the tutorial's flow begins.
        GameManager.Instance.InitGame();
        game.Wait(35).Server.Lags = false;
        game.LogIn().WaitUntil(() => game.Flow != null).Frames().ShouldNotShow("Adviser Arrow");
    }

    [Scenario]
    public void ALessonThatACutEndsForGoodLeavesTheAdviserHisArrow()
    {
        using var game = Play.From(Saves.Tutorial).SkipTutorial().GiveIdle(BuildingType.Barracks);
        game.LogInAgain().DecideSideLater().FollowTutorial(until: "Start");
        // Leaves 100 wood: a stock of 5,000 is reduced by 4,900. It is taken on the server, so the
        // client learns of it at the log-in that follows, where the lesson must end and not
        // resume.
        game.Server.With(player =>
            player.Wallet.Spend(LocalServer.ResourceType.Wood, player.Wallet.Stock[LocalServer.ResourceType.Wood] - 100)
        );
        ShouldBeOver(game.LogInAgain());
    }

    [Scenarios]
    [InlineData(false)]
    [InlineData(true)]
    public void TheFirstHuntsGuideLeadsThroughTheSearchToAMonster(bool slowLink)
    {
        using var game = GuidedOn(1222, slowLink);
        foreach (var name in (string[])["Switch View", "Search", "SearchMapGo"])
        {
            Assert.Equal(name, PointedAt(game).Name);
            game.Tap(name).Wait(slowLink ? 3 : 0.5);
        }
        // The arrow hangs on a part of the monster, so the monster itself is looked for among the
        // parents.
        Assert.NotNull(PointedAt(game.Wait(1)).GetInParents<MapMonster>());
    }

    [Scenarios]
    [InlineData(false)]
    [InlineData(true)]
    public void TheExplorersGuideLeadsIntoTheFog(bool slowLink)
    {
        using var game = GuidedOn(1223, slowLink);
        game.Tap(PointedAt(game)).Wait(1).WaitUntil(() => Hud.ActiveGuideArrow != null, 20).Frames(2);
        var arrow = Hud.ActiveGuideArrow!.Node.Widget.ScreenRect;
        // The arrow must be within 150 of the middle of the screen, because the tap that follows
        // goes to the middle and has to hit the tile it marks.
        Assert.InRange(Vector2.Distance(arrow.Center, Screen.Size / 2), 0, 150);
        game.TapAt(Screen.Size / 2);
        Assert.Equal("TileExplore", PointedAt(game).Name);
    }

    [Scenario]
    public void AnOldTargetLeavesALaterArrowAlone()
    {
        using var game = Play.From(Saves.NewPlayer);
        var old = game.ShowTile(() => { });
        Hud.AddGuideArrow(old, showParticles: false);
        game.Wait(0.6).ShouldShow("Guide Arrow").ShouldNotShow("Particles");
        Hud.AddGuideArrow(Sights.BuildButton);
        // The first arrow's target is tapped and hidden after a second arrow has taken over.
        // Neither may remove the newer arrow, which is told from the old one by its particles.
        game.Wait(0.3).Tap(old);
        old.SetActive(false);
        Assert.Equal(Sights.BuildButton, PointedAt(game.ShouldShow("Particles")));
        // Left alone, the arrow goes away by itself; the one added next goes at a tap on the
        // ground.
        game.Wait(9).ShouldNotShow("Guide Arrow");

        Hud.AddGuideArrow(Sights.BuildButton);
        game.ShouldShow("Guide Arrow").TapGround().ShouldNotShow("Guide Arrow");
    }

    [Scenario]
    public void AHiddenMissionsPanelStaysHidden()
    {
        using var game = Play.From(Saves.NewPlayer);
        Hud.TutorialShowMissionsPanel();
        Hud.TutorialHideMissionsPanel();
        // Showing and hiding follow each other at once, so the wait gives a fade-in that was still
        // under way the time to betray itself.
        game.Wait(2);
        Assert.Equal(0, Hud.GameOverlay.MissionsPanel.Node.Require<Panel>().Alpha);
    }
}
