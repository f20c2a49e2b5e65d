/*
 * Passes events to the engine's analytics through the shared queue, so the service is reached only
 * when MetricsManager runs the task.
 */
namespace tovo.Metrics;

/// <summary>The engine's own analytics: plain events.</summary>
public sealed partial class MetricsClient_UnityAnalytics : MetricsClient
{
    private readonly IAnalytics _service = PhoneServices.Current.Analytics("engine");

    public override void LogEvent(string eventName, Dictionary<string, string> parameters) =>
        Queue(() => _service.LogEvent(eventName, parameters));
}
