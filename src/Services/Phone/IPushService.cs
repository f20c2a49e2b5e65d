namespace Zund.Services;

public interface IPushService
{
    /// <summary>A new subscriber is told the current token at once.</summary>
    event Action<string>? TokenReceived;
    event Action<PushNotification?>? MessageReceived;

    /// <summary>Reports on the calling thread whether the service can be used.</summary>
    void CheckDependencies(Action<DependencyStatus> done);
}
