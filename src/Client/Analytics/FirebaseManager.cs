/*
 * Brings up push messaging after an end-of-frame wait and holds what it delivers until other code
 * reads it. The dependency check is the gate: only an Available result starts the analytics and
 * subscribes the two handlers, so Token, FirebaseFinished and PushMessage keep their defaults
 * until then. MetricsClient_Firebase reads Status before each send.
 */
namespace tovo.Metrics;

/// <summary>Starts the push service, and keeps its token and the notification that opened the app for the log-in.</summary>
public sealed class FirebaseManager : Singleton<FirebaseManager>
{
    public static IAnalytics Analytics => field ??= PhoneServices.Current.Analytics("push");

    /// <summary>
    /// Nothing replays a token that came before this was set, so a late subscriber has to look at
    /// FirebaseFinished and Token as well.
    /// </summary>
    public Action<bool, string>? tokenReceivedCallback { get; set; }
    public DependencyStatus Status { get; private set; } = DependencyStatus.UnavailableOther;

    /// <summary>A token has arrived.</summary>
    public bool FirebaseFinished { get; private set; }
    public string Token { get; private set; } = "";

    /// <summary>The data of the notification that opened the app, as JSON text; empty once it has been sent.</summary>
    public string PushMessage { get; private set; } = "";

    private static IPushService Push => PhoneServices.Current.Push;

    public void ResetPushMessageData() => PushMessage = "";

    protected override void OnStarted() => StartRoutine(CheckDependencies());

    /// <summary>
    /// Runs the same way when the check failed and nothing was subscribed.
    /// </summary>
    protected override void OnDestroyed()
    {
        Push.TokenReceived -= OnTokenReceived;
        Push.MessageReceived -= OnMessageReceived;
    }

    private IEnumerator CheckDependencies()
    {
        yield return Yielders.EndOfFrame;
        Push.CheckDependencies(OnDependenciesChecked);
    }

    private void OnDependenciesChecked(DependencyStatus status)
    {
        Status = status;
        if (status != DependencyStatus.Available)
        {
            Log.Error("Could not resolve all Firebase dependencies: {0}", status);
            return;
        }
        Analytics.Start(
            new Dictionary<string, string> { ["minimumSessionSeconds"] = "10", ["sessionTimeoutSeconds"] = "1800" }
        );
        Push.TokenReceived += OnTokenReceived;
        Push.MessageReceived += OnMessageReceived;
    }

    private void OnTokenReceived(string token)
    {
        Token = token;
        FirebaseFinished = true;
        tokenReceivedCallback?.Invoke(true, token);
    }

    private void OnMessageReceived(PushNotification? message)
    {
        // A null message and one that merely arrived without being opened both stop here, leaving
        // an earlier PushMessage in place.
        if (message is not { Opened: true })
            return;
        var data = new JsonObject();
        // Null values become empty text. A notification without data still yields "{}", so
        // PushMessage is then not empty.
        foreach (var (key, value) in message.Data ?? new Dictionary<string, string?>())
            data[key] = value ?? "";
        PushMessage = data.ToJsonString();
    }
}
