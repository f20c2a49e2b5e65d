namespace tovo.Core;

/// <summary>
/// What the player sees from launch until the city is ready. It loads the main scenes but holds them until the gate
/// has said yes, and lives on afterwards for the maintenance, account and banned screens.
/// </summary>
public sealed partial class StartSceneManager : Singleton<StartSceneManager>
{
    private const int TipCount = 5;
    private const float TipSeconds = 3;
    private const int SecondsBeforeWarning = 6;
    private const float PauseSeconds = 1.5f;

    private string[] _loadingTips = [];
    private SceneLoad? _sceneAO;
    private SceneLoad? _citySceneAO;

    /// <summary>The splash is still up.</summary>
    public static bool IsFirstLoad { get; private set; }

    public ReactiveProperty<bool> CanLoadScene { get; } = new();
    public bool IsNoticePopupActive { get; private set; }
    public bool IsSplashShowing => _splashScreen.Node.Active;
    public float progress { get; private set; }

    public ZundEnvironment gameSettings => ZundEnvironment.Instance;

    public UIAccountOverlay AccountOverlay => _overlays.Get<UIAccountOverlay>();
    public UIUserBanned userBanned => _overlays.Get<UIUserBanned>();
    public bool IsAccountOverlayShowing => _overlays.IsShowing<UIAccountOverlay>();

    public void StartGameLoading()
    {
        StartRoutine(LoadGame());
        Repeat(ChangeTipMessage, firstDelay: 1, TipSeconds);
    }

    /// <summary>The gate has said yes.</summary>
    public void StartMainScene()
    {
        CanLoadScene.Value = true;
        IsNoticePopupActive = false;
        _maintenanceScreen.SetActive(false);
    }

    public void SetProgress(float value)
    {
        progress = value;
        progressBarText.Text = $"{LoadingText} {Utils.WithPercent($"{MathF.Round(value * 100)}")}";
        progressSprite.Value = value;
    }

    public void ChangeTipMessage()
    {
        loadingTipText.SetActive(true);
        loadingTipText.Text = PomeloManager.Instance is { IsLoggingIn: true, SecondsOfSilence: > SecondsBeforeWarning }
            ? Localization.Get("ConnectionProblemDescription")
            : _loadingTips[Random.Shared.Next(TipCount)];
    }

    public void ShowMaintenanceScreen()
    {
        IsNoticePopupActive = true;
        _maintenanceScreen.SetActive(true);
        MetricsManager.LogEvent("SHOW_MAINTENANCE_SCREEN");
    }

    public void GoUpdateAppNativePopup()
    {
        NetworkConnectionManager.Instance.StandDown();
        Notice.Ask(
            "UpdateAvailableTitle",
            "UpdateAvailableDescription",
            "UpdateAvailableOk",
            OpenStorePage,
            "icon_info"
        );
        MetricsManager.LogEvent("SHOW_UPDATE_APP_POPUP");
    }

    public void ShowAccountOverlay(int responseCode)
    {
        MetricsManager.LogEvent("SHOW_ACCOUNT_OVERLAY");
        userBanned.SetUserStatus(false);
        if (responseCode == (int)RequestManager.ResponseCode.UserNotFound)
        {
            GameManager.Instance.DropRefusedIdentity();
            AccountOverlay.OpenRefused();
        }
        else
            AccountOverlay.OpenSignedOut();
    }

    public void ShowUserBannedOverlay(JsonNode? message)
    {
        MetricsManager.LogEvent("SHOW_ACCOUNT_BANNED");
        DropSplashScreen();
        userBanned.Node.MoveToFront();
        userBanned.SetUserStatus(true, BanEnd(message), message.Text("message"));
    }

    /// <summary>The server has let the player in.</summary>
    public void HideOverlays()
    {
        _overlays.Existing<UIAccountOverlay>()?.Dismiss();
        _overlays.Existing<UIUserBanned>()?.SetUserStatus(false);
    }

    /// <summary>For an overlay, which lies under the splash so that modals and toasts can show above it.</summary>
    public void DropSplashScreen() => _splashScreen.SetActive(false);

