/*
 * Tells a service the player's id; clients without an override do nothing. Crash reporter and push
 * vendor go through the queue, but the engine's client calls its service at once, on the caller's
 * thread.
 */
namespace tovo.Metrics;

// What nothing calls now.
public abstract partial class MetricsClient
{
    public virtual void SetUser(User user) { }
}

public sealed partial class MetricsClient_Fabric
{
    public override void SetUser(User user) => Queue(() => PhoneServices.Current.Crashes.SetUserId(user.Id.ToString()));
}

public sealed partial class MetricsClient_Firebase
{
    public override void SetUser(User user) =>
        QueueIfAvailable(() => FirebaseManager.Analytics.SetUserId(user.Id.ToString()));
}

public sealed partial class MetricsClient_UnityAnalytics
{
    public override void SetUser(User user) => _service.SetUserId(user.Id.ToString());
}
