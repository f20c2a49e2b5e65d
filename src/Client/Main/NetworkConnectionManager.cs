/*
 * Keeps a log-in going by combining two signals: reachability status and the age of the last
 * server heartbeat. A status change is posted to the main thread and turned into a state by
 * ChangeState, whose Enter methods start loading, ask the player or reconnect. Once something
 * calls StartHeartbeatCheck, WatchHeartbeat runs every 2 s and moves between Connected and
 * NoHeartbeat. A lost heartbeat leads to TryToReconnect, which stops that watch and starts a 20 s
 * retry timer instead, so the check has to be started again after a log-in. StandDown stops both
 * timers and leaves the next step to the player.
 */
namespace tovo.Net;

/// <summary>The watchdog: starts the first log-in once there is a network, and another whenever the link is lost.</summary>
public sealed class NetworkConnectionManager : Singleton<NetworkConnectionManager>
{
    /// <summary>
    /// In seconds: a heartbeat 14 s old still counts as present, one 15 s old does not.
    /// </summary>
    public const int RequestTimeout = 15;

    private const float CheckSeconds = 2;
    private const float ReconnectSeconds = 20;

    private Node _warningOverlay = null!;
    /// <summary>
    /// False until Verify runs, and again while the no-internet dialog is up before the game
    /// exists, so status changes arriving then are dropped.
    /// </summary>
    private bool _isListening;
    private bool _heartbeatPresence;
    private bool _hasStartedLoading;
    /// <summary>
    /// Set by StandDown and cleared when a log-in begins. EnterInit reads it, so that a network
    /// coming back does not log in over a question the player has yet to answer.
    /// </summary>
    private bool _waitsForPlayer;

    public enum GameStates
    {
        Init,
        WaitingForNetwork,
        NoInternet,
        Connected,
        NoHeartbeat,
    }

    /// <summary>None until the first reachability status has arrived.</summary>
    public GameStates? GameState { get; private set; }

    public bool HasInternetConnection => Verifier.Status == ReachabilityStatus.NetVerified;
    public bool IsConnectionProblemOverlayVisible => _warningOverlay.Active;

    /// <summary>Setting it shows the kicked dialog, after which it reads false again.</summary>
    public bool HasBeenServerKicked
    {
        get;
        set
        {
            // The field is stored before the dialog is raised. OnKicked ends by setting false
            // through this same setter, which does not come back here because only true calls it.
            field = value;
            if (value)
                OnKicked();
        }
    }

    private static IReachability Verifier => PhoneServices.Current.Reachability;

    public void StartHeartbeatCheck()
    {
        // Cancelling first keeps a second call from leaving two repeats running. The direct call
        // below gives a result now, as the repeat waits 2 s before its first check.
        StopCheckServerHeartbeat();
        Repeat(WatchHeartbeat, CheckSeconds, CheckSeconds);
        WatchHeartbeat();
    }

    public void StopCheckServerHeartbeat()
    {
        CancelInvoke(WatchHeartbeat);
        _heartbeatPresence = false;
    }

    public void CheckForServerHeartbeat() =>
        _heartbeatPresence =
            RequestManager.Instance.m_PomeloClient is { } client
            && (Clock.UtcNow - client.getHeartbeatLastTime()).TotalSeconds < RequestTimeout;

    /// <summary>Logs in at once, and again every 20 s in which nothing has come, until a log-in has finished loading.</summary>
    public void TryToReconnect()
    {
        // Cleared even when there is no network, so that EnterInit will log in by itself once the
        // network is verified.
        _waitsForPlayer = false;
        if (!HasInternetConnection)
            return;
        StopCheckServerHeartbeat();
        // A new 20 s period starts with each attempt; without this cancel, an earlier timer would
        // go on beside the new one.
        StopReconnecting();
        Repeat(ReconnectIfSilent, ReconnectSeconds, ReconnectSeconds);
        Reconnect();
    }

    /// <summary>For when the next step is the player's, whom further log-ins would only interrupt.</summary>
    public void StandDown()
    {
        _waitsForPlayer = true;
        StopCheckServerHeartbeat();
        StopReconnecting();
        // Hides the warning overlay, and makes a later loss of network or heartbeat count as a
        // change of state again.
        ChangeState(GameStates.Connected);
        if (GameManager.HasInstance)
            GameManager.Instance.UnBlockUIAfterLogIn();
    }

    /// <summary>The first log-in was refused, or got no answer.</summary>
    public void OfferAnotherLogIn()
    {
        StandDown();
        Notice.Ask("LostConnection", "LogInFailedDescription", "Reconnect", Retry);

        void Retry()
        {
            // Lifts the stand-down before logging in. Unlike TryToReconnect, this starts no repeat
            // timer, so a further failure comes back to the player.
            OnLogInStarted();
            Reconnect();
        }
    }

