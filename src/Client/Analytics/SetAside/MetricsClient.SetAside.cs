namespace tovo.Metrics;

// What nothing calls now.
public abstract partial class MetricsClient
{
    public virtual void SetUser(User user) { }
}