    /// <summary>A ban without an end lasts two years; one whose end cannot be read is over.</summary>
    public static DateTime BanEnd(JsonNode? message) =>
        message.GetValue("bannedUntil") is { } until
            ? Utils.GetDateValue(until) ?? DateTime.MinValue
            : Utils.ServerNow.AddYears(2);

    public void HideSplashScreen()
    {
        IsFirstLoad = false;
        CancelInvoke(ChangeTipMessage);
        Tween
            .Sequence()
            .Append(Tween.To(() => progress, SetProgress, 1, 0.5f))
            .Append(
                Tween.To(() => _splashScreen.Alpha, alpha => _splashScreen.Alpha = alpha, 0, 1.5f).SetEase(Ease.InQuint)
            )
            .InsertCallback(0.5f, MapGroundArt.WarmUp)
            .InsertCallback(2, () => CameraManager.instance?.ZoomInStart())
            .InsertCallback(3, () => _splashScreen.SetActive(false))
            .SetTarget(Node);
    }

    private static string LoadingText => Localization.Get("LoadingGame").ToLocalUpper();

    protected override void OnCreated()
    {
        base.OnCreated();
        IsFirstLoad = true;
        loadingTipText.SetActive(false);
        _loadingTips =
        [
            .. Enumerable.Range(1, TipCount).Select(number => Localization.Get("LoadingScreenMessage" + number)),
        ];
        WhileAlive(CanLoadScene.Subscribe(_ => ReleaseScenes()));
    }

    protected override void OnUpdate()
    {
        if (!Input.EscapePressed || (CanLoadScene.Value && !IsNoticePopupActive))
            return;
        MetricsManager.LogEvent("ESCAPE_APPLICATION_QUIT");
        Stage.RequestQuit();
    }

    protected override void OnLateUpdate() =>
        _besideOverlays.SetActive(
            (IsAccountOverlayShowing || _overlays.IsShowing<UIUserBanned>())
                && CityManager.instance?.GetBuildingOfType(BuildingsTypes.CASTLE) == null
        );

    private void OpenStorePage()
    {
        Utils.OpenUrl(gameSettings.StorePageUrl);
        // Under the prompt lies a game without a player, which must stay out of reach.
        if (GameManager.HasInstance)
            GoUpdateAppNativePopup();
    }

    private IEnumerator LoadGame()
    {
        yield return Yielders.EndOfFrame;
        MetricsManager.LogEvent("START_LOAD_SPLASH_SCREEN");
        Screen.Mirrored = Localization.IsRightToLeft;
        // Turned back, so that the logo still reads.
        if (Screen.Mirrored)
            _splashPicture.FlipX();
        // The first pause runs from the launch, alongside the opening of the window.
        yield return LoadScenes(GameScenes.Main, Math.Max(0, PauseSeconds - GameApp.SecondsSinceLaunch));
    }

    private IEnumerator LoadScenes(string sceneName, double pause)
    {
        MetricsManager.LogEvent("START_LOAD_MAIN_SCENE");
        progressBarText.Text = LoadingText;
        // Once the gate has said yes, the scenes are built during the pause, and held until it is over.
        var end = Clock.Time + pause;
        while (Clock.Time < end && !CanLoadScene.Value)
            yield return null;
        var (main, city) = (GameScenes.Load(sceneName), GameScenes.Load(GameScenes.City, additive: true));
        main.AllowActivation = city.AllowActivation = false;
        while (Clock.Time < end)
            yield return null;
        (_sceneAO, _citySceneAO) = (main, city);
        ReleaseScenes();
        while (!main.IsDone || !city.IsDone)
        {
            SetProgress((main.Progress + city.Progress) / 2);
            yield return null;
        }
        _sceneAO = _citySceneAO = null;
        MetricsManager.LogEvent("END_LOAD_SPLASH_SCREEN");
        MetricsManager.LogEvent("END_LOAD_MAIN_SCENE");
    }

    private void ReleaseScenes()
    {
        _sceneAO?.AllowActivation = CanLoadScene.Value;
        _citySceneAO?.AllowActivation = CanLoadScene.Value;
    }
}
