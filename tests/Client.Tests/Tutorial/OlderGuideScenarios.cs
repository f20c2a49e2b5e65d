using static tovo.City.BuildingsTypes;
using static tovo.Quests.UIQuestGuide;
using static Zund.Engine.Script;

namespace Zund.Client.Tests.Tutorial;

public class OlderGuideScenarios
{
    private static UIScripts Scripts => GameManager.Instance.uiScripts;
    private static UIOnboardingHolder Holder => Scripts.uiOnboardingHolder;

    private static StateMachine Start(Action<StateMachine> write) => Node.With<StateMachine>().Do(write).In(Stage.Root);

    private static Play ShouldHighlight(Play game, Node entry)
    {
        game.Wait(4);
        Assert.True(HitTest.Reaches(entry));
        var (arrow, box) = (
            Holder.currentGuide!.Node.GetInChildren<Image>()!.Node.Widget.ScreenRect,
            entry.Widget.ScreenRect
        );
        Assert.Equal(box.Center.X, arrow.Center.X, 2.0);
        Assert.Equal(box.Height / 2 + 63, Math.Abs(arrow.Center.Y - box.Center.Y), 2.0);
        Assert.EndsWith("Blocker", HitTest.At(new Vector2(1010, 1850))!.Name);
        return game;
    }

    [Scenario]
    public void TheBuildGuideScrollsToItsEntryAndAPressBesideItClosesIt()
    {
        using var game = Play.From(Saves.NewPlayer);
        var tile = game.ShowTile(() => Scripts.uiConstructBuilding.ShowMenuEntries(urban: true));
        Holder.SetQuestGuide(GuideType.Build, tile, HALL_OF_WAR);
        game.ShouldShow("NGUIGuideArrow").Tap(tile).ShouldNotShow("NGUIGuideArrow");
        ShouldHighlight(game, Sights.InWindow("HALL_OF_WAR")!).TapAt(new Vector2(1010, 1850));
        Assert.False(GameManager.isGuideActive);

        UIWindow.ShowClean(null);
        Holder.SetQuestGuide(GuideType.Build, tile, BARRACKS);
        game.Tap(tile);
        ShouldHighlight(game, Sights.InWindow("BARRACKS")!).Tap("BARRACKS").ShouldShow("Benefits");
        Assert.False(GameManager.isGuideActive);
    }

    [Scenario]
    public void TheTrainAndResearchGuidesEndAtTheirEntries()
    {
        using var game = Play.From(Saves.Midgame);
        var barracks = game.ShowTile(() => UIMoreMenu.OpenBuildingDetails(BARRACKS));
        Holder.SetQuestGuide(GuideType.Train, barracks, "ranged", 2);
        game.Tap(barracks);
        ShouldHighlight(game, Sights.InWindow("Troop Tier: 2 Type: 2")!).Tap("Troop Tier: 2 Type: 2");
        Assert.False(GameManager.isGuideActive);
        UIWindow.ShowClean(null);

        var research = ResearchTreeLayout.Of(ResearchTypes.Category.Combat).MaxBy(spot => spot.Row)!.Type;
        var university = game.ShowTile(() => UIMoreMenu.OpenBuildingDetails(UNIVERSITY));
        Holder.SetQuestGuide(GuideType.Research, university, research);
        game.Tap(university);
        ShouldHighlight(game, Sights.InWindow("Combat")!).Tap("Combat").Wait(3);
        var item = Scripts
            .uiResearchTrees.Node.GetAllInChildren<UIResearchItem>()
            .Single(item => item.researchType == research);
        ShouldHighlight(game, item).Tap(item);
        Assert.False(GameManager.isGuideActive);
    }

    [Scenario]
    public void TheUpgradeGuideEndsWithThePressOfItsButton()
    {
        using var game = Play.From(Saves.NewPlayer);
        var window = Scripts.uiBuildingRequirements;
        window.ShowConstructionRequirements(BuildingFactory.make(FARM, -1));
        var tile = game.ShowTile(() => UIWindow.Show(window));
        Holder.SetQuestGuide(GuideType.Upgrade, tile, -1);
        game.Tap(tile).ShouldShow("NGUIGuideArrow").Tap(window.buildButton).ShouldNotShow("NGUIGuideArrow");
        Assert.False(GameManager.isGuideActive);
        Assert.Equal(1, window.buildButton.Clicked.Count);
    }

