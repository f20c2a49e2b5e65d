/*
 * Feeds events to the cloud analytics service under the settings that Init hands over. Screen
 * views are sent as ordinary events, and pausing or resuming the app pauses or resumes the
 * service's session.
 */
namespace tovo.Metrics;

/// <summary>The cloud analytics service: events and screen views, in sessions that follow the app.</summary>
public sealed class MetricsClient_AWS : MetricsClient
{
    private IAnalytics? analyticsManager;

    public override void Init()
    {
        var settings = AnalyticsSettings.Instance;
        analyticsManager = PhoneServices.Current.Analytics("cloud");
        analyticsManager.Start(
            new Dictionary<string, string>
            {
                ["identityPoolId"] = settings.IdentityPoolId,
                ["identityRegion"] = settings.CognitoIdentityRegion,
                ["appId"] = settings.appId,
                ["region"] = settings.AnalyticsRegion,
                ["verbose"] = MetricsManager.Instance.showLogs.ToString(),
            }
        );
    }

    public override void LogScreen(string screenName) => LogEvent("CURRENT_SCREEN", new() { ["screen"] = screenName });

    /// <summary>
    /// The null check runs when the queued task does, not when the event is logged. An event whose
    /// turn comes before Init or after OnQuit is therefore dropped without an error.
    /// </summary>
    public override void LogEvent(string eventName, Dictionary<string, string> parameters) =>
        Queue(() => analyticsManager?.LogEvent(eventName, parameters));

    protected override void OnPaused(bool paused)
    {
        if (paused)
            analyticsManager?.PauseSession();
        else
            analyticsManager?.ResumeSession();
    }

    protected override void OnQuit() => analyticsManager = null;
}
