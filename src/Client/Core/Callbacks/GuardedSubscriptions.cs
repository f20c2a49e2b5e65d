namespace tovo.Core;

public static class GuardedSubscriptions
{
    /// <summary>Subscribes; an error in the handler goes to the exception logger, and the subscription stays.</summary>
    public static IDisposable SubscribeGuarded<T>(this Observable<T> source, Action<T> handler) =>
        source.Subscribe(handler, GameManager.LogException, _ => { });
}
