namespace tovo.UI;

// Decides after each log-in whether the tutorial starts, and ends it.
public partial class UIManager
{
    public const string TutorialCompletedKey = "tutorial-completed";
    public const int MAX_CASTLE_LEVEL_FOR_QUEST_TUTORIAL = 3;

    private const ulong MostPowerForTutorial = 2070;

    private StateMachine _tutorialFSM = null!;
    private StateMachine _guideFSM = null!;

    /// <summary>Chosen by the server. The new-player tutorial runs for the types 5 and 6.</summary>
    public static int OnboardingType { get; set; } = 5;

    /// <summary>Set by the tutorial's graph.</summary>
    public bool IsTutorialActive { get; set; }

    public string? TutorialState => _tutorialFSM.Current?.Name;

    /// <summary>The castle is still so low that the player is shown what to do next.</summary>
    private static bool IsBeginner =>
        CityManager.instance?.GetBuildingOfType(BuildingsTypes.CASTLE)?.building
            is { Level: < MAX_CASTLE_LEVEL_FOR_QUEST_TUTORIAL };

    private Panel _mainMissions => GameOverlay.MissionsPanel.Node.GetOrAdd<Panel>();

    public void CheckForTutorial()
    {
        _tutorialFSM.SetState(TutorialGraph.Disabled);
        var isDone = Preferences.Has(TutorialCompletedKey) || Game.Instance.User.Power > MostPowerForTutorial;
        if (isDone || OnboardingType is not (5 or 6 or 7))
            SkipTutorial();
        else if (OnboardingType != 7)
        {
            HideChatPreview();
            _tutorialFSM.SetState(TutorialGraph.StartTutorial);
        }
    }

    /// <summary>Ends a running tutorial for good.</summary>
    public void ForceCloseTutorial()
    {
        if (!IsTutorialActive)
            return;
        AdvisorNotification.Instance?.Hide();
        _tutorialFSM.SetState(TutorialGraph.StartGame);
        IsTutorialActive = false;
        MarkTutorialCompleted();
    }

    /// <summary>A log-in of the same player only interrupts the tutorial, which then goes on where he was.</summary>
    public void BreakOffTutorial()
    {
        if (!IsTutorialActive)
            return;
        AdvisorNotification.Instance?.Hide();
        _tutorialFSM.SetState(TutorialGraph.BrokenOff);
        // A flow that goes on says so again. A lesson may be over, if its last order was done.
        IsTutorialActive = GameManager.isOnboardingActive = false;
    }

    /// <param name="state">One of <see cref="MapGuideGraph"/>'s.</param>
    public void Guide(string state) => _guideFSM.SetState(state);

    public void TutorialShowMissionsPanel()
    {
        _mainMissions.Interactable = true;
        _mainMissions.Fade(1, 0.5f).SetDelay(0.5f).SetId(_mainMissions);
    }

    public void TutorialHideMissionsPanel()
    {
        Tween.Kill(_mainMissions);
        (_mainMissions.Interactable, _mainMissions.Alpha) = (false, 0);
    }

    /// <summary>Locks the bubbles of the builders' hut and the tavern while the tutorial runs, and frees them after it.</summary>
    public void SetAllBuildingsStatuses()
    {
        foreach (var item in CityManager.instance.GetItemInstances().Values)
        {
            if (item.building is BuildersHut or Tavern)
                item.UI.statusUiInstance.ToggleStatusInTutorial();
        }
    }

    private static void MarkTutorialCompleted()
    {
        Preferences.SetString(TutorialCompletedKey, Clock.Now.ToShortDateString());
        Preferences.Save();
    }

    private void StartTutorialMachines()
    {
        _tutorialFSM = Host("Tutorial", TutorialGraph.Write);
        _guideFSM = Host("Guide", MapGuideGraph.Write);
        WhileAlive(GameManager.GameLoadingHasFinished.Subscribe(CheckForTutorial));

        StateMachine Host(string name, Action<StateMachine> write) => Node.With<StateMachine>(name).Do(write).In(Node);
    }

    private void SkipTutorial()
    {
        ShowUI(showMissionPanel: true);
        var comesBack = Preferences.Has(TutorialCompletedKey);
        if (!IsBeginner)
            MarkTutorialCompleted();
        if (comesBack)
            _tutorialFSM.SetState(IsBeginner ? TutorialGraph.GuideRecommendedQuest : TutorialGraph.ChooseSide);
    }
}
