namespace tovo.Metrics;

// What nothing calls now.
public static partial class MetricsManagerHandler
{
    // These three go straight to the push vendor's analytics, past the queue.
    public static void Log(string message) => FirebaseManager.Analytics.LogEvent(message);

    public static void Log_StartBuild(string building, string level) { }

    public static void Log_ActionMyItems(params string[] parameters) { }

    public static void Log(string message, string paramName, string paramValue) =>
        FirebaseManager.Analytics.LogEvent(message, new Dictionary<string, string> { [paramName] = paramValue });
}
