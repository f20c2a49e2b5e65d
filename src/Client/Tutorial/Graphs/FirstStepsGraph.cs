/*
 * Writes the main flow into its state machine: welcome, farm, first reward, barracks, training,
 * hunt and farewell. A step that finishes goes on to the one written after it, unless an event
 * named in On leads elsewhere. Before a lesson a check can send Done to jump over it; the lesson
 * itself is made of talk, leads to a goal and timed waits, with milestones to report progress. The
 * checks read the live game, and only the welcomed user and the attack are remembered besides.
 */
using static tovo.City.BuildingsTypes;
using static tovo.Tutorial.AdvisorNotification.Character;
using static tovo.Tutorial.Sights;
using static Zund.Engine.Script;

namespace tovo.Tutorial;

/// <summary>
/// The new player's tutorial. Each lesson first asks whether it is still needed, so that a restart goes on where the
/// player was, and each wait on the server has an end.
/// </summary>
public sealed class FirstStepsGraph(UIOnboarding flow)
{
    private const int FarmQuest = 10601;
    private const int FirstHuntQuest = 1222;
    private const int StartingInfantry = 20;
    private const string Needed = "Needed";
    private const string Done = "Done";
    private const string Late = "Late";

    /// <summary>
    /// Read at construction, so the flow must have built its machine by then.
    /// </summary>
    private readonly StateMachine _graph = flow.fsm;

    /// <summary>Who need not be welcomed again after a reconnect.</summary>
    private int _welcomedId;

    private static UIManager Hud => UIManager.Instance;
    private static Game Player => Game.Instance;
    private static Cue BackToCity => new("OnboardingToCity", () => WayToCity);
    private static Cue ToMap => new("OnboardingToMap", () => WayToMap);
    /// <summary>
    /// True while the farm quest is completed and still in the list. "Collect" ends when it turns
    /// false.
    /// </summary>
    private static bool IsFirstRewardDue => IsDone(FarmQuest);
    private static bool HasHunted => IsDone(FirstHuntQuest);

    /// <summary>
    /// An army on its way home does not count, so after the fight a restart is not sent to "After
    /// The Army".
    /// </summary>
    private static bool IsArmyOut =>
        GameManager.Instance.PlayerMarchesInfo.Any(march => !march.MarchType.IsReturning());

    /// <summary>
    /// The order of these calls is the order of play, since the last step of each method leads into
    /// the first of the next. Moving one also means changing the state names that the checks jump
    /// to.
    /// </summary>
    public void Write()
    {
        Welcome();
        BuildFarm();
        CollectQuest();
        BuildBarracks();
        Train();
        Hunt();
        Farewell();
        // Holds from every state: a Lead that finds no cue in reach for 40 seconds ends the
        // lessons, so the player is not left stuck.
        _graph.Always(Lead.Lost, "Farewell");
    }

    /// <summary>
    /// The two actions treat a repeated step differently. With step 5 stored, entering step 3 again
    /// makes GA_Onboarding log nothing, while SendMetric still sends its event. Step 0 is logged
    /// each time and sets the stored step back.
    /// </summary>
    private static StateAction[] Milestone(int step, string name) =>
        [
            new GA_Onboarding { stepNumber = step, stepName = name },
            new SendMetric
            {
                eventName = $"ONBOARDING_{name}",
                sendToBackend = true,
                backendStepNumber = step,
            },
        ];

    /// <summary>
    /// A building under construction counts too, so a lesson is over once the building has been
    /// started, not when it stands.
    /// </summary>
    private static bool Has(int building) =>
        GameManager.buildingTiles.Values.Any(built => built.Type == building) || Player.HasTimerForBuilding(building);

    /// <summary>
    /// Answers only from the present list. A quest missing from it counts as not done, even if it
    /// was completed earlier, which is why "Hunt?" also asks for the stored attack.
    /// </summary>
    private static bool IsDone(int questId) =>
        GameManager.Instance.cityQuests.Any(quest => quest.ID == questId && quest.IsCompleted);

    private static void ShowControls()
    {
        Hud.GameHeader.Show();
        Hud.GameOverlay.Left.Show();
        Hud.ShowFooter();
    }

    private static void LookAt(int building)
    {
        CityManager.instance.ClearTempBuilding();
        QuestHelper.Instance.FindBuilding(lookForUpgrade: false, building, -1);
    }

    /// <summary>
    /// "Troops?" and "Hunt?" both look for this key, so a restart neither trains nor sends him out
    /// again, even if the fight has left him few troops. It is saved at once to outlast a sudden
    /// end of the game.
    /// </summary>
    private static void RememberAttack()
    {
        Preferences.SetInt(OnBoardingCheckIfHasTroops.MonsterAttackedKey, 1);
        Preferences.Save();
    }

