namespace tovo.Metrics;

/// <summary>The engine's own analytics: plain events.</summary>
public sealed class MetricsClient_UnityAnalytics : MetricsClient
{
    private readonly IAnalytics _service = PhoneServices.Current.Analytics("engine");

    public override void SetUser(User user) => _service.SetUserId(user.Id.ToString());

    public override void LogEvent(string eventName, Dictionary<string, string> parameters) =>
        Queue(() => _service.LogEvent(eventName, parameters));
}
