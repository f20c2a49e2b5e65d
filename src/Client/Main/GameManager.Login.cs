using Zund.Protocol;
using ResponseCode = tovo.Net.RequestManager.ResponseCode;

namespace tovo.Core;

// Turns the log-in's results into game state, and logs in again after a pause, a lost link or a change of account.
public partial class GameManager
{
    private const int nrOfFramesToWait = 5;

    private static readonly TimeSpan LongestAnswer = TimeSpan.FromSeconds(30);

    /// <summary>A log-in begins, and the player's state is about to be dropped.</summary>
    internal static Signal LoggingIn { get; } = new();

    private Vector2? _placeToShow;

    private static Vector2? PlaceWatched =>
        activeView == Instance.uiWindows.newKingdomView && MapController.HasInstance
            ? MapController.Instance.GridPositionUnderView
            : null;

    /// <summary>The player is signing in, paying or has a dialog to answer, which a new log-in would cut short.</summary>
    private static bool MustLeaveLinkAlone =>
        NativeDialog.Current != null
        || IsShopping
        || Instance.uiLayers.Windows.IsShowing<UIMoreMenu>()
        || Instance.uiLayers.Windows.IsShowing<UIMoreWindows>()
        || IsSigningIn;

    /// <summary>The last log-in only mended a lost link: the player goes on with what he was doing.</summary>
    public bool IsReconnect { get; private set; }

    public partial void InitGame(LoginParams? loginParams, bool blockUI) => ReInitGame(loginParams);

    /// <summary>Logs in again over a new link, and takes the player back to the place on the map that he was watching.</summary>
    public void Reconnect()
    {
        var (wasLoggedIn, place) = (IsLoggedIn, PlaceWatched);
        ReInitGame();
        if (wasLoggedIn)
            (IsReconnect, _placeToShow) = (true, place);
    }

    public void ReInitGame(LoginParams? loginParams = null)
    {
        // A reconnect that has to start over is still one.
        if (IsLoggedIn || loginParams != null)
            (IsReconnect, _placeToShow) = (false, null);
        LoggingIn.Fire();
        if (loginParams == null)
        {
            UIManager.Instance?.BreakOffTutorial();
        }
        else
        {
            UIManager.Instance?.ForceCloseTutorial();
            QuestHelper.Instance?.StopGuiding();
        }
        MetricsManager.LogEvent("START_SHOW_CITY_VIEW");
        IsLoggedIn = false;
        NetworkConnectionManager.Instance.OnLogInStarted();
        // Nothing may stay open to read the player's state while there is none. Some send their edits as they close.
        ScreenManager.HideAllNow();
        CloseWindows();
        // Closed before the reset, so that no push of the old log-in lands on the new one.
        PomeloManager.Instance.Disconnect();
        Server.CutOffReplies();
        ResetData();
        BlockUIForLogIn();
        PomeloManager.Instance.InitGame(loginParams);
    }

    /// <summary>Closes every window and returns to the city.</summary>
    public void CleanView()
    {
        if (uiComponents.cityView.Active)
            CloseWindows();
        else
            OpenCityView();
        UIWindow.ClearHistory();
        StartSceneManager.Instance.HideOverlays();
    }

    public void FinishedLoadingGameRoutine()
    {
        IsLoggedIn = true;
        // Before the HUD, whose chat strip opens on the active channel.
        ChatManager.Instance.TryJoinPriorityChannel();
        UIManager.Instance.OnLoggedIn();
        NetworkConnectionManager.Instance.StartHeartbeatCheck();
        UIBarracksWindow.SetTroopsStats();
        QuickActionsHandler.Instance.HandleShortcut();
        FinishLoadingAccount();
        if (StartSceneManager.IsFirstLoad)
            StartSceneManager.Instance.HideSplashScreen();
        // A first load that had to start over has the preloader up as well.
        UnBlockUIAfterLogIn();
        inCityView = true;
        AfterInitSetView();
        if (_placeToShow is { } place)
            GoToMapGridPosition(place);
        OfferGiftsAfterLogIn();
        // The arena tells of them once it is open, as its opening closes every dialog.
        if (gameType != GameType.BattleRoyale)
            LostOrders.Tell();
        MetricsManager.LogEvent("END_SHOW_CITY_VIEW");
        StartRoutine(WaitAndLaunchLoadingFinishedEvent());
    }