    private void Welcome()
    {
        _graph.Step("Arrive", Until(() => !StartSceneManager.Instance.IsSplashShowing));
        // The id is kept in this object, so a restarted flow passes over the welcome for the same
        // user, while another user who logs in still gets it.
        _graph.Step("New Here?", If(() => _welcomedId == Player.User.Id, Done)).On(Done, "Look Around");
        _graph.Step("Welcome", [.. Milestone(0, "WELCOME"), new Say(null), Do(() => _welcomedId = Player.User.Id)]);
        _graph.Step("Look Around", After(1), Do(() => LookAt(CASTLE)), Do(ShowControls));
        // The link may have broken over the order to march, or over the fight.
        _graph.Step("Hunting Already?", If(() => IsArmyOut && !HasHunted, Done)).On(Done, "After The Army");
    }

    private void BuildFarm()
    {
        AskFor(FARM, "Farm?", otherwise: "Quest?");
        _graph.Step("Farm", [.. Milestone(1, "FARM"), Building(FARM, "Farm", "BuildGroupEconomy")]);
        // The watch finishes at once, so this is a State that only its events leave: the quest's
        // completion, or Late after 5 seconds. Both lead to the same check, which finds out
        // whether there is a reward.
        _graph
            .State("Farm Stands", new WatchCompletedQuest { questId = FarmQuest, sendEvent = Done }, After(5, Late))
            .On(Done, "Quest?")
            .On(Late, "Quest?");
    }

    private void CollectQuest()
    {
        // Hud is read here as the graph is written, not when the step runs, so UIManager.Instance
        // has to be there by then. The lambdas in other steps look it up anew.
        _graph.Step("Quest?", Do(Hud.TutorialShowMissionsPanel), After(1.2));
        // There are three cases. With the farm quest completed, neither action sends and the step
        // goes on to "Collect". With only other quests completed, the If sends Done. With none
        // completed, SkipIfNoQuests sends it and logs step 2.
        _graph
            .Step(
                "Anything To Collect?",
                // After a restart, later quests may be waiting, which are not his first.
                If(() => !IsFirstRewardDue && SkipIfNoQuests.HasQuestToCollect, Done),
                new SkipIfNoQuests
                {
                    skipToNextStep = Done,
                    stepNumber = 2,
                    GA_OnboardingLog = "QUEST",
                }
            )
            .On(Done, "Barracks?");
        var collect = new Cue("OnboardingCollectQuest", () => CollectableQuest);
        _graph.Step("Collect", [.. Milestone(2, "QUEST"), To(() => !IsFirstRewardDue, collect)]);
        _graph.Step("Reward Flies", After(1.5));
    }

    private void BuildBarracks()
    {
        AskFor(BARRACKS, "Barracks?", otherwise: "Troops?");
        _graph.Step("Alarm", new Say("OnboardingStory1", MERCENARY));
        _graph.Step("Barracks", [.. Milestone(3, "BARRACKS"), Building(BARRACKS, "Barracks", "BuildGroupMilitary")]);
        _graph.Step("Barracks Stand", After(1.5));
    }

    private void Train()
    {
        // With 20 infantry of tier 1 the lesson is needed, and with 21 it is not. A running
        // training or a remembered attack also sends Done, so he is not asked to train twice.
        var check = new OnBoardingCheckIfHasTroops
        {
            troopTier = 1,
            troopType = TroopTypes.INFANTRY,
            troopsNeeded = StartingInfantry,
            GoToNextStep = Needed,
            GoToFreeStep = Done,
            SkipTrainingSteps = Done,
        };
        _graph.State("Troops?", check).On(Needed, "To The Barracks").On(Done, "Hunt?");
        _graph.Step("To The Barracks", [.. Milestone(4, "TRAIN"), Do(() => LookAt(BARRACKS)), After(0.6)]);
        // Cues stand in the order of the presses, because Lead searches them from the last: with
        // the ring open it lights the ring's button, not the bubble. The goal is the timer, so a
        // press that starts no training leaves him in the lesson.
        _graph.Step(
            "Train",
            new Lead(
                flow.Spotlight,
                () => Player.TrainTimer != null,
                BackToCity,
                new("OnboardingOpenBarracks", () => BubbleOver(BARRACKS)),
                new("OnboardingOpenBarracks", () => InRing("Train")),
                new("OnboardingTrain", () => OnScreen("Train"))
            )
            {
                Speaker = MERCENARY,
            }
        );
        _graph.Step("Drill Begins", After(1));
    }

