namespace tovo.Core;

// Switching between the city, the world map and the battle royale.
public partial class GameManager
{
    public Signal onViewSwitched { get; } = new();

    /// <summary>The map cells subscribed to during the onboarding.</summary>
    public static int onboardingCellsSubscriptionNr { get; set; }

    /// <summary>The city itself can be seen and clicked: no page covers it.</summary>
    public bool isCityViewActive => CameraManager.instance is { MainCamera.IsActiveAndEnabled: true };

    /// <summary>The same of a map.</summary>
    public bool isKingdomViewActive => uiWindows.IsMap(activeView) && UIWindow.current == activeView;

    /// <summary>The footer's switch button.</summary>
    public void SwitchGameView()
    {
        if (uiScripts.uiKingdomViewTopMenu.IsAnimatingFade)
            return;
        uiScripts.uiKingdomViewTopMenu.RestoreInterface();
        StartRoutine(UIPromoDisplay.IsCurrent ? ShowKingdomView() : ToggleView());
    }

    public void OpenCityView() => StartRoutine(ShowCityView());

    public void OpenKingdomView()
    {
        if (gameType == GameType.BattleRoyale)
            UIWindow.ShowClean(null);
        else
            StartRoutine(ShowKingdomView());
    }

    public void OpenMainGameView() => StartRoutine(ShowMainGameView());

    public void OpenBattleRoyaleView() => StartRoutine(ShowBattleRoyaleView());

    /// <summary>Brings the switch button in line with the window shown.</summary>
    public void CheckSwitchButtonState() => StartRoutine(UpdateSwitchButton());

    /// <summary>The switch button offers the kingdom.</summary>
    public void SetKingdomViewState() => ActiveGameViewProperty.Value = GameView.City;

    /// <summary>The switch button offers the city.</summary>
    public void SetCityViewState() => ActiveGameViewProperty.Value = GameView.Kingdom;

    /// <summary>Restores the game mode's view after a log-in.</summary>
    public void AfterInitSetView()
    {
        if (gameType == GameType.BattleRoyale)
            OpenBattleRoyaleView();
        else if (activeGameModeView == uiWindows.battleRoyaleGame)
            OpenMainGameView();
        ResumeArenaQueue();
    }

    private void ShowTopMenuFor(GameView view)
    {
        WindowGameOverlay.Instance.ShowTopMenuFor(view);
        uiScripts.uiKingdomViewTopMenu.SetActive(activeView == uiWindows.newKingdomView);
    }

    private IEnumerator ToggleView()
    {
        // A page already hides the view that changes, and a match has no other.
        var isInSight = gameType == GameType.MainGame && (isCityViewActive || isKingdomViewActive);
        yield return isInSight ? TransitionAnimationController.AwaitShut() : null;
        // A match has no city: not even the zoom may lead there.
        if (gameType == GameType.BattleRoyale)
        {
            OpenKingdomView();
            yield break;
        }
        if (isOnboardingActive)
            onboardingCellsSubscriptionNr = 0;
        if (isCityViewActive)
            OpenKingdomView();
        else if (isKingdomViewActive)
            OpenCityView();
        else
            ReturnToActiveView();
        TransitionAnimationController.CoverChange();
    }

    /// <summary>From under a window, the button leads back to the view that the window covers.</summary>
    private void ReturnToActiveView()
    {
        UIWindow.CloseAll();
        CloseWindows();
        HideEveryWindow();
        if (uiWindows.IsMap(activeView))
            OpenKingdomView();
        else
            OpenCityView();
    }

    /// <summary>Closing the current window leaves one that showed under it, and no history to close that by.</summary>
    private void HideEveryWindow()
    {
        foreach (var window in uiWindows.windowHolder.Children.ToList())
            window.SetActive(false);
    }

    private IEnumerator ShowCityView()
    {
        yield return Yielders.EndOfFrame;
        // The city has no button that would bring the HUD back.
        uiScripts.uiKingdomViewTopMenu.RestoreInterface();
        uiComponents.HideMap();
        UIWindow.Hide(uiWindows.newKingdomView);
        UIWindow.Show(uiWindows.cityView);
        uiComponents.cityView.SetActive(true);
        uiComponents.newKingdomview.SetActive(false);
        FinishSwitch(GameView.City);
    }

