using R3;

namespace Zund.Engine;

public abstract partial class Component
{
    private List<IDisposable>? _whileEnabled;
    private List<IDisposable>? _whileAlive;

    /// <summary>Ends the subscription when the component is next disabled. Call it from <see cref="OnEnabled"/>.</summary>
    public void WhileEnabled(IDisposable subscription) => (_whileEnabled ??= []).Add(subscription);

    /// <summary>Listens to an event until the component is next disabled.</summary>
    public void WhileEnabled(Action subscribe, Action unsubscribe)
    {
        subscribe();
        WhileEnabled(Disposable.Create(unsubscribe));
    }

    /// <summary>Ends the subscription when the component is destroyed.</summary>
    public void WhileAlive(IDisposable subscription) => (_whileAlive ??= []).Add(subscription);

    private void DisposeEnabledSubscriptions() => DisposeAll(ref _whileEnabled);

    private void DisposeSubscriptions()
    {
        DisposeAll(ref _whileEnabled);
        DisposeAll(ref _whileAlive);
    }

    private static void DisposeAll(ref List<IDisposable>? subscriptions)
    {
        var ending = subscriptions;
        subscriptions = null;
        ending?.ForEach(subscription => subscription.Dispose());
    }
}
