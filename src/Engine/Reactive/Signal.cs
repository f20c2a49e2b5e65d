using R3;

namespace Zund.Engine;

/// <summary>An event that is followed as a property is: <c>WhileEnabled(signal.Subscribe(handler))</c>.</summary>
public sealed class Signal
{
    private Action? _handlers;

    /// <returns>Ends the subscription.</returns>
    public IDisposable Subscribe(Action handler)
    {
        _handlers += handler;
        return Disposable.Create(() => _handlers -= handler);
    }

    public void Fire() => _handlers?.Invoke();
}

/// <inheritdoc cref="Signal"/>
public sealed class Signal<T>
{
    private Action<T>? _handlers;

    /// <returns>Ends the subscription.</returns>
    public IDisposable Subscribe(Action<T> handler)
    {
        _handlers += handler;
        return Disposable.Create(() => _handlers -= handler);
    }

    public void Fire(T value) => _handlers?.Invoke(value);
}