    private void Hunt()
    {
        // Either sign is enough: the quest covers a hunt this device did not store, and the key
        // one whose quest has left the list.
        _graph
            .Step("Hunt?", If(() => HasHunted || Preferences.Has(OnBoardingCheckIfHasTroops.MonsterAttackedKey), Done))
            .On(Done, "Farewell");
        _graph.Step("Orders", [.. Milestone(5, "HUNT"), new Say("OnboardingStory2", MERCENARY)]);
        // Unlike IsArmyOut, this goal accepts any march in the list, even a returning one. The
        // monster is the only cue with a Place, as it is pressed on the map and not on a control.
        _graph.Step(
            "Attack",
            new Lead(
                flow.Spotlight,
                () => GameManager.Instance.PlayerMarchesInfo.Count > 0,
                ToMap,
                new("OnboardingSearch", () => SearchButton),
                new("OnboardingSearchGo", () => SearchGo),
                new("OnboardingTapMonster", () => MonsterPlate) { Place = MonsterPlace },
                new("OnboardingAttack", () => OnScreen("TileAttack")),
                new("OnboardingChooseTroops", () => InWindow("AutoSelect")),
                new("OnboardingStartMarch", () => StartMarch)
            )
            {
                Speaker = MERCENARY,
            }
        );
        // Only a restart goes this way.
        _graph.State("After The Army", new Lead(flow.Spotlight, () => !GameManager.inCityView, ToMap)).Then("Set Out");
        // The attack is remembered only here, once a march exists, so breaking off during "Attack"
        // brings the lesson back.
        _graph.Step("Set Out", [.. Milestone(6, "MARCH"), Do(RememberAttack), new OnBoardingWaitForMap()]);
        // The words finish at once and stay as long as the state, so the wait for the march alone
        // decides when the step ends.
        _graph.Step(
            "March",
            new Say("OnboardingMarching", MERCENARY) { WaitsForTap = false },
            new OnboardingWaitForMarch()
        );
        // A completion that came during "March" is still noticed if no other quest was completed
        // after it. After 25 seconds without one, Late goes straight home and passes over
        // "Victory", so no win is announced that was not reported.
        _graph
            .State("Battle", new WatchCompletedQuest { questId = FirstHuntQuest, sendEvent = Done }, After(25, Late))
            .On(Done, "Dust Settles")
            .On(Late, "Go Home");
        _graph.Step("Dust Settles", After(2));
        _graph.Step("Victory", new Say("OnboardingVictory", MERCENARY));
        // With no cues of its own, this only points the way to the city, and finishes at once if
        // he is there already.
        _graph.Step("Go Home", To(() => GameManager.inCityView));
        _graph.Step("Home", After(0.6));
        _graph.Step("To The Castle", Do(() => LookAt(CASTLE)), After(0.6));
    }

    private void Farewell()
    {
        _graph.Step("Farewell", [.. Milestone(7, "FAREWELL"), new Say("OnboardingFarewell")]);
        // Nothing follows this state. Hiding the flow runs UIOnboarding's OnDisabled, which tidies
        // the screen.
        _graph.State("Complete", new OnboardingCompleted(), Do(() => flow.SetActive(false)));
    }

    /// <summary>Goes on to the next step unless the building stands, or is going up.</summary>
    private void AskFor(int building, string name, string otherwise) =>
        _graph
            .Step(
                name,
                new OnboardingCheckBuildingConstructed
                {
                    typeBuilding = building,
                    GoToBuildStep = Done,
                    SkipBuildingSteps = Done,
                }
            )
            .On(Done, otherwise);

    /// <summary>
    /// The name completes two terms, so "Farm" needs texts for OnboardingBuildFarm and
    /// OnboardingChooseFarm.
    /// </summary>
    private Lead Building(int type, string name, string tab) =>
        To(
            () => Has(type),
            new($"OnboardingBuild{name}", () => BuildButton),
            new($"OnboardingChoose{name}", () => InBuildMenu(type, tab)),
            new("OnboardingStartBuilding", () => OnScreen("Start")),
            new("OnboardingPlaceBuilding", () => InRing("RingPlace"))
        );

    /// <summary>
    /// BackToCity comes first and so ranks last: it is lit only when none of the given cues can be
    /// reached, as when he has strayed to the map.
    /// </summary>
    private Lead To(Func<bool> goal, params Cue[] cues) => new(flow.Spotlight, goal, [BackToCity, .. cues]);
}
