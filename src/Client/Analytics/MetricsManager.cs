namespace tovo.Metrics;

/// <summary>Hands events, screen views and errors from any thread to every analytics client. Nobody waits for it.</summary>
public sealed class MetricsManager : Singleton<MetricsManager>
{
    private const string FirstSessionKey = "is_first_session";

    private readonly MainThreadQueue TaskQueue = new();

    public List<MetricsClient?> metricsClients { get; } = [];
    public bool showLogs { get; set; }

    private static IEnumerable<MetricsClient> Clients =>
        HasInstance ? Instance.metricsClients.OfType<MetricsClient>().Where(client => client.IsAlive()) : [];

    public static void LogEvent(string eventName, Dictionary<string, string>? parameters = null)
    {
        parameters ??= [];
        foreach (var client in Clients)
            client.LogEvent(eventName, parameters);
    }

    public static void LogEvent(string eventName, string key, string value) =>
        LogEvent(eventName, new() { [key] = value });

    public static void LogScreen(string screenName)
    {
        foreach (var client in Clients)
            client.LogScreen(screenName);
    }

    public static void RecordCustomException(Exception exception)
    {
        foreach (var client in Clients)
            client.RecordCustomException(exception);
    }

    /// <summary>The player's id is not passed on to the services.</summary>
    public static void SetUser(User user) { }

    /// <summary>A burst of reports loses its tail rather than slow the game.</summary>
    public void ScheduleTask(Task task) => TaskQueue.TryAdd(task);

    protected override void OnStarted()
    {
        foreach (var client in Clients)
            client.Init();
        if (Preferences.Has(FirstSessionKey))
            return;
        LogEvent("FIRST_SESSION", "First session", Clock.UtcNow.ToString("o"));
        Preferences.SetString(FirstSessionKey, "true");
        Preferences.Save();
    }

    protected override void OnUpdate() => TaskQueue.RunNext();
}
