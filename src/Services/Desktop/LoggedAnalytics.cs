/*
 * Turns each analytics call into one entry of the report log, under the service name given at
 * construction, so that several services can share one log.
 */
namespace Zund.Services;

public sealed class LoggedAnalytics(string service, ReportLog log) : IAnalytics
{
    /// <summary>
    /// The settings are not written, only the fact of the start.
    /// </summary>
    public void Start(IReadOnlyDictionary<string, string> settings) => log.Write(service, "start");

    public void SetUserId(string userId) => log.Write(service, "user", userId);

    public void SetScreen(string name, string screenClass) => log.Write(service, "screen", new { name, screenClass });

    public void LogEvent(string name, IReadOnlyDictionary<string, string>? parameters = null) =>
        log.Write(service, name, parameters);

    public void PauseSession() => log.Write(service, "pause");

    public void ResumeSession() => log.Write(service, "resume");
}