    private IEnumerator ShowKingdomView()
    {
        yield return Yielders.EndOfFrame;
        // A log-in may have begun since, which leaves no castle to open the map on.
        if (!Game.Instance.HasUser)
            yield break;
        UIWindow.Hide(uiWindows.cityView);
        uiComponents.mapManager.ShowMap();
        UIWindow.ShowClean(uiWindows.newKingdomView);
        uiComponents.newKingdomview.SetActive(true);
        uiComponents.cityView.SetActive(false);
        FinishSwitch(GameView.Kingdom);
    }

    private void FinishSwitch(GameView view)
    {
        inCityView = view == GameView.City;
        ActiveGameViewProperty.Value = view;
        ShowTopMenuFor(view);
        UIWindow.ClearHistory();
        uiScripts.uiTileBonus.SetActive(inCityView);
        onViewSwitched.Fire();
    }

    private IEnumerator ShowBattleRoyaleView()
    {
        gameType = GameType.BattleRoyale;
        yield return Yielders.EndOfFrame;
        LeaveView();
        yield return Yielders.Get(0.1f);
        if (!Game.Instance.HasUser)
            yield break;
        TransitionAnimationController.CoverChange();
        uiComponents.mapManager.ShowMap();
        ShowGameMode(GameType.BattleRoyale);
        WindowGameOverlay.Instance.ShowTopMenuFor(GameView.Kingdom);
        // The map's first picture fills a frame by itself.
        yield return null;
        if (!Game.Instance.HasUser)
            yield break;
        // The HUD still took taps during the pause.
        CloseAllScreens();
        uiScripts.uiBattleRoyaleView.SetActive(true);
        UIWindow.Show(uiWindows.kingdomView, hideLauncherWindow: false);
        FinishSwitch(GameView.Kingdom);
        UIManager.Instance.HideChatPreview();
        ArenaHelper.Instance.TellOfMissedEnd();
        LostOrders.Tell();
    }

    private IEnumerator ShowMainGameView()
    {
        yield return Yielders.EndOfFrame;
        LeaveView();
        TransitionAnimationController.CoverChange();
        UIWindow.Show(uiWindows.cityView, hideLauncherWindow: false);
        gameType = GameType.MainGame;
        FinishSwitch(GameView.City);
        ShowGameMode(GameType.MainGame);
        WindowGameOverlay.Instance.ShowCityControls();
    }

    private void LeaveView()
    {
        uiScripts.uiKingdomViewTopMenu.RestoreInterface();
        CloseAllScreens();
        uiComponents.HideMap();
        uiComponents.newKingdomview.SetActive(false);
        uiComponents.cityView.SetActive(false);
        uiComponents.kingdomView.SetActive(false);
    }

    private void CloseAllScreens()
    {
        ScreenManager.HideAllNow();
        UIWindow.CloseAll();
        HideEveryWindow();
    }

    private void ShowGameMode(GameType mode)
    {
        uiComponents.mainGame.SetActive(mode == GameType.MainGame);
        uiComponents.battleRoyaleGame.SetActive(mode == GameType.BattleRoyale);
        WindowGameOverlay.Instance.ShowQueueFor(mode);
    }

    private IEnumerator UpdateSwitchButton()
    {
        yield return Yielders.EndOfFrame;
        var isCovered = UIWindow.current != activeView;
        if (isCovered && activeView == uiWindows.newKingdomView)
            SetKingdomViewState();
        else if (isCovered && activeView == uiWindows.cityView)
        {
            if (!UIPromoDisplay.IsCurrent)
                SetCityViewState();
        }
        else if (isKingdomViewActive)
            SetCityViewState();
        else if (isCityViewActive)
        {
            uiComponents.cityView.SetActive(true);
            SetKingdomViewState();
        }
    }
}
