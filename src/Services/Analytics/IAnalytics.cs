namespace Zund.Services;

public interface IAnalytics
{
    /// <summary>Turns collection on with the service's own settings: ids, regions, session lengths.</summary>
    void Start(IReadOnlyDictionary<string, string> settings);
    void SetUserId(string userId);
    void SetScreen(string name, string screenClass);
    void LogEvent(string name, IReadOnlyDictionary<string, string>? parameters = null);
    void PauseSession();
    void ResumeSession();
}
