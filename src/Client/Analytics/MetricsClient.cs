namespace tovo.Metrics;

/// <summary>Forwards to one outside service what that service understands. Called on any thread.</summary>
public abstract partial class MetricsClient : Component
{
    public virtual void Init() { }

    public virtual void LogScreen(string screenName) { }

    public virtual void LogEvent(string eventName, Dictionary<string, string> parameters) { }

    public virtual void RecordCustomException(Exception exception) { }

    protected static void Queue(Task task) => MetricsManager.Instance.ScheduleTask(task);
}