    protected override void OnCreated()
    {
        CheckIfRTL(forceRefresh: false);
        SetDailyTasksStartTime();
    }

    protected override void OnStarted()
    {
        UIWindow.Add(uiWindows.cityView);
        VideoAdHandler.InitAds();
        MetricsManager.LogEvent("START_SHOW_CITY_VIEW");
        SoundManager.Instance.PlayInGameMusic();
        ResetData();
        if (!StartSceneManager.IsFirstLoad)
            BlockUI();
        // Loading needs the server's time, so the results wait for the offset while the frames go on.
        Traffic
            .On(Clock.Provider)
            .Run(() =>
            {
                var offset = NTPTime.GetOffset();
                MainThread.Post(() =>
                {
                    m_GameInstance.TimeOffset = offset;
                    SubscribeToLogin();
                });
            });
        ActivateGooglePlayPlatform();
    }

    protected override void OnPaused(bool paused)
    {
        UIManager.Instance?.ForceCloseTutorial();
        Log.Information("--------------->>>>> Application is paused: {0}", paused);
        if (!MustLeaveLinkAlone && paused)
        {
            // Some screens send their edits as they close, which needs the link.
            ScreenManager.HideAllNow();
            CloseWindows();
            BlockUIForLogIn();
            PomeloManager.Instance.Disconnect();
        }
        else if (!MustLeaveLinkAlone)
            ReInitGame();
        MetricsManager.LogEvent(paused ? "START_ON_APPLICATION_PAUSE" : "END_ON_APPLICATION_PAUSE");
    }

    private static void CloseWindows() => UIWindow.ShowClean(null);

    private void SubscribeToLogin()
    {
        var link = PomeloManager.Instance;
        Handle(link.UserData, OnUserResult);
        Handle(link.InitData, OnInitResult);
        Handle(link.ConfigData, LoadDataFromConfig);
        Handle(link.PostInitData, LoadPostInitData);

        void Handle(Observable<JsonNode?> results, Action<JsonNode> handler) =>
            WhileAlive(results.WhereNotNull().SubscribeGuarded(handler));
    }

    private void OnUserResult(JsonNode reply)
    {
        var (code, message) = ((ResponseCode)reply.Int("code"), reply.GetValue("msg"));
        if (code == ResponseCode.Success)
        {
            FollowClock(message.Date("time"));
            EnterAs(message.GetValue("user"));
            return;
        }
        // Neither the watchdog nor the preloader's time-out may log in again while the player reads or types.
        NetworkConnectionManager.Instance.StandDown();
        if (code == ResponseCode.UserBanned)
            StartSceneManager.Instance.ShowUserBannedOverlay(message);
        else
            StartSceneManager.Instance.ShowAccountOverlay((int)code);
    }

    /// <summary>
    /// The time servers know nothing of a server whose own clock is wrong, and are not asked for one that seems to be on this
    /// machine, as through a tunnel. Less than the answer may have taken is left alone.
    /// </summary>
    private void FollowClock(DateTime? serverTime)
    {
        if (serverTime - m_GameInstance.CurrentUtcTime is { } gap && gap.Duration() > LongestAnswer)
            m_GameInstance.TimeOffset += gap;
    }

    private void EnterAs(JsonNode? user)
    {
        CleanView();
        DefineGameEventDelegates();
        PomeloManager.Instance.GetGameData();
        if (user == null)
            return;
        m_GameInstance.User = new User(user);
        MetricsManager.SetUser(m_GameInstance.User);
        InitUser.Fire(m_GameInstance.User);
    }

    private void OnInitResult(JsonNode data)
    {
        LoadInitData(data);
        FinishedLoadingGameRoutine();
    }

    private static IEnumerator WaitAndLaunchLoadingFinishedEvent()
    {
        for (var frame = 0; frame < nrOfFramesToWait; frame++)
            yield return Yielders.EndOfFrame;
        if (Instance.IsLoggedIn)
            GameLoadingHasFinished.Fire();
    }
}