    [Scenario]
    public void AQuestWhoseBuildingIsGoingUpIsGuidedToItsSpeedUp()
    {
        using var game = Play.From(Saves.Midgame);
        game.StartUpgrade(WALLS);
        var tile = game.ShowTile(() => UIMoreMenu.OpenBuildingDetails(WALLS));
        var quest = new CityQuest(JsonNode.Parse($$"""{ "requirement": { "type": "build", "what": "{{WALLS}}" } }"""));
        Scripts.uiQuestHelper.tile = tile;
        Scripts.uiQuestHelper.QuestGuide(quest);

        game.Tap(tile).Wait(1);
        var arrow = game.Find<NGUIGuideArrow>("NGUIGuideArrow").Node.GetInChildren<Image>()!.Node.Widget.ScreenRect;
        var button = game.Find<UIBuildingDetails>("UIBuildingDetails")
            .Node.GetInChildren<UIQueueTimer>()!
            .Node.Parent!.GetInChildren<Button>()!;
        Assert.Equal(button.Node.Widget.ScreenRect.Center.X, arrow.Center.X, 2.0);
        game.Tap(button).ShouldNotShow("NGUIGuideArrow");
        Assert.False(GameManager.isGuideActive);
    }

    [Scenario]
    public void ALockedBuildMenuLeavesOnlyItsFirstRow()
    {
        using var game = Play.From(Saves.NewPlayer).Tap("HudBuild").Wait(1);
        var menu = UIManager.Instance.BuildMenu!;

        menu.ToggleTutorialState(disableElements: true);
        game.Wait(0.5).TapAt(new Vector2(540, 1700));
        Assert.True(menu.IsOpen);
        Assert.False(game.Find<Control>("BuildGroupMilitary").Interactable);

        menu.ToggleTutorialState(disableElements: false);
        game.Wait(0.5).TapAt(new Vector2(540, 1700));
        Assert.False(menu.IsOpen);
    }

    // The actions that no other graph has, from an empty tile through a training to its speed-up.
    [Scenario]
    public void AGraphOverTheOlderWindowsFollowsThePlayer()
    {
        using var game = Play.From(Saves.Midgame);
        var tile = game.ShowTile(() => UIMoreMenu.OpenBuildingDetails(BARRACKS));
        Node? Troops() => Sights.InWindow("Troop Listing");
        Node? Items() => Sights.InWindow(nameof(UISpeedUpItems))?.GetInChildren<ScrollView>();
        var graph = Start(graph =>
        {
            graph
                .State(
                    "Tile",
                    new GetEmptyTile
                    {
                        tileButton = tile,
                        buttonPressed = "Go",
                        deactivateStateOnPress = tile,
                    }
                )
                .On("Go", "Troop");
            graph.State("Troop", new GetTroopButton { troopListing = Troops, buttonPressed = "Go" }).On("Go", "Train");
            graph
                .State(
                    "Train",
                    new NGUIPressButtonShowClean
                    {
                        gameobj = () => Sights.InWindow("Train"),
                        showClean = true,
                        buttonPressed = "Go",
                    }
                )
                .On("Go", "Timer");
            graph
                .State(
                    "Timer",
                    new OnboardingCheckQueueFinished
                    {
                        type = OnboardingCheckQueueFinished.QueueType.VideoAdd,
                        progressBarContainer = () => Scripts.uiQueue.queueGrid,
                        timerButtonPressed = "Go",
                        sendTimer = true,
                        sendTimerState = "Speed Up",
                    }
                )
                .On("Go", "Speed Up");
            graph
                .State(
                    "Speed Up",
                    new GetSpeedUpButton
                    {
                        speedUpItems = () => Items()?.Children[0],
                        speedUpScroolView = Items,
                        buttonPressed = "Go",
                    }
                )
                .On("Go", "Used")
                .Then("Ended");
            graph.State("Used");
            graph.State("Ended");
        });
        GameManager.isOnboardingActive = true;

        game.Tap(tile).Tap("Troop Tier: 1 Type: 1").Tap("Train").Wait(1);
        Assert.Equal(("Timer", false), (graph.Current!.Name, tile.Node.Active));
        Scripts.uiQueue.queueGrid.Find("0")!.Require<UIQueueTimer>().freeVideoAdButton.Click();
        game.Wait(1).Escape();
        UISpeedUpItems.timerPressed = Game.Instance.TrainTimer;
        UIWindow.Show(GameManager.Instance.uiWindows.speedUpItems);
        var list = game.Wait(1).Find<UISpeedUpItems>(nameof(UISpeedUpItems)).Node.GetInChildren<ScrollView>()!;
        Assert.False(list.Enabled);

        game.Wait(TimeSpan.FromHours(2)).Wait(2);
        Assert.Equal("Ended", graph.Current.Name);
        graph.SetState("Speed Up");
        game.Frames(5);
        Assert.Equal("Speed Up", graph.Current.Name);
    }