    public void OnLogInStarted()
    {
        _waitsForPlayer = false;
        StopCheckServerHeartbeat();
    }

    protected override void OnAttached() =>
        _warningOverlay = Ui.Canvas(LoadingOrder.Connection).With(Notice.ConnectionProblem()).Hidden().In(Node).Node;

    protected override void OnEnabled() =>
        WhileEnabled(() => Verifier.StatusChanged += OnStatusChanged, () => Verifier.StatusChanged -= OnStatusChanged);

    protected override void OnStarted() => Verify();

    protected override void OnDisabled() => CancelInvoke();

    private static void Reconnect()
    {
        MetricsManager.LogEvent("TRY_TO_RECONNECT");
        if (GameManager.HasInstance)
            GameManager.Instance.Reconnect();
        else
            PomeloManager.Instance.InitGame();
    }

    private static void ReconnectIfSilent()
    {
        // Leaves a log-in alone while answers still arrive. The second of slack is for timing: if
        // the silence reads 19.9 s at the 20 s tick, a strict comparison would put the retry off
        // to the 40 s tick.
        if (!PomeloManager.Instance.IsLoggingIn || PomeloManager.Instance.SecondsOfSilence >= ReconnectSeconds - 1)
            Reconnect();
    }

    private void StopReconnecting() => CancelInvoke(ReconnectIfSilent);

    private void Verify()
    {
        _isListening = true;
        Verifier.Verify();
    }

    private void OnStatusChanged(ReachabilityStatus status) =>
        MainThread.Post(() =>
        {
            // Read inside the posted action, so what counts is whether we listen when it runs, not
            // when the status was raised.
            if (!_isListening)
                return;
            // A verified network gives Init, not Connected: only a heartbeat, or StandDown, sets
            // Connected.
            ChangeState(
                status switch
                {
                    ReachabilityStatus.NetVerified => GameStates.Init,
                    ReachabilityStatus.PendingVerification => GameStates.WaitingForNetwork,
                    _ => GameStates.NoInternet,
                }
            );
        });

    private void WatchHeartbeat()
    {
        // The check must come first, as all that follows goes by its result. With a heartbeat
        // back, the retry timer is no longer needed.
        CheckForServerHeartbeat();
        if (_heartbeatPresence)
            StopReconnecting();
        else if (GameState == GameStates.NoHeartbeat)
            // The link was lost again before a check saw it back, so there is no change of state to act on.
            TryToReconnect();
        ChangeState(_heartbeatPresence ? GameStates.Connected : GameStates.NoHeartbeat);
    }

    private void ChangeState(GameStates state)
    {
        // Entering a state acts once. Repeated checks with the same outcome stop here, which is
        // why WatchHeartbeat handles a repeated loss itself.
        if (state == GameState)
            return;
        GameState = state;
        // The pattern covers both states, so the overlay needs a running game for either. Before
        // that, EnterNoInternet shows a dialog instead.
        _warningOverlay.SetActive(GameManager.HasInstance && state is GameStates.NoInternet or GameStates.NoHeartbeat);
        if (state == GameStates.Init)
            EnterInit();
        else if (state == GameStates.NoInternet)
            EnterNoInternet();
        else if (state == GameStates.NoHeartbeat)
            EnterNoHeartbeat();
    }

    private void EnterInit()
    {
        if (GameManager.HasInstance)
        {
            if (!_waitsForPlayer)
                TryToReconnect();
            return;
        }
        // Init can be entered several times before the game exists, for instance after a network
        // drop. The scenes are loaded just the first time, but the log-in is started each time.
        if (!_hasStartedLoading)
            StartSceneManager.Instance.StartGameLoading();
        _hasStartedLoading = true;
        PomeloManager.Instance.InitGame();
    }

    private void EnterNoInternet()
    {
        StopCheckServerHeartbeat();
        if (GameManager.HasInstance)
        {
            GameManager.Instance.UnBlockUIAfterLogIn();
            return;
        }
        // Stops listening until the player presses the button, since Verify turns it on again.
        _isListening = false;
        Notice.Ask("NoInternetConnectionTitle", "NoInternetConnectionDescription", "TryAgain", Verify);
    }

    private void EnterNoHeartbeat()
    {
        GameManager.Instance.UnBlockUIAfterLogIn();
        TryToReconnect();
        MetricsManager.LogEvent("NO_HEARTBEAT_STATE");
    }

    private void OnKicked()
    {
        // Nothing may log in by itself now, or two devices would keep throwing each other out.
        StandDown();
        Notice.Ask("LostConnection", "ReconnectPopupMessage", "Reconnect", TryToReconnect);
        MetricsManager.LogEvent("SHOW_SERVER_KICKED_POPUP");
        HasBeenServerKicked = false;
    }
}
