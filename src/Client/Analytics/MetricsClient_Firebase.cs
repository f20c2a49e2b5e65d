/*
 * Sends screens and events to the push vendor's analytics, whose readiness depends on
 * FirebaseManager's dependency check. A screen view is dropped if the service is not available
 * when its task runs, while an event waits a few seconds for it.
 */
namespace tovo.Metrics;

/// <summary>The push vendor's analytics, usable once <see cref="FirebaseManager"/> reports it available.</summary>
public sealed partial class MetricsClient_Firebase : MetricsClient
{
    private const float PatienceSeconds = 5;

    private static bool IsAvailable =>
        FirebaseManager.HasInstance && FirebaseManager.Instance.Status == DependencyStatus.Available;

    public override void LogScreen(string screenName) =>
        QueueIfAvailable(() => MetricsManagerHandler.LogScreen(screenName));

    public override void LogEvent(string eventName, Dictionary<string, string> parameters)
    {
        // The coroutine is started from the queued task, because LogEvent may be called on any
        // thread. An empty dictionary goes on as null.
        if (FirebaseManager.HasInstance)
            Queue(() => StartRoutine(WaitAndSend(eventName, parameters.Count > 0 ? parameters : null)));
    }

    private static void QueueIfAvailable(Task task) =>
        Queue(() =>
        {
            if (IsAvailable)
                task();
        });

    private static IEnumerator WaitAndSend(string eventName, Dictionary<string, string>? parameters)
    {
        // Adds up frame times, so an event gives up after about five seconds.
        for (var elapsed = 0f; !IsAvailable && elapsed < PatienceSeconds; elapsed += Clock.DeltaTime)
            yield return null;
        if (IsAvailable)
            FirebaseManager.Analytics.LogEvent(eventName, parameters);
    }
}
