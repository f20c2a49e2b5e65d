namespace Zund.Services;

/// <summary>A desktop has no push service: the token is made up, and messages come only from <see cref="Deliver"/>.</summary>
public sealed class DesktopPush(string token) : IPushService
{
    public event Action<string>? TokenReceived
    {
        add => value?.Invoke(token);
        remove { }
    }

    public event Action<PushNotification?>? MessageReceived;

    public void CheckDependencies(Action<DependencyStatus> done) => done(DependencyStatus.Available);

    public void Deliver(PushNotification? message) => MessageReceived?.Invoke(message);
}