    [Scenario]
    public void PressesReachTheMachineAndLeaveNoListener()
    {
        using var game = Play.Blank();
        var (collect, list) = (Theme.Button("Ok", () => { }), Ui.Column(8, Theme.Heading("Ok")));
        var graph = Start(graph =>
        {
            graph
                .State(
                    "Collect",
                    new NGUIButtonCollectQuest
                    {
                        questsParent = () => list,
                        showCleanOnCollectQuest = false,
                        buttonPressed = "Go",
                    }
                )
                .On("Go", "End");
            graph.State("End");
        });
        game.Tolerate("not enough children: 1").Show(list).Frames(2);
        list.With(Ui.Row(8, collect));
        game.Frames(2).Tap(collect);
        Assert.Equal(("End", 1), (graph.Current!.Name, collect.Clicked.Count));
    }

    [Scenario]
    public void TogglesAreTakenBackOnLeavingAndSettingsStay()
    {
        using var game = Play.Blank();
        var buttons = Enumerable.Range(0, 20).Select(_ => Theme.Button("Ok", () => { }).Height(300)).ToList();
        var list = Ui.Scroll(Ui.Column(0).With(buttons));
        var camera = Node.With<Camera>().In(Stage.Root);
        var pinch = camera.Node.Add<UIPinchToZoom>();
        game.Show(list).Frames();
        (buttons[3].Interactable, var wanted) = (false, false);
        var graph = Start(graph =>
        {
            graph.State(
                "Step",
                new NGUIToggleButton
                {
                    gameObject = () => buttons[0],
                    interactable = () => false,
                    resetOnExit = true,
                },
                new UGUIToggleButton
                {
                    gameObject = () => buttons[1],
                    interactable = () => wanted,
                    everyFrame = true,
                },
                new UiSetIsInteractableMulti
                {
                    gameObjects = [() => buttons[2], () => buttons[3]],
                    applyToAll = false,
                    resetOnExit = true,
                },
                new NGUISetAlpha { rect = buttons[4], val = 0.5f },
                new NGUICenterOnChild { gameobj = () => buttons[10] },
                new ActivateCenterOnChild { ScrollView = () => list, isOn = true },
                new SetPinchZoomState { pinchZoomScript = pinch },
                new SetOrthograficCameraSize { gameobj = () => camera, cameraSize = 7 }
            );
            graph.Step("Held", new SetScrollViewState { gameobj = () => list }, new NGUICenterOnMonster());
            graph.State("Never");
        });
        Assert.Equal([false, false, false, false], buttons.Take(4).Select(button => button.Interactable));
        wanted = true;
        game.Wait(2);
        graph.SetState("Held");
        Assert.Equal([true, true, true, false], buttons.Take(4).Select(button => button.Interactable));
        Assert.Equal(Screen.Height / 2, buttons[10].Node.Widget.ScreenRect.Center.Y, 2.0);
        Assert.Equal((7, 0.5f), (camera.OrthographicSize, buttons[4].Node.Require<Panel>().Alpha));
        Assert.True(list.SnapsToChildren && !list.Enabled && !pinch.Enabled && graph.Current!.Name == "Held");
    }

    [Scenario]
    public void WaitsAndWatchesOutliveTheirState()
    {
        using var game = Play.Blank();
        var (shown, hidden) = (Node.With<Panel>("Shown").In(Stage.Root), new Node("Hidden", Stage.Root).Hidden());
        new Node("Child", hidden);
        List<string> heard = [];
        var graph = Start(graph =>
        {
            graph.State(
                "Watch",
                new WaitForGameObject { objectName = "Hidden/Child", finishEvent = "found" },
                new WaitForGameObjectDestroy { gameObject = () => shown, finishEvent = "gone" },
                new WatchDestroy { gameObject = () => hidden, sendEvent = "destroyed" },
                new WatchDisable
                {
                    gameObject = () => shown,
                    behaviour = "Panel",
                    sendEvent = "disabled",
                },
                new WaitForGameObject
                {
                    objectName = "Child",
                    searchInactive = true,
                    store = node => heard.Add(node.Name),
                }
            );
            graph.State("Faulty", new WaitForGameObject(), new SendMetric(), new WatchDisable { behaviour = "Camera" });
            foreach (var name in (string[])["found", "gone", "destroyed", "disabled"])
            {
                graph.Always(name, name);
                graph.State(name, Do(() => heard.Add(name)));
            }
        });
        Assert.Equal(["Specify Name.", "Specify event name.", "Behaviour missing"], graph.Problems);

        var once = new OnComponentDisable { component = shown };
        Start(other => other.State("Once", once));

        shown.Enabled = false;
        hidden.SetActive(true);
        game.Frames();
        Assert.False(once.IsFinished);
        shown.SetActive(false);
        shown.SetActive(true);
        shown.Node.DestroyNow();
        game.Frames();
        hidden.DestroyNow();
        Assert.Equal(["Child", "found", "disabled", "disabled", "gone", "destroyed"], heard);
        Assert.True(once.IsFinished);
    }
}
